/*
 * Changes a Transform's rotation relative to its parent, through Euler angles. Each method passes
 * Property.LocalEulerAngles to a general helper, with the axis as 0, 1 or 2 where only one is
 * meant. Set and Add write at once, Lerp and SmoothStep move towards a goal by the share t, and
 * Clamp holds the angles within limits. A turn of the parent does not alter these values, which
 * makes them the ones to use for a joint or a part that turns on its carrier.
 */
using System.Numerics;

namespace Tavi.Framework;

/// <summary>The turn within the parent.</summary>
public static partial class TransformExtension
{
    public static void SetLocalEulerAngles(this Transform self, float x, float y, float z) =>
        Set(self, Property.LocalEulerAngles, new Vector3(x, y, z));
    /// <summary>
    /// Replaces all three angles together; to keep two of them, use a single-axis method.
    /// </summary>
    public static void SetLocalEulerAngles(this Transform self, Vector3 value) => Set(self, Property.LocalEulerAngles, value);
    public static void SetLocalEulerAnglesX(this Transform self, float x) => SetAxis(self, Property.LocalEulerAngles, 0, x);

    /// <summary>
    /// Takes amounts, not goals: a local X of 30 with x = 10 becomes 40, and a zero leaves its axis
    /// alone.
    /// </summary>
    public static void AddLocalEulerAngles(this Transform self, float x, float y, float z) =>
        Add(self, Property.LocalEulerAngles, new Vector3(x, y, z));
    public static void AddLocalEulerAngles(this Transform self, Vector3 amount) => Add(self, Property.LocalEulerAngles, amount);
    public static void AddLocalEulerAnglesX(this Transform self, float x) => Add(self, Property.LocalEulerAngles, Vector3.UnitX * x);
    public static void AddLocalEulerAnglesY(this Transform self, float y) => Add(self, Property.LocalEulerAngles, Vector3.UnitY * y);
    public static void AddLocalEulerAnglesZ(this Transform self, float z) => Add(self, Property.LocalEulerAngles, Vector3.UnitZ * z);

    /// <summary>
    /// The property is named twice, once for the start that is read and once for the value that is
    /// written. Both must agree, or the turn would start from an angle in the wrong space.
    /// </summary>
    public static void LerpLocalEulerAnglesX(this Transform self, float to, float t) =>
        LerpAngle(self, Property.LocalEulerAngles, 0, Get(self, Property.LocalEulerAngles).X, to, t);
    /// <summary>
    /// Suited to an animation with a remembered start: from 20 to 60 with t = 0.25 gives 30,
    /// however often it is repeated.
    /// </summary>
    public static void LerpLocalEulerAnglesX(this Transform self, float from, float to, float t) =>
        LerpAngle(self, Property.LocalEulerAngles, 0, from, to, t);
    public static void LerpLocalEulerAnglesY(this Transform self, float to, float t) =>
        LerpAngle(self, Property.LocalEulerAngles, 1, Get(self, Property.LocalEulerAngles).Y, to, t);
    public static void LerpLocalEulerAnglesY(this Transform self, float from, float to, float t) =>
        LerpAngle(self, Property.LocalEulerAngles, 1, from, to, t);
    public static void LerpLocalEulerAnglesZ(this Transform self, float to, float t) =>
        LerpAngle(self, Property.LocalEulerAngles, 2, Get(self, Property.LocalEulerAngles).Z, to, t);
    public static void LerpLocalEulerAnglesZ(this Transform self, float from, float to, float t) =>
        LerpAngle(self, Property.LocalEulerAngles, 2, from, to, t);

    /// <summary>
    /// The start is the present rotation, so calling this each frame with a growing t does not
    /// trace one smooth curve; the form with a from does.
    /// </summary>
    public static void SmoothStepLocalEulerAngles(this Transform self, Vector3 to, float t) =>
        Lerp(self, Property.LocalEulerAngles, Get(self, Property.LocalEulerAngles), to, Smooth(t));
    public static void SmoothStepLocalEulerAngles(this Transform self, Vector3 from, Vector3 to, float t) =>
        Lerp(self, Property.LocalEulerAngles, from, to, Smooth(t));
    /// <summary>
    /// The axis number and the component read must match, here 0 and X; a mismatch would start one
    /// axis from another's angle.
    /// </summary>
    public static void SmoothStepLocalEulerAnglesX(this Transform self, float to, float t) =>
        LerpAxis(self, Property.LocalEulerAngles, 0, Get(self, Property.LocalEulerAngles).X, to, Smooth(t));
    public static void SmoothStepLocalEulerAnglesX(this Transform self, float from, float to, float t) =>
        LerpAxis(self, Property.LocalEulerAngles, 0, from, to, Smooth(t));
    public static void SmoothStepLocalEulerAnglesY(this Transform self, float to, float t) =>
        LerpAxis(self, Property.LocalEulerAngles, 1, Get(self, Property.LocalEulerAngles).Y, to, Smooth(t));
    public static void SmoothStepLocalEulerAnglesY(this Transform self, float from, float to, float t) =>
        LerpAxis(self, Property.LocalEulerAngles, 1, from, to, Smooth(t));
    public static void SmoothStepLocalEulerAnglesZ(this Transform self, float to, float t) =>
        LerpAxis(self, Property.LocalEulerAngles, 2, Get(self, Property.LocalEulerAngles).Z, to, Smooth(t));
    public static void SmoothStepLocalEulerAnglesZ(this Transform self, float from, float to, float t) =>
        LerpAxis(self, Property.LocalEulerAngles, 2, from, to, Smooth(t));

    public static void ClampLocalEulerAngles(this Transform self, Vector3 min, Vector3 max) =>
        Clamp(self, Property.LocalEulerAngles, min, max);
    /// <summary>
    /// Checks the angle only at the moment of the call, so it belongs after the code that turns the
    /// object.
    /// </summary>
    public static void ClampLocalEulerAnglesX(this Transform self, float min, float max) =>
        ClampAxis(self, Property.LocalEulerAngles, 0, min, max);
    public static void ClampLocalEulerAnglesY(this Transform self, float min, float max) =>
        ClampAxis(self, Property.LocalEulerAngles, 1, min, max);
    public static void ClampLocalEulerAnglesZ(this Transform self, float min, float max) =>
        ClampAxis(self, Property.LocalEulerAngles, 2, min, max);
}
