using System.Collections.Concurrent;
using System.Reflection;
using System.Security.Cryptography;
using System.Text;
using MeltySynth;
using Tavi.Content.Sounds.Files;
using Tavi.Content.Sounds.Music;
using Tavi.Content.Sounds.Recipes;
using Tavi.Content.Sounds.Synthesis;
using Tavi.Content.Sounds.Voices;

namespace Tavi.Content.Sounds;

/// <summary>
/// Makes the sound files of the game from the recipes in the content folder: effects (.snd), music (.mus) and voices (.voice), each at
/// its own resource path. What is made carries the mark of its recipe, so that only what changed is made again.
/// </summary>
public sealed class SoundBuilder
{
    /// <summary>Effects up to this length are written as WAV, which starts at once; longer ones as OGG, which is small.</summary>
    const double LongestWav = 1.5;

    /// <summary>Bytes that one takes while it is played.</summary>
    const long PieceOfMusic = 600 * 1024 * 1024;

    const string MarkStart = "recipe:";

    static readonly string[] Kinds = [".mus", ".snd", ".voice"];
    static readonly string[] Made = [".wav", ".ogg"];

    /// <summary>The builder's own source is part of every mark: what it would now make differently is made again.</summary>
    static readonly string Source = ReadSource();

    readonly string content, output;
    readonly RecipeLibrary library;
    readonly FontBand? fontBand;
    readonly string fontKey = "";

    SoundBuilder(string content, string output, string? soundFont)
    {
        (this.content, this.output) = (content, output);
        library = new RecipeLibrary(content);
        if (soundFont is null)
            return;
        fontBand = new FontBand(new SoundFont(soundFont));
        fontKey = $"{Path.GetFileName(soundFont)} {new FileInfo(soundFont).Length}";
    }

    /// <summary>Something to be made; it is played only when its file is not there yet.</summary>
    sealed record Job(string Key, Func<Tape> Play, bool IsMusic = false, bool Loops = false);

    /// <param name="contentFolder">Holds the recipes at their resource paths.</param>
    /// <param name="outputFolder">Receives the files at the same paths.</param>
    /// <param name="log">Is told each mistake and what was done.</param>
    /// <param name="soundFont">A file with instruments that play the music in place of the recipes'; whoever wants one names it.</param>
    /// <returns>The mistakes. Everything without one was made all the same.</returns>
    public static IReadOnlyList<Mistake> Build(string contentFolder, string outputFolder, Action<string> log, string? soundFont = null)
        => new SoundBuilder(contentFolder, outputFolder, soundFont).Build(log);

    /// <summary>Reads all recipes without making anything.</summary>
    public static IReadOnlyList<Mistake> Check(string contentFolder)
    {
        var builder = new SoundBuilder(contentFolder, "", null);
        return builder.ForEachRecipe(file => builder.Prepare(file));
    }

    IReadOnlyList<Mistake> Build(Action<string> log)
    {
        var made = 0;
        var mistakes = ForEachRecipe(file =>
        {
            if (Prepare(file) is { } job && Make(file, job))
                Interlocked.Increment(ref made);
        });
        RemoveOrphans();
        foreach (var mistake in mistakes)
            log(mistake.ToString());
        log($"Sounds: {made} made, {mistakes.Count} mistakes.");
        return mistakes;
    }

    IReadOnlyList<Mistake> ForEachRecipe(Action<string> act)
    {
        var mistakes = new ConcurrentBag<Mistake>();
        // Music comes first: it takes longest.
        var recipes = Files(content, Kinds).OrderBy(static file => Path.GetExtension(file));
        // Never more pieces of music at once than can be worked on, and than a quarter of the memory holds.
        var room = GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / 4 / PieceOfMusic;
        var most = new ParallelOptions { MaxDegreeOfParallelism = (int)Math.Clamp(room, 1, Environment.ProcessorCount) };
        Parallel.ForEach(Partitioner.Create(recipes, EnumerablePartitionerOptions.NoBuffering), most, file =>
        {
            try
            {
                act(file);
            }
            catch (RecipeException failure)
            {
                foreach (var mistake in failure.Mistakes)
                    mistakes.Add(mistake);
            }
        });
        return [.. mistakes.Distinct()
            .OrderBy(static mistake => mistake.File, StringComparer.Ordinal).ThenBy(static mistake => mistake.Line)];
    }

