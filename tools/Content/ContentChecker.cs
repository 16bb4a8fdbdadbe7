/*
 * Loads the built files through the game's own asset store and gathers in one list what the store,
 * the helper checks and the methods here complain of. Check first loads every template, animation,
 * data file, stage and lesson, then compares them with the tables in code. After that it loads the
 * packaged templates again in a second world without downloads, and at last follows the lessons to
 * their stages. Given another assembly, it leaves out the checks of the game's own obstacles,
 * sounds and windows.
 */
using System.Reflection;
using System.Text.RegularExpressions;
using Tavi.Adventure;
using Tavi.Download;
using Tavi.Engine;
using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Presentation;
using Tavi.Puzzle;
using Tavi.Startup;
using Tavi.Storage;

namespace Tavi.Content;

/// <summary>Reads everything that was built, as the game will, and tells what is wrong with it.</summary>
/// <param name="code">The classes that content names, and that ask for its parts; without it the game's.</param>
public sealed partial class ContentChecker(string built, Assembly? code = null)
{
    /// <summary>
    /// Every check adds to this list, and Check returns the list itself without clearing it, so one
    /// checker is meant for one run.
    /// </summary>
    readonly List<Mistake> mistakes = [];

    public IReadOnlyList<Mistake> Check()
    {
        using var world = new World { Assets = Open(new FolderSource(built)) };
        var assets = world.Assets;
        var parts = new PartCheck(assets, code ?? typeof(GameAssets).Assembly, mistakes.Add);
        // Subscribed before the first load, so that what the store finds while reading lands in
        // the list.
        assets.Complained += mistakes.Add;
        var pieces = FindPieces();
        foreach (var file in Files.In(built, ".tpl", ".anim", ".data", ".stage", Lesson.Extension))
        {
            var path = Path.ChangeExtension(file, null);
            object? read = Path.GetExtension(file) switch
            {
                ".tpl" => assets.Load<SceneObject>(path),
                ".anim" => assets.Load<AnimatorAsset>(path),
                ".stage" => assets.Load<ScriptablePuzzleStage>(path),
                Lesson.Extension => assets.Load<Lesson>(path),
                _ => assets.Load<IAsset>(path)
            };
            // The store may have told already why the file failed, so this general mistake is
            // added only if the file has none yet.
            if (read is null && !mistakes.Exists(mistake => mistake.File == file))
                mistakes.Add(new Mistake(file, 1, "this cannot be read"));
            else if (read is SceneObject template)
            {
                // Pieces are spared only the look for missing parts, since the template around
                // them may supply those. Their animators are checked all the same.
                CheckAnimators(file, template);
                if (!pieces.Contains(path))
                    parts.Look(file, template);
            }
            else if (read is ScriptablePuzzleStage stage)
                mistakes.AddRange(StageCheck.FindUnreachable(stage).Select(mistake => new Mistake(file, mistake.Line, mistake.Text)));
        }
        // Obstacles and windows are listed in the game's classes, so they say nothing about
        // content that belongs to another assembly.
        if (code is null)
        {
            CheckObstacles(assets, parts);
            foreach (var window in Enum.GetValues<ePopupUIType>().Except([ePopupUIType.Max])
                .Where(static type => !UIAdventurePopup.Has(type)))
                mistakes.Add(new Mistake("UIAdventurePopup.cs", 1, $"nobody makes the window {window}: it lacks a line in Makers"));
        }
        parts.LookAtClasses();
        CheckPackaged();
        CheckLessons(assets);
        return mistakes;
    }

