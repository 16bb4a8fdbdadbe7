using System.Collections.Concurrent;
using System.Collections.Immutable;

namespace Tavi.Content.Sounds.Recipes;

/// <summary>All sound recipes of a content folder, read on demand. Many threads may ask at once.</summary>
sealed class RecipeLibrary(string folder)
{
    /// <summary>Where recipes lie that play notes; they are no sounds of their own.</summary>
    public const string Instruments = "Sound/Instruments";

    readonly ConcurrentDictionary<string, SoundRecipe> known = new();

    public IEnumerable<string> InstrumentNames { get; } = Directory.Exists(Path.Combine(folder, Instruments))
        ? [.. Directory.EnumerateFiles(Path.Combine(folder, Instruments), "*.snd")
            .Select(static file => Path.GetFileNameWithoutExtension(file)).Order()]
        : [];

    /// <param name="path">From the content folder, without extension.</param>
    /// <exception cref="RecipeException">It has mistakes.</exception>
    public SoundRecipe Read(string path) => Read(path, [], []);

    public SoundRecipe? Instrument(string name) => InstrumentNames.Contains(name) ? Read($"{Instruments}/{name}") : null;

    /// <summary>Finds what a recipe refers to: an instrument, a neighbour in its folder, or any sound by its whole path.</summary>
    /// <param name="values">Replace those that the found recipe sets itself.</param>
    /// <param name="readers">The recipes that are being read, each for the one before it.</param>
    public SoundRecipe Find(Phrase named, Phrase[] values, ImmutableList<string> readers)
    {
        var neighbours = readers[^1][..(readers[^1].LastIndexOf('/') + 1)];
        string[] places = [$"{Instruments}/{named.Name}", neighbours + named.Name, named.Name];
        if (places.FirstOrDefault(place => File.Exists(FileOf(place))) is not { } found)
            throw named.Wrong($"There is no source, instrument or sound \"{named.Name}\"."
                + RecipeText.Nearest(named.Name, [.. LayerReader.SourceNames, .. InstrumentNames]));
        if (readers.Contains(found))
            throw named.Wrong($"This sound is made of itself: {string.Join(", ", readers)}. Take one out of the ring.");
        return Read(found, values, readers);
    }

    SoundRecipe Read(string path, Phrase[] values, ImmutableList<string> readers)
    {
        var id = string.Join(',', values.Select(static value => string.Join(' ', value.Words)).Prepend(path));
        return known.TryGetValue(id, out var recipe)
            ? recipe
            : known[id] = new SoundReader(this, path, values, readers.Add(path)).Read(File.ReadAllText(FileOf(path)));
    }

    string FileOf(string path) => Path.Combine(folder, path + ".snd");
}
