/*
 * Builds one Layer from the phrases that describe it. Read takes the first phrase as what sounds:
 * either a built-in source made by ReadSource, or another recipe fetched through find. ReadSteps
 * turns the words after that name into tones. The remaining phrases then change the layer in the
 * order in which they are written, through the Settings table or, failing that, through
 * ShapingReader. What does not fit is thrown as a RecipeException with the file and line of the
 * phrase at fault.
 */
using Tavi.Content.Sounds.Synthesis;

namespace Tavi.Content.Sounds.Recipes;

/// <summary>Reads one layer: its source with the tones it plays, then its settings.</summary>
static class LayerReader
{
    /// <summary>The settings that say how a source itself sounds, with the one source that each belongs to.</summary>
    static readonly Dictionary<string, string> OfSource = new() { ["overtones"] = "tone", ["grains"] = "crackle", ["bright"] = "string" };

    /// <summary>What another recipe has settled for itself.</summary>
    static readonly string[] OfRecipe = ["sustain", "release", "vibrato"];

    /// <summary>
    /// Each entry checks the range before it writes, and a later phrase of the same name replaces
    /// the earlier value. "repeat", "rise" and "fade" each replace one part of Repeat and keep the
    /// others, so their order does not matter. The cast to int cuts off the fraction: "repeat 2.7"
    /// plays the steps twice.
    /// </summary>
    static readonly Dictionary<string, Action<Layer, Phrase>> Settings = new()
    {
        ["at"] = static (layer, said) => layer.At = said.Number(0, 20),
        ["volume"] = static (layer, said) => layer.Volume = (float)said.Number(0, 4),
        ["pan"] = static (layer, said) => layer.Pan = (float)said.Number(-1, 1),
        ["attack"] = static (layer, said) => layer.Attack = said.Number(0, 10),
        ["hold"] = static (layer, said) => layer.Hold = said.Number(0, 20),
        ["decay"] = static (layer, said) => layer.Decay = said.Number(0.005, 20),
        ["sustain"] = static (layer, said) => layer.Sustain = (float)said.Number(0, 1),
        ["release"] = static (layer, said) => layer.Release = said.Number(0.002, 10),
        ["glide"] = static (layer, said) => layer.Glide = said.Number(0.002, 20),
        ["every"] = static (layer, said) => layer.Every = said.Number(0.005, 5),
        ["speed"] = static (layer, said) => layer.Speed = (float)said.Number(0.1, 8),
        ["repeat"] = static (layer, said) => layer.Repeat = layer.Repeat with { Times = (int)said.Number(1, 200) },
        ["rise"] = static (layer, said) => layer.Repeat = layer.Repeat with { Rise = (float)said.Number(-24, 24) },
        ["fade"] = static (layer, said) => layer.Repeat = layer.Repeat with { Fade = (float)said.Number(0.1, 2) },
        ["vibrato"] = static (layer, said) =>
        {
            // Number with an index does not check how many values there are, so the count is
            // checked first. Without a third value the vibrato sets in at 0 seconds.
            said.Expect(2, 3);
            layer.Vibrato =
                ((float)said.Number(0, 0, 24), (float)said.Number(1, 0.1, 60), said.Values.Length > 2 ? said.Number(2, 0, 5) : 0);
        },
        ["tremolo"] = static (layer, said) =>
        {
            said.Expect(2);
            layer.Tremolo = ((float)said.Number(0, 0, 1), (float)said.Number(1, 0.1, 60));
        },
        ["choir"] = static (layer, said) =>
        {
            said.Expect(2);
            layer.Choir = ((int)said.Number(0, 1, 12), (float)said.Number(1, 0, 2));
        }
    };

    /// <summary>
    /// Read looks here before it calls find, so these names win over a recipe of the same bare
    /// name. A new name needs its own arm in ReadSource, or it falls through to Struck.Of.
    /// </summary>
    public static IEnumerable<string> SourceNames { get; } =
        ["sine", "triangle", "saw", "square", "tone", "noise", "crackle", "string", .. Struck.Names];

