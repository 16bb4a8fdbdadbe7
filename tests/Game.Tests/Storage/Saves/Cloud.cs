/*
 * Stands in for the server behind ICloudSave and keeps its one copy in memory. An upload is stored
 * only if the sender knows the save count of the copy that is there; otherwise it returns false
 * and changes nothing. The asynchronous requests go through Answer, where the switches decide
 * whether they fail, hang or wait.
 */
using System.Text;
using System.Text.Json.Nodes;
using Tavi.Framework;
using Tavi.Storage;

namespace Tavi.Tests.Storage.Saves;

/// <summary>A cloud that keeps one copy and fails on wish.</summary>
sealed class Cloud : ICloudSave
{
    public string? Copy { get; set; }
    public bool IsSilent { get; set; }
    public bool Fails { get; set; }
    public bool LosesAnswers { get; set; }
    public Action? Receiving { get; set; }
    public Action<string>? Received { get; set; }

    /// <summary>How long each answer takes, in frames.</summary>
    public int Frames { get; set; }

    /// <summary>Holds up what is sent until it is over.</summary>
    public TaskCompletionSource? Traffic { get; set; }

    public CancellationToken Stop { get; private set; }

    public bool IsOffline { get; set; }
    public int ResourceVersion => 0;
    public int SyncSaveTimeout => 1;
    public string UserID => "lily";

    public event Action<string>? ValueChanged;

    /// <summary>
    /// The copy is set as an argument of the call, so it stays as it was when nobody listens.
    /// </summary>
    public void Change(string copy) => ValueChanged?.Invoke(Copy = copy);

    public void Connection(string userID, int rdbZoneNumber)
    {
        if (Fails)
            throw new IOException("No such zone");
    }

    public void Disconnection() { }

    public async Task<bool> UploadSaveData(string userID, string json, int knownCount, CancellationToken stop)
    {
        // Runs before the counts are compared, so a test can put another copy there at the last
        // moment, or throw.
        Receiving?.Invoke();
        await Answer(stop);
        if (CountIn(Copy) != knownCount)
            return false;
        // Stored before the exception, so the sender sees a failure although its save has arrived.
        Copy = json;
        if (LosesAnswers)
            throw new IOException("Cut off");
        Received?.Invoke(json);
        return true;
    }

    /// <summary>
    /// Does not go through Answer, so the switches for failing and waiting have no effect here.
    /// </summary>
    public bool UploadAtOnce(string userID, byte[] json, int knownCount)
    {
        if (CountIn(Copy) != knownCount)
            return false;
        Copy = Encoding.UTF8.GetString(json);
        return true;
    }

    public async Task<string?> DownloadSaveData(string userID, CancellationToken stop)
    {
        await Answer(stop);
        return Copy;
    }

    public async Task<int> GetSaveCount(string userID, CancellationToken stop)
    {
        await Answer(stop);
        return CountIn(Copy);
    }

    /// <summary>
    /// No copy counts as 0, which is what a first upload has to know.
    /// </summary>
    static int CountIn(string? copy) => copy is null ? 0 : JsonNode.Parse(copy)!["saveHeader"]!["saveCount"]!.GetValue<int>();

    Task Answer(CancellationToken stop)
    {
        Stop = stop;
        // Failing goes before silence, and silence before traffic. A silent request ends only when
        // its token is cancelled.
        return Fails ? throw new IOException("Refused") : IsSilent ? Task.Delay(-1, stop) : Traffic?.Task ?? Pass();

        Task Pass()
        {
            var passed = new TaskCompletionSource();
            if (Frames == 0)
                passed.SetResult();
            else
                RoutineManager.Instance.DoAfterTime(Frames / 60f, passed.SetResult);
            return passed.Task;
        }
    }
}
