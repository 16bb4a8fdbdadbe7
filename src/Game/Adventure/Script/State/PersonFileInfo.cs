namespace Tavi.Adventure;

/// <summary>What Lily keeps on a person.</summary>
/// <param name="PersonFileIndex">The slot of the file.</param>
public sealed record PersonFileInfo(int PersonFileIndex, string SpriteID, string NameID, string ExplanationID, string InfoID);
