using System.Globalization;
using System.Text.RegularExpressions;
using Tavi.Engine;
using Tavi.MasterData;

namespace Tavi.Content.Tables;

/// <summary>
/// Reads a table's file. Each line is a row, its words in the order that a line "columns …" gives; without one, a row begins with its key.
/// What <c>Name=value</c> says on a line of its own holds for all rows further in; "each …" repeats them with <c>#</c> for the item.
/// </summary>
sealed partial class TableSource : ContentReader
{
    readonly TableLayout layout;
    readonly Func<string, string, IEnumerable<string>> valuesOf;
    string[] columns;

    /// <param name="valuesOf">What stands in a column of another table.</param>
    TableSource(TableLayout layout, string file, Func<string, string, IEnumerable<string>> valuesOf, List<Mistake> mistakes)
        : base(file, mistakes) => (this.layout, this.valuesOf, columns) = (layout, valuesOf, [layout.Key.Name]);

    public List<SourceRow> Rows { get; } = [];

    public static List<SourceRow> Read(
        TableLayout layout, string file, string text, Func<string, string, IEnumerable<string>> valuesOf, List<Mistake> mistakes)
    {
        var source = new TableSource(layout, file, valuesOf, mistakes);
        source.Read(ContentText.Read(file, text, mistakes), [], "");
        return source.Rows;
    }

    void Read(IEnumerable<ContentLine> lines, Dictionary<string, (string Word, int Line)> shared, string item)
    {
        foreach (var line in lines)
            Try(line.Number, () => Read(line, shared, item));
    }

    void Read(ContentLine line, Dictionary<string, (string Word, int Line)> shared, string item)
    {
        switch (line.First)
        {
            case "columns":
                columns = [.. line.Words.Skip(1).Select(Known)];
                return;
            case "each":
                foreach (var one in line.Words.Skip(1).SelectMany(Items))
                    Read(line.Below, shared, one);
                return;
        }
        var words = new Dictionary<string, (string Word, int Line)>(shared);
        var isRow = !Add(line, words, item, isRow: true) || line.Below.Count == 0;
        if (!isRow)
        {
            Read(line.Below, words, item);
            return;
        }
        foreach (var more in line.Below)
            Add(more, words, item, isRow: false);
        AddRow(line.Number, words);
    }

    /// <summary>Takes the words of a line. True when all of them were named.</summary>
    bool Add(ContentLine line, Dictionary<string, (string Word, int Line)> words, string item, bool isRow)
    {
        var position = 0;
        foreach (var word in line.Words)
            if (ContentLine.TrySplit(word, out var name, out var value))
                words[Known(name)] = (Plain(value, item), line.Number);
            else if (!isRow)
                throw new FormatException($"line {line.Number} belongs to the row above, where every value has its name: Name={word}");
            else if (position < columns.Length)
                words[columns[position++]] = (Plain(word, item), line.Number);
            else
                throw new FormatException($"\"{word}\" has no column: the line \"columns …\" above gives only "
                    + (columns.Length == 1 ? "one" : $"{columns.Length}"));
        return position == 0;
    }

    void AddRow(int line, Dictionary<string, (string Word, int Line)> written)
    {
        var words = written.ToDictionary(static word => word.Key, static word => word.Value.Word);
        if (!words.ContainsKey(layout.Key.Name) && !layout.CountsKeys)
            words[layout.Key.Name] = (Rows.Count + 1).ToString(CultureInfo.InvariantCulture);
        // Values may be made from others of the same row.
        foreach (var (name, word) in words.ToArray())
            words[name] = Placeholder().Replace(word, match => match.Groups[1].Value == "row"
                ? (Rows.Count + 1).ToString(CultureInfo.InvariantCulture)
                : words.GetValueOrDefault(Known(match.Groups[1].Value), ""));
        // What is wrong with those has been written in the row itself.
        Rows.Add(new SourceRow(line, words)
        {
            Places = written.Where(static word => !Placeholder().IsMatch(word.Value.Word))
                .ToDictionary(static word => word.Key, static word => word.Value.Line)
        });
    }

    string Known(string name) => layout.Columns.Any(column => column.Name == name)
        ? name
        : throw new FormatException(
            $"{layout.Name} has no column \"{name}\"{ContentTypes.Closest(name, layout.Columns.Select(static column => column.Name))}");

    /// <summary>"-" stands for nothing, "#" for the item that is repeated, "###" for its number with three digits.</summary>
    static string Plain(string word, string item) => word == "-" ? ""
        : word[0] == '"' ? ContentText.Unquote(word)
        : item.Length == 0 ? word
        : Hashes().Replace(word, match => item.PadLeft(match.Length, '0'));

    /// <summary>"1..60", "ScenarioData.ID" or a word.</summary>
    IEnumerable<string> Items(string word)
    {
        if (Range().Match(word) is { Success: true } range)
        {
            var first = int.Parse(range.Groups[1].Value, CultureInfo.InvariantCulture);
            var step = range.Groups[3] is { Success: true, Value: var by } ? int.Parse(by, CultureInfo.InvariantCulture) : 1;
            return Enumerable.Range(0, (int.Parse(range.Groups[2].Value, CultureInfo.InvariantCulture) - first) / step + 1)
                .Select(number => (first + number * step).ToString(CultureInfo.InvariantCulture));
        }
        return word.Split('.') is [var table, var column]
            ? valuesOf(table, column).Where(static value => value.Length > 0).Distinct()
            : [word];
    }

    [GeneratedRegex(@"\{(\w+)\}")]
    private static partial Regex Placeholder();

    [GeneratedRegex("#+")]
    private static partial Regex Hashes();

    [GeneratedRegex(@"^(\d+)\.\.(\d+)(?:/([1-9]\d*))?$")]
    private static partial Regex Range();
}
