/*
 * Applies one phrase to a Shaping and tells the caller by its result whether the phrase was about
 * shaping at all. A second "drive" replaces the first, whereas each filter is added to the list,
 * so filters keep their written order.
 */
using Tavi.Content.Sounds.Synthesis;

namespace Tavi.Content.Sounds.Recipes;

/// <summary>Reads overdrive and filters, which layers and whole sounds share.</summary>
static class ShapingReader
{
    static readonly Dictionary<string, FilterKind> Filters = new()
    {
        ["low"] = FilterKind.Low, ["high"] = FilterKind.High, ["band"] = FilterKind.Band
    };

    public static IEnumerable<string> Names { get; } = ["drive", .. Filters.Keys];

    /// <summary>False when the phrase is about something else.</summary>
    public static bool Read(Shaping shaping, Phrase said)
    {
        if (said.Name == "drive")
            shaping.Drive = (float)said.Number(0, 20);
        else if (Filters.TryGetValue(said.Name, out var kind))
            shaping.Filters.Add(ReadFilter(kind, said));
        else
            return false;
        return true;
    }

    /// <summary>Reads "low 800", "band 1200 > 300 sharp 4".</summary>
    static (FilterKind Kind, Tone[] Stops, float Sharpness) ReadFilter(FilterKind kind, Phrase said)
    {
        var stops = said.Values.ToArray();
        var sharpness = 0.8f;
        // The sharpness is read before the last two words are cut off, while the index still
        // matches the phrase's own values.
        if (stops is [.., "sharp", _])
        {
            sharpness = (float)said.Number(stops.Length - 1, 0.5, 40);
            stops = stops[..^2];
        }
        var tones = new List<Tone>();
        for (var i = 0; i < stops.Length; i++)
        {
            // Tones stand at even places and ">" at odd ones, with a tone after it: "1200 > 300"
            // gives two stops, but "1200 >" and "1200 300" are refused.
            if (i % 2 == 1 && stops[i] == ">" && i + 1 < stops.Length)
                continue;
            if (i % 2 == 1 || !Tone.TryRead(stops[i], out var tone))
                throw said.Wrong($"\"{stops[i]}\" is out of place. Write {said.Name} 800, or {said.Name} 800 > 200 when it moves.");
            tones.Add(tone);
        }
        // Reached without tones by "low" alone or by "low sharp 4".
        return tones.Count > 0
            ? (kind, [.. tones], sharpness)
            : throw said.Wrong($"\"{said.Name}\" needs a height, such as {said.Name} 800.");
    }
}
