/*
 * Draws one card of the keyword list and hands a tap back to UIMainMenuKeyController, which passes
 * in the state and the action through Show.
 */
using Tavi.MasterData;

namespace Tavi.Adventure;

/// <summary>A keyword among the others. One that is still to be found is a blank.</summary>
sealed class UIMainMenuKeyContent : Component
{
    [Part] readonly Button button = null!;
    [Part("Illust_Sprite")] readonly StoryPicture picture = null!;
    [Part("Lock")] readonly SceneObject blank = null!;
    [Part("NewIcon")] readonly SceneObject mark = null!;
    [Part("Chosen")] readonly SceneObject ring = null!;
    Action? choose;

    public void Show(MainMenuKeyDataBase.KeyData key, bool isChosen, bool isNew, Action choose)
    {
        this.choose = choose;
        button.IsInteractable = !key.IsLock;
        blank.SetActive(key.IsLock);
        mark.SetActive(isNew);
        ring.SetActive(isChosen);
        picture.Show(key.IsLock ? "" : key.SpriteID);
    }

    /// <summary>
    /// Registered once; it reads the field at the tap, so a card that Show fills again runs its
    /// newest action.
    /// </summary>
    protected override void OnCreate() => button.Clicked.Add(() => choose?.Invoke());
}
