namespace Tavi.Storage;

/// <summary>A reward on its way to the player.</summary>
/// <param name="Amount">How many, or how many minutes.</param>
/// <param name="Comments">What the inventory log says of it; none for none.</param>
public readonly record struct StagedReward(eScenarioRewardType Type, int Amount, FluctuationType FluctuationType, string[]? Comments);
