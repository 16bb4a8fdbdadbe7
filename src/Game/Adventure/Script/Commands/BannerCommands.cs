using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>
/// Tells of keywords, side missions and episodes that are new. In a replay nothing is: there the banners stay away, and are done at once.
/// They are made when they are first needed, so whoever waits for them never has to.
/// </summary>
public sealed class BannerCommands(LuaEventController bridge)
{
    const ePopupUIType Key = ePopupUIType.KeyAddProduction, SubMission = ePopupUIType.SubMissionAddProduction;

    AdventureManager Hub => bridge.Hub;

    /// <summary>None in a replay.</summary>
    UIAdventurePopup? Popups => Hub.Scenes.IsDoScriptAlbumMode ? null : Hub.UI?.PopupUI;

    // ---- keywords

    [Command] public void LoadAddKeyProduction(bool bIsLoadedActive) => Load(Key, bIsLoadedActive);

    [Command] public void UnLoadAddKeyProduction() => Popups?.Get<KeyAddProduction>()?.Object.Destroy();

    [Command]
    public void SetAddKeyProduction(string stKeyID, bool bIsLoadedActive)
    {
        Load(Key, bIsLoadedActive);
        Popups?.Get<KeyAddProduction>()?.SetUIInfo(stKeyID);
    }

    [Command("SetAddKeyProductionAvtive")]
    public void SetAddKeyProductionActive(bool bIsActive) => Popups?.SetPopupUIActive(bIsActive, bIsActive, Key, true);

    [Command] public bool CheckAddKeyLoaded() => true;

    [Command] public bool CheckAddKeySpriteLoaded() => Popups?.Get<KeyAddProduction>().OrNull()?.IsSpriteLoaded() != false;

    [Command(Lasts = true)]
    public void SetLatestMainMenuKeyDataIndex(string stKeyID) => ParameterManager.Instance.SetLatestMainMenuKeyDataIndex(
        Hub.AdvParameter.GetMainMenuKeyDataList().FindIndex(key => key.DataID == stKeyID));

    // ---- side missions

    [Command] public void LoadAddSubScenarioProduction(bool bIsLoadedActive) => Load(SubMission, bIsLoadedActive);

    [Command] public void UnLoadAddSubScenarioProduction() => Popups?.Get<SubMissionAddProduction>()?.Object.Destroy();

    [Command]
    public void SetAddSubScenarioProduction(string stSubScenarioID, bool bIsLoadedActive)
    {
        Load(SubMission, bIsLoadedActive);
        Popups?.Get<SubMissionAddProduction>()?.SetParameter(stSubScenarioID);
    }

    [Command("SetAddSubScenarioProductionAvtive")]
    public void SetAddSubScenarioProductionActive(bool bIsActive) => Popups?.SetPopupUIActive(bIsActive, bIsActive, SubMission, true);

    [Command] public bool CheckAddSubScenarioLoaded() => true;

    [Command] public bool CheckAddSubScenarioSpriteLoaded() => Popups?.Get<SubMissionAddProduction>().OrNull()?.IsSpriteLoaded() != false;

    /// <summary>One that is there already stays as it is.</summary>
    void Load(ePopupUIType type, bool isActive)
    {
        if (Popups is { } popups && !popups.IsLoadedPopupUI(type) && popups.LoadPopupUI(type) is not null)
            popups.SetPopupUIActive(isActive, isActive, type, true);
    }

    // ---- episodes

    [Command]
    public void DoNextProduction(string stTitleID)
    {
        Hub.AdvParameter.InvestigationNum = 0;
        Hub.UI?.PopupUI.Open<UINextScenarioBand>(ePopupUIType.NextScenarioBand)?.DoPerform(stTitleID);
    }
}
