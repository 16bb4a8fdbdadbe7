/*
 * Hands a scene's orders for stills and held-up items to the scenario part of the UI; without that
 * part orders do nothing and a still counts as loaded, which keeps a waiting script going.
 */
namespace Tavi.Adventure;

/// <summary>What a scene shows besides its people: whole pictures, and things that are held up.</summary>
public sealed class PictureCommands(LuaEventController bridge)
{
    UIAdventureScenarioPart? Part => bridge.Hub.UI?.ScenarioPartUI;

    [Command] public void LoadStill(string stStillID) => Part?.LoadStill(stStillID);

    [Command] public bool CheckStillLoaded(string stStillID) => Part?.IsStillLoaded(stStillID) != false;

    [Command] public void SetStillActive(string stStillID, bool bIsActive) => Part?.SetStillActive(stStillID, bIsActive);

    /// <summary>
    /// The size comes as a word from the script and is turned into its type before the sprite is
    /// set.
    /// </summary>
    [Command]
    public void SetScenarioItemSprite(string stSetSize, string stSpriteID) =>
        Part?.SetItemSprite(AdventureItemManager.GetItemSizeType(stSetSize), stSpriteID);

    [Command] public void SetScenarioItemActive(bool bIsActive) => Part?.SetItemActive(bIsActive);
}
