using System.Numerics;

namespace Tavi.Presentation;

/// <summary>
/// Lets a thing stand on the ground of a picture that fills the window: in a high window it is lower and larger, and still in sight.
/// </summary>
public sealed class GroundView : Component
{
    const float Sinks = 0.85f;

    (Vector3 Place, Vector3 Scale)? own;
    float view = Camera.UsualHeight;

    /// <summary>How far it grows; 1 for what needs the whole width already.</summary>
    [Setting] public float Largest { get; set; } = 1.35f;

    protected override void OnLateFrame()
    {
        if (Camera.Main is not { } camera || camera.ViewSize.Y == view)
            return;
        view = camera.ViewSize.Y;
        var (place, scale) = own ??= (Transform.LocalPosition, Transform.LocalScale);
        var growth = MathF.Max(1, view / Camera.UsualHeight);
        Transform.LocalPosition = place with { Y = place.Y * (1 + (growth - 1) * Sinks) };
        Transform.LocalScale = scale * MathF.Min(growth, Largest);
    }
}
