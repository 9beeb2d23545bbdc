/*
 * Plays the battle pass through its real screens against the test server. A test puts an event on,
 * starts the game and goes to the map, or does all this with Arrive, then clicks buttons and lets
 * time pass with Pass and Until. Results are read from the shared Player, Game and Live state as
 * well as from the screens. Because that state carries on through a test, amounts are noted just
 * before the step that changes them. Message boxes have to be hidden before the next click where
 * they would cover it.
 */
using System.Globalization;
using SableFen.Engine;
using SableFen.Game.Arsenal.Gloves;
using SableFen.Game.Arsenal.Skins;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.Events.BattlePass;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression;
using SableFen.Game.Progression.Quests;
using SableFen.Game.Settings;
using SableFen.Game.Store;
using SableFen.Game.Tests.Services;
using SableFen.Game.Ui;
using SableFen.Screens;
using SableFen.Server;
using TYPE = SableFen.Game.Offers.RecommendPackMng.TYPE;

namespace SableFen.Game.Tests.Events;

/// <summary>The battle pass as its player meets it: by pointer, over its own download.</summary>
public sealed class BattlePassScreenTests : EventGame
{
    /// <summary>
    /// Id expected in listHandSkin after the paid reward of tier 1 is collected.
    /// </summary>
    private const int HarvestGloves = 1;

    private static BattlePassEvent Screen => Gui.battlePassEvent;

    [Fact]
    public void A_pass_comes_by_itself_and_is_played_claimed_bought_and_collected()
    {
        PutOn("BattlePass", days: 28);
        Start();
        PaymentController.Platform = new LocalStore();
        LiveEvents.OpenPasses();
        Game.SaveGameLocal(forceSave: true);
        GoToMap();
        // The event's door can be used only when its download has come.
        Until(() => EventButtonCtrl.state == EventButtonCtrl.EventState.Ready);

        while (Player.battlePassTier < 1)
        {
            // A won mission has to add tokens or lift the tier, or this loop would not end. Both
            // are allowed for because a tier uses up tokens, so their number may fall.
            int tokens = Game.lazyEventTokens;
            WinMission();
            Assert.True(Player.battlePassTier > 0 || Game.lazyEventTokens > tokens);
        }

        List<string> reported = [];
        // The recorder is put in after tier 1 was reached, and yet the tier is in the list below.
        // It is therefore reported once the player opens the pass, not when the tokens come in.
        Game.trackingManager.Service = new RecordedAnalytics(
            (name, details) => reported.Add($"{name} {string.Join(' ', details.Values)}")
        );
        Click(Find.Named("BtnBattlePass"));
        int cash = Game.gameMoney;
        Click(Screen.Items[0].slotFree.btnClaim.Object);
        Assert.Equal(
            ["fba_battle_pass_tier_up 1", "fba_battle_pass_claim_tier 1 free"],
            reported.Where(one => one.StartsWith("fba_battle_pass", StringComparison.Ordinal))
        );
        // The free reward of tier 1 is 400 in cash, and its tier number is kept in claimFreePass.
        Assert.Equal(cash + 400, Game.gameMoney);
        Assert.Equal([1], Player.claimFreePass);

        // Without the pass its rewards only offer it.
        Click(Screen.Items[0].slotPass1.btnClaim.Object);
        Click(Find.Named("BtnYes"));
        Assert.Equal(SubMapState.MAP_STATE_BUY_BATTLE_PASS, Game.subMapState);
        Game.level = 6;
        Click(Gui.battlePassUpgrade.Cards[0].btnBuy.Object);
        Until(() => Gui.Get<LocalStoreDialog>().IsOpen);
        Click(Find.Named("BtnPay"));
        // The purchase has gone through when the paid flag is set and the shop has closed itself.
        Until(() => Player.isLazyEventPaidUser && !Gui.battlePassUpgrade.IsOpen);
        Pass(1f);
        VMessageBox.instance.Hide();
        Assert.Equal((true, SubMapState.MAP_STATE_BATTLE_PASS), (Screen.IsOpen, Game.subMapState));

        // Tier 1 was claimed on the free side above, so only its paid side is left to collect.
        Click(Screen.Object.Below("btnCollectAll"));
        Assert.Equal([1], Player.claimBattlePass);
        Assert.True(Gui.Get<BattlePassCollectAll>().IsOpen);
        Assert.Contains(HarvestGloves, Player.listHandSkin);
    }

