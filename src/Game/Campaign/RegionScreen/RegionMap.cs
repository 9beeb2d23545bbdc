using SableFen.Engine;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events.BattlePass;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>
/// The campaign's mission picker: one region a page, its kinds of missions at the left, the chosen mission at the right.
/// </summary>
[Template("Prefab/UI/RegionMap")]
public sealed partial class RegionMap : GameScreen
{
    private const float ClosesAfterStart = 2f;

    private static readonly RunSlot<Shown> shown = new(() => new Shown());

    /// <summary>The kind of mission is proposed once an opening. Who comes back from a page above finds his own choice.</summary>
    private bool isNew;

    /// <summary>The region on display; -1 until the screen was opened.</summary>
    public static int curRegionId
    {
        get => shown.Value.Region;
        set => shown.Value.Region = value;
    }

    /// <summary>A page that covered this one is closing: it comes back as it was, once.</summary>
    public static ref bool doNotUpdateWhenEnable => ref shown.Value.KeepsView;

    private static RegionManager Campaign => VSystem.instance.regionManager;

    private static Region Current => Campaign.curRegion;

    public override ScreenLayer Layer => ScreenLayer.Page;

    public override SubMapState MapState => SubMapState.MAP_STATE_REGION;

    public override bool OverridesMapState => true;

    public void Show()
    {
        VSystem game = VSystem.instance;

        StopRoutine(nameof(CloseWithDelay));
        Open();
        waitingPopup.Active = false;
        if (Campaign.MissionToRetry is { } mission && !HasStarted)
        {
            Campaign.MissionToRetry = null;
            if (mission.Region == curRegionId)
            {
                SelectMission(mission);
            }
        }

        if (game.userData.willShowSpecOpsFinish)
        {
            GuiManager.instance.specOpsIntro.ShowIntroSpecOpsFinish();
        }

        if (game.requestShowLevelUpUI)
        {
            GuiManager.instance.unlockItemUI.CallShow();
        }

        ReopenSeason();
        CheckingSaleoffBoostItem4IncompleBattle();
        ProcessRecommendGun();
        CheckGunTrialSaleOff();
        Array.ForEach(game.seasons, CheckRewards);
        if (game.isShowRate)
        {
            game.isShowRate = false;
            game.ShowRatingGame();
        }
    }

    public void Hide() => Close();

    /// <summary>Closes it some seconds later, when the loading of a battle hides that.</summary>
    public void RequestCloseWithDelay(float delayTime)
    {
        if (Object.ActiveInScene)
        {
            StartRoutine(CloseWithDelay(delayTime));
        }
    }

    public int GetCurRegionId() => curRegionId;

    public int GetLastestUnlockedRegionId() => Campaign.curActiveRegion;

    /// <summary>The page after the last region, which says that more will come.</summary>
    public int GetMaxRegionId() => Campaign.regionConfigs.Count + 1;

    public bool IsRegionLock() => GetLastestUnlockedRegionId() < curRegionId;

    /// <summary>The main missions of a region have come as far as this one.</summary>
    public static bool IsUnlockMissionByRegion(int _missionId, int _regionID) =>
        RegionManager.GetCurProgress(_regionID, RegionMissionType.Main) >= _missionId;

    public override void Refresh()
    {
        if (doNotUpdateWhenEnable)
        {
            doNotUpdateWhenEnable = false;
            return;
        }

        StopSliding();
        ShowRegion(curRegionId, choosesKind: isNew);
        isNew = false;
        UpdateItemNumber();
        UpdateArmor();
        UpdateGun();
        waitingPopup.Active = false;
        TutorialManager.instance.ReportRegionShown();
        BattlePassEvent.CheckOwnPass();
    }

    protected override void Opening() => isNew = true;

    protected override void Closed() => PopupController.Instance?.SparesPlayer = false;

    protected override void Subscribe()
    {
        VSystem game = VSystem.instance;
        Listen(Campaign, nameof(Campaign.MissionStarts), CloseForBattle);
        Listen(game, nameof(game.GrenadesCountChange), UpdateItemNumber);
        Listen(game, nameof(game.AidKitCountChange), UpdateItemNumber);
        Listen(game, nameof(game.ArmorItemChange), UpdateArmor);
        Listen(game, nameof(game.EquipedItemsChange), UpdateGun);
        Listen(game, nameof(game.GunUpgradesArrived), UpdateRequirement);
        Listen(UnlockManager.instance, nameof(UnlockManager.Unlocked), ShowUnlocked);
    }

    /// <summary>The side buttons count down and come and go by the clock.</summary>
    protected override void Step()
    {
        Array.ForEach(VSystem.instance.seasons, WatchSeason);
        if (Clock.RealTime >= doorsDue)
        {
            BattlePassEvent.CheckOwnPass();
            RefreshDoors();
        }
    }

    private void CloseForBattle() => RequestCloseWithDelay(ClosesAfterStart);

    private IEnumerator<Wait> CloseWithDelay(float delayTime)
    {
        yield return Wait.Seconds(delayTime);
        Hide();
    }

    private sealed class Shown
    {
        public int Region = -1;
        public bool KeepsView;
    }
}
