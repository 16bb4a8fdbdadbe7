namespace Tavi.Debugging;

/// <summary>Takes lines for whoever tries the game out.</summary>
public interface IConsoleWriter
{
    void Write(object? value);

    void Write(object? value, Color color);

    void Write(string format, Color color, params object?[] args);

    void WriteLine(object? value);

    void WriteLine(object? value, Color color);

    void WriteLine(string format, Color color, params object?[] args);
}
