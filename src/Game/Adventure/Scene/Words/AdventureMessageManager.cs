namespace Tavi.Adventure;

/// <summary>Everything that is written in a scene: what people say in their window, and what stands alone in the middle.</summary>
public sealed class AdventureMessageManager : Component
{
    public enum eMessageWindowPos
    {
        Up = 0, Down = 1, Center = 2, Max = 3
    }

    [Part("MessageFrame")] readonly MessageFrameController frame = null!;
    [Part("CenterText")] readonly AdventureScenarioWriter center = null!;
    [Part("MessagePosUp")] readonly Transform up = null!;
    [Part("MessagePosDown")] readonly Transform down = null!;
    [Part("MessagePosCenter")] readonly Transform middle = null!;

    public bool HasCenterMessage => center is { Object.IsActiveInScene: true, InputText.Length: > 0 };

    /// <summary>Who speaks, and the whole of what they say; or what stands in the middle. Nothing while neither is open.</summary>
    public (string Name, string Sentence) Shown =>
        HasCenterMessage ? ("", center.InputText) : frame.Object.IsActiveInScene ? (frame.Name, frame.Writer.InputText) : ("", "");

    /// <summary>The place of that name; "Max" for any other word.</summary>
    public static eMessageWindowPos GetState(string stRequestString) =>
        Enum.TryParse<eMessageWindowPos>(stRequestString, out var place) && place.ToString() == stRequestString
            ? place : eMessageWindowPos.Max;

    /// <summary>As at the beginning: nothing is written anywhere, and the window stands below.</summary>
    public void Clear()
    {
        SetMessage("", "", isAppendMode: false);
        SetMessageWindowPos(eMessageWindowPos.Down);
        SetMessageWindowActive(false);
        SetCenterMessage("");
        SetCenterMessageActive(false);
    }

    // ---- the window

    public void SetMessage(string stName, string stSentence, bool isAppendMode)
    {
        frame.Object.SetActive(true);
        frame.SetMessage(stName, stSentence, isAppendMode);
    }

    public void AppendMessage(string stSentence, bool isEnd)
    {
        frame.Object.SetActive(true);
        frame.AppendMessage(stSentence, isEnd);
    }

    public void SetMessageWindowActive(bool bIsActive) => frame.Object.SetActive(bIsActive);

    public bool GetMessageWindowActiveInHierarchy() => frame.Object.IsActiveInScene;

    public void SetMessageNameWindowActive(bool bIsActive) => frame.SetMessageNameWindowActive(bIsActive);

    /// <summary>Stands where it is for a place that there is not.</summary>
    public void SetMessageWindowPos(eMessageWindowPos eSetPos)
    {
        if ((eSetPos switch
        {
            eMessageWindowPos.Up => up,
            eMessageWindowPos.Down => down,
            eMessageWindowPos.Center => middle,
            _ => null
        }) is not { } place)
            return;
        frame.Transform.SetParent(place, keepWorld: false);
        frame.SetIsAbove(eSetPos == eMessageWindowPos.Up);
    }

    /// <summary>Opens the window anew with tails that lead to those places; to none without any.</summary>
    public void PointAt(params ReadOnlySpan<float> worldX)
    {
        frame.Object.SetActive(false);
        frame.PointAt(worldX);
        frame.Object.SetActive(true);
    }

    /// <summary>Whoever speaks has gone somewhere else meanwhile.</summary>
    public void Follow(float worldX) => frame.PointAt(worldX);

    public bool GetWritingComplete() => frame.Writer.IsWritingDone;

    public void ForceWritingDone() => frame.Writer.ForceWritingDone();

    // ---- the middle

    public void SetCenterMessage(string stSentence, bool isAppendMode = false) => center.TextInput(stSentence, isAppendMode);

    public void SetCenterMessageActive(bool bIsActive) => center.Object.SetActive(bIsActive);

    public bool GetCenterWritingComplete() => center.IsWritingDone;

    public void ForceCenterWritingDone() => center.ForceWritingDone();

    /// <summary>How many times as fast everything is written.</summary>
    public void SetSpeed(float fSpeed)
    {
        frame.Writer.SetSplitSpeed(fSpeed);
        center.SetSplitSpeed(fSpeed);
    }
}
