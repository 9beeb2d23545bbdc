/*
 * Looks the bank screen up by its type at each access.
 */
using SableFen.Game.Bank;

namespace SableFen.Game.Ui;

public sealed partial class GuiManager
{
    public GuiPayment guiPayment => Get<GuiPayment>();
}
