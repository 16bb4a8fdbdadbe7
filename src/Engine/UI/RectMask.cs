using System.Numerics;

namespace Tavi.Engine;

/// <summary>Shows what is below it only within its rectangle. The rectangle has to stand upright.</summary>
public sealed class RectMask : Component
{
    Surroundings surroundings;

    /// <summary>The visible part of the world, cut by the masks further out as well.</summary>
    internal Rect? Area
    {
        get
        {
            if (Object.Rect is not { } rect)
                return null;
            Span<Vector3> corners = stackalloc Vector3[4];
            rect.GetWorldCorners(corners);
            var (low, high) = (Vector3.Min(corners[0], corners[2]), Vector3.Max(corners[0], corners[2]));
            var own = new Rect(low.X, low.Y, high.X - low.X, high.Y - low.Y);
            return surroundings.Of(this).Mask?.Area is { } outer ? own.Within(outer) : own;
        }
    }

    internal override void Join() => World.TouchTree();

    internal override void Leave() => World.TouchTree();
}
