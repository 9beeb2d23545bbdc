/*
 * Checks what leaves a gun or a hand: flames, shock waves, homing bullets, grenades and lightning.
 * Most tests set up a ShootingRange with one gun, place zombies, a wall or a tank before it, fire
 * through the HUD and step time on. Arrival is read from health, from surface callbacks, or from
 * the effects that Find.All still finds in the scene. Projectiles and zombies come from pools, so
 * several tests check that nothing of an earlier life carries over.
 */
using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Player;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Zombies;

namespace SableFen.Game.Tests.Battle;

public sealed class ProjectileTests
{
    /// <summary>A projectile hurts when it arrives, not when it is fired, and goes back to its pool.</summary>
    [Theory]
    [InlineData(GUNID.FlameThrower)]
    [InlineData(GUNID.SoundBreaker)]
    [InlineData(GUNID.Crossbow_001)]
    [InlineData(AutoAim)]
    public void Projectiles_deal_damage_on_arrival(int gun)
    {
        using var range = new ShootingRange(gun);
        ZombieBase zombie = range.Zombie(new Vector3(0f, 0f, 9f));
        range.Pass(0.3f);
        range.AimAt(zombie.bodyPart!.Object.Position);
        int before = zombie.curTotalHP;
        range.Hud.FireDoneEvent();
        // Health is compared right after the shot and again one step later: the harm must come
        // neither with the trigger nor in the next frame.
        Assert.Equal(before, zombie.curTotalHP);
        range.Step();
        Assert.Equal(before, zombie.curTotalHP);
        range.Pass(1.2f);
        Assert.True(zombie.curTotalHP < before || zombie.isDeadAlready);
        // Long enough for the effects to end. One that did not go back to its pool would still be
        // found.
        range.Pass(14f);
        Assert.Empty(Find.All<Flame>());
        Assert.Empty(Find.All<ShockWave>());
        Assert.Empty(Find.All<Arrow>());
        Assert.Empty(Find.All<MyTrail>());
    }

    /// <summary>Whoever catches fire stands in it, at many and at few frames a second.</summary>
    [Theory]
    [InlineData(60)]
    [InlineData(8)]
    public void A_flame_thrower_shows_a_jet_as_long_as_it_burns(int rate)
    {
        // Pause is the time between two shots, Gap the widest hole allowed between neighbouring
        // puffs.
        const float Pause = 0.11f,
            Gap = 1.3f;
        using var range = new ShootingRange(GUNID.FlameThrower);
        range.Pass(0.3f);
        float due = 0f;
        // Plays one second. Adding Pause to what is left of due, and not setting it anew, carries
        // the delay over to the next shot. At 60 frames this makes nine shots. At 8 frames a step
        // of 0.125 seconds is longer than Pause, so each frame fires.
        for (int frame = 0; frame < rate; frame++, due -= 1f / rate)
        {
            if (due <= 0f)
            {
                due += Pause;
                range.Hud.FireDoneEvent();
            }

            Run.Current.Step(1f / rate);
        }

        Vector3 muzzle = range.Player.gun.MuzzleInScene(range.Player.gun.obFire);
        float[] fire =
        [
            .. Find.All<Flame>()
                .SelectMany(flame => flame.Object.GetBelow<ParticleSystem>()!.Particles.ToArray())
                .Select(puff => Vector3.Distance(muzzle, puff.Position))
                .Order(),
        ];
        // The sorted distances are paired with themselves moved by one, with the muzzle as 0 in
        // front. Distances of 0.8, 1.9 and 3.5 give steps of 0.8, 1.1 and 1.6, and the last would
        // fail as a hole in the jet.
        Assert.All(fire.Prepend(0f).Zip(fire), pair => Assert.InRange(pair.Second - pair.First, 0f, Gap));
        Assert.InRange(fire[^1], 10f, 16f);
    }

    /// <summary>They come from a pool, and bring nothing along from where the last one ended.</summary>
    [Theory]
    [InlineData(GUNID.FlameThrower)]
    [InlineData(GUNID.SoundBreaker)]
    public void A_second_shot_begins_at_the_muzzle(int gun)
    {
        using var range = new ShootingRange(gun);
        range.Pass(0.3f);
        range.Hud.FireDoneEvent();
        // Gives the first shot time to end, so that the second can take its object from the pool.
        range.Pass(1.5f);
        // No step follows this shot, so its particles have had no time to travel. One far from the
        // muzzle must be left from the shot before.
        range.Hud.FireDoneEvent();
        Vector3 muzzle = range.Player.gun.MuzzleInScene(range.Player.gun.obFire);
        List<Component> shots = [.. Find.All<Flame>(), .. Find.All<ShockWave>()];
        // Assert.All passes on an empty list, so it has to be shown first that there are shots.
        Assert.NotEmpty(shots);
        Assert.All(
            shots
                .SelectMany(shot => shot.Object.GetAllBelow<ParticleSystem>())
                .SelectMany(particles => particles.Particles.ToArray()),
            particle => Assert.InRange(Vector3.Distance(muzzle, particle.Position), 0f, 3f)
        );
    }

