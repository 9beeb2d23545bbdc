/*
 * Checks the markers that tell zombies where to go: targets of an area, holes, flying routes and
 * the butcher's places. The managers for holes and routes gather the markers placed under their
 * own objects when Init is called, so tests build the children first. The last test sends real
 * zombies into the arena and checks that the pool takes them back and hands them out again.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Hits;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Tests.Zombies;

/// <summary>The markers that a place has for its zombies.</summary>
public sealed class RouteTests : IDisposable
{
    private readonly ZombieArena field = new();

    public void Dispose() => field.Dispose();

    [Fact]
    public void An_area_gives_out_each_target_once_before_any_comes_again()
    {
        ZombiePlacement area = new SceneObject("Area").Add<ZombiePlacement>();
        // Without targets the answer is null, not an error.
        Assert.Null(area.GetTargetShouldBeGo());
        area.Target = [new SceneObject("0"), new SceneObject("1"), new SceneObject("2")];
        for (int round = 0; round < 8; round++)
        {
            // Three draws make a full round, and each of the eight rounds must hold three
            // different targets. A purely random choice would soon repeat one.
            Assert.Equal(3, Enumerable.Range(0, 3).Select(_ => area.GetTargetShouldBeGo()).Distinct().Count());
        }
    }

    [Fact]
    public void Holes_are_sorted_and_a_missing_route_is_the_first()
    {
        // Of the four, one leads down and two lead up. The one of type None ends up in neither
        // list.
        foreach (HoleType kind in (HoleType[])[HoleType.Up, HoleType.None, HoleType.Down, HoleType.Up])
        {
            new SceneObject("Hole", HoleManager.instance.Object).Add<VHole>(hole => hole.holeType = kind);
        }

        HoleManager.instance.Init();
        Assert.Equal((1, 2), (HoleManager.instance.holesDown.Count, HoleManager.instance.holesUp.Count));
        Assert.Equal(
            (HoleType.Down, HoleType.Up),
            (HoleManager.instance.getHoleDown().holeType, HoleManager.instance.getHoleUp().holeType)
        );

        for (int i = 0; i < 2; i++)
        {
            var route = new SceneObject("Route", FlyRouteManager.instance.Object);
            route.Add<Spline>(spline => spline.Points = [Vector3.Zero, Vector3.UnitZ]);
            route.Add<VRoute>();
        }

        FlyRouteManager.instance.Init();
        // There are two routes, so 7 is out of range and falls back to the first.
        Assert.Same(FlyRouteManager.instance.GetRoutes()[0], FlyRouteManager.instance.GetRoute(7));
        Assert.NotSame(FlyRouteManager.instance.GetRoute(0), FlyRouteManager.instance.GetRoute(1));
    }

    [Fact]
    public void The_butcher_has_one_set_of_places_and_his_throws_scatter_along_its_aim()
    {
        ButcherPositionManager places = new SceneObject("Places").Add<ButcherPositionManager>();
        // A second manager must give way to the first. The step lets its destruction take effect
        // before it is checked.
        var second = new SceneObject("Second");
        second.Add<ButcherPositionManager>();
        field.Run.Step();
        Assert.Equal((places, true), (ButcherPositionManager.instance, second.IsDestroyed));

        places.GunAttackPos = [new SceneObject("Stand") { LocalPosition = new Vector3(4f, 0f, 0f) }];
        // The stand is at x = 4 and its reach is just under 1 m: 0.9 m away is at the place,
        // exactly 1 m is not.
        Assert.True(places.IsAtPos(new Vector3(4.9f, 0f, 0f), 0) && !places.IsAtPos(new Vector3(5f, 0f, 0f), 0));

        // Its aim looks to the right.
        places.Target = new SceneObject("Aim") { LocalAngles = new Vector3(0f, 90f, 0f) };
        // With the aim turned to the right, its forward is the world's X. Marks lie from 0 to 1
        // along it and from -1 to 1 across, and 200 draws must reach both ends of each range.
        Vector3[] marks = [.. Enumerable.Range(0, 200).Select(_ => OBThrowByZombie.RandomPos(Vector3.UnitY))];
        Assert.Equal((0f, 1f), (marks.Min(mark => mark.X), marks.Max(mark => mark.X)), Near);
        Assert.Equal((-1f, 1f), (marks.Min(mark => mark.Z), marks.Max(mark => mark.Z)), Near);
    }

    /// <summary>The bodies stay in the pool for whoever comes next.</summary>
    [Fact]
    public void All_are_taken_back_at_once()
    {
        ZombieBase[] crowd = [field.Send(new Vector3(0f, 0f, 9f)), field.Send(new Vector3(2f, 0f, 9f))];
        field.Run.StepFor(1f);
        Assert.Equal(2, field.Game.zombilePool.NumOfActiveZombie());
        field.Game.zombilePool.DeSpawnAllZombie();
        Assert.Equal((0, 0), (field.Game.zombilePool.NumOfActiveZombie(), field.Game.zombilePool.zombiesSpawned.Count));
        // Whoever is sent next must be one of the two bodies from before, so they were returned
        // and not destroyed.
        Assert.Contains(field.Send(new Vector3(0f, 0f, 9f)), crowd);
    }

    /// <summary>
    /// The errors at both ends are added, so together they must stay under a thousandth.
    /// </summary>
    private static bool Near((float Low, float High) one, (float Low, float High) other) =>
        MathF.Abs(one.Low - other.Low) + MathF.Abs(one.High - other.High) < 1e-3f;
}
