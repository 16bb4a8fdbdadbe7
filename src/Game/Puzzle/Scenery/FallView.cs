using System.Numerics;
using Tavi.Framework;

namespace Tavi.Puzzle;

/// <summary>
/// Shows how pieces fall. The rules let them go one after the other, cell by cell; here a column falls as one, quick and heavy, and gives
/// way as one where it lands. It is mostly a little behind the rules, and the board waits for what is still on its way before anything else
/// happens. Where they are late, it falls on as far as can be foreseen.
/// </summary>
public sealed class FallView : Component
{
    const float Pitch = PuzzleController.CellPitch;

    /// <summary>In world units a second. Who has fallen behind the piece ahead closes up, but does not leap.</summary>
    const float Gravity = 110, TopSpeed = 34, ClosingUp = 12, Hurry = 330;

    /// <summary>How much a fall stretches a piece, and a landing flattens it, for each unit of speed.</summary>
    const float Stretch = 0.004f, Squash = 0.0035f, MostStretch = 0.1f;

    /// <summary>How much less each piece of a column gives way than the one below it.</summary>
    const float Firmness = 0.5f;

    const float SquashTime = 0.1f, ReboundTime = 0.12f, Rebound = 0.35f;

    /// <summary>What is heard of a column that lands: not each piece.</summary>
    const float SoundPause = 0.15f;

    const float Tolerance = 0.001f;

    /// <summary>Who has fallen further than the rules ever follow goes back after this time.</summary>
    const float Patience = 0.5f;

    /// <summary>What is shown of a container that falls or has just landed.</summary>
    public sealed class Body
    {
        /// <summary>The cells that it still has to pass by the rules.</summary>
        public readonly List<Vector2> Way = [];

        public Vector2 Place, Start;
        public float Speed, Power, Time;
        public bool IsShown, IsNew, HasLanded;

        /// <summary>By the rules it is still falling, and this is the end of its way.</summary>
        public bool IsUnderWay;
        public Vector2 Goal;

        /// <summary>The row in which it will come to rest, as far as can be foreseen, and the middle of that cell.</summary>
        public int EndRow;
        public Vector2 End;

        /// <summary>Seconds since it has landed by the rules.</summary>
        public float Rest;

        public bool IsFalling => Way.Count > 0 || Place != End;

        /// <summary>As it lands: the faster, the more.</summary>
        public void GiveWay() => Power = Math.Min(MostStretch, Speed * Squash);
    }

    /// <summary>The piece below, from the foot of each column up.</summary>
    struct Column
    {
        public float Top, Speed, Dip;
        public int Settling;
        public bool IsFalling;

        /// <summary>The row above which all others come to rest.</summary>
        public int EndRow;
    }

    readonly List<GimmickObjectBase> falling = [];
    readonly Column[] columns = new Column[PuzzleDrop.LargestWidth];
    PuzzleController board = null!;
    float quiet;
    bool isStopped;

    public static FallView Instantiate(PuzzleController board)
    {
        var view = board.Object.Add<FallView>();
        view.board = board;
        return view;
    }

    /// <summary>It sets out, or goes on before it has come to rest.</summary>
    public void Begin(GimmickObjectBase container, List<BlockInfo> route, bool isNew)
    {
        var body = container.Body;
        if (!body.IsShown)
        {
            (body.Place, body.Start, body.Speed, body.IsShown) = (container.Position, container.Position, 0, true);
            falling.Add(container);
        }
        foreach (var cell in route)
        {
            var place = board.CalcBlockWorldPosition(cell.Position);
            // It may have passed them already.
            if (body.Way.Count > 0 || place.X != body.Place.X || place.Y < body.Place.Y)
                body.Way.Add(place);
        }
        (body.IsNew, body.IsUnderWay, body.Goal) = (isNew || body.IsNew, true, board.CalcBlockWorldPosition(route[^1].Position));
    }

    /// <summary>By the rules it has landed.</summary>
    /// <param name="left">So many cells before the end of its way, if something has come between.</param>
    public static void End(GimmickObjectBase container, int left)
    {
        var body = container.Body;
        body.IsUnderWay = false;
        left = Math.Min(left, body.Way.Count);
        body.Way.RemoveRange(body.Way.Count - left, left);
    }

    /// <summary>Something else takes over: it is where it is.</summary>
    public void Release(GimmickObjectBase container)
    {
        if (!container.Body.IsShown)
            return;
        falling.Remove(container);
        Forget(container);
    }

