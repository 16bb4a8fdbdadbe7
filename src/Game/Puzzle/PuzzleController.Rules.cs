using System.Numerics;
using Tavi.Framework;
using Tavi.Storage;

namespace Tavi.Puzzle;

/// <summary>Goals, moves and time of the attempt, and the work done beside the frames.</summary>
public sealed partial class PuzzleController
{
    public DifficultyType DifficultyType { get; private set; }

    public LimitType LimitType { get; private set; }

    public int MoveCountMax { get; private set; }

    public int MoveCount { get; set; }

    /// <summary>Moves that are still on their way to the counter.</summary>
    public int MoveCountReserve { get; set; }

    public float LimitTimeMax { get; private set; }

    public float LimitTimer { get; set; }

    /// <summary>What was left when the stage was won.</summary>
    public int MoveCountSave { get; set; }

    public float LimitTimerSave { get; set; }

    /// <summary>Time runs.</summary>
    public bool IsActiveLimitTimer { get; set; }

    public float PlayTime { get; private set; }

    /// <summary>The player has made a move that counts.</summary>
    public bool IsMoved { get; private set; }

    public RecommendInfo? RecommendInfo { get; private set; }

    public bool IsCompleteAnalyze { get; private set; }

    // ---- goals

    /// <summary>Whether a goal still wants such a thing. Those on their way are held for it.</summary>
    public bool IsCollectTarget(TargetType targetType, int reserveCount)
    {
        if (CheckStageClear() || PuzzleTargetManager.GetTargetInfo(targetType) is not { IsMet: false } target)
            return false;
        target.Reserved += reserveCount;
        return true;
    }

    /// <summary>Offers a collected thing to obstacles that gather such things, then to the goals. True when somebody takes it.</summary>
    public bool CheckCollectTarget(Vector2 position, Sprite? sprite, TargetType targetType, int collectCount, SeID collectSeID)
    {
        if (PuzzleGimmickManager.CollectTargetChecked.Raise(new(sprite, targetType, collectCount, position)))
            return true;
        if (!IsCollectTarget(targetType, collectCount))
            return false;
        var flying = PuzzleEffectManager.TargetPool.Get();
        flying.Show(position, PuzzleTargetManager.GetTargetInfo(targetType)!.SamplePosition, sprite, targetType, collectCount, collectSeID);
        MovingObjects.Add(flying);
        return true;
    }

    /// <summary>
    /// Sends the picture of a goal that still wants such things there. It counts nothing: whoever sends it does so after as many seconds.
    /// </summary>
    /// <param name="waits">It is not there yet: <see cref="TargetBehaviour.Appear"/> lets it set out.</param>
    public TargetBehaviour? ShowCollected(Vector2 position, TargetType targetType, float seconds, bool waits = false)
    {
        if (PuzzleTargetManager.GetTargetInfo(targetType) is not { IsMet: false } target)
            return null;
        var flying = PuzzleEffectManager.TargetPool.Get();
        flying.Show(position, target.SamplePosition, PuzzleManager.GetTargetSprite(targetType), targetType, 0, SeID.None, seconds, waits);
        MovingObjects.Add(flying);
        return flying;
    }

    /// <summary>Collected things have arrived.</summary>
    public void NotifyCollectTarget(Component? flying, TargetType targetType, int collectCount, SeID collectSeID)
    {
        if (flying is not null)
            MovingObjects.Remove(flying);
        if (collectCount < 1 || PuzzleTargetManager.GetTargetInfo(targetType) is not { } target)
            return;
        if (target.Reserved >= collectCount)
            target.Reserved -= collectCount;
        target.Count = Math.Min(target.Max, target.Count + collectCount);
        MainUI.SetTargetCount(target, collectSeID);
        PuzzleGimmickManager.TargetCollected.Raise(targetType);
    }

    public bool CheckStageClear() => !IsMovingAll && PuzzleTargetManager.IsAllClear() && !MainUI.IsGaugeMaxSkillPower;

