/*
 * Reaches the loadout page through Get on each read, keeping no reference.
 */
using SableFen.Game.Arsenal.Loadout;

namespace SableFen.Game.Ui;

public sealed partial class GuiManager
{
    public BattleEquip battleEquip => Get<BattleEquip>();
}
