/*
 * Takes a ragdoll built from `Dummy.Plan` through its life: started on an armature, pushed,
 * stepped, stopped and started again. While it is active the armature's bones follow the simulated
 * parts, so the tests judge the fall by the positions of the bones. `KneeBend` turns three of
 * those positions and the thigh's rotation into a joint angle. One ragdoll serves a whole test,
 * even across two runs.
 */
using System.Numerics;

namespace SableFen.Engine.Tests;

public sealed class RagdollTests : IDisposable
{
    private readonly Ragdoll ragdoll = new(Dummy.Plan);
    private Run run = new();

    public void Dispose() => run.Dispose();

    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(0, 500, 3000)]
    [InlineData(-4000, 0, 0)]
    public void A_shot_man_falls_whole_and_comes_to_rest(float x, float y, float z)
    {
        Floor();
        Armature armature = Dummy.Stand(default);
        ragdoll.Start(armature, layer: 0);
        ragdoll.AddForce(new Vector3(x, y, z), new Vector3(0, 1.2f, 0));
        for (int i = 0; i < 8 * 60 && !ragdoll.IsSleeping; i++)
        {
            run.Step();
            foreach (RagdollPart part in Dummy.Plan.Parts)
            {
                Bone bone = armature[part.Bone];
                Assert.InRange(bone.Position.Y, -0.2f, 2.5f);
                if (part.Parent != null)
                {
                    // The joints must hold, so the distance to the parent has to stay that of the
                    // bind pose, within 0.05.
                    float length = Vector3.Distance(Dummy.Skeleton[part.Bone].Position, Dummy.Skeleton[part.Parent].Position);
                    Assert.Equal(length, Vector3.Distance(bone.Position, armature[part.Parent].Position), 0.05f);
                }
            }

            // The plan gives a knee 80 degrees of movement; this range leaves slack at both ends.
            Assert.InRange(KneeBend(armature, "Left"), -15f, 100f);
            Assert.InRange(KneeBend(armature, "Right"), -15f, 100f);
        }

        Assert.True(ragdoll.IsSleeping);
        Assert.True(armature["Head"].Position.Y < 0.5f);
        Assert.True(armature["Root"].Position.Y < 0.5f);
    }

    [Fact]
    public void It_starts_from_any_pose_without_bursting()
    {
        Armature armature = Dummy.Stand(new Vector3(0, 50, 0));
        // A fixed seed gives the same wild pose each time the test runs.
        Rng.Reseed(7);
        for (int i = 1; i < Dummy.Skeleton.Count; i++)
        {
            armature.Pose.Rotations[i] *= Angles.ToRotation(Rng.Range(-90f, 90f), Rng.Range(-90f, 90f), 0);
        }

        // The bones must take up the new rotations before the hand is read and the ragdoll starts
        // from them.
        armature.Pose.Resolve();
        Vector3 hand = armature["Left Hand"].Position;
        ragdoll.Start(armature, layer: 0, velocity: new Vector3(0, 0, 2));
        run.Step(Clock.FixedDelta);
        // At 2 metres a second one step moves the hand by about 0.04; a bigger leap would mean
        // that the parts did not start where the bones were.
        Assert.Equal(0f, Vector3.Distance(hand, armature["Left Hand"].Position), 0.1f);
        for (int i = 0; i < 30; i++)
        {
            run.Step();
            foreach (RagdollPart part in Dummy.Plan.Parts)
            {
                // Measured against the whole figure, so the shared fall and throw cancel out and a
                // part that is flung away stands out.
                Assert.True(Vector3.Distance(ragdoll.VelocityOf(part.Bone), ragdoll.VelocityOf()) < 4f);
            }
        }
    }

    [Fact]
    public void It_is_used_again_and_gives_the_bones_back()
    {
        Floor();
        Armature armature = Dummy.Stand(default);
        Vector3 head = armature["Head"].Position;
        ragdoll.Start(armature, layer: 0);
        run.StepFor(2);
        ragdoll.Stop();
        Assert.False(ragdoll.IsActive);
        armature.Pose.Reset();
        run.StepFor(0.5f);
        Assert.Equal(head, armature["Head"].Position);

        Armature next = Dummy.Stand(new Vector3(5, 0, 0));
        ragdoll.Start(next, layer: 0);
        run.StepFor(1);
        Assert.Equal(head, armature["Head"].Position);
        Assert.True(next["Head"].Position.Y < 1.2f);

        // A figure that is gone takes its ragdoll down.
        next.Object.DestroyNow();
        run.StepFor(0.1f);
        Assert.False(ragdoll.IsActive);
    }

    [Fact]
    public void The_same_shot_gives_the_same_fall()
    {
        Vector3 Fall()
        {
            Floor();
            Armature armature = Dummy.Stand(default);
            ragdoll.Start(armature, layer: 0);
            ragdoll.AddExplosion(3000, new Vector3(0.3f, 0, 1), 5);
            run.StepFor(3);
            ragdoll.Stop();
            return armature["Left Hand"].Position;
        }

        Vector3 first = Fall();
        // The run is replaced but the ragdoll is kept, so anything left over from the first fall
        // would show as a difference in the second.
        run.Dispose();
        run = new Run();
        Assert.Equal(first, Fall());
    }

    /// <summary>Degrees that the shin is bent backwards from the thigh.</summary>
    private static float KneeBend(Armature armature, string side)
    {
        Vector3 thigh = Vector3.Normalize(armature[$"{side} Knee"].Position - armature[$"{side} Hip"].Position);
        Vector3 shin = armature[$"{side} Foot"].Position - armature[$"{side} Knee"].Position;
        // Cancels the bone's own bind axes and leaves its turn since the bind pose, in which the
        // figure faces along +Z.
        Quaternion turned = armature[$"{side} Hip"].Rotation * Quaternion.Conjugate(Dummy.Skeleton[$"{side} Hip"].Rotation);
        Vector3 forward = Vector3.Transform(Vector3.UnitZ, turned);
        // A straight leg has no part of the shin along `forward` and gives 0; a shin pointing
        // straight back gives 90. The angle depends on the ratio alone, so the shin needs no
        // normalizing.
        return MathF.Atan2(-Vector3.Dot(shin, forward), Vector3.Dot(shin, thigh)) * 180f / MathF.PI;
    }

    private static void Floor() =>
        new SceneObject("floor")
        {
            LocalPosition = new Vector3(0, -0.5f, 0),
            LocalScale = new Vector3(40, 1, 40),
        }.Add<BoxCollider>();
}
