/*
 * Runs zombies through scripts such as "1;2;2", lists of row ids in a table of behaviours. The
 * constructor writes three tables: behaviours, the conditions that end them, and named places on
 * the map. Begin gives a zombie its script, starts it and waits until it acts; the tests then step
 * the arena and watch position and curBehavior. When a script has run out, the zombie goes for the
 * player as usual.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Config;
using SableFen.Game.Net;
using SableFen.Game.Tests.Net;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Kinds;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Tests.Zombies;

/// <summary>Waves can give their zombies a script of behaviours; each lasts until one of its conditions is met.</summary>
public sealed class ScriptTests : IDisposable
{
    private readonly ZombieArena field = new();
    /// <summary>
    /// Holds all the tables written so far, because each new bundle is built from the whole set.
    /// </summary>
    private readonly Dictionary<string, string> files = [];

    public ScriptTests()
    {
        // Behaviour 1 stands, 2 moves and 4 stands at another place. The last column names rows of
        // the conditions table: row 5 ends on condition 2 or 3, whichever is met first. Row 7 and
        // part of row 3 name a place that does not exist.
        Write(
            "ZombieBehavior",
            "Id\tBehavior\tTarget\tParam\tEndAction\tChangeBehaviorTrigger",
            "1\t1\t\t0\t0\t1",
            "2\t2\tEast\t2\t0\t",
            "3\t2\tEast|Nowhere|West|North\t0\t0\t",
            "4\t4\tWest\t0\t0\t",
            "5\t1\t\t0\t0\t2;3",
            "6\t2\tNorth\t2\t2\t",
            "7\t4\tNowhere\t0\t0\t",
            "8\t1\t\t0\t0\t4"
        );
        // In order: two seconds have passed, three hits were taken, health is down to 50 percent,
        // two shots were heard.
        Write("ZombieChangeBehaviorCondition", "Id\tCondition\tParam", "1\t1\t2", "2\t2\t3", "3\t4\t50", "4\t6\t2");
        Write(
            "ZombieTargetPositionOnMap",
            "Id\tName\tPosX\tPosY\tPosZ\tRadius",
            "1\tEast\t8\t0\t8\t1",
            "2\tWest\t-8\t0\t8\t1",
            "3\tNorth\t0\t0\t14\t1"
        );
    }

    public void Dispose() => field.Dispose();

    [Fact]
    public void Reads_the_numbers_and_passes_over_the_rest()
    {
        ZombieWalk zombie = field.Spawn();
        zombie.SetAction("12;x;14");
        Assert.Equal([12, 14], zombie.listActionId);
        zombie.SetAction("0");
        Assert.Empty(zombie.listActionId);
        // There is no row 99, and the only place of row 7 is unknown. Both are used up and passed
        // over in one call, which lands on row 1 and leaves the list empty.
        zombie.SetAction("99;7;1");
        zombie.ApplyNextBehavior();
        Assert.Equal((ZombieBehavior.Stand, 0), (zombie.curBehavior, zombie.listActionId.Count));
    }

    [Fact]
    public void Stands_for_two_seconds_then_goes_east_and_then_for_the_player()
    {
        ZombieWalk zombie = Begin("1;2;2", new(0f, 0f, 12f));
        // Just short of the two seconds of condition 1, so it must not have moved at all.
        field.Run.StepFor(1.8f);
        Assert.Equal(new Vector3(0f, 0f, 12f), zombie.Object.Position);
        Assert.True(
            field.Run.StepUntil(() => Vector3.Distance(zombie.Object.Position, new(8f, 0f, 8f)) < 1.3f, 15f),
            $"{zombie.Object.Position}"
        );
        // The Param of row 2 has become its speed.
        Assert.Equal(2f, zombie.originalSpeed);
        Assert.True(
            field.Run.StepUntil(() => zombie.stateManager!.currentState == ZombieState.Attack, 20f),
            $"{zombie.Object.Position}"
        );
    }

    [Fact]
    public void Goes_round_the_places_that_exist()
    {
        ZombieWalk zombie = Begin("3", new(4f, 0f, 8f));
        // "Nowhere" is left out. East is already the current target and has moved to the end of
        // the queue, which makes the round endless.
        Assert.Equal(["West", "North", "East"], zombie.loopPos);
        Assert.Equal(new Vector3(8f, 0f, 8f), zombie.CurTargetPos);
        Assert.True(field.Run.StepUntil(() => zombie.CurTargetPos.X < 0f, 20f));
        Assert.True(field.Run.StepUntil(() => zombie.Object.Position.X < -6f, 30f), $"{zombie.Object.Position}");
    }

    /// <summary>Neither shares the walkers' way of moving.</summary>
    [Theory]
    [InlineData(ZombieModel.Singer)]
    [InlineData(ZombieModel.CrawlCeiling)]
    public void Choristers_and_rafters_go_round_and_stand_at_each_place_for_five_seconds(ZombieModel model)
    {
        // The slab's middle is at 3.4 m and it is 0.2 m thick, so its underside is at 3.3 m, the
        // height of the route's points. Creatures of the ceiling need a mesh baked for that area.
        var roof = new NavSolids();
        roof.AddFloor(new Vector3(0f, 3.4f, 6f), new Vector3(24f, 0.2f, 20f), Quaternion.Identity);
        Navigation.Use(NavMesh.Bake(roof, new NavSettings { Area = NavAreas.Ceiling }));
        var route = new SceneObject("Route", CrawlRouteManager.instance.Object);
        route.Add<Spline>(spline => spline.Points = [new Vector3(4f, 3.3f, 11f), new Vector3(4f, 3.3f, 9f)]);
        route.Add<VRoute>();
        // Called after the route has been hung under the manager, or the route would not be found.
        CrawlRouteManager.instance.Init();

        ZombieBase zombie = field
            .Game.zombilePool.SpawnZombieType(model, 1000 + 10 * (int)model, new Vector3(1000f), true, 1f)!
            .Get<ZombieBase>()!;
        // Speed, script and route are all set before StartAction, which begins to act on them.
        zombie.SetOriginalSpeed(2f);
        zombie.SetAction("3");
        zombie.SetRoute(0);
        zombie.StartAction(default, new Vector3(4f, 0f, 8f), 180f);
        foreach (Vector3 place in (Vector3[])[new(8f, 0f, 8f), new(-8f, 0f, 8f), new(0f, 0f, 14f)])
        {
            float stands = 0f;
            Assert.True(
                field.Run.StepUntil(
                    () =>
                    {
                        // Height is left out, since a creature on the ceiling is over 3 m above
                        // the place.
                        bool isThere = ((zombie.Object.Position - place) with { Y = 0f }).Length() < 1.3f;
                        stands += isThere ? Clock.Delta : 0f;
                        // True once it has been there and has left again, so stands then holds the
                        // whole stay.
                        return stands > 0f && !isThere;
                    },
                    25f
                ),
                $"{zombie.Object.Position} on the way to {place}, {stands} s there"
            );
            // Five seconds of standing, plus the time it takes to cross the last and first 1.3 m
            // around the place.
            Assert.InRange(stands, 4.9f, 6.5f);
        }
    }

    [Fact]
    public void Stands_elsewhere_at_once_and_on_the_ground()
    {
        // Started in the opposite corner and checked without a further step: it is put at West
        // directly and does not walk. The place has a radius of 1 m, and 0.01 m is added for
        // rounding.
        ZombieWalk zombie = Begin("4;1", new(8f, 0f, -8f));
        Assert.InRange(Vector3.Distance(zombie.Object.Position, new(-8f, 0f, 8f)), 0f, 1.01f);
        Assert.Equal(0f, zombie.Object.Position.Y);
        Assert.Equal(ZombieBehavior.Stand, zombie.curBehavior);
    }

    /// <summary>
    /// Two pairs around the limits: the third hit wakes it, and so does health of exactly 50
    /// percent, while 51 does not.
    /// </summary>
    [Theory]
    [InlineData(2, 100, false)]
    [InlineData(3, 100, true)]
    [InlineData(0, 51, false)]
    [InlineData(0, 50, true)]
    public void Hits_and_wounds_wake_it(int hits, int health, bool wakes)
    {
        ZombieWalk zombie = Begin("5;2;1", new(0f, 0f, 12f));
        // Set directly, without any real hit, so that one condition is tested at a time. The next
        // step notices it.
        zombie.behitCount = hits;
        zombie.curTotalHP = zombie.totalHP * health / 100;
        field.Run.Step();
        Assert.Equal(wakes ? ZombieBehavior.Move : ZombieBehavior.Stand, zombie.curBehavior);
    }

    [Fact]
    public void Shots_wake_it_and_it_may_leave_the_battle()
    {
        ZombieWalk zombie = Begin("8;6", new(0f, 0f, 10f));
        // The first of two shots is not enough. The second changes the behaviour within the call,
        // with no step between.
        zombie.HearShot();
        Assert.Equal(ZombieBehavior.Stand, zombie.curBehavior);
        zombie.HearShot();
        Assert.Equal(ZombieBehavior.Move, zombie.curBehavior);
        // Row 6 differs from the other moves in its EndAction of 2: on reaching North it is
        // removed from the battle and counted as escaped.
        Assert.True(field.Run.StepUntil(() => zombie.isDespawned, 20f), $"{zombie.Object.Position}");
        Assert.True(zombie.hasEscape);
    }

    /// <summary>
    /// The script must be set before StartAction. The wait is needed because the zombie begins to
    /// act some frames later.
    /// </summary>
    private ZombieWalk Begin(string script, Vector3 from)
    {
        ZombieWalk zombie = field.Spawn();
        zombie.SetAction(script);
        zombie.StartAction(default, from, 180f);
        Assert.True(field.Run.StepUntil(() => zombie.isStartedAction, 1f));
        return zombie;
    }

    /// <summary>
    /// Puts the table beside the earlier ones and replaces the bundle that the game reads from, so
    /// a table written last does not push out the others.
    /// </summary>
    private void Write(string name, params string[] lines)
    {
        files[name] = string.Join('\n', lines) + "\n";
        BundleUtil.firstBundle = TestBundles.Of(files);
    }
}
