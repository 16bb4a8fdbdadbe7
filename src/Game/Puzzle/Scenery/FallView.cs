using System.Numerics;
using Tavi.Framework;

namespace Tavi.Puzzle;

/// <summary>
/// Shows how pieces fall. The rules let them go one after the other, cell by cell; here a column falls as one, quick and heavy, a little
/// behind them, and gives way as one where it lands. Before anything else happens the board waits for what is still on its way.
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

    /// <summary>Who stands over an empty cell goes on within this time, if at all.</summary>
    const float FallsOnWithin = 0.1f;

    /// <summary>What is shown of a container that falls or has just landed.</summary>
    public sealed class Body
    {
        /// <summary>The cells that it still has to pass, the last one to land in.</summary>
        public readonly List<Vector2> Way = [];

        public Vector2 Place, Start;
        public float Speed, Power, Time;
        public bool IsShown, IsNew, HasLanded;

        /// <summary>By the rules it is still falling.</summary>
        public bool IsUnderWay;
    }

    /// <summary>The piece below, from the foot of each column up.</summary>
    struct Column
    {
        public float Top, Speed, Dip;
        public int Settling;
        public bool IsFalling;
    }

    readonly List<GimmickObjectBase> falling = [];
    readonly Column[] columns = new Column[PuzzleDrop.LargestWidth];
    PuzzleController board = null!;
    float quiet, wait;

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
        else if (body.HasLanded)
            // What lies below it may still give way.
            body.Place = container.Transform.Position.AsVector2();
        foreach (var cell in route)
            body.Way.Add(board.CalcBlockWorldPosition(cell.Position));
        (body.IsNew, body.HasLanded, body.IsUnderWay, body.Time) = (isNew || body.IsNew, false, true, 0);
    }

    /// <summary>By the rules it has landed.</summary>
    /// <param name="left">So many cells before the end of its way, if something has come between.</param>
    public static void End(GimmickObjectBase container, int left)
    {
        var body = container.Body;
        body.IsUnderWay = false;
        if (!body.IsShown || left == 0)
            return;
        var seen = Math.Max(0, body.Way.Count - left);
        body.Way.RemoveRange(seen, body.Way.Count - seen);
        if (seen == 0)
            body.Way.Add(container.Position);
    }

    /// <summary>Something else takes over: it is where it is.</summary>
    public void Release(GimmickObjectBase container)
    {
        if (!container.Body.IsShown)
            return;
        Forget(container.Body);
        falling.Remove(container);
        container.SetPosition(container.Position);
        container.ResetScale();
    }

    static void Forget(Body body)
    {
        (body.IsShown, body.IsNew, body.HasLanded, body.IsUnderWay) = (false, false, false, false);
        body.Way.Clear();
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

    static bool IsBehind(GimmickObjectBase container) => container.Body.Way.Count > 0;

    protected override void OnLateFrame()
    {
        quiet -= Global.DeltaTime;
        if (falling.Count == 0)
            return;
        Sort();
        Array.Clear(columns);
        wait = World.Clock.HeldBy is null ? 0 : FindWait();
        var kept = 0;
        for (var i = 0; i < falling.Count; i++)
        {
            var container = falling[i];
            var x = board.CalcBlockPosition(container.Body.Place).X;
            if (Step(container, ref columns[Math.Clamp(x, 0, columns.Length - 1)]))
                falling[kept++] = container;
            else
            {
                Forget(container.Body);
                container.SetPosition(container.Position);
                container.ResetScale();
            }
        }
        falling.RemoveRange(kept, falling.Count - kept);
    }

    /// <summary>The lowest first, as the rules have them: two may set out from the same place. They hardly ever change their order.</summary>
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

    /// <summary>Seconds until all have landed that the board waits for.</summary>
    float FindWait()
    {
        var longest = 0f;
        foreach (var container in falling)
            if (container.Body is { IsUnderWay: false, Way: [.., var end] } body)
            {
                var (speed, way) = (body.Speed, Vector2.Distance(body.Place, end));
                longest = Math.Max(longest, (MathF.Sqrt(speed * speed + 2 * Gravity * way) - speed) / Gravity);
            }
        return longest;
    }

    /// <summary>False once it lies still.</summary>
    bool Step(GimmickObjectBase container, ref Column column)
    {
        var (body, seconds) = (container.Body, Global.DeltaTime);
        if (body.Way.Count > 0)
            Fall(body, column, seconds, wait);
        if (!body.HasLanded && body.Way.Count == 0)
            Land(container, seconds);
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
        (column.Top, column.Speed, column.IsFalling) = (body.Place.Y, body.Speed, body.Way.Count > 0);
        column.Dip = body.HasLanded ? column.Dip + flat * Pitch : 0;
        return !isStill;
    }

    static void Fall(Body body, in Column below, float seconds, float wait)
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
        // While the rules wait for others nobody knows its further way. It takes its time, or it would hang in the air.
        if (body.IsUnderWay && wait > seconds)
            way = Math.Min(way, Vector2.Distance(body.Place, body.Way[^1]) * seconds / wait);
        body.Speed = seconds > 0 ? Math.Min(speed, Math.Max(way / seconds, least)) : body.Speed;
        while (body.Way.Count > 0)
        {
            var (to, left) = (body.Way[0], Vector2.Distance(body.Place, body.Way[0]));
            if (left > way)
            {
                body.Place += (to - body.Place) * (way / left);
                return;
            }
            (body.Place, way) = (to, way - left);
            body.Way.RemoveAt(0);
        }
    }

    void Land(GimmickObjectBase container, float seconds)
    {
        var body = container.Body;
        if (body.IsUnderWay || !IsSupported(container) && (body.Time += seconds) < FallsOnWithin)
            return;
        (body.HasLanded, body.Time, body.Power) = (true, 0, container.GivesWay ? Math.Min(MostStretch, body.Speed * Squash) : 0);
        body.Speed = 0;
        if (quiet > 0)
            return;
        quiet = SoundPause;
        board.PuzzleManager.PuzzleSoundManager?.PlaySE(SeID.PieceLanding);
    }

    /// <summary>It does not fall on in a moment.</summary>
    bool IsSupported(GimmickObjectBase container) => container.BlockInfo is not { } cell || cell.ExistWall(WallBit.Under)
        || board.GetBlockInfo(cell.Position + FlickDir.Down.Step()) is not { CanStay: true, Gimmick: null };

    /// <summary>How flat it is: first it gives way, then it stretches a little.</summary>
    static (float Flat, bool IsStill) Settle(Body body, float seconds)
    {
        body.Time += seconds;
        var isRebound = body.Time > SquashTime;
        var part = isRebound ? (body.Time - SquashTime) / ReboundTime : body.Time / SquashTime;
        return part >= 1 ? (0, true) : (MathF.Sin(part * MathF.PI) * body.Power * (isRebound ? -Rebound : 1), false);
    }
}
