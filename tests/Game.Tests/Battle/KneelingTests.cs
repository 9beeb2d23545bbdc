/*
 * Samples each clip of the protected person every 0.05 s and checks that the right knee stays near
 * the ground throughout.
 */
using SableFen.Art.Characters;
using SableFen.Art.Motion;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Game.Tests.Battle;

public sealed class KneelingTests
{
    /// <summary>Whatever those do whom the player protects, the knee bears them: it never hangs over its shadow.</summary>
    [Theory]
    [InlineData("VictimIdle")]
    [InlineData("VictimHelp")]
    [InlineData("VictimDefend")]
    [InlineData("VictimHurt")]
    public void The_knee_stays_on_the_ground(string name)
    {
        const float Trousers = 0.055f;
        Clip clip = WalkerClips.Find(name)!;
        // The calf bone begins at the knee, so its position is the joint's.
        int knee = clip.Skeleton.Index(Bip.Calf(Side.Right));
        var pose = new SkeletonPose(clip.Skeleton);
        for (float time = 0f; time < clip.Seconds; time += 0.05f)
        {
            clip.Sample(time, pose);
            // Has to follow each Sample, before a position is read.
            pose.Resolve();
            // The limit is 0.055 + 0.02 = 0.075 m.
            Assert.True(pose.PositionOf(knee).Y < Trousers + 0.02f, $"{pose.PositionOf(knee).Y:F3} m at {time:F2} s");
        }
    }
}
