using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Gifts;

namespace SableFen.Game.Ui;

/// <summary>Screens of the course of a battle. Each battle has new ones.</summary>
public sealed partial class GuiManager
{
    public ReviveUIController reviveUIController => Controller<ReviveUIController>();

    public GuiWaveCompletedController WaveCompletedController => Controller<GuiWaveCompletedController>();

    public GiftController giftController => Controller<GiftController>();
}
