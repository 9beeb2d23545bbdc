/*
 * Checks which effect a hit shows, where it sits and which way it faces. Most tests set up one
 * shared wall, call its BeHit and ask Alive which of the shared emitters hold particles. The
 * camera matters as well, since what is seen from it can decide the surface and the size of a
 * hole. Further tests look up seen faces directly, or drive zombie hits, lightning and tracers,
 * which have their own ways to be shown.
 */
using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Places;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Zombies;

namespace SableFen.Game.Tests.Fx;

public sealed class HitEffectTests : IDisposable
{
    private readonly Run run = new();
    private readonly VSystem system = new SceneObject("System").Add<VSystem>();
    private readonly ControlEffectObject wall;

    public HitEffectTests()
    {
        // With the scale, the collider of 2 by 4 by 6 reaches from x = 8 to 12, y = 0 to 4 and z =
        // -3 to 3. The points struck in the tests below lie on these sides, so a change here moves
        // them off the wall.
        SceneObject box = new("Wall") { LocalPosition = new Vector3(10f, 2f, 0f), LocalScale = new Vector3(2f, 1f, 1f) };
        box.Add<BoxCollider>(collider => collider.Size = new Vector3(2f, 4f, 6f));
        wall = box.Add<ControlEffectObject>();
        new SceneObject("Camera").Add<Camera>();
        // One step passes first, so no test strikes the wall in the very frame in which it was
        // made.
        run.Step();
    }

    public void Dispose() => run.Dispose();

    /// <summary>Dust flies out of the side that was struck; on an edge the later side counts.</summary>
    [Theory]
    [InlineData(8f, 2f, 1f, -1f, 0f, 0f)]
    [InlineData(12f, 2f, 1f, 1f, 0f, 0f)]
    [InlineData(10f, 4f, 1f, 0f, 1f, 0f)]
    [InlineData(10f, 0f, 1f, 0f, -1f, 0f)]
    [InlineData(10f, 2f, 3f, 0f, 0f, 1f)]
    [InlineData(10f, 2f, -3f, 0f, 0f, -1f)]
    [InlineData(12f, 2f, -3f, 0f, 0f, -1f)]
    public void An_effect_faces_out_of_the_struck_side(float x, float y, float z, float outX, float outY, float outZ)
    {
        var effect = new SceneObject("Effect");
        // Only the point is passed in, so the side has to be found from the box. In the last row
        // the point lies on both x = 12 and z = -3, and z wins.
        wall.PrepareEffect(effect, new Vector3(x, y, z));
        Assert.Null(effect.Parent);
        Assert.Equal(0f, Vector3.Distance(new Vector3(x, y, z), effect.Position), 0.001f);
        Assert.Equal(0f, Vector3.Distance(new Vector3(outX, outY, outZ), effect.Forward), 0.001f);
    }

    /// <summary>
    /// The near effect still holds at exactly 15 m, and the far one begins just beyond. The two
    /// rows with an empty name are a material and a gun for which nothing is shown.
    /// </summary>
    [Theory]
    [InlineData(EffectType.Wall, 1, 15f, "Eff_BulletHitWall")]
    [InlineData(EffectType.Wall, 1, 15.01f, "Eff_BulletHitWall_Far")]
    [InlineData(EffectType.Ground, 2, 3f, "Eff_BulletHitGround_01")]
    [InlineData(EffectType.Ground, 2, 30f, "Eff_BulletHitGround_02")]
    [InlineData(EffectType.Iron, 2, 3f, "Eff_BulletHitWall_02")]
    [InlineData(EffectType.Iron, 1, 30f, "Eff_BulletHitWall_Metal_Far")]
    [InlineData(EffectType.None, 1, 3f, "")]
    [InlineData(EffectType.Wall, 10, 3f, "")]
    public void Material_gun_and_distance_choose_the_hit(EffectType material, int gun, float distance, string expected)
    {
        int told = 0;
        wall.effectType = material;
        wall.OnBehit += _ => told++;
        wall.BeHit(new Vector3(8f, 2f, 0f), gun, distance);
        // Joining an empty list gives an empty string, so those rows demand that no emitter is
        // alive.
        Assert.Equal(expected, string.Join(",", Alive()));
        // Listeners hear of the hit even when nothing is shown for it.
        Assert.Equal(1, told);
    }

