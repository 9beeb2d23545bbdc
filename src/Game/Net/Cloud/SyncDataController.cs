using SableFen.Game.Ui;

namespace SableFen.Game.Net;

/// <summary>Opens the sync screen.</summary>
public sealed class SyncDataController : GuiController<SyncDataGui>;
