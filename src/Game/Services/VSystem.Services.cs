using SableFen.Game.Services;

namespace SableFen.Game.Core;

/// <summary>External services. Each stands behind a small interface, with a null implementation here.</summary>
public sealed partial class VSystem
{
    public TrackingManager trackingManager { get; } = new();

    public AppsFlyerManager appsflyerManager { get; } = new();

    /// <summary>Empty until the platform has answered, and where it has none.</summary>
    public string advertisingId { get; private set; } = "";

    public LocalNotificationManager notificationManager => field ??= Object.Add<LocalNotificationManager>();

    public FirebaseMessageController firebaseMsgController { get; } = new();

    private void RequestAdvertisingId() =>
        appsflyerManager.Service.RequestAdvertisingId(
            (id, isTracking, error) =>
            {
                advertisingId = id;
                CDebug.Log($"advertisingId {id} {isTracking} {error}");
            }
        );
}
