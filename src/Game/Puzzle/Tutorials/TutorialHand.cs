using System.Numerics;
using Tavi.Framework;
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>
/// Shows what the player's own hand can do, again and again, and makes way for it. Only its fingertip lies on what it points at: it comes
/// from the side where it covers the least of what is lit, and no button.
/// </summary>
sealed class TutorialHand
{
    const string Picture = "Other/Tutorial/TutorialFingerSprite/TFS_0002";

    /// <summary>The hand comes, presses, pulls the piece along and lets it go; or taps twice. Then it rests for a while.</summary>
    const float ComeTime = 0.2f, PressTime = 0.14f, PullTime = 0.42f, GoTime = 0.2f, PauseTime = 0.6f;

    /// <summary>Its size, how much it shrinks in pressing, and how far it comes.</summary>
    const float Size = 0.72f, Pressed = 0.86f, Way = 0.35f;

    /// <summary>
    /// How far from the middle of a thing the fingertip lies: on what is to be touched, and beside what is only pointed at.
    /// </summary>
    const float OnIt = 0.22f, BesideIt = 0.55f, AtRim = 0.36f;

    /// <summary>How clear the piece is that comes along.</summary>
    const float PulledAlpha = 0.9f;

    /// <summary>
    /// How it can be turned, the most natural way first: from below, from the side, from above. To the left it is the other hand.
    /// </summary>
    static readonly float[] Turns = [24, -24, 80, -80, 156, -156];

    /// <summary>Of its picture, seen from the fingertip.</summary>
    static readonly Vector2[] Corners = [new(-0.5f, 0), new(0.85f, 0), new(-0.5f, -1.3f), new(0.85f, -1.3f)];

    readonly SpriteRenderer hand, pulled;

    /// <summary>
    /// The middle of what it presses, and of where it lets go; how far beside it the fingertip lies, and how the hand is turned.
    /// </summary>
    Vector2 from, to;
    float beside, turn, time;

    public TutorialHand(Transform parent)
    {
        pulled = new SceneObject("pulledObject", parent).Add<SpriteRenderer>();
        hand = new SceneObject("handObject", parent).Add<SpriteRenderer>();
        (pulled.SortingLayer, hand.SortingLayer, hand.Order) = ("FrontUI_3", "FrontUI_3", 1);
        // One that comes late is shown late, and nobody waits for it.
        ResourceManager.Instance.LoadResourceRequest<Sprite>(Picture, LoadCategory.PUZZLE, LoadType.SPRITE, sprite => hand.Sprite = sprite);
        Hide();
    }

    /// <summary>Pulls a piece to its neighbour.</summary>
    public void Swap(Sprite? piece, Vector2 first, Vector2 last, IReadOnlyList<Spot> kept)
    {
        pulled.Sprite = piece;
        Lead(first, last, OnIt, kept);
    }

    /// <summary>Taps twice at something.</summary>
    public void Tap(Vector2 place, IReadOnlyList<Spot> kept) => Lead(place, place, OnIt, kept);

    /// <summary>Taps twice at the rim of something large.</summary>
    public void Tap(Spot thing, IReadOnlyList<Spot> kept) =>
        Lead(thing.Middle, thing.Middle, Math.Min(thing.Size.X, thing.Size.Y) * AtRim, kept);

    /// <summary>The same beside it, so that all of it can be seen.</summary>
    public void Point(Vector2 place, IReadOnlyList<Spot> kept) => Lead(place, place, BesideIt, kept);

    public void Hide()
    {
        hand.Object.SetActive(false);
        pulled.Object.SetActive(false);
    }

    /// <param name="kept">What the hand should not cover.</param>
    void Lead(Vector2 first, Vector2 last, float distance, IReadOnlyList<Spot> kept)
    {
        (from, to, beside, time) = (first, last, distance, 0);
        turn = Turns.MinBy(way => CountCovered(way, kept));
        hand.Object.SetActive(true);
        Move();
    }

