/*
 * Lists the people the player has met and shows the notes on the chosen one. OnCreate copies the
 * list, fills the rows and chooses somebody to begin with. Choose writes the details, clears the
 * person's unread flag through the menu and refreshes the rows, whose ring depends on the chosen
 * person.
 */
using Tavi.MasterData;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>Whom the player has met, and what Lily has written about them.</summary>
sealed class MainMenuProfileController : Component
{
    [Part] readonly ScrollList list = null!;
    [Part("Character_Image")] readonly StoryPicture picture = null!;
    [Part("Name_Text")] readonly Text fullName = null!;
    [Part("Facts_Text")] readonly Text facts = null!;
    [Part("Explanation_Text")] readonly Text explanation = null!;
    [Part("Details")] readonly SceneObject details = null!;
    [Part("Empty")] readonly SceneObject empty = null!;

    IReadOnlyList<CharacterDataBase.CharacterItem> people = [];
    CharacterDataBase.CharacterItem? chosen;

    static AdventureManager Hub => AdventureManager.Instance;

    public static bool HasNew => Hub.AdvParameter.ProfileDataList.Exists(IsNew);

    /// <summary>
    /// Here a set flag means unread, the reverse of the keywords, where a set flag means read.
    /// </summary>
    static bool IsNew(CharacterDataBase.CharacterItem person) =>
        Hub.Tables.ScenarioFlagDataBase.TryGetData(person.UnreadFlag, out var flag) && ParameterManager.Instance.GetScenarioFlag(flag.Key);

    protected override void OnCreate()
    {
        people = [.. Hub.AdvParameter.ProfileDataList];
        list.Show<MainMenuProfileContent>(people.Count, (row, index) =>
            row.Show(people[index], people[index] == chosen, IsNew(people[index]), () => Choose(people[index])));
        details.SetActive(people.Count > 0);
        empty.SetActive(people.Count == 0);
        // Choosing clears the mark, so somebody already read is preferred: for new, read, new the
        // second is chosen and both marks stay. If all are new, the first is chosen.
        if (people.Count > 0)
            Choose(people.FirstOrDefault(static person => !IsNew(person)) ?? people[0]);
    }

    void Choose(CharacterDataBase.CharacterItem person)
    {
        chosen = person;
        picture.Show(
            Hub.Tables.CharacterPatternDataBase
                .GetData(person.StandIconID, CharacterPatternDataBase.eDataType.StandIcon, person.ProfileStandNum)?.ID ?? "");
        fullName.Words = TextManager.Instance.GetText(person.FullnameID);
        string[] known = [person.Arg, person.Birthday, person.Height];
        // Empty ids drop out before the joining, so no separator is left over for a missing fact.
        facts.Words = string.Join(" · ", known.Where(static id => id.Length > 0).Select(TextManager.Instance.GetText));
        explanation.Words = TextManager.Instance.GetText(person.ExplanationID);
        Object.GetInParents<UIAdventureMainMenu>()!.SetSaveFlag(person.UnreadFlag, false);
        list.Refresh();
    }
}
