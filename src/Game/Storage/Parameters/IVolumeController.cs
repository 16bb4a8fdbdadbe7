namespace Tavi.Storage;

/// <summary>The player's sound settings. Volumes run from 0 to 1.</summary>
public interface IVolumeController
{
    /// <summary>The settings changed and have not been heard yet.</summary>
    bool UpdateFlag { get; set; }

    bool MuteMaster { get; set; }
    bool MuteBGM { get; set; }
    bool MuteSE { get; set; }
    bool MuteVoice { get; set; }

    float MasterVolume { get; set; }
    float BGMVolume { get; set; }
    float SEVolume { get; set; }
    float VoiceVolume { get; set; }
}
