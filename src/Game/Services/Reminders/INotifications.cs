namespace SableFen.Game.Services;

/// <summary>The platform's notifications, which show while the game is closed.</summary>
public interface INotifications
{
    void CreateNotificationChannel(string channelId, string channelName);

    /// <param name="triggerIn">Milliseconds from now.</param>
    void ShowNotification(NotificationID id, Notification notification, long triggerIn);

    void Cancel(NotificationID id);
}
