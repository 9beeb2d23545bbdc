namespace SableFen.Game.Services;

/// <summary>The local notifications that the game schedules, by their ids.</summary>
public enum LocalNotification
{
    FULL_AP = 1,
    FULL_AP_WORLDOPS = 2,
    UPGRADE_GUN = 3,
    DAILY_MISSION = 4,
    FULL_AP_PVP = 8,
}

/// <summary>The platform's notifications, which show while the game is closed.</summary>
public interface INotifications
{
    /// <summary>Replaces a pending one with the same id.</summary>
    void Schedule(LocalNotification id, int seconds);

    void Cancel(LocalNotification id);
}

/// <summary>The desktop shows none.</summary>
public sealed class NoNotifications : INotifications
{
    public void Schedule(LocalNotification id, int seconds) { }

    public void Cancel(LocalNotification id) { }
}
