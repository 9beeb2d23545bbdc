/*
 * Runs the World Ops screen between battles. Show picks a ranking tab, opens the screen, sends the
 * scores and starts loading what chests may hold; Refresh redraws the difficulty and the ranking
 * and, while the season still has time left, queues offers. The chosen difficulty, the battle
 * count and the flags for offers already made live in WorldOpsManager, not in the screen. A tab is
 * known by its RankingType, and PlaceOf and tabList translate between that type and the tab's
 * position.
 */
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Offers;
using SableFen.Game.Ui;

namespace SableFen.Game.Seasons;

/// <summary>Between the battles of World Ops: the difficulty and what it asks for at the left; ranks and tiers at the right.</summary>
[Template("Prefab/UI/WorldOps/WorldOpsUI")]
public sealed partial class WorldOpsUI : SeasonScreen
{
    public enum RankingType
    {
        Chest,
        Global,
        Personal,

        /// <summary>Keeps the tab that was chosen last.</summary>
        Total = 4,
    }

    /// <summary>
    /// Holds a type and not a position, so it has to go through PlaceOf before it can select a tab.
    /// </summary>
    public RankingType curTabIndex { get; private set; }

    public override SubMapState MapState => SubMapState.MAP_STATE_WORLDOPS;

    protected override SeasonManager Mode => Season;

    private static VSystem Game => VSystem.instance;

    private static GuiManager Gui => GuiManager.instance;

    private static WorldOpsManager Season => Game.worldOpsManager;

    public void Show(RankingType tabIndex)
    {
        // Total is swapped for the current type before PlaceOf is asked. The tab is set before
        // Open, so a redraw during opening finds the new one.
        curTabIndex = tabList[PlaceOf(tabIndex == RankingType.Total ? curTabIndex : tabIndex)].Type;
        Open();
        Game.WorldOpsServer.SendScores();
        FetchChestContents();
    }

    public override void Hide()
    {
        // A popup that does not exist gives null and is skipped; both go first so that neither
        // outlives the screen.
        Gui.Existing<GunListPopup>()?.Close();
        Gui.Existing<DamageWarningPopup>()?.Close();
        Close();
    }

    public override void Refresh()
    {
        base.Refresh();
        handBtn.UpdateStatus();
        armor.Refresh();
        ChangeDiff();
        tabs.Select(PlaceOf(curTabIndex));
        ShowRankingTab();

        // A season that ended during the battle closes this screen at once; its offers would cover the notice of that.
        if (Season.RemainingTimeInSeconds >= 1)
        {
            TierRankingRewardPopup.CheckHaveNewTierReach(Season);
            // The gun check answers to battle counts 2 and 5, the chest check to 1 and 4, so one
            // Refresh queues at most one of these two offers.
            CheckRecommendGunPopup();
            CheckRecommendBoxPopup();
        }
    }

    public void DiffNext() => StepDifficulty(1);

    public void DiffPre() => StepDifficulty(-1);

    protected override void Subscribe()
    {
        base.Subscribe();
        Listen(Game, nameof(Game.EquipedItemsChange), ChangeGunRequirement);
        Listen(Game, nameof(Game.GunUpgradesArrived), ChangeGunRequirement);
    }

    protected override void Step()
    {
        // The energy is brought up to date first, so that base.Step already works with the new
        // amount.
        Game.UpdateWorldOpsAP();
        base.Step();
    }

    /// <summary>So that no gun or drone is missing when a chest opens.</summary>
    private static void FetchChestContents()
    {
        ConfigManager tables = ConfigManager.instance;
        // Event rows are put ahead of the regular ones and so are requested first; without event
        // chests the list is empty and only the regular table counts.
        List<GLootBoxItemRateRecord> ofEvent = tables.game.HasEventChests ? tables.configGLootboxItemRate_Event.records : [];
        foreach (GLootBoxItemRateRecord row in ofEvent.Concat(tables.configGLootboxItemRate.records))
        {
            // The reward is built only to learn whether the row stands for a gun; rows for other
            // items give null and are passed over.
            if (new GameReward(row.itemType, row.itemid, 1).Gun is { } gun)
            {
                _ = new GunDownload(gun);
            }
        }

        foreach (ModRecord drone in tables.configMod.GetModConfigByType((int)ModType.Companion))
        {
            // The callback is empty because only the loading itself is wanted here, not the loaded
            // object.
            DroneLoader.Load(drone.Id, row => row.uiPrefabPath, _ => { });
        }
    }

