namespace Tavi.Content.Sounds.Synthesis;

/// <summary>A height that stands still or moves evenly, as the ear hears it, from stop to stop.</summary>
sealed class Glide(params float[] stops)
{
    /// <param name="along">0 at the beginning, 1 at the end.</param>
    public float At(float along)
    {
        var at = Math.Clamp(along, 0, 1) * (stops.Length - 1);
        var stop = Math.Min((int)at, stops.Length - 2);
        return stop < 0 ? stops[0] : stops[stop] * MathF.Pow(stops[stop + 1] / stops[stop], at - stop);
    }
}
