namespace Tavi.Engine;

/// <summary>The kinds of materials, with the values that each reads.</summary>
public static class MaterialKinds
{
    /// <summary>
    /// The shape alone, in one colour and a little larger: "_OutColor" (colour), "_Alpha" (0 to 1), "_Width" (world units). Drawn
    /// behind the same sprite it is an outline.
    /// </summary>
    public const string Outline = "Outline";

    /// <summary>The picture mixed with a colour: "_OutColor", whose opacity is the colour's share.</summary>
    public const string Tint = "Tint";

    /// <summary>
    /// The picture moved within its own area, coming in again at the other side: "_MainTex" (two numbers, each from 0 to 1).
    /// </summary>
    public const string Scroll = "Scroll";

    /// <summary>
    /// A ring of waves that runs outwards: "_Center" (a place in the picture, 0 to 1 from the bottom left), "_PlayTime"
    /// (seconds), "_Speed".
    /// </summary>
    public const string Wave = "Wave";

    /// <summary>Soft: "_GaussWeight" (an odd number of shares, the middle one for the pixel itself).</summary>
    public const string Blur = "Blur";

    /// <summary>Darker where a texture is transparent: "_MaskTex" (texture), "_Dark" (share of light taken away there).</summary>
    public const string Mask = "Mask";

    public static readonly IReadOnlyList<string> All = [Outline, Tint, Scroll, Wave, Blur, Mask];
}
