using Tavi.Storage;

namespace Tavi.Presentation;

/// <summary>Everything as loud as it was made, until the player's options are read.</summary>
public sealed class DefaultVolumeController : IVolumeController
{
    public bool UpdateFlag { get; set; }
    public bool MuteMaster { get; set; }
    public bool MuteBGM { get; set; }
    public bool MuteSE { get; set; }
    public bool MuteVoice { get; set; }
    public float MasterVolume { get; set; } = 1;
    public float BGMVolume { get; set; } = 1;
    public float SEVolume { get; set; } = 1;
    public float VoiceVolume { get; set; } = 1;
}
