/*
 * Adds a shortcut that fetches the WorldOpsUI screen through Get.
 */
using SableFen.Game.Seasons;

namespace SableFen.Game.Ui;

/// <summary>The season modes.</summary>
public sealed partial class GuiManager
{
    public WorldOpsUI worldOps => Get<WorldOpsUI>();
}
