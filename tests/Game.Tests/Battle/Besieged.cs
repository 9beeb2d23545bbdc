using System.Numerics;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Kinds;

namespace SableFen.Game.Tests.Battle;

/// <summary>The person whom a mission protects, when all who come go for her.</summary>
internal static class Besieged
{
    /// <summary>The script of those who go for her.</summary>
    public const string Attack = "2";

    public static Victim Her => Gameplay.instance.victims!;

    /// <summary>Who has reached her.</summary>
    public static ZombieBase[] Strikers =>
        [
            .. Living.Where(zombie =>
                zombie is { curVictim: not null, stateManager.currentState: ZombieState.Attack or ZombieState.Idle }
                && Vector3.Distance(zombie.Object.Position, Her.Object.Position) < Victim.BlowReach
            ),
        ];

    private static IEnumerable<ZombieBase> Living =>
        VSystem.instance.zombilePool.zombiesSpawned.Where(zombie => zombie.IsRunning && !zombie.isDeadAlready);

    /// <summary>For each frame. Neither she nor the player dies of it.</summary>
    public static void SendAllToHer()
    {
        VSystem.instance.player!.curHP = VSystem.instance.player.maxHP;
        Her.CurHP = Her.TotalHP;
        foreach (ZombieWalk zombie in Living.OfType<ZombieWalk>().Where(zombie => zombie.curBehavior == ZombieBehavior.None))
        {
            zombie.SetAction(Attack);
            zombie.ApplyNextBehavior();
        }
    }
}
