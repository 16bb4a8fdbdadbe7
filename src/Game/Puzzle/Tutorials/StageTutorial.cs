/*
 * Runs a lesson as an iterator that is advanced frame by frame. Play takes the board, lets it
 * settle and hands each step to Take, which picks the iterator for its act; those iterators speak
 * and point through the screen and wait for a tap, a move or a state of the board. A step that
 * cannot be given sets isIncomplete and ends early, and Play looks at that flag at the end to
 * decide whether the lesson counts as learned. The board is released when the steps end or the
 * iterator is disposed.
 */
using System.Numerics;
using Tavi.MasterData;
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>
/// Gives a lesson, step by step. What it asks for only the player can do, and the hand shows it until then; but a step whose reason is
/// gone, such as a swap that would match nothing any more, is passed over.
/// </summary>
public sealed class StageTutorial(TutorialComponent host, Lesson lesson) : ITutorialSequence
{
    const int AfterOthers = 2;

    /// <summary>Where the star's neighbour is sought first.</summary>
    static readonly FlickDir[] Neighbours = [FlickDir.Right, FlickDir.Left, FlickDir.Up, FlickDir.Down];

    /// <summary>
    /// Made by Play only for a lesson with a prize. It can be null even then, which Present allows
    /// for.
    /// </summary>
    UITutorialWindow? window;

    /// <summary>Something was left out, so that the next try has the lesson again.</summary>
    bool isIncomplete;

    PuzzleController Board => host.Board;

    TutorialScreen Screen => host.Screen;

    /// <summary>
    /// A lesson that begins with a prize gets 2 and so comes after those with 0. The first step is
    /// read unasked, so a lesson must have one.
    /// </summary>
    public int Priority => lesson.Steps[0].Act == LessonAct.Prize ? AfterOthers : 0;

    public IEnumerator<TutorialStatus> Play()
    {
        while (!Board.IsInitialized)
            yield return TutorialStatus.Run;
        // This comes before the question whether the lesson is learned, so the gauge is set in a
        // repeated stage, too.
        Board.MainUI.SetEnableGauge(!lesson.HidesGauge);
        // Leaving here is outside the try, so a board that was never taken is not released either.
        if (TutorialComponent.Learned.IsFinishedTutorial(lesson.Number))
            yield break;
        if (lesson.Steps.Exists(static step => step.Act == LessonAct.Prize))
            window = MakeWindow();
        // The finally block also runs when the caller disposes the iterator in the middle of a
        // step, which keeps the promise of ITutorialSequence.
        try
        {
            foreach (var step in lesson.Steps)
            {
                if (step.Act != LessonAct.Prize)
                {
                    // Taken anew for each step, because the hammer step gives the board back to
                    // the player before it ends.
                    host.TakeBoard();
                    foreach (var status in host.Settle())
                        yield return status;
                    // A stage that ends meanwhile has only its prize left to speak of.
                    if (host.IsOver)
                    {
                        isIncomplete = true;
                        // Goes on instead of leaving the loop, so that a prize further down still
                        // gets its turn.
                        continue;
                    }
                    // The goals make room for the first words.
                    while (step == lesson.Steps[0] && Board.World.FindFirst<UIStageStart>() is not null)
                        yield return TutorialStatus.Run;
                }
                // The methods behind Take are iterators: nothing in them runs before this loop
                // asks for the first status.
                foreach (var status in Take(step))
                    yield return status;
            }
            // Who has lost meanwhile hears it again.
            if (!isIncomplete || Board.PuzzleTargetManager.IsAllClear())
                TutorialComponent.Learned.EnableTutorial(lesson.Number);
        }
        finally
        {
            Screen.Clear();
            host.LeaveBoard();
        }
    }

    /// <summary>
    /// Prize is the only act without an arm of its own, so a new act would end up in Present unless
    /// it gets one here.
    /// </summary>
    IEnumerable<TutorialStatus> Take(LessonStep step) => step.Act switch
    {
        LessonAct.Show or LessonAct.Point => Show(step),
        LessonAct.Swap or LessonAct.Fire => Move(step),
        LessonAct.Fill => Fill(step),
        LessonAct.Gift => Give(step),
        LessonAct.Pieces => ShowPieces(step),
        LessonAct.Hammer => UseHammer(step),
        _ => Present(step)
    };

