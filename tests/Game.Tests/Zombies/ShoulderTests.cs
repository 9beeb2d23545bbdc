using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using SableFen.Game.Core;
using Xunit.Abstractions;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Game.Tests.Zombies;

/// <summary>Arms hang on shoulders in every pose: bare ones ended in flat stumps in front of the chest.</summary>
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
}
