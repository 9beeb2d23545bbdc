/*
 * Plays rewarded videos and interstitials from request to payout, checking what is paid, what
 * counts against the limits, and that clock, sound and pause come back afterwards. Tests that call
 * Arrive or Remote let the house ads load and mostly close them by pointer through Watch. Others
 * install HeldVideos, where the test itself decides when an advert ends or fails to appear. Remote
 * writes the rules to a file before it arrives, so it has to come before anything else that a test
 * does with the game.
 */
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Net;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using SableFen.Game.Services;
using SableFen.Game.Ui;
using SableFen.Screens;

namespace SableFen.Game.Tests.Services;

public sealed class AdTests : AdFixture
{
    /// <summary>
    /// A view and a payout are separate: a video closed after one second pays nothing yet counts as
    /// a view, while one that fails to display does neither.
    /// </summary>
    [Theory]
    [InlineData(HouseAdFault.None, 5f, 2, 1)]
    [InlineData(HouseAdFault.None, 1f, 0, 1)]
    [InlineData(HouseAdFault.ClosesEarly, 0f, 0, 1)]
    [InlineData(HouseAdFault.DisplayFails, 0f, 0, 0)]
    public void Only_a_watched_video_pays_and_the_game_always_goes_on(HouseAdFault fault, float watched, int gold, int views)
    {
        Arrive();
        int before = Game.payMoney;
        House.Fault = fault;
        Ads.ShowRewardedVideoAds(SEGMENT_ID.FREE_GOLD);
        // Asked for while the first is still up, this one must be dropped. WORLDMAP pays gold too,
        // so a second payout would show in the sum below.
        Ads.ShowRewardedVideoAds(SEGMENT_ID.WORLDMAP);
        // The advert mutes by a flag of its own and leaves the player's music setting on, so a
        // save made meanwhile can't store the silence as his choice.
        Assert.Equal((before, true, true), (Game.payMoney, SoundManager.instance.IsMutedByAd, Game.userData.isEnableSoundBG));
        if (watched > 0f)
        {
            // This must not set the game going behind the advert: Watch checks that the clock
            // still stands at 0 before it closes.
            Game.OnApplicationPause(false); // The window is restored meanwhile.
            Watch(watched);
        }

        // Gives the faulty adverts, which nobody closes by hand, time to end by themselves, and
        // the next video time to load.
        Pass(3f);
        Assert.Equal((before + gold, views), (Game.payMoney, Ads.GetVideoAdsWatchPerDay(SEGMENT_ID.FREE_GOLD)));
        Assert.Equal((1f, false, false), (Clock.Scale, Game.isGamePaused, SoundManager.instance.IsMutedByAd));
        Assert.True(Ads.CanShowVideoAds(SEGMENT_ID.WORLDMAP), "The next one has loaded.");
    }

    [Theory]
    [InlineData(3f, 0)]
    [InlineData(HouseAds.VideoSeconds + 1f, 2)]
    public void A_video_open_when_the_window_closes_pays_if_it_was_over(float watched, int gold)
    {
        Arrive();
        int before = Game.payMoney;
        Ads.ShowRewardedVideoAds(SEGMENT_ID.FREE_GOLD);
        Pass(watched);
        // The window closes with the advert still open, so no close button is ever pressed. The
        // gold compared below has to come through the save into the next start.
        Run.Current.RaiseClosing();
        Arrive();
        Assert.Equal((before + gold, true, 1f), (Game.payMoney, Game.userData.isEnableSoundBG, Clock.Scale));
    }

