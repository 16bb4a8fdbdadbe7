namespace Tavi.Toolkit;

/// <summary>Ends the program on purpose, to see what becomes of its report. In a game as players have it, nothing happens.</summary>
public static class ForceErrorClass
{
    public static void ForceError() { }
}
