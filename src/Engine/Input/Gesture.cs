using System.Numerics;

namespace Tavi.Engine;

/// <summary>
/// What the player means by touches and by the back key. People go on swiping and tapping while something new comes, and many double-click
/// on everything. So a swipe is no tap, a double click on a button is one click, and what has come by itself takes a touch only from
/// somebody who has seen it: <see cref="Sight"/>.
/// </summary>
public sealed class Gesture
{
    /// <summary>World units along one axis from which on a touch is a swipe.</summary>
    public const float SwipeDistance = 0.8f;

    /// <summary>World units that the clicks of a double click lie apart at most.</summary>
    const float SamePlace = 0.4f;

    /// <summary>Seconds from one press to the next within which nobody looks up.</summary>
    const float Haste = 0.6f;

    /// <summary>Seconds until something new has been seen, and until nobody can have missed it.</summary>
    const float Glance = 0.8f, LongLook = 2;

    /// <summary>Seconds in which something opens that was asked for.</summary>
    const float Answer = 1;

    readonly World world;
    Vector2 beganAt;
    bool wasOnButton;

    /// <summary>When the latest press came that was no second click, and the latest use of a button or the back key.</summary>
    double countedAt = double.NegativeInfinity, backAt = double.NegativeInfinity, askedAt = double.NegativeInfinity;

    internal Gesture(World world) => this.world = world;

    /// <summary>Presses that follow each other in haste.</summary>
    internal readonly record struct Row(double Began, double Latest)
    {
        public static readonly Row None = new(double.NegativeInfinity, double.NegativeInfinity);

        public Row With(double press) => new(press - Latest < Haste ? Began : press, press);

        /// <summary>Who began before it could be seen, and has not paused since, may not have noticed it.</summary>
        public bool HasSeen(double since) => Began - since >= Glance || Latest - since >= LongLook;
    }

    internal Row Touches { get; private set; } = Row.None;

    internal Row Backs { get; private set; } = Row.None;

    /// <summary>The touch has moved too far for a tap, even if it has come back.</summary>
    public bool IsSwipe { get; private set; }

    /// <summary>The back key was pressed in this frame, and not for the second time in haste.</summary>
    public bool IsBack { get; private set; }

    /// <summary>The player has just used something: what comes now was asked for.</summary>
    public bool HasAsked
    {
        get => Now - askedAt < Answer;
        set => askedAt = value ? Now : double.NegativeInfinity;
    }

    double Now => world.Clock.UnscaledTime;

    /// <summary>The rows that presses of now would belong to.</summary>
    internal Row NextTouches => Touches.With(Now);

    internal Row NextBacks => Backs.With(Now);

    /// <summary>Otherwise it would be pressed twice in haste.</summary>
    internal bool CountsBack => Now - backAt >= Haste;

    /// <summary>The second click of a double click belongs to what had the first, whatever lies there now.</summary>
    /// <param name="button">On which the press would be; none for anything else.</param>
    internal bool IsDoubleClick(Vector2 position, SceneObject? button) =>
        Now - Touches.Latest < Haste && Now - countedAt < LongLook && !IsSwipe && Way(position).Length() < SamePlace
            && (wasOnButton || button is not null) && button?.Get<Button>() is not { IsQuick: true };

    /// <summary>False for a press that is meant for nobody.</summary>
    internal bool TryBegin(Vector2 position, SceneObject? button)
    {
        var isDoubleClick = IsDoubleClick(position, button);
        Touches = NextTouches;
        if (!isDoubleClick)
            (beganAt, wasOnButton, countedAt, IsSwipe, HasAsked) = (position, button is not null, Now, false, false);
        return !isDoubleClick;
    }

    internal void Step()
    {
        var input = world.Input;
        if (input.Phase is TouchPhase.Moved or TouchPhase.Ended && Way(input.Position) is var way)
            IsSwipe |= Math.Max(Math.Abs(way.X), Math.Abs(way.Y)) >= SwipeDistance;
        IsBack = input.IsBack && CountsBack;
        if (input.IsBack)
            Backs = NextBacks;
        if (IsBack)
            backAt = Now;
    }

    /// <summary>From where the touch began, in world units.</summary>
    Vector2 Way(Vector2 to) => (to - beganAt) * (Camera.Main?.ViewSize.Y ?? 0) / world.Screen.Height;
}
