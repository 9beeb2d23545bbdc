using SableFen.Engine;
using SableFen.Game.Ui;

namespace SableFen.Game.Services;

/// <summary>
/// Sits on a video button, or on what stands in its place meanwhile, and has the screen refreshed when the other should show: a new
/// video has come, or the rules allow no more. A video that is closed early counts for them too.
/// </summary>
public sealed class VideoWatch : Component
{
    private SEGMENT_ID place;
    private bool offersVideo;
    private Action refresh = null!;
    private OncePerSecond everySecond;

    private static AdsController Ads => Core.VSystem.instance.adsController;

    /// <summary>The button does not wait for the network, which loads the next video in a moment.</summary>
    private bool IsOutdated => offersVideo ? !Ads.AllowsVideo(place) : Ads.CanShowVideoAds(place);

    public static void Add(Button control, SEGMENT_ID place, bool offersVideo, Action refresh) =>
        control.Object.Add<VideoWatch>(made => (made.place, made.offersVideo, made.refresh) = (place, offersVideo, refresh));

    protected override void Step()
    {
        if (everySecond.IsDue() && !Ads.IsAdShowing && IsOutdated)
        {
            refresh();
        }
    }
}