    [Theory]
    [InlineData(1f)]
    [InlineData(30f)]
    public void Boards_splinter(float distance)
    {
        // What the wall is made of goes before the distance: at 30 m a plain wall would show its
        // far effect, but wood keeps the same one.
        wall.Made = Matter.Wood;
        wall.BeHit(new Vector3(8f, 2f, 0f), 1, distance);
        Assert.Equal(["Eff_BulletHitWood"], Alive());
    }

    /// <summary>In the paint of a door as in that of a car.</summary>
    [Theory]
    [InlineData(EffectType.Wall)]
    [InlineData(EffectType.Iron)]
    public void Holes_in_metal_are_larger_from_across_the_street(EffectType type)
    {
        (wall.effectType, wall.Made) = (type, Matter.Iron);
        ParticleSystem holes = ParticleEffects.instance.effBulletHitWall_02.Mark!;
        foreach (float away in (ReadOnlySpan<float>)[2f, 8f])
        {
            // The camera stands straight back from the face at x = 8, first at x = 6 and then at
            // 0. The struck point moves from z = 0.5 to 2, so the two holes lie apart.
            Camera.Main!.Object.Position = new Vector3(8f - away, 2f, 0f);
            wall.BeHit(new Vector3(8f, 2f, away / 4f), 1, away);
        }

        // Particles keep the order of the hits, so index 1 is the hole seen from 8 m. At four
        // times the distance it grows, but by far less than four times.
        Assert.InRange(holes.Particles[1].Size / holes.Particles[0].Size, 1.4f, 2.6f);
    }

    /// <summary>The boards of a wall lie across, but the grain of a post runs up it.</summary>
    [Theory]
    [InlineData(6f, 0f)]
    [InlineData(0.2f, 90f)]
    public void Splinters_follow_the_grain(float width, float turned)
    {
        wall.Made = Matter.Wood;
        // The face struck is 4 high. At a width of 6 it is wider than tall and the splinters lie
        // at 0 degrees; at 0.2 it is a post and they stand at 90.
        wall.Object.Get<BoxCollider>()!.Size = new Vector3(2f, 4f, width);
        wall.BeHit(new Vector3(8f, 2f, 0f), 1, 3f);
        Assert.Equal(turned, ParticleEffects.instance.EffBulletHitWood.Mark!.Particles[0].Rotation, 8f);
    }

    /// <summary>One collider lies under a whole street: what the player sees there decides what flies up. Paint may cover anything.</summary>
    [Theory]
    [InlineData(Surface.Timber, "Eff_BulletHitWood")]
    [InlineData(Surface.Cobble, "Eff_BulletHitPaving")]
    [InlineData(Surface.WardFloor, "Eff_BulletHitTile")]
    [InlineData(Surface.Iron, "Eff_BulletHitWall_02")]
    [InlineData(Surface.Snow, "Eff_BulletHitSnow")]
    [InlineData(Surface.Mud, "Eff_BulletHitGround_01")]
    [InlineData(Surface.Painted, "Eff_BulletHitGround_01")]
    public void What_is_seen_is_struck(Surface surface, string effect)
    {
        const float High = 0.12f;
        var layout = new PlaceKit(hasFaces: false);
        layout[Surface.Mud].AddFloor(new Vector2(-9f), new Vector2(9f), 0f, Vector3.One);
        // The box rests on the mud with its top at 0.12 and reaches from z = 1.5 to 2.5. The line
        // from the eye to z = 2 passes its front edge at about 0.14 and so meets the top.
        layout[surface].AddBox(new Vector3(0f, High / 2f, 2f), new Vector3(2f, High, 1f), Vector3.One);
        new SceneObject("Faces").Add<SeenFaces>(faces => faces.Take(layout));
        Camera.Main!.Object.Position = new Vector3(0f, 1.7f, -4f);
        wall.effectType = EffectType.Ground;
        // Puts the collider's top at y = 0. Both bullets strike there, so a height of 0.12 can
        // only come from the seen faces.
        wall.Object.SetPose(new Vector3(0f, -2f, 0f), Quaternion.Identity);
        foreach (
            (float z, string expected, float height) in ((float, string, float)[])
                [(2f, effect, High), (0f, "Eff_BulletHitGround_01", 0f)]
        )
        {
            wall.BeHit(new Vector3(0f, 0f, z), 1, 5f);
            // No step runs between the two hits, so the first emitter may still be alive at the
            // second; hence Contains and not an exact list.
            Assert.Contains(expected, Alive());
            Assert.Equal(height, Find.Named(expected)!.Position.Y, 0.001f);
        }
    }

