/*
 * Keeps a table of voices by voice ID, each with its path, load category, language, clip and last
 * source. A load enters the voice first and fills in the clip when the resource manager answers;
 * callers ask whether it is loaded, then play it by ID through the sound controller. Voices play
 * as one-shots, which leave no source behind, or as sounds that can be stopped. Unloading drops
 * the entry and gives the resource back under the same path and category.
 */
using Tavi.Framework;
using Tavi.Storage;

namespace Tavi.Presentation;

/// <summary>
/// Loads and plays what characters say. They speak only when the game speaks Japanese; otherwise every voice counts as loaded.
/// </summary>
public sealed class VoiceManager : Singleton<VoiceManager>
{
    sealed class Data
    {
        public required string Path { get; init; }
        public required LoadCategory LoadCategory { get; init; }
        public required LanguageType LanguageType { get; init; }
        public Sound? Clip { get; set; }
        public SoundChannel? Source { get; set; }
        /// <summary>
        /// Kept apart from the clip, because a load that ends with null is finished too.
        /// </summary>
        public bool Loaded { get; set; }
    }

    readonly Dictionary<string, Data> voiceList = [];

    public static bool IsEnableVoice => ParameterManager.Instance.GetLanguage() == LanguageType.ja_jp;

    public void LoadVoice(string characterID, string voiceID, LoadCategory loadCategory, LanguageType language = LanguageType.Max) =>
        Load(characterID, voiceID, loadCategory, language, isBuiltIn: false);

    public void LoadBuildInVoice(string characterID, string voiceID, LoadCategory loadCategory, LanguageType language = LanguageType.Max) =>
        Load(characterID, voiceID, loadCategory, language, isBuiltIn: true);

    void Load(string characterID, string voiceID, LoadCategory loadCategory, LanguageType language, bool isBuiltIn)
    {
        if (!IsEnableVoice)
            return;
        // Max means the current language, which the check above has narrowed to ja_jp.
        if (language == LanguageType.Max)
            language = ParameterManager.Instance.GetLanguage();
        // The voice ID alone is the key: the same language keeps the first entry and its category,
        // another language replaces it.
        if (voiceList.TryGetValue(voiceID, out var known))
        {
            if (known.LanguageType == language)
                return;
            UnloadVoice(voiceID);
        }
        var word = language == LanguageType.en_us ? "EnUs" : "JaJp";
        // For example, built-in voice "v05" of "c01" in ja_jp gives
        // "BuildIn/Sound/Voice/JaJp/c01/v05_JaJp".
        var path = $"{(isBuiltIn ? "BuildIn/" : "")}Sound/Voice/{word}/{characterID}/{voiceID}_{word}";
        var data = voiceList[voiceID] = new Data { Path = path, LoadCategory = loadCategory, LanguageType = language };
        if (isBuiltIn)
            ResourceManager.Instance.DirectLoadResourceRequest<Sound>(path, loadCategory, LoadType.DEFAULT, Take);
        else if (!ResourceManager.Instance.LoadResourceRequest<Sound>(path, loadCategory, LoadType.DEFAULT, Take))
            // Whom no pack knows stays silent, and nobody waits for it.
            Take(null);

        // Writes to the entry of its own request, so a late answer does not touch an entry that
        // has replaced it.
        void Take(Sound? clip) => (data.Clip, data.Loaded) = (clip, true);
    }

    public void PlayVoiceOneShot(string voiceID, SoundPriority priority, float volumeScale = 1)
    {
        if (IsEnableVoice && voiceList.GetValueOrDefault(voiceID)?.Clip is { } clip)
            SoundResourcesController.Instance.PlayOneShotVoice(clip, priority, volumeScale);
    }

    /// <summary>Plays a voice that <see cref="StopVoice"/> can end.</summary>
    public void PlayVoice(string voiceID)
    {
        if (IsEnableVoice && voiceList.GetValueOrDefault(voiceID) is { Clip: { } clip } data)
            data.Source = SoundResourcesController.Instance.PlaySoundVoice(clip);
    }

    public void StopVoice(string voiceID)
    {
        // Once the voice has ended, others may speak through its source.
        if (voiceList.GetValueOrDefault(voiceID) is { Source: { } source } data && source.Clip == data.Clip)
            source.Stop();
    }

    public void StopAllVoice()
    {
        foreach (var voice in voiceList.Keys)
            StopVoice(voice);
    }

    public void UnloadVoice(string voiceID)
    {
        if (voiceList.Remove(voiceID, out var data))
            ResourceManager.Instance.UnLoadResource(data.Path, data.LoadCategory);
    }

    public void UnloadVoice(LoadCategory loadCategory)
    {
        // An entry must have all the bits asked for: asking for 3 takes 3 and 7 but leaves 1. The
        // list is a copy, since unloading removes entries.
        foreach (var (voice, _) in voiceList.Where(pair => (pair.Value.LoadCategory & loadCategory) == loadCategory).ToList())
            UnloadVoice(voice);
    }

    /// <summary>
    /// With voices enabled, an ID that was not requested counts as not loaded.
    /// </summary>
    public bool IsLoadedVoice(string voiceID) => !IsEnableVoice || voiceList.GetValueOrDefault(voiceID)?.Loaded == true;

    /// <summary>
    /// True for an empty table too.
    /// </summary>
    public bool IsAllLoadedVoice => !IsEnableVoice || voiceList.Values.All(static data => data.Loaded);
}
