/*
 * Recolours parts of an SVG drawing in place. Apply gathers the colour attributes of the parts and
 * of the gradients they refer to, and Split turns each into lightness and two directions of
 * colour. Their mean is then moved onto the wished colour, and Join writes the results back as
 * hex. Join reverses Split but for rounding and clamping, so the factors of the two must change
 * together.
 */
using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using Tavi.Engine;

namespace Tavi.Content.Pictures;

/// <summary>
/// Gives parts of a drawing another colour and keeps their light and shade: the middle of their colours becomes the wished one.
/// </summary>
static partial class Tint
{
    public static void Apply(XElement drawing, IReadOnlyList<XElement> parts, Color wished)
    {
        // The colours of a part stand in itself and in the gradients that it is filled with.
        var ids = parts.SelectMany(static part => part.DescendantsAndSelf().Attributes())
            .SelectMany(static a => Reference().Matches(a.Value)).Select(static match => match.Groups[1].Value).ToHashSet();
        var gradients = drawing.Descendants()
            .Where(e => e.Name.LocalName is "linearGradient" or "radialGradient" && ids.Contains(e.Attribute("id")?.Value ?? ""));
        // A part may lie within another and bring the same attribute twice, which would give it
        // double weight in the mean. Distinct compares the attribute objects, so two attributes
        // with equal text both stay.
        var colored = parts.Concat(gradients).SelectMany(static e => e.DescendantsAndSelf().Attributes())
            .Where(static a => a.Name.LocalName is "fill" or "stroke" or "stop-color" && Color.TryParse(a.Value, out _))
            .Distinct().ToList();
        if (colored.Count == 0)
            return;

        var shades = colored.ConvertAll(static a => Split(a.Value));
        var middle = shades.Aggregate(Vector3.Zero, static (sum, shade) => sum + shade) / shades.Count;
        var goal = Split(wished);
        // Distances from the mean shrink to 0.9 in lightness and 0.3 in colour. Lightness 0.5 and
        // 0.7 have the mean 0.6; with a goal of 0.8 they become 0.71 and 0.89. A single colour
        // becomes the goal itself.
        for (var i = 0; i < colored.Count; i++)
            colored[i].Value = Join(goal + (shades[i] - middle) * new Vector3(0.9f, 0.3f, 0.3f));
    }

    static Vector3 Split(string color) => Color.TryParse(color, out var read) ? Split(read) : default;

    /// <summary>Lightness and two directions of colour, in which equal steps look equal.</summary>
    static Vector3 Split(Color color)
    {
        var (r, g, b) = (Linear(color.R), Linear(color.G), Linear(color.B));
        var (l, m, s) = (MathF.Cbrt(0.4122f * r + 0.5363f * g + 0.0514f * b),
            MathF.Cbrt(0.2119f * r + 0.6807f * g + 0.1074f * b), MathF.Cbrt(0.0883f * r + 0.2817f * g + 0.6300f * b));
        // The factors in the second and the third row sum to 0, so a grey, with l, m and s almost
        // equal, gets about 0 in both.
        return new Vector3(
            0.2105f * l + 0.7936f * m - 0.0041f * s, 1.9780f * l - 2.4286f * m + 0.4506f * s, 0.0259f * l + 0.7828f * m - 0.8087f * s);

        static float Linear(float channel) => channel <= 0.04045f ? channel / 12.92f : MathF.Pow((channel + 0.055f) / 1.055f, 2.4f);
    }

    static string Join(Vector3 shade)
    {
        var (l, m, s) = (Cube(shade.X + 0.3963f * shade.Y + 0.2158f * shade.Z),
            Cube(shade.X - 0.1056f * shade.Y - 0.0639f * shade.Z), Cube(shade.X - 0.0895f * shade.Y - 1.2915f * shade.Z));
        var (red, green, blue) = (Byte(4.0767f * l - 3.3077f * m + 0.2310f * s),
            Byte(-1.2684f * l + 2.6098f * m - 0.3413f * s), Byte(-0.0042f * l - 0.7034f * m + 1.7076f * s));
        return string.Create(CultureInfo.InvariantCulture, $"#{red:x2}{green:x2}{blue:x2}");

        static float Cube(float value) => value * value * value;
        // A moved shade may leave the range of 0 to 1, and unclamped it could need more than two
        // hex digits. Negative values take the straight branch, so Pow gets no negative base.
        static int Byte(float linear) => (int)MathF.Round(
            255 * Math.Clamp(linear <= 0.0031308f ? linear * 12.92f : 1.055f * MathF.Pow(linear, 1 / 2.4f) - 0.055f, 0, 1));
    }

    [GeneratedRegex(@"url\(#([^)]+)\)")]
    private static partial Regex Reference();
}
