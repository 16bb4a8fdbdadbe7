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
    [Part] readonly SpriteVariationControl look = null!;

    public override void CheckParameter()
    {
        number.Words = TextManager.Instance.GetText("UT9001", ParameterManager.Instance.GetPuzzleStageNo());
        pepper.SetActive(Hub.PuzzleDifficultyType != DifficultyType.Normal);
        // One of the large buttons is amber: what is to be done next.
        look.Select(UIMissionOpenController.IsReady ? 1 : 0);
    }

    protected override void OnTap() => OnClick();

    public void OnClick()
    {
        if (!Hub.IsNowPuzzleCounterStop)
            ParameterManager.Instance.TempParameter.CounterStopStageData.IsPuzzleCounterStop = false;
        Hub.SetPuzzleWindowActive(true, true);
        LogEventManager.Instance.TapUILogEvent(LogEventManager.UIType.PuzzleButton, Hub.PlayingScenarioID);
    }
}