    /// <summary>
    /// The count of moves is handed to the text as an argument. Without lights the list is empty,
    /// not null.
    /// </summary>
    void Say(LessonStep step, params IReadOnlyList<Spot> lights) =>
        Screen.Say(lesson.Speaker, TextManager.Instance.GetText(step.Texts[0], Board.MoveCount), lights);

    // ---- something to see

    IEnumerable<TutorialStatus> Show(LessonStep step)
    {
        // Find gives null for a star that is not on the board, and OfType drops it. Fewer lights
        // than places therefore means that something is missing, while a step without places
        // passes.
        List<Spot> lights = [.. step.Places.Select(Find).OfType<Spot>()];
        if (lights.Count < step.Places.Length)
        {
            isIncomplete = true;
            yield break;
        }
        // Some things hang at the edge of their cell.
        var (middle, edge) = (Board.CalcBlockWorldPosition(step.Cell), Vector2.Zero);
        if (step.Direction != FlickDir.None)
        {
            // Half the way to the neighbour is the border between the two cells: with a neighbour
            // 1 to the right, the edge is (0.5, 0). The finger below moves by the same amount, but
            // the other places, added later, are not stretched.
            edge = (Board.CalcBlockWorldPosition(step.Cell + step.Direction.Step()) - middle) / 2;
            lights = lights.ConvertAll(light => light.Reaching(edge));
        }
        lights.AddRange(step.Others.Select(host.Around));
        // ShowGnome is tried again each frame until it succeeds, so the words do not come before
        // the gnome.
        if (step.Thing == nameof(MapDataType.Gnome))
            while (!Screen.ShowGnome(step.Cell))
                yield return TutorialStatus.Run;
        Say(step, lights);
        if (step.Act == LessonAct.Point)
            Screen.Point(middle + edge);
        else
            Screen.HideHand();
        foreach (var status in host.WaitForTap())
            yield return status;
    }

    /// <summary>None when it is not there.</summary>
    Spot? Find(LessonPlace place) => place.Part switch
    {
        LessonPart.Moves => Spot.Around(Board.MainUI.TransformMoves),
        LessonPart.Goals => Spot.Around(Board.MainUI.TransformScore),
        LessonPart.Gauge => Spot.Around(Board.MainUI.TransformGauge),
        LessonPart.Hammer => Spot.Around(Board.MainUI.HelpItemButton.Transform),
        LessonPart.Star => FindStar() is { } star ? host.Around(star) : null,
        _ => host.Around(place)
    };

    BlockInfo? FindStar() => Board.BlockInfoMap.Cast<BlockInfo>().FirstOrDefault(static cell => cell.PieceType.IsRainbowBlast());

    IEnumerable<TutorialStatus> ShowPieces(LessonStep step)
    {
        Say(step);
        Screen.ShowPieces();
        foreach (var status in host.WaitForTap())
            yield return status;
    }

    // ---- something to do

    IEnumerable<TutorialStatus> Move(LessonStep step)
    {
        var isStar = step.Places[0].Part == LessonPart.Star;
        var cell = isStar ? FindStar() : Board.GetBlockInfo(step.Cell);
        // The direction in the lesson is tried first, then the fixed order, and the first
        // neighbour that a star can be swapped with wins. Without a direction the first try finds
        // no neighbour and falls through.
        var direction = isStar && cell is not null
            ? Array.Find([step.Direction, .. Neighbours], dir => NeighbourOf(cell, dir)?.PieceType.IsSwapBlast() == true)
            : step.Direction;
        // The board may have changed since the lesson was written or the last step was made, so
        // the move is judged again on the live cells. No lights means no useful move, and waiting
        // for it could hold the player up forever.
        if (cell is null || FindLights(cell, direction) is not { Count: > 0 } lights)
        {
            isIncomplete = true;
            yield break;
        }
        lights.AddRange(step.Others.Select(host.Around));

        var (touch, neighbour) = (Board.TouchChecker, NeighbourOf(cell, direction));
        Say(step, lights);
        // No direction means a fire, or a swap that leaves the choice to the player. A fire allows
        // only taps, a swap with a direction only flicks, and a swap without one both.
        var isTap = direction == FlickDir.None;
        if (isTap)
            Screen.ShowTap(cell.Position);
        else
            Screen.ShowSwap(cell.Position, direction);
        touch.SetFlickBlockInfo(cell, isTap ? Neighbours : [direction]);
        // The same swap can be made from the other end: if the cell goes right, its neighbour may
        // go left.
        if (neighbour is not null)
            touch.SetFlickBlockInfo(neighbour, direction.Reverse());
        (touch.DisableFlick, touch.DisableDoubleTap) = (step.Act == LessonAct.Fire, !isTap);
        // Remembered before waiting, because the step is over when the number of moves changes,
        // not when the screen is touched.
        var made = Board.PuzzleLogger.MoveNum;
        while (Board.PuzzleLogger.MoveNum == made)
            yield return TutorialStatus.Run;
        Screen.Clear();
    }