    /// <summary>
    /// HeldVideos sends no word of a reward by itself, so the time on screen decides: 19 seconds
    /// fall short, 20.1 are enough.
    /// </summary>
    [Theory]
    [InlineData(19f, 0)]
    [InlineData(20.1f, 1)]
    public void Without_a_notice_a_video_pays_after_twenty_seconds_and_once(float seconds, int grenades)
    {
        Start();
        GoToMap();
        var network = HeldVideos.Install();
        int before = Game.grenadesCount;
        Ads.ShowRewardedVideoAds(SEGMENT_ID.FREE_GRENADE);
        Pass(seconds);
        network.End(isWatched: false);
        // A late notice for a video that has already ended must change nothing: after 19 seconds
        // the count stays at 0, and after 20.1 it stays at 1 instead of rising to 2.
        network.End(isWatched: true);
        Assert.Equal((before + grenades, 1), (Game.grenadesCount, Ads.GetVideoAdsWatchPerDay(SEGMENT_ID.FREE_GRENADE)));
    }

    [Theory]
    [InlineData(SEGMENT_ID.FREE_AID, "aid 1 gold 0 energy 0")]
    [InlineData(SEGMENT_ID.WORLDMAP, "aid 0 gold 2 energy 0")]
    [InlineData(SEGMENT_ID.MAIN_AP, "aid 0 gold 0 energy 3")]
    [InlineData(SEGMENT_ID.RESPAWN, "aid 0 gold 0 energy 0")]
    public void Each_place_pays_its_own(SEGMENT_ID place, string paid)
    {
        Start();
        GoToMap();
        // Energy is brought to zero so that the amount read at the end is the amount paid; aid
        // kits and gold are compared as differences instead.
        Game.DecreaseAP(Game.GetCurAP());
        (int aid, int gold) = (Game.aidKitCount, Game.payMoney);
        AdsCallbacks.OnRewardedVideoAdsCompleted(place);
        Assert.Equal(paid, $"aid {Game.aidKitCount - aid} gold {Game.payMoney - gold} energy {Game.GetCurAP()}");
    }

    [Fact]
    public void Energy_and_aid_kits_come_by_video_until_the_days_are_used_up_which_is_told()
    {
        Remote("""{"root":[{"type":"main_ap","maxperday":1},{"type":"free_aid","maxperday":1}]}""", "");
        Game.DecreaseAP(Game.GetCurAP());
        GuiManager gui = GuiManager.instance;
        int aid = Game.aidKitCount;
        // The first round spends the single view a day that each place has; the second meets both
        // places used up. The expected sums are the same in both rounds, since the second may pay
        // nothing.
        foreach (bool isLeft in (bool[])[true, false])
        {
            gui.sellingAPBox.Show();
            if (isLeft)
            {
                Click("BtnVideo");
                EndVideo(isShown: true);
            }
            else
            {
                // The two boxes refuse differently: here the button goes dead, while the dialog
                // below keeps a live button and answers with a message, staying open.
                Assert.False(Find.Named("BtnVideo")!.Get<Button>()!.IsInteractable);
                gui.sellingAPBox.Hide();
            }

            gui.DialogNotEnough.ShowMe(eTypeMoney.BoostOffer_AIDs);
            Click("BtnWatchAds");
            EndVideo(isLeft);
            Assert.Equal((3, aid + 1, !isLeft), (Game.GetCurAP(), Game.aidKitCount, gui.DialogNotEnough.isOpen));
        }

        void EndVideo(bool isShown)
        {
            if (isShown)
            {
                Watch();
                Pass(1f);
            }
            else
            {
                Assert.Equal(VUtil.GetString(10278), VMessageBox.instance.Object.Below("Caption")!.Get<Label>()!.Text);
                VMessageBox.instance.OnBtnOK();
            }
        }
    }

    [Theory]
    [InlineData(SEGMENT_ID.MAIN_AP)]
    [InlineData(SEGMENT_ID.WORLDMAP)]
    public void The_energy_box_offers_a_video_only_when_its_own_place_has_one_too(SEGMENT_ID spent)
    {
        Start();
        GoToMap();
        HeldVideos.Install();
        Game.DecreaseAP(Game.GetCurAP());
        SellingAPBox box = GuiManager.instance.sellingAPBox;
        box.Show();
        Button button = box.Object.Below("BtnVideo")!.Get<Button>()!;
        Assert.True(button.IsInteractable);
        // Counts views without showing an advert, enough to use up the place's limit. Either place
        // alone must be able to close the offer, though the other still has videos.
        for (int view = 0; view < 20; view++)
        {
            Ads.UpdateVideoAdsStatus(spent);
        }

        // The box is left open and has to notice the change by itself within this time; nothing
        // here refreshes it.
        Pass(1.1f);
        Assert.False(button.IsInteractable);
    }

