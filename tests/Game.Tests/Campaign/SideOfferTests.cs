/*
 * Plays the region screen through clicks, key presses and stepped time, and checks which offers
 * open after a battle, what they cost and what they leave in the player's data. xUnit builds a new
 * instance per test case, so the constructor's battle count, level and main mission are the common
 * starting point. A test then either fights a mission through WinShotgunMission or Fight, or
 * writes an offer or sale straight into the game state. Offers open only while time runs, so a
 * check on a popup follows Until or Run.StepFor.
 */
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Arsenal.Skins;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using SableFen.Game.Store;
using SableFen.Game.Tests.Ui;
using SableFen.Game.Ui;
using SableFen.Screens;
using static SableFen.Game.PlayerData.RecommendGunInfo.RecommendGunStatus;
using static SableFen.Screens.Moments;

namespace SableFen.Game.Tests.Campaign;

/// <summary>What the region screen offers after a battle.</summary>
public sealed class SideOfferTests : MapFixture
{
    private const int ShotgunMission = 12;
    /// <summary>
    /// Key under which recommendGunStatus keeps the answer to the offer. The offer won in battle
    /// must carry this id too, because the first test looks its status up here without writing the
    /// offer itself.
    /// </summary>
    private const string OfferId = "100110001012";

    public SideOfferTests()
    {
        Player.playBatleTime = PopupController.BattlesWithoutOffers + 1;
        Player.level = 20; // Stamps enough for whatever is offered.
        Game.regionManager.curRegion.storeData.curmainmisson = ShotgunMission;
    }

    private static UserData Player => Game.userData;

    private static RecommendGunPopup Popup => Gui.Get<RecommendGunPopup>();

    private static RegionMap Region => Gui.Get<RegionMap>();

    /// <summary>It waits until he has left the way from one mission to the next.</summary>
    [Fact]
    public void The_gun_of_a_won_mission_is_bought_and_equipped_and_the_mission_chosen_again()
    {
        int gun = Game.GetGunID("M3S90");
        WinShotgunMission();
        // An empty purse makes the first click on the buy button open the not-enough dialog
        // instead of a purchase.
        Game.gameMoney = 0;
        Until(() => Region.IsOpen);
        Run.StepFor(2f);
        Assert.False(Popup.IsOpen);
        // Leaving the region screen and entering it again is what lets the waiting offer open.
        Press(Key.Escape);
        Click("BtnQuickPlay");
        Until(() => Popup.IsOpen);
        (int mission, RegionMissionType kind) = (Region.GetCurMissionId(), Region.GetCurMissionType());

        Click("BtnBuyOffer");
        Assert.True(Gui.DialogNotEnough.isOpen);
        Press(Key.Escape);
        int price = ConfigManager.instance.configItem.GetConfigByID(gun)!.price;
        // The purse holds the full list price, so whatever is left shows the discount: for a price
        // of 1000, between 500 and 999 must remain.
        Game.gameMoney = price;
        Click("BtnBuyOffer");
        Click("BtnYes");
        Assert.True(Game.CheckHaveGun(gun));
        Assert.InRange(Game.gameMoney, price / 2, price - 1);
        Assert.Equal((int)Bought, Player.recommendGunStatus[OfferId]);
        // Moves the screen off the noted mission on purpose; equipping the gun has to bring back
        // both the mission and its kind.
        Region.ChangeMissionType(RegionMissionType.Farm, true, true);
        Click("BtnEquipOffer");
        Assert.Equal((gun, mission, kind), (Player.equipedItems[0], Region.GetCurMissionId(), Region.GetCurMissionType()));
        Run.StepFor(0.5f);
        Assert.Null(PopupController.Instance.CurPopup);
    }

