/*
 * Checks what changes the look of things: colours handed down to children or to chosen graphics,
 * the fading cover of the screen, and pictures and text alignment that depend on the language. The
 * tests set the fields of a component on the shared thing, run frames and compare the colour or
 * sprite that results. Red and Sea differ in every channel, so a channel taken from the wrong
 * colour shows.
 */
using Tavi.Engine;
using Tavi.Toolkit;

namespace Tavi.Tests.Toolkit;

public sealed class LookTests : GameTest
{
    static readonly Color Red = new(1, 0, 0, 0.3f), Sea = new(0, 0.5f, 1, 0.8f);

    readonly SceneObject thing;

    public LookTests() => thing = new SceneObject("Thing");

    /// <summary>
    /// Without flags the whole colour is replaced. Alpha only keeps red's 1, 0, 0 and takes 0.8
    /// from Sea; value only multiplies red by 0.5 and keeps its alpha of 0.3; both together give
    /// 0.5, 0, 0 with 0.8.
    /// </summary>
    [Theory]
    [InlineData(false, false, 0, 0.5f, 1, 0.8f)]
    [InlineData(true, false, 1, 0, 0, 0.8f)]
    [InlineData(false, true, 0.5f, 0, 0, 0.3f)]
    [InlineData(true, true, 0.5f, 0, 0, 0.8f)]
    public void All_below_take_a_colour_or_a_part_of_it(bool isAlphaOnly, bool isValueOnly, float r, float g, float b, float a)
    {
        var picture = new SceneObject("Picture", thing.Transform).Add<SpriteRenderer>();
        picture.Color = Red;
        var colours = thing.Add<ChildrenColorManager>();
        (colours.Color, colours.Value, colours.IsAlphaOnly, colours.IsValueOnly) = (Sea, 0.5f, isAlphaOnly, isValueOnly);
        Run(2);
        Assert.Equal(new Color(r, g, b, a), picture.Color);
    }

    [Theory]
    [InlineData(ColorChangeToSpecificGraphics.UpdateType.OnFrame)]
    [InlineData(ColorChangeToSpecificGraphics.UpdateType.OnLateFrame)]
    [InlineData(ColorChangeToSpecificGraphics.UpdateType.OnFixedStep)]
    [InlineData(ColorChangeToSpecificGraphics.UpdateType.EndOfFream)]
    public void Chosen_graphics_fade_together_whenever_they_are_told_to(ColorChangeToSpecificGraphics.UpdateType when)
    {
        var (chosen, other) = (thing.Add<SpriteRenderer>(), new SceneObject("Other").Add<SpriteRenderer>());
        (chosen.Color, other.Color) = (Red, Red);
        var colours = thing.Add<ColorChangeToSpecificGraphics>();
        (colours.Graphics, colours.SetColor, colours.TypeToUpdate) = ([null, chosen], Sea, when);
        // The list begins with an empty entry, which must be passed over without keeping the next
        // one from its colour.
        Run(2);
        // Only the alpha of SetColor arrives, and a graphic outside the list keeps its own.
        Assert.Equal((Red with { A = 0.8f }, Red), (chosen.Color, other.Color));
    }

    [Fact]
    public void A_cover_goes_once_nothing_of_it_is_seen()
    {
        var fade = FadeManager.Instance;
        fade.Initialize();
        // The cover may be asleep before the first fade, so the search includes inactive objects.
        var cover = World.FindAll<RawImage>(withInactive: true).Single();
        foreach (var (from, to) in ((float, float)[])[(0, 1), (1, 0)])
        {
            fade.StartFade(from, to, 0.5f, 1, 1, 1);
            // Fifteen frames of a sixtieth are 0.25 of the 0.5 seconds, so the alpha is halfway in
            // both directions.
            Run(15);
            Assert.Equal((true, true), (fade.IsFade, cover.Object.IsActive));
            Assert.Equal(0.5f, fade.FadeColor.A, 1e-3f);
            // Thirty-five frames in all are past the end. A cover at alpha 1 stays active, while
            // one at 0 is switched off.
            Run(20);
            Assert.Equal((false, to, to > 0), (fade.IsFade, fade.FadeColor.A, cover.Object.IsActive));
        }
    }

    [Theory]
    [InlineData(LanguageType.ja_jp, 0, TextAlign.Center)]
    [InlineData(LanguageType.en_us, 1, TextAlign.Right)]
    public void Pictures_and_lines_follow_the_language(LanguageType language, int picture, TextAlign align)
    {
        Player.SetLanguage(language);
        Sprite[] pictures = [new("ja", null!, default, default, default), new("en", null!, default, default, default)];
        // The thing sleeps until its components have their pictures and settings, because they
        // read the language when they wake.
        thing.SetActive(false);
        var (image, sprite, text) = (thing.Add<Image>(), thing.Add<SpriteRenderer>(), thing.Add<Text>());
        (thing.Add<UIImageControl>().Sprites, thing.Add<UISpriteRendererControl>().Sprites) = (pictures[..1], pictures);
        var setting = thing.Add<LanguageConfigForText>();
        (text.Align, setting.SelectLanguageType, setting.Alignment) = (TextAlign.Center, LanguageType.en_us, TextAlign.Right);
        thing.SetActive(true);
        Run();
        // The alignment changes only if the language is the selected one: English turns Center
        // into Right, Japanese leaves it.
        Assert.Equal((pictures[picture], align), (sprite.Sprite, text.Align));
        // Nobody has drawn that one.
        Assert.Equal(picture == 0 ? pictures[0] : null, image.Sprite);
        // With both pictures given, SetSprite works at once and needs no frame.
        thing.Get<UIImageControl>()!.Sprites = pictures;
        thing.Get<UIImageControl>()!.SetSprite(language);
        Assert.Equal(pictures[picture], image.Sprite);
    }
}
