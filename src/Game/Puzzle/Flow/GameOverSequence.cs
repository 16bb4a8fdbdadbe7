using System.Collections;
using Tavi.Market;
using Tavi.Online;
using Tavi.Storage;

namespace Tavi.Puzzle;

/// <summary>Moves or time are used up: offers more of them for coins.</summary>
public sealed class GameOverSequence(PuzzleController puzzleController) : SequenceBase(puzzleController)
{
    /// <summary>The offer while it is open.</summary>
    public UIContinue? UIContinue { get; private set; }

    /// <summary>No more moves can come: there is nothing to offer.</summary>
    public bool IsForceGameOver { get; set; }

    protected override IEnumerator Play()
    {
        HoldBoard();
        // Who has asked for a hammer and has none: its shop would open over the moves that are bought now.
        PuzzleController.IsRequestUseHelpItem = false;
        PuzzleSoundManager.StopBGM(0.2f);
        PuzzleController.Fader.BrightDown();
        PuzzleController.ShowContinueChar();
        PuzzleController.ContinueChar?.Worry();
        yield return null;
        if (IsForceGameOver || !PuzzleManager.HasContinueData)
        {
            PuzzleController.ChangeSequence<RestartSequence>();
            yield break;
        }
        var counters = ParameterManager.Instance.GameParameter.EtcParameter;
        counters.IncrementGameOverCount();
        counters.ResetPuzzleStraightClearCount();
        ParameterManager.Instance.GameParameter.TutorialParameter.IsGameOver = true;
        OpenOffer();
        do
        {
            do
                yield return null;
            while (UIContinue is null or { Result: UIBreak.Choice.None });
            var choice = UIContinue.Result;
            UIContinue.DestroySelf();
            UIContinue = null;
            if (choice == UIBreak.Choice.Exit)
            {
                PuzzleController.ChangeSequence<RestartSequence>();
                yield break;
            }
            // Coins and moves change hands within one frame.
            PuzzleManager.PayContinuePrice();
            while (PuzzleManager.PayResult == PayResult.Wait)
                yield return null;
            if (PuzzleManager.PayResult == PayResult.Failed)
                // The offer stands: it opens again when the player is back from the shop.
                TaviMarket.OpenCoinShop(
                    ChargeGods.Continue, PuzzleManager.GetContinueData().coin - ParameterManager.Instance.GetCoinNum(), OpenOffer);
        }
        while (PuzzleManager.PayResult == PayResult.Failed);
        GoOn();
        SetTimer(0.5f);
        do
            yield return null;
        while (DecTimer());
        PuzzleController.ChangeSequence<NormalSequence>();
    }

    void OpenOffer()
    {
        UIContinue = UIContinue.Instantiate(PuzzleController);
        PlayJingle(SeID.Jingle_02, 8.5f);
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
