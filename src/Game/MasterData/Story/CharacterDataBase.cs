namespace Tavi.MasterData;

/// <summary>The characters of the story.</summary>
public sealed class CharacterDataBase
{
    public enum Result
    {
        OK = 0, NotFindCharacterData = -32767, FatalError = -32768
    }

    /// <param name="Arg">The age, as players read it in their language; so the two after it.</param>
    /// <param name="FaceIconID">A group of pictures, as the two after it.</param>
    /// <param name="AddScenarioID">After this scenario players find the character among the profiles.</param>
    /// <param name="OrderNum">Below zero for a character without a profile.</param>
    /// <param name="ProfileStandNum">Which picture of the group the profile shows.</param>
    /// <param name="UnreadFlag">On while the profile is marked as new.</param>
    /// <param name="PatternID">The group of the character's drawings on stage.</param>
    [Table("CharacterData")]
    public sealed record CharacterItem(
        string ID, [Column("Age"), Text] string Arg, [Text] string Birthday, [Text] string Height, [Text] string ExplanationID,
        [Text(Needed = true)] string FullnameID, [Text(Needed = true)] string NameID,
        [Reference<CharacterPatternDataBase.FaceIcon>(Column = nameof(CharacterPatternDataBase.FaceIcon.GroupID), Needed = true)]
        string FaceIconID,
        [Reference<CharacterPatternDataBase.StandIcon>(Column = nameof(CharacterPatternDataBase.StandIcon.GroupID))] string StandIconID,
        [Reference<CharacterPatternDataBase.BustupIcon>(Column = nameof(CharacterPatternDataBase.BustupIcon.GroupID))] string BustupIconID,
        [Reference<ScenarioDataBase.ScenarioItem>] string AddScenarioID, int OrderNum,
        [Column("ProfileStandIconNum")] int ProfileStandNum, int ProfileFaceIconNum,
        [Reference<ScenarioFlagDataBase.FlagData>] string UnreadFlag,
        [Reference<CharacterPatternDataBase.Pattern>(Column = nameof(CharacterPatternDataBase.Pattern.GroupID))] string PatternID);

    static Table<CharacterItem> Table => DataBaseManager.Parameters.Table<CharacterItem>();

    /// <summary>Reads the characters now, before they are needed.</summary>
    public void CopyCache() => _ = Table;

    public Result SearchDataTable(string charaID, out CharacterItem? characterData) =>
        Table.TryFind(charaID, out characterData) ? Result.OK : Result.NotFindCharacterData;

    /// <summary>Several characters by id, up to the first that does not exist.</summary>
    public Result SearchDataTable(out Dictionary<string, CharacterItem> outCharacterData, IEnumerable<string> charaIDs)
    {
        outCharacterData = [];
        foreach (var id in charaIDs)
        {
            if (!Table.TryFind(id, out var character))
                return Result.NotFindCharacterData;
            outCharacterData[id] = character;
        }
        return Result.OK;
    }

    public IReadOnlyList<CharacterItem> GetDataTable() => Table;
}
