namespace Tavi.Debugging;

/// <summary>A console within the game's own picture.</summary>
public interface IConsole : IConsoleWriter
{
    float BackgroundAlphaColor { set; }

    Color BackgroundColor { set; }

    bool IsEnable { get; set; }

    /// <summary>Stands before each line in the terminal.</summary>
    string ApplicationName { get; set; }

    void AppendLine();

    void Clear();
}
