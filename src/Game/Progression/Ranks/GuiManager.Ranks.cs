using SableFen.Game.Progression.Ranks;

namespace SableFen.Game.Ui;

public sealed partial class GuiManager
{
    /// <summary>The player's new rank.</summary>
    public UnlockItemUI unlockItemUI => Get<UnlockItemUI>();
}
