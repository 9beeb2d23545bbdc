using SableFen.Game.Ui;

namespace SableFen.Game.Events.LoginReward;

/// <summary>The dialog outlasts the map's loading.</summary>
public sealed class DialogLoginRewardController : GuiController<DialogLoginReward>
{
    public DialogLoginRewardController()
    {
        autoDeactiveOnLoadMap = false;
    }
}