    [Theory]
    [InlineData(GUNID.FlameThrower, "Sound/Impacts/Burn")]
    [InlineData(GUNID.SoundBreaker, "Sound/Impacts/Wave")]
    public void A_body_is_heard_when_fire_or_a_wave_reaches_it(int gun, string sound)
    {
        using var range = new ShootingRange(gun);
        range.Zombie(new Vector3(0f, 0f, 9f));
        range.Pass(0.3f);
        range.Hud.FireDoneEvent();
        range.Pass(1.2f);
        // A sound that was played is a child of the sound manager's object and bears the name of
        // its path.
        Assert.Contains(SoundManager.instance.Object.Children, played => played.Name == sound);
    }

    /// <summary>At arm's length as well as down the street, and not behind him.</summary>
    [Theory]
    [InlineData(0f, 0.9f)]
    [InlineData(-0.4f, 1.3f)]
    [InlineData(0f, 6f)]
    public void A_grenade_bursts_at_the_zombie_that_it_strikes(float x, float z)
    {
        using var range = new ShootingRange(AutoAim);
        ZombieBase zombie = range.Zombie(new Vector3(x, 0f, z), health: 20f);
        range.Player.grenadesCount = 1;
        range.Player.OnThrowingGrenades();
        range.Pass(0.5f);
        // Within half a second the grenade must be gone, the zombie hurt, and a single fireball
        // lie at floor height, not at the height of the body that was struck.
        Assert.Null(Find.One<GrenadesController>());
        Assert.True(zombie.curTotalHP < zombie.totalHP);
        Assert.Equal(
            0f,
            Find.All<DestroyThisTimed>().Single(effect => effect.Object.Name.Contains("Fireball")).Object.Position.Y,
            0.1f
        );
    }

    /// <summary>For the living the floor goes on over a hatch. What falls in bursts out of its mouth.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_grenade_falls_into_an_open_hatch(bool isOpen)
    {
        using var range = new ShootingRange(AutoAim);
        SceneObject floor = range.Box(new Vector3(0f, -0.5f, 20f), new Vector3(80f, 1f, 80f), GlobalLayers.Ground);
        // Holes are measured from the middle of the box, which lies at z = 20. So -16.5 to -15.5
        // is 3.5 to 4.5 in the scene, right around the mouth at z = 4. The floor's top is at
        // height 0.
        floor.Get<BoxCollider>()!.Holes = isOpen ? [(new(-0.5f, -16.5f), new(0.5f, -15.5f))] : [];
        var mouth = new Vector3(0f, 0f, 4f);
        new SceneObject("Hatch") { Active = isOpen, LocalPosition = mouth }.Add<OpenShaft>(shaft =>
            shaft.Size = new Vector2(1.1f)
        );
        SceneObject grenade = Templates.Create(GrenadesController.Path)!;
        grenade.Position = new Vector3(0f, 1.6f, 0f);
        // Thrown straight at the mouth, about 4.3 units away, at speed 20: it gets there in
        // roughly a fifth of a second.
        grenade.Get<GrenadesController>()!.ThrowGrenades(Vector3.Normalize(mouth - grenade.Position) * 20f);
        Vector3 last = default;
        // The position is read before each step, so last holds the grenade's place just before it
        // vanished.
        for (; grenade.Exists(); range.Step())
        {
            last = grenade.Position;
        }

        Vector3 blast = Find.All<DestroyThisTimed>().Single(effect => effect.Object.Name.Contains("Fireball")).Object.Position;
        // Through an open hatch the grenade falls more than a unit below the floor, while on a
        // closed one it stays above that. The blast shows at floor height in both cases.
        Assert.Equal((isOpen, 0f), (last.Y < -1f, MathF.Round(blast.Y, 2)));
        Assert.Equal(isOpen, OpenShaft.At(last) != null);
    }

