namespace Tavi.Framework;

/// <summary>Who needs a resource. Each part of the game gives back its own when it ends.</summary>
[Flags]
public enum LoadCategory
{
    UNKNOWN = 0, DOWNLOAD = 4, ADVENTURE = 8, PUZZLE = 16, TITLE = 32, RESIDENT = 64, BUILDIN = 128
}
