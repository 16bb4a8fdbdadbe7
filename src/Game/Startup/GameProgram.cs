using Tavi.Adventure;
using Tavi.Debugging;
using Tavi.Download;
using Tavi.Framework;
using Tavi.Online;
using Tavi.Presentation;
using Tavi.Puzzle;
using Tavi.Storage;
using Tavi.Title;

namespace Tavi.Startup;

/// <summary>Makes a world in which the game runs. Window, tests, drivers and tools all begin here.</summary>
public static class GameProgram
{
    /// <param name="folders">Where the game's content lies and where it keeps its files.</param>
    /// <param name="outsideWorld">
    /// The address of the services, as soon as it is there. Without one, as tools need it, all content lies here and the game
    /// begins in the adventure.
    /// </param>
    /// <param name="isDebug">The tab key opens an overlay, to try things out.</param>
    public static World Begin(Folders folders, Task<string>? outsideWorld = null, bool isDebug = false)
    {
        var world = new World
        {
            Folders = folders,
            Preferences = new Preferences(Path.Combine(folders.Data, "preferences.json")),
            Assets = GameAssets.Create(outsideWorld is null ? new FolderSource(folders.Content) : new PackagedSource(folders.Content))
        };
        world.Ended += world.Assets.Dispose;
        world.SortingLayers.Define("Default", "UI_0", "UI_1", "FrontUI_0", "FrontUI_1", "FrontUI_2", "FrontUI_3");
        (SDKManager.OutsideWorld, SDKManager.Screen) = (outsideWorld, new ServiceScreen());
        ParameterManager.Books = new PlayerBooks();
        DebugManager.IsWanted = isDebug;
        var scenes = GameSceneManager.Instance.Makers;
        scenes[GameSceneType.BOOT] = static () => new BootScene();
        scenes[GameSceneType.TITLE] = static () => new TitleScene();
        scenes[GameSceneType.DOWNLOAD] = static () => new DownloadScene();
        scenes[GameSceneType.ADVENTURE] = static () => new AdventureScene();
        scenes[GameSceneType.PUZZLE] = static () => new PuzzleScene();
        world.LoadScene("Scenes/" + SceneName.TaviBoot);
        return world;
    }
}
