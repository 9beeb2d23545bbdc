/*
 * Plays whole scenes in a ZombieArena to check the special ways of toads, apothecaries and ceiling
 * crawlers: how they move, strike, burst, die and come back from the pool. A test sends its zombie
 * through Send or SendOverhead, which return once it is running, then steps the game clock with
 * Until or StepFor and compares positions, states and the health the player has lost. The arena
 * and its Marksman are made anew for each test, as xUnit builds a new instance per test, and
 * Dispose ends the arena. Gameplay.instance, ControlResult and CrawlRouteManager.instance are
 * reached statically, so their counts and routes do not belong to the test object.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Campaign.Result;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Hits;
using SableFen.Game.Zombies.Kinds;
using SableFen.Game.Zombies.Limbs;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Tests.Zombies;

/// <summary>Toads that hop and burst, apothecaries and their flasks, rafters overhead: what is special about them.</summary>
public sealed class LesserDeadTests : IDisposable
{
    private const int Health = 1000;
    /// <summary>
    /// The route, the baked ceiling and the expected height of the crawler all use this one value,
    /// so changing it moves them together.
    /// </summary>
    private const float Ceiling = 3.3f;

    private readonly ZombieArena field = new();
    private readonly Marksman marksman;

    public LesserDeadTests()
    {
        marksman = new Marksman(field);
        // Current and maximum health must both start at Health, because Lost is simply the
        // difference from that constant. The figure leaves room for several blows in one test.
        marksman.Player.maxHP = marksman.Player.curHP = Health;
        field.Game.curSceneID = SceneID.City_Corner;
    }

    private int Lost => Health - marksman.Player.curHP;

    public void Dispose() => field.Dispose();

    [Fact]
    public void A_toad_hops_up_without_flinching_and_bursts_once_for_nobodys_reward()
    {
        var toad = Send<ZombieToad>(ZombieModel.Toad, 18f);
        float highest = 0f,
            begun = Clock.Time;
        // The condition doubles as a sampler: whenever it is evaluated it notes the greatest
        // height so far, and on frames divisible by 30 it deals one point of damage. Those
        // pinpricks must not delay the toad beyond the time window checked below.
        Until(toad, 7f, () =>
        {
            highest = MathF.Max(highest, toad.Object.Position.Y);
            if (Clock.Frame % 30 == 0)
            {
                Marksman.Hit(toad, ZombiePart.BodyUpper, 1);
            }

            return toad.isDeadAlready;
        });
        Assert.InRange(Clock.Time - begun, 4.4f, 6.2f);
        Assert.InRange(highest, toad.height - 0.1f, toad.height + 0.1f);
        // The burst has not yet hurt anyone when isDeadAlready turns true. The damage falls
        // between that moment and the despawn, which is why Lost is read twice.
        Assert.Equal(0, Lost);
        Until(toad, 1f, () => toad.isDespawned);
        // A second despawn must change nothing: the tuple below still wants one zombie destroyed
        // and no kill credited, since the toad ended itself.
        toad.Despawn(true);
        Assert.Equal((toad.damage, 1, 0), (Lost, Gameplay.instance.currentZombieDestroyed, ControlResult.zombieKilled));
    }

    [Fact]
    public void A_toad_shot_in_the_air_comes_down_and_bursts_out_of_reach()
    {
        var toad = Send<ZombieToad>(ZombieModel.Toad, 12f);
        // Waiting for a height above 0.45 makes sure the shot meets the toad in mid-hop and not
        // between two hops.
        Until(toad, 3f, () => toad.Object.Position.Y > 0.45f);
        Marksman.Hit(toad, ZombiePart.Head, 5000);
        field.Run.StepFor(0.4f);
        Assert.InRange(toad.Object.Position.Y, -0.1f, 0.1f);
        Until(toad, 1f, () => toad.isDespawned);
        // Unlike a toad that bursts at the player, one that is shot counts as a kill, and from
        // here its burst costs no health.
        Assert.Equal((0, 1), (Lost, ControlResult.zombieKilled));
    }

    [Fact]
    public void A_toad_butts_a_barrier_and_hops_on_when_it_falls()
    {
        var toad = Send<ZombieToad>(ZombieModel.Toad, 18f);
        field.Run.StepFor(0.5f);
        toad.AttackObstacle(new SceneObject("Barrier").Add<Fence>());
        Until(toad, 0.2f, () => toad.stateManager!.currentState == ZombieState.Attack);
        float held = toad.Object.Position.Z;
        toad.ObstacleDown();
        // Zombies come towards smaller Z, so two units below the held position prove that it hops
        // again and does not merely slide.
        Until(toad, 2f, () => toad.Object.Position.Z < held - 2f);

        // Held again, but with the player in reach.
        toad.AttackObstacle(new SceneObject("Barrier").Add<Fence>());
        // The toad set out from 18, so 20 covers any place it may have reached by now. It has to
        // burst although the barrier still holds it.
        toad.alphaDistance = 20f;
        Until(toad, 3f, () => toad.isDeadAlready);
    }

    [Fact]
    public void An_apothecary_stops_at_his_range_and_throws_his_flasks_in_turn()
    {
        var thrower = Send<ZombieScientist>(ZombieModel.Scientist, 17f, AppearanceType.ClimbUp);
        // Two flasks take turns, so the third throw must use the first one again. It can do so
        // only if that flask has been made ready after its earlier flight.
        foreach (int turn in (int[])[0, 1, 0])
        {
            int before = Lost;
            // Step 1 is the moment when the flask hangs in the left hand. Lost is noted before it,
            // so the rise afterwards is the damage of exactly one flask.
            Until(thrower, 12f, () => thrower.attackStep == 1);
            Assert.Equal(thrower.leftHand, thrower.ThrownObjects[turn].Parent);
            Until(thrower, 4f, () => Lost > before);
            Assert.Equal(before + thrower.damage, Lost);
        }

        Assert.InRange(thrower.Object.Position.Z, 10.5f, 12f);
    }

    [Fact]
    public void Apothecaries_who_come_together_do_not_throw_as_one()
    {
        ZombieScientist[] pair =
        [
            Send<ZombieScientist>(ZombieModel.Scientist, 15f),
            Send<ZombieScientist>(ZombieModel.Scientist, 15.6f),
        ];
        float[] thrown = [0f, 0f];
        Until(pair[0], 15f, () =>
        {
            for (int i = 0; i < pair.Length; i++)
            {
                // Zero stands for "not thrown yet", so only the first time for each is kept. The
                // loop ends when the smaller of the two is above zero, that is, when both have
                // thrown.
                thrown[i] = thrown[i] == 0f && pair[i].attackStep == 1 ? Clock.Time : thrown[i];
            }

            return thrown.Min() > 0f;
        });
        Assert.True(MathF.Abs(thrown[0] - thrown[1]) > 0.15f, $"{thrown[0]} {thrown[1]}");
    }

    [Fact]
    public void He_does_not_throw_at_what_he_cannot_see_unless_he_is_posted_to()
    {
        // The wall stands across the way at Z 6, between the player's end and both starting
        // places, 11 and 18.
        new SceneObject("Wall") { Layer = GlobalLayers.Ground, LocalPosition = new Vector3(0f, 2f, 6f) }.Add<BoxCollider>(wall =>
            wall.Size = new Vector3(20f, 4f, 0.2f)
        );
        ZombieScientist walking = Send<ZombieScientist>(ZombieModel.Scientist, 11f),
            posted = Send<ZombieScientist>(ZombieModel.Scientist, 18f, isPosted: true);
        Until(walking, 9f, () => walking.attackStep == 1);
        Assert.InRange(walking.Object.Position.Z, 4f, 6f);
        // This is read at the moment the walker first takes up a flask, so the health already lost
        // is the work of the posted one, who has not left 18.
        Assert.Equal((18f, true), (posted.Object.Position.Z, Lost > 0));
    }

    [Theory]
    [InlineData("shot down")]
    [InlineData("dropped")]
    [InlineData("thrower killed")]
    public void A_flask_that_is_stopped_hurts_nobody(string how)
    {
        var thrower = Send<ZombieScientist>(ZombieModel.Scientist, 10f);
        Until(thrower, 4f, () => thrower.attackStep == 1);
        OBThrowByZombie flask = thrower.ThrownObjects[0].Get<OBThrowByZombie>()!;
        // After 0.55 s the flask cannot hurt yet, and after a full second it can. The next
        // assertion pins both sides, so a change in the timing of the throw shows up here first.
        field.Run.StepFor(how == "dropped" ? 0.55f : 1f);
        Assert.Equal(how != "dropped", flask.cankill);
        if (how == "shot down")
        {
            flask.Behit(flask.obThrow.Position, (int)thrower.rightAimBoss, false);
        }
        else
        {
            // One point is enough to make him let go of a flask he is still swinging, while 5000
            // kills him once it is on its way.
            Marksman.Hit(thrower, ZombiePart.BodyUpper, how == "dropped" ? 1 : 5000);
        }

        field.Run.StepFor(0.8f);
        Assert.Equal((true, false), (flask.isDead, flask.Object.Active));
        // Two seconds in all pass after the stop, so a flask that went on and landed late would
        // still be noticed.
        field.Run.StepFor(1.2f);
        Assert.Equal(0, Lost);
    }

    [Fact]
    public void His_carboy_leaves_half_of_him_and_the_next_life_is_whole()
    {
        var thrower = Send<ZombieScientist>(ZombieModel.Scientist, 17f);
        Marksman.Hit(thrower, ZombiePart.Head, 5000);
        field.Run.StepFor(1.15f);
        Assert.Equal((true, false), (thrower.FullModel.Active, thrower.HalfModel.Active));
        // Between 1.15 s and 1.4 s after the shot the whole model gives way to the half one.
        field.Run.StepFor(0.25f);
        Assert.Equal((false, true), (thrower.FullModel.Active, thrower.HalfModel.Active));
        Assert.True(field.Run.StepUntil(() => thrower.isDespawned, 10f));
        Assert.False(thrower.HalfModel.ActiveInScene, "Half a body is no corpse.");
        // The test needs the very same body back from the pool, since a new one would be whole in
        // any case.
        Assert.Same(thrower, Send<ZombieScientist>(ZombieModel.Scientist, 17f));
        Assert.Equal((true, false), (thrower.FullModel.Active, thrower.HalfModel.Active));
    }

    /// <summary>By an event of his death clip. Thrown out of the clip, he does when his time is up.</summary>
    [Theory]
    [InlineData(RagdollState.None, 2.2f)]
    [InlineData(RagdollState.All, 4f)]
    public void What_is_left_of_him_dissolves(RagdollState falls, float after)
    {
        DummyZombie.AddGround();
        new SceneObject("View") { Position = new Vector3(0f, 1.7f, 0f) }.Add<Camera>();
        var thrower = Send<ZombieScientist>(ZombieModel.Scientist, 10f);
        SkinnedRenderer rest = thrower.HalfModel.Get<SkinnedRenderer>()!;
        Material coat = rest.Material!;
        ZombieDissolve end = thrower.Object.Get<ZombieDissolve>()!;
        thrower.myRagdollState = falls;
        Marksman.Hit(thrower, ZombiePart.BodyUpper, 5000);
        // Just before the due time, at 2.1 s or 3.9 s, nothing has gone and the coat is still his
        // own material.
        field.Run.StepFor(after - 0.1f);
        Assert.Equal((0f, coat), (end.Gone, rest.Material));
        float gone = 0f;
        for (float until = Clock.Time + 1.75f; Clock.Time < until; field.Run.Step())
        {
            Assert.True(end.Gone >= gone, $"At {gone:P0} he was whole again.");
            gone = end.Gone;
        }

        Assert.InRange(gone, 0.85f, 1f);
        field.Run.StepFor(0.3f);
        // The dissolve must hand the original material back, or the next life of this pooled body
        // would begin half dissolved.
        Assert.Equal((true, false, coat), (thrower.isDespawned, thrower.HalfModel.ActiveInScene, rest.Material));
    }

    /// <summary>A route that ends above the player needs no agent.</summary>
    [Theory]
    [InlineData(5f, true)]
    [InlineData(1f, false)]
    public void A_rafter_comes_upside_down_by_route_and_ceiling_and_falls_when_he_dies(float routeEnd, bool usesAgent)
    {
        ZombieCrawlCeiling rafter = SendOverhead(routeEnd);
        float begun = Clock.Time;
        Until(rafter, 9f, () => rafter.routeFactor == 1f);
        // Length of the route over speed gives the time: with an end at 5 he has 8 units to go,
        // with an end at 1 he has 12.
        Assert.Equal((13f - routeEnd) / rafter.originalSpeed, Clock.Time - begun, 0.2f);
        Until(rafter, 7f, () => Lost >= 2 * rafter.damage);
        // Where the route stops short at 5 he needs an agent for the rest of the way; at 1 he is
        // close enough to strike without one.
        Assert.Equal(usesAgent, rafter.navAgent != null);
        Assert.InRange(rafter.Object.Position.Z, 0.9f, 1.5f);
        Assert.Equal(Ceiling, rafter.Object.Position.Y, 0.15f);
        Assert.True(rafter.headCollider!.Object.Position.Y < Ceiling - 0.3f);

        rafter.ReduceHPBySkill(AnimSkill.Lightning, 5000);
        Until(rafter, 2f, () => rafter.headCollider.Object.Position.Y < 1f);
        Assert.Null(rafter.navAgent);
    }

    [Fact]
    public void Ice_holds_a_rafter_where_he_is()
    {
        ZombieCrawlCeiling rafter = SendOverhead(5f);
        field.Run.StepFor(1f);
        rafter.FreezeZombie();
        Vector3 place = rafter.Object.Position;
        field.Run.StepFor(2f);
        Assert.Equal(place, rafter.Object.Position);
        rafter.UnfreezeZombie();
        Until(rafter, 8f, () => Lost > 0);
    }

    [Theory]
    [InlineData(ZombieModel.Toad)]
    [InlineData(ZombieModel.Scientist)]
    [InlineData(ZombieModel.CrawlCeiling)]
    public void A_crowd_on_its_way_makes_no_garbage(ZombieModel model)
    {
        // The ceiling crawler joins in for each model, and sending it first lays the route and the
        // baked ceiling before any others are sent. A fifth of the speed keeps them all walking
        // for the whole measurement.
        SendOverhead(5f).SetMoveSpeedFactor(0.2f);
        for (int i = 0; i < 10; i++)
        {
            Send<ZombieBase>(model, 19f).SetMoveSpeedFactor(0.2f);
        }

        // Eight seconds of warming up keep one-time allocations, such as first use of code and
        // growing lists, out of the count.
        field.Run.StepFor(8f);
        long before = GC.GetAllocatedBytesForCurrentThread();
        field.Run.StepFor(4f);
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 24_000);
    }

    private ZombieCrawlCeiling SendOverhead(float routeEnd)
    {
        var roof = new NavSolids();
        roof.AddFloor(new Vector3(0f, Ceiling + 0.1f, 2f), new Vector3(8f, 0.2f, 9f), Quaternion.Identity);
        // The mesh is put to use before the crawler is sent, and Init is called only after the
        // route hangs below the manager with its spline and VRoute in place.
        Navigation.Use(NavMesh.Bake(roof, new NavSettings { Area = NavAreas.Ceiling }));
        var route = new SceneObject("Route", CrawlRouteManager.instance.Object);
        route.Add<Spline>(spline => spline.Points = [new Vector3(0f, Ceiling, 13f), new Vector3(0f, Ceiling, routeEnd)]);
        route.Add<VRoute>();
        CrawlRouteManager.instance.Init();
        return Send<ZombieCrawlCeiling>(ZombieModel.CrawlCeiling, 0f);
    }

    private T Send<T>(ZombieModel model, float distance, AppearanceType appearance = AppearanceType.Normal, bool isPosted = false)
        where T : ZombieBase
    {
        // The record id follows from the model number, ten ids to a model from 1000 up. The body
        // is spawned far off at 1000 and brought to its place by StartAction, so the posted flag
        // and the route are set before that call.
        T zombie = field.Game.zombilePool.SpawnZombieType(model, 1000 + 10 * (int)model, new Vector3(1000f), true, 1f)!.Get<T>()!;
        zombie.SetOriginalSpeed(zombie.zombieConfig.moveSpeed);
        zombie.SetRoute(0);
        zombie.attackAfterAppear = isPosted;
        zombie.StartAction(appearance, new Vector3(0f, 0f, distance), 180f);
        Until(zombie, 1f, () => zombie.IsRunning);
        return zombie;
    }

    private void Until(ZombieBase zombie, float seconds, Func<bool> condition) =>
        Assert.True(
            field.Run.StepUntil(condition, seconds),
            $"{zombie.livingState} {zombie.stateManager?.currentState} at {zombie.Object.Position}"
        );

    private sealed class Fence : ObstacleBase;
}
