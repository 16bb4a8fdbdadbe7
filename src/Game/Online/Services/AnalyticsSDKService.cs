using System.Text.Json;

namespace Tavi.Online;

/// <summary>Writes what it is told into a file beside the log, a line for each event. Nothing of it leaves the device.</summary>
public sealed class AnalyticsSDKService : IAnalyticsSDKService
{
    const string FileName = "analytics.jsonl";

    string? userID;
    StreamWriter? notes;

    public bool IsStarted => userID is not null;

    public void Start(string userID)
    {
        this.userID = userID;
        if (notes is not null)
            return;
        try
        {
            notes = new StreamWriter(new FileStream(Path.Combine(World.Current.Folders.Data, FileName), FileMode.Create, FileAccess.Write, FileShare.ReadWrite)) { AutoFlush = true };
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning("No notes are taken of this game", failure);
        }
    }

    public void LogEvent(string eventName, IReadOnlyDictionary<string, object?> parameters) => Write(eventName, parameters);

    public void SetUserAttributes(IReadOnlyDictionary<string, object?> values) => Write("attributes", values);

    void Write(string name, IReadOnlyDictionary<string, object?> values) => notes?.WriteLine(JsonSerializer.Serialize(new Dictionary<string, object> { [name] = values }));
}
