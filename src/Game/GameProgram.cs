using Tavi.Adventure;
using Tavi.Framework;
using Tavi.Puzzle;
using Tavi.Title;

namespace Tavi;

/// <summary>Makes a world in which the game runs. Window, tests, drivers and tools all begin here.</summary>
public static class GameProgram
{
    /// <param name="folders">Where the game's content lies and where it keeps its files.</param>
    public static World Begin(Folders folders)
    {
        var world = new World
        {
            Folders = folders,
            Preferences = new Preferences(Path.Combine(folders.Data, "preferences.json")),
            Assets = GameAssets.Create(new FolderSource(folders.Content))
        };
        world.SortingLayers.Define("Default", "UI_0", "UI_1", "FrontUI_0", "FrontUI_1", "FrontUI_2", "FrontUI_3");
        var scenes = GameSceneManager.Instance.Makers;
        scenes[GameSceneType.BOOT] = static () => new BootScene();
        scenes[GameSceneType.ADVENTURE] = static () => new AdventureScene();
        scenes[GameSceneType.PUZZLE] = static () => new PuzzleScene();
        world.LoadScene("Scenes/" + SceneName.TaviBoot);
        return world;
    }
}
