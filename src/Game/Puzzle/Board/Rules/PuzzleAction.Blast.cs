/*
 * Runs the special actions that hit by colour, by shock wave or a single cell. Each Step method is
 * a state machine on action.State, to be called repeatedly: a case whose guard fails does nothing
 * until a later call. Stars and stage lights hold the board, wait for it to rest, hit their cells,
 * wait until those are emptied, then release the board and end. ExplosionInfoList is the worklist,
 * with the stars at its head and their targets added once the board is ready. The objects hit and
 * news are shared and filled anew for each use.
 */
using System.Numerics;
using Tavi.Framework;

namespace Tavi.Puzzle;

/// <summary>Rainbow stars, stage lights, the hammer and the lawn mower.</summary>
public sealed partial class PuzzleAction
{
    const float BLAST_SINGLE_START_TIME = 1, BLAST_SINGLE_DELAY_TIME = 0.46666667f,
        BLAST_SINGLE_LASER_TIME = 1.2f, BLAST_DOUBLE_START_TIME = 1.35f;
    const float ShockWaveAcceleration = 16, ShockWaveRadius = 0.6f, ShockWaveSpeed = 1;

    /// <summary>When the light of two stars begins to run, and how fast.</summary>
    const float MarkAfter = 0.25f, MarkSpeed = 6;

    /// <summary>Pieces of one colour that earn a word of praise.</summary>
    const int Many = 20;

    // ---- one star: all pieces of a colour

    void StepBlastSingle(MatchParam action)
    {
        const string Owner = "BlastSingle";
        switch (action.State)
        {
            case MatchStep.Begins:
                // Once the stage is cleared the blast neither holds the board nor waits for
                // falling pieces.
                if (!puzzleController.IsStageClear)
                {
                    ResetChainSE();
                    HoldBoard(Owner);
                }
                action.State = MatchStep.Waits;
                break;
            case MatchStep.Waits when puzzleController.IsStageClear || puzzleController.FallingObjects.Count == 0:
                AimBlast(action);
                action.Timer = BLAST_SINGLE_START_TIME;
                action.State = MatchStep.Aims;
                break;
            case MatchStep.Aims when IsOver(action):
                foreach (var target in action.ExplosionInfoList.Skip(1))
                    Effects.EffectRainbowPool.Get().Show(target.BlockInfo!);
                action.Timer = BLAST_SINGLE_DELAY_TIME;
                action.State = MatchStep.Fires;
                break;
            case MatchStep.Fires when IsOver(action):
                Effects.EffectBombPool.Get().ShowRainbow(action.Position);
                foreach (var target in action.ExplosionInfoList.Skip(1))
                    Effects.EffectRainbowRibbonPool.Get()
                        .Show(action.Position, puzzleController.CalcBlockWorldPosition(target.BlockInfo!.Position));
                FireBlast(action);
                if (!puzzleController.IsStageClear)
                    puzzleController.View.Hit(0.5f, 2);
                // The list includes the star, so 21 entries mean 20 pieces, the fewest that are
                // praised, and the count told is one less than the list's length.
                if (action.ExplosionInfoList.Count > Many)
                    Praise("PRAISE_MANY", action.ExplosionInfoList.Count - 1);
                puzzleController.PuzzleFlag.Remove(PuzzleFlag.Type.DoingBlast, Owner);
                action.State = MatchStep.Clears;
                break;
            case MatchStep.Clears when WaitAndEmpty(action, BlockState.PieceDisappear_BlastSingle,
                cell => Effects.EffectDisappear2Pool.Get().Show(cell.Position, isUpper: true)):
                if (puzzleController.IsClearBonus)
                    puzzleController.PayBonusCoin(action.Position, PieceType.RainbowBlast);
                // The new special piece goes in before ReleaseBoard lets pieces drop again, so on
                // a held board nothing can fall into its cell first.
                PlaceNewBomb(action);
                if (!puzzleController.IsStageClear)
                {
                    CountGoal(TargetType.RainbowBlast, 1);
                    puzzleController.PuzzleLogger.AddBombUseCount(BombType.RainbowBlast);
                }
                ReleaseBoard(Owner);
                End(action);
                break;
        }
    }

