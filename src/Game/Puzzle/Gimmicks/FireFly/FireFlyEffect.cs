using System.Numerics;
using Tavi.Framework;

namespace Tavi.Puzzle;

/// <summary>Lets its object hover about in loops, no two in step.</summary>
public sealed class FireFlyEffect : Component
{
    /// <summary>Between the ways across and up, so that it makes loops.</summary>
    const float Offset = MathF.PI / 6;

    float moveValue, scaleValue;

    /// <summary>Degrees a second; each takes a little more or less.</summary>
    [Setting] public float oneTimeValue { get; set; } = 180;

    [Setting] public float speedX { get; set; } = 0.5f;

    [Setting] public float speedY { get; set; } = 0.5f;

    /// <summary>How far it comes to each side.</summary>
    [Setting] public float moveSizeX { get; set; } = 0.4f;

    [Setting] public float moveSizeY { get; set; } = 0.4f;

    /// <summary>By how much it grows and shrinks.</summary>
    [Setting] public float scaleSize { get; set; }

    [Setting] public float scaleSpeed { get; set; } = 1;

    protected override void OnFirstFrame()
    {
        (moveValue, scaleValue) = (StaticFunctions.Random(0, MathF.Tau), StaticFunctions.Random(0, MathF.Tau));
        oneTimeValue += StaticFunctions.Random(-15f, 15f);
    }

    protected override void OnFrame()
    {
        var step = oneTimeValue * MathF.PI / 180 * Global.DeltaTime;
        (moveValue, scaleValue) = (moveValue + step, scaleValue + step);
        Transform.LocalPosition = new Vector3(moveSizeX * MathF.Sin(moveValue * speedX),
            moveSizeY * MathF.Sin((moveValue + Offset) * speedY), Transform.LocalPosition.Z);
        Transform.LocalScale = new Vector3(1 + scaleSize * MathF.Sin(scaleValue * scaleSpeed));
    }
}
