using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Creatures;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Game.Tests.Zombies;

/// <summary>A paw that is folded back on its forearm flattens the skin of the wrist, and from the front it looks like a leg that was cut off.</summary>
public sealed class HoundLegTests : IDisposable
{
    private const float Frame = 1f / 30f;

    private readonly Run run = new(new RunSettings());

    public void Dispose() => run.Dispose();

    /// <param name="most">Degrees. The player looks along the legs of a leaping hound, so those have to be nearly straight.</param>
    [Theory]
    [InlineData("Leap", 75f)]
    [InlineData("Run", 130f)]
    [InlineData("Hit", 130f)]
    [InlineData("Death", 130f)]
    public void No_paw_is_folded_back_on_its_forearm(string name, float most)
    {
        Clip clip = HoundClips.Find(name)!;
        var hound = new SceneObject("Hound");
        Armature armature = hound.Add<Armature>(added => added.Skeleton = clip.Skeleton);
        ClipPlayer player = hound.Add<ClipPlayer>();
        ClipState state = player.Add(clip, name);
        player.Play(name);
        for (float time = 0f; time < clip.Seconds; time += Frame)
        {
            state.Time = time;
            player.SampleNow();
            Assert.All(Sides.Both, side =>
                Assert.True(Fold(armature, side) < most, $"{side} at {time:0.00} s: {Fold(armature, side):0} degrees")
            );
        }
    }

    private static float Fold(Armature armature, Side side)
    {
        Vector3 wrist = armature[Bip.Hand(side)].Position,
            forearm = Vector3.Normalize(wrist - armature[Bip.Forearm(side)].Position),
            pastern = Vector3.Normalize(armature[HoundSkeleton.Claw(side)].Position - wrist);
        return float.RadiansToDegrees(MathF.Acos(Math.Clamp(Vector3.Dot(forearm, pastern), -1f, 1f)));
    }
}