    static IEnumerable<string> Files(string folder, string[] kinds) => !Directory.Exists(folder)
        ? []
        : Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories)
            .Where(file => kinds.Contains(Path.GetExtension(file)))
            .Select(file => Path.GetRelativePath(folder, file).Replace('\\', '/'))
            .Order(StringComparer.Ordinal);

    /// <summary>Reads a recipe. Instruments and speakers are read for their mistakes, but are no sounds of their own.</summary>
    Job? Prepare(string file)
    {
        var path = Path.ChangeExtension(file, null);
        switch (Path.GetExtension(file))
        {
            case ".snd":
                var recipe = library.Read(path);
                return path.StartsWith(RecipeLibrary.Instruments) ? null : new Job(recipe.Key, () =>
                {
                    var sound = Player.Play(recipe);
                    Mastering.FinishEffect(sound, recipe.Loudness, recipe.PlayedAt);
                    return sound;
                });
            case ".mus":
                var (score, scoreKey) = new ScoreReader(library, path).Read(File.ReadAllText(Path.Combine(content, file)));
                return new Job(scoreKey + fontKey, () =>
                {
                    var sound = fontBand?.Play(score) ?? Band.Play(score);
                    Mastering.FinishMusic(sound, score.Loudness, score.PlayedAt, score.Loops);
                    return sound;
                }, IsMusic: true, score.Loops);
            default:
                var (speech, speechKey) = new SpeechReader(content).Read(path);
                return path.StartsWith(SpeechReader.Speakers) ? null : new Job(speechKey, () =>
                {
                    var sound = Mouth.Speak(speech, path);
                    Mastering.FinishEffect(sound, speech.Loudness, speech.PlayedAt);
                    return sound;
                });
        }
    }

    /// <summary>False when the file is there already.</summary>
    bool Make(string file, Job job)
    {
        var mark = MarkStart + Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(Source + job.Key)))[..32];
        var places = Array.ConvertAll(Made, extension => Path.Combine(output, Path.ChangeExtension(file, extension)));
        if (places.Any(place => MarkOf(place) == mark))
            return false;
        var sound = job.Play();
        if (sound.Length == 0)
            throw new RecipeException(
                new Mistake(file, 1, "Nothing can be heard. Look for a filter or a volume that lets nothing through."));
        var isOgg = job.IsMusic || sound.Seconds > LongestWav;
        // A file that is half written never bears its name.
        var target = places[isOgg ? 1 : 0];
        Directory.CreateDirectory(Path.GetDirectoryName(target)!);
        using (var stream = File.Create(target + ".part"))
            if (isOgg)
                OggFile.Write(stream, sound, job.Loops, mark);
            else
                WavFile.Write(stream, sound, mark);
        foreach (var place in places)
            File.Delete(place);
        File.Move(target + ".part", target);
        return true;
    }

    /// <summary>Takes away what was made from recipes that are gone.</summary>
    void RemoveOrphans()
    {
        var paths = Files(content, Kinds).Select(static file => Path.ChangeExtension(file, null)).ToHashSet();
        foreach (var file in Files(output, Made).Where(file => !paths.Contains(Path.ChangeExtension(file, null))).ToArray())
            if (MarkOf(Path.Combine(output, file)) is not null)
                File.Delete(Path.Combine(output, file));
    }

    /// <summary>The mark of the recipe from which a file was made, or null.</summary>
    static string? MarkOf(string file)
    {
        if (!File.Exists(file))
            return null;
        using var stream = File.OpenRead(file);
        Span<byte> bytes = stackalloc byte[512];
        var head = Encoding.Latin1.GetString(bytes[..stream.ReadAtLeast(bytes, bytes.Length, throwOnEndOfStream: false)]);
        var at = head.IndexOf(MarkStart, StringComparison.Ordinal);
        return at < 0 || at + MarkStart.Length + 32 > head.Length ? null : head.Substring(at, MarkStart.Length + 32);
    }

    static string ReadSource()
    {
        var assembly = Assembly.GetExecutingAssembly();
        var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var name in assembly.GetManifestResourceNames()
            .Where(static name => name.EndsWith(".cs", StringComparison.Ordinal)).Order(StringComparer.Ordinal))
        {
            using var stream = assembly.GetManifestResourceStream(name)!;
            var bytes = new byte[stream.Length];
            stream.ReadExactly(bytes);
            hash.AppendData(bytes);
        }
        return Convert.ToHexString(hash.GetHashAndReset());
    }
}
