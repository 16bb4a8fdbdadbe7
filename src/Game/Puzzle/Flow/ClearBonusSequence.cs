using System.Collections;
using System.Numerics;
using Tavi.Events;
using Tavi.Framework;
using Tavi.Storage;

namespace Tavi.Puzzle;

/// <summary>
/// The stage is won: what is left of moves or time becomes special pieces, and they become coins. A touch skips whatever is shown just now.
/// </summary>
public sealed class ClearBonusSequence(PuzzleController puzzleController) : SequenceBase(puzzleController)
{
    const float AfterBlast = 0.5f, AfterBomb = 0.25f, BetweenConversions = 0.2f;

    /// <summary>Seconds that conversions and explosions of whatever is left may take at most: many follow each other faster.</summary>
    const float LongestRow = 0.7f;

    /// <summary>Seconds for what lies on the board already, and for all that then goes off, however long its chains go on.</summary>
    const float LongestOpening = 0.8f, LongestShow = 1.7f;

    /// <summary>Of more pieces than these, several are made at once.</summary>
    const int MostOneByOne = 20;

    const int SecondsAPiece = 5;

    static readonly PieceType[] First =
    [
        PieceType.Bomb, PieceType.Cracker, PieceType.Cracker, PieceType.Bomb, PieceType.Cracker, PieceType.Cracker, PieceType.Bomb,
        PieceType.Cracker, PieceType.Cracker, PieceType.Cracker, PieceType.Bomb
    ];

    static readonly PieceType[] Then = [PieceType.Cracker, PieceType.Cracker, PieceType.Cracker, PieceType.Cracker, PieceType.Bomb];

    readonly Queue<PieceType> pieces = [];
    readonly List<BlockInfo> bombs = [], stars = [];
    PuzzleResultChar002? wallet;
    ResultCoinSum? sum;
    int paidAhead, drawnCount;
    float pace = 1, shownFor;
    bool isLast;

    ResultInfo Result => PuzzleController.ResultInfo;

    protected override IEnumerator Play()
    {
        Book();
        HoldBoard();
        PuzzleController.Fader.BrightDown();
        MainUI.ExitGauge();
        MainUI.ExitOptionButton();
        var (won, logo) = (Sight.Begin(), PuzzleResultLogo.Instantiate(PuzzleController));
        var winner = PuzzleResultChar001.Instantiate(PuzzleController);
        do
            yield return null;
        while (!winner.IsFinishedAnimation && !won.IsTapped);
        logo.RequestClose();
        winner.RequestClose();
        wallet = PuzzleResultChar002.Instantiate(PuzzleController);
        do
            yield return null;
        while (!wallet.IsFinishedAnimation && !won.IsTapped);

        wallet.RequestMove();
        PuzzleController.Fader.BrightUp();
        PuzzleController.PuzzleAppearPiece.AllNormalPiece();
        PuzzleController.IsClearBonus = true;
        var skip = UISkip.Instantiate(PuzzleController, won);
        SetTimer(0);
        (shownFor, isLast) = (0, false);
        var show = ShowBonus();
        do
        {
            yield return null;
            shownFor += Global.DeltaTime;
        }
        while (!skip.IsTapped && !(isLast && shownFor >= LongestShow) && show.MoveNext());

        skip.OrNull()?.DestroySelf();
        wallet.RequestClose();
        wallet = null;
        SetTimer(0.2f);
        do
            yield return null;
        while (DecTimer());
        PayRest();
        PuzzleController.IsClearBonus = false;
        PuzzleController.ChangeSequence<ResultSequence>();
    }

    /// <summary>What lies on the board goes off, then what is left of moves or time becomes pieces, and those go off too.</summary>
    IEnumerator ShowBonus()
    {
        while (DecTimer() || TryFire() || PuzzleController.IsMovingAll && shownFor < LongestOpening)
            yield return null;
        PuzzleController.PuzzleAction.ResetChainSE();
        bool isAny;
        do
        {
            SetTimer(BetweenConversions * pace);
            do
                yield return null;
            while (DecTimer());
            isAny = false;
            for (var i = 0; i <= drawnCount / MostOneByOne; i++)
                isAny |= TryConvert();
        }
        while (isAny);
        SetTimer(BetweenConversions * pace);
        (shownFor, isLast) = (0, true);
        do
            yield return null;
        while (DecTimer() || TryFire() || PuzzleController.IsMovingAll);
        yield return null;
    }

    /// <summary>Everything that the win brings is written before anything is shown: whoever leaves now loses nothing.</summary>
    void Book()
    {
        if (PuzzleController.IsMoved)
            PuzzleManager.RestoreHeart();
        PuzzleController.IsStageClear = true;
        PuzzleController.PuzzleAction.ResetChainSE();
        var player = ParameterManager.Instance;
        (Result.CurrentCoin, Result.CurrentSparkle) = (player.GetCoinNum(), player.GetSparkleNum());
        Result.AcquireCoin = PuzzleManager.PuzzleVariableData.GetClearBonusCoin(PuzzleController.DifficultyType);
        Pay(Result.AcquireCoin, isRandom: false);
        PuzzleManager.AddSparkle(PuzzleManager.GetClearSparkle(PuzzleController.DifficultyType));
        PuzzleManager.AddCounterStopItem();
        PuzzleManager.SetCounterStopReward();
        PuzzleManager.CountPuzzleComebackHelp();
        PuzzleManager.ResultSuccess();
        PancakeEventController.AddPancake();
        PuzzleController.SaveEndLog();

        var count = PuzzleController.LimitType == LimitType.Move
            ? PuzzleController.MoveCount
            : (int)PuzzleController.LimitTimer / SecondsAPiece;
        var drawn = Enumerable.Range(0, Math.Max(0, count))
            .Select(static i => i < First.Length ? First[i] : Then[(i - First.Length) % Then.Length]).ToArray();
        Mixing.Mix(drawn);
        drawnCount = drawn.Length;
        pace = Math.Min(1, LongestRow / (BetweenConversions * Math.Max(1, drawnCount)));
        foreach (var piece in drawn)
            pieces.Enqueue(piece);
        Pay(paidAhead = CountUnpaid(), isRandom: true);
        PuzzleManager.Save();
        SyncSaveDataManager.Instance.SendInPlay();
        PuzzleController.MoveCountSave = PuzzleController.MoveCount;
        PuzzleController.LimitTimerSave = PuzzleController.LimitTimer;
    }

