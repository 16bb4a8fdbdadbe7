using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>Lily's notebook. It stands open, with a mark, when something new is in it.</summary>
public sealed class UIMainMenuOpenController : BaseNormalUIAdventure
{
    [Part("Badge")] readonly SceneObject badge = null!;
    [Part("Icon")] readonly Image shut = null!;
    [Part("Icon/News")] readonly SceneObject open = null!;

    public override void CheckParameter()
    {
        var hasNew = UIAdventureMainMenu.HasNew;
        badge.SetActive(hasNew);
        open.SetActive(hasNew);
        shut.Enabled = !hasNew;
    }

    protected override void OnTap() => Open(ePopupUIType.MainMenu);
}
