/*
 * Loads the main menu popup and shows or hides it; without a UI the readiness check stays false
 * and the switch does nothing.
 */
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>Lily's notebook.</summary>
public sealed class MenuCommands(LuaEventController bridge)
{
    UIAdventurePopup? Popups => bridge.Hub.UI?.PopupUI;

    [Command] public bool IsMainMenuReady() => Popups?.LoadPopupUI(ePopupUIType.MainMenu) is not null;

    [Command] public void SetMainMenuActive(bool isActive) => Popups?.SetPopupUIActive(isActive, true, ePopupUIType.MainMenu, true);
}
