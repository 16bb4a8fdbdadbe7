/*
 * Drives an object's position, rotation and scale from a target Transform. Each of the three has
 * its own SyncSpace, where None leaves it alone, and its own axis mask, which Choose applies.
 * DoSync runs once from OnCreate, and again from OnFrame while isUpdateEveryFrame is set; other
 * code can also call it directly.
 */
using System.Numerics;

namespace Tavi.Toolkit;

/// <summary>Which of the target's values an object takes over.</summary>
public enum SyncSpace
{
    None = 0, World = 1, Local = 2
}

/// <summary>Follows another object's place, turn and size, each axis on its own.</summary>
public sealed class SyncTransform : Component
{
    [Setting] public Transform? targetTransform { get; set; }

    [Setting] public SyncSpace syncTransPosition { get; set; }

    /// <summary>Axes that are followed: 1 for yes, 0 for no.</summary>
    [Setting] public Vector3 PositionAxes { get; set; } = Vector3.One;

    [Setting] public SyncSpace syncTransRotation { get; set; }

    [Setting] public Vector3 RotationAxes { get; set; } = Vector3.One;

    [Setting] public SyncSpace syncTransScale { get; set; }

    [Setting] public Vector3 ScaleAxes { get; set; } = Vector3.One;

    [Setting] public bool isUpdateEveryFrame { get; set; }

    /// <summary>Takes over the target's values once.</summary>
    public void DoSync()
    {
        // A missing target and one whose object has been destroyed both end here, and the own
        // values stay as they are.
        if (targetTransform is not { Object.IsDestroyed: false } target)
            return;
        if (syncTransPosition == SyncSpace.World)
            Transform.Position = Choose(PositionAxes, target.Position, Transform.Position);
        else if (syncTransPosition == SyncSpace.Local)
            Transform.LocalPosition = Choose(PositionAxes, target.LocalPosition, Transform.LocalPosition);

        if (syncTransRotation == SyncSpace.World)
            Transform.WorldAngles = Choose(RotationAxes, target.WorldAngles, Transform.WorldAngles);
        else if (syncTransRotation == SyncSpace.Local)
            Transform.LocalAngles = Choose(RotationAxes, target.LocalAngles, Transform.LocalAngles);

        if (syncTransScale == SyncSpace.Local)
            Transform.LocalScale = Choose(ScaleAxes, target.LocalScale, Transform.LocalScale);
        else if (syncTransScale == SyncSpace.World)
        {
            var both = Transform.WorldScale * target.WorldScale;
            var own = Transform.LocalScale;
            Transform.LocalScale = Choose(ScaleAxes, new Vector3(Part(own.X, both.X), Part(own.Y, both.Y), Part(own.Z, both.Z)), own);
        }

        // A zero divisor gives 0, since float division would otherwise yield infinity or NaN and
        // pass it on into the scale.
        static float Part(float value, float by) => by == 0 ? 0 : value / by;
    }

    protected override void OnCreate() => DoSync();

    protected override void OnFrame()
    {
        if (isUpdateEveryFrame)
            DoSync();
    }

    /// <summary>
    /// Any non-zero mask value counts as yes, and nothing is blended: axes (1, 0, 0.5), theirs (5,
    /// 6, 7) and own (1, 2, 3) give (5, 2, 7).
    /// </summary>
    static Vector3 Choose(Vector3 axes, Vector3 theirs, Vector3 own) =>
        new(axes.X != 0 ? theirs.X : own.X, axes.Y != 0 ? theirs.Y : own.Y, axes.Z != 0 ? theirs.Z : own.Z);
}
