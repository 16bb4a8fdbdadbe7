namespace Tavi.Storage;

/// <summary>The pancake event that runs.</summary>
public sealed class EventPancakeParameter
{
    [Saved("ID")] public string GetID { get; private set; } = "";
    [Saved("ScheduleID")] public string GetScheduleID { get; private set; } = "";

    /// <summary>Stages cleared when the event began.</summary>
    [Saved("StartPuzzleNum")] public int GetStartPuzzleNum { get; private set; }

    /// <summary>Stages of the challenge that have been won since then.</summary>
    [Saved("ChallengeNum")] public int ChallengeNum { get; set; }

    [Saved("ContinueNum")] public int ContinueNum { get; set; }
    [Saved("NowGaugeNum")] public int NowGaugeNum { get; set; }

    public void SetParameter(string iD, string scheduleID, int startPuzzleNum, int continueNum, int nowGaugeNum) =>
        (GetID, GetScheduleID, GetStartPuzzleNum, ContinueNum, NowGaugeNum) = (iD, scheduleID, startPuzzleNum, continueNum, nowGaugeNum);
}
