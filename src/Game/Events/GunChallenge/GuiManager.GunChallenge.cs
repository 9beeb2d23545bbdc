/*
 * Gives the manager named access to the gun challenge's two controllers, each looked up by type on
 * every read.
 */
using SableFen.Game.Events.GunChallenge;

namespace SableFen.Game.Ui;

public sealed partial class GuiManager
{
    public GuiChallengeEventController guiChallengeEventController => Controller<GuiChallengeEventController>();

    public GuiChallengePopupEventController guiChallengePopupEventController => Controller<GuiChallengePopupEventController>();
}
