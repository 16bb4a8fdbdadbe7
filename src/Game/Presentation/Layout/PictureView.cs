using System.Numerics;

namespace Tavi.Presentation;

/// <summary>
/// Lets a thing belong to a picture that fills the window, as a lamp to its wall: it moves and grows with it. Near the picture's edges it
/// can be out of sight where the window is narrow.
/// </summary>
public sealed class PictureView : Component
{
    (Vector3 Place, Vector3 Scale)? own;
    Vector2 view;

    protected override void OnLateFrame()
    {
        if (Camera.Main is not { } camera || camera.ViewSize == view)
            return;
        view = camera.ViewSize;
        var (place, size) = own ??= (Transform.LocalPosition, Transform.LocalScale);
        var (scale, rise) = CoverView.Fit(view);
        Transform.LocalPosition = place * new Vector3(scale, scale, 1) + new Vector3(0, rise, 0);
        Transform.LocalScale = size * new Vector3(scale, scale, 1);
    }
}
