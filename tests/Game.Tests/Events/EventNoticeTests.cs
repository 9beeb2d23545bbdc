/*
 * Checks which live-event notices and welcomes the map brings up unasked, and where their buttons
 * lead. A test that needs an event puts it on the calendar with PutOn before the game starts, goes
 * to the map, and lets game time run with Until or Pass until a dialog appears. The daily limits
 * are also asked of NoticeGate directly, without a screen. Two clocks matter: Server.Clock moves
 * the event along, and Today moves the day by which notices are counted, so a test has to advance
 * the one its rule depends on, or both.
 */
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Campaign;
using SableFen.Game.Config;
using SableFen.Game.Events.BattlePass;
using SableFen.Game.Events.LoginReward;
using SableFen.Game.Events.Notices;
using SableFen.Game.Net;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using SableFen.Game.Services;
using SableFen.Game.Store;
using SableFen.Game.Ui;
using SableFen.Screens;
using SableFen.Server;

namespace SableFen.Game.Tests.Events;

/// <summary>What the map says about live events by itself.</summary>
public sealed class EventNoticeTests : EventGame
{
    private static EventNotiPopup Notice => Gui.Get<EventNotiPopup>();

    /// <summary>
    /// Runs through several starts of one profile: the notice on the first, the welcome on the
    /// second, silence a day later, and a fresh notice after 28 more days.
    /// </summary>
    [Fact]
    public void The_server_announces_a_battle_pass_once_and_its_notice_leads_there()
    {
        PutOn("BattlePass", days: 28);
        Begin();
        Until(() => Notice.IsOpen);
        Assert.True(Notice.Object.Below("Banner")!.ActiveInScene);
        Click(Notice.Object.Below("BtnAction"));
        Until(() => Gui.battlePassEvent.IsOpen);

        // The same day has the event's welcome, and no second notice.
        Begin();
        Until(() => Gui.Get<DialogLoginReward>().IsOpen);
        (int cash, int gold) = (Game.gameMoney, Game.payMoney);
        // The reward is claimed twice, by the button and by a direct call. The sums below allow
        // for one payment only: the login money times the player's level, and 10 gold.
        Click(Gui.Get<DialogLoginReward>().Object.Below("BtnOk"));
        Gui.Get<DialogLoginReward>().ClaimRewards();
        Assert.Equal((cash + Settings.loginRewardMoney * Game.level, gold + 10), (Game.gameMoney, Game.payMoney));
        // Long enough for a second notice to have had its turn, so that a closed one means it was
        // held back and not merely late.
        Pass(25f);
        Assert.False(Notice.IsOpen);

        GoOn(days: 1);
        Assert.True(Player.hadGetLoginReward);
        Pass(25f);
        Assert.False(Notice.IsOpen);

        // The next pass is news again, also when the game was closed before the notice had its turn.
        GoOn(days: 28);
        // The free gold dialog is up and the notice is not yet, which is the moment at which the
        // game is started again. The notice must still come, so being due is not enough to count
        // as shown.
        Until(() => Gui.Get<GuiFreeGoldFB>().IsOpen);
        Begin();
        Until(() => Notice.IsOpen);
        // With a single millisecond left the open notice runs out and has to close by itself.
        ServerConfigManager.instance.specialPopups[0].specialPopupRemainTimeInMilliseconds = 1;
        Pass(0.5f);
        Assert.False(Notice.IsOpen);

        // Who has bought the pass needs no notice of it.
        var signal = new SpecialPopupSignal { popupIndex = 8, popupActionCmd = SPECIAL_POPUP_ACTION_CMD.GOTO_MAIN_EVENT };
        // The gate is asked with the same signal before and after, so the paid flag alone makes
        // the difference.
        Player.isLazyEventPaidUser = true;
        Assert.False(NoticeGate.canOpenPerDay(signal));
        Player.isLazyEventPaidUser = false;
        Assert.True(NoticeGate.canOpenPerDay(signal));

        // Moves the server and the player's day together and starts again. The extra hour adds up
        // with each call, so after the steps of 1 and 28 days Today is 29 days and 2 hours on.
        void GoOn(int days)
        {
            Server.Clock.Advance(TimeSpan.FromDays(days));
            Today = Today.AddDays(days).AddHours(1);
            Begin();
        }
    }

