namespace Tavi.Engine.Desktop;

/// <summary>How much of each pixel a letter covers, 0 to 255.</summary>
/// <param name="Left">Pixels from where the letter stands to the picture's left edge.</param>
/// <param name="Top">Pixels from its base line up to the picture's top edge.</param>
sealed record GlyphPixels(byte[] Coverage, int Width, int Height, int Left, int Top)
{
    const float Far = 1e10f;

    /// <summary>The same letter, wider all around. The picture must have room for it.</summary>
    public GlyphPixels Widen(float by)
    {
        // Squared distance from each pixel to the letter's edge, which runs through the pixels that are covered in part.
        var distance = new float[Coverage.Length];
        for (var i = 0; i < distance.Length; i++)
        {
            var toEdge = Math.Max(0, 0.5f - Coverage[i] / 255f);
            distance[i] = Coverage[i] == 0 ? Far : toEdge * toEdge;
        }
        var longest = Math.Max(Width, Height);
        var (line, parabolas, bounds) = (new float[longest], new int[longest], new float[longest + 1]);
        for (var x = 0; x < Width; x++)
            Spread(distance, x, Width, Height, line, parabolas, bounds);
        for (var y = 0; y < Height; y++)
            Spread(distance, y * Width, 1, Width, line, parabolas, bounds);

        var wide = new byte[Coverage.Length];
        for (var i = 0; i < wide.Length; i++)
            wide[i] = (byte)(Math.Clamp(by + 0.5f - MathF.Sqrt(distance[i]), 0, 1) * 255);
        return this with { Coverage = wide };
    }

    /// <summary>
    /// Carries distances along one row or column: each pixel holds a parabola, and the lowest of them at a place is the distance there.
    /// </summary>
    static void Spread(float[] grid, int start, int stride, int length, float[] line, int[] parabolas, float[] bounds)
    {
        for (var i = 0; i < length; i++)
            line[i] = grid[start + i * stride];
        var last = 0;
        (parabolas[0], bounds[0], bounds[1]) = (0, -Far, Far);
        for (var i = 1; i < length; i++)
        {
            float crossing;
            do
            {
                var p = parabolas[last];
                crossing = (line[i] - line[p] + i * i - p * p) / (2f * (i - p));
            }
            while (crossing <= bounds[last] && --last >= 0);
            last++;
            (parabolas[last], bounds[last], bounds[last + 1]) = (i, crossing, Far);
        }
        var at = 0;
        for (var i = 0; i < length; i++)
        {
            while (bounds[at + 1] < i)
                at++;
            var p = parabolas[at];
            grid[start + i * stride] = line[p] + (i - p) * (i - p);
        }
    }
}
