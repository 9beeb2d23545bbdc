using SableFen.Screens;

namespace SableFen.Pictures;

/// <summary>A picture of every case of the screen catalogue, named "screen-" and the case.</summary>
[Takes(90)]
public sealed class ScreenPictureTests
{
    public static TheoryData<string> Names => ScreenCatalogue.Names();

    [PictureTheory]
    [MemberData(nameof(Names))]
    public void Is_drawn(string name)
    {
        ScreenCase screen = ScreenCatalogue.Named(name);
        Screenshot shot = Studio.Shot($"screen-{name}", () =>
        {
            screen.Arrive();
            screen.Show();
        });
        Assert.True(shot.Contrast > 0.02, $"contrast {shot.Contrast}");
    }
}
