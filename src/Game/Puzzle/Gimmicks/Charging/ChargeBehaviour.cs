using System.Numerics;
using Tavi.Framework;
using static Tavi.Utilities.Easing.Type;

namespace Tavi.Puzzle;

/// <summary>A piece on its way to what gathers its colour.</summary>
[Template("Puzzle/Prefabs/Objects/Piece/FloatPiece")]
public sealed class ChargeBehaviour : FlyingEffect
{
    ColorCharge charge = null!;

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
        var time = StaticFunctions.RandomForPCG32(0.6f, 0.8f);
        StartMove(Destination, time, Any(QuadraticEasingIn, QuadraticEasingInOut), Any(QuadraticEasingIn, QuadraticEasingInOut));
        StartScale(1, 0.6f, time, QuadraticEasingIn);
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
