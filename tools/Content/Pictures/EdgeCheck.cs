/*
 * Looks along the four border lines of each person's picture, on the finished pages, for pixels
 * that are at least half opaque. Run takes the places from the sprite index and reads each page
 * once for all its pictures; FindCut names the first side that is touched.
 */
using Tavi.Engine;

namespace Tavi.Content.Pictures;

/// <summary>Finds drawings of people that go on beyond their own picture: a sleeve or a hat would end in a straight line.</summary>
static class EdgeCheck
{
    const string People = "Character/People/";
    /// <summary>
    /// Compared with the alpha in a pixel's top byte: 128 counts as solid, 127 is still a soft
    /// edge.
    /// </summary>
    const uint Solid = 128;

    public static IEnumerable<Mistake> Run(string built)
    {
        foreach (var page in SpriteIndex.Read(File.ReadAllText(Path.Combine(built, SpriteIndex.File)))
            .Where(static picture => picture.Path.StartsWith(People, StringComparison.Ordinal)).GroupBy(static picture => picture.Page))
        {
            if (PngReader.Read(new PictureFile(File.ReadAllBytes(Path.Combine(built, page.Key + ".png")))) is not { } pixels)
                continue;
            foreach (var (path, _, area, _, _) in page)
                if (FindCut(pixels, (int)area.X, (int)area.Y, (int)area.Width, (int)area.Height) is { } side)
                    yield return new Mistake(path + ".svg", 1, $"this is cut off {side}: its viewBox needs more room there");
        }
    }

    /// <summary>
    /// Gives one side at most, in the order left, right, above, below. With left 10 and width 50,
    /// columns 10 and 59 are looked at.
    /// </summary>
    static string? FindCut(Pixels page, int left, int top, int width, int height)
    {
        return Column(left) ? "at the left" : Column(left + width - 1) ? "at the right"
            : Row(top) ? "above" : Row(top + height - 1) ? "below" : null;

        bool Column(int x) => Enumerable.Range(top, height).Any(y => IsSolid(x, y));
        bool Row(int y) => Enumerable.Range(left, width).Any(x => IsSolid(x, y));
        bool IsSolid(int x, int y) => page[x, y] >> 24 >= Solid;
    }
}
