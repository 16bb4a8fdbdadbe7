namespace Tavi.Presentation;

/// <summary>Colours that texts name.</summary>
public static class ColorDefine
{
    /// <summary>Of a number that is too small, as texts write it.</summary>
    public const string RedCode = "#DB5858FF";

    public static readonly Color Red = Color.TryParse(RedCode, out var red) ? red : default;
}
