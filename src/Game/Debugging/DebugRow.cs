namespace Tavi.Debugging;

/// <summary>One line of a page: a <see cref="DebugValue"/> or a <see cref="DebugAction"/>.</summary>
public abstract record DebugRow(string Name);