    /// <summary>Each has its templates, looks, pictures and sounds, and a stage to try it in.</summary>
    void CheckObstacles(AssetStore assets, PartCheck parts)
    {
        foreach (var kind in Obstacles.All.Append(Obstacles.Ivy))
        {
            parts.Look(kind.Template, typeof(ObstacleObject));
            if (kind.Opening is { } opening)
                parts.Look(opening.Template, typeof(EffectBoxOpen));
            // Debris names its pictures by index, so the highest index must be below the count:
            // index 3 needs four pictures. Without debris the highest is -1, which passes. A pack
            // that exists but cannot be read is passed over here, as the loop in Check reports it.
            if (!assets.Has<SpritePackObject>($"{kind.Template}Sprites"))
                mistakes.Add(new Mistake($"{kind.Template}Sprites.data", 1, $"the pictures of what flies off the {kind.Type} are missing"));
            else if (assets.Load<SpritePackObject>($"{kind.Template}Sprites") is { } pack
                && kind.Debris.Append(kind.Opening?.Debris).SelectMany(static bits => bits?.Sprites ?? [])
                    .DefaultIfEmpty(-1).Max() is var last
                && last >= pack.sprites.Length)
                mistakes.Add(new Mistake($"{kind.Template}Sprites.data", 1,
                    $"picture {last} flies off the {kind.Type}, counted from 0, but there are {pack.sprites.Length}"));
            // A kind with two levels needs Wait, Hit, Tap, Level1 and Level2, and Collect too if
            // it is a goal and has no opening.
            string[] states = ["Wait", "Hit", "Tap", .. Enumerable.Range(1, kind.Levels).Select(static level => $"Level{level}"),
                .. (string[])(kind is { Target: not TargetType.None, Opening: null } ? ["Collect"] : [])];
            if (assets.Load<SceneObject>(kind.Template)?.GetInChildren<Animator>(withInactive: true) is { Asset: not null } animator)
                foreach (var state in states.Where(state => !animator.HasState(state)))
                    mistakes.Add(new Mistake($"{kind.Template}.anim", 1,
                        $"the {kind.Type}, with up to {kind.Levels} hits, needs a state \"{state}\""));
        }
        foreach (var sound in Enum.GetValues<SeID>().Where(static sound => sound != SeID.None
            && !Array.Exists(PuzzleSoundDefine.SeDataArray, data => data.id == sound)))
            mistakes.Add(new Mistake("PuzzleSoundDefine.cs", 1,
                $"{sound} is never heard: it lacks a row in {nameof(PuzzleSoundDefine.SeDataArray)}"));
        // Null if the pack cannot be loaded. The comparison below is then false for each goal, so
        // a missing pack does not bring a mistake for every one. With five pictures, goal 5 passes
        // and goal 6 is told.
        var pictures = assets.Load<SpritePackObject>(PuzzleResourceDefine.TARGET_SPRITE_PACK_OBJECT_NAME)?.sprites.Length;
        foreach (var goal in Enum.GetValues<TargetType>().Where(goal => (int)goal > pictures))
            mistakes.Add(new Mistake($"{PuzzleResourceDefine.TARGET_SPRITE_PACK_OBJECT_NAME}.data", 1, $"the goal {goal} has no picture"));
        const string Trials = "Puzzle/Stage/Test";
        // The layers of all trial stages are put together, so a layer needs to occur in only one
        // of them.
        var tried = assets.Paths.Where(static path => path.StartsWith(Trials, StringComparison.OrdinalIgnoreCase))
            .SelectMany(path => assets.Load<ScriptablePuzzleStage>(path)?.listMapType ?? []).ToHashSet();
        foreach (var layer in Enum.GetValues<MapDataType>().Where(layer => layer != MapDataType.None && !tried.Contains((int)layer)))
            mistakes.Add(new Mistake(Trials, 1, $"no stage there has the layer {layer}"));
    }

    /// <summary>Templates that stand in others, which may complete them: what they lack is told there.</summary>
    HashSet<string> FindPieces() => Files.In(built, ".tpl").SelectMany(file => File.ReadLines(Path.Combine(built, file)))
        .Select(static line => Piece().Match(line)).Where(static piece => piece.Success).Select(static piece => piece.Groups[1].Value)
        .ToHashSet(StringComparer.OrdinalIgnoreCase);

    /// <summary>
    /// Fits "base Common/Window" at the start of a line and "  /Panel/Button = Common/Button", and
    /// takes Common/Window and Common/Button from them.
    /// </summary>
    [GeneratedRegex(@"^(?:base|\s*/\S+ =) (\S+)")]
    private static partial Regex Piece();

    AssetStore Open(IAssetSource source)
    {
        if (code is null)
            return GameAssets.Create(source);
        var assets = new AssetStore(code);
        assets.Mount(source);
        return assets;
    }