    void Pay(int coins, bool isRandom)
    {
        PuzzleManager.AddCoin(coins, isRandom);
        Result.BankEventAddCoin += BankEventController.AddCoinNum(coins);
    }

    /// <summary>Adds what a special piece of the bonus was worth: all that goes off together is told in one sum.</summary>
    public void AddCoin(Vector2 position, int coin)
    {
        Result.AcquireCoin += coin;
        Result.RandomAcquireCoin += coin;
        if (!wallet.Exists())
            return;
        ResultGetCoin.Instantiate(PuzzleController, position, wallet, coin);
        if (sum.OrNull() is not { IsOpen: true } open)
            sum = open = PuzzleManager.Make<ResultCoinSum>();
        open.Add(position, coin);
    }

    /// <summary>Sets off a rainbow star or, when there is none or one is at work, a bomb.</summary>
    bool TryFire()
    {
        var target = CheckBoard();
        if (stars.Count > 0 && target is not null
            && !PuzzleController.MatchParamList.Exists(static action => action.MatchType == MatchType.BlastSingle))
        {
            PuzzleController.MatchParamList.Add(PuzzleController.MatchChecker.CheckBlastSingle(Any(stars), target, null, isManual: true));
            SetTimer(AfterBlast);
            return true;
        }
        if (bombs.Count == 0
            || PuzzleController.MatchChecker.CheckExplosion(
                Any(bombs), PuzzleController.PuzzleBombManager.GetExplosionID(), 0, isManual: false) is not { } explosion)
            return false;
        PuzzleController.MatchParamList.Add(explosion);
        SetTimer(AfterBomb * pace);
        return true;

        static BlockInfo Any(List<BlockInfo> cells) => cells[StaticFunctions.RandomForPCG32(0, cells.Count)];
    }

    /// <summary>Finds the special pieces at rest, and a piece of the most frequent colour.</summary>
    BlockInfo? CheckBoard()
    {
        bombs.Clear();
        stars.Clear();
        var colors = new (int Count, BlockInfo? Cell)[PieceTypeExtension.GummyNumber + 1];
        foreach (var cell in PuzzleController.BlockInfoMap)
        {
            if (cell.State != BlockState.Normal || cell.IsSealdPiece)
                continue;
            if (cell.PieceType.IsGummy())
                colors[(int)cell.PieceType] = (colors[(int)cell.PieceType].Count + 1, cell);
            else if (cell.PieceType.IsBomb())
                bombs.Add(cell);
            else if (cell.PieceType.IsRainbowBlast())
                stars.Add(cell);
        }
        return colors.MaxBy(static color => color.Count).Cell;
    }

    /// <summary>Turns a move or some seconds into a special piece. False when nothing is left, or no cell.</summary>
    bool TryConvert()
    {
        if (pieces.Count == 0 || PuzzleController.FindChangeableBlock() is not { } cell)
            return false;
        PuzzleController.ChangeBoosterItem(cell, pieces.Dequeue());
        PlaySE(SeID.BoosterItemAppear, 0.5f);
        if (PuzzleController.LimitType == LimitType.Move)
            PuzzleController.MoveCount = Math.Max(0, PuzzleController.MoveCount - 1);
        else
            PuzzleController.LimitTimer = Math.Max(0, ((int)PuzzleController.LimitTimer / SecondsAPiece - 1) * SecondsAPiece);
        PuzzleController.UpdateLimitDisplay(isClearBonus: true);
        return true;
    }

    /// <summary>What was not shown is paid all the same, and so is what a touch has cut short.</summary>
    void PayRest()
    {
        var rest = CountUnpaid();
        pieces.Clear();
        Result.AcquireCoin += rest;
        Result.RandomAcquireCoin += rest;
        if (Result.RandomAcquireCoin <= paidAhead)
            return;
        Pay(Result.RandomAcquireCoin - paidAhead, isRandom: true);
        PuzzleManager.Save();
    }

    /// <summary>What the special pieces that have not paid yet are worth: those to come, lying, falling and being made.</summary>
    int CountUnpaid()
    {
        var lying = PuzzleController.BlockInfoMap.Cast<BlockInfo>().Where(IsUnpaid).Select(static cell => cell.Gimmick!);
        var coming = PuzzleController.MatchParamList.Where(static action => action.NewBomb is not null)
            .Select(static action => action.NewBomb!);
        return pieces.Concat(lying.Union(PuzzleController.FallingObjects).Union(coming).Select(static piece => piece.PieceType))
            .Sum(PuzzleManager.PuzzleVariableData.GetBombBonusCoin);

        // A bomb pays as it goes off, a star when its work is done: a lit fuse and a star at work are still to pay.
        static bool IsUnpaid(BlockInfo cell) =>
            !cell.IsSealdPiece
                && (cell.PieceType.IsRainbowBlast() || cell.PieceType.IsBomb() && cell.State != BlockState.PieceDisappear_Explosion);
    }
}
