using System.Numerics;
using static Tavi.Utilities.Easing.Type;

namespace Tavi.Puzzle;

/// <summary>A piece on its way to what gathers its colour.</summary>
[Template("Puzzle/Prefabs/Objects/Piece/FloatPiece")]
public sealed class ChargeBehaviour : FlyingEffect
{
    ColorCharge charge = null!;

    protected override bool IsOfTheBoard => true;

    public void Show(Vector2 position, Sprite? sprite, ColorCharge charge)
    {
        Begin(position);
        FirstSpriteRenderer?.Sprite = sprite;
        (this.charge, Destination) = (charge, charge.Place());
        charge.Expect();
        SetMoving(true);
    }

    protected override void SetOut()
    {
        var flight = DrawFlight();
        StartMove(Destination, flight);
        StartScale(1, 0.6f, flight.Time, QuadraticEasingIn);
    }

    protected override void OnFrame()
    {
        if (State == 1)
            UpdateScale();
        base.OnFrame();
    }

    protected override void Arrive()
    {
        SetMoving(false);
        charge.Arrive();
    }
}
