namespace Tavi.Adventure;

/// <summary>The screen of a scene: words, things that are shown, whole pictures, and the player's menu.</summary>
public sealed class UIAdventureScenarioPart : Component
{
    readonly Dictionary<string, Still> stills = [];
    bool isLogged = true;

    [Part] public AdventureMessageManager Messages { get; } = null!;

    [Part] public AdventureItemManager ItemManager { get; } = null!;

    [Part] public UIScenarioOptionMenu OptionMenu { get; } = null!;

    /// <summary>The player rushes through.</summary>
    public bool IsFastMode => OptionMenu.IsFastMode;

    // ---- words

    public void SetMessage(string stName, string stSentence, bool isAppendMode)
    {
        LogMessage();
        Messages.SetMessage(stName, stSentence, isAppendMode);
        isLogged = false;
    }

    public void SetCenterMessage(string stSentence)
    {
        LogMessage();
        Messages.SetCenterMessageActive(true);
        Messages.SetCenterMessage(stSentence);
        isLogged = false;
    }

    public void SetCenterMessageActive(bool bIsActive)
    {
        if (!bIsActive && Messages.HasCenterMessage)
            LogMessage();
        Messages.SetCenterMessageActive(bIsActive);
    }

    /// <summary>What stands there goes to the backlog, once, before anything else is said.</summary>
    public void LogMessage()
    {
        if (!isLogged && Messages.Shown is { Sentence.Length: > 0 } shown)
            OptionMenu.AddLogText(shown.Name, shown.Sentence, isTextBuffer: false);
        isLogged = true;
    }

    public bool GetWritingComplete() => Messages.GetWritingComplete();

    public bool GetCenterWritingComplete() => Messages.GetCenterWritingComplete();

    public void ForceWritingDone() => Messages.ForceWritingDone();

    public void ForceCenterWritingDone() => Messages.ForceCenterWritingDone();

    public void SetSpeed(float fSpeed) => Messages.SetSpeed(fSpeed);

    // ---- things that are shown

    public void SetItemActive(bool bIsActive)
    {
        if (bIsActive)
            ItemManager.Object.SetActive(true);
        else
            ItemManager.InactiveProduct();
    }

    public void SetItemSprite(AdventureItemManager.eItemSize eSetSize, string stSpriteID)
    {
        ItemManager.Object.SetActive(true);
        ItemManager.SetSprite(eSetSize, stSpriteID);
    }

    // ---- whole pictures

    /// <summary>Loads a picture that fills the screen behind everything else. It stays hidden until it is asked for.</summary>
    public void LoadStill(string stStillID)
    {
        if (stills.ContainsKey(stStillID))
            return;
        var thing = new SceneObject(stStillID, Transform);
        thing.Transform.SiblingIndex = 0;
        thing.SetActive(false);
        stills.Add(stStillID, thing.Add<Still>());
        stills[stStillID].Load(stStillID);
    }

    /// <summary>Whether that picture is there, or all of them for an empty id. One that nobody asked for keeps nobody waiting.</summary>
    public bool IsStillLoaded(string stStillID) => stStillID.Length == 0
        ? stills.Values.All(static still => !still.IsLoading)
        : stills.GetValueOrDefault(stStillID) is not { IsLoading: true };

    public void SetStillActive(string stStillID, bool bIsActive) => stills.GetValueOrDefault(stStillID)?.Object.SetActive(bIsActive);

    public void SetFastForwardButtonActive(bool bIsActive) => OptionMenu.Object.SetActive(bIsActive);

    // ---- the end

    public void OnScenarioEnd()
    {
        foreach (var still in stills.Values)
            still.Object.Destroy();
        stills.Clear();
        ItemManager.InactiveProduct();
        OptionMenu.DestroyLogContents();
        SetFastForwardButtonActive(true);
        Messages.Clear();
        isLogged = true;
    }

    protected override void OnCreate() => ItemManager.Object.SetActive(false);
}
