/*
 * Zombie step endings, kept in ConfigZombieBehaviorRecord.EndAction as plain ints, so reordering
 * changes what table rows mean.
 */
namespace SableFen.Game.Config;

public enum EndAction
{
    None,
    Escape,
    Disappear,
}