    /// <summary>The ground's collider and its faces go on over a hatch, where one sees the wall of its shaft.</summary>
    [Fact]
    public void A_bullet_flies_into_a_hatch()
    {
        const float Half = 0.55f,
            Deep = 2.2f;
        var layout = new PlaceKit(hasFaces: false);
        layout[Surface.Cobble].AddFloor(new Vector2(-9f), new Vector2(9f), 0f, Vector3.One);
        // The far wall of the shaft: 1.1 wide, it stands at z = 0.55 and reaches from 2.2 below
        // the ground up to it.
        layout[Surface.Brick]
            .AddFace(new Vector3(-Half, -Deep, Half), Vector3.UnitX * Half * 2f, Vector3.UnitY * Deep, Vector3.One);
        new SceneObject("Faces").Add<SeenFaces>(faces => faces.Take(layout));
        new SceneObject("Hatch").Add<OpenShaft>(shaft => shaft.Size = new Vector2(Half * 2f));
        Camera.Main!.Object.Position = new Vector3(0f, 1.7f, -1.5f);
        wall.effectType = EffectType.Ground;
        wall.Object.SetPose(new Vector3(0f, -2f, 0f), Quaternion.Identity);
        // The bullet strikes the collider in the middle of the opening, where the cobble floor
        // also goes on. Only the brick effect may show.
        wall.BeHit(Vector3.Zero, 1, 2f);
        Assert.Equal(["Eff_BulletHitWall"], Alive());
        SceneObject hole = Find.Named("Eff_BulletHitWall")!;
        // The line of sight falls 1.7 over 1.5 m. Carried on for 0.55 m beyond the opening it
        // drops another 0.62, and there it meets the wall.
        Assert.Equal(0f, Vector3.Distance(new Vector3(0f, -Half * 1.7f / 1.5f, Half), hole.Position), 0.001f);
        Assert.Equal(0f, Vector3.Distance(-Vector3.UnitZ, hole.Forward), 0.001f);
    }

    /// <summary>Stones, sleepers and the snow between them are one sheet with one texture.</summary>
    [Fact]
    public void Each_part_of_a_track_bed_answers_as_what_it_shows()
    {
        const float Track = 2.2f,
            Sleepers = 0.75f;
        PlaceKit layout = ((BattlePlace)Scenes.PlanOf((int)SceneID.RailRoad)).Place.Model.Layout;
        new SceneObject("Faces").Add<SeenFaces>(faces => faces.Take(layout));
        // Looks almost straight down at 18 points, one sleeper's spacing apart, from z = 18 on. A
        // shift of 0.5 sets them on the sleepers, and 0 halfway between.
        List<Surface?> Along(float x, float shift) =>
            [
                .. Enumerable
                    .Range(24, 18)
                    .Select(i => new Vector3(x, 0f, (i + shift) * Sleepers))
                    .Select(point => SeenFaces.At(point + new Vector3(0f, 1.7f, -0.01f), point, Vector3.UnitY, out _)),
            ];
        Assert.InRange(Along(Track, 0.5f).Count(surface => surface == Surface.Timber), 9, 18);
        List<Surface?> between = Along(Track, 0f);
        // With at most 17 of the 18 points on ballast, and nothing but ballast or snow allowed, at
        // least one must be snow.
        Assert.InRange(between.Count(surface => surface == Surface.Ballast), 4, 17);
        Assert.All(between, surface => Assert.True(surface is Surface.Ballast or Surface.Snow, $"{surface}"));
        Assert.All(Along(Track + 1.66f, 0f), surface => Assert.Equal(Surface.Snow, surface));
        Assert.All(Along(Track + 0.72f, 0f), surface => Assert.Equal(Surface.Rail, surface));
    }

