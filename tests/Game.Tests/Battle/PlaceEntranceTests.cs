/*
 * Sends one zombie through a window and then one down a lane, and checks that each comes up to the
 * player. Send spawns a zombie and starts it at a numbered spawn point, and IsThere tells when it
 * has arrived. The steps build on each other: the pane must break before the first arrival counts,
 * and the first zombie is removed before the second one sets out.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Kinds;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Tests.Battle;

/// <summary>Zombies and what stands in their way, in the places themselves.</summary>
public sealed class PlaceEntranceTests : BattleFixture
{
    [Theory]
    [InlineData(6, false)]
    [InlineData(3)]
    [InlineData(2)]
    public void A_pane_breaks_a_fence_falls_and_zombies_reach_the_player(int scene, bool hasFence = true)
    {
        Scenes.Load(scene);
        Run.Current.Step();
        ObstacleFence? fence = Find.One<ObstacleFence>();
        Assert.Equal(hasFence, fence != null);
        // The pane must be the one that spawn area 4 leads through; here that is the window
        // nearest to the origin.
        ObjWindow pane = Find.All<ObjWindow>().MinBy(window => Vector3.Distance(window.Object.Position, Vector3.Zero))!;
        ZombieWalk byWindow = Send(4);
        Assert.True(Run.Current.StepUntil(() => !pane.Object.Active && pane.Obj is { Active: false }, 6f), "The pane is whole.");
        Assert.True(Run.Current.StepUntil(() => IsThere(byWindow), 30f), $"It stays at {byWindow.Object.Position}.");
        byWindow.Despawn(true);

        ZombieWalk byLane = Send(1);
        if (fence != null)
        {
            // Being held comes first: a fence that falls without ever having byLane in its list
            // fails here.
            Assert.True(Run.Current.StepUntil(() => fence.zombiestucklist.Contains(byLane), 20f), "Nothing held it.");
            Assert.True(Run.Current.StepUntil(() => fence.State == ObstacleBase.ObstacleState.Down, 20f), "The fence stands.");
        }

        Assert.True(Run.Current.StepUntil(() => IsThere(byLane), 30f), $"It stays at {byLane.Object.Position}.");
    }

    private static bool IsThere(ZombieWalk zombie) =>
        Vector3.Distance(zombie.Object.Position, TargetPositionZombie.instance.position) < 2.2f;

    private static ZombieWalk Send(int area)
    {
        SceneObject from = Gameplay.instance.zombieSpawnPoints[area];
        ZombiePlacement placement = from.Get<ZombiePlacement>()!;
        // It is spawned a thousand metres off on each axis, and StartAction then gets the real
        // entry, with the way of appearing and the turn that the placement there prescribes.
        var zombie = System
            .zombilePool.SpawnZombieType(ZombieModel.Homeless, 1010, new Vector3(1000f), needInit: true, biasHealth: 1f)!
            .Get<ZombieWalk>()!;
        zombie.SetOriginalSpeed(1.4f);
        zombie.SetAction("0");
        zombie.StartAction(placement.appearanceType, from.Position, placement.zombieRotate);
        return zombie;
    }
}
