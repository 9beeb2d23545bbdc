/*
 * Plays whole matches at full length and judges them by their outcome and their cost. The long
 * test advances the match in short parts, measures time and garbage for each, and has Watch look
 * at every bot in between. Watch fills the two collections below and fails at once if a bot is
 * stuck; the visits are counted only after the match is decided. A second test checks what the
 * match clock counts.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Pvp;
using Xunit.Abstractions;

namespace SableFen.Game.Tests.Battle.Pvp;

/// <summary>Whole matches of eleven, without a window. Every other bot is one of the stronger.</summary>
public sealed class MatchTests(ITestOutputHelper output) : Duel
{
    /// <summary>
    /// Seconds: the length of one measured part, and how long a bot may stay in one state.
    /// </summary>
    private const float Part = 0.5f,
        Idle = 20f;

    /// <summary>
    /// The state last seen for each bot and the time at which it was first seen in it.
    /// </summary>
    private readonly Dictionary<BattlePlayer, (int State, float Since)> states = [];
    /// <summary>
    /// A set, so that going back to the same cover does not count as another visit.
    /// </summary>
    private readonly HashSet<(BattlePlayer Bot, BattleObstacle Cover)> visits = [];

    [Theory]
    [InlineData(1, LandingStage)]
    [InlineData(2, LandingStage)]
    [InlineData(3, LandingStage)]
    [InlineData(4, LanternQuarter)]
    [InlineData(5, LanternQuarter)]
    [InlineData(6, LanternQuarter)]
    public void The_stronger_win_and_nobody_stands_idle(int seed, int battle)
    {
        // Ten bots and the player make eleven. Bots with an even index have the smaller spread,
        // the shorter pause and the better gear; the sums below tell the sides apart by the same
        // index.
        Enter(
            () =>
                [
                    .. Enumerable
                        .Range(0, 10)
                        .Select(i => i % 2 == 0 ? Sparring.Bot($"Strong {i}", 0.3f, gear: 12) : Sparring.Bot($"Weak {i}", 2.5f)),
                ],
            battle
        );
        // Reseeded after the entry, so that the fight itself draws from the start of the seed's
        // sequence.
        Rng.Reseed(seed);
        List<BattlePlayer> bots = Bots;
        List<double> costs = [];
        List<long> garbage = [];
        while (!Match.IsDecided)
        {
            int frame = Clock.Frame;
            double spent = ThreadClock.Seconds;
            long bytes = GC.GetAllocatedBytesForCurrentThread();
            Run.Current.StepFor(Part);
            // A part is measured as a whole and divided by the frames it really took.
            int frames = Clock.Frame - frame;
            costs.Add((ThreadClock.Seconds - spent) * 1000 / frames);
            garbage.Add((GC.GetAllocatedBytesForCurrentThread() - bytes) / frames);
            bots.ForEach(Watch);
        }

        // In the slower parts the JIT is still compiling.
        costs.Sort();
        // The lower quartile: of 240 sorted parts it takes number 60, so slow parts do not decide
        // the result unless they make up three quarters.
        double cost = costs[costs.Count / 4];
        garbage.Sort();
        int strong = bots.Where((_, i) => i % 2 == 0).Sum(bot => bot.Score),
            weak = bots.Where((_, i) => i % 2 == 1).Sum(bot => bot.Score);
        output.WriteLine(
            $"{strong} to {weak}, {bots.Sum(bot => bot.killCount)} kills; {cost:0.000} ms and {garbage[garbage.Count / 2]} bytes of garbage a frame"
        );
        Assert.True(strong > weak, $"{strong} to {weak}");
        Assert.All(bots, bot =>
            Assert.True(visits.Count(visit => visit.Bot == bot) >= 4, $"{bot.aliasName} keeps to few covers.")
        );
        Assert.All(bots, bot => Assert.True(bot.Score > 0, $"{bot.aliasName} hits nobody."));
        Assert.True(cost < 0.5, "It costs too much."); // 0.1 ms where nothing else runs
        // The median lets single frames allocate more, but not the ordinary one.
        Assert.True(garbage[garbage.Count / 2] < 1500, "Garbage in every frame.");
    }

    [Fact]
    public void A_match_lasts_as_long_through_its_menu_and_not_through_sleep()
    {
        Enter(() => [Sparring.Bot("Finch", 2.5f)]);
        float left = Match.challengeChecker!.SurviveTime;
        System.PauseRunningBattle();
        // The menu is open, yet these twenty seconds are taken off the match.
        Run.Current.StepFor(20f);
        Assert.Equal(left - 20f, Match.challengeChecker.SurviveTime, 0.1f);
        // An hour of sleep followed by one second of play may cost only that second, hence 21 and
        // not 3621.
        GameWindow.WakeAfter(3600);
        Run.Current.StepFor(1f);
        Assert.Equal(left - 21f, Match.challengeChecker.SurviveTime, 0.1f);
        Assert.False(Match.IsDecided);
    }

    /// <summary>
    /// Called once after each part, so a state that is left and entered again within half a second
    /// passes as unbroken.
    /// </summary>
    private void Watch(BattlePlayer bot)
    {
        if (bot.hidingObs is { } cover)
        {
            visits.Add((bot, cover));
        }

        (int state, _) = states.GetValueOrDefault(bot, (-1, 0f));
        // The time is renewed only on a change. A bot not seen before yields -1, which differs
        // from its real state and so starts its record.
        if (state != bot.sm.cur_state)
        {
            states[bot] = (bot.sm.cur_state, Clock.Time);
        }

        Assert.True(
            state == -1 || Clock.Time - states[bot].Since < Idle,
            $"{bot.aliasName} stays in state {state} at {bot.position}."
        );
    }
}
