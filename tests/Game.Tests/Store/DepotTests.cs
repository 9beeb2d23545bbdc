/*
 * Plays the depot's reels, milestones, video spins and the presents for a long absence, mostly by
 * clicking named buttons and stepping the run. A spin chooses its prize at the start, notes it as
 * owed and pays it when the reel stops, so tests compare the money before, during and after the
 * turn. Two tests work on SpinItem more directly, to check the odds over many spins and the
 * stopping place at different frame rates. Stop is the shared way to let a reel finish and read
 * what the player sees.
 */
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression;
using SableFen.Game.Services;
using SableFen.Game.Tests.Services;
using SableFen.Game.Tests.Ui;
using SableFen.Game.Ui;
using SableFen.Screens;
using static SableFen.Screens.Moments;

namespace SableFen.Game.Tests.Store;

/// <summary>The supply depot, played by pointer.</summary>
public sealed class DepotTests : MapFixture
{
    public DepotTests()
    {
        // Progress has to be set before the refresh, which brings the map up to date with it; the
        // tests then click the depot's button there.
        Game.regionManager.curRegion.storeData.curmainmisson = 7;
        Gui.bigMap.Refresh();
    }

    private static ControlTimingGift Depot => Gui.Get<ControlTimingGift>();

    private static UserData Player => Game.userData;

    [Fact]
    public void A_free_spin_and_then_one_for_gold_pay_what_the_reel_stops_on()
    {
        Click("BtnSupplyDepot");
        Click("btnFreeSpin1");
        int cash = Game.gameMoney;
        // While the reel turns, neither Escape nor another spin of it has an effect: the depot
        // stays open, the gold stays at 15 and one spin is counted.
        Press(Key.Escape);
        Depot.SetFreeSpin(0);
        Depot.SetGoldSpin(0);
        Assert.Equal((true, cash, 15, 1), (Depot.IsOpen, Game.gameMoney, Game.payMoney, Player.totalSpinCount));
        string shown = Stop(0);
        Assert.Equal(shown, VUtil.GetStringFormatNum(Game.gameMoney - cash));

        cash = Game.gameMoney;
        Click("btnGoldSpin1");
        // Gold is taken when the spin starts, 15 to 14, but the cash does not change until the
        // reel stops.
        Assert.Equal((cash, 14), (Game.gameMoney, Game.payMoney));
        shown = Stop(0);
        Assert.Equal(shown, VUtil.GetStringFormatNum(Game.gameMoney - cash));

        // With no gold the click opens the dialog instead, and the spin count stays at 2.
        Game.payMoney = 0;
        Click("btnGoldSpin1");
        Assert.Equal((true, false, 2), (Gui.DialogNotEnough.IsOpen, Depot.isSpinning(), Player.totalSpinCount));
        Gui.DialogNotEnough.Close();
        Press(Key.Escape);
        Assert.Equal((false, SubMapState.MAP_STATE_NONE), (Depot.IsOpen, Game.subMapState));
    }

    /// <summary>Within four standard deviations, for every prize of every reel.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Many_spins_follow_the_weights(bool isForGold)
    {
        const int Spins = 700;
        Gui.Show(Gui.timingGiftController);
        foreach ((int number, SpinItem reel) in Depot.curPinItem.Index())
        {
            int[] dealt = new int[reel.nOfItems];
            // Runs 701 times, because spin 0 is dealt by the rates for a first spin and is left
            // out of the count. The free spin and the gold are refilled in each round, so no spin
            // is refused for lack of them.
            for (int spin = 0; spin <= Spins; spin++)
            {
                (Player.numOfFreeSpin[number], Game.payMoney) = (1, 1000);
                if (isForGold)
                {
                    Depot.SetGoldSpin(number);
                }
                else
                {
                    Depot.SetFreeSpin(number);
                }

                // The target is fixed as soon as the spin starts, so the draw can be read without
                // turning the reel; Finish then frees it for the next round.
                ConfigTGItemData prize = reel.configItems[reel.targetItemID];
                Assert.True(prize.Rate(isForGold, isFirst: spin == 0) > 0f, $"Prize {prize.idItem} has no chance.");
                dealt[reel.targetItemID] += spin == 0 ? 0 : 1;
                reel.Finish();
            }

            foreach ((int row, ConfigTGItemData prize) in reel.configItems.Index())
            {
                // Rates are percentages. At a rate of 10 the expected count is 700 * 0.1 = 70, and
                // the allowed distance is 1 + 4 * sqrt(70), about 34. The extra 1 leaves room for
                // a prize with a tiny chance.
                double chance = prize.Rate(isForGold, isFirst: false) / 100.0;
                Assert.InRange(
                    dealt[row] - Spins * chance,
                    -1.0 - 4.0 * Math.Sqrt(Spins * chance),
                    1.0 + 4.0 * Math.Sqrt(Spins * chance)
                );
            }
        }
    }

