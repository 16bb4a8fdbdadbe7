using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>The endless challenge, for whoever has won all stages; it ends some time after new ones have come.</summary>
public sealed class UIPuzzleCounterStopOpenController : BaseNormalUIAdventure
{
    [Part("Label")] readonly SceneObject name = null!;
    [Part("Time")] readonly Text time = null!;

    int second = -1;

    static PuzzleCounterStopParameter Challenge => ParameterManager.Instance.GameParameter.PuzzleCounterStopParameter;

    public override void CheckParameter()
    {
        Object.SetActive(Hub.IsCanPuzzleCounterStop);
        name.SetActive(!Challenge.IsDoneSetToEndTime);
        time.Object.SetActive(Challenge.IsDoneSetToEndTime);
        second = -1;
    }

    protected override void OnTap()
    {
        if (Challenge.IsCanPuzzleCounterStopForTime)
            Open(ePopupUIType.PuzzleCounterStopMenu);
        else
            End();
    }

    protected override void OnFrame()
    {
        // The time changes once a second: nothing is written in between.
        if (!Challenge.IsDoneSetToEndTime || (int)World.Clock.UnscaledTime == second)
            return;
        second = (int)World.Clock.UnscaledTime;
        if (Challenge.IsUnderZeroRemainingTime)
            End();
        else
            time.Words = Challenge.GetRemainingTimeString();
    }

    void End()
    {
        Hub.IsCanPuzzleCounterStop = false;
        Object.SetActive(false);
    }
}
