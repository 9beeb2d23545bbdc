/*
 * Drives the PvP screen from opening to matching. Show chooses the tab, opens the screen and sends
 * the scores; Refresh then fills the header, the loadout and the chosen ranking. Step keeps the
 * action points and the matching up to date. The methods share curTabIndex, which SetPvPTab
 * compares with the requested tab so that choosing the current one again does nothing.
 */
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Events.BattlePass;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Seasons.Pvp;

/// <summary>Between the battles against other players: guns and gear at the left, then the opponents; ranks and tiers at the right.</summary>
[Template("Prefab/UI/PvP/PvPUI")]
public sealed partial class PvPUI : SeasonScreen
{
    public enum PvPTabIndex
    {
        Global,
        Personal,

        /// <summary>Keeps the tab that was chosen last.</summary>
        Total,
    }

    public PvPTabIndex curTabIndex { get; private set; }

    /// <summary>Opponents are being found: the screen cannot be left.</summary>
    public bool isMatchingPvP => contentPVPInfo.matchingPlayer.IsBusy;

    public override SubMapState MapState => SubMapState.MAP_STATE_PVP;

    protected override SeasonManager Mode => Season;

    private static VSystem Game => VSystem.instance;

    private static GuiManager Gui => GuiManager.instance;

    private static PvPManager Season => Game.pvpManager;

    public void Show(PvPTabIndex tabIndex)
    {
        // Total keeps curTabIndex, which is Global until another tab is chosen, because an enum
        // starts at 0. It is set before Open, so that anything drawn on opening sees the right
        // tab.
        curTabIndex = tabIndex == PvPTabIndex.Total ? curTabIndex : tabIndex;
        GearManager.Instance.InitFirstGearForUser();
        Open();
        Season.Server.SendScores();
    }

    /// <summary>Not while opponents are being found.</summary>
    public override void Hide()
    {
        // A refused call is dropped, not postponed: once the matching ends, Hide has to be called
        // again.
        if (!isMatchingPvP)
        {
            Close();
        }
    }

    public override void Refresh()
    {
        base.Refresh();
        contentPVPInfo.Init();
        gearPoint.Text = VUtil.GetStringFormatNum(GearManager.Instance.GetTotalGearPoint());
        handBattlePass.UpdateStatus();
        rankIcon.InitIcon(Game.level_pvp);
        rank.Text = $"{Say("PvP rank")} {Game.level_pvp}";
        // The label gives up the button's width only while the button is active, so Active is read
        // after UpdateStatus.
        rank.Rect = rankPlace.LocalRect.WithoutRight(handBattlePass.Object.Active ? HandButtonBattlePass.Width : 0f);
        tabs.Select((int)curTabIndex);
        // Called directly, because SetPvPTab skips the tab that is already current and would leave
        // its list unfilled.
        ShowPvPTab(curTabIndex);
        if (Season.RemainingTimeInSeconds >= 1)
        {
            TierRankingRewardPopup.CheckHaveNewTierReach(Season);
        }
    }

    public void GlobalRankingOnClick() => tabs.Select((int)PvPTabIndex.Global);

    public void PersonalRankingOnClick() => tabs.Select((int)PvPTabIndex.Personal);

    public void OnClickOpenGear() => Gui.gearUI.Show();

    /// <summary>The guns' damage, and what their slots offer.</summary>
    public void SetDamInfo() => contentPVPInfo.InitPVPGun();

    protected override void Subscribe()
    {
        base.Subscribe();
        Listen(Game, nameof(Game.GunUpgradesArrived), SetDamInfo);
    }

    protected override void Step()
    {
        Game.UpdatePvPAP();
        UpdateMatchingPvP();
        base.Step();
    }

    private void SetPvPTab(int tabIndex)
    {
        if ((PvPTabIndex)tabIndex != curTabIndex)
        {
            curTabIndex = (PvPTabIndex)tabIndex;
            ShowPvPTab(curTabIndex);
        }
    }

    private void ShowPvPTab(PvPTabIndex tabIndex)
    {
        // The personal ladder is drawn from the season's own data, while the global list may first
        // ask the server.
        if (tabIndex == PvPTabIndex.Personal)
        {
            personlTierRanking.Init();
        }
        else
        {
            globalRanking.Refresh();
        }
    }
}
