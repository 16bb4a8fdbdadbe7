using System.Collections;
using Tavi.Market;
using Tavi.Storage;

namespace Tavi.Puzzle;

/// <summary>No hammer is left: the stage waits while the player is in the shop.</summary>
public sealed class HammerShopSequence(PuzzleController puzzleController) : SequenceBase(puzzleController)
{
    protected override IEnumerator Play()
    {
        HoldBoard();
        PuzzleController.IsRequestUseHelpItem = false;
        if (HelpItemShopWindow.OpenWindow(SellType.Hammer, GoOn) is null)
            GoOn();
        yield break;
    }

    void GoOn() => PuzzleController.ChangeSequence<NormalSequence>();
}
