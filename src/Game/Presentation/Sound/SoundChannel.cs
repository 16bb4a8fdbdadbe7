using Tavi.Framework;

namespace Tavi.Presentation;

/// <summary>A source of sound that follows the player's options, and can fade.</summary>
public sealed class SoundChannel : Component
{
    SoundSource source = null!;
    float volume = 1, fade = 1, fadeTo = 1, fadeSpeed, clipVolume = 1;

    public SoundCategory Category { get; set; } = SoundCategory.SE;

    /// <summary>What the caller wants, 1 as recorded.</summary>
    public float Volume
    {
        get => volume;
        set
        {
            volume = value;
            Apply();
        }
    }

    /// <summary>What <see cref="Play"/> played last.</summary>
    public Sound? Clip => source.Sound;

    /// <summary>Seconds of the piece that have been played.</summary>
    public double Time => source.Time;

    public bool IsPlaying => source.IsPlaying;

    public bool IsPause => source.IsPaused;

    public static SoundChannel Make(Transform parent, SoundCategory category, SoundPriority priority = SoundPriority.Normal)
    {
        var channel = new SceneObject(category.ToString(), parent).Add<SoundChannel>();
        channel.Category = category;
        channel.source.Priority = priority.GetNumber();
        return channel;
    }

    protected override void OnCreate() => source = Object.Add<SoundSource>();

    /// <summary>Plays a sound with full control, in place of the one before.</summary>
    public void Play(Sound clip, bool enableLoop, double from = 0)
    {
        (fade, fadeTo, clipVolume) = (1, 1, SoundResourcesController.Instance.GetMasterVolume(clip));
        (source.Sound, source.Loops) = (clip, enableLoop);
        Apply();
        source.Play(from);
    }

    /// <summary>Plays a sound over whatever plays here.</summary>
    public void PlayOneShot(Sound clip, float volumeScale, float pitch)
    {
        (fade, fadeTo, clipVolume) = (1, 1, 1);
        Apply();
        source.PlayOnce(clip, volumeScale * SoundResourcesController.Instance.GetMasterVolume(clip), pitch);
    }

    public void Pause() => source.Pause();

    public void RePause() => source.Resume();

    /// <summary>Falls silent over that many seconds and ends then.</summary>
    public void Stop(float fadeTime = 0)
    {
        if (fadeTime <= 0)
            source.Stop();
        else
            (fadeTo, fadeSpeed) = (0, 1 / fadeTime);
    }

    /// <summary>Takes over the player's options and the fade as they are now.</summary>
    public void Apply()
    {
        var options = SoundResourcesController.Instance.VolumeController;
        var (own, mute) = Category switch
        {
            SoundCategory.BGM => (options.BGMVolume, options.MuteBGM),
            SoundCategory.VOICE => (options.VoiceVolume, options.MuteVoice),
            _ => (options.SEVolume, options.MuteSE)
        };
        source.Volume = volume * fade * clipVolume * own * options.MasterVolume;
        source.Mute = mute || options.MuteMaster;
    }

    protected override void OnFrame()
    {
        if (fade == fadeTo)
            return;
        fade = Math.Max(fadeTo, fade - Global.DeltaTime * fadeSpeed);
        Apply();
        if (fade <= 0)
            source.Stop();
    }
}
