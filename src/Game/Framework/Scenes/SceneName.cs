namespace Tavi.Framework;

/// <summary>The engine scenes of the game's phases.</summary>
public static class SceneName
{
    public const string TaviBoot = "TaviBoot", TaviDownload = "TaviDownload",
        TaviTitle = "TaviTitle", TaviAdventure = "TaviAdventure", TaviPuzzle = "TaviPuzzle";

    /// <summary>They come only after the download.</summary>
    public static readonly string[] NeedDownload = [TaviAdventure, TaviPuzzle];
}