    [Theory]
    [InlineData(SEGMENT_ID.FREE_GOLD)]
    [InlineData(SEGMENT_ID.WORLDMAP)]
    public void Free_gold_is_offered_only_while_its_own_place_has_a_video_too(SEGMENT_ID spent)
    {
        Start();
        GoToMap();
        HeldVideos.Install();
        VMessageBox box = VMessageBox.instance;
        box.Show(VMessageType.CustomOfferWall, "", "");
        Button button = box.Object.Below("BtnTri")!.Get<Button>()!;
        Assert.True(button.IsInteractable);
        for (int view = 0; view < 20; view++)
        {
            Ads.UpdateVideoAdsStatus(spent);
        }

        // Unlike the energy box, this one is told to look again before its button is checked.
        box.Refresh();
        Assert.False(button.IsInteractable);
    }

    [Fact]
    public void Failed_loads_are_tried_again_ever_more_seldom()
    {
        Start();
        GoToMap();
        var unit = new ApplovinMaxAdUnitInterstitial(Ads.mediationManager);
        var network = HeldVideos.Install();
        int[] waits = [.. Enumerable.Range(0, 7).Select(_ => WaitAfterFailure())];
        // The wait doubles from 2 seconds with each failure in a row and stops growing at 64. A
        // successful load starts it again at 2.
        Assert.Equal([2, 4, 8, 16, 32, 64, 64], waits);
        unit.OnLoaded();
        Assert.Equal(2, WaitAfterFailure());

        int WaitAfterFailure()
        {
            (double start, int loads) = (Clock.RealTime, network.Loads(unit));
            unit.OnLoadFailed("No fill", 204);
            // The 70 seconds lie beyond the longest wait of 64, so a retry that doesn't come gives
            // a wrong number rather than an endless loop.
            while (network.Loads(unit) == loads && Clock.RealTime < start + 70)
            {
                Run.Current.Step(0.1f);
            }

            // Rounding takes off the overshoot of the 0.1 second steps.
            return (int)Math.Round(Clock.RealTime - start);
        }
    }

    [Fact]
    public void Limits_count_by_place_day_and_session_and_the_days_outlast_a_run()
    {
        // The second text is deliberately not JSON: bad interstitial rules must not keep the video
        // rules from being read.
        Remote(
            """{"root":[{"type":"main_ap","maxperday":3,"maxperss":2},{"type":"spin_2","maxperday":1,"interval":3600}]}""",
            "no JSON }"
        );
        // The session limit of 2 stops this before the day limit of 3 does.
        Assert.Equal(2, Views(SEGMENT_ID.MAIN_AP));
        Assert.Equal(1, Views(SEGMENT_ID.SPIN_2));
        Assert.Equal(3600, Ads.GetSpinInterval(SEGMENT_ID.SPIN_2) / TimeSpan.TicksPerSecond);
        ServerConfigManager.instance.GetServerTimeOnly(GameClock.Now.AddYears(-1).ToString("s")); // The clock was ahead.
        // With the clock set back a year, the wait must not grow by that year; it stays within the
        // rule's 3600 seconds.
        Assert.InRange(Ads.GetSpinInterval(SEGMENT_ID.SPIN_2) / TimeSpan.TicksPerSecond, 3599, 3600); // The server tells whole seconds.
        // Puts an unknown place, a count that is no number and an empty entry before the real
        // counters, which must still be read after them.
        Preferences.SetText("adWatchCounterTimes", $"GONE:4;REVIVE:x;;{Preferences.GetText("adWatchCounterTimes")}");
        Game.SaveGameLocal();

        Arrive();
        // MAIN_AP has used 2 of its 3 views for the day, and the new run has a fresh session, so 1
        // is left. SPIN_2 had only one a day and gets none.
        Assert.Equal((1, 0), (Views(SEGMENT_ID.MAIN_AP), Views(SEGMENT_ID.SPIN_2)));
        Ads.ResetNewDay();
        // A new day clears the day counts but not the session's: MAIN_AP has already had 1 of 2 in
        // this session, so it gets 1 more, not 2.
        Assert.Equal((1, 1), (Views(SEGMENT_ID.MAIN_AP), Views(SEGMENT_ID.SPIN_2)));
        // A place without a rule gets no video at all.
        Assert.Equal(0, Views(SEGMENT_ID.TRY_GUN));

        static int Views(SEGMENT_ID place)
        {
            int views = 0;
            // Each pass spends a view, so calling this changes what the next call finds. The bound
            // of 9 ends the loop if no limit does.
            for (; views < 9 && Ads.CanShowVideoAds(place); views++)
            {
                Ads.UpdateVideoAdsStatus(place);
            }

            return views;
        }
    }

