using System.Numerics;
using Tavi.MasterData;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Puzzle;

/// <summary>
/// Teaches during a stage: what the table of lessons has for the stage that the player has reached, going on after the first loss, and
/// special pieces as they are first made. Who speaks keeps the others silent.
/// </summary>
public sealed class TutorialComponent : Component
{
    const string MY_NAME = "TutorialComponent";
    const int FirstStageWithPieces = 3;

    /// <summary>The lessons by the names of their files and rows. Of two for one stage the later one is given.</summary>
    public static readonly string[] START_KEY_LIST =
    [
        "Tutorial0001", "Tutorial0002", "Tutorial0003", "Tutorial0004", "Tutorial0005", "Tutorial0006", "Tutorial0007", "Tutorial0008",
        "Tutorial0011", "Tutorial0013", "Tutorial0017", "Tutorial0018", "Tutorial0026", "Tutorial0031", "Tutorial0041", "Tutorial0051",
        "Tutorial0061", "Tutorial0071", "Tutorial0081", "Tutorial0088", "Tutorial0095", "Tutorial0098", "Tutorial0101", "Tutorial0161",
        "Tutorial0168", "Tutorial0190", "Tutorial0221", "Tutorial0261", "Tutorial0286", "Tutorial0301", "Tutorial0321", "Tutorial0376",
        "Tutorial0472", "Tutorial0476", "Tutorial0576", "Tutorial0626", "Tutorial0676",
        "Tutorial0701", "Tutorial0726", "Tutorial0751", "Tutorial0776",
        "Tutorial10001", "Tutorial10002", "Tutorial10003", "Tutorial10004", "Tutorial10005", "Tutorial10006", "Tutorial10007",
        "Tutorial10009"
    ];

    readonly List<IEnumerator<TutorialStatus>> lessons = [];

    public PuzzleController Board { get; private set; } = null!;

    public TutorialScreen Screen { get; private set; } = null!;

    public static TutorialParameter Learned => ParameterManager.Instance.GameParameter.TutorialParameter;

    /// <summary>The board cannot be played any further: it is won, or nothing is left to play with.</summary>
    public bool IsOver => Board.IsStageClear || Board.IsLimit || Board.PuzzleTargetManager.IsAllClear();

    /// <summary>The board waits for the player's next move.</summary>
    public bool IsAtRest => !Board.IsMovingAll && Board.PuzzleSequenceManager.IsSequence<NormalSequence>();

    public static TutorialComponent Instantiate(PuzzleController board)
    {
        var host = new SceneObject("TutorialObject", board.Transform).Add<TutorialComponent>();
        host.Board = board;
        host.Begin();
        return host;
    }

    void Begin()
    {
        var start = ParameterManager.Instance.TempParameter.PuzzleStartParameter;
        if (start.Lesson?.Length == 0)
            return;
        List<ITutorialSequence> all = [];
        if ((start.Lesson ?? FindLesson()) is { } name && World.Assets.Load<Lesson>(Lesson.Folder + name) is { } lesson)
            all.Add(new StageTutorial(this, lesson));
        if (Board.PuzzleManager.StageType != StageType.Test)
        {
            if (!Learned.IsGameOver)
                all.Add(new TutorialContinue(this));
            if (Board.PuzzleManager.StageNo >= FirstStageWithPieces && Learned.IsRemainTutorialXXX)
                all.Add(new TutorialXXX(this));
        }
        if (all.Count == 0)
            return;
        lessons.AddRange(all.OrderBy(static lesson => lesson.Priority).Select(static lesson => lesson.Play()));
        Screen = new TutorialScreen(Board, Transform);
        // The dark has taken the back key with it.
        LeaveBoard();
    }

