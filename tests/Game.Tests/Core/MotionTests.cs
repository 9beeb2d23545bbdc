/*
 * Checks the random pace of zombies, the snapping of points to pixels and the spring animation,
 * with the game that the map fixture provides.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Tests.Ui;

namespace SableFen.Game.Tests.Core;

public sealed class MotionTests : MapFixture
{
    [Theory]
    [InlineData(1, 3f)]
    [InlineData(3, 2f)]
    [InlineData(4, 1f)]
    public void A_pace_is_drawn_by_the_rates_of_its_difficulty(int difficulty, float pace)
    {
        VelocityParam paces = VelocityParam.instance;
        paces.FAST = 3f;
        paces.NORMAL = 2f;
        // A rate of 1 makes the draw certain: difficulty 1 must give FAST and 3 must give NORMAL,
        // while 4 comes out at SLOW.
        paces.SLOW = paces.RATE_EASY_FAST = paces.RATE_NORMAL_NORMAL = 1f;
        Assert.Equal(pace, VUtil.GetMovingTimeZombie(difficulty));
    }

    /// <summary>
    /// The point (200.7, 3.4) goes to (200, 4): x is rounded down and y up.
    /// </summary>
    [Fact]
    public void A_point_snaps_towards_the_reference_pixel() =>
        Assert.InRange(
            Vector3.Distance(
                Display.ToScene(new Vector2(200f, 4f)),
                VUtil.GetPosPixelPerfect(Display.ToScene(new Vector2(200.7f, 3.4f)))
            ),
            0f,
            1e-4f
        );

    [Fact]
    public void A_spring_overshoots_and_comes_to_rest()
    {
        List<float> values = [];
        // Delay and motion take 0.7 seconds together, so one second sees the end, which must be
        // exactly the rest value.
        VUtil.Shake(Game, 0.5f, values.Add, fromVal: 0f, rest: 10f, delayTime: 0.2f);
        Run.StepFor(1f);
        Assert.Equal((0f, true, 10f), (values[0], values.Max() > 10.5f, values[^1]));
    }
}
