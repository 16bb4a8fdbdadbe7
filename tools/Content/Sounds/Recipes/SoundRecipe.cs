using Tavi.Content.Sounds.Synthesis;

namespace Tavi.Content.Sounds.Recipes;

/// <summary>A sound effect or an instrument: layers that sound together, and what is done to all of them.</summary>
sealed class SoundRecipe
{
    readonly Lazy<float> balance;

    public SoundRecipe() => balance = new(() => Player.Balance(this));

    public required string Name { get; init; }

    /// <summary>Changes whenever this recipe or one that it uses changes.</summary>
    public string Key { get; set; } = "";

    /// <summary>The gain at which it is as loud as others when a sound uses it: there, volumes alone decide.</summary>
    public float Balance => balance.Value;

    public List<Layer> Layers { get; } = [];

    public Shaping Shaping { get; } = new();

    public Room? Room { get; set; }

    public Echo? Echo { get; set; }

    /// <summary>Seconds after which it is cut.</summary>
    public double? Length { get; set; }

    /// <summary>Decibels louder than others.</summary>
    public double Loudness { get; set; }

    /// <summary>The factor at which the game plays it; taken out again, so that it is heard as loud as others.</summary>
    public double PlayedAt { get; set; } = 1;

    /// <summary>The instrument that stands for this one in a sound font: its program from 1 to 128, or the key of a drum.</summary>
    public (int Number, bool IsDrum)? Midi { get; set; }

    /// <summary>It is an instrument: it sounds at the height of a note.</summary>
    public bool NeedsNote => Shaping.FollowsNote || Layers.Any(static layer => layer.Shaping.FollowsNote
        || (layer.Source?.HasPitch ?? layer.Recipe!.NeedsNote) && layer.Steps.Any(static step => step.Any(static tone => tone[0].OfNote)));
}
