/*
 * Collects known names from the tables and the built sounds, then holds against them what refers
 * to them by mere text or number: string literals in compiled methods, integer constants, and
 * settings in built templates. Words are judged only if they have the shape of an identifier, so
 * the patterns at the end decide what is checked at all.
 */
using System.Reflection;
using System.Text.RegularExpressions;
using Tavi.Content.Tables;
using Tavi.Engine;
using Tavi.MasterData;
using Tavi.Puzzle;

namespace Tavi.Content;

/// <summary>
/// Proves that the texts, sounds, tuning values, missions and steps of the story exist that code names, and the texts and missions of
/// templates.
/// </summary>
static partial class CodeCheck
{
    public static IEnumerable<Mistake> Run(string content, string built, Assembly code)
    {
        var tables = new TableSet(content);
        var texts = tables.BuildInTexts.Concat(tables.Texts).SelectMany(static file => file.Rows)
            .Select(static row => row.Words[nameof(Texts.TextID)]).ToHashSet();
        var missions = tables.Records<ScenarioDataBase.ScenarioItem>().Select(static row => row.ID).ToHashSet();
        var steps = tables.Records<ScenarioProgressDataBase.ProgressData>().Select(static row => row.Value).ToHashSet();
        (string Name, Regex Looks, HashSet<string> Known)[] kinds =
        [
            ("text", TextID(), texts),
            ("sound", SoundID(), [.. Files.In(built, ".wav", ".ogg").Select(static file => Path.GetFileNameWithoutExtension(file)!)]),
            ("mission", MissionID(), missions),
            ("tuning value", ValueID(), [.. tables.Records<VariableData>().Select(static row => row.ID),
                .. tables.Records<BuildInVariableData>().Select(static row => row.ID)])
        ];
        (string Name, Regex Looks, HashSet<string> Known)[] settings =
            [("text", TextSetting(), texts), ("mission", MissionSetting(), missions)];
        // Fields and methods, which Of yields too, are dropped here. An identifier put together at
        // run time is seen only in its pieces, and judged only where a piece alone fits a pattern.
        foreach (var method in CodeWords.Methods(code))
            foreach (var word in CodeWords.Of(method).OfType<string>())
                foreach (var (name, looks, known) in kinds)
                    if (looks.IsMatch(word) && !known.Contains(word))
                        yield return Tell(method, $"there is no {name} \"{word}\"{ContentTypes.Closest(word, known)}");
        // Constants stand in a method's code as bare numbers, which CodeWords passes over, so they
        // are read from their fields, enum members included. Both limits are exclusive: 10_001_001
        // must be a step of the story, 10_001_000 need not be.
        foreach (var field in code.GetTypes().SelectMany(static type => type.GetFields(CodeWords.Own)))
            if (field.IsLiteral && field.GetRawConstantValue() is int step and > 10_001_000 and < 10_200_000 && !steps.Contains(step))
                yield return Tell(field, $"{field.Name}: the story has no step {step}");
        foreach (var name in PuzzleResourceDefine.TemplateFileName.Values)
            if (!File.Exists(Path.Combine(built, $"{name}.tpl")))
                yield return new Mistake($"{nameof(PuzzleResourceDefine)}.cs", 1, $"there is no template \"{name}\"");
        // Index counts lines from 0 and mistakes count them from 1. One line may hold several
        // settings, and each is judged.
        foreach (var file in Files.In(built, ".tpl"))
            foreach (var (line, words) in File.ReadLines(Path.Combine(built, file)).Index())
                foreach (var (name, looks, known) in settings)
                    foreach (var id in looks.Matches(words).Select(static setting => setting.Groups[1].Value)
                        .Where(id => !known.Contains(id)))
                        yield return new Mistake(file, line + 1, $"there is no {name} \"{id}\"{ContentTypes.Closest(id, known)}");
    }

    /// <summary>
    /// Code of a lambda or routine may lie in a nested type, so the outermost class gives the file
    /// name. The line is 1 because reflection tells none.
    /// </summary>
    static Mistake Tell(MemberInfo member, string text) => new($"{CodeWords.ClassOf(member).Name}.cs", 1, text);

    /// <summary>
    /// Anchored at both ends: BT0012 and UT0012_AB fit, a sentence that mentions BT0012 does not.
    /// </summary>
    [GeneratedRegex(@"^[BU]T\d{4}(_[A-Z]+)?$")]
    private static partial Regex TextID();

    [GeneratedRegex(@"^(SE|BGM)_\w*V\d{3}$")]
    private static partial Regex SoundID();

    [GeneratedRegex(@"^SI_\w+\d$")]
    private static partial Regex MissionID();

    [GeneratedRegex("^VARIABLE_[A-Z0-9_]*[A-Z0-9]$")]
    private static partial Regex ValueID();

    /// <summary>
    /// The opening quote is optional and stays out of the group, so textID="BT0012" and
    /// textID=BT0012 both give BT0012.
    /// </summary>
    [GeneratedRegex(@"\b(?:textID|titleID)=""?([\w.-]+)")]
    private static partial Regex TextSetting();

    [GeneratedRegex(@"\bScenarioID=""?([\w.-]+)")]
    private static partial Regex MissionSetting();
}