    /// <summary>A thin post or a roof's edge only loses some chips.</summary>
    [Theory]
    [InlineData(2f, 0.07f, "Eff_BulletHitWall")]
    [InlineData(0.3f, 0.07f, "Eff_BulletHitWall")]
    [InlineData(0.16f, 0.07f, "Eff_BulletHitWall_01")]
    [InlineData(0.1f, 0.05f, "Eff_BulletHitWall_01")]
    public void No_hole_hangs_over_an_edge(float width, float along, string effect)
    {
        SceneObject post = new("Post") { LocalPosition = new Vector3(0f, 0f, 5f), LocalRotation = Angles.ToRotation(0f, 30f) };
        post.Add<BoxCollider>(collider => collider.Size = new Vector3(width, 3f, 0.2f));
        // A hole's centre must keep 0.08 from the edge, and the bullet strikes nearer than that.
        // On the post 0.3 wide it hits at 0.14, where the edge is at 0.15 and the limit at 0.07.
        Vector3 struck = post.ToWorldPoint(new Vector3(width / 2f - 0.08f + along, 0f, -0.1f));
        post.Add<ControlEffectObject>().BeHit(struck, 1, 5f);
        Assert.Equal([effect], Alive());
        Vector3 hole = post.ToLocal(Find.Named(effect)!.Position);
        // The hole is drawn back to the limit. Up to a width of 0.16 the limit is 0, so the chips
        // sit on the middle line. The post is turned by 30 degrees, so this is measured in its own
        // space.
        Assert.InRange(hole.X, -0.001f, MathF.Max(0f, width / 2f - 0.08f) + 0.001f);
        Assert.Equal(-0.1f, hole.Z, 0.001f);
    }

    [Fact]
    public void A_surface_answers_five_hits_a_frame()
    {
        int told = 0;
        wall.OnBehit += _ => told++;
        for (int frame = 1; frame <= 2; frame++)
        {
            for (int i = 0; i < 8; i++)
            {
                // The points lie 0.1 apart, so it is the number of hits that is limited and not
                // hits at one place.
                wall.BeHit(new Vector3(8f, 2f, i * 0.1f), 2, 5f);
            }

            Assert.Equal(frame * 5, told);
            // The step opens a new frame and with it a new allowance: 5 told after the first
            // round, 10 after the second.
            run.Step();
        }
    }

    /// <summary>Two hits at one point show one effect, the last; flesh uses the scene's own emitters by distance.</summary>
    [Fact]
    public void Zombies_show_one_effect_a_place_and_frame()
    {
        ZombieEffect zombies = ZombieEffect.instance;
        var near = new Vector3(0f, 0f, 14.9f);
        // The next call strikes the same point and replaces this one. If both were kept, a third
        // pooled effect would be busy at the end.
        zombies.PlayEffectByPart(near, ZombiePart.Shield, 401);
        zombies.PlayEffectByPart(near, ZombiePart.Head);
        // At 14.9 and 15 m the two head hits fall on different sides of the limit and use
        // different emitters.
        zombies.PlayEffectByPart(new Vector3(0f, 0f, 15f), ZombiePart.Head);
        zombies.PlayEffectByPart(Vector3.UnitY, ZombiePart.Shield, 1140);
        zombies.PlayEffectByPart(Vector3.UnitX, ZombiePart.Shield, 402);
        // The calls only note the hits; Update is what shows them.
        Assert.Empty(Alive());
        zombies.Update();
        Assert.Equal(["EF_BeShoot_0001", "EF_BeShoot_0002"], Alive());
        // Shield effects come from the pool instead of the shared emitters. The names are sorted,
        // so the order in which the pool lists them does not matter.
        Assert.Equal(
            ["EF_GunHitIronShield_0001(Clone)", "EF_GunHitWoodShield_0001(Clone)"],
            ObjectPool.Named(nameof(EffectPoolManager)).Busy.Select(effect => effect.Name).Order()
        );
    }

