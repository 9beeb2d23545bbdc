using SableFen.Game.Arsenal.Shop;

namespace SableFen.Game.Ui;

public sealed partial class GuiManager
{
    private ControlShop? _controlShop;

    /// <summary>The weapon shop.</summary>
    public ControlShop controlShop =>
        Screen(ref _controlShop, "Prefab/UI/GuiManager/_UICamera/0BigShop", shop => shop.Object.Active = false);
}