    /// <summary>
    /// Only the first row may reach the outside. The second has a web host and path behind another
    /// scheme, so a check that merely looks for a host name would let it through.
    /// </summary>
    [Theory]
    [InlineData("https://example.org/event", true)]
    [InlineData("javascript://example.org/%0Aalert(1)", false)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("tool://run?this", false)]
    [InlineData("", false)]
    public void A_notice_opens_web_pages_only(string link, bool isOpened)
    {
        Start();
        GoToMap();
        var apps = new OpenedPages();
        // Has to be in place before the click, as it takes the address instead of the system and
        // keeps it for the comparison.
        Game.Apps = apps;
        Gui.Show(
            Gui.eventPopupController,
            new SpecialPopupSignal
            {
                popupActionCmd = SPECIAL_POPUP_ACTION_CMD.GOTO_SPECIAL_LINK,
                popupActionLink = link,
                beginSpecialPopupTimer = Clock.Now,
                specialPopupRemainTimeInMilliseconds = 60_000,
            }
        );
        Click(Notice.Object.Below("BtnAction"));
        // OpenedPages is itself a list, so this compares the addresses in order: exactly one for a
        // web page and none otherwise.
        Assert.Equal(isOpened ? [link] : [], apps);
    }

    /// <summary>
    /// Needs no map and no event, only Launch, because the gate's answers depend on the signal and
    /// the day.
    /// </summary>
    [Fact]
    public void A_notice_passes_so_often_a_day_and_not_at_all_on_a_day_that_was_skipped()
    {
        Launch();
        var signal = new SpecialPopupSignal { popupIndex = 7 };
        // Each call that is let through uses up one of the day's three, so asking the gate is not
        // free of effects and the order of the calls counts.
        Assert.Equal([true, true, true, false], Enumerable.Range(0, 4).Select(_ => NoticeGate.canOpenPerDay(signal)));
        Today = Today.AddDays(2);
        Launch();
        Assert.True(NoticeGate.canOpenPerDay(signal));
        // Only one of the three has been used on this day, so the refusal that follows comes from
        // the skip and not from the limit.
        NoticeGate.SkipToday(signal);
        Assert.False(NoticeGate.canOpenPerDay(signal));
        Today = Today.AddDays(2);
        Launch();
        // The skip ends with its day, and the count has begun anew as well: two calls in a row
        // pass.
        Assert.True(NoticeGate.canOpenPerDay(signal));
        Assert.True(NoticeGate.canOpenPerDay(signal));
    }

    [Fact]
    public void A_notice_for_another_country_stays_away()
    {
        Start();
        LiveEvents.OpenPasses();
        GoToMap();
        // Set after the map is reached and before the popups are queued, so that all three signals
        // are judged against this country.
        Game.countryAutoDetect = "VN";
        ServerConfigManager.instance.specialPopups.AddRange(
            ((string[])["TH", "", "SG;VN"]).Select(countries => new SpecialPopupSignal
            {
                countriesForPopup = countries,
                popupImageAtlas = Sprite.InterfaceAtlas,
                beginSpecialPopupTimer = Clock.Now,
                specialPopupRemainTimeInMilliseconds = 60_000,
            })
        );
        ControlMap2D.OpenEventPopup2();
        Until(() => Notice.IsOpen);
        // The list that holds VN among others is the one shown, and a count of 0 proves that
        // neither of the other two is still waiting behind it.
        Assert.Equal(("SG;VN", 0), (Notice.cacheSignal!.countriesForPopup, PopupController.Instance.GetTotalPopup()));
    }

    /// <summary>
    /// This notice is described by single fields of ServerConfigManager and not by an entry in
    /// specialPopups, so it is set up and opened in its own way.
    /// </summary>
    [Fact]
    public void The_older_notice_waits_for_its_picture_and_stays_away_for_the_day()
    {
        Start();
        GoToMap();
        ServerConfigManager server = ServerConfigManager.instance;
        server.hasSpecialPopupFromServer = true;
        (server.beginSpecialPopupTimer, server.specialPopupRemainTimeInMilliseconds) = (Clock.Now, 600_000);
        ControlMap2D.OpenEventPopup();
        Pass(2f);
        EventNotiPopup_Obsolete notice = Gui.Get<EventNotiPopup_Obsolete>();
        // The flag and the time already allow the notice. Only the picture is missing, and that
        // alone keeps it closed.
        Assert.False(notice.IsOpen);
        // Four by four pixels at four bytes each make the 64 bytes.
        server.popupImage = new Texture(4, 4, new byte[64]);
        Until(() => notice.IsOpen);
        // Skip comes first, as BtnClose takes the notice away and the button with it.
        Click(notice.Object.Below("Skip"));
        Click(notice.Object.Below("BtnClose"));
        ControlMap2D.OpenEventPopup();
        Pass(2f);
        Assert.Equal((true, false), (Player.skipEventPopupToday, notice.IsOpen));
    }

