namespace Tavi.Storage;

/// <summary>
/// The database in the cloud that keeps a copy of each player's document, and what the server says of itself. Its tasks may end on any
/// thread; a task that fails, or is given up by its token, changed nothing that anyone relies on.
/// </summary>
public interface ICloudSave
{
    /// <summary>The server is switched off, or the device has no network.</summary>
    bool IsOffline { get; }

    /// <summary>The version of the content that the server offers.</summary>
    int ResourceVersion { get; }

    /// <summary>Seconds after which an answer is no longer waited for.</summary>
    int SyncSaveTimeout { get; }

    /// <summary>The signed-in player.</summary>
    string UserID { get; }

    /// <summary>Told of the player's document when the server has changed it, on any thread.</summary>
    event Action<string>? ValueChanged;

    /// <summary>Chooses the database that holds a player's document.</summary>
    void Connection(string userID, int rdbZoneNumber);

    /// <summary>Nobody's document is reached until the next choice, as after the player has signed out.</summary>
    void Disconnection();

    /// <param name="knownCount">The save count of the copy whose place it takes; 0 for none.</param>
    /// <returns>False when somebody else has changed that copy meanwhile. Then it stays.</returns>
    Task<bool> UploadSaveData(string userID, string json, int knownCount, CancellationToken stop);

    /// <summary>The same at the program's end: it holds everything up, for a moment at most. False when that was not enough.</summary>
    bool UploadAtOnce(string userID, byte[] json, int knownCount);

    /// <summary>The player's document; none when there is no copy.</summary>
    Task<string?> DownloadSaveData(string userID, CancellationToken stop);

    /// <summary>The save count of the player's document; 0 when there is no copy.</summary>
    Task<int> GetSaveCount(string userID, CancellationToken stop);
}
