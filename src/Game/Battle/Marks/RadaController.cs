/*
 * Ties the radar to its overlay and passes on its nullable Part.
 */
using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Marks;

public sealed class RadaController() : OverlayController<Rada>("Rada")
{
    public Rada? rada => Part;
}
