/*
 * Runs the content tool from the command line: the arguments are matched against the patterns of
 * one switch, whose branch does the work and returns the exit code. That is 0 for success, 1 for
 * mistakes or a drawing that failed, and 2 for arguments that fit no command. Mistakes go to
 * standard error through Tell. The commands "build" and "check" share the mark file, by which
 * "check" knows what a build has just told.
 */
using System.Diagnostics;
using System.Globalization;
using Tavi.Content;
using Tavi.Content.Pictures;
using Tavi.Content.Sounds;

var project = FindProject();
var built = Path.Combine(project, "out", "content");
var sources = new SourceFiles(project);
var mark = Path.Combine(built, ".built");
switch (args)
{
    case ["build"]:
        var watch = Stopwatch.StartNew();
        var mistakes = sources.Find(new ContentBuilder(project, built, Console.WriteLine).Build());
        // Only the builder's mistakes decide the exit code; the warnings that may replace them in
        // the list below do not change it.
        var isBuilt = Tell(mistakes, "error");
        // What the game can do without is told as well, by each build until it is mended.
        if (isBuilt)
            Tell(mistakes = AllChecks.Run(project, built), "warning");
        Console.WriteLine($"Content built in {watch.Elapsed.TotalSeconds:0.0} s");
        // "check" reads this back: the ticks up to the first line break, then the mistakes as one
        // string to compare, so both places must keep the same form.
        File.WriteAllText(mark, $"{DateTime.UtcNow.Ticks}\n{string.Join('\n', mistakes)}");
        // By its file time the mark is now older than its sources, so a comparison of times does
        // not take the content for finished. The ticks inside keep the real moment.
        if (mistakes.Count > 0)
            File.SetLastWriteTimeUtc(mark, DateTime.UnixEpoch);
        return isBuilt ? 0 : 1;
    case ["check"]:
        // The variable is the one declared under "build", as all cases share a scope. The further
        // checks read the built content and so run only after a build without mistakes. The short
        // message replaces the list only if the mark holds the very same mistakes and is less than
        // a quarter of a minute, 15 seconds, old.
        mistakes = sources.Find(new ContentBuilder(project, built, static _ => { }).Build());
        if (mistakes.Count == 0)
            mistakes = AllChecks.Run(project, built);
        // "dotnet run" has just built the tool, and with it the content.
        if (mistakes.Count > 0 && File.Exists(mark) && File.ReadAllText(mark).Split('\n', 2) is [var told, var known]
            && known == string.Join('\n', mistakes)
            && DateTime.UtcNow.Ticks - long.Parse(told, CultureInfo.InvariantCulture) < TimeSpan.TicksPerMinute / 4)
            Console.Error.WriteLine($"{mistakes.Count} to mend: the build has just told them.");
        else
            Tell(mistakes);
        // Unlike in "build", what the further checks find makes the command fail, too.
        return mistakes.Count == 0 ? 0 : 1;
    case ["show", var path, .. var rest]:
        var (file, problem) = TemplateShow.Draw(
            built, Path.Combine(project, "out", "show"), path, rest.FirstOrDefault(), TemplateShow.Times(rest.Skip(1)));
        Console.WriteLine(file ?? problem);
        return file is null ? 1 : 0;
    case ["pictures" or "drawings", var what]:
        // The folder becomes a flat file name: "Adventure/Hud/" gives "Adventure-Hud.png".
        var sheet = Path.Combine(project, "out", "show", what.Trim('/').Replace('/', '-') + ".png");
        var pictures = new PictureBuilder(Path.Combine(project, "content"), built,
            Path.Combine(project, "out", "drawn"), Path.Combine(project, "tools", "Content", "drawing"));
        var isDrawn = Tell(sources.Find(args[0] == "pictures" ? pictures.DrawSheet(what, sheet) : pictures.DrawReadyOnes(what, sheet)));
        Console.WriteLine(sheet);
        return isDrawn ? 0 : 1;
    case ["release", var folder]:
        ReleaseFolder.Fill(built, Path.Combine(project, "out", "packs"), folder);
        return 0;
    // With more than one argument after the output this does not match, and the help is shown
    // instead.
    case ["sounds", var output, .. var rest] when rest.Length <= 1:
        return SoundBuilder.Build(Path.Combine(project, "content"), output, Console.WriteLine, rest.FirstOrDefault()).Count == 0 ? 0 : 1;
    default:
        Console.Error.WriteLine("""
            build                        makes all content, into out/content
            check                        builds, reads all of it and tells every mistake with its file and line
            show PATH [STATE [TIME …]]   draws a template into out/show, at moments of a state
            pictures FOLDER              draws all pictures of a folder side by side into out/show
            drawings WORD                draws the ready drawings of that name, or the numbered parts of one
            release FOLDER               lays the built content into the folder of a published game
            sounds OUTPUT [FONT.sf2]     makes the sounds alone, on wish with the instruments of a sound font
            """);
        return 2;
}

// With a kind they are written as builds expect it.
bool Tell(IReadOnlyList<Mistake> mistakes, string? kind = null)
{
    foreach (var mistake in mistakes)
        Console.Error.WriteLine(kind is null ? $"{mistake}" : $"{mistake.File}({mistake.Line}): {kind} : {mistake.Text}");
    return mistakes.Count == 0;
}

// The folder that holds "content", here or above: the tool is called from anywhere within the project.
static string FindProject()
{
    // The nearest folder upwards with Tavi.slnx wins; above the root Parent is null, which ends
    // the search.
    for (var folder = new DirectoryInfo(Environment.CurrentDirectory); folder is not null; folder = folder.Parent)
        if (File.Exists(Path.Combine(folder.FullName, "Tavi.slnx")))
            return folder.FullName;
    throw new InvalidOperationException("Call this from within the project's folder.");
}
