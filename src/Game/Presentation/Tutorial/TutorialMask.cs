using System.Numerics;
using Tavi.Common;
using Tavi.Framework;

namespace Tavi.Presentation;

/// <summary>A hole in the dark of a lesson, which can move and grow.</summary>
sealed class TutorialMask(SpriteMask mask)
{
    Routine? move, scale;

    public SpriteMask SpriteMask => mask;

    public void Move(float time, Vector3 to, Ease ease) =>
        move = Change(move, time, mask.Transform.Position, to, ease, value => mask.Transform.Position = value);

    public void Scale(float time, Vector3 to, Ease ease) =>
        scale = Change(scale, time, mask.Transform.LocalScale, to, ease, value => mask.Transform.LocalScale = value);

    public void ScaleInWorld(float time, Vector3 to, Ease ease) =>
        scale = Change(scale, time, mask.Transform.WorldScale, to, ease, value => mask.Transform.SetWorldScale(value));

    /// <summary>Draws the edge of the hole, over the dark.</summary>
    public void SetRim(Sprite? picture, SpriteRenderer dark)
    {
        var rim = mask.Object.GetInChildren<SpriteRenderer>(withInactive: true)
            ?? new SceneObject("Rim", mask.Transform).Add<SpriteRenderer>();
        (rim.Sprite, rim.SortingLayer, rim.Order) = (picture, dark.SortingLayer, dark.Order + 1);
    }

    /// <summary>Changes a value over time, in the place of a change that runs.</summary>
    public static Routine? Change(Routine? before, float time, Vector3 from, Vector3 to, Ease ease, Action<Vector3> set)
    {
        Utility.StopVecterLerp(before);
        return Utility.VecterLerp(time, from, to, ease, (start, end, done) => set(Vector3.Lerp(start, end, done)), () => set(to));
    }

    public void Destroy()
    {
        Utility.StopVecterLerp(move);
        Utility.StopVecterLerp(scale);
    }
}
