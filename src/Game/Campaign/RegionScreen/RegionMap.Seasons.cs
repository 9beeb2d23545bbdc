/*
 * Leads from the map to the season modes and follows each season from its running time to its end
 * and the request for the next. A click passes through CallOnClick to the map icon, while
 * GoToSeason decides by the season's status whether to warn, to settle old prizes, to introduce
 * the mode or to Enter it. WatchSeason moves the status on as time runs out and queues its
 * messages in PopupController. Status and login are kept in the SeasonManager, so both paths see
 * the same state.
 */
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Seasons;
using SableFen.Game.Seasons.Pvp;
using SableFen.Game.Services;
using SableFen.Game.Ui;
using SableFen.Protocol;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>The doors to the season modes, and the watch over their seasons.</summary>
public sealed partial class RegionMap
{
    private const int TextModeOffline = 10265,
        TextModeComing = 10266;
    private const float SeasonPopupDelay = 0.5f;

    /// <summary>
    /// Seasons that GoToSeason has introduced on this screen, so that a second click goes on to the
    /// battle even if the introduction is still due.
    /// </summary>
    private readonly HashSet<SeasonManager> introduced = [];

    /// <summary>
    /// Null until matches are first shown; ShowMission hides it again.
    /// </summary>
    private PVPInfo? contentPVPInfo;

    /// <summary>Covers the screen during a login.</summary>
    public WaitingPopup SeasonWaiting { get; private set; } = null!;

    /// <summary>Queues the prize of the season that ended, or the introduction of a new one.</summary>
    public static void CheckRewards(SeasonManager season)
    {
        // A due prize goes before an introduction, and it alone may come when MayInterrupt is
        // false.
        bool introduces = !season.IsClaimDue && season.IsIntroDue && PopupController.Instance.MayInterrupt;
        if (season.IsUnlocked && (season.IsClaimDue || introduces))
        {
            // Prizes do not count as interruptions.
            if (introduces)
            {
                PopupController.Instance.CountInterruption();
            }

            GlobalRewardPopup.Queue(season, SeasonPopupDelay);
        }
    }

    public void CallOnClickWO() => CallOnClick(VSystem.instance.worldOpsManager);

    public void CallOnClickPVP() => CallOnClick(VSystem.instance.pvpManager);

    /// <summary>Goes to a mode as if its icon were clicked.</summary>
    public void CallOnClick(SeasonManager season)
    {
        if (!season.IsUnlocked)
        {
            SeasonNotice.Tell(season.Opening);
            return;
        }

        if (!icons.Values.Any(icon => icon.Season == season))
        {
            ShowIcons(curRegionId); // It opened while this screen stood.
        }

        // The region may have no icon for this season even after the refresh; then nothing opens.
        if (icons.Values.FirstOrDefault(icon => icon.Season == season) is not { } icon)
        {
            return;
        }

        // A waiting download is started along with the click, which still goes through.
        if (CDNRequestDownloadGroup.Active && btnDownload.Object.Active)
        {
            DownloadCDNClick();
        }

        icon.OnMapIconClick();
    }

    /// <summary>The guns for matches in the place of the mission. The start button then goes by way of the lobby, which takes the energy.</summary>
    public void ShowPVPInfo()
    {
        // Made at the first call, in the same place as the mission's content.
        contentPVPInfo ??= PVPInfo.Add(infoPanel, "ContentPVPInfo", contentInfo.Get<Widget>()!.Rect);
        contentInfo.Active = btnPrevMission.Object.Active = btnNextMission.Object.Active = false;
        // The start button is switched on here because a finished daily mission hides it.
        contentPVPInfo.Object.Active = startBtn.Active = true;
        contentPVPInfo.Init();
        (missionNumber.Text, missionTitle.Text, missionAP.Text) = ("", Say("PVP"), "1");
    }

    /// <summary>The opponents are there, and the energy is paid.</summary>
    public void StartBattlePVP()
    {
        const int Battle = 2002;
        // A repeated call must not start and log a second battle.
        if (HasStarted)
        {
            return;
        }

        Campaign.StartMission(Battle, RegionMissionType.PvP);
        TrackingManager.LogStartMission("PvP", Battle, GetCurMissionId(), LogDashboard.ALL);
    }

