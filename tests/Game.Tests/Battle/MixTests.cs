using SableFen.Game.Tests.Battle.Mix;
using SableFen.Game.Tests.Net;
using Xunit.Abstractions;

namespace SableFen.Game.Tests.Battle;

/// <summary>Nobody listens to a whole battle after every change. Numbers can.</summary>
[Takes(60)]
public sealed class MixTests(ITestOutputHelper output)
{
    /// <summary>
    /// In a new player's first battle he is struck again and again, and has few shots to spare. In a station or a laboratory, the
    /// echoes of a fast gun add up.
    /// </summary>
    [Theory]
    [InlineData("M1911", MixRun.FirstBattle)]
    [InlineData("P90", 2109)]
    [InlineData("M249", 5103)]
    public void What_the_player_must_hear_stands_out_of_the_rest(string gun, int battle)
    {
        using var server = new TestServer();
        var figures = new AudibleFigures(new MixRun(gun, battle, run => server.Connect(run)).Recording);
        output.WriteLine(figures.ToString());
        Assert.Equal(0, figures.Faults);
    }
}
