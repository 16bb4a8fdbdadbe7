/*
 * Gathers the parts of the adventure screen and passes most calls on to them. Showing or hiding
 * counters and buttons is deferred: the Request methods only store a wish, and OnLateFrame tries
 * it each frame until the animators stand still. The full-screen cover works at once, and its last
 * target is kept so that a fade can be cut short. OnCreate has to run first, since it fills the
 * counter list and hides both parts until ChangePart picks one.
 */
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>
/// The adventure's screen: counters, the place's buttons, the words of a scene, and every window. Whoever wants the counters or buttons
/// shown or hidden asks here; that happens as soon as they rest, and the last wish counts.
/// </summary>
[Template("Adventure/Prefabs/uiAdventure")]
public sealed class UIAdventure : Component
{
    /// <summary>
    /// Animator state names, not triggers: the triggers are "Open" and "Close". UIAdventureMainPart
    /// compares against the same two strings, so a renamed state must change in both.
    /// </summary>
    const string Hidden = "InvisibleWaitting", Shown = "Wait";

    BaseParameterCounter[] counters = [];
    [Part("FadeImage")] readonly ImageFadeController cover = null!;
    [Part("Counters")] readonly Canvas counterCanvas = null!;
    [Part("PlaceShade")] readonly ImageFadeController shade = null!;

    /// <summary>
    /// Null means no wish is waiting. A newer request replaces the whole record, so a number update
    /// asked for by an earlier, unserved one is lost with it.
    /// </summary>
    CounterRequest? countersWanted;
    bool? buttonsWanted, buttonsEnabled;
    float coverAlpha;
    Color coverColor = Color.White;

    public enum eParameterUIType
    {
        Life = 0, Coin = 1, Idea = 2
    }

    sealed record CounterRequest(bool IsActive, bool IsNumUpdate, bool IsNumProduct);

    [Part("uiMainPart")] public UIAdventureMainPart MainPartUI { get; } = null!;

    [Part("uiScenarioPart")] public UIAdventureScenarioPart ScenarioPartUI { get; } = null!;

    [Part("uiPopup")] public UIAdventurePopup PopupUI { get; } = null!;

    [Part] public UIAdventureLife UIHeart { get; } = null!;

    [Part] public UIAdventureCoin UICoin { get; } = null!;

    [Part] public UIAdventureIdea UIIdea { get; } = null!;

    [Part] public UIInvestigationGaugeMove InvestigationGauge { get; } = null!;

    [Part] public MapNotification MapNotification { get; } = null!;

    /// <summary>Counters stand before the windows, for one that fills the whole screen.</summary>
    public bool AreCountersInFront { set => counterCanvas.OverridesSorting = value; }

    /// <summary>The counters rest: nobody has asked them to come or go.</summary>
    public bool IsParameterUIRequestDone => countersWanted is null;

    protected override void OnCreate()
    {
        counters = [UIHeart, UICoin, UIIdea];
        MainPartUI.Object.SetActive(false);
        ScenarioPartUI.Object.SetActive(false);
        cover.SetAlpha(0, 0, true);
        shade.SetAlpha(0);
    }

    /// <summary>Darkens the place behind a window, but not the counters.</summary>
    public void SetPlaceDark(bool isDark)
    {
        // Has to be active before it can fade, because brightening passes true as the last
        // argument, which lets the shade go inactive once it is clear.
        shade.Object.SetActive(true);
        shade.SetAlpha(isDark ? 0.55f : 0, 0.2f, !isDark);
    }

    /// <summary>
    /// A part other than these two hides both.
    /// </summary>
    public void ChangePart(ePartState part)
    {
        MainPartUI.Object.SetActive(part == ePartState.MainPart);
        ScenarioPartUI.Object.SetActive(part == ePartState.ScenarioPart);
    }

    public void OnScenarioEnd()
    {
        ScenarioPartUI.OnScenarioEnd();
        PopupUI.OnScenarioEnd();
        MainPartUI.OnScenarioEnd();
    }

    /// <summary>Shows or hides lives, coins and ideas.</summary>
    /// <param name="bIsNumUpdate">Their numbers are read anew.</param>
    /// <param name="bIsNumProduct">Coins count up instead of jumping.</param>
    public void RequestParameterUIActive(bool bIsActive, bool bIsNumUpdate, bool bIsNumProduct) =>
        countersWanted = new(bIsActive, bIsNumUpdate, bIsNumProduct);

    /// <summary>Shows or hides the place's buttons.</summary>
    /// <param name="overrideButtonEnable">Whether they can be pressed afterwards; otherwise as all buttons.</param>
    public void RequestMainPartUIActive(bool isActive, bool? overrideButtonEnable = null) =>
        (buttonsWanted, buttonsEnabled) = (isActive, overrideButtonEnable);

