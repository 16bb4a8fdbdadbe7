using Tavi.Framework;
using Tavi.Presentation;
using Tavi.Puzzle;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>Leads to the next stage.</summary>
public sealed class StageGate : Component
{
    bool isLeaving;

    [Setting] public Text? Number { get; set; }

    static int NextStage => ParameterManager.Instance.GetPuzzleStageNo();

    static string Name => $"Stage {NextStage}";

    protected override void OnFirstFrame() => Number?.Words = Name;

    /// <summary>Covers the picture and changes over to the puzzle.</summary>
    public void Play()
    {
        if (isLeaving)
            return;
        isLeaving = true;
        ParameterManager.Instance.TempParameter.PuzzleStartParameter.Set(PuzzleType.Normal, StageType.Normal, NextStage, Name);
        ParameterManager.Instance.TempParameter.BootPuzzleFromADV = true;
        LoadingGimmick.Instance.StartLoading(isHelp: false);
    }

    protected override void OnFrame()
    {
        if (!isLeaving || LoadingGimmick.Instance.Status != LoadingGimmick.LoadIngStatus.LoadingWait)
            return;
        GameSceneManager.Instance.ChangeScene(GameSceneType.PUZZLE);
        Enabled = false;
    }
}
