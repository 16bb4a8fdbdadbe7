using Tavi.Market;
using Tavi.Online;
using Tavi.Storage;

namespace Tavi.Puzzle;

/// <summary>Moves or time are used up: offers more of them for coins.</summary>
public sealed class GameOverSequence(PuzzleController puzzleController) : SequenceBase(puzzleController)
{
    const int Offer = 1, Answer = 2, Payment = 3, GoingOn = 4, AtShop = 5;

    /// <summary>The offer while it is open.</summary>
    public UIContinue? UIContinue { get; private set; }

    /// <summary>No more moves can come: there is nothing to offer.</summary>
    public bool IsForceGameOver { get; set; }

    public override void Sequence()
    {
        switch (State)
        {
            case 0:
                HoldBoard();
                PuzzleSoundManager.StopBGM(0.2f);
                PuzzleController.Fader.BrightDown();
                PuzzleController.ShowContinueChar();
                PuzzleController.ContinueChar?.Worry();
                State = Offer;
                break;
            case Offer when IsForceGameOver || !PuzzleManager.HasContinueData:
                PuzzleController.ChangeSequence<RestartSequence>();
                break;
            case Offer:
                var counters = ParameterManager.Instance.GameParameter.EtcParameter;
                counters.IncrementGameOverCount();
                counters.ResetPuzzleStraightClearCount();
                ParameterManager.Instance.GameParameter.TutorialParameter.IsGameOver = true;
                OpenOffer();
                break;
            case Answer when UIContinue!.Result != UIBreak.Choice.None:
                var choice = UIContinue.Result;
                UIContinue.DestroySelf();
                UIContinue = null;
                if (choice == UIBreak.Choice.Exit)
                {
                    PuzzleController.ChangeSequence<RestartSequence>();
                    break;
                }
                PuzzleManager.PayContinuePrice();
                State = Payment;
                // Coins and moves change hands within one frame.
                Sequence();
                break;
            case Payment when PuzzleManager.PayResult == PayResult.Failed:
                State = AtShop;
                // The offer stands.
                TaviMarket.OpenCoinShop(
                    ChargeGods.Continue, PuzzleManager.GetContinueData().coin - ParameterManager.Instance.GetCoinNum(), OpenOffer);
                break;
            case Payment when PuzzleManager.PayResult == PayResult.Success:
                GoOn();
                SetTimer(0.5f);
                State = GoingOn;
                break;
            case GoingOn when !DecTimer():
                PuzzleController.ChangeSequence<NormalSequence>();
                break;
        }
    }

    void OpenOffer()
    {
        UIContinue = UIContinue.Instantiate(PuzzleController);
        PlayJingle(SeID.Jingle_02, 8.5f);
        State = Answer;
    }

    void GoOn()
    {
        PuzzleController.HideContinueChar();
        PuzzleController.Fader.BrightUp();
        PuzzleSoundManager.PlayBGM(Music);
        PlaySE(SeID.RewardReceive);
        var items = PuzzleController.Continue();
        PuzzleController.IsFreeContinue = false;
        PuzzleManager.IncrementContinueCount();
        ParameterManager.Instance.GameParameter.EtcParameter.IncrementContinueChargeTimes();
        UserAttributeManager.Instance.UpdateContinue();
        var isPlaced = false;
        foreach (var item in items)
            if (item == ContinueItem.Spoon)
                PuzzleManager.AddHammer();
            else if (item.GetPieceType() is var piece and not PieceType.None && PuzzleController.FindChangeableBlock() is { } cell)
            {
                PuzzleController.ChangeBoosterItem(cell, piece);
                isPlaced = true;
            }
        if (isPlaced)
            PlaySE(SeID.BoosterItemAppear);
        PuzzleManager.Save();
    }
}