    /// <summary>Finds all pieces like the partner's and sends a laser to each.</summary>
    void AimBlast(MatchParam action)
    {
        // Star and partner must already be entries 0 and 1. A coloured partner takes everything of
        // its colour, whatever the kind; a colourless one takes only its own kind. Cells that are
        // not in the Normal state are passed over, as something else has claimed them.
        var (star, partner) = (action.ExplosionInfoList[0].BlockInfo!, action.ExplosionInfoList[1].BlockInfo!);
        var (color, piece) = (partner.MatchColor, partner.PieceType);
        foreach (var cell in puzzleController.BlockInfoMap)
            if (cell.State == BlockState.Normal && cell.IsAffectBlastSingle
                && (color.IsNone() ? cell.PieceType == piece : cell.MatchColor == color))
            {
                (cell.State, cell.IsMatchedManual) = (BlockState.BlastSingleTargetReady, action.IsManual);
                action.ExplosionInfoList.Add(new ExplosionInfo(cell));
            }
        var count = action.ExplosionInfoList.Count;
        // The lasers are staggered over less than 0.5: with four targets count is 5, and the
        // shares are 0, 0.125, 0.25 and 0.375. Without targets the loop does not run, so there is
        // no division by zero.
        for (var i = 1; i < count; i++)
            Effects.EffectRainbowLaserPool.Get()
                .Show(star, action.ExplosionInfoList[i].BlockInfo!, BLAST_SINGLE_LASER_TIME, (i - 1f) / (count - 1) * 0.5f, 0.5f);
        star.Gimmick?.RequestFunction(GimmickObjectFunction.Blast);
        if (star.Gimmick is not null)
            Track(action, star, BlockState.PieceDisappear_BlastSingle);
        action.Position = puzzleController.CalcBlockWorldPosition(star.Position);
        PlaySE(SeID.RB_GaugeUse);
    }

    /// <summary>
    /// Hits the targets first, then places the new special piece, then deals with all gathered
    /// neighbours, and last with the ground and neighbours of the star itself, which the target
    /// loop leaves out.
    /// </summary>
    void FireBlast(MatchParam action)
    {
        var star = action.ExplosionInfoList[0].BlockInfo!;
        var color = action.MatchColor;
        var match = MatchType.None;
        foreach (var target in action.ExplosionInfoList.Skip(1))
        {
            var cell = target.BlockInfo!;
            // The mark from AimBlast comes off before anything else, even if the cell has become
            // empty, so that no cell stays reserved.
            cell.State = BlockState.Normal;
            if (cell.Gimmick is not { } container)
                continue;
            // Neighbours are only gathered here; HitNeighbours deals with them after the loop,
            // when every target has had its own hit.
            if (cell.IsInfluenceAdjacent)
                AddNeighbours(action, cell);
            if (cell.IsInfluenceGround)
                Hub.GroundBlastSingle.Raise(News(action, cell, action.IsManual));
            hit.Reset(action);
            (hit.IsMatchedManual, hit.CenterPosition) = (action.IsManual, action.Position);
            if (!Settle(action, cell, container.BlastSingle(hit), BlockState.PieceDisappear_BlastSingle))
                continue;
            Effects.RequestFlashLightBlock(cell.Position);
            // A target that carries a match type stems from a match, which still earns its special
            // piece. The first such cell that Settle accepts becomes the place, and later ones are
            // ignored.
            if (target.MatchType != MatchType.None && action.BombAppearBlockInfo is null)
                (action.BombAppearBlockInfo, match) = (cell, target.MatchType);
        }
        var bomb = puzzleController.PuzzleBombManager.GetBombPieceType(match, puzzleController.IsStageClear);
        if (bomb == PieceType.None)
            action.BombAppearBlockInfo = null;
        else
            CreateBomb(action, bomb);
        HitNeighbours(action, color);

        Hub.GroundBlastSingle.Raise(News(action, star, action.IsManual));
        foreach (var dir in FlickDirExtension.All)
        {
            // A neighbour that was a target has had its hit already and must not get a second one.
            if (puzzleController.GetBlockInfo(star.Position + dir.Step()) is not { } cell || IsTarget(action, cell))
                continue;
            News(action, cell, action.IsManual).MatchColor = color;
            Hub.AdjacentBlastSingle.Raise(news);
            if (cell.State != BlockState.Normal || !cell.IsAffectAdjacentBlastSingle)
                continue;
            hit.Reset(action);
            (hit.MatchColor, hit.IsMatchedManual) = (color, action.IsManual);
            // What stays after the hit is checked for a match again, as the hit may have changed
            // it.
            if (cell.Gimmick!.AdjacentBlastSingle(hit) is null || !hit.IsRequestedDisappear)
                puzzleController.RegisterMatchCheckBlockInfo(cell);
        }
    }

