/*
 * Plays attacks from entrance to first blow, with zombies that walk, leap, crawl or break a
 * barrier on their way to the player at the origin. Each test builds its own ZombieArena and sends
 * zombies into it. StepUntil then moves the simulation on until a condition holds or the time is
 * up, and its result says which. Some conditions also assert, so that a rule is checked at each
 * step and not just at the end.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Kinds;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Tests.Zombies;

public sealed class CrowdTests
{
    /// <summary>
    /// Taken in turn by the thirty zombies, so a new entrance is tried without a change here, as
    /// long as there are no more than thirty.
    /// </summary>
    private static readonly AppearanceType[] appearances = Enum.GetValues<AppearanceType>();

    /// <summary>They come from all sides, by every kind of entrance, and find round two long walls.</summary>
    [Fact]
    public void Thirty_use_every_entrance_and_reach_the_player()
    {
        // Centre and size of each wall: one 12 m wide across the way at Z 5, one 10 m long at X
        // -6. IsInWall below repeats these numbers and has to change with them.
        using var field = new ZombieArena((new(0f, 1f, 5f), new(12f, 2f, 0.4f)), (new(-6f, 1f, -5f), new(0.4f, 2f, 10f)));
        var crowd = new List<ZombieWalk>();
        var struck = new HashSet<ZombieWalk>();
        for (int i = 0; i < 30; i++)
        {
            // Thirty steps of 12 degrees close the circle, at 12, 14 or 16 m. Number 4 comes from
            // 48 degrees and 14 m.
            Vector3 from = Vector3.Transform(Vector3.UnitZ * (12f + i % 3 * 2f), Angles.ToRotation(0f, i * 12f));
            // Fives go before threes, so number 15 is a policeman. That makes 6 policemen, 8
            // machinists and 16 homeless.
            ZombieModel model =
                i % 5 == 0 ? ZombieModel.Policeman
                : i % 3 == 0 ? ZombieModel.Machinist
                : ZombieModel.Homeless;
            crowd.Add(
                field.Send(
                    from,
                    appearances[i % appearances.Length],
                    i % 4 == 0 ? ZombieArena.Runner : ZombieArena.Drifter,
                    model
                )
            );
        }

        bool came = field.Run.StepUntil(
            () =>
            {
                // A set, so that one who strikes again and again counts once: nine different ones
                // must get through.
                struck.UnionWith(crowd.Where(zombie => zombie.stateManager?.currentState == ZombieState.Attack));
                // Checked while they walk, since an entrance may lead through a wall. Asking
                // isStartedAction first keeps the state manager from being read before the zombie
                // has begun.
                foreach (
                    ZombieWalk zombie in crowd.Where(zombie =>
                        zombie.isStartedAction && zombie.stateManager!.currentState == ZombieState.Move
                    )
                )
                {
                    Assert.False(IsInWall(zombie.Object.Position), $"{zombie.Object.Position} is inside a wall");
                }

                return struck.Count >= 9;
            },
            60f
        );
        Assert.True(
            came,
            $"{struck.Count} struck\n"
                + string.Join(
                    "\n",
                    crowd.Select(zombie =>
                        $"{zombie.zombieAppType} {zombie.livingState} {zombie.stateManager?.currentState} at {zombie.Object.Position}"
                    )
                )
        );

        // The first ring strikes again and again; the others wait behind it and do not stand in each other.
        field.Run.StepFor(5f);
        // The player is at the origin, so the length is the distance to him. They started at 12 m
        // or more, and one who is stuck at his entrance or behind a wall fails here.
        Assert.All(crowd, zombie =>
            Assert.True(
                zombie.Object.Position.Length() < 6f,
                $"{zombie.zombieAppType} hangs at {zombie.Object.Position}: {zombie.stateManager!.currentState}"
            )
        );
        // The walls are 0.2 m deep on either side of their middle, but 0.15 is tested, so that 5
        // cm of overlap at a face is forgiven.
        static bool IsInWall(Vector3 at) =>
            (MathF.Abs(at.X) < 6f && MathF.Abs(at.Z - 5f) < 0.15f) || (MathF.Abs(at.X + 6f) < 0.15f && MathF.Abs(at.Z + 5f) < 5f);
    }

    /// <summary>
    /// The first life ends as a crawler with a leg blown off, the worst state to hand on.
    /// Assert.Same matters: with a fresh object from the pool the rest would pass without proving
    /// anything.
    /// </summary>
    [Fact]
    public void A_new_life_begins_clean()
    {
        using var field = new ZombieArena();
        ZombieWalk first = field.Send(new(0f, 0f, 8f), AppearanceType.Jump_Window_1);
        field.Run.StepFor(4f);
        first.stateManager!.BeHit(ZombiePart.LeftLegBelow, AnimSkill.None, isExplode: true);
        Assert.True(field.Run.StepUntil(() => first.stateManager is ZombieCrawlStateManager, 3f));
        first.Despawn(true);
        field.Run.Step();
        ZombieWalk second = field.Send(new(3f, 0f, 9f));
        Assert.Same(first, second);
        Assert.True(field.Run.StepUntil(() => second.stateManager?.currentState == ZombieState.Move, 3f));
        Assert.IsType<ZombieWalkStateManager>(second.stateManager);
        Assert.True(field.Run.StepUntil(() => second.stateManager.currentState == ZombieState.Attack, 30f));
    }

    /// <summary>The body never jumps: not while it appears, not at the end of a leap, not on its way.</summary>
    [Theory]
    [InlineData(WayPointAction.JumNow)]
    [InlineData(WayPointAction.StepUpFence)]
    [InlineData(WayPointAction.StepUp)]
    [InlineData(WayPointAction.None)]
    public void Leaps_at_its_waypoint_and_walks_on(WayPointAction leap)
    {
        using var field = new ZombieArena();
        ZombieWalk zombie = field.Spawn();
        // The way point is 2 m to the side of where the zombie starts, so he must walk to it
        // instead of meeting it by chance. He gets it before StartAction, to have it when he sets
        // out.
        var point = new SceneObject("Way point") { LocalPosition = new(0f, 0f, 9f), LocalAngles = new(0f, 180f, 0f) };
        point.Add<ZombieWayPoint>(appearance => appearance.ActionType = leap);
        zombie.SetWayPoint(point);
        zombie.StartAction(AppearanceType.Normal, new(2f, 0f, 12f), 180f);
        // Without a leap this runs the full 10 s before it gives false. The head is measured from
        // here on, through the leap and the walk after it.
        bool leapt = field.Run.StepUntil(() => zombie.stateManager?.currentState == ZombieState.StepUpFenceAndJump, 10f);
        Assert.Equal(leap != WayPointAction.None, leapt);
        Bone head = zombie.Object.Get<Armature>()!["Bip001 Head"];
        Vector3 last = head.Position;
        Assert.True(
            field.Run.StepUntil(
                () =>
                {
                    Vector3 moved = head.Position - last;
                    last = head.Position;
                    Assert.True(moved.Length() < 0.35f, $"the head jumps by {moved} in {zombie.animManager!.CurrentStateName}");
                    return zombie.stateManager!.currentState == ZombieState.Attack;
                },
                30f
            ),
            $"{zombie.stateManager!.currentState} at {zombie.Object.Position}"
        );
        // Whoever has passed his way point must let go of it, or he would still be bound to it
        // instead of to the player.
        Assert.Null(zombie.GetCurWayPoint());
    }

    [Fact]
    public void A_barrier_holds_it_until_its_blows_bring_it_down()
    {
        using var field = new ZombieArena();
        // At 30 m it is too wide to be worth going round, and it stands between the zombie at Z 9
        // and the player.
        var fence = new SceneObject("Fence")
        {
            LocalPosition = new(0f, 0.5f, 6f),
            Tag = ObstacleBase.FenceTag,
            Layer = 11,
        };
        fence.Add<BoxCollider>(box => box.Size = new(30f, 1f, 0.2f));
        TestFence barrier = fence.Add<TestFence>(added => added.HP = 20);
        ZombieWalk zombie = field.Send(new(0f, 0f, 9f));
        Assert.True(field.Run.StepUntil(() => zombie.curObs == barrier, 10f));
        Assert.True(field.Run.StepUntil(() => barrier.HP < 20, 5f));
        // The first blow has landed and he is still on the far side, so he has not slipped through
        // while striking.
        Assert.True(zombie.Object.Position.Z > 6f);
        Assert.True(field.Run.StepUntil(() => barrier.State == ObstacleBase.ObstacleState.Down, 20f));
        // The test itself takes the fallen fence out of the way, collider included, so that the
        // zombie can walk on.
        fence.Active = false;
        Assert.True(
            field.Run.StepUntil(
                () => zombie.Object.Position.Length() < 2f && zombie.stateManager!.currentState == ZombieState.Attack,
                20f
            ),
            $"{zombie.stateManager!.currentState} at {zombie.Object.Position}"
        );
    }

    /// <summary>
    /// Adds nothing, so that the behaviour of ObstacleBase itself is tested.
    /// </summary>
    private sealed class TestFence : ObstacleBase;
}
