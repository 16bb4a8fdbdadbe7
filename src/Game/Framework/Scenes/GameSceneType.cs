namespace Tavi.Framework;

/// <summary>The phases of the game.</summary>
public enum GameSceneType
{
    UNKNOWN = 0, BOOT = 1, DOWNLOAD = 2, TITLE = 3, ADVENTURE = 4, PUZZLE = 5
}
