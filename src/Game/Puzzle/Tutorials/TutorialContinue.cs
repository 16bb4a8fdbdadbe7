using Tavi.MasterData;
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>Until the first loss every stage can be continued for nothing; then somebody explains the offer.</summary>
public sealed class TutorialContinue(TutorialComponent host) : ITutorialSequence
{
    public int Priority => 0;

    public IEnumerator<TutorialStatus> Play()
    {
        host.Board.IsFreeContinue = true;
        UIContinue? dialog;
        // Where no moves can come there is no offer either.
        while ((dialog = (host.Board.PuzzleSequenceManager.Sequence as GameOverSequence)?.UIContinue) is null)
            yield return TutorialStatus.Wait;
        try
        {
            host.TakeBoard();
            while (!dialog.IsOpen)
                yield return TutorialStatus.Run;
            host.Screen.Kept = dialog.Body;
            Say("TUTORIAL_CONTINUE_001");
            foreach (var status in host.WaitForTap())
                yield return status;
            Say("TUTORIAL_CONTINUE_002");
            host.Screen.ShowTap(Spot.Around(dialog.ContinueButton));
            // From now on the button answers, also while the words are still there.
            dialog.IsPointedAt = true;
            host.LeaveBoard();
            foreach (var status in host.WaitForTap().TakeWhile(_ => dialog.Exists()))
                yield return status;
        }
        finally
        {
            dialog.IsPointedAt = false;
            host.Screen.Clear();
            host.LeaveBoard();
        }

        void Say(string text) => host.Screen.Say(
            default, TextManager.Instance.GetText(text), Spot.Around(dialog.Offer), Spot.Around(dialog.ContinueButton));
    }
}
