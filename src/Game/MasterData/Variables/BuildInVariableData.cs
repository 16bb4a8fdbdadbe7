namespace Tavi.MasterData;

/// <summary>A tuning value that is needed before anything has been downloaded.</summary>
[Table("BuildInVariableData")]
public sealed record BuildInVariableData(string ID, string Value);
