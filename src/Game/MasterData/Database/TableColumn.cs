/*
 * Turns one constructor parameter of a record into a column and converts its values between three
 * forms: the database cell, the record's property and text typed by a person. The constructor
 * settles the SQL type once, and Read chooses its conversion by it. TableLayout builds the columns
 * in parameter order and calls Read through SqliteFile.Query and Write through ValuesOf, so the
 * two must stay each other's inverse. Parse is a separate way in with a list syntax of its own.
 * Nothing changes after construction, which lets the cached layouts share their columns.
 */
using System.Globalization;
using System.Reflection;
using Microsoft.Data.Sqlite;
using Tavi.Framework;

namespace Tavi.MasterData;

/// <summary>
/// One column: what it is called, and how its values stand in the table, in the record and in the text they are written in.
/// </summary>
public sealed class TableColumn
{
    /// <summary>
    /// Whole seconds only, so Write drops fractions. Write formats a time as it stands while Read
    /// takes the text as UTC, so a record's times must already be UTC.
    /// </summary>
    const string TimeFormat = "yyyy-MM-dd HH:mm:ss";
    readonly WordsAttribute? words;

    internal TableColumn(ParameterInfo parameter)
    {
        // Name goes into the SQL and Property finds the value in the record, as with OpenTime and
        // OpenTimeMinute; Table.Where expects the latter.
        Name = parameter.GetCustomAttribute<ColumnAttribute>()?.Name ?? parameter.Name!;
        Property = parameter.Name!;
        Kind = parameter.ParameterType;
        Reference = parameter.GetCustomAttribute<ReferenceAttribute>();
        words = parameter.GetCustomAttribute<WordsAttribute>();
        // The words test stands in the first arm because an enumeration with words would otherwise
        // become an integer column. An unsupported type fails here, while the layout is built and
        // before any statement runs.
        SqlType = Kind switch
        {
            _ when Kind == typeof(string) || Kind == typeof(string[]) || words is not null => "varchar",
            _ when Kind == typeof(int) || Kind == typeof(bool) || Kind.IsEnum => "integer",
            _ when Kind == typeof(long) => "bigint",
            _ when Kind == typeof(float) || Kind == typeof(double) => "float",
            _ when Kind == typeof(DateTime) => "datetime",
            _ => throw new NotSupportedException($"A table cannot hold the {Kind.Name} {Name}.")
        };
    }

    public string Name { get; }

    /// <summary>The name in the record.</summary>
    public string Property { get; }

    public Type Kind { get; }

    public string SqlType { get; }

    public ReferenceAttribute? Reference { get; }

    bool IsFlags => Kind.IsDefined(typeof(FlagsAttribute));

    /// <summary>The value for the record. What is null reads as empty.</summary>
    internal object Read(SqliteDataReader reader, int index)
    {
        // Other kinds get their default: 0, false, the earliest time or the member of value 0, and
        // not the Otherwise of the words.
        if (reader.IsDBNull(index))
            return Kind == typeof(string) ? "" : Kind == typeof(string[]) ? Array.Empty<string>() : Activator.CreateInstance(Kind)!;
        if (SqlType is "varchar")
            return FromText(reader.GetString(index));
        return SqlType switch
        {
            "float" => Kind == typeof(float) ? reader.GetFloat(index) : (object)reader.GetDouble(index),
            "bigint" => reader.GetInt64(index),
            "datetime" => DateTime.ParseExact(reader.GetString(index), TimeFormat,
                CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal),
            _ when Kind == typeof(bool) => reader.GetInt64(index) != 0,
            _ when Kind.IsEnum => Enum.ToObject(Kind, reader.GetInt32(index)),
            _ => reader.GetInt32(index)
        };
    }

