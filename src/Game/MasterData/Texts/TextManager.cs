using System.Globalization;
using System.Text.RegularExpressions;
using Tavi.Framework;
using Tavi.Storage;

namespace Tavi.MasterData;

/// <summary>
/// Every text that the player reads, by its id and in the player's language. A few came with the program; the others are there once the
/// downloaded texts are open.
/// </summary>
public sealed partial class TextManager : Singleton<TextManager>
{
    public const string DefaultText = "Not Find Text";

    readonly Dictionary<string, Texts?> cache = [];

    static LanguageType SelectLang => ParameterManager.Instance.GetLanguage();

    /// <summary>Forgets what was read: the texts' files may be others now.</summary>
    public void LoadBuildInText()
    {
        cache.Clear();
        if (SqliteProvider.Instance.BuildInTextRepository.Driver is { } texts)
            foreach (var row in texts.Table<Texts>())
                cache[row.TextID] = row;
    }

    public string GetText(string textID)
    {
        // Before the first texts are open nobody sees any.
        if (!TryGetText(textID, out var text) && cache.Count > 0)
            Log.Error($"There is no text {textID}");
        return text;
    }

    /// <summary>False with <see cref="DefaultText"/> for an id that has no text.</summary>
    public bool TryGetText(string textID, out string text)
    {
        if (!cache.TryGetValue(textID, out var row) && SqliteProvider.Instance.TextRepository.Driver is { } texts)
            cache[textID] = row = Find(texts, textID);
        text = row is null ? DefaultText : ConvertText(row);
        return row is not null;
    }

    /// <summary>Whether a text of that id came with the program.</summary>
    public bool HasBuildInText(string textID) => cache.GetValueOrDefault(textID) is not null;

    /// <summary>The text with {0}, {1} … filled in. Any other brace stays as it stands.</summary>
    public string GetText(string textID, params ReadOnlySpan<object?> args) => Fill(GetText(textID), args);

    public static string Fill(string text, params ReadOnlySpan<object?> args)
    {
        if (args.Length == 0 || !text.Contains('{'))
            return text;
        var values = args.ToArray();
        return Place().Replace(text, match =>
            int.Parse(match.Groups[1].ValueSpan) is var index && index < values.Length ? values[index]?.ToString() ?? "" : match.Value);
    }

    /// <summary>So many minutes; from an hour on in hours, with two decimals at most.</summary>
    public string GetDuration(int minutes) => minutes < 60
        ? GetText("REWARD_MINUTES", minutes)
        : GetText("UT0156", (minutes * 100L / 60 / 100m).ToString("0.##", CultureInfo.InvariantCulture));

    public static string ConvertText(Texts row) => (SelectLang == LanguageType.en_us ? row.EnUs : row.JaJp) ?? "";

    static Texts? Find(SqliteFile texts, string textID)
    {
        var (upper, lower) = Texts.StringToUperAndLower(textID);
        foreach (var row in texts.Table<Texts>().Where(nameof(Texts.TextUpperID), upper))
            if (row.TextDownerID == lower)
                return row;
        return null;
    }

    [GeneratedRegex(@"\{(\d)\}")]
    private static partial Regex Place();
}
