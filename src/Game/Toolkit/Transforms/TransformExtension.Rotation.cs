/*
 * Turns a transform part of the way to a rotation, in world or local space. The forms in degrees
 * convert through Angles.ToRotation and hand over to the quaternion forms, which limit t with Part
 * and assign the result. Forms without a start read the present rotation at each call, so t is a
 * share of the turn that is left; forms with both ends depend on t alone.
 */
using System.Numerics;

namespace Tavi.Framework;

/// <summary>Whole rotations: along the straight line between them, or the arc; the other end given as a rotation or in degrees.</summary>
public static partial class TransformExtension
{
    /// <summary>
    /// Quaternion.Lerp mixes the components along the shorter way and normalizes the result, so the
    /// turn is a little faster about its middle than near its ends.
    /// </summary>
    public static void LerpRotate(this Transform self, Quaternion to, float t) =>
        self.Rotation = Quaternion.Lerp(self.Rotation, to, Part(t));
    public static void LerpRotate(this Transform self, Quaternion from, Quaternion to, float t) =>
        self.Rotation = Quaternion.Lerp(from, to, Part(t));
    public static void LerpRotate(this Transform self, Vector3 to, float t) => self.LerpRotate(Angles.ToRotation(to), t);
    /// <summary>
    /// Both ends become rotations before they are mixed, so whole turns are lost: from 0 to 360
    /// degrees about one axis nothing moves.
    /// </summary>
    public static void LerpRotate(this Transform self, Vector3 from, Vector3 to, float t) =>
        self.LerpRotate(Angles.ToRotation(from), Angles.ToRotation(to), t);

    public static void LerpLocalRotate(this Transform self, Quaternion to, float t) =>
        self.LocalRotation = Quaternion.Lerp(self.LocalRotation, to, Part(t));
    public static void LerpLocalRotate(this Transform self, Quaternion from, Quaternion to, float t) =>
        self.LocalRotation = Quaternion.Lerp(from, to, Part(t));
    public static void LerpLocalRotate(this Transform self, Vector3 to, float t) => self.LerpLocalRotate(Angles.ToRotation(to), t);
    public static void LerpLocalRotate(this Transform self, Vector3 from, Vector3 to, float t) =>
        self.LerpLocalRotate(Angles.ToRotation(from), Angles.ToRotation(to), t);

    /// <summary>
    /// Slerp turns at an even rate over t. Called again and again with t 0.5 from 0 towards 90
    /// degrees about one axis, it reaches 45, then 67.5.
    /// </summary>
    public static void SlerpRotate(this Transform self, Quaternion to, float t) =>
        self.Rotation = Quaternion.Slerp(self.Rotation, to, Part(t));
    public static void SlerpRotate(this Transform self, Quaternion from, Quaternion to, float t) =>
        self.Rotation = Quaternion.Slerp(from, to, Part(t));
    public static void SlerpRotate(this Transform self, Vector3 to, float t) => self.SlerpRotate(Angles.ToRotation(to), t);
    public static void SlerpRotate(this Transform self, Vector3 from, Vector3 to, float t) =>
        self.SlerpRotate(Angles.ToRotation(from), Angles.ToRotation(to), t);

    public static void SlerpLocalRotate(this Transform self, Quaternion to, float t) =>
        self.LocalRotation = Quaternion.Slerp(self.LocalRotation, to, Part(t));
    public static void SlerpLocalRotate(this Transform self, Quaternion from, Quaternion to, float t) =>
        self.LocalRotation = Quaternion.Slerp(from, to, Part(t));
    public static void SlerpLocalRotate(this Transform self, Vector3 to, float t) => self.SlerpLocalRotate(Angles.ToRotation(to), t);
    public static void SlerpLocalRotate(this Transform self, Vector3 from, Vector3 to, float t) =>
        self.SlerpLocalRotate(Angles.ToRotation(from), Angles.ToRotation(to), t);
}
