namespace SableFen.Engine.Tests.Window;

public sealed class WindowRoomTests
{
    /// <summary>A monitor to the right of another, with a taskbar below; the title bar and the borders are taken off.</summary>
    private static readonly WindowRoom room = new(1928, 31, 1264, 640);

    [Theory]
    [InlineData(1000, 600, 2060, 51, 1000, 600)]
    [InlineData(1280, 720, 1928, 31, 1264, 640)]
    [InlineData(2560, 500, 1928, 101, 1264, 500)]
    public void A_window_is_shown_whole_whatever_its_size_was(
        int width,
        int height,
        int left,
        int top,
        int shownWidth,
        int shownHeight
    ) => Assert.Equal(new WindowRoom(left, top, shownWidth, shownHeight), room.Fit(width, height));
}
