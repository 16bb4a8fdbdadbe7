/*
 * Keeps running totals, progress marks and offer states that the save carries from one run to the
 * next as a part of GameParameter. Values with a private setter change in play only through the
 * methods below; those with a public setter are taken as given, with no range check. The methods
 * do not call one another, so the caller makes each call that a stage's end needs. A load or a new
 * game puts another object in this one's place.
 */
namespace Tavi.Storage;

/// <summary>Counters and marks for analytics, the shop, the help for returning players and the news.</summary>
public sealed class EtcParameter
{
    [Saved] public int PuzzlePlayCount { get; private set; }
    [Saved] public int PuzzleClearCount { get; private set; }

    /// <summary>Attempts at the current stage.</summary>
    [Saved] public int PuzzleStageCharrangeNum { get; set; }

    /// <summary>
    /// No maximum is kept here: a caller that wants the highest value must compare before setting
    /// it.
    /// </summary>
    [Saved] public int SparkleMaxNum { get; set; }
    [Saved] public int PuzzleGameOverCount { get; private set; }
    /// <summary>
    /// A lost stage needs ResetPuzzleStraightClearCount as well, because IncrementGameOverCount
    /// leaves this as it is.
    /// </summary>
    [Saved] public int PuzzleStraightClearCount { get; private set; }
    [Saved] public int CurrentStage { get; set; }
    [Saved] public int CurrentClearStage { get; set; }
    /// <summary>
    /// Starts at -1, like the three below, so 0 differs from a value that was never set.
    /// </summary>
    [Saved] public int CurrentEpisodeClearNum { get; set; } = -1;
    [Saved] public int CurrentCasefileClearNum { get; set; } = -1;
    [Saved] public int CurrentSeasonClearNum { get; set; } = -1;
    [Saved] public int CurrentScenarioClearNum { get; set; } = -1;
    [Saved] public int BuyCount { get; private set; }
    [Saved] public float ChargeTotal { get; private set; }
    [Saved] public int UseCampaignCount { get; private set; }
    [Saved] public int ContinueChargeTimes { get; private set; }
    [Saved] public int Booster1ChargeTimes { get; private set; }
    [Saved] public int Booster2ChargeTimes { get; private set; }
    [Saved] public int Booster3ChargeTimes { get; private set; }
    [Saved] public int HeartChargeTimes { get; private set; }
    [Saved] public int HammerChargeTimes { get; private set; }
    [Saved] public int CoolNum { get; private set; }
    [Saved] public int GreatNum { get; private set; }
    [Saved] public int WonderfulNum { get; private set; }
    /// <summary>
    /// Changed only by UpdateFunnelIndex, which keeps the larger value: at 5, an index of 3 leaves
    /// 5 and 7 makes it 7.
    /// </summary>
    [Saved] public int FunnelIndex { get; private set; }
    [Saved] public bool IsPuzzleComebackHelp { get; set; }
    [Saved] public int PuzzleComebackHelpClearCount { get; set; }
    [Saved] public int PuzzleComebackHelpStartComebackDays { get; set; }
    [Saved] public bool IsCanStartPuzzleComebackHelp { get; set; }
    [Saved] HashSet<string> readInformationID = [];
    [Saved] public DateTime LastPuzzleClearDate { get; set; }
    /// <summary>
    /// Setting PuzzleClearStateTempHistory does not move its old value here; a caller that wants to
    /// keep that must copy it first.
    /// </summary>
    [Saved] public PuzzleClearStateTemp PuzzleClearStateTempHistoryPrev { get; set; }
    [Saved] public PuzzleClearStateTemp PuzzleClearStateTempHistory { get; set; }

    /// <summary>Lives that adverts have given today.</summary>
    [Saved] public int AdRewardLifePlayCount { get; set; }

    /// <summary>The booster offered for an advert; -1 for none.</summary>
    [Saved] public int AdRewardBoosterIndex { get; set; } = -1;

    /// <summary>The booster that an advert has given and that is not on a board yet; none without one.</summary>
    [Saved(IsOptional = true)] public int? AdRewardBoosterGetIndex { get; set; }

    public void IncrementPuzzlePlayCount() => PuzzlePlayCount++;
    public void IncrementClearCount() => PuzzleClearCount++;
    public void IncrementGameOverCount() => PuzzleGameOverCount++;
    public void IncrementPuzzleStraightClearCount() => PuzzleStraightClearCount++;
    public void ResetPuzzleStraightClearCount() => PuzzleStraightClearCount = 0;
    public void IncrementUseCampaignCount() => UseCampaignCount++;
    public void IncrementContinueChargeTimes() => ContinueChargeTimes++;
    public void IncrementBooster1ChargeTimes() => Booster1ChargeTimes++;
    public void IncrementBooster2ChargeTimes() => Booster2ChargeTimes++;
    public void IncrementBooster3ChargeTimes() => Booster3ChargeTimes++;
    public void IncrementHeartChargeTimes() => HeartChargeTimes++;
    public void IncrementHammerChargeTimes() => HammerChargeTimes++;
    public void IncrementCoolNum() => CoolNum++;
    public void IncrementGreatNum() => GreatNum++;
    public void IncrementWonderfulNum() => WonderfulNum++;
    public void IncrementPuzzleComebackHelpClearCount() => PuzzleComebackHelpClearCount++;

    /// <summary>
    /// Count and total move together: prices of 1.5 and 2 give a BuyCount of 2 and a ChargeTotal of
    /// 3.5. No currency is kept.
    /// </summary>
    public void UpdateBuyParameter(float priceValue)
    {
        BuyCount++;
        ChargeTotal += priceValue;
    }

    /// <summary>The funnel only goes up.</summary>
    public void UpdateFunnelIndex(int index) => FunnelIndex = Math.Max(FunnelIndex, index);

    /// <summary>
    /// The ids form a set, so reading the same news twice changes nothing.
    /// </summary>
    public void ReadNews(string id) => readInformationID.Add(id);

    public bool IsReadNews(string id) => readInformationID.Contains(id);
}
