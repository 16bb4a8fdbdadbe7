/*
 * Changes a Transform's scale relative to its parent, whole or one axis at a time. Each method
 * passes Property.LocalScale to a general helper, with 0, 1 or 2 for a single axis. Add sums
 * amounts and does not multiply, so a neutral change is 0 and not 1. Lerp and SmoothStep take the
 * current scale as their start unless the caller gives a from, and SmoothStep also sends t through
 * Smooth.
 */
using System.Numerics;

namespace Tavi.Framework;

/// <summary>The size within the parent.</summary>
public static partial class TransformExtension
{
    /// <summary>
    /// Each axis has its own factor, so equal growth needs the same number three times; unequal
    /// ones stretch the object.
    /// </summary>
    public static void SetLocalScale(this Transform self, float x, float y, float z) =>
        Set(self, Property.LocalScale, new Vector3(x, y, z));
    public static void SetLocalScale(this Transform self, Vector3 value) => Set(self, Property.LocalScale, value);
    public static void SetLocalScaleZ(this Transform self, float z) => SetAxis(self, Property.LocalScale, 2, z);

    /// <summary>
    /// A scale of (2, 2, 2) with amounts of 0.5 becomes (2.5, 2.5, 2.5), not (3, 3, 3); for growth
    /// by a factor, multiply first and use Set.
    /// </summary>
    public static void AddLocalScale(this Transform self, float x, float y, float z) =>
        Add(self, Property.LocalScale, new Vector3(x, y, z));
    public static void AddLocalScale(this Transform self, Vector3 amount) => Add(self, Property.LocalScale, amount);
    /// <summary>
    /// The amount is (x, 0, 0), so Y and Z keep their size and the object is stretched along its
    /// own X.
    /// </summary>
    public static void AddLocalScaleX(this Transform self, float x) => Add(self, Property.LocalScale, Vector3.UnitX * x);
    public static void AddLocalScaleY(this Transform self, float y) => Add(self, Property.LocalScale, Vector3.UnitY * y);
    public static void AddLocalScaleZ(this Transform self, float z) => Add(self, Property.LocalScale, Vector3.UnitZ * z);

    /// <summary>
    /// Starts from the scale of the moment, so a constant t shrinks the remaining difference with
    /// each call: from 1 towards 3 with t = 0.5 gives 2, then 2.5.
    /// </summary>
    public static void LerpLocalScale(this Transform self, Vector3 to, float t) =>
        Lerp(self, Property.LocalScale, Get(self, Property.LocalScale), to, t);
    public static void LerpLocalScale(this Transform self, Vector3 from, Vector3 to, float t) =>
        Lerp(self, Property.LocalScale, from, to, t);
    /// <summary>
    /// Reads and writes the same axis, 0 and X; change both together when copying this for another
    /// axis.
    /// </summary>
    public static void LerpLocalScaleX(this Transform self, float to, float t) =>
        LerpAxis(self, Property.LocalScale, 0, Get(self, Property.LocalScale).X, to, t);
    public static void LerpLocalScaleX(this Transform self, float from, float to, float t) =>
        LerpAxis(self, Property.LocalScale, 0, from, to, t);
    public static void LerpLocalScaleY(this Transform self, float to, float t) =>
        LerpAxis(self, Property.LocalScale, 1, Get(self, Property.LocalScale).Y, to, t);
    public static void LerpLocalScaleY(this Transform self, float from, float to, float t) =>
        LerpAxis(self, Property.LocalScale, 1, from, to, t);
    public static void LerpLocalScaleZ(this Transform self, float to, float t) =>
        LerpAxis(self, Property.LocalScale, 2, Get(self, Property.LocalScale).Z, to, t);
    public static void LerpLocalScaleZ(this Transform self, float from, float to, float t) =>
        LerpAxis(self, Property.LocalScale, 2, from, to, t);

    public static void SmoothStepLocalScale(this Transform self, Vector3 to, float t) =>
        Lerp(self, Property.LocalScale, Get(self, Property.LocalScale), to, Smooth(t));
    public static void SmoothStepLocalScale(this Transform self, Vector3 from, Vector3 to, float t) =>
        Lerp(self, Property.LocalScale, from, to, Smooth(t));
    /// <summary>
    /// For flat objects: Plane takes X and Y of the current scale, and the goal names no depth.
    /// </summary>
    public static void SmoothStepLocalScale(this Transform self, Vector2 to, float t) =>
        LerpPlane(self, Property.LocalScale, Plane(Get(self, Property.LocalScale)), to, Smooth(t));
    /// <summary>
    /// A Vector2 pair is not turned into Vector3 by the compiler, so the argument types alone
    /// decide that this plane form runs.
    /// </summary>
    public static void SmoothStepLocalScale(this Transform self, Vector2 from, Vector2 to, float t) =>
        LerpPlane(self, Property.LocalScale, from, to, Smooth(t));
    public static void SmoothStepLocalScaleX(this Transform self, float to, float t) =>
        LerpAxis(self, Property.LocalScale, 0, Get(self, Property.LocalScale).X, to, Smooth(t));
    public static void SmoothStepLocalScaleX(this Transform self, float from, float to, float t) =>
        LerpAxis(self, Property.LocalScale, 0, from, to, Smooth(t));
    public static void SmoothStepLocalScaleY(this Transform self, float to, float t) =>
        LerpAxis(self, Property.LocalScale, 1, Get(self, Property.LocalScale).Y, to, Smooth(t));
    public static void SmoothStepLocalScaleY(this Transform self, float from, float to, float t) =>
        LerpAxis(self, Property.LocalScale, 1, from, to, Smooth(t));
    public static void SmoothStepLocalScaleZ(this Transform self, float to, float t) =>
        LerpAxis(self, Property.LocalScale, 2, Get(self, Property.LocalScale).Z, to, Smooth(t));
    public static void SmoothStepLocalScaleZ(this Transform self, float from, float to, float t) =>
        LerpAxis(self, Property.LocalScale, 2, from, to, Smooth(t));

    public static void ClampLocalScale(this Transform self, Vector3 min, Vector3 max) => Clamp(self, Property.LocalScale, min, max);
    /// <summary>
    /// A min above zero keeps X from reaching zero, which would flatten the object, or going below
    /// it, which would mirror it.
    /// </summary>
    public static void ClampLocalScaleX(this Transform self, float min, float max) => ClampAxis(self, Property.LocalScale, 0, min, max);
    public static void ClampLocalScaleY(this Transform self, float min, float max) => ClampAxis(self, Property.LocalScale, 1, min, max);
    public static void ClampLocalScaleZ(this Transform self, float min, float max) => ClampAxis(self, Property.LocalScale, 2, min, max);
}
