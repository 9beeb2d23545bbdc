/*
 * Checks how energy refills by elapsed time, how spending and raising the maximum act on it, and
 * which notices announce a full refill. After builds an energy whose last checkpoint lies a given
 * number of seconds back, and Waited reads that distance again, so a test can see both the points
 * gained and the time carried over. The fixture supplies the clock, which Pass moves forward.
 */
using SableFen.Game.PlayerData;
using SableFen.Game.Services;

namespace SableFen.Game.Tests.PlayerData;

/// <summary>Energy comes back by the wall clock, also while the game is closed.</summary>
public sealed class EnergyTests : IDisposable
{
    private readonly ProfileFixture run = new();

    public void Dispose() => run.Dispose();

    /// <summary>
    /// In the first row 700 seconds hold two periods of 300, so 2 points become 4 and 100 seconds
    /// are kept, which leaves 200, shown as 03 : 20. One second short of a period changes nothing.
    /// Reaching the maximum of 5 drops the rest, and a full energy or a period of 0 or less does
    /// not move.
    /// </summary>
    [Theory]
    [InlineData(2, 300, 700, true, 4, 100)]
    [InlineData(2, 300, 299, false, 2, 299)]
    [InlineData(4, 300, 1200, true, 5, 0)]
    [InlineData(5, 300, 9999, false, 5, 9999)]
    [InlineData(1, -1, 9999, false, 1, 9999)]
    [InlineData(1, 0, 9999, false, 1, 9999)]
    public void Whole_periods_count_and_the_rest_is_kept(int points, int period, int waited, bool changes, int then, int left)
    {
        ActionPoint energy = After(points, period, waited);
        // A tuple is evaluated from left to right, so the recharge has run before the points and
        // the waiting time are read.
        Assert.Equal((changes, then, left), (energy.UpdateRecharge(), energy.curAP, Waited(energy)));
        Assert.Equal(
            changes && then < 5 ? "03 : 20"
                : then < 5 && period > 0 ? "00 : 01"
                : "",
            energy.GetWaitingRefillTime()
        );
    }

    [Fact]
    public void After_a_start_nothing_lies_in_the_future()
    {
        // Of the 1100 seconds one period of 600 is paid out as a point, and the remaining 500
        // still count after the start.
        ActionPoint energy = After(2, 600, 1100);
        energy.StartRecharge();
        Assert.Equal((3, 500), (energy.curAP, Waited(energy)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Energy_spent_while_the_clock_was_ahead_comes_back_from_now_on(bool starts)
    {
        // The negative wait puts the checkpoint a day ahead of the clock. The refill must then
        // begin anew with a whole period of 300 seconds, instead of waiting out that day.
        ActionPoint energy = After(2, 300, -86400);
        if (starts)
        {
            energy.StartRecharge();
        }

        Assert.False(energy.UpdateRecharge());
        Assert.Equal("05 : 00", energy.GetWaitingRefillTime());
        run.Pass(301f);
        Assert.Equal((true, 3), (energy.UpdateRecharge(), energy.curAP));
    }

    [Fact]
    public void The_first_point_spent_from_full_starts_the_clock()
    {
        // The 5000 seconds spent at full energy must not count. The first point spent starts the
        // clock, the four spent 100 seconds later leave it running, and the last call finds
        // nothing left and returns false.
        ActionPoint energy = After(5, 300, 5000);
        Assert.True(energy.DecreaseAP(1));
        run.Pass(100f);
        Assert.True(energy.DecreaseAP(4));
        Assert.False(energy.DecreaseAP(1));
        Assert.Equal((0, 100), (energy.curAP, Waited(energy)));

        energy.IncreaseAPForceMax(9);
        Assert.False(energy.IsFull());
        energy.IncreaseAP(0);
        Assert.Equal((5, true), (energy.curAP, energy.IsFull()));
    }

    [Fact]
    public void A_higher_maximum_is_saved_at_once()
    {
        int most = run.Game.GetObjAP(0).maxAP;
        run.Game.IncreaseMaxRangeAP(2);
        // A negative change has to be ignored: after the reload the maximum is still two above the
        // start, though no save is asked for here.
        run.Game.IncreaseMaxRangeAP(-9);
        run.Game.LoadGameLocal();
        Assert.Equal(most + 2, run.Game.GetObjAP(0).maxAP);
    }

    [Fact]
    public void It_is_told_when_all_will_be_back()
    {
        var notices = new Notifications();
        run.Game.notificationManager.Service = notices;
        // Three points are missing at 480 seconds each, and 100 seconds have passed, so the notice
        // is due in 1440 - 100 = 1340 seconds. The old notice is cancelled first, and a full
        // energy gets no new one.
        After(2, 480, 100).UpdateLocalNotification();
        After(5, 480, 100).UpdateLocalNotification();
        new ActionPoint((int)ActionPointType.PVP, 5, 5, 480).UpdateLocalNotificationForRemoteAP();
        Assert.Equal(["no FULL_AP", "FULL_AP 1340", "no FULL_AP", "no FULL_AP_PVP"], notices);
    }

    private static ActionPoint After(int points, int period, int waited)
    {
        var energy = new ActionPoint(0, points, 5, period);
        energy.SetLastCheckPointRefillAP(energy.baseTimer - waited * ActionPoint.TIME_UNIT);
        return energy;
    }

    /// <summary>
    /// Turns the distance from the checkpoint back into whole seconds; it is the reverse of what
    /// After sets.
    /// </summary>
    private static int Waited(ActionPoint energy) =>
        (int)((energy.baseTimer - energy.checkpointLastRecharge) / ActionPoint.TIME_UNIT);

    /// <summary>
    /// Records the calls as text in their order, so one comparison covers both the cancelling and
    /// the planning. The delay comes in thousandths and is noted in seconds.
    /// </summary>
    private sealed class Notifications : List<string>, INotifications
    {
        public void CreateNotificationChannel(string channelId, string channelName) { }

        public void ShowNotification(NotificationID id, Notification notification, long triggerIn) =>
            Add($"{id} {triggerIn / 1000}");

        public void Cancel(NotificationID id) => Add($"no {id}");
    }
}
