/*
 * Drives the game's reminders and push messages through a profile without a map. Each test plans
 * reminders, lets run.Pass move the game on, and reads mapIntervals, which holds a due time per
 * reminder id, and notification for the text. The last test delivers messages to the push service
 * and reads what the controller took over.
 */
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Services;
using SableFen.Game.Tests.PlayerData;
using static SableFen.Game.Services.NotificationID;

namespace SableFen.Game.Tests.Services;

public sealed class ReminderTests : IDisposable
{
    private readonly ProfileFixture run = new();

    private LocalNotificationManager Reminders => run.Game.notificationManager;

    public void Dispose() => run.Dispose();

    [Fact]
    public void A_reminder_is_withdrawn_shortly_before_its_time_but_for_PvP()
    {
        run.Game.IncreaseFullAP();
        run.Pass(1f);
        Reminders.PushNotificationFullPVPAP(1);
        Reminders.PushNotificationFullWorldOpsAP(500);
        // The World Ops reminder is gone at the first check below: with 59 seconds it is too near
        // to keep, and the earlier request for 500 does not survive either.
        Reminders.PushNotificationFullWorldOpsAP(59);
        Reminders.PushNotificationDailyMission(70);
        Reminders.PushNotificationFullAP(8);
        Assert.Contains(Reminders.notification!.ContentText, Enumerable.Range(5637, 3).Select(id => VUtil.GetString(id)));

        run.Pass(2f);
        // Daily mission, due in 70 seconds, is still planned with about 66 left and gone with 58;
        // full AP, due in 8, goes between 6 and 4 left. PvP stays although its one second is long
        // over.
        Assert.Equal([FULL_AP, DAILY_MISSION, FULL_AP_PVP], Reminders.mapIntervals.Keys.Order());
        run.Pass(2f);
        Assert.Equal([DAILY_MISSION, FULL_AP_PVP], Reminders.mapIntervals.Keys.Order());
        run.Pass(8f);
        Assert.Equal([FULL_AP_PVP], Reminders.mapIntervals.Keys);
    }

    [Fact]
    public void Deliveries_are_announced_one_after_the_other_and_near_ones_not_at_all()
    {
        DateTime start = Clock.Now;
        run.Game.userData.upgradeDeliveryTime[1] = Enum.GetValues<GunPartType>()
            .Zip([15, 24, 100])
            .ToDictionary(part => part.First, part => Clock.UtcNow.AddSeconds(part.Second).Ticks);
        Reminders.PushNotificationUpgradeGunCompleted(15, false);
        Reminders.PushNotificationUpgradeGunCompleted(100, false);
        Assert.Equal(15, Due());
        // With 7 seconds gone, the deliveries at 15 and 24 are 8 and 17 seconds away. Both are
        // passed over, and the one at 100 is next.
        run.Pass(7f);
        Assert.InRange(Due(), 99, 100);
        Reminders.PushNotificationUpgradeGunCompleted(30, true);
        Assert.Equal(Clock.Now.AddSeconds(30), Reminders.mapIntervals[UPGRADE_GUN_COMPLETED]);

        double Due() => (Reminders.mapIntervals[UPGRADE_GUN_COMPLETED] - start).TotalSeconds;
    }

    [Fact]
    public void Just_after_noon_the_daily_reminder_is_for_tomorrow()
    {
        Assert.Equal(60_000, LocalNotificationManager.getMillisecondsFromNowTo(12, 1, 0, false));
        run.Pass(1f);
        Reminders.InitDailyNotifications();
        // Noon has just passed, so the next one is 24 + 12 = 36 hours after today's midnight.
        Assert.Equal(Clock.Now.Date.AddHours(36), Reminders.mapIntervals[DAILY_REWARDS], TimeSpan.FromMilliseconds(1));
        Assert.Equal(
            (NotificationStyle.BIG_TEXT, VUtil.GetString(10276)),
            (Reminders.notification!.Style, Reminders.notification.ContentText)
        );
    }

    [Fact]
    public void Push_messages_are_heard_while_the_game_is_in_front()
    {
        FirebaseMessageController messages = run.Game.firebaseMsgController;
        var service = (LocalPushMessages)messages.Service;
        run.Pass(1f);
        // The value of bonus_title lands in bonusRawData and that of title in bonusTitle; the
        // piece without an equals sign does no harm.
        service.Deliver("bonus_title=both;title=later;torn");
        run.Pass(1f);
        run.Game.OnApplicationPause(true);
        service.Deliver("bonus=missed");
        run.Pass(1f);
        Assert.Equal(("both", "later"), (messages.bonusRawData, messages.bonusTitle));

        run.Game.OnApplicationPause(false);
        service.Deliver("bonus=back");
        run.Pass(1f);
        Assert.Equal("back", messages.bonusRawData);
    }
}