    /// <summary>
    /// The lesson of the stage that the player has reached, or the few words that it has about something not seen for long. Stages played
    /// again teach nothing.
    /// </summary>
    string? FindLesson()
    {
        if (Board.PuzzleManager.StageType == StageType.Test
            || !DataBaseManager.Instance.PuzzleTutorialDataBase.TryGetData(START_KEY_LIST, out var rows)
            || rows.Count < START_KEY_LIST.Length)
            return null;
        var stage = ParameterManager.Instance.GetPuzzleStageNo();
        return Array.FindLast(START_KEY_LIST, name => rows[name].StageNumber == stage)
            ?? (Lesson.ReminderOf(stage) is var reminder && World.Assets.Has(Lesson.Folder + reminder) ? reminder : null);
    }

    protected override void OnFrame()
    {
        // Once the last words have gone, nobody says anything more.
        if (lessons.Count == 0 && Screen is not { IsAtRest: false })
        {
            Object.SetActive(false);
            return;
        }
        Screen!.Update();
        for (var i = 0; i < lessons.Count; i++)
            if (!lessons[i].MoveNext())
                lessons.RemoveAt(i--);
            else if (lessons[i].Current == TutorialStatus.Run)
                return;
    }

    // ---- the board

    /// <summary>
    /// Takes the board out of the player's hands, but for cells that are left free afterwards. It must be at rest: what it does by itself
    /// waits until the lesson is over.
    /// </summary>
    public void TakeBoard()
    {
        Free(isTaken: true);
        Board.PuzzleFlag.Add(PuzzleFlag.Type.DisableAnalyze, MY_NAME);
    }

    public void LeaveBoard()
    {
        Free(isTaken: false);
        Board.PuzzleFlag.Remove(PuzzleFlag.Type.DisableAnalyze, MY_NAME);
        // Beside play itself the display is not the player's.
        if (!Board.PuzzleSequenceManager.IsSequence<NormalSequence>())
            Board.MainUI.SetTouchEnable(false);
    }

    void Free(bool isTaken)
    {
        var touch = Board.TouchChecker;
        touch.TransferControl = isTaken;
        touch.ResetFlickBlockInfo();
        (touch.DisableFlick, touch.DisableDoubleTap) = (false, false);
        Board.PuzzleSkillItemManager.IsEnableAppear = !isTaken;
    }

    /// <summary>Keeps the player's hands off a board that still moves, until there is something to say about it.</summary>
    public void HoldTouches(bool isHeld)
    {
        if (isHeld)
            Board.PuzzleFlag.Add(PuzzleFlag.Type.DisableTouch, MY_NAME);
        else
            Board.PuzzleFlag.Remove(PuzzleFlag.Type.DisableTouch, MY_NAME);
    }

    // ---- what lessons have in common

    /// <summary>Waits until what was said last can be read, or has gone, and then for a tap anywhere by somebody who has seen it.</summary>
    /// <param name="cells">Whoever touches one of these does already what was said.</param>
    public IEnumerable<TutorialStatus> WaitForTap(params BlockInfo[] cells)
    {
        var words = Sight.Begin();
        Screen.AsksForTap = true;
        do
        {
            yield return TutorialStatus.Run;
            if (!Screen.IsAtRest || !words.IsTouched || !cells.Contains(Board.TouchChecker.TouchedCell))
                continue;
            Board.TouchChecker.TakeTouch();
            yield break;
        }
        while (!Screen.IsAtRest || !words.IsTapped);
    }

    /// <summary>Lets the board come to rest and praise be read, unless all has come to its end.</summary>
    public IEnumerable<TutorialStatus> Settle()
    {
        while (!Screen.IsAtRest || !IsOver && (!IsAtRest || Board.PuzzleAction.IsPraising))
            yield return TutorialStatus.Run;
    }

    public Spot Around(LessonPlace cells)
    {
        var half = new Vector2(PuzzleController.CellPitch / 2);
        var (first, last) = (Board.CalcBlockWorldPosition(cells.First), Board.CalcBlockWorldPosition(cells.Last));
        return new Spot(Vector2.Min(first, last) - half, Vector2.Max(first, last) + half);
    }

    public Spot Around(BlockInfo cell) => Around(new LessonPlace(cell.Position, cell.Position));
}
