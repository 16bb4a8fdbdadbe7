namespace Tavi.Framework;

/// <summary>One resource of a batch.</summary>
public readonly record struct LoadProperty(string filePath, LoadCategory category, LoadType loadType = LoadType.DEFAULT);
