/*
 * Lays one sprite between two points, turned along the way and stretched to its length, and ends
 * with its animation.
 */
using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>Flashes between a rainbow star and a piece as it takes it.</summary>
[Template("Puzzle/Prefabs/Effect/EffectRainbowRibbon")]
public sealed class EffectRainbowRibbon : EffectBehaviour
{
    protected override void OnCreate()
    {
        base.OnCreate();
        SortingOrderControl.SetSortingOrder(Priority.BOMB_PARTICLE.Order());
    }

    public void Show(Vector2 from, Vector2 to)
    {
        Begin(from);
        var way = to - from;
        Transform.LocalAngles = new Vector3(0, 0, float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)));
        // Distance over sprite width: a way of 6 with a sprite 2 wide scales x to 3.
        Transform.LocalScale = new Vector3(way.Length() / FirstSpriteRenderer!.Size.X, 1, 1);
        Do(EndWithAnimation());
    }
}
