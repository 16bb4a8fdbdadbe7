using Tavi.MasterData;

namespace Tavi.Adventure;

/// <summary>What is said and written in a scene.</summary>
public sealed class MessageCommands(LuaEventController bridge) : ILeavesTraces
{
    AdventureManager Hub => bridge.Hub;

    UIAdventureScenarioPart? Part => Hub.UI?.ScenarioPartUI;

    AdventureMessageManager? Messages => Part?.Messages;

    /// <summary>A script has said itself to whom the window leads.</summary>
    bool isPlaced;

    /// <summary>The frame in which something was said last.</summary>
    public long LastFrame { get; private set; } = -1;

    // ---- what people say

    /// <summary>Shows a line. False while the scene still loads: then it is to be said again.</summary>
    [Command]
    public bool SetNextMessage(string stCharaID, string stSentenceID, string stNameID) =>
        SetMessage(stCharaID, stSentenceID, stNameID, isAppendMode: false, isPhone: false);

    /// <summary>The first piece of a line that <see cref="AppendMessage"/> continues.</summary>
    [Command]
    public bool BeginMessage(string stCharaID, string stSentenceID, string stNameID) =>
        SetMessage(stCharaID, stSentenceID, stNameID, isAppendMode: true, isPhone: false);

    [Command]
    public bool SetPhoneNextMessage(string stCharaID, string stSentenceID, string stNameID) =>
        SetMessage(stCharaID, stSentenceID, stNameID, isAppendMode: false, isPhone: true);

    [Command]
    public bool BeginPhoneMessage(string stCharaID, string stSentenceID, string stNameID) =>
        SetMessage(stCharaID, stSentenceID, stNameID, isAppendMode: true, isPhone: true);

    [Command]
    public bool AppendMessage(string stSentenceID, bool isEnd)
    {
        if (!bridge.IsLoaded())
            return false;
        Messages?.AppendMessage(Text(stSentenceID), isEnd);
        return true;
    }

    bool SetMessage(string speaker, string sentence, string nameID, bool isAppendMode, bool isPhone)
    {
        if (!bridge.IsLoaded())
            return false;
        var people = bridge.Get<CharacterCommands>();
        if (nameID.Length == 0)
            nameID = (isPhone && speaker.Length > 0 ? people.Find(speaker)
                : bridge.LoadedCharacters.GetValueOrDefault(speaker))?.NameID ?? "";
        var name = Text(nameID);
        Messages?.SetMessageNameWindowActive(name.Length > 0);
        Part?.SetMessage(name, Text(sentence), isAppendMode);
        people.Speak(speaker, movesLips: !bridge.IsNotLipSync, isPhone);
        bridge.IsNotLipSync = false;
        var place = isPhone ? bridge.Get<PhoneCommands>().PlaceX : people.PlaceX(speaker);
        if (nameID != bridge.NowNameID)
            PointAt(place, nameID);
        else if (place is { } x && !isPlaced && !bridge.BalloonIndexes.ContainsKey(nameID))
            Messages?.Follow(x);
        (bridge.NowNameID, LastFrame) = (nameID, World.Current.Clock.Frame);
        // Who reads automatically gets the whole time for the new line.
        if (Part?.OptionMenu is { NowAutoWaitTime: > 0 } menu)
            menu.ResetAutoWaitTime();
        return true;
    }

    /// <summary>
    /// The place that a script has bound to the name, or else where the speaker stands. What a script has set itself stays until somebody
    /// speaks who is bound, or nobody.
    /// </summary>
    void PointAt(float? speakerX, string nameID)
    {
        if (nameID.Length > 0 && bridge.BalloonIndexes.TryGetValue(nameID, out var place))
            PointAtPlaces(place);
        else if (nameID.Length == 0)
            Messages?.PointAt();
        else if (isPlaced)
            return;
        else if (speakerX is { } x)
            Messages?.PointAt(x);
        else
            Messages?.PointAt();
        isPlaced = false;
    }

    [Command] public void NotAutoLipSync() => bridge.IsNotLipSync = true;

    [Command] public bool IsMessageWritingDone() => Hub.Taps.CheckWritingDone();

    // ---- the window

    [Command] public void SetMessageWindowActive(bool bIsActive) => Messages?.SetMessageWindowActive(bIsActive);

    [Command] public void SetMessageNameWindowActive(bool bIsActive) => Messages?.SetMessageNameWindowActive(bIsActive);

    [Command]
    public void SetMessageWindowPos(string stSetPosName) => Messages?.SetMessageWindowPos(AdventureMessageManager.GetState(stSetPosName));

    /// <summary>Leads to places of the stage, by their numbers; one below 0 means nobody.</summary>
    [Command]
    public void SetScenarioBalloonPos(params int[] nPosIndex)
    {
        PointAtPlaces(nPosIndex);
        isPlaced = true;
    }

    void PointAtPlaces(params int[] nPosIndex)
    {
        var places = Hub.AdventureScene?.AdventureScenarioPart?.CharaManager.PosObjects ?? [];
        Messages?.PointAt([.. nPosIndex.Any(static place => place < 0)
            ? []
            : nPosIndex.Select(place => places.ElementAtOrDefault(place)).OfType<SceneObject>()
                .Select(static place => place.Transform.Position.X)]);
    }

    /// <summary>
    /// Whose name it is speaks from that place of the stage from now on; from elsewhere for -1, and as always for anything below.
    /// </summary>
    [Command]
    public bool BindCharaIDToBalloonIndex(string stCharaID, int nBalloonIndex)
    {
        if (stCharaID.Length == 0)
            return false;
        if (nBalloonIndex < -1)
            bridge.BalloonIndexes.Remove(stCharaID);
        else
            bridge.BalloonIndexes[stCharaID] = nBalloonIndex;
        if (stCharaID == bridge.NowNameID)
            bridge.NowNameID = "";
        return true;
    }

    [Command] public void SetFastForwardButtonActive(bool bIsActive) => Part?.SetFastForwardButtonActive(bIsActive);

    // ---- what stands alone

    [Command]
    public bool SetCenterMessage(string stSentenceID)
    {
        if (!bridge.IsLoaded())
            return false;
        Part?.SetCenterMessage(Text(stSentenceID));
        return true;
    }

    [Command] public void SetCenterMessageActive(bool bIsActive) => Part?.SetCenterMessageActive(bIsActive);

    [Command] public bool IsCenterMessageWritingDone() => Hub.Taps.CheckCenterWritingDone();

    [Command] public void DoMapNotification(string stTextID) => Hub.UI?.DoMapNotification(Text(stTextID));

    public void ClearScene() => isPlaced = false;

    static string Text(string id) => id.Length == 0 ? "" : TextManager.Instance.GetText(id);
}
