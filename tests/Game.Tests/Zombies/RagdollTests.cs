/*
 * Drops bodies as ragdolls on a plain ground and measures how they fall, rest and get up for
 * another use. Most tests pose a DummyZombie with a clip, wrap it in a ZombieRagdoll and call
 * Fall, which creates the physical bodies and then pushes them. The run is stepped and bone
 * positions are read back from the armature. Where a body is used again, Cleanup comes before its
 * clip is sampled, so that the animation has the bones to itself. Expected lengths and directions
 * come from the skeleton at rest.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Limbs;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Game.Tests.Zombies;

public sealed class RagdollTests : IDisposable
{
    /// <summary>
    /// The fixed seed keeps chance the same from one run of the tests to the next. As a field it
    /// exists before the constructor adds the ground to its scene.
    /// </summary>
    private readonly Run run = new(new RunSettings { Seed = 3 });

    public RagdollTests()
    {
        // The layers' rules decide what a falling body can hit, so they are set before anything
        // falls.
        GlobalLayers.SetLayerCollisions();
        DummyZombie.AddGround();
    }

    public void Dispose() => run.Dispose();

    /// <summary>
    /// Thirty walkers take the same push, hit at points from 0.08 m on one side to about 0.09 m on
    /// the other. Small differences must be enough to vary the landing.
    /// </summary>
    [Fact]
    public void Shots_from_the_front_do_not_lay_everybody_on_the_back()
    {
        var chests = new List<float>();
        for (int i = 0; i < 30; i++)
        {
            DummyZombie corpse = DummyZombie.Create(clip: "MoveWalk");
            var ragdoll = new ZombieRagdoll(corpse, RagdollBoneType.HumanBone);
            Fall(ragdoll, Vector3.UnitZ * -3000, new Vector3(i * 0.006f - 0.08f, 1.3f, 0));
            run.StepFor(3);
            // The rotation at rest is taken out, so that UnitZ means the front of the chest
            // whatever way the bone's own axes point.
            Quaternion turned =
                corpse.Armature[Bip.Spine2].Rotation * Quaternion.Inverse(HumanSkeleton.Shared[Bip.Spine2].Rotation);
            // Height of the chest's direction: near 1 he lies on his back, near -1 on his face,
            // and around 0 on his side.
            chests.Add(Vector3.Transform(Vector3.UnitZ, turned).Y);
            ragdoll.Cleanup();
            corpse.Object.DestroyNow();
        }

        // From 2 to 18 of the 30 may lie on their backs, and at least one must lie on his face.
        Assert.InRange(chests.Count(up => up > 0.7f), 2, 18);
        Assert.Contains(chests, up => up < -0.5f);
    }

    /// <summary>The strongest gun and the weakest, from every side, in the middle of whatever the zombies were doing.</summary>
    [Theory]
    [InlineData("MoveWalk", 0, 1, 1.3f, 2500)]
    [InlineData("MoveRun", 0, 1, 1.65f, 6000)]
    [InlineData("AttackRightHandDown", 1, 0.3f, 0.8f, 5200)]
    [InlineData("CrawlMove", -1, 0.5f, 0.3f, 4200)]
    [InlineData("Idle", 0.2f, -1, 1.2f, 0)]
    public void A_killed_man_is_thrown_falls_and_rests(string clip, float x, float z, float height, float force)
    {
        DummyZombie corpse = DummyZombie.Create(clip: clip);
        var ragdoll = new ZombieRagdoll(corpse, RagdollBoneType.HumanBone);
        // Normalized first, so force is the whole strength of the push however long (x, z) is.
        // With a force of 0 he just collapses.
        Fall(ragdoll, Vector3.Normalize(new Vector3(x, 0, z)) * force, new Vector3(0, height, 0));
        // Counts frames as sixtieths of a second and gives up after six seconds. The joints are
        // checked at each step, since a limb torn off for a moment would not show in the final
        // pose.
        for (float seconds = 0; seconds < 6 && !ragdoll.IsResting; seconds += 1 / 60f)
        {
            run.Step();
            CheckWhole(corpse.Armature);
        }

        Assert.True(ragdoll.IsResting);
        Vector3 trunk = corpse.Armature[Bip.Pelvis].Position;
        // Low enough to be lying and not kneeling or sitting, but not sunk into the ground. The
        // head gets 0.1 m more room.
        Assert.InRange(trunk.Y, 0.02f, 0.35f);
        Assert.InRange(corpse.Armature[Bip.Head].Position.Y, 0.02f, 0.45f);
        // A crawler lies too low to be thrown far and a force of 0 throws nobody, so neither is
        // measured.
        if (force > 2000 && clip != "CrawlMove")
        {
            // He starts at the origin, so this is how far he went along the push. With (0, 1), a
            // pelvis at z = 0.4 gives 0.4 and passes.
            Assert.True(trunk.X * x + trunk.Z * z > 0.25f, $"thrown to {trunk}");
        }
    }

    /// <summary>What turns the standing as they fall would turn one who lies on the ground like a clock's hand.</summary>
    [Fact]
    public void Whoever_dies_crawling_lies_as_he_crawled()
    {
        var turns = new List<float>();
        for (int i = 0; i < 10; i++)
        {
            DummyZombie corpse = DummyZombie.Create(clip: "CrawlMove");
            // The direction from pelvis to neck as seen from above. It reads the armature at the
            // time of the call, so the same function serves before and after the fall.
            Vector2 Heading()
            {
                Vector3 spine = corpse.Armature[Bip.Neck].Position - corpse.Armature[Bip.Pelvis].Position;
                return Vector2.Normalize(new Vector2(spine.X, spine.Z));
            }

            Vector2 before = Heading();
            var ragdoll = new ZombieRagdoll(corpse, RagdollBoneType.HumanBone);
            // Hits around the head, from 0.05 m on one side to 0.04 m on the other. So far from
            // the middle of the body, a push has the most leverage to spin it.
            Fall(ragdoll, Vector3.UnitZ * -2500, corpse.Armature[Bip.Head].Position + Vector3.UnitX * (i * 0.01f - 0.05f));
            run.StepFor(3);
            // The angle between two unit vectors, in degrees. It has no sign, so turns to the left
            // and right count alike.
            turns.Add(MathF.Acos(Vector2.Dot(before, Heading())) * 180f / MathF.PI);
            ragdoll.Cleanup();
            corpse.Object.DestroyNow();
        }

        Assert.All(turns, degrees => Assert.InRange(degrees, 0f, 30f));
    }

    [Fact]
    public void A_body_is_used_again_as_if_it_had_never_fallen()
    {
        // One ragdoll object goes through three lives. The left hand's place in the idle pose is
        // the measure, taken before the first fall.
        DummyZombie corpse = DummyZombie.Create(new Vector3(2, 0, 0), clip: "Idle");
        Vector3 hand = corpse.Armature[Bip.Hand(Side.Left)].Position;
        var ragdoll = new ZombieRagdoll(corpse, RagdollBoneType.HumanBone);
        for (int life = 0; life < 3; life++)
        {
            Fall(ragdoll, new Vector3(0, 0, 4000), new Vector3(2, 1.2f, 0));
            run.StepFor(1.5f);
            // The hand must have moved well away, or finding it back in place would prove nothing.
            Assert.True(Vector3.Distance(hand, corpse.Armature[Bip.Hand(Side.Left)].Position) > 0.4f);
            // The ragdoll has to let go of the bones before the clip is sampled. Rewinding to 0
            // gives the very pose that was measured, to within a millimetre.
            ragdoll.Cleanup();
            corpse.Object.Get<ClipPlayer>()!["Idle"]!.Time = 0f;
            corpse.Object.Get<ClipPlayer>()!.SampleNow();
            Assert.Equal(0f, Vector3.Distance(hand, corpse.Armature[Bip.Hand(Side.Left)].Position), 1e-3f);
        }
    }

    [Fact]
    public void Slow_motion_nearly_holds_a_falling_body_in_the_air()
    {
        // Starts 5 m up and gets no push, so gravity alone moves it and the ground is out of
        // reach.
        DummyZombie corpse = DummyZombie.Create(new Vector3(0, 5, 0));
        var ragdoll = new ZombieRagdoll(corpse, RagdollBoneType.HumanBone);
        ragdoll.CreateRagdoll();
        Vector3 before = corpse.Armature[Bip.Pelvis].Position;
        // Two seconds at a tenth of the pace are 0.2 s of falling: half of 9.8 times 0.2 squared
        // is about 0.2 m. At full pace it would be nearly 20 m.
        ragdoll.Pace = 0.1f;
        run.StepFor(2f);
        Assert.Equal(0.2f, before.Y - corpse.Armature[Bip.Pelvis].Position.Y, 0.05f); // As far as usual in a fifth of a second.
    }

    [Fact]
    public void Without_its_colliders_it_falls_through_the_ground()
    {
        DummyZombie corpse = DummyZombie.Create(clip: "Idle");
        var ragdoll = new ZombieRagdoll(corpse, RagdollBoneType.HumanBone);
        // No push at all: it sinks down where it stands, and the ground must hold it.
        Fall(ragdoll, default, default);
        run.StepFor(1.5f);
        Assert.InRange(corpse.Armature[Bip.Pelvis].Position.Y, 0f, 1f);
        ragdoll.DisableRagdoll();
        run.StepFor(1f);
        // More than a metre under the ground within a second, so the bodies still fall after
        // DisableRagdoll and have merely lost what they collided with.
        Assert.True(corpse.Armature[Bip.Pelvis].Position.Y < -1f);

        // The bones are far below the ground now. Without sampling the standing pose again, the
        // next fall would start from there.
        ragdoll.Cleanup();
        corpse.Object.Get<ClipPlayer>()!["Idle"]!.Time = 0f;
        corpse.Object.Get<ClipPlayer>()!.SampleNow();
        Fall(ragdoll, default, default); // The next life is solid again.
        run.StepFor(1.5f);
        Assert.InRange(corpse.Armature[Bip.Pelvis].Position.Y, 0f, 1f);
    }

    [Fact]
    public void A_flying_head_hangs_on_its_root()
    {
        // A rig built by hand, with pairs of bones 0.1 m to the left and right. Parents are listed
        // before their children.
        Skeleton rig = new();
        foreach (
            (string name, string? parent, Vector3 place) in (ReadOnlySpan<(string, string?, Vector3)>)
                [
                    ("ZM_0003_BoneRoot", null, new(0, 1, 0)),
                    ("Bone008", "ZM_0003_BoneRoot", new(0, 1.1f, 0)),
                    ("Bone029", "Bone008", new(0, 1.2f, 0)),
                    ("Bone017", "Bone008", new(-0.1f, 1, 0)),
                    ("Bone017(mirrored)", "Bone008", new(0.1f, 1, 0)),
                    ("Bone002", "Bone008", new(0, 1.3f, 0)),
                    ("Bone035", "Bone002", new(-0.1f, 1.3f, 0)),
                    ("Bone035(mirrored)", "Bone002", new(0.1f, 1.3f, 0)),
                ]
        )
        {
            rig.Add(name, parent, place, Quaternion.Identity);
        }

        var head = new SceneObject("Head");
        Armature body = head.Add<Armature>(armature => armature.Skeleton = rig);
        var ragdoll = new ZombieRagdoll(head.Add<DummyZombie>(), RagdollBoneType.FlyHead);
        Fall(ragdoll, Vector3.UnitZ * 500, new Vector3(0, 1, 0));
        Assert.True(run.StepUntil(() => ragdoll.IsResting, 6f));

        // A ball of 0.24 m about its neck, and no limb has come off.
        Assert.InRange(body["Bone002"].Position.Y, 0f, 0.5f);
        // Distances to the root are compared and not positions, because the whole head has flown
        // and rolled. Each part may stray 0.05 m from its distance at rest.
        Assert.All((string[])["Bone017", "Bone017(mirrored)", "Bone029", "Bone002"], part =>
            Assert.Equal(
                Vector3.Distance(rig[part].Position, rig["ZM_0003_BoneRoot"].Position),
                Vector3.Distance(body[part].Position, body["ZM_0003_BoneRoot"].Position),
                0.05f
            )
        );
    }

    [Fact]
    public void Impulses_are_scaled_by_their_source()
    {
        var effect = new RagdollEffect();
        // A plain force of 1000 comes out as 700.
        effect.SetForceEffect(new Vector3(0, 0, 1000), new Vector3(1, 2, 3));
        Assert.Equal((RagdollEffectType.Force, 700f), (effect.type, effect.force.Z));
        // In a mix the force keeps its full 1500, and the explosion's point goes down from height
        // 2 to -1, which puts it below the body to lift it.
        effect.SetMixEffect(new Vector3(0, 0, 1500), default, 8000, new Vector3(1, 2, 3), 100);
        Assert.Equal((RagdollEffectType.Mix, 1500f, new Vector3(1, -1, 3)), (effect.type, effect.force.Z, effect.explosionPoint));
        Assert.Equal((20f, 30f), (MassOf(ZombieModel.Homeless), MassOf(ZombieModel.Venom)));
    }

    /// <summary>
    /// The mass is known from construction on; no ragdoll has to be created for it.
    /// </summary>
    private static float MassOf(ZombieModel model) =>
        new ZombieRagdoll(DummyZombie.Create(model: model), RagdollBoneType.HumanBone).totalMass;

    /// <summary>
    /// The ragdoll is created before the effect is applied, since the push needs physical bodies to
    /// act on. The push goes through SetForceEffect and so arrives weaker than the number given.
    /// </summary>
    private static void Fall(ZombieRagdoll ragdoll, Vector3 push, Vector3 point)
    {
        ragdoll.CreateRagdoll();
        var effect = new RagdollEffect();
        effect.SetForceEffect(push, point);
        ragdoll.ApplyRagdollEffect(effect);
    }

    /// <summary>Joints hold, knees do not bend forward, and nothing goes through the ground or to the sky.</summary>
    private static void CheckWhole(Armature body)
    {
        foreach (Side side in Sides.Both)
        {
            foreach (
                (string from, string to) in (ReadOnlySpan<(string, string)>)
                    [(Bip.Thigh(side), Bip.Calf(side)), (Bip.Calf(side), Bip.Foot(side)), (Bip.UpperArm(side), Bip.Forearm(side))]
            )
            {
                // The length of the bone at rest. A joint may give way by 0.05 m before it counts
                // as torn.
                float length = Vector3.Distance(HumanSkeleton.Shared[from].Position, HumanSkeleton.Shared[to].Position);
                Assert.Equal(length, Vector3.Distance(body[from].Position, body[to].Position), 0.05f);
                Assert.InRange(body[to].Position.Y, -0.06f, 3f);
            }

            Vector3 shin = body[Bip.Foot(side)].Position - body[Bip.Calf(side)].Position;
            // How far the thigh has turned from rest. For a unit quaternion the conjugate is the
            // inverse.
            Quaternion rotation =
                body[Bip.Thigh(side)].Rotation * Quaternion.Conjugate(HumanSkeleton.Shared[Bip.Thigh(side)].Rotation);
            // The share of the shin that points to the thigh's front: about 0 for a straight leg,
            // negative for a knee bent as it should. The limit of 0.35 allows some 20 degrees the
            // wrong way.
            float forward = Vector3.Dot(Vector3.Normalize(shin), Vector3.Transform(Vector3.UnitZ, rotation));
            Assert.True(forward < 0.35f, $"a knee is bent forward: {forward:F2}");
        }
    }
}