    [Fact]
    public void A_gun_that_aims_itself_also_finds_tanks()
    {
        using var range = new ShootingRange(AutoAim);
        VEnvironment.instance.CreateEnvironment(eEnvironment.FuelTank, new Vector3(0f, 0f, 12f));
        // Both rotations are set, since the body turns towards destinationRot and would otherwise
        // leave the tank again.
        range.Player.Object.Rotation = range.Player.destinationRot = Angles.LookRotation(new Vector3(0f, -1.2f, 12f));
        range.Pass(0.3f);
        // With no zombie about, the gun's targets must be just the colliders of the tank.
        Assert.Equal(VEnvironment.instance.fastColliderSpawned, range.Hud.listTarget);
        // Twenty shots are the limit, so a gun that misses fails the check below instead of
        // looping on.
        for (int shot = 0; shot < 20 && VEnvironment.instance.StillHaveObjectOnMap(); shot++)
        {
            range.Hud.FireDoneEvent();
            range.Pass(0.5f);
        }

        Assert.False(VEnvironment.instance.StillHaveObjectOnMap());
        range.Pass(0.3f);
        Assert.Empty(range.Hud.listTarget);
    }

    [Fact]
    public void A_flame_burns_two_of_a_row_and_a_wave_throws_them_all()
    {
        // The same row of four for both guns: fire stops at the second body, the wave goes through
        // to the last.
        Assert.Equal(2, HurtOfARow(GUNID.FlameThrower));
        Assert.Equal(4, HurtOfARow(GUNID.SoundBreaker));
    }

    [Theory]
    [InlineData(Laser, 2)]
    [InlineData(GUNID.GrenadeLauncher, 3)]
    public void Lightning_and_grenades_reach_those_beside_the_aim(int gun, int atLeast)
    {
        using var range = new ShootingRange(gun);
        ZombieBase[] group = [.. ((float[])[0f, -1.2f, 1.2f]).Select(x => range.Zombie(new Vector3(x, 0f, 12f)))];
        // The three are of one kind and unhurt, so the health of the first serves as the measure
        // for the others.
        int whole = group[0].curTotalHP;
        range.AimAt(group[0].bodyPart!.Object.Position);
        range.Hud.FireDoneEvent();
        range.Pass(1.5f);
        Assert.InRange(group.Count(zombie => zombie.curTotalHP < whole), atLeast, 3);
    }

    /// <summary>Gifts, lanterns and roots answer to what their surface is told.</summary>
    [Theory]
    [InlineData(Laser)]
    [InlineData(GUNID.GrenadeLauncher)]
    public void A_surface_feels_lightning_and_grenades(int gun)
    {
        using var range = new ShootingRange(gun);
        int told = 0;
        Wall(range).OnBehit += _ => told++;
        range.Step();
        range.Hud.FireDoneEvent();
        // No step lies between shot and check: the surface is told within the call, and once.
        Assert.Equal(1, told);
    }

    [Fact]
    public void A_launched_grenade_without_a_target_bursts_on_the_wall()
    {
        using var range = new ShootingRange(GUNID.GrenadeLauncher);
        Wall(range);
        ZombieBase zombie = range.Zombie(new Vector3(0f, 0f, 9f));
        int before = zombie.curTotalHP;
        // Fired without a target, along z at height 1. The wall's near face is at z = 10, one unit
        // behind the zombie, so a burst there is near enough to hurt it.
        range.Hud.MiniGrenadesFreeHit(new Vector3(0f, 1f, 0f), Vector3.UnitZ, GunType.MiniGrenades, 1f, 0);
        range.Pass(1.5f);
        Assert.True(zombie.curTotalHP < before);
    }

    /// <summary>Else they are a white ball on the muzzle, in a frame that may come after the flash.</summary>
    [Fact]
    public void Homing_bullets_shine_only_on_their_way()
    {
        using var range = new ShootingRange(AutoAim);
        range.Zombie(new Vector3(0f, 0f, 30f));
        range.Pass(0.2f);
        range.Hud.FireDoneEvent();
        bool[] Shining() =>
            [.. Find.All<MyTrail>().Select(bullet => bullet.Object.GetBelow<ParticleSystem>()!.IsAlive).Distinct()];
        // Distinct folds the bullets into one answer. A list of just false means that there are
        // bullets and that none of them shines yet. With no bullets the list would be empty and
        // fail.
        Assert.Equal([false], Shining());
        range.Step();
        Assert.Equal([true], Shining());
    }

    [Fact]
    public void A_homing_bullet_spares_the_next_life_of_the_body_that_it_was_meant_for()
    {
        using var range = new ShootingRange(AutoAim);
        var place = new Vector3(0f, 0f, 30f);
        ZombieBase zombie = range.Zombie(place);
        range.AimAt(zombie.bodyPart!.Object.Position);
        range.Pass(0.2f);
        range.Hud.FireDoneEvent();
        range.Step();
        Assert.NotEmpty(Find.All<MyTrail>());
        zombie.Despawn(force: true);
        // The pool must hand out the very same object again. With another body the bullets could
        // not mistake it for their target, and the test would prove nothing.
        Assert.Same(zombie, range.Zombie(place));
        range.Pass(1f);
        // Bullets still under way when their target was despawned must not harm its successor,
        // even at the same place.
        Assert.Equal(zombie.totalHP, zombie.curTotalHP);
    }

