/*
 * Checks that a camera's mappings between screen, viewport, world and ray agree with each other,
 * with a flat height of 0 and of 6. xUnit makes a new instance for each case, so each has its own
 * Run.
 */
using System.Numerics;

namespace SableFen.Engine.Tests.Drawing;

public sealed class CameraTests : IDisposable
{
    private readonly Run run = new();

    public void Dispose() => run.Dispose();

    [Theory]
    [InlineData(0f)]
    [InlineData(6f)]
    public void Screen_and_world_positions_round_trip(float flatHeight)
    {
        Camera camera = new SceneObject("eye")
        {
            LocalPosition = new Vector3(3f, 2f, -5f),
            LocalAngles = new Vector3(20f, 130f, 0f),
        }.Add<Camera>(eye => eye.OrthographicHeight = flatHeight);
        var pixel = new Vector2(1000f, 200f);
        Vector3 place = camera.ToWorld(pixel, 7f),
            back = camera.ToScreen(place);
        Assert.True(Vector3.Distance(back, new Vector3(pixel, 7f)) < 0.05f, $"{back}");

        (Vector3 from, Vector3 direction) = camera.RayThrough(pixel);
        // The cross product vanishes only if the place lies along the ray, whatever its distance.
        Assert.True(Vector3.Cross(place - from, direction).Length() < 0.001f);
        // A point one unit behind the eye must get a negative depth.
        Assert.True(camera.ToScreen(camera.Object.Position - camera.Object.Forward).Z < 0f);
    }

    [Fact]
    public void Right_and_up_in_the_world_are_right_and_up_on_screen()
    {
        Camera camera = new SceneObject("eye").Add<Camera>();
        // The unturned camera looks along +Z: the middle is 0.5, and Z keeps the depth of 4.
        Vector3 seen = camera.ToViewport(new Vector3(0.5f, 0.2f, 4f));
        Assert.True(seen is { X: > 0.5f, Y: > 0.5f, Z: 4f }, $"{seen}");
    }
}
