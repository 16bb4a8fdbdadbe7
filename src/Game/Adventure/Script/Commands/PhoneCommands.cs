/*
 * Collects the callers and backgrounds a script names, then loads them into the phone popup in one
 * go and steers that popup during the call. The Load commands only fill two lists;
 * DoLoadPhoneResources hands these over, empties them and registers a check with the bridge that
 * tells when loading is over. Drawings and stage places come from CharacterCommands. ClearScene
 * drops what is still listed and destroys the phone.
 */
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>Calls: who is at the other end, and what is behind them. Without a call everything but loading does nothing.</summary>
public sealed class PhoneCommands(LuaEventController bridge) : ILeavesTraces
{
    readonly List<(string Character, int Pattern)> characters = [];
    readonly List<string> backgrounds = [];

    UIAdventurePopup? Popups => bridge.Hub.UI?.PopupUI;

    PhonePerformController? Phone => Popups?.Get<PhonePerformController>().OrNull();

    /// <summary>Where the telephone is seen.</summary>
    public float? PlaceX => Phone is { Object.IsActiveInScene: true } phone ? phone.PlaceX : null;

    [Command]
    public void LoadPhoneCharacter(string stCharacterID, int nPatternNum)
    {
        // The pair is compared as a whole: one character may be listed with several patterns, but
        // the same pattern just once.
        if (!characters.Contains((stCharacterID, nPatternNum)))
            characters.Add((stCharacterID, nPatternNum));
    }

    /// <summary>
    /// ToArray ends the query before AddRange changes the list that the query reads. With "a"
    /// already listed, asking for "a", "b", "b" adds one "b".
    /// </summary>
    [Command]
    public void LoadPhoneBackground(params string[] stSpriteIDs) =>
        backgrounds.AddRange(stSpriteIDs.Distinct().Except(backgrounds).ToArray());

    /// <summary>Begins to load all that was asked for.</summary>
    [Command]
    public void DoLoadPhoneResources()
    {
        // The popup is not loaded when nothing was asked for. If it cannot be had, the lists are
        // kept, and a later call can still use them.
        if (characters.Count + backgrounds.Count == 0 || Popups?.LoadPopupUI(ePopupUIType.PhonePerform) is not PhonePerformController phone)
            return;
        var known = bridge.Get<CharacterCommands>();
        // Callers whose pattern is not found are left out; the others are loaded all the same.
        phone.LoadCharacter(
            [.. characters.Select(caller => (Drawing: known.FindPattern(caller.Character, caller.Pattern), caller.Character))
            .Where(static caller => caller.Drawing is not null)!]);
        phone.LoadBackground(backgrounds);
        characters.Clear();
        backgrounds.Clear();
        // A destroyed phone counts as finished too; otherwise a call that is cleared away while
        // loading would never be done.
        bridge.AddLoad(() => phone.IsDestroyed || phone.IsLoaded);
    }

    [Command]
    public void SetPhonePerformUIActive(bool bIsActive)
    {
        var people = bridge.Get<CharacterCommands>();
        // The place is chosen anew at each opening, before the popup is shown, from the places
        // people hold at that moment.
        if (bIsActive)
            Phone?.PlaceX = CharacterCommands.FreePlace(people.Places, 5, 0, 3, -3);
        people.Stage?.Phone = Phone;
        Popups?.SetPopupUIActive(bIsActive, true, ePopupUIType.PhonePerform, true);
    }

    [Command]
    public void ChangePhoneCharacterPattern(string stCharaID, int nPatternNum)
    {
        if (bridge.Get<CharacterCommands>().FindPattern(stCharaID, nPatternNum) is { } pattern)
            Phone?.Callers.ChangePattern(pattern, stCharaID);
    }

    [Command] public void ChangePhoneBackgroundSprite(string stSpriteID) => Phone?.ChangeBackground(stSpriteID);

    [Command]
    public void PhoneCharacterSetActive(string stCharaName, bool bIsSetActive) =>
        Phone?.Callers.CharacterSetActive(stCharaName, bIsSetActive);

    [Command]
    public void SetPhoneCharacterAlpha(string stCharaName, float fSetAlpha, float fTime) =>
        Phone?.Callers.SetAlpha(stCharaName, fSetAlpha, fTime);

    /// <summary>
    /// True without a phone, so that a script does not wait for a fade that cannot happen.
    /// </summary>
    [Command] public bool IsPhoneCharaFadeDone(string stCharaName) => Phone?.Callers.IsFadeAlphaDone(stCharaName) != false;

    /// <summary>
    /// Null when there is no phone or nobody of that name among its callers.
    /// </summary>
    public CharacterController? Live(string name) => Phone?.Callers.DicCharacter.GetValueOrDefault(name).OrNull();

    public void ClearScene()
    {
        characters.Clear();
        backgrounds.Clear();
        Phone?.Object.Destroy();
    }
}
