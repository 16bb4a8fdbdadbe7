/*
 * Checks that text styles are loaded for the current language, stay until they are unloaded, and
 * that loading ends even if no font is found.
 */
using Tavi.Engine;
using Tavi.Presentation;
using Tavi.Tests.Storage;

namespace Tavi.Tests.Presentation;

public sealed class FontsAssetCollectorTests : StorageTest
{
    [Fact]
    public void Letters_follow_the_language_at_the_next_load_and_a_missing_font_ends_the_wait()
    {
        var folder = Directory.CreateDirectory(Path.Combine(World.Folders.Content, "Resident/Font")).FullName;
        // Only the styles are written, one per language, told apart by the width of the outline.
        // There is no font file at all.
        foreach (var (language, width) in (ReadOnlySpan<(LanguageType, string)>)[(LanguageType.ja_jp, "0.1"), (LanguageType.en_us, "0.2")])
            File.WriteAllText(Path.Combine(folder, $"SourceHanSans-Bold_Text_OutlineBrown_{language}.data"), $"TextStyle Outline={width}");
        World.Assets.Mount(new FolderSource(World.Folders.Content));
        var fonts = FontsAssetCollector.Instance;

        Player.SetLanguage(LanguageType.ja_jp);
        Assert.Equal(0.1f, LoadOutline());
        Player.SetLanguage(LanguageType.en_us);
        // Changing the language alone keeps the old style; unloading and loading again brings the
        // new one.
        Assert.True(fonts.GetMaterial(MaterialType.OutlineBrown, out var old) && old.Outline == 0.1f);
        fonts.UnloadResidentFontAsset();
        Assert.False(fonts.GetMaterial(MaterialType.OutlineBrown, out _));
        Assert.Equal(0.2f, LoadOutline());
        // The font is missing, yet the loading above was reported as finished.
        Assert.False(fonts.GetFontAssets(FontType.Default, out _));

        // Loads, requires the end within ten frames and returns the outline's width.
        float? LoadOutline()
        {
            fonts.ResidentInitialize();
            Run(10);
            Assert.True(fonts.IsResidentInitialized);
            return fonts.GetMaterial(MaterialType.OutlineBrown, out var style) ? style.Outline : null;
        }
    }
}
