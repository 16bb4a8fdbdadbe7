using System.Text.Json;
using System.Text.Json.Serialization;

namespace Tavi.Online;

/// <summary>
/// Writes what it is told into two files beside the log, a line for each event: all of it, and its short form. Nothing leaves the device.
/// </summary>
public sealed class AnalyticsSDKService : IAnalyticsSDKService
{
    const string FileName = "analytics.jsonl", ShortFileName = "analytics-short.jsonl", Attributes = "attributes";

    const long LargestFile = 10 * 1024 * 1024;

    static readonly JsonSerializerOptions Options = new() { NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals };

    string? userID;
    StreamWriter? notes, shortNotes;

    public bool IsStarted => userID is not null;

    public void Start(string userID)
    {
        if (!IsStarted)
        {
            Try(() => (notes, shortNotes) = (Open(FileName), Open(ShortFileName)));
            World.Current.Ended += Close;
        }
        this.userID = userID;

        // The notes of earlier runs stay, until there are too many.
        static StreamWriter Open(string name)
        {
            var path = Path.Combine(World.Current.Folders.Data, name);
            if (File.Exists(path) && new FileInfo(path).Length > LargestFile)
                File.Move(path, path + ".old", overwrite: true);
            return new(new FileStream(path, FileMode.Append, FileAccess.Write, FileShare.ReadWrite)) { AutoFlush = true };
        }
    }

    void Close()
    {
        notes?.Dispose();
        shortNotes?.Dispose();
        (notes, shortNotes) = (null, null);
    }

    public void LogEvent(string eventName, IReadOnlyDictionary<string, object?> parameters)
    {
        Write(notes, eventName, parameters);
        foreach (var (name, values) in ShortReport.Of(eventName, parameters))
            Write(shortNotes, name, values);
    }

    public void SetUserAttributes(IReadOnlyDictionary<string, object?> values)
    {
        Write(notes, Attributes, values);
        if (ShortReport.Attributes(values) is { Count: > 0 } known)
            Write(shortNotes, Attributes, known);
    }

    public void SetUserAttributes(string key, string value) =>
        Write(shortNotes, Attributes, new Dictionary<string, object?> { [key] = value });

    void Write(StreamWriter? file, string name, IReadOnlyDictionary<string, object?> values) =>
        Try(() => file?.WriteLine(JsonSerializer.Serialize(new Dictionary<string, object> { [name] = values }, Options)));

    /// <summary>Without room for notes the game goes on, and none are taken any more.</summary>
    void Try(Action write)
    {
        try
        {
            write();
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            (notes, shortNotes) = (null, null);
            Log.Warning("No notes are taken of this game", failure);
        }
    }
}
