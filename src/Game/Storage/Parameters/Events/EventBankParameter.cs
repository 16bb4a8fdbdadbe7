/*
 * Holds the state of one run of the bank event. EventDataSaveParameter makes a new object for each
 * run, fills it through SetParameter, changes it while the event lasts and drops it at the reset.
 */
namespace Tavi.Storage;

/// <summary>The coin-bank event that runs.</summary>
public sealed class EventBankParameter
{
    [Saved("ID")] public string GetID { get; private set; } = "";
    [Saved("ScheduleID")] public string GetScheduleID { get; private set; } = "";
    [Saved("LoginDays")] public int LoginDays { get; set; }
    [Saved("SavingsPrivateID")] public string SavingsPrivateID { get; set; } = "";
    [Saved("SavingsCoinNum")] public int SavingsCoinNum { get; set; }
    [Saved("IsUnlock")] public bool IsUnlock { get; set; }
    /// <summary>
    /// Fixed by SetParameter; setting GetCoinLimitTime does not change it.
    /// </summary>
    [Saved("IsGetCoinLimit")] public bool GetIsGetCoinLimit { get; private set; }

    /// <summary>Ticks until which the coins can be taken; -1 when that is not set.</summary>
    [Saved("GetCoinLimitTime")] public long GetCoinLimitTime { get; set; } = -1;

    [Saved("ContinueNum")] public int ContinueNum { get; set; }
    [Saved("StageClearCount")] public int StageClearCount { get; set; }

    /// <summary>
    /// Leaves GetCoinLimitTime alone, so that is -1 only on a new object; one used again would keep
    /// its earlier time.
    /// </summary>
    public void SetParameter(
        string iD, string scheduleID, int loginDays, string savingsPrivateID, int savingsCoinNum,
        bool isGetCoinLimit, bool isUnlock, int continueNum, int stageClearCount)
    {
        (GetID, GetScheduleID, LoginDays) = (iD, scheduleID, loginDays);
        (SavingsPrivateID, SavingsCoinNum) = (savingsPrivateID, savingsCoinNum);
        (GetIsGetCoinLimit, IsUnlock, ContinueNum, StageClearCount) = (isGetCoinLimit, isUnlock, continueNum, stageClearCount);
    }
}
