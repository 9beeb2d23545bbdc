/*
 * Gives the rest of the game typed access to the screens and popups of live events. The screens
 * come from Get and the popups' controllers from Controller. These properties store nothing
 * themselves: a read asks the manager again, so callers need not keep a reference of their own.
 */
using SableFen.Game.Events.Crates;
using SableFen.Game.Events.Exchange;
using SableFen.Game.Events.LoginReward;
using SableFen.Game.Events.Milestones;
using SableFen.Game.Events.Notices;

namespace SableFen.Game.Ui;

/// <summary>The screens of live events other than the battle pass, and what announces events.</summary>
public sealed partial class GuiManager
{
    public HalloweenEvent halloweenEvent => Get<HalloweenEvent>();

    public OpenBoxScreen openBoxScreen => Get<OpenBoxScreen>();

    public StPatrickEvent stpatrickEvent => Get<StPatrickEvent>();

    public EventController eventController => Get<EventController>();

    public EventNotyPopupController eventPopupController => Controller<EventNotyPopupController>();

    public EventNotyPopupController_Obsolete eventPopupController_Obsolete => Controller<EventNotyPopupController_Obsolete>();

    public DialogLoginRewardController dialogLoginRewardController => Controller<DialogLoginRewardController>();
}
