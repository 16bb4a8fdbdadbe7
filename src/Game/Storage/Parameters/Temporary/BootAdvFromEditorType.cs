namespace Tavi.Storage;

/// <summary>How an editor started the adventure; the game itself never does.</summary>
[Flags]
public enum BootAdvFromEditorType
{
    NoBoot = 0, Boot = 1, Sub = 2, Safe = 4
}
