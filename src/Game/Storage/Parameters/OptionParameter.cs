/*
 * Keeps each volume as a whole percentage and serves it in two forms: the public int properties in
 * percent, and the IVolumeController ones as parts of 1. The mute setters and the interface's
 * volume setters go through Change, which raises UpdateFlag; the public volume setters only clamp
 * and store.
 */
namespace Tavi.Storage;

/// <summary>Language, sound and the services that the player turned off. It is also what the sound controller goes by.</summary>
public sealed class OptionParameter : IVolumeController
{
    [Saved] public LanguageType Language { get; set; } = LanguageType.en_us;
    [Saved] int masterVolume = 100;
    [Saved] int bgmVolume = 100;
    [Saved] int seVolume = 100;
    [Saved] int voiceVolume = 100;
    [Saved] bool muteMaster;
    [Saved] bool muteBGM;
    [Saved] bool muteSE;
    [Saved] bool muteVoice;
    [Saved] public bool DisablePushNotification { get; set; }
    [Saved] public bool DisableLoginPlayGameServices { get; set; }

    public bool UpdateFlag { get; set; }

    /// <summary>Percent, as the three below.</summary>
    public int MasterVolume { get => masterVolume; set => masterVolume = Percent(value); }
    public int BGMVolume { get => bgmVolume; set => bgmVolume = Percent(value); }
    public int SEVolume { get => seVolume; set => seVolume = Percent(value); }
    public int VoiceVolume { get => voiceVolume; set => voiceVolume = Percent(value); }

    public bool MuteMaster { get => muteMaster; set => Change(out muteMaster, value); }
    public bool MuteBGM { get => muteBGM; set => Change(out muteBGM, value); }
    public bool MuteSE { get => muteSE; set => Change(out muteSE, value); }
    public bool MuteVoice { get => muteVoice; set => Change(out muteVoice, value); }

    /// <summary>
    /// Explicit, since the class already has an int MasterVolume: the float one is reached only
    /// through an IVolumeController reference. A stored 55 reads as 0.55.
    /// </summary>
    float IVolumeController.MasterVolume { get => masterVolume / 100f; set => Change(out masterVolume, Percent(value)); }
    float IVolumeController.BGMVolume { get => bgmVolume / 100f; set => Change(out bgmVolume, Percent(value)); }
    float IVolumeController.SEVolume { get => seVolume / 100f; set => Change(out seVolume, Percent(value)); }
    float IVolumeController.VoiceVolume { get => voiceVolume / 100f; set => Change(out voiceVolume, Percent(value)); }

    /// <summary>
    /// Writes straight into the field that is passed, and raises the flag even when the value is
    /// the same as before.
    /// </summary>
    void Change<T>(out T place, T value)
    {
        place = value;
        UpdateFlag = true;
    }

    static int Percent(int value) => Math.Clamp(value, 0, 100);

    /// <summary>
    /// The cast drops the fraction before the clamp: 0.999 becomes 99, while 1.5 becomes 150 and
    /// then 100.
    /// </summary>
    static int Percent(float part) => Percent((int)(part * 100));
}