    /// <summary>
    /// With 170 in hand the price is 180, and with 190 it moves up to 450. Holding 450 itself is
    /// refused as Abundance, and a player who has the XM1014 is refused as HadStrongGun; both
    /// refusals leave the price at 0.
    /// </summary>
    [Theory]
    [InlineData(170, null, 180)]
    [InlineData(190, null, 450)]
    [InlineData(450, Abundance, 0)]
    [InlineData(0, HadStrongGun, 0)]
    public void The_price_lies_just_beyond_the_purse(int cash, RecommendGunInfo.RecommendGunStatus? refusal, int price)
    {
        if (refusal == HadStrongGun)
        {
            Game.UnlockGunByEvent("XM1014");
        }

        Game.gameMoney = cash;
        // The third field is 2 here, where the purse is gameMoney, and 1 in the tests that pay
        // with payMoney.
        Player.recommendGunInfo = new($"{OfferId}|{Game.GetGunID("M3S90")}|2|80|50");
        Assert.Equal(refusal == null, RecommendedGun.IsDue());
        Assert.Equal(price, Player.recommendGunInfo.offerPrice);
        // Asking again must give the same answer, so neither pricing nor refusing an offer may
        // change the outcome of a later call.
        Assert.Equal(refusal == null, RecommendedGun.IsDue());
        // -1 means that no status was stored: an offer that is due leaves no entry, a refused one
        // leaves its reason.
        Assert.Equal((int?)refusal ?? -1, Player.recommendGunStatus.GetValueOrDefault(OfferId, -1));
    }

    /// <summary>It is gone however it closes, and nothing waits for it.</summary>
    [Theory]
    [InlineData("left")]
    [InlineData("left without a question")]
    [InlineData("bought elsewhere")]
    [InlineData("loading")]
    public void An_offer_ends_with_its_popup(string how)
    {
        Player.recommendGunInfo = new($"{OfferId}|{Game.GetGunID("M3S90")}|1|80|50");
        // The constructor's level of 20 lets the popup open even with no payMoney.
        Game.payMoney = 0;
        Click("BtnQuickPlay");
        Until(() => Popup.IsOpen);
        switch (how)
        {
            case "left":
                // With 100 in hand leaving asks for confirmation, hence the extra click on yes;
                // with nothing in hand the popup closes at once.
                Game.payMoney = 100;
                Click("BtnLeaveOffer");
                Click("BtnYes");
                break;
            case "left without a question": // He could not pay it.
                Click("BtnLeaveOffer");
                break;
            case "bought elsewhere":
                Game.payMoney = 100;
                Click("BtnBuyOffer");
                // The gun arrives while the purchase question is still open. The yes that follows
                // must take nothing, so payMoney stays at 100 and no status is stored.
                Game.UnlockGunByEvent("M3S90");
                Click("BtnYes");
                Click("BtnLeaveOffer");
                break;
            default:
                // The popup's object goes first, and the cancel that comes after it must still end
                // the offer without an error.
                Popup.Object.DestroyNow();
                Popup.Cancel_OnClick();
                break;
        }

        Run.StepFor(0.5f);
        Assert.Null(PopupController.Instance.CurPopup);
        Assert.Equal((how is "left" or "bought elsewhere" ? 100 : 0, false), (Game.payMoney, Popup.IsOpen));
        Assert.Equal(
            how.StartsWith("left", StringComparison.Ordinal) ? (int)Ignored : -1,
            Player.recommendGunStatus.GetValueOrDefault(OfferId, -1)
        );
    }

    /// <summary>A first rank's single stamp buys no gold. The offer waits, and says how it can be paid.</summary>
    [Fact]
    public void A_gun_that_the_player_cannot_pay_interrupts_nobody_until_he_has_the_stamps()
    {
        Player.recommendGunInfo = new($"{OfferId}|{Game.GetGunID("M3S90")}|1|80|50");
        (Game.payMoney, Player.level) = (0, 1);
        Click("BtnQuickPlay");
        Run.StepFor(2f);
        // The popup stays shut and out of the queue, yet the offer itself is kept for a later
        // visit.
        Assert.Equal((false, null, true), (Popup.IsOpen, PopupController.Instance.CurPopup, Player.recommendGunInfo != null));

        Press(Key.Escape);
        Player.level = 4;
        Click("BtnQuickPlay");
        Until(() => Popup.IsOpen);
        Assert.Equal("The bank has the rest for stamps. You have 4.", Popup.Object.Below("FootNote")!.Get<Label>()!.Text);
        PaymentController.Platform = new MoneyStore();
        Popup.Refresh();
        Assert.Equal("", Popup.Object.Below("FootNote")!.Get<Label>()!.Text);
        // Platform is static, so the local store goes back in before the test ends.
        PaymentController.Platform = new LocalStore();
        Game.payMoney = 1000;
        Assert.Equal("", Popup.Object.Below("FootNote")!.Get<Label>()!.Text);
    }

