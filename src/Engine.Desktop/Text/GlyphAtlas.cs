using System.Numerics;
using Microsoft.Xna.Framework.Graphics;
using Rectangle = Microsoft.Xna.Framework.Rectangle;

namespace Tavi.Engine.Desktop;

/// <summary>
/// Draws letters as parts of a few textures that fill up as letters are asked for. Letters are kept in a ladder of sizes, so that a text
/// which grows or shrinks does not draw each of its sizes anew.
/// </summary>
public sealed class GlyphAtlas(GraphicsDevice device) : IGlyphs, IDisposable
{
    const int PageSize = 2048;
    const int MostPages = 4;
    const float SizeStep = 1.12f;
    const float Slant = 0.2f;

    readonly Dictionary<FontFace, GlyphRaster> rasters = [];
    readonly Dictionary<(FontFace Face, int Character, int Step, int Outline), Glyph?> glyphs = [];
    readonly List<Page> pages = [];

    /// <summary>A letter in its page.</summary>
    /// <param name="Min">Its lower left corner, in pixels from where the letter stands.</param>
    sealed record Glyph(Texture Texture, Rect Area, Vector2 Min, float Size);

    /// <summary>A texture that fills up in rows.</summary>
    sealed class Page(Texture texture, Texture2D pixels)
    {
        public readonly Texture Texture = texture;
        public readonly Texture2D Pixels = pixels;
        int x, y, rowHeight;

        public bool TryPlace(int width, int height, out int left, out int top)
        {
            if (x + width > PageSize)
                (x, y, rowHeight) = (0, y + rowHeight, 0);
            (left, top) = (x, y);
            if (y + height > PageSize)
                return false;
            x += width;
            rowHeight = Math.Max(rowHeight, height);
            return true;
        }
    }

    public void Paint(
        Painter painter, FontFace face, int character, float size, float outline,
        bool italic, in Matrix4x4 toWorld, Vector2 place, Color color)
    {
        // As large as the letter is seen, so that its pixels are the window's.
        var scale = new Vector2(toWorld.M21, toWorld.M22).Length() * painter.PixelsPerUnit;
        var step = (int)MathF.Round(MathF.Log(Math.Clamp(size * scale, 6, 400)) / MathF.Log(SizeStep));
        var pixels = MathF.Pow(SizeStep, step);
        // Outlines in quarters of a pixel.
        if (Find(face, character, step, pixels, (int)MathF.Round(outline * pixels / size * 4)) is not { } glyph)
            return;

        var unit = size / glyph.Size;
        var min = place + glyph.Min * unit;
        var max = min + new Vector2(glyph.Area.Width, glyph.Area.Height) * unit;
        if (!italic)
        {
            painter.Quad(glyph.Texture, toWorld, min, max, glyph.Area, color);
            return;
        }
        var (low, high) = ((min.Y - place.Y) * Slant, (max.Y - place.Y) * Slant);
        painter.Quad(
            glyph.Texture,
            Vector3.Transform(new Vector3(min.X + low, min.Y, 0), toWorld), Vector3.Transform(new Vector3(min.X + high, max.Y, 0), toWorld),
            Vector3.Transform(new Vector3(max.X + high, max.Y, 0), toWorld), Vector3.Transform(new Vector3(max.X + low, min.Y, 0), toWorld),
            glyph.Area, color);
    }

    /// <summary>Makes room when too many letters are kept. Called between frames, when no picture refers to them.</summary>
    public void Step()
    {
        if (pages.Count > MostPages)
            Dispose();
    }

    /// <summary>The fonts up to now are nobody's any more.</summary>
    public void Forget()
    {
        Dispose();
        rasters.Clear();
    }

    public void Dispose()
    {
        foreach (var page in pages)
            page.Texture.Dispose();
        pages.Clear();
        glyphs.Clear();
    }

    Glyph? Find(FontFace face, int character, int step, float pixels, int outline)
    {
        var key = (face, character, step, outline);
        if (!glyphs.TryGetValue(key, out var glyph))
            glyphs[key] = glyph = Draw(face, character, pixels, outline / 4f);
        return glyph;
    }

    Glyph? Draw(FontFace face, int character, float pixels, float outline)
    {
        if (!rasters.TryGetValue(face, out var raster))
            rasters[face] = raster = new GlyphRaster(face);
        var drawn = raster.Draw(character, pixels, (int)MathF.Ceiling(outline) + 1);
        if (drawn is null)
            return null;
        if (outline > 0)
            drawn = drawn.Widen(outline);

        var (page, left, top) = Place(drawn.Width, drawn.Height);
        var white = new uint[drawn.Coverage.Length];
        for (var i = 0; i < white.Length; i++)
            white[i] = drawn.Coverage[i] * 0x01010101u;
        page.Pixels.SetData(0, new Rectangle(left, top, drawn.Width, drawn.Height), white, 0, white.Length);
        return new Glyph(
            page.Texture, new Rect(left, top, drawn.Width, drawn.Height), new Vector2(drawn.Left, drawn.Top - drawn.Height), pixels);
    }

    (Page Page, int Left, int Top) Place(int width, int height)
    {
        if (pages.Count == 0 || !pages[^1].TryPlace(width, height, out var left, out var top))
        {
            var pixels = new Texture2D(device, PageSize, PageSize);
            pixels.SetData(new uint[PageSize * PageSize]);
            var state = new DeviceTexture();
            state.Finish(pixels);
            pages.Add(new Page(new Texture($"Letters {pages.Count + 1}", PageSize, PageSize) { Device = state }, pixels));
            pages[^1].TryPlace(width, height, out left, out top);
        }
        return (pages[^1], left, top);
    }
}
