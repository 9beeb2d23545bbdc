/*
 * Implements INotifications with empty bodies, and is the default Service of
 * LocalNotificationManager. That class keeps its own table of pending times and needs no result
 * from here, so its scheduling runs the same.
 */
using System.Diagnostics.CodeAnalysis;

namespace SableFen.Game.Services;

/// <summary>The platform's notification facility. It is switched off in this version, so no reminder is ever shown.</summary>
[SuppressMessage("Performance", "CA1822", Justification = "The dormant operations are reached through the instance.")]
public sealed class NotificationManager : INotifications
{
    public void CreateNotificationChannel(string channelId, string channelName) { }

    public void ShowNotification(NotificationID id, Notification notification) { }

    public void ShowNotification(NotificationID id, Notification notification, DateTime triggerAt) { }

    /// <summary>
    /// This overload fulfils INotifications, with triggerIn in milliseconds from now; the other two
    /// are reachable only through the class type.
    /// </summary>
    public void ShowNotification(NotificationID id, Notification notification, long triggerIn) { }

    public void ShowDailyNotification(
        NotificationID id,
        DateTime firstTriggerAt,
        params (int Hour, Notification Notification)[] times
    ) { }

    public void Cancel(NotificationID id) { }

    public void CancelAll() { }

    public void RemoveAllBadger() { }
}
