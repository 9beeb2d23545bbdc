using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using SableFen.Screens;

namespace SableFen.Game.Tests.PlayerData;

/// <summary>What comes again and again, and came once too early because the clock was ahead.</summary>
public sealed partial class WaitTests
{
    /// <summary>The first week's mini event fills up to five tickets a day, the fourth week's adds ten.</summary>
    /// <param name="ahead">The days that the clock showed in runs of their own.</param>
    /// <param name="spentAhead">In each of these.</param>
    /// <param name="next">What the player has on the true next day, and on the one after that.</param>
    [Theory]
    [InlineData(MiniEventWeek.Week4, new int[0], 8, 0, 12, 22)]
    [InlineData(MiniEventWeek.Week4, new[] { 1 }, 8, 0, 12, 22)]
    [InlineData(MiniEventWeek.Week4, new[] { 9 }, 0, 0, 20, 30)]
    [InlineData(MiniEventWeek.Week4, new[] { 9 }, 8, 12, 0, 10)]
    [InlineData(MiniEventWeek.Week4, new[] { 1, 2 }, 8, 0, 22, 22)]
    [InlineData(MiniEventWeek.Week4, new[] { 9, 10 }, 8, 0, 22, 22)]
    [InlineData(MiniEventWeek.Week4, new[] { 1, 5 }, 8, 0, 22, 22)]
    [InlineData(MiniEventWeek.Week4, new[] { 365, 0, 365 }, 8, 3, 6, 16)]
    [InlineData(MiniEventWeek.Week1, new int[0], 5, 0, 5, 5)]
    [InlineData(MiniEventWeek.Week1, new[] { 1 }, 0, 0, 5, 5)]
    [InlineData(MiniEventWeek.Week1, new[] { 9 }, 5, 0, 5, 5)]
    [InlineData(MiniEventWeek.Week1, new[] { 9 }, 5, 5, 0, 5)]
    [InlineData(MiniEventWeek.Week1, new[] { 9 }, 2, 4, 4, 5)]
    public void Tickets_that_came_too_early_do_not_come_again(
        MiniEventWeek week,
        int[] ahead,
        int spent,
        int spentAhead,
        params int[] next
    )
    {
        Play(noon, game =>
        {
            Begin(game);
            TakeAll(game);
            Tickets().ticket = LazyEventController.GetMiniEventInfo(week)!.ticketperday - spent;
        });
        foreach (int days in ahead)
        {
            Play(noon.AddDays(days) + tenMinutes, game =>
            {
                Begin(game);
                Spend(days == 0 ? 0 : spentAhead);
            });
        }

        Play(noon + 2 * tenMinutes, Begin);
        foreach ((int day, int tickets) in next.Index())
        {
            Play(noon.AddDays(day + 1), game =>
            {
                Begin(game);
                Assert.Equal((day, tickets), (day, Tickets().ticket));
            });
        }

        void Begin(VSystem game)
        {
            LiveEvents.AnnounceMiniEvents(
                week,
                File.ReadAllText(Resources.FileOf("Server/Bundles/EventMasterConfig/monkeyEventConfigs", ".json"))
            );
            Look(game);
        }

        MiniEventStoreData Tickets() => LazyEventController.GetMiniEventUserData(week)!;

        void Spend(int tickets) => Tickets().ticket -= tickets;
    }

    /// <summary>A mission was won while the clock was ahead, after which an offer that has run out comes once more.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void An_offer_keeps_its_repetitions(int repetition)
    {
        const int Offer = 1;
        Play(noon, game =>
        {
            game.level = Rank;
            (game.userData.isShowingPromoPack, game.userData.curPromo, game.userData.curPromoRepeat) = (true, Offer, repetition);
            game.userData.lastTimeOpenPromoPack = Countdown.Begin();
        });
        Visit(noon.AddDays(9), game =>
        {
            Assert.Equal(-1, game.recommendPackManager.StarterTicksLeft(Offer));
            (game.userData.isPlayedSpecOps1, game.countWinMissionCurSection, game.showPromoPackCurSection) = (true, 1, false);
            GuiManager.instance.bigMap.Hide();
            GuiManager.instance.bigMap.Show();
            Assert.NotEqual((Offer, repetition), (game.userData.curPromo, game.userData.curPromoRepeat));
        });
        Visit(noon + tenMinutes, game =>
        {
            Assert.Equal((Offer, repetition), (game.userData.curPromo, game.userData.curPromoRepeat));
            double left = TimeSpan.FromTicks(game.recommendPackManager.StarterTicksLeft(Offer)).TotalMinutes;
            Assert.Equal(24 * 60 - 10, left, 0.1);
        });
    }
}
