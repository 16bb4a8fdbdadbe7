using Tavi.Storage;

namespace Tavi.MasterData;

/// <summary>
/// A database file that the game only reads. A copy that is missing, damaged, or older than the packaged one is replaced by that.
/// </summary>
/// <param name="installedName">The file's name among the downloaded files.</param>
/// <param name="packagedName">The file's name in the program's content.</param>
/// <param name="tables">The records of its tables, in the order in which they are made.</param>
public class DataRepository(SqliteProvider provider, string installedName, string packagedName, params Type[] tables) : IDataRepository
{
    protected string Password => provider.Password;

    public string FilePath { get; } = Path.Combine(provider.Folders.Data, "resources", "download", "1", installedName);

    public string StreamAssetsFilePath { get; } = Path.Combine(provider.Folders.Content, packagedName);

    public SqliteFile? Driver { get; private set; }

    public bool IsLoaded => Driver is not null;

    public IEnumerable<TableLayout> Tables => tables.Select(TableLayout.Of);

    public void Migration() => Change(static (file, table) => file.Create(table));

    /// <summary>The properties of a file stay.</summary>
    public virtual void Truncate() => Change(static (file, table) =>
    {
        if (table.Record != typeof(DatabaseProperty))
            file.Empty(table);
    });

    public void LoadDatabase()
    {
        if (IsLoaded)
            return;
        try
        {
            Driver = OpenInstalled();
        }
        catch (InvalidDataException failure) when (Replace(failure))
        {
            Driver = OpenInstalled();
        }
        catch (InvalidDataException) when (File.Exists(StreamAssetsFilePath))
        {
            Driver = SqliteFile.Open(StreamAssetsFilePath, Password);
        }
    }

    public void UnloadDatabase()
    {
        Driver?.Dispose();
        Driver = null;
    }

    public void Close() => UnloadDatabase();

    public void Dispose()
    {
        UnloadDatabase();
        GC.SuppressFinalize(this);
    }

    protected virtual SqliteFile OpenInstalled()
    {
        var file = SqliteFile.Open(FilePath, Password);
        if (Tables.FirstOrDefault(table => !file.Has(table)) is { } missing)
        {
            file.Dispose();
            throw new InvalidDataException($"The database file {FilePath} lacks the table {missing.Name}.");
        }
        if (!IsOutdated(file))
            return file;
        file.Dispose();
        return SqliteFile.Open(CopyPackaged() ? FilePath : StreamAssetsFilePath, Password);
    }

    /// <summary>Puts another file in the place of one that cannot be read. False when there is none.</summary>
    protected virtual bool Replace(InvalidDataException failure)
    {
        if (!File.Exists(StreamAssetsFilePath))
            return false;
        if (File.Exists(FilePath))
            Log.Warning($"{failure.Message}: it is replaced by {StreamAssetsFilePath}", failure);
        return CopyPackaged();
    }

    // An installed file carries the time of the packaged one that it was compared with last. Which of the two is later says nothing: a new
    // version of the game may have been built before the old one was installed.
    bool IsOutdated(SqliteFile installed)
    {
        if (!File.Exists(StreamAssetsFilePath) || File.GetLastWriteTimeUtc(StreamAssetsFilePath) == File.GetLastWriteTimeUtc(FilePath))
            return false;
        try
        {
            using var packaged = SqliteFile.Open(StreamAssetsFilePath, Password);
            if (VersionOf(packaged) > VersionOf(installed))
                return true;
        }
        catch (InvalidDataException failure)
        {
            Log.Error(failure.Message, failure);
        }
        MarkAsCompared();
        return false;
    }

    void MarkAsCompared() => File.SetLastWriteTimeUtc(FilePath, File.GetLastWriteTimeUtc(StreamAssetsFilePath));

    static int VersionOf(SqliteFile file) =>
        file.Has(TableLayout.Of(typeof(DatabaseProperty)))
            && int.TryParse(file.Table<DatabaseProperty>().Find(DatabaseProperty.Version)?.Value, out var version) ? version : -1;

    /// <summary>False on a full disk; the packaged file is then read where it lies.</summary>
    bool CopyPackaged()
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(FilePath)!);
            using var packaged = File.OpenRead(StreamAssetsFilePath);
            SafeFile.Write(FilePath, packaged.CopyTo);
            MarkAsCompared();
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{StreamAssetsFilePath} cannot be copied", failure);
            return false;
        }
    }

    protected void Change(Action<SqliteFile, TableLayout> change)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(FilePath)!);
        using var file = SqliteFile.Open(FilePath, Password, isWritable: true);
        foreach (var table in Tables)
            change(file, table);
    }
}
