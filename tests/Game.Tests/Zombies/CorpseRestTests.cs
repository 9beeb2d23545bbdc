/*
 * Drops ragdolls onto prepared ground and measures afterwards whether the bodies lie. Colliders
 * are laid first, because Lies and GroundUnder find the ground by casting rays at them. Then a
 * body is posed or a zombie spawned, its ragdoll takes over from that pose, a blow may push it,
 * and the simulation runs for some seconds before the joints are measured. Tests with dummies step
 * the shared run; those that need a ZombieArena dispose it first and step the arena's own Run
 * instead. Falls differ, so the tests with many bodies count failures and tolerate a few.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Creatures;
using SableFen.Art.Motion;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Kinds;
using SableFen.Game.Zombies.Limbs;
using Xunit.Abstractions;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Game.Tests.Zombies;

/// <summary>However somebody dies, he lies on the ground in the end: nobody kneels, and no limb stands in the air.</summary>
public sealed class CorpseRestTests(ITestOutputHelper output) : IDisposable
{
    /// <summary>
    /// Metres between neighbours in the grid of three by three bodies. Lay sets its walls and posts
    /// by the same distance, so both must use this value.
    /// </summary>
    private const float Apart = 6f;

    /// <summary>Degrees at hip and knee. Whoever lies on his side, bent further, looks from afar as if he knelt.</summary>
    private const float MostBent = 90f;

    /// <summary>Metres above the ground that a joint has at most in a body that lies on its side, one arm along it.</summary>
    private static readonly (string Bone, float Highest)[] joints =
    [
        (Bip.Head, 0.28f),
        (Bip.Spine2, 0.26f),
        (Bip.Pelvis, 0.26f),
        .. Sides.Both.SelectMany(side =>
            ((string, float)[])
                [(Bip.Forearm(side), 0.42f), (Bip.Hand(side), 0.42f), (Bip.Calf(side), 0.42f), (Bip.Foot(side), 0.28f)]
        ),
    ];

    /// <summary>
    /// A clip and the second at which the body is held when the ragdoll takes over. Nine poses just
    /// fill the grid; a tenth would stand in a fourth row, where Lay puts no wall.
    /// </summary>
    private static readonly (string Clip, float Seconds)[] poses =
    [
        ("Idle", 0.1f),
        ("MoveWalk", 0.2f),
        ("MoveWalk", 0.8f),
        ("MoveRun", 0.15f),
        ("MoveRun", 0.45f),
        ("AttackRightHandDown", 0.5f),
        ("AttackLeftHandDown", 0.3f),
        ("CrawlMove", 0.4f),
        ("BeHitFire", 0.6f),
    ];

    /// <summary>
    /// Push along the direction of the blow, height of the point hit above the body's position, and
    /// blast, where 0 means a push alone. The last one has no strength at all, so the body must
    /// collapse by its own weight. Six blows, three directions and nine poses make 162 bodies on
    /// each ground.
    /// </summary>
    private static readonly (float Force, float Height, float Blast)[] blows =
    [
        (3000, 1.3f, 0),
        (3000, 1.65f, 0),
        (3000, 0.5f, 0),
        (6000, 1.2f, 0),
        (1500, 0.1f, 8000), // a grenade at his feet
        (0, 1.2f, 0),
    ];

    private readonly Run run = new(new RunSettings { Seed = 3 });

    /// <summary>
    /// Runs after each test, also after those that have disposed the run themselves, so a second
    /// call must do no harm.
    /// </summary>
    public void Dispose() => run.Dispose();

    /// <summary>
    /// Heights are measured upright, so on a slope they are longer. On steps, a hand or a heel may hang over an edge; in a heap, one
    /// lies on the other.
    /// </summary>
    [Theory]
    [InlineData("flat", 0f, 0.02f)]
    [InlineData("slope", 0.05f, 0.03f)]
    [InlineData("stairs", 0.17f, 0.08f)]
    [InlineData("heap", 0.2f, 0.04f)]
    [InlineData("walls and posts", 0f, 0.08f)]
    public void Whoever_is_killed_lies_down(string ground, float higher, float mayNot)
    {
        GlobalLayers.SetLayerCollisions();
        Lay(ground);
        int all = 0,
            wrong = 0;
        foreach ((float force, float height, float blast) in blows)
        {
            foreach (Vector3 away in (Vector3[])[-Vector3.UnitZ, Vector3.UnitZ, -Vector3.UnitX])
            {
                // Starts empty for each blow and direction, because its count also tells the next
                // body's square.
                var dead = new List<(DummyZombie Body, ZombieRagdoll Ragdoll)>();
                foreach ((string clip, float seconds) in poses)
                {
                    // The count gives column and row: body 0 stands at (-1, -1), body 4 in the
                    // middle, body 8 at (1, 1).
                    Vector3 square = new(dead.Count % 3 - 1, 0, dead.Count / 3 - 1);
                    // The ray starts about 10 m up, above the stairs and the slope at these
                    // squares, so that each body stands on the surface there. In a heap they are
                    // 0.4 m apart and fall over each other.
                    DummyZombie body = Stand(
                        GroundUnder(square * (ground == "heap" ? 0.4f : Apart) + Vector3.UnitY * 10),
                        clip,
                        seconds
                    );
                    var ragdoll = new ZombieRagdoll(body, RagdollBoneType.HumanBone);
                    ragdoll.CreateRagdoll();
                    // The point hit moves sideways by a tenth of the clip time, 8 cm for 0.8 s, so
                    // the blow isn't quite central.
                    ragdoll.ApplyRagdollEffect(
                        Blow(away, force, blast, body.Object.Position + new Vector3(seconds * 0.1f, height, 0))
                    );
                    dead.Add((body, ragdoll));
                }

                run.StepFor(8f);
                all += dead.Count;
                wrong += dead.Count(one => !Lies(one.Body.Armature, higher));
                // The next round uses the same squares, so these bodies have to be gone before it
                // begins.
                foreach ((DummyZombie body, ZombieRagdoll ragdoll) in dead)
                {
                    ragdoll.Cleanup();
                    body.Object.DestroyNow();
                }
            }
        }

        output.WriteLine($"{ground}: {wrong} of {all} do not lie");
        // Of 162 bodies, a share of 0.02 allows 3.24: three may fail, a fourth fails the test.
        Assert.True(wrong <= all * mayNot, $"{wrong} of {all} do not lie");
    }

    /// <summary>It stretches, no more. Also who was frozen stiff.</summary>
    [Fact]
    public void After_its_death_clip_a_body_settles_without_a_leap()
    {
        GlobalLayers.SetLayerCollisions();
        DummyZombie.AddGround();
        Assert.All(WalkerClips.Names.Where(name => name.Contains("Dead")), clip =>
        {
            // A minute is meant to be past the end of the clip, so that the ragdoll begins from
            // the last pose.
            Armature body = Stand(default, clip, 60).Armature;
            Vector3 hips = body[Bip.Pelvis].Position,
                last = hips;
            var ragdoll = new ZombieRagdoll(body.Object.Get<DummyZombie>()!, RagdollBoneType.HumanBone);
            ragdoll.CreateRagdoll();
            for (int i = 0; i < 300; i++)
            {
                run.Step();
                Vector3 now = body[Bip.Pelvis].Position;
                // The two limits catch different faults: this one a leap within one step, the next
                // a slow slide. 300 steps of just under 3 cm would pass here and still carry the
                // hips almost 9 m.
                Assert.InRange(Vector3.Distance(last, now), 0, 0.03f);
                Assert.InRange(Vector3.Distance(hips, now), 0, 0.35f);
                last = now;
            }

            Assert.True(ragdoll.IsResting, $"{clip} moves");
            Assert.True(Lies(body, 0), $"{clip} doesn't lie: bent by {Bend(body, Side.Left):0} and {Bend(body, Side.Right):0}");
            ragdoll.Cleanup();
            body.Object.DestroyNow();
        });
    }

    /// <summary>Each on its own skeleton, shot and blown up as it stands.</summary>
    [Theory]
    [InlineData(ZombieModel.Policeman, 1170, RagdollBoneType.HumanBone)]
    [InlineData(ZombieModel.Machinist, 1140, RagdollBoneType.HumanBone)]
    [InlineData(ZombieModel.Scientist, 1220, RagdollBoneType.HumanBone)]
    [InlineData(ZombieModel.Singer, 1260, RagdollBoneType.HumanBone)]
    [InlineData(ZombieModel.CrawlCeiling, 1060, RagdollBoneType.HumanBone)]
    [InlineData(ZombieModel.Dog, 1130, RagdollBoneType.Dog)]
    [InlineData(ZombieModel.Desmodus, 1150, RagdollBoneType.Desmodus)]
    public void Every_kind_lies_down(ZombieModel model, int id, RagdollBoneType bones)
    {
        run.Dispose();
        using var field = new ZombieArena();
        DummyZombie.AddGround();
        int wrong = 0;
        // The number picks the blow: direction by quarter turns, the stronger push for the first
        // four, a blast for the last four. Number 9 is pushed at 90 degrees with 1500 and a blast
        // of 8000, 0.18 m off the middle.
        for (int i = 0; i < 12; i++)
        {
            ZombieBase zombie = field
                .Game.zombilePool.SpawnZombieType(model, id, new Vector3(0, 0.02f, 0), true, 1f)!
                .Get<ZombieBase>()!;
            field.Run.StepFor(0.1f);
            // Switched off before it is placed, so that its own behaviour doesn't move it away
            // from the pose set next.
            zombie.On = false;
            zombie.Object.SetPose(new Vector3(0, 0.02f, 0), Quaternion.Identity);
            var ragdoll = new ZombieRagdoll(zombie, bones);
            ragdoll.CreateRagdoll();
            Vector3 away = Vector3.Transform(Vector3.UnitZ, Angles.ToRotation(0, i * 90));
            ragdoll.ApplyRagdollEffect(Blow(away, i < 4 ? 3000 : 1500, i < 8 ? 0 : 8000, new Vector3(0.02f * i, 1, 0)));
            field.Run.StepFor(6f);
            string[] trunk =
                bones == RagdollBoneType.Desmodus ? ["Bone001", "Bone004", "Bone007_delete"] : [Bip.Pelvis, Bip.Spine2, Bip.Head];
            Armature body = zombie.Object.Get<Armature>()!;
            // The highest bone of the trunk decides: a single one above 0.4 m makes the body count
            // as wrong.
            wrong += trunk.Max(bone => body[bone].Position.Y) > 0.4f ? 1 : 0;
            if (bones == RagdollBoneType.Desmodus)
            {
                Vector3 Tip(Side side) => BatSkeleton.Tip(side, 0) - BatSkeleton.Wrist(side);
                // Turns a point given in the bone's own axes into the world and takes its height,
                // since the end of a wing or of the bell has no bone to ask.
                float HeightOf(string bone, Vector3 point) =>
                    (body[bone].Position + Vector3.Transform(point, body[bone].Rotation)).Y;
                float bell = HeightOf(BatSkeleton.Bell, new Vector3(0, -0.34f, 0)),
                    wing = Sides.Both.Max(side => HeightOf(BatSkeleton.Finger(side, 0), Tip(side)));
                Assert.InRange(bell, 0f, 0.15f);
                Assert.InRange(wing, -0.05f, 0.15f);
            }

            ragdoll.Cleanup();
            zombie.Object.DestroyNow();
        }

        output.WriteLine($"{model}: {wrong} of 12 do not lie");
        Assert.InRange(wrong, 0, 1);
    }

    /// <summary>On its belly, its back arched, it looks from the front as if it sat there.</summary>
    [Fact]
    public void A_hound_lies_on_its_side()
    {
        run.Dispose();
        using var field = new ZombieArena();
        DummyZombie.AddGround();
        var marksman = new Marksman(field, GunType.ShotGun);
        int sitting = 0;
        // Twelve moments of its run times four strengths. Hound 29 is shot after 1.85 s (29 % 12 =
        // 5) with a force of 2400 (29 / 12 = 2).
        for (int i = 0; i < 48; i++)
        {
            ZombieBase hound = field
                .Game.zombilePool.SpawnZombieType(ZombieModel.Dog, 1130, new Vector3(1000f), needInit: true, biasHealth: 1f)!
                .Get<ZombieBase>()!;
            hound.SetAction("0");
            hound.StartAction(AppearanceType.Normal, new Vector3(0f, 0f, 14f), 180f);
            field.Run.StepFor(1.6f + i % 12 * 0.05f);
            marksman.Gun.gunConfig!.ragdollForce = i / 12 * 1200f;
            Marksman.Hit(hound, ZombiePart.BodyUpper, 100_000);
            field.Run.StepFor(3.5f);
            Armature body = hound.Object.Get<Armature>()!;
            // Taking the rest rotation out leaves how far the pelvis has turned since the skeleton
            // stood. Up turned by it has a height near 1 on the belly and near 0 on the side;
            // above 0.6, a tilt of less than about 53 degrees, it counts as sitting.
            Quaternion turned = body[Bip.Pelvis].Rotation * Quaternion.Conjugate(body.Skeleton[Bip.Pelvis].Rotation);
            Assert.NotNull(hound.myRagdoll);
            sitting += Vector3.Transform(Vector3.UnitY, turned).Y > 0.6f ? 1 : 0;
            hound.Despawn(true);
            field.Run.StepFor(0.1f);
        }

        output.WriteLine($"{sitting} of 48 sit");
        Assert.InRange(sitting, 0, 1);
    }

    /// <summary>Fire leaves the fall to a clip, which knows nothing of the steps under it.</summary>
    [Theory]
    [InlineData(PerformanceLevel.High)]
    [InlineData(PerformanceLevel.Low)]
    public void Whoever_burns_on_a_stair_lies_on_its_steps(PerformanceLevel level)
    {
        run.Dispose();
        using var field = new ZombieArena();
        DeviceInfo.instance.performanceLevel = level;
        var marksman = new Marksman(field);
        Lay("flat");
        ZombieWalk burning = marksman.Walker();
        // Steps are laid around him where he already stands, and they rise from him both ways. A
        // box is 1 m high and its centre 0.5 m below its step, so the top of step 0 is level with
        // his feet and that of step 3 is 0.48 m higher.
        for (int i = 0; i < 20; i++)
        {
            AddBox(burning.Object.Position + new Vector3(0, i * 0.16f - 0.5f, i * 0.32f), new(4, 1, 0.32f), pitch: 0);
            AddBox(burning.Object.Position + new Vector3(0, i * 0.16f - 0.5f, -i * 0.32f), new(4, 1, 0.32f), pitch: 0);
        }

        burning.ReduceHPBySkill(AnimSkill.Fire, 100_000);
        // The pattern also fails while there is no ragdoll yet, so this waits for the clip to end
        // in one and for that to come to rest.
        Assert.True(field.Run.StepUntil(() => burning.myRagdoll is { IsResting: true }, 9f));
        Assert.True(Lies(burning.Object.Get<Armature>()!, 0.17f));
    }

    /// <summary>
    /// Setting the time alone leaves the bones where they were; sampling at once puts them in the
    /// pose from which the ragdoll is built.
    /// </summary>
    private static DummyZombie Stand(Vector3 place, string clip, float seconds)
    {
        DummyZombie body = DummyZombie.Create(place, clip: clip);
        ClipPlayer player = body.Object.Get<ClipPlayer>()!;
        player[clip]!.Time = seconds;
        player.SampleNow();
        return body;
    }

    /// <summary>
    /// The blast has its centre half a metre behind the point, so that it drives the body the same
    /// way as the push. For a blow along Z at (0, 1, 0) it is at (0, 1, -0.5). The direction must
    /// have length 1, or force and distance change with it.
    /// </summary>
    private static RagdollEffect Blow(Vector3 away, float force, float blast, Vector3 point)
    {
        var blow = new RagdollEffect();
        if (blast > 0)
        {
            blow.SetMixEffect(away * force, point - away * 0.5f, blast, point - away * 0.5f, 100);
        }
        else
        {
            blow.SetForceEffect(away * force, point);
        }

        return blow;
    }

    /// <summary>
    /// Joints must be low over the ground beneath each of them, hands and feet not far above elbows
    /// and knees, and the legs nearly straight. The bend is the mean of both legs: 120 and 50
    /// degrees give 85 and pass.
    /// </summary>
    internal static bool Lies(Armature body, float higher) =>
        joints.All(joint => body[joint.Bone].Position.Y - GroundUnder(body[joint.Bone].Position).Y < joint.Highest + higher)
        && Sides.Both.All(side =>
            Rise(body, Bip.Forearm(side), Bip.Hand(side)) < 0.18f && Rise(body, Bip.Calf(side), Bip.Foot(side)) < 0.25f
        )
        && Sides.Both.Average(side => Bend(body, side)) < MostBent;

    /// <summary>Degrees at hip and knee together: 180 for one who sits on a chair.</summary>
    private static float Bend(Armature body, Side side)
    {
        Vector3 Way(string from, string to) => Vector3.Normalize(body[to].Position - body[from].Position);
        Vector3 thigh = Way(Bip.Thigh(side), Bip.Calf(side));
        // Rounding can bring the product of two unit vectors just above 1, where Acos gives NaN,
        // and a body with NaN would count as not lying. Neck to pelvis points the same way as the
        // thigh in a straight body, which gives 0.
        float hip = MathF.Acos(Math.Clamp(Vector3.Dot(thigh, Way(Bip.Neck, Bip.Pelvis)), -1f, 1f));
        float knee = MathF.Acos(Math.Clamp(Vector3.Dot(thigh, Way(Bip.Calf(side), Bip.Foot(side))), -1f, 1f));
        return (hip + knee) * 180f / MathF.PI;
    }

    private static float Rise(Armature body, string from, string to) => body[to].Position.Y - body[from].Position.Y;

    /// <summary>
    /// The ray starts 0.3 m higher, so that a joint sunk a little into the ground still finds the
    /// surface above it. Where nothing is hit, the lowest float makes the joint seem endlessly
    /// high, and Lies fails.
    /// </summary>
    private static Vector3 GroundUnder(Vector3 place) =>
        Physics.RayCast(place + Vector3.UnitY * 0.3f, -Vector3.UnitY, out RayHit hit, 20f, GlobalLayersMask.GroundMask)
            ? hit.Point
            : place with
            {
                Y = float.MinValue,
            };

    /// <summary>
    /// "flat" and "heap" get the plain ground alone. The other names add boxes above it or on it;
    /// an unknown name adds nothing and would pass for flat.
    /// </summary>
    private static void Lay(string ground)
    {
        DummyZombie.AddGround();
        for (int i = -30; ground == "stairs" && i < 30; i++)
        {
            AddBox(new(0, 5 + i * 0.16f, i * 0.32f), new(40, 1, 0.32f), pitch: 0);
        }

        // The same squares as those of the bodies: each has a wall 0.7 m to one side and a thin
        // post 0.84 m to the other, on which it may get stuck leaning.
        for (int i = 0; ground == "walls and posts" && i < 9; i++)
        {
            Vector3 square = new Vector3(i % 3 - 1, 0, i / 3 - 1) * Apart;
            AddBox(square + new Vector3(0, 1, 0.8f), new(3, 2, 0.2f), pitch: 0);
            AddBox(square + new Vector3(-0.1f, 1, -0.9f), new(0.12f, 2, 0.12f), pitch: 0);
        }

        if (ground == "slope")
        {
            AddBox(new(0, 5, 0), new(80, 1, 80), pitch: 14);
        }
    }

    /// <summary>
    /// The layer is what lets the ray in GroundUnder find the box; on another layer bodies would be
    /// measured against the ground beneath it.
    /// </summary>
    private static void AddBox(Vector3 centre, Vector3 size, float pitch) =>
        new SceneObject("Ground")
        {
            LocalPosition = centre,
            LocalScale = size,
            LocalAngles = new Vector3(pitch, 0, 0),
            Layer = GlobalLayers.Ground,
        }.Add<BoxCollider>();
}
