using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Marks;

public sealed class RadaController : GuiController<Rada>
{
    public Rada? rada => Part;
}
