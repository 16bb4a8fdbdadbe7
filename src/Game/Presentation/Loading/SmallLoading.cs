using Tavi.Framework;

namespace Tavi.Presentation;

/// <summary>
/// The small sign of waiting. Whoever needs it has an entry of a name of its own; it goes a moment after the last one. While a dialog waits
/// for the player, nobody waits for anything else, and it is not to be seen.
/// </summary>
public sealed class SmallLoading : Component
{
    const float INACTIVE_TIME = 0.2f, ACTIVE_TIME = 1;

    readonly List<string> loading = [], connecting = [];
    readonly HashSet<string> optional = [];
    SmallLoadingSign? sign;
    bool isWanted, isHidePause;
    float untilChange = ACTIVE_TIME;

    public bool IsShown => sign?.Object.IsActive == true;

    /// <summary>All that is waited for can be left.</summary>
    public bool MayLeave { get; private set; }

    public void StartLoading(string entryName, bool isOptional)
    {
        if (!loading.Contains(entryName))
            loading.Add(entryName);
        if (isOptional)
            optional.Add(entryName);
        SetMode();
    }

    public void StartConnecting(string entryName)
    {
        if (!connecting.Contains(entryName))
            connecting.Add(entryName);
        SetMode();
        (isWanted, untilChange) = (true, INACTIVE_TIME);
        Show();
    }

    public void End(string removeName)
    {
        if (!connecting.Remove(removeName))
            loading.Remove(removeName);
        if (connecting.Count + loading.Count > 0)
            SetMode();
    }

    public void HidePause(bool isHide)
    {
        isHidePause = isHide;
        Show();
    }

    protected override void OnCreate()
    {
        sign = World.Make<SmallLoadingSign>(Transform);
        sign?.Object.SetActive(false);
    }

    protected override void OnFrame()
    {
        var isNeeded = loading.Count + connecting.Count > 0;
        if (isNeeded == isWanted)
            untilChange = isNeeded ? INACTIVE_TIME : ACTIVE_TIME;
        else if ((untilChange -= Global.DeltaTime) <= 0)
            isWanted = isNeeded;
        Show();
    }

    void Show() => sign?.Object.SetActive(isWanted && !isHidePause && MessageDialogManager.GetInstance() is not { IsOpen: true });

    void SetMode()
    {
        sign?.IsConnecting = connecting.Count > 0;
        MayLeave = connecting.Count == 0 && loading.TrueForAll(optional.Contains);
    }
}
