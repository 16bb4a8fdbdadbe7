namespace Tavi.Content.Sounds.Synthesis;

/// <summary>
/// Brings every sound to the loudness at which it is heard beside the others. What the game plays louder or softer by a factor is made
/// so much softer or louder, so that factors shape nothing that recipes have settled.
/// </summary>
static class Mastering
{
    /// <summary>Decibels of an ordinary effect in its loudest moment, and of music as a whole, as they are heard.</summary>
    const double Effect = -19, Music = -23, Jingle = -20;

    /// <summary>The highest peak of an effect: the game plays sounds up to 2.5 times as loud, and several at once.</summary>
    const float EffectPeak = 0.4f;

    const float MusicPeak = 0.9f;

    /// <param name="more">Decibels louder than others of its kind.</param>
    /// <param name="playedAt">The factor at which the game plays it.</param>
    public static void FinishEffect(Tape sound, double more, double playedAt)
    {
        Trim(sound);
        sound.Scale(Loudness.Gain(Effect + more - Loudness.OfMoment(sound)) / (float)playedAt);
        Limiter.Apply(sound, EffectPeak / (float)Math.Max(1, playedAt), ring: false);
    }

    public static void FinishMusic(Tape sound, double more, double? playedAt, bool loops)
    {
        if (!loops)
            Trim(sound);
        sound.Scale(Loudness.Gain((loops ? Music : Jingle) + more - Loudness.OfWhole(sound)) / (float)(playedAt ?? (loops ? 0.5 : 1)));
        Limiter.Apply(sound, MusicPeak, loops);
    }

    /// <summary>Takes away the silence at the end.</summary>
    static void Trim(Tape sound)
    {
        var floor = Math.Max(1e-5f, Loudness.Peak(sound) * 0.0025f);
        var end = sound.Length;
        while (end > 0 && Math.Abs(sound.Left[end - 1]) < floor && Math.Abs(sound.Right[end - 1]) < floor)
            end--;
        sound.SetLength(end, 0.01);
    }
}
