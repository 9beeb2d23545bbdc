using SableFen.Game.Config;

namespace SableFen.Game.Seasons.Pvp;

/// <summary>A piece of gear as a fighter wears it.</summary>
public readonly record struct PlayerGearInfo(GearType type, int id, int level);
