/*
 * Shows the coins counted in BankEventAddCoin going into the jar, then passes on to
 * EndEventSequence; without such coins it passes on at once.
 */
using System.Collections;
using Tavi.Storage;

namespace Tavi.Puzzle;

/// <summary>Beside the result: once the purse has gone to the counter, as much goes into the savings jar.</summary>
public sealed class BankEventSequence(PuzzleController puzzleController) : SequenceBase(puzzleController)
{
    protected override IEnumerator Play()
    {
        if (PuzzleController.ResultInfo.BankEventAddCoin is > 0 and var coins)
        {
            // Without a director the pattern doesn't match, so nothing is waited for.
            while (PuzzleController.ResultDirector is { IsFinished: false, HasPaid: false })
                yield return null;
            var saved = ParameterManager.Instance.GameParameter.EventDataSaveParameter.GetStartedBankEventData()!.SavingsCoinNum;
            var jar = UIPuzzleSceneBank.Instantiate(PuzzleController, coins, saved);
            PuzzleController.ResultDirector?.Jar = jar;
            var sight = Sight.Begin();
            // At least one frame passes before the jar's end or a tap counts.
            do
                yield return null;
            while (!jar.IsEnd && !sight.IsTapped);
        }
        PuzzleController.ChangeSequence<EndEventSequence>();
    }
}
