namespace Tavi.Debugging;

/// <summary>What helps to try the game out. In a game as players have it, <see cref="DebugManagerDummy"/> answers.</summary>
public interface IDebugManager
{
    IConsole Console { get; }

    /// <summary>The overlay is shown.</summary>
    bool IsEnable { get; set; }

    /// <summary>Wishes for a picture of what was seen with each failed assertion. The overlay takes none: it stands over it.</summary>
    bool IsEnableScreenshot { get; set; }

    /// <summary>Only warnings and errors reach the console.</summary>
    bool IsIgnoreLog { get; set; }

    /// <summary>Errors do not open the overlay.</summary>
    bool IsNotStopError { get; set; }

    /// <summary>Asked in each frame whether the overlay opens or closes.</summary>
    Func<bool>? DebugToggle { get; set; }

    /// <summary>Puts something of one's own onto the overlay.</summary>
    void AddDebugCanvas(SceneObject thing);

    void Assert(string text);

    void Assert(bool condition, string text);
}
