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
    const float StartSpeed = 2, LargestStartSpeed = 16;

    /// <summary>Steps of a fall: until its turn has come, into the next cell, and down to it.</summary>
    const int Waits = 1, Enters = 2, Falls = 3;

    readonly List<BlockInfo> route = [];
    Vector2 position, vector;
    float leaveHeight, dropSpeed, phaseTime;
    int routeIndex;

    /// <summary>To the cell of the arguments.</summary>
    protected virtual void FuncMove()
    {
        if (State == Begins)
        {
            BeginSwap(SeID.PieceFlick);
            return;
        }
        if (!Container.UpdateMoveAsSeen())
            return;
        Container.BlockInfo = WorkBlockInfo;
        MoveEnd();
        FinishedFunction();
    }

    /// <summary>Towards the cell of the arguments and back again.</summary>
    protected virtual void FuncTurn()
    {
        const int Returns = 2;
        if (State == Begins)
        {
            position = Container.Position;
            BeginSwap(SeID.PieceFlickFailed);
            return;
        }
        if (!Container.UpdateMoveAsSeen())
            return;
        if (State == Runs)
        {
            Container.StartMove(position, SwapTime, QuadraticEasingInOut);
            State = Returns;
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
        State = Runs;
    }

    /// <summary>
    /// Down the route of the arguments. A cell is left as soon as a fifth of the way to the next is done, and the way ends early where
    /// something has come into it or falling is forbidden.
    /// </summary>
    protected virtual void FuncDrop()
    {
        var container = Container;
        switch (State)
        {
            case Begins:
                BeginDrop(container);
                return;
            case Waits:
                if (DecTimer())
                    return;
                State = Enters;
                break;
        }
        if (State == Enters)
        {
            var next = route[routeIndex];
            if (routeIndex > 0 && next.State != BlockState.Normal || next.Gimmick is not null)
            {
                // The first cell has been held since the beginning.
                if (routeIndex == 0 && next.State == BlockState.PieceDropping)
                    next.State = BlockState.Normal;
                EndDrop(container);
                return;
            }
            next.State = BlockState.PieceDropping;
            position = PuzzleController.CalcBlockWorldPosition(next.Position);
            vector = Vector2.Normalize(position - container.Position);
            leaveHeight = position.Y + 0.8f * (container.Position.Y - position.Y);
            State = Falls;
        }
        if (Fall(container))
            EndDrop(container);
    }

    void BeginDrop(GimmickObjectBase container)
    {
        PuzzleController.FallingObjects.Add(container);
        if (container.BlockInfo is { } from)
            from.State = BlockState.PieceDropStart;
        // The list belongs to whoever asks and is used again.
        route.Clear();
        route.AddRange(Args.Route!);
        foreach (var cell in route)
            cell.DropRouteGimmick = container;
        route[0].State = BlockState.PieceDropping;
        route[^1].DropGimmick = container;
        DropStart(Args.IsNew);
        PuzzleController.FallView.Begin(container, route, Args.IsNew);
        dropSpeed = isStayed ? StartSpeed : Math.Min(dropSpeed, LargestStartSpeed);
        routeIndex = 0;
        SetTimer(Args.Delay);
        State = Waits;
    }

    /// <summary>One frame of falling. True when it has come to its end.</summary>
    bool Fall(GimmickObjectBase container)
    {
        var seconds = Global.DeltaTime;
        var (acceleration, topSpeed) = PuzzleController.IsStageClear ? (75f, 90f) : (40f, 72f);
        dropSpeed = Math.Min(dropSpeed + acceleration * seconds, topSpeed);
        var at = container.Position + vector * dropSpeed * seconds;
        if (at.Y <= leaveHeight)
            Leave(container);
        if (at.Y > position.Y)
        {
            container.Fall(at);
            return false;
        }
        container.Fall(position);
        Leave(container);
        var cell = route[routeIndex++];
        cell.DropRouteGimmick = null;
        container.BlockInfo = cell;
        if (PuzzleController.PuzzleFlag.Check(PuzzleFlag.Type.StopDropPiece))
            return true;
        State = Enters;
        return routeIndex == route.Count;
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
            route[i].DropRouteGimmick = null;
        route[^1].DropGimmick = null;
        FallView.End(container, route.Count - routeIndex);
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
        if (State == Begins)
        {
            WorkBlockInfo = Args.Cell;
            Container.StartMove(PuzzleController.CalcBlockWorldPosition(Args.Cell!.Position), FlowTime, SinusoidalEasingInOut);
            FlowStart();
            State = Runs;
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
        const int Appears = 2;
        var container = Container;
        // Board rows grow downward, the world upward.
        var way = Args.Direction.Step() is var step ? new Vector2(step.X, -step.Y) * PuzzleController.CellPitch : default;
        if (State == Begins)
        {
            WorkBlockInfo = Args.Cell;
            phaseTime = WarpTime / Args.Speed;
            container.StartScale(Vector2.One, Vector2.Zero, phaseTime, CubicEasingOut);
            container.StartMove(container.Position + way, phaseTime, QuadraticEasingIn);
            WarpStart();
            State = Runs;
            return;
        }
        if (way != Vector2.Zero)
            container.UpdateMove();
        if (!container.UpdateScale())
            return;
        if (State == Runs)
        {
            var to = PuzzleController.CalcBlockWorldPosition(WorkBlockInfo!.Position);
            container.Position = to - way / 2;
            container.StartMove(to, phaseTime, QuadraticEasingOut);
            container.StartScale(Vector2.Zero, Vector2.One, phaseTime, CubicEasingOut);
            State = Appears;
            return;
        }
        container.ResetScale();
        container.BlockInfo = WorkBlockInfo;
        WarpEnd();
        FinishedFunction();
    }
}
