/*
 * Gives access to the settings' screens. Each property asks Get or Controller at every access and
 * keeps nothing itself, while ShowNotice and ShowNotificationSettings open their screens at once.
 */
using SableFen.Game.Settings;

namespace SableFen.Game.Ui;

public sealed partial class GuiManager
{
    /// <summary>The settings, and the menu of a battle.</summary>
    public OptionControllerController optionControllerController => Controller<OptionControllerController>();

    public GuiFeedBack guiFeedback => Get<GuiFeedBack>();

    public GuiFeedBackSniper feedBackSniper => Get<GuiFeedBackSniper>();

    public RemindLoginFB remindLoginFB => Get<RemindLoginFB>();

    public PauseGameUIController pauseGameUIController => Controller<PauseGameUIController>();

    public void ShowNotice() => Get<NoticeControl>().Open();

    public void ShowNotificationSettings() => Get<NotificationGuiEvent>().Open();
}
