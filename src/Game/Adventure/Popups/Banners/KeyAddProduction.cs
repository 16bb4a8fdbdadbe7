/*
 * Fills the card with a keyword's title, explanation and picture, looked up by ID, while the base
 * class handles opening, waiting and closing. From OnActivate to OnDeactivate it holds a switch
 * that stops fast mode; both calls must use the same name.
 */
using Tavi.MasterData;

namespace Tavi.Adventure;

/// <summary>Lily writes a keyword into her notebook. Nobody rushes past it.</summary>
[Template("Adventure/Prefabs/Popup/KeyAddProduction")]
public sealed class KeyAddProduction : AddProduction
{
    [Part("Explanation_Text")] readonly Text explanation = null!;

    public void SetUIInfo(string stDataID)
    {
        if (!Hub.Tables.MainMenuKeyDataBase.TryGetData(stDataID, out var key))
        {
            // Texts and picture keep what they had, and the card is not closed.
            Log.Error($"A script gives the keyword \"{stDataID}\", which does not exist");
            return;
        }
        Title.Words = TextManager.Instance.GetText(key.TitleID);
        explanation.Words = TextManager.Instance.GetText(key.ExplanationID);
        LoadPicture(key.SpriteID);
    }

    protected override void OnActivate()
    {
        base.OnActivate();
        UIScenarioOptionMenu.Current?.AddStopFastModeSwitch(nameof(KeyAddProduction));
    }

    protected override void OnDeactivate()
    {
        base.OnDeactivate();
        UIScenarioOptionMenu.Current?.RemoveStopFastModeSwitch(nameof(KeyAddProduction));
    }
}