    /// <param name="find">Gives the recipe that a phrase names, with the values that are set for it.</param>
    public static Layer Read(Phrase[] phrases, Func<Phrase, Phrase[], SoundRecipe> find)
    {
        var first = phrases[0];
        var set = phrases.Where(static said => said.Name == "set").ToArray();
        var layer = SourceNames.Contains(first.Name)
            ? new Layer { Source = ReadSource(phrases), Steps = ReadSteps(first) }
            : new Layer { Recipe = find(first, set), Steps = ReadSteps(first) };
        if (layer.Source is not null && set.Length > 0)
            throw set[0].Wrong($"\"set\" gives values to another recipe, and {first.Name} is none. Take it away.");
        // Exactly one of Source and Recipe is set by now, so Recipe can be relied on where Source
        // is null.
        if (first.Values.Length > 0 && !(layer.Source?.HasPitch ?? layer.Recipe!.NeedsNote))
            throw first.Wrong(
                $"{first.Name} has no height of its own to change. Take \"{string.Join(' ', first.Values.ToArray())}\" away; "
                    + "\"speed\" plays it higher or lower.");

        foreach (var said in phrases.Skip(1).Where(said => said.Name != "set" && !OfSource.ContainsKey(said.Name)))
        {
            // This has to come before the lookup, because these names are in Settings too and
            // would be applied to the layer.
            if (layer.Recipe is not null && OfRecipe.Contains(said.Name))
                throw said.Wrong($"{first.Name} has its own {said.Name}. Take this one away.");
            if (Settings.TryGetValue(said.Name, out var apply))
                apply(layer, said);
            else if (!ShapingReader.Read(layer.Shaping, said))
                throw said.Wrong($"\"{said.Name}\" says nothing about a layer."
                    + RecipeText.Nearest(said.Name, [.. Settings.Keys, .. OfSource.Keys, .. ShapingReader.Names]));
        }
        // Decay may stand anywhere among the phrases, so this can be judged only after the loop.
        if (layer.Source?.DiesAway == true && layer.Decay is null)
            throw first.Wrong($"Nobody knows how long {first.Name} rings. Add \"decay 0.5\", the seconds until it is silent.");
        return layer;
    }

    static Source ReadSource(Phrase[] phrases)
    {
        var name = phrases[0].Name;
        foreach (var said in phrases.Skip(1))
            if (OfSource.TryGetValue(said.Name, out var owner) && owner != name)
                throw said.Wrong($"\"{said.Name}\" belongs to {owner}, not to {name}. Take it away.");
        // The loop above has refused settings of other sources, so whatever is found here belongs
        // to the named source, and each arm below can read it as its own. When it is null, string
        // and crackle fall back to a default, while tone refuses.
        var own = phrases.Skip(1).FirstOrDefault(static said => OfSource.ContainsKey(said.Name));
        return name switch
        {
            "sine" => new Wave(WaveShape.Sine),
            "triangle" => new Wave(WaveShape.Triangle),
            "saw" => new Wave(WaveShape.Saw),
            "square" => new Wave(WaveShape.Square),
            "noise" => new Noise(),
            "string" => new PluckedString((float)(own?.Number(0, 1) ?? 0.5)),
            "crackle" => new Crackle((float)(own?.Number(1, 20000) ?? 200)),
            "tone" => new Overtones(own is null
                ? throw phrases[0].Wrong("A tone needs its overtones. Add \"overtones 1 0.3 0.1\", the loudness of each.")
                : [.. Enumerable.Range(0, own.Values.Length).Select(i => (float)own.Number(i, -1, 1))]),
            _ => Struck.Of(name)
        };
    }

    /// <summary>Reads tones: "C5 E5" one after the other, "C5+E5" together, "C5 > E5" gliding.</summary>
    static Tone[][][] ReadSteps(Phrase first)
    {
        // The nesting is steps, then tones that sound together, then the stops of each tone. "C5 >
        // E5 G5+B5" gives two steps: the first holds one tone with the stops C5 and E5, the second
        // holds two tones with one stop each.
        var steps = new List<List<List<Tone>>>();
        var glides = false;
        foreach (var word in first.Values)
        {
            // A ">" counts as a glide only after a tone; at the beginning, or straight after
            // another ">", it goes on to be read as a tone itself.
            if (word == ">" && steps.Count > 0 && !glides)
            {
                glides = true;
                continue;
            }
            // A plus at the beginning counts half-tones; between notes it joins them.
            var together = word.Split('+') is { Length: > 1 } parts && parts[0] != "" ? parts : [word];
            // This runs only when the tones are added below, so a forbidden glide is reported
            // before a misspelled tone.
            var tones = together.Select(name => Tone.TryRead(name, out var tone)
                ? tone
                : throw first.Wrong(
                    $"\"{name}\" is no tone. Write a note (C5, F#4), a frequency (440), or its distance from the note (x2, +7)."));
            if (glides && (together.Length > 1 || steps[^1].Count > 1))
                throw first.Wrong("Only single tones glide. Give each its own layer.");
            if (glides)
                steps[^1][0].AddRange(tones);
            else
                steps.Add([.. tones.Select(static tone => new List<Tone> { tone })]);
            // Cleared after each tone, so a longer glide needs a ">" before every further stop, as
            // in "C5 > E5 > G5".
            glides = false;
        }
        if (glides)
            throw first.Wrong("A tone is missing after \">\".");
        return steps.Count == 0
            ? [[[Tone.Note]]]
            : [.. steps.Select(static step => step.Select(static tone => tone.ToArray()).ToArray())];
    }
}
