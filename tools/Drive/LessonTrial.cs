using System.Numerics;
using Tavi.Framework;
using Tavi.Presentation;
using Tavi.Puzzle;
using Tavi.Storage;

namespace Tavi.Drive;

/// <summary>Takes lessons as pupils of different kinds, and tells what keeps one from playing afterwards.</summary>
/// <param name="takesPictures">Of each sentence, as the good pupil sees it.</param>
public sealed class LessonTrial(Journey journey, bool takesPictures = false)
{
    const int LongestLesson = 3 * 60 * 60;

    /// <summary>Of so many touches the careless pupil means one.</summary>
    const int MostCare = 4;

    /// <summary>
    /// One does what it is told, one touches anything before, one runs out of moves or time in the midst of it, one ends the program then.
    /// </summary>
    public enum Pupil
    {
        Good, Careless, Late, Away
    }

    Random random = new();

    /// <summary>The names of all lessons, and of what is said again after a long time.</summary>
    public static IEnumerable<string> All => TutorialComponent.START_KEY_LIST.Concat(
        Enumerable.Range(1, WeeksTrial.LastStage).Select(Lesson.ReminderOf)
            .Where(static name => World.Current.Assets.Has(Lesson.Folder + name)));

    static PuzzleController? Board => PuzzleController.Instance;

    public static bool IsTaught => Board is { TouchChecker.TransferControl: true };

    /// <summary>Takes a lesson to its end. Tells what did not go as it should.</summary>
    public IReadOnlyList<string> Take(string name, Pupil pupil, int seed = 1)
    {
        var (faults, errors) = (new List<string>(), journey.Errors.Count);
        random = new Random(seed);
        ParameterManager.Instance.GameParameter.StatusParameter.SpoonNum = 3;
        ParameterManager.Instance.SetMaxHeart();
        StaticFunctions.SetInitializeSeedToPCG32((ulong)seed);
        journey.Take("lesson", name);
        // After a kill this game goes on, in which nothing has been learned yet.
        SaveDataManager.Instance.Save();
        var lesson = journey.World.Assets.Load<Lesson>(Lesson.Folder + name)!;
        if (pupil == Pupil.Late)
            (Board!.MoveCount, Board.LimitTimer) = (1, 3);
        if (pupil == Pupil.Away)
        {
            for (var acts = random.Next(8); acts >= 0 && IsTaught; acts--)
            {
                Obey();
                journey.Step(30);
            }
            var isBrokenOff = IsTaught;
            journey.Take("kill");
            journey.Take("scene", "adventure");
            if (isBrokenOff && IsLearned(lesson))
                faults.Add("counts as learned, although it was broken off");
            journey.Take("lesson", name);
        }
        Learn(name, pupil, faults);
        var asked = lesson.Steps.Count(static step => step.Act is LessonAct.Swap or LessonAct.Fire);
        if (pupil is Pupil.Good or Pupil.Careless && Board!.PuzzleLogger.MoveNum is var made && made != asked)
            faults.Add($"asked for {made} of {asked} moves: the others would have come to nothing");
        // The last move comes with the first that the lesson asks for. Time stands still.
        var isLost = pupil == Pupil.Late && Board!.LimitType == LimitType.Move
            && lesson.Steps.SkipWhile(static step => step.Act is not (LessonAct.Swap or LessonAct.Fire)).Skip(1).Any();
        if (lesson.Steps.Exists(static step => step.Act == LessonAct.Prize) && faults.Count == 0)
            Win(faults);
        var isLearned = IsLearned(lesson);
        if (isLearned == isLost)
            faults.Add(isLearned ? "counts as learned, although the stage was lost meanwhile" : "does not count as learned");
        return [.. faults.Concat(journey.Errors.Skip(errors)).Select(fault => $"{name}, {pupil}, seed {seed}: {fault}")];
    }

    static bool IsLearned(Lesson lesson) => ParameterManager.Instance.GameParameter.TutorialParameter.IsFinishedTutorial(lesson.Number);

    /// <summary>Does what it is told, until nobody teaches any more.</summary>
    public void Follow() => Learn("", Pupil.Good, []);

