/*
 * Fires a crossbow on a shooting range and follows the arrow from the drawn flight line to where
 * it ends. Shots go through FireDoneEvent after the aim is set, and the range is then stepped for
 * as long as the flight needs. A flying arrow is an Arrow and one that has stuck is an ArrowInEnv,
 * so counting the two in the scene tells how a shot ended. Every test has its own range and
 * disposes of it.
 */
using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Zombies;

namespace SableFen.Game.Tests.Battle;

public sealed class ArrowTests : IDisposable
{
    private readonly ShootingRange range = new(GUNID.Crossbow_001);

    private DirectionLine Line => range.Gun.directionLineForCrossbow!.Get<DirectionLine>()!;

    public void Dispose() => range.Dispose();

    [Fact]
    public void The_line_is_ballistic_and_stays_finite_straight_up_in_rage()
    {
        // The line has to be computed by a step before its points can be read.
        range.Step();
        // Points are a sixtieth of a second apart, so the first lies velocity / 60 along the line.
        Assert.Equal(range.Gun.gunConfig!.arrowVelocity / 60, Line.points[1].X, 0.001f);
        // Point 60 is one second out, where the fall of g * t * t / 2 is half of gravity.
        Assert.Equal(-Physics.Gravity.Length() / 2, Line.points[60].Y, 0.01f);

        range.Player.pow = true;
        range.Player.Object.Rotation = Angles.ToRotation(-90, 0);
        // Nothing steps after the turn, so the line is recomputed by hand. A vertical aim has no
        // finite slope, hence the check of each height; 0.75 a point is 45 a second.
        Line.Recompute();
        Assert.Equal(0.75f, Line.points[1].X, 0.001f);
        Assert.InRange(Line.points.Count, 134, 136);
        Assert.All(Line.points, point => Assert.True(float.IsFinite(point.Y)));
    }

    [Theory]
    [InlineData(EffectType.Wall, MissionType.RegionMission, true, false)]
    [InlineData(EffectType.None, MissionType.RegionMission, false, false)]
    [InlineData(EffectType.Wall, MissionType.CrossbowEventTrialBullseye, true, true)]
    public void It_drops_and_ends_at_a_wall(EffectType surface, MissionType mission, bool sticks, bool staysForEver)
    {
        range.Game.missiontype = mission;
        // The wall is one thick and centred at x 30, so its near face is at 29.5, where a stuck
        // arrow is expected.
        range
            .Box(new Vector3(30f, 2f, 0f), new Vector3(1f, 8f, 8f), GlobalLayers.Ground)
            .Add<ControlEffectObject>(wall => wall.effectType = surface);
        range.AimAt(range.Player.Object.Position + Vector3.UnitX);
        range.Hud.FireDoneEvent();
        range.Pass(1f);
        Assert.Empty(Find.All<Arrow>());
        Assert.Equal(sticks ? 1 : 0, Find.All<ArrowInEnv>().Count);
        Assert.All(Find.All<ArrowInEnv>(), stuck =>
            Assert.InRange(Vector3.Distance(stuck.Object.Position, new Vector3(29.5f, 1.17f, 0f)), 0f, 0.15f)
        );
        // Fourteen seconds after the shot the stuck arrow is gone, except in the bullseye trial.
        range.Pass(13f);
        Assert.Equal(staysForEver, Find.All<ArrowInEnv>().Count > 0);
    }

