/*
 * Lifts the picture of an escaped butterfly ever faster in a widening weave, from chance values
 * drawn in Instantiate, and destroys it once it reaches OutOfSight.
 */
using System.Numerics;
using Tavi.Framework;

namespace Tavi.Puzzle;

/// <summary>A butterfly that has left the board flutters out of sight.</summary>
[Template(ButterflyObject.Template)]
public sealed class EscapeButterflyBehaviour : EffectBehaviour
{
    const float OutOfSight = 6;

    float startX, acceleration, turnSpeed, widening, speed, angle, width;

    public static void Instantiate(PieceType pieceType, Vector2 position)
    {
        var butterfly = PuzzleManager.Make<EscapeButterflyBehaviour>(ButterflyObject.Template);
        butterfly.Begin(position);
        butterfly.SwitchSprite(pieceType - PieceType.Butterfly_Red);
        butterfly.SortingOrderControl.SetSortingOrder(Priority.FLOAT_PIECE.Order());
        butterfly.startX = position.X;
        butterfly.acceleration = StaticFunctions.Random(3.6f, 14.4f);
        butterfly.turnSpeed = StaticFunctions.Random(60f, 180f);
        butterfly.widening = StaticFunctions.Random(1.2f, 3f);
    }

    protected override void OnFrame()
    {
        var seconds = Global.DeltaTime;
        // In degrees: at 60 to 180 a second, one full swing takes 6 to 2 seconds.
        angle += turnSpeed * seconds;
        width += widening * seconds;
        speed += acceleration * seconds;
        // The sine is taken around startX, not around the last x, so the swings do not drift.
        SetPosition(new Vector2(startX + MathF.Sin(angle * MathF.PI / 180) * width, Position.Y + speed * seconds));
        if (Position.Y >= OutOfSight)
            DestroySelf();
    }
}
