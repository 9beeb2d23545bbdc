/*
 * Plays through the event's crates: paying with tokens, the ceremony that shows the rewards, and
 * the ways that lead to and from the crate screen. Most tests arrive at an event with given
 * settings, set tokens, and open the crate screen from the map. A purchase takes the tokens and
 * grants the rewards at once; the opening screen then only displays them, one claim at a time,
 * while the crate screen moves from its receiving state back to exchange. Tests that replace a
 * table must do so before they arrive. Others restart the game or change the event in mid-ceremony
 * to show that nothing is lost or paid twice.
 */
using SableFen.Engine;
using SableFen.Game.Arsenal.Gloves;
using SableFen.Game.Arsenal.Skins;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.Events.Crates;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression.Quests;
using SableFen.Game.Store;
using SableFen.Game.Ui;
using SableFen.Protocol;
using SableFen.Screens;
using SableFen.Server;

namespace SableFen.Game.Tests.Events;

public sealed class CrateScreenTests : EventGame
{
    private static HalloweenEvent Screen => Gui.halloweenEvent;

    private static OpenBoxScreen Opening => Gui.openBoxScreen;

    /// <summary>
    /// The dearer crate, at 90 tokens against 30 for the silver one. Its panel shows the count of
    /// GoldenBoxOpened within the current ten.
    /// </summary>
    private static CratePanel Captain => Screen.Crates[(int)LazyEventCrate.EPIC];

    [Fact]
    public void Every_tenth_crate_is_a_great_find_whose_rewards_are_shown_one_by_one()
    {
        // Nine opened crates put the next one on the tenth place, and 100 tokens pay for one crate
        // of 90 with 10 left over.
        Arrive("Crates", days: 7);
        (Player.GoldenBoxOpened, Game.lazyEventTokens) = (9, 100);
        Gui.bigMap.OpenHalloweenEvent();
        Assert.Equal(("9/10", SubMapState.MAP_STATE_EVENT), (Captain.Count, Game.subMapState));

        Click(Captain.Object.Below("BtnOpen"));
        Assert.Equal((10, 10, "10/10"), (Player.GoldenBoxOpened, Game.lazyEventTokens, Captain.Count));
        (int cash, int gold) = (Game.gameMoney, Game.payMoney);

        // Nothing else can be pressed until the rewards are claimed.
        Screen.BuySilverBox();
        // These three calls go straight to the screen, past any button that might be blocked, so
        // the screen itself has to refuse them.
        Screen.ShowInfo();
        Screen.Hide();
        Assert.Equal((true, 0, 10), (Screen.IsOpen, Player.SilverBoxOpened, Game.lazyEventTokens));

        // The loop's first wait lets the opening screen appear; without it the condition would be
        // false at once and no reward would be looked at.
        int shown = 0;
        for (Until(() => Opening.IsOpen); Opening.IsOpen; shown++)
        {
            Until(() => Opening.IsWaiting);
            Assert.Equal((shown, HalloweenEvent.State.Reiceve), (Opening.curRewardIndex, Screen.state));
            Click(Opening.Object.Below("btnClaim")!);
            // After the last reward the screen closes instead of waiting again, so either outcome
            // ends this step.
            Until(() => Opening.IsWaiting || !Opening.IsOpen);
        }

        // Guards the loop above: a single reward would pass it without showing that they come one
        // after another.
        Assert.True(shown > 1);

        Until(() => Screen.state == HalloweenEvent.State.ExChange);
        // The full 10/10 stays on the panel for a moment before it falls to 0/10. Only the display
        // starts over; GoldenBoxOpened stays at 10, as the later check shows.
        Assert.True(Captain.WillReset);
        Until(() => !Captain.WillReset);
        Assert.Equal(("0/10", 0f), (Captain.Count, Captain.Progress));
        Assert.Equal((cash, gold), (Game.gameMoney, Game.payMoney)); // They were given with the payment.

        // The tokens left do not reach another.
        Click(Captain.Object.Below("BtnOpen"));
        Assert.Equal((true, eTypeMoney.Pumpkin), (Gui.DialogNotEnough.IsOpen, Gui.DialogNotEnough.currentTypeMoney));
        Assert.Equal((10, 10), (Player.GoldenBoxOpened, Game.lazyEventTokens));
        Gui.DialogNotEnough.Close();
        // The question about syncing is held back until the player leaves the crates, and is then
        // queued for the world map.
        Game.isAskToSyncCloud = true;
        Screen.Hide();
        Assert.True(PopupController.Instance.HavePopup(DISPLAY_TYPE.WORLDMAP, POPUP_NAME.ASKTOSYNCDATA));
        Assert.Equal((false, SubMapState.MAP_STATE_NONE), (Screen.IsOpen, Game.subMapState));
    }

