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
    /// <summary>What else is true of the day whose date comes again.</summary>
    public enum FirstDay
    {
        /// <summary>Gift, quests and all else.</summary>
        AllTaken,

        /// <summary>Not even the gift.</summary>
        NothingTaken,

        /// <summary>When the clock is right again, the player loads the copy that was made while it was ahead.</summary>
        CloudCopyOfTheFuture,
    }

    /// <summary>The first week's mini event fills up to five tickets a day, the fourth week's adds ten.</summary>
    /// <returns>
    /// The week; the tickets spent on the first day; the days that the clock then showed in runs of their own; the tickets spent in each
    /// of these; what the player has on the true next day, and on the one after that.
    /// </returns>
    public static TheoryData<FirstDay, MiniEventWeek, int, int[], int, int[]> Tickets()
    {
        (MiniEventWeek Week, int Spent, int[] Ahead, int SpentAhead, int[] Next)[] rows =
        [
            (MiniEventWeek.Week4, 8, [], 0, [12, 22]),
            (MiniEventWeek.Week4, 8, [1], 0, [12, 22]),
            (MiniEventWeek.Week4, 8, [3], 0, [12, 22]),
            (MiniEventWeek.Week4, 0, [9], 0, [20, 30]),
            (MiniEventWeek.Week4, 8, [9], 12, [0, 10]),
            (MiniEventWeek.Week4, 8, [1, 2], 0, [22, 22]),
            (MiniEventWeek.Week4, 8, [9, 10], 0, [22, 22]),
            (MiniEventWeek.Week4, 8, [1, 5], 0, [22, 22]),
            (MiniEventWeek.Week4, 8, [365, 0, 365], 3, [6, 16]),
            (MiniEventWeek.Week1, 5, [], 0, [5, 5]),
            (MiniEventWeek.Week1, 0, [1], 0, [5, 5]),
            (MiniEventWeek.Week1, 5, [9], 0, [5, 5]),
            (MiniEventWeek.Week1, 5, [9], 5, [0, 5]),
            (MiniEventWeek.Week1, 2, [9], 4, [4, 5]),
        ];
        var cases = new TheoryData<FirstDay, MiniEventWeek, int, int[], int, int[]>();
        foreach (FirstDay day in Enum.GetValues<FirstDay>())
        {
            Array.ForEach(rows, row => cases.Add(day, row.Week, row.Spent, row.Ahead, row.SpentAhead, row.Next));
        }

        return cases;
    }

    [Theory]
    [MemberData(nameof(Tickets))]
    public void Tickets_that_came_too_early_do_not_come_again(
        FirstDay first,
        MiniEventWeek week,
        int spent,
        int[] ahead,
        int spentAhead,
        int[] next
    )
    {
        Play(noon, game =>
        {
            Look(game); // The events' screen, which begins the player's record, is opened later.
            Begin(game);
            if (first != FirstDay.NothingTaken)
            {
                TakeAll(game);
            }

            Own().ticket = LazyEventController.GetMiniEventInfo(week)!.ticketperday - spent;
            cloudCopy = game.userData.ToBinayData();
        });
        foreach (int days in ahead)
        {
            Play(noon.AddDays(days) + tenMinutes, game =>
            {
                Begin(game);
                Own().ticket -= days == 0 ? 0 : spentAhead;
                cloudCopy = game.userData.ToBinayData();
            });
        }

        Play(noon + 2 * tenMinutes, game =>
        {
            Begin(game);
            Assert.True(first != FirstDay.CloudCopyOfTheFuture || game.userData.ToThisByBinaryData(cloudCopy));
        });
        foreach ((int day, int tickets) in next.Index())
        {
            Play(noon.AddDays(day + 1), game =>
            {
                Begin(game);
                Assert.Equal((day, tickets), (day, Own().ticket));
            });
        }

        void Begin(VSystem game)
        {
            Announce(week);
            Look(game);
        }

        MiniEventStoreData Own() => LazyEventController.GetMiniEventUserData(week)!;
    }

    /// <summary>Else the profile would grow with every day.</summary>
    [Fact]
    public void Days_that_handed_out_tickets_long_ago_are_joined()
    {
        Play(noon, game =>
        {
            Announce(MiniEventWeek.Week1);
            LazyEventController.InitMiniEventData();
            MiniEventStoreData own = LazyEventController.GetMiniEventUserData(MiniEventWeek.Week1)!;
            for (int day = 1; day <= 100; day++)
            {
                SetClock(noon.AddDays(day));
                own.ticket = 0;
                LazyEventController.MonkeyEventResetDaily();
                Assert.Equal((day, 5), (day, own.ticket));
            }

            Assert.InRange(game.userData.TicketDays.Count(day => day.week == (int)MiniEventWeek.Week1), 1, 40);

            // Two came under a date that had been before, one under an earlier one.
            (int Ago, int Given, int Due)[] rows = [(9, 5, 5), (9, 4, 5), (3, 1, 5), (3, 5, 5), (6, 2, 5), (1, 3, 5)];
            List<TicketDay> days =
            [
                .. rows.Select(row => new TicketDay
                {
                    day = noon.AddDays(100 - row.Ago).Ticks,
                    given = row.Given,
                    due = row.Due,
                }),
            ];
            int early = TicketDay.CountEarly(days);
            Assert.Equal(5, early);
            while (days.Count > 1)
            {
                days[1].Absorb(days[0]);
                days.RemoveAt(0);
                Assert.Equal((days.Count, early), (days.Count, TicketDay.CountEarly(days)));
            }
        });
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

    private static void Announce(MiniEventWeek week) =>
        LiveEvents.AnnounceMiniEvents(
            week,
            File.ReadAllText(Resources.FileOf("Server/Bundles/EventMasterConfig/monkeyEventConfigs", ".json"))
        );
}