    [Theory]
    [InlineData(0, 3, "Free grenade")]
    [InlineData(3, 0, "Free aid kit")]
    [InlineData(3, 3, null)]
    public void Who_lost_without_supplies_is_offered_some_once(int grenades, int aidKits, string? offered)
    {
        (Game.grenadesCount, Game.aidKitCount) = (grenades, aidKits);
        Game.previousBattleStatus = PreviousBattleStatus.LOSE;
        Click("BtnQuickPlay");
        Run.StepFor(1f);
        Assert.Equal(offered != null, Gui.DialogNotEnough.isOpen);
        // Entering the screen uses up the lost battle even when nothing is offered, which is why
        // the second visit below stays quiet with supplies unchanged.
        Assert.Equal(PreviousBattleStatus.NONE, Game.previousBattleStatus);
        if (offered != null)
        {
            // An open dialog takes one Escape for itself; the next one leaves the region screen.
            Press(Key.Escape);
        }

        Press(Key.Escape);
        Player.playBatleTime++;
        Click("BtnQuickPlay");
        Run.StepFor(1f);
        Assert.False(Gui.DialogNotEnough.isOpen);
    }

    [Fact]
    public void A_chest_on_offer_is_opened_as_soon_as_it_is_paid_for()
    {
        LootBoxManager chests = LootBoxManager.instance;
        chests.boxRecommandConfig = ConfigManager.instance.configGLootBox.GetLootBox(3);
        int price = SaleOffer.Discounted(chests.boxRecommandConfig!.gold, 80f);
        // One more than the discounted price, so a remainder of exactly 1 proves what was charged.
        // The 80 passed to Show must match the 80 used here.
        Game.payMoney = price + 1;
        Popup.Show(SaleOffGunType.BOX_RECOMMEND_WO, 80);
        Click("BtnBuyOffer");
        Click("BtnYes");
        Assert.Equal((1, true, null), (Game.payMoney, Gui.lootBoxOpeningUI.IsOpen, chests.boxRecommandConfig));
        Assert.NotEmpty(Player.UnseenOpening);
    }

    /// <summary>However many trials of the boost the last battle took.</summary>
    [Fact]
    public void Sales_begin_on_the_map_one_after_each_battle()
    {
        const int P90 = 4;
        Game.boostUsedInBattle = [BoostItems.NeverReload, BoostItems.DoubleGold, BoostItems.NeverReload];
        Gui.bigMap.CheckSaleOffBoost();
        // Both sales are asked for after the same battle; only the boost sale may open, so
        // idGunSale is still 0 afterwards.
        Gui.bigMap.ShowSaleGun(0);
        Run.StepFor(1f);
        Click("BtnCloseBoostSale");
        Run.StepFor(1f);
        Assert.Equal(((int)BoostItems.NeverReload, 0), (Game.idBoostSale, Game.idGunSale));

        // A higher battle count is enough to bring the waiting gun sale, with no new call to
        // ShowSaleGun. MissionTrialId is set before time runs and decides which gun it shows.
        Player.playBatleTime++;
        Player.MissionTrialId = P90;
        Run.StepFor(1f);
        Assert.Equal(P90, Game.idGunSale);
        Click("BtnTrySale");
        Assert.Equal((MissionType.Trial, true), (Game.missiontype, Gui.controlMission.IsOpen));
        Gui.controlMission.OnCloseClick();
        Player.playBatleTime++;
        Gui.bigMap.CheckSaleOffBoost();
        Run.StepFor(1f);
        Assert.Null(PopupController.Instance.CurPopup);
    }

    [Fact]
    public void A_sale_that_waited_while_the_player_bought_its_goods_is_off()
    {
        Game.boostUsedInBattle = [BoostItems.NeverReload];
        Gui.bigMap.CheckSaleOffBoost();
        Gui.bigMap.ShowSaleGun(0);
        // The goods arrive after the sales are requested but before any time runs, so the sales
        // must be checked again when their turn comes.
        Game.AddBoostItems(BoostItems.NeverReload, 1);
        ConfigManager.instance.configItem.records.ForEach(gun => Player.inventory[gun.idItem] = 0);
        Run.StepFor(2f);
        // No sale reads as -1 for a boost but as 0 for a gun.
        Assert.Equal((0, -1, 0), (PopupController.Instance.GetTotalPopup(), Game.idBoostSale, Game.idGunSale));
        Assert.True(PopupController.Instance.CurPopup == null && !Gui.Get<SaleUI>().IsOpen && !Gui.Get<BoostSaleUI>().IsOpen);
    }

