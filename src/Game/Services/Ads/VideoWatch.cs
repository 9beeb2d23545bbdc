using SableFen.Engine;
using SableFen.Game.Ui;

namespace SableFen.Game.Services;

/// <summary>
/// Sits on a video button. While that shows, it has the screen refreshed when the rules no longer allow a video there, or do again. One
/// that is closed early counts for them too.
/// </summary>
public sealed class VideoWatch : Component
{
    private SEGMENT_ID place;
    private bool wasAllowed;
    private Action refresh = null!;
    private OncePerSecond everySecond;

    private static AdsController Ads => Core.VSystem.instance.adsController;

    public static void Add(Button video, SEGMENT_ID place, Action refresh) =>
        video.Object.Add<VideoWatch>(made => (made.place, made.refresh) = (place, refresh));

    protected override void Enabled() => wasAllowed = Ads.AllowsVideo(place);

    protected override void Step()
    {
        if (everySecond.IsDue() && !Ads.IsAdShowing && Ads.AllowsVideo(place) != wasAllowed)
        {
            wasAllowed = !wasAllowed;
            refresh();
        }
    }
}