    [Fact]
    public void An_interstitial_shows_when_its_rule_says_so_and_not_before()
    {
        // The obstacles are then taken away one after another, so the order of the steps matters:
        // the next check relies on what the earlier ones have already cleared.
        Remote("", "", gap: "30");
        Begin(battles: 4);
        Assert.False(ShowsOnLeavingRegion(), "It needs five battles.");
        Begin(battles: 1);
        Assert.False(ShowsOnLeavingRegion(), "Not on the first day.");
        // Moving the first start back a day makes this the second day without touching the clock,
        // on which the gap after a video depends.
        Game.userData.firstStartTime -= TimeSpan.TicksPerDay;
        Ads.UpdateVideoAdsStatus(SEGMENT_ID.FREE_GOLD);
        Assert.False(ShowsOnLeavingRegion(), "Not straight after a video.");
        Pass(30f);
        Game.purchasedCount = 1;
        Assert.False(ShowsOnLeavingRegion(), "Not for who has paid.");
        Game.purchasedCount = 0;
        Assert.True(ShowsOnLeavingRegion());
        Watch(HouseAds.InterstitialSeconds);
        Pass(2f);
        Assert.Equal(1f, Clock.Scale);
        Assert.False(
            Ads.CanShowInterstitialAds(INTERSTITIAL_SEGMENT.END_MISSION),
            "Any interstitial restarts the interval of all."
        );

        static void Begin(int battles) => Enumerable.Range(0, battles).ToList().ForEach(_ => Game.IncreasePlayingBattleCounter());

        // Goes into a region and back out, which is where the advert may come. When it returns
        // true the advert is still open and has to be watched before the game goes on.
        bool ShowsOnLeavingRegion()
        {
            Click("BtnQuickPlay");
            Click("BtnBack");
            return House.Advert != null;
        }
    }

