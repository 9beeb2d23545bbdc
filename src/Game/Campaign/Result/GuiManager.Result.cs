/*
 * Gives access to the result's controller and its video offer; without an existing offer card, the
 * open check is false.
 */
using SableFen.Game.Campaign.Result;

namespace SableFen.Game.Ui;

public sealed partial class GuiManager
{
    /// <summary>The result of a battle.</summary>
    public UIResultControl uiResultControl => Controller<UIResultControl>();

    public ExtraRewardUI extraRewardUI => Get<ExtraRewardUI>();

    public bool IsExtraRewardUIActiveSelf => Existing<ExtraRewardUI>() is { IsOpen: true };
}
