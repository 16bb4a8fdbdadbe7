namespace Tavi.Adventure;

/// <summary>Questions that the player answers.</summary>
public sealed class ChoiceCommands(LuaEventController bridge)
{
    AdventureManager Hub => bridge.Hub;

    UIScenarioChoice? Choice => Hub.UI?.PopupUI.LoadPopupUI(ePopupUIType.Choice) as UIScenarioChoice;

    [Command] public void SetAndLoadChoiceMessage(string titleID, params string[] stSentencesID) => Choice?.SetChoiceMessage(titleID, stSentencesID);

    [Command] public void LoadChoiceCharacter(string charaID) => Choice?.LoadCharacter(charaID);

    [Command] public bool CheckChoiceCharacterLoaded() => Choice?.IsCharacterLoaded != false;

    [Command] public void SetChoiceObjectActive(bool bIsActive) => Hub.UI?.PopupUI.SetPopupUIActive(bIsActive, bIsActive, ePopupUIType.Choice, true);

    [Command] public int GetChoiceIndex() => Hub.GetChoiceIndex(false);

    [Command] public void DoChoiceStopRecoverBGM() => Choice?.IsStopRecoverBGM = true;
}
