using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>A page beside the scene on which up to three keywords are written while somebody reasons aloud.</summary>
[Template("Adventure/Prefabs/Scenario/ScenarioKeywordMemoWindow")]
public sealed class KeywordMemoController : Component, IAdvPopupUI
{
    const string POPUP_SE_PATH = "Sound/SE/SE_A_C021_N001_V001", POPDOWN_SE_PATH = "Sound/SE/SE_A_C021_N003_V001",
        WRITE_SE_PATH = "Sound/SE/SE_A_C021_N002_V001";

    [Part("Root")] readonly Animator root = null!;
    [Part("Place")] readonly Transform place = null!;
    [Part("Keyword1..3")] readonly Animator[] keywords = [];

    string[] texts = [];

    /// <summary>Where it hangs, as far away from people as it can.</summary>
    public float PlaceX { get => place.Position.X; set => place.SetPositionX(value); }

    protected override void OnCreate()
    {
        texts = new string[keywords.Length];
        foreach (var keyword in keywords)
            keyword.Object.SetActive(false);
    }

    AdventureScenarioWriter Writer(int index) => keywords[index].Object.GetInChildren<AdventureScenarioWriter>(withInactive: true)!;

    /// <summary>Gets a line ready. False when there is none of that number.</summary>
    public bool SetText(string stTextID, int nIndex)
    {
        if (nIndex < 0 || nIndex >= keywords.Length)
            return false;
        texts[nIndex] = TextManager.Instance.GetText(stTextID);
        keywords[nIndex].Object.SetActive(true);
        keywords[nIndex].Play("Close");
        return true;
    }

    /// <summary>Writes what the line has been given. False when that is nothing.</summary>
    public bool OpenText(int nIndex)
    {
        if (nIndex < 0 || nIndex >= keywords.Length || !keywords[nIndex].Object.IsActive)
            return false;
        SoundResourcesController.Instance.PlayOneShotSE(WRITE_SE_PATH);
        keywords[nIndex].Play("Open");
        Writer(nIndex).TextInput(texts[nIndex]);
        return true;
    }

    public bool IsWritingDone(int nIndex) => nIndex < 0 || nIndex >= keywords.Length || Writer(nIndex).IsWritingDone;

    // ---- life

    public bool IsAnimDone() => !Object.IsActiveInScene || root.NormalizedTime >= 1;

    /// <summary>Closing it without an animation throws the page away.</summary>
    public void SetActive(bool isActive, bool isAnim)
    {
        if (!isActive && !isAnim)
        {
            Object.Destroy();
            return;
        }
        if (isActive)
            Object.SetActive(true);
        if (!Object.IsActiveInScene || !isAnim || root.Is(isActive ? "Open" : "Close"))
            return;
        SoundResourcesController.Instance.PlayOneShotSE(isActive ? POPUP_SE_PATH : POPDOWN_SE_PATH);
        root.Play(isActive ? "Open" : "Close");
    }
}
