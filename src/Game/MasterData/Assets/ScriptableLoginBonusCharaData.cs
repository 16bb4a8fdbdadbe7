namespace Tavi.MasterData;

/// <summary>Who stands where around the prize wheel. Lies at "Data/LoginBonusCharacterData/" and the id that the table names.</summary>
public sealed class ScriptableLoginBonusCharaData(string name) : IAsset
{
    public string Name { get; } = name;

    [Setting] public List<ConstLoginBonusCharaData> list { get; set; } = [];
}
