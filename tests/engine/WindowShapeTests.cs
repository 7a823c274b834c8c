namespace Brindlecourt.Tests;

public sealed class WindowShapeTests
{
    [Theory]
    [InlineData(1366, 768, 1228, 691)]
    [InlineData(2560, 1080, 1728, 972)]
    [InlineData(1024, 768, 921, 691)]       // 16:9 would not fit
    [InlineData(900, 1600, 809, 1440)]      // stands upright
    public void The_first_window_is_as_wide_as_the_display_allows(int displayWidth, int displayHeight, int width, int height) =>
        Assert.Equal(new WindowShape(width, height), WindowShape.FirstOn(displayWidth, displayHeight));

    [Theory]
    [InlineData(1000, 700, 1000, 700)]
    [InlineData(2000, 1200, 1228, 691)]     // from a display that is gone
    [InlineData(300, 900, 1228, 691)]
    public void A_window_opens_as_it_was_closed_where_it_fits(int lastWidth, int lastHeight, int width, int height) =>
        Assert.Equal(new WindowShape(width, height, IsMaximized: true), new WindowShape(lastWidth, lastHeight, IsMaximized: true).FitOn(1366, 768));
}
