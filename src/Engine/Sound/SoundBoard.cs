namespace Tavi.Engine;

/// <summary>All voices that play, and who lets them be heard. Without an output everything runs the same, in silence.</summary>
public sealed class SoundBoard
{
    readonly List<Voice> playing = [];

    public ISoundOutput? Output { get; set; }

    /// <summary>Told of each voice as it starts.</summary>
    public event Action<Voice>? Started;

    internal void Start(Voice voice)
    {
        playing.Add(voice);
        Output?.Start(voice);
        Started?.Invoke(voice);
    }

    internal void Step(float seconds)
    {
        var kept = 0;
        for (var i = 0; i < playing.Count; i++)
        {
            var voice = playing[i];
            if (!voice.IsPaused)
                voice.Position += seconds * voice.Pitch;
            if (!voice.HasEnded)
                playing[kept++] = voice;
        }
        playing.RemoveRange(kept, playing.Count - kept);
    }
}
