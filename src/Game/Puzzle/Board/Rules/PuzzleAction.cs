/*
 * Advances the actions in MatchParamList as small state machines: Run picks a step method by
 * MatchType, while State, Timer and the cell lists on each MatchParam carry its progress from one
 * call to the next. A match passes through BeginMatch, HitNeighbours and WaitAndEmpty, and Settle
 * sorts the outcome of the hits on its own cells. Finished actions and waiting new ones are kept
 * in two side lists and merged only after the loop. The chain counter and the two callback
 * parameters belong to this object, not to a single action.
 */
using Tavi.Framework;

namespace Tavi.Puzzle;

/// <summary>
/// Carries out matches and special actions side by side, each at most one step a frame. Every action hits cells in the same manner: what
/// begins to disappear is waited for and then its cell is emptied, what stays is checked for new matches.
/// </summary>
public sealed partial class PuzzleAction(PuzzleController puzzleController)
{
    /// <summary>From emptying a match to hitting its neighbours.</summary>
    const float ADJACENT_BLOCK_CHECK_WAIT_TIME = 0.16666667f;

    /// <summary>Matches within this time are one step of a chain.</summary>
    const float SameMoment = 0.1f;

    /// <summary>
    /// Index of the first note past the climb. Through BurstSize it also limits growth: from chain
    /// 7 on, pieces burst at 1 + 0.1 * 7 = 1.7.
    /// </summary>
    const int Summit = 8;

    const string Owner = "Match";

    /// <summary>A chain climbs eight notes, and then dances about the last ones.</summary>
    static readonly SeID[] ChainNotes =
    [
        SeID.Chain1, SeID.Chain2, SeID.Chain3, SeID.Chain4, SeID.Chain5, SeID.Chain6, SeID.Chain7, SeID.Chain8,
        SeID.Chain6, SeID.Chain7, SeID.Chain5, SeID.Chain6, SeID.Chain7, SeID.Chain8
    ];

    /// <summary>
    /// Refilled by News for each event, so a listener that keeps the object will later see another
    /// cell's data.
    /// </summary>
    readonly GimmickBaseCallbackParameter news = new();
    /// <summary>
    /// Takes a hit to the content and brings the answer back: IsRequestedDisappear has to be read
    /// before the next Reset.
    /// </summary>
    readonly GimmickObjectCallbackParameter hit = new();
    int chain;
    double chainAt;

    PuzzleGimmickManager Hub => puzzleController.PuzzleGimmickManager;

    PuzzleEffectManager Effects => puzzleController.PuzzleEffectManager;

    public void Run()
    {
        var flags = puzzleController.PuzzleFlag;
        var actions = puzzleController.MatchParamList;
        // Cleared first and set again at the end only if actions remain, so this owner does not
        // hold the flag while the steps run.
        flags.Remove(PuzzleFlag.Type.Moving, Owner);
        var hasExplosion = false;
        for (int i = 0, count = actions.Count; i < count; i++)
        {
            var action = actions[i];
            // Noted before the step, so an explosion that ends in this very call still holds back
            // the praise word until a later Run.
            hasExplosion |= action.MatchType == MatchType.Explosion;
            switch (action.MatchType)
            {
                case MatchType.Normal:
                    StepMatch(action, BlockState.PieceDisappear_NormalMatch);
                    break;
                // Relies on the order of the enum: a MatchType placed between Cracker and Random
                // is handled as a match that makes a special piece.
                case >= MatchType.Cracker and <= MatchType.Random:
                    StepMatch(action, BlockState.PieceDisappear_CreateBomb);
                    break;
                case MatchType.Explosion:
                    StepExplosion(action);
                    break;
                case MatchType.BlastSingle:
                    StepBlastSingle(action);
                    break;
                case MatchType.BlastDouble:
                    StepBlastDouble(action);
                    break;
                case MatchType.HelpSmash:
                    StepCell(action, SmashCell, BlockState.PieceDisappear_HelpSmash);
                    break;
                case MatchType.FullBreak:
                    StepCell(action, BreakCell, BlockState.PieceDisappear_FullBreak);
                    break;
                case MatchType.StageLight:
                    StepStageLight(action);
                    break;
            }
        }
        if (!hasExplosion)
            CreatePraiseWord();
        if (!puzzleController.IsBoardMoving)
            TellDeed();

        foreach (var ended in puzzleController.EndMatchParamList)
            actions.Remove(ended);
        puzzleController.EndMatchParamList.Clear();
        // New actions join before the flag is decided: they take their first step in the next Run,
        // yet already count as movement.
        actions.AddRange(puzzleController.WaitMatchParamList);
        puzzleController.WaitMatchParamList.Clear();
        if (actions.Count > 0)
            flags.Add(PuzzleFlag.Type.Moving, Owner);
    }

    /// <summary>The next match sounds as the first of a chain.</summary>
    public void ResetChainSE() => chain = 0;

