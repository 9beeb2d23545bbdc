/*
 * Offers the part of the "Combo" overlay, which may be null.
 */
using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Marks;

public sealed class ComboController() : OverlayController<Combo>("Combo")
{
    public Combo? combo => Part;
}