    /// <summary>For physics, dry ground goes on over water and hatches.</summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void It_sticks_in_dry_ground_only(bool isWater, bool isHatch)
    {
        // The floor reaches from x -2 to 18 with its top at height 0, so for physics the aimed
        // point is always solid ground.
        range
            .Box(new Vector3(8f, -0.5f, 0f), new Vector3(20f, 1f, 8f), GlobalLayers.Ground)
            .Add<ControlEffectObject>(floor => floor.effectType = EffectType.Ground);
        // The water lies 0.1 below the floor's top and covers either everywhere or nowhere.
        new SceneObject("Water").Add<OpenWater>(water => (water.Level, water.Covers) = (-0.1f, _ => isWater));
        // The shaft is four wide around the aimed point, x 4 to 8, and counts only while its
        // object is active.
        new SceneObject("Hatch") { Active = isHatch, Position = new Vector3(6f, 0f, 0f) }.Add<OpenShaft>(shaft =>
            shaft.Size = new Vector2(4f)
        );
        range.AimAt(new Vector3(6f, 0f, 0f));
        range.Hud.FireDoneEvent();
        range.Pass(1f);
        Assert.Empty(Find.All<Arrow>());
        Assert.Equal(isWater || isHatch, Find.All<ArrowInEnv>().Count == 0);
    }

    [Fact]
    public void It_pierces_as_many_as_the_bow_allows_whatever_the_mod_and_stays_in_the_last()
    {
        ZombieBase[] row = [.. Enumerable.Range(0, 5).Select(i => range.Zombie(new Vector3(0f, 0f, 12f + (i * 1.2f))))];
        // Damage of 5 with no fatal chance leaves the pierced zombies standing, so each hit shows
        // as lost health.
        int whole = row[0].curTotalHP;
        (range.Gun.damage, range.Gun.fatalPercent, range.Gun.activePiercing) = (5, 0, true);
        range.AimAt(row[2].bodyPart!.Object.Position - new Vector3(0f, 0.1f, 0f));
        range.Hud.FireDoneEvent();
        range.Pass(0.5f);
        Assert.Equal([true, true, true, false, false], row.Select(zombie => zombie.curTotalHP < whole));
        // The stuck arrow hangs below the third zombie in the scene tree, which is why despawning
        // that zombie takes the arrow along.
        Assert.Same(row[2], Assert.Single(Find.All<ArrowInEnv>()).Object.GetAbove<ZombieBase>());

        row[2].Despawn(force: true);
        Assert.Empty(Find.All<ArrowInEnv>());
    }

    [Fact]
    public void It_goes_with_the_head_that_the_next_one_takes_off()
    {
        ZombieBase zombie = range.Zombie(new Vector3(0f, 0f, 5f));
        (range.Gun.damage, range.Gun.fatalPercent, range.Hud.gunConfigCur!.penetrateLimit) = (1, 0, 1);
        // The first pass leaves one arrow in a head that is still on. Health is then cut to 1, so
        // the second arrow, with its damage of 1, takes the head off, and no stuck arrow may
        // remain.
        foreach (int stuck in (int[])[1, 0])
        {
            range.AimAt(zombie.headCollider!.colliderNodes[0].GetWorldCenter());
            range.Hud.FireDoneEvent();
            range.Pass(0.5f);
            Assert.Equal((stuck, stuck == 0), (Find.All<ArrowInEnv>().Count, zombie.isExplore(ZombiePart.Head)));
            zombie.curTotalHP = 1;
            range.Pass(2f);
        }
    }

    [Fact]
    public void A_tank_stops_it()
    {
        VEnvironment.instance.CreateEnvironment(eEnvironment.FuelTank, new Vector3(0f, 0f, 10f));
        range.AimAt(new Vector3(0f, 0.6f, 10f));
        range.Pass(0.1f);
        range.Hud.FireDoneEvent();
        range.Pass(0.2f);
        Assert.Empty(Find.All<Arrow>());
    }

    [Fact]
    public void It_hangs_in_the_air_through_a_pause()
    {
        range.Hud.FireDoneEvent();
        range.Step();
        Arrow arrow = Assert.Single(Find.All<Arrow>());
        Vector3 place = arrow.Object.Position;
        // The range goes on stepping during the pause, so an arrow that moved by anything but the
        // game clock would be found elsewhere.
        Clock.IsPaused = true;
        range.Pass(1f);
        Assert.Equal(place, arrow.Object.Position);
    }
}
