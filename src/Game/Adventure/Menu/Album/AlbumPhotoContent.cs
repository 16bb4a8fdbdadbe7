/*
 * Fills one print of the album's list: Show sets its parts for one picture, and the click handler,
 * added in OnCreate, runs whichever action the latest Show stored.
 */
using Tavi.MasterData;

namespace Tavi.Adventure;

/// <summary>A print in the album, or the place for one.</summary>
sealed class AlbumPhotoContent : Component
{
    [Part] readonly Button button = null!;
    [Part("Still")] readonly StoryPicture still = null!;
    [Part("Casefile_Text")] readonly Text casefile = null!;
    [Part("Unknown")] readonly SceneObject unknown = null!;
    [Part("PuzzleBadge")] readonly SceneObject puzzle = null!;
    [Part("NewIcon")] readonly SceneObject mark = null!;
    Action? enlarge;

    public void Show(MainMenuAlbumStillDataBase.AlbumStillData row, bool isEarned, bool isNew, int casefileNum, Action enlarge)
    {
        this.enlarge = enlarge;
        button.IsInteractable = isEarned;
        unknown.SetActive(!isEarned);
        mark.SetActive(isNew);
        puzzle.SetActive(row.IsPiece);
        // The number counts from zero, so 0 reads as casefile 1. A negative one, such as the -1
        // for a trigger found in neither table, leaves the caption empty.
        casefile.Words = casefileNum < 0 ? "" : TextManager.Instance.GetText("MENU_CASEFILE", casefileNum + 1);
        still.Show(isEarned ? row.SpriteID : "");
    }

    protected override void OnCreate() => button.Clicked.Add(() => enlarge?.Invoke());
}
