using SableFen.Game.Arsenal.Shop;

namespace SableFen.Game.Ui;

public sealed partial class GuiManager
{
    /// <summary>The weapon shop.</summary>
    public ControlShop controlShop => Get<ControlShop>();
}
