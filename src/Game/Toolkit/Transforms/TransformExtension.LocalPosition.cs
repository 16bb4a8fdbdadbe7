/*
 * Changes a Transform's position relative to its parent, in three axes, in the XY plane or along
 * one axis. Each method passes Property.LocalPosition to a general helper, and the argument types
 * choose between them: Vector3 goes to Set and Lerp, Vector2 to SetPlane and LerpPlane, and a
 * single number to SetAxis and LerpAxis. Interpolating methods without a from read the current
 * position as their start; those with one take the start from the caller. Nothing remembers
 * progress, so t comes from the caller at every call.
 */
using System.Numerics;

namespace Tavi.Framework;

/// <summary>The place within the parent.</summary>
public static partial class TransformExtension
{
    /// <summary>
    /// All three axes are replaced, so z = 0 does move the object in depth; leave z out to keep its
    /// depth.
    /// </summary>
    public static void SetLocalPosition(this Transform self, float x, float y, float z) =>
        Set(self, Property.LocalPosition, new Vector3(x, y, z));
    public static void SetLocalPosition(this Transform self, Vector3 value) => Set(self, Property.LocalPosition, value);
    /// <summary>
    /// Only X and Y are given, so (1, 2) on an object at (5, 6, 7) leads to (1, 2, 7).
    /// </summary>
    public static void SetLocalPosition(this Transform self, float x, float y) => SetPlane(self, Property.LocalPosition, new Vector2(x, y));
    public static void SetLocalPosition(this Transform self, Vector2 value) => SetPlane(self, Property.LocalPosition, value);
    public static void SetLocalPositionZ(this Transform self, float z) => SetAxis(self, Property.LocalPosition, 2, z);

    public static void AddLocalPosition(this Transform self, float x, float y, float z) =>
        Add(self, Property.LocalPosition, new Vector3(x, y, z));
    public static void AddLocalPosition(this Transform self, Vector3 amount) => Add(self, Property.LocalPosition, amount);
    /// <summary>
    /// The number must be finite: Vector3.UnitX * x multiplies the other axes by zero, and zero
    /// times infinity is NaN, which would reach Y and Z.
    /// </summary>
    public static void AddLocalPositionX(this Transform self, float x) => Add(self, Property.LocalPosition, Vector3.UnitX * x);
    public static void AddLocalPositionY(this Transform self, float y) => Add(self, Property.LocalPosition, Vector3.UnitY * y);
    public static void AddLocalPositionZ(this Transform self, float z) => Add(self, Property.LocalPosition, Vector3.UnitZ * z);

    /// <summary>
    /// Each call covers a share of the distance still left: from X 0 to 100 with t = 0.1 the object
    /// reaches 10, then 19. How fast it arrives therefore depends on how often this is called.
    /// </summary>
    public static void LerpLocalPosition(this Transform self, Vector3 to, float t) =>
        Lerp(self, Property.LocalPosition, Get(self, Property.LocalPosition), to, t);
    public static void LerpLocalPosition(this Transform self, Vector3 from, Vector3 to, float t) =>
        Lerp(self, Property.LocalPosition, from, to, t);
    /// <summary>
    /// Plane reduces the current position to two axes, to match the Vector2 goal that LerpPlane
    /// takes.
    /// </summary>
    public static void LerpLocalPosition(this Transform self, Vector2 to, float t) =>
        LerpPlane(self, Property.LocalPosition, Plane(Get(self, Property.LocalPosition)), to, t);
    /// <summary>
    /// A start and a goal of two axes carry no depth, so this suits flat movement of objects
    /// layered by Z.
    /// </summary>
    public static void LerpLocalPosition(this Transform self, Vector2 from, Vector2 to, float t) =>
        LerpPlane(self, Property.LocalPosition, from, to, t);
    public static void LerpLocalPositionX(this Transform self, float to, float t) =>
        LerpAxis(self, Property.LocalPosition, 0, Get(self, Property.LocalPosition).X, to, t);
    /// <summary>
    /// Three numbers mean from, to and t, two mean to and t; adding one in front therefore changes
    /// the start from the current X to a fixed one.
    /// </summary>
    public static void LerpLocalPositionX(this Transform self, float from, float to, float t) =>
        LerpAxis(self, Property.LocalPosition, 0, from, to, t);
    public static void LerpLocalPositionY(this Transform self, float to, float t) =>
        LerpAxis(self, Property.LocalPosition, 1, Get(self, Property.LocalPosition).Y, to, t);
    public static void LerpLocalPositionY(this Transform self, float from, float to, float t) =>
        LerpAxis(self, Property.LocalPosition, 1, from, to, t);
    public static void LerpLocalPositionZ(this Transform self, float to, float t) =>
        LerpAxis(self, Property.LocalPosition, 2, Get(self, Property.LocalPosition).Z, to, t);
    public static void LerpLocalPositionZ(this Transform self, float from, float to, float t) =>
        LerpAxis(self, Property.LocalPosition, 2, from, to, t);

