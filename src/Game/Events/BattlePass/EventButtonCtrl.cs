using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Campaign;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Events.BattlePass;

/// <summary>
/// The live event's button on the world map; the region screen has it for battle passes only. In view it downloads the event by
/// itself, or at a press if that fails, and then opens it; the badge counts what can be claimed.
/// </summary>
public sealed class EventButtonCtrl : Component
{
    private const string DoorName = "BattlePass";

    /// <summary>The badge swells from the smaller to the larger scale in this many seconds, and back.</summary>
    private const double PulseSeconds = 0.5;
    private const float SmallBadge = 0.9f,
        LargeBadge = 1.1f;

    private Button button = null!;
    private Meter downloadingObj = null!;
    private Label? lbEventName;
    private (EventState State, string Event) shown;

    public enum EventState
    {
        NeedDownload,
        Downloading,
        DownloadDone,
        Ready,
    }

    /// <summary>Whose content a button fetches.</summary>
    public enum CDNEvent
    {
        NONE = -1,
        LAZYEVENT,
        MONKEYEVENT,
    }

    public static EventState state => Content.state;

    private static EventDownload Content => EventDownload.Of(CDNEvent.LAZYEVENT);

    private static VSystem Game => VSystem.instance;

    private static EventStatics Settings => EventStatics.instance;

    internal static MapDoor In(MapZone zone, Func<bool>? isAllowed = null) =>
        new(
            zone,
            DoorName,
            "BATTLE PASS",
            "ticket",
            OnClick,
            Badge: () => MapBadges.Count(CountWaiting()),
            When: () => isAllowed?.Invoke() != false && CheckShowBtnLazyEvent(),
            Note: Caption
        )
        {
            Picture = () => Icons.SpriteName(Game.EventTokenName),
        };

    /// <summary>Watches the door's button among these.</summary>
    internal static void Watch(MapDoorRows doors) => doors[DoorName]!.Object.Add<EventButtonCtrl>();

    /// <summary>An event is on, and the player has come far enough for it.</summary>
    public static bool CheckShowBtnLazyEvent() =>
        RegionManager.IsBattlePassUnlock()
        && !Game.IsStoryPlaying
        && Settings.IsRead
        && Settings.Form switch
        {
            EventForm.FORM4 => Game.lazyEventController.IsValidBattlePassPopupBanner,
            EventForm.FORM1 or EventForm.FORM2 => Game.lazyEventController.isValidEventTime(),
            _ => false,
        };

    public static void OnClick()
    {
        switch (state)
        {
            case EventState.Ready:
                OpenHalloweenEvent();
                break;
            case EventState.NeedDownload:
                Content.DownloadEvent();
                break;
        }
    }

    /// <summary>A notice leads here: what is missing is fetched first, and then the event opens.</summary>
    public static void OpenLazyEventFromBanner()
    {
        Content.OpenWhenDone();
        OnClick();
    }

    public static void OpenCrossbowEventFromBanner()
    {
        EventDownload content = EventDownload.Of(CDNEvent.MONKEYEVENT);
        if (content.state == EventState.NeedDownload)
        {
            content.DownloadEvent();
        }
    }

    public static void OpenHalloweenEvent() => GuiManager.instance.bigMap.OpenHalloweenEvent();

    protected override void Created()
    {
        button = Object.Get<Button>()!;
        SceneObject face = button.Face!;
        if (face.Room().Width > MapDoorRows.OfferWidth)
        {
            // The map has room for the name and the time left side by side with the token.
            Area text = face.Room().WithoutLeft(68f);
            button.Part<Sprite>("Face/Symbol").Rect = face.Room().LeftPart(68f).Centre(44f, 44f);
            lbEventName = face.AddLabel("Name", "", TypeScale.Heading, text.WithoutRight(Metrics.Hair).Move(0f, 11f));
            Label state = button.Part<Label>("Face/Label");
            (state.Rect, state.Align, state.Style) = (text.Move(0f, -13f), TextAlign.Left, TypeScale.Strong);
        }

        downloadingObj = face.AddMeter(
            "Progress",
            face.Room().Inset(Metrics.Small, Metrics.Hair).BottomPart(4f),
            0f,
            Palette.Signal
        );
    }

    protected override void Enabled() => Content.Step();

    protected override void Step()
    {
        Content.Step();
        Content.BeginByItself();
        downloadingObj.Object.Active = state == EventState.Downloading;
        if (state == EventState.Downloading || shown != (state, Settings.currentEventCodeName))
        {
            // The door itself writes the countdown, once a second.
            shown = (state, Settings.currentEventCodeName);
            downloadingObj.Value = Content.Progress;
            if (lbEventName != null) // A small tile keeps its name, and has a line of its own for the rest.
            {
                lbEventName.Text = Settings.Form == EventForm.FORM4 ? Say("BATTLE PASS") : VUtil.GetBattlePassEventName();
                button.SetText(Caption());
            }
        }

        if (Object.Child("Badge") is { Active: true } badge)
        {
            double beat = Clock.RealTime / PulseSeconds % 2.0;
            float scale = float.Lerp(SmallBadge, LargeBadge, (float)(beat > 1.0 ? 2.0 - beat : beat));
            badge.LocalScale = new Vector3(scale, scale, 1f);
        }
    }

    private static string Caption() =>
        state switch
        {
            EventState.NeedDownload => Say("DOWNLOAD"),
            EventState.Ready => VUtil.TimeToStringFull(EventTimeLeft.Ticks),
            _ => $"{(int)(Content.Progress * 100f)} %",
        };

    /// <summary>Finished quests, the gold for enough of them, crates that the tokens open, and rewards of tiers or ranks.</summary>
    private static int CountWaiting() =>
        state != EventState.Ready ? 0
        : Settings.Form == EventForm.FORM1
            ? MapBadges.EventQuestsToClaim()
                + (Game.eventQuestManager.CanClaimBigReward() ? 1 : 0)
                + Game.lazyEventController.CratesToOpen
        : Settings.Form == EventForm.FORM2 ? Game.lazyEventController.NumOfRewardAvailable()
        : Game.lazyEventController.isValidBattlePassTimeAndDownloadDone(forced: true)
            ? Game.dailyQuestManager.CountFinishedQuestButNotClaimed()
                + Game.BattlePassQuestManager.GetRewardAvailable()
                + Game.lazyEventController.NumOfRewardAvailable()
        : 0;
}