    /// <summary>Goes on until nobody teaches any more.</summary>
    void Learn(string name, Pupil pupil, List<string> faults)
    {
        var (still, sentences, covered) = (0, 0, new SortedSet<string>());
        for (var frames = 0; still < 60; frames++)
        {
            if (frames > LongestLesson)
            {
                faults.Add($"does not end: {Board?.PuzzleSequenceManager.Sequence}, {RestingBoard.FindUnrest()}");
                return;
            }
            journey.Step();
            // It gives the board back when there is nothing more to say, and not only while pieces fall.
            still = IsTaught || Board is not { IsMovingAll: false } ? 0 : still + 1;
            if (IsTaught && frames % 10 == 0)
                covered.UnionWith(LessonEye.FindCovered(journey.World, Board!).Select(thing => $"\"{Words}\" covers {thing}"));
            if (!IsTaught || frames % 30 > 0)
                continue;
            if (takesPictures && pupil == Pupil.Good && !Board!.IsMovingAll)
            {
                // The first sentence comes once the goals have been seen.
                if (journey.World.FindAll<UIStageStart>().Count > 0 || !journey.World.FindAll<TutorialComponent>()[0].Screen.IsAtRest)
                    continue;
                journey.Take("picture", $"{name}-{++sentences:00}");
            }
            if (pupil == Pupil.Careless && random.Next(MostCare) > 0)
                TouchAnything();
            else
                Obey();
        }
        faults.AddRange(covered);
        if (Board is { IsLimit: false } board && !board.PuzzleTargetManager.IsAllClear() && pupil != Pupil.Late)
            faults.AddRange(RestingBoard.FindFaults(board));
    }

    string Words => journey.World.FindFirst<TutorialGimmick>()?.Object.GetInChildren<Text>()?.Words ?? "";

    /// <summary>Does what the lesson wants next.</summary>
    void Obey()
    {
        var free = Board!.TouchChecker.AllowedCells;
        if (free.Count > 0 && !Board.IsMovingAll)
            Make(free[0]);
        else if (free.Count == 0 && Board.MainUI.HelpItemButton.Enabled)
            UseHammer();
        else if (free.Count == 0)
            journey.Take("tap", "400", "20");
    }

    void Make(PuzzleTouchChecker.FlickBlockInfo free)
    {
        var (x, y) = free.BlockInfo.Position;
        if (free.ValidFlickDirs is [not FlickDir.None and var direction])
        {
            journey.Take("swap", $"{x}", $"{y}", $"{direction}");
            return;
        }
        var place = StageBot.PlacesOf(x, y, "Up")!.Value.From;
        for (var taps = 0; taps < 2; taps++)
            journey.Take("tap", $"{place.X}", $"{place.Y}");
    }

    void UseHammer()
    {
        journey.Take("tap", "Image_Spoon");
        journey.Step(20);
        var place = StageBot.PlacesOf(Board!.BlockInfoMapWidth / 2, Board.BlockInfoMapHeight / 2, "Up")!.Value.From;
        journey.Take("tap", $"{place.X}", $"{place.Y}");
    }

    void TouchAnything()
    {
        var from = new Vector2(random.Next(1920), random.Next(1080));
        var to = random.Next(2) == 0 ? from : from + new Vector2(random.Next(-200, 200), random.Next(-200, 200));
        journey.Take("drag", $"{from.X}", $"{from.Y}", "to", $"{to.X}", $"{to.Y}");
    }

    /// <summary>Wins at once, and closes the window that presents something.</summary>
    void Win(List<string> faults)
    {
        foreach (var goal in Board!.PuzzleTargetManager.TargetInformations)
            goal.Count = goal.Max;
        for (var frames = 0; Board is not null; frames++)
        {
            if (frames > LongestLesson)
            {
                faults.Add("the stage is not left after the win");
                return;
            }
            if (frames % 60 == 0 && journey.World.FindAll<UITutorialWindow>().Count > 0)
                journey.Take(random.Next(2) == 0 ? ["back"] : ["tap", "Button_OK"]);
            else if (frames % 60 == 0)
                journey.Take("tap", "1000", "900");
            journey.Step();
        }
    }
}
