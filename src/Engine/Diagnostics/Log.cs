namespace Tavi.Engine;

public enum LogLevel
{
    Info, Warning, Error
}

/// <summary>What happened, for whoever looks into it. Any thread may write.</summary>
public static class Log
{
    /// <summary>Receives every line; several may listen.</summary>
    public static event Action<LogLevel, string, Exception?>? Written;

    public static void Info(string text) => Written?.Invoke(LogLevel.Info, text, null);

    public static void Warning(string text, Exception? cause = null) => Written?.Invoke(LogLevel.Warning, text, cause);

    public static void Error(string text, Exception? cause = null) => Written?.Invoke(LogLevel.Error, text, cause);
}