    /// <summary>What comes with the program must do without what is downloaded.</summary>
    void CheckPackaged()
    {
        // This world sees only what PackagedSource offers, so a template that leans on a download
        // complains here though it loaded well before.
        using var world = new World { Assets = Open(new PackagedSource(built)) };
        world.Assets.Complained += mistake =>
        {
            // These templates were loaded once already, so a complaint that has nothing to do with
            // packaging would otherwise be listed twice.
            if (!mistakes.Contains(mistake))
                mistakes.Add(mistake);
        };
        // Left out are templates that belong to a pack and scenes that are entered only after a
        // download.
        foreach (var file in Files.In(built, ".tpl").Where(static file =>
            ContentPacks.PackOf(file) is null && !SceneName.NeedDownload.Contains(Path.GetFileNameWithoutExtension(file))))
            world.Assets.Load<SceneObject>(Path.ChangeExtension(file, null));
    }

    /// <summary>Each lesson points at what lies in its stage, and guides moves that match.</summary>
    void CheckLessons(AssetStore assets)
    {
        if (!File.Exists(Path.Combine(built, "parameters.db3")))
            return;
        using var parameters = SqliteFile.Open(Path.Combine(built, "parameters.db3"), BuildKeys.ForContent(built).Database);
        // Maps the name of a lesson to the number of its stage. ToDictionary throws if two rows
        // share an ID.
        var stages = parameters.Table<PuzzleTutorialDataBase.TutorialData>()
            .ToDictionary(static row => row.ID, static row => row.StageNumber);
        // Layers that players have not met yet. The loop below takes each one out at the first
        // stage that has it.
        var unknown = Obstacles.All.Select(static kind => (int)kind.Layer).ToHashSet();
        // Goes through std_n00001, std_n00002 and so on, and ends at the first number without a
        // stage.
        for (var number = 1; $"{PuzzleResourceDefine.STAGE_DATA_FOLDER_PATH}Normal/std_n{number:D5}" is var path
            && assets.Has(path); number++)
        {
            // Reminders are not in the table. They are added before the layers are judged, so a
            // reminder also counts as the lesson of its stage.
            if (assets.Has(Lesson.Folder + Lesson.ReminderOf(number)))
                stages.Add(Lesson.ReminderOf(number), number);
            // Remove is true only the first time. If stages 4 and 9 both have a layer, it is
            // judged at 4 alone, and passes if any lesson belongs to stage 4.
            foreach (var layer in assets.Load<ScriptablePuzzleStage>(path)?.listMapType.Where(unknown.Remove) ?? [])
                if (!stages.ContainsValue(number))
                    mistakes.Add(new Mistake($"{path}.stage", 1,
                        $"players meet the layer {(MapDataType)layer} here first, and no lesson explains it"));
        }
        foreach (var (name, number) in stages)
        {
            var file = $"{Lesson.Folder}{name}{Lesson.Extension}";
            // A lesson with the number 12 is played on Normal/std_n00012. One without a number
            // above 0 has a board of its own under Lesson, by its name.
            var stage = PuzzleResourceDefine.STAGE_DATA_FOLDER_PATH
                + (number > 0 ? $"Normal/std_n{number:D5}" : $"Lesson/{name}");
            // Missing files are told at the table that asks for them. Files that exist but cannot
            // be read give null below and are left to the loop in Check.
            if (!assets.Has(Path.ChangeExtension(file, null)) || !assets.Has(stage))
                mistakes.Add(new Mistake("Tables/PuzzleTutorialData.table", 1, $"{name} needs the files {file} and {stage}.stage"));
            else if (assets.Load<Lesson>(Path.ChangeExtension(file, null)) is { } lesson
                && assets.Load<ScriptablePuzzleStage>(stage) is { } board)
                mistakes.AddRange(LessonCheck.FindMistakes(lesson, board).Select(mistake => new Mistake(file, mistake.Line, mistake.Text)));
        }
    }

    void CheckAnimators(string file, SceneObject thing)
    {
        // The mistake keeps the file it was found in, and the template that uses the animator is
        // added in brackets.
        if (thing.Get<Animator>() is { } animator)
            mistakes.AddRange(animator.FindMistakes().Select(mistake => mistake with { Text = $"{mistake.Text} ({file})" }));
        foreach (var child in thing.Transform.Children)
            CheckAnimators(file, child.Object);
    }
}
