using System.Numerics;

namespace Tavi.Engine;

/// <summary>
/// Where each picture lies that the builder has put together with others. A line is a picture: its path, the page, its area in pixels,
/// its pivot and its border.
/// </summary>
public static class SpriteIndex
{
    /// <summary>The file's name at the top of a source.</summary>
    public const string File = "sprites.index";

    public readonly record struct Entry(string Path, string Page, Rect Area, Vector2 Pivot, Vector4 Border)
    {
        public override string ToString() => string.Create(Numbers.Plain,
            $"{Path}\t{Page}\t{Area.X} {Area.Y} {Area.Width} {Area.Height}\t{Pivot.X} {Pivot.Y}\t"
                + $"{Border.X} {Border.Y} {Border.Z} {Border.W}");
    }

    /// <exception cref="InvalidDataException">The file is damaged.</exception>
    public static IEnumerable<Entry> Read(string text)
    {
        foreach (var line in text.Split('\n', StringSplitOptions.RemoveEmptyEntries))
        {
            var parts = line.Split('\t');
            if (parts.Length != 5)
                throw new InvalidDataException($"The sprite index has a damaged line: {line}");
            var (area, pivot, border) = (Parse(parts[2], 4), Parse(parts[3], 2), Parse(parts[4], 4));
            yield return new Entry(parts[0], parts[1], new Rect(area[0], area[1], area[2], area[3]),
                new Vector2(pivot[0], pivot[1]), new Vector4(border[0], border[1], border[2], border[3]));
        }
    }

    static float[] Parse(string text, int count)
    {
        var numbers = text.Split(' ')
            .Select(static part => float.TryParse(part, Numbers.Float, Numbers.Plain, out var number) ? number : float.NaN).ToArray();
        return numbers.Length == count && !numbers.Any(float.IsNaN)
            ? numbers
            : throw new InvalidDataException($"The sprite index has damaged numbers: {text}");
    }
}
