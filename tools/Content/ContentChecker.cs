using Tavi.Download;
using Tavi.Engine;
using Tavi.Framework;
using Tavi.Puzzle;

namespace Tavi.Content;

/// <summary>Reads everything that was built, as the game will, and tells what is wrong with it.</summary>
public sealed class ContentChecker(string built)
{
    readonly List<Mistake> mistakes = [];

    public IReadOnlyList<Mistake> Check()
    {
        using var world = new World { Assets = GameAssets.Create(new FolderSource(built)) };
        var assets = world.Assets;
        assets.Complained += mistakes.Add;
        foreach (var file in Files.In(built, ".tpl", ".anim", ".data", ".stage"))
        {
            var path = Path.ChangeExtension(file, null);
            object? read = Path.GetExtension(file) switch
            {
                ".tpl" => assets.Load<SceneObject>(path),
                ".anim" => assets.Load<AnimatorAsset>(path),
                ".stage" => assets.Load<ScriptablePuzzleStage>(path),
                _ => assets.Load<IAsset>(path)
            };
            if (read is null)
                mistakes.Add(new Mistake(file, 1, "this cannot be read"));
            else if (read is SceneObject template)
                CheckAnimators(file, template);
        }
        CheckPackaged();
        return mistakes;
    }

    /// <summary>What comes with the program must do without what is downloaded.</summary>
    void CheckPackaged()
    {
        using var world = new World { Assets = GameAssets.Create(new PackagedSource(built)) };
        world.Assets.Complained += mistake =>
        {
            if (!mistakes.Contains(mistake))
                mistakes.Add(mistake);
        };
        foreach (var file in Files.In(built, ".tpl").Where(static file => ContentPacks.PackOf(file) is null && !SceneName.NeedDownload.Contains(Path.GetFileNameWithoutExtension(file))))
            world.Assets.Load<SceneObject>(Path.ChangeExtension(file, null));
    }

    void CheckAnimators(string file, SceneObject thing)
    {
        if (thing.Get<Animator>() is { } animator)
            foreach (var mistake in animator.FindMistakes())
                mistakes.Add(new Mistake(file, 1, $"{thing.Name}: {mistake}"));
        foreach (var child in thing.Transform.Children)
            CheckAnimators(file, child.Object);
    }

    /// <summary>What the game will ask for one day and does not have yet.</summary>
    public IReadOnlyList<string> FindMissing()
    {
        var assets = GameAssets.Create(new FolderSource(built));
        return [.. PuzzleResourceDefine.TemplateFileName.Select(static name => PuzzleResourceDefine.TEMPLATE_FOLDER_NAME + name).Where(path => !assets.Has(path))];
    }
}
