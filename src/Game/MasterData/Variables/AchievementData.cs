namespace Tavi.MasterData;

/// <summary>An achievement; it is earned above its value.</summary>
/// <param name="Type">1 for stages that were won, those of the challenge too, 2 for the progress of the story.</param>
[Table("AchievementData")]
public sealed record AchievementData(int ID, string AndroidAchievementID, string iOSAchievementID, int Type, int Value);
