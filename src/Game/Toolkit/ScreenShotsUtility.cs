using System.Numerics;

namespace Tavi.Toolkit;

/// <summary>Makes one picture out of a part of what a camera sees, so that it need not be drawn piece by piece any more.</summary>
public static class ScreenShotsUtility
{
    /// <summary>Draws a single render layer over a clear ground. The texture is as large as the screen and belongs to the caller.</summary>
    /// <param name="action">May change the camera that takes the picture.</param>
    public static RenderTexture CreateScreenShots(Camera camera, int layer, Action<Camera>? action = null)
    {
        var taker = new SceneObject("TempCameraObject").Add<Camera>();
        taker.CopyFrom(camera);
        // By itself it shows nothing: it draws once, below.
        taker.Enabled = false;
        var picture = new RenderTexture("ScreenShot", taker.World.Screen.Width, taker.World.Screen.Height);
        (taker.Target, taker.Clears, taker.Background, taker.Layers) = (picture, true, default, 1u << (layer & 31));
        action?.Invoke(taker);
        taker.DrawNow();
        taker.Object.Destroy();
        return picture;
    }

    /// <summary>Lets a sprite cover all that a camera sees.</summary>
    public static void FitTextureToScreen(SpriteRenderer renderer, Camera camera)
    {
        if (renderer.Sprite is { WorldSize: var size })
            renderer.Transform.LocalScale = new Vector3(camera.ViewSize / size, 1);
    }
}
