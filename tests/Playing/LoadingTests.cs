using System.Diagnostics;
using SableFen.Game.Core;
using SableFen.Pictures;
using Xunit.Abstractions;

namespace SableFen.Playing;

/// <summary>How long a player waits who has played before.</summary>
public sealed class LoadingTests(ITestOutputHelper output) : IDisposable
{
    private const double MostSeconds = 5;

    private readonly string home = Directory.CreateTempSubdirectory("sable-fen-").FullName;

    public void Dispose() => Directory.Delete(home, true);

    [ScreenFact]
    public void To_the_map_and_into_a_battle()
    {
        VirtualScreen.Start();
        Wait();
        (double map, double battle) = Wait();
        output.WriteLine($"{map:0.0} s to the map, {battle:0.0} s to the battle");
        Assert.InRange(map, 0, MostSeconds);
        Assert.InRange(battle, 0, MostSeconds);
    }

    private (double Map, double Battle) Wait()
    {
        using var game = new PlayedGame(home);
        game.Click("BtnPlay");
        long start = Stopwatch.GetTimestamp();
        game.Await(() => VSystem.instance.gameCurState == GameState.GAME_STATE_MAP, "the map");
        double map = Stopwatch.GetElapsedTime(start).TotalSeconds;
        game.Click("BtnQuickPlay");
        game.Click("BtnStart");
        start = Stopwatch.GetTimestamp();
        game.Await(() => LoadingManager.instance.IsHolding, "the end of the battle's loading", 180f);
        double battle = Stopwatch.GetElapsedTime(start).TotalSeconds;
        game.CloseWindow();
        return (map, battle);
    }
}
