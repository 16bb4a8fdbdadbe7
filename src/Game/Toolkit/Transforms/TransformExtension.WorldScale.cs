/*
 * Reaches the world scale through the shared operations, where Get reads it and Set hands the new
 * vector to the SetWorldScale that takes one vector. The forms for one axis read the whole scale
 * and write the other two components back with the new one. Interpolations without a start begin
 * at the present scale.
 */
using System.Numerics;

namespace Tavi.Framework;

/// <summary>The size in the world, written through the local one.</summary>
public static partial class TransformExtension
{
    public static void SetWorldScale(this Transform self, float x, float y, float z) =>
        Set(self, Property.WorldScale, new Vector3(x, y, z));
    public static void SetWorldScaleX(this Transform self, float x) => SetAxis(self, Property.WorldScale, 0, x);
    public static void SetWorldScaleY(this Transform self, float y) => SetAxis(self, Property.WorldScale, 1, y);
    public static void SetWorldScaleZ(this Transform self, float z) => SetAxis(self, Property.WorldScale, 2, z);

    /// <summary>
    /// The start is read anew at each call, so repeated calls with t 0.25 from 1 towards 3 give
    /// 1.5, then 1.875, in ever smaller steps.
    /// </summary>
    public static void LerpWorldScale(this Transform self, Vector3 to, float t) =>
        Lerp(self, Property.WorldScale, Get(self, Property.WorldScale), to, t);
    public static void LerpWorldScale(this Transform self, Vector3 from, Vector3 to, float t) =>
        Lerp(self, Property.WorldScale, from, to, t);
    public static void LerpWorldScaleX(this Transform self, float to, float t) =>
        LerpAxis(self, Property.WorldScale, 0, Get(self, Property.WorldScale).X, to, t);
    /// <summary>
    /// With a given start the axis follows t alone: from 1 to 3, t 0.25 gives 1.5 however often it
    /// is called.
    /// </summary>
    public static void LerpWorldScaleX(this Transform self, float from, float to, float t) =>
        LerpAxis(self, Property.WorldScale, 0, from, to, t);
    public static void LerpWorldScaleY(this Transform self, float to, float t) =>
        LerpAxis(self, Property.WorldScale, 1, Get(self, Property.WorldScale).Y, to, t);
    public static void LerpWorldScaleY(this Transform self, float from, float to, float t) =>
        LerpAxis(self, Property.WorldScale, 1, from, to, t);
    public static void LerpWorldScaleZ(this Transform self, float to, float t) =>
        LerpAxis(self, Property.WorldScale, 2, Get(self, Property.WorldScale).Z, to, t);
    public static void LerpWorldScaleZ(this Transform self, float from, float to, float t) =>
        LerpAxis(self, Property.WorldScale, 2, from, to, t);
}
