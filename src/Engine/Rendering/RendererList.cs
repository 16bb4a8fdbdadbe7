namespace Tavi.Engine;

/// <summary>All renderers that run, and the order in which a camera draws them.</summary>
public sealed class RendererList
{
    readonly World world;
    readonly List<Renderer> running = [];
    readonly SortingBucket outermost = new();
    long picture;

    internal RendererList(World world) => this.world = world;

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
    public void Sort(uint layers, List<Renderer> sorted)
    {
        sorted.Clear();
        world.NumberTree();
        picture++;
        foreach (var renderer in running)
            if ((layers >> renderer.Object.Layer & 1) != 0 && renderer.HasPicture)
                BucketFor(FindUnit(renderer)).Add(renderer.SortingLayerIndex, renderer.Order, renderer.Transform.TreeIndex, renderer);
        outermost.Flatten(sorted);
    }

    ISortingUnit? FindUnit(Renderer renderer)
    {
        if (renderer.UnitFoundAt == world.TreeVersion)
            return renderer.Unit;
        renderer.UnitFoundAt = world.TreeVersion;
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
            outer.Add(unit.SortingLayerIndex, unit.Order, unit.Object.Transform.TreeIndex, unit);
        }
        return bucket;
    }
}
