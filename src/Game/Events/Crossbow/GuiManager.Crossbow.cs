/*
 * Looks up the crossbow event's screen afresh at each read.
 */
using SableFen.Game.Events.Crossbow;

namespace SableFen.Game.Ui;

/// <summary>The crossbow mini events.</summary>
public sealed partial class GuiManager
{
    public EventGunTrial eventGunTrial => Get<EventGunTrial>();
}
