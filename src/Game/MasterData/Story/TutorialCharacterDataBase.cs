using System.Diagnostics.CodeAnalysis;

namespace Tavi.MasterData;

/// <summary>Who guides the player, and with which hand.</summary>
public sealed class TutorialCharacterDataBase
{
    [Table("TutorialCharacterData")]
    public sealed record CharaData(
        string ID, [Column("CharacterID"), Reference<CharacterDataBase.CharacterItem>(Needed = true)] string CharaID, string FingerID);

    static Table<CharaData> Table => DataBaseManager.Parameters.Table<CharaData>();

    public bool TryGetData(string key, [NotNullWhen(true)] out CharaData? data) => Table.TryFind(key, out data);

    public CharaData? GetData(string stKey) => Table.Find(stKey);

    public IReadOnlyList<CharaData> GetDataArray() => Table;

    /// <summary>Empty for an id that names no mask.</summary>
    public static string GetTutorialMaskSpritePath(string stSpriteID) =>
        stSpriteID.Contains("TMS_", StringComparison.Ordinal) ? "Other/Tutorial/TutorialMaskSprite/" + stSpriteID : "";

    /// <summary>Empty for an id that names no finger.</summary>
    public static string GetTutorialFingerSpritePath(string stSpriteID) =>
        stSpriteID.Contains("TFS_", StringComparison.Ordinal) ? "Other/Tutorial/TutorialFingerSprite/" + stSpriteID : "";
}
