using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Pictures;
using SableFen.Protocol;
using SableFen.Server;

namespace SableFen.Benchmarks;

/// <summary>
/// From the launch to the map for a player who watches both logos and clicks Play at once. The art is kept from an earlier start,
/// so measure the second time.
/// </summary>
internal static class FirstMap
{
    private const double Limit = 5;

    /// <summary>Whether it stayed under the limit.</summary>
    public static bool Run()
    {
        VirtualScreen.Start();
        DateTime launch = DateTime.Now; // Xvfb takes its time, and players have a screen already.
        NetworkSettings network = NetworkSettings.FromEnvironment();
        using var server = new GameServer(new ServerSettings { HashKey = network.HashKey }, waits: true);
        using var run = new Run(new RunSettings { Headless = false });
        GameWindow.Open("Sable Fen", WindowTexts.OfUser);
        NetworkInfos.Use(server.FillIn(network));
        InitGame.Begin();
        Await(() => VSystem.instance != null, "logos");
        server.BeginServing();
        Await(() => VSystem.instance.goSuperMenu.Exists(), "start menu");
        VSystem.instance.SuperMenuPlay();
        double seconds = Await(
            () => VSystem.instance.gameCurState == GameState.GAME_STATE_MAP && TransitionManager.instance!.Cover < 1f,
            "map"
        );
        GameWindow.Close();
        return seconds < Limit;

        double Await(Func<bool> isThere, string what)
        {
            while (!isThere() && GameWindow.PlayFrame()) { }

            double passed = (DateTime.Now - launch).TotalSeconds;
            Console.WriteLine(
                $"{what, -10} at {passed, 4:0.0} s, {Environment.CpuUsage.TotalTime.TotalSeconds, 4:0.0} s of CPU, frame {Clock.Frame}"
            );
            return passed;
        }
    }
}
