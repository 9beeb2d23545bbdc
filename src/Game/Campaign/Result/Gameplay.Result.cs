/*
 * Ties the result screen to the battle: outside PvP it is opened and reported as shown, and
 * AutoPlay leaves through its Close.
 */
using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Flow;

public sealed partial class Gameplay
{
    partial void ShowResult(ref bool shown)
    {
        if (!isPvP())
        {
            shown = true;
            GuiManager.instance.Show(GuiManager.instance.uiResultControl);
        }
    }
}

public sealed partial class AutoPlay
{
    partial void LeaveResult() => GuiManager.instance.uiResultControl.GetControlResult()?.Close();
}
