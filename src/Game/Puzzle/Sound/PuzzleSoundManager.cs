using Tavi.Framework;
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>Plays the sounds of the puzzle by their numbers. The same sound twice at almost the same moment is played once.</summary>
public sealed class PuzzleSoundManager(PuzzleManager puzzleManager)
{
    const float SE_BLANK_TIME = 0.067f;
    const float MusicVolume = 0.5f;

    readonly Sound?[] clips = Array.ConvertAll(PuzzleSoundDefine.SeDataArray, static data =>
        ResourceManager.Instance.GetResource<Sound>(PuzzleSoundDefine.SOUND_FOLDER_NAME + data.file));

    readonly double[] lastPlayTime = new double[PuzzleSoundDefine.SeDataArray.Length];
    readonly (string VoiceID, SoundPriority Priority, float Volume)[] voices = new (string, SoundPriority, float)[3];

    public void PlaySE(SeID seID, float volume = 1, float pitch = 1)
    {
        var index = (int)seID - 1;
        if (index < 0 || index >= clips.Length || puzzleManager.Time - lastPlayTime[index] < SE_BLANK_TIME)
            return;
        lastPlayTime[index] = puzzleManager.Time;
        if (clips[index] is { } clip)
            SoundResourcesController.Instance.PlayOneShotSE(
                clip, PuzzleSoundDefine.SeDataArray[index].priority, PuzzleSoundDefine.SeDataArray[index].volume * volume, pitch);
    }

    public static void PlayBGM(string bgmName) => BGMManager.Instance.Play(bgmName, MusicVolume);

    public static void StopBGM(float time) => BGMManager.Instance.Stop(time);

    public void SetVoiceInfo(PuzzleVoiceDefine.VoiceType voiceType, string voiceID, SoundPriority priority, float volume)
    {
        if (voiceType is >= PuzzleVoiceDefine.VoiceType.Cool and <= PuzzleVoiceDefine.VoiceType.Wonderful)
            voices[(int)voiceType - 1] = (voiceID, priority, volume);
    }

    public void PlayVoice(PuzzleVoiceDefine.VoiceType voiceType)
    {
        if (voiceType != PuzzleVoiceDefine.VoiceType.None && voices[(int)voiceType - 1] is { VoiceID: not null } voice)
            VoiceManager.Instance.PlayVoiceOneShot(voice.VoiceID, voice.Priority, voice.Volume);
    }
}
