using Tavi.Content.Sounds.Synthesis;

namespace Tavi.Content.Sounds.Voices;

/// <summary>Wordless syllables in the voice of one speaker.</summary>
sealed class Speech
{
    /// <summary>Hertz in which the speaker mostly talks.</summary>
    public double Pitch { get; set; } = 220;

    /// <summary>Syllables a second.</summary>
    public double Pace { get; set; } = 6;

    /// <summary>Of the mouth: 1 a woman, 1.15 a man, 0.85 a child.</summary>
    public double Size { get; set; } = 1;

    /// <summary>Half-tones between the low and the high syllables.</summary>
    public double Melody { get; set; } = 5;

    /// <summary>How much air is heard in the voice.</summary>
    public double Breath { get; set; } = 0.1;

    /// <summary>Decibels louder than others.</summary>
    public double Loudness { get; set; }

    /// <summary>The factor at which the game plays it.</summary>
    public double PlayedAt { get; set; } = 1;

    public Room? Room { get; set; }

    public List<Syllable> Syllables { get; } = [];
}

/// <summary>How a group of syllables ends.</summary>
enum Ending
{
    None, Pause, Calm, Question, Cry
}

/// <param name="Consonant">Before the vowel; empty when there is none.</param>
/// <param name="IsStressed">Higher, longer and louder than others.</param>
/// <param name="Length">Times as long as usual.</param>
/// <param name="IsHummed">It ends in a hum, as "an" does.</param>
readonly record struct Syllable(string Consonant, char Vowel, bool IsHummed, bool IsStressed, int Length, Ending Ending);
