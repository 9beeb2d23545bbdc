using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Sculpting;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Limbs;
using Xunit.Abstractions;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Game.Tests.Zombies;

/// <summary>Arms hang on shoulders in every pose: bare ones neither end in flat stumps in front of the chest nor come out of the back.</summary>
public sealed class ShoulderTests(ITestOutputHelper output) : IDisposable
{
    /// <summary>Metres from the joint to the skin around it, in the bind pose.</summary>
    private const float Nearest = 0.03f,
        Farthest = 0.06f;

    private readonly Run run = new(new RunSettings { Seed = 5 });

    public void Dispose() => run.Dispose();

    [Theory]
    [InlineData(WalkerKind.Homeless, "Waitress")]
    [InlineData(WalkerKind.Homeless, "Barman")]
    [InlineData(WalkerKind.Machinist, "Welder")]
    public void Skin_stays_round_a_shoulder_whatever_the_arm_does(WalkerKind kind, string look)
    {
        Vertex[] skin = AroundShoulders(kind, look);
        string[] clips = ["Idle", "MoveWalk", "MoveRun", "AttackRightHandDown", "AttackLeftHandDown", "AttackHead", "CrawlMove"];
        DummyZombie[] bodies = [.. clips.Select((clip, i) => DummyZombie.Create(new Vector3(i * 2, 0, 0), 0, clip))];
        float least = 1;
        for (int i = 0; i < 16; i++)
        {
            run.StepFor(0.1f);
            least = MathF.Min(least, bodies.Min(body => Left(skin, body.Armature)));
        }

        output.WriteLine($"{look}: {least:P0} of the way from the joint to the skin is left");
        Assert.InRange(least, 0.8f, 1);
    }

    [Fact]
    public void The_fallen_have_no_arms_in_their_trunks()
    {
        const int Bodies = 48;
        GlobalLayers.SetLayerCollisions();
        DummyZombie.AddGround();
        Vertex[] skin = AroundShoulders(WalkerKind.Homeless, "Waitress");
        string[] clips = ["Idle", "MoveWalk", "MoveRun", "AttackRightHandDown", "CrawlMove", "BeHitFire"];
        var fallen = new List<DummyZombie>();
        for (int i = 0; i < Bodies; i++)
        {
            DummyZombie body = DummyZombie.Create(new Vector3(i % 6 * 5 - 12, 0, i / 6 * 5 - 8), i * 15, clips[i % clips.Length]);
            var ragdoll = new ZombieRagdoll(body, RagdollBoneType.HumanBone);
            ragdoll.CreateRagdoll();
            var blow = new RagdollEffect();
            blow.SetForceEffect(
                new Vector3(i % 3 - 1, 0.1f, i % 4 < 2 ? 1 : -1) * 2500,
                body.Object.Position + new Vector3(i * 0.03f, 1.2f, 0)
            );
            ragdoll.ApplyRagdollEffect(blow);
            fallen.Add(body);
        }

        run.StepFor(5);
        var trunk = new Sculpture();
        Look look = Walkers.Of(WalkerKind.Homeless).First(body => body.Look.Name == "Waitress").Look;
        new Tailor(look, new SkinBones()).Body.AddTorso(trunk, MaterialId.Skin);
        int inside = fallen.Sum(body => Sides.Both.Count(side => IsInside(trunk, body.Armature, side)));
        float least = fallen.Min(body => Left(skin, body.Armature));
        output.WriteLine($"{inside} of {Bodies * 2} upper arms in the trunk, {least:P0} left of shoulders");
        Assert.InRange(inside, 0, 2);
        Assert.InRange(least, 0.4f, 1);
    }

    private static Vertex[] AroundShoulders(WalkerKind kind, string look) =>
        [
            .. Walkers
                .Of(kind)
                .First(body => body.Look.Name == look)
                .Mesh.Data.Vertices.Where(vertex =>
                    Sides.Both.Any(side => Vector3.Distance(vertex.Position, Joint(side).Position) is > Nearest and < Farthest)
                ),
        ];

    /// <summary>The share of its distance from the joint that skin keeps where it is drawn in most.</summary>
    private static float Left(Vertex[] skin, Armature body) =>
        skin.Min(vertex =>
        {
            SkeletonBone joint = Joint(vertex.Position.X < 0 ? Side.Left : Side.Right);
            Vector3 now = body.Pose.PositionOf(HumanSkeleton.Shared.Index(joint.Name));
            return Vector3.Distance(vertex.Moved(body.Skin), now) / Vector3.Distance(vertex.Position, joint.Position);
        });

    private static SkeletonBone Joint(Side side) => HumanSkeleton.Shared[Bip.UpperArm(side)];

    /// <summary>Whether the lower half of an upper arm lies under the skin of the trunk.</summary>
    private static bool IsInside(Sculpture trunk, Armature body, Side side)
    {
        Matrix4x4.Invert(body.Skin[HumanSkeleton.Shared.Index(Bip.Spine2)], out Matrix4x4 back);
        Vector3 At(string bone) => Vector3.Transform(body.Pose.PositionOf(HumanSkeleton.Shared.Index(bone)), back);
        Vector3 shoulder = At(Bip.UpperArm(side)),
            elbow = At(Bip.Forearm(side));
        return Enumerable
            .Range(5, 6)
            .Select(tenth => Vector3.Lerp(shoulder, elbow, tenth / 10f))
            .Any(p => trunk.Distance(p with { X = -p.X }, out _) < 0); // Sculptures are mirrored to become meshes.
    }
}
