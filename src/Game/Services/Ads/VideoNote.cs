using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Ui;

namespace SableFen.Game.Services;

/// <summary>Keeps a video button's place while there is no video, and says when the next one comes.</summary>
public sealed class VideoNote : Component
{
    private SEGMENT_ID place;
    private OncePerSecond everySecond;

    public Button Button { get; private set; } = null!;

    private static AdsController Ads => Core.VSystem.instance.adsController;

    /// <param name="refresh">Shows the button or the note, whichever is right now.</param>
    public static VideoNote Add(Button video, SEGMENT_ID place, Action refresh)
    {
        Button button = video.Object.Parent!.AddButton("VideoNote", " ", video.Object.Get<Widget>()!.Rect, () => { });
        (button.IsInteractable, button.Object.Active) = (false, false);
        button.Part<Label>("Face/Label").MaxLines = 2;
        VideoWatch.Add(video, place, offersVideo: true, refresh);
        VideoWatch.Add(button, place, offersVideo: false, refresh);
        return button.Object.Add<VideoNote>(made => (made.Button, made.place) = (button, place));
    }

    /// <summary>Shows itself unless there is a video, or nothing to wait for.</summary>
    public bool Show(bool isWanted = true)
    {
        Object.Active = isWanted && !Ads.CanShowVideoAds(place) && Ads.HasVideoPlace(place);
        return Object.Active;
    }

    protected override void Enabled() => ShowTime();

    protected override void Step()
    {
        if (everySecond.IsDue())
        {
            ShowTime();
        }
    }

    private void ShowTime() => Button.SetText(Ads.NextVideo(place, UiScreen.Say("No video available")));
}
