/*
 * Passes a request to show on to the challenge screen, if there is one.
 */
using SableFen.Game.Ui;

namespace SableFen.Game.Events.GunChallenge;

public sealed class GuiChallengeEventController : GuiController<GuiChallengeEvent>
{
    protected override void Show(params object[] parameters) => Part?.Show();
}
