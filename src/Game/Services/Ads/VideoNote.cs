using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Ui;

namespace SableFen.Game.Services;

/// <summary>Keeps a video button's place while there is no video: it says when the next one comes, and gives way to it then.</summary>
public sealed class VideoNote : Component
{
    private SEGMENT_ID place;
    private Action videoIsBack = null!;
    private int? shown;

    public Button Button { get; private set; } = null!;

    private static AdsController Ads => Core.VSystem.instance.adsController;

    public static VideoNote Add(SceneObject parent, Area area, SEGMENT_ID place, Action videoIsBack)
    {
        Button button = parent.AddButton("VideoNote", " ", area, () => { });
        (button.IsInteractable, button.Object.Active) = (false, false);
        button.Part<Label>("Face/Label").MaxLines = 2;
        return button.Object.Add<VideoNote>(made => (made.Button, made.place, made.videoIsBack) = (button, place, videoIsBack));
    }

    /// <summary>Shows itself unless there is a video, or nothing to wait for.</summary>
    public bool Show(bool isWanted = true)
    {
        Object.Active = isWanted && !Ads.CanShowVideoAds(place) && Ads.HasVideoPlace(place);
        return Object.Active;
    }

    protected override void Enabled() => Step();

    protected override void Step()
    {
        if (Ads.CanShowVideoAds(place))
        {
            Object.Active = false;
            videoIsBack();
            return;
        }

        if (Ads.SecondsToVideo(place) is var seconds && seconds != shown)
        {
            shown = seconds;
            Button.SetText(seconds > 0 ? Ads.NextVideo(place) : UiScreen.Say("No video available"));
        }
    }
}
