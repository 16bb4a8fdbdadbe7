/*
 * Turns the content folder into the output folder, one build at a time, and returns mistakes
 * instead of stopping at the first. Build wraps BuildAll and turns failures of the machine into a
 * mistake too. BuildAll takes the lock, checks the version, fetches the npm packages and brings
 * the keys. Then it runs the builders for sounds, pictures, tables and scripts, copies what needs
 * no building, and makes the packs last, from the finished output.
 */
using System.Diagnostics;
using System.Text.Json;
using Tavi.Content.Pictures;
using Tavi.Content.Scenes;
using Tavi.Content.Sounds;
using Tavi.Content.Tables;
using Tavi.Engine;
using Tavi.Storage;

namespace Tavi.Content;

/// <summary>Builds everything in the content folder into a folder that the game reads. What did not change is left as it is.</summary>
public sealed class ContentBuilder(string project, string output, Action<string> log)
{
    const string Version = "version.json";

    /// <summary>Kinds that are made into something else, those that the game reads as they are, and what else it could read.</summary>
    static readonly string[] Sources = [".svg", ".snd", ".mus", ".voice", ".table", ".text", ".scene", ".words", ".md"],
        Ready = [".tpl", ".anim", ".data", ".palette", ".txt", ".csv", ".json", ".lua", ".stage", ".lesson", ".ttf"],
        Media = [".png", ".jpg", ".wav", ".ogg", ".bytes"];

    readonly string content = Path.Combine(project, "content");
    readonly string cache = Path.Combine(project, "out", "drawn");
    readonly string drawing = Path.Combine(project, "tools", "Content", "drawing");

    /// <returns>What is wrong; everything else has been built all the same, unless there was no room for it.</returns>
    public IReadOnlyList<Mistake> Build()
    {
        try
        {
            // A failure may arrive wrapped in an AggregateException, so the filter looks at the
            // first one inside. Other kinds of exception pass through to the caller.
            return BuildAll();
        }
        catch (Exception failure) when (CauseOf(failure) is IOException or UnauthorizedAccessException or OutOfMemoryException)
        {
            var problem = CauseOf(failure) is OutOfMemoryException ? "it takes 2 GB of free memory" : CauseOf(failure).Message;
            return [new Mistake("*", 1, $"this machine cannot build it: {problem}")];
        }

        static Exception CauseOf(Exception failure) => failure is AggregateException many ? many.Flatten().InnerExceptions[0] : failure;
    }

    List<Mistake> BuildAll()
    {
        // The lock file lies in this folder, and opening it does not create the folder, so this
        // comes before WaitForTurn.
        Directory.CreateDirectory(output);
        // Several builds may run at once; one makes the content and the others find it ready.
        using var turn = WaitForTurn();
        // A wrong version or missing packages end the build here, before anything is made.
        if (FindVersionMistake() is { } wrong)
            return [wrong];
        if (FetchPackages() is { } problem)
            return [new Mistake("tools/Content/drawing/package.json", 1, "the packages for drawing could not be fetched: " + problem)];
        var own = new OwnKeys();
        using var signer = own.FindSigner();
        BuildKeys.Use(own.Bring(output, signer, log));
        List<Mistake> mistakes = [];
        // Sounds are made on another thread while pictures, tables and scripts are made on this
        // one. Their result is awaited below, before PackBuilder reads the output.
        var sounds = Task.Run(() => SoundBuilder.Build(content, output, log));
        mistakes.AddRange(new PictureBuilder(content, output, cache, drawing).Build(log));
        mistakes.AddRange(TableBuilder.Build(content, output, log));
        var scripts = new ScriptBuilder(content, output);
        mistakes.AddRange(scripts.Build());
        // Copy deletes built files with an ending from Ready that it does not know. A step that
        // writes such files must hand their names over, as the scripts do here, or they vanish
        // again.
        Copy(scripts.Made, mistakes);
        // GetResult rethrows the failure of the task itself, not wrapped.
        mistakes.AddRange(sounds.GetAwaiter().GetResult());
        PackBuilder.Build(output, Path.Combine(output, "..", "packs"), signer, log);
        return mistakes;
    }

