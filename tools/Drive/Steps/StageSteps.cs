/*
 * Starts stages by number, file, mixture or lesson, and makes moves in them. Every start ends in
 * the private Begin, which waits for a place that can be left, calls StageShortcut and waits for a
 * new board. A stage given as text first passes through Take, which checks it, gives it a number
 * and mounts it among the assets; only then can it be begun by that number. StepTable keeps one
 * object of this class per table, so the numbers go on counting between steps.
 */
using Tavi.Adventure;
using Tavi.Debugging;
using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Puzzle;
using Tavi.Storage;

namespace Tavi.Drive;

/// <summary>Stages, their lessons and moves.</summary>
sealed class StageSteps(Journey journey)
{
    /// <summary>
    /// Counts the stages mounted so far, which gives each its own number.
    /// </summary>
    int stageFiles;

    /// <summary>A number, a file, or its name in the content.</summary>
    [Step("stage NAME…")]
    public void Begin(string[] name)
    {
        // Only a single word that is a whole number means a stage of the game. Several words are
        // joined by spaces again, so a file name may contain them.
        if (name is [var number] && int.TryParse(number, out var own))
            Begin(own, StageType.Normal, lesson: "");
        else
            Begin(TakeFile(string.Join(' ', name)), StageType.Test, lesson: "");
    }

    [Step("stage mixed SEED")]
    public void BeginMixed(int seed) => Begin(Take(StageMixer.Mix(seed)), StageType.Test, lesson: "");

    [Step("taught NUMBER")]
    public void BeginTaught(int number)
    {
        ParameterManager.Instance.GameParameter.TutorialParameter.Forget();
        // Null for the lesson, where the plain starts pass an empty text: here no lesson is named,
        // but they are not ruled out either.
        Begin(number, StageType.Normal, lesson: null);
    }

    /// <summary>In its stage: the one that the table names, or the lesson's own.</summary>
    [Step("lesson NAME")]
    public void BeginLesson(string name)
    {
        ParameterManager.Instance.GameParameter.TutorialParameter.Forget();
        journey.Until(static () => SqliteProvider.Instance.ParametersRepository.Driver is not null, "the tables are not there");
        // Three sources in this order: the stage that Lesson names, then a table row with a number
        // above 0, then the lesson's own file. A row with number 0 therefore falls through to the
        // file.
        if (Lesson.StageOf(name) is { } stage)
            Begin(stage, StageType.Normal, name);
        else if (DataBaseManager.Instance.PuzzleTutorialDataBase.TryGetData(name, out var row) && row.StageNumber > 0)
            Begin(row.StageNumber, StageType.Normal, name);
        else
            Begin(TakeFile($"Lesson/{name}"), StageType.Test, name);
    }

    [Step("moves LEFT")]
    public void SetMoves(int left)
    {
        if (PuzzleController.Instance is not { } board)
            throw new StepFailed("no stage runs");
        board.MoveCount = left;
        // Setting the count alone does not redraw it.
        board.UpdateLimitDisplay();
    }

    [Step("swap X Y DIRECTION")]
    public void Swap(int x, int y, string direction)
    {
        // PlacesOf gives null for a cell or direction that it cannot place, and that fails the
        // step before anything is touched.
        var (from, to) = StageBot.PlacesOf(x, y, direction) ?? throw new StepFailed("there is no such cell");
        journey.Drag(from, to);
    }

    [Step("play")]
    [Step("play MOVES")]
    public void Play(int moves = int.MaxValue)
    {
        journey.Until(() => StageBot.IsReady, "no stage waits for a move");
        // Play gets at least 600 seconds even under a shorter limit, since a whole stage outlasts
        // an ordinary wait; a limit of 900 stays 900.
        journey.Play(moves, Math.Max(journey.Limit, 600));
        // The board may be gone after the last move, and then there is no result to tell.
        if (PuzzleController.Instance is not { } board)
            return;
        // "not won" also covers a stage still under way, as after "play 3".
        var end = board.PuzzleTargetManager.IsAllClear() ? "won" : "not won";
        var left = board.LimitType == LimitType.Time ? $"{board.LimitTimer:0} s" : $"{board.MoveCount} moves";
        journey.Options.Tell($"stage {board.PuzzleManager.StageNo}: {end}, {left} left");
    }

    /// <summary>
    /// The scene must be the current one and its manager in the DEFAULT state; SceneSteps waits on
    /// this too.
    /// </summary>
    public static bool IsIn(GameSceneType scene) =>
        GameSceneManager.GetInstance() is { SceneState: GameSceneManager.UpdateSceneState.DEFAULT } scenes
        && scenes.CurrentSceneType == scene;

    void Begin(int number, StageType type, string? lesson)
    {
        // No player leaves a place that is still being built.
        journey.Until(
            static () => IsIn(GameSceneType.PUZZLE) || AdventureManager.GetInstance() is { EnableSequenceType: SequenceType.OnPart },
            "the place is not there");
        // Remembered to tell the new board from the old one. When a stage is begun from within
        // another, the old board may still be ready, and the wait would end too early.
        var before = PuzzleController.Instance;
        StageShortcut.Begin(number, type, lesson);
        journey.Until(() => StageBot.IsReady && PuzzleController.Instance != before, "the stage does not begin");
    }

    /// <summary>Lets the game know a stage by its file, or by its name in the content. Gives its number.</summary>
    int TakeFile(string name)
    {
        // A path that exists wins over a stage of that name in the content.
        var file = File.Exists(name) ? name : Path.Combine(journey.World.Folders.Content, "Puzzle", "Stage", name + ".stage");
        return File.Exists(file) ? Take(File.ReadAllText(file)) : throw new StepFailed($"there is no stage {name}");
    }

    int Take(string stage)
    {
        // The game would name the file by its number there.
        var mistakes = new List<Mistake>();
        // Read before it is mounted, so a faulty stage fails here with all its mistakes and lines,
        // and uses up no number.
        if (StageReader.Read(journey.World.Assets, "Stage", "Stage", stage, mistakes) is null)
            throw new StepFailed(string.Join("\n  ", mistakes.Select(static mistake => $"line {mistake.Line}: {mistake.Text}")));
        // The first gets FirstNumber itself, the second FirstNumber + 1.
        var number = StageFile.FirstNumber + stageFiles++;
        journey.World.Assets.Mount(new StageFile(number, stage));
        return number;
    }
}