    /// <summary>
    /// Null for no direction, so that a cell is never taken for its own neighbour.
    /// </summary>
    BlockInfo? NeighbourOf(BlockInfo cell, FlickDir direction) =>
        direction == FlickDir.None ? null : Board.GetBlockInfo(cell.Position + direction.Step());

    /// <summary>The cells that a move is about; none when nothing would come of it.</summary>
    List<Spot> FindLights(BlockInfo cell, FlickDir direction)
    {
        // Without a direction only a bomb that can be touched will do, since there is no partner
        // to make a match with.
        if (direction == FlickDir.None)
            return cell.PieceType.IsBomb() && cell.CheckTouchPossible ? [host.Around(cell)] : [];
        // Both cells must be free to touch and no wall may stand between them, or the player could
        // not make the swap.
        if (NeighbourOf(cell, direction) is not { CheckTouchPossible: true } neighbour
            || !cell.CheckTouchPossible || cell.ExistWall(direction.Side()))
            return [];
        var pair = host.Around(new LessonPlace(cell.Position, neighbour.Position));
        // A special piece needs no match to take effect, so the pair alone is enough.
        if (IsSpecial(cell) || IsSpecial(neighbour))
            return [pair];
        // Blocks that cannot match count as having no color, and FindMatches never builds or
        // extends a line with those.
        var matches = GuidedMove.FindMatches(
            position => Board.GetBlockInfo(position) is { CanMatch: true } at ? at.MatchColor : MatchColor.None, cell.Position, direction);
        // A block can lie beside several matched cells; Distinct keeps it from being lit more than
        // once.
        return matches.Count == 0
            ? [] : [pair, .. matches.Select(host.Around), .. matches.SelectMany(FindHit).Distinct().Select(host.Around)];

        static bool IsSpecial(BlockInfo at) => at.PieceType.IsBomb() || at.PieceType.IsRainbowBlast();
    }

    /// <summary>What lies beside a match and answers it, such as the box that it opens.</summary>
    IEnumerable<BlockInfo> FindHit(LessonPlace match)
    {
        // Walks right along a row and down along a column: 2,3 to 4,3 visits 2,3, then 3,3, then
        // 4,3. The last cell is the only way out, so the match must be a straight line with its
        // ends in order, as FindMatches returns them.
        for (var cell = match.First; ; cell += match.First.Y == match.Last.Y ? new BlockPosition(1, 0) : new BlockPosition(0, 1))
        {
            foreach (var side in Neighbours)
                if (Board.GetBlockInfo(cell + side.Step()) is { IsAffectAdjacentMatch: true } beside)
                    yield return beside;
            if (cell == match.Last)
                yield break;
        }
    }

    // ---- the gauge and its gifts

    IEnumerable<TutorialStatus> Fill(LessonStep step)
    {
        Say(step, Spot.Around(Board.MainUI.TransformGauge));
        // A gauge that the player has already filled is left as it is, and only the words are
        // shown.
        if (!Board.MainUI.IsGaugeMaxSkillPower)
            Board.NotifySkillEnergy(0, 1);
        foreach (var status in host.WaitForTap())
            yield return status;
    }

