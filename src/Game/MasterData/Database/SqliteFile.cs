using System.Collections.Concurrent;
using Microsoft.Data.Sqlite;

namespace Tavi.MasterData;

/// <summary>
/// An open, encrypted database file. Conditions are written as interpolated texts whose values are bound, never put into the text:
/// <c>file.Query&lt;Texts&gt;($"WHERE TextUpperID = {upper}")</c>.
/// </summary>
public sealed class SqliteFile : IDisposable
{
    readonly SqliteConnection connection;
    readonly ConcurrentDictionary<Type, object> tables = new();

    static SqliteFile() => SQLitePCL.Batteries_V2.Init();

    SqliteFile(SqliteConnection connection) => this.connection = connection;

    /// <summary>Opens a file and proves that it can be read.</summary>
    /// <param name="password">
    /// Empty for a file that is not encrypted. 64 hexadecimal digits are the key itself and open a file at once; deriving one from other
    /// words takes half a second.
    /// </param>
    /// <param name="isWritable">Such a file is made when it is not there. Others are never touched, whatever is asked of them.</param>
    /// <exception cref="InvalidDataException">It is missing, damaged, or encrypted with another password.</exception>
    public static SqliteFile Open(string path, string password, bool isWritable = false)
    {
        // Without pooling a closed file is really closed, and can be replaced.
        var connection = new SqliteConnection(new SqliteConnectionStringBuilder
        {
            DataSource = path,
            Password = password.Length == 64 && password.All(char.IsAsciiHexDigit) ? $"x'{password}'" : password,
            Pooling = false, Mode = isWritable ? SqliteOpenMode.ReadWriteCreate : SqliteOpenMode.ReadOnly
        }.ToString());
        try
        {
            connection.Open();
            var file = new SqliteFile(connection);
            if (!isWritable)
            {
                // What has been read stays in memory for as long as this lasts, whatever happens to the file.
                file.Run("BEGIN");
                // A view would be a question of somebody else's, which may never end.
                using var views = file.Prepare($"SELECT count(*) FROM sqlite_master WHERE type IN ('view', 'trigger')");
                if (views.ExecuteScalar() is not 0L)
                    throw new SqliteException("It holds more than tables.", SQLitePCL.raw.SQLITE_CORRUPT);
            }
            // Damage may lie where only some questions would come upon it.
            using var check = file.Prepare($"PRAGMA quick_check(1)");
            return check.ExecuteScalar() is "ok"
                ? file : throw new SqliteException("A part of it is damaged.", SQLitePCL.raw.SQLITE_CORRUPT);
        }
        catch (SqliteException failure)
        {
            connection.Dispose();
            throw new InvalidDataException($"Could not open database file: {path} ({failure.SqliteErrorCode})", failure);
        }
    }

    /// <summary>A whole table, read when it is first asked for and then kept for as long as the file is open.</summary>
    public Table<T> Table<T>() where T : class =>
        (Table<T>)tables.GetOrAdd(typeof(T), static (_, file) => new Table<T>(file.Query<T>($"")), this);

    /// <summary>Rows that are read anew each time, in the order in which they were written.</summary>
    public List<T> Query<T>(FormattableString condition) where T : class
    {
        var layout = TableLayout.Of(typeof(T));
        using var command = Prepare(condition, layout.Select, " ORDER BY rowid");
        using var reader = command.ExecuteReader();
        var rows = new List<T>();
        while (reader.Read())
            rows.Add((T)layout.Make([.. layout.Columns.Select((column, index) => column.Read(reader, index))]));
        return rows;
    }

    /// <summary>Runs a statement and tells how many rows it has changed.</summary>
    public int Execute(FormattableString statement)
    {
        using var command = Prepare(statement);
        return command.ExecuteNonQuery();
    }

    /// <summary>Deletes some rows of a table.</summary>
    public void Delete<T>(FormattableString condition) where T : class
    {
        using var command = Prepare(condition, $"DELETE FROM \"{TableLayout.Of(typeof(T)).Name}\" ");
        command.ExecuteNonQuery();
    }

    /// <summary>Adds rows, all or none.</summary>
    public void Insert<T>(IEnumerable<T> rows) where T : class => Insert(TableLayout.Of(typeof(T)), rows);

    public void Insert(TableLayout layout, IEnumerable<object> rows)
    {
        using var transaction = connection.BeginTransaction();
        using var command = connection.CreateCommand();
        command.CommandText = layout.Insert;
        foreach (var row in rows)
        {
            command.Parameters.Clear();
            Bind(command, layout.ValuesOf(row));
            command.ExecuteNonQuery();
        }
        transaction.Commit();
    }

    /// <summary>Makes a table with its index; one that is there gets the columns it lacks.</summary>
    public void Create(TableLayout layout)
    {
        Run(layout.Create);
        var known = new HashSet<string>();
        using (var command = connection.CreateCommand())
        {
            command.CommandText = $"SELECT * FROM \"{layout.Name}\" LIMIT 0";
            using var reader = command.ExecuteReader();
            for (var i = 0; i < reader.FieldCount; i++)
                known.Add(reader.GetName(i));
        }
        foreach (var column in layout.Columns.Where(column => !known.Contains(column.Name)))
            Run($"ALTER TABLE \"{layout.Name}\" ADD COLUMN {layout.Declare(column)}");
        if (layout.CreateIndex is { } index)
            Run(index);
    }

    /// <summary>Deletes all rows of a table.</summary>
    public void Empty(TableLayout layout) => Run($"DELETE FROM \"{layout.Name}\"");

    public bool Has(TableLayout layout)
    {
        using var command = Prepare($"SELECT count(*) FROM sqlite_master WHERE type = 'table' AND name = {layout.Name}");
        return (long)command.ExecuteScalar()! > 0;
    }

    public void Dispose() => connection.Dispose();

    void Run(string statement)
    {
        using var command = connection.CreateCommand();
        command.CommandText = statement;
        command.ExecuteNonQuery();
    }

    SqliteCommand Prepare(FormattableString text, string before = "", string after = "")
    {
        var command = connection.CreateCommand();
        command.CommandText = before
            + string.Format(null, text.Format, [.. Enumerable.Range(0, text.ArgumentCount).Select(static index => $"${index}")]) + after;
        Bind(command, text.GetArguments().Select(static value => value ?? DBNull.Value));
        return command;
    }

    static void Bind(SqliteCommand command, IEnumerable<object> values)
    {
        var index = 0;
        foreach (var value in values)
            command.Parameters.AddWithValue($"${index++}", value);
    }
}
