/*
 * Levels of zombie model quality; the developers' panel offers all but None.
 */
namespace SableFen.Game.Developer;

public enum ZombieQuality
{
    None,
    High,
    Mid,
    Low,
}
