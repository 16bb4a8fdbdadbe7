namespace Tavi.Engine;

/// <summary>What stands side by side in the drawing order, sorted by one number each.</summary>
internal sealed class SortingBucket
{
    const int PlaceShift = 40;

    ulong[] keys = new ulong[8];
    object[] items = new object[8];
    int count;

    /// <summary>The picture for which the bucket was last filled.</summary>
    public long FilledFor;

    /// <summary>The masks that cut what stands in this bucket.</summary>
    public readonly List<SpriteMask> Masks = [];

    /// <summary>Layer and order as one number that grows towards the front.</summary>
    public static ulong Place(int layer, int order) =>
        (ulong)(byte)layer << 56 | (ulong)(ushort)(Math.Clamp(order, short.MinValue, short.MaxValue) + 32768) << PlaceShift;

    /// <param name="tree">Place of the item's object in the tree.</param>
    /// <param name="part">Tells apart what stands on one object.</param>
    public void Add(int layer, int order, int tree, byte part, object item)
    {
        if (count == keys.Length)
        {
            Array.Resize(ref keys, count * 2);
            Array.Resize(ref items, count * 2);
        }
        keys[count] = Place(layer, order) | (ulong)(uint)tree << 8 | part;
        items[count++] = item;
    }

    /// <summary>Puts the renderers, those of units in their unit's place, behind one another and empties the bucket.</summary>
    /// <returns>False when the renderers had come in another order.</returns>
    public bool Flatten(List<Renderer> picture, MaskReach masks)
    {
        var inOrder = IsSorted();
        if (!inOrder)
            Array.Sort(keys, items, 0, count);
        for (var i = 0; i < count; i++)
            if (items[i] is Renderer renderer)
            {
                if (renderer.Masking != MaskInteraction.None)
                    renderer.Masks = masks.At(this, PlaceOf(i));
                picture.Add(renderer);
            }
            else
            {
                var outer = masks.Enter(this, PlaceOf(i));
                inOrder &= ((ISortingUnit)items[i]).Bucket.Flatten(picture, masks);
                masks.Leave(outer);
            }
        count = 0;
        Masks.Clear();
        return inOrder;
    }

    ulong PlaceOf(int index) => keys[index] >> PlaceShift << PlaceShift;

    bool IsSorted()
    {
        for (var i = 1; i < count; i++)
            if (keys[i] < keys[i - 1])
                return false;
        return true;
    }
}
