/*
 * Loads, plays and stops a scene's noises, voices and music. Noises are looked after here: loaded
 * remembers what to unload, playing holds one channel for each name, and ClearScene gives both
 * back. Voices and music are passed on to their managers, and ClearScene does not touch them. In
 * fast mode voices and single noises are skipped, but loops still start.
 */
using Tavi.Framework;
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>Music, noises and voices of a scene. Whoever reads fast hears no noises.</summary>
public sealed class SoundCommands(LuaEventController bridge) : ILeavesTraces
{
    const string Folder = "Sound/SE/";

    /// <summary>
    /// Paths with the folder, whereas playing uses bare names: "Door" is "Sound/SE/Door" here and
    /// "Door" there. A path asked for twice stands here twice and is unloaded twice, once for each
    /// request.
    /// </summary>
    readonly List<string> loaded = [];
    readonly Dictionary<string, SoundChannel> playing = [];

    bool IsFast => bridge.Hub.UI?.ScenarioPartUI.IsFastMode == true;

    [Command]
    public void LoadSE(string stSeName)
    {
        ResourceManager.Instance.LoadResourceRequest(Folder + stSeName, LoadCategory.ADVENTURE);
        loaded.Add(Folder + stSeName);
    }

    /// <summary>Also true for one that cannot be had: nobody waits for it.</summary>
    /// <param name="stSeName">With its folder.</param>
    [Command]
    public bool IsLoadedSE(string stSeName) =>
        ResourceManager.Instance.IsResourceLoaded(stSeName)
            || loaded.Contains(stSeName) && ResourceManager.Instance.IsResourceFinished(stSeName);

    /// <summary>
    /// Asks for finished, not loaded, so a noise that cannot be had does not block the scene; true
    /// when none was asked for.
    /// </summary>
    [Command] public bool IsLoadedSEAll() => loaded.TrueForAll(ResourceManager.Instance.IsResourceFinished);

    [Command] public void PlaySE(string stSEName) => Play(stSEName, isLoop: false);

    [Command] public void PlayLoopSE(string stSEName) => Play(stSEName, isLoop: true);

    void Play(string name, bool isLoop)
    {
        // Returns before StopSE, so a call that is skipped or finds no loaded sound leaves an
        // earlier channel of that name running.
        if (IsFast && !isLoop || ResourceManager.Instance.GetResource<Sound>(Folder + name) is not { } sound)
            return;
        // Without this the new entry would replace the old channel, and neither StopSE nor
        // ClearScene could reach that one any more.
        StopSE(name);
        playing[name] = SoundResourcesController.Instance.PlaySoundSE(sound, transferControl: true, enableLoop: isLoop);
    }

    /// <summary>
    /// Tells that the noise is over, not that it sounds. One that never started, perhaps because of
    /// fast mode, counts as over, so waiting for it ends at once.
    /// </summary>
    [Command] public bool IsPlayedSE(string stSEName) => !playing.TryGetValue(stSEName, out var channel) || !channel.IsPlaying;

    [Command]
    public void StopSE(string stSEName)
    {
        if (playing.Remove(stSEName, out var channel))
            channel.Object.Destroy();
    }

    [Command]
    public void LoadVoice(string stCharacterID, string stVoiceID) =>
        VoiceManager.Instance.LoadVoice(stCharacterID, stVoiceID, LoadCategory.ADVENTURE);

    /// <summary>
    /// The voice's ID alone decides; the character is not looked at.
    /// </summary>
    [Command] public bool IsLoadedVoice(string stCharacterID, string stVoiceID) => VoiceManager.Instance.IsLoadedVoice(stVoiceID);

    [Command] public bool IsLoadedAllVoice() => VoiceManager.Instance.IsAllLoadedVoice;

    [Command]
    public void PlayVoice(string stCharacterID, string stVoiceID)
    {
        if (!IsFast)
            VoiceManager.Instance.PlayVoice(stVoiceID);
    }

    [Command] public void StopVoice(string stCharacterID, string stVoiceID) => VoiceManager.Instance.StopVoice(stVoiceID);

    [Command] public void StopAllVoice() => VoiceManager.Instance.StopAllVoice();

    [Command] public void PlayBGM(string stBGMName) => BGMManager.Instance.Play(stBGMName, AdventureDefine.BGM_VOLUME);

    [Command] public void StopBGM(float time) => BGMManager.Instance.Stop(time);

    public void ClearScene()
    {
        // Channels go before their sounds are unloaded, so none is left playing a resource that
        // has been given back.
        foreach (var channel in playing.Values)
            channel.Object.Destroy();
        playing.Clear();
        foreach (var path in loaded)
            ResourceManager.Instance.UnLoadResource(path);
        loaded.Clear();
    }
}