    [Fact]
    public void Who_would_open_a_crate_without_a_token_is_led_to_the_quests_that_pay_them()
    {
        Arrive("Crates", days: 7);
        Gui.bigMap.OpenHalloweenEvent();
        Click(Captain.Object.Below("BtnOpen"));
        // With no tokens given, the crate screen makes way for the quests, whereas the 10 left
        // over in the test above bring up the dialog.
        Assert.Equal((false, true), (Screen.IsOpen, Gui.Get<GuiQuestEvent>().IsOpen));
    }

    [Fact]
    public void Tokens_that_are_paid_for_wait_for_a_server_that_names_the_event_late()
    {
        Arrive("Crates", days: 7);
        PaymentController.instance.purchaseItemClick(Catalogue.IndexOf("sf.event.tokens"));
        Until(() => Gui.Get<LocalStoreDialog>().IsOpen);
        // Paying later leaves the purchase pending, so it is still open when the game starts
        // again.
        Gui.Get<LocalStoreDialog>().Answer(StoreAnswer.PayLater);
        Pass(1f);
        // One configuration answer is held back for twelve seconds. The first look, after five,
        // must find neither event nor tokens; the second must find the 150 tokens and no purchase
        // left at the store.
        Server.Faults.Delay = TimeSpan.FromSeconds(12);
        Server.Faults.Set(VKCmd.VK_CMD_CHECK_SERVER_CONFIG, Fault.Delay, times: 1);
        Start();
        GoToMap();
        Pass(5f);
        Assert.Equal((false, 0), (Live.current.IsOn, Game.lazyEventTokens));
        Pass(45f);
        Assert.Equal((150, 0), (Game.lazyEventTokens, PaymentController.Platform.GetPurchases().Count));
        // Arriving once more shows that the purchase is not paid a second time.
        Arrive("Crates", days: 7);
        Assert.Equal(150, Game.lazyEventTokens);
    }