    // ---- two stars: everything

    void StepBlastDouble(MatchParam action)
    {
        const string Owner = "BlastDouble";
        switch (action.State)
        {
            case MatchStep.Begins:
                ResetChainSE();
                // The move before may have been praised while the board has not come to rest since.
                isPraised = false;
                HoldBoard(Owner);
                action.State = MatchStep.Waits;
                break;
            case MatchStep.Waits when IsBoardStill:
                BeginBlastDouble(action);
                action.Timer = BLAST_DOUBLE_START_TIME;
                action.State = MatchStep.Spreads;
                break;
            case MatchStep.Spreads when IsOver(action):
                // The radius equals its starting value only until the wave first advances, so the
                // jolt and the cheer come once. The exact comparison holds because BeginShockWave
                // assigns this very constant.
                if (action.Radius == ShockWaveRadius)
                {
                    puzzleController.View.Hit(1, 3);
                    puzzleController.MainUI.Cheer();
                }
                Hub.GroundBlastDouble.Raise(News(action, action.ExplosionInfoList[0].BlockInfo!, action.IsManual));
                Hub.GroundBlastDouble.Raise(News(action, action.ExplosionInfoList[1].BlockInfo!, action.IsManual));
                // Index 2 skips the two stars, which play their own Blast and were tracked at the
                // start.
                if (AdvanceShockWave(action, 2, BlockState.PieceDisappear_BlastDouble))
                    break;
                puzzleController.PuzzleFlag.Remove(PuzzleFlag.Type.DoingBlast, Owner);
                action.State = MatchStep.Clears;
                break;
            // Reached only while the timer above still runs, so the cases must keep this order.
            case MatchStep.Spreads when action.Radius == ShockWaveRadius:
                MarkOutwards(action);
                break;
            case MatchStep.Clears when WaitAndEmpty(action, BlockState.PieceDisappear_BlastDouble):
                // Survivors are registered while matching is still disabled, and so can match only
                // after ReleaseBoard.
                CheckSurvivors(action);
                if (!puzzleController.IsStageClear)
                {
                    CountGoal(TargetType.RainbowBlast, 2);
                    puzzleController.PuzzleLogger.AddWrbUseCount();
                    // The greatest deed of all is told while nothing lies on the board.
                    Praise("PRAISE_STARS");
                    TellDeed();
                    // TellDeed resets isPraised, so it has to be set after that call to keep the
                    // same move from being praised again.
                    isPraised = true;
                }
                ReleaseBoard(Owner);
                End(action);
                break;
        }
    }

    /// <summary>
    /// Expects the stars as entries 0 and 1 and appends every other cell behind them, the order on
    /// which AdvanceShockWave and MarkOutwards rely. Each star is given the other's cell, and the
    /// wave starts halfway between them.
    /// </summary>
    void BeginBlastDouble(MatchParam action)
    {
        var (star0, star1) = (action.ExplosionInfoList[0].BlockInfo!, action.ExplosionInfoList[1].BlockInfo!);
        foreach (var cell in puzzleController.BlockInfoMap)
            if (cell != star0 && cell != star1)
                action.ExplosionInfoList.Add(new ExplosionInfo(cell));
        star0.Gimmick?.RequestFunction(GimmickObjectFunction.Blast, new FunctionArgs { Cell = star1 });
        star1.Gimmick?.RequestFunction(GimmickObjectFunction.Blast, new FunctionArgs { Cell = star0 });
        Track(action, star0, BlockState.PieceDisappear_BlastDouble);
        Track(action, star1, BlockState.PieceDisappear_BlastDouble);
        action.Position =
            (puzzleController.CalcBlockWorldPosition(star0.Position) + puzzleController.CalcBlockWorldPosition(star1.Position)) / 2;
        puzzleController.PlayScreenWave(action.Position, 1.6f);
        PlaySE(SeID.RB_Double);
        BeginShockWave(action);
    }

