using Tavi.Online;
using Tavi.Puzzle;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>Leads to the next stage.</summary>
public sealed class UIPuzzleMoveController : BaseNormalUIAdventure
{
    [Part("Number")] readonly Text number = null!;
    [Part("Pepper")] readonly SceneObject pepper = null!;

    public override void CheckParameter()
    {
        number.Words = TextManager.Instance.GetText("UT9001", ParameterManager.Instance.GetPuzzleStageNo());
        pepper.SetActive(Hub.PuzzleDifficultyType != DifficultyType.Normal);
    }

    protected override void OnTap()
    {
        if (!Hub.IsNowPuzzleCounterStop)
            ParameterManager.Instance.TempParameter.CounterStopStageData.IsPuzzleCounterStop = false;
        Hub.SetPuzzleWindowActive(true, true);
        LogEventManager.Instance.TapUILogEvent(LogEventManager.UIType.PuzzleButton, Hub.PlayingScenarioID);
    }
}
