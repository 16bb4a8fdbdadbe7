/*
 * Gives scripts commands over the current place, nearly all of them handed on to the hub's tables,
 * parts or scene. Changes of area and part are started by one command and followed by another that
 * a script can ask until it answers true. What reaches through AdventureScene is null-conditional,
 * so without a scene such a command changes nothing and a question gets a fallback answer.
 */
using Tavi.MasterData;
using static Tavi.MasterData.CharacterPatternDataBase;

namespace Tavi.Adventure;

/// <summary>The place: where it is, who and what is there, and which part of the adventure is shown.</summary>
public sealed class AreaCommands(LuaEventController bridge)
{
    AdventureManager Hub => bridge.Hub;

    [Command] public void DoAreaDataSetting() => Hub.Tables.DoAreaDataSetting();

    [Command] public void DoAreaDeploy() => Hub.Tables.DoAreaDeploy();

    /// <summary>Places people and things anew, as the story's state has them.</summary>
    [Command] public void DoDeployAreaData() => Hub.AdventureScene?.MainPartInfoHolderManager?.SetInfoDataFromSaveData();

    [Command]
    public void DoDeployAreaBackgroundData(string backgroundDataID)
    {
        // A missing scene or background ends in the same warning as an unknown id. The order of
        // the tests matters: only when both pass are background and row set for the branch below,
        // and if Deploy gives null nothing is handed to Things.
        if (Hub.AdventureScene?.AdventureBackground is not { } background
            || !Hub.Tables.AreaDeployDataBase.TryGetBackgroundData(backgroundDataID, out var row))
            Log.Warning($"There is nothing to place in the background with the id {backgroundDataID}");
        else if (AreaChange.Deploy(Hub, background, row) is { } spot)
            Things?.SetInfoData(spot);
    }

    [Command]
    public void AddDeployAreaCharacterData(
        string posName, string charaID, int patternIndex, string scenarioInfoID, string haveMissionExplanationID, string explanationID,
        string infoID)
    {
        // The drawing is found in two steps: charaID gives the person, then the person's PatternID
        // with patternIndex gives the drawing. person is read only after the result was OK, which
        // is why it may be taken as not null. The entry goes to AdvParameter, whereas the
        // background command hands its spot to Things.
        if (Hub.Tables.CharacterDataBase.SearchDataTable(charaID, out var person) == CharacterDataBase.Result.OK
            && Hub.Tables.CharacterPatternDataBase.GetData(person!.PatternID, eDataType.Chara, patternIndex) is { } pattern)
            Hub.AdvParameter.AddMainPartObjectInfo(new(
                posName, LuaEventController.GetCharacterPath(pattern.ID), "", charaID, scenarioInfoID, [], haveMissionExplanationID,
                explanationID, "", MainPartInfoHolder.InfoType.Character, infoID));
        else
            Log.Warning($"{infoID} cannot be placed: there is no drawing {patternIndex} of {charaID}");
    }

    // ---- whom and what the player can tap

    MainPartInfoHolderManager? Things => Hub.AdventureScene?.MainPartInfoHolderManager;

    /// <summary>
    /// Gives an empty string, not null, when there is no scene or nothing was clicked.
    /// </summary>
    [Command] public string GetNowClickMainPartObjectID() => Things?.ClickedInfoID ?? "";

    [Command]
    public void SetMainPartObjectColliderActive(string stInfoID, bool bIsActive) => Things?.SetObjectColliderActive(stInfoID, bIsActive);

    [Command] public void PlayHighlightingEffectMainPartObject(string stInfoID) => Things?.PlayHighlightingEffectObject(stInfoID);

    [Command] public void EndHighlightingEffectMainPartObject(string stInfoID) => Things?.StopHighlightingEffectObject(stInfoID);

    [Command] public void SetAllMainPartObjectsActive(bool bIsActive) => Things?.SetAllObjectsActive(bIsActive);

    [Command] public bool CanMainPartObjectMissionPlay(string stInfoID) => Hub.Scenes.CanMissionPlay(stInfoID);

    [Command] public bool CanMainPartObjectMissionPlayCheckAll() => Hub.Scenes.CanMissionPlayCheckAll();

    // ---- where it is

    [Command] public void ChangeArea(string stAreaID) => Hub.Parts.ChangeArea(stAreaID);

    /// <summary>
    /// Asks only whether the change of area is done; CheckChangeAreaDone also waits for people and
    /// things to be set, and takes a missing scene or manager as done so that a script does not
    /// wait for it.
    /// </summary>
    [Command] public bool CheckSetAreaDataDone() => Hub.Parts.CheckChangeAreaDone();

    /// <summary>The place stands, with everybody in it.</summary>
    [Command]
    public bool CheckChangeAreaDone() =>
        Hub.Parts.CheckChangeAreaDone() && Hub.AdventureScene?.MainPartInfoHolderManager?.IsSetInfoDone != false;

    /// <summary>
    /// Scripts must call this ChangePartNotFade, since the mark's name replaces the method's own in
    /// the command table.
    /// </summary>
    [Command("ChangePartNotFade")]
    public void ChangePart(string stPartName)
    {
        // PartState_Max stands for a name that matches no part; any other result is bound to part
        // and changed to.
        if (Parts.CheckPartStateExistence(stPartName) is not ePartState.PartState_Max and var part)
            Hub.Parts.ChangePart(part);
        else
            Log.Error($"A script asks for the part \"{stPartName}\", which there is not");
    }

    [Command] public bool CheckChangePartDone() => Hub.Parts.CheckChangePartDone();

    [Command] public void SetBackground(string stBackgroundID) => Hub.AdventureScene?.SetBackground(stBackgroundID);

    [Command] public void SetBackgroundColor(string stSetColor) => Tint(LuaEventController.GetColorToString(stSetColor));

    /// <summary>
    /// The separate name keeps this apart from the overload that takes a colour's name, because
    /// commands are looked up by name alone and not by their arguments.
    /// </summary>
    [Command("SetBackgroundColorRGB")]
    public void SetBackgroundColor(float fSetR, float fSetG, float fSetB) => Tint(new Color(fSetR, fSetG, fSetB));

    [Command] public void AreaFadeIn() => Hub.AdventureScene?.AreaFadeObject?.FadeIn();

    [Command] public void AreaFadeOut() => Hub.AdventureScene?.AreaFadeObject?.FadeOut();

    void Tint(Color color) => Hub.AdventureScene?.SetBackgroundColor(color);
}
