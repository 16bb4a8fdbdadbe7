using System.Numerics;

namespace Tavi.Framework;

/// <summary>
/// Short ways to set one axis of a transform, to reset it, and to find what hangs below it. Those for all other axes and properties, and
/// for steps between two values, lie in Toolkit/Transforms.
/// </summary>
public static partial class TransformExtension
{
    /// <summary>Puts the object at the origin of its parent, or of the world, unturned and at size one.</summary>
    public static void ResetTransform(this Transform self, bool worldSpace = false)
    {
        self.ResetPosition(worldSpace);
        self.ResetRotation(worldSpace);
        self.ResetLocalScale();
    }

    public static void ResetPosition(this Transform self, bool worldSpace = false)
    {
        if (worldSpace)
            self.Position = Vector3.Zero;
        else
            self.LocalPosition = Vector3.Zero;
    }

    public static void ResetRotation(this Transform self, bool worldSpace = false)
    {
        if (worldSpace)
            self.WorldAngles = Vector3.Zero;
        else
            self.LocalAngles = Vector3.Zero;
    }

    public static void ResetLocalScale(this Transform self) => self.LocalScale = Vector3.One;

    /// <summary>Lets a rectangle fill its parent exactly.</summary>
    public static void ResetStretchRect(this LayoutRect self)
    {
        self.Transform.ResetTransform();
        self.Pivot = new Vector2(0.5f);
        self.Stretch();
    }

    public static void SetPositionX(this Transform self, float x) => self.Position = self.Position with { X = x };

    public static void SetLocalPositionX(this Transform self, float x) => self.LocalPosition = self.LocalPosition with { X = x };

    public static void SetLocalPositionY(this Transform self, float y) => self.LocalPosition = self.LocalPosition with { Y = y };

    public static void SetLocalScaleX(this Transform self, float x) => self.LocalScale = self.LocalScale with { X = x };

    public static void SetLocalScaleY(this Transform self, float y) => self.LocalScale = self.LocalScale with { Y = y };

    /// <summary>In degrees, as all turns here.</summary>
    public static void SetEulerAnglesZ(this Transform self, float z) => self.WorldAngles = self.WorldAngles with { Z = z };

    public static void SetLocalEulerAnglesY(this Transform self, float y) => self.LocalAngles = self.LocalAngles with { Y = y };

    public static void SetLocalEulerAnglesZ(this Transform self, float z) => self.LocalAngles = self.LocalAngles with { Z = z };

    /// <summary>Finds the local scale that gives a size in the world; a collapsed axis becomes 1.</summary>
    public static void SetWorldScale(this Transform self, Vector3 value)
    {
        var scale = self.LocalScale / self.WorldScale * value;
        self.LocalScale = new Vector3(OrOne(scale.X), OrOne(scale.Y), OrOne(scale.Z));

        static float OrOne(float value) => float.IsFinite(value) ? value : 1;
    }

    /// <summary>The first object below this one with that name, depth first, inactive ones too.</summary>
    public static Transform? FindInChildren(this Transform self, string? name) => string.IsNullOrEmpty(name) ? null : self.Find(name);
}
