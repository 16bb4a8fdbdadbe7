using System.Numerics;
using Tavi.Framework;
using Tavi.Presentation;
using Tavi.Puzzle;
using Tavi.Storage;

namespace Tavi.Drive;

/// <summary>
/// Plays stages like somebody in a hurry: swipes and taps anywhere, also while pieces fall, takes the hammer and puts it back, opens what
/// can be opened, and leaves in the midst of it all. Whatever then does not add up is a fault. A seed always goes the same way.
/// </summary>
/// <param name="chooseStage">Names a stage for each seed, as a step does; otherwise it is one of the game's own.</param>
public sealed class RandomPlayer(Journey journey, Func<int, string>? chooseStage = null)
{
    const int Stages = 120, Rate = 60, RestsAfter = 20, LongestStandstill = 90 * Rate, LongestStage = 1200 * Rate, LongestFall = Rate;

    /// <summary>Chances in a hundred that a touch is meant for a button.</summary>
    const int ForButtons = 12;

    Diary diary = new();
    Random random = new();
    PuzzleController? board;
    MovingBoard? moving;
    IEnumerator<(Vector2 Place, bool IsPressed)>? gesture;
    string stand = "";
    int restingFrames, standingFrames, heldFrames, movesLeft, movesMade;

    static ParameterManager Player => ParameterManager.Instance;

    Input Input => journey.World.Input;

    /// <summary>Plays one stage to wherever it leads. Tells what did not add up.</summary>
    public IReadOnlyList<string> Play(int seed)
    {
        random = new Random(seed);
        StaticFunctions.SetInitializeSeedToPCG32((ulong)seed);
        diary = new Diary(journey);
        journey.World.OpenPage = static _ => { };
        Player.SetItemNum(9, 9, 9, 9);
        Player.SetMaxHeart();
        // Without any it would ask for more moves and be refused, over and over.
        Player.AddCoinNum(5000);
        for (var i = 0; i < 3; i++)
            Player.TempParameter.UseBooster[i] = Perhaps(3);
        var stage = chooseStage?.Invoke(seed) ?? $"{random.Next(Stages) + 1}";
        // Every other one is new to the player, who hears what there is to say.
        journey.Take([chooseStage is null && seed % 2 == 0 ? "taught" : "stage", .. stage.Split(' ')]);
        (gesture, board, standingFrames) = (null, null, 0);
        for (var frames = 0; !IsBack; frames++)
        {
            if (frames > LongestStage || standingFrames > LongestStandstill)
            {
                diary.Fault($"this does not end: {stand}, {RestingBoard.FindUnrest()}");
                journey.Take("restart");
                journey.Take("scene", "adventure");
                break;
            }
            Act();
            journey.Step();
            if (PuzzleController.Instance is { IsInitialized: true } running)
                Watch(running);
        }
        Input.Point(Input.Position, pressed: false);
        journey.Step(2);
        return diary.Tell($"seed {seed}, stage {stage}");
    }

    static bool IsBack => GameSceneManager.Instance is { CurrentSceneType: GameSceneType.ADVENTURE } scenes
        && scenes.SceneState == GameSceneManager.UpdateSceneState.DEFAULT
        && LoadingGimmick.Instance.Status == LoadingGimmick.LoadIngStatus.Waiting;

    bool Perhaps(int times) => random.Next(times) == 0;

    // ---- what it does

    void Act()
    {
        if (PuzzleController.Instance is not { IsInitialized: true } running)
        {
            gesture = null;
            Input.Point(Input.Position, pressed: false);
            return;
        }
        if (Perhaps(1500))
        {
            diary.Note("back");
            Input.PressBack();
        }
        if (Perhaps(1500))
        {
            diary.Note("another window");
            gesture = null;
            Input.Cancel();
            return;
        }
        if (gesture?.MoveNext() != true)
        {
            gesture = Touch(running).GetEnumerator();
            gesture.MoveNext();
        }
        Input.Point(gesture.Current.Place, gesture.Current.IsPressed);
    }

    /// <summary>A finger that goes down somewhere, perhaps moves, stays or not, and lifts for a while.</summary>
    IEnumerable<(Vector2 Place, bool IsPressed)> Touch(PuzzleController running)
    {
        var (from, to) = ChoosePlaces(running);
        yield return (from, true);
        for (int i = 1, steps = random.Next(9); i <= steps; i++)
            yield return (Vector2.Lerp(from, to, i / (float)steps), true);
        for (var rest = Perhaps(8) ? random.Next(90) : random.Next(4); rest > 0; rest--)
            yield return (to, true);
        for (var rest = Perhaps(3) ? random.Next(40) : random.Next(1, 6); rest >= 0; rest--)
            yield return (to, false);
    }

