namespace Tavi.MasterData;

/// <summary>One of the game's database files: where it lies, whence it comes, and the open file.</summary>
public interface IDataRepository : IDisposable
{
    /// <summary>Where the game reads it.</summary>
    string FilePath { get; }

    /// <summary>The copy that came with the program.</summary>
    string StreamAssetsFilePath { get; }

    /// <summary>The open file; none while it is closed.</summary>
    SqliteFile? Driver { get; }

    bool IsLoaded { get; }

    /// <summary>Makes the tables that are missing.</summary>
    void Migration();

    /// <summary>Deletes the rows of all tables.</summary>
    void Truncate();

    /// <summary>Opens the file. An open one stays as it is.</summary>
    /// <exception cref="InvalidDataException">It cannot be read, and there is no packaged copy that can.</exception>
    void LoadDatabase();

    void UnloadDatabase();
}
