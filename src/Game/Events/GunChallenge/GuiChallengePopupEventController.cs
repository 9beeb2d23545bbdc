/*
 * Opens the popup through Part, ignoring the parameters; a null Part is skipped.
 */
using SableFen.Game.Ui;

namespace SableFen.Game.Events.GunChallenge;

public sealed class GuiChallengePopupEventController : GuiController<GuiChallengePopupEvent>
{
    protected override void Show(params object[] parameters) => Part?.Show();
}
