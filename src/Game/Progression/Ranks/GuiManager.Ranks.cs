using SableFen.Game.Progression.Ranks;

namespace SableFen.Game.Ui;

public sealed partial class GuiManager
{
    private UnlockItemUI? _unlockItemUI;

    /// <summary>The player's new rank.</summary>
    public UnlockItemUI unlockItemUI => Screen(ref _unlockItemUI, "Prefab/UI/GuiManager/_UICamera/3UnlockItemUI");
}
