using System.Globalization;
using Xunit.Abstractions;

namespace SableFen.Game.Tests.Battle.Pvp;

/// <summary>
/// After any input a fighter's controls come back. For a long run set SABLE_FEN_MONKEY to a number of inputs, or to "inputs:seed" to
/// repeat some: each match is then played for so many, with every gun in turn.
/// </summary>
[Takes(15)]
public sealed class FighterControlsTests(ITestOutputHelper output)
{
    private const int ShortRun = 400,
        PerMatch = 400;

    [Theory]
    [InlineData(Duel.LandingStage, false)]
    [InlineData(Duel.LanternQuarter, false)]
    [InlineData(Duel.LandingStage, true)]
    [InlineData(Duel.LanternQuarter, true)]
    public void Come_back_from_any_state(int battle, bool isFoughtBack)
    {
        string[] asked = Environment.GetEnvironmentVariable("SABLE_FEN_MONKEY")?.Split(':') ?? [];
        int left = asked.Length > 0 ? int.Parse(asked[0], CultureInfo.InvariantCulture) : ShortRun;
        int seed = asked.Length > 1 ? int.Parse(asked[1], CultureInfo.InvariantCulture) : 1;
        for (; left > 0; left -= PerMatch, seed++)
        {
            using var player = new Duelist(battle, isFoughtBack, seed);
            player.Play(Math.Min(left, PerMatch));
            player.RunOutOfTime();
            output.WriteLine(player.Summary);
        }
    }
}
