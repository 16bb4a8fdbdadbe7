using System.Numerics;
using Tavi.Framework;
using Tavi.MasterData;

namespace Tavi.Puzzle;

/// <summary>Special pieces that go off ring by ring, and the praise for long chains of them and other deeds.</summary>
public sealed partial class PuzzleAction
{
    const float EXPLOSION_DELAY_TIME = 0.075f;

    /// <summary>Explosions that earn a word of praise.</summary>
    const int PraiseFrom = 3;

    /// <summary>
    /// From the cracker to the barrel: how it sounds, how much it shakes the picture, and for how many frames all stands still.
    /// </summary>
    static readonly (SeID Sound, float Shake, int StillFrames)[] Bombs =
        [(SeID.Exp_Cracker, 0.25f, 1), (SeID.Exp_Bomb, 0.35f, 2), (SeID.Exp_Dynamite, 0.6f, 3), (SeID.Exp_Barrel, 0.85f, 3)];

    /// <summary>What two that go off together are at least, added up, to be praised: two bombs, or a barrel and anything.</summary>
    const int GreatPair = 2;

    /// <summary>The steps of a chain of matches that is praised.</summary>
    const int LongChain = 6;

    /// <summary>What else is praised, the greatest last.</summary>
    static readonly string[] Deeds = ["PRAISE_BARREL", "PRAISE_PAIR", "PRAISE_CHAIN", "PRAISE_MANY", "PRAISE_STARS"];

    int explosionsInChain, lastExplosionID, lastKind;
    Vector2 lastExplosion;
    (int Rank, int Count)? deed;
    bool isPraised;

    /// <summary>A word of praise is shown, or about to be.</summary>
    public bool IsPraising => deed is not null || puzzleController.EffectPraiseword is { IsActive: true };

    void StepExplosion(MatchParam action)
    {
        switch (action.State)
        {
            case MatchStep.Begins:
                if (action.IsManual)
                    ResetChainSE();
                if (action.ExplosionID != lastExplosionID)
                    CreatePraiseWord();
                explosionsInChain++;
                lastExplosionID = action.ExplosionID;
                ExplodeBomb(action);
                action.Timer = EXPLOSION_DELAY_TIME;
                action.State = MatchStep.Spreads;
                break;
            case MatchStep.Spreads when IsOver(action):
                if (AttackNextRing(action))
                    action.Timer = EXPLOSION_DELAY_TIME;
                else
                    action.State = MatchStep.Clears;
                break;
            case MatchStep.Clears when WaitAndEmpty(action, BlockState.PieceDisappear_Explosion):
                End(action);
                break;
        }
    }

    void ExplodeBomb(MatchParam action)
    {
        var target = action.ExplosionInfoList[0];
        var cell = target.BlockInfo!;
        var (piece, isSkill) = (cell.PieceType, cell.PieceOrigin == PieceOrigin.Skill);
        target.IsDone = true;
        action.Position = puzzleController.CalcBlockWorldPosition(cell.Position);
        action.ExplosionOrder = ExplosionPattern.OrderMin;
        if (cell.Gimmick is not { } container || !piece.IsBomb())
        {
            // Something else has taken its place since the fuse was lit.
            cell.State = BlockState.Normal;
            return;
        }
        container.RequestFunction(GimmickObjectFunction.Explosion);
        Track(action, cell, BlockState.PieceDisappear_Explosion);
        Hub.Exploded.Raise(News(action, cell, action.IsManual));
        Hub.GroundExploded.Raise(News(action, cell, action.IsManual));
        Effects.RequestFlashLightBlock(cell.Position);
        Effects.EffectDisappear2Pool.Get().Show(cell.Position, isUpper: false);

        var kind = piece - PieceType.Cracker;
        var (sound, shake, stillFrames) = Bombs[kind];
        Effects.EffectBombPool.Get().Show(action.Position, kind);
        if (!puzzleController.IsStageClear)
        {
            if (explosionsInChain == 2)
            {
                Effects.EffectBombPool.Get().ShowTogether((lastExplosion + action.Position) / 2);
                // Deeper than either.
                PlaySE(SeID.Exp_Barrel, 0.6f, 0.75f);
                puzzleController.MainUI.Cheer();
                if (lastKind + kind >= GreatPair)
                    Praise("PRAISE_PAIR");
            }
            else if (kind == PieceType.Barrel - PieceType.Cracker && explosionsInChain == 1)
                Praise("PRAISE_BARREL");
            puzzleController.View.Hit(explosionsInChain == 2 ? 1 : shake, explosionsInChain <= 2 ? stillFrames : 0);
        }
        (lastExplosion, lastKind) = (action.Position, kind);
        PlaySE(sound, puzzleController.IsStageClear ? 0.4f : 1, StaticFunctions.Random(0.93f, 1.08f));
        if (!puzzleController.IsStageClear)
            Reward(action, piece, kind, puzzleController.PuzzleBombManager.GetGaugeCharges(isSkill)[kind]);
        else if (puzzleController.IsClearBonus)
            puzzleController.PayBonusCoin(action.Position, piece);
    }

