using Tavi.Content.Sounds.Synthesis;

namespace Tavi.Content.Sounds.Music;

/// <summary>A piece of music as it is to be played.</summary>
sealed class Score
{
    public required string Name { get; init; }

    /// <summary>Quarter notes a minute.</summary>
    public double Tempo { get; set; } = 100;

    /// <summary>Where the second of two eighths stands between its neighbours: 0.5 straight, 0.67 a shuffle.</summary>
    public double Swing { get; set; } = 0.5;

    public Meter Meter { get; set; } = new(4, 4);

    public MusicKey Key { get; set; } = MusicKey.None;

    /// <summary>The room in which all play; each part tells how much of it is heard.</summary>
    public Room Room { get; set; } = new(0.2f, 1.8);

    public bool Loops { get; set; } = true;

    /// <summary>Decibels louder than other music.</summary>
    public double Loudness { get; set; }

    /// <summary>The factor at which the game plays it; null the usual one of music that loops or does not.</summary>
    public double? PlayedAt { get; set; }

    public List<Part> Parts { get; } = [];

    /// <summary>Quarter notes from beginning to end.</summary>
    public double Beats { get; set; }

    public double Seconds(double beat)
    {
        var whole = Math.Floor(beat);
        var rest = beat - whole;
        return (whole + (rest < 0.5 ? rest * 2 * Swing : Swing + (rest - 0.5) * 2 * (1 - Swing))) * 60 / Tempo;
    }
}
