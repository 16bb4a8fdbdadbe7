using System.Numerics;
using Tavi.Framework;

namespace Tavi.Puzzle;

/// <summary>Flies from where it stands to a place, and turns and grows on the way.</summary>
public sealed class UIAnimationObject : Component
{
    (Vector3 Position, Vector3 Euler, Vector3 Scale) start;
    float passed;

    /// <summary>Seconds.</summary>
    [Setting] public float Time { get; set; } = 1;

    /// <summary>Where it flies to, in the world.</summary>
    [Setting] public Vector3 Position { get; set; }

    /// <summary>How it is turned there, in degrees.</summary>
    [Setting] public Vector3 Euler { get; set; }

    [Setting] public Vector3 Scale { get; set; } = Vector3.One;

    /// <summary>How far it has come at which part of its time.</summary>
    [Setting] public Curve MoveCurve { get; set; } = Curve.Linear;

    [Setting] public Curve RotationCurve { get; set; } = Curve.Linear;

    [Setting] public Curve ScaleCurve { get; set; } = Curve.Linear;

    /// <summary>It is on its way.</summary>
    public bool IsEnable { get; set; }

    public void StartAnimation()
    {
        start = (Transform.Position, Transform.WorldAngles, Transform.LocalScale);
        (passed, IsEnable) = (0, true);
    }

    protected override void OnFrame()
    {
        if (!IsEnable)
            return;
        passed += Global.DeltaTime;
        var progress = Time > 0 ? Math.Min(1, passed / Time) : 1;
        Transform.Position = Vector3.Lerp(start.Position, Position, MoveCurve.At(progress));
        Transform.WorldAngles = Vector3.Lerp(start.Euler, Euler, RotationCurve.At(progress));
        Transform.LocalScale = Vector3.Lerp(start.Scale, Scale, ScaleCurve.At(progress));
        IsEnable = progress < 1;
    }
}
