using System.Globalization;

namespace Tavi.Engine;

/// <summary>Writes the log into a file, a new one for each run; the one before is kept beside it.</summary>
public sealed class LogFile : IDisposable
{
    readonly Lock gate = new();
    StreamWriter file = StreamWriter.Null;

    public LogFile(string path)
    {
        if (File.Exists(path))
            Try(() => File.Move(path, path + ".old", overwrite: true));
        Try(() => file = new StreamWriter(path) { AutoFlush = true });
        Log.Written += Write;
    }

    void Write(LogLevel level, string text, Exception? cause)
    {
        Try(() => file.WriteLine(string.Create(
            CultureInfo.InvariantCulture, $"{DateTime.Now:HH:mm:ss.fff} {level} {text}{(cause is null ? "" : "\n" + cause)}")));
    }

    public void Dispose()
    {
        Log.Written -= Write;
        Try(file.Dispose);
    }

    /// <summary>
    /// On a full disk, or where another program holds the file, lines are missing: nobody who logs must fail because of that.
    /// </summary>
    void Try(Action action)
    {
        lock (gate)
            try
            {
                action();
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
            {
            }
    }
}
