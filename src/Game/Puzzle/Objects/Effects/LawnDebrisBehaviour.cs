using System.Numerics;
using Tavi.Framework;
using static Tavi.Utilities.Easing.Type;

namespace Tavi.Puzzle;

/// <summary>A light fragment: shoots out, comes to rest in the air and fades.</summary>
[Template("Puzzle/Prefabs/Effect/Debri")]
public sealed class LawnDebrisBehaviour : EffectBehaviour
{
    /// <param name="direction">Degrees, 0 to the right, counter-clockwise.</param>
    /// <param name="directionRange">Degrees over which directions scatter.</param>
    /// <param name="distance">How far it comes at least.</param>
    /// <param name="time">Seconds until it has faded.</param>
    public void Show(Vector2 position, Sprite sprite, float direction, float directionRange, float distance, float time)
    {
        Begin(position);
        FirstSpriteRenderer?.Sprite = sprite;
        SortingOrderControl.SetSortingOrder(Priority.DEBRIS.Order());
        direction += StaticFunctions.Random(-directionRange / 2, directionRange / 2);
        var (sin, cos) = MathF.SinCos(direction * MathF.PI / 180);
        distance += StaticFunctions.Random(0, 0.25f);
        StartAlpha(1, 0, time, Linear);
        StartMove(position + new Vector2(cos, sin) * distance, 1 / time, ExponentialEasingOut, ExponentialEasingOut);
    }

    protected override void OnFrame()
    {
        if (UpdateMove() & UpdateAlpha())
            DestroySelf();
    }
}
