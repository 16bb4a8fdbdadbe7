using System.Numerics;

namespace Tavi.Presentation;

/// <summary>Questions about the touch, asked from frame to frame.</summary>
public static class InputManager
{
    static Input Input => World.Current.Input;

    public static bool GetInputDown() => Input.Phase == TouchPhase.Began;

    public static bool GetInputUp() => Input.Phase == TouchPhase.Ended;

    public static bool GetInput() => Input.IsHeld;

    /// <summary>In pixels of the screen; zero without a touch.</summary>
    public static Vector3 GetCursorPos() => Input.Phase == TouchPhase.None ? Vector3.Zero : new Vector3(Input.Position, 0);

    /// <summary>Everything with a collider under the touch.</summary>
    public static List<SceneObject> GetCursorOnObject()
    {
        var found = new List<Collider>();
        if (Camera.Main is { } camera && Input.Phase != TouchPhase.None)
            World.Current.FindColliders(camera.ScreenToWorld(Input.Position), found);
        return found.ConvertAll(static collider => collider.Object);
    }

    /// <summary>Everything in canvases under the touch that takes touches, the nearest first.</summary>
    public static List<SceneObject> GetCursorOnScreenObject()
    {
        var found = new List<Graphic>();
        if (Input.Phase != TouchPhase.None)
            World.Current.Pointer.FindAll(Input.Position, found);
        return found.ConvertAll(static graphic => graphic.Object);
    }
}