    /// <summary>Fills the skill gauge and counts for a goal.</summary>
    void Reward(MatchParam action, PieceType piece, int kind, float charge)
    {
        if (action.ExplosionLevel > 0)
            charge *= 1 + puzzleController.PuzzleBombManager.GaugeChargeUpRate * action.ExplosionLevel;
        var orbs = kind + 1;
        if (puzzleController.MainUI is { IsEnableGauge: true } ui)
            for (var i = 0; i < orbs; i++)
                Effects.EffectSkillEnergyPool.Get().Show(action.Position, ui.GetSkillGaugePosition(), i, charge / orbs);
        CountGoal(TargetType.Cracker + kind, 1);
        puzzleController.PuzzleLogger.AddBombUseCount(piece.GetBombType());
    }

    /// <summary>A special piece that went off counts at once when a goal asks for it.</summary>
    void CountGoal(TargetType target, int count)
    {
        if (puzzleController.IsCollectTarget(target, count))
            puzzleController.NotifyCollectTarget(null, target, count, SeID.PieceCollected);
    }

    /// <summary>Hits the cells of the next ring. False when there is none left.</summary>
    bool AttackNextRing(MatchParam action)
    {
        var bomb = action.ExplosionInfoList[0].BlockInfo!;
        for (var i = 1; i < action.ExplosionInfoList.Count; i++)
        {
            var target = action.ExplosionInfoList[i];
            if (target.IsDone)
                continue;
            if (target.Order > action.ExplosionOrder)
            {
                action.ExplosionOrder++;
                return true;
            }
            target.IsDone = true;
            var cell = target.BlockInfo!;
            cell.RemoveDropProhibit(target);
            if (!target.IsVibration)
            {
                Effects.RequestFlashLightBlock(cell.Position);
                Hub.Exploded.Raise(News(action, cell, action.IsManual));
                if (cell.Gimmick is null || cell.IsAffectExplosion && cell.IsInfluenceGround)
                    Hub.GroundExploded.Raise(News(action, cell, action.IsManual));
            }
            if (cell.Gimmick is not { } container || cell.State != BlockState.Normal || !cell.IsAffectExplosion)
                continue;
            if (target.IsVibration)
            {
                Shake(cell, bomb, target.Order);
                continue;
            }
            hit.Reset(action);
            (hit.IsMatchedManual, hit.CenterPosition, hit.ExplosionID) = (action.IsManual, action.Position, action.ExplosionID);
            if (cell.PieceOrigin != PieceOrigin.Skill)
                hit.ExplosionLevel = action.ExplosionLevel + 1;
            var left = container.Exploded(hit);
            Shake(cell, bomb, target.Order);
            if (Settle(action, cell, left, BlockState.PieceDisappear_Explosion))
                Effects.EffectDisappear2Pool.Get().Show(cell.Position, isUpper: false);
        }
        return false;
    }

    static void Shake(BlockInfo cell, BlockInfo bomb, int order)
    {
        if (cell.Gimmick?.GetHighestGimmickObject() is { IsActiveSelf: true, Type: GimmickObjectType.Piece } top)
            top.StartExplosionSmashAnime(bomb, order);
    }

    /// <summary>Notes a deed: only the greatest is told, mostly once the board is still.</summary>
    void Praise(string text, int count = 0)
    {
        if (Array.IndexOf(Deeds, text) is var rank && rank >= (deed?.Rank ?? 0))
            deed = (rank, count);
    }

    /// <summary>Nobody is praised twice for a move, or while more is to be told: that the stage is won or lost.</summary>
    void TellDeed()
    {
        if (deed is var (rank, count) && !isPraised && !puzzleController.IsLimit && !puzzleController.PuzzleTargetManager.IsAllClear())
            puzzleController.EffectPraiseword?.Tell(TextManager.Instance.GetText(Deeds[rank], count));
        (deed, isPraised) = (null, false);
    }

    void CreatePraiseWord()
    {
        if (puzzleController.IsStageClear)
            return;
        if (explosionsInChain >= PraiseFrom && puzzleController.EffectPraiseword is { IsActive: false } praise)
        {
            praise.Show(explosionsInChain);
            isPraised = true;
            puzzleController.PuzzleLogger.CreatePraisWord(explosionsInChain);
        }
        explosionsInChain = 0;
    }
}
