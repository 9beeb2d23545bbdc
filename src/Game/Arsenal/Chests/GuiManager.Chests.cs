/*
 * Names the chest and mod screens, each looked up by its type through Get at every read.
 */
using SableFen.Game.Arsenal;

namespace SableFen.Game.Ui;

public sealed partial class GuiManager
{
    public LootBoxShopUI lootBoxShopUI => Get<LootBoxShopUI>();

    public LootBoxOpeningUI lootBoxOpeningUI => Get<LootBoxOpeningUI>();

    public ModInventoryControl modInventoryControl => Get<ModInventoryControl>();

    public ModExchange modExchange => Get<ModExchange>();
}