    [Fact]
    public void A_skin_that_the_starter_offer_holds_is_had_in_the_bank()
    {
        ListedSkins.SwitchOn();
        ConfigManager tables = ConfigManager.instance;
        foreach (WeaponSkinRecord skin in tables.configItemSkin.GetSkinRecords("M1911").Values)
        {
            // Gives each M1911 skin its own shop index, for example 201 for skin 1.
            skin.indexInShop = (ushort)(200 + skin.index);
        }

        tables.configRecommendPackItem_Starter.records.Add(
            new()
            {
                packID = tables.configRecommendPack_Starter.GetListConfigByType(Player.curPromo)[0].index,
                type = "SKIN",
                item = "M1911",
                icon = "M1911_1",
            }
        );
        Player.boughtPocketOfGold = true; // Or the locker would offer it first.
        Gui.controlShop.ShowShop(2);
        Gui.controlShop.ctrInfoItemShop.OnOpenSkinClick();
        Gui.Get<ControlItemSkin>().SetSkinInfo(1);
        Click("Btn_Get");
        Assert.Equal((true, false), (Gui.guiPayment.IsOpen, Gui.controlShop.IsOpen));
    }

    /// <summary>The special ops would come first, and a won mission leads to them.</summary>
    [Theory]
    [InlineData(false, RegionMissionType.Farm, 4)]
    [InlineData(true, RegionMissionType.Special, 2)]
    public void Who_comes_back_without_a_victory_finds_the_same_mission(bool won, RegionMissionType kind, int mission)
    {
        RegionStoreData region = Game.regionManager.curRegion.storeData;
        (region.curfarmmission, region.curspecialmission) = (4, 2);
        Click("BtnQuickPlay");
        Assert.Equal(RegionMissionType.Special, Region.GetCurMissionType());
        Click("IconFarm");
        // The lambdas look up Gameplay.instance only when Fight calls them, once the battle has
        // started.
        Fight(won ? () => Gameplay.instance.Win("") : () => Gameplay.instance.Lose(""));
        Until(() => Region.IsOpen);
        Assert.Equal((kind, mission), (Region.GetCurMissionType(), Region.GetCurMissionId()));
        Until(() => !Touches.IsUnread);
        Press(Key.Escape);
        Click("BtnQuickPlay");
        // The remembered farm mission lasts for one return only; a fresh entry picks the special
        // mission again.
        Assert.Equal(RegionMissionType.Special, Region.GetCurMissionType());
    }

    private void WinShotgunMission()
    {
        Click("BtnQuickPlay");
        // Quick play may settle on another kind of mission, so the main one is chosen explicitly
        // before its number is checked.
        Region.ChangeMissionType(RegionMissionType.Main, true, true);
        Assert.Equal(ShotgunMission, Region.GetCurMissionId());
        Fight(() => Gameplay.instance.Win(""));
    }

    /// <summary>
    /// Needs the region screen open with the mission chosen. The order matters: loading must be
    /// holding before the touch, and the battle must have started before end decides it. It returns
    /// once the result is closed, so callers wait for the region screen themselves.
    /// </summary>
    private void Fight(Action end)
    {
        Region.StartMissionOk();
        Until(() => LoadingManager.instance.IsHolding);
        LoadingManager.instance.OnTouchToPlay();
        LoadingManager.instance.IsReadyPlay2();
        Until(() => Game.isGameStarted);
        end();
        Until(() => Gui.uiResultControl.GetControlResult() != null);
        Gui.uiResultControl.GetControlResult()!.Close();
    }

    /// <summary>
    /// Naming IStore again makes calls through the interface reach these members; with hiding alone
    /// they would still reach those of LocalStore.
    /// </summary>
    private sealed class MoneyStore : LocalStore, IStore
    {
        public new bool TakesMoney => true;

        public new bool CanPay(string productId) => true;
    }
}