    public void NotifySkillEnergy(int index, float skillPower) => MainUI.AddSkillPower(skillPower, isEnableAnime: index == 0);

    /// <summary>A coin jumps out of a special piece of the bonus.</summary>
    public void PayBonusCoin(Vector2 position, PieceType piece) =>
        PuzzleSequenceManager.Find<ClearBonusSequence>()?.AddCoin(position, PuzzleManager.PuzzleVariableData.GetBombBonusCoin(piece));

    // ---- moves and time

    /// <summary>The player has made a move.</summary>
    public void DecMoveCount()
    {
        PuzzleSkillItemManager.IsHold = false;
        PuzzleHelpManager.AddReliefPoint();
        PuzzleLogger.AddMoveCount();
        Match3Count = Match4Count = 0;
        if (!IsMoved)
        {
            PuzzleManager.PreUseHeart();
            PuzzleManager.FinishBooster();
            PuzzleManager.Save();
            IsMoved = true;
        }
        if (LimitType == LimitType.Move && MoveCount > 0)
        {
            MoveCount--;
            UpdateLimitDisplay();
        }
        PuzzleAppearPiece.MoveCountDecremented(LimitType, MoveCount);
        PuzzleGimmickManager.MoveCountDecremented.Raise(new(LimitType, MoveCount, LimitTimer));
    }

    /// <summary>Nothing is left to play with.</summary>
    public bool IsLimit => LimitType == LimitType.Time ? LimitTimer <= 0 : MoveCount <= 0 && MoveCountReserve <= 0;

    public bool CheckGameOver() => IsLimit && !MainUI.IsGaugeAboutToFill;

    public void UpdateLimitDisplay(bool isClearBonus = false)
    {
        if (LimitType == LimitType.Move)
            MainUI.SetMoveCount(MoveCount, isClearBonus);
        else
            MainUI.SetLimitTimer(LimitTimer);
    }

    void CountTime()
    {
        // Who reads the terms in the browser, or listens to a lesson, does not play.
        if (!IsActiveLimitTimer || World.Input.IsElsewhere || TouchChecker.TransferControl)
            return;
        PlayTime += World.Clock.PlainDelta;
        if (LimitType != LimitType.Time || LimitTimer <= 0)
            return;
        LimitTimer = Math.Max(0, LimitTimer - World.Clock.PlainDelta);
        MainUI.SetLimitTimer(LimitTimer);
    }

    /// <summary>Gives what a paid continue brings, and tells which pieces come with it.</summary>
    public ContinueItem[] Continue()
    {
        var offer = PuzzleManager.GetContinueData();
        if (LimitType == LimitType.Time)
            LimitTimer = offer.time + 0.9999f;
        else
        {
            MoveCountMax += offer.count;
            MoveCount = offer.count;
        }
        UpdateLimitDisplay();
        var events = ParameterManager.Instance.GameParameter.EventDataSaveParameter;
        events.IncrementPancakeContinueNum();
        events.IncrementBankContinueNum();
        return offer.Items;
    }

    // ---- special pieces that are given

    /// <summary>Turns the piece of a cell into another, with light.</summary>
    public void ChangeBoosterItem(BlockInfo blockInfo, PieceType pieceType)
    {
        blockInfo.ChangePieceType(pieceType);
        blockInfo.Gimmick?.RequestFunction(GimmickObjectFunction.AppearBomb);
        EffectLightSphere.Instantiate(blockInfo.Position);
        EffectLightCircle.Instantiate(blockInfo.Position);
    }

    /// <summary>A cell at rest whose ordinary piece may become another; any is as likely.</summary>
    /// <param name="isBlockOnly">None that floats on water.</param>
    public BlockInfo? FindChangeableBlock(bool isBlockOnly = false)
    {
        BlockInfo? chosen = null;
        var count = 0;
        foreach (var cell in BlockInfoMap)
            if (cell.IsChangeable && (cell.BlockType.IsBlock() || !isBlockOnly) && StaticFunctions.RandomForPCG32(0, ++count) == 0)
                chosen = cell;
        return chosen;
    }

