/*
 * Checks that a rope of six bodies holds together when it is pulled, let go or cut. The
 * constructor lays the links in a level line at height 5, makes the last one kinematic and then
 * joins each to the one before it. The tests move or free that end, step the run and measure the
 * gaps between links.
 */
using System.Numerics;

namespace SableFen.Engine.Tests;

/// <summary>A rope of jointed links between a point of the world and a kinematic end.</summary>
public sealed class JointTests : IDisposable
{
    private const int Links = 6;
    private const float Spacing = 0.5f;

    private readonly Run run = new(new RunSettings());
    private readonly Body[] rope;

    public JointTests()
    {
        rope = [.. Enumerable.Range(0, Links).Select(MakeLink)];
        rope[^1].IsKinematic = true;
        for (int i = 0; i < Links; i++)
        {
            // A null body ties the first link to the world at the place where it stands.
            rope[i].Object.Add<Joint>().ConnectedBody = i == 0 ? null : rope[i - 1];
        }
    }

    public void Dispose() => run.Dispose();

    [Fact]
    public void A_rope_follows_its_held_end_and_swings_down_when_that_is_let_go()
    {
        run.StepFor(3f);
        for (int i = 0; i < 60; i++)
        {
            // Sixty frames bring the end to (1, 5, 0.6), about 1.17 from the fixed point, so 2.5
            // of rope must sag.
            rope[^1].Object.Position += new Vector3(-0.025f, 0f, 0.01f);
            run.Step();
        }

        run.StepFor(3f);
        AssertWhole();
        Assert.True(rope[2].Object.Position.Y < 4.5f, $"it does not sag: {rope[2].Object.Position}");

        rope[^1].IsKinematic = false;
        run.StepFor(8f);
        AssertWhole();
        // Hanging straight, the end is 5 × 0.5 below the fixed point, at 2.5.
        Assert.InRange(rope[^1].Object.Position.Y, 2.4f, 2.8f);
    }

    [Fact]
    public void What_hangs_on_a_destroyed_link_falls()
    {
        rope[^1].IsKinematic = false;
        run.StepFor(1f);
        rope[2].Object.Destroy();
        run.StepFor(3f);
        // Link 3 must come free when its neighbour goes, not become tied to the world as a null
        // body would make it.
        Assert.True(rope[1].Object.Position.Y > 4f && rope[3].Object.Position.Y < 0f);
    }

    private static Body MakeLink(int index)
    {
        var link = new SceneObject("Link") { LocalPosition = new Vector3(index * Spacing, 5f, 0f) };
        link.Add<SphereCollider>(ball => ball.Radius = 0.2f);
        return link.Add<Body>(body => body.Drag = 1f);
    }

    private void AssertWhole()
    {
        Assert.True(Vector3.Distance(rope[0].Object.Position, new Vector3(0f, 5f, 0f)) < 0.05f);
        for (int i = 1; i < Links; i++)
        {
            Assert.InRange(
                Vector3.Distance(rope[i - 1].Object.Position, rope[i].Object.Position),
                Spacing - 0.05f,
                Spacing + 0.05f
            );
        }
    }
}
