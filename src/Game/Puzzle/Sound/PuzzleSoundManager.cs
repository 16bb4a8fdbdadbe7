using Tavi.Framework;
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>Plays the sounds of the puzzle by their numbers. The same sound twice at almost the same moment is played once.</summary>
public sealed class PuzzleSoundManager(PuzzleManager puzzleManager)
{
    const float SE_BLANK_TIME = 0.067f;
    const float MusicVolume = 0.5f, SoftMusicVolume = 0.2f, MusicFade = 0.4f;

    /// <summary>A sound that comes again within this time climbs a step.</summary>
    const float ClimbTime = 0.4f;

    /// <summary>How long a sound counts for those after it, and how much.</summary>
    const float CrowdTime = 0.3f, CrowdWeight = 0.15f;

    static readonly WorldLocal<Routine?> AfterJingle = new();

    readonly Dictionary<SeID, SeInfo> sounds =
        PuzzleSoundDefine.SeDataArray.ToDictionary(static data => data.id, static data => new SeInfo(data));
    readonly (string VoiceID, SoundPriority Priority, float Volume)[] voices = new (string, SoundPriority, float)[4];
    double crowdedAt;
    float crowd;

    public void PlaySE(SeID seID, float volume = 1, float pitch = 1)
    {
        if (!sounds.TryGetValue(seID, out var sound) || puzzleManager.Time - sound.LastPlayTime < SE_BLANK_TIME)
            return;
        var climb = ClimbOf(seID);
        sound.Step = puzzleManager.Time - sound.LastPlayTime < ClimbTime ? Math.Min(sound.Step + 1, climb.Length - 1) : 0;
        sound.LastPlayTime = puzzleManager.Time;
        pitch *= climb[sound.Step];
        if (seID is SeID.PieceLanding or SeID.PieceDisappear or SeID.Match_Brick)
            pitch *= 0.9f + 0.2f * Random.Shared.NextSingle();
        if (sound.Clip is { } clip)
            SoundResourcesController.Instance.PlayOneShotSE(clip, sound.Data.priority, JoinCrowd(sound.Data.volume * volume), pitch);
    }

    /// <summary>The more is heard at a moment, the softer is what comes on top, or a row of barrels would hurt.</summary>
    float JoinCrowd(float volume)
    {
        crowd *= MathF.Exp((float)(crowdedAt - puzzleManager.Time) / CrowdTime);
        crowdedAt = puzzleManager.Time;
        var share = 1 / MathF.Sqrt(1 + CrowdWeight * crowd);
        crowd += volume * volume;
        return volume * share;
    }

    /// <summary>What is counted many times in a row rises, always within C major.</summary>
    static ReadOnlySpan<float> ClimbOf(SeID sound) => sound switch
    {
        SeID.Clear_Coin => [1, 9 / 8f, 4 / 3f, 3 / 2f, 5 / 3f, 2],
        SeID.BoosterItemAppear => [1, 4 / 3f, 16 / 9f, 2],
        SeID.PieceCollected => [1, 4 / 3f, 3 / 2f, 16 / 9f, 2],
        _ => [1]
    };

    public static void PlayBGM(string bgmName)
    {
        if (BGMManager.Instance.BGMName == bgmName)
            BGMManager.Instance.ChangeVolume(MusicVolume, MusicFade);
        else
            BGMManager.Instance.Play(bgmName, MusicVolume);
    }

    /// <summary>A jingle in place of the music, which comes back softly after it, however long the player thinks.</summary>
    /// <param name="seconds">When the jingle fades.</param>
    public void PlayJingle(SeID jingle, string bgmName, float seconds)
    {
        StopBGM(0.2f);
        PlaySE(jingle);
        AfterJingle.Value = RoutineManager.Instance.DoAfterTime(seconds, () =>
        {
            if (BGMManager.Instance.BGMName.Length == 0 && PuzzleController.Instance is not null)
                BGMManager.Instance.Play(bgmName, SoftMusicVolume);
        });
    }

    /// <summary>Music that waits for the end of a jingle does not come any more either.</summary>
    public static void StopBGM(float time)
    {
        RoutineManager.Instance.StopDoAfterTime(AfterJingle.Value);
        BGMManager.Instance.Stop(time);
    }

    public void SetVoiceInfo(PuzzleVoiceDefine.VoiceType voiceType, string voiceID, SoundPriority priority, float volume)
    {
        if (voiceType is >= PuzzleVoiceDefine.VoiceType.Cool and <= PuzzleVoiceDefine.VoiceType.Deed)
            voices[(int)voiceType - 1] = (voiceID, priority, volume);
    }

    public void PlayVoice(PuzzleVoiceDefine.VoiceType voiceType)
    {
        if (voiceType == PuzzleVoiceDefine.VoiceType.None || voices[(int)voiceType - 1] is not { VoiceID: not null } voice)
            return;
        if (!VoiceManager.IsEnableVoice
            && ResourceManager.Instance.GetResource<Sound>(PuzzleVoiceDefine.GetCallPath(voice.VoiceID)) is { } call)
            SoundResourcesController.Instance.PlayOneShotVoice(call, voice.Priority, voice.Volume);
        else
            VoiceManager.Instance.PlayVoiceOneShot(voice.VoiceID, voice.Priority, voice.Volume);
    }

    sealed class SeInfo(PuzzleSoundDefine.SeData data)
    {
        public readonly PuzzleSoundDefine.SeData Data = data;
        public readonly Sound? Clip = ResourceManager.Instance.GetResource<Sound>(PuzzleSoundDefine.SOUND_FOLDER_NAME + data.file);

        /// <summary>How far it has climbed.</summary>
        public int Step;

        public double LastPlayTime;
    }
}
