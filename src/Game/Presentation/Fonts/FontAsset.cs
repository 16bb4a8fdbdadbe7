namespace Tavi.Presentation;

/// <summary>
/// Gives a text the letters that the player's language has for a purpose. Until they are loaded it keeps those of its template.
/// </summary>
public sealed class FontAsset : Component
{
    [Setting] public FontType FontType { get; set; }

    [Setting] public MaterialType MaterialType { get; set; }

    protected override void OnCreate()
    {
        if (Object.Get<Text>() is not { } text)
            return;
        if (FontsAssetCollector.Instance.GetFontAssets(FontType, out var font))
            text.Font = font;
        if (FontsAssetCollector.Instance.GetMaterial(MaterialType, out var material))
            text.Style = material;
    }
}