    [Fact]
    public void Blood_flies_on_with_the_bullet_and_is_gone_before_the_next_shot_is_aimed()
    {
        ZombieEffect.instance.PlayEffectByPart(new Vector3(0f, 0f, 2f), ZombiePart.BodyUpper);
        ZombieEffect.instance.Update();
        List<ParticleSystem> blood = ParticleEffects.instance.effBeShot_01.Object.GetAllBelow<ParticleSystem>();
        Particle[] thrown = [.. blood.SelectMany(system => system.Particles.ToArray())];
        Assert.NotEmpty(thrown);
        // The camera is at the origin and the hit lies ahead of it at z = 2, so a positive Z speed
        // carries the blood away from the shooter.
        Assert.All(thrown, particle => Assert.True(particle.Velocity.Z > 0f && particle.Size < 0.2f));

        Run.Current.StepFor(0.17f);
        Assert.All(blood, system => Assert.False(system.IsAlive));
    }

    [Theory]
    [InlineData(1, 2)]
    [InlineData(8, 9)]
    [InlineData(16, 17)]
    public void Lightning_bends_and_ends_where_it_should(int displace, int points)
    {
        LighttingEffect bolt = EffectPoolManager.instance.SpawnEff("Effects/EF_Lighting")!.Get<LighttingEffect>()!;
        bolt.TotalDisplace = displace;
        bolt.StartAction(Vector3.Zero, new Vector3(0f, 0f, 8f));
        // The bolt is 8 long, and the rows give one point more than TotalDisplace.
        Assert.Equal(points, bolt.LightingMesh.Points.Count);
        // Only the points between may be displaced; both ends stay exactly where they were asked
        // for.
        Assert.Equal((Vector3.Zero, new Vector3(0f, 0f, 8f)), (bolt.LightingMesh.Points[0], bolt.LightingMesh.Points[^1]));
        run.StepFor(0.1f);
        Assert.Equal(0.5f, bolt.LightingMesh.StartColor.A, 0.1f);
    }

    /// <summary>
    /// A valid text has four numbers, and 51 of 255 gives a red of 0.2. The text with three parts
    /// would give 0 if it were read, so a red of 1 shows that the tracer kept its own colour.
    /// </summary>
    [Theory]
    [InlineData("255:224:175:255", 1f)]
    [InlineData("0:0:255", 1f)]
    [InlineData("no:colour:at:all", 1f)]
    [InlineData("51:0:0:255", 0.2f)]
    public void A_tracer_takes_the_colour_of_a_skin_or_keeps_its_own(string text, float red)
    {
        Eff_BulletTrail tracer = ParticleEffects.instance.effBulletTrail.Get<Eff_BulletTrail>()!;
        tracer.SetColor(text);
        Assert.Equal(red, tracer.trail.StartColor.R, 0.001f);
        tracer.Emit(new Vector3(0f, 0f, 30f), 30f, 300f, 0.01f, false, false);
        Particle streak = Assert.Single(tracer.trail.Particles.ToArray());
        // The streak lives just long enough to cover its way: 30 m at 300 m/s takes 0.1 s.
        Assert.Equal((0.1f, 300f), (streak.Life, streak.Velocity.Z));
    }

    /// <summary>The shared hits of which something is to be seen.</summary>
    private static IEnumerable<string> Alive() =>
        from hit in ParticleEffects.instance.Object.Children
        where hit.GetAllBelow<ParticleSystem>().Exists(particles => particles.Particles.Length > 0)
        select hit.Name;
}
