using Tavi.Framework;
using Tavi.Storage;

namespace Tavi.MasterData;

/// <summary>The one owner of the game's database files.</summary>
public sealed class SqliteProvider : Singleton<SqliteProvider>
{
    public SqliteProvider()
    {
        BuildInTextRepository = new DataRepository(
            this, "d286f50a-1252-59c0-aee1-98890a5bbb77", "buildintextparameter.db3", MasterTables.BuildInTexts);
        TextRepository = new DataRepository(
            this, MasterTables.TextFile.Download, MasterTables.TextFile.Packaged, MasterTables.Texts);
        ParametersRepository = new DataRepository(
            this, MasterTables.ParameterFile.Download, MasterTables.ParameterFile.Packaged, MasterTables.Parameters);
        BuildInParametersRepository = new DataRepository(
            this, "15991ad1-44bb-53e9-b78b-72f8c2a960a5", "buildinparameters.db3", MasterTables.BuildInParameters);
        LogsRepository = new LogsRepository(this);
        World.Current.Ended += () =>
        {
            // Some notes may still be on their way into the log.
            FileWorkers.Finish();
            AllUnLoadDataBaseToDataRepository();
        };
    }

    /// <summary>Texts that are needed before anything has been downloaded.</summary>
    public IDataRepository BuildInTextRepository { get; }

    /// <summary>All other texts.</summary>
    public IDataRepository TextRepository { get; }

    /// <summary>The tables of puzzle, events and story.</summary>
    public IDataRepository ParametersRepository { get; }

    /// <summary>The few tables that are needed before anything has been downloaded.</summary>
    public IDataRepository BuildInParametersRepository { get; }

    public IDataRepository LogsRepository { get; }

    /// <summary>Encrypts all files.</summary>
    public string Password { get => field ??= BuildKeys.Current.Database; set; }

    internal Folders Folders { get; } = World.Current.Folders;

    /// <summary>Opens all tables and texts. One that cannot be opened stays empty, and the log says why.</summary>
    public void LoadDataBases()
    {
        foreach (var repository in
            (IDataRepository[])[BuildInTextRepository, BuildInParametersRepository, TextRepository, ParametersRepository])
            try
            {
                repository.LoadDatabase();
            }
            catch (Exception failure) when (failure is IOException or InvalidDataException or UnauthorizedAccessException)
            {
                Log.Error("Tables cannot be opened", failure);
            }
    }

    public void AllUnLoadDataBaseToDataRepository()
    {
        foreach (var repository in
            (IDataRepository[])[BuildInTextRepository, TextRepository, ParametersRepository, BuildInParametersRepository, LogsRepository])
            repository.UnloadDatabase();
    }
}
