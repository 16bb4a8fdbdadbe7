/*
 * Translates the current world's input into its own Phase and positions; nothing is stored, so
 * each call reads the input afresh.
 */
using System.Numerics;
using Tavi.Framework;

namespace Tavi.Toolkit;

/// <summary>The phase and the place of the touch.</summary>
public sealed class TouchManager : Singleton<TouchManager>
{
    public enum Phase
    {
        Begin = 0, Moved = 1, Stationary = 2, Ended = 3, Canceled = 4, None = 99
    }

    public Phase GetPhase() => World.Current.Input.Phase switch
    {
        TouchPhase.Began => Phase.Begin,
        TouchPhase.Moved => Phase.Moved,
        TouchPhase.Stationary => Phase.Stationary,
        TouchPhase.Ended => Phase.Ended,
        TouchPhase.Canceled => Phase.Canceled,
        _ => Phase.None
    };

    /// <summary>In pixels of the screen; zero without a touch.</summary>
    public Vector3 GetPosition() => GetPhase() == Phase.None ? Vector3.Zero : new Vector3(World.Current.Input.Position, 0);

    /// <summary>
    /// Without a touch GetPosition gives zero, so this returns the world point under screen
    /// position (0, 0), not a zero vector; ask GetPhase first.
    /// </summary>
    public Vector3 GetWorldPosition(Camera camera) => camera.ScreenToWorld(new Vector2(GetPosition().X, GetPosition().Y));
}
