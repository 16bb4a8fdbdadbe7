/*
 * Runs one question of a scene, from its words and the character who waits to the player's tap and
 * the closing animation. A subclass fills in the words and may call LoadCharacter; that belongs
 * before activation, because OnActivate places the question by whether a character path is set. A
 * tap goes to Choose, which stores ChoiceIndex and starts Close. Close ends by switching the
 * object off, and OnDeactivate then brings the music back. Nothing is called back: progress is
 * read from IsCharacterLoaded, ChoiceIndex and IsAnimDone.
 */
using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>A question in a scene, and whoever waits for the answer. The music holds its breath meanwhile.</summary>
public abstract class ScenarioQuestion : Component, IAdvPopupUI
{
    const string ChoiceMusic = "BGM_C007_N001_V001";
    const float MusicVolume = 0.5f, MusicFade = 0.3f;

    /// <summary>Over the screen, of which sprites are no part.</summary>
    const string CharacterLayer = "UI_1";

    [Part] readonly Animator rootAnimator = null!;
    [Part("Title")] readonly Text title = null!;
    [Part("Character")] readonly Transform characterParent = null!;
    [Part("Question")] readonly Transform question = null!;
    [Part("Answers")] readonly Transform answerList = null!;

    Routine? closing;
    string characterPath = "", beforeMusic = "";
    float besideCharacter;

    /// <summary>The answer, counted from 0; -1 until there is one.</summary>
    public int ChoiceIndex { get; private set; } = -1;

    public bool IsCharacterLoaded { get; private set; }

    /// <summary>After this one question the music before it does not come back.</summary>
    public bool IsStopRecoverBGM { get; set; }

    protected Button[] Answers { get; private set; } = [];

    // ---- the question

    protected void SetTitle(string titleID) => title.Words = Text(titleID);

    protected void SetAnswer(int index, string textID) => LabelOf(index).Words = Text(textID);

    Text LabelOf(int index) => Answers[index].Object.GetInChildren<Text>(withInactive: true)!;

    static string Text(string id) => id.Length > 0 ? TextManager.Instance.GetText(id) : "";

    /// <summary>Somebody who is on stage waits there.</summary>
    /// <param name="charaID">The drawing of whoever waits for the answer.</param>
    public void LoadCharacter(string charaID)
    {
        // Comes first so that a second call neither leaves two characters standing nor forgets to
        // unload the earlier path.
        ReleaseCharacter();
        var stage = AdventureManager.Instance.AdventureScene?.AdventureScenarioPart?.CharaManager;
        // The stage is searched by the part before the first underscore, so "A_1" finds "A". If
        // that character is active there, characterPath stays empty and nothing is loaded.
        IsCharacterLoaded = stage?.DicCharacter.GetValueOrDefault(charaID.Split('_')[0]).OrNull()?.Object.IsActiveInScene == true;
        if (IsCharacterLoaded)
            return;
        characterPath = LuaEventController.GetCharacterPath(charaID);
        // When the request returns false, Place runs at once with null, so IsCharacterLoaded still
        // turns true and waiting for it comes to an end.
        if (!ResourceManager.Instance.LoadResourceRequest<SceneObject>(characterPath, LoadCategory.ADVENTURE, LoadType.DEFAULT, Place))
            Place(null);

        void Place(SceneObject? template)
        {
            // The load may finish after the question has been destroyed; there is no parent left
            // to copy to then.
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
        // The array is a snapshot, so destroying children cannot disturb the loop over them.
        foreach (var before in characterParent.Children.ToArray())
            before.Object.Destroy();
    }

    // ---- the answer

    void Choose(int index)
    {
        // Only the first tap counts: the buttons are not switched off while the closing animation
        // runs.
        if (ChoiceIndex >= 0)
            return;
        ChoiceIndex = index;
        if (AdventureManager.Instance.Parts.GetPartState() == ePartState.ScenarioPart)
            UIScenarioOptionMenu.Current?.AddLogText("", LabelOf(index).Words, isTextBuffer: true);
        closing = StartRoutine(Close());
    }

    IEnumerator<Wait> Close()
    {
        for (var i = 0; i < Answers.Length; i++)
            Answers[i].Object.Get<Animator>()?.Play(i == ChoiceIndex ? "Chosen" : "Left");
        BGMManager.Instance.Stop(MusicFade);
        yield return Wait.Seconds(MusicFade);
        rootAnimator.Play("Close");
        // Waits at least one frame, since the animator may not report "Close" right after Play. An
        // old state with its time at 1 must not count as the end.
        do
            yield return Wait.Frame;
        while (!rootAnimator.Is("Close") || rootAnimator.NormalizedTime < 1);
        Object.SetActive(false);
    }

    // ---- life

    public bool IsAnimDone() => !Object.IsActiveInScene || closing is not { IsRunning: true } && rootAnimator.NormalizedTime >= 1;

    public void SetActive(bool isActive, bool isAnim) => Object.SetActive(isActive);

    protected override void OnCreate()
    {
        // The x from the prefab is read once here, before OnActivate can overwrite it with 0.
        besideCharacter = question.LocalPosition.X;
        // The order of the buttons under the list gives each its index, which later becomes
        // ChoiceIndex.
        Answers = [.. answerList.Object.GetAllInChildren<Button>(withInactive: true)];
        foreach (var (index, answer) in Answers.Index())
            answer.Clicked.Add(() => Choose(index));
    }

    protected override void OnActivate()
    {
        (ChoiceIndex, closing) = (-1, null);
        Sight.Show(Object);
        // Moves aside only for a character that this question loads itself; with somebody already
        // on stage it stands at 0.
        question.SetLocalPositionX(characterPath.Length > 0 ? besideCharacter : 0);
        // Must be read before Play, which puts the question's own music in its place.
        beforeMusic = BGMManager.Instance.BGMName;
        BGMManager.Instance.Play(ChoiceMusic, MusicVolume);
        UIScenarioOptionMenu.Current?.AddStopFastModeSwitch(GetType().Name);
    }

    /// <summary>However it goes, the scene has its music and its buttons back.</summary>
    protected override void OnDeactivate()
    {
        // The type name is the key and has to match the one added in OnActivate.
        UIScenarioOptionMenu.Current?.RemoveStopFastModeSwitch(GetType().Name);
        if (!IsStopRecoverBGM && beforeMusic.Length > 0 && !World.IsQuitting)
            BGMManager.Instance.Play(beforeMusic, MusicVolume);
        IsStopRecoverBGM = false;
    }

    protected override void OnDestroyed() => ReleaseCharacter();
}
