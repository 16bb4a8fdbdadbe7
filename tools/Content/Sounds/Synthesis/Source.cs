namespace Tavi.Content.Sounds.Synthesis;

/// <summary>
/// What makes a sound before filters and envelope shape it. Sources hold no state, so that many notes can be made at once.
/// </summary>
abstract class Source
{
    /// <summary>True when the sound dies away by itself within the given seconds, as a struck or plucked thing does.</summary>
    public virtual bool DiesAway => false;

    /// <summary>True when it has a height and needs a note.</summary>
    public virtual bool HasPitch => true;

    /// <param name="sound">Receives the samples.</param>
    /// <param name="hertz">The height at each sample.</param>
    /// <param name="decay">Seconds until it can no longer be heard; of use to what dies away by itself.</param>
    /// <param name="dice">The chance of this one note.</param>
    public abstract void Fill(Span<float> sound, ReadOnlySpan<float> hertz, double decay, Dice dice);
}
