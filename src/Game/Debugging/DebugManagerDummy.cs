namespace Tavi.Debugging;

/// <summary>Stands where the overlay would, in a game as players have it, and does nothing.</summary>
public sealed class DebugManagerDummy : IDebugManager
{
    readonly ConsoleDummy console = new();

    public IConsole Console => console;

    public bool IsEnable { get => false; set { } }

    public bool IsEnableScreenshot { get => false; set { } }

    public bool IsIgnoreLog { get => false; set { } }

    public bool IsNotStopError { get => false; set { } }

    public bool IsPauseGame => false;

    /// <summary>Kept, and never asked.</summary>
    public Func<bool>? DebugToggle { get; set; }

    public void AddDebugCanvas(SceneObject thing) { }

    public void Assert(string text) { }

    public void Assert(bool condition, string text) { }
}
