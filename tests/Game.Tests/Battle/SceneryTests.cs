/*
 * Tries what can be broken or walked towards in a place: tanks, crates, fences, doors, walls and
 * the marks a boss follows. Each test gets its own ShootingRange with gun 1, puts its objects on
 * the open ground and lets time run with Pass before it looks. Damage comes from real shots in the
 * first test and from direct calls to BeHit, AttackByZombie or Broken elsewhere. VEnvironment
 * keeps the tanks and crates it creates, so StillHaveObjectOnMap tells whether one is left.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Progression;
using SableFen.Game.Zombies;
using SableFen.Screens;

namespace SableFen.Game.Tests.Battle;

/// <summary>What stands about in a place: tanks burst, barriers fall.</summary>
public sealed class SceneryTests : IDisposable
{
    private readonly ShootingRange range = new(1);

    public void Dispose() => range.Dispose();

    [Fact]
    public void A_tank_takes_its_neighbours_along()
    {
        range.Player.SetFuelDamage(5000);
        VEnvironment.instance.CreateEnvironment(eEnvironment.FuelTank, new Vector3(0f, 0f, 9f));
        // One zombie stands about a metre and a half from the tank, the other some 36 metres off:
        // the burst must kill the first and spare the second.
        ZombieBase near = range.Zombie(new Vector3(1.5f, 0f, 9.5f)),
            far = range.Zombie(new Vector3(-30f, 0f, 30f));
        Assert.True(VEnvironment.instance.StillHaveObjectOnMap());

        Vector3 aim = new Vector3(0f, 0.5f, 9f) - range.Player.Object.Position;
        // Both are set, so that the player is already turned and has no other rotation left to
        // turn to.
        range.Player.Object.Rotation = range.Player.destinationRot = Angles.LookRotation(aim);
        // The button is pressed and let go for each shot, half a second in all; twelve tries bound
        // the loop should the tank never burst.
        for (int shot = 0; shot < 12 && VEnvironment.instance.StillHaveObjectOnMap(); shot++)
        {
            range.Hud.SimulateFireButtonFressed(true);
            range.Pass(0.1f);
            range.Hud.SimulateFireButtonFressed(false);
            range.Pass(0.4f);
        }

        range.Pass(0.5f);
        Assert.False(VEnvironment.instance.StillHaveObjectOnMap());
        // The collider has to leave the list together with the tank, or later shots would still
        // find it there.
        Assert.Empty(VEnvironment.instance.fastColliderSpawned);
        Assert.Equal((true, false), (near.isDead(), far.isDead()));
    }

    /// <summary>It falls at once, though the blow before still shakes it, and not through the paving.</summary>
    [Fact]
    public void A_fence_that_is_broken_down_lies_there()
    {
        // Its centre lies half its height below zero, so the paving's upper face is at height 0.
        range.Box(new Vector3(0f, -0.5f, 0f), new Vector3(60f, 1f, 60f), GlobalLayers.Ground);
        SceneObject panel = range.Box(new Vector3(0f, 0f, 9f), new Vector3(2.8f, 1.6f, 0.2f), GlobalLayers.Obstacle);
        // The box is raised by half its height of 1.6, which puts the panel's origin at its foot,
        // where a fence turns over.
        BoxCollider board = panel.Get<BoxCollider>()!;
        (board.Centre, board.IsTrigger) = (new Vector3(0f, 0.8f, 0f), true);
        ObstacleFence fence = panel.Add<ObstacleFence>(made =>
        {
            (made.HP, made.TimeShake) = (2, 0.35f);
            made.shakeeffect = panel.Add<TweenRotation>(tween => (tween.Duration, tween.Style) = (0.09f, TweenStyle.PingPong));
            made.ForcePoint = new SceneObject("Push", panel) { LocalPosition = new Vector3(0f, 1.3f, 0f) };
        });
        // Takes HP from 2 to 1 and starts a shake of 0.35 seconds; the second blow comes after
        // 0.05, while the panel still swings.
        fence.AttackByZombie(1);
        range.Pass(0.05f);
        fence.AttackByZombie(1);
        range.Pass(0.3f);
        // An upright panel has an Up.Y of 1; anything below 0.99 shows that it has begun to tip.
        Assert.InRange(fence.Object.Up.Y, -1f, 0.99f);
        range.Pass(4f);
        Assert.InRange(fence.Object.Position.Y, -0.05f, 0.2f);
        // Near 0 the panel lies flat on either face, while the height checked before shows that it
        // has not sunk into the ground.
        Assert.InRange(MathF.Abs(fence.Object.Up.Y), 0f, 0.2f);
    }

    [Fact]
    public void A_nitrogen_tank_bursts_visibly_with_nobody_near()
    {
        VEnvironment.instance.CreateEnvironment(eEnvironment.LiquidNitrogen, new Vector3(0f, 0f, 9f));
        ControlDynamicObject tank = Find.One<ControlDynamicObject>()!;
        // Hit directly and twice, so the burst depends neither on aim nor on a gun's damage.
        tank.BeHit(tank.Object.Position, GunType.Normal);
        tank.BeHit(tank.Object.Position, GunType.Normal);
        range.Pass(0.1f);
        Assert.False(VEnvironment.instance.StillHaveObjectOnMap());
        Assert.Equal(new Vector3(0f, 0f, 9f), Find.Named("IceNova(Clone)")?.Position);
    }

    [Fact]
    public void A_crate_events_fireworks_count_for_its_quest()
    {
        VSystem game = VSystem.instance;
        game.curSceneID = SceneID.Hospital;
        VEnvironment.instance.CreateEventObject();
        // Without the event the same call must create nothing, which makes the crate found below
        // the event's doing.
        Assert.False(VEnvironment.instance.StillHaveObjectOnMap());

        LiveEvents.PutOn("Crates");
        // The quests are set up again after the event is put on, and before the crate is hit, so
        // that there is one of type Destroy to count it.
        game.eventQuestManager.Init(force: true);
        VEnvironment.instance.CreateEventObject();
        ControlDynamicObject crate = Find.One<ControlDynamicObject>()!;
        crate.BeHit(crate.Object.Position, GunType.Normal);
        range.Pass(0.1f);
        Assert.Equal(1, game.userData.eventQuestData.Single(quest => quest.questType == EventQuestType.Destroy).curCounter);
    }

    /// <summary>
    /// HP may end below zero but stops there: 10 under blows of 4 goes 6, 2, -2, and the fourth
    /// blow no longer counts, or -6 would be left. Exactly 0 is enough to fall. Broken sets HP to 0
    /// whatever was left, and neither a second call nor a blow of 3 changes that.
    /// </summary>
    [Theory]
    [InlineData(10, "4 4", 2, false)]
    [InlineData(10, "4 4 4 4", -2, true)]
    [InlineData(5, "5", 0, true)]
    [InlineData(7, "broken broken 3", 0, true)]
    public void A_barrier_falls_once_and_clears_the_path(int health, string blows, int left, bool falls)
    {
        ObstacleDoor one = Door(health),
            other = Door(health);
        // Each leaf knows the other. Only the first is struck, yet both must end in the same
        // state, and two leaves that bring each other down must not go on doing so for ever.
        one.otherDoor = other;
        other.otherDoor = one;
        foreach (string blow in blows.Split(' '))
        {
            if (blow == "broken")
            {
                one.Broken();
            }
            else
            {
                one.AttackByZombie(int.Parse(blow));
            }
        }

        // Twice the half second that a leaf needs to swing open.
        range.Pass(1f);
        Assert.Equal(left, one.HP);
        Assert.Equal(
            (falls, falls),
            (one.State == ObstacleBase.ObstacleState.Down, other.State == ObstacleBase.ObstacleState.Down)
        );
        Assert.Equal(falls ? 90f : 0f, one.Object.LocalAngles.Y, 0.5f);
    }

    [Fact]
    public void A_simulated_bullet_leaves_dust_and_nothing_else()
    {
        int told = 0;
        ControlEffectObject wall = range
            .Box(new Vector3(0f, 2f, 10f), new Vector3(4f, 4f, 1f), GlobalLayers.Ground)
            .Add<ControlEffectObject>();
        wall.OnBehit += _ => told++;
        range.Step();
        // Flies from the height of the wall's middle along z. The wall is 1 deep around z = 10, so
        // the dust must lie on its near face at 9.5.
        range.Hud.SimulateBulletFreeHit(new Vector3(0f, 2f, 0f), Vector3.UnitZ, GunType.Normal, 1f);
        EnvHitEff dust = ParticleEffects.instance.effBulletHitWall;
        Assert.Contains(dust.Object.GetAllBelow<ParticleSystem>(), system => system.Particles.Length > 0);
        // The count of 0 shows that the wall's own OnBehit was not raised by a simulated bullet.
        Assert.Equal((9.5f, 0), (dust.Object.Position.Z, told));
    }

    [Fact]
    public void A_point_of_the_bosss_ring_lies_at_its_distance_and_height()
    {
        BossArea ring = new SceneObject("Ring") { LocalPosition = new Vector3(3f, 1f, -2f) }.Add<BossArea>(area =>
            (area.radius, area.target) = (4f, new SceneObject("Target"))
        );
        // The points are taken relative to the ring, which stands away from the origin; a point
        // reckoned from the world's centre would fail the length.
        Vector3[] points = [.. Enumerable.Range(0, 20).Select(_ => ring.getTarget().Position - ring.Object.Position)];
        Assert.All(points, point =>
            Assert.Equal((4f, 0f), (point.Length(), point.Y), (a, b) => Math.Abs(a.Item1 - b.Item1) < 0.01f && a.Item2 == b.Item2)
        );
        // A spread of more than one radius along x rules out a ring that gives the same point each
        // time.
        Assert.True(points.Max(point => point.X) - points.Min(point => point.X) > 4f);
    }

    [Fact]
    public void The_marks_of_both_paths_lead_closer_in_turn()
    {
        DummyTarget Mark(float z) => new SceneObject($"{z}") { LocalPosition = new Vector3(0f, 0f, z) }.Add<DummyTarget>();
        DummyTargetManager marks = DummyTargetManager.instance;
        marks.listDummyPath1 = [Mark(2f), Mark(12f), Mark(9f)];
        marks.listDummyPath2 = [Mark(-4f), Mark(10f), Mark(-10f)];
        SceneObject boss = new("Boss") { LocalPosition = new Vector3(0f, 0f, 10f) },
            player = new("Player");
        string Next() => string.Join(' ', marks.getListTarget(boss, player).Select(mark => mark.Object.Name));
        // The player is at 0 and the boss 10 away, so only marks nearer to the player than that
        // remain: 2 and 9 of the first path, -4 of the second. 12 is farther, and 10 and -10 are
        // just as far. The calls take the paths in turn, beginning with the second.
        Assert.Equal(("-4", "2 9", "-4"), (Next(), Next(), Next()));
    }

    /// <summary>
    /// A closed leaf that opens by a quarter turn about y when it falls. Its partner is left unset
    /// and has to be linked by the caller.
    /// </summary>
    private static ObstacleDoor Door(int health)
    {
        var leaf = new SceneObject("Door");
        leaf.Add<BoxCollider>(box => box.IsTrigger = true);
        TweenRotation swing = leaf.Add<TweenRotation>();
        return leaf.Add<ObstacleDoor>(door =>
        {
            door.HP = health;
            door.shakeeffect = swing;
            door.ForcePoint = leaf;
            door.downEffect = ObstacleDoor.DownEffect.Open;
            door.OpenRot = new Vector3(0f, 90f, 0f);
            door.TimeOpen = 0.5f;
        });
    }
}
