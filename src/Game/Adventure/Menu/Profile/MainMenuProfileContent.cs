/*
 * Fills one row of the people list with face, name and marks, and hands a tap back to
 * MainMenuProfileController through the action given to Show.
 */
using Tavi.MasterData;

namespace Tavi.Adventure;

/// <summary>Somebody's face and name among the others.</summary>
sealed class MainMenuProfileContent : Component
{
    [Part] readonly Button button = null!;
    [Part("Image_Chara")] readonly StoryPicture face = null!;
    [Part] readonly Text fullName = null!;
    [Part("Badge_New")] readonly SceneObject mark = null!;
    [Part("Chosen")] readonly SceneObject ring = null!;
    Action? choose;

    public void Show(CharacterDataBase.CharacterItem person, bool isChosen, bool isNew, Action choose)
    {
        // The click handler from OnCreate reads this field, so filling a row again replaces its
        // action instead of adding a second handler.
        this.choose = choose;
        face.Show(AdventureManager.Instance.Tables.GetFaceIcon(person.ID, person.ProfileFaceIconNum));
        // Each name has a line of its own.
        fullName.Words = TextManager.Instance.GetText(person.FullnameID).Replace(' ', '\n').Replace("・", "・\n", StringComparison.Ordinal);
        mark.SetActive(isNew);
        ring.SetActive(isChosen);
    }

    protected override void OnCreate() => button.Clicked.Add(() => choose?.Invoke());
}