    IEnumerable<TutorialStatus> Give(LessonStep step)
    {
        Screen.Clear();
        var gifts = Board.PuzzleSkillItemManager;
        gifts.AppearPosition = step.Cell;
        // The cell is binding only if the step names one and its block can be changed. A step
        // without places has cell zero, which must not be taken for a wish.
        gifts.IsFixAppearPosition = step.Places.Length > 0 && Board.GetBlockInfo(step.Cell)?.IsChangeable == true;
        gifts.IsEnableAppear = true;
        // Waits until the full gauge is spent, the gift is held or the stage is over. If the gauge
        // is not full, this ends at once.
        while (Board.MainUI.IsGaugeMaxSkillPower && !gifts.IsHold && !host.IsOver)
            yield return TutorialStatus.Run;
        // Later gifts must not be tied to the cell of this step.
        gifts.IsFixAppearPosition = false;
    }

    // ---- the hammer

    /// <summary>It flies to its button; the player takes it and chooses a cell, or puts it back.</summary>
    IEnumerable<TutorialStatus> UseHammer(LessonStep step)
    {
        var button = Board.MainUI.HelpItemButton;
        // With no hammer owned or its button hidden, the wait below could never end.
        if (UIHelpItem.Owned < 1 || !button.Object.IsActive)
        {
            isIncomplete = true;
            yield break;
        }
        foreach (var status in HammerFlight.Play(Board, button.Transform))
            yield return status;

        // Measured after the flight, so that the light fits where the button is by then.
        var light = Spot.Around(button.Transform);
        Say(step, light);
        Screen.ShowTap(light);
        button.Enabled = true;
        while (!Board.IsRequestUseHelpItem)
            yield return TutorialStatus.Run;
        Screen.Clear();
        // The player needs the board to choose a cell, so it is released here, before the step is
        // over. The button is enabled and the timer stopped only after that, so that releasing the
        // board cannot undo either.
        host.LeaveBoard();
        button.Enabled = true;
        // Nobody has to choose in haste. Play lets time run again.
        Board.IsActiveLimitTimer = false;
        // Yields at least once before looking, then stays until the request has been withdrawn or
        // carried out.
        do
            yield return TutorialStatus.Run;
        while (Board.IsRequestUseHelpItem);
    }

    // ---- after the win

    static UITutorialWindow? MakeWindow()
    {
        // Kept inactive until ShowPrize has filled it.
        var made = World.Current.Make<UITutorialWindow>();
        made?.Object.SetActive(false);
        return made;
    }

    /// <summary>The player leaves the stage once the window has gone.</summary>
    IEnumerable<TutorialStatus> Present(LessonStep step)
    {
        Screen.Clear();
        host.LeaveBoard();
        // The lesson is not yet marked as learned during this wait, since Play does that after its
        // last step.
        while (!Board.IsResultTutorial)
            yield return TutorialStatus.Wait;
        if (window is null)
            yield break;
        var hasGone = false;
        // Set before the window is shown, so that no push can be missed by the loop below.
        window.SetButtonPush(() => hasGone = true);
        Board.ResultDirector?.ResultChar.OrNull()?.RequestClose();
        Board.World.FindFirst<UIStatus>()?.RequestExit();
        ShowPrize(window, step.Picture, step.Texts[0], step.Texts[1]);
        host.TakeBoard();
        BackKeyManager.Instance.SetEnable(true, BackKeyManager.BACKKEY_SET_ENABLE_GROBAL_NAME);
        while (!hasGone)
            yield return TutorialStatus.Run;
    }

    /// <summary>
    /// Uses nothing of a lesson, so a prize can be shown without one. Picture and words are in
    /// place before the window becomes active, and the count is the same for all prizes.
    /// </summary>
    public static void ShowPrize(UITutorialWindow window, UITutorialWindow.SpriteType picture, string titleID, string bodyID)
    {
        window.SetSprite(picture);
        (window.Title.Words, window.Body.Words, window.ItemCount.Words) =
            (TextManager.Instance.GetText(titleID), TextManager.Instance.GetText(bodyID), "x3");
        window.Object.SetActive(true);
    }
}