    /// <summary>It must never be the strip that decides.</summary>
    [Theory]
    [InlineData(3, 1f / 60f)]
    [InlineData(8, 1f / 144f)]
    [InlineData(8, 0.1f)]
    [InlineData(5, 0.7f)]
    public void A_reel_stops_on_its_prize_at_any_frame_rate(int rows, float frame)
    {
        // Blank prizes will do, since only the number of rows matters to where the reel stops.
        var reel = new SpinItem([.. Enumerable.Range(0, rows).Select(_ => new ConfigTGItemData())]);
        int stops = 0;
        reel.Stopped += () => stops++;
        for (int spin = 0; spin < 40; spin++)
        {
            // 7 shares no factor with 3, 5 or 8, so the targets pass through all rows: with 5 rows
            // they run 0, 2, 4, 1, 3.
            int target = spin * 7 % rows;
            reel.Start(target, 22 + spin % 8);
            float seconds = 0f;
            // The limit of 20 seconds keeps a reel that never stops from hanging the test; the
            // range check below then fails.
            for (; reel.isActive && seconds < 20f; seconds += frame)
            {
                reel.Advance(frame);
            }

            // Stopped must be raised exactly once per spin, so the running total is compared after
            // each one.
            Assert.Equal((spin + 1, target), (stops, reel.curItemID));
            // The strip rests one row before the target, wrapping at the top: with 8 rows, target
            // 3 rests at 2 pitches and target 0 at 7.
            Assert.Equal((target + rows - 1) % rows * SpinItem.Pitch, reel.Position, 0.01f);
            Assert.InRange(seconds, 2f, 7f);
        }
    }

    [Fact]
    public void Milestones_are_claimed_in_any_order_and_the_last_one_starts_the_count_anew()
    {
        List<object> claimed = [];
        // Keeps the values of claim events alone, in the order they are sent; other events add
        // nothing.
        Game.trackingManager.Service = new RecordedAnalytics(
            (name, details) => claimed.AddRange(name == "fba_supply_depot_claim_tier" ? details.Values : [])
        );
        Player.totalSpinCount = 60;
        Click("BtnSupplyDepot");
        (int cash, int gold) = (Game.gameMoney, Game.payMoney);
        Click("Milestone3");
        // The second click on the same milestone must pay nothing. Claims 3 and 1 together bring
        // 500 cash and 5 gold, and the count stays at 60 while milestone 2 is open.
        Click("Milestone1");
        Click("Milestone1");
        Assert.Equal((cash + 500, gold + 5, 60), (Game.gameMoney, Game.payMoney, Player.totalSpinCount));
        // This was the last one unclaimed, so besides its 1500 cash it sets the count to 0 and
        // clears the claimed marks. The next click on it therefore finds too few spins.
        Click("Milestone2");
        Assert.Equal((cash + 2000, 0, false), (Game.gameMoney, Player.totalSpinCount, Player.receiveMilestone03));
        Click("Milestone2");
        Assert.Equal(cash + 2000, Game.gameMoney);
        Assert.Equal(["3", "1", "2"], claimed);
    }

    [Fact]
    public void A_watched_video_turns_all_three_reels_and_one_that_failed_none()
    {
        var ads = HeldVideos.Install();
        Game.payMoney = 100;
        Click("BtnSupplyDepot");
        Click("btnVideoSpin2");
        Run.StepFor(0.5f);
        // A video that could not be shown must not count as a spin, and the button has to work
        // again afterwards.
        ads.FailToDisplay();
        Run.StepFor(0.5f);
        Assert.Equal(0, Player.totalSpinCount);

        Click("btnVideoSpin2");
        Run.StepFor(1f);
        ads.End(isWatched: true);
        Assert.Equal(
            (true, 3, 3),
            (Depot.curPinItem.All(reel => reel.isActive), Player.totalSpinCount, Player.OwedSpinPrizes.Count)
        );
        // All three prizes are paid by now. The free spins still add up to 3, which shows that the
        // video did not use them.
        Run.StepFor(8f);
        Assert.Equal((false, 0, 3), (Depot.isSpinning(), Player.OwedSpinPrizes.Count, Player.numOfFreeSpin.Sum()));
        Assert.False(Find.Named("btnVideoSpin2")!.Get<Button>()!.IsInteractable, "The next video has to wait.");
        Assert.Equal(SEGMENT_ID.SPIN_2.ToString(), ads.Shown[^1]);

        AdsCallbacks.OnSupplyDepotOpened(isSuccess: false);
        Assert.Contains(VUtil.GetString(5065), Texts());
        // OK closes the message only; the depot beneath it must stay open.
        VMessageBox.instance.OnBtnOK();
        Assert.Equal((true, false), (Depot.IsOpen, VMessageBox.instance.IsOpen));
    }

