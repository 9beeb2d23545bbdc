/*
 * Checks the two halves of a bot's decision: EvaluateSitutation turns what it sees into weights,
 * and chooseStateAfterEvaluation draws a state by them. Each test places the bot and the player by
 * hand, sets the flags that matter and calls the methods directly, without stepping the match in
 * between. The random parts are judged by counts over many draws.
 */
using System.Numerics;
using SableFen.Game.Battle.Pvp;

namespace SableFen.Game.Tests.Battle.Pvp;

/// <summary>What a bot weighs, and how it draws.</summary>
public sealed class DecisionTests : Duel
{
    private const float Never = 1e6f;

    /// <summary>One enemy in plain view. The weights are those of hide, shoot, run, reload, grenade and heal.</summary>
    [Theory]
    [InlineData(8f, "", 5, 150, 5, 0, 100, 0)]
    [InlineData(12f, "", 5, 150, 5, 0, 0, 0)]
    [InlineData(8f, "unseen", 5, 0, 5, 0, 0, 0)]
    [InlineData(12f, "flanked", 5, 150, 55, 0, 0, 0)]
    [InlineData(12f, "flanked weak", 5, 150, 110, 0, 0, 200)]
    [InlineData(12f, "empty", 5, 150, 5, 200, 0, 0)]
    public void Weighs_what_it_sees(float distance, string state, params int[] weights)
    {
        Enter(() => [Sparring.Bot("One", pause: Never)]);
        BattlePlayer bot = Bots[0];
        Stand(bot, new Vector3(4f, 0f, 0f));
        Stand(You, new Vector3(4f, 0f, distance));
        You.inShadow = state.Contains("unseen");
        bot.gotShootFromBehind = state.Contains("flanked");
        bot.Hp = state.Contains("weak") ? bot.MaxHP / 4 : bot.MaxHP;
        // A single bullet left is enough to raise the weight of reloading to 200.
        bot.currentWeapon!.bullets = state.Contains("empty") ? 1 : bot.currentWeapon.rec.maxClip;
        bot.EvaluateSitutation();
        int[] states =
        [
            BattlePlayer.STATE_HIDE,
            BattlePlayer.STATE_SHOOT,
            BattlePlayer.STATE_RUN,
            BattlePlayer.STATE_RELOAD,
            BattlePlayer.STATE_GRENADE,
            BattlePlayer.STATE_HEAL,
        ];
        // The scores are running sums, so a state's own weight is its score less that of the state
        // numbered just below. In the first row 5, 150, 5, 0, 100 and 0 add up to a total of 260.
        Assert.Equal(weights, states.Select(key => bot.stateScores[key] - bot.stateScores[key - 1]));
        Assert.Equal(weights.Sum(), bot.scoreTotal);
    }

    [Fact]
    public void Draws_by_weight_and_does_not_run_twice_in_a_row()
    {
        Enter(() => [Sparring.Bot("One", pause: Never)]);
        BattlePlayer bot = Bots[0];
        Stand(bot, new Vector3(4f, 0f, 0f));
        Stand(You, new Vector3(4f, 0f, 12f));
        You.inShadow = true;
        bot.percent_avoid_continuous_run = 100;
        bot.EvaluateSitutation();
        int runs = 0,
            last = -1;
        for (int i = 0; i < 1000; i++)
        {
            int drawn = bot.chooseStateAfterEvaluation();
            Assert.False(drawn == BattlePlayer.STATE_RUN && last == drawn);
            last = drawn;
            runs += drawn == BattlePlayer.STATE_RUN ? 1 : 0;
        }

        // With hide and run at 5 each, half the draws would be runs, but none may follow another:
        // r = (1 - r) / 2 gives a third, about 333 of 1000.
        Assert.InRange(runs, 270, 400);
        int[] indexes = new int[4];
        for (int i = 0; i < 10_000; i++)
        {
            // The argument is the highest index, not a count: 3 can yield 0 to 3, hence four
            // counters.
            indexes[BattlePlayer.randomTargetIndex(3)]++;
        }

        Assert.InRange(indexes[0], 5900, 6300);
        Assert.InRange(indexes[3], 50, 150);
        Assert.Equal(0, BattlePlayer.randomTargetIndex(0));
    }

    private static void Stand(BattlePlayer fighter, Vector3 place)
    {
        fighter.position = place;
        fighter.Object.SetPose(place, Quaternion.Identity);
        fighter.controller?.setStandingPosition(place);
    }
}
