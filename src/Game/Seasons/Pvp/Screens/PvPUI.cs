using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Seasons.Pvp;

/// <summary>Between the battles against other players: guns and gear at the left, then the opponents; ranks and tiers at the right.</summary>
[Template("Prefab/UI/PvP/PvPUI")]
public sealed partial class PvPUI : GameScreen, ISeasonScreen
{
    private const int TextEndsIn = 10217;

    private long shownSeconds;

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

    public override ScreenLayer Layer => ScreenLayer.Page;

    public override SubMapState MapState => SubMapState.MAP_STATE_PVP;

    public override bool OverridesMapState => true;

    private static VSystem Game => VSystem.instance;

    private static GuiManager Gui => GuiManager.instance;

    private static PvPManager Season => Game.pvpManager;

    private static bool HasStarted => !Campaign.StartBattleNotification.CanLaunch;

    public void Show(PvPTabIndex tabIndex)
    {
        curTabIndex = tabIndex == PvPTabIndex.Total ? curTabIndex : tabIndex;
        GearManager.Instance.InitFirstGearForUser();
        Open();
        Season.Server.SendScores();
    }

    /// <summary>Not while opponents are being found.</summary>
    public void Hide()
    {
        if (!isMatchingPvP)
        {
            Close();
        }
    }

    public override void Refresh()
    {
        HideIconWaiting();
        ShowTimeLeft();
        contentPVPInfo.Init();
        SetDamInfo();
        handBtn.UpdateStatus();
        gearPoint.Text = VUtil.GetStringFormatNum(GearManager.Instance.GetTotalGearPoint());
        rankIcon.InitIcon(Game.level_pvp);
        rank.Text = $"{Say("Rank")} {Game.level_pvp}";
        tabs.Select((int)curTabIndex);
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

    protected override void Opening() => Gui.bigMap.ActiveAPBar(SellingAPType.PVP);

    protected override void Closed() => Gui.bigMap.ActiveAPBar(SellingAPType.OFFLINE);

    protected override void Subscribe()
    {
        Listen(Game, nameof(Game.GunUpgradesArrived), SetDamInfo);
        Listen(Season.Server.leaderboard, nameof(Leaderboard.Changed), ShowScore);
    }

    protected override void OnBack()
    {
        if (!goWaiting.IsShown && !HasStarted)
        {
            Hide();
        }
    }

    protected override void Step()
    {
        Game.UpdatePvPAP();
        UpdateMatchingPvP();
        if (Season.RemainingTimeInSeconds < 1 && !goWaiting.IsShown && !HasStarted)
        {
            Hide();
        }
        else if (Season.RemainingTimeInSeconds != shownSeconds)
        {
            ShowTimeLeft();
        }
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
        if (tabIndex == PvPTabIndex.Personal)
        {
            personlTierRanking.Init();
        }
        else
        {
            globalRanking.Refresh();
        }
    }

    /// <summary>A score may arrive after the screen has opened.</summary>
    private void ShowScore()
    {
        personlTierRanking.UpdateCurTierInfo();
        TierRankingRewardPopup.CheckHaveNewTierReach(Season);
    }

    private void ShowTimeLeft()
    {
        shownSeconds = Season.RemainingTimeInSeconds;
        topBar.Rename(topBar.Title, VUtil.ParseString(TextEndsIn, [VUtil.SecondToStringFull(Math.Max(0, shownSeconds))]));
    }
}
