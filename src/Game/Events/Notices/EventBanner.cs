/*
 * Puts a door for the running event on the map and keeps its banner up to date. In describes the
 * door and its click, Watch attaches this component to that door's button, and Created then builds
 * the widgets inside the button. Enabled requests a missing picture or missing data, and Step
 * redraws from BundleUtil, EventTimeLeft and DownloadManager. These meet in isDownloading:
 * DownloadEvent_OnClick raises it, the request's callbacks lower it, and Step chooses by it what
 * to show.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Campaign;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Events.Notices;

/// <summary>
/// The map's banner of an event that is no battle pass. It leads to World Ops, whose chests the event changes, and fetches the
/// event's own data by itself. The button is for trying again.
/// </summary>
public sealed class EventBanner : Component
{
    private const string DoorName = "EventBanner";
    private const int TextNoEvent = 5303;

    private Picture picture = null!;
    private Label remaining = null!,
        speedInfo = null!;
    private Widget download = null!;
    private Button iconButton = null!;
    private Meter progressBar = null!;
    private bool isDownloading;
    private OncePerSecond countdown;

    /// <summary>Also whether the banner shows.</summary>
    public static bool IsOn =>
        EventStatics.instance.Form != EventForm.FORM4
        && Game.lazyEventController.isValidEventTime()
        && Game.regionManager.IsWorldOpsUnlock();

    private static VSystem Game => VSystem.instance;

    private static GuiManager Gui => GuiManager.instance;

    private static bool HasData => BundleUtil.eventBundle != null;

    private static string DataFile => BundleUtil.FileOf(BundleUtil.GetEventDataBundle());

    internal static MapDoor In(MapZone zone) =>
        new(zone, DoorName, "Event chests", "flag", EventBanner_OnClick, When: () => IsOn);

    /// <summary>Watches the door's button among these.</summary>
    internal static void Watch(MapDoorRows doors) => doors[DoorName]!.Object.Add<EventBanner>();

    public static void EventBanner_OnClick()
    {
        // The region is entered first and its screen looked up afterwards; if no RegionMap exists
        // by then, the click ends there.
        Gui.bigMap.EnterRegion();
        Gui.Existing<RegionMap>()?.CallOnClickWO();
    }

    /// <summary>Fetches the event's data.</summary>
    public void DownloadEvent_OnClick()
    {
        // Being offline stops the request only if the file is not cached either; a cached bundle
        // still goes on to the request below.
        if (!Game.isNetworkAvailable && !DownloadManager.Instance.IsBundleCached(DataFile))
        {
            VSystem.Tell(VUtil.GetString(TextNoEvent), title: Say("Warning!"));
            return;
        }

        // Raised before the request, so that a callback that runs at once is not overwritten.
        // Success and failure both lower it, so after a failure Step shows the icon button again.
        isDownloading = true;
        Game.userData.wasDownloadedEventData = true;
        Game.SaveChange();
        Game.RequestDownloadEventDataFromCDN(() => isDownloading = false, _ => isDownloading = false, silentDownload: false);
    }

    protected override void Created()
    {
        Button button = Object.Get<Button>()!;
        SceneObject face = button.Face!;
        Area room = face.Room().Inset(Metrics.Hair + 2f);
        button.Part<Sprite>("Face/Symbol").Object.Active = false;
        picture = face.AddPicture("EventBanner_Texture", room.LeftPart(70f));
        // The texts begin 6 units right of the picture, which is 70 wide, and leave the right end
        // free for the download button.
        Area text = room.WithoutLeft(76f).WithoutRight(Metrics.TouchSize + Metrics.Hair);
        Label info = button.Part<Label>("Face/Label");
        (info.Rect, info.Align, info.Style) = (text.TopPart(26f), TextAlign.Left, TypeScale.Strong);
        remaining = face.AddLabel("EventBanner_Remaining", "", TypeScale.Strong, text.WithoutTop(26f).TopPart(20f));

        download = face.AddGroup("EventBanner_Download", face.Room());
        SceneObject group = download.Object;
        iconButton = group.AddButton(
            "EventBanner_Download_IconButton",
            "",
            room.RightPart(Metrics.TouchSize).Centre(Metrics.TouchSize, Metrics.TouchSize),
            DownloadEvent_OnClick,
            symbol: "download"
        );
        progressBar = group.AddMeter("EventBanner_Download_ProgressBar", room.BottomPart(4f), 0f, Palette.Signal);
        speedInfo = group.AddLabel("EventBanner_Download_SpeedInfo", "", TypeScale.Caption, text.BottomPart(12f), Palette.Ash);
    }

    /// <summary>
    /// Whenever it comes up, what is missing is fetched: its picture and the data. Without a connection that waits for the next
    /// time.
    /// </summary>
    protected override void Enabled()
    {
        if (BundleUtil.eventBanner == null)
        {
            Game.RequestDownloadEventBannerFromCDN(null, null, silentDownload: false);
        }

        // The banner may go off and come up again during a fetch; isDownloading then keeps a
        // second request from starting.
        if (!HasData && !isDownloading && Game.CanFetch(BundleUtil.GetEventDataBundle()))
        {
            DownloadEvent_OnClick();
        }
    }

    protected override void Step()
    {
        // Read on every step, because the picture is requested without a callback that could
        // report its arrival.
        picture.Texture = BundleUtil.eventBanner;
        long ticks = EventTimeLeft.Ticks;
        if (countdown.IsDue(ticks))
        {
            // A time that has run out, say -5 ticks, is written as zero.
            remaining.Text = VUtil.TimeToStringFull(Math.Max(0, ticks));
            remaining.Color = ticks >= EventTimeLeft.ShortTime ? Palette.Bone : Palette.Danger;
        }

        // Without data and idle, the layer shows the icon button; during a fetch, the meter and
        // the speed. With the data there and no fetch under way, the whole layer is hidden.
        download.Object.Active = isDownloading || !HasData;
        iconButton.Object.Active = !isDownloading;
        progressBar.Object.Active = isDownloading;
        if (isDownloading)
        {
            progressBar.Value = DownloadManager.Instance.ProgressOfBundles([DataFile], resumeSupport: false);
        }

        speedInfo.Text = isDownloading ? DownloadManager.Instance.bundleDownloadDetail : "";
    }
}
