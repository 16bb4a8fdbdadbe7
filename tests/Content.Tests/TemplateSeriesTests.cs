/*
 * Checks that one series text yields a template for each combination of its "each" lines, and that
 * columns of unequal length yield a mistake and no file.
 */
using Tavi.Content;
using Tavi.Engine;

namespace Tavi.Tests;

public class TemplateSeriesTests
{
    [Fact]
    public void One_file_makes_a_template_for_each_pair_of_columns()
    {
        var mistakes = new List<Mistake>();
        var made = TemplateSeries.Make("{who}/{n}.tpl",
            "each who: A B; size: 1 2\neach n: 7 8\nscale {size}\n  Any Record={Name=x}", mistakes);
        // Columns of one line go in step, A with 1 and B with 2, while the two lines are crossed:
        // 2 * 2 files. The scale stays on the third line.
        Assert.Equal([("A/7.tpl", "scale 1"), ("A/8.tpl", "scale 1"), ("B/7.tpl", "scale 2"), ("B/8.tpl", "scale 2")],
            made.Select(static file => (file.File, file.Text.Split('\n')[2])));
        // Braces that name no column are left as they are.
        Assert.All(made, static file => Assert.EndsWith("{Name=x}", file.Text));
        Assert.Empty(mistakes);
        Assert.Empty(TemplateSeries.Make("{who}.tpl", "each who: A B; size: 1", mistakes));
        Assert.Equal(("{who}.tpl", 1), (mistakes[0].File, mistakes[0].Line));
    }
}
