using Tavi.Content.Sounds.Synthesis;

namespace Tavi.Content.Sounds.Recipes;

/// <summary>One voice of a sound: what sounds, how high, when, and how it is shaped.</summary>
sealed class Layer
{
    /// <summary>What sounds; null when it is another recipe.</summary>
    public Source? Source { get; init; }

    public SoundRecipe? Recipe { get; init; }

    /// <summary>One after the other; in each step tones that sound together; each tone with the stops through which it glides.</summary>
    public Tone[][][] Steps { get; init; } = [[[Tone.Note]]];

    public double At { get; set; }

    /// <summary>Seconds between steps.</summary>
    public double Every { get; set; } = 0.08;

    /// <summary>How often the steps come, how many half-tones higher and how loud each time against the last.</summary>
    public (int Times, float Rise, float Fade) Repeat { get; set; } = (1, 0, 1);

    public float Volume { get; set; } = 1;

    /// <summary>-1 left, 1 right.</summary>
    public float Pan { get; set; }

    public double Attack { get; set; } = 0.001;

    /// <summary>Seconds for which it is held; null as long as the note.</summary>
    public double? Hold { get; set; }

    public double? Decay { get; set; }

    public float Sustain { get; set; }

    public double Release { get; set; } = 0.06;

    /// <summary>Seconds in which tones and filters reach their last stop; null the time in which the layer can well be heard.</summary>
    public double? Glide { get; set; }

    /// <summary>Half-tones, times a second, seconds until it sets in.</summary>
    public (float Depth, float Rate, double After) Vibrato { get; set; }

    /// <summary>Share of the loudness, times a second.</summary>
    public (float Depth, float Rate) Tremolo { get; set; }

    /// <summary>How many play the same side by side, and over how many half-tones they stray.</summary>
    public (int Count, float Spread) Choir { get; set; } = (1, 0);

    public float Speed { get; set; } = 1;

    public Shaping Shaping { get; } = new();

    /// <summary>It falls silent by itself, however long a note is held.</summary>
    public bool Ends =>
        Hold is not null || Decay is not null && Sustain == 0 || Recipe is { } recipe && recipe.Layers.All(static layer => layer.Ends);

    public Envelope Envelope => new(Attack, Decay, Sustain, Release);
}