    /// <summary>
    /// Follows one chain: notice, download, welcome, offer, payment, gun. Each dialog is waited for
    /// or checked before its button is clicked, since Click fails on a target that cannot be
    /// reached.
    /// </summary>
    [Fact]
    public void The_welcome_to_a_crate_event_follows_its_download_and_goes_on_to_its_skin()
    {
        PutOn("Crates", days: 7);
        Begin();
        Until(() => Notice.IsOpen);
        Notice.Hide();
        Fetch();
        // Replaces the shop of the platform before the offer is bought, so that the payment is
        // confirmed in LocalStoreDialog with BtnPay.
        PaymentController.Platform = new LocalStore();
        Until(() => Gui.Get<DialogLoginReward>().IsOpen);
        Click(Gui.Get<DialogLoginReward>().Object.Below("BtnOk"));
        DialogSkinPack offer = Gui.Get<DialogSkinPack>();
        Assert.Equal((true, DialogSkinPack.FarmSkin), (offer.IsOpen, offer.packid));
        Game.level = 20;
        Click(offer.Cards.Single().btnBuy.Object);
        Until(() => Gui.Get<LocalStoreDialog>().IsOpen);
        Click(Find.Named("BtnPay"));
        Until(() => !offer.IsOpen);
        Assert.True(Game.CheckHaveGun(Game.GetGunID(Settings.eventFarmGun)));

        // Who has the skin is welcomed without an offer.
        Player.hadGetLoginReward = false;
        // A message box still open from the purchase would lie over the welcome and make its
        // button unreachable.
        VMessageBox.instance.Hide();
        Gui.Get<DialogLoginReward>().Open();
        Click(Gui.Get<DialogLoginReward>().Object.Below("BtnOk"));
        Assert.False(offer.IsOpen || Gui.Get<DialogLoginReward>().IsOpen);
    }

    [Fact]
    public void A_new_player_is_welcomed_to_his_own_pass_and_to_everybodys_event_when_that_follows()
    {
        PutOn("BattlePass", days: 28);
        Server.AnnouncesEvents = true;
        Start();
        LiveEvents.OpenPasses();
        // Set after the passes are opened and before the map, where the player's own pass is then
        // begun: its code, bpn_1, is the first that the loop expects.
        Player.battlePassId = -1;
        GoToMap();
        Fetch();
        foreach (string code in (string[])["bpn_1", "bp101"])
        {
            Until(() => Gui.Get<DialogLoginReward>().IsOpen);
            Assert.Equal((code, false), (Settings.currentEventCodeName, Player.hadGetLoginReward));
            Click(Gui.Get<DialogLoginReward>().Object.Below("BtnOk"));
            Player.playBatleTime++; // One welcome a battle.
            // Eight days end the player's own pass but not the event of 28 days, so the second
            // round finds bp101. The time is then asked of the server again, for the game to learn
            // of the jump.
            Server.Clock.Advance(TimeSpan.FromDays(8));
            Game.GetServerTimeOnly();
        }
    }

    /// <summary>
    /// A download is given up after three tries. Six faults therefore cover the map's own attempt
    /// and the first click, 3 + 3, and the second click gets the file.
    /// </summary>
    [Fact]
    public void The_older_button_downloads_an_event_explains_a_failure_and_leads_to_the_event()
    {
        PutOn("Crates", days: 7);
        Server.Faults.Set(NetworkInfos.CDN_FILE_EVENT_BUNDLE, Fault.Missing, times: 6); // The map has tried before.
        Start();
        LiveEvents.OpenPasses();
        GoToMap();
        HalloweenEventButton button = HalloweenEventButton.Add(
            Gui.bigMap.Object,
            "BtnOlder",
            new Area(0f, 0f, HalloweenEventButton.Width, HalloweenEventButton.Height),
            EventButtonCtrl.CDNEvent.LAZYEVENT
        );
        // The map's own attempt has to be over, or the click would fall into it and not start one
        // of its own.
        Until(() => !Game.IsFetching(NetworkInfos.CDN_FILE_EVENT_BUNDLE));
        Click(button.Object);
        Until(() => VMessageBox.instance.IsOpen);
        Assert.Equal(EventButtonCtrl.EventState.NeedDownload, button.state);
        AssertWarned("failed for 3 times");
        VMessageBox.instance.Hide();
        Click(button.Object);
        Until(() => button.state == EventButtonCtrl.EventState.Ready);
        Until(() => Gui.Get<DialogLoginReward>().IsOpen);
        // The welcome appears once the event is there and would cover the button.
        Gui.Get<DialogLoginReward>().Close();
        Click(button.Object);
        Assert.True(Gui.halloweenEvent.IsOpen);
    }

