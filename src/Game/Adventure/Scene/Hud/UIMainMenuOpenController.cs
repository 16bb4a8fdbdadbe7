namespace Tavi.Adventure;

/// <summary>Lily's notebook.</summary>
public sealed class UIMainMenuOpenController : BaseNormalUIAdventure
{
    protected override void OnTap() => Open(ePopupUIType.MainMenu);
}
