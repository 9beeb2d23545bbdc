using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Ui;

namespace SableFen.Game.Events.BattlePass;

/// <summary>
/// The download of an event's content, as its buttons show it. The map's button and the region screen's share one: whichever is
/// in view drives it.
/// </summary>
public sealed class EventDownload(EventButtonCtrl.CDNEvent kind)
{
    /// <summary>Frames between the last byte and the first use.</summary>
    private const int SettlingFrames = 5;

    private static readonly RunSlot<EventDownload[]> all = new(() =>
        [new(EventButtonCtrl.CDNEvent.LAZYEVENT), new(EventButtonCtrl.CDNEvent.MONKEYEVENT)]
    );

    private bool hasBegun;
    private int lastFrame,
        skipframe;
    private PlayerWait? opening;

    /// <summary>It was given up, and can be begun again.</summary>
    public event Action? Failed;

    /// <summary>The event's content is in use.</summary>
    public event Action? Done;

    public EventButtonCtrl.EventState state { get; private set; }

    /// <summary>0 to 1.</summary>
    public float Progress { get; private set; }

    private static VSystem Game => VSystem.instance;

    private bool IsLive => kind == EventButtonCtrl.CDNEvent.LAZYEVENT;

    private string Bundle => IsLive ? Game.GetUrlEventBundle() : NetworkInfos.CDN_FILE_EVENTMULTI_BUNDLE;

    private bool IsLoaded => IsLive ? BundleUtil.IsLoadFromBundle : BundleUtil.IsLoadFromMonkeyEventBundle;

    public static EventDownload Of(EventButtonCtrl.CDNEvent kind) => all.Value[(int)kind];

    /// <summary>Its bundle is in use, and the host lists no newer one.</summary>
    public bool IsReady() =>
        IsLoaded && (DownloadManager.Existing is not { ConfigLoaded: true } manager || manager.IsBundleCached(Bundle));

    /// <summary>Once a run it comes without being asked for. After a failure the player asks.</summary>
    public void BeginByItself()
    {
        if (!hasBegun && state == EventButtonCtrl.EventState.NeedDownload)
        {
            DownloadEvent();
        }
    }

    public void DownloadEvent()
    {
        hasBegun = true;
        state = EventButtonCtrl.EventState.Downloading;
        Progress = 0f;
        if (IsLive)
        {
            Game.DownloadEventInWorldMap();
        }
        else
        {
            Game.DownloadMonkeyEventInWorldMap();
        }
    }

    /// <summary>The player has asked for the event's screen, too.</summary>
    public void OpenWhenDone() => opening = GuiManager.instance.Screens.BeginWait();

    /// <summary>Once a frame, however many buttons ask.</summary>
    public void Step()
    {
        if (lastFrame == Clock.Frame)
        {
            return;
        }

        lastFrame = Clock.Frame;
        switch (state)
        {
            case EventButtonCtrl.EventState.NeedDownload when IsReady():
                state = EventButtonCtrl.EventState.DownloadDone;
                break;
            case EventButtonCtrl.EventState.Downloading:
                UpdateDownloadData();
                break;
            case EventButtonCtrl.EventState.DownloadDone:
                DownloadEventDone();
                break;
            case EventButtonCtrl.EventState.Ready when opening is { IsBehindPopup: false } wait:
                opening = null;
                if (wait.IsOn)
                {
                    EventButtonCtrl.OpenHalloweenEvent();
                }

                break;
        }
    }

    private void UpdateDownloadData()
    {
        DownloadManager manager = DownloadManager.Existing!;
        Progress = IsLoaded ? 1f : manager.ProgressOfBundles([Bundle], resumeSupport: false);
        if (IsLoaded && ++skipframe >= SettlingFrames)
        {
            skipframe = 0;
            state = EventButtonCtrl.EventState.DownloadDone;
        }
        else if (!IsLoaded && !manager.AreComing(Bundle) && manager.GetWWW(Bundle) == null)
        {
            (state, opening) = (EventButtonCtrl.EventState.NeedDownload, null);
            Failed?.Invoke();
        }
    }

    /// <summary>Takes pictures, tables and settings into use, and the tokens held into tiers.</summary>
    private void DownloadEventDone()
    {
        state = EventButtonCtrl.EventState.Ready;
        if (IsLive)
        {
            BundleUtil.LoadUIEventAtlas();
            BundleUtil.LoadDefaultConfig();
            Game.EventStatics.LoadConfig(Game.binaryController);
            if (Game.lazyEventController.isValidBattlePassTimeAndDownloadDone(forced: true))
            {
                Game.BattlePassQuestManager.Init();
                Game.lazyEventController.RaiseTier();
            }

            Game.CallLazyEventTokensChange();
        }
        else
        {
            BundleUtil.LoadUIMonkeyEventAtlas();
        }

        Done?.Invoke();
    }
}
