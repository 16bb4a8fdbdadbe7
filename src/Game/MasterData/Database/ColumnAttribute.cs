namespace Tavi.MasterData;

/// <summary>Gives a column another name in the table than in the record.</summary>
[AttributeUsage(AttributeTargets.Parameter)]
public sealed class ColumnAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}