    /// <summary>Cash that is sold grows with the region; what tiers pay does not.</summary>
    [Theory]
    [InlineData("BattlePass", false)]
    [InlineData("BattlePassFrost", false)]
    [InlineData("BattlePass", true)]
    public void The_cards_of_a_pass_promise_what_its_tiers_pay_also_in_the_last_region(string settings, bool isOwnPass)
    {
        Arrive(settings);
        Game.level = 32;
        // Clearing region after region brings the player to the last one, where cash that is sold
        // is scaled up most visibly.
        while (Game.regionManager.curActiveRegion < Game.regionManager.MaxRegion)
        {
            Game.regionManager.CheatCleanCurRegion();
        }

        // Makes sure that scaling is at work here: 100 becomes more than 1000. Otherwise a card
        // that wrongly showed scaled sums could pass unnoticed.
        Assert.True(PackConfig.ScaleCash(100) > 1000);
        if (isOwnPass)
        {
            BeginOwnPass();
        }

        Assert.Equal(isOwnPass, Live.current.IsOwnPass);
        Gui.battlePassUpgrade.Show();
        // The first tile of a card is left out. The next two hold gold and cash, in the order used
        // for comparison at the end. Their texts may have thousands separators, as in 2,500, hence
        // the number style.
        int[][] promised =
        [
            .. Gui.battlePassUpgrade.Cards.Select(card =>
                card.Tiles.Skip(1)
                    .Take(2)
                    .Select(tile => int.Parse(tile.promoItemLablel1.Text, NumberStyles.AllowThousands))
                    .ToArray()
            ),
        ];
        Assert.NotEmpty(promised);

        // The flag is set directly, so that no purchase adds gold or cash of its own to the sums.
        Player.isLazyEventPaidUser = true;
        Player.battlePassTier = Live.GetLoopRecord()!.RandId - 1; // The last one repeats.
        // The free rewards are marked as claimed, which leaves only what the paid side gives.
        Player.claimFreePass.AddRange(Enumerable.Range(1, Player.battlePassTier));
        (int gold, int cash) = (Game.payMoney, Game.gameMoney);
        Live.CollectAll();
        // What both balances have gained must equal the promise on each card, and a card that
        // promises either sum differently fails.
        Assert.All(promised, sums => Assert.Equal([Game.payMoney - gold, Game.gameMoney - cash], sums));
    }