    /// <summary>
    /// True only if all three counters are in that state; with the list still empty, before
    /// OnCreate, it is true for any name.
    /// </summary>
    public bool IsParameterUIActiveAnimState(string stCheckStateName) =>
        Array.TrueForAll(counters, counter => counter.IsActiveAnimState(stCheckStateName));

    /// <summary>
    /// One counter in "Wait" and two in "InvisibleWaitting" satisfy neither test, so a wish waits
    /// until all three agree.
    /// </summary>
    public bool CheckParameterUIReady() => IsParameterUIActiveAnimState(Hidden) || IsParameterUIActiveAnimState(Shown);

    protected override void OnLateFrame()
    {
        if (countersWanted is { } wish && CheckParameterUIReady())
        {
            countersWanted = null;
            var isShown = IsParameterUIActiveAnimState(Shown);
            // Counters already where they should be get no trigger, but the numbers below are
            // still read anew. Example: shown counters and a wish to hide give true against false,
            // so "Close" is set.
            if (wish.IsActive != isShown)
                foreach (var counter in counters)
                    counter.SetAnimationTrigger(wish.IsActive ? "Open" : "Close");
            if (wish.IsNumUpdate)
            {
                // The flag is turned round because NumUpdate asks whether to jump: a wish to count
                // up becomes isAtOnce false.
                UICoin.NumUpdate(!wish.IsNumProduct);
                UIIdea.NumUpdate();
            }
        }
        // SetUIActive returns false while the main part is inactive or a button is still moving;
        // the wish then stays and is tried again next frame.
        if (buttonsWanted is { } isWanted && MainPartUI.SetUIActive(isWanted))
        {
            buttonsWanted = null;
            // Must follow SetUIActive, which sets every button by the gate's general rule and
            // would overwrite this. Null leaves that rule in force.
            if (buttonsEnabled is { } isEnabled)
                MainPartUI.SetUIEnable(isEnabled);
        }
    }

    /// <summary>
    /// Acts at once, without waiting for the counters to rest. Life falls through, as
    /// UIAdventureLife reads its own value while it runs.
    /// </summary>
    public void SetParameterUINumUpdate(eParameterUIType setType, bool bIsNumProduct)
    {
        if (setType == eParameterUIType.Idea)
            UIIdea.NumUpdate();
        else if (setType == eParameterUIType.Coin)
            UICoin.NumUpdate(!bIsNumProduct);
    }

    public void RequestPopUpMessage(ePopUpMessageTriggerType requestType) => MainPartUI.RequestPopUpMessage(requestType);

    // ---- the investigation

    public void InvestigationGaugeInitialize() => InvestigationGauge.GaugeInitialize();

    public void DoInvestigationGaugePerform(bool isForce)
    {
        InvestigationGauge.Object.SetActive(true);
        InvestigationGauge.DoPerform(isForce);
    }

    public void SetRequestInvestigationGaugeData(string stIconPath, string stTitleID)
    {
        InvestigationGauge.Object.SetActive(true);
        InvestigationGauge.SetRequestData(stIconPath, stTitleID);
    }

    // ---- what covers the whole picture

    public void SetScreenFadeAlpha(float fAlpha, float fTime, bool bIsAfterInactive)
    {
        coverAlpha = fAlpha;
        // Only a visible target switches the cover on; a fade to 0 leaves its active state as it
        // was, so an inactive cover stays inactive.
        if (fAlpha > 0)
            cover.Object.SetActive(true);
        cover.SetAlpha(fAlpha, fTime, bIsAfterInactive);
    }

    public void SetScreenColorChange(Color setColor, float fTime) => cover.SetColor(coverColor = setColor, fTime);

    public void SetScreenFadeObjectActive(bool isActive) => cover.Object.SetActive(isActive);

    public bool CheckScreenFadeDone() => cover.IsFadeDone;

    public bool CheckScreenColorChangeDone() => cover.IsColorChangeDone;

    /// <summary>
    /// Sets the last requested alpha again without a duration. After a fade to 1 over 2 seconds,
    /// broken off halfway, the cover goes to 1.
    /// </summary>
    public void ForceScreenFadeDone() => cover.SetAlpha(coverAlpha);

    public void ForceScreenColorChangeDone() => cover.SetColor(coverColor);

    public void DoMapNotification(string stText) => MapNotification.Show(stText);

    public bool IsMapNotificationDone() => !MapNotification.IsRunningNow;

    // ---- the words of a scene

    public bool CheckScenarioWritingDone() => ScenarioPartUI.GetWritingComplete();

    public bool CheckCenterWritingDone() => ScenarioPartUI.GetCenterWritingComplete();

    public void ForceWritingDone() => ScenarioPartUI.ForceWritingDone();

    public void ForceCenterWritingDone() => ScenarioPartUI.ForceCenterWritingDone();

    public int GetChoiceIndex(bool bIsWithSprite) => PopupUI.GetChoiceIndex(bIsWithSprite);
}
