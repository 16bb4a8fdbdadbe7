using Tavi.Content.Pictures;
using Tavi.Content.Scenes;
using Tavi.Content.Tables;
using Tavi.MasterData;
using Tavi.Startup;

namespace Tavi.Content;

/// <summary>Everything that can be said about the built content before anybody plays, with the files in which people mend it.</summary>
static class AllChecks
{
    public static IReadOnlyList<Mistake> Run(string project, string built)
    {
        var content = Path.Combine(project, "content");
        // Only one world at a time: what needs one waits for its turn, and everything else is done meanwhile.
        var besides = Task.WhenAll(
            Task.Run(() => TableCheck.Run(content)),
            Task.Run<IReadOnlyList<Mistake>>(() => [.. CodeCheck.Run(content, built, typeof(GameAssets).Assembly)]),
            Task.Run<IReadOnlyList<Mistake>>(() => CheckNames(content, built)),
            Task.Run<IReadOnlyList<Mistake>>(() => [.. EdgeCheck.Run(built)]));
        Mistake[] mistakes = [.. new ContentChecker(built).Check(), .. new SceneCheck(content, built).Run()];
        return new SourceFiles(project).Find(mistakes.Concat(besides.GetAwaiter().GetResult().SelectMany(static found => found)));
    }

    static IReadOnlyList<Mistake> CheckNames(string content, string built)
    {
        var tables = new TableSet(content);
        var steps = tables.Rows(TableLayout.Of(typeof(ScenarioProgressDataBase.ProgressData)))
            .Where(static row => row.Record is not null)
            .Select(static row => ((ScenarioProgressDataBase.ProgressData)row.Record!, row.Line));
        return [.. NameCheck.Run(tables, built), .. CasefileCheck.Run(built, steps)];
    }
}
