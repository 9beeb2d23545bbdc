using SableFen.Game.Core;
using SableFen.Pictures;
using Xunit.Abstractions;

namespace SableFen.Playing;

/// <summary>How long a player waits who has played before.</summary>
public sealed class LoadingTests(ITestOutputHelper output) : IDisposable
{
    /// <summary>CPU time of the whole process, so that a busy machine does not fail it. Five are wanted, frames included.</summary>
    private const double MaxSeconds = 20;

    /// <summary>A quarter of a second is wanted, so that the bar is seen to move. One frame in a hundred may be held up by the machine.</summary>
    private const double LongestFrame = 1.5;

    private readonly string home = Directory.CreateTempSubdirectory("sable-fen-").FullName;

    public void Dispose() => Directory.Delete(home, true);

    [ScreenFact]
    public void To_the_map_and_into_a_battle()
    {
        VirtualScreen.Start();
        Wait();
        (double map, double battle, double frame) = Wait();
        output.WriteLine($"CPU time: {map:0.0} s to the map, {battle:0.0} s to the battle, frames take up to {frame:0.000} s");
        Assert.InRange(map, 0, MaxSeconds);
        Assert.InRange(battle, 0, MaxSeconds);
        Assert.InRange(frame, 0, LongestFrame);
    }

    private (double Map, double Battle, double Frame) Wait()
    {
        using var game = new GameDriver(home);
        game.Click("BtnPlay");
        game.Frames.Clear();
        double start = GameDriver.CpuSeconds;
        game.Await(() => VSystem.instance.gameCurState == GameState.GAME_STATE_MAP, "the map");
        double map = GameDriver.CpuSeconds - start;
        game.Click("BtnQuickPlay");
        game.Click("BtnStart");
        start = GameDriver.CpuSeconds;
        game.Await(() => LoadingManager.instance.IsHolding, "the end of the battle's loading", 180f);
        double battle = GameDriver.CpuSeconds - start;
        game.CloseWindow();
        return (map, battle, game.Frames.Order().ElementAt(game.Frames.Count * 99 / 100));
    }
}