    public static void SmoothStepLocalPosition(this Transform self, Vector3 to, float t) =>
        Lerp(self, Property.LocalPosition, Get(self, Property.LocalPosition), to, Smooth(t));
    public static void SmoothStepLocalPosition(this Transform self, Vector3 from, Vector3 to, float t) =>
        Lerp(self, Property.LocalPosition, from, to, Smooth(t));
    /// <summary>
    /// Same path as the Vector2 LerpLocalPosition, apart from t passing through Smooth on the way.
    /// </summary>
    public static void SmoothStepLocalPosition(this Transform self, Vector2 to, float t) =>
        LerpPlane(self, Property.LocalPosition, Plane(Get(self, Property.LocalPosition)), to, Smooth(t));
    public static void SmoothStepLocalPosition(this Transform self, Vector2 from, Vector2 to, float t) =>
        LerpPlane(self, Property.LocalPosition, from, to, Smooth(t));
    public static void SmoothStepLocalPositionX(this Transform self, float to, float t) =>
        LerpAxis(self, Property.LocalPosition, 0, Get(self, Property.LocalPosition).X, to, Smooth(t));
    public static void SmoothStepLocalPositionX(this Transform self, float from, float to, float t) =>
        LerpAxis(self, Property.LocalPosition, 0, from, to, Smooth(t));
    public static void SmoothStepLocalPositionY(this Transform self, float to, float t) =>
        LerpAxis(self, Property.LocalPosition, 1, Get(self, Property.LocalPosition).Y, to, Smooth(t));
    public static void SmoothStepLocalPositionY(this Transform self, float from, float to, float t) =>
        LerpAxis(self, Property.LocalPosition, 1, from, to, Smooth(t));
    public static void SmoothStepLocalPositionZ(this Transform self, float to, float t) =>
        LerpAxis(self, Property.LocalPosition, 2, Get(self, Property.LocalPosition).Z, to, Smooth(t));
    public static void SmoothStepLocalPositionZ(this Transform self, float from, float to, float t) =>
        LerpAxis(self, Property.LocalPosition, 2, from, to, Smooth(t));

    public static void ClampLocalPosition(this Transform self, Vector3 min, Vector3 max) => Clamp(self, Property.LocalPosition, min, max);
    /// <summary>
    /// Infinite limits let every finite Z through while the shared three-axis Clamp does the work.
    /// With min (0, 0) and max (4, 4), a position of (5, -3, 9) becomes (4, 0, 9).
    /// </summary>
    public static void ClampLocalPosition(this Transform self, Vector2 min, Vector2 max) =>
        Clamp(self, Property.LocalPosition, new Vector3(min, float.NegativeInfinity), new Vector3(max, float.PositiveInfinity));
    /// <summary>
    /// The limits are in the parent's space, so they move, turn and grow along with the parent.
    /// </summary>
    public static void ClampLocalPositionX(this Transform self, float min, float max) =>
        ClampAxis(self, Property.LocalPosition, 0, min, max);
    public static void ClampLocalPositionY(this Transform self, float min, float max) =>
        ClampAxis(self, Property.LocalPosition, 1, min, max);
    public static void ClampLocalPositionZ(this Transform self, float min, float max) =>
        ClampAxis(self, Property.LocalPosition, 2, min, max);
}