    [Fact]
    public void A_battle_with_interstitials_around_it_a_revive_and_a_tripled_reward()
    {
        Remote(
            "",
            """{"root":[{"type":"start_mission","maxperday":1,"intervalMission":0},{"type":"end_mission","maxperday":1,"intervalMission":0}]}"""
        );
        Click("BtnQuickPlay");
        Click("BtnStart");
        // Watch fails when no advert is up, so this also proves that the start_mission
        // interstitial came; the one after BtnContinue does the same for end_mission.
        Watch(12f);
        Until(() => LoadingManager.instance.IsHolding, 30_000);
        LoadingManager.instance.OnTouchToPlay();
        LoadingManager.instance.IsReadyPlay2();
        Until(() => Game.isGameStarted);
        Pass(6f);
        Assert.Equal((GameState.GAME_STATE_ACTION_PHRASE, 1f), (Game.gameCurState, Clock.Scale));

        int gold = Game.payMoney;
        // One point of health lets the next hit kill, so the revive offer comes by the ordinary
        // way of dying.
        Game.player!.curHP = 1;
        Until(Game.player.isDead);
        Click("BtnVideo");
        Watch(12f);
        // Gold is compared as well, to show that the video and not the purse paid for the revival.
        Assert.Equal((false, true, gold, 1f), (Game.player.isDead(), Game.isReviveByAds, Game.payMoney, Clock.Scale));

        int cash = Game.gameMoney;
        Game.autoPlay.isAutoPlayBattle = true;
        Until(() => GuiManager.instance.IsExtraRewardUIActiveSelf, 10_000);
        int reward = Game.gameMoney - cash;
        Assert.True(reward > 0);
        Assert.Equal(
            [VUtil.GetStringFormatNum(reward), VUtil.GetStringFormatNum(3 * reward)],
            Find.Named("CashReward")!.GetAllBelow<Label>().Select(label => label.Text)
        );
        Until(() => Find.Named("BtnContinue") != null);
        Click("BtnWatchAds");
        Watch();
        Pass(2f);
        // The plain reward was paid before the video, so the video adds only twice as much: a
        // reward of 100 ends at 300 above the old cash, not 400.
        Assert.Equal((cash + 3 * reward, true), (Game.gameMoney, Game.isEndBattleRewardClick));
        Assert.Contains(Find.Named("listLuckyItem")!.Children, chip =>
            chip.Child("value")!.Get<Label>()!.Text == VUtil.GetStringFormatNum(3 * reward)
        );
        Assert.Null(Find.Named("BtnVideo"));

        Click("BtnContinue");
        Watch(8f);
        Until(() => Game.gameCurState == GameState.GAME_STATE_MAP && TransitionManager.instance!.IsIdle);
        Assert.Equal((cash + 3 * reward, 1f), (Game.gameMoney, Clock.Scale));
    }

    [Theory]
    [InlineData(4000, 3)]
    [InlineData(100, 2)]
    public void The_multiplier_grows_with_the_time_since_the_last_video(int seconds, int multiplier)
    {
        Start();
        // A rule is seconds, then multiplier; the one in the middle can't be read and must be
        // passed over. After 4000 seconds the 3600 rule gives 3, after 100 the first still gives
        // 2.
        ServerConfigManager.instance.adsRewardRules = [new("0;2"), new("no times"), new("3600;3")];
        Assert.Equal(2, Ads.ComputeRewardConefficient(AdsController.CoefficientByRules));
        // Moves the stamp of the last video back instead of letting the time pass.
        Game.userData.TimeDetectUserViewAds -= seconds * TimeSpan.TicksPerSecond;
        Assert.Equal(multiplier, Ads.ComputeRewardConefficient(AdsController.CoefficientByRules));
    }

    [Fact]
    public void The_privacy_form_hands_the_players_answer_to_the_network()
    {
        Start();
        GoToMap();
        var network = HeldVideos.Install();
        // The starting values are checked first, so that consent which was missing from the
        // beginning can't pass for the player's answer.
        Assert.Equal((true, " 0 0"), (network.HasConsent, network.DataOptions));
        network.VendorConsent = false;
        Ads.mediationManager.ShowPrivacyOptionsForm();
        VMessageBox.instance.OnBtnNo();
        Pass(0.2f);
        Assert.Equal((false, "LDU 1 1000"), (network.HasConsent, network.DataOptions));
    }

