namespace Tavi.Storage;

/// <summary>The last time that the cloud's copy turned out to be changed by someone else.</summary>
/// <param name="LocalSaveCount">The count that this device knew.</param>
/// <param name="ServerSaveCount">The count that the cloud had.</param>
/// <param name="StackTrace">Where that was found.</param>
public sealed record SyncSaveCountErrorLogData(int LocalSaveCount = 0, int ServerSaveCount = 0, string StackTrace = "");
