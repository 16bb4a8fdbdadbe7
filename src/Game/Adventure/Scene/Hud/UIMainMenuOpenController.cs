namespace Tavi.Adventure;

/// <summary>Lily's notebook. A mark tells that something new stands in it.</summary>
public sealed class UIMainMenuOpenController : BaseNormalUIAdventure
{
    [Part("Badge")] readonly SceneObject badge = null!;

    public override void CheckParameter() => badge.SetActive(UIAdventureMainMenu.HasNew);

    protected override void OnTap() => Open(ePopupUIType.MainMenu);
}
