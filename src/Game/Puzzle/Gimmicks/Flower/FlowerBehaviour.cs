/*
 * Carries one flower from a bed to its cell. Instantiate sets the destination, SetOut starts the
 * flight of 0.7125 seconds, and Arrive shows the petals and reports to FlowerGimmick, which
 * changes the piece.
 */
using System.Numerics;
using static Tavi.Utilities.Easing.Type;

namespace Tavi.Puzzle;

/// <summary>A flower on its way from the bed to a piece, which becomes one too.</summary>
[Template(FlowerBehaviour.Template)]
public sealed class FlowerBehaviour : FlyingEffect
{
    public const string Template = "Puzzle/Prefabs/Objects/Flower/Flower";

    const float FlightTime = 0.7125f;

    FlowerGimmick gimmick = null!;
    BlockInfo cell = null!;

    public static void Instantiate(FlowerGimmick gimmick, Vector2 position, BlockInfo cell)
    {
        var flower = PuzzleManager.Make<FlowerBehaviour>(Template);
        (flower.gimmick, flower.cell) = (gimmick, cell);
        flower.Begin(position);
        flower.Destination = flower.PuzzleController.CalcBlockWorldPosition(cell.Position);
        flower.SetMoving(true);
    }

    protected override void SetOut() => StartMove(
        Destination, FlightTime, Any(QuadraticEasingIn, QuadraticEasingInOut), Any(QuadraticEasingIn, QuadraticEasingInOut));

    protected override void Arrive()
    {
        SetMoving(false);
        EffectFlower.Instantiate(Destination);
        // The piece keeps its type until this call, which must come once for each flower, as the
        // gimmick books an arrival each time.
        gimmick.NotifyFlowerArrived(cell);
    }
}