    /// <summary>The value of a record as the table holds it.</summary>
    internal object Write(object? value) => value switch
    {
        null => DBNull.Value,
        string[] list => string.Concat(list.Select(static item => $"[{item}]")),
        bool yes => yes ? 1 : 0,
        DateTime time => time.ToString(TimeFormat, CultureInfo.InvariantCulture),
        Enum member when words is { Words.Length: 0 } => member.ToString(),
        Enum member when words is not null => ToWords(Convert.ToInt32(member, CultureInfo.InvariantCulture)),
        Enum member => Convert.ToInt32(member, CultureInfo.InvariantCulture),
        _ => value
    };

    /// <summary>Reads what a person has written: numbers, yes and no, the names of members, lists in brackets.</summary>
    /// <exception cref="FormatException">Such a value does not belong here.</exception>
    public object Parse(string text)
    {
        if (Kind == typeof(string))
            return text;
        // Items are parted by spaces or line breaks, "[a b]", whereas Write stores the same list
        // as "[a][b]".
        if (Kind == typeof(string[]))
            return text.Length == 0 ? [] : text is ['[', .., ']']
                ? text[1..^1].Split([' ', '\n'], StringSplitOptions.RemoveEmptyEntries)
                : throw new FormatException($"{Name} is a list: [first second]");
        if (text.Length == 0)
            return Activator.CreateInstance(Kind)!;
        if (Kind == typeof(bool))
            return text switch { "yes" => true, "no" => false, _ => throw new FormatException($"{Name} is yes or no, not \"{text}\"") };
        // TryParse joins flags at commas, so "Year|Month" becomes 3. It would also take bare
        // numbers that no member has, hence the refusal of a leading digit.
        if (Kind.IsEnum)
            return Enum.TryParse(Kind, text.Replace('|', ','), out var member) && !char.IsAsciiDigit(text[0])
                ? member
                : throw new FormatException($"{Name} is one of {string.Join(", ", Enum.GetNames(Kind))}, not \"{text}\""
                    + ContentTypes.Closest(text, Enum.GetNames(Kind)));
        // A number too large for its type, such as 3000000000 for an int, ends in the same
        // FormatException as a misspelt one.
        try
        {
            return Kind == typeof(DateTime)
                ? DateTime.ParseExact(text, TimeFormat, CultureInfo.InvariantCulture)
                : Convert.ChangeType(text, Kind, CultureInfo.InvariantCulture);
        }
        catch (Exception wrong) when (wrong is FormatException or OverflowException)
        {
            throw new FormatException(
                $"{Name} is {(Kind == typeof(DateTime) ? $"a time such as \"2030-01-31 12:00:00\"" : "a number")}, not \"{text}\"");
        }
    }

    object FromText(string text)
    {
        if (words is null)
            return Kind == typeof(string) ? text : StaticFunctions.GetIDForChunk(text, '[', ']').ToArray();
        // IsDefined comes first because Enum.Parse throws on an unknown name; such a name becomes
        // Otherwise.
        if (words.Words.Length == 0)
            return Enum.IsDefined(Kind, text) ? Enum.Parse(Kind, text) : Enum.ToObject(Kind, words.Otherwise);
        // A word's place is the member's value: with "A", "B" the text "B" gives 1. Words must
        // therefore follow the values from 0 without gaps.
        if (!IsFlags)
            return Enum.ToObject(Kind, Array.IndexOf(words.Words, text) is >= 0 and var index ? index : words.Otherwise);
        // Here a word's place is its bit: with "A", "B", "C" the text "[A][C]" gives 1 + 4 = 5.
        // Unknown words are skipped, and Otherwise plays no part.
        var flags = 0;
        foreach (var word in StaticFunctions.GetIDForChunk(text, '[', ']'))
            if (Array.IndexOf(words.Words, word) is >= 0 and var bit)
                flags |= 1 << bit;
        return Enum.ToObject(Kind, flags);
    }

    /// <summary>
    /// The way back: flags of 5 give "[A][C]", and a plain value beyond the words gives an empty
    /// text.
    /// </summary>
    string ToWords(int value) => IsFlags
        ? string.Concat(words!.Words.Where((_, bit) => (value >> bit & 1) != 0).Select(static word => $"[{word}]"))
        : words!.Words.ElementAtOrDefault(value) ?? "";
}
