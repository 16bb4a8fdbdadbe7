namespace Tavi.MasterData;

/// <summary>A tuning value. Whoever reads it knows what it is.</summary>
[Table("VariableData")]
public sealed record VariableData(string ID, string Value);
