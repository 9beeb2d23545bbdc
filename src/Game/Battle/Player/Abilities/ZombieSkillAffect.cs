using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Player;

/// <summary>A zombie that an ability reaches, and how far it stood from the middle.</summary>
public readonly record struct ZombieSkillAffect(float distance, ZombieBase zombie);
