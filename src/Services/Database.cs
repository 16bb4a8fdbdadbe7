/*
 * Keeps one SQLite connection for all the services and lets one thread at a time use it. Open
 * makes the instance, whose constructor checks the file and makes missing tables before anybody
 * can ask for data. Statements go through Run or Read, which take the gate and have Prepare turn
 * the interpolated text into a command with parameters. Together holds the same gate around a
 * whole transaction, within which the work calls Run and Read as usual.
 */
using Microsoft.Data.Sqlite;

namespace Tavi.Services;

/// <summary>
/// The services' own data, in one file. Values stand in interpolated texts and are bound, never put into the text:
/// <c>database.Read($"SELECT item FROM gifts WHERE user = {user}")</c>. One piece of work runs at a time.
/// </summary>
sealed class Database : IDisposable
{
    /// <summary>
    /// A thread that holds it may enter again, which is what lets work inside Together call Run and
    /// Read.
    /// </summary>
    readonly Lock gate = new();
    readonly SqliteConnection connection;

    static Database() => SQLitePCL.Batteries_V2.Init();

    /// <summary>Opens the file. A damaged one is kept aside, and the services begin anew.</summary>
    public static Database Open(string file, Action<string> log)
    {
        try
        {
            // Other failures, such as a file that cannot be opened, go on to the caller, and the
            // file stays where it is.
            return new Database(file);
        }
        catch (SqliteException failure) when (failure.SqliteErrorCode is SQLitePCL.raw.SQLITE_CORRUPT or SQLitePCL.raw.SQLITE_NOTADB)
        {
            log($"The services have lost their data: {failure.Message}");
            // The failed constructor has closed its connection by now, so the file is free to be
            // moved. A copy kept aside earlier is overwritten.
            File.Move(file, file + ".damaged", overwrite: true);
            // The write-ahead log belongs to the file just moved; SQLite would otherwise find it
            // beside the new one. Nothing happens if there is none.
            File.Delete(file + "-wal");
            return new Database(file);
        }
    }

    public Database(string file)
    {
        // Without pooling, disposing the connection really closes the file, which Open relies on
        // before it moves a damaged one.
        connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
        connection.Open();
        try
        {
            MakeTables();
        }
        catch (SqliteException)
        {
            // The caller gets no instance to dispose when a constructor throws, so the connection
            // is closed here.
            connection.Dispose();
            throw;
        }
    }

    void MakeTables()
    {
        // This stands outside Together because SQLite cannot switch to WAL within a transaction.
        Run($"PRAGMA journal_mode = WAL");
        // Damage may lie where only some requests would come upon it.
        if (ReadOne($"PRAGMA quick_check") is string and not "ok")
            throw new SqliteException("A part of the file is damaged.", SQLitePCL.raw.SQLITE_CORRUPT);
        // Tables that exist are left as they are, so a column added here does not reach an older
        // file. Inserts elsewhere name no columns, as in INSERT INTO people VALUES, and depend on
        // the order and number given here.
        Together(() => Run($"""
            CREATE TABLE IF NOT EXISTS settings (key TEXT PRIMARY KEY, value TEXT NOT NULL);
            CREATE TABLE IF NOT EXISTS people (id TEXT PRIMARY KEY, secret TEXT NOT NULL, social TEXT);
            CREATE TABLE IF NOT EXISTS players (id TEXT PRIMARY KEY, zone INTEGER NOT NULL, bonus TEXT, social TEXT);
            CREATE TABLE IF NOT EXISTS saves (user TEXT PRIMARY KEY, document TEXT NOT NULL);
            CREATE TABLE IF NOT EXISTS documents (person TEXT NOT NULL, place TEXT NOT NULL, content TEXT NOT NULL,
                PRIMARY KEY (person, place));
            CREATE TABLE IF NOT EXISTS given (user TEXT NOT NULL, number INTEGER NOT NULL, item INTEGER NOT NULL, count INTEGER NOT NULL,
                UNIQUE (user, number));
            CREATE TABLE IF NOT EXISTS gifts (id TEXT PRIMARY KEY, user TEXT NOT NULL, item INTEGER NOT NULL, count INTEGER NOT NULL,
                kind TEXT NOT NULL, sender TEXT NOT NULL, expires TEXT NOT NULL);
            CREATE TABLE IF NOT EXISTS looks (user TEXT PRIMARY KEY, time TEXT NOT NULL);
            CREATE TABLE IF NOT EXISTS ledger (number INTEGER PRIMARY KEY AUTOINCREMENT, user TEXT NOT NULL, kind TEXT NOT NULL,
                sequence TEXT NOT NULL, entry TEXT NOT NULL, UNIQUE (user, kind, sequence));
            CREATE TABLE IF NOT EXISTS hearts (user TEXT NOT NULL, kind TEXT NOT NULL, friend TEXT NOT NULL, day TEXT NOT NULL,
                UNIQUE (user, kind, friend, day));
            CREATE TABLE IF NOT EXISTS purchases (id TEXT PRIMARY KEY, person TEXT NOT NULL, product TEXT NOT NULL,
                isGranted INTEGER NOT NULL, isConfirmed INTEGER NOT NULL);
            CREATE TABLE IF NOT EXISTS invitations (friend TEXT PRIMARY KEY, joins TEXT NOT NULL);
            CREATE TABLE IF NOT EXISTS sales (user TEXT NOT NULL, sale TEXT NOT NULL, isBought INTEGER NOT NULL, PRIMARY KEY (user, sale));
            """));
    }

