using SableFen.Game.Core;
using SableFen.Game.Ui;

namespace SableFen.Game.Campaign;

/// <summary>What the buttons of the map open. A door whose screen does not exist yet is not shown.</summary>
public sealed partial class ControlMap2D
{
    /// <summary>The settings.</summary>
    public void OptionBtnClick()
    {
        if (MayClick)
        {
            GuiManager.instance.Show(GuiManager.instance.optionControllerController);
        }
    }

    public void QuitBtnClick()
    {
        if (MayClick)
        {
            VSystem.instance.AskToExitGame();
        }
    }
}
