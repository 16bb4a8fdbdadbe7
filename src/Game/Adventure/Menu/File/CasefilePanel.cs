/*
 * Fills one entry of the casefile list: Show sets its parts, and the click handler added in
 * OnCreate calls the action that the latest Show stored.
 */
using Tavi.MasterData;

namespace Tavi.Adventure;

/// <summary>A casefile among the others. One that the story has not come to yet is closed.</summary>
sealed class CasefilePanel : Component
{
    const string LockedTitle = "UT0137";

    [Part] readonly Button button = null!;
    [Part("Illust")] readonly StoryPicture cover = null!;
    [Part("CasefileTitle_Text")] readonly Text title = null!;
    [Part("Title_Text")] readonly Text number = null!;
    [Part("Lock")] readonly SceneObject closed = null!;
    [Part("Chosen")] readonly SceneObject ring = null!;
    Action? choose;

    public void Show(CasefileDataBase.CasefileData casefile, bool isLock, bool isChosen, Action choose)
    {
        // Replaced, not added, so a panel shown again for another casefile chooses only that one.
        this.choose = choose;
        button.IsInteractable = !isLock;
        closed.SetActive(isLock);
        ring.SetActive(isChosen);
        number.Words = TextManager.Instance.GetText("MENU_CASEFILE", casefile.CasefileNum + 1);
        // A locked casefile keeps its number, but LockedTitle and an empty picture id take the
        // place of its own title and cover.
        title.Words = TextManager.Instance.GetText(isLock ? LockedTitle : casefile.TitleID);
        cover.Show(isLock ? "" : casefile.SpriteID);
    }

    protected override void OnCreate() => button.Clicked.Add(() => choose?.Invoke());
}
