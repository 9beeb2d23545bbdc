/*
 * Kills the player on a shooting range and follows the offer to revive him: its price, its clock,
 * its video, and what stands still meanwhile. Die brings about the death, range.Pass lets time go
 * by, and the tests then press the offer's buttons by calling their handlers. A pass of 16 seconds
 * outlasts the offer's clock, so an offer still open after it shows that the clock was held. The
 * last two tests are about rewards and need no death.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Gifts;
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.Events;
using SableFen.Game.Net;
using SableFen.Game.Services;
using SableFen.Game.Tests.Net;
using SableFen.Game.Ui;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Tests.Battle;

/// <summary>Death, its price, and what zombies drop.</summary>
public sealed class ReviveTests : IDisposable
{
    private readonly ShootingRange range = new(1);

    /// <summary>
    /// Looked up at each use, so it follows whatever the controller holds at that moment.
    /// </summary>
    private ReviveUI Offer => GuiManager.instance.reviveUIController.reviveUI!;

    public void Dispose() => range.Dispose();

    [Fact]
    public void Each_life_costs_more_and_a_refusal_is_the_end()
    {
        // Adds the difference, so that he has exactly 35 whatever the range started with.
        range.Game.AddPayMoney(35 - range.Game.payMoney);
        ZombieBase zombie = range.Zombie(new Vector3(0f, 0f, 20f));
        Gameplay battle = Gameplay.instance;
        // What is left after each revival: the first costs 10 (35 to 25), the second 20 (25 to 5).
        foreach (int left in (int[])[25, 5])
        {
            Die(zombie);
            Vector3 stands = zombie.Object.Position;
            range.Pass(2f);
            Assert.True(
                Offer.IsOpen && Vector3.Distance(stands, zombie.Object.Position) < 0.05f,
                "Zombies walk on while the player decides."
            );
            Offer.OkClick();
            Assert.Equal((false, left), (range.Player.isDead(), range.Game.payMoney));
        }

        // The third life costs 30: he cannot pay, and then lets the time run out.
        Die(zombie);
        Offer.OkClick();
        range.Pass(16f);
        Assert.True(Offer.IsOpen, "The clock stands while the box is open.");
        // Closing the box lets the offer's clock go on, and the next 16 seconds end the battle
        // with the 5 unspent.
        VMessageBox.instance.OnBtnYes();
        range.Pass(16f);
        Assert.Equal((Gameplay.Outcome.Lost, 5), (battle.Result, range.Game.payMoney));
    }

    /// <summary>A drone in a burst, a grenade in the air, a player about to walk.</summary>
    [Fact]
    public void While_he_decides_time_stands_still_for_everybody()
    {
        // Much health, so that the drone's fire does not kill the zombie before the player dies.
        ZombieBase zombie = range.Zombie(new Vector3(0f, 0f, 12f), health: 1000f);
        Gameplay.instance.gamePlayWaves.Add(new GPWave { zombieList = [new ZombieSpawned { zombieBase = zombie }] });
        Drone drone = Templates.Create("Prefab/Drone/Drone_Gull")!.Get<Drone>()!;
        drone.setConfig(ConfigManager.instance.configModDrone.GetModConfigByIdLevel(11, 1)!);
        drone.PlaceAt(range.Player.Object.Position + Vector3.UnitY * 2f);
        range.Pass(7f);
        int bullets = drone.bullets;
        // Stops right after a shot, with the drone in the middle of its burst. A drone that was
        // only aiming would prove little by keeping its bullets.
        while (drone.bullets >= bullets)
        {
            bullets = drone.bullets;
            range.Step();
        }

        range.Player.grenadesCount = 1;
        range.Player.OnThrowingGrenades();
        // The grenade is already in the air here. Without protection to wait out, death follows at
        // once, before it can land.
        Die(zombie, protectedFor: 0f);
        range.Player.MoveToNewPosition(new ConfigPlayerPositionRecord { PosZ = -5f }, 3f);
        // One step lets death take hold, and only then is the moment noted that must not change.
        range.Step();
        (int, int, Vector3, Vector3) before = Moment();
        // The same six seconds twice: first he simply waits, then the application is paused for
        // the first three of them.
        foreach (Action<bool> leave in (Action<bool>[])[_ => { }, away => range.Game.OnApplicationPause(away)])
        {
            leave(true);
            range.Pass(3f);
            leave(false);
            range.Pass(3f);
            Assert.Equal(before, Moment());
            Assert.True(range.Player.AlreadyDead());
        }

        Offer.ReSpawn(false, isFree: true);
        range.Pass(0.5f);
        // The walk that was ordered while he lay dead is not lost: it starts once he lives again.
        Assert.True(range.Player.currentPlayerState == PlayerController.ePlayerState.Move);
        range.Pass(4f);
        // Proves that the things compared can change at all, and so that they were really held
        // before.
        Assert.NotEqual(before, Moment());
        Assert.Empty(Find.All<GrenadesController>());

        (int, int, Vector3, Vector3) Moment() =>
            (drone.bullets, zombie.curTotalHP, drone.Object.Position, Find.One<GrenadesController>()?.Object.Position ?? default);
    }

    /// <summary>He pressed the button in the frame in which he fell, and then gave up.</summary>
    [Fact]
    public void Rage_does_not_raise_the_dead()
    {
        ZombieBase zombie = range.Zombie(new Vector3(0f, 0f, 12f));
        Gameplay.instance.gamePlayWaves.Add(new GPWave { zombieList = [new ZombieSpawned { zombieBase = zombie }] });
        range.Pass(7f);
        Gameplay.instance.currWaveBattle = 0;
        // Rage and death fall between the same two steps, so rage has begun when the player dies.
        Gameplay.instance.SlowMotionZombies();
        Die(zombie, protectedFor: 0f);
        range.Pass(1f);
        Assert.True(range.Player.AlreadyDead());
        Offer.CancleClick();
        range.Pass(1f);
        // Checked again after the refusal, since closing the offer lets time run on and rage with
        // it.
        Assert.True(range.Player.AlreadyDead());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_offers_clock_waits_for_a_player_who_does_not_see_it(bool isMinimised)
    {
        Die(range.Zombie(new Vector3(0f, 0f, 20f)));
        Leave(true);
        range.Pass(30f);
        Assert.True(Offer.IsOpen);
        Leave(false);
        // The clock starts to count only now: the 30 seconds away would have ended the offer twice
        // over.
        range.Pass(16f);
        Assert.Equal((false, Gameplay.Outcome.Lost), (Offer.IsOpen, Gameplay.instance.Result));

        void Leave(bool isAway)
        {
            // Being minimised and losing focus reach the game by different calls with opposite
            // meanings: true is away for the pause, but back for the focus.
            if (isMinimised)
            {
                range.Game.OnApplicationPause(isAway);
            }
            else
            {
                range.Game.OnApplicationFocus(!isAway);
            }
        }
    }

    /// <summary>
    /// The first life costs 10, so 10 is just enough to pay and 9 is one short; then the video has
    /// to stand out.
    /// </summary>
    [Theory]
    [InlineData(10, "BtnOk")]
    [InlineData(9, "BtnVideo")]
    public void The_button_that_stands_out_is_one_that_he_can_have(int gold, string main)
    {
        Screens.HeldVideos.Install();
        range.Game.AddPayMoney(gold - range.Game.payMoney);
        Die(range.Zombie(new Vector3(0f, 0f, 20f)));
        // Compared as a whole list, so two buttons that stand out at once fail as well as none.
        Assert.Equal(
            [main],
            Offer.Object.GetAllBelow<Button>().Where(one => one.Style!.IsMain && one.Object.Active).Select(one => one.Object.Name)
        );
    }

    [Fact]
    public void When_the_days_ads_are_used_up_none_is_offered()
    {
        Screens.HeldVideos.Install();
        // Four views use up the day's allowance for revivals; they must be counted before the
        // offer opens.
        for (int view = 0; view < 4; view++)
        {
            range.Game.adsController.UpdateVideoAdsStatus(SEGMENT_ID.REVIVE);
        }

        Die(range.Zombie(new Vector3(0f, 0f, 20f)));
        Assert.False(Offer.Object.Child("BtnVideo")!.Active);
    }

    [Fact]
    public void An_ad_watched_to_its_end_is_worth_a_life()
    {
        // Asked before any video is installed, to show that the later yes comes from the setup and
        // not from a default.
        Assert.False(ReviveUI.HaveVideoForFreeRevive());
        var cinema = Screens.HeldVideos.Install();
        Web.Reachability = Reachability.Always;
        range.Game.isNetworkAvailable = true;
        int gold = range.Game.payMoney;
        Die(range.Zombie(new Vector3(0f, 0f, 20f)));
        // The ad broken off comes first, because it leaves the offer open for a second try; the
        // one watched to its end closes it.
        foreach (bool watched in (bool[])[false, true])
        {
            range.Pass(1.1f);
            Assert.True(ReviveUI.HaveVideoForFreeRevive());
            Offer.VideoClick();
            range.Pass(16f);
            Assert.True(Offer.IsOpen, "The clock stands during the ad.");
            cinema.End(watched);
            Assert.Equal(!watched, Offer.IsOpen);
        }

        // Alive with the same gold: the ad has paid for this life.
        Assert.Equal((false, gold), (range.Player.isDead(), range.Game.payMoney));
    }

    [Fact]
    public void The_clock_stands_under_a_box_that_says_that_there_is_no_video()
    {
        Die(range.Zombie(new Vector3(0f, 0f, 20f)));
        Offer.VideoClick();
        range.Pass(16f);
        Assert.True(Offer.IsOpen);
        VMessageBox.instance.OnBtnOK();
        range.Pass(16f);
        Assert.False(Offer.IsOpen);
    }

    [Fact]
    public void Zombies_drop_tokens_while_a_battle_pass_is_on()
    {
        Gameplay.instance.totalZombie = 9; // The first one does not end the battle.
        (range.Game.EventStatics.Announced, range.Game.EventStatics.IsRead) = (new LiveEvent("pass", 1, EventForm.FORM4), true);
        TestBundles.UseForEvent(TestBundles.Of("EventForm4_ItemDropRate", "id\tminTier\tmaxTier\tpercentStr\n1\t0\t9\t100:3\n"));
        // The event and its table are there, but the pass is not yet on, so this first kill must
        // bring nothing.
        Assert.Empty(TokensOfOne());
        ServerConfigManager.instance.isSpecEventValid = true;
        ServerConfigManager.instance.endBattlePassEvent = DateTime.MaxValue;
        // The table's row gives 3 at 100 percent. The rewards are summed up over the whole battle,
        // so a single 3 also confirms that the first kill left none.
        Assert.Equal([3], TokensOfOne());

        IEnumerable<int> TokensOfOne()
        {
            range.Pass(1.1f);
            range.Zombie(new Vector3(0f, 0f, 20f)).Dead(ZombiePart.BodyBelow, AnimSkill.None, AnimStrength.Normal);
            // Time for the gift to arrive, as it is credited only then and not at the kill.
            range.Pass(4f);
            return Gameplay.instance.totalReward.Where(row => row.typeGift == eTypeLuckyGift.Event).Select(row => row.number);
        }
    }

    [Fact]
    public void Gifts_come_one_after_another_and_add_up()
    {
        Gift gift = GuiManager.instance.giftController.gift!;
        var cash = new ConfigGiftRewardRecord { typeGiftReward = eTypeGiftReward.GameMoney, value = 20 };
        gift.CreateGift(cash, new Vector3(1f, 0.5f, 8f), false);
        gift.CreateGift(cash, new Vector3(2f, 0.5f, 8f), false);
        // Made last, but with true where the others have false, and it is the first to be
        // credited.
        gift.CreateGift(
            new ConfigGiftRewardRecord { typeGiftReward = eTypeGiftReward.AidKit, value = 1 },
            new Vector3(0f, 0f, 8f),
            true
        );
        Assert.Empty(Gameplay.instance.totalReward);
        range.Pass(3.2f);
        Assert.Equal([(eTypeLuckyGift.Consumable, 1)], Gained());
        range.Pass(1.5f);
        // Both sums of 20 end up in one row of 40, not in two rows.
        Assert.Equal([(eTypeLuckyGift.Consumable, 1), (eTypeLuckyGift.GameMoney, 40)], Gained());

        static IEnumerable<(eTypeLuckyGift, int)> Gained() =>
            Gameplay.instance.totalReward.Select(row => (row.typeGift, row.number));
    }

    /// <param name="protectedFor">Nothing hurts for six seconds after a revival.</param>
    private void Die(ZombieBase killer, float protectedFor = 7f)
    {
        range.Pass(protectedFor);
        // With one point of health left, a hit of 500 kills, whatever the player had before. The
        // wait above must outlast the protection, or the hit would do nothing.
        range.Player.curHP = 1;
        range.Player.BeHit(500, (int)ZombieModel.Homeless, killer, null);
    }
}
