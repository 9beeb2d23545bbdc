/*
 * Checks the distance helpers and the sine table against values worked out by hand or by brute
 * force. The segment test relies on the point test: its search samples one segment and measures
 * each sample with the point-to-segment method.
 */
using System.Numerics;
using SableFen.Game.Core;

namespace SableFen.Game.Tests.Core;

public sealed class MathfExTests
{
    /// <summary>
    /// The segment runs from (0,0) to (4,0). Part 1 is its start, 2 its end and 4 its inside:
    /// (-1,2) is nearest to the start, at 1 + 4 = 5.
    /// </summary>
    [Theory]
    [InlineData(-1f, 2f, 1, 5f)]
    [InlineData(5f, 0f, 2, 1f)]
    [InlineData(2f, 3f, 4, 9f)]
    public void A_point_is_measured_to_the_nearest_part_of_a_segment(float x, float y, int part, float squared)
    {
        float distance = MathfEx.SqrDistancePointToSegment(
            new Vector3(x, y, 0),
            Vector3.Zero,
            new Vector3(4, 0, 0),
            out int nearest
        );
        Assert.Equal((part, squared), (nearest, distance));
    }

    [Fact]
    public void Two_segments_are_measured_as_a_fine_search_finds_them()
    {
        // The fixed seed gives the same segments in every run, so a failure can be repeated.
        var rng = new SableFen.Engine.Pcg32(7);
        for (int round = 0; round < 200; round++)
        {
            // In every ten rounds one pair is parallel and one has a second segment of no length,
            // the cases where a general formula would divide by zero.
            Vector3 a = Point(),
                b = Point(),
                c = Point(),
                d = (round % 10) switch
                {
                    0 => c + (b - a),
                    1 => c,
                    _ => Point(),
                };
            float measured = MathfEx.SqrDistanceSegmentToSegment(a, b, c, d, out Vector3 on1, out Vector3 on2);
            float searched = float.MaxValue;
            for (int i = 0; i <= 200; i++)
            {
                searched = MathF.Min(searched, MathfEx.SqrDistancePointToSegment(Vector3.Lerp(a, b, i / 200f), c, d, out _));
            }

            // A sample can only miss the true minimum upwards, so the measured value may lie
            // somewhat below the search but above it by no more than rounding.
            Assert.InRange(measured, searched - 0.12f, searched + 0.001f);
            // The two points given out must be the ones that the distance belongs to.
            Assert.Equal(measured, Vector3.DistanceSquared(on1, on2), 0.001f);
        }

        Vector3 Point() => new(rng.Range(-3f, 3f), rng.Range(-3f, 3f), rng.Range(-3f, 3f));
    }

    /// <summary>
    /// Covers a negative angle and one just past a full turn, which must wrap round. The tolerance
    /// allows for the steps of the table.
    /// </summary>
    [Theory]
    [InlineData(0f, 0f)]
    [InlineData(MathF.PI / 2f, 1f)]
    [InlineData(-MathF.PI / 2f, -1f)]
    [InlineData(MathF.Tau + 0.0001f, 0f)]
    public void Sines_are_looked_up_at_any_angle(float angle, float sine) => Assert.Equal(sine, SinCosTable.Sin(angle), 0.002f);
}
