using SableFen.Game.Config;
using SableFen.Game.Events;
using SableFen.Game.Store;

namespace SableFen.Game.Tests.Events;

public sealed class BattlePassTests : EventGame
{
    [Fact]
    public void A_whole_pass_is_played_to_its_end_and_the_next_begins_with_nothing_of_it()
    {
        Arrive();
        Assert.Equal((true, "bp101", 0), (Live.IsValidBattlePass, Settings.currentEventCodeName, Live.NumOfRewardAvailable()));
        int tiers = Live.GetForm4Board().Count;
        Game.AddLazyEventTokens(Live.GetForm4UpgradeTierPrice(1, 2));
        Assert.Equal(2, Live.NumOfRewardAvailable());
        Assert.False(Live.ClaimTier(1, BattlePassRewardSlotEnum.Pass1));
        Assert.True(Live.ClaimTier(1, BattlePassRewardSlotEnum.Free));
        Assert.False(Live.ClaimTier(1, BattlePassRewardSlotEnum.Free));

        EventGrant.BuyBattlePass(0);
        Game.AddLazyEventTokens(Live.GetForm4UpgradeTierPrice(3, tiers + 2) + 7);
        Assert.Equal(2 * (tiers + 2) - 1, Live.NumOfRewardAvailable());
        Assert.Equal((tiers + 2, 7), (Player.battlePassTier, Game.lazyEventTokens));

        (int cash, int gold) = (Game.gameMoney, Game.payMoney);
        List<EventReward> rewards = Live.CollectAll();
        Assert.Equal(2 * (tiers + 2) - 1, rewards.Count);
        Assert.Equal(cash + rewards.Where(one => one.type == LazyEventRewardEnum.CASH).Sum(one => one.number), Game.gameMoney);
        Assert.Equal(gold + rewards.Where(one => one.type == LazyEventRewardEnum.GOLD).Sum(one => one.number), Game.payMoney);
        (cash, gold) = (Game.gameMoney, Game.payMoney);
        Assert.True(Game.CheckHaveGun(41));

        // The game is killed, and started again.
        Start();
        GoToMap();
        Fetch();
        Assert.Equal(
            (cash, gold, tiers + 2, 0),
            (Game.gameMoney, Game.payMoney, Player.battlePassTier, Live.NumOfRewardAvailable())
        );

        Server.Clock.Advance(TimeSpan.FromDays(28));
        Start();
        GoToMap();
        Fetch();
        Assert.Equal(("bp102", 0, 0), (Settings.currentEventCodeName, Live.NumOfRewardAvailable(), Player.battlePassTier));
        Assert.Equal((0, false, cash), (Game.lazyEventTokens, Player.isLazyEventPaidUser, Game.gameMoney));
        Assert.True(Live.IsValidBattlePass);
    }
}
