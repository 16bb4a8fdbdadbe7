namespace Tavi.Presentation;

/// <summary>Plays sounds that its template names, by their number.</summary>
public sealed class SeComponent : Component
{
    readonly Dictionary<int, SoundChannel> loops = [];

    [Setting] public Sound?[] AudioClip { get; set; } = [];

    /// <summary>By sound; 1 without an entry.</summary>
    [Setting] public float[] seVolume { get; set; } = [];

    /// <summary>Seconds in which a sound that goes on fades out.</summary>
    [Setting] public float[] stopFadeTime { get; set; } = [];

    /// <summary>Plays a sound whenever the object appears.</summary>
    [Setting] public bool isEnablePlay { get; set; }

    [Setting] public int enablePlaySeIndex { get; set; }

    /// <summary>Plays once. A number beyond the ends means the end.</summary>
    public void PlaySe(int index)
    {
        if (Find(ref index) is { } clip)
            SoundResourcesController.Instance.PlayOneShotSE(clip, SoundPriority.Normal, VolumeOf(index));
    }

    /// <summary>Plays once, higher or lower than recorded.</summary>
    public void PlayTuned(int index, float pitch)
    {
        if (Find(ref index) is { } clip)
            SoundResourcesController.Instance.PlayOneShotSE(clip, SoundPriority.Normal, VolumeOf(index), pitch);
    }

    /// <summary>Plays until it is stopped; a second call begins anew.</summary>
    public void PlayLoopSe(int index)
    {
        if (Find(ref index) is not { } clip)
            return;
        if (loops.TryGetValue(index, out var source))
            source.Play(clip, enableLoop: true);
        else
            loops[index] = source = SoundResourcesController.Instance.PlaySoundSE(clip, transferControl: true, enableLoop: true);
        source.Volume = VolumeOf(index);
    }

    public void StopLoopSe(int index)
    {
        if (Find(ref index) is not null && loops.Remove(index, out var source))
            End(source, stopFadeTime.ElementAtOrDefault(index));
    }

    protected override void OnActivate()
    {
        if (isEnablePlay)
            PlaySe(enablePlaySeIndex);
    }

    protected override void OnDestroyed()
    {
        foreach (var source in loops.Values)
            End(source, 0);
    }

    static void End(SoundChannel source, float fadeTime)
    {
        source.Stop(fadeTime);
        source.Object.Destroy(fadeTime);
    }

    Sound? Find(ref int index) => AudioClip.Length == 0 ? null : AudioClip[index = Math.Clamp(index, 0, AudioClip.Length - 1)];

    float VolumeOf(int index) => index < seVolume.Length ? seVolume[index] : 1;
}
