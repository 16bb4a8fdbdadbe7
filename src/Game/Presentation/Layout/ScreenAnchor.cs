/*
 * Places its object once for each version of the screen: the safe area's corners are turned from
 * pixels into world positions, and Choose picks one coordinate for each axis. A camera that moves
 * while the version stays the same is not followed.
 */
using System.Numerics;

namespace Tavi.Presentation;

/// <summary>Keeps an object of the world at an edge or a corner of the part of the screen that nothing covers.</summary>
public sealed class ScreenAnchor : Component
{
    int screenVersion = -1;

    [Flags]
    public enum AnkerType
    {
        Center = 0, Left = 1, Right = 2, Bottom = 4, Top = 8, LeftTop = Left | Top,
        RightTop = Right | Top, LeftBottom = Left | Bottom, RightBottom = Right | Bottom
    }

    [Setting] public AnkerType ankerType { get; set; }

    protected override void OnLateFrame()
    {
        // Without a camera the version is not noted, so the next frame tries again.
        if (screenVersion == World.Screen.Version || Camera.Main is not { } camera)
            return;
        screenVersion = World.Screen.Version;
        var safe = World.Screen.SafeArea;
        var (low, high) = (camera.ScreenToWorld(new Vector2(safe.X, safe.Y)),
            camera.ScreenToWorld(new Vector2(safe.X + safe.Width, safe.Y + safe.Height)));
        Transform.Position = new Vector3(
            Choose(AnkerType.Left, low.X, AnkerType.Right, high.X), Choose(AnkerType.Top, high.Y, AnkerType.Bottom, low.Y), 0);
    }

    /// <summary>
    /// The first flag wins if both are set, and neither gives 0: Left alone stands at the left edge
    /// with Y at 0.
    /// </summary>
    float Choose(AnkerType first, float at, AnkerType second, float other) =>
        ankerType.HasFlag(first) ? at : ankerType.HasFlag(second) ? other : 0;
}
