using System.Numerics;

namespace Tavi.Engine;

/// <summary>
/// Looks at the world along z and draws what its render layers hold, into the window or a texture. A lower depth draws first.
/// </summary>
public sealed class Camera : Component
{
    /// <summary>The tag of the camera that <see cref="Main"/> finds.</summary>
    public const string MainTag = "MainCamera";

    /// <summary>What it sees in a window of 16 : 9, in world units.</summary>
    public const float UsualWidth = 19.2f, UsualHeight = 10.8f;

    /// <summary>Half the visible height in world units.</summary>
    [Setting] public float HalfHeight { get; set; } = UsualHeight / 2;

    /// <summary>How much larger it shows the world than its half height says. Canvases keep their size in the picture.</summary>
    [Setting] public float Zoom { get; set; } = 1;

    [Setting] public float Depth { get; set; }

    /// <summary>What the picture begins with.</summary>
    [Setting] public Color Background { get; set; } = Color.Black;

    /// <summary>Whether the picture begins with the background; otherwise it goes on top of the cameras before.</summary>
    [Setting] public bool Clears { get; set; } = true;

    /// <summary>A bit for each render layer that it sees.</summary>
    [Setting] public uint Layers { get; set; } = uint.MaxValue;

    /// <summary>Where the picture goes; none for the window.</summary>
    public RenderTexture? Target { get; set; }

    /// <summary>The oldest running camera that carries the main camera's tag.</summary>
    public static Camera? Main
    {
        get
        {
            foreach (var camera in World.Current.RunningCameras)
                if (camera.Object.Tag == MainTag)
                    return camera;
            return null;
        }
    }

    /// <summary>Size of the picture in pixels.</summary>
    public Vector2 PixelSize => Target is { } target ? new Vector2(target.Width, target.Height) : World.Screen.Size;

    /// <summary>Size of what it sees in world units.</summary>
    public Vector2 ViewSize => PlainViewSize / Zoom;

    /// <summary>The same without the zoom.</summary>
    public Vector2 PlainViewSize => new(2 * HalfHeight * PixelSize.X / PixelSize.Y, 2 * HalfHeight);

    /// <summary>From the world to the picture, -1 to 1 in both directions, y up.</summary>
    public Matrix4x4 View
    {
        get
        {
            var size = ViewSize;
            var place = Matrix4x4.CreateFromQuaternion(Transform.Rotation);
            place.Translation = Transform.Position;
            Matrix4x4.Invert(place, out var toCamera);
            // Depth plays no part: the order is settled before anything is drawn.
            return toCamera * Matrix4x4.CreateScale(2 / size.X, 2 / size.Y, 0);
        }
    }

    /// <summary>The place in the picture, each from 0 to 1, from the bottom left.</summary>
    public Vector2 WorldToViewport(Vector3 world)
    {
        var seen = Vector3.Transform(world, View);
        return new Vector2(seen.X + 1, seen.Y + 1) / 2;
    }

    /// <summary>The place in the picture in pixels, from the bottom left.</summary>
    public Vector2 WorldToScreen(Vector3 world) => WorldToViewport(world) * PixelSize;

    public Vector3 ViewportToWorld(Vector2 viewport)
    {
        var offset = (viewport - new Vector2(0.5f)) * ViewSize;
        var world = Transform.Position + Vector3.Transform(new Vector3(offset, 0), Transform.Rotation);
        return world with { Z = 0 };
    }

    /// <summary>The point of the world, at depth 0, under a pixel of the picture.</summary>
    public Vector3 ScreenToWorld(Vector2 pixel) => ViewportToWorld(pixel / PixelSize);

    /// <summary>Draws what it sees now into its target, also when it is switched off. Without a window nothing happens.</summary>
    public void DrawNow() => Object.World?.View?.Draw(this);

    /// <summary>Takes over another camera's place and all that is set on it.</summary>
    public void CopyFrom(Camera other)
    {
        SettingTable.Of(typeof(Camera)).Copy(other, this);
        Transform.Position = other.Transform.Position;
        Transform.Rotation = other.Transform.Rotation;
        Target = other.Target;
    }

    internal override void Join() => World.RunningCameras.Add(this);

    internal override void Leave() => World.RunningCameras.Remove(this);
}
