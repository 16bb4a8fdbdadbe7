namespace Tavi.Engine;

/// <summary>What stands side by side in the drawing order, sorted by one number each.</summary>
internal sealed class SortingBucket
{
    ulong[] keys = new ulong[8];
    object[] items = new object[8];
    int count;

    /// <summary>The picture for which the bucket was last filled.</summary>
    public long FilledFor;

    public void Add(int layer, int order, int tree, object item)
    {
        if (count == keys.Length)
        {
            Array.Resize(ref keys, count * 2);
            Array.Resize(ref items, count * 2);
        }
        keys[count] = (ulong)(byte)layer << 56 | (ulong)(ushort)(Math.Clamp(order, short.MinValue, short.MaxValue) + 32768) << 40 | (uint)tree;
        items[count++] = item;
    }

    /// <summary>Puts the renderers, those of units in their unit's place, behind one another and empties the bucket.</summary>
    public void Flatten(List<Renderer> picture)
    {
        Array.Sort(keys, items, 0, count);
        for (var i = 0; i < count; i++)
            if (items[i] is Renderer renderer)
                picture.Add(renderer);
            else
                ((ISortingUnit)items[i]).Bucket.Flatten(picture);
        count = 0;
    }
}
