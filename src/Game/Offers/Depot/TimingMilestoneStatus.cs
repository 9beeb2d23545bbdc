/*
 * Tells how far a milestone has come, which decides its card's look and whether it can be pressed.
 */
namespace SableFen.Game.Offers;

public enum TimingMilestoneStatus
{
    Disable,
    CanClaim,
    Claimed,
}
