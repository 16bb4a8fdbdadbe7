/*
 * Checks the window size that DesktopWindow.Fit chooses: in these rows 1920 x 1080 times the
 * density, or 92 % of the display where that is smaller, as 1366 gives 1256.
 */
using Microsoft.Xna.Framework;
using Tavi.Engine.Desktop;

namespace Tavi.Tests.Window;

public sealed class SizeTests
{
    [Theory]
    [InlineData(2560, 1440, 1, 1920, 1080)]
    [InlineData(1366, 768, 1, 1256, 706)]
    [InlineData(3840, 2160, 1, 1920, 1080)]
    [InlineData(3840, 2160, 2, 3532, 1987)]
    public void The_window_is_as_large_as_it_looks_on_a_plain_display(int width, int height, float density,
        int expectedWidth, int expectedHeight) =>
        Assert.Equal(new Point(expectedWidth, expectedHeight), DesktopWindow.Fit(width, height, density));
}
