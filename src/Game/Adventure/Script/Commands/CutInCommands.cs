/*
 * Runs two popups for scripts, the character cut-in and the keyword memo. Each is loaded by one
 * command, then filled, shown and asked about by others that look it up again; when the lookup
 * finds none, those do nothing and the checks answer true.
 */
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>Turning points: somebody comes to the front, or writes down what is known.</summary>
public sealed class CutInCommands(LuaEventController bridge)
{
    UIAdventurePopup? Popups => bridge.Hub.UI?.PopupUI;

    CharacterCutInController? CutIn => Popups?.Get<CharacterCutInController>().OrNull();

    KeywordMemoController? Memo => Popups?.Get<KeywordMemoController>().OrNull();

    [Command] public void InstantiateCharacterCutIn() => Popups?.LoadPopupUI(ePopupUIType.CharacterCutIn);

    [Command] public void SetCharacterCutInParameter(string stDataBaseID, int nTypeIndex) => CutIn?.SetParameter(stDataBaseID, nTypeIndex);

    [Command]
    public void SetCharacterCutInActive(bool bIsActive) =>
        Popups?.SetPopupUIActive(bIsActive, bIsActive, ePopupUIType.CharacterCutIn, true);

    /// <summary>
    /// With a cut-in, both its sprite and its voice must be loaded.
    /// </summary>
    [Command] public bool CheckCharacterCutInSpriteLoaded() => CutIn is not { } cutIn || cutIn.IsSpriteLoaded() && cutIn.IsVoiceLoaded();

    [Command]
    public void SetKeywordMemoOpenClose(bool bIsOpen)
    {
        Popups?.SetPopupUIActive(bIsOpen, true, ePopupUIType.KeywordMemo, true);
        // The memo takes the first of 6.4, 0 and -6.4 that is at least 4 from everyone seen. With
        // people at 6.4 and 0, these score 0, 0 and 4, so it goes to -6.4; with nobody, all score
        // 4 and 6.4 wins.
        if (bIsOpen)
            Memo?.PlaceX = CharacterCommands.FreePlace(bridge.Get<CharacterCommands>().Places, 4, 6.4f, 0, -6.4f);
    }

    [Command] public void KeywordMemoDestroy() => Popups?.SetPopupUIActive(false, false, ePopupUIType.KeywordMemo, true);

    [Command]
    public void SetKeywordMemoText(params string[] arrayTextID)
    {
        // Loading comes first, because Memo only looks the popup up. Each text's position in the
        // arguments is the index that OpenKeywordMemo and CheckKeywordWritingDone take.
        Popups?.LoadPopupUI(ePopupUIType.KeywordMemo);
        foreach (var (index, text) in arrayTextID.Index())
            Memo?.SetText(text, index);
    }

    [Command] public void OpenKeywordMemo(int nIndex) => Memo?.OpenText(nIndex);

    [Command] public bool CheckKeywordWritingDone(int nIndex) => Memo?.IsWritingDone(nIndex) != false;
}
