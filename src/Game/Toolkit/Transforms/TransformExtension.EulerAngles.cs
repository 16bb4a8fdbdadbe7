/*
 * Changes a Transform's world rotation through its Euler angles, whole or one axis at a time. Each
 * method passes Property.EulerAngles to a general helper such as Set, Add, LerpAxis or Clamp, and
 * so tells it which value to work on. Axes are numbered 0 for X, 1 for Y and 2 for Z.
 * Interpolating methods without a from start at the current angle. No progress is kept between
 * calls, so a caller that animates must supply t itself.
 */
using System.Numerics;

namespace Tavi.Framework;

/// <summary>The turn in the world.</summary>
public static partial class TransformExtension
{
    public static void SetEulerAngles(this Transform self, float x, float y, float z) =>
        Set(self, Property.EulerAngles, new Vector3(x, y, z));
    public static void SetEulerAngles(this Transform self, Vector3 value) => Set(self, Property.EulerAngles, value);
    public static void SetEulerAnglesX(this Transform self, float x) => SetAxis(self, Property.EulerAngles, 0, x);
    public static void SetEulerAnglesY(this Transform self, float y) => SetAxis(self, Property.EulerAngles, 1, y);

    public static void AddEulerAngles(this Transform self, float x, float y, float z) =>
        Add(self, Property.EulerAngles, new Vector3(x, y, z));
    public static void AddEulerAngles(this Transform self, Vector3 amount) => Add(self, Property.EulerAngles, amount);
    /// <summary>
    /// Vector3.UnitX * x is (x, 0, 0), so with x = 15 the amount is (15, 0, 0) and the other two
    /// axes get zero added.
    /// </summary>
    public static void AddEulerAnglesX(this Transform self, float x) => Add(self, Property.EulerAngles, Vector3.UnitX * x);
    public static void AddEulerAnglesY(this Transform self, float y) => Add(self, Property.EulerAngles, Vector3.UnitY * y);
    public static void AddEulerAnglesZ(this Transform self, float z) => Add(self, Property.EulerAngles, Vector3.UnitZ * z);

    /// <summary>
    /// Reads the present X at each call, so repeated calls with the same t close in step by step:
    /// from 0 towards 80 with t = 0.5 gives 40, then 60.
    /// </summary>
    public static void LerpEulerAnglesX(this Transform self, float to, float t) =>
        LerpAngle(self, Property.EulerAngles, 0, Get(self, Property.EulerAngles).X, to, t);
    /// <summary>
    /// With the start given, the new X depends on the arguments and no longer on where the object
    /// has turned meanwhile.
    /// </summary>
    public static void LerpEulerAnglesX(this Transform self, float from, float to, float t) =>
        LerpAngle(self, Property.EulerAngles, 0, from, to, t);
    public static void LerpEulerAnglesY(this Transform self, float to, float t) =>
        LerpAngle(self, Property.EulerAngles, 1, Get(self, Property.EulerAngles).Y, to, t);
    public static void LerpEulerAnglesY(this Transform self, float from, float to, float t) =>
        LerpAngle(self, Property.EulerAngles, 1, from, to, t);
    public static void LerpEulerAnglesZ(this Transform self, float to, float t) =>
        LerpAngle(self, Property.EulerAngles, 2, Get(self, Property.EulerAngles).Z, to, t);
    public static void LerpEulerAnglesZ(this Transform self, float from, float to, float t) =>
        LerpAngle(self, Property.EulerAngles, 2, from, to, t);

    /// <summary>
    /// Smooth reshapes t before the interpolation, so pass plain progress; a t that is already
    /// eased would be eased twice.
    /// </summary>
    public static void SmoothStepEulerAngles(this Transform self, Vector3 to, float t) =>
        Lerp(self, Property.EulerAngles, Get(self, Property.EulerAngles), to, Smooth(t));
    public static void SmoothStepEulerAngles(this Transform self, Vector3 from, Vector3 to, float t) =>
        Lerp(self, Property.EulerAngles, from, to, Smooth(t));
    /// <summary>
    /// Goes through LerpAxis, whereas LerpEulerAnglesX goes through LerpAngle, so the two differ in
    /// more than the easing of t.
    /// </summary>
    public static void SmoothStepEulerAnglesX(this Transform self, float to, float t) =>
        LerpAxis(self, Property.EulerAngles, 0, Get(self, Property.EulerAngles).X, to, Smooth(t));
    public static void SmoothStepEulerAnglesX(this Transform self, float from, float to, float t) =>
        LerpAxis(self, Property.EulerAngles, 0, from, to, Smooth(t));
    public static void SmoothStepEulerAnglesY(this Transform self, float to, float t) =>
        LerpAxis(self, Property.EulerAngles, 1, Get(self, Property.EulerAngles).Y, to, Smooth(t));
    public static void SmoothStepEulerAnglesY(this Transform self, float from, float to, float t) =>
        LerpAxis(self, Property.EulerAngles, 1, from, to, Smooth(t));
    public static void SmoothStepEulerAnglesZ(this Transform self, float to, float t) =>
        LerpAxis(self, Property.EulerAngles, 2, Get(self, Property.EulerAngles).Z, to, Smooth(t));
    public static void SmoothStepEulerAnglesZ(this Transform self, float from, float to, float t) =>
        LerpAxis(self, Property.EulerAngles, 2, from, to, Smooth(t));

    public static void ClampEulerAngles(this Transform self, Vector3 min, Vector3 max) => Clamp(self, Property.EulerAngles, min, max);
    /// <summary>
    /// The limits apply to the world angle, so a turn of the parent counts towards them.
    /// </summary>
    public static void ClampEulerAnglesX(this Transform self, float min, float max) => ClampAxis(self, Property.EulerAngles, 0, min, max);
    public static void ClampEulerAnglesY(this Transform self, float min, float max) => ClampAxis(self, Property.EulerAngles, 1, min, max);
    public static void ClampEulerAnglesZ(this Transform self, float min, float max) => ClampAxis(self, Property.EulerAngles, 2, min, max);
}
