using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.Net;
using SableFen.Game.Ui;

namespace SableFen.Game.Campaign;

/// <summary>The doors of live events.</summary>
public sealed partial class ControlMap2D
{
    private const int TextEventNotReady = 5302,
        TextNoEvent = 5303;

    /// <summary>Opens the screen of the event that is on.</summary>
    public void OpenHalloweenEvent()
    {
        LazyEventController live = VSystem.instance.lazyEventController;
        if (!ServerConfigManager.instance.isSpecEventValid)
        {
            VSystem.Tell(VUtil.GetString(TextNoEvent));
        }
        else if (!live.isValidEventTimeAndDownloadDone() && !live.isValidBattlePassTimeAndDownloadDone(forced: true))
        {
            VSystem.Tell(VUtil.GetString(TextEventNotReady));
        }
        else if (EventStatics.instance.Form == EventForm.FORM4)
        {
            GuiManager.instance.battlePassEvent.ShowEvent();
        }
    }
}
