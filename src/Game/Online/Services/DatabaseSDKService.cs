/*
 * Stores and fetches a player's JSON document under a path made of zone, shard and user id.
 * Connection has to come first, since it sets the place from which paths are built; Disconnection
 * takes it back. The asynchronous methods go through Send, which turns a callback into a task,
 * while UploadAtOnce makes its own request and returns the outcome directly. Both uploads send the
 * save count they know as the version, and accept an answer only if IsFromCloud does.
 */
using System.Buffers.Binary;
using System.Text;
using System.Text.Json;
using Tavi.Framework;
using Tavi.Storage;

namespace Tavi.Online;

/// <summary>The cloud's databases, one of which holds the player's document.</summary>
public sealed class DatabaseSDKService(SDKManager services) : ICloudSave
{
    static readonly (int Zone, uint Shard) Nowhere = (-1, 0);

    static readonly TimeSpan LongestFarewell = TimeSpan.FromSeconds(2);

    (int Zone, uint Shard) place = Nowhere;

    public bool IsOffline => services.Variables.IsOffline;

    public int ResourceVersion => services.Variables.ResourceVersion;

    public int SyncSaveTimeout => services.Variables.SyncSaveTimeout;

    public string UserID => services.Auth.UserID;

    public event Action<string>? ValueChanged;

    /// <summary>
    /// The shard is worked out once, here. Later calls bring their own userID, which has to be the
    /// same one, or the document may be sought in the wrong shard.
    /// </summary>
    public void Connection(string userID, int rdbZoneNumber) =>
        place = (rdbZoneNumber, GetShardIndex(userID, services.Variables.GetDBNum(rdbZoneNumber)));

    public void Disconnection() => place = Nowhere;

    /// <summary>Which of a zone's databases holds a player.</summary>
    public static uint GetShardIndex(string userID, int count)
    {
        if (userID.Length == 0)
            return 0;
        using var crc = new CRC();
        // The encoding and the byte order decide the shard. Changing either would send existing
        // players to databases that do not hold their documents.
        var sum = BinaryPrimitives.ReadUInt32BigEndian(crc.ComputeHash(Encoding.UTF8.GetBytes(userID)));
        // With a sum of 10 and 4 databases the player belongs to shard 2. A count of 0 gives the
        // bare sum, as a remainder by zero would throw.
        return count == 0 ? sum : sum % (uint)count;
    }

    public async Task<bool> UploadSaveData(string userID, string json, int knownCount, CancellationToken stop)
    {
        // Null means that the cloud holds another version than knownCount, so nothing was stored
        // and the caller gets false.
        if (await Send("PUT", userID, Encoding.UTF8.GetBytes(json), stop, $"{knownCount}") is not { } changed)
            return false;
        if (!IsFromCloud(changed))
            throw new InvalidDataException("Somebody else has answered for the cloud.");
        // An empty answer means that the document was stored as sent, and nobody is told.
        // Otherwise the event is raised through the routine manager, not within this call.
        if (changed.Length > 0)
            RoutineManager.Instance.DoAfterTime(0, () => ValueChanged?.Invoke(changed));
        return true;
    }

    public bool UploadAtOnce(string userID, byte[] json, int knownCount)
    {
        // Gives false where Send would throw, so the caller needs no handler for a missing
        // database.
        if (URLConfig.GetRealtimeDatabaseURL(place.Zone, place.Shard) is null)
            return false;
        using var request = ServiceRequest.Make("PUT", PathOf(userID), json, services.Auth.Credential, version: $"{knownCount}");
        return request.SendAtOnce(LongestFarewell) == 200 && IsFromCloud(request.Text);
    }

    /// <summary>
    /// The cloud says nothing, or tells the document to which it has added something. Anything else comes from somebody on the way, who has
    /// kept nothing.
    /// </summary>
    static bool IsFromCloud(string answer)
    {
        if (answer.Length == 0)
            return true;
        try
        {
            using var document = JsonDocument.Parse(answer);
            // An object such as {"saveHeader":{}} passes. An array is refused here, and a web page
            // fails to parse and ends in the catch.
            return document.RootElement is { ValueKind: JsonValueKind.Object } root && root.TryGetProperty("saveHeader", out _);
        }
        catch (JsonException)
        {
            return false;
        }
    }

    public async Task<string?> DownloadSaveData(string userID, CancellationToken stop) =>
        await Send("GET", userID, null, stop) is { Length: > 0 } document ? document : null;

    /// <summary>
    /// Asks for a single field below the document, so "12" gives 12. An empty answer, or null from
    /// Send, is no number either and throws.
    /// </summary>
    public async Task<int> GetSaveCount(string userID, CancellationToken stop) =>
        int.TryParse(await Send("GET", userID + "/saveHeader/saveCount", null, stop), out var count)
            ? count : throw new InvalidDataException("The cloud's save count is no number.");

    string PathOf(string path) => $"/saves/{place.Zone}/{place.Shard}/{path}";

    /// <returns>None when the document is not the version that was meant.</returns>
    Task<string?> Send(string method, string path, byte[]? body, CancellationToken stop, string? version = null)
    {
        const int OtherVersion = 412;
        // Thrown before there is a task; the callers here are async, so theirs fails with it.
        if (URLConfig.GetRealtimeDatabaseURL(place.Zone, place.Shard) is null)
            throw new InvalidOperationException($"The cloud has no database for zone {place.Zone}.");
        // Can be completed only once; a second answer would throw. The code that awaits it may run
        // inside the callback.
        var answered = new TaskCompletionSource<string?>();
        ServiceRequest.Send(method, PathOf(path), body, answer =>
        {
            // Tested before HasFailed so that a version conflict becomes null and not an
            // IOException.
            if (answer.StatusCode == OtherVersion)
                answered.SetResult(null);
            else if (answer.HasFailed)
                answered.SetException(new IOException($"The cloud has answered with {answer.StatusCode}. {answer.Problem}"));
            else
                answered.SetResult(answer.Text);
        }, services.Auth.Credential, stop, TimeSpan.FromSeconds(SyncSaveTimeout), version);
        return answered.Task;
    }
}