    /// <summary>While the stars turn, their light runs outwards over what they will take.</summary>
    void MarkOutwards(MatchParam action)
    {
        // The timer counts down from 1.35: at 1.1 the light has reached 0, at 0.6 it has reached
        // 3. A cell lights up only if its distance lies between the last reach and this one, so it
        // is shown once; a negative reach shows nothing.
        var reached = (BLAST_DOUBLE_START_TIME - MarkAfter - action.Timer) * MarkSpeed;
        var before = reached - Global.DeltaTime * MarkSpeed;
        foreach (var target in action.ExplosionInfoList.Skip(2))
            if (target.BlockInfo is { Gimmick: not null } cell
                && Vector2.Distance(action.Position, puzzleController.CalcBlockWorldPosition(cell.Position)) is var distance
                && distance > before && distance <= reached)
                Effects.EffectRainbowPool.Get().Show(cell);
    }

    // ---- a stage light: everything around it

    void StepStageLight(MatchParam action)
    {
        const string Owner = "StageLight";
        switch (action.State)
        {
            case MatchStep.Begins:
                HoldBoard(Owner);
                action.State = MatchStep.Waits;
                break;
            case MatchStep.Waits when IsBoardStill:
                // No cell is left out here, hence the first index 0 below. The centre is not
                // computed: action.Position must be set before this step.
                foreach (var cell in puzzleController.BlockInfoMap)
                    action.ExplosionInfoList.Add(new ExplosionInfo(cell));
                puzzleController.PlayScreenWave(action.Position, 0.25f);
                PlaySE(SeID.Explode_StageLight);
                BeginShockWave(action);
                action.State = MatchStep.Spreads;
                break;
            case MatchStep.Spreads when !AdvanceShockWave(action, 0, BlockState.PieceDisappear_StageLight):
                puzzleController.PuzzleFlag.Remove(PuzzleFlag.Type.DoingBlast, Owner);
                action.State = MatchStep.Clears;
                break;
            case MatchStep.Clears when WaitAndEmpty(action, BlockState.PieceDisappear_StageLight):
                CheckSurvivors(action);
                ReleaseBoard(Owner);
                End(action);
                break;
        }
    }

    static void BeginShockWave(MatchParam action) => (action.Radius, action.Speed) = (ShockWaveRadius, ShockWaveSpeed);

    /// <summary>Hits every cell that the wave has reached. False when none was left when it began.</summary>
    bool AdvanceShockWave(MatchParam action, int first, BlockState disappearing)
    {
        // Speed grows before the radius does. With steps of 0.1 the speed goes from 1 to 2.6 and
        // 4.2, and the radius from 0.6 to 0.86 and 1.28.
        action.Speed += Global.DeltaTime * ShockWaveAcceleration;
        action.Radius += action.Speed * Global.DeltaTime;
        var isLeft = false;
        for (var i = first; i < action.ExplosionInfoList.Count; i++)
        {
            var target = action.ExplosionInfoList[i];
            if (target.IsDone)
                continue;
            isLeft = true;
            var cell = target.BlockInfo!;
            if (Vector2.DistanceSquared(action.Position, puzzleController.CalcBlockWorldPosition(cell.Position))
                > action.Radius * action.Radius)
                continue;
            target.IsDone = true;
            // A null BlockInfo means there is nothing to check later. Only a cell that was hit and
            // keeps its content gets it back, for CheckSurvivors; IsDone keeps the loop from
            // reading the null.
            target.BlockInfo = null;
            // A stage light uses the same wave but never counts as the player's own hit.
            var isManual = action.MatchType == MatchType.BlastDouble && action.IsManual;
            Hub.BlastDouble.Raise(News(action, cell, isManual));
            // The ground is reached through an empty cell, or through content that the blast
            // affects and that passes it on.
            if (cell.Gimmick is null || cell.IsAffectBlastDouble && cell.IsInfluenceGround)
                Hub.GroundBlastDouble.Raise(News(action, cell, isManual));
            if (cell.Gimmick is not { } container || cell.State != BlockState.Normal || !cell.IsAffectBlastDouble)
                continue;
            hit.Reset(action);
            (hit.IsMatchedManual, hit.CenterPosition, hit.ExplosionID) = (isManual, action.Position, -1);
            if (container.BlastDouble(hit) is not null && hit.IsRequestedDisappear)
                Track(action, cell, disappearing);
            else
                target.BlockInfo = cell;
        }
        // Still true in the step that hits the last cell; the step after finds none left and
        // returns false, which ends the spreading.
        return isLeft;
    }

