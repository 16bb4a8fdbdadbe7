namespace Tavi.Adventure;

/// <summary>Finds places for all who stand side by side, so that nobody covers anybody.</summary>
public static class StageRow
{
    /// <summary>
    /// Moves places, given from left to right, apart as far as they must be and no further. Where there is too little room for all, each
    /// gets less.
    /// </summary>
    /// <param name="halves">Half the width that each takes up.</param>
    /// <param name="edge">The row ends so far out, at both sides.</param>
    public static void Spread(Span<float> places, Span<float> halves, float edge)
    {
        var width = 0f;
        foreach (var half in halves)
            width += 2 * half;
        if (width > 2 * edge)
            foreach (ref var half in halves)
                half *= 2 * edge / width;
        // Whoever is pushed last moves least. So it is done from both ends, and the middle of two good rows is a good one, too.
        Span<float> other = stackalloc float[places.Length];
        places.CopyTo(other);
        PushRight(places, halves, -edge);
        PushLeft(places, halves, edge);
        PushLeft(other, halves, edge);
        PushRight(other, halves, -edge);
        for (var i = 0; i < places.Length; i++)
            places[i] = (places[i] + other[i]) / 2;
    }

    static void PushRight(Span<float> places, ReadOnlySpan<float> halves, float from)
    {
        for (var i = 0; i < places.Length; i++)
            from = (places[i] = Math.Max(places[i], from + halves[i])) + halves[i];
    }

    static void PushLeft(Span<float> places, ReadOnlySpan<float> halves, float from)
    {
        for (var i = places.Length - 1; i >= 0; i--)
            from = (places[i] = Math.Min(places[i], from - halves[i])) - halves[i];
    }
}
