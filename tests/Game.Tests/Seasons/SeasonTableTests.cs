/*
 * Checks rank brackets, tier reward parsing and discount rounding against the game's tables,
 * without a server.
 */
using SableFen.Game.Config;
using SableFen.Game.Events;
using SableFen.Game.Offers;
using SableFen.Game.Seasons;
using SableFen.Game.Tests.Config;

namespace SableFen.Game.Tests.Seasons;

public sealed class SeasonTableTests : GameTables
{
    /// <summary>
    /// Of 1050 players 1000 stand below the 50 numbered ranks, so rank 151 is the 101st of them and
    /// just past 10%.
    /// </summary>
    [Theory]
    [InlineData(1, "1")]
    [InlineData(10, "#4 - #10")]
    [InlineData(51, "1% - 10%")]
    [InlineData(151, "11% - 50%")]
    [InlineData(1050, "51% - 100%")]
    public void Shares_are_of_the_players_below_the_numbered_ranks(long rank, string bracket) =>
        Assert.Equal(bracket, ConfigManager.instance.configGlobalRankingReward(1)!.GetConfigByRank(rank, 1050)!.RankToDisplay);

    /// <summary>
    /// Gold lacks an amount, aid has one too many, and x is no number.
    /// </summary>
    [Fact]
    public void Malformed_rewards_are_skipped_and_unknown_ones_pay_cash() =>
        Assert.Equal(
            [new(LazyEventRewardEnum.GUN, 45), new EventReward(LazyEventRewardEnum.CASH, 10)],
            PersonalTier.Of(new TierRankingRewardRecord { Reward = "gun:45|gold|aid:1:2|medal:x|xp:10" }).rewards
        );

    /// <summary>
    /// Half of 5 is 2.5 and gives 2; half of 7 is 3.5 and gives 4.
    /// </summary>
    [Theory]
    [InlineData(125, 80, 25)]
    [InlineData(5, 50, 2)]
    [InlineData(7, 50, 4)]
    public void Discounts_round_halves_to_even(int price, int percent, int rest) =>
        Assert.Equal(rest, SaleOffer.Discounted(price, percent));
}
