/*
 * Makes a patch of light over a river cell shimmer. Instantiate places it and gives its three
 * angles random starts; OnFrame then advances them and derives opacity and size from their
 * cosines.
 */
using System.Numerics;
using Tavi.Framework;

namespace Tavi.Puzzle;

/// <summary>Light that plays on a river.</summary>
[Template("Puzzle/Prefabs/Objects/River/WaterSurface")]
public sealed class WaterSurface : EffectBehaviour
{
    float alphaAngle, widthAngle, heightAngle;

    public static void Instantiate(BlockPosition blockPosition)
    {
        var surface = PuzzleManager.Instance.Make<WaterSurface>();
        surface.Transform.SetParent(surface.PuzzleController.PuzzleObjectParents.WaterSurfaceParent);
        surface.SetPosition(surface.PuzzleController.CalcBlockWorldPosition(blockPosition));
        surface.SortingOrderControl.SetSortingOrder(Priority.WATER_SURFACE.Order());
        (surface.alphaAngle, surface.widthAngle, surface.heightAngle) = (Any(), Any(), Any());

        // A start anywhere in the full circle keeps neighbouring patches from pulsing together.
        static float Any() => StaticFunctions.Random(0, MathF.Tau);
    }

    protected override void OnFrame()
    {
        alphaAngle += Global.DeltaTime;
        widthAngle += Global.DeltaTime;
        heightAngle += Global.DeltaTime / 2;
        // Runs between 0.3 and 1, so the light never goes out; the absolute value halves the cycle
        // to about 3.1 seconds.
        Alpha = MathF.Abs(MathF.Cos(alphaAngle)) * 0.7f + 0.3f;
        // Both sides swing between 0.8 and 1 of full size, the height at half the pace of the
        // width.
        Transform.LocalScale = new Vector3(MathF.Cos(widthAngle) * 0.1f + 0.9f, MathF.Cos(heightAngle) * 0.1f + 0.9f, 1);
    }
}
