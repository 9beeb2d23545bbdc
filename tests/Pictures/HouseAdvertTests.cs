/*
 * Shows a video advert for two turn numbers, lets some seconds pass, and requires a contrast above
 * 0.02 so that an almost empty picture fails.
 */
using SableFen.Game.Services;
using SableFen.Screens;

namespace SableFen.Pictures;

public sealed class HouseAdvertTests
{
    [PictureTheory]
    [InlineData(0, 2.5f)]
    [InlineData(4, 5.5f)]
    public void Is_drawn(int turn, float seconds)
    {
        Screenshot shot = Studio.Shot($"advert-{turn}", () =>
        {
            ScreenCase.Arrive(isBeforeMap: true);
            HouseAdvert.Show(turn, isVideo: true, HouseAds.VideoSeconds);
            ScreenCase.Pass(seconds);
        });
        Assert.True(shot.Contrast > 0.02, $"contrast {shot.Contrast}");
    }
}
