using System.Collections.Concurrent;
using System.Diagnostics;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Xml;
using Tavi.Download;
using Tavi.Engine;

namespace Tavi.Content.Pictures;

/// <summary>
/// Draws all pictures of the content folder and puts them on pages. A drawn picture is kept under the mark of what it was drawn from, so
/// that only what changed is drawn again.
/// </summary>
public sealed class PictureBuilder(string content, string output, string cache, string tools)
{
    /// <summary>Another one whenever the code of this tool is another.</summary>
    static readonly Guid OwnVersion = typeof(PictureBuilder).Module.ModuleVersionId;

    const int MoreRoom = 1000;

    readonly string packages = Path.Combine(tools, "node_modules");
    readonly List<Mistake> mistakes = [];

    public IReadOnlyList<Mistake> Build(Action<string> log)
    {
        var index = Path.Combine(output, SpriteIndex.File);
        var (stampFile, stamp) = (Path.Combine(cache, "sources.stamp"), StampSources());
        if (File.Exists(index) && File.Exists(stampFile) && File.ReadAllText(stampFile) == stamp)
            return [];
        var pictures = ReadAll();
        var files = pictures.ConvertAll(picture => (Picture: picture, File: CacheOf(picture)));
        var missing = files.Where(static item => !File.Exists(item.File)).DistinctBy(static item => item.File).ToList();
        Draw(missing);
        files.RemoveAll(static item => !File.Exists(item.File));

        var entries = new List<SpriteIndex.Entry>();
        foreach (var group in files.Where(static item => !item.Picture.StandsAlone)
            .GroupBy(static item => ContentPacks.PagesOf(item.Picture.Path)).OrderBy(static group => group.Key, StringComparer.Ordinal))
            entries.AddRange(WriteGroup(group.Key, [.. group]));
        var wanted = entries.Select(static entry => entry.Page + ".png").ToHashSet();
        foreach (var (picture, drawn) in files.Where(static item => item.Picture.StandsAlone))
        {
            var smaller = Path.ChangeExtension(drawn, ".jpg");
            var file = File.Exists(smaller) ? smaller : drawn;
            var page = "pages/" + picture.Path;
            var target = Path.Combine(output, page + Path.GetExtension(file));
            wanted.Add(page + Path.GetExtension(file));
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            if (!File.Exists(target) || File.GetLastWriteTimeUtc(target) != File.GetLastWriteTimeUtc(file))
                File.Copy(file, target, overwrite: true);
            var size = new PictureFile(File.ReadAllBytes(file));
            entries.Add(new SpriteIndex.Entry(picture.Path, page, new Rect(0, 0, size.Width, size.Height), picture.Pivot, picture.Border));
        }
        Files.WriteIfChanged(index, string.Join('\n', entries.Select(static entry => entry.ToString())));
        RemoveOldPages(wanted);
        // What is wrong is told again at the next build, until it is mended.
        if (mistakes.Count == 0)
            Files.WriteIfChanged(stampFile, stamp);
        log($"Pictures: {pictures.Count}, {missing.Count} drawn, {mistakes.Count} mistakes.");
        return mistakes;
    }

    /// <summary>Tells whether any source, or this builder itself, is another than before.</summary>
    string StampSources() =>
        Mark(output + OwnVersion + string.Join('\n', Files.In(content, ".svg", ".palette").Select(file => Path.Combine(content, file))
            .Append(Path.Combine(tools, "package-lock.json")).Append(Path.Combine(tools, "draw.mjs"))
            .Select(static file => new FileInfo(file))
            .Select(static file => $"{file.FullName} {file.Length} {file.LastWriteTimeUtc.Ticks}")));

    void RemoveOldPages(HashSet<string> wanted)
    {
        foreach (var file in Files.In(Path.Combine(output, "pages"), ".png", ".jpg")
            .Select(static file => "pages/" + file).Where(file => !wanted.Contains(file)).ToArray())
            File.Delete(Path.Combine(output, file));
    }

    /// <summary>Where a drawn picture is kept; beside one that stands alone may lie a smaller file of it.</summary>
    string CacheOf(Picture picture) => Path.Combine(cache, Mark(picture.StandsAlone ? picture.Svg + "alone" : picture.Svg) + ".png");

    /// <summary>Draws the pictures of a folder side by side with their names, for whoever makes them.</summary>
    /// <returns>What is wrong with them.</returns>
    public IReadOnlyList<Mistake> DrawSheet(string folder, string file) => DrawSheet(ReadAll(folder), file);

    /// <summary>
    /// Draws the ready drawings whose names hold a word, or, when it is the name of one, that one's parts with their numbers.
    /// </summary>
    public IReadOnlyList<Mistake> DrawReadyOnes(string word, string file)
    {
        var emojis = new EmojiDrawings(packages);
        var source = new PictureSource(content, new Palette(), emojis);
        return DrawSheet(emojis.CountParts(word) is var parts and > 0
            ? [.. Enumerable.Range(0, parts).Select(i => source.Make($"{i}", $"""
                <svg width="130" height="130">
                  <emoji name="{word}" size="130" opacity="0.15"/><emoji name="{word}" size="130" only="{i}"/>
                </svg>
                """, []))]
            : [.. emojis.Names.Where(name => name.Contains(word)).Select(name => source.Make(
                name, $"""<svg width="130" height="130"><emoji name="{name}" size="130"/></svg>""", []))], file);
    }