    /// <summary>What the wave has left may match now.</summary>
    void CheckSurvivors(MatchParam action)
    {
        foreach (var target in action.ExplosionInfoList)
            if (target.BlockInfo is { Gimmick: not null } cell)
                puzzleController.RegisterMatchCheckBlockInfo(cell);
    }

    // ---- one cell

    void StepCell(MatchParam action, Action<MatchParam> hitCell, BlockState disappearing)
    {
        // Hits in the first step without waiting for the board to rest. The disappearing state
        // passed in must be the one hitCell tracks its cell with: PieceDisappear_HelpSmash for
        // SmashCell, PieceDisappear_FullBreak for BreakCell.
        if (action.State == MatchStep.Begins)
        {
            hitCell(action);
            action.State = MatchStep.Clears;
        }
        else if (WaitAndEmpty(action, disappearing))
            End(action);
    }

    void SmashCell(MatchParam action)
    {
        ResetChainSE();
        var cell = action.ExplosionInfoList[0].BlockInfo!;
        // The signals go out even for an empty cell or one in another state; only the hit on the
        // content itself needs a Normal cell that explosions affect.
        Hub.Exploded.Raise(News(action, cell, isManual: false));
        if (cell.Gimmick is null || cell.IsAffectExplosion && cell.IsInfluenceGround)
            Hub.GroundDamaged.Raise(News(action, cell, isManual: false));
        if (cell.Gimmick is not { } container || cell.State != BlockState.Normal || !cell.IsAffectExplosion)
            return;
        hit.Reset(action).ExplosionID = -1;
        if (!Settle(action, cell, container.Exploded(hit), BlockState.PieceDisappear_HelpSmash))
            return;
        Effects.RequestFlashLightBlock(cell.Position);
        Effects.EffectDisappear2Pool.Get().Show(cell.Position, isUpper: false);
    }

    void BreakCell(MatchParam action)
    {
        var cell = action.ExplosionInfoList[0].BlockInfo!;
        // Unlike SmashCell, this asks neither for the cell's state nor whether explosions affect
        // it: the state is forced to Normal and whatever lies there is hit.
        cell.State = BlockState.Normal;
        News(action, cell, isManual: false).IsDamageAll = true;
        Hub.FullBreak.Raise(news);
        News(action, cell, isManual: false).IsDamageAll = true;
        Hub.GroundDamaged.Raise(news);
        if (cell.Gimmick is not { } container)
            return;
        hit.Reset(action).ExplosionID = -1;
        // Only a piece that asks to disappear is waited for; after any other result the action has
        // no cell to empty.
        if (container.FullBreak(hit) is { Type: GimmickObjectType.Piece } && hit.IsRequestedDisappear)
            Track(action, cell, BlockState.PieceDisappear_FullBreak);
    }

    // ---- the board meanwhile

    /// <summary>The pieces of a full gauge wait for all actions, and no action waits for them.</summary>
    bool IsBoardStill =>
        !puzzleController.PuzzleFlag.Check(PuzzleFlag.Type.Moving, SequenceBase.MY_NAME) && puzzleController.FallingObjects.Count == 0;

    /// <summary>
    /// Stops both drops and matches, so cells emptied by the action stay empty until it is done.
    /// ReleaseBoard must be given the same owner name.
    /// </summary>
    void HoldBoard(string owner)
    {
        puzzleController.PuzzleFlag.Add(PuzzleFlag.Type.StopDropPiece, owner);
        puzzleController.PuzzleFlag.Add(PuzzleFlag.Type.DisableMatch, owner);
    }

    void ReleaseBoard(string owner)
    {
        puzzleController.PuzzleFlag.Remove(PuzzleFlag.Type.DisableMatch, owner);
        puzzleController.PuzzleFlag.Remove(PuzzleFlag.Type.StopDropPiece, owner);
        // HoldBoard does not set this flag; it is lifted here under the same owner name, so touch
        // comes back together with drops and matches.
        puzzleController.PuzzleFlag.Remove(PuzzleFlag.Type.DisableTouch, owner);
    }
}
