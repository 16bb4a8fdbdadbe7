/*
 * Gives fixed values and hands tuning data back unchanged, so the game runs on its own tables
 * without asking a server.
 */
using Tavi.MasterData;

namespace Tavi.Online;

/// <summary>The game's own values hold, and it is offline.</summary>
public sealed class DummyVariablesSDKService : IVariablesSDKService
{
    public bool ForceFetch { get; set; }
    /// <summary>
    /// True from the beginning, so the start routine in SDKManager does not wait for a fetch.
    /// </summary>
    public bool IsInitialized => true;
    public int ResourceVersion => 0;
    public int Crypto => 0;
    public int Timeout => 60;
    public int SyncSaveTimeout => 60;
    public int UpdateDayOfTheWeek => 0;
    public int RDBZoneNumber => -1;
    public bool IsServerDesabled => false;
    public bool IsMaintenance => false;
    public bool IsOffline => true;
    public bool IsSilent => false;
    public string MaintenanceTime => "";
    public bool IsEnableSendLife => false;

    public int GetDBNum(int zoneNumber) => -1;

    /// <summary>
    /// Sets the out parameter to null and compares it with null in one expression, so the result is
    /// false.
    /// </summary>
    public bool ChangeVariableData(string key, out string? variableData) => (variableData = null) is not null;

    public bool ChangePuzzleRelifeRetryCount(int stage, ref int relifeRetryCount) => false;

    public bool IsPuzzleStageTypeB(int stage) => false;

    public EventScheduleData ChangeEventScheduleData(EventScheduleData row) => row;

    public EventDataBase.PancakeDetailsData ChangePancakeEventDetailsData(EventDataBase.PancakeDetailsData row) => row;

    public void Initialize() { }

    /// <summary>
    /// The callback has to run although nothing is fetched, or a routine that waits for Fetch would
    /// never go on.
    /// </summary>
    public void Fetch(Action? callback) => callback?.Invoke();

    public void NoteSilence() { }
}
