namespace Tavi.Debugging;

/// <summary>Something to do at a press. The overlay closes, so that one sees it.</summary>
public sealed record DebugAction(string Name, Action Do) : DebugRow(Name);
