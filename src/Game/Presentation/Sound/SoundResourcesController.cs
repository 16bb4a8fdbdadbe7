using Tavi.Framework;
using Tavi.Storage;

namespace Tavi.Presentation;

/// <summary>
/// The one place through which the game sounds: two sources for music, so that pieces cross over; a channel for each priority for short
/// sounds and voices; and a pool for those that their callers stop again.
/// </summary>
public sealed class SoundResourcesController : Singleton<SoundResourcesController>
{
    const float CrossOver = 0.2f;

    readonly SoundChannel[] oneShotSE = new SoundChannel[7], oneShotVoice = new SoundChannel[7];
    readonly List<SoundChannel> pool = [];
    SoundChannel primaryBGM = null!, secondaryBGM = null!;
    Transform home = null!;

    /// <summary>The player's options. Until they are read everything is as loud as it was made.</summary>
    public IVolumeController VolumeController
    {
        get;
        set
        {
            field = value;
            field.UpdateFlag = true;
        }
    } = new DefaultVolumeController();

    /// <summary>How loud a clip is to be besides; the tables know.</summary>
    public Func<Sound, float> GetMasterVolume { get; set; } = static _ => 1;

    protected override void OnMade()
    {
        var driver = MakeDriver<Driver>("SoundResourcesController");
        driver.Controller = this;
        home = driver.Transform;
        for (var i = 0; i < oneShotSE.Length; i++)
        {
            oneShotSE[i] = SoundChannel.Make(home, SoundCategory.SE, (SoundPriority)i);
            oneShotVoice[i] = SoundChannel.Make(home, SoundCategory.VOICE, (SoundPriority)i);
        }
        primaryBGM = SoundChannel.Make(home, SoundCategory.BGM, SoundPriority.Highest);
        secondaryBGM = SoundChannel.Make(home, SoundCategory.BGM, SoundPriority.Highest);
    }

    /// <summary>Starts a piece while the one before fades out. Gives the source, whose volume is the caller's.</summary>
    public SoundChannel PlaySoundBGM(Sound clip, bool enableLoop, double from = 0)
    {
        (primaryBGM, secondaryBGM) = (secondaryBGM, primaryBGM);
        primaryBGM.Play(clip, enableLoop, from);
        secondaryBGM.Stop(CrossOver);
        return primaryBGM;
    }

    public void StopSoundBGM(float fadeTime) => primaryBGM.Stop(fadeTime);

    public void PlayOneShotSE(Sound clip, SoundPriority priority, float volumeScale = 1, float pitch = 1) =>
        oneShotSE[Math.Clamp((int)priority, 0, 6)].PlayOneShot(clip, volumeScale, pitch);

    /// <summary>Plays a sound that is there already, by its path.</summary>
    public void PlayOneShotSE(string path, float volumeScale = 1)
    {
        if (World.Current.Assets.Load<Sound>(path) is { } sound)
            PlayOneShotSE(sound, SoundPriority.Normal, volumeScale);
    }

    public void PlayOneShotVoice(Sound clip, SoundPriority priority, float volumeScale = 1, float pitch = 1) =>
        oneShotVoice[Math.Clamp((int)priority, 0, 6)].PlayOneShot(clip, volumeScale, pitch);

    /// <summary>Somebody is heard whose words can be stopped.</summary>
    public bool IsSpeaking => pool.Exists(static channel => channel.IsPlaying && channel.Category == SoundCategory.VOICE);

    /// <summary>
    /// Plays a sound that can be stopped. With <paramref name="transferControl"/> the source belongs to the caller, who destroys it.
    /// </summary>
    public SoundChannel PlaySoundSE(Sound clip, bool transferControl = false, bool enableLoop = false) =>
        Play(clip, SoundCategory.SE, transferControl, enableLoop);

    public SoundChannel PlaySoundVoice(Sound clip, bool transferControl = false) =>
        Play(clip, SoundCategory.VOICE, transferControl, enableLoop: false);

    /// <summary>Ends all sounds of the pool that are of one of the kinds.</summary>
    public void Stop(SoundCategory category, float fadeTime)
    {
        foreach (var channel in pool)
            if ((channel.Category & category) != 0)
                channel.Stop(fadeTime);
    }

    SoundChannel Play(Sound clip, SoundCategory category, bool transferControl, bool enableLoop)
    {
        var channel = pool.Find(static free => !free.IsPlaying && !free.IsPause) ?? SoundChannel.Make(home, category);
        if (transferControl)
            pool.Remove(channel);
        else if (!pool.Contains(channel))
            pool.Add(channel);
        channel.Category = category;
        channel.Volume = 1;
        channel.Play(clip, enableLoop);
        return channel;
    }

    /// <summary>Brings changed options to all sources, once a frame at most.</summary>
    sealed class Driver : Component
    {
        public SoundResourcesController Controller = null!;
        OptionParameter? known;

        protected override void OnFrame()
        {
            // A save that was read brings options of its own.
            if (ParameterManager.Instance.GameParameter.OptionParameter is var options && options != known)
                Controller.VolumeController = known = options;
            if (!Controller.VolumeController.UpdateFlag)
                return;
            Controller.VolumeController.UpdateFlag = false;
            foreach (var channel in Object.GetAllInChildren<SoundChannel>())
                channel.Apply();
        }
    }
}
