/*
 * Keeps the servers' configuration in memory and tells from it whether the game is offline, how
 * many databases a zone has, and which values replace those of the master data. Initialize takes
 * the remembered text, asks the servers and starts a routine that asks again while they are silent
 * or not enabled. Fetch answers at once from a recent configuration, joins the question under way
 * or sends a new one, whose answer Take turns into values and zones. Listeners are called after a
 * failure too, so being called proves no success.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;
using Tavi.Framework;
using Tavi.MasterData;

namespace Tavi.Online;

/// <summary>Fetches the configuration. What was fetched last is remembered, also from one start to the next.</summary>
public sealed class VariablesSDKService : IVariablesSDKService
{
    const string Remembered = "configuration";

    const float RestingTime = 10;

    /// <summary>Servers that have not answered by then count as silent, though the answer may still come.</summary>
    const float LongestPause = 3;

    static readonly TimeSpan Cached = TimeSpan.FromMinutes(20);

    /// <summary>
    /// Finds ResourceVersion under resource_version. A null where the type allows none raises a
    /// JsonException, so Take turns the whole text down before DbParam.Length could meet it.
    /// </summary>
    static readonly JsonSerializerOptions Names =
        new() { PropertyNamingPolicy = JsonNamingPolicy.SnakeCaseLower, RespectNullableAnnotations = true };

    Values values = new();
    DBParam? zones;
    /// <summary>
    /// Device time at which the last accepted answer was asked for. The remembered text does not
    /// set it, so the first Fetch goes to the servers.
    /// </summary>
    DateTimeOffset fetchedAt;
    Asked? running;
    bool isSilent;

    /// <summary>
    /// Without a status in the configuration, or before any has been read, the value is 0, which
    /// counts as maintenance and as offline.
    /// </summary>
    enum ServerStatuses
    {
        Desable = 0, Enable = 1, Offline = 2, Maintenance = 3
    }

    sealed record Values
    {
        public int ResourceVersion { get; init; }
        public int Crypto { get; init; }
        public int Timeout { get; init; } = 60;
        /// <summary>
        /// The naming policy alone would look for sync_save_timeout.
        /// </summary>
        [JsonPropertyName("syncsave_timeout")] public int SyncSaveTimeout { get; init; } = 60;
        public int UpdateDayOfTheWeek { get; init; }
        public string DbParam { get; init; } = "";
        public int ServerStatus { get; init; }
        public string MaintenanceTime { get; init; } = "";
        public int EnableSendLife { get; init; }
        /// <summary>
        /// Map name, then key, then text. The naming policy leaves these keys alone, so they must
        /// arrive spelled as Find asks for them.
        /// </summary>
        public Dictionary<string, Dictionary<string, string>> Variables { get; init; } = [];
    }

    /// <summary>A question that is under way, and who waits for its answer.</summary>
    sealed record Asked(double At, bool IsForced, List<Action?> Listeners);

    /// <param name="DBNums">How many databases each zone has.</param>
    sealed record DBParam(int[] DBNums, int NowZoneNumber);

    /// <summary>
    /// Stays set until the answer to a forced question has been accepted; a failed one leaves it
    /// for the next Fetch.
    /// </summary>
    public bool ForceFetch { get; set; }
    public bool IsInitialized { get; private set; }
    public int ResourceVersion => values.ResourceVersion;
    public int Crypto => values.Crypto;
    public int Timeout => values.Timeout;
    public int SyncSaveTimeout => values.SyncSaveTimeout;
    public int UpdateDayOfTheWeek => values.UpdateDayOfTheWeek;
    public int RDBZoneNumber => zones?.NowZoneNumber ?? -1;
    public bool IsServerDesabled => Status == ServerStatuses.Desable;
    public bool IsMaintenance => Status is ServerStatuses.Maintenance or ServerStatuses.Desable;
    public bool IsOffline => IsMaintenance || Status == ServerStatuses.Offline || IsSilent || !World.Current.Network.IsReachable;
    /// <summary>
    /// A question asked at second 10 makes this true once 13 has passed, even without NoteSilence.
    /// </summary>
    public bool IsSilent => isSilent || running is { } asked && World.Current.Clock.UnscaledTime - asked.At > LongestPause;
    public string MaintenanceTime => values.MaintenanceTime;
    public bool IsEnableSendLife => values.EnableSendLife != 0;

    ServerStatuses Status => (ServerStatuses)values.ServerStatus;

    /// <summary>
    /// With DBNums [4, 2], zone 1 gives 2 and zone 2 gives -1. The cast makes a negative zone a
    /// huge number, so one comparison checks both ends.
    /// </summary>
    public int GetDBNum(int zoneNumber) =>
        zones is not null && (uint)zoneNumber < (uint)zones.DBNums.Length ? zones.DBNums[zoneNumber] : -1;

    public bool ChangeVariableData(string key, out string? variableData) => (variableData = Find("variableData", key)) is not null;

    public bool ChangePuzzleRelifeRetryCount(int stage, ref int relifeRetryCount)
    {
        if (!int.TryParse(Find("puzzleRelifeRetryCount", Text(stage)), CultureInfo.InvariantCulture, out var count))
            return false;
        relifeRetryCount = count;
        return true;
    }

    public bool IsPuzzleStageTypeB(int stage) => bool.TryParse(Find("puzzleStageTypeB", Text(stage)), out var isB) && isB;

    public EventScheduleData ChangeEventScheduleData(EventScheduleData row) =>
        Find("eventScheduleDataStartTrigger", row.ID) is { } group ? row with { StartTriggerGroupID = group } : row;

    public EventDataBase.PancakeDetailsData ChangePancakeEventDetailsData(EventDataBase.PancakeDetailsData row) =>
        int.TryParse(Find("pancakeEventDetailsDataOpenTime", row.ID), CultureInfo.InvariantCulture, out var time)
            ? row with { OpenTimeMinute = time }
            : row;

    public void Initialize()
    {
        Take(World.Current.Preferences.GetText(Remembered));
        Fetch(() => IsInitialized = true);
        RoutineManager.Instance.StartIE(Watch());
    }

    public void NoteSilence()
    {
        if (!isSilent)
            Log.Warning("The servers do not answer. The game goes on without them.");
        // Whoever tries again must not wait for a question that nobody has heard.
        (isSilent, running) = (true, null);
    }

    /// <summary>While the servers rest or are silent, asks now and then whether they are back.</summary>
    IEnumerator<Wait> Watch()
    {
        while (true)
        {
            yield return Wait.Seconds(RestingTime);
            if (IsSilent || Status != ServerStatuses.Enable)
                Fetch(null);
        }
    }

    public void Fetch(Action? callback)
    {
        var now = World.Current.DeviceTime.GetUtcNow();
        // Duration drops the sign: a device clock set back by an hour ends the cache as well.
        if (!ForceFetch && !IsSilent && (now - fetchedAt).Duration() < Cached && Status == ServerStatuses.Enable)
        {
            callback?.Invoke();
            return;
        }
        // An answer that was under way before the wish for a new one does not fulfil it.
        if (running is { } known && (known.IsForced || !ForceFetch))
        {
            known.Listeners.Add(callback);
            return;
        }
        var question = running = new Asked(World.Current.Clock.UnscaledTime, ForceFetch, [callback]);
        ServiceRequest.Send("GET", "/configuration", null, answer =>
        {
            // Cleared before the listeners run, so that one calling Fetch cannot add to the list
            // being walked. If another question has taken this one's place, that one stays.
            if (running == question)
                running = null;
            // An answer without a network error ends the silence; a network error leaves it as it
            // was.
            isSilent &= answer.IsNetworkError;
            if (!answer.HasFailed && Take(answer.Text))
            {
                (fetchedAt, ForceFetch) = (now, ForceFetch && !question.IsForced);
                World.Current.Preferences.Set(Remembered, answer.Text);
                World.Current.Preferences.Save();
            }
            foreach (var listener in question.Listeners)
                listener?.Invoke();
        });
    }

    /// <summary>Uses a configuration. What cannot be read of it changes nothing.</summary>
    bool Take(string json)
    {
        try
        {
            // Whoever knows neither content nor databases is none of the game's servers, but somebody on the way to them.
            if (json.Length == 0 || JsonSerializer.Deserialize<Values>(json, Names) is not { } read
                || read is { ResourceVersion: 0, DbParam: "" })
                return false;
            // Replaced whole: a field missing from the new text gets its default, such as 60 for
            // Timeout, and not its earlier value.
            values = read;
        }
        catch (JsonException failure)
        {
            Log.Error("The configuration cannot be read", failure);
            return false;
        }
        // DbParam is JSON within a JSON string. An empty one drops the zones; an unreadable one
        // keeps the earlier table beside the new values, and the configuration still counts as
        // taken.
        if (values.DbParam.Length == 0)
            zones = null;
        else if (SafeJsonConverter.DeserializeObject<DBParam>(out var table, values.DbParam) && table.DBNums is not null)
            zones = table;
        return true;
    }

    /// <summary>
    /// Blank text counts as missing, so the callers keep their own value.
    /// </summary>
    string? Find(string map, string key) =>
        values.Variables.GetValueOrDefault(map)?.GetValueOrDefault(key)?.Trim() is { Length: > 0 } text ? text : null;

    static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
