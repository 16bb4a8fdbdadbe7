/*
 * Flies a collected thing to its goal while it shrinks to half, then shows a shine there and tells
 * the controller what to count. With waits set, it sets out hidden and stands still until Appear
 * is called.
 */
using System.Numerics;
using static Tavi.Utilities.Easing.Type;

namespace Tavi.Puzzle;

/// <summary>Carries a collected thing to its goal, and counts there.</summary>
[Template("Puzzle/Prefabs/Objects/Piece/FloatPiece")]
public sealed class TargetBehaviour : FlyingEffect
{
    const float ArrivingSize = 0.5f;

    TargetType targetType;
    int collectCount;
    SeID collectSeID;
    float? seconds;
    bool isWaiting;

    /// <param name="seconds">How long it flies; without them a little less or more than others.</param>
    /// <param name="waits">Until it is told to <see cref="Appear"/>.</param>
    public void Show(Vector2 position, Vector2 destination, Sprite? sprite, TargetType targetType, int collectCount, SeID collectSeID,
        float? seconds = null, bool waits = false)
    {
        Begin(position);
        FirstSpriteRenderer?.Sprite = sprite;
        (Destination, this.targetType, this.collectCount, this.collectSeID) = (destination, targetType, collectCount, collectSeID);
        (this.seconds, isWaiting) = (seconds, waits);
    }

    public void Appear()
    {
        isWaiting = false;
        FirstSpriteRenderer?.Enabled = true;
        SortingOrderControl.PlayParticle();
    }

    protected override void SetOut()
    {
        // Drawn even when it has to wait, so the draw keeps its turn whenever Appear comes.
        var flight = DrawFlight(seconds);
        StartMove(Destination, flight);
        StartScale(1, ArrivingSize, flight.Time, Linear);
        if (!isWaiting)
            return;
        // FlyingEffect has switched both on just before SetOut, so they are put out again here.
        FirstSpriteRenderer?.Enabled = false;
        SortingOrderControl.StopParticle();
    }

    /// <summary>
    /// The single &amp; moves and shrinks in every frame, whichever ends first; &amp;&amp; before
    /// it holds both back while waiting.
    /// </summary>
    protected override bool Fly() => !isWaiting && UpdateScale() & UpdateMove();

    protected override void Arrive()
    {
        PuzzleController.PuzzleEffectManager.EffectPieceShinePool.Get().Show(Destination);
        PuzzleController.NotifyCollectTarget(this, targetType, collectCount, collectSeID);
    }
}
