/*
 * Fills the keyword list and shows the details of the chosen keyword. OnCreate takes a sorted copy
 * of the keywords and chooses the one found last, if it can be read. A tap on a card goes through
 * Choose, which marks the keyword as read through the menu, redraws the details and refreshes the
 * cards. OnActivate brings the jigsaw's counts up to date. The chosen index and the saved latest
 * index are both used as positions in the sorted copy, so sorting has to come before copying.
 */
using Tavi.MasterData;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>
/// The keywords of the casefile: found ones can be read, the others wait as blanks. The notebook opens here, at what was found last. Also
/// the way to the jigsaw.
/// </summary>
sealed class UIMainMenuKeyController : Component
{
    [Part("Title_Text")] readonly Text title = null!;
    [Part] readonly ScrollList list = null!;
    [Part("Found/Illust_Sprite")] readonly StoryPicture picture = null!;
    [Part("ContentTitle_Text")] readonly Text word = null!;
    [Part("ContentSentence_Text")] readonly Text sentence = null!;
    [Part("Empty_Image")] readonly SceneObject empty = null!;
    [Part("Found")] readonly SceneObject found = null!;
    [Part("Expansion_Button")] readonly Button enlarge = null!;
    [Part("Piece_Button")] readonly Button jigsaw = null!;
    [Part("Left_Text")] readonly Text earned = null!;
    [Part("Right_Text")] readonly Text total = null!;

    IReadOnlyList<MainMenuKeyDataBase.KeyData> keys = [];
    int chosen = -1;

    static AdventureManager Hub => AdventureManager.Instance;

    static ParameterManager Player => ParameterManager.Instance;

    UIAdventureMainMenu Menu => Object.GetInParents<UIAdventureMainMenu>()!;

    public static bool HasNew => Hub.AdvParameter.GetMainMenuKeyDataList().Exists(IsNew);

    /// <summary>
    /// New means unlocked, with a read flag that the table knows and the player has not set yet. A
    /// keyword whose flag is missing from the table does not count as new.
    /// </summary>
    static bool IsNew(MainMenuKeyDataBase.KeyData key) =>
        !key.IsLock && Hub.Tables.ScenarioFlagDataBase.TryGetData(key.ReadFlagIndexString, out var flag)
            && !Player.GetScenarioFlag(flag.Key);

    protected override void OnCreate()
    {
        title.Words = Hub.Tables.GetCasefileTitle(
            AdventureParameter.GetScenarioSeasonAffectedByStopProgress(), AdventureParameter.GetScenarioFileAffectedByStopProgress());
        enlarge.Clicked.Add(() => Menu.Enlarged.Open(keys[chosen].SpriteID));
        jigsaw.Clicked.Add(static () => Hub.UI?.PopupUI.Open(ePopupUIType.MainMenuAdventurePiece));

        Hub.AdvParameter.SortByOrderNumMainMenuKeyData();
        keys = [.. Hub.AdvParameter.GetMainMenuKeyDataList()];
        list.Show<UIMainMenuKeyContent>(keys.Count, (card, index) =>
            card.Show(keys[index], index == chosen, IsNew(keys[index]), () => Choose(index)));
        var latest = Player.GameParameter.ScenarioParameter.LatestMainMenuKeyDataIndex;
        // With 5 keywords, a latest index of -1 or 5 fails here, and so does one that points at a
        // locked keyword; the page then opens with nothing chosen.
        if (latest >= 0 && latest < keys.Count && !keys[latest].IsLock)
        {
            Choose(latest);
            list.Reveal(latest);
            return;
        }
        Player.SetLatestMainMenuKeyDataIndex(0);
        ShowChosen();
    }

    protected override void OnActivate()
    {
        Hub.AdvParameter.NowAdvPieceUpdateToLatest();
        var pieces = Hub.AdvParameter.NowAdvPieceData;
        earned.Words = $"{pieces.UnLockIndexes.Count}";
        total.Words = $"{pieces.SummaryData?.DetailsData.Count ?? 0}";
        jigsaw.Object.SetActive(pieces.SummaryData is not null);
    }

    void Choose(int index)
    {
        chosen = index;
        // Set before the refresh, so that IsNew is already false when the card is drawn again.
        Menu.SetSaveFlag(keys[index].ReadFlagIndexString, true);
        ShowChosen();
        list.Refresh();
    }

    void ShowChosen()
    {
        var key = chosen < 0 ? null : keys[chosen];
        found.SetActive(key is not null);
        empty.SetActive(key is null);
        picture.Show(key?.SpriteID ?? "");
        if (key is null)
            return;
        enlarge.Object.SetActive(key.IsExpansion);
        word.Words = TextManager.Instance.GetText(key.TitleID);
        sentence.Words = TextManager.Instance.GetText(key.ExplanationID);
    }
}
