using SableFen.Game.Services;

namespace SableFen.Game.Core;

/// <summary>Services from outside the game. Each stands behind a small interface, and here nobody is behind it.</summary>
public sealed partial class VSystem
{
    public AdsController adsController { get; } = new();

    public TrackingManager trackingManager { get; } = new();

    public GuiWatchVideo guiWatchVideo { get; } = new();

    public INotifications notifications { get; set; } = new NoNotifications();
}
