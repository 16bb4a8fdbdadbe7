using System.Text;
using Tavi.Puzzle;

namespace Tavi.Startup;

/// <summary>The store of the game's content, which knows the game's own kinds of file besides the engine's.</summary>
public static class GameAssets
{
    /// <param name="sources">Where content lies; later ones cover earlier ones.</param>
    public static AssetStore Create(params IEnumerable<IAssetSource> sources)
    {
        var store = new AssetStore(typeof(GameAssets).Assembly);
        store.Know<ScriptablePuzzleStage>(
            (path, file, content, mistakes) => StageReader.Read(store, path, file, Encoding.UTF8.GetString(content), mistakes), ".stage");
        store.Know<Lesson>(
            static (path, file, content, mistakes) => LessonReader.Read(path, file, Encoding.UTF8.GetString(content), mistakes),
            Lesson.Extension);
        foreach (var source in sources)
            store.Mount(source);
        return store;
    }
}
