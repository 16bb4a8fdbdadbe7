/*
 * Takes the calls of IConsole and keeps nothing: setters drop their value, getters answer false or
 * an empty name, and nothing reaches the terminal either. Code that writes need not ask first
 * whether there is an overlay.
 */
namespace Tavi.Debugging;

/// <summary>The console of a game as players have it: there is none.</summary>
public sealed class ConsoleDummy : IConsole
{
    public float BackgroundAlphaColor { set { } }

    public Color BackgroundColor { set { } }

    public bool IsEnable { get => false; set { } }

    public string ApplicationName { get => ""; set { } }

    public void AppendLine() { }

    public void Clear() { }

    public void Write(object? value) { }

    public void Write(object? value, Color color) { }

    public void Write(string format, Color color, params object?[] args) { }

    public void WriteLine(object? value) { }

    public void WriteLine(object? value, Color color) { }

    public void WriteLine(string format, Color color, params object?[] args) { }
}
