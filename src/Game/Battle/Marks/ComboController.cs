using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Marks;

public sealed class ComboController : GuiController<Combo>
{
    public Combo? combo => Part;
}
