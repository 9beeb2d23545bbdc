using SableFen.Game.Core;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Zombies;

/// <summary>What has happened to a zombie, told through the battle to everybody who counts, pays or shows it.</summary>
public sealed record CombatEvent(CombatEventType Type, ZombieBase Zombie)
{
    public ZombiePart Part { get; init; }

    /// <summary>What it died of, as its animations know it and as abilities do.</summary>
    public AnimSkill Skill { get; init; }

    public Skill_Type Ability { get; init; }

    /// <summary>The id of the gun in the player's hands; 0 without one.</summary>
    public int Gun { get; } = VSystem.instance.player?.gun?.gunID ?? 0;

    public bool IsDead { get; } = Zombie.isDead();

    public bool IsHeadKill => Type == CombatEventType.Hit && Part == ZombiePart.Head && IsDead;
}
