using System.Globalization;
using SableFen.Engine;
using SableFen.Game.Core;
using static SableFen.Game.Services.NotificationID;

namespace SableFen.Game.Services;

/// <summary>Schedules reminders for a player who is away, and withdraws those that would reach one who is playing.</summary>
public sealed class LocalNotificationManager : Component
{
    /// <summary>Local time of day, text id, and two intervals that nothing uses.</summary>
    public const string NOTIFY_RECALLDAILY_INFOS = "12:00:00;10276;86400;259100";

    private const string GameName = "Sable Fen";
    private const int TextWorldOps = 10274;
    private const int TextUpgrade = 10275;
    private const int TextDailyMission = 10277;
    private const int TextPvP = 10623;

    /// <summary>A delivery within so many seconds gets no reminder of its own after the one before it.</summary>
    private const int NearDelivery = 20;

    private static readonly int[] idListCallFullAP = [5637, 5638, 5639];

    /// <summary>How many seconds before its time a reminder is withdrawn. The one for PvP energy never is.</summary>
    private static readonly (NotificationID Id, int Seconds)[] graces =
    [
        (FULL_AP, 5),
        (FULL_AP_WORLDOPS, 60),
        (UPGRADE_GUN_COMPLETED, 10),
        (DAILY_MISSION, 60),
        (DAILY_REWARDS, 60),
    ];

    private readonly Dictionary<NotificationID, DateTime> pending = [];

    // Its own generator: choosing a wording must not shift the battle's random numbers.
    private readonly Random myRandInst = new();

    public INotifications Service { get; set; } = new NotificationManager();

    public Texture? LargeIcon { get; set; }

    public Texture? BigPicture { get; set; }

    /// <summary>The one built last.</summary>
    public Notification? notification { get; private set; }

    /// <summary>The local time at which each pending reminder fires.</summary>
    public IReadOnlyDictionary<NotificationID, DateTime> mapIntervals => pending;

    /// <summary>Until that local time of day: today's, or tomorrow's when today's is past or not wanted.</summary>
    public static long getMillisecondsFromNowTo(int hour, int minute, int second, bool isTomorrow)
    {
        DateTime now = Clock.Now;
        DateTime moment = now.Date + new TimeSpan(hour, minute, second);
        return (long)((moment < now || isTomorrow ? moment.AddDays(1) : moment) - now).TotalMilliseconds;
    }

    public void PushNotificationFullAP(long secondsToWait) =>
        Remind(FULL_AP, idListCallFullAP[myRandInst.Next(idListCallFullAP.Length)], secondsToWait);

    public void PushNotificationFullWorldOpsAP(long secondsToWait) => Remind(FULL_AP_WORLDOPS, TextWorldOps, secondsToWait);

    public void PushNotificationFullPVPAP(long secondsToWait) => Remind(FULL_AP_PVP, TextPvP, secondsToWait);

    public void PushNotificationDailyMission(long secondsToWait) => Remind(DAILY_MISSION, TextDailyMission, secondsToWait);

    /// <summary>A pending one stays unless forced: each is followed by the next delivery's when its time comes.</summary>
    public void PushNotificationUpgradeGunCompleted(long secondsToWait, bool forceUpdate)
    {
        if (forceUpdate || !pending.ContainsKey(UPGRADE_GUN_COMPLETED))
        {
            Remind(UPGRADE_GUN_COMPLETED, TextUpgrade, secondsToWait);
        }
    }

    public void InitDailyNotifications() => PushNotificationDailyByTime();

    /// <summary>Only builds it: nothing is scheduled.</summary>
    public void PushNotification(NotificationID id, string content, NotificationStyle notificationStyle) =>
        notification = PrepareNotification(notificationStyle, content);

    /// <summary>Only builds it: nothing is scheduled.</summary>
    public void PushNotification(NotificationID id, string content, DateTime triggerAt, NotificationStyle notificationStyle) =>
        PushNotification(id, content, notificationStyle);

    public void CancelFullAPNotifications() => Withdraw(FULL_AP);

    public void CancelFullAPWorldOpsNotifications() => Withdraw(FULL_AP_WORLDOPS);

    public void CancelFullAPPVPNotifications() => Withdraw(FULL_AP_PVP);

    public void CancelGunUpgradeCompletedNotifications() => Withdraw(UPGRADE_GUN_COMPLETED);

    public void CancelDailyMissionNotifications() => Withdraw(DAILY_MISSION);

    public void CancelDailyNotificationByTime() => Withdraw(DAILY_REWARDS);

    /// <summary>On the platform only, and without the PvP energy's.</summary>
    public void CancelAllNotifications() => Array.ForEach(graces, kind => Service.Cancel(kind.Id));

    protected override void Started() => Service.CreateNotificationChannel("sablefen", GameName);

    protected override void FixedStep()
    {
        foreach ((NotificationID id, int grace) in graces)
        {
            if (pending.TryGetValue(id, out DateTime due) && due < Clock.Now.AddSeconds(grace))
            {
                Withdraw(id);
                if (id == UPGRADE_GUN_COMPLETED)
                {
                    CheckToScheduleNextUpgradeCompleted();
                }
            }
        }
    }

    private void CheckToScheduleNextUpgradeCompleted()
    {
        long next = VSystem
            .instance.userData.upgradeDeliveryTime.Values.SelectMany(parts => parts.Values)
            .Select(arrival => (arrival - Countdown.Begin(TimeForm.UtcTicks)) / TimeSpan.TicksPerSecond)
            .Where(seconds => seconds > NearDelivery)
            .DefaultIfEmpty()
            .Min();
        if (next > 0)
        {
            PushNotificationUpgradeGunCompleted(next, false);
        }
    }

    private void PushNotificationDailyByTime()
    {
        int[] rule =
        [
            .. NOTIFY_RECALLDAILY_INFOS.Split(';', ':').Select(number => int.Parse(number, CultureInfo.InvariantCulture)),
        ];
        long wait = getMillisecondsFromNowTo(rule[0], rule[1], rule[2], false);
        PushNotification(DAILY_REWARDS, VUtil.GetString(rule[3]), wait, NotificationStyle.BIG_TEXT);
    }

    /// <summary>The wait is capped, or a time from a tampered profile could lie beyond the calendar.</summary>
    private void Remind(NotificationID id, int text, long seconds) =>
        PushNotification(id, VUtil.GetString(text), Math.Min(seconds, int.MaxValue) * 1000, NotificationStyle.INBOX);

    private void PushNotification(NotificationID id, string content, long triggerIn, NotificationStyle notificationStyle)
    {
        Withdraw(id);
        notification = PrepareNotification(notificationStyle, content);
        Service.ShowNotification(id, notification, triggerIn);
        pending[id] = Clock.Now.AddMilliseconds(triggerIn);
    }

    private Notification PrepareNotification(NotificationStyle style, string content) =>
        new("app_icon", GameName, content, style)
        {
            LargeIcon = LargeIcon,
            BigPicture = style == NotificationStyle.BIG_PICTURE ? BigPicture : null,
            ContentInfo = "The Sable Fen team",
            HasSound = true,
            Vibrate = [200, 100, 100, 200, 200, 100],
            Lights = (0, 500, 500),
        };

    private void Withdraw(NotificationID id)
    {
        Service.Cancel(id);
        pending.Remove(id);
    }
}
