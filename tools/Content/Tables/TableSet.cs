/*
 * Holds the rows of the content folder and the mistakes found in reading them. The constructor
 * reads the tables first, then the texts and lessons, then the scenes, which are handed this set
 * and add rows of their own, and last looks for text ids that stand twice. A row keeps its written
 * words even when it is wrong, but its Record is null then, and that is how Records and the
 * database builder leave it out.
 */
using Tavi.Content.Scenes;
using Tavi.Engine;
using Tavi.MasterData;
using Tavi.Puzzle;

namespace Tavi.Content.Tables;

/// <summary>All tables and texts as they are written in the content folder.</summary>
sealed class TableSet
{
    static readonly TableLayout[] Layouts =
        [.. MasterTables.Parameters.Concat(MasterTables.BuildInParameters)
            .Where(static type => type != typeof(DatabaseProperty)).Select(TableLayout.Of)];

    readonly string content;
    /// <summary>
    /// Null marks a table that is being read just now. If A repeats rows for each value of B and B
    /// does so for A, reading A starts B, which asks for A again, finds null and throws instead of
    /// going round forever.
    /// </summary>
    readonly Dictionary<string, List<SourceRow>?> tables = [];

    public TableSet(string content)
    {
        this.content = content;
        foreach (var layout in Layouts)
            Read(layout);
        // The name must match to the letter, ending included; any other file in the folder is told
        // as a mistake.
        foreach (var file in Files.In(Path.Combine(content, "Tables"))
            .Where(static file => Layouts.All(layout => file != $"{layout.Name}.table")))
            Mistakes.Add(new Mistake($"Tables/{file}", 1, "MasterTables has no such table"
                + ContentTypes.Closest(Path.GetFileNameWithoutExtension(file), Layouts.Select(static layout => layout.Name))));
        foreach (var file in Files.In(Path.Combine(content, "Texts"), ".text"))
            (file.StartsWith("BuildIn/", StringComparison.Ordinal) ? BuildInTexts : Texts).Add(
                ($"Texts/{file}", [.. TextSource.Read($"Texts/{file}", File.ReadAllText(Path.Combine(content, "Texts", file)), Mistakes)]));
        foreach (var file in Files.In(Path.Combine(content, Lesson.Folder), Lesson.Extension).Select(static file => Lesson.Folder + file))
            Texts.Add((file, [.. TextSource.ReadLesson(file, File.ReadAllText(Path.Combine(content, file)), Mistakes)]));
        Scenes = new SceneSet(content, this);
        // The copy carries the scene's file, so that a value that cannot be parsed is told there
        // and not in a table's file.
        Add<CutInPerformDataBase.PerformData>(
            Scenes.Scenes.SelectMany(static scene => scene.Scene.CutIns.Select(row => row with { File = scene.File })));
        // Ids that differ only in upper and lower case count as the same. The first one stays, and
        // build-in texts come first, so they win over the others. This has to wait until the
        // scenes are read.
        var known = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        foreach (var (file, rows) in BuildInTexts.Concat(Texts))
            foreach (var row in rows)
                if (row.Words[nameof(MasterData.Texts.TextID)] is var id && !known.TryAdd(id, $"content/{file}:{row.Line}"))
                    Refuse(file, row, $"{id} stands in {known[id]} already; give it another id");
    }

    public List<Mistake> Mistakes { get; } = [];

    /// <summary>Texts that are needed before anything has been downloaded, by file.</summary>
    public List<(string File, List<SourceRow> Rows)> BuildInTexts { get; } = [];

    public List<(string File, List<SourceRow> Rows)> Texts { get; } = [];

    /// <summary>The scenes; what is said in them stands among the texts.</summary>
    public SceneSet Scenes { get; }

    public static string FileOf(TableLayout layout) => $"Tables/{layout.Name}.table";

    public IReadOnlyList<SourceRow> Rows(TableLayout layout) => Read(layout);

    /// <summary>The sound rows of a table, as the game reads them.</summary>
    public IEnumerable<T> Records<T>() => Read(TableLayout.Of(typeof(T))).Select(static row => row.Record).OfType<T>();

    List<SourceRow> Read(TableLayout layout)
    {
        if (tables.TryGetValue(layout.Name, out var known))
            return known ?? throw new FormatException($"{layout.Name} is made from a table that is made from {layout.Name}");
        tables[layout.Name] = null;
        var file = Path.Combine(content, FileOf(layout));
        // A table without a file is simply empty. ValuesOf may lead back into Read for another
        // table, so the order in which tables are asked for does not matter.
        var rows = File.Exists(file) ? TableSource.Read(layout, FileOf(layout), File.ReadAllText(file), ValuesOf, Mistakes) : [];
        foreach (var row in rows)
            Make(layout, row);
        // Has to follow Make, which would otherwise fill the Record that Refuse clears. The first
        // row with a key stays and later ones are refused; a missing key counts as an empty one.
        // Unlike text ids, keys that differ in case are different.
        var keys = new HashSet<string>();
        foreach (var row in rows)
            if (row.Words.GetValueOrDefault(layout.Key.Name, "") is var key && !keys.Add(key))
                Refuse(FileOf(layout), row, $"there are two rows with the {layout.Key.Name} \"{key}\"; give one of them another");
        return tables[layout.Name] = rows;
    }

    /// <summary>
    /// Goes on after a wrong value, so that all mistakes of a row are told at once. With one wrong
    /// value among five columns only four are gathered, and Record is not set.
    /// </summary>
    void Make(TableLayout layout, SourceRow row)
    {
        var values = new List<object>();
        foreach (var column in layout.Columns)
            try
            {
                values.Add(column.Parse(row.Words.GetValueOrDefault(column.Name, "")));
            }
            catch (FormatException wrong)
            {
                // Several rows may have it from one line.
                var mistake = new Mistake(row.File ?? FileOf(layout), row.LineOf(column.Name), wrong.Message);
                if (!Mistakes.Contains(mistake))
                    Mistakes.Add(mistake);
            }
        if (values.Count == layout.Columns.Count)
            row.Record = layout.Make([.. values]);
    }

    /// <summary>Rows that a scene makes.</summary>
    void Add<T>(IEnumerable<SourceRow> rows)
    {
        var layout = TableLayout.Of(typeof(T));
        foreach (var row in rows)
        {
            Make(layout, row);
            // Read gives the kept list itself, so the row shows up in Rows and Records from now
            // on. Its own loop over Make is long past, hence the call above.
            Read(layout).Add(row);
        }
    }

    /// <summary>Tells why a row cannot stand in the database, and leaves it out.</summary>
    void Refuse(string file, SourceRow row, string reason)
    {
        Mistakes.Add(new Mistake(file, row.Line, reason));
        row.Record = null;
    }

    IEnumerable<string> ValuesOf(string table, string column)
    {
        var layout = Layouts.FirstOrDefault(layout => layout.Name == table)
            ?? throw new FormatException(
                $"there is no table \"{table}\"{ContentTypes.Closest(table, Layouts.Select(static layout => layout.Name))}");
        return Read(layout).Select(row => row.Words.GetValueOrDefault(column, ""));
    }
}
