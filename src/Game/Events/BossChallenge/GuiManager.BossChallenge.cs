/*
 * Gives typed access to the boss challenge screen through Get.
 */
using SableFen.Game.Events.BossChallenge;

namespace SableFen.Game.Ui;

public sealed partial class GuiManager
{
    public FrankensteinEvent frankensteinEvent => Get<FrankensteinEvent>();
}
