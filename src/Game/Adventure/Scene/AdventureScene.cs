/*
 * Runs the adventure phase: it counts the last puzzle's result, finds the stage in the world,
 * creates the manager, and passes calls on to them. OnInitialize settles the puzzle, and
 * OnActiveScene fills stage and hub, both of which ChangeArea needs. A change of place runs over
 * several frames in an AreaChange, and IsChangeAreaDone tells when it is over.
 */
using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>The phase between the stages: the story's places, its people, and its scenes.</summary>
public sealed class AdventureScene() : GameScene(SceneName.TaviAdventure)
{
    AdventureManager? hub;
    AdventureStage? stage;
    AreaChange? area;

    static ParameterManager Player => ParameterManager.Instance;

    public AdventureScenarioPart? AdventureScenarioPart => stage?.ScenarioPart;

    public AdventureBackground? AdventureBackground => stage?.Background;

    public AreaFadeObject? AreaFadeObject => stage?.Fade;

    /// <summary>The things and people of the place that can be tapped.</summary>
    public MainPartInfoHolderManager? MainPartInfoHolderManager => area?.Things.OrNull();

    /// <summary>The place that stands; empty before the first.</summary>
    public string NowAreaID => area is { IsDone: true } ? area.ID : "";

    public bool IsFindObjectsDone => stage is not null;

    public override void OnInitialize()
    {
        base.OnInitialize();
        CheckPuzzleResult();
    }

    /// <summary>A stage that was won leads on to the next.</summary>
    static void CheckPuzzleResult()
    {
        var (result, endless, limits) = (
            Player.GameParameter.PuzzleResultParameter, Player.GameParameter.PuzzleCounterStopParameter,
            Player.TempParameter.LimitContentsValueData);
        if (result.ResultType == ResultType.None)
            return;
        if (result is { PuzzleType: PuzzleType.CounterStop, ResultType: ResultType.Success })
        {
            endless.SelectedStageData = null;
            endless.IncrementStageNum();
            Player.GameParameter.EventDataSaveParameter.IncrementPancakeChallengeNum();
            // The number has already gone up here. With a StageNum of 10, a win at 9 leads to 10,
            // but a win at 10 makes 11, and 10 < 11 sends the player back to 1.
            if (DataBaseManager.Instance.PuzzleCounterStopData.TryGetData(GetCounterStopID(), out var challenge)
                && challenge.StageNum < endless.GetStageNum)
                endless.SetStageNum(1);
        }
        else if (result is { PuzzleType: PuzzleType.Normal, ResultType: ResultType.Success })
        {
            // The limit is refreshed first, as the comparison rests on it. With a limit of 50, a
            // win at 49 leads to 50 and a win at 50 changes nothing.
            limits.UpdateLimitValues(DataBaseManager.Instance.LimitContentsTimeSettingDataBase, Player.LocalParameter.LatestServerUTCTime);
            if (Player.GetPuzzleStageNo() < limits.LimitPuzzleStageNum)
                Player.SetPuzzleStageNo(Player.GetPuzzleStageNo() + 1);
        }
        // Lost puzzles are cleared too. A result left standing would be counted again at the next
        // initialisation.
        result.Reset();
    }

    /// <summary>The endless challenge that the player is in; the first question begins it.</summary>
    public static string GetCounterStopID()
    {
        var endless = Player.GameParameter.PuzzleCounterStopParameter;
        if (!IsKnown(endless.CounterStopDataID))
        {
            // Only an id without a record is replaced, and the rounds start over with it. So
            // merely asking for the id can change the player's parameters.
            endless.CounterStopDataID = Player.VariableDataBase.GetName("VARIABLE_PUZZLE_COUNTER_STOP_ID", IsKnown);
            endless.ResetRoundNum();
        }
        return endless.CounterStopDataID;

        static bool IsKnown(string id) => DataBaseManager.Instance.PuzzleCounterStopData.TryGetData(id, out _);
    }

    public override void OnActiveScene()
    {
        base.OnActiveScene();
        Player.GameParameter.PlayTimerParameter.SwitchTimer(PlayTimerParameter.Times.Etc);
        stage = World.Current.FindFirst<AdventureStage>();
        hub = AdventureManager.CreateInstance();
        // The stage is found and the scene handed over before Initialize, so that whatever starts
        // there can reach both.
        hub.SetAdventureScene(this);
        hub.Initialize();
    }

    public override void OnDeactiveScene()
    {
        hub.OrNull()?.DestroySelf();
        hub = null;
        base.OnDeactiveScene();
    }

    public override void BackToTitle() => hub?.Parts.BackToTitle();

    public void ChangePart(ePartState part) => stage?.Show(part);

    /// <summary>Goes to another place. What is still being set up is given up.</summary>
    public void ChangeArea(string stAreaID)
    {
        // The old change stops before the new one is made: both share one loading key, and
        // stopping later would end the new one's loading sign.
        area?.Stop();
        area = stage is null || hub is null ? null : new AreaChange(hub, stage, stAreaID);
    }

    /// <summary>
    /// Without a place or a stage there is nothing to wait for, which counts as done. A built place
    /// is not yet enough, since things added to the background may still be loading.
    /// </summary>
    public bool IsChangeAreaDone() => area is not { IsDone: false } && stage?.Background.IsComplete != false;

    public void SetBackground(string stBackgroundID) => stage?.Background.ChangeBackground(stBackgroundID);

    public void SetBackgroundColor(Color color) => stage?.Background.SetColor(color);

    public void OnScenarioEnd() => AdventureScenarioPart?.OnScenarioEnd();

    public void ForceActionDoneScenarioCharacter() => AdventureScenarioPart?.CharaManager.ForceActionDone();

    /// <summary>Somebody on stage still moves or changes.</summary>
    public bool IsActionScenarioCharacter() => AdventureScenarioPart?.CharaManager.IsActionAllCharacter() == true;

    public bool IsActionScenarioCharacter(string name) => AdventureScenarioPart?.CharaManager.IsAction(name) == true;

    /// <summary>
    /// Without a stage this is true where the IsAction questions are false: either way nobody has
    /// to be waited for.
    /// </summary>
    public bool IsScenarioCharacterFadeAlphaDone(string name) => AdventureScenarioPart?.CharaManager.IsFadeAlphaDone(name) != false;
}
