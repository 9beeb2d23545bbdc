using SableFen.Engine;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.Events.BattlePass;
using SableFen.Game.Events.Notices;
using SableFen.Game.Net;
using SableFen.Game.Ui;

namespace SableFen.Game.Campaign;

/// <summary>The doors of live events, and what the map says about them by itself.</summary>
public sealed partial class ControlMap2D
{
    private const int TextEventNotReady = 5302,
        TextNoEvent = 5303;

    /// <summary>A notice opens without its artwork when that has not come after so many seconds.</summary>
    private const double ArtworkPatience = 20.0;

    private static readonly RunSlot<NoticeTurn> noticeTurn = new(() => new NoticeTurn());

    /// <summary>The server's notices and the event's welcome were queued in this run.</summary>
    public bool ShowedEventNotices
    {
        get => noticeTurn.Value.Queued;
        set => noticeTurn.Value.Queued = value;
    }

    /// <summary>Opens the screen of the event that is on.</summary>
    public void OpenHalloweenEvent()
    {
        LazyEventController live = Game.lazyEventController;
        GuiManager gui = GuiManager.instance;
        if (!live.current.IsAnnounced)
        {
            VSystem.Tell(VUtil.GetString(TextNoEvent));
        }
        else if (!live.isValidEventTimeAndDownloadDone() && !live.isValidBattlePassTimeAndDownloadDone(forced: true))
        {
            VSystem.Tell(VUtil.GetString(TextEventNotReady));
        }
        else
        {
            switch (EventStatics.instance.Form)
            {
                case EventForm.FORM1:
                    gui.halloweenEvent.ShowEvent();
                    break;
                case EventForm.FORM2:
                    gui.stpatrickEvent.ShowEvent();
                    break;
                case EventForm.FORM4:
                    gui.battlePassEvent.ShowEvent();
                    break;
            }
        }
    }

    /// <summary>The crossbow's mini events.</summary>
    public void OpenCrossBowEvent()
    {
        if (!ServerConfigManager.instance.isMonkeyEventValid)
        {
            VSystem.Tell(UiScreen.Say("Restart Game to complete active event!"), title: UiScreen.Say("Notice"));
            return;
        }

        GuiManager.instance.eventGunTrial.ShowEvent();
    }

    /// <summary>The receiver of points of the map that lead to the item exchange.</summary>
    public void EventIconClick(int idMark)
    {
        if (MayClick)
        {
            GuiManager.instance.eventController.ShowEvent();
        }
    }

    /// <summary>Brings the events' buttons in line: an event has come, or its files have.</summary>
    public void CheckShowBtnEvent() => doorRows.Refresh();

    /// <summary>The welcome to an event, once for each.</summary>
    public void CallOpenLoginRewardDialog()
    {
        if (
            Game.lazyEventController.isValidEventTimeAndDownloadDone()
            && !Game.userData.hadGetLoginReward
            && !PopupController.Instance.HavePopup(DISPLAY_TYPE.WORLDMAP, POPUP_NAME.EVENTLOGINREWARD)
        )
        {
            PopupController.Instance.Push(
                _ => GuiManager.instance.Show(GuiManager.instance.dialogLoginRewardController),
                POPUP_NAME.EVENTLOGINREWARD,
                POPUP_TYPE.CONTROLLER,
                DISPLAY_TYPE.WORLDMAP
            );
        }
    }

    /// <summary>The server's older notice, a single picture: without it there is none.</summary>
    public static void OpenEventPopup()
    {
        if (ServerConfigManager.instance.hasSpecialPopupFromServer && !Game.userData.skipEventPopupToday)
        {
            Game.StartRoutine(PushOlderNotice());
        }
    }

    /// <summary>The server's notices, each as soon as its artwork is here.</summary>
    public static void OpenEventPopup2()
    {
        if (RegionManager.IsBattlePassUnlock())
        {
            foreach (SpecialPopupSignal signal in ServerConfigManager.instance.specialPopups)
            {
                if (signal.IsValidCountriesForSpecialPopup())
                {
                    Game.StartRoutine(PushPopupEvent(signal));
                }
            }
        }
    }

    private static IEnumerator<Wait> PushOlderNotice()
    {
        ServerConfigManager server = ServerConfigManager.instance;
        double last = Clock.RealTime + ArtworkPatience;
        yield return Wait.Until(() => server.hasSpecialPopupAndReadyToShow() || Clock.RealTime > last);
        if (server.hasSpecialPopupAndReadyToShow() && server.GetRemainTicksOfCurrentSpecialPopup() > 0)
        {
            PopupController.Instance.Push(
                _ => GuiManager.instance.Show(GuiManager.instance.eventPopupController_Obsolete),
                POPUP_NAME.EVENTBANNER,
                POPUP_TYPE.CONTROLLER,
                DISPLAY_TYPE.WORLDMAP
            );
        }
    }

    private static IEnumerator<Wait> PushPopupEvent(SpecialPopupSignal signal)
    {
        double last = Clock.RealTime + ArtworkPatience;
        yield return Wait.Until(() => signal.popupImageAtlas != null || Clock.RealTime > last);
        if (signal.GetRemainTicksOfCurrentSpecialPopup() > 0)
        {
            PopupController.Instance.Push(Open, signal.popupName, POPUP_TYPE.CONTROLLER, DISPLAY_TYPE.WORLDMAP);
        }

        // Counted when its turn has come: the game may be closed before.
        void Open(object[] _)
        {
            if (NoticeGate.canOpenPerDay(signal))
            {
                GuiManager.instance.Show(GuiManager.instance.eventPopupController, signal);
            }
            else
            {
                PopupController.Instance.Pop();
            }
        }
    }

    /// <summary>Once in a run, as soon as the server has told what is on: nothing waits for it, so that may be later than the map.</summary>
    private void QueueEventNotices()
    {
        if (ShowedEventNotices || Game.IsStoryPlaying || !ServerConfigManager.instance.HaveServerTime)
        {
            return;
        }

        ShowedEventNotices = true;
        OpenEventPopup();
        OpenEventPopup2();
        noticeTurn.Value.WelcomedTo = "";
    }

    /// <summary>The event's files may come long after the server's word, at a press of its button.</summary>
    private void QueueWelcome()
    {
        if (
            noticeTurn.Value.WelcomedTo is { } last
            && last != EventStatics.instance.currentEventCodeName
            && Game.lazyEventController.isValidEventTimeAndDownloadDone()
            && EventButtonCtrl.state is EventButtonCtrl.EventState.NeedDownload or EventButtonCtrl.EventState.Ready
        )
        {
            noticeTurn.Value.WelcomedTo = EventStatics.instance.currentEventCodeName;
            CallOpenLoginRewardDialog();
        }
    }

    /// <summary>What a change of language, which makes the map anew, must not repeat.</summary>
    private sealed class NoticeTurn
    {
        public bool Queued;

        /// <summary>The event whose welcome came last; nothing before the notices.</summary>
        public string? WelcomedTo;
    }
}
