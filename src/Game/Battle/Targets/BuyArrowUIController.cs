/*
 * Forwards a show request to BuyArrowUI, which pauses the battle; without a Part nothing happens.
 */
using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Targets;

/// <summary>Opens the offer of another arrow.</summary>
public sealed class BuyArrowUIController : GuiController<BuyArrowUI>
{
    public BuyArrowUIController() => autoDestroyOnLoad = true;

    protected override void Show(params object[] parameters) => Part?.Show();
}
