using System.Diagnostics;
using SableFen.Engine;
using SableFen.Game.Campaign;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Seasons;
using SableFen.Pictures;
using SableFen.Protocol;
using SableFen.Server;

namespace SableFen.Benchmarks;

/// <summary>
/// From Start to the prompt on a first start ever: a new process, a new profile and an empty art cache. Start is clicked some
/// seconds after the window opened, so logos and the first loading count as time in the menus.
/// </summary>
internal static class FirstMission
{
    private const double Limit = 6,
        Patience = 300;

    /// <summary>Whether the wait stayed under the limit.</summary>
    public static bool Run(double secondsInMenus)
    {
        VirtualScreen.Start();
        string home = Directory.CreateTempSubdirectory("first-mission").FullName;
        RecipeCache.Folder = Path.Combine(home, "cache");
        try
        {
            double wait = Play(home, secondsInMenus);
            Console.WriteLine($"Start to the prompt: {wait:0.0} s, {(wait < Limit ? "under" : "OVER")} the limit of {Limit} s");
            return wait < Limit;
        }
        finally
        {
            // Art that is still being made would write into it.
            string gone = home + "-gone";
            Directory.Move(home, gone);
            RecipeCache.Folder = UserFolders.Cache("SableFen");
            Directory.Delete(gone, recursive: true);
        }
    }

    private static double Play(string home, double secondsInMenus)
    {
        NetworkSettings network = NetworkSettings.FromEnvironment();
        using var server = new GameServer(new ServerSettings { HashKey = network.HashKey }, waits: true);
        using var run = new Run(new RunSettings { Headless = false, DataFolder = home });
        GameWindow.Open("Sable Fen", WindowTexts.OfUser);
        NetworkInfos.Use(server.FillIn(network));
        InitGame.Begin();
        var watch = Stopwatch.StartNew();
        Await(() => VSystem.instance != null, "logos");
        server.BeginServing();
        Click("BtnPlay");
        Click("BtnClaim"); // the first day's login gift
        Await(() => VSystem.instance.seasons.Any(season => season.IsIntroDue), "season");
        Array.ForEach(VSystem.instance.seasons, season => season.MarkIntroduced()); // Its popup would cover Start.
        Click("BtnQuickPlay");
        Await(() => watch.Elapsed.TotalSeconds >= secondsInMenus, "menus over");
        Click("BtnStart");
        TimeSpan start = watch.Elapsed;
        Await(() => LoadingManager.instance.IsHolding, "prompt");
        double wait = (watch.Elapsed - start).TotalSeconds;
        GameWindow.Close();
        return wait;

        void Click(string control)
        {
            // The map ignores clicks for some frames after a loading.
            Await(() => Find.Named(control) is { } button && Touches.CanReach(button) && ControlMap2D.MayClick, control);
            Find.Named(control)!.Send("OnClick");
        }

        void Await(Func<bool> isThere, string what)
        {
            while (!isThere())
            {
                if (!GameWindow.PlayFrame() || watch.Elapsed.TotalSeconds > secondsInMenus + Patience)
                {
                    throw new TimeoutException($"The game did not come to: {what}.");
                }
            }

            Console.WriteLine(
                $"{what, -14} at {watch.Elapsed.TotalSeconds, 5:0.0} s, {Environment.CpuUsage.TotalTime.TotalSeconds, 5:0.0} s of CPU, frame {Clock.Frame}"
            );
        }
    }
}
