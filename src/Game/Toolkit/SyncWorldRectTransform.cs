using System.Numerics;

namespace Tavi.Toolkit;

/// <summary>Takes over the size that another element has in the world, and its place if wanted, whenever it appears.</summary>
public sealed class SyncWorldRectTransform : Component
{
    [Setting] public LayoutRect? SyncTarget { get; set; }

    [Setting] public bool IsSyncPos { get; set; }

    public void Sync()
    {
        if (SyncTarget.OrNull() is not { } target || Object.Rect is not { } own)
            return;
        var (theirs, ours) = (target.Transform.WorldScale, Transform.WorldScale);
        own.Resize(target.Size * new Vector2(theirs.X / ours.X, theirs.Y / ours.Y));
        if (IsSyncPos)
            Transform.Position = target.Transform.Position;
    }

    protected override void OnActivate() => Sync();
}
