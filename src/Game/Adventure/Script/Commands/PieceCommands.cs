/*
 * Finds which pieces of a puzzle panel the playing scene newly earns and leads the performance
 * that shows them. LoadAdventurePieceInstantiate must come first: it picks the pieces and makes
 * the show, which the other commands then raise, start, query and close. Where it makes none, show
 * stays null, the orders do nothing and the checks answer true.
 */
using Tavi.MasterData;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>
/// The pieces that a scene adds to its casefile's picture. Where it adds none, and when it is only seen again, everything here is done at
/// once.
/// </summary>
public sealed class PieceCommands(LuaEventController bridge) : ILeavesTraces
{
    PiecePerformanceCollector? show;
    /// <summary>
    /// Keeps its content after ClearScene, but is read only through show, which is null by then.
    /// </summary>
    int[] pieces = [];

    AdventureManager Hub => bridge.Hub;

    [Command]
    public void LoadAdventurePieceInstantiate(string stPuzzlePanelID)
    {
        // Removes an earlier show first, so that the early returns below leave none behind.
        ClearScene();
        var (playing, now) = (Hub.Scenes.PlayingScenarioID, ParameterManager.Instance.GetScenarioProgress());
        if (Hub.Scenes.IsDoScriptAlbumMode || playing.Length == 0
            || !Hub.Tables.AdventurePieceDataBase.TryGetData(stPuzzlePanelID, out var panel))
            return;
        // Read once, for two uses: to leave out pieces the player has, and to tell the show which
        // ones are there already.
        var earned = Hub.AdvParameter.GetAdvPieceData(panel, now).UnLockIndexes;
        // If rows 1, 2 and 3 all name the playing scene, 1 is earned and 3 is not unlocked yet,
        // only 2 remains.
        var rows = panel.DetailsData.Where(row => row.IsContainsMissionID(playing) && !earned.Contains(row.PieceIndex) && row.IsUnLock(
            now, Hub.Tables.ScenarioDatabase, Hub.Tables.ScenarioFlagDataBase, Hub.Tables.ScenarioProgressDataBase,
            ParameterManager.Instance, playing)).ToList();
        if (rows.Count == 0)
            return;
        pieces = [.. rows.Select(static row => row.PieceIndex)];
        show = World.Current.Make<PiecePerformanceCollector>(Hub.UI!.PopupUI.Transform);
        // Each row brings up to three keys; OfType drops those for which the table gives null.
        show?.Initialize(panel, earned, rows
            .SelectMany(static row => new[] { row.MainMenuKeyDataID1, row.MainMenuKeyDataID2, row.MainMenuKeyDataID3 })
            .Select(Hub.Tables.MainMenuKeyDataBase.GetData).OfType<MainMenuKeyDataBase.KeyData>());
    }

    [Command] public bool IsAdventurePieceLoaded() => show.OrNull()?.IsLoaded != false;

    /// <summary>Brings it to the front.</summary>
    [Command] public void SetAdventurePieceUI(string stPuzzlePanelID) => show.OrNull()?.Transform.SiblingIndex = int.MaxValue;

    [Command] public void UnLockAdventurePieceUI(string stPuzzlePanelID) => show.OrNull()?.RegisterPuzzlePiece(pieces);

    [Command] public bool IsPiecePerformanceEnd() => show.OrNull()?.IsEndPerformance != false;

    [Command] public void CloseAdventurePieceUI() => ClearScene();

    public void ClearScene()
    {
        show.OrNull()?.Object.Destroy();
        show = null;
    }
}
