using System.Numerics;
using Tavi.Framework;

namespace Tavi.Puzzle;

/// <summary>
/// Base of what creeps over the board: after every move in which the player has not cut it back it takes further cells. Its goal asks for
/// all of it, however much that has become.
/// </summary>
public abstract class SpreadGimmick(PuzzleController puzzleController) : MoveGimmick(puzzleController)
{
    const float CreepTime = 0.45f, FirstSize = 0.35f;

    /// <param name="IsFlowing">Out of its like in another cell; others grow.</param>
    readonly record struct Newcomer(PuzzleBehaviour Picture, BlockInfo Cell, BlockInfo From, bool IsFlowing);

    readonly List<Newcomer> newcomers = [];
    float crept;
    bool isStale = true;

    protected abstract TargetType Target { get; }

    /// <summary>Where it lies in the drawing order.</summary>
    protected abstract Priority Priority { get; }

    /// <summary>The player's move has hit it: it keeps still this time.</summary>
    protected bool IsCutBack { get; set; }

    /// <summary>The goals still want something; after a win nothing creeps on.</summary>
    protected bool IsUnderWay => !PuzzleController.IsStageClear && !PuzzleController.PuzzleTargetManager.IsAllClear();

    protected override bool IsConcerned
    {
        get
        {
            foreach (var cell in PuzzleController.BlockInfoMap)
                if (PictureOf(cell) is not null)
                    return true;
            return false;
        }
    }

    /// <summary>How it looks in a cell; none where it is not.</summary>
    protected abstract JoiningCorners? PictureOf(BlockInfo cell);

    public override void RegisterCallbacks()
    {
        base.RegisterCallbacks();
        PuzzleGimmickManager.AfterPieceDropped.Add(this, (PuzzleController _) => Draw());
    }

    // ---- where it goes

    protected override void CountMove() => IsCutBack = false;

    protected override bool CheckStart() => !PuzzleController.IsBoardMoving;

    /// <summary>The neighbouring cells that it may take from a cell.</summary>
    protected IEnumerable<BlockInfo> WaysFrom(BlockInfo from)
    {
        foreach (var way in FlickDirExtension.All)
            if (PuzzleController.GetBlockInfo(from.Position + way.Step()) is { } to && CanTake(to, way.Reverse().Side()))
                yield return to;
    }

    /// <param name="side">From which it comes.</param>
    protected virtual bool CanTake(BlockInfo cell, WallBit side) =>
        cell is { State: BlockState.Normal, CanStay: true, Gimmick: not null, IsSealdPiece: false } && !cell.BlockType.IsRiver()
            && !cell.CheckJudgeFlag(JudgeFlag.CannotErodeHoney) && !(cell.WallBit != WallBit.None && cell.ExistWall(side));

    protected static T Any<T>(IReadOnlyList<T> things) => things[StaticFunctions.RandomForPCG32(0, things.Count)];

    // ---- how it gets there

    /// <summary>Lets what has just come into a cell creep there from another, or spread where it is.</summary>
    protected void Creep(PuzzleBehaviour picture, BlockInfo cell, BlockInfo from)
    {
        cell.State = BlockState.PieceChanging;
        var isFlowing = from != cell && PictureOf(from) is not null;
        if (isFlowing)
            picture.SortingOrderControl.SetSortingOrder(Priority.Order() - 1);
        newcomers.Add(new(picture, cell, from, isFlowing));
        ShowWhatIsBeneath(picture, isArriving: true);
        crept = 0;
        ShowNewcomers();
    }

    /// <summary>What it creeps over can be seen until it is covered.</summary>
    static void ShowWhatIsBeneath(PuzzleBehaviour picture, bool isArriving)
    {
        if (picture is ObstacleObject cover)
            cover.SetVisualFlag(VisualFlag.EnableVisibleLowObject, isArriving || cover.Kind.ShowsPiece, isUpdate: true);
    }

    protected override bool CheckEnd()
    {
        if (newcomers.Count == 0)
            return true;
        crept = Math.Min(1, crept + Global.DeltaTime / CreepTime);
        ShowNewcomers();
        if (crept < 1)
            return false;
        foreach (var newcomer in newcomers)
        {
            newcomer.Cell.State = BlockState.Normal;
            ShowWhatIsBeneath(newcomer.Picture, isArriving: false);
            if (newcomer.IsFlowing)
                newcomer.Picture.SortingOrderControl.SetSortingOrder(Priority.Order());
        }
        newcomers.Clear();
        Changed();
        return true;
    }

    void ShowNewcomers()
    {
        var part = crept * (2 - crept);
        foreach (var (picture, cell, from, isFlowing) in newcomers)
        {
            var size = isFlowing ? 1 : FirstSize + (1 - FirstSize) * part;
            picture.SetPosition(Vector2.Lerp(PlaceOf(from), PlaceOf(cell), part));
            picture.Transform.LocalScale = new Vector3(size, size, 1);
        }
    }

    protected Vector2 PlaceOf(BlockInfo cell) => PuzzleController.CalcBlockWorldPosition(cell.Position);

    /// <summary>It has come somewhere, or gone: its neighbours close up anew.</summary>
    protected void Changed() => isStale = true;

    void Draw()
    {
        if (!isStale)
            return;
        isStale = false;
        foreach (var cell in PuzzleController.BlockInfoMap)
            if (PictureOf(cell) is { } picture)
                Draw(cell, picture);
    }

    protected virtual void Draw(BlockInfo cell, JoiningCorners picture) =>
        picture.Draw(cell.Position, (x, y) => PuzzleController.GetBlockInfo(x, y) is { } other && AreJoined(cell, other));

    /// <summary>What flows joins only its source before it has arrived.</summary>
    bool AreJoined(BlockInfo cell, BlockInfo other) => PictureOf(other) is not null && !newcomers.Exists(newcomer =>
        newcomer.IsFlowing && (newcomer.Cell == cell && newcomer.From != other || newcomer.Cell == other && newcomer.From != cell));

    // ---- its goal

    /// <summary>There is more of it.</summary>
    protected void Expect(int count)
    {
        if (PuzzleController.IsStageClear || PuzzleController.PuzzleTargetManager.GetTargetInfo(Target) is not { } goal)
            return;
        goal.Max += count;
        if (PuzzleController.IsInitialized)
            PuzzleController.MainUI.SetTargetCount(goal, SeID.None);
    }

    /// <summary>The goal counts what the board has, not what the stage says.</summary>
    protected void ExpectOnly(int count)
    {
        PuzzleController.PuzzleTargetManager.GetTargetInfo(Target)?.Max = 0;
        Expect(count);
    }

    protected void Collect(BlockInfo cell) => PuzzleController.CheckCollectTarget(
        PlaceOf(cell), PuzzleController.PuzzleManager.GetTargetSprite(Target), Target, 1, SeID.GimmickCollected);
}
