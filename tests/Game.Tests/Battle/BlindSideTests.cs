/*
 * Checks where the ceiling can be walked on around the player: open within the range he can turn
 * through, closed outside it. Obstacles are first set in a ring around him, then points of the
 * ceiling above that ring are probed in all directions.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Tests.Net;

namespace SableFen.Game.Tests.Battle;

/// <summary>Rafters hang only where the player can turn to, and a throng below them leaves them room there.</summary>
public sealed class BlindSideTests : CampaignBattle
{
    /// <summary>Metres: where those stand who strike, and how far beside a point of the ceiling another one will do.</summary>
    private const float Reach = 1.8f,
        Near = 0.15f;

    [Theory]
    [InlineData(2203)]
    [InlineData(5203)]
    [InlineData(6201)]
    public void The_ceiling_is_open_before_him_and_closed_behind(int mission)
    {
        using var server = new TestServer();
        server.Connect(Run.Current);
        Enter(mission, plays: false);
        Assert.True(Run.Current.StepUntil(() => System.isGameStarted, 20f));
        PlayerController player = System.player!;
        Vector3 feet = player.getStandingPosition();
        Assert.True(Navigation.Nearest(feet + 3.7f * Vector3.UnitY, 3f, out Vector3 ceiling, NavAreas.Ceiling));
        float middle = (player.minimumX + player.maximumX) / 2f,
            half = (player.maximumX - player.minimumX) / 2f;
        // One walker for every 20 degrees of his range. With a half of 60 they stand at -50, -30
        // and so on up to 50.
        for (float off = -half + 10f; off < half; off += 20f)
        {
            new SceneObject("Walker") { LocalPosition = At(middle + off, feet.Y) }.Add<NavObstacle>();
        }

        Run.Current.StepFor(0.1f);
        for (float off = -175f; off <= 180f; off += 5f)
        {
            // Within 12 degrees of either limit the edge of the open part is not exact, so nothing
            // is asked there.
            if (MathF.Abs(MathF.Abs(off) - half) > 12f)
            {
                // The comparison binds before the equality: being inside his range must agree with
                // finding ceiling, in both directions.
                Assert.True(
                    MathF.Abs(off) < half == Navigation.Nearest(At(middle + off, ceiling.Y), Near, out _, NavAreas.Ceiling),
                    $"{off} degrees beside the middle of {2f * half}"
                );
            }
        }

        // The point at striking distance in the given heading, with its height replaced, so that
        // floor and ceiling points lie exactly above each other.
        Vector3 At(float heading, float height) =>
            (feet + Vector3.Transform(Reach * Vector3.UnitZ, Angles.ToRotation(0f, heading))) with
            {
                Y = height,
            };
    }
}
