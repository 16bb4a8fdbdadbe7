/*
 * Carries out one change of place as a routine on the hub, started by the constructor. Run loads
 * the record, then what the record needs, and only then lets Build replace the old place, which
 * stands until that moment. Things stays null until the spots are built. IsDone says that the work
 * has ended, not that it succeeded: it is also set after Stop and for an unknown id.
 */
using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>A place of the story, from the wish to go there on: loads it, builds it in the old one's stead, and hides its coins.</summary>
sealed class AreaChange
{
    const string Loading = "AdventureSceneChangeAreaLoading", Folder = "Data/AreaData/AreaInfo/";

    readonly AdventureManager hub;
    readonly AdventureStage stage;
    readonly Routine? routine;

    public AreaChange(AdventureManager hub, AdventureStage stage, string id)
    {
        (this.hub, this.stage, ID) = (hub, stage, id);
        LoadingGimmick.Instance.StartSmallLoading(Loading);
        routine = hub.StartRoutine(Run());
    }

    public string ID { get; }

    public bool IsDone { get; private set; }

    public MainPartInfoHolderManager? Things { get; private set; }

    public void Stop()
    {
        // A stopped routine never reaches its own last lines, so the loading sign and IsDone are
        // settled here. AdventureScene also calls this on places that are long finished.
        hub.StopRoutine(routine);
        LoadingGimmick.Instance.EndSmallPerform(Loading);
        IsDone = true;
    }

    IEnumerator<Wait> Run()
    {
        ResourceManager.Instance.LoadResourceRequest(Folder + ID, LoadCategory.ADVENTURE);
        // Waits at least one frame even if the record is already loaded, so nothing is built while
        // the constructor is still running.
        do
            yield return Wait.Frame;
        while (!ResourceManager.Instance.IsResourceFinished(Folder + ID));
        if (ResourceManager.Instance.GetResource<ScriptableAreaInfo>(Folder + ID) is { } area)
        {
            // What else to load stands in the record itself, hence a second round of loading after
            // the first.
            var needs = AreaBuilder.Needs(area).ToList();
            foreach (var (path, type) in needs)
                ResourceManager.Instance.LoadResourceRequest(path, LoadCategory.ADVENTURE, type);
            while (!needs.TrueForAll(static need => ResourceManager.Instance.IsResourceFinished(need.Path)))
                yield return Wait.Frame;
            Build(area);
        }
        else
            Log.Error($"There is no place {ID}");
        LoadingGimmick.Instance.EndSmallPerform(Loading);
        IsDone = true;
    }

    void Build(ScriptableAreaInfo area)
    {
        // The background comes first: SetArea sets the light that people take on when they are set
        // up, and the tree in which AddBackgroundTaps looks for its spots.
        stage.Background.SetArea(AreaBuilder.BuildBackground(area, stage.Background.Transform), area.PeopleLight);
        // The children are copied to an array, as destroying them may change the list being
        // walked.
        foreach (var old in stage.MainPart.Transform.Children.ToArray())
            old.Object.Destroy();
        Things = AreaBuilder.BuildSpots(area, stage.MainPart.Transform).Add<MainPartInfoHolderManager>();
        ParameterManager.Instance.TempParameter.PuzzleBackgroundSpritePath = AdventureTexturePathGetter.GetPath(area.PuzzleBackgroundID);
        ParameterManager.Instance.TempParameter.PuzzleMusic = area.PuzzleMusic;
        AddBackgroundTaps();
    }

    /// <summary>What the step of the story adds to the place: things to look at, and spots that give coins once.</summary>
    void AddBackgroundTaps()
    {
        // While a scene plays, its own step of the story decides what lies here. If that scene or
        // its step is not found, the progress of the place stays in force.
        var now = hub.Tables.PlaceProgress;
        if (hub.Scenes.PlayingScenarioID.Length > 0
            && hub.Tables.ScenarioDatabase.SearchScenarioTable(hub.Scenes.PlayingScenarioID, out var scene) == ScenarioDataBase.Result.OK
            && hub.Tables.ScenarioProgressDataBase.TryGetData(scene!.Progress, out var step))
            now = step.Value;
        hub.Tables.AreaSettingDataBase.TryGetData(ID, out var settings);
        foreach (var setting in settings)
            if (setting.IsWithin(hub.Tables.ScenarioProgressDataBase, now)
                && hub.Tables.AreaDeployDataBase.TryGetBackgroundData(setting.BackgroundTapID, out var row))
                Deploy(hub, stage.Background, row);
    }

    /// <summary>
    /// Places a thing of the background, or tells the story's state of a spot that can be tapped, and gives what is new there.
    /// </summary>
    public static MainPartObjectInfo? Deploy(AdventureManager hub, AdventureBackground background, AreaDeployDataBase.BackgroundData row)
    {
        var path = LuaEventController.GetItemPath(row.ItemID);
        // Without a flag there is nothing to collect, so the thing is mere scenery and null is
        // returned.
        if (row.CanGetFlagID.Length == 0)
        {
            background.Add(path, row.DeployPosName);
            return null;
        }
        var spot = new MainPartObjectInfo(
            row.DeployPosName, path, hub.Tables.GetFaceIcon(row.CharacterID, row.FaceIconNum), row.CharacterID, "", [], "",
            row.ExplanationID, row.CanGetFlagID, MainPartInfoHolder.InfoType.BackgroundTap, row.ID);
        // Null here means that the story's state did not take the spot as new, so a caller gets
        // each spot only when it was added.
        return hub.AdvParameter.AddMainPartObjectInfo(spot) ? spot : null;
    }
}
