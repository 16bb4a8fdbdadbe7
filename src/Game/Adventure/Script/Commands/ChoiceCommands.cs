/*
 * Lets scripts put a question to the player in one of two popups, one with sentences and one with
 * two sprites, and read the answer as an index from the hub. Both popups are fetched through
 * LoadPopupUI, so a script can fill one before making it active.
 */
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>Questions that the player answers, in words or by pictures.</summary>
public sealed class ChoiceCommands(LuaEventController bridge)
{
    AdventureManager Hub => bridge.Hub;

    /// <summary>
    /// Every read goes through LoadPopupUI, so even a mere check asks for the popup to be loaded.
    /// Null when there is no UI or the popup is of another type.
    /// </summary>
    UIScenarioChoice? Choice => Hub.UI?.PopupUI.LoadPopupUI(ePopupUIType.Choice) as UIScenarioChoice;

    UIScenarioChoiceWithSprite? Pictures => Hub.UI?.PopupUI.LoadPopupUI(ePopupUIType.ChoiceWithSprite) as UIScenarioChoiceWithSprite;

    [Command]
    public void SetAndLoadChoiceMessage(string titleID, params string[] stSentencesID) => Choice?.SetChoiceMessage(titleID, stSentencesID);

    [Command] public void LoadChoiceCharacter(string charaID) => Choice?.LoadCharacter(charaID);

    /// <summary>
    /// A missing popup counts as loaded, so a waiting script goes on instead of hanging.
    /// </summary>
    [Command] public bool CheckChoiceCharacterLoaded() => Choice?.IsCharacterLoaded != false;

    [Command]
    public void SetChoiceObjectActive(bool bIsActive) => Hub.UI?.PopupUI.SetPopupUIActive(bIsActive, bIsActive, ePopupUIType.Choice, true);

    [Command] public int GetChoiceIndex() => Hub.GetChoiceIndex(false);

    [Command] public void DoChoiceStopRecoverBGM() => Choice?.IsStopRecoverBGM = true;

    [Command]
    public void SetAndLoadChoiceWithSprite(
        string stLeftSpriteID, string stRightSpriteID, string stLeftTitleID, string stRightTitleID,
        string stTopTitleID, string stCharaID) =>
        Pictures?.SetParameter(stLeftSpriteID, stRightSpriteID, stLeftTitleID, stRightTitleID, stTopTitleID, stCharaID);

    [Command] public bool CheckChoiceWithSpriteLoaded() => Pictures?.IsLoaded() != false;

    [Command]
    public void SetChoiceWithSpriteObjectActive(bool bIsActive) =>
        Hub.UI?.PopupUI.SetPopupUIActive(bIsActive, bIsActive, ePopupUIType.ChoiceWithSprite, true);

    /// <summary>
    /// The flag tells the hub which question is meant: true here for pictures, false in
    /// GetChoiceIndex.
    /// </summary>
    [Command] public int GetChoiceWithSpriteIndex() => Hub.GetChoiceIndex(true);

    [Command] public void DoChoiceWithSpriteStopRecoverBGM() => Pictures?.IsStopRecoverBGM = true;
}
