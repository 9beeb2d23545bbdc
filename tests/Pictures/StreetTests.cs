/*
 * Renders one street scene in high and low quality and checks draw calls, contrast and speed. Both
 * tests hand the same Build to Studio, which calls it inside a run it has just begun, so Build
 * must supply the camera as well as the street.
 */
using System.Numerics;
using SableFen.Art.Places;
using SableFen.Engine;
using Xunit.Abstractions;

namespace SableFen.Pictures;

public sealed class StreetTests(ITestOutputHelper output)
{
    [PictureFact]
    public void The_street_at_night()
    {
        (Shot high, Shot low) = Studio.BothQualities("street", Build);
        Assert.InRange(high.DrawCalls, 10, 200);
        Assert.InRange(low.DrawCalls, 10, 200);
        Assert.True(high.Contrast > 0.08 && low.Contrast > 0.08, $"{high.Contrast} {low.Contrast}");
    }

    /// <summary>Where the processor draws, the low quality must take at most half the time. A graphics card is quick either way.</summary>
    [PictureFact]
    public void Low_quality_is_at_least_twice_as_fast()
    {
        (double high, double low) = Studio.FrameTimes(Build);
        output.WriteLine($"high {high:F0} ms, low {low:F0} ms");
        // The ratio decides only when high takes 25 ms or more: 40 against 20 passes, 40 against
        // 21 fails.
        Assert.True(high < 25 || low <= high / 2, $"high {high:F0} ms, low {low:F0} ms");
    }

    private static void Build()
    {
        Street.Stand();
        var eye = new SceneObject("Camera") { LocalPosition = new Vector3(0.10f, 1.62f, -3.3f) };
        eye.LookAt(new Vector3(0.02f, 1.36f, 2f));
        eye.Add<Camera>();
    }
}
