namespace Tavi.Engine;

/// <summary>All renderers that run, and the order in which a camera draws them.</summary>
public sealed class RendererList
{
    readonly World world;
    readonly List<Renderer> running = [];
    readonly SortingBucket outermost = new();
    readonly MaskReach reach = new();
    long picture;

    internal RendererList(World world) => this.world = world;

    /// <summary>The sprite masks that run.</summary>
    internal List<SpriteMask> Masks { get; } = [];

    internal void Add(Renderer renderer)
    {
        renderer.ListIndex = running.Count;
        running.Add(renderer);
    }

    internal void Remove(Renderer renderer)
    {
        var last = running[^1];
        running[renderer.ListIndex] = last;
        last.ListIndex = renderer.ListIndex;
        running.RemoveAt(running.Count - 1);
        renderer.ListIndex = -1;
    }

    /// <summary>Fills the list with what is to be drawn, back to front.</summary>
    /// <param name="layers">A bit for each render layer that takes part.</param>
    /// <param name="forTouch">Gives those whom touches find, seen or not, instead of those who are seen.</param>
    public void Sort(uint layers, List<Renderer> sorted, bool forTouch = false)
    {
        sorted.Clear();
        world.NumberTree();
        picture++;
        foreach (var mask in Masks)
            if (mask.Sprite is not null && IsSeen(mask.Object, layers))
            {
                mask.FindRange();
                BucketFor(Above(mask.Object, isGraphic: false)).Masks.Add(mask);
            }
        foreach (var renderer in running)
            if (TakesPart(renderer, layers, forTouch))
                BucketFor(FindUnit(renderer))
                    .Add(renderer.SortingLayerIndex, renderer.Order, renderer.Transform.TreeIndex, renderer.Part, renderer);
        reach.Begin();
        if (!outermost.Flatten(sorted, reach))
            KeepOrder(layers, sorted, forTouch);
    }

    static bool TakesPart(Renderer renderer, uint layers, bool forTouch) =>
        IsSeen(renderer.Object, layers) && (forTouch ? renderer is Graphic { TakesTouches: true, Rect: not null } : renderer.HasPicture);

    static bool IsSeen(SceneObject thing, uint layers) => (layers >> thing.Layer & 1) != 0;

    /// <summary>
    /// Lets those who were drawn stand in that order in the list of all, in the places that they hold there together: most
    /// pictures are in the order of the one before, and then nothing needs sorting.
    /// </summary>
    void KeepOrder(uint layers, List<Renderer> sorted, bool forTouch)
    {
        var next = 0;
        for (var i = 0; i < running.Count; i++)
            if (TakesPart(running[i], layers, forTouch))
                running[i] = sorted[next++];
        for (var i = 0; i < running.Count; i++)
            running[i].ListIndex = i;
    }

    ISortingUnit? FindUnit(Renderer renderer)
    {
        if (renderer.UnitFoundAt == world.TreeVersion)
            return renderer.Unit;
        renderer.UnitFoundAt = world.TreeVersion;
        renderer.Part = (byte)renderer.Object.ComponentList.IndexOf(renderer);
        return renderer.Unit = Above(renderer.Object, renderer is Graphic);
    }

    /// <summary>The innermost unit at or above an object. Only graphics are parts of a canvas.</summary>
    static ISortingUnit? Above(SceneObject? thing, bool isGraphic)
    {
        for (; thing is not null; thing = thing.Transform.Parent?.Object)
            foreach (var component in thing.ComponentList)
                if (component is ISortingUnit { HasOwnPlace: true } unit && component.IsRunning && (isGraphic || unit is not Canvas))
                    return unit;
        return null;
    }

    SortingBucket BucketFor(ISortingUnit? unit)
    {
        if (unit is null)
            return outermost;
        var bucket = unit.Bucket;
        if (bucket.FilledFor != picture)
        {
            bucket.FilledFor = picture;
            var outer = BucketFor(Above(unit.Object.Transform.Parent?.Object, isGraphic: false));
            outer.Add(unit.SortingLayerIndex, unit.Order, unit.Object.Transform.TreeIndex, 0, unit);
        }
        return bucket;
    }
}