    internal void GoToSeason(SeasonManager season)
    {
        // The order of the Active cases matters: connection, old prize, introduction, then entry.
        // A season that has ended or is being checked gets no answer to a click, and neither does
        // an active one after a battle has started.
        switch (season.status)
        {
            case SeasonStatus.Offline:
                SeasonNotice.Warn(VUtil.ParseString(TextModeOffline, [season.Name]));
                AskAgain(season, isClick: true);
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
            // Add is true for the first click alone, and it is reached only while an introduction
            // is due; the next click falls through to Enter.
            case SeasonStatus.Active when season.IsIntroDue && introduced.Add(season):
                GlobalRewardPopup.Queue(season, 0f); // What the mode is comes before its first battle.
                break;
            case SeasonStatus.Active when !HasStarted:
                Enter(season);
                break;
        }
    }

    /// <summary>In every frame.</summary>
    private static void WatchSeason(SeasonManager season)
    {
        // Less than one second left counts as over. EndSeason changes the status, so this branch
        // does not run again in the next frame.
        if (season is { status: SeasonStatus.Active, RemainingTimeInSeconds: < 1, IsUnlocked: true })
        {
            EndSeason(season);
        }
        else if (
            season is { status: SeasonStatus.End, IsUnlocked: true }
            && VSystem.instance.WorldOpsServer.CanSendCommand(VKCmd.WO_CMD_GET_CONFIGS)
        )
        {
            // Set before the request is queued; otherwise each frame would queue another. From now
            // on the last branch keeps asking until the status changes.
            season.status = SeasonStatus.CheckingStatus;
            PopupController.Instance.Push(AskForSeason, season.Notices.Check, POPUP_TYPE.FUNCTION, DISPLAY_TYPE.REGIONMAP);
        }
        else if (season is { status: SeasonStatus.Offline or SeasonStatus.CheckingStatus, IsUnlocked: true })
        {
            AskAgain(season, isClick: false);
        }
    }

    /// <summary>Who is banned stays outside.</summary>
    private static void AskAgain(SeasonManager season, bool isClick)
    {
        if (!season.Server.IsTempBlock)
        {
            VSystem.instance.WorldOpsServer.AskAgain(isClick);
        }
    }

    private static void EndSeason(SeasonManager season)
    {
        season.status = SeasonStatus.End;
        // The next season needs a login of its own, which Enter asks for when this is false.
        season.IsLogin = false;
        PopupController.Instance.Push(
            _ => SeasonNotice.Tell(VUtil.GetString(season.Notices.TextOver)),
            season.Notices.Over,
            POPUP_TYPE.MESSAGEBOX,
            DISPLAY_TYPE.REGIONMAP,
            delay: SeasonPopupDelay
        );
    }

    private static void AskForSeason(object[] _)
    {
        VSystem.instance.WorldOpsServer.WORequest_GetEventConfigs();
        // A queued function shows nothing that the player could close, so it must give up its turn
        // itself.
        PopupController.Instance.Pop();
    }

    /// <summary>After a mode's battle its screen comes back, unless the player was banned meanwhile.</summary>
    private static void ReopenSeason()
    {
        if (Array.Find(VSystem.instance.seasons, season => season.NeedToOpen) is { } played)
        {
            // Cleared before the ban is checked, so that a banned player's season is not tried
            // again later.
            played.NeedToOpen = false;
            if (!played.Server.IsTempBlock)
            {
                played.Server.OpenScreen(isAfterBattle: true);
            }
        }
    }

    /// <summary>
    /// Each step needs the one before: an ID, then a login, then a player who is not banned.
    /// Without an ID the alias dialog comes first and is handed LogIn to go on with.
    /// </summary>
    private void Enter(SeasonManager season)
    {
        if (VSystem.instance.userData.IsWOIDNull())
        {
            GuiManager.instance.Get<AliasDialog>().OpenPopupRegisterWO(LogIn);
        }
        else if (!season.IsLogin)
        {
            LogIn();
        }
        else if (season.Server.IsTempBlock)
        {
            season.Server.HandleErrorResp();
        }
        else
        {
            season.Server.OpenScreen();
        }

        void LogIn()
        {
            // The cover goes up before the request is sent, so the screen is already blocked while
            // the login runs.
            SeasonWaiting.Show();
            season.Server.Request_Login();
        }
    }
}
