/*
 * Builds the text of one SVG that holds the given pictures, scaled down where needed, in rows from
 * left to right. It keeps a pen position and the height of the current row, and starts a new row
 * when the next picture would pass the right edge.
 */
using System.Globalization;
using System.Text;
using Tavi.Engine;

namespace Tavi.Content.Pictures;

/// <summary>Many drawn pictures in one, in rows, each with its name below.</summary>
static class PictureSheet
{
    const float Width = 1800, Gap = 14, Letters = 20;

    public static string Arrange(IReadOnlyList<(Picture Picture, string File)> drawn)
    {
        var svg = new StringBuilder();
        // A few are looked at closely.
        var tallest = drawn.Count <= 4 ? 1000f : 330;
        var (x, y, rowHeight) = (Gap, Gap, 0f);
        foreach (var (picture, file) in drawn)
        {
            var bytes = File.ReadAllBytes(file);
            var size = new PictureFile(bytes);
            // Never enlarges. With a limit of 330, a picture of 1200 by 300 counts as 660, so it
            // is halved to 600 by 150.
            var scale = Math.Min(1, tallest / Math.Max(size.Width * 0.55f, size.Height));
            var (width, height) = (size.Width * scale, size.Height * scale);
            // Narrow pictures still get 90 units for their name and stand in the middle of them.
            var room = Math.Max(width, 90);
            if (x + room > Width)
                (x, y, rowHeight) = (Gap, y + rowHeight + Gap + Letters, 0);
            // Numbers need the invariant culture, as a decimal comma would break the attributes.
            svg.Append(CultureInfo.InvariantCulture, $"""
                <image x="{x + (room - width) / 2}" y="{y}" width="{width}" height="{height}"
                    href="data:image/png;base64,{Convert.ToBase64String(bytes)}"/>
                <text x="{x + room / 2}" y="{y + height + 14}" font-size="12" text-anchor="middle">{Path.GetFileName(picture.Path)}</text>
                """);
            x += room + Gap;
            rowHeight = Math.Max(rowHeight, height);
        }
        return string.Create(CultureInfo.InvariantCulture, $"""
            <svg xmlns="http://www.w3.org/2000/svg" width="{Width}" height="{y + rowHeight + Gap + Letters}">
            <rect width="100%" height="100%" fill="#9cc3b9"/>{svg}</svg>
            """);
    }
}