    [Theory]
    [InlineData("Crates")]
    [InlineData("BattlePass")]
    public void The_shop_leads_from_the_events_skin_to_its_crates_and_their_quests_into_the_campaign(string settings)
    {
        Arrive(settings, days: 7);
        ListedSkins.SwitchOn();
        ItemConfig gun = ConfigManager.instance.configItem.GetConfigByName(Settings.eventFarmGun)!;
        Gui.controlShop.ShowShop(gun.idItem);
        ControlItemSkin skins = Gui.Get<ControlItemSkin>();
        skins.Show(gun);
        SceneObject get = skins.Object.Below("Btn_Get")!;
        Assert.False(get.ActiveInScene); // The gun's own look.
        // Look 1 is the event's skin. Its button appears if the running event has crates that can
        // pay it.
        skins.SetSkinInfo(1);
        if (settings == "BattlePass")
        {
            Assert.False(get.ActiveInScene); // It has no crates, and does not pay this skin.
            return;
        }

        Click(get);
        Assert.Equal((true, false), (Screen.IsOpen, skins.IsOpen));
        Click(Screen.Object.Below("BtnQuests"));
        Assert.Equal((false, true), (Screen.IsOpen, Gui.Get<GuiQuestEvent>().IsOpen));
        Click(Find.Named("btnGo"));
        Assert.Equal((false, Gui.Get<RegionMap>()), (Gui.Get<GuiQuestEvent>().IsOpen, Gui.Screens.Front));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Each_quest_leads_to_a_mission_that_can_be_fought(bool isCampaignDone)
    {
        Arrive("Crates", days: 7);
        if (isCampaignDone)
        {
            Game.regionManager.UnlockAllRegion();
        }

        RegionMap region = Gui.Get<RegionMap>();
        foreach (EventQuestData quest in Player.eventQuestData)
        {
            // The map is closed before each quest; otherwise it would still be in front from the
            // quest before, and the check would prove nothing.
            region.Close();
            Pass(0.5f);
            Game.eventQuestManager.ExecuteQuest(quest);
            Assert.Same(region, Gui.Screens.Front);
        }

        // With the whole campaign unlocked, the region reached has to be downloaded before its
        // mission can start.
        if (isCampaignDone)
        {
            Click(Find.Named("BtnDownload"));
            Until(() => region.CDNStatus == RegionMap.UI_CDNStatus.READY_TO_PLAY);
        }

        // Started after the loop, so the mission fought is that of the last quest.
        region.StartMissionOk();
        Until(() => Game.gameCurState == GameState.GAME_STATE_ACTION_PHRASE);
    }

    [Fact]
    public void The_events_glove_leads_to_the_offers_while_a_pack_holds_it()
    {
        Arrive("Crates", days: 7);
        ControlGloveSkin gloves = Gui.Get<ControlGloveSkin>();
        SceneObject get = gloves.Object.Below("Btn_Get")!;
        // The order matters: 0 comes last, which leaves the button showing for the click after the
        // loop.
        foreach (int pack in (int[])[-1, 0])
        {
            ServerConfigManager.instance.eventEquipmentPackId = pack;
            Gui.battleEquip.ShowMe();
            gloves.InitToShow();
            // Turns the gloves until the event's own is in view. The limit of 20 keeps a missing
            // glove from turning them for ever.
            for (int turn = 0; gloves.curHandSkinRecord!.picName != Settings.eventGlove && turn < 20; turn++)
            {
                Click(gloves.Object.Below("BtnNext"));
            }

            Assert.Equal(pack == 0, get.ActiveInScene);
        }

        Click(get);
        Assert.Equal((false, false, true), (gloves.IsOpen, Gui.battleEquip.IsOpen, Gui.guiPayment.IsOpen));
    }

    [Fact]
    public void A_kill_while_a_crate_opens_loses_nothing()
    {
        Arrive("Crates", days: 7);
        Game.lazyEventTokens = 60;
        Gui.bigMap.OpenHalloweenEvent();
        // The amounts are read right after the purchase, with no reward claimed. The new start
        // must find the same amounts, with 60 - 30 = 30 tokens and one crate opened.
        Screen.BuySilverBox();
        (int cash, int gold, int grenades) = (Game.gameMoney, Game.payMoney, Game.grenadesCount);
        Start();
        GoToMap();
        Fetch();
        Assert.Equal((cash, gold, grenades), (Game.gameMoney, Game.payMoney, Game.grenadesCount));
        Assert.Equal((30, 1), (Game.lazyEventTokens, Player.SilverBoxOpened));
    }

    [Fact]
    public void Tokens_can_be_spent_after_the_event_while_its_screen_stays_open()
    {
        Arrive("Crates", days: 7);
        Game.lazyEventTokens = 60;
        Gui.bigMap.OpenHalloweenEvent();
        EndEvent();
        Assert.False(Live.isValidEventTime());
        // The event is over, yet the open screen still sells.
        Screen.BuySilverBox();
        Assert.Equal(1, Player.SilverBoxOpened);
        Until(() => Screen.state == HalloweenEvent.State.Reiceve);

        // The next event begins in the middle of the ceremony, which comes to its end first.
        Settings.LoadConfigFromServer(102);
        Assert.Equal((0, 0), (Game.lazyEventTokens, Player.SilverBoxOpened));
        while (Opening.IsOpen)
        {
            Assert.True(Screen.IsOpen);
            // The opening screen may close during this wait, so the claim below can also reach it
            // when it is already closed.
            Until(() => Opening.IsWaiting || !Opening.IsOpen);
            Opening.OnBtnClaim();
        }

        Until(() => !Screen.IsOpen);
    }

    [Fact]
    public void A_crate_table_without_big_wins_opens_crates_all_the_same()
    {
        // A bigWinInloop of 0 leaves no round of crates to count towards a great find. The crate
        // must still open and get as far as its first reward.
        Pack(
            "gameConst_v2",
            "EventForm1_Controller.txt",
            "index\tname\ttokensNeed\tbigWinInloop\n1\tPlain crate\t30\t0\n2\tOther crate\t90\t0\n"
        );
        Arrive("Crates", days: 7);
        Game.lazyEventTokens = 30;
        Gui.bigMap.OpenHalloweenEvent();
        Screen.BuySilverBox();
        Until(() => Opening.IsWaiting);
    }

    [Fact]
    public void A_crate_whose_kinds_all_draw_no_amount_holds_cash()
    {
        // The one kind in this table has a chance of 0 in all four columns. The 1000 cash expected
        // below is neither of its amounts, 300 and 2000, so it comes from outside the row.
        Pack(
            "gameConst_v2",
            "EventForm1_PercentRewardsValueNormal.txt",
            "index\trewardId\tpctDropNormal4FreeUser\tpctDropNormal4PaidUser\tvalueDropNormal\t"
                + "pctDropBigWin4FreeUser\tpctDropBigWin4PaidUser\tvalueDropBigWin\n1\t0\t0\t0\t300\t0\t0\t2000\n"
        );
        Arrive("Crates", days: 7);
        Game.lazyEventTokens = 30;
        int cash = Game.gameMoney;
        Gui.bigMap.OpenHalloweenEvent();
        Screen.BuySilverBox();
        Assert.Equal(cash + 1000, Game.gameMoney);
        Until(() => Opening.IsWaiting);
    }
}
