/*
 * Opens the pack screen if Part exists, ignoring the parameters.
 */
using SableFen.Game.Ui;

namespace SableFen.Game.Offers;

public sealed class GuiRecommendPackController : GuiController<GuiRecommendPackEvent>
{
    protected override void Show(params object[] parameters) => Part?.Show();
}
