/*
 * Takes logging, assertion and drawing calls and discards them, since the method bodies are empty
 * and both build flags are false. Callers still evaluate their arguments, so an expression with a
 * cost or a side effect runs all the same.
 */
using System.Numerics;

namespace Tavi.Toolkit;

/// <summary>
/// Notes that only debug builds take. This is none, so nothing is done with them; what matters goes to <see cref="Log"/>.
/// </summary>
public static class Debug
{
    public static bool IsValid => false;

    public static bool IsDebugBuild => false;

    public static bool EnableDebugLog { get; set; } = true;

    public static void Log(object? message, object? context = null) { }

    /// <summary>
    /// The format is never parsed, so one that does not match its arguments raises nothing.
    /// </summary>
    public static void LogFormat(string format, params object?[] args) { }

    public static void LogWarning(object? message, object? context = null) { }

    public static void LogWarningFormat(string format, params object?[] args) { }

    public static void LogError(object? message, object? context = null) { }

    public static void LogErrorFormat(string format, params object?[] args) { }

    /// <summary>
    /// A false condition neither throws nor stops the caller, so the code after it runs either way.
    /// </summary>
    public static void Assert(bool condition, object? message = null) { }

    public static void AssertFormat(bool condition, string format, params object?[] args) { }

    public static void DrawLine(Vector3 start, Vector3 end) { }

    public static void DrawLine(Vector3 start, Vector3 end, Color color, float duration = 0, bool depthTest = true) { }

    public static void DrawRay(Vector3 start, Vector3 direction, Color color, float duration = 0, bool depthTest = true) { }

    public static void Break() { }
}
