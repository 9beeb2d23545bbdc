/*
 * Tells LeapOn what a leap is for, and so what follows.
 */
namespace SableFen.Game.Zombies.Kinds;

public enum SailorJumpType
{
    JumpOnContainerForThrow = 0,
    JumpToPlayer = 1,
    JumpBack = 2,
}
