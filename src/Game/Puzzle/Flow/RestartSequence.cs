using Tavi.Storage;

namespace Tavi.Puzzle;

/// <summary>A stage that was not won: another try, or back to where the player came from.</summary>
public sealed class RestartSequence(PuzzleController puzzleController) : SequenceBase(puzzleController)
{
    UIRestart? dialog;

    public override void Sequence()
    {
        switch (State)
        {
            case 0:
                ParameterManager.Instance.TempParameter.AdRewardBoosterGetIndex = TempParameter.NoBooster;
                ParameterManager.Instance.GameParameter.EtcParameter.ResetPuzzleStraightClearCount();
                PuzzleController.SaveEndLog();
                PuzzleController.SendEndLog();
                var hearts = ParameterManager.Instance.GameParameter.HeartParameter;
                if (PuzzleController.IsMoved && hearts.Value <= 0 && !hearts.IsInfinity)
                {
                    PuzzleManager.UseHeart();
                    GiveUp();
                    break;
                }
                dialog = UIRestart.Instantiate(PuzzleController);
                PlaySE(SeID.Jingle_03);
                State = 1;
                break;
            case 1 when dialog!.Result != UIBreak.Choice.None:
                var isRetry = dialog.Result == UIBreak.Choice.Continue;
                dialog.DestroySelf();
                dialog = null;
                PuzzleController.HideContinueChar();
                PuzzleSoundManager.StopBGM(0.2f);
                if (PuzzleController.IsMoved)
                    PuzzleManager.UseHeart();
                if (!isRetry)
                {
                    GiveUp();
                    break;
                }
                PuzzleManager.RequestRestart();
                State = -1;
                break;
        }
    }

    void GiveUp()
    {
        PuzzleManager.ResultFailed();
        PuzzleManager.RequestExit(isStageClear: false, isChallengeNextStage: false);
        State = -1;
    }
}
