using System.Globalization;

namespace Tavi.Engine;

/// <summary>Writes the log into a file, a new one for each run and when it gets too large; the one before is kept beside it.</summary>
public sealed class LogFile : IDisposable
{
    const long Largest = 10 * 1024 * 1024;

    readonly Lock gate = new();
    readonly string path;
    StreamWriter file = StreamWriter.Null;

    public LogFile(string path)
    {
        this.path = path;
        Begin();
        Log.Written += Write;
    }

    void Begin()
    {
        Try(file.Dispose);
        file = StreamWriter.Null;
        if (File.Exists(path))
            Try(() => File.Move(path, path + ".old", overwrite: true));
        Try(() => file = new StreamWriter(path) { AutoFlush = true });
    }

    void Write(LogLevel level, string text, Exception? cause)
    {
        Try(() =>
        {
            if (file.BaseStream.Length > Largest)
                Begin();
            file.WriteLine(string.Create(
                CultureInfo.InvariantCulture, $"{DateTime.Now:HH:mm:ss.fff} {level} {text}{(cause is null ? "" : "\n" + cause)}"));
        });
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