    /// <summary>How large pieces burst: larger with every match of a chain.</summary>
    public float BurstSize => 1 + 0.1f * Math.Min(chain, Summit - 1);

    void PlayChainSE()
    {
        var now = puzzleController.PuzzleManager.Time;
        // Only a counted match moves chainAt, so the window runs from the first match of a step,
        // and later ones inside it neither sound nor raise the chain.
        if (now - chainAt < SameMoment)
            return;
        chainAt = now;
        // Chains 0 to 7 play the climb. Beyond that the last six entries repeat: chain 8 gives
        // index 8, chain 13 gives 13, and chain 14 gives 8 + 6 % 6 = 8 again.
        PlaySE(ChainNotes[chain < Summit ? chain : Summit + (chain - Summit) % (ChainNotes.Length - Summit)]);
        if (++chain >= LongChain)
            Praise("PRAISE_CHAIN", chain);
    }

    void PlaySE(SeID sound, float volume = 1, float pitch = 1) =>
        puzzleController.PuzzleManager.PuzzleSoundManager?.PlaySE(sound, volume, pitch);

    // ---- matches

    void StepMatch(MatchParam action, BlockState disappearing)
    {
        // The guards below do real work: IsOver lowers the timer and WaitAndEmpty empties cells.
        // Each runs only when the State before it fits, so the pause is not used up early.
        switch (action.State)
        {
            case MatchStep.Begins:
                BeginMatch(action, disappearing);
                action.Timer = ADJACENT_BLOCK_CHECK_WAIT_TIME;
                action.State = MatchStep.Spreads;
                break;
            case MatchStep.Spreads when IsOver(action):
                HitNeighbours(action, action.MatchColor);
                action.State = MatchStep.Clears;
                break;
            case MatchStep.Clears when WaitAndEmpty(action, disappearing):
                // The new piece goes in only after WaitAndEmpty has destroyed the old content;
                // placed earlier, it would be destroyed in its stead.
                PlaceNewBomb(action);
                End(action);
                break;
        }
    }

    /// <summary>
    /// Hits every matched cell once. A cell whose content stays is skipped for the effect, the
    /// place of the new piece and the log, but its neighbours and ground have been dealt with by
    /// then.
    /// </summary>
    void BeginMatch(MatchParam action, BlockState disappearing)
    {
        if (action.IsManual)
            ResetChainSE();
        var isNormal = action.MatchType == MatchType.Normal;
        if (isNormal)
            puzzleController.Match3Count++;
        else
            puzzleController.Match4Count++;
        // Determined before the first hit, so that all cells get the same answer even if a hit
        // changes a piece.
        var hasMud = action.BlockInfoList.Exists(static cell => cell.PieceType.IsMud());
        var bomb = isNormal
            ? PieceType.None
            : puzzleController.PuzzleBombManager.GetBombPieceType(action.MatchType, puzzleController.IsStageClear);
        foreach (var cell in action.BlockInfoList)
        {
            cell.State = BlockState.Normal;
            if (cell.Gimmick is not { } container)
                continue;
            if (cell.IsInfluenceAdjacent)
                AddNeighbours(action, cell);
            if (cell.IsInfluenceGround)
                Hub.GroundDamaged.Raise(News(action, cell, cell.IsMatchedManual));

            hit.Reset(action);
            (hit.MatchColor, hit.IsMatchedManual, hit.IsExistMud) = (cell.MatchColor, cell.IsMatchedManual, hasMud);
            (hit.BombPieceType, hit.BombBlockInfo) = (bomb, isNormal ? null : action.BlockInfoList[0]);
            if (!Settle(action, cell, isNormal ? container.Matched(hit) : container.MatchedToCreateBomb(hit), disappearing))
                continue;
            // Unless a place is set already, the new piece appears in the first cell whose content
            // goes. If nothing goes, none is set here.
            if (isNormal)
                Effects.EffectDisappear2Pool.Get().Show(cell.Position, isUpper: false);
            else
                action.BombAppearBlockInfo ??= cell;
            if (!puzzleController.IsStageClear)
                puzzleController.PuzzleLogger.AddClearPieceCount();
        }
        if (action.BombAppearBlockInfo is not null)
            CreateBomb(action, bomb);
        PlaySE(isNormal ? SeID.Match3 : SeID.Match4);
        PlayChainSE();
    }

    /// <summary>
    /// The new piece is held in NewBomb, apart from its cell, where the old content is still
    /// disappearing. Being in RequestedGimmicks too, it makes WaitAndEmpty wait for its appearance
    /// as well.
    /// </summary>
    void CreateBomb(MatchParam action, PieceType bomb)
    {
        var container = puzzleController.PuzzleGimmickObjectManager.GetContainer(action.BombAppearBlockInfo!, PieceOrigin.Match);
        puzzleController.PuzzleGimmickObjectManager.Create(container, bomb);
        container.RequestFunction(GimmickObjectFunction.AppearBomb);
        action.RequestedGimmicks.Add(container);
        action.NewBomb = container;
        puzzleController.PuzzleLogger.AddBombGenerateCount(bomb.GetBombType());
        puzzleController.MainUI.Cheer();
        if (IsOpenTutorial)
            PuzzleManager.MarkCreatedBomb(bomb);
    }

