using SableFen.Game.Tests.Battle.Mix;
using Xunit.Abstractions;

namespace SableFen.Game.Tests.Battle;

/// <summary>Nobody listens to a whole battle after every change. Numbers can.</summary>
[Takes(30)]
public sealed class MixTests(ITestOutputHelper output)
{
    /// <summary>In a new player's first battle he is struck again and again, and has few shots to spare.</summary>
    [Fact]
    public void What_the_player_must_hear_stands_out_of_the_rest()
    {
        var figures = new AudibleFigures(new MixRun("M1911", MixRun.FirstBattle).Recording);
        output.WriteLine(figures.ToString());
        Assert.Equal(0, figures.Faults);
    }
}