    IReadOnlyList<Mistake> DrawSheet(List<Picture> pictures, string file)
    {
        var files = pictures.ConvertAll(picture => (Picture: picture, File: CacheOf(picture)));
        Draw([.. files.Where(static item => !File.Exists(item.File)).DistinctBy(static item => item.File)]);
        Draw([(new Picture(
            "sheet", PictureSheet.Arrange([.. files.Where(static item => File.Exists(item.File))]), default, default, false), file)]);
        return mistakes;
    }

    List<Picture> ReadAll(string folder = "")
    {
        var palette = new Palette();
        foreach (var file in Files.In(content, ".palette"))
            palette.Add(file, File.ReadAllText(Path.Combine(content, file)), mistakes);
        var source = new PictureSource(content, palette, new EmojiDrawings(packages));
        var (pictures, ofColours) = (new List<Picture>(), mistakes.Count);
        // Those that begin with a line only serve others.
        foreach (var file in Files.In(content, ".svg")
            .Where(file => file.StartsWith(folder, StringComparison.OrdinalIgnoreCase) && Path.GetFileName(file)[0] != '_'))
            try
            {
                pictures.AddRange(source.Read(file));
            }
            catch (Exception wrong) when (wrong is FormatException or XmlException or ArgumentException or OverflowException)
            {
                mistakes.Add(
                    new Mistake(file, (wrong as XmlException)?.LineNumber ?? (wrong as PictureException)?.Line ?? 1, wrong.Message));
            }
        // What lacks a colour that could not be read is sound itself.
        if (ofColours > 0)
            mistakes.RemoveRange(ofColours, mistakes.Count - ofColours);
        return pictures;
    }

    /// <summary>Pages are written only when something on them has changed.</summary>
    List<SpriteIndex.Entry> WriteGroup(string group, List<(Picture Picture, string File)> drawn)
    {
        var mark = Mark(
            string.Join('\n', drawn.Select(static item => $"{item.Picture.Path} {item.Picture.Pivot} {item.Picture.Border} {item.File}"))
                + OwnVersion);
        var known = Path.Combine(cache, "pages", group + ".index");
        if (File.Exists(known) && File.ReadAllText(known).Split('\n', 2) is [var first, var rest]
            && first == mark && File.Exists(Path.Combine(output, "pages", group + "0.png")))
            return [.. SpriteIndex.Read(rest)];
        Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(output, "pages", group))!);
        var entries = Atlas.Write(group, drawn, output);
        Directory.CreateDirectory(Path.GetDirectoryName(known)!);
        File.WriteAllText(known, mark + "\n" + string.Join('\n', entries.Select(static entry => entry.ToString())));
        return entries;
    }

    /// <summary>
    /// Several processes draw side by side. One ends where something with a filter or an opacity lies wholly outside of its picture; then
    /// another draws that with more room around it, which is cut off again, and goes on with the rest.
    /// </summary>
    void Draw(List<(Picture Picture, string File)> missing)
    {
        if (missing.Count == 0)
            return;
        var work = new ConcurrentQueue<Job>(missing.Select(static item =>
            // Near the edge of the picture the library cuts off what is soft behind a mask.
            new Job(item.Picture, item.File, item.Picture.Svg.Contains("<mask", StringComparison.Ordinal) ? MoreRoom : 0)));
        var workers = Math.Clamp(missing.Count / 12, 1, Environment.ProcessorCount);
        Parallel.For(0, workers, new ParallelOptions { MaxDegreeOfParallelism = workers }, _ =>
        {
            while (!work.IsEmpty)
                DrawUntilOneFails(work);
        });
    }

    /// <param name="Room">Pixels around the picture while it is drawn.</param>
    sealed record Job(Picture Picture, string File, int Room);

    void DrawUntilOneFails(ConcurrentQueue<Job> work)
    {
        using var node = Process.Start(new ProcessStartInfo("node", [Path.Combine(tools, "draw.mjs")])
        {
            RedirectStandardInput = true, RedirectStandardOutput = true, RedirectStandardError = true
        })!;
        // Read, so that it never waits for room; what it says there only its makers understand.
        node.BeginErrorReadLine();
        while (work.TryDequeue(out var item))
        {
            string? answer = null;
            try
            {
                node.StandardInput.WriteLine(JsonSerializer.Serialize(
                    new { svg = item.Picture.Svg, @out = item.File, room = item.Room, alone = item.Picture.StandsAlone }));
                node.StandardInput.Flush();
                answer = node.StandardOutput.ReadLine();
            }
            catch (IOException)
            {
                // It has ended: as when there is no answer.
            }
            if (answer is null && item.Room == 0)
            {
                work.Enqueue(item with { Room = MoreRoom });
                return;
            }
            using var json = JsonDocument.Parse(
                answer ?? """{"mistake":"this cannot be drawn; does something with a filter or an opacity lie far outside of it?"}""");
            if (json.RootElement.TryGetProperty("mistake", out var mistake))
                lock (mistakes)
                    mistakes.Add(new Mistake(item.Picture.Path + ".svg", 1, mistake.GetString()!));
            if (answer is null)
                return;
        }
        node.StandardInput.Close();
        node.WaitForExit();
    }

    static string Mark(string text) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text)))[..24];
}
