using StbImageSharp;
using Tavi.Engine;

namespace Tavi.Content.Pictures;

/// <summary>Puts many small pictures on few large pages, those of one folder side by side, so that they are drawn together.</summary>
public sealed class Atlas
{
    /// <summary>Larger ones get a texture of their own.</summary>
    public const int LargestPicture = 900;

    const int PageSize = 2048;

    /// <summary>Free pixels between pictures: none bleeds into its neighbour when shown small.</summary>
    const int Gap = 8;

    const int Edge = 2;

    readonly List<Page> pages = [];

    sealed class Page
    {
        public required string Name;
        public readonly Pixels Pixels = new(PageSize, PageSize);
        public int ShelfY = Gap, ShelfHeight, X = Gap;
    }

    /// <summary>Finds places for drawn pictures and writes the pages.</summary>
    /// <param name="group">Names the pages.</param>
    public static List<SpriteIndex.Entry> Write(string group, IReadOnlyList<(Picture Picture, string File)> drawn, string output)
    {
        var atlas = new Atlas();
        var entries = new List<SpriteIndex.Entry>();
        var decoded = drawn.AsParallel().AsOrdered().Select(static item => (item.Picture, Pixels: Read(item.File))).ToList();
        // Pictures of a folder stay together. Folders of small ones come first: those are drawn in great numbers and should share a page.
        // Within a folder the high ones come first, so that shelves fill well.
        var ordered = decoded.GroupBy(static item => Path.GetDirectoryName(item.Picture.Path))
            .OrderBy(static folder => folder.Max(static item => item.Pixels.Height))
            .ThenBy(static folder => folder.Key, StringComparer.Ordinal)
            .SelectMany(static folder => folder.OrderByDescending(static item => item.Pixels.Height)
                .ThenBy(static item => item.Picture.Path, StringComparer.Ordinal));
        foreach (var (picture, pixels) in ordered)
        {
            var (page, x, y) = atlas.Place(group, pixels);
            // The outermost pixels go on a little, so that the edge of a full picture stays full between two pixels.
            for (var row = -Edge; row < pixels.Height + Edge; row++)
            {
                var from = pixels.Data.AsSpan(Math.Clamp(row, 0, pixels.Height - 1) * pixels.Width, pixels.Width);
                var to = page.Pixels.Data.AsSpan((y + row) * PageSize + x - Edge, pixels.Width + 2 * Edge);
                to[..Edge].Fill(from[0]);
                from.CopyTo(to[Edge..]);
                to[^Edge..].Fill(from[^1]);
            }
            entries.Add(
                new SpriteIndex.Entry(picture.Path, page.Name, new Rect(x, y, pixels.Width, pixels.Height), picture.Pivot, picture.Border));
        }
        Parallel.ForEach(atlas.pages, page =>
        {
            var used = page.ShelfY + page.ShelfHeight + Gap;
            var cut = Math.Min(PageSize, (used + 255) / 256 * 256);
            new Pixels(PageSize, cut, page.Pixels.Data[..(PageSize * cut)]).SavePng(Path.Combine(output, page.Name + ".png"));
        });
        return entries;
    }

    (Page Page, int X, int Y) Place(string group, Pixels pixels)
    {
        foreach (var page in pages)
            if (TryPlace(page, pixels, out var at))
                return (page, at.X, at.Y);
        pages.Add(new Page { Name = $"pages/{group}{pages.Count}" });
        return TryPlace(pages[^1], pixels, out var first)
            ? (pages[^1], first.X, first.Y)
            : throw new InvalidOperationException("A picture is larger than a page.");
    }

    static bool TryPlace(Page page, Pixels pixels, out (int X, int Y) at)
    {
        if (page.X + pixels.Width + Gap > PageSize || pixels.Height > page.ShelfHeight && page.ShelfY + pixels.Height + Gap > PageSize)
        {
            var next = page.ShelfY + page.ShelfHeight + Gap;
            if (next + pixels.Height + Gap > PageSize)
            {
                at = default;
                return false;
            }
            (page.ShelfY, page.ShelfHeight, page.X) = (next, 0, Gap);
        }
        at = (page.X, page.ShelfY);
        page.X += pixels.Width + Gap;
        page.ShelfHeight = Math.Max(page.ShelfHeight, pixels.Height);
        return true;
    }

    static Pixels Read(string file)
    {
        var image = ImageResult.FromMemory(File.ReadAllBytes(file), ColorComponents.RedGreenBlueAlpha);
        var pixels = new Pixels(image.Width, image.Height);
        for (var i = 0; i < pixels.Data.Length; i++)
            pixels.Data[i] = BitConverter.ToUInt32(image.Data, i * 4);
        Pixels.Premultiply(pixels.Data);
        return pixels;
    }
}