    // ---- beside the frames

    public bool IsBusyWorker => worker.IsBusy;

    public void WorkerCancel() => worker.Cancel();

    /// <summary>Begins to look for moves on the board as it is now.</summary>
    public void RequestAnalyze()
    {
        analyzer.Prepare(BlockInfoMap);
        IsCompleteAnalyze = false;
        worker.Start(analyzer.Run, result => (RecommendInfo, IsCompleteAnalyze) = (result, true));
    }

    // ---- log

    public void SaveStartLog()
    {
        PuzzleManager.SaveStartLog();
        PuzzleLogger.ResetStage();
        PuzzleLogger.SetBrickRight(GnomeLawnCount);
    }

    int GnomeLawnCount => PuzzleGimmickManager.Find<GnomeGimmick>()?.GetGnomeLawnCount() ?? 0;

    /// <summary>Notes how the attempt has ended.</summary>
    public void SaveEndLog() =>
        Log.Info($"Stage {PuzzleManager.StageNo}: {(IsStageClear ? "won" : "left")} after {PlayTime:0} s, "
            + $"{MoveCount} of {MoveCountMax} moves left");

    /// <summary>Closes the books of the attempt, once the coins of the bonus are in them.</summary>
    public void SendEndLog()
    {
        PuzzleLogger.SetBrickLeft(GnomeLawnCount);
        PuzzleManager.SaveEndLog(this);
        PuzzleManager.SavePuzzleClearState(GetPuzzleClearState(), IsMoved);
        if (IsMoved)
            ParameterManager.Instance.ResetAdRewardBoosterIndex();
    }

    /// <summary>How the attempt went, for those who will speak of it.</summary>
    public PuzzleClearStateTemp GetPuzzleClearState()
    {
        var tuning = PuzzleManager.PuzzleVariableData;
        var skill = PuzzleLogger.SkillUseCount >= tuning.Get(PuzzleVariableData.Index.Flavor_SkillGauge)
            ? PuzzleClearStateTemp.UseMoreSkill
            : 0;
        return skill | (IsStageClear ? GradeWin(tuning) : GradeLoss(tuning));
    }

    PuzzleClearStateTemp GradeWin(PuzzleVariableData tuning)
    {
        var isTime = LimitType == LimitType.Time;
        var (left, most) = isTime ? (LimitTimer, LimitTimeMax) : (MoveCount, MoveCountMax);
        var safe = Part(isTime ? PuzzleVariableData.Index.Flavor_SafeClearTime : PuzzleVariableData.Index.Flavor_SafeClearCount);
        var barely = Part(isTime ? PuzzleVariableData.Index.Flavor_BarelyClearTime : PuzzleVariableData.Index.Flavor_BarelyClearCount);
        return PuzzleClearStateTemp.Clear | (left >= safe ? PuzzleClearStateTemp.Safe : left <= barely ? PuzzleClearStateTemp.Barely : 0);

        // Moves count whole.
        float Part(PuzzleVariableData.Index percent) => isTime ? most * tuning.Get(percent) / 100 : (int)most * tuning.Get(percent) / 100;
    }

    PuzzleClearStateTemp GradeLoss(PuzzleVariableData tuning)
    {
        var required = PuzzleTargetManager.TargetInformations.Sum(static goal => goal.Max);
        var missing = required - PuzzleTargetManager.TargetInformations.Sum(static goal => goal.Count);
        return missing <= Math.Max(1, required * tuning.Get(PuzzleVariableData.Index.Flavor_BarelyFailure) / 100)
            ? PuzzleClearStateTemp.Barely
            : PuzzleClearStateTemp.None;
    }
}
