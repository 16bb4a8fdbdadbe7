using Tavi.Framework;

namespace Tavi.Presentation;

/// <summary>The small sign of waiting. Whoever needs it has an entry of a name of its own; it goes a moment after the last one.</summary>
public sealed class SmallLoading : Component
{
    const string Template = "BuildIn/Loading/LoadingSmall";
    const float INACTIVE_TIME = 0.2f, ACTIVE_TIME = 1;

    readonly List<string> loading = [], connecting = [];
    SceneObject? sign;
    bool isHidePause, isRequestInactive, isRequestActive;
    float nowTime = INACTIVE_TIME;

    public bool IsShown => sign?.IsActive == true;

    public void StartLoading(string entryName)
    {
        if (connecting.Count == 0)
            SetMode(isConnecting: false);
        if (!loading.Contains(entryName))
            loading.Add(entryName);
        if (isRequestActive || IsShown)
            return;
        (isRequestActive, nowTime) = (true, ACTIVE_TIME);
    }

    public void StartConnecting(string entryName)
    {
        SetMode(isConnecting: true);
        if (!connecting.Contains(entryName))
            connecting.Add(entryName);
        sign?.SetActive(!isHidePause);
        nowTime = INACTIVE_TIME;
    }

    public void End(string removeName)
    {
        if (!connecting.Remove(removeName))
            loading.Remove(removeName);
        if (connecting.Count + loading.Count > 0)
        {
            SetMode(connecting.Count > 0);
            return;
        }
        (isRequestInactive, isRequestActive) = (true, false);
    }

    public void HidePause(bool isHide)
    {
        if (isHide)
            sign?.SetActive(false);
        else if (isHidePause && loading.Count + connecting.Count > 0)
            sign?.SetActive(true);
        isHidePause = isHide;
    }

    protected override void OnCreate()
    {
        sign = World.Assets.Load<SceneObject>(Template)?.Copy(Transform);
        sign?.SetActive(false);
    }

    protected override void OnFrame()
    {
        // Whoever came meanwhile still needs the sign, or the second before it.
        if (loading.Count + connecting.Count > 0)
            isRequestInactive = false;
        if (isRequestInactive)
        {
            nowTime -= Global.DeltaTime;
            if (nowTime > 0)
                return;
            sign?.SetActive(false);
            isRequestInactive = false;
        }
        else if (isRequestActive && (nowTime -= Global.DeltaTime) <= 0)
        {
            sign?.SetActive(!isHidePause);
            (isRequestActive, nowTime) = (false, INACTIVE_TIME);
        }
    }

    void SetMode(bool isConnecting)
    {
        sign?.Transform.Find("Image_Font_Loading")?.Object.SetActive(!isConnecting);
        sign?.Transform.Find("Image_Font_Connecting")?.Object.SetActive(isConnecting);
    }
}
