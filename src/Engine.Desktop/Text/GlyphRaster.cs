using static StbTrueTypeSharp.StbTrueType;

namespace Tavi.Engine.Desktop;

/// <summary>Turns the letters of one font file into pixels.</summary>
sealed class GlyphRaster
{
    readonly FontFace face;
    readonly stbtt_fontinfo font;

    public GlyphRaster(FontFace face)
    {
        this.face = face;
        font = CreateFont(face.Data.ToArray(), 0) ?? throw new InvalidDataException("The font cannot be drawn.");
    }

    /// <summary>Draws a letter with an empty margin of <paramref name="margin"/> pixels. None for one that shows nothing.</summary>
    /// <param name="size">Font size in pixels.</param>
    public unsafe GlyphPixels? Draw(int character, float size, int margin)
    {
        var glyph = face.GlyphOf(character);
        var scale = stbtt_ScaleForPixelHeight(font, size);
        int left, top, right, bottom;
        stbtt_GetGlyphBitmapBox(font, glyph, scale, scale, &left, &top, &right, &bottom);
        if (right <= left || bottom <= top)
            return null;
        var (width, height) = (right - left + 2 * margin, bottom - top + 2 * margin);
        var coverage = new byte[width * height];
        fixed (byte* inner = &coverage[margin * width + margin])
            stbtt_MakeGlyphBitmap(font, inner, right - left, bottom - top, width, scale, scale, glyph);
        return new GlyphPixels(coverage, width, height, left - margin, -(top - margin));
    }
}
