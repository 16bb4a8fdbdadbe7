using System.Numerics;
using Tavi.Framework;

namespace Tavi.Puzzle;

/// <summary>A fragment that an obstacle throws off: flies, spins, falls and fades.</summary>
[Template("Puzzle/Prefabs/Effect/Debri")]
public sealed class DebrisBehaviour : EffectBehaviour
{
    const float Gravity = 24.5f, Floor = -6;

    Vector2 velocity;
    float spin, fade;

    /// <param name="direction">Degrees, 0 to the right, counter-clockwise.</param>
    /// <param name="directionRange">Degrees over which directions scatter.</param>
    /// <param name="time">Seconds until it has faded.</param>
    public void Show(Vector2 position, Sprite sprite, float direction, float directionRange, float speed, float time)
    {
        Begin(position);
        FirstSpriteRenderer?.Sprite = sprite;
        FirstSpriteRenderer?.Color = Color.White;
        SortingOrderControl.SetSortingOrder(Priority.DEBRIS.Order());
        direction += StaticFunctions.Random(-directionRange / 2, directionRange / 2);
        speed += StaticFunctions.Random(0f, 4f);
        var (sin, cos) = MathF.SinCos(direction * MathF.PI / 180);
        velocity = new Vector2(cos, sin) * speed;
        spin = StaticFunctions.Random(180f, 360f) * (cos > 0 ? -1 : 1);
        fade = 1 / time;
    }

    protected override void OnFrame()
    {
        var seconds = Global.DeltaTime;
        Transform.LocalAngles += new Vector3(0, 0, spin * seconds);
        SetPosition(Position + velocity * seconds);
        velocity.Y -= Gravity * seconds;
        Alpha = Math.Max(0, Alpha - seconds * fade);
        if (Position.Y <= Floor || Alpha <= 0)
            DestroySelf();
    }
}
