/*
 * Turns the rows of a TableSet into four SQLite files, opened with the password that BuildKeys
 * gives for the output folder. Build gathers the rows of a database, takes their fingerprint and
 * calls Write only if the last build's list lacks that fingerprint or the file is gone. Rows whose
 * Record is null are passed over, so one bad row does not hold up the others.
 */
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Tavi.MasterData;
using Tavi.Storage;

namespace Tavi.Content.Tables;

/// <summary>
/// Makes the game's four databases from the tables and texts of the content folder. One whose rows are the same is left as it is.
/// </summary>
public static class TableBuilder
{
    const string FingerprintFile = "databases.built";

    /// <returns>What could not be read; everything else has been built all the same.</returns>
    public static IReadOnlyList<Mistake> Build(string contentFolder, string outputFolder, Action<string> log)
    {
        var set = new TableSet(contentFolder);
        Directory.CreateDirectory(outputFolder);
        var password = BuildKeys.ForContent(outputFolder).Database;
        var marks = Path.Combine(outputFolder, FingerprintFile);
        var before = File.Exists(marks) ? File.ReadAllLines(marks) : [];
        var now = new List<string>();
        foreach (var (name, tables) in (ReadOnlySpan<(string, Type[])>)
            [("parameters.db3", MasterTables.Parameters), ("buildinparameters.db3", MasterTables.BuildInParameters),
                ("textparameter.db3", MasterTables.Texts), ("buildintextparameter.db3", MasterTables.BuildInTexts)])
        {
            // Kept as lists, since the rows are gone through several times: for the fingerprint,
            // for Write and for the count in the log.
            var content = tables.Select(TableLayout.Of).Select(layout => (Layout: layout, Rows: RowsOf(layout, name).ToList())).ToList();
            var mark = $"{name} {Fingerprint(content, password)}";
            now.Add(mark);
            var file = Path.Combine(outputFolder, name);
            if (before.Contains(mark) && File.Exists(file))
                continue;
            Write(file, password, content);
            log($"{name}: {content.Sum(static table => table.Rows.Count)} rows");
        }
        // Comes after the last database: if a Write throws, the old marks stay and the next build
        // still sees the change.
        Files.WriteIfChanged(marks, string.Join('\n', now));
        return set.Mistakes;

        // DatabaseProperty gets no rows here, because Write adds the version itself; among these
        // rows, its time would change the fingerprint with every build. The database's name
        // chooses the texts: buildintextparameter.db3 takes BuildInTexts, textparameter.db3 takes
        // Texts.
        IEnumerable<object> RowsOf(TableLayout layout, string database) =>
            layout.Record == typeof(DatabaseProperty) ? []
            : layout.Record == typeof(Texts) ? (database.StartsWith("buildin", StringComparison.Ordinal) ? set.BuildInTexts : set.Texts)
                .SelectMany(static file => file.Rows).Select(static row => row.Record).OfType<object>()
            : set.Rows(layout).Select(static row => row.Record).OfType<object>();
    }

    static void Write(string path, string password, List<(TableLayout Layout, List<object> Rows)> tables)
    {
        File.Delete(path + ".new");
        using (var file = SqliteFile.Open(path + ".new", password, isWritable: true))
        {
            // What a power cut takes is built again.
            file.Execute($"PRAGMA synchronous = OFF");
            foreach (var (layout, rows) in tables)
            {
                file.Create(layout);
                file.Insert(layout, rows);
            }
            // Seconds since 2025: every change gets a higher version, whoever builds it.
            var version = (long)(DateTime.UtcNow - new DateTime(2025, 1, 1, 0, 0, 0, DateTimeKind.Utc)).TotalSeconds;
            file.Insert([new DatabaseProperty(DatabaseProperty.Version, version.ToString(CultureInfo.InvariantCulture))]);
        }
        // The block above has closed the new database, so a finished file replaces the old one; a
        // failure before this line leaves the old one as it was.
        File.Move(path + ".new", path, overwrite: true);
    }

    /// <summary>
    /// Password and column declarations count too, so a change to either also makes the database
    /// anew.
    /// </summary>
    static string Fingerprint(List<(TableLayout Layout, List<object> Rows)> tables, string password)
    {
        var text = new StringBuilder(password);
        foreach (var (layout, rows) in tables)
        {
            text.Append(layout.Name).AppendJoin(' ', layout.Columns.Select(layout.Declare));
            foreach (var row in rows)
                text.AppendJoin('\t', layout.ValuesOf(row)).Append('\n');
        }
        return Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text.ToString())));
    }
}
