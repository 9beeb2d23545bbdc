using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Motion;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Game.Tests.Battle;

/// <summary>The bodies of those whom the player protects, who sees them from the front.</summary>
public sealed class ProtectedTests
{
    /// <summary>A shin behind its knee looked like a stump.</summary>
    [Theory]
    [InlineData("VictimIdle")]
    [InlineData("VictimHelp")]
    [InlineData("VictimDefend")]
    [InlineData("VictimHurt")]
    public void Both_shoes_stand_before_them(string name)
    {
        Clip clip = WalkerClips.Find(name)!;
        var pose = new SkeletonPose(clip.Skeleton);
        for (float time = 0f; time < clip.Seconds; time += 0.05f)
        {
            clip.Sample(time, pose);
            pose.Resolve();
            foreach (Side side in Sides.Both)
            {
                Vector3 knee = pose.PositionOf(clip.Skeleton.Index(Bip.Calf(side))),
                    toe = pose.PositionOf(clip.Skeleton.Index(Bip.Toe(side)));
                Assert.True(toe.Z > knee.Z - 0.05f && toe.Y < 0.05f, $"{side}: {toe}, with the knee at {knee}, at {time:F2} s");
            }
        }
    }

    [Fact]
    public void No_skin_shows_through_their_trousers()
    {
        static bool IsSkin(Byte4 tint) => tint.X > 110 && tint.X > tint.Y * 1.2f;
        Vertex[] vertices = [.. Living.LucyMesh.Data.Vertices];
        Assert.Contains(vertices, vertex => vertex.Position.Y > 1.6f && IsSkin(vertex.Tint));
        Assert.DoesNotContain(vertices, vertex =>
            vertex.Position is { Y: < 0.95f, X: > -0.3f and < 0.3f } && IsSkin(vertex.Tint)
        );
    }
}
