using System.Globalization;

namespace Tavi.Engine;

/// <summary>How numbers stand in content: with a point, whatever the machine's language.</summary>
static class Numbers
{
    public const NumberStyles Float = NumberStyles.Float;

    public static readonly CultureInfo Plain = CultureInfo.InvariantCulture;
}
