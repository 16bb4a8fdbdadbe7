using System.Numerics;
using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>
/// A turning point of the case: somebody bursts into the picture and names the riddle, or its answer. The music falls silent, and the
/// animation says when the line is heard.
/// </summary>
[Template("Adventure/Prefabs/Scenario/ScenarioCutIn")]
public sealed class CharacterCutInController : Component, IAdvPopupUI
{
    const string POPUP_SE_PATH = "Sound/SE/SE_A_C020_N001_V001", Calls = "Sound/Voice/Talk/";
    const float POPUP_SE_VOLUME = 2.3f, MusicFadeOut = 0.1f, MusicFadeIn = 0.8f;

    /// <summary>How many times as fast it goes by for whoever rushes through.</summary>
    const float FastSpeed = 6;

    readonly LoadedPicture picture = new();
    readonly LoadedAssets calls = new();

    [Part] readonly Animator animator = null!;
    [Part("Character_Image")] readonly Image character = null!;
    [Part("Character_Shadow")] readonly Image characterShadow = null!;
    [Part("Text_Sentence")] readonly Text sentence = null!;
    [Part("Text_Sentence_Shadow")] readonly Text sentenceShadow = null!;

    string motion = "", voiceID = "", nameID = "";

    /// <summary>The sound of somebody's voice, for players who do not hear the words themselves.</summary>
    Sound? call;

    /// <param name="nTypeIndex">0 names the riddle, anything else the answer.</param>
    public void SetParameter(string dataBaseID, int nTypeIndex)
    {
        var hub = AdventureManager.Instance;
        if (!hub.Tables.CutInPerformDataBase.TryGetData(dataBaseID, out var row))
        {
            Log.Error($"A script asks for \"{dataBaseID}\", which is no cut-in");
            return;
        }
        (var pictureID, var textID, var voice, motion) = nTypeIndex == 0
            ? (row.ChallengeSpriteID, row.ChallengeTextID, row.ChallengeVoiceID, row.ChallengeAnimationTriggerName)
            : (row.SolveSpriteID, row.SolveTextID, row.SolveVoiceID, row.SolveAnimationTriggerName);
        nameID = hub.Tables.FindCharacter(row.CharacterID)?.NameID ?? "";
        sentence.Words = sentenceShadow.Words = TextManager.Instance.GetText(textID);
        picture.Load(AdventureTexturePathGetter.GetPath(pictureID), Show);
        ReleaseVoice();
        voiceID = voice;
        if (voiceID.Length > 0)
            VoiceManager.Instance.LoadVoice(row.CharacterID, voiceID, LoadCategory.ADVENTURE);
        if (!VoiceManager.IsEnableVoice)
            calls.Load<Sound>($"{Calls}{row.CharacterID}_{motion}", sound => call = sound);
        foreach (var part in Object.GetAllInChildren<SpriteSwitch>(withInactive: true))
            part.frame = nTypeIndex;
    }

    void Show(Sprite? sprite)
    {
        foreach (var image in new[] { character, characterShadow })
        {
            image.Sprite = sprite;
            image.Rect!.SizeDelta = sprite?.Size ?? Vector2.Zero;
        }
    }

    public bool IsSpriteLoaded() => picture.IsLoaded;

    public bool IsVoiceLoaded() => calls.IsDone && (voiceID.Length == 0 || VoiceManager.Instance.IsLoadedVoice(voiceID));

    /// <summary>Called by the animation.</summary>
    public void PlayVoice()
    {
        if (voiceID.Length > 0)
            VoiceManager.Instance.PlayVoiceOneShot(voiceID, SoundPriority.Normal);
        if (call is not null)
            SoundResourcesController.Instance.PlayOneShotVoice(call, SoundPriority.Normal);
    }

    void Open()
    {
        SoundResourcesController.Instance.PlayOneShotSE(POPUP_SE_PATH, POPUP_SE_VOLUME);
        animator.Play(motion);
        // It goes by; whoever has missed it finds it there, after what was said before.
        AdventureManager.Instance.UI?.ScenarioPartUI.LogMessage();
        UIScenarioOptionMenu.Current?.AddLogText(TextManager.Instance.GetText(nameID), sentence.Words, isTextBuffer: false);
    }

    // ---- life

    public bool IsAnimDone() => !Object.IsActiveInScene || animator.Is("CloseWait");

    /// <summary>It is made for one moment.</summary>
    public void SetActive(bool isActive, bool isAnim)
    {
        if (!isActive)
        {
            Object.Destroy();
            return;
        }
        Object.SetActive(true);
        if (isAnim)
            Open();
    }

    protected override void OnFrame() =>
        animator.Speed = AdventureManager.GetInstance()?.UI?.ScenarioPartUI.IsFastMode == true ? FastSpeed : 1;

    protected override void OnActivate() => BGMManager.Instance.ChangeVolume(0, MusicFadeOut);

    protected override void OnDeactivate()
    {
        if (!World.IsQuitting)
            BGMManager.Instance.ChangeVolume(AdventureDefine.BGM_VOLUME, MusicFadeIn);
    }

    protected override void OnDestroyed()
    {
        picture.Release();
        ReleaseVoice();
    }

    void ReleaseVoice()
    {
        if (voiceID.Length > 0)
            VoiceManager.Instance.UnloadVoice(voiceID);
        calls.Release();
        (voiceID, call) = ("", null);
    }
}
