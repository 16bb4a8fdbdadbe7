using Tavi.MasterData;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>
/// The great moments of the story as prints, over both pages. What the player has not earned yet leaves its place free. A tap shows one
/// large.
/// </summary>
sealed class UIMainMenuAlbumController : Component
{
    [Part] readonly ScrollList list = null!;
    [Part("Count_Text")] readonly Text count = null!;

    static AdventureManager Hub => AdventureManager.Instance;

    public static bool HasNew => Hub.Tables.MainMenuAlbumStillDataBase.ListData.Any(IsNew);

    protected override void OnCreate()
    {
        var stills = Hub.Tables.MainMenuAlbumStillDataBase.ListData;
        count.Words = $"{stills.Count(static still => Find(still.TriggerID).IsEarned)}/{stills.Count}";
        list.Show<AlbumPhotoContent>(stills.Count, (photo, index) =>
        {
            var (isEarned, casefile) = Find(stills[index].TriggerID);
            photo.Show(stills[index], isEarned, IsNew(stills[index]), casefile, () => Enlarge(stills[index]));
        });
    }

    void Enlarge(MainMenuAlbumStillDataBase.AlbumStillData still)
    {
        var menu = Object.GetInParents<UIAdventureMainMenu>()!;
        menu.Enlarged.Open(still.SpriteID);
        menu.SetSaveFlag(SeenFlag(still), true);
        list.Refresh();
    }

    static bool IsNew(MainMenuAlbumStillDataBase.AlbumStillData still) =>
        !ParameterManager.Instance.GetScenarioFlag(SeenFlag(still)) && Find(still.TriggerID).IsEarned;

    static string SeenFlag(MainMenuAlbumStillDataBase.AlbumStillData still) => $"SEEN_{still.DataID}";

    /// <summary>A mission brings its picture when it is played, a jigsaw when it is complete.</summary>
    static (bool IsEarned, int Casefile) Find(string trigger)
    {
        if (Hub.Tables.ScenarioDatabase.SearchScenarioTable(trigger, out var mission) == ScenarioDataBase.Result.OK)
            return (Hub.Tables.IsPlayed(trigger), mission!.CasefileNum);
        return Hub.Tables.AdventurePieceDataBase.TryGetData(trigger, out var jigsaw)
            ? (jigsaw.IsComplete(
                AdventureParameter.GetScenarioProgressAffectedByStopProgress(), Hub.Tables.ScenarioDatabase,
                Hub.Tables.ScenarioFlagDataBase, Hub.Tables.ScenarioProgressDataBase, ParameterManager.Instance, ""), jigsaw.CasefileNum)
            : (false, -1);
    }
}
