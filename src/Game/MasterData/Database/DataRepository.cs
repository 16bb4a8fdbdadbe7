namespace Tavi.MasterData;

/// <summary>
/// A database that the game only reads. There may be two files of it: one came with the program, and one was downloaded since. The newer
/// one serves; a damaged one never does, and neither is ever written over by the other.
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

    public void LoadDatabase() => Driver ??= Open();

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

    protected virtual SqliteFile Open()
    {
        var (downloaded, packaged) = (Find(FilePath), Find(StreamAssetsFilePath));
        var (newer, older) = VersionOf(packaged) > VersionOf(downloaded) ? (packaged, downloaded) : (downloaded, packaged);
        older?.Dispose();
        return newer ?? throw new InvalidDataException($"Could not open database file: neither {FilePath} nor {StreamAssetsFilePath}");
    }

    SqliteFile? Find(string path)
    {
        if (!File.Exists(path))
            return null;
        try
        {
            var file = SqliteFile.Open(path, Password);
            if (Tables.FirstOrDefault(table => !file.Has(table)) is not { } missing)
                return file;
            file.Dispose();
            Log.Warning($"The database file {path} lacks the table {missing.Name}");
        }
        catch (InvalidDataException damage)
        {
            Log.Warning(damage.Message, damage);
        }
        return null;
    }

    static int VersionOf(SqliteFile? file) => file is null ? -2
        : int.TryParse(file.Table<DatabaseProperty>().Find(DatabaseProperty.Version)?.Value, out var version) ? version : -1;

    protected void Change(Action<SqliteFile, TableLayout> change)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(FilePath)!);
        using var file = SqliteFile.Open(FilePath, Password, isWritable: true);
        foreach (var table in Tables)
            change(file, table);
    }
}
