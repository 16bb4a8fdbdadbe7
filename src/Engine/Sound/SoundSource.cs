namespace Tavi.Engine;

/// <summary>
/// Plays one sound with full control, and any number of others over it that only start. All of them follow this source's loudness,
/// pitch and mute. Sounds run on the wall clock, whatever the time scale.
/// </summary>
public sealed class SoundSource : Component
{
    readonly List<(Voice Voice, float Scale, float Pitch)> voices = [];
    Voice? main;
    float volume = 1, pitch = 1;
    bool mute;

    /// <summary>What <see cref="Play"/> plays.</summary>
    [Setting] public Sound? Sound { get; set; }

    [Setting] public bool Loops { get; set; }

    /// <summary>Starts by itself each time the component begins to run.</summary>
    [Setting] public bool PlaysOnActivation { get; set; }

    /// <summary>Who is heard when too many play: 0 first, 255 last.</summary>
    [Setting] public int Priority { get; set; } = 128;

    /// <summary>Loudness, 1 as recorded; may go above.</summary>
    [Setting] public float Volume { get => volume; set => Set(ref volume, value); }

    /// <summary>Speed and with it height, 1 as recorded.</summary>
    [Setting] public float Pitch { get => pitch; set => Set(ref pitch, value); }

    [Setting] public bool Mute { get => mute; set => Set(ref mute, value); }

    public bool IsPaused { get; private set; }

    /// <summary>True while anything is heard from here; not while paused.</summary>
    public bool IsPlaying
    {
        get
        {
            voices.RemoveAll(static v => v.Voice.HasEnded);
            return !IsPaused && voices.Count > 0;
        }
    }

    /// <summary>Seconds of the main sound that have been played.</summary>
    public double Time => main is { HasEnded: false } ? main.Position % Math.Max(1e-9, main.Sound.Seconds) : 0;

    /// <summary>Plays the source's sound from its beginning, in place of the one before.</summary>
    public void Play(double from = 0)
    {
        if (main is not null)
            main.IsStopped = true;
        IsPaused = false;
        main = Sound is null ? null : Begin(Sound, Loops, 1, 1, from);
    }

    /// <summary>Plays a sound once over whatever plays already.</summary>
    public void PlayOnce(Sound? sound, float scale = 1, float pitch = 1)
    {
        if (sound is not null)
            Begin(sound, loops: false, scale, pitch);
    }

    public void Pause() => SetPaused(true);

    public void Resume() => SetPaused(false);

    /// <summary>Cuts off everything that plays here.</summary>
    public void Stop()
    {
        foreach (var (voice, _, _) in voices)
            voice.IsStopped = true;
        voices.Clear();
        main = null;
        IsPaused = false;
    }

    internal override void Join()
    {
        if (PlaysOnActivation)
            Play();
    }

    internal override void Leave() => Stop();

    Voice Begin(Sound sound, bool loops, float scale, float pitch, double from = 0)
    {
        voices.RemoveAll(static v => v.Voice.HasEnded);
        var voice = new Voice(sound, loops, Priority) { IsPaused = IsPaused, From = from, Position = from };
        voices.Add((voice, scale, pitch));
        Apply();
        World.Sounds.Start(voice);
        return voice;
    }

    void SetPaused(bool value)
    {
        IsPaused = value;
        foreach (var (voice, _, _) in voices)
            voice.IsPaused = value;
    }

    void Set<T>(ref T place, T value)
    {
        place = value;
        Apply();
    }

    void Apply()
    {
        foreach (var (voice, scale, own) in voices)
            (voice.Gain, voice.Pitch) = (mute ? 0 : volume * scale, pitch * own);
    }
}