    [Fact]
    public void The_maps_banner_fetches_the_events_data_and_goes_with_the_event()
    {
        PutOn("Crates", days: 7);
        Start();
        LiveEvents.OpenPasses();
        // Three faults use up one whole attempt for the data bundle, so the banner's picture
        // arrives while the data is still missing.
        Server.Faults.Set(BundleUtil.FileOf(BundleUtil.GetEventDataBundle()), Fault.Missing, times: 3);
        GoToMap();
        Fetch();
        Assert.True(EventBanner.IsOn);
        Until(() => BundleUtil.eventBanner != null);
        // What failed is fetched again when the banner next comes up.
        Until(() => BundleUtil.eventBundle != null);
        AssertWarned("failed for 3 times");

        // What is on the screen is still sold as what it shows. A chest that he has won becomes another one when he has left its page.
        Gui.lootBoxShopUI.Show();
        LootBoxItem card = Gui.lootBoxShopUI.Cards[0];
        GLootBox chest = card.lootBoxRecord;
        // Won but not ready to open, so the page offers to open it for gold, which is used further
        // down.
        UserData.LootBoxData won = LootBoxManager.instance.AddLootBox(chest, readyforopen: false)!;
        BattleChestUnlock page = Gui.Get<BattleChestUnlock>();
        page.Show(LootBoxManager.data.LootBoxSlots.IndexOf(won));
        Pass(0.1f);
        Game.AddPayMoney(chest.gold);
        card.BuyByGold_OnClick();
        // The purchase is still waiting for its confirmation when the event ends. BtnYes must sell
        // the chest that the question was about.
        EndEvent();
        Pass(1.5f);
        Click(VMessageBox.instance.Object.Below("BtnYes"));
        Assert.Equal((6, chest.id), (chest.id, Player.UnseenOpening[0]));
        // The list holds the chest's id and then three numbers for each drop: 16 entries, for
        // example, are (16 - 1) / 3 = 5 drops.
        Assert.Equal(chest.DropCount, $"{(Player.UnseenOpening.Count - 1) / 3}");
        Gui.lootBoxOpeningUI.Close();
        // Even a refresh keeps the chest's title while its page stays open, and opening it takes
        // exactly the price that was shown.
        page.Refresh();
        Assert.Equal($"UNLOCK {chest.Title}", page.Object.Below("Title")!.Get<Label>()!.Text);
        Game.AddPayMoney(chest.instantOpenPrice);
        int gold = Game.payMoney;
        Click(page.Object.Below("BtnOpenNow"));
        Assert.Equal((chest.id, chest.instantOpenPrice), (Player.UnseenOpening[0], gold - Game.payMoney));
        Gui.lootBoxOpeningUI.Close();
        Gui.lootBoxShopUI.Close();
        // The banner may be removed or only hidden, and both count as gone.
        Assert.False(Find.Named("BtnEventBanner")?.ActiveInScene ?? false);
    }

    /// <summary>The player has passes open, and the map may speak.</summary>
    private void Begin()
    {
        // Goes as far as the map but does not fetch the event's bundle, unlike Arrive. Whoever
        // needs the bundle calls Fetch afterwards.
        Server.AnnouncesEvents = true;
        Start();
        LiveEvents.OpenPasses();
        Game.SaveGameLocal(forceSave: true);
        GoToMap();
    }

    /// <summary>
    /// Stands in for the system: it notes each address in order, never reports a failure and knows
    /// no installed package.
    /// </summary>
    private sealed class OpenedPages : List<string>, IApps
    {
        public void Open(string address, Action failed) => Add(address);

        public bool IsInstalled(string package) => false;
    }
}
