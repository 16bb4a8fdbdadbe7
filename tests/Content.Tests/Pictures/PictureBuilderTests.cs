/*
 * Draws small SVG files with the real drawing tools and looks at what arrives in the output
 * folder. Build can be called several times in a test: content, output and cache stay in the same
 * temporary folder, so a later call meets what an earlier one left. That is how the tests see that
 * mistakes are repeated and that old files go.
 */
using Tavi.Content.Pictures;
using Tavi.Engine;

namespace Tavi.Tests.Pictures;

public sealed class PictureBuilderTests : IDisposable
{
    readonly Folder folder = new();

    public void Dispose() => folder.Dispose();

    /// <returns>What was wrong, and the names of the pictures that were built.</returns>
    (IReadOnlyList<Mistake> Mistakes, string[] Pictures) Build()
    {
        var mistakes = new PictureBuilder(folder["content"], folder["out"], folder["cache"],
            Path.Combine(Folder.Content, "../tools/Content/drawing")).Build(static _ => { });
        // Read back from the written index, so a picture counts only if the game could find it
        // there.
        return (mistakes, [.. SpriteIndex.Read(File.ReadAllText(folder["out/" + SpriteIndex.File]))
            .Select(static entry => entry.Path).Order()]);
    }

    [Fact]
    public void One_that_cannot_be_drawn_does_not_stop_the_others()
    {
        // A filter on something wholly outside ends the drawing process itself. The next one draws it with room for what is near.
        folder.Write("content/A/Bad.svg", Blurred(-9000));
        folder.Write("content/A/Beside.svg", Blurred(-900));
        folder.Write("content/A/Good.svg", "<svg width='20' height='20'><rect width='20' height='20' fill='red'/></svg>");
        // No colour is called redd, so this one fails by its text, where Bad.svg fails in the
        // drawing.
        folder.Write("content/A/Misspelt.svg", "<svg width='20' height='20'><rect width='20' height='20' fill='{redd}'/></svg>");
        var (mistakes, pictures) = Build();
        Assert.Equal(["A/Beside", "A/Good"], pictures);
        Assert.Contains(mistakes, static mistake => mistake.File == "A/Bad.svg");
        Assert.Contains(mistakes, static mistake => mistake.File == "A/Misspelt.svg");
        // Told again until it is mended.
        Assert.Equal(mistakes, Build().Mistakes);

        // The square lies outside the 20 by 20 picture in both cases: at -900 it ends at -891, at
        // -9000 at -8991.
        static string Blurred(int place) =>
            $"<svg width='20' height='20'><filter id='f'><feGaussianBlur stdDeviation='2'/></filter><g filter='url(#f)'>"
                + $"<rect x='{place}' y='{place}' width='9' height='9'/></g></svg>";
    }

    [Fact]
    public void What_is_removed_leaves_the_build()
    {
        // With alone='yes' a picture gets a page of its own, named after it, whose file can be
        // looked for below.
        folder.Write("content/A/Large.svg", "<svg width='20' height='20' alone='yes'/>");
        folder.Write("content/A/Small.svg", "<svg width='20' height='20'/>");
        Assert.Equal(["A/Large", "A/Small"], Build().Pictures);
        File.Delete(folder["content/A/Large.svg"]);
        Assert.Equal(["A/Small"], Build().Pictures);
        Assert.False(File.Exists(folder["out/pages/A/Large.png"]));
    }

    [Fact]
    public void A_large_picture_is_a_jpeg_as_long_as_nothing_shines_through()
    {
        folder.Write("content/A/Large.svg", "<svg width='20' height='20' alone='yes'><rect width='20' height='20' fill='red'/></svg>");
        Build();
        Assert.Equal(["Large.jpg"], Pages());
        // One pixel narrower than the picture, the square leaves a column transparent, which a
        // JPEG cannot hold.
        folder.Write("content/A/Large.svg", "<svg width='20' height='20' alone='yes'><rect width='19' height='20' fill='red'/></svg>");
        Build();
        Assert.Equal(["Large.png"], Pages());

        // Lists the whole folder, so a Large.jpg left beside the new Large.png would fail the
        // test.
        string[] Pages() => Array.ConvertAll(Directory.GetFiles(folder["out/pages/A"]), Path.GetFileName)!;
    }
}
