/*
 * Tests how shots take limbs off a zombie, burst its trunk and leave the pieces lying, in a
 * simulated arena whose time moves only when a test steps it. A typical test calls Prepare for a
 * walker with known health per part, then Shoot, which lets Hit land all its pellets before any
 * frame passes and then runs two frames. Afterwards it searches the scene for DropPart objects and
 * reads their bones, bodies or meshes. Tests about lying pieces skip the shot: they create a piece
 * from a template and map it to the walker's bones. Whatever must come to rest needs
 * DummyZombie.AddGround first.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Hits;
using SableFen.Game.Zombies.Kinds;
using SableFen.Game.Zombies.Limbs;
using Xunit.Abstractions;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Game.Tests.Zombies;

/// <summary>What shots take off. Each hit is a pellet of one shot: all land in one frame.</summary>
public sealed class LimbLossTests : IDisposable
{
    /// <summary>
    /// xUnit builds a new instance of the class for each case, so each case gets its own arena and
    /// marksman, and Dispose clears the arena before the next one.
    /// </summary>
    private readonly ZombieArena field = new();
    private readonly Marksman marksman;
    private readonly ITestOutputHelper output;

    public LimbLossTests(ITestOutputHelper output)
    {
        this.output = output;
        marksman = new Marksman(field);
        marksman.Player.maxHP = marksman.Player.curHP = 1_000_000; // Time would stand still for a fallen player.
        // Chosen against the health that Prepare hands out: 30 is more than the 20 of an arm or
        // leg, but less than the 40 of the head and the 50 of the trunk. So the cases name a limb
        // once and the head or trunk at least twice.
        marksman.Gun.damage = 30;
        marksman.Gun.gunConfig!.gunEffect = (byte)GunEffect.DropPart;
    }

    public void Dispose() => field.Dispose();

    /// <summary>
    /// Each case gives the parts hit, the mesh that must be left and the number of pieces thrown.
    /// In the third, two pellets meet the right leg and one the right arm, so three hits throw two
    /// pieces. An upper and a lower part count as the same limb.
    /// </summary>
    [Theory]
    [InlineData("LeftArmBelow", "LeftHand", 1)]
    [InlineData("LeftArmUpper LeftArmBelow LeftArmUpper LeftArmBelow", "LeftHand", 1)]
    [InlineData("RightLegBelow RightArmUpper RightLegUpper", "RightLeg_RightHand", 2)]
    [InlineData("Head Head Head", "Head", 1)]
    public void A_limb_flies_once_however_many_pellets_hit_it(string hits, string shown, int thrown)
    {
        // Single also demands that just one mesh is left on him, so the intact body can't stay
        // visible together with the maimed one.
        ZombieWalk zombie = Prepare();
        Shoot(zombie, hits);
        Assert.Equal(
            ZombieModelData.GetMeshName(ZombieModel.Homeless, ModelLOD.Hi, Enum.Parse<ModelStatus>(shown)),
            zombie.skinnedMesh.Single().Name
        );
        Assert.Equal(thrown, Find.All<DropPart>().Count);

        // Nothing of a lost limb takes a shot; all others do.
        foreach (ZombiePartDetectOnHit part in zombie.Object.GetAllBelow<ZombiePartDetectOnHit>())
        {
            // WholeOf widens a part to its full limb, so a hit on the forearm also marks the upper
            // arm as lost. The mask must be non-zero as well: missing parts that make up no lost
            // limb leave the colliders on.
            bool isLost = LostLimbs.From(zombie.misspart).Mask != 0 && (zombie.misspart & LostLimbs.WholeOf(part.part)) != 0;
            Assert.Equal(!isLost, part.fastCollider!.isActive);
        }

        // The same pellets again, now in a later frame: the count must not rise, so a limb already
        // gone can't be thrown a second time.
        Shoot(zombie, hits);
        Assert.Equal(thrown, Find.All<DropPart>().Count);
    }

    [Fact]
    public void A_torn_limb_flies_from_where_it_was_and_comes_to_lie()
    {
        DummyZombie.AddGround();
        ZombieWalk zombie = Prepare();
        // Read before the shot, as the place to compare with. Two frames later the same bone of
        // the thrown arm must be less than half a metre from here, so the arm can't start from the
        // zombie's feet or the origin.
        Vector3 elbow = zombie.Object.Get<Armature>()!["Bip001 L Forearm"].Position;
        Shoot(zombie, "LeftArmBelow");
        SceneObject limb = Find.One<DropPart>()!.Object;
        Assert.True(Vector3.Distance(elbow, limb.Get<Armature>()!["Bip001 L Forearm"].Position) < 0.5f);
        field.Run.StepFor(5f);
        Vector3 landed = limb.Get<Armature>()!["Bip001 L Forearm"].Position;
        Assert.InRange(landed.Y, 0f, 0.25f);
        Assert.True(limb.Get<Body>()!.IsSleeping);
        Assert.Single(Find.All<BloodPool>());
    }

    [Fact]
    public void Of_too_many_limbs_the_oldest_sink()
    {
        DummyZombie.AddGround();
        ZombieWalk zombie = Prepare();
        SceneObject Lay(int place)
        {
            SceneObject limb = Templates.Create("Zombies/ZombiePartAsset/Homeless/Zombie_0001_LegL_Mesh_01")!;
            limb.Get<DropPart>()!.MapToParentBones(zombie.Object);
            // Rows of eight, a metre apart: place 10 gives x = 10 % 8 - 4 = -2 and z = 4 + 10 / 8
            // = 5, by whole-number division. The step after it gives each limb a frame of its own,
            // so that there is an oldest one.
            limb.Position = new Vector3(place % 8 - 4f, 0f, 4f + place / 8);
            field.Run.Step();
            return limb;
        }

        SceneObject[] limbs = [.. Enumerable.Range(0, 33).Select(Lay)];
        field.Run.StepFor(12f);
        // Of 33 limbs the first three, 0 to 2, must be gone and the other 30 still there.
        // Comparing the whole sequences also shows that the right ones went, not just the right
        // number.
        Assert.Equal(Enumerable.Range(0, 33).Select(place => place >= 3), limbs.Select(limb => limb.Exists()));
    }

    /// <summary>Nothing sinks through paving before the player's eyes.</summary>
    [Theory]
    [InlineData(VDefine.Hat_Equip_Path + "Hat_Souwester_001")]
    [InlineData(VDefine.Shield_Equip_Path + "Shield_Riot_001")]
    public void Hats_and_shields_stay_where_they_fell_and_stop_no_shot_there(string path)
    {
        DummyZombie.AddGround();
        new SceneObject("View") { Position = new Vector3(0f, 1.7f, 0f) }.Add<Camera>();
        SceneObject thing = Templates.Create(path)!;
        thing.Position = new Vector3(0f, 1f, 6f);
        // Only the component goes; the object with its body stays and falls by itself, as a hat or
        // shield that nobody wears.
        thing.Get<Equipment>()!.Destroy();
        field.Run.StepFor(6f);
        // Taken after six seconds, when the fall is over. In the 20 seconds that follow it may
        // move 5 cm at most, so sinking would show here.
        Vector3 place = thing.Position;
        field.Run.StepFor(20f);
        Assert.InRange(Vector3.Distance(place, thing.Position), 0f, 0.05f);

        List<RayHit> hits = [];
        Vector3 middle = thing.Get<Body>()!.CentreOfMass;
        // A shot straight down through the middle of the thing, from a metre above to a metre
        // below. The ground must be the one hit, so the thing itself stops nothing.
        VUtil.GetZombieColForGun(middle + Vector3.UnitY, middle - Vector3.UnitY, 0f, hits);
        Assert.Equal("Ground", Assert.Single(hits).Object.Name);
    }

    /// <summary>One that leans on another stands on its stump.</summary>
    [Fact]
    public void Limbs_lie_on_the_ground_and_not_on_one_another()
    {
        GlobalLayers.SetLayerCollisions();
        DummyZombie.AddGround();
        ZombieWalk zombie = Prepare();
        var limbs = new List<Body>();
        foreach (string limb in (string[])["LegL", "LegR", "HandL", "HandR"])
        {
            SceneObject thrown = Templates.Create($"Zombies/ZombiePartAsset/Homeless/Zombie_0001_{limb}_Mesh_01")!;
            thrown.Get<DropPart>()!.MapToParentBones(zombie.Object);
            field.Run.StepFor(5f);
            limbs.Add(thrown.Get<Body>()!);
            // Moves the limb so that its centre of mass, not its origin, is half a metre above one
            // fixed spot. Each limb thus drops on to those before it, and one that came to rest on
            // another would have its centre above the 0.11 m allowed at the end.
            thrown.Position += new Vector3(0f, 0.5f, 9f) - limbs[^1].CentreOfMass;
            field.Run.StepFor(5f);
        }

        Assert.All(limbs, limb => Assert.InRange(limb.CentreOfMass.Y, 0f, 0.11f));
    }

    /// <summary>
    /// From the first picture on, also if a pellet has taken one of them before. And where his trunk was there is blood, not air.
    /// </summary>
    [Theory]
    [InlineData("LeftArmBelow BodyUpper BodyUpper")]
    [InlineData("BodyUpper LeftArmBelow BodyUpper")]
    public void Of_one_who_is_torn_apart_only_the_limbs_are_seen(string hits)
    {
        ZombieWalk zombie = Prepare();
        // Hit and not Shoot, because Shoot would run two frames unseen. StepUntil stops at the
        // first frame that has a loose limb, and that very frame must show no whole body and
        // already have the blood.
        Hit(zombie, hits);
        field.Run.StepUntil(() => Find.All<DropPart>().Count > 0, 1f);
        Assert.DoesNotContain(zombie.skinnedMesh, whole => whole.Active);
        Assert.Contains(Find.All<ParticleSystem>(), cloud =>
            cloud.Particles.Length > 10 && Vector3.Distance(cloud.Object.Position, zombie.bodyPart!.Object.Position) < 0.5f
        );
        field.Run.StepFor(0.1f);
        // Five different parts and five objects in all: the arm that a pellet took is one of the
        // five and isn't thrown again when the trunk bursts.
        Assert.Equal(5, Find.All<DropPart>().Select(limb => limb.Part).Distinct().Count());
        Assert.Equal(5, Find.All<DropPart>().Count);
    }

    /// <summary>However many pictures a second: a head is no ball that turns for half a minute.</summary>
    [Theory]
    [InlineData(1f / 60f)]
    [InlineData(0.25f)]
    public void A_head_comes_to_rest(float frame)
    {
        DummyZombie.AddGround();
        ZombieWalk zombie = Prepare();
        for (int i = 0; i < 8; i++)
        {
            SceneObject head = Templates.Create("Zombies/ZombiePartAsset/Homeless/Zombie_0001_Head_Mesh_01")!;
            head.Get<DropPart>()!.MapToParentBones(zombie.Object);
            head.Get<Body>()!.Velocity = new Vector3(1, 2, 2);
            // The time allowed grows with long frames: at 1/60 s the factor stays 1 and the head
            // has 4 seconds, at 0.25 s it is 2.5 and the head has 10.
            Assert.True(field.Run.StepUntil(() => head.Get<Body>()!.IsSleeping, 4f * MathF.Max(1f, frame / 0.1f), frame));
            head.DestroyNow();
        }
    }

    /// <summary>On its crown, it looks like a small barrel, and on its face like a ball.</summary>
    [Theory]
    [InlineData("crown", 0f, 1f, 0f)]
    [InlineData("neck", 0f, -1f, 0f)]
    [InlineData("face", 0f, 0f, 1f)]
    [InlineData("nape", 0f, 0f, -1f)]
    public void A_head_that_falls_on_anything_else_rolls_on_to_a_cheek(string falls, float x, float y, float z)
    {
        GlobalLayers.SetLayerCollisions();
        DummyZombie.AddGround();
        ZombieWalk zombie = Prepare();
        for (int i = 0; i < 4; i++)
        {
            SceneObject head = Templates.Create("Zombies/ZombiePartAsset/Homeless/Zombie_0001_Head_Mesh_01")!;
            head.Get<DropPart>()!.MapToParentBones(zombie.Object);
            SceneObject skull = head.Child(Bip.Head)!;
            // The side under test as a direction in the world, and the axis about which it must
            // turn to point straight down. The angle is the arc cosine of -down.Y: a side that
            // looks level has Y = 0 and turns by 90 degrees.
            Vector3 down = Vector3.Normalize(skull.ToWorldPoint(new Vector3(x, y, z)) - skull.Position),
                axis = Vector3.Cross(down, -Vector3.UnitY);
            // If the two directions are parallel, their cross product has no length and can't be
            // normalised, so there is no turn.
            if (axis.Length() > 1e-3f)
            {
                head.Rotation =
                    Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), MathF.Acos(Math.Clamp(-down.Y, -1f, 1f)))
                    * head.Rotation;
            }

            Body body = head.Get<Body>()!;
            head.Position += new Vector3(i, 0.15f, 4f) - body.CentreOfMass;
            // Any spin the head already has would bring another side down before it lands.
            body.AngularVelocity = default;
            field.Run.StepFor(4f);
            // The skull's sideways axis is upright when he lies on a cheek, and the absolute value
            // accepts either one. Above 0.8 it leans less than about 37 degrees.
            float cheek = MathF.Abs(skull.Right.Y);
            Assert.True(cheek > 0.8f && body.IsSleeping, $"{falls}: {cheek:F2}");
            head.DestroyNow();
        }
    }

    /// <summary>The dress belongs to the trunk, which is gone.</summary>
    [Theory]
    [InlineData("Landlady", true)]
    [InlineData("Docker", false)]
    public void A_torn_leg_keeps_its_part_of_a_skirt(string look, bool keeps)
    {
        ZombieWalk zombie = Prepare();
        // The clothes must be on before the shot, since the leg is looked at as it is torn off.
        // The search includes hidden objects.
        zombie
            .Object.GetBelow<MeshDynamicCutting>(hidden: true)!
            .Wear(Walkers.Of(WalkerKind.Homeless).First(body => body.Look.Name == look));
        Shoot(zombie, "LeftLegBelow");
        SceneObject leg = Find.One<DropPart>()!.Object;
        Assert.Equal(
            keeps,
            leg.GetAllBelow<SkinnedRenderer>().Any(cloth => cloth.IsPartShown((int)BodyPart.Torso) && cloth.TornAbove < 0f)
        );
    }

    [Fact]
    public void Arrows_in_a_limb_go_with_it_and_others_stay()
    {
        ZombieWalk zombie = Prepare();
        foreach (
            ZombiePartDetectOnHit part in zombie
                .Object.GetAllBelow<ZombiePartDetectOnHit>()
                .Where(one => one.part is ZombiePart.LeftArmUpper or ZombiePart.RightArmUpper)
        )
        {
            part.CreateArrow(new SceneObject("Arrow"), new BulletHit { hitPosition = part.Object.Position });
        }

        // Both arrows are counted first, or the single one found after the shot would prove
        // nothing. The pellet meets the forearm, yet the arrow in the upper arm must go too, as
        // the arm leaves whole.
        Assert.Equal(2, Find.All<ArrowInEnv>().Count);
        Shoot(zombie, "LeftArmBelow");
        Assert.Equal(
            ZombiePart.RightArmUpper,
            Assert.Single(Find.All<ArrowInEnv>()).Object.GetAbove<ZombiePartDetectOnHit>()!.part
        );
    }

    /// <summary>Some guns throw single limbs and some don't, but none makes a man vanish.</summary>
    [Theory]
    [InlineData(GunEffect.None)]
    [InlineData(GunEffect.DropPart)]
    [InlineData(GunEffect.ExplosePart)]
    public void A_torso_bursts_once_and_the_battle_counts_one_death(GunEffect effect)
    {
        // Replaces the effect set in the constructor, so the same burst is tried with each kind of
        // gun.
        marksman.Gun.gunConfig!.gunEffect = (byte)effect;
        ZombieWalk zombie = Prepare();
        Gameplay.instance.currentZombieDestroyed = 0;
        // The first two pellets have enough damage for the trunk's 50 health. The other two land
        // in the same frame on a trunk already shot through and must add neither a death nor
        // limbs.
        Shoot(zombie, "BodyUpper BodyUpper BodyBelow BodyUpper");
        field.Run.StepFor(0.2f);
        Assert.True(zombie.isDeadImmediate);
        Assert.Equal(1, Gameplay.instance.currentZombieDestroyed);
        Assert.Equal(5, Find.All<DropPart>().Count);
    }

    /// <summary>Within sight of whoever shot, and not as a heap.</summary>
    [Fact]
    public void What_is_torn_apart_comes_to_lie_around_the_place()
    {
        DummyZombie.AddGround();
        ZombieWalk zombie = Prepare(distance: 1.5f);
        Vector3 place = zombie.Object.Position;
        Shoot(zombie, "BodyUpper BodyUpper");
        // Taken two frames after the shot, while the pieces are still flying. The greatest
        // difference between any two velocities must exceed 3 m/s; pieces that all flew alike
        // would keep the shape of a man.
        Vector3[] flying = [.. Find.All<DropPart>().Select(limb => limb.Object.Get<Body>()!.Velocity)];
        Assert.True(flying.Max(one => flying.Max(other => Vector3.Distance(one, other))) > 3f, "They still are a man.");
        field.Run.StepFor(3f);
        Vector3[] lying = [.. Find.All<DropPart>().Select(limb => limb.Object.Get<Body>()!.CentreOfMass)];
        Assert.Equal(5, lying.Length);
        Assert.All(lying, limb => Assert.InRange(Vector3.Distance(limb, place), 0f, 6f));
        Assert.InRange(lying.Max(one => lying.Max(other => Vector3.Distance(one, other))), 0.8f, 9f);
    }

    /// <summary>Of a kind without loose limbs nothing would be left.</summary>
    [Fact]
    public void A_hound_falls_whole()
    {
        ZombieBase hound = field
            .Game.zombilePool.SpawnZombieType(ZombieModel.Dog, 1130, new Vector3(1000f), needInit: true, biasHealth: 1f)!
            .Get<ZombieBase>()!;
        hound.SetAction("0");
        hound.StartAction(AppearanceType.Normal, new Vector3(0f, 0f, 12f), 180f);
        field.Run.StepUntil(() => hound.IsRunning, 5f);
        // Two pellets of 30 are enough for these 50. A second later the hound must be dead but
        // neither burst nor despawned, so its body still lies there.
        hound.curBodyHP = hound.curTotalHP = 50;
        Shoot(hound, "BodyUpper BodyUpper");
        field.Run.StepFor(1f);
        Assert.Equal((true, false, false), (hound.isDeadAlready, hound.isDeadImmediate, hound.isDespawned));
    }

    [Fact]
    public void A_body_fades_leaves_and_is_whole_in_its_next_life()
    {
        ZombieWalk zombie = Prepare();
        SkinnedRenderer skin = zombie.skinnedMesh.Single().Get<SkinnedRenderer>()!;
        // Kept to tell whether the skin wears its own material. At 1.7 seconds it must wear
        // another one, and at 1.8, once he is despawned, its own again, or he would come back
        // faded.
        Material cloth = skin.Material!;
        zombie.Object.Add<ZombieDissolve>(fading => fading.zombieRoot = zombie).Dissolve();
        field.Run.StepFor(1.7f);
        Assert.Equal((false, false), (zombie.isDespawned, skin.Material == cloth));
        field.Run.StepFor(0.1f);
        Assert.Equal((true, true), (zombie.isDespawned, skin.Material == cloth));
    }

    /// <summary>
    /// The total is far above the 170 of all parts together, so what a pellet takes off depends on
    /// the health of the part and not on the zombie dying of the sum.
    /// </summary>
    private ZombieWalk Prepare(float distance = 12f)
    {
        ZombieWalk zombie = marksman.Walker(distance: distance);
        zombie.totalHP = 10000;
        zombie.curTotalHP = 10000;
        zombie.curHeadHP = 40;
        zombie.curBodyHP = 50;
        zombie.curLArmHP = zombie.curRArmHP = zombie.curLLegHP = zombie.curRLegHP = 20;
        return zombie;
    }

    /// <summary>
    /// The hits only take effect on the body in later frames, so two are run before a test looks
    /// for pieces.
    /// </summary>
    private void Shoot(ZombieBase zombie, string hits)
    {
        Hit(zombie, hits);
        field.Run.Step();
        field.Run.Step();
    }

    /// <summary>
    /// Lands the pellets in the order given without running a frame. Each name must be a ZombiePart
    /// that this zombie has: an unknown one fails in the parse, a missing one at the call.
    /// Vector3.UnitZ is the way from the player to a walker in front of him.
    /// </summary>
    private static void Hit(ZombieBase zombie, string hits)
    {
        List<ZombiePartDetectOnHit> parts = zombie.Object.GetAllBelow<ZombiePartDetectOnHit>();
        foreach (string hit in hits.Split(' '))
        {
            ZombiePartDetectOnHit part = parts.Find(place => place.part == Enum.Parse<ZombiePart>(hit))!;
            part.BeHit(part.Object.Position, Vector3.UnitZ, false);
        }
    }
}
