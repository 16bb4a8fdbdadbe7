/*
 * Reads the content into a TableSet and adds what is wrong between the tables to the set's own
 * list of mistakes. A Checker follows the references of each row and checks the spelling of the
 * texts; GameRules then looks at the whole, but only if reading went without a mistake. The
 * Checker must be made before anything is reported, because it notes at its start which files
 * already have mistakes.
 */
using Tavi.Engine;
using Tavi.MasterData;

namespace Tavi.Content.Tables;

/// <summary>Proves that the tables fit together: everything that one names exists, and what the game takes for granted is there.</summary>
public static class TableCheck
{
    /// <summary>All mistakes, with file, line and the mend.</summary>
    public static IReadOnlyList<Mistake> Run(string contentFolder)
    {
        var set = new TableSet(contentFolder);
        // Taken before the checks add to the same list, so a broken reference found below does not
        // keep GameRules from running.
        var isRead = set.Mistakes.Count == 0;
        var check = new Checker(set);
        foreach (var layout in MasterTables.Parameters.Concat(MasterTables.BuildInParameters)
            .Where(static type => type != typeof(DatabaseProperty)).Select(TableLayout.Of))
            check.Table(layout);
        check.TextFiles();
        // They speak of all tables together.
        if (isRead)
            new GameRules(contentFolder, set, check.Report).Run();
        return [.. set.Mistakes.OrderBy(static mistake => mistake.File, StringComparer.Ordinal).ThenBy(static mistake => mistake.Line)];
    }

    sealed class Checker(TableSet set)
    {
        /// <summary>
        /// The words in a column, by record type and column name, gathered when a reference first
        /// asks for them.
        /// </summary>
        readonly Dictionary<(Type, string), HashSet<string>> values = [];

        /// <summary>What lacks a row only because that could not be read.</summary>
        readonly HashSet<string> unread = [.. set.Mistakes.Select(static mistake => mistake.File)];

        /// <summary>Tells a mistake about a row, or about a table that lacks one.</summary>
        public void Report(TableLayout layout, SourceRow? row, string text) => Report(layout, row?.Line ?? 1, text);

        /// <summary>
        /// Rows repeated by one "each" line share their line number and would tell the same mistake
        /// many times; it is kept once.
        /// </summary>
        void Report(TableLayout layout, int line, string text)
        {
            var mistake = new Mistake(TableSet.FileOf(layout), line, text);
            if (!set.Mistakes.Contains(mistake))
                set.Mistakes.Add(mistake);
        }

        public void Table(TableLayout layout)
        {
            foreach (var row in set.Rows(layout))
                foreach (var column in layout.Columns)
                    if (column.Reference is { } reference)
                        References(layout, row, column, reference);
        }

        public void TextFiles()
        {
            foreach (var (file, rows) in set.BuildInTexts.Concat(set.Texts))
                foreach (var row in rows)
                    if (row.Record is Texts text)
                        set.Mistakes.AddRange(Spelling.Check(text).Select(slip => new Mistake(file, row.Line, slip)));
        }

        /// <summary>
        /// A list such as "[a b/3]" names "a" and "b": the brackets go, and only what stands before
        /// a slash is looked up. In a column of another kind the whole word is one name, and an
        /// empty word names nothing, which is a mistake only where the reference is needed.
        /// </summary>
        void References(TableLayout layout, SourceRow row, TableColumn column, ReferenceAttribute reference)
        {
            var word = row.Words.GetValueOrDefault(column.Name, "");
            string[] named = column.Kind == typeof(string[])
                ? word.Trim('[', ']').Split([' ', '\n'], StringSplitOptions.RemoveEmptyEntries)
                : word.Length == 0 ? [] : [word];
            if (named.Length == 0 && reference.Needed)
                Report(layout, row.LineOf(column.Name), $"{column.Name} must not be empty");
            var target = TableLayout.Of(reference.Target);
            // A target file with mistakes of its own may lack rows for that reason alone, so its
            // references are not judged. A table that refers to itself is checked even then.
            if (target != layout && unread.Contains(TableSet.FileOf(target)))
                return;
            var targetColumn = reference.Column is { } property ? target.Columns.First(one => one.Property == property) : target.Key;
            foreach (var name in named.Select(static name => name.Split('/')[0]))
                if (ValuesOf(target, targetColumn) is var known && !known.Contains(name))
                    Report(layout, row.LineOf(column.Name), reference is TextAttribute
                        ? $"{column.Name}: there is no text \"{name}\"{ContentTypes.Closest(name, known)}; texts stand in content/Texts"
                        : $"{column.Name}: {target.Name} has no {targetColumn.Name} \"{name}\"{ContentTypes.Closest(name, known)}");
        }

        HashSet<string> ValuesOf(TableLayout layout, TableColumn column)
        {
            if (!values.TryGetValue((layout.Record, column.Name), out var known))
            {
                var rows = layout.Record == typeof(Texts)
                    ? set.BuildInTexts.Concat(set.Texts).SelectMany(static file => file.Rows)
                    : set.Rows(layout);
                // Taken from the written words and not from Record, so a row that was refused
                // still counts as there and its references bring no second mistake.
                values[(layout.Record, column.Name)] = known = [.. rows.Select(row => row.Words.GetValueOrDefault(column.Name, ""))];
            }
            return known;
        }
    }
}