    static void Forget(GimmickObjectBase container)
    {
        var body = container.Body;
        (body.IsShown, body.IsNew, body.HasLanded, body.IsUnderWay) = (false, false, false, false);
        body.Way.Clear();
        container.SetPosition(container.Position);
        container.ResetScale();
    }

    /// <summary>Whether what a match takes is still to be seen on its way.</summary>
    public bool IsBehind(MatchParam action)
    {
        foreach (var cell in action.BlockInfoList)
            if (cell.Gimmick is { } container && IsBehind(container))
                return true;
        return false;
    }

    /// <summary>Whether anything is still to be seen on its way.</summary>
    public bool IsAnyBehind
    {
        get
        {
            foreach (var container in falling)
                if (IsBehind(container))
                    return true;
            return false;
        }
    }

    public static bool IsBehind(GimmickObjectBase container) => container.Body.Way.Count > 0;

    protected override void OnLateFrame()
    {
        quiet -= Global.DeltaTime;
        if (falling.Count == 0)
            return;
        Sort();
        isStopped = board.PuzzleFlag.Check(PuzzleFlag.Type.StopDropPiece);
        Array.Fill(columns, new Column { EndRow = int.MaxValue });
        var kept = 0;
        for (var i = 0; i < falling.Count; i++)
            if (Step(falling[i], Global.DeltaTime))
                falling[kept++] = falling[i];
            else
                Forget(falling[i]);
        falling.RemoveRange(kept, falling.Count - kept);
    }

    /// <summary>
    /// The lowest first, as the rules have them: two may set out from the same place. They hardly ever change their order.
    /// </summary>
    void Sort()
    {
        for (var i = 1; i < falling.Count; i++)
        {
            var container = falling[i];
            var at = i;
            for (; at > 0 && falling[at - 1].Position.Y > container.Position.Y; at--)
                falling[at] = falling[at - 1];
            falling[at] = container;
        }
    }

    /// <summary>False once it lies still.</summary>
    bool Step(GimmickObjectBase container, float seconds)
    {
        var body = container.Body;
        Foresee(container, seconds);
        ref var column = ref columns[Math.Clamp(board.CalcBlockPosition(body.Place).X, 0, columns.Length - 1)];
        if (body.IsFalling)
        {
            if (body.HasLanded)
                // What lies below it may still give way.
                (body.HasLanded, body.Place) = (false, container.Transform.Position.AsVector2());
            Fall(body, column, seconds);
        }
        if (!body.HasLanded && !body.IsFalling)
            Land(container);
        var (flat, isStill) = body.HasLanded ? Settle(body, seconds) : (-Math.Min(MostStretch, body.Speed * Stretch), false);
        // Each gives way less than the one below it, or the uppermost would sink by half a cell.
        if (body.HasLanded)
            flat /= 1 + Firmness * column.Settling++;
        // New pieces grow out of the board's edge, and never stand over it.
        var size = body.IsNew ? Math.Clamp((body.Start.Y - body.Place.Y) / Pitch + Tolerance, 0, 1) : 1;
        container.Transform.LocalScale = new Vector3(size * (1 + flat * 0.7f), size * (1 - flat), 1);
        // It stands on what gives way below it.
        var dip = size < 1 ? (1 - size) * Pitch / 2 : body.HasLanded ? column.Dip + flat * Pitch / 2 : 0;
        container.SetPosition(body.Place with { Y = body.Place.Y - dip });
        (column.Top, column.Speed, column.IsFalling) = (body.Place.Y, body.Speed, body.IsFalling);
        column.Dip = body.HasLanded ? column.Dip + flat * Pitch : 0;
        return !isStill || body.IsUnderWay || body.Place != container.Position;
    }

