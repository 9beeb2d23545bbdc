/*
 * Gives meaning to the int in ConfigZombieBehaviorRecord.Behavior, whose 0 is None.
 */
namespace SableFen.Game.Config;

public enum ZombieBehavior
{
    None,
    Stand,
    Move,
    Attack,
    Teleport,
}
