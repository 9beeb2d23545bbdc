using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Seasons;
using SableFen.Game.Ui;
using SableFen.Protocol;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>The doors to the season modes, and the watch over their seasons.</summary>
public sealed partial class RegionMap
{
    private const int TextModeOffline = 10265,
        TextModeComing = 10266;
    private const float SeasonPopupDelay = 0.5f;

    /// <summary>Covers the screen during a login.</summary>
    public WaitingPopup seasonWaiting { get; private set; } = null!;

    private static WorldOpsManager WorldOps => VSystem.instance.worldOpsManager;

    /// <summary>Queues the prize of the season that ended, or the introduction of a new one.</summary>
    public static void CheckRewards(SeasonManager season)
    {
        if (season.IsUnlocked && (season.IsClaimDue || season.IsIntroDue))
        {
            GlobalRewardPopup.Queue(season, SeasonPopupDelay);
        }
    }

    /// <summary>Goes to World Ops as if its icon were clicked.</summary>
    public void CallOnClickWO()
    {
        if (!WorldOps.IsUnlocked || !icons.ContainsKey(RegionMissionType.WorldOps))
        {
            return;
        }

        if (CDNRequestDownloadGroup.Active && btnDownload.Object.Active)
        {
            DownloadCDNClick();
        }

        GoToSeason(WorldOps);
    }

    internal void GoToSeason(SeasonManager season)
    {
        switch (season.status)
        {
            case SeasonStatus.Offline:
                SeasonNotice.Warn(VUtil.ParseString(TextModeOffline, [season.Name]));
                break;
            case SeasonStatus.Comingsoon:
                SeasonNotice.Warn(VUtil.ParseString(TextModeComing, [season.Name]));
                break;
            case SeasonStatus.Active when !VSystem.instance.isNetworkAvailable:
                SeasonNotice.Warn(SeasonNotice.NoConnection);
                break;
            case SeasonStatus.Active when season.IsClaimDue:
                CheckRewards(season); // The old season is settled before the new one is played.
                break;
            case SeasonStatus.Active when !HasStarted:
                Enter(season);
                break;
        }
    }

    private static void WatchSeason(SeasonManager season)
    {
        WorldOpsServerController server = VSystem.instance.worldOpsServer;
        if (season is { status: SeasonStatus.Active, RemainingTimeInSeconds: < 1, IsUnlocked: true })
        {
            season.status = SeasonStatus.End;
            season.isLogin = false;
            PopupController.Instance.Push(
                _ => SeasonNotice.Tell(VUtil.GetString(season.Notices.TextOver)),
                season.Notices.Over,
                POPUP_TYPE.MESSAGEBOX,
                DISPLAY_TYPE.REGIONMAP,
                delay: SeasonPopupDelay
            );
        }
        else if (season.status == SeasonStatus.End && server.CanSendCommand(VKCmd.WO_CMD_GET_CONFIGS))
        {
            season.status = SeasonStatus.CheckingStatus;
            PopupController.Instance.Push(AskForSeason, season.Notices.Check, POPUP_TYPE.FUNCTION, DISPLAY_TYPE.REGIONMAP);
        }

        void AskForSeason(object[] _)
        {
            server.WORequest_GetEventConfigs();
            PopupController.Instance.Pop();
        }
    }

    /// <summary>After a World Ops battle, unless it ended in a ban.</summary>
    private static void ReopenWorldOps()
    {
        bool isDue = WorldOps.needToOpenWorldOps;
        WorldOps.needToOpenWorldOps = false;
        if (isDue && !WorldOps.Server.isTempBlock)
        {
            GuiManager.instance.worldOps.Show(WorldOpsUI.RankingType.Chest);
        }
    }

    private void Enter(SeasonManager season)
    {
        if (VSystem.instance.userData.IsWOIDNull())
        {
            GuiManager.instance.Get<AliasDialog>().OpenPopupRegisterWO(LogIn);
        }
        else if (!season.isLogin)
        {
            LogIn();
        }
        else if (season.Server.isTempBlock)
        {
            season.Server.HandleErrorResp();
        }
        else
        {
            season.Server.OpenScreen();
        }

        void LogIn()
        {
            seasonWaiting.Show();
            season.Server.Request_Login();
        }
    }
}
