/*
 * Gives other code typed access to the sync screen's controller.
 */
using SableFen.Game.Net;

namespace SableFen.Game.Ui;

public sealed partial class GuiManager
{
    public SyncDataController guiSyncDataController => Controller<SyncDataController>();
}
