using SableFen.Game.Ui;

namespace SableFen.Game.Offers;

public sealed class GuiRecommendPackController : GuiController<GuiRecommendPackEvent>
{
    public override void Show(params object[] parameters) => Part?.Show();
}