    /// <summary>Runs a statement and tells how many rows it has changed.</summary>
    public int Run(FormattableString statement)
    {
        lock (gate)
        {
            using var command = Prepare(statement);
            return command.ExecuteNonQuery();
        }
    }

    /// <summary>
    /// All rows are copied before the gate opens, so callers can run other statements while they go
    /// through the list. Without a match the list is empty; a NULL comes as null.
    /// </summary>
    public List<object?[]> Read(FormattableString question)
    {
        lock (gate)
        {
            using var command = Prepare(question);
            using var reader = command.ExecuteReader();
            var rows = new List<object?[]>();
            while (reader.Read())
            {
                var row = new object?[reader.FieldCount];
                for (var i = 0; i < row.Length; i++)
                    row[i] = reader.IsDBNull(i) ? null : reader.GetValue(i);
                rows.Add(row);
            }
            return rows;
        }
    }

    /// <summary>The first value of the first row; none without a row.</summary>
    public object? ReadOne(FormattableString question) => Read(question) is [[var value, ..], ..] ? value : null;

    /// <summary>
    /// Gives null for a key that was never set, which callers use to fall back or to make a first
    /// value.
    /// </summary>
    public string? GetSetting(string key) => (string?)ReadOne($"SELECT value FROM settings WHERE key = {key}");

    public void SetSetting(string key, string value) => Run($"INSERT OR REPLACE INTO settings VALUES ({key}, {value})");

    /// <summary>All of it happens, or nothing.</summary>
    public T Together<T>(Func<T> work)
    {
        lock (gate)
        {
            // If the work throws, Commit is not reached and disposing the transaction rolls
            // everything back. The work has to be finished when it returns: with a Task as its
            // result, the commit would not wait for it. Calls cannot be nested, as the connection
            // takes one transaction at a time.
            using var transaction = connection.BeginTransaction();
            var result = work();
            transaction.Commit();
            return result;
        }
    }

    public void Dispose() => connection.Dispose();

    SqliteCommand Prepare(FormattableString text)
    {
        // A command made by the connection also joins its open transaction, which statements
        // inside Together need.
        var command = connection.CreateCommand();
        // WHERE key = {key} arrives as WHERE key = {0} and becomes WHERE key = $v0, with the value
        // bound below. Braces meant for SQL must be doubled: '{{}}' reaches SQLite as '{}'.
        command.CommandText = string.Format(System.Globalization.CultureInfo.InvariantCulture, text.Format,
            [.. Enumerable.Range(0, text.ArgumentCount).Select(static i => (object)$"$v{i}")]);
        // The provider refuses a plain null as a value, so it is bound as DBNull and stored as
        // NULL.
        for (var i = 0; i < text.ArgumentCount; i++)
            command.Parameters.AddWithValue($"$v{i}", text.GetArgument(i) ?? DBNull.Value);
        return command;
    }
}
