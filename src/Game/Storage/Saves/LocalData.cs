namespace Tavi.Storage;

/// <summary>What <see cref="LocalParameter"/> keeps.</summary>
public sealed class LocalData
{
    /// <summary>The save count that the cloud has confirmed last.</summary>
    public int ServerSaveCount { get; set; }

    /// <summary>
    /// The latest step of progress in that copy; 0 without any. A save that does not know it is not the one that was sent.
    /// </summary>
    public uint ServerStep { get; set; }

    /// <summary>The save count of the upload that is on its way.</summary>
    public int SyncingSaveCount { get; set; }

    /// <summary>The version of the downloaded content; 0 makes the game look at all of it again.</summary>
    public int LocalResourceVersion { get; set; }

    /// <summary>The version of the game that last had all of its content.</summary>
    public int LatestApplication { get; set; }

    /// <summary>Device time after which the content is compared with the server's again.</summary>
    public DateTime NextDateConfirmed { get; set; }

    public DateTime LatestServerUTCTime { get; set; }

    public DateTime LatestServerZoneTime { get; set; }

    /// <summary>How far the story can go with the downloaded content.</summary>
    public int SecurityLastestProgress { get; set; }

    /// <summary>The first arrival of a day brings a running sale back to mind; that is still to come.</summary>
    public bool CampaignNotificationToday { get; set; }

    /// <summary>The server has asked for a newer version of the game.</summary>
    public bool IsUpdate { get; set; }

    /// <summary>A request was sent and has not come back.</summary>
    public bool IsSendWebRequest { get; set; }
}
