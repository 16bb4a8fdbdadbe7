/*
 * Reads one vector of a transform through Get, works out a new one and writes it back through Set,
 * so that setting, adding, interpolating and limiting share one path for all six properties. The
 * forms for a plane or an axis go through SetPlane and SetAxis, which fill in the other components
 * from the present value. Interpolations pass their t through Part first, so a t outside 0 to 1
 * stops at an end. The only state is in the transform.
 */
using System.Numerics;

namespace Tavi.Framework;

/// <summary>
/// More short ways to set, add to, interpolate and clamp one property of a transform, whole or by axis. This file holds what they do; the
/// files beside it hold the names by which callers reach it, one property each.
/// </summary>
public static partial class TransformExtension
{
    /// <summary>The properties that the operations address. Angles are degrees.</summary>
    enum Property
    {
        Position, LocalPosition, EulerAngles, LocalEulerAngles, LocalScale, WorldScale
    }

    static Vector3 Get(Transform self, Property property) => property switch
    {
        Property.Position => self.Position,
        Property.LocalPosition => self.LocalPosition,
        Property.EulerAngles => self.WorldAngles,
        Property.LocalEulerAngles => self.LocalAngles,
        Property.LocalScale => self.LocalScale,
        _ => self.WorldScale
    };

    static void Set(Transform self, Property property, Vector3 value)
    {
        switch (property)
        {
            case Property.Position:
                self.Position = value;
                break;
            case Property.LocalPosition:
                self.LocalPosition = value;
                break;
            case Property.EulerAngles:
                self.WorldAngles = value;
                break;
            case Property.LocalEulerAngles:
                self.LocalAngles = value;
                break;
            case Property.LocalScale:
                self.LocalScale = value;
                break;
            // World scale is the remaining case here and in Get, so a new member of Property needs
            // its own case in both, or it would act on the world scale.
            default:
                self.SetWorldScale(value);
                break;
        }
    }

    static void SetPlane(Transform self, Property property, Vector2 value) =>
        Set(self, property, new Vector3(value, Get(self, property).Z));

    static void SetAxis(Transform self, Property property, int axis, float value)
    {
        // The vector is a copy, so the change reaches the transform only through Set. The axis
        // must be 0, 1 or 2; the indexer throws for others.
        var all = Get(self, property);
        all[axis] = value;
        Set(self, property, all);
    }

    static void Add(Transform self, Property property, Vector3 amount) => Set(self, property, Get(self, property) + amount);

    static void Lerp(Transform self, Property property, Vector3 from, Vector3 to, float t) =>
        Set(self, property, from + (to - from) * Part(t));

    static void LerpPlane(Transform self, Property property, Vector2 from, Vector2 to, float t) =>
        SetPlane(self, property, from + (to - from) * Part(t));

    static void LerpAxis(Transform self, Property property, int axis, float from, float to, float t) =>
        SetAxis(self, property, axis, from + (to - from) * Part(t));

    /// <summary>The shorter way around.</summary>
    static void LerpAngle(Transform self, Property property, int axis, float from, float to, float t)
    {
        // The remainder keeps the sign of the difference, and the next line brings it above -180
        // and up to 180. From 350 to 10 gives -340, then 20, so half way writes 360: the sum is
        // not wrapped.
        var way = (to - from) % 360;
        way = way > 180 ? way - 360 : way <= -180 ? way + 360 : way;
        SetAxis(self, property, axis, from + way * Part(t));
    }

    static float Smooth(float t)
    {
        t = Part(t);
        // The slope is zero at both ends: 0.25 gives 0.15625, while 0.5 stays 0.5.
        return t * t * (3 - 2 * t);
    }

    static float Part(float t) => Math.Clamp(t, 0, 1);

    static void Clamp(Transform self, Property property, Vector3 min, Vector3 max) =>
        Set(self, property, Vector3.Min(Vector3.Max(Get(self, property), min), max));

    static void ClampAxis(Transform self, Property property, int axis, float min, float max)
    {
        var value = Get(self, property)[axis];
        SetAxis(self, property, axis, value < min ? min : value > max ? max : value);
    }

    static Vector2 Plane(Vector3 value) => new(value.X, value.Y);
}