    [Fact]
    public void A_download_that_does_not_come_can_be_begun_again()
    {
        PutOn("BattlePass", days: 28);
        Start();
        LiveEvents.OpenPasses();
        // The fault is used up after three requests. The loader gives up at that point, so the
        // attempt begun later from the banner meets a working server.
        Server.Faults.Set(NetworkInfos.CDN_FILE_EVENT_BUNDLE, Fault.Missing, times: 3);
        GoToMap();
        Pass(1f);
        Assert.Equal(EventButtonCtrl.EventState.NeedDownload, EventButtonCtrl.state);
        AssertWarned("failed for 3 times");

        // A notice that leads here opens the pass as soon as all has come.
        EventButtonCtrl.OpenLazyEventFromBanner();
        Until(() => Screen.IsOpen);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_pass_that_comes_late_opens_nothing_over_or_after_another_screen(bool isPage)
    {
        PutOn("BattlePass", days: 28);
        Start();
        LiveEvents.OpenPasses();
        // The slow answer leaves time to ask for the pass and then to open another screen before
        // the download ends.
        Server.Faults.Set(NetworkInfos.CDN_FILE_EVENT_BUNDLE, Fault.Slow);
        GoToMap();
        EventButtonCtrl.OpenLazyEventFromBanner();
        GameScreen other = isPage ? Gui.Get<RegionMap>() : Gui.Get<OptionController>();
        other.Open();
        Pass(10f);
        // The bundle has arrived by now, so it is the other screen and not a missing download that
        // keeps the pass shut.
        Assert.True(BundleUtil.IsLoadFromBundle);
        Assert.False(Screen.IsOpen);
        other.Close();
        // Closing the other screen does not revive the old request: the door is ready, but the
        // player has to open it himself.
        Pass(1f);
        Assert.Equal((false, EventButtonCtrl.EventState.Ready), (Screen.IsOpen, EventButtonCtrl.state));
    }

    [Fact]
    public void A_pass_that_ends_with_its_screen_open_pays_what_was_reached_and_sells_nothing()
    {
        Arrive();
        EventGrant.BuyBattlePass(0);
        // Without the paid flag only the free side of the three tiers reached can be claimed.
        Player.isLazyEventPaidUser = false;
        Game.AddLazyEventTokens(Live.GetForm4UpgradeTierPrice(1, 3));
        Screen.ShowEvent();
        Screen.ShowBattlePassPacks();
        Screen.ShowPurchaseTier();
        // The end is set two seconds ahead and four are let pass, so the event runs out while the
        // pass and both its shops are open. The shops must close, and the pass must stay.
        ServerConfigManager.instance.endBattlePassEvent = ServerConfigManager.instance.ServerNow.AddSeconds(2);
        Pass(4f);
        Assert.Equal((true, false, false), (Screen.IsOpen, Gui.battlePassUpgrade.IsOpen, Gui.battlePassBuyMoreTier.IsOpen));
        // A button that is missing and one that is hidden are both accepted.
        Assert.False(Screen.Object.Below("btnUpgradeBattlePass")?.ActiveInScene ?? false);
        Assert.False(Screen.Object.Below("btnMoreTier")?.ActiveInScene ?? false);
        Screen.ShowBattlePassPacks(); // A quest that only the pass pays leads there.
        Assert.Equal((true, false), (VMessageBox.instance.IsOpen, Gui.battlePassUpgrade.IsOpen));
        VMessageBox.instance.Hide();

        int cash = Game.gameMoney;
        // Tier 1 is taken by its own button and tiers 2 and 3 by collecting, which together give
        // the list 1, 2, 3.
        Click(Screen.Items[0].slotFree.btnClaim.Object);
        Click(Screen.Object.Below("btnCollectAll"));
        Assert.Equal([1, 2, 3], Player.claimFreePass);
        Click(Gui.Get<BattlePassCollectAll>().Object.Below("BtnOk"));
        // Nothing is left for a second collecting. It brings up a message box, and the cash stays
        // at the 400 of the first claim.
        Click(Screen.Object.Below("btnCollectAll"));
        Assert.Equal(cash + 400, Game.gameMoney);
        Assert.True(VMessageBox.instance.IsOpen);
    }

    [Fact]
    public void A_kill_among_the_opened_chests_of_collect_all_gives_each_reward_once()
    {
        Arrive();
        EventGrant.BuyBattlePass(0);
        Game.AddLazyEventTokens(Live.GetForm4UpgradeTierPrice(1, 20));
        Screen.ShowEvent();
        // The paid tiers up to 20 must hold chests, or the test would not reach the case it is
        // about.
        int chests = Live.GetForm4RewardsAvailable(isPaid: true).Count(one => one.type == LazyEventRewardEnum.BATTLE_PASS_BOX_I);
        Assert.True(chests > 0);
        Click(Screen.Object.Below("btnCollectAll"));
        (int cash, int gold) = (Game.gameMoney, Game.payMoney);

        // The game starts anew with the chests still unopened and no save asked for here. Whatever
        // collecting gave must already be stored.
        Start();
        GoToMap();
        Fetch();
        Assert.Equal((cash, gold, 0), (Game.gameMoney, Game.payMoney, Live.NumOfRewardAvailable()));
        // The chests that were under way come up again by themselves.
        Until(() => Gui.lootBoxOpeningUI.IsOpen);
    }

    [Theory]
    [InlineData("BattlePass")]
    [InlineData("BattlePassFrost")]
    public void Cards_name_their_rewards_whole_and_legibly_in_every_language(string settings)
    {
        // Smallest height of one line of letters that passes as readable.
        const float Legible = 11f;
        Arrive(settings);
        SortedSet<string> faults = [];
        foreach ((Country_Use_Lang language, string languageName, _) in Languages.Written)
        {
            Game.ChangeLang(language);
            Screen.ShowEvent();
            // Steps of six are shorter than the thirteen rows held by the screen, so neighbouring
            // views overlap.
            for (int tier = 1; tier <= Live.GetForm4Board().Count; tier += 6)
            {
                Screen.JumpToTier(tier);
                foreach (
                    Label name in Screen
                        .Items.SelectMany(item => item.Object.GetAllBelow<Label>())
                        .Where(one => one.Object.Name == "Number")
                )
                {
                    // BeginTyping returns the text with its line breaks, and one more than their
                    // count is the number of lines. A text 48 high on two lines with a line height
                    // of 1.2 has letters of 48 / 2 / 1.2 = 20.
                    float height = name.TextHeight,
                        letters = height / (name.BeginTyping(name.Text).Count('\n') + 1) / name.Style.LineHeight;
                    name.EndTyping();
                    if (!name.Fits || letters < Legible)
                    {
                        // Faults are gathered instead of failing at the first, so that one run
                        // names the texts to mend in all the languages. The set drops repeats.
                        faults.Add($"{languageName}: {name.Text} ({letters:0.0})");
                    }
                }
            }
        }

        Assert.Empty(faults);
    }

    /// <summary>
    /// Tier 17 costs 35 tokens. With 12 in hand, 35 - 12 = 23 gold are asked; six tiers cost 220,
    /// which makes 208.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 35)]
    [InlineData(12, 1, 23)]
    [InlineData(12, 6, 208)]
    public void Tiers_cost_a_gold_for_each_token_that_is_missing(int tokens, int count, int price)
    {
        Arrive();
        Player.battlePassTier = 16;
        Game.AddLazyEventTokens(tokens);
        Screen.ShowEvent();
        BattlePassBuyMoreTier shop = Gui.battlePassBuyMoreTier;
        shop.Show();
        // The shop begins with one tier chosen, so a count of 6 takes five presses.
        Enumerable.Range(1, count - 1).ToList().ForEach(_ => shop.MoreTier());
        // Brings the gold to exactly one less than the price, whatever the player held before.
        Game.AddPayMoney(price - 1 - Game.payMoney);
        shop.Refresh();
        Assert.Equal(price, shop.price);
        Click(shop.Object.Below("BtnBuy"));
        // One gold short, nothing is bought and nothing is spent.
        Assert.Equal((16, price - 1), (Player.battlePassTier, Game.payMoney));

        Until(() => Gui.DialogNotEnough.IsOpen);
        Gui.DialogNotEnough.Close();
        Game.AddPayMoney(1);
        Click(shop.Object.Below("BtnBuy"));
        // The tokens lower the price but are not used up: the player still has his 12 afterwards,
        // now towards the tier that follows.
        Assert.Equal((16 + count, 0, tokens), (Player.battlePassTier, Game.payMoney, Game.lazyEventTokens));
    }

    [Fact]
    public void Tiers_bought_past_the_boards_end_pay_their_gold_once_and_leave_what_is_free()
    {
        Arrive();
        EventGrant.BuyBattlePass(0);
        ConfigLazyEvent4BattlePassRecord loop = Live.GetLoopRecord()!;
        // The sums below count gold, so the repeated tier has to pay gold on its paid side.
        Assert.Equal((int)LazyEventRewardEnum.GOLD, loop.RewardPass1Id);
        Player.battlePassTier = loop.RandId;
        // Clears what the board holds so far. Only the tiers bought next can then change the
        // balance.
        Live.CollectAll();
        Screen.ShowEvent();
        BattlePassBuyMoreTier shop = Gui.battlePassBuyMoreTier;
        shop.Show();
        shop.MoreTier();
        // With the one already chosen, two presses make three tiers.
        shop.MoreTier();
        // Noted before the price is added. The price comes in and goes out again, so the
        // difference is the reward alone.
        int gold = Game.payMoney;
        Game.AddPayMoney(shop.price);
        Click(shop.Object.Below("BtnBuy"));
        Assert.Equal((loop.RandId + 3, gold + 3 * loop.RewardPass1Num), (Player.battlePassTier, Game.payMoney));
        Live.ClaimUnclaimedLoopReward();
        // Claiming once more pays nothing, since the purchase has already given the gold. The
        // three free rewards still wait for the player.
        Assert.Equal((gold + 3 * loop.RewardPass1Num, 3), (Game.payMoney, Live.NumOfRewardAvailable()));
    }

    [Fact]
    public void Rewards_in_a_popup_are_given_when_they_are_taken_and_only_then()
    {
        Arrive();
        int cash = Game.gameMoney,
            closed = 0;
        PopupReceiveRewards popup = Gui.Get<PopupReceiveRewards>();
        popup.Show([new EventReward(LazyEventRewardEnum.CASH, 70)], () => closed++);
        // Closing without a claim gives no cash, but the callback still runs.
        popup.Close();
        Assert.Equal((cash, 1), (Game.gameMoney, closed));
        popup.Show([new EventReward(LazyEventRewardEnum.CASH, 70)], () => closed++);
        Click(popup.Object.Below("BtnClaim"));
        // A second claim after the click must do nothing: the cash has grown by 70 and not 140,
        // and the callback has run once more, not twice.
        popup.OnClaimRewards();
        Assert.Equal((cash + 70, 2, false), (Game.gameMoney, closed, popup.IsOpen));

        popup.Show([new EventReward(LazyEventRewardEnum.CASH, 2_500_000)], () => closed++);
        // Large sums are shortened to thousands: 2,500,000 is written as 2,500K.
        Assert.Equal("2,500K", popup.Object.GetAllBelow<RewardPicture>()[0].Object.Child("Number")!.Get<Label>()!.Text);
    }

    [Fact]
    public void Thirteen_rows_follow_the_view_over_the_whole_board()
    {
        Arrive();
        Screen.ShowEvent();
        Pass(0.1f);
        // Jumps go by small and large steps in both directions and touch both ends of the board.
        foreach (int tier in (int[])[1, 3, 9, 10, 60, 101, 97, 40])
        {
            Screen.JumpToTier(tier);
            Pass(0.5f);
            Assert.Equal(13, Screen.Items.Count);
            Assert.InRange(tier, Screen.displayfrom, Screen.displayto);
            // The rows must carry thirteen tiers in a row without gap or repeat. They are sorted
            // first because Items need not be in the order of the tiers.
            Assert.Equal(Enumerable.Range(Screen.displayfrom, 13), Screen.Items.Select(row => (int)row.record.RandId).Order());
        }
    }

    [Theory]
    [InlineData(1, typeof(GuiHandSkinInfo))]
    [InlineData(20, typeof(ItemSkinDetail))]
    [InlineData(100, typeof(ItemSkinDetail))]
    public void Gloves_and_guns_on_the_board_can_be_looked_at_closely(int tier, Type dialog)
    {
        Arrive();
        Screen.ShowEvent();
        Screen.JumpToTier(tier);
        Pass(0.5f);
        // Only a tier in view has a row, hence the jump before it. Single also fails if two rows
        // carry the same tier.
        Click(Screen.Items.Single(row => row.record.RandId == tier).slotPass1.Object);
        // The dialog opened last is the last in the list.
        Assert.Equal(dialog, Gui.Screens.Open[^1].GetType());
    }

    [Fact]
    public void After_the_computer_slept_the_claim_buttons_keep_their_size()
    {
        Arrive();
        Screen.ShowEvent();
        Pass(0.1f);
        // One frame of a whole hour. A scale worked out from the frame's length could run far off,
        // but it has to stay within a tenth of full size.
        Run.Current.Step(3600f);
        Assert.InRange(Screen.Items[0].slotFree.btnClaim.Object.LocalScale.X, 0.9f, 1.1f);
    }

    [Fact]
    public void The_token_swells_once_when_more_of_them_come()
    {
        Arrive();
        Screen.ShowEvent();
        SceneObject token = Screen.Object.Below("eventTokenIcon")!;
        Screen.PlayEffMultiToken();
        Pass(0.6f);
        // The token is still swollen after 0.6 seconds and back at exactly 1 after 1.1.
        Assert.InRange(token.LocalScale.X, 1.1f, 1.6f);
        Pass(0.5f);
        Assert.Equal(1f, token.LocalScale.X);
    }

    [Fact]
    public void Weekly_quests_are_claimed_by_pointer_and_marked_ones_only_with_the_pass()
    {
        Arrive();
        var weekly = Game.BattlePassQuestManager;
        // Makes week 2 the running one, whatever the server's clock says.
        weekly.CheatActiveWeek = 2;
        Screen.ShowEvent();
        Click(Screen.Object.Below("Tabs")!.Child("Tab1"));
        // Tab 0 holds the daily quests, so a week has the same number as its tab.
        Assert.Equal(2, Screen.Object.Below("TabQuest")!.Get<Tabs>()!.Selected); // The week that runs.
        Assert.True(VMessageBox.instance.IsOpen); // What the quests are for, once.
        VMessageBox.instance.Hide();
        Label ends = Screen.Object.Below("battlepassquest")!.Below("lbAllReward")!.Get<Label>()!;
        string before = ends.Text;
        // Just over two seconds are enough for the remaining time to show another text.
        Pass(2.1f);
        Assert.NotEqual(before, ends.Text);
        weekly.CheatActiveWeek = null;
        Click(Screen.Object.Below("TabQuest")!.Child("Tab1"));
        BattlePassQuestData normal = weekly.GetQuests(1, BattlePassQuestType.Normal).First(quest => quest.rewardId == 43),
            elite = weekly.GetQuests(1, BattlePassQuestType.Elite)[0];
        GuiBattlePassQuest panel = Screen.Object.Below("battlepassquest")!.Get<GuiBattlePassQuest>()!;
        // Price of the first nine tiers, a fixed sum against which the tokens gained are measured
        // below.
        int held = Live.GetForm4UpgradeTierPrice(1, 9);
        foreach (BattlePassQuestData quest in (BattlePassQuestData[])[normal, elite])
        {
            // What can be claimed stands first.
            (quest.curCounter, quest.status) = (quest.counterObjective, DailyQuestStatus.DONE);
            panel.SetWeek(1);
            // One quest can be claimed in either round: the normal one is gone from the count
            // before the marked one is made ready.
            Assert.Equal("1", Screen.Object.Below("TabQuest")!.Child("Tab1/Notify")!.Get<Label>()!.Text);
            Click(panel.Object.GetAllBelow<TaskRow>()[0].Object.Child("btnClaim"));
        }

        Assert.Equal((DailyQuestStatus.CLAIMED, DailyQuestStatus.DONE), (normal.status, elite.status));
        // Tokens turn into tiers at once, so the reward is found as the price of the tiers
        // reached: all nine less those still ahead.
        Assert.Equal(normal.rewardAmount, held - Live.GetForm4UpgradeTierPrice(Player.battlePassTier + 1, 9));
        // The click on the marked quest has left its offer open, and that is answered here.
        BuyOfferedPass(panel);
        panel.OnCollectAll();
        Assert.Equal((DailyQuestStatus.CLAIMED, 0), (elite.status, weekly.GetRewardAvailable()));
    }

    [Fact]
    public void Quests_of_the_day_pay_once_and_special_ones_only_with_the_pass()
    {
        Arrive();
        List<NewQuestData> quests = Game.dailyQuestManager.BattlePassQuests;
        // The quest group alone tells which quests need the pass.
        NewQuestData normal = quests.First(quest => quest.questGroup != (int)QuestGroupV2.Vip),
            special = quests.First(quest => quest.questGroup == (int)QuestGroupV2.Vip);
        foreach (NewQuestData quest in (NewQuestData[])[normal, special])
        {
            (quest.curCounter, quest.status) = (quest.counterObjective, DailyQuestStatus.DONE);
            Screen.ShowEvent();
            Screen.ShowQuests(0);
            Pass(0.5f);
            // A message box may cover the list and would take the click.
            VMessageBox.instance.Hide();
            // What can be claimed stands first.
            Click(Screen.Object.Below("dailytask")!.GetAllBelow<TaskRow>()[0].Object.Child("btnClaim"));
        }

        // The special quest keeps its finished state when it is refused, so it can be claimed
        // after the purchase.
        Assert.Equal((DailyQuestStatus.CLAIMED, DailyQuestStatus.DONE), (normal.status, special.status));
        BuyOfferedPass(Screen.Object.Below("dailytask")!.Get<GuiDailyTaskEvent>()!);
        Click(Screen.Object.Below("dailytask")!.GetAllBelow<TaskRow>()[0].Object.Child("btnClaim"));
        Assert.Equal(DailyQuestStatus.CLAIMED, special.status);
    }

    [Theory]
    [InlineData("BattlePass")]
    [InlineData("Crates")]
    public void A_new_player_has_a_week_of_his_own_pass_whatever_is_on(string settings)
    {
        PutOn(settings, days: 28);
        Start();
        LiveEvents.OpenPasses();
        // With this id the map gives the player his own pass first, even while crates are on for
        // everybody.
        Player.battlePassId = -1;
        GoToMap();
        Until(() => EventButtonCtrl.state == EventButtonCtrl.EventState.Ready);
        Click(Find.Named("BtnBattlePass"));
        Assert.Equal(("bpn_1", 31), (Settings.currentEventCodeName, Live.GetForm4Board().Count));
        Assert.Equal(8, Game.dailyQuestManager.BattlePassQuests.Count);
        Assert.NotNull(Settings.GetIAPProduct("sf.event.form4.battlepass"));
        // That pass sells no tokens, so no such offer may be recommended.
        Assert.DoesNotContain(Game.recommendPackManager.GetRecommendPack(), offer => offer.type == TYPE.EVENT_TOKEN);
        Screen.ShowQuests(1);
        Pass(0.5f);
        // Only visible tabs are read. The weekly ones must be hidden here, because this pass lasts
        // a single week.
        Assert.Equal(
            ["Daily quests", "Special"],
            Screen
                .Object.Below("TabQuest")!
                .Children.Where(tab => tab.Active)
                .Select(tab => tab.Child("Label")!.Get<Label>()!.Text)
        );
    }

    /// <summary>The first quest of the list has led to the pass. Back from there, it can be claimed.</summary>
    private void BuyOfferedPass(TaskList quests)
    {
        // Needs the message box of a refused claim to be open, and then goes on through its yes
        // button.
        Assert.Contains(Find.All<Label>(), label => label.Text == "Upgrade Battle Pass to claim this reward");
        VMessageBox.instance.OnBtnYes();
        Assert.True(Gui.battlePassUpgrade.IsOpen);
        // Setting the flag stands for the purchase. The upgrade screen has to notice it and close
        // by itself.
        Player.isLazyEventPaidUser = true;
        Pass(0.5f);
        Assert.False(Gui.battlePassUpgrade.IsOpen);
        Assert.Equal("CLAIM", quests.Object.GetAllBelow<TaskRow>()[0].Object.Child("btnClaim")!.GetBelow<Label>()!.Text);
    }
}
