using System.Numerics;
using Tavi.Framework;

namespace Tavi.Puzzle;

/// <summary>Flies from a rainbow star to a piece of its colour.</summary>
[Template("Puzzle/Prefabs/Effect/EffectRainbowLaser2")]
public sealed class EffectRainbowLaser : EffectBehaviour
{
    Vector2 from, to;
    float time, startAfter, flight, life;

    protected override void OnCreate()
    {
        base.OnCreate();
        SortingOrderControl.SetSortingOrder(Priority.EFFECT.Order());
    }

    /// <param name="life">Seconds until it ends.</param>
    /// <param name="startRate">The part of them that it waits.</param>
    /// <param name="flightRate">The part of them that it flies.</param>
    public void Show(BlockInfo root, BlockInfo target, float life, float startRate, float flightRate)
    {
        (from, to) = (PuzzleController.CalcBlockWorldPosition(root.Position), PuzzleController.CalcBlockWorldPosition(target.Position));
        (time, startAfter, flight, this.life) = (0, life * startRate, life * flightRate, life);
        Begin(from);
    }

    protected override void OnFrame()
    {
        time += Global.DeltaTime;
        SetPosition(Between(from, to, Math.Clamp((time - startAfter) / flight, 0, 1)));
        if (time >= life)
            DestroySelf();
    }

    /// <summary>Turns from one place to the other as seen from the middle of the world, for a bow in its way.</summary>
    static Vector2 Between(Vector2 from, Vector2 to, float t)
    {
        var (length0, length1) = (from.Length(), to.Length());
        if (length0 < 0.01f || length1 < 0.01f)
            return Vector2.Lerp(from, to, t);
        var angle = MathF.Atan2(to.Y, to.X) - MathF.Atan2(from.Y, from.X);
        angle = MathF.IEEERemainder(angle, MathF.Tau);
        var (sin, cos) = MathF.SinCos(angle * t);
        var way = from / length0;
        return new Vector2(way.X * cos - way.Y * sin, way.X * sin + way.Y * cos) * (length0 + (length1 - length0) * t);
    }
}
