using Tavi.MasterData;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>
/// The piece that a scene adds to its casefile's picture. Where it adds none, and when it is only seen again, everything here is done at once.
/// </summary>
public sealed class PieceCommands(LuaEventController bridge) : ILeavesTraces
{
    PiecePerformanceCollector? show;
    int piece;

    AdventureManager Hub => bridge.Hub;

    [Command]
    public void LoadAdventurePieceInstantiate(string stPuzzlePanelID)
    {
        ClearScene();
        var playing = Hub.PlayingScenarioID;
        if (Hub.IsDoScriptAlbumMode || playing.Length == 0 || !Hub.AdventurePieceDataBase.TryGetData(stPuzzlePanelID, out var panel)
            || panel.DetailsData.FirstOrDefault(one => one.IsContainsMissionID(playing)) is not { } row)
            return;
        var (player, now) = (ParameterManager.Instance, ParameterManager.Instance.GetScenarioProgress());
        var earned = Hub.AdvParameter.GetAdvPieceData(panel, now).UnLockIndexes;
        if (earned.Contains(row.PieceIndex)
            || !row.IsUnLock(now, Hub.ScenarioDatabase, Hub.ScenarioFlagDataBase, Hub.ScenarioProgressDataBase, player, playing))
            return;
        show = World.Current.Make<PiecePerformanceCollector>(Hub.UI!.PopupUI.Transform);
        piece = row.PieceIndex;
        show?.Initialize(panel, earned, new[] { row.MainMenuKeyDataID1, row.MainMenuKeyDataID2, row.MainMenuKeyDataID3 }
            .Select(Hub.MainMenuKeyDataBase.GetData).OfType<MainMenuKeyDataBase.KeyData>());
    }

    [Command] public bool IsAdventurePieceLoaded() => show.OrNull()?.IsLoaded != false;

    /// <summary>Brings it to the front.</summary>
    [Command] public void SetAdventurePieceUI(string stPuzzlePanelID) => show.OrNull()?.Transform.SiblingIndex = int.MaxValue;

    [Command] public void UnLockAdventurePieceUI(string stPuzzlePanelID) => show.OrNull()?.RegisterPuzzlePiece(piece);

    [Command] public bool IsPiecePerformanceEnd() => show.OrNull()?.IsEndPerformance != false;

    [Command] public void CloseAdventurePieceUI() => ClearScene();

    public void ClearScene()
    {
        show.OrNull()?.Object.Destroy();
        show = null;
    }
}
