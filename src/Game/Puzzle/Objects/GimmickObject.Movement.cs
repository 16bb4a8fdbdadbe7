using System.Numerics;
using Tavi.Framework;
using static Tavi.Utilities.Easing.Type;

namespace Tavi.Puzzle;

/// <summary>
/// How the content of a cell gets to another. Every movement takes the whole container along and changes its cell on arrival.
/// </summary>
public abstract partial class GimmickObject
{
    const float SwapTime = 0.16f, FlowTime = 0.45f, WarpTime = 0.25f;
    const float StartSpeed = 4, LargestStartSpeed = 16;

    /// <summary>A column falls as one: who is above sets out two frames later, and with most of the speed of who falls ahead.</summary>
    const float LeaveAt = 0.86f, Pull = 0.85f;

    readonly List<BlockInfo> route = [];
    GimmickObjectBase? ahead;
    Vector2 position, vector;
    float leaveHeight, phaseTime, owed;
    int routeIndex;

    /// <summary>To the cell of the arguments.</summary>
    protected virtual void FuncMove()
    {
        if (State == 0)
        {
            BeginSwap(SeID.PieceFlick);
            return;
        }
        if (!Container.UpdateMove())
            return;
        Container.BlockInfo = WorkBlockInfo;
        MoveEnd();
        FinishedFunction();
    }

    /// <summary>Towards the cell of the arguments and back again.</summary>
    protected virtual void FuncTurn()
    {
        if (State == 0)
        {
            position = Container.Position;
            BeginSwap(SeID.PieceFlickFailed);
            return;
        }
        if (!Container.UpdateMove())
            return;
        if (State == 1)
        {
            Container.StartMove(position, SwapTime, QuadraticEasingInOut);
            State = 2;
            return;
        }
        MoveEnd();
        FinishedFunction();
    }

    void BeginSwap(SeID sound)
    {
        WorkBlockInfo = Args.Cell;
        PlaySE(sound);
        Container.StartMove(PuzzleController.CalcBlockWorldPosition(Args.Cell!.Position), SwapTime, QuadraticEasingInOut);
        Container.ShowTrail(EffectBombParticle.EffectType.Swap);
        MoveStart();
        State = 1;
    }

    /// <summary>
    /// Down the route of the arguments. A cell is left almost at once, and the way ends early where something has come into it or falling is
    /// forbidden.
    /// </summary>
    protected virtual void FuncDrop()
    {
        var container = Container;
        switch (State)
        {
            case 0:
                BeginDrop(container);
                return;
            case 1:
                if (DecTimer())
                    return;
                State = 2;
                break;
        }
        // From below upwards, whoever was made first: so a column always falls the same.
        if (ahead is not null && PuzzleController.FallingObjects.Contains(ahead))
            ahead.TakeStep();
        var seconds = Global.DeltaTime;
        var (acceleration, topSpeed) = PuzzleController.IsStageClear ? (120f, 90f) : (80f, 72f);
        container.FallSpeed = Math.Min(container.FallSpeed + acceleration * seconds, topSpeed);
        // What is left of a frame's way when a cell is reached leads on into the next.
        var way = container.FallSpeed * seconds + owed;
        owed = 0;
        while (State != 2 || Enter(container))
        {
            var left = Vector2.Distance(container.Position, position);
            if (way < left)
            {
                container.Position += vector * way;
                if (container.Position.Y <= leaveHeight)
                    Leave(container);
                return;
            }
            way -= left;
            if (!Arrive(container))
                continue;
            EndDrop(container);
            return;
        }
        // Who has to wait for somebody ahead catches up.
        owed = IsWaiting() ? way : 0;
    }

    /// <summary>Whoever is in the next cell falls on.</summary>
    bool IsWaiting() => routeIndex > 0 && routeIndex < route.Count && route[routeIndex] is var next
        && (next.State == BlockState.PieceDropping || next.Gimmick is { } other && PuzzleController.FallingObjects.Contains(other));

    /// <summary>Sets out for the next cell of the route. False when it is not free: then the way ends here, unless it will be free soon.</summary>
    bool Enter(GimmickObjectBase container)
    {
        if (IsWaiting())
            return false;
        var next = route[routeIndex];
        if (routeIndex > 0 && next.State != BlockState.Normal || next.Gimmick is not null)
        {
            // The first cell has been held since the beginning.
            if (routeIndex == 0 && next.State == BlockState.PieceDropping)
                next.State = BlockState.Normal;
            EndDrop(container);
            return false;
        }
        next.State = BlockState.PieceDropping;
        position = PuzzleController.CalcBlockWorldPosition(next.Position);
        vector = Vector2.Normalize(position - container.Position);
        leaveHeight = position.Y + LeaveAt * (container.Position.Y - position.Y);
        State = 3;
        return true;
    }

