/*
 * Tests how a picture's source text becomes finished SVG: colour names, variants, pictures within
 * pictures and emoji are all resolved by the time Read's result is enumerated. Each test writes
 * its sources to its own folder, and the palette knows just amber and teal.
 */
using Tavi.Content.Pictures;
using Tavi.Engine;

namespace Tavi.Tests.Pictures;

public sealed class PictureSourceTests : IDisposable
{
    /// <summary>Shared, since there are many of them.</summary>
    static readonly EmojiDrawings Drawings = new(Path.Combine(Folder.Content, "../tools/Content/drawing/node_modules"));

    readonly Folder folder = new();
    readonly PictureSource source;

    public PictureSourceTests()
    {
        var palette = new Palette();
        palette.Add("Test.palette", "amber #ffb84a\nteal #3c7580", []);
        source = new PictureSource(folder.Path, palette, Drawings);
    }

    public void Dispose() => folder.Dispose();

    [Theory]
    [InlineData("<rect fill='{ambre}'/>", 2, "did you mean \"amber\"")]
    [InlineData("<g>\n<emoji name='strawbery'/></g>", 3, "did you mean \"strawberry\"")]
    [InlineData("<emoji name='lemon' wihtout='1'/>", 2, "did you mean \"without\"")]
    [InlineData("<emoji name='lemon' only='1 99'/>", 2, "not \"99\"")]
    [InlineData("<emoji name='lemon'><prat of='1'/></emoji>", 2, "<part of=")]
    [InlineData("<picture of='Tulip_Blu'/>", 2, "did you mean \"Tulip_Blue\"")]
    [InlineData("<picture of='Wrong'/>", 2, "drawn within itself")]
    public void What_is_misspelt_is_told_with_its_place(string within, int line, string hint)
    {
        // Stands for Tulip_Red and Tulip_Blue, the latter being what "Tulip_Blu" is close to.
        folder.Write("Tulip_{color}.svg", "<svg width='8' height='8' each=\"color: Red Blue\"/>");
        folder.Write("Wrong.svg", $"<svg width='8' height='8'>\n{within}</svg>");
        // ToList goes through the whole result, so a mistake that shows only on the way is caught
        // too.
        var mistake = Assert.Throws<PictureException>(() => source.Read("Wrong.svg").ToList());
        Assert.Equal(line, mistake.Line);
        Assert.Contains(hint, mistake.Message);
    }

    [Fact]
    public void Variants_are_drawn_also_within_others()
    {
        // The two lists of "each" go side by side: Small has r 2, Large has r 4. The 4 holds
        // against the r='9' given from outside, whereas fill, which the dot leaves open, is taken
        // from there.
        folder.Write(
            "Dot_{size}.svg", "<svg width='8' height='8' each=\"size: Small Large; r: 2 4\"><circle r='{r}' fill='{fill}'/></svg>");
        folder.Write("Row.svg", "<svg width='8' height='8'><picture of='Dot_Large' r='9' fill='{teal}'/></svg>");
        var picture = Assert.Single(source.Read("Row.svg"));
        Assert.Contains("<circle r=\"4\" fill=\"#3c7580\"", picture.Svg);
    }

    [Fact]
    public void A_tint_keeps_light_and_shade()
    {
        folder.Write("Heart.svg", "<svg width='8' height='8'><emoji name='red-heart' tint='#3c7580'/></svg>");
        // Every piece after the first begins with a colour such as #3c7580, seven characters long.
        var colors = source.Read("Heart.svg").Single().Svg.Split("stop-color=\"").Skip(1)
            .Select(static part => Color.TryParse(part[..7], out var color) ? color : throw new FormatException(part[..7])).ToList();
        // The tint has 128 of blue to 60 of red, about 2.1 to 1, so 1.5 leaves room for the
        // shades.
        Assert.True(colors.Average(static color => color.B) > colors.Average(static color => color.R) * 1.5f, "the red is gone");
        Assert.True(colors.Distinct().Count() > 2, "shades are left");
    }
}
