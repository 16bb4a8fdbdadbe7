using Tavi.Storage;

namespace Tavi.Puzzle;

/// <summary>Shows the coins that a win has put into the savings jar.</summary>
public sealed class BankEventSequence(PuzzleController puzzleController) : SequenceBase(puzzleController)
{
    UIPuzzleSceneBank? jar;

    public override void Sequence()
    {
        switch (State)
        {
            case 0 when PuzzleController.ResultInfo.BankEventAddCoin > 0:
                PuzzleController.Fader.BrightDown();
                jar = UIPuzzleSceneBank.Instantiate(PuzzleController, PuzzleController.ResultInfo.BankEventAddCoin,
                    ParameterManager.Instance.GameParameter.EventDataSaveParameter.GetStartedBankEventData()!.SavingsCoinNum);
                State = 1;
                break;
            case 1 when jar!.IsEnd || PuzzleTouchChecker.CheckTouchScreen():
                SetTimer(0.1f);
                State = 2;
                break;
            case 0:
            case 2 when !DecTimer():
                jar?.DestroySelf();
                PuzzleController.ChangeSequence<ResultSequence>();
                break;
        }
    }
}
