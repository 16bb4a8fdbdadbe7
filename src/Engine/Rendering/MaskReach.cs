namespace Tavi.Engine;

/// <summary>
/// Works out, on the way through the drawing order, which masks cut what. Neighbours cut by the same masks share one list.
/// </summary>
internal sealed class MaskReach
{
    // Those that cut all that is being walked through, from outside its unit.
    readonly List<SpriteMask> outside = [];
    readonly List<List<SpriteMask>> lists = [];
    int used;

    public void Begin()
    {
        outside.Clear();
        used = 0;
    }

    /// <summary>Enters a unit at its place in the order; gives back what <see cref="Leave"/> needs.</summary>
    public int Enter(SortingBucket bucket, ulong place)
    {
        var before = outside.Count;
        foreach (var mask in bucket.Masks)
            if (mask.Reaches(place))
                outside.Add(mask);
        return before;
    }

    public void Leave(int before) => outside.RemoveRange(before, outside.Count - before);

    /// <summary>The masks that cut what stands at a place.</summary>
    public List<SpriteMask> At(SortingBucket bucket, ulong place)
    {
        if (used == lists.Count)
            lists.Add([]);
        var found = lists[used];
        found.Clear();
        found.AddRange(outside);
        foreach (var mask in bucket.Masks)
            if (mask.Reaches(place))
                found.Add(mask);
        if (used > 0 && IsSame(lists[used - 1], found))
            return lists[used - 1];
        used++;
        return found;
    }

    static bool IsSame(List<SpriteMask> a, List<SpriteMask> b)
    {
        if (a.Count != b.Count)
            return false;
        for (var i = 0; i < a.Count; i++)
            if (a[i] != b[i])
                return false;
        return true;
    }
}
