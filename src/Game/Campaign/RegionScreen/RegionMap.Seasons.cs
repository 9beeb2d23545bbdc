using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Seasons;
using SableFen.Game.Ui;
using SableFen.Protocol;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>The door to World Ops, and the watch over its seasons.</summary>
public sealed partial class RegionMap
{
    private const int TextSeasonOver = 10264,
        TextModeOffline = 10265,
        TextModeComing = 10266;
    private const float SeasonPopupDelay = 0.5f;

    /// <summary>Covers the screen during a login.</summary>
    public WaitingPopup seasonWaiting { get; private set; } = null!;

    private static WorldOpsManager WorldOps => VSystem.instance.worldOpsManager;

    private static WorldOpsServerController SeasonServer => WorldOpsServerController.instance;

    /// <summary>Queues the prize of the season that ended, or the introduction of a new one.</summary>
    public static void CheckWorldOpsRewards()
    {
        if (Campaign.IsWorldOpsUnlock() && (WorldOps.IsClaimDue || GlobalRewardPopup.IsIntroDue))
        {
            GlobalRewardPopup.Queue(SeasonPopupDelay);
        }
    }

    /// <summary>Goes to World Ops as if its icon were clicked.</summary>
    public void CallOnClickWO()
    {
        if (!Campaign.IsWorldOpsUnlock() || !icons.ContainsKey(RegionMissionType.WorldOps))
        {
            return;
        }

        if (CDNRequestDownloadGroup.Active && btnDownload.Object.Active)
        {
            DownloadCDNClick();
        }

        GoWorldOPS();
    }

    internal void GoWorldOPS()
    {
        switch (WorldOpsManager.status)
        {
            case SeasonStatus.Offline:
                SeasonNotice.Warn(VUtil.ParseString(TextModeOffline, [Say("WORLD QUESTS")]));
                break;
            case SeasonStatus.Comingsoon:
                SeasonNotice.Warn(VUtil.ParseString(TextModeComing, [Say("WORLD QUESTS")]));
                break;
            case SeasonStatus.Active when !VSystem.instance.isNetworkAvailable:
                SeasonNotice.Warn(SeasonNotice.NoConnection);
                break;
            case SeasonStatus.Active when WorldOps.IsClaimDue:
                CheckWorldOpsRewards(); // The old season is settled before the new one is played.
                break;
            case SeasonStatus.Active when !HasStarted:
                GotoWorldOps();
                break;
        }
    }

    private static void UpdateWorldOpsStatus()
    {
        ref SeasonStatus status = ref WorldOpsManager.status;
        if (status == SeasonStatus.Active && WorldOpsManager.RemainingTimeInSeconds < 1 && Campaign.IsWorldOpsUnlock())
        {
            status = SeasonStatus.End;
            WorldOps.isLoginWorldOps = false;
            PopupController.Instance.Push(
                _ => SeasonNotice.Tell(VUtil.GetString(TextSeasonOver)),
                POPUP_NAME.NOTICEENDOFWO,
                POPUP_TYPE.MESSAGEBOX,
                DISPLAY_TYPE.REGIONMAP,
                delay: SeasonPopupDelay
            );
        }
        else if (status == SeasonStatus.End && SeasonServer.CanSendCommand(VKCmd.WO_CMD_GET_CONFIGS))
        {
            status = SeasonStatus.CheckingStatus;
            PopupController.Instance.Push(AskForSeason, POPUP_NAME.CHECKWOSTATUS, POPUP_TYPE.FUNCTION, DISPLAY_TYPE.REGIONMAP);
        }

        static void AskForSeason(object[] _)
        {
            SeasonServer.WORequest_GetEventConfigs();
            PopupController.Instance.Pop();
        }
    }

    /// <summary>After a World Ops battle, unless it ended in a ban.</summary>
    private static void ReopenWorldOps()
    {
        bool isDue = WorldOps.needToOpenWorldOps;
        WorldOps.needToOpenWorldOps = false;
        if (isDue && !SeasonServer.isWOTempBlock())
        {
            GuiManager.instance.worldOps.Show(WorldOpsUI.RankingType.Chest);
        }
    }

    private void GotoWorldOps()
    {
        if (VSystem.instance.userData.IsWOIDNull())
        {
            GuiManager.instance.Get<AliasDialog>().OpenPopupRegisterWO(LogIn);
        }
        else if (!WorldOps.isLoginWorldOps)
        {
            LogIn();
        }
        else if (SeasonServer.isWOTempBlock())
        {
            SeasonServer.HandleErrorResp();
        }
        else
        {
            GuiManager.instance.worldOps.Show(WorldOpsUI.RankingType.Total);
        }
    }

    private void LogIn()
    {
        seasonWaiting.Show();
        SeasonServer.WORequest_Login();
    }
}
