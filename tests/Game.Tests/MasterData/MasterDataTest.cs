using Tavi.Engine;
using Tavi.MasterData;

namespace Tavi.Tests.MasterData;

/// <summary>A game whose database files lie in a folder of their own. Packaged copies hold what the test writes.</summary>
public abstract class MasterDataTest : GameTest
{
    readonly Folder folder = new();

    protected MasterDataTest()
    {
        World.Folders = new Folders(folder["data"], folder["cache"], folder["content"]);
        Directory.CreateDirectory(World.Folders.Content);
        Files = SqliteProvider.Instance;
        Files.Password = new string('1', 64);
    }

    protected SqliteProvider Files { get; }

    protected static DataBaseManager Tables => DataBaseManager.Instance;

    /// <summary>Opens the tables of puzzle, events and story with some rows.</summary>
    protected void Open(params object[] rows)
    {
        Write(Files.ParametersRepository, MasterTables.Parameters, 1, rows);
        Files.ParametersRepository.LoadDatabase();
    }

    /// <summary>Makes a packaged copy.</summary>
    protected void Write(IDataRepository repository, Type[] tables, int version, params object[] rows)
    {
        File.Delete(repository.StreamAssetsFilePath);
        using var file = SqliteFile.Open(repository.StreamAssetsFilePath, Files.Password, isWritable: true);
        file.Execute($"PRAGMA synchronous = OFF");
        foreach (var table in tables)
            file.Create(TableLayout.Of(table));
        foreach (var row in rows.Append(new DatabaseProperty(DatabaseProperty.Version, $"{version}")))
            file.Insert(TableLayout.Of(row.GetType()), [row]);
    }

    public override void Dispose()
    {
        Files.AllUnLoadDataBaseToDataRepository();
        base.Dispose();
        folder.Dispose();
    }
}
