using Tavi.Market;
using Tavi.Storage;

namespace Tavi.Puzzle;

/// <summary>No hammer is left: the stage waits while the player is in the shop.</summary>
public sealed class HammerShopSequence(PuzzleController puzzleController) : SequenceBase(puzzleController)
{
    public override void Sequence()
    {
        if (State != 0)
            return;
        HoldBoard();
        PuzzleController.IsRequestUseHelpItem = false;
        State = 1;
        if (HelpItemShopWindow.OpenWindow(SellType.Hammer, GoOn) is null)
            GoOn();
    }

    void GoOn() => PuzzleController.ChangeSequence<NormalSequence>();
}
