using Tavi.Content.Sounds.Synthesis;

namespace Tavi.Content.Sounds.Recipes;

/// <summary>What a sound goes through: first an overdrive, then filters in the order in which they are written.</summary>
sealed class Shaping
{
    public float Drive { get; set; }

    public List<(FilterKind Kind, Tone[] Stops, float Sharpness)> Filters { get; } = [];

    public bool FollowsNote => Filters.Any(static filter => filter.Stops.Any(static stop => stop.OfNote));

    /// <param name="brightness">Moves low-pass filters: what is played harder sounds brighter.</param>
    public void Apply(Span<float> sound, float note, int moving, float brightness = 1)
    {
        if (Drive > 0)
            foreach (ref var sample in sound)
                sample = MathF.Tanh(sample * (1 + Drive)) / MathF.Tanh(1 + Drive);
        foreach (var (kind, stops, sharpness) in Filters)
        {
            var factor = kind == FilterKind.Low ? brightness : 1;
            Filter.Apply(sound, kind, new Glide(Array.ConvertAll(stops, stop => stop.Hertz(note) * factor)), sharpness, moving);
        }
    }

    public void Apply(Tape sound, float note, int moving, float brightness = 1)
    {
        Apply(sound.Left, note, moving, brightness);
        Apply(sound.Right, note, moving, brightness);
    }
}