    (Vector2 From, Vector2 To) ChoosePlaces(PuzzleController running)
    {
        // Where nothing goes on, a window may only wait for its answer.
        var kind = random.Next(standingFrames > LongestStandstill / 3 ? ForButtons : 100);
        if (kind < ForButtons && ChooseButton() is { } button)
        {
            diary.Note(button.Object.Name);
            var place = PixelOf(button.Transform.Position);
            return (place, place);
        }
        if (kind < 55 && StageBot.ChooseMove() is { } move)
        {
            diary.Note("good move");
            return (Journey.ToPixels(move.From), Journey.ToPixels(move.IsTap ? move.From : move.To));
        }
        var from = new BlockPosition(random.Next(running.BlockInfoMapWidth), random.Next(running.BlockInfoMapHeight));
        var to = Perhaps(3) ? from : from + ((FlickDir)random.Next(1, 5)).Step();
        diary.Note($"{from.X},{from.Y} to {to.X},{to.Y}");
        return (CellOf(from), CellOf(to));

        Vector2 CellOf(BlockPosition position) => PixelOf(new Vector3(running.CalcBlockWorldPosition(position), 0));
    }

    static Vector2 PixelOf(Vector3 place) => Camera.Main!.WorldToScreen(place);

    /// <summary>The hammer more often than others, and the way out less.</summary>
    Button? ChooseButton()
    {
        var buttons = journey.World.FindAll<Button>().FindAll(static button => button.CanBeUsed);
        if (Perhaps(3) && buttons.Find(static button => button.Object.Name == "Image_Spoon") is { } hammer)
            return hammer;
        var chosen = buttons.Count == 0 ? null : buttons[random.Next(buttons.Count)];
        return chosen?.Object.Name != "Button_Exit" || Perhaps(4) ? chosen : null;
    }

    // ---- what it watches

    void Watch(PuzzleController running)
    {
        if (board != running)
            Begin(running);
        foreach (var fault in moving!.FindFaults())
            diary.Fault(fault);
        var sequence = running.PuzzleSequenceManager.Sequence!;
        var made = running.PuzzleLogger.MoveNum;
        if (running is { LimitType: LimitType.Move, IsStageClear: false } && made > movesMade
            && (made > movesMade + 1 || running.MoveCount < movesLeft - 1 || running.MoveCount >= movesLeft && !HasCakes(running)))
            diary.Fault($"{made - movesMade} moves cost {movesLeft - running.MoveCount}");
        (movesMade, movesLeft) = (made, running.MoveCount);

        var now = $"{sequence.GetType().Name} {running.MoveCount} {(int)running.LimitTimer / 5} {running.IsMovingAll} {running.PuzzleFlag}";
        standingFrames = now == stand ? standingFrames + 1 : 0;
        stand = now;

        heldFrames = running.World.Clock.HeldBy is null ? 0 : heldFrames + 1;
        if (heldFrames == LongestFall)
            diary.Fault("pieces hang in the air");

        var isResting = sequence is NormalSequence && running is { IsGameActive: true, IsMovingAll: false } && !LessonTrial.IsTaught;
        restingFrames = isResting ? restingFrames + 1 : 0;
        if (restingFrames == RestsAfter)
        {
            foreach (var fault in RestingBoard.FindFaults(running))
                diary.Fault(fault);
            if (Perhaps(4))
                Disturb(running);
        }
    }

    /// <summary>They bring moves, and can lie in bags.</summary>
    static bool HasCakes(PuzzleController running) => running.PuzzleManager.StageData is var stage
        && (stage.GetMapData(MapDataType.BottleCap) ?? stage.GetMapData(MapDataType.PaperBag)) is not null;

    /// <summary>Makes the end come soon, or not so soon.</summary>
    void Begin(PuzzleController running)
    {
        (board, moving) = (running, new MovingBoard(running));
        (movesMade, standingFrames) = (running.PuzzleLogger.MoveNum, 0);
        if (Perhaps(2))
            (running.MoveCount, running.LimitTimer) = (random.Next(3, 12), random.Next(5, 40));
        if (Perhaps(2))
            foreach (var goal in running.PuzzleTargetManager.TargetInformations)
                goal.Count = Math.Max(goal.Count, goal.Max - random.Next(1, 12));
        movesLeft = running.MoveCount;
    }

    /// <summary>Brings what a good player would see much of.</summary>
    void Disturb(PuzzleController running)
    {
        if (Perhaps(4))
            running.NotifySkillEnergy(0, random.Next(1, 5) * 0.25f);
        else if (running.FindChangeableBlock() is { } cell)
            running.ChangeBoosterItem(cell, PieceType.Cracker + random.Next(5));
    }
}
