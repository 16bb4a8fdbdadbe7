using Tavi.Framework;

namespace Tavi.Storage;

/// <summary>
/// The challenge for players who have reached the last stage: its stage and round, its end, what was chosen and collected.
/// </summary>
public sealed class PuzzleCounterStopParameter
{
    [Saved] public bool IsCounterStop { get; set; }
    [Saved] int stageNum = 1;
    [Saved] int roundNum;
    [Saved] public string CounterStopDataID { get; set; } = "";
    [Saved] public DateTime EndUTCTime { get; set; } = DateTime.MaxValue;

    /// <summary>Whether the challenge has an end yet.</summary>
    [Saved] public bool IsDoneSetToEndTime { get; set; }

    [Saved] Dictionary<string, List<string>> selectedBindID = [];
    [Saved] int collectedItemNum;
    [Saved] public int BeforeCollectedItemNum { get; set; }
    [Saved] public CounterStopStage? SelectedStageData { get; set; }

    /// <summary>Until when the player waits for the next challenge.</summary>
    [Saved] public DateTime EndUTCWaitTime { get; set; }

    public int GetStageNum => stageNum;

    public void SetStageNum(int num) => stageNum = num;

    public void IncrementStageNum() => stageNum++;

    public int GetRoundNum => roundNum;

    public void AddRoundNum() => roundNum++;

    public void ResetRoundNum() => roundNum = 0;

    /// <summary>Something was collected, in this round or an earlier one.</summary>
    public bool HasBegun => roundNum > 0 || collectedItemNum > 0;

    /// <summary>Below zero after the end; zero while there is none.</summary>
    public TimeSpan EndRemainingTime => IsDoneSetToEndTime ? -(Now - EndUTCTime) : TimeSpan.Zero;

    public bool IsCanPuzzleCounterStopForTime => !IsDoneSetToEndTime || EndRemainingTime > TimeSpan.Zero;

    public bool IsUnderZeroRemainingTime => EndRemainingTime < TimeSpan.Zero;

    public TimeSpan EndRemainingWaitTime => Now < EndUTCWaitTime ? -(Now - EndUTCWaitTime) : TimeSpan.Zero;

    /// <summary>What the challenge has collected; the count before the change is kept beside it.</summary>
    public int CollectedItemNum
    {
        get => collectedItemNum;
        set => (BeforeCollectedItemNum, collectedItemNum) = (collectedItemNum, value);
    }

    public string GetRemainingTimeString()
    {
        var remaining = EndRemainingTime;
        var hours = (int)remaining.TotalHours;
        return hours >= 1 ? $"{hours}:{remaining.Minutes:D2}:{remaining.Seconds:D2}" : $"{remaining.Minutes:D2}:{remaining.Seconds:D2}";
    }

    public List<string>? GetSelectedBindID(string groupID) => selectedBindID.GetValueOrDefault(groupID);

    public void SetSelectedBindID(string groupID, string bindID)
    {
        if (!selectedBindID.TryGetValue(groupID, out var chosen))
            selectedBindID[groupID] = chosen = [];
        chosen.Add(bindID);
    }

    public void ResetSelectedBindID(string groupID) => GetSelectedBindID(groupID)?.Clear();

    public void AllResetSelectedBindID() => selectedBindID.Clear();

    /// <summary>Ends the challenge. Its round and the time to wait stay.</summary>
    public void EndCounterStop()
    {
        (IsCounterStop, stageNum, CounterStopDataID) = (false, 1, "");
        (IsDoneSetToEndTime, EndUTCTime) = (false, DateTime.MaxValue);
        AllResetSelectedBindID();
        collectedItemNum = BeforeCollectedItemNum = 0;
        SelectedStageData = null;
    }

    public void Follow(ClockChange change)
    {
        EndUTCWaitTime = change.KeepWait(EndUTCWaitTime);
        if (IsDoneSetToEndTime)
            EndUTCTime = change.KeepPeriod(EndUTCTime);
    }

    // Read first: it may tell that the clock was set, which moves the moments that it is compared with.
    static DateTime Now => TimeManager.Instance.CurrentUTCTime();
}
