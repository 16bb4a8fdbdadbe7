using System.Collections;
using System.Numerics;
using Tavi.Framework;
using Tavi.Utilities;

namespace Tavi.Puzzle;

/// <summary>Base of short-lived pictures that move, grow, fade and end by themselves.</summary>
public abstract class EffectBehaviour : PuzzleBehaviour
{
    /// <summary>Whole frames never add up exactly.</summary>
    protected const float HalfAFrame = 1 / 120f;

    readonly EasingVector move = new();
    readonly EasingFloat scale = new(), alpha = new();
    IEnumerator? steps;
    Countdown timer;
    double drawsAt;
    Flight? expected;

    /// <summary>The first picture and animator at or below the object; a template may have none.</summary>
    [Part] protected SpriteRenderer? FirstSpriteRenderer { get; }

    [Part] protected Animator? FirstAnimator { get; }

    /// <summary>The effect's own step.</summary>
    protected int State { get; set; }

    /// <summary>The frame in which it was asked for.</summary>
    protected long BegunAt { get; private set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (PuzzleController is not null)
            Transform.SetParent(PuzzleController.PuzzleObjectParents.EffectParent);
    }

    /// <summary>Begins anew at a place.</summary>
    protected void Begin(Vector2 position, float size = 1)
    {
        (State, timer, BegunAt) = (0, default, World.Clock.Frame);
        SetPosition(position);
        Transform.LocalScale = new Vector3(size);
    }

    /// <summary>Moves a place down with the lower edge of a window that shows more than 16:9 does: who is cut off there stays so.</summary>
    protected static Vector2 OnLowerEdge(Vector2 place) =>
        place with { Y = place.Y + (Camera.UsualHeight - (Camera.Main?.ViewSize.Y ?? Camera.UsualHeight)) / 2 };

    /// <summary>The same for a place beside the left edge, which lies further out in a wide window.</summary>
    protected static Vector2 InCorner(Vector2 place) =>
        OnLowerEdge(place) with { X = place.X + (Camera.UsualWidth - (Camera.Main?.ViewSize.X ?? Camera.UsualWidth)) / 2 };

    protected Vector2 Position => Transform.Position.AsVector2();

    protected void StartMove(Vector2 to, float time, Easing.Type easingX, Easing.Type easingY) =>
        move.Initialize(Position, to, time, easingX, easingY);

    /// <summary>Any manner of moving out of a row of them.</summary>
    protected static Easing.Type Any(Easing.Type first, Easing.Type last) =>
        (Easing.Type)StaticFunctions.RandomForPCG32((int)first, (int)last);

    // ---- flights to where something counts: no two are alike

    protected readonly record struct Flight(float Time, Easing.Type EasingX, Easing.Type EasingY);

    protected static Flight DrawFlight(float? seconds = null) => new(seconds ?? StaticFunctions.RandomForPCG32(0.6f, 0.8f),
        Any(Easing.Type.QuadraticEasingIn, Easing.Type.QuadraticEasingInOut),
        Any(Easing.Type.QuadraticEasingIn, Easing.Type.QuadraticEasingInOut));

    protected void StartMove(Vector2 to, Flight flight) => StartMove(to, flight.Time, flight.EasingX, flight.EasingY);

    /// <summary>
    /// Who flies only after some seconds asks for its flight now. It is drawn when they have passed on the board, whose time may run ahead
    /// of what is seen: so each draws in the same turn, however long its picture takes.
    /// </summary>
    protected void ExpectFlight(float seconds) => (expected, drawsAt) = (null, PuzzleController.Time + seconds);

    /// <summary>It will ask the board's chance how it flies.</summary>
    public bool IsFlightExpected => drawsAt > 0 && expected is null;

    /// <summary>The flight once it has been drawn.</summary>
    protected Flight? ExpectedFlight => expected ??= PuzzleController.Time >= drawsAt && World.Clock.HeldBy is null ? DrawFlight() : null;

    /// <summary>One step of the way. True once it has arrived.</summary>
    protected bool UpdateMove()
    {
        var hasArrived = move.Run();
        SetPosition(move.NowPos);
        return hasArrived;
    }

    /// <summary>The same of a way in the corner: the window may change its shape, and the picture its distance.</summary>
    protected bool UpdateMoveInCorner()
    {
        var hasArrived = UpdateMove();
        SetPosition(InCorner(Position));
        return hasArrived;
    }

    protected void StartScale(float from, float to, float time, Easing.Type easing) => scale.Initialize(from, to, time, easing);

    protected bool UpdateScale()
    {
        var hasArrived = scale.Run();
        Transform.LocalScale = new Vector3(scale.NowValue, scale.NowValue, 1);
        return hasArrived;
    }

    protected void StartAlpha(float from, float to, float time, Easing.Type easing) => alpha.Initialize(from, to, time, easing);

    protected bool UpdateAlpha()
    {
        var hasArrived = alpha.Run();
        Alpha = alpha.NowValue;
        return hasArrived;
    }

    protected float Alpha
    {
        get => FirstSpriteRenderer?.Color.A ?? 1;
        set => FirstSpriteRenderer?.Color = FirstSpriteRenderer.Color.WithAlpha(value);
    }

    /// <summary>
    /// What the effect does from now on, a step a frame: "yield return null" ends one. It takes the place of what it did before.
    /// </summary>
    protected void Do(IEnumerator next) => steps = next;

    protected override void OnFrame() => steps?.MoveNext();

    protected void SetTimer(float seconds) => timer.Set(seconds);

    /// <summary>True while time is left.</summary>
    protected bool DecTimer() => timer.Step();

    protected bool HasAnimationEnded => FirstAnimator is { NormalizedTime: >= 1 };

    /// <summary>Ends the effect with its animation, which answers from the next frame on.</summary>
    protected IEnumerator EndWithAnimation()
    {
        do
            yield return null;
        while (!HasAnimationEnded);
        DestroySelf();
    }

    /// <summary>Ends the effect once its particles are gone.</summary>
    protected void EndWithParticles()
    {
        if (!SortingOrderControl.IsAliveParticle())
            DestroySelf();
    }
}
