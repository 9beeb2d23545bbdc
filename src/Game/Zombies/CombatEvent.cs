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

    /// <summary>A shot by the player's companion. It kills for him, but what asks how he shoots does not count it.</summary>
    public bool IsByDrone { get; } = Zombie.IsShotByDrone;

    /// <summary>The player has hit the head.</summary>
    public bool IsHeadShot => Type == CombatEventType.Hit && Part == ZombiePart.Head && !IsByDrone;

    public bool IsHeadKill => IsHeadShot && IsDead;
}
