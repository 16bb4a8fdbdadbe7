using Tavi.Storage;

namespace Tavi.Puzzle;

/// <summary>Beside the result: once the purse has gone to the counter, as much goes into the savings jar.</summary>
public sealed class BankEventSequence(PuzzleController puzzleController) : SequenceBase(puzzleController)
{
    UIPuzzleSceneBank? jar;

    public override void Sequence()
    {
        var (director, coins) = (PuzzleController.ResultDirector, PuzzleController.ResultInfo.BankEventAddCoin);
        switch (State)
        {
            case 0 when coins > 0 && director is { IsFinished: false, HasPaid: false }:
                break;
            case 0 when coins > 0:
                jar = UIPuzzleSceneBank.Instantiate(
                    PuzzleController, coins, ParameterManager.Instance.GameParameter.EventDataSaveParameter.GetStartedBankEventData()!.SavingsCoinNum);
                director?.Jar = jar;
                State = 1;
                break;
            case 0:
            case 1 when jar!.IsEnd || PuzzleTouchChecker.CheckTouchScreen():
                PuzzleController.ChangeSequence<EndEventSequence>();
                break;
        }
    }
}
