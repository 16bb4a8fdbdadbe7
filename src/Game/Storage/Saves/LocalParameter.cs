using System.Text.Json;

namespace Tavi.Storage;

/// <summary>
/// What belongs to this device and never travels with the player's save. It lies in a file of its own, which changes only with
/// <see cref="Save"/>.
/// </summary>
public sealed class LocalParameter
{
    const double ComparisonPause = 600;

    /// <summary>The preference that keeps who plays on this device, even when the save is lost.</summary>
    public const string KnownUser = "user_id";

    const string FileName = "8ec139a0-0677-5a46-96ee-4faa90f1cb93";

    const int LongestUnconfirmed = 14;

    double comparedFrom;

    public LocalData Parameter { get; private set; } = new();

    public int ServerSaveCount { get => Parameter.ServerSaveCount; set => Parameter.ServerSaveCount = value; }
    public uint ServerStep { get => Parameter.ServerStep; set => Parameter.ServerStep = value; }
    public int SyncingSaveCount { get => Parameter.SyncingSaveCount; set => Parameter.SyncingSaveCount = value; }
    public int LocalResourceVersion { get => Parameter.LocalResourceVersion; set => Parameter.LocalResourceVersion = value; }
    public int LatestApplication { get => Parameter.LatestApplication; set => Parameter.LatestApplication = value; }
    public int SecurityLastestProgress { get => Parameter.SecurityLastestProgress; set => Parameter.SecurityLastestProgress = value; }
    public DateTime NextDateConfirmed { get => Parameter.NextDateConfirmed; set => Parameter.NextDateConfirmed = value; }
    public DateTime LatestServerUTCTime { get => Parameter.LatestServerUTCTime; set => Parameter.LatestServerUTCTime = value; }
    public DateTime LatestServerZoneTime { get => Parameter.LatestServerZoneTime; set => Parameter.LatestServerZoneTime = value; }
    public bool CampaignNotificationToday
    {
        get => Parameter.CampaignNotificationToday;
        set => Parameter.CampaignNotificationToday = value;
    }
    public bool IsUpdate { get => Parameter.IsUpdate; set => Parameter.IsUpdate = value; }
    public bool IsSendWebRequest { get => Parameter.IsSendWebRequest; set => Parameter.IsSendWebRequest = value; }

    /// <summary>An upload of the player's save has not been confirmed.</summary>
    public bool IsSyncingSaveData => SyncingSaveCount != ServerSaveCount;

    /// <summary>
    /// This device no longer knows the cloud's copy of the save. If there is one, it takes the place of what lies here at the next sign-in.
    /// </summary>
    public void ForgetCloudCopy() => (SyncingSaveCount, ServerSaveCount, ServerStep) = (0, -1, 0);

    /// <summary>A new game has no copy in the cloud.</summary>
    public void KnowNoCloudCopy() => (SyncingSaveCount, ServerSaveCount, ServerStep) = (0, 0, 0);

    /// <summary>
    /// When later saves than this one are lost here, the cloud may still have one of them. Then it is not this device's own any more, and
    /// takes the place of what is left.
    /// </summary>
    public void ForgetSavesAfter(int saveCount)
    {
        if (saveCount < Math.Max(ServerSaveCount, SyncingSaveCount))
            (SyncingSaveCount, ServerSaveCount) = (0, ServerSaveCount == 0 || ServerSaveCount > saveCount ? -1 : ServerSaveCount);
    }

    static string Path => System.IO.Path.Combine(World.Current.Folders.Data, FileName);

    static int AppVersion => ParameterManager.Instance.MetaData.AppVersion;

    /// <summary>
    /// The latest state is not on the disk. The player's next save brings it there, which must not be taken for older
    /// than the cloud's copy.
    /// </summary>
    public bool HasFailed { get; private set; }

