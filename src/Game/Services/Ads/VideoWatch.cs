using SableFen.Engine;
using SableFen.Game.Ui;

namespace SableFen.Game.Services;

/// <summary>Has the screen refreshed when the rules no longer allow a video there, or do again. One that is closed early counts for them too.</summary>
public sealed class VideoWatch : Component
{
    private SEGMENT_ID place;
    private bool wasAllowed;
    private Action refresh = null!;
    private OncePerSecond everySecond;

    private static AdsController Ads => Core.VSystem.instance.adsController;

    /// <param name="host">It watches while this shows. Only on more than the button itself can it bring one back that went.</param>
    public static void Add(SceneObject host, SEGMENT_ID place, Action refresh) =>
        host.Add<VideoWatch>(made => (made.place, made.refresh) = (place, refresh));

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
