/*
 * Measures how far skinning squeezes or misplaces the flesh of upper arms, in animated poses, in
 * ragdolls and in the mesh of a torn arm. Vertices are chosen once by their place in the bind
 * pose, then moved with the skin matrices of a body, and their distance from joint or bone is
 * compared with what it was. The shares printed and asserted are those of the worst vertex of the
 * worst body, so one bad spot is enough to fail. The last test needs no pose and reads the index
 * range of an arm straight from the mesh.
 */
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
        // One body for each clip, two metres apart, so that a single run plays all the clips at
        // once.
        DummyZombie[] bodies = [.. clips.Select((clip, i) => DummyZombie.Create(new Vector3(i * 2, 0, 0), 0, clip))];
        // Starting from 1 means that only shrinking is recorded: skin that moves outwards cannot
        // raise the result, and the upper bound of the assertion holds by itself.
        float least = 1;
        for (int i = 0; i < 16; i++)
        {
            // Sixteen steps of 0.1 s sample the first 1.6 seconds of the clips, not just their
            // end.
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
        // Two sets of vertices: a shell around the joints for the shoulders, and a tube around the
        // bone for the upper arms. Both are picked in the bind pose, before any body falls.
        Vertex[] skin = AroundShoulders(WalkerKind.Homeless, "Waitress"),
            arms =

            [
                .. SkinOf(WalkerKind.Homeless, "Waitress")
                    .Where(vertex => Sides.Both.Any(side => IsOnUpperArm(vertex.Position, side))),
            ];
        string[] clips = ["Idle", "MoveWalk", "MoveRun", "AttackRightHandDown", "CrawlMove", "BeHitFire"];
        var fallen = new List<DummyZombie>();
        for (int i = 0; i < Bodies; i++)
        {
            // The bodies stand in a grid of six columns and eight rows, 5 m apart, so that they
            // fall clear of each other. With six clips a column shares one clip, and from row to
            // row its bodies turn by 6 * 15 = 90 degrees.
            DummyZombie body = DummyZombie.Create(new Vector3(i % 6 * 5 - 12, 0, i / 6 * 5 - 8), i * 15, clips[i % clips.Length]);
            var ragdoll = new ZombieRagdoll(body, RagdollBoneType.HumanBone);
            ragdoll.CreateRagdoll();
            var blow = new RagdollEffect();
            // The push to the side goes through -2500, 0 and 2500, and the one along Z changes its
            // sign from row to row within a column. Body 0 gets (-2500, 250, 2500), body 6 gets
            // (-2500, 250, -2500). The point moves 0.03 m to the side with each body, up to 1.41 m
            // for the last.
            blow.SetForceEffect(
                new Vector3(i % 3 - 1, 0.1f, i % 4 < 2 ? 1 : -1) * 2500,
                body.Object.Position + new Vector3(i * 0.03f, 1.2f, 0)
            );
            ragdoll.ApplyRagdollEffect(blow);
            fallen.Add(body);
        }

        // Only the pose after these five seconds is measured; what happens during the fall is not
        // looked at.
        run.StepFor(5);
        // The trunk is sculpted afresh with the torso alone. With arms in it, an arm would lie
        // inside its own flesh and the count below would mean nothing.
        var trunk = new Sculpture();
        Look look = Walkers.Of(WalkerKind.Homeless).First(body => body.Look.Name == "Waitress").Look;
        new Tailor(look, new SkinBones()).Body.AddTorso(trunk, MaterialId.Skin);
        int inside = fallen.Sum(body => Sides.Both.Count(side => IsInside(trunk, body.Armature, side)));
        float shoulder = fallen.Min(body => Left(skin, body.Armature)),
            arm = fallen.Min(body => Girth(arms, body.Armature));
        output.WriteLine($"{inside} of {Bodies * 2} upper arms in the trunk, {shoulder:P0} left of shoulders, {arm:P0} of arms");
        // Two of the 96 arms may end up in a trunk. The limits for the skin are also looser than
        // for animated bodies, 0.55 against 0.8 at the shoulder, as ragdolls twist the arms
        // further.
        Assert.InRange(inside, 0, 2);
        Assert.InRange(shoulder, 0.55f, 1);
        Assert.InRange(arm, 0.7f, 1);
    }

    private static List<Vertex> SkinOf(WalkerKind kind, string look) =>
        Walkers.Of(kind).First(body => body.Look.Name == look).Mesh.Data.Vertices;

    private static Vertex[] AroundShoulders(WalkerKind kind, string look) =>
        [
            .. SkinOf(kind, look)
                .Where(vertex =>
                    Sides.Both.Any(side => Vector3.Distance(vertex.Position, Joint(side).Position) is > Nearest and < Farthest)
                ),
        ];

    /// <summary>The share of its distance from the joint that skin keeps where it is drawn in most.</summary>
    private static float Left(Vertex[] skin, Armature body) =>
        skin.Min(vertex =>
        {
            // The left side has negative X in the bind pose, so the sign tells which joint a
            // vertex belongs to.
            SkeletonBone joint = Joint(vertex.Position.X < 0 ? Side.Left : Side.Right);
            Vector3 now = body.Pose.PositionOf(HumanSkeleton.Shared.Index(joint.Name));
            // Skin that was 0.05 m from the joint and is now 0.04 m away gives 0.8. The vertices
            // passed in lie more than Nearest from a joint, which keeps the divisor well above
            // zero.
            return Vector3.Distance(vertex.Moved(body.Skin), now) / Vector3.Distance(vertex.Position, joint.Position);
        });

    /// <summary>The share of its distance from the bone that skin keeps where an upper arm is wrung most: ragdolls turn it by up to 180 degrees.</summary>
    private static float Girth(Vertex[] skin, Armature body) =>
        Sides.Both.Min(side =>
        {
            Vector3 PositionOf(string bone) => body.Pose.PositionOf(HumanSkeleton.Shared.Index(bone));
            Vector3 shoulder = PositionOf(Bip.UpperArm(side)),
                along = Vector3.Normalize(PositionOf(Bip.Forearm(side)) - shoulder);
            // The choice uses bind positions, so the same vertices are compared whatever the pose.
            // Now and then are both measured at right angles to the bone, each with the direction
            // the bone has in that pose; bending the arm alone therefore changes nothing.
            return skin.Where(vertex => IsOnUpperArm(vertex.Position, side))
                .Min(vertex =>
                    Away(vertex.Moved(body.Skin) - shoulder, along)
                    / Away(vertex.Position - Joint(side).Position, HumanSkeleton.ArmDirection(side))
                );
        });

    /// <summary>
    /// Takes a tube from 6 to 22 cm down the arm and 3 to 6 cm from its axis, which leaves out the
    /// joint itself and the flesh of the trunk. The point must be in the bind pose.
    /// </summary>
    private static bool IsOnUpperArm(Vector3 p, Side side)
    {
        Vector3 offset = p - Joint(side).Position,
            along = HumanSkeleton.ArmDirection(side);
        return Vector3.Dot(offset, along) is > 0.06f and < 0.22f && Away(offset, along) is > Nearest and < Farthest;
    }

    /// <summary>
    /// Takes away the part that runs along the axis and measures the rest. The axis must have
    /// length 1: (0.1, 0.04, 0) along X gives 0.04.
    /// </summary>
    private static float Away(Vector3 offset, Vector3 along) => (offset - along * Vector3.Dot(offset, along)).Length();

    private static SkeletonBone Joint(Side side) => HumanSkeleton.Shared[Bip.UpperArm(side)];

    /// <summary>Whether the lower half of an upper arm lies under the skin of the trunk.</summary>
    private static bool IsInside(Sculpture trunk, Armature body, Side side)
    {
        // The sculpture knows only the bind pose. Undoing what the upper spine does to the skin
        // carries the joints of the fallen body back to where the trunk was modelled.
        Matrix4x4.Invert(body.Skin[HumanSkeleton.Shared.Index(Bip.Spine2)], out Matrix4x4 back);
        Vector3 At(string bone) => Vector3.Transform(body.Pose.PositionOf(HumanSkeleton.Shared.Index(bone)), back);
        Vector3 shoulder = At(Bip.UpperArm(side)),
            elbow = At(Bip.Forearm(side));
        // Tenths 5 to 10 give six points from the middle of the upper arm to the elbow. The upper
        // half is left out because it starts at the shoulder, next to the trunk. A negative
        // distance means under the skin.
        return Enumerable
            .Range(5, 6)
            .Select(tenth => Vector3.Lerp(shoulder, elbow, tenth / 10f))
            .Any(p => trunk.Distance(p with { X = -p.X }, out _) < 0); // Sculptures are mirrored to become meshes.
    }

    /// <summary>Else splinters of the ribs fly along beside it.</summary>
    [Theory]
    [InlineData(BodyPart.LeftArm)]
    [InlineData(BodyPart.RightArm)]
    public void A_torn_arm_takes_nothing_of_the_trunk_along(BodyPart arm)
    {
        const float Thickest = 0.112f;
        Side side = arm == BodyPart.LeftArm ? Side.Left : Side.Right;
        Vector3 along = HumanSkeleton.ArmDirection(side),
            shoulder = HumanSkeleton.Shared[Bip.UpperArm(side)].Position;
        // The cross product with a direction of length 1 is as long as the distance from the arm's
        // axis.
        float FromAxis(Vector3 p) => Vector3.Cross(p - shoulder, along).Length();
        (string Name, float Thickness)[] arms =
        [
            .. Walkers
                .Of(WalkerKind.Homeless)
                .Take(3)
                .Select(body =>
                {
                    MeshData mesh = body.Mesh.Data;
                    MeshPart part = mesh.Parts[(int)arm];
                    // Only the root of the arm is measured, up to 0.13 m from the joint, and also
                    // what lies behind the joint, where the product is negative. A splinter of a
                    // rib would stand far from the axis there and raise the maximum.
                    return (
                        body.Look.Name,
                        mesh.Indices.Skip(part.FirstIndex)
                            .Take(part.IndexCount)
                            .Select(index => mesh.Vertices[index].Position)
                            .Where(p => Vector3.Dot(p - shoulder, along) < 0.13f)
                            .Max(FromAxis)
                    );
                }),
        ];
        Assert.All(arms, one => Assert.True(one.Thickness < Thickest, $"{one.Name}: {one.Thickness:0.000} m"));
    }
}