    /// <summary>False when the file could not be written; the one before stays then.</summary>
    public bool Save()
    {
        WriteQueue.Instance.Wait();
        Write(Path, BuildKeys.Current.LocalFile, JsonSerializer.SerializeToUtf8Bytes(Parameter));
        return !HasFailed;
    }

    /// <summary>The same while the player plays: the disk works beside the frames.</summary>
    public void SaveInPlay()
    {
        var (path, key, content) = (Path, BuildKeys.Current.LocalFile, JsonSerializer.SerializeToUtf8Bytes(Parameter));
        WriteQueue.Instance.Add(() => Write(path, key, content));
    }

    void Write(string path, byte[] key, byte[] content)
    {
        try
        {
            CryptoFileReadWriter.SyncFileWrite(path, content, CryptoType.Aes, key);
            HasFailed = false;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error("The device's own state could not be saved", failure);
            HasFailed = true;
        }
    }

    /// <summary>Reads the file. Without one, or with one that is damaged, everything stays as it is.</summary>
    public void Load()
    {
        WriteQueue.Instance.Wait();
        try
        {
            if (CryptoFileReadWriter.SyncFileRead(Path, BuildKeys.Current.LocalFile) is { } bytes)
                Parameter = JsonSerializer.Deserialize<LocalData>(bytes) ?? Parameter;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or InvalidDataException or JsonException)
        {
            Log.Error("The device's own state cannot be read; it begins anew", failure);
        }
    }

    /// <summary>
    /// Whether the downloaded content has to be compared with the server's. Without a network, what is here is good enough for as long as
    /// it can be all that this place in the story needs.
    /// </summary>
    public bool CheckResourceUpdate() => IsContentMissing
        || !IsComparisonPutOff && ParameterManager.Instance.IsEnableDownload()
            && SyncSaveDataManager.Instance is { IsOffline: false, Cloud: { } cloud }
            && (cloud.ResourceVersion != LocalResourceVersion || IsConfirmationDue(World.Current.DeviceTime.GetLocalNow().DateTime));

    /// <summary>The servers have not told what there is, though they could be reached. They are asked again after some minutes.</summary>
    public bool IsComparisonPutOff => World.Current.Clock.UnscaledTime < comparedFrom;

    public void PutOffComparison() => comparedFrom = World.Current.Clock.UnscaledTime + ComparisonPause;

    /// <summary>The servers have told after all.</summary>
    public void EndPause() => comparedFrom = 0;

    bool IsContentMissing
    {
        get
        {
            var player = ParameterManager.Instance;
            return player.IsEnableDownload()
                && (CheckDiffAppVersion()
                    || SecurityLastestProgress < player.GetDownloadScenarioProgress()
                        && !player.GameParameter.ScenarioParameter.IsStopProgress);
        }
    }

    /// <summary>It is due within some days. One that lies further ahead was set by a clock that was wrong.</summary>
    bool IsConfirmationDue(DateTime now) => NextDateConfirmed < now || NextDateConfirmed > now.AddDays(LongestUnconfirmed);

    /// <summary>Whether the game has something to ask before it goes on, if there is anybody to ask.</summary>
    public bool CheckOnline() => CheckResourceUpdate() || IsServerNeeded;

    /// <summary>
    /// The game cannot go on without the servers: content is missing, or the cloud has a copy of the save that this device does not know.
    /// What was only sent and not confirmed is this device's own.
    /// </summary>
    public bool IsServerNeeded => IsContentMissing || IsCloudCopyUnknown;

    public bool IsCloudCopyUnknown => ServerSaveCount < 0 || SyncingSaveCount < ServerSaveCount;

    /// <summary>Whether the server, before it went offline, has asked for a newer version than this one.</summary>
    public bool CheckUpdate() => SyncSaveDataManager.Instance.IsOffline && IsUpdate && !CheckDiffAppVersion();

    /// <summary>Whether this version of the game has not had all of its content yet.</summary>
    public bool CheckDiffAppVersion() => LatestApplication != AppVersion;
}