    /// <summary>Once after the first and the fourth battle.</summary>
    private static void CheckRecommendBoxPopup()
    {
        // Refresh can run several times at the same battle count, and the flag keeps it from
        // queuing the offer again.
        if (Season.missionCounter is not (1 or 4) || Season.checkRecommendBoxWO)
        {
            return;
        }

        // Set before a chest is chosen, so finding nothing to offer uses up this chance as well.
        Season.checkRecommendBoxWO = true;
        // This pattern also tests for null: without a chosen chest the block is skipped.
        if (WorldOpsOffers.ChooseChest() is var (box, discount))
        {
            LootBoxManager.instance.boxRecommandConfig = box;
            Offer(() => Gui.Show(Gui.recommendGunController, SaleOffGunType.BOX_RECOMMEND_WO, discount));
        }
    }

    /// <summary>Once after the second and the fifth battle.</summary>
    private static void CheckRecommendGunPopup()
    {
        // With no gun equipped it leaves before the flag is set, so a later Refresh at the same
        // count can still make the offer.
        if (Season.missionCounter is not (2 or 5) || Season.checkRecommendGunWO || EquippedGun is not { } gun)
        {
            return;
        }

        Season.checkRecommendGunWO = true;
        if (WorldOpsOffers.ChooseGun(gun, Season.difficultys) is var (offer, goal))
        {
            Season.recommendGunWOInfo = offer;
            Offer(() => ShowGunOffer(goal));
        }
    }

    /// <summary>What is on offer helps in this mode, so it waits for the player to be here.</summary>
    private static void Offer(Action show) =>
        PopupController.Instance.Push(
            _ => show(),
            POPUP_NAME.RECOMMENDGUN,
            POPUP_TYPE.CONTROLLER,
            DISPLAY_TYPE.ANYWHERE,
            over: typeof(WorldOpsUI)
        );

    private static void ShowGunOffer(WorldOpsDifficulty goal)
    {
        // Region and mission are read when the popup opens, not when it is queued; only the goal
        // is carried over from the choice.
        RegionMap region = Gui.Get<RegionMap>();
        Gui.Show(
            Gui.recommendGunController,
            SaleOffGunType.GUN_RECOMMEND_WO,
            region.GetCurMissionId(),
            region.GetCurMissionType(),
            RegionMap.curRegionId,
            goal
        );
    }

    private void StepDifficulty(int by)
    {
        // ElementAtOrDefault doubles as the range check: stepping by -1 from index 0 asks for -1
        // and gets null, as does stepping past the last entry, so the index stays put. Once
        // HasStarted is true the difficulty is locked.
        if (!HasStarted && Season.difficultys.ElementAtOrDefault(Season.curDiffIndex + by) != null)
        {
            Season.curDiffIndex += by;
            ChangeDiff();
        }
    }

    private void SetRankingTab(int tabIndex)
    {
        // tabIndex is a position in tabList. Choosing the open tab again does nothing, which
        // spares the ranking a needless reload.
        if (tabList[tabIndex].Type != curTabIndex)
        {
            curTabIndex = tabList[tabIndex].Type;
            ShowRankingTab();
        }
    }

    private void ShowRankingTab()
    {
        // Chest has no case because it needs no refresh from here.
        switch (curTabIndex)
        {
            case RankingType.Global:
                globalRanking.Refresh();
                break;
            case RankingType.Personal:
                personlTierRanking.Init();
                break;
        }
    }

    /// <summary>The loading of the battle hides this.</summary>
    private IEnumerator<Wait> CloseWithDelay(float delayTime)
    {
        yield return Wait.Seconds(delayTime);
        Hide();
        Gui.Existing<RegionMap>()?.Hide();
    }
}