    void BeginDrop(GimmickObjectBase container)
    {
        PuzzleController.FallingObjects.Add(container);
        if (container.BlockInfo is { } from)
            from.State = BlockState.PieceDropStart;
        // The list belongs to whoever asks and is used again.
        route.Clear();
        route.AddRange(Args.Route!);
        var below = PuzzleController.GetBlockInfo(route[0].Position + new BlockPosition(0, 1));
        ahead = below?.DropRouteGimmick ?? below?.DropGimmick;
        container.FallSpeed = Math.Max(
            isStayed ? StartSpeed : Math.Min(container.FallSpeed, LargestStartSpeed), ahead is null ? 0 : ahead.FallSpeed * Pull);
        foreach (var cell in route)
            cell.DropRouteGimmick = container;
        route[0].State = BlockState.PieceDropping;
        route[^1].DropGimmick = container;
        DropStart(Args.IsNew);
        (routeIndex, owed) = (0, 0);
        SetTimer(Args.Delay);
        State = 1;
    }

    /// <summary>Has reached the next cell. True when that is its end.</summary>
    bool Arrive(GimmickObjectBase container)
    {
        container.Position = position;
        Leave(container);
        var cell = route[routeIndex++];
        Pass(cell, container);
        container.BlockInfo = cell;
        if (PuzzleController.PuzzleFlag.Check(PuzzleFlag.Type.StopDropPiece))
            return true;
        State = 2;
        if (routeIndex < route.Count)
            return false;
        if (DropAnimationCheck.IsEnable(cell, PuzzleController.GetBlockInfo(cell.Position + new BlockPosition(0, 1))))
            StartDropSmashAnime();
        PlaySE(SeID.PieceLanding);
        return true;
    }

    /// <summary>Others may be on their way through the cell, close behind.</summary>
    static void Pass(BlockInfo cell, GimmickObjectBase container)
    {
        if (cell.DropRouteGimmick == container)
            cell.DropRouteGimmick = null;
    }

    /// <summary>Lets go of the cell that it stands on, if any.</summary>
    static void Leave(GimmickObjectBase container)
    {
        if (container.BlockInfo is not { } from)
            return;
        from.ResetGimmick();
        container.BlockInfo = null;
    }

    void EndDrop(GimmickObjectBase container)
    {
        for (var i = routeIndex; i < route.Count; i++)
            Pass(route[i], container);
        route[^1].DropGimmick = null;
        route.Clear();
        PuzzleController.FallingObjects.Remove(container);
        if (container.BlockInfo is { } cell)
        {
            // A new piece that found its way closed never reached the board.
            if (PuzzleController.GetBlockInfo(cell.Position) != cell)
            {
                container.DestroySelf();
                return;
            }
            (cell.Gimmick, cell.DropGimmick, cell.State) = (container, null, BlockState.Normal);
            PuzzleController.RegisterMatchCheckBlockInfo(cell);
        }
        DropEnd();
        FinishedFunction();
    }

    /// <summary>With the river, to the cell of the arguments.</summary>
    protected virtual void FuncFlow()
    {
        if (State == 0)
        {
            WorkBlockInfo = Args.Cell;
            Container.StartMove(PuzzleController.CalcBlockWorldPosition(Args.Cell!.Position), FlowTime, SinusoidalEasingInOut);
            FlowStart();
            State = 1;
            return;
        }
        if (!Container.UpdateMove())
            return;
        Container.BlockInfo = WorkBlockInfo;
        FlowEnd();
        FinishedFunction();
    }

    /// <summary>Shrinks here and grows in the cell of the arguments, sliding the way of the arguments if they name one.</summary>
    protected virtual void FuncWarp()
    {
        var container = Container;
        // Board rows grow downward, the world upward.
        var way = Args.Direction.Step() is var step ? new Vector2(step.X, -step.Y) * PuzzleController.CellPitch : default;
        if (State == 0)
        {
            WorkBlockInfo = Args.Cell;
            phaseTime = WarpTime / Args.Speed;
            container.StartScale(Vector2.One, Vector2.Zero, phaseTime, CubicEasingOut);
            container.StartMove(container.Position + way, phaseTime, QuadraticEasingIn);
            WarpStart();
            State = 1;
            return;
        }
        if (way != Vector2.Zero)
            container.UpdateMove();
        if (!container.UpdateScale())
            return;
        if (State == 1)
        {
            var to = PuzzleController.CalcBlockWorldPosition(WorkBlockInfo!.Position);
            container.Position = to - way / 2;
            container.StartMove(to, phaseTime, QuadraticEasingOut);
            container.StartScale(Vector2.Zero, Vector2.One, phaseTime, CubicEasingOut);
            State = 2;
            return;
        }
        container.ResetScale();
        container.BlockInfo = WorkBlockInfo;
        WarpEnd();
        FinishedFunction();
    }
}