    /// <summary>Where it will come to rest: what nothing is seen to stop falls on, even if the rules are not so far yet.</summary>
    void Foresee(GimmickObjectBase container, float seconds)
    {
        var body = container.Body;
        if (body.IsUnderWay)
            body.Rest = 0;
        else if (World.Clock.HeldBy is null && !isStopped)
            body.Rest += seconds;
        var isFree = body.IsUnderWay
            || body.Rest <= Patience && container.BlockInfo is { State: BlockState.Normal, CanDropGimmick: true };
        var own = board.CalcBlockPosition(body.IsUnderWay ? body.Goal : container.Position);
        var seen = board.CalcBlockPosition(body.Way.Count > 0 ? body.Way[^1] : body.Place);
        var isTooFar = seen != own && !(isFree && IsOpen(own, seen));
        if (board.GetBlockInfo(isTooFar ? own : seen) is not { } cell)
        {
            body.End = body.Place;
            return;
        }
        ref var endRow = ref columns[cell.Position.X].EndRow;
        while (isFree && !isStopped && FindNext(cell, endRow) is { } next)
            cell = next;
        (body.EndRow, endRow) = (cell.Position.Y, cell.Position.Y);
        body.End = board.CalcBlockWorldPosition(cell.Position);
        if (isTooFar && body.Way.Count == 0 && body.Place != body.End)
        {
            // Where the rules have it, there it goes, too quickly to be seen rising.
            body.Way.Add(body.End);
            body.Speed = TopSpeed;
        }
    }

    /// <summary>The rules can follow: nothing has come between their place for it and the one below where it is seen already.</summary>
    bool IsOpen(BlockPosition own, BlockPosition seen)
    {
        for (var y = own.Y + 1; y <= seen.Y; y++)
            if (board.GetBlockInfo(seen.X, y) is not { } cell || !IsLeft(cell))
                return false;
        return seen.X == own.X && seen.Y >= own.Y;
    }

    BlockInfo? FindNext(BlockInfo cell, int endRow)
    {
        if (cell.ExistWall(WallBit.Under) || cell.WarpInfo is { IsWayIn: true }
            || board.GetBlockInfo(cell.Position + FlickDir.Down.Step()) is not { } next
            || next.Position.Y >= endRow || !next.CanStay || next.IsDropProhibit
            || next.State is not (BlockState.Normal or BlockState.PieceDropStart or BlockState.PieceDropping))
            return null;
        return IsLeft(next) ? next : null;
    }

    /// <summary>Nobody is in the cell, or not for long.</summary>
    static bool IsLeft(BlockInfo cell) =>
        (cell.Gimmick ?? cell.DropGimmick) is not { } other || other.Body.IsShown && other.Body.EndRow > cell.Position.Y;

    static void Fall(Body body, in Column below, float seconds)
    {
        var speed = Math.Min(TopSpeed, body.Speed + Gravity * seconds);
        var (way, least) = (speed * seconds, 0f);
        if (below.IsFalling && body.Place.Y > below.Top)
        {
            var gap = body.Place.Y - below.Top - Pitch;
            speed = Math.Clamp(below.Speed + ClosingUp * gap, speed, Math.Min(TopSpeed, body.Speed + Hurry * seconds));
            // Who waits at a bend goes round it as fast as the one ahead.
            (way, least) = (Math.Min(speed * seconds, Math.Max(0, gap)), below.Speed);
        }
        body.Speed = seconds > 0 ? Math.Min(speed, Math.Max(way / seconds, least)) : body.Speed;
        while (body.IsFalling)
        {
            var to = body.Way.Count > 0 ? body.Way[0] : body.End;
            var left = Vector2.Distance(body.Place, to);
            if (left > way)
            {
                body.Place += (to - body.Place) * (way / left);
                return;
            }
            (body.Place, way) = (to, way - left);
            if (body.Way.Count > 0)
                body.Way.RemoveAt(0);
        }
    }

    void Land(GimmickObjectBase container)
    {
        var body = container.Body;
        (body.HasLanded, body.Time, body.Power) = (true, 0, 0);
        if (DropAnimationCheck.IsEnable(container, board.GetBlockInfo(board.CalcBlockPosition(body.Place) + FlickDir.Down.Step())))
            container.GetHighestGimmickObject()?.StartDropSmashAnime();
        body.Speed = 0;
        if (quiet > 0)
            return;
        quiet = SoundPause;
        board.PuzzleManager.PuzzleSoundManager?.PlaySE(SeID.PieceLanding);
    }

    /// <summary>How flat it is: first it gives way, then it stretches a little.</summary>
    static (float Flat, bool IsStill) Settle(Body body, float seconds)
    {
        body.Time += seconds;
        var isRebound = body.Time > SquashTime;
        var part = isRebound ? (body.Time - SquashTime) / ReboundTime : body.Time / SquashTime;
        return part >= 1 ? (0, true) : (MathF.Sin(part * MathF.PI) * body.Power * (isRebound ? -Rebound : 1), false);
    }
}
