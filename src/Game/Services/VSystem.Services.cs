using SableFen.Game.Services;

namespace SableFen.Game.Core;

/// <summary>External services. Each stands behind a small interface, with a null implementation here.</summary>
public sealed partial class VSystem
{
    public AdsController adsController { get; } = new();

    public TrackingManager trackingManager { get; } = new();

    public GuiWatchVideo guiWatchVideo { get; } = new();

    public INotifications notifications { get; set; } = new NoNotifications();
}
