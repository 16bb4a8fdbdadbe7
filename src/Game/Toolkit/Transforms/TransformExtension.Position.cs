/*
 * Changes a Transform's position in the world, in three axes, in the XY plane or along one axis.
 * Each method passes Property.Position to a general helper such as Set, SetPlane, LerpAxis or
 * Clamp, so values here include the effect of the parents. An object under an unturned, unscaled
 * parent at (10, 0, 0) that is set to (12, 0, 0) has a local position of (2, 0, 0). Interpolating
 * methods read the current world position unless the caller gives a from, and t comes anew with
 * each call.
 */
using System.Numerics;

namespace Tavi.Framework;

/// <summary>The place in the world.</summary>
public static partial class TransformExtension
{
    public static void SetPosition(this Transform self, float x, float y, float z) => Set(self, Property.Position, new Vector3(x, y, z));
    public static void SetPosition(this Transform self, Vector3 value) => Set(self, Property.Position, value);
    /// <summary>
    /// Gives no depth and goes through SetPlane, so the layer of a flat object along Z is not part
    /// of the change.
    /// </summary>
    public static void SetPosition(this Transform self, float x, float y) => SetPlane(self, Property.Position, new Vector2(x, y));
    public static void SetPosition(this Transform self, Vector2 value) => SetPlane(self, Property.Position, value);
    /// <summary>
    /// The axis number 1 stands for Y; the helpers count from 0, in the order X, Y, Z.
    /// </summary>
    public static void SetPositionY(this Transform self, float y) => SetAxis(self, Property.Position, 1, y);
    public static void SetPositionZ(this Transform self, float z) => SetAxis(self, Property.Position, 2, z);

    /// <summary>
    /// The amounts run along the world's axes, not the object's own, so a turned object still moves
    /// straight along world X for a change in x.
    /// </summary>
    public static void AddPosition(this Transform self, float x, float y, float z) => Add(self, Property.Position, new Vector3(x, y, z));
    public static void AddPosition(this Transform self, Vector3 amount) => Add(self, Property.Position, amount);
    public static void AddPositionX(this Transform self, float x) => Add(self, Property.Position, Vector3.UnitX * x);
    public static void AddPositionY(this Transform self, float y) => Add(self, Property.Position, Vector3.UnitY * y);
    public static void AddPositionZ(this Transform self, float z) => Add(self, Property.Position, Vector3.UnitZ * z);

    /// <summary>
    /// The world position is read at each call, so a goal that moves can be followed by calling
    /// this with its newest place. A fixed t covers that share of the remaining distance each time.
    /// </summary>
    public static void LerpPosition(this Transform self, Vector3 to, float t) =>
        Lerp(self, Property.Position, Get(self, Property.Position), to, t);
    /// <summary>
    /// With both ends given, the object's present place plays no part: from X 10 to 30 with t = 0.5
    /// gives 20 wherever it stood.
    /// </summary>
    public static void LerpPosition(this Transform self, Vector3 from, Vector3 to, float t) => Lerp(self, Property.Position, from, to, t);
    /// <summary>
    /// The current position is cut down to X and Y by Plane before it serves as the start, since
    /// LerpPlane works with Vector2 on both ends.
    /// </summary>
    public static void LerpPosition(this Transform self, Vector2 to, float t) =>
        LerpPlane(self, Property.Position, Plane(Get(self, Property.Position)), to, t);
    public static void LerpPosition(this Transform self, Vector2 from, Vector2 to, float t) =>
        LerpPlane(self, Property.Position, from, to, t);
    public static void LerpPositionX(this Transform self, float to, float t) =>
        LerpAxis(self, Property.Position, 0, Get(self, Property.Position).X, to, t);
    public static void LerpPositionX(this Transform self, float from, float to, float t) =>
        LerpAxis(self, Property.Position, 0, from, to, t);
    public static void LerpPositionY(this Transform self, float to, float t) =>
        LerpAxis(self, Property.Position, 1, Get(self, Property.Position).Y, to, t);
    public static void LerpPositionY(this Transform self, float from, float to, float t) =>
        LerpAxis(self, Property.Position, 1, from, to, t);
    public static void LerpPositionZ(this Transform self, float to, float t) =>
        LerpAxis(self, Property.Position, 2, Get(self, Property.Position).Z, to, t);
    public static void LerpPositionZ(this Transform self, float from, float to, float t) =>
        LerpAxis(self, Property.Position, 2, from, to, t);

    /// <summary>
    /// As t grows from call to call, the start moves too, because it is the current position. For
    /// one eased run from rest to rest, remember the start and use the form with a from.
    /// </summary>
    public static void SmoothStepPosition(this Transform self, Vector3 to, float t) =>
        Lerp(self, Property.Position, Get(self, Property.Position), to, Smooth(t));
    public static void SmoothStepPosition(this Transform self, Vector3 from, Vector3 to, float t) =>
        Lerp(self, Property.Position, from, to, Smooth(t));
    public static void SmoothStepPosition(this Transform self, Vector2 to, float t) =>
        LerpPlane(self, Property.Position, Plane(Get(self, Property.Position)), to, Smooth(t));
    public static void SmoothStepPosition(this Transform self, Vector2 from, Vector2 to, float t) =>
        LerpPlane(self, Property.Position, from, to, Smooth(t));
    /// <summary>
    /// Only the X of the current position is read, and only axis 0 is handed on for writing.
    /// </summary>
    public static void SmoothStepPositionX(this Transform self, float to, float t) =>
        LerpAxis(self, Property.Position, 0, Get(self, Property.Position).X, to, Smooth(t));
    public static void SmoothStepPositionX(this Transform self, float from, float to, float t) =>
        LerpAxis(self, Property.Position, 0, from, to, Smooth(t));
    public static void SmoothStepPositionY(this Transform self, float to, float t) =>
        LerpAxis(self, Property.Position, 1, Get(self, Property.Position).Y, to, Smooth(t));
    public static void SmoothStepPositionY(this Transform self, float from, float to, float t) =>
        LerpAxis(self, Property.Position, 1, from, to, Smooth(t));
    public static void SmoothStepPositionZ(this Transform self, float to, float t) =>
        LerpAxis(self, Property.Position, 2, Get(self, Property.Position).Z, to, Smooth(t));
    public static void SmoothStepPositionZ(this Transform self, float from, float to, float t) =>
        LerpAxis(self, Property.Position, 2, from, to, Smooth(t));

    public static void ClampPosition(this Transform self, Vector3 min, Vector3 max) => Clamp(self, Property.Position, min, max);
    /// <summary>
    /// Widens the two-axis limits to three, with minus and plus infinity for Z, so that no finite
    /// depth is cut. This suits keeping an object inside a flat field.
    /// </summary>
    public static void ClampPosition(this Transform self, Vector2 min, Vector2 max) =>
        Clamp(self, Property.Position, new Vector3(min, float.NegativeInfinity), new Vector3(max, float.PositiveInfinity));
    /// <summary>
    /// Limits the world X, so an object can be held back here although its local X has not changed,
    /// when its parent has moved.
    /// </summary>
    public static void ClampPositionX(this Transform self, float min, float max) => ClampAxis(self, Property.Position, 0, min, max);
    public static void ClampPositionY(this Transform self, float min, float max) => ClampAxis(self, Property.Position, 1, min, max);
    public static void ClampPositionZ(this Transform self, float min, float max) => ClampAxis(self, Property.Position, 2, min, max);
}