    [Fact]
    public void An_ad_that_never_appears_uses_up_no_limit_and_pays_at_no_later_close()
    {
        Remote("", """{"root":[{"type":"upgrade_gun","maxperday":1,"interval":900,"intervalMission":1}]}""");
        // The rule asks for one battle between adverts, so without this the interstitial would not
        // be due.
        Game.IncreasePlayingBattleCounter();
        House.Fault = HouseAdFault.DisplayFails;
        Ads.ShowInterstitialAds(INTERSTITIAL_SEGMENT.UPGRADE_GUN);
        Assert.True(Ads.IsAdShowing);
        Pass(2f);
        // Had the failed advert been counted, the limit of one a day or the 900 second interval
        // would refuse this.
        Assert.True(Ads.CanShowInterstitialAds(INTERSTITIAL_SEGMENT.UPGRADE_GUN));

        var network = HeldVideos.Install();
        int gold = Game.payMoney;
        Ads.ShowRewardedVideoAds(SEGMENT_ID.FREE_GOLD);
        network.FailToDisplay();
        // Waits past the time after which a close without notice would pay. The failed display
        // must have ended that count, so the late close gives nothing.
        Pass(ApplovinMaxAdUnitRewarded.TIMER_TO_REWARDED + 1f);
        network.End(isWatched: false);
        Assert.Equal(gold, Game.payMoney);
    }

    [Fact]
    public void An_interstitial_takes_the_paused_box_away_and_no_other()
    {
        // Two views a day and a session let the helper show an advert twice, and no battles are
        // asked for because none are fought.
        Remote("", """{"root":[{"type":"upgrade_gun","maxperday":2,"maxperss":2,"intervalMission":0}]}""");
        var network = HeldVideos.Install();
        Game.ShowGamePausedBox();
        Assert.False(IsBoxLeftAfterAd());
        Assert.False(Game.isSoftPauseGame);
        VSystem.Tell("Other");
        Assert.True(IsBoxLeftAfterAd());

        bool IsBoxLeftAfterAd()
        {
            Ads.ShowInterstitialAds(INTERSTITIAL_SEGMENT.UPGRADE_GUN);
            // The box must still be there while the advert runs; only its end may take the paused
            // box away.
            Assert.True(Ads.IsAdShowing && VMessageBox.instance.isMessageBoxShowing);
            network.End(isWatched: false);
            Pass(1f);
            return VMessageBox.instance.isMessageBoxShowing;
        }
    }

    [Fact]
    public void Queries_read_a_places_first_rule()
    {
        const SEGMENT_ID Place = SEGMENT_ID.REVIVE,
            Unruled = SEGMENT_ID.TRY_GUN;
        Remote("""{"root":[{"type":"revive","maxperday":2,"maxperss":1,"interval":60,"minmission":7}]}""", "");
        Assert.False(Ads.IsSegmentWaitInterval(Place));
        Ads.UpdateVideoAdsStatus(Place);
        Pass(10f);
        // One view was counted 10 seconds ago, so 50 of the 60 remain, give or take half a second.
        Assert.Equal(50, Ads.GetWaitingInterval(Place), 0.5);
        Assert.Equal((true, false), (Ads.IsValidMaxPerDay(Place), Ads.IsValidMaxPerSession(Place)));
        // For a place without a rule the wait is -1 and the day limit counts as not met.
        Assert.Equal((-1d, false), (Ads.GetWaitingInterval(Unruled), Ads.IsValidMaxPerDay(Unruled)));
        // The second argument is an upper bound: the rule's 7 beats 9, but 5 beats the rule's 7.
        // The place without a rule adds nothing.
        Assert.Equal((7, 5), (Ads.GetMinMission([Unruled, Place], 9), Ads.GetMinMission([Place], 5)));
    }

    /// <summary>
    /// The file is written before Arrive because Arrive waits for the remote values only when it
    /// finds the file there.
    /// </summary>
    private void Remote(string videos, string interstitials, string gap = "")
    {
        var values = new Dictionary<string, string>
        {
            [AdsController.RemoteVideoRules] = videos,
            [AdsController.RemoteInterstitialRules] = interstitials,
            [AdsController.RemoteVideoToInterstitialGap] = gap,
        };
        File.WriteAllText(RemoteFile, System.Text.Json.JsonSerializer.Serialize(values));
        Arrive();
    }
}
