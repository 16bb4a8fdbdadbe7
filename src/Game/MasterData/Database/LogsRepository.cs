namespace Tavi.MasterData;

/// <summary>The file in which the game notes changes of coins and items. It is written to, and begins empty.</summary>
public sealed class LogsRepository(SqliteProvider provider)
    : DataRepository(
        provider, "4a2c5c67-f080-5bf3-9ac2-d8a536d23e1c", "logs.db3", typeof(LogCoin), typeof(LogItem), typeof(DatabaseProperty))
{
    public override void Truncate() => Change(static (file, table) => file.Empty(table));

    /// <summary>A damaged log is kept aside for whoever looks into it; the game goes on with a new one.</summary>
    protected override SqliteFile Open()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(FilePath)!);
        try
        {
            return SqliteFile.Open(FilePath, Password, isWritable: true);
        }
        catch (InvalidDataException damage) when (File.Exists(FilePath))
        {
            Log.Error($"{damage.Message}: the log begins anew", damage);
            File.Move(FilePath, FilePath + ".damaged", overwrite: true);
            // What an interrupted change would take back belongs to the old one.
            File.Delete(FilePath + "-journal");
            return SqliteFile.Open(FilePath, Password, isWritable: true);
        }
    }
}
