using Tavi.Content.Sounds.Recipes;

namespace Tavi.Content.Sounds.Music;

/// <summary>One player of a piece.</summary>
sealed class Part
{
    public required string Name { get; init; }

    public required SoundRecipe Instrument { get; init; }

    /// <summary>It has no height: it is beaten.</summary>
    public bool IsDrum => !Instrument.NeedsNote;

    /// <summary>Loudness against the other parts, 1 for who leads.</summary>
    public float Volume { get; set; } = 1;

    public float Pan { get; set; }

    /// <summary>How much of the room is heard, against the others.</summary>
    public float Room { get; set; } = 1;

    /// <summary>The lowest note from which chords are built.</summary>
    public int From { get; set; } = 48;

    /// <summary>Seconds between the tones of a chord, from the lowest up.</summary>
    public double Strum { get; set; }

    public List<Note> Notes { get; } = [];
}

/// <summary>A note of a part.</summary>
/// <param name="Beat">Where it begins, in quarter notes from the beginning of the piece.</param>
/// <param name="Number">Its key, 60 the middle C.</param>
/// <param name="Force">How hard it is played, 0 to 1.</param>
/// <param name="Delay">Seconds after its beat.</param>
readonly record struct Note(double Beat, double Beats, int Number, float Force, double Delay);
