/*
 * Puts a boss into a mission through a one-row table, holds him at one spot and sends five
 * ordinary walkers at him from the far side. They must all come out behind him without any of them
 * having come nearer to his middle than his half width and theirs together. The order counts: the
 * table and the bundles have to be ready before Enter, and the boss must stand still before the
 * walkers are lined up, since their start and their goal are measured from his place.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Tests.Net;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Kinds;

namespace SableFen.Game.Tests.Battle;

/// <summary>Nobody walks through the body of a giant, also of one whom no agent leads.</summary>
public sealed class GiantRoomTests : CampaignBattle
{
    private const int Mission = 1102,
        Gate = 7;

    /// <summary>Half of a walker's width, with his arms.</summary>
    private const float Walker = 0.25f;

    /// <param name="waist">Half of his width at the height of their chests.</param>
    [Theory]
    [InlineData(1190, 1.2f)]
    [InlineData(1210, 0.7f)]
    [InlineData(1270, 1.2f)]
    [InlineData(1090, 0.8f)]
    public void They_go_round_him(int id, float waist)
    {
        // The header is taken from ConfigMission and the values are matched to it by position, so
        // a new column there needs a new value here.
        Write(
            "ConfigMissionRegion_5.13",
            string.Join('\t', new ConfigMission().ColumnNames),
            $"1\t{Mission}\t1\t0\t{id}\t1\t{Gate}\t1\t0\t9\t1\t0\t\t\t10\t0"
        );
        TestBundles.UseZombiePacks();
        Enter(Mission, plays: false);
        Assert.True(Run.Current.StepUntil(() => System.boss is ZombieBoss { IsRunning: true }, 30f));
        // The player must outlive the whole approach, or the battle could end before the walkers
        // are past.
        System.player!.maxHP = System.player.curHP = 100000;
        var boss = (ZombieBoss)System.boss!;
        Run.Current.StepFor(4f);
        if (boss is ZombieTroll)
        {
            Assert.True(Run.Current.StepUntil(() => boss.State == ZombieState.Attack, 60f)); // He stands on his route only.
        }
        else
        {
            // The body and the explorer each hold a position, so both are moved together.
            boss.Object.Position = boss.explorer!.Position = new Vector3(0f, 0f, 7f);
        }

        // Nearly zero keeps him where he is, so the height on the Z axis read next stays true for
        // the whole walk.
        boss.SetMoveSpeedFactor(0.0001f);
        float there = boss.Object.Position.Z;
        ZombieBase[] walkers =
        [
            .. Enumerable
                .Range(0, 5)
                .Select(i =>
                {
                    // Spawned far off, then set in a slanting row by StartAction: X from -0.8 to
                    // 0.8, Z from 5 to 9 m before him. The middle one heads straight for his
                    // centre.
                    ZombieBase walker = System
                        .zombilePool.SpawnZombieType(ZombieModel.Homeless, 1010, new Vector3(1000f), true, 1f)!
                        .Get<ZombieBase>()!;
                    walker.SetOriginalSpeed(1.6f);
                    walker.SetAction("0");
                    walker.StartAction(AppearanceType.Normal, new Vector3(0.4f * (i - 2), 0f, there + 5f + i), 180f);
                    return walker;
                }),
        ];
        float nearest = 100f;
        // The result is not asserted here. If time runs out, the last check fails and names the
        // place where a walker is stuck.
        Run.Current.StepUntil(
            () =>
            {
                nearest = MathF.Min(
                    nearest,
                    walkers.Min(walker => Vector3.Distance(walker.Object.Position, boss.Object.Position))
                );
                return Array.TrueForAll(walkers, walker => walker.Object.Position.Z < there - 1f);
            },
            25f
        );
        // With a waist of 1.2 the nearest centre must stay beyond 1.45 m, with 0.7 beyond 0.95 m.
        Assert.True(nearest > waist + Walker, $"One came to {nearest} m of his middle.");
        Assert.All(walkers, walker =>
            Assert.True(walker.Object.Position.Z < there - 1f, $"One is held up at {walker.Object.Position}.")
        );
    }
}