    /// <summary>Text files go over as they are; letters come from their package.</summary>
    /// <param name="made">Files like them that were made already.</param>
    void Copy(IEnumerable<string> made, List<Mistake> mistakes)
    {
        var wanted = made.ToHashSet();
        foreach (var file in Files.In(content).Where(static file =>
            !Sources.Contains(Path.GetExtension(file)) && !file.StartsWith(SceneSet.Folder, StringComparison.Ordinal)))
        {
            // Such a file holds a path below node_modules, and its own name without .package is
            // the target: Fonts/Main.ttf.package is built as Fonts/Main.ttf.
            if (Path.GetExtension(file) == ".package")
            {
                var named = File.ReadAllText(Path.Combine(content, file)).Trim();
                if (File.Exists(Path.Combine(drawing, "node_modules", named)))
                    CopyFile(Path.Combine(drawing, "node_modules", named), Path.ChangeExtension(file, null));
                else
                    mistakes.Add(new Mistake(file, 1, $"the packages have no \"{named}\"{ContentTypes.Closest(named, FilesNear(named))}"));
            }
            else if (!Ready.Contains(Path.GetExtension(file)) && !Media.Contains(Path.GetExtension(file)))
                mistakes.Add(new Mistake(file, 1, "the game reads no such file"
                    + ContentTypes.Closest(Path.GetExtension(file), Sources.Concat(Ready).Append(".package"))));
            else if (TemplateSeries.Is(file))
                foreach (var (name, text) in TemplateSeries.Make(file, File.ReadAllText(Path.Combine(content, file)), mistakes))
                {
                    // One source may give several files under other names, so each is noted by the
                    // name it is written under.
                    wanted.Add(name);
                    Files.WriteIfChanged(Path.Combine(output, name), text);
                }
            else
                CopyFile(Path.Combine(content, file), file);
        }
        // Removes what is left of sources that were deleted or renamed. Only the endings in Ready
        // are swept, so pictures and sounds stay. The key file has no source in the content and
        // was written earlier in this build, so it is spared by name.
        foreach (var file in Files.In(output, Ready).Where(file => file != BuildKeys.FileName && !wanted.Contains(file)).ToArray())
            File.Delete(Path.Combine(output, file));

        void CopyFile(string from, string file)
        {
            // Noted before the early return, or an unchanged file would be swept away as unknown.
            wanted.Add(file);
            var to = Path.Combine(output, file);
            // File.Copy carries the time of the source over, so equal times mean the same file.
            // Testing for equal and not for newer also copies a source that was put back to an
            // older state.
            if (File.Exists(to) && File.GetLastWriteTimeUtc(to) == File.GetLastWriteTimeUtc(from))
                return;
            Directory.CreateDirectory(Path.GetDirectoryName(to)!);
            File.Copy(from, to, overwrite: true);
        }
    }

    Mistake? FindVersionMistake()
    {
        try
        {
            // The pattern refuses null as well as 0 and below. A missing file is no JsonException:
            // it goes up to Build, which reports it.
            return JsonSerializer.Deserialize<ParameterManager.VersionJSON>(
                File.ReadAllText(Path.Combine(content, Version))) is { AppVersion: > 0 }
                ? null : new Mistake(Version, 1, "the version is missing: {\"AppVersion\": 3}");
        }
        catch (JsonException wrong)
        {
            return new Mistake(Version, (int)(wrong.LineNumber ?? 0) + 1, "this should read {\"AppVersion\": 3}");
        }
    }

    /// <summary>What lies near a place where there is nothing, in a package.</summary>
    IEnumerable<string> FilesNear(string named)
    {
        var packages = Path.Combine(drawing, "node_modules");
        var folder = Path.GetDirectoryName(named);
        // Climbs to the nearest folder that exists: for a/b/c.ttf, first a/b, then a. If none
        // does, the result is empty and the whole of node_modules is not searched.
        while (folder is { Length: > 0 } && !Directory.Exists(Path.Combine(packages, folder)))
            folder = Path.GetDirectoryName(folder);
        return folder is { Length: > 0 }
            ? Files.In(Path.Combine(packages, folder), Path.GetExtension(named)).Select(file => $"{folder}/{file}") : [];
    }

    /// <returns>Why they could not be fetched, in npm's own words, or null.</returns>
    string? FetchPackages()
    {
        // npm writes this file when it installs. While it is at least as new as package-lock.json,
        // the packages count as current.
        var mark = Path.Combine(drawing, "node_modules", ".package-lock.json");
        if (File.Exists(mark) && File.GetLastWriteTimeUtc(mark) >= File.GetLastWriteTimeUtc(Path.Combine(drawing, "package-lock.json")))
            return null;
        log("Fetching the packages for drawing");
        try
        {
            // On Windows npm is a command script, which cannot be started without a shell, so cmd
            // runs it.
            var npm = OperatingSystem.IsWindows()
                ? new ProcessStartInfo("cmd", ["/c", "npm", "ci", "--no-audit", "--no-fund"])
                : new ProcessStartInfo("npm", ["ci", "--no-audit", "--no-fund"]);
            npm.WorkingDirectory = drawing;
            npm.RedirectStandardError = true;
            using var process = Process.Start(npm)!;
            // Read to the end before waiting: if the pipe filled up, npm would block on writing
            // while this process waited for its exit.
            var said = process.StandardError.ReadToEnd();
            process.WaitForExit();
            if (process.ExitCode != 0)
                return string.Join("; ", said.Split('\n', StringSplitOptions.RemoveEmptyEntries).Take(6)
                    .Select(static line => line.Trim()));
            // Stamped with the present time so that the comparison above holds at the next build
            // and npm is not run again.
            File.SetLastWriteTimeUtc(mark, DateTime.UtcNow);
            return null;
        }
        catch (System.ComponentModel.Win32Exception)
        {
            // Thrown when the program to start is not found. On Windows cmd itself starts, so a
            // missing npm shows there as an exit code with cmd's message.
            return "is Node.js installed?";
        }
    }

    /// <summary>
    /// The open stream is the lock: FileShare.None keeps other builds out until it is disposed or
    /// its process ends. The file itself stays, and its presence alone locks nothing.
    /// </summary>
    FileStream WaitForTurn()
    {
        var mark = Path.Combine(output, ".lock");
        while (true)
            try
            {
                return new FileStream(mark, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException) when (File.Exists(mark))
            {
                // Only an existing mark is waited for, for as long as the other build takes.
                // Without one the failure has another cause, and goes up to Build.
                Thread.Sleep(100);
            }
    }
}
