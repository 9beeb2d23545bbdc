/*
 * Numbers the mission types from Main at 0, with None at -1.
 */
namespace SableFen.Game.Config;

public enum RegionMissionType
{
    None = -1,
    Main,
    Special,
    Farm,
    Trial,
    WorldOps,
    PvP,
}
