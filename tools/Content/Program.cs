using System.Diagnostics;
using Tavi.Content;
using Tavi.Content.Sounds;

var project = FindProject();
switch (args)
{
    case ["build"]:
        var watch = Stopwatch.StartNew();
        var mistakes = new ContentBuilder(project, Path.Combine(project, "out", "content"), Console.WriteLine).Build();
        foreach (var mistake in mistakes)
            Console.Error.WriteLine($"content/{mistake}");
        Console.WriteLine($"Content built in {watch.Elapsed.TotalSeconds:0.0} s");
        return mistakes.Count == 0 ? 0 : 1;
    case ["sounds", var output, .. var rest] when rest.Length <= 1:
        return SoundBuilder.Build(Path.Combine(project, "content"), output, Console.WriteLine, rest.FirstOrDefault()).Count == 0 ? 0 : 1;
    default:
        Console.Error.WriteLine("""
            build                        makes all content, into out/content
            sounds OUTPUT [FONT.sf2]     makes the sounds alone, on wish with the instruments of a sound font
            """);
        return 2;
}

// The folder that holds "content", here or above: the tool is called from anywhere within the project.
static string FindProject()
{
    for (var folder = new DirectoryInfo(Environment.CurrentDirectory); folder is not null; folder = folder.Parent)
        if (File.Exists(Path.Combine(folder.FullName, "Tavi.slnx")))
            return folder.FullName;
    throw new InvalidOperationException("Call this from within the project's folder.");
}
