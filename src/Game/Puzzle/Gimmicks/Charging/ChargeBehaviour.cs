/*
 * Flies a piece to its ColorCharge and keeps that charge's counts right: Show announces the piece
 * with Expect, and Arrive turns it into one gathered.
 */
using System.Numerics;
using Tavi.Framework;
using static Tavi.Utilities.Easing.Type;

namespace Tavi.Puzzle;

/// <summary>A piece on its way to what gathers its colour.</summary>
[Template("Puzzle/Prefabs/Objects/Piece/FloatPiece")]
public sealed class ChargeBehaviour : FlyingEffect
{
    const float HopTime = 0.2f, HopHeight = 0.45f;

    ColorCharge charge = null!;
    float time;

    protected override bool IsOfTheBoard => true;

    public void Show(Vector2 position, Sprite? sprite, ColorCharge charge)
    {
        Begin(position);
        FirstSpriteRenderer?.Sprite = sprite;
        (this.charge, Destination, time) = (charge, charge.Place(), 0);
        // Counts against IsOpen at once: with a max of 5, 3 gathered and 2 on their way, 5 < 5
        // fails and no further piece is sent.
        charge.Expect();
        SetMoving(true);
    }

    protected override void SetOut()
    {
        var flight = DrawFlight();
        StartMove(Destination, flight);
        StartScale(1, 0.6f, flight.Time, QuadraticEasingIn);
    }

    protected override bool Fly()
    {
        UpdateScale();
        var hasArrived = base.Fly();
        time += Global.DeltaTime;
        // Half a sine wave on top of the flight: 0.45 up after 0.1 seconds, and nothing from 0.2
        // on.
        if (charge.IsHopped && time < HopTime)
            SetPosition(Position + new Vector2(0, HopHeight * MathF.Sin(time / HopTime * MathF.PI)));
        return hasArrived;
    }

    protected override void Arrive()
    {
        SetMoving(false);
        charge.Arrive();
    }
}
