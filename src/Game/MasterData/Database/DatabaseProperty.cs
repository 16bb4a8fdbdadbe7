namespace Tavi.MasterData;

/// <summary>A property of a database file. "Version" grows with every change of its rows.</summary>
[Table("DatabaseProperty")]
public sealed record DatabaseProperty(string Key, string Value)
{
    public const string Version = "Version";
}