    /// <summary>A shot sends several to one place, where their lights together would be a white ball before the target.</summary>
    [Fact]
    public void Homing_bullets_go_out_where_they_strike()
    {
        using var range = new ShootingRange(AutoAim);
        ZombieBase zombie = range.Zombie(new Vector3(0f, 0f, 30f));
        range.AimAt(zombie.bodyPart!.Object.Position);
        range.Pass(0.2f);
        range.Hud.FireDoneEvent();
        range.Step();
        int Lights() => Find.All<MyTrail>().Sum(bullet => bullet.Object.GetBelow<ParticleSystem>()!.Particles.Length);
        Assert.NotEqual(0, Lights());
        // StepUntil gives false if nothing strikes within a second, so a miss is not taken for
        // lights that went out.
        Assert.True(Run.Current.StepUntil(() => zombie.curTotalHP < zombie.totalHP, 1f));
        range.Pass(0.05f);
        // The bullets are still in the scene while their particles are gone. The light has to end
        // at the strike, before the bullet itself is put away.
        Assert.NotEmpty(Find.All<MyTrail>());
        Assert.Equal(0, Lights());
    }

    [Fact]
    public void The_drones_bullets_do_not_smoke_out_of_the_players_gun()
    {
        using var range = new ShootingRange(GUNID.SmokingRifle);
        Wall(range);
        var drone = new SceneObject("Drone") { Position = new Vector3(0f, 2f, 3f) };
        range.Hud.FireDoneEventByOther(drone, new Vector3(0f, 2f, 12f), 3, (int)GunType.Normal);
        range.Pass(0.05f);
        Assert.Empty(Find.All<SmokeTrail>());
        // The player's own shot is the counterpart: it does leave smoke, so the empty result
        // before was not for want of smoke in this gun.
        range.Hud.FireDoneEvent();
        range.Pass(0.05f);
        Assert.Single(Find.All<SmokeTrail>());
    }

    [Fact]
    public void Each_locked_target_has_a_mark_until_it_dies_and_an_equal_share_of_the_bullets()
    {
        using var range = new ShootingRange(AutoAim);
        // Keeps the two deaths from winning the battle.
        Gameplay.instance.totalZombie = 99;
        range.Zombie(new Vector3(-0.6f, 0f, 14f));
        range.Zombie(new Vector3(0.6f, 0f, 14f));
        range.Pass(0.3f);
        int Marks() => Find.All<AutoTargetCrosshair>().Count(mark => !mark.isFree());
        Assert.Equal(2, Marks());
        // Enough for a single bullet to kill, so both marks must go once each target has been
        // struck.
        range.Gun.damage = 5000;
        range.Hud.FireDoneEvent();
        // Four bullets are sent out for the two targets.
        Assert.Equal(4, Find.All<MyTrail>().Count);
        range.Pass(0.6f);
        Assert.Equal(0, Marks());
    }

    /// <summary>
    /// A block whose near face is at z = 10, up to 4 units high, with the component that tells
    /// listeners about hits.
    /// </summary>
    private static ControlEffectObject Wall(ShootingRange range) =>
        range.Box(new Vector3(0f, 2f, 10.5f), new Vector3(6f, 4f, 1f), GlobalLayers.Ground).Add<ControlEffectObject>();

    private static int HurtOfARow(int gun)
    {
        using var range = new ShootingRange(gun);
        // They stand one behind the other at z = 6, 7.5, 9 and 10.5. The aim below is at z = 12,
        // behind the last, so the line of fire runs through the whole row.
        ZombieBase[] row = [.. Enumerable.Range(0, 4).Select(i => range.Zombie(new Vector3(0f, 0f, 6f + (i * 1.5f))))];
        int whole = row[0].curTotalHP;
        Gameplay.instance.totalZombie = 99; // A win would slow the time.
        range.AimAt(new Vector3(0f, 1.1f, 12f));
        range.Hud.FireDoneEvent();
        range.Pass(1f);
        return row.Count(zombie => zombie.curTotalHP < whole);
    }

    /// <summary>
    /// Gun numbers, as constants because InlineData takes no other values.
    /// </summary>
    private const int AutoAim = 12,
        Laser = 14;
}
