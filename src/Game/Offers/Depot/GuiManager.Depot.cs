/*
 * Looks up the depot's controller by its type on each read.
 */
using SableFen.Game.Offers;

namespace SableFen.Game.Ui;

public sealed partial class GuiManager
{
    public TimingGiftController timingGiftController => Controller<TimingGiftController>();
}
