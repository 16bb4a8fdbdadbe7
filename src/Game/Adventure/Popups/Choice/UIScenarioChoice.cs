using Tavi.Framework;
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>A question in a scene, with its answers and whoever waits for one. The music holds its breath meanwhile.</summary>
[Template("Adventure/Prefabs/Scenario/ScenarioChoices")]
public sealed class UIScenarioChoice : Component, IAdvPopupUI
{
    const string ChoiceMusic = "BGM_C007_N001_V001";
    const float MusicVolume = 0.5f, MusicFade = 0.3f;

    /// <summary>Over the screen, of which sprites are no part.</summary>
    const string CharacterLayer = "UI_1";

    [Part] readonly Animator rootAnimator = null!;
    [Part("Title")] readonly Text title = null!;
    [Part("Character")] readonly Transform characterParent = null!;
    [Part("Question")] readonly Transform question = null!;
    [Part("Answer1..3")] readonly Button[] answers = [];

    readonly string?[] texts = new string?[3];
    Routine? closing;
    string characterPath = "", beforeMusic = "";
    float besideCharacter;

    /// <summary>The answer, counted from 0; -1 until there is one.</summary>
    public int ChoiceIndex { get; private set; } = -1;

    public bool IsCharacterLoaded { get; private set; }

    /// <summary>After this one question the music before it does not come back.</summary>
    public bool IsStopRecoverBGM { get; set; }

    public SceneObject? SceneObject => IsDestroyed ? null : Object;

    static UIScenarioOptionMenu? Menu => AdventureManager.GetInstance()?.UI.OrNull()?.ScenarioPartUI.OptionMenu;

    // ---- the question

    /// <summary>Answers without a text are not offered.</summary>
    public void SetChoiceMessage(string titleID, string[] sentencesIDs)
    {
        title.Words = titleID.Length > 0 ? TextManager.Instance.GetText(titleID) : "";
        for (var i = 0; i < answers.Length; i++)
        {
            texts[i] = i < sentencesIDs.Length ? TextManager.Instance.GetText(sentencesIDs[i]) : null;
            answers[i].Object.SetActive(texts[i] is not null);
            answers[i].Object.GetInChildren<Text>(withInactive: true)?.Words = texts[i] ?? "";
        }
    }

    /// <summary>Somebody who is on stage waits there.</summary>
    /// <param name="charaID">The drawing of whoever waits for the answer.</param>
    public void LoadCharacter(string charaID)
    {
        ReleaseCharacter();
        var stage = AdventureManager.Instance.AdventureScene?.AdventureScenarioPart?.CharaManager;
        IsCharacterLoaded = stage?.DicCharacter.GetValueOrDefault(charaID.Split('_')[0]).OrNull()?.Object.IsActiveInScene == true;
        if (IsCharacterLoaded)
            return;
        characterPath = LuaEventController.GetCharacterPath(charaID);
        if (!ResourceManager.Instance.LoadResourceRequest<SceneObject>(characterPath, LoadCategory.ADVENTURE, LoadType.DEFAULT, Place))
            Place(null);

        void Place(SceneObject? template)
        {
            if (IsDestroyed)
                return;
            template?.Copy(characterParent).Get<SortingGroup>()?.SortingLayer = CharacterLayer;
            // Without anybody the question is asked all the same.
            IsCharacterLoaded = true;
        }
    }

    void ReleaseCharacter()
    {
        if (characterPath.Length > 0)
            ResourceManager.Instance.UnLoadResource(characterPath);
        characterPath = "";
        foreach (var before in characterParent.Children.ToArray())
            before.Object.Destroy();
    }

    // ---- the answer

    void Choose(int index)
    {
        if (ChoiceIndex >= 0)
            return;
        ChoiceIndex = index;
        if (AdventureManager.Instance.GetPartState() == ePartState.ScenarioPart)
            Menu?.AddLogText("", texts[index] ?? "", isTextBuffer: true);
        closing = StartRoutine(Close());
    }

    IEnumerator<Wait> Close()
    {
        for (var i = 0; i < answers.Length; i++)
            answers[i].Object.Get<Animator>()?.Play(i == ChoiceIndex ? "Chosen" : "Left");
        BGMManager.Instance.Stop(MusicFade);
        yield return Wait.Seconds(MusicFade);
        rootAnimator.Play("Close");
        do
            yield return Wait.Frame;
        while (!rootAnimator.Is("Close") || rootAnimator.NormalizedTime < 1);
        Object.SetActive(false);
    }

    // ---- life

    public bool IsAnimDone() => !Object.IsActiveInScene || closing is not { IsRunning: true } && rootAnimator.NormalizedTime >= 1;

    public bool IsForceCloseOtherUI() => true;

    public void SetActive(bool isActive, bool isAnim) => Object.SetActive(isActive);

    protected override void OnCreate()
    {
        besideCharacter = question.LocalPosition.X;
        foreach (var (index, answer) in answers.Index())
            answer.Clicked.Add(() => Choose(index));
    }

    protected override void OnActivate()
    {
        (ChoiceIndex, closing) = (-1, null);
        question.LocalPosition = question.LocalPosition with { X = characterPath.Length > 0 ? besideCharacter : 0 };
        beforeMusic = BGMManager.Instance.BGMName;
        BGMManager.Instance.Play(ChoiceMusic, MusicVolume);
        Menu?.AddStopFastModeSwitch(nameof(UIScenarioChoice));
    }

    /// <summary>However it goes, the scene has its music and its buttons back.</summary>
    protected override void OnDeactivate()
    {
        Menu?.RemoveStopFastModeSwitch(nameof(UIScenarioChoice));
        if (!IsStopRecoverBGM && beforeMusic.Length > 0 && !World.IsQuitting)
            BGMManager.Instance.Play(beforeMusic, MusicVolume);
        IsStopRecoverBGM = false;
    }

    protected override void OnDestroyed() => ReleaseCharacter();
}
