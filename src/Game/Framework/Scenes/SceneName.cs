namespace Tavi.Framework;

/// <summary>The engine scenes of the game's phases.</summary>
public static class SceneName
{
    public const string TaviBoot = "TaviBoot", TaviDownload = "TaviDownload", TaviTitle = "TaviTitle", TaviAdventure = "TaviAdventure", TaviPuzzle = "TaviPuzzle";
}
