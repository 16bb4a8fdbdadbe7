using Tavi.Framework;
using Tavi.MasterData;

namespace Tavi.Online;

/// <summary>What the servers say of themselves, and changes to the game's tuning.</summary>
public interface IVariablesSDKService : IRemoteTables
{
    /// <summary>The next fetch does not rest on what is known. True until one has succeeded.</summary>
    bool ForceFetch { get; set; }

    /// <summary>The first fetch has ended, in whichever way.</summary>
    bool IsInitialized { get; }

    /// <summary>The version of the content that can be downloaded.</summary>
    int ResourceVersion { get; }

    /// <summary>1 encrypts downloads anew for this installation.</summary>
    int Crypto { get; }

    /// <summary>Seconds after which an answer is no longer waited for.</summary>
    int Timeout { get; }

    int SyncSaveTimeout { get; }

    /// <summary>The day on which content is compared again, from Sunday on.</summary>
    int UpdateDayOfTheWeek { get; }

    /// <summary>The zone of the cloud for new players; -1 while it is not known.</summary>
    int RDBZoneNumber { get; }

    bool IsServerDesabled { get; }

    bool IsMaintenance { get; }

    /// <summary>Nothing may be asked of the servers now.</summary>
    bool IsOffline { get; }

    /// <summary>The servers take questions and do not answer: as good as no network, until they are heard again.</summary>
    bool IsSilent { get; }

    /// <summary>When the maintenance ends, as players read it.</summary>
    string MaintenanceTime { get; }

    bool IsEnableSendLife { get; }

    /// <summary>How many databases a zone has; -1 while that is not known.</summary>
    int GetDBNum(int zoneNumber);

    /// <summary>Changes how often a lost stage helps before it is easier. False when nothing is changed.</summary>
    bool ChangePuzzleRelifeRetryCount(int stage, ref int relifeRetryCount);

    void Initialize();

    /// <summary>Asks anew. The listener is told once, after some seconds at the latest.</summary>
    void Fetch(Action? callback);

    /// <summary>Somebody has waited for the servers in vain.</summary>
    void NoteSilence();

    /// <summary>The same for a routine that waits for it.</summary>
    Answer<bool> Fetch() => new(take => Fetch(() => take(true)));
}