    /// <summary>How much of what should be seen lies under the back of the hand, and how much of the hand beside the picture.</summary>
    int CountCovered(float way, IReadOnlyList<Spot> kept)
    {
        var (body, view, covered) = (BodyOf(way), Camera.Main?.ViewSize / 2 ?? default, 0);
        foreach (var place in (ReadOnlySpan<Vector2>)[from, to])
            foreach (var length in (ReadOnlySpan<float>)[0.4f, 0.8f])
                foreach (var width in (ReadOnlySpan<float>)[-0.2f, 0.2f])
                {
                    var point = place + body * (beside + length) + new Vector2(-body.Y, body.X) * width;
                    covered += kept.Any(spot => spot.Holds(point)) || Math.Abs(point.X) > view.X || Math.Abs(point.Y) > view.Y
                        || IsOnButton(point) ? 1 : 0;
                }
        return covered;

        static bool IsOnButton(Vector2 point) => Camera.Main is { } camera
            && World.Current.Pointer.Find(camera.WorldToScreen(new Vector3(point, 0)))?.GetInParents<Button>() is not null;
    }

    /// <summary>All that it covers on its way; none while it is hidden.</summary>
    public Spot? Area
    {
        get
        {
            if (!hand.Object.IsActive)
                return null;
            var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
            var round = Matrix3x2.CreateScale(turn < 0 ? -Size : Size, Size) * Matrix3x2.CreateRotation(turn * MathF.PI / 180);
            foreach (var corner in Corners)
                foreach (var place in (ReadOnlySpan<Vector2>)[from, to])
                    foreach (var away in (ReadOnlySpan<float>)[beside, beside + Way])
                    {
                        var point = place + BodyOf(turn) * away + Vector2.Transform(corner, round);
                        (min, max) = (Vector2.Min(min, point), Vector2.Max(max, point));
                    }
            return new Spot(min, max);
        }
    }

    /// <summary>From the fingertip to the back of the hand.</summary>
    static Vector2 BodyOf(float way)
    {
        var (sin, cos) = MathF.SinCos(way * MathF.PI / 180);
        return new Vector2(sin, -cos);
    }

    /// <summary>Once a frame.</summary>
    public void Update()
    {
        if (!hand.Object.IsActive)
            return;
        // Whatever the player's own finger does, afterwards it is shown from the beginning.
        time = World.Current.Input.IsHeld ? 0 : time + Framework.Global.DeltaTime;
        Move();
    }

    void Move()
    {
        const float Pull = ComeTime + PressTime, Release = Pull + PullTime, Leave = Release + PressTime, Rest = Leave + GoTime;
        var now = time % (Rest + PauseTime);
        var isSwap = from != to;
        // A swap is pressed once and held, a tap is made twice in the same time.
        var press = isSwap
            ? Math.Min(Part(ComeTime, Pull), 1 - Part(Release, Leave))
            : MathF.Abs(MathF.Sin(Part(ComeTime, Leave) * 2 * MathF.PI));
        var way = Part(Pull, Release);
        way = way * way * (3 - 2 * way);
        var place = Vector2.Lerp(from, to, way);
        var away = beside + Way * (1 - Part(0, ComeTime) + Part(Leave, Rest));
        var size = Size * (1 - (1 - Pressed) * press);
        hand.Transform.Position = new Vector3(place + BodyOf(turn) * away, 0);
        hand.Transform.LocalAngles = new Vector3(0, 0, turn);
        hand.Transform.LocalScale = new Vector3(turn < 0 ? -size : size, size, 1);
        hand.Color = Color.White.WithAlpha(Math.Min(Part(0, ComeTime), 1 - Part(Leave, Rest)));
        pulled.Object.SetActive(isSwap && way > 0 && now < Leave);
        pulled.Transform.Position = new Vector3(place, 0);
        pulled.Color = Color.White.WithAlpha(PulledAlpha * (1 - Part(Release, Leave)));

        float Part(float begin, float end) => Math.Clamp((now - begin) / (end - begin), 0, 1);
    }
}