    /// <summary>Puts the special piece that a match has made into its cell, which is empty now.</summary>
    static void PlaceNewBomb(MatchParam action)
    {
        if (action is not { BombAppearBlockInfo: { } cell, NewBomb: { } bomb })
            return;
        cell.Gimmick = bomb;
        action.NewBomb = null;
    }

    /// <summary>
    /// From stage 3 on, and only while the stage is still undecided, is a created special piece
    /// marked.
    /// </summary>
    bool IsOpenTutorial => puzzleController is { IsStageClear: false, IsLimit: false, PuzzleManager.StageNo: >= 3 }
        && !puzzleController.PuzzleTargetManager.IsAllClear();

    // ---- neighbours

    void AddNeighbours(MatchParam action, BlockInfo cell)
    {
        // Contains keeps the list free of duplicates: a cell in the inner corner of an L-shaped
        // match touches two matched cells but is hit once.
        foreach (var dir in FlickDirExtension.All)
            if (puzzleController.GetBlockInfo(cell.Position + dir.Step()) is { } next && !action.BlockInfoList.Contains(next)
                && !IsTarget(action, next) && !action.AdjacentBlockInfoList.Contains(next))
                action.AdjacentBlockInfoList.Add(next);
    }

    /// <summary>
    /// Keeps cells that the action itself strikes from being hit a second time as neighbours.
    /// </summary>
    static bool IsTarget(MatchParam action, BlockInfo cell)
    {
        foreach (var target in action.ExplosionInfoList)
            if (target.BlockInfo == cell)
                return true;
        return false;
    }

    /// <summary>
    /// Neighbours are not tracked in RequestedGimmicks, so the action does not wait for those that
    /// disappear here.
    /// </summary>
    void HitNeighbours(MatchParam action, MatchColor color)
    {
        foreach (var cell in action.AdjacentBlockInfoList)
        {
            Hub.AdjacentMatch.Raise(News(action, cell, action.IsManual));
            // The list was made before the pause, and the cell may have begun something else
            // since. The event above is raised even so.
            if (cell.State != BlockState.Normal || !cell.IsAffectAdjacentMatch)
                continue;
            hit.Reset(action);
            (hit.MatchColor, hit.IsMatchedManual) = (color, action.IsManual);
            // Whoever goes here removes itself.
            if (cell.Gimmick!.AdjacentMatch(hit) is null || !hit.IsRequestedDisappear)
                puzzleController.RegisterMatchCheckBlockInfo(cell);
        }
    }

    // ---- what all actions share

    GimmickBaseCallbackParameter News(MatchParam action, BlockInfo cell, bool isManual)
    {
        news.Reset(action);
        (news.BlockInfo, news.IsMatchedManual) = (cell, isManual);
        return news;
    }

    /// <summary>After a hit: notes a cell whose content goes, and lets any other be checked for matches. True when it goes.</summary>
    bool Settle(MatchParam action, BlockInfo cell, GimmickObject? left, BlockState disappearing)
    {
        // Needs hit as the call just before left it; a null result counts as content that stays.
        if (left is null || !hit.IsRequestedDisappear)
        {
            puzzleController.RegisterMatchCheckBlockInfo(cell);
            return false;
        }
        Track(action, cell, disappearing);
        return true;
    }

    /// <summary>
    /// The cell must have content. The state set here is the mark by which WaitAndEmpty later knows
    /// the cell, so both need the same value.
    /// </summary>
    static void Track(MatchParam action, BlockInfo cell, BlockState disappearing)
    {
        action.RequestedGimmicks.Add(cell.Gimmick!);
        cell.State = disappearing;
        action.DisappearBlockInfoList.Add(cell);
    }

    /// <summary>
    /// Once all who go have gone, empties their cells; a cell that has become something else meanwhile keeps its content.
    /// </summary>
    static bool WaitAndEmpty(MatchParam action, BlockState disappearing, Action<BlockInfo>? emptied = null)
    {
        // Until all requests are over no cell is touched, so the cells of one action are emptied
        // together, in one call.
        if (!GimmickObjectBase.WaitRequest(action.RequestedGimmicks))
            return false;
        foreach (var cell in action.DisappearBlockInfoList)
            if (cell.State == disappearing)
            {
                cell.DestroyGimmick();
                emptied?.Invoke(cell);
            }
        return true;
    }

    /// <summary>Lets the action's time pass. True once it is over.</summary>
    static bool IsOver(MatchParam action) => (action.Timer -= Global.DeltaTime) <= 0;

    /// <summary>
    /// Only queues the action, because Run is still going through the list; Run removes it after
    /// the loop.
    /// </summary>
    void End(MatchParam action)
    {
        puzzleController.EndMatchParamList.Add(action);
        action.State = MatchStep.Ended;
    }
}
