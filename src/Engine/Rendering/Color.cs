/*
 * Holds a colour as four unclamped floats, so tinting and blending may leave 0 to 1; only packing
 * limits them. Text is read with red in the highest byte, whereas packing puts red in the lowest.
 */
using System.Globalization;
using System.Numerics;

namespace Tavi.Engine;

/// <summary>A colour with opacity. Channels above 1 show as 1.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(0, 0, 0, 0);

    public Color WithAlpha(float alpha) => this with { A = alpha };

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    /// <summary>
    /// The share t is not limited: 0 gives the first colour, and values outside 0 to 1 run past the
    /// ends.
    /// </summary>
    public static Color Lerp(Color from, Color to, float t) => new(
        from.R + (to.R - from.R) * t, from.G + (to.G - from.G) * t, from.B + (to.B - from.B) * t, from.A + (to.A - from.A) * t);

    /// <summary>Reads "#rgb", "#rrggbb" or "#rrggbbaa".</summary>
    public static bool TryParse(string text, out Color color)
    {
        color = White;
        // Each digit is doubled, so "#f80" goes on as "#ff8800".
        if (text.Length == 4 && text[0] == '#')
            text = $"#{text[1]}{text[1]}{text[2]}{text[2]}{text[3]}{text[3]}";
        if (text.Length is not (7 or 9) || text[0] != '#'
            || !uint.TryParse(text.AsSpan(1), NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var bits))
            return false;
        // Six digits move up a byte to make room for full opacity, so both lengths split alike
        // below.
        if (text.Length == 7)
            bits = bits << 8 | 255;
        color = new Color((bits >> 24) / 255f, (bits >> 16 & 255) / 255f, (bits >> 8 & 255) / 255f, (bits & 255) / 255f);
        return true;
    }

    /// <summary>As four bytes, red lowest, with the opacity multiplied in: the form in which pictures are drawn.</summary>
    public uint Pack()
    {
        var alpha = Math.Clamp(A, 0, 1);
        // The added half makes the cast round: white at opacity 0.5 gives 128 in all four bytes.
        // The most is 255.5, which still fits its byte.
        var scaled = Vector4.Clamp(new Vector4(R, G, B, 1), Vector4.Zero, Vector4.One) * (alpha * 255) + new Vector4(0.5f);
        return (uint)scaled.X | (uint)scaled.Y << 8 | (uint)scaled.Z << 16 | (uint)scaled.W << 24;
    }
}
