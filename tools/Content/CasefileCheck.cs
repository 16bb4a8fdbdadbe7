/*
 * Works out with which casefile each picture, data file and template is downloaded, then compares
 * that with where the story uses it. The numbers start at the pictures and pass on to the files
 * that name them. Two tests read them: one for numbered scripts, one for the area in the first
 * step of each casefile. Mistakes come out while the caller enumerates.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Tavi.Download;
using Tavi.Engine;
using Tavi.MasterData;

namespace Tavi.Content;

/// <summary>Finds scenes that need a picture which is downloaded only when a later casefile begins.</summary>
static partial class CasefileCheck
{
    /// <param name="steps">The story's, with their lines.</param>
    public static IEnumerable<Mistake> Run(string built, IEnumerable<(ScenarioProgressDataBase.ProgressData Step, int Line)> steps)
    {
        // Scripts name pictures, places and people by their last names.
        var later = new Dictionary<string, int>();
        // Each picture is entered by its path and by its last name, because a word that Names
        // finds may hold slashes. Pictures without a casefile above 0 stay out and are looked up
        // as 0.
        foreach (var picture in SpriteIndex.Read(File.ReadAllText(Path.Combine(built, SpriteIndex.File))))
            if (ContentPacks.CasefileOf(picture.Path) is > 0 and var casefile)
                later[picture.Path] = later[Path.GetFileName(picture.Path)] = casefile;
        // A file takes the highest casefile among the names in it. Ada_CD01.data is entered as
        // Ada, and a number already entered stays.
        foreach (var file in Files.In(built, ".data", ".tpl"))
            if (Find(file, later).Casefile is > 0 and var casefile)
                later.TryAdd(Path.GetFileNameWithoutExtension(file).Split("_CD")[0], casefile);
        // A script named S001_F002 has the number 2: a picture of casefile 3 is a mistake, told as
        // casefile 4, and one of casefile 2 passes. Scripts without such a number are skipped.
        foreach (var script in Files.In(built, ".lua"))
            if (Number().Match(script) is { Success: true } own
                && Find(script, later) is var (casefile, name) && casefile > int.Parse(own.Groups[1].Value, CultureInfo.InvariantCulture))
                yield return new Mistake(
                    script, 1, $"{name} is downloaded only with casefile {casefile + 1}: "
                        + $"put it into an earlier one in {nameof(ContentPacks)}");

        // Whoever puts a casefile off waits where it begins.
        foreach (var (first, line) in steps.OrderBy(static row => row.Step.Value).DistinctBy(static row => row.Step.Value / 100_000 % 100))
            if (later.TryGetValue(first.AreaID, out var casefile) && casefile >= first.Value / 100_000 % 100)
                yield return new Mistake(
                    "Tables/ScenarioProgressData.table", line,
                    $"{first.Key} is where players wait for its casefile, and {first.AreaID} comes only with that");

        (int Casefile, string Name) Find(string file, Dictionary<string, int> known) =>
            Names().Matches(File.ReadAllText(Path.Combine(built, file)))
            .Select(word => (known.GetValueOrDefault(word.Value), word.Value)).DefaultIfEmpty().Max();
    }

    [GeneratedRegex(@"S\d{3}_F(\d{3})")]
    private static partial Regex Number();

    [GeneratedRegex(@"[A-Za-z][\w/]*")]
    private static partial Regex Names();
}
