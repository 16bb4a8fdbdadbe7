/*
 * Gives each reason for a change in an item's count a fixed number, so that reordering the names
 * or inserting one leaves the other values alone.
 */
namespace Tavi;

/// <summary>Why the number of an item changed.</summary>
public enum FluctuationType
{
    None = 0, MaxScenarioReward = 1, HalfScenarioReward = 2, SubScenarioReward = 3, PancakeEventReward = 4, BankEventReward = 5,
    PuzzlePlay = 6, PuzzleClear = 7, PuzzleContinue = 8, CounterStopPuzzle = 9, LifeRecovery = 10, FirstReward = 11, FromLuaScript = 12,
    BackgroundTap = 13, BuyAtShop = 14, BuyAny = 15, UseHammer = 16, ScenarioPlay = 17, AdReward = 18,
    OtherDevice = 19
}