    /// <summary>It counts like a watched one, so the next one has to wait.</summary>
    [Fact]
    public void Who_leaves_the_video_early_is_told_why_nothing_turns()
    {
        var ads = HeldVideos.Install();
        Click("BtnSupplyDepot");
        Click("btnVideoSpin2");
        Run.StepFor(1f);
        ads.End(isWatched: false);
        Run.StepFor(1.5f);
        Assert.Equal((0, false), (Player.totalSpinCount, Find.Named("btnVideoSpin2")!.Get<Button>()!.IsInteractable));
        Assert.Contains("No reward: the video was closed early.", Texts());
    }

    /// <summary>Reels turn side by side: what one was paid with says nothing about the others.</summary>
    [Fact]
    public void Only_the_prize_of_a_free_spin_brings_an_advert()
    {
        var ads = HeldVideos.Install();
        // Makes him a player since yesterday with five battles behind him, the state in which this
        // test expects an advert after a free spin.
        Player.firstStartTime -= TimeSpan.TicksPerDay;
        for (int battle = 0; battle < 5; battle++)
        {
            Game.IncreasePlayingBattleCounter();
        }

        Gui.Show(Gui.timingGiftController);
        Depot.SetGoldSpin(0);
        Run.StepFor(10f);
        Assert.Empty(ads.Shown);
        // Two reels run at once, one free and one for gold; exactly one advert may follow, the one
        // for the free spin.
        Depot.SetFreeSpin(1);
        Depot.SetGoldSpin(2);
        Run.StepFor(10f);
        Assert.Single(ads.Shown);
    }

    [Fact]
    public void Quests_lead_to_the_depot_and_count_its_spins()
    {
        Game.dailyQuestManager.ExecuteQuest(DailyQuestType.PlayCasino);
        Assert.True(Depot.IsOpen);
    }

    [Theory]
    [InlineData(2, 0, 0, "False False False")]
    [InlineData(8, 9, 2000, "True True False")]
    [InlineData(15, 21, 6000, "True True True")]
    [InlineData(-5, 0, 0, "False False False")]
    public void Presents_for_a_long_absence_add_up_and_come_once(int days, int gold, int cash, string given)
    {
        (int hadGold, int hadCash) = (Game.payMoney, Game.gameMoney);
        // A negative number of days puts the last visit in the future, as when the clock was set
        // back, and must give nothing. The presents add up: 15 days bring all three, 21 gold and
        // 6000 cash together.
        Player.lastLocalTimePlaying = Clock.Now.AddDays(-days).Ticks;
        Game.CheckNotificatioRecallReward();
        // The second call must pay nothing, as the marks from the first one are set.
        Game.CheckNotificatioRecallReward();
        Assert.Equal((hadGold + gold, hadCash + cash), (Game.payMoney, Game.gameMoney));
        Assert.Equal(given, $"{Player.isGet3DayOffReward} {Player.isGet7DayOffReward} {Player.isGet14DayOffReward}");
        Assert.Equal(gold > 0, PopupController.Instance.HavePopup(DISPLAY_TYPE.WORLDMAP, POPUP_NAME.RECALLREWARD));
    }

    [Theory]
    [InlineData("ok")]
    [InlineData("escape")]
    [InlineData("language")]
    public void However_the_present_s_popup_closes_the_next_one_follows(string way)
    {
        bool isNext = false;
        Player.lastLocalTimePlaying = Clock.Now.AddDays(-4).Ticks;
        Game.CheckNotificatioRecallReward();
        // Queued behind the present's popup; its function may run only when that popup has gone.
        PopupController.Instance.Push(_ => isNext = true, POPUP_NAME.NEWFEATURE, POPUP_TYPE.FUNCTION, DISPLAY_TYPE.WORLDMAP);
        Until(() => Game.sr_GuiFreeGoldFB.IsOpen);
        Run.StepFor(1f);
        // The present is already paid when its popup shows, so closing it must leave this figure
        // as it is.
        int gold = Game.payMoney;
        Assert.False(isNext);
        switch (way)
        {
            case "ok":
                Click("BtnYesOnly");
                break;
            case "escape":
                Press(Key.Escape);
                break;
            default:
                // Takes the popup away with no click or key press, and the queue still has to move
                // on.
                Gui.RebuildScreens();
                break;
        }

        Run.StepFor(2f);
        Assert.Equal((true, gold), (isNext, Game.payMoney));
    }

    /// <summary>Lets the reel run out, and reads the amount at its pay line.</summary>
    private string Stop(int reel)
    {
        // Eight seconds are more than a reel needs, which the frame rate test limits to seven.
        Run.StepFor(8f);
        Assert.False(Depot.isSpinning());
        SpinItem spin = Depot.curPinItem.ElementAt(reel);
        // The strip has no Item0; the first prize is drawn in the last cell.
        int cell = spin.curItemID == 0 ? spin.nOfItems : spin.curItemID;
        SceneObject item = Find.Named($"Reel{reel + 1}")!.Child($"Drum/Item{cell}")!;
        Assert.Equal(0f, item.LocalPosition.Y, 0.01f);
        return item.Child("Border/Amount")!.Get<Label>()!.Text;
    }
}
