/*
 * Trigger kinds counted from 1, so an int left at 0 names none of them.
 */
namespace SableFen.Game.Config;

public enum TriggerBehavior
{
    Time = 1,
    Behit,
    ReachTarget,
    HPZombie,
    HPTarget,
    PlayerShot,
}
