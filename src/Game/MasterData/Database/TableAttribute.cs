namespace Tavi.MasterData;

/// <summary>
/// Makes a record the rows of a table. Each parameter of its constructor is a column, in that order; the first one is the key.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class TableAttribute(string name) : Attribute
{
    public string Name { get; } = name;

    /// <summary>The database counts the keys itself.</summary>
    public bool CountsKeys { get; init; }

    /// <summary>Another index than the key's, over these columns.</summary>
    public string[] Index { get; init; } = [];

    public string IndexName { get; init; } = "";
}
