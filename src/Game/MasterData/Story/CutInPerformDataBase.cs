using System.Diagnostics.CodeAnalysis;

namespace Tavi.MasterData;

/// <summary>Moments in which a character comes to the front: to name a riddle, and to solve it.</summary>
public sealed class CutInPerformDataBase
{
    /// <param name="ChallengeAnimationTriggerName">A state of the template's animator, as for the solution.</param>
    [Table("CutInPerformData")]
    public sealed record PerformData(
        string ID, [Reference<CharacterDataBase.CharacterItem>(Needed = true)] string CharacterID,
        string ChallengeSpriteID, [Text] string ChallengeTextID, string ChallengeVoiceID, string ChallengeAnimationTriggerName,
        string SolveSpriteID, [Text] string SolveTextID, string SolveVoiceID, string SolveAnimationTriggerName);

    public bool TryGetData(string iD, [NotNullWhen(true)] out PerformData? outData) =>
        DataBaseManager.Parameters.Table<PerformData>().TryFind(iD, out outData);
}
