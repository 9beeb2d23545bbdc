using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Gifts;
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

    private ReviveUI Offer => GuiManager.instance.reviveUIController.reviveUI!;

    public void Dispose() => range.Dispose();

    [Fact]
    public void Each_life_costs_more_and_a_refusal_is_the_end()
    {
        range.Game.AddPayMoney(35 - range.Game.payMoney);
        ZombieBase zombie = range.Zombie(new Vector3(0f, 0f, 20f));
        Gameplay battle = Gameplay.instance;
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
        VMessageBox.instance.OnBtnYes();
        range.Pass(16f);
        Assert.Equal((Gameplay.Outcome.Lost, 5), (battle.Result, range.Game.payMoney));
    }

    [Fact]
    public void When_the_days_ads_are_used_up_their_place_says_so()
    {
        Screens.HeldVideos.Install();
        for (int view = 0; view < 4; view++)
        {
            range.Game.adsController.UpdateVideoAdsStatus(SEGMENT_ID.REVIVE);
        }

        Die(range.Zombie(new Vector3(0f, 0f, 20f)));
        Assert.Equal((false, true), (Offer.Object.Child("BtnVideo")!.Active, Offer.Object.Child("VideoNote")!.Active));
    }

    [Fact]
    public void Who_fires_on_as_he_falls_has_not_given_up()
    {
        Die(range.Zombie(new Vector3(0f, 0f, 20f)));
        foreach (bool isMeant in (bool[])[false, true])
        {
            range.Pass(0.3f);
            ScriptedPointer.Take().Click(Offer.Object.Below("BtnCancel")!);
            ScriptedPointer.Take().Finish();
            Assert.Equal(!isMeant, Offer.IsOpen);
            range.Pass(0.5f);
        }
    }

    [Fact]
    public void An_ad_watched_to_its_end_is_worth_a_life()
    {
        Assert.False(ReviveUI.HaveVideoForFreeRevive());
        var cinema = Screens.HeldVideos.Install();
        Web.Reachability = Reachability.Always;
        range.Game.isNetworkAvailable = true;
        int gold = range.Game.payMoney;
        Die(range.Zombie(new Vector3(0f, 0f, 20f)));
        foreach ((bool watched, int left) in ((bool, int)[])[(false, 4), (true, 3)])
        {
            range.Pass(1.1f);
            Assert.EndsWith($"Videos left today: {left}", Offer.Object.Child("Text")!.Get<Label>()!.Text);
            Assert.True(ReviveUI.HaveVideoForFreeRevive());
            Offer.VideoClick();
            range.Pass(16f);
            Assert.True(Offer.IsOpen, "The clock stands during the ad.");
            cinema.End(watched);
            Assert.Equal(!watched, Offer.IsOpen);
        }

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
        range.Game.eventStatics.announced = new LiveEvent("pass", 1, EventForm.FORM4);
        TestBundles.UseForEvent(TestBundles.Of("EventForm4_ItemDropRate", "id\tminTier\tmaxTier\tpercentStr\n1\t0\t9\t100:3\n"));
        Assert.Empty(TokensOfOne());
        ServerConfigManager.instance.isSpecEventValid = true;
        ServerConfigManager.instance.endBattlePassEvent = DateTime.MaxValue;
        Assert.Equal([3], TokensOfOne());

        IEnumerable<int> TokensOfOne()
        {
            range.Pass(1.1f);
            range.Zombie(new Vector3(0f, 0f, 20f)).Dead(ZombiePart.BodyBelow, AnimSkill.None, AnimStrength.Normal);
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
        gift.CreateGift(
            new ConfigGiftRewardRecord { typeGiftReward = eTypeGiftReward.AidKit, value = 1 },
            new Vector3(0f, 0f, 8f),
            true
        );
        Assert.Empty(Gameplay.instance.totalReward);
        range.Pass(3.2f);
        Assert.Equal([(eTypeLuckyGift.Consumable, 1)], Gained());
        range.Pass(1.5f);
        Assert.Equal([(eTypeLuckyGift.Consumable, 1), (eTypeLuckyGift.GameMoney, 40)], Gained());

        static IEnumerable<(eTypeLuckyGift, int)> Gained() =>
            Gameplay.instance.totalReward.Select(row => (row.typeGift, row.number));
    }

    private void Die(ZombieBase killer)
    {
        range.Pass(7f); // Nothing hurts for six seconds after a revival.
        range.Player.curHP = 1;
        range.Player.BeHit(500, (int)ZombieModel.Homeless, killer, null);
    }
}
