using System.Diagnostics;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Tests.Tutorial;
using SableFen.Pictures;
using SableFen.Protocol;
using SableFen.Server;

namespace SableFen.Benchmarks;

/// <summary>
/// The memory of a new player's first story: two battles, the map after each for as long as it takes to make what comes next, and
/// the locker. He has nothing but the art that comes with the program.
/// </summary>
internal static class FirstStory
{
    private const int FramesToRead = 20;

    private static readonly TimeSpan onTheMap = TimeSpan.FromSeconds(25),
        patience = TimeSpan.FromMinutes(15);

    private static VSystem Game => VSystem.instance;

    private static int Step => Game.userData.curStepStories[0];

    /// <param name="art">The art.zip of a published program of the same code.</param>
    /// <returns>Whether it stayed under the limit.</returns>
    public static bool Run(string art)
    {
        VirtualScreen.Start(isOwn: false);
        string home = Directory.CreateTempSubdirectory("first-story").FullName;
        RecipeCache.Folder = Path.Combine(home, "cache");
        RecipeCache.Shipped = art;
        try
        {
            return Play(home) < PeakMemory.Limit;
        }
        finally
        {
            Directory.Delete(home, recursive: true);
        }
    }

    /// <summary>Megabytes at the peak.</summary>
    private static long Play(string home)
    {
        NetworkSettings network = NetworkSettings.FromEnvironment();
        using var server = new GameServer(new ServerSettings { HashKey = network.HashKey }, waits: true);
        using var run = new Run(new RunSettings { Headless = false, DataFolder = home });
        GameWindow.Open("Sable Fen", WindowTexts.OfUser);
        NetworkInfos.Use(server.FillIn(network));
        InitGame.Begin(isFirstPlay: true);
        PlayUntil(() => VSystem.instance != null);
        server.BeginServing();
        PlayUntil(() => Game.goSuperMenu.Exists());
        Game.SuperMenuPlay();
        var hand = new TutorialHand();
        long peak = 0;
        while (Step != -1)
        {
            GameState state = Game.gameCurState;
            PlayUntil(() =>
            {
                if (!hand.IsBusy && Clock.Frame % FramesToRead == 0)
                {
                    hand.Act();
                }

                return Game.gameCurState != state || Step == -1;
            });
            peak = Math.Max(peak, PeakMemory.Tell($"{state}"["GAME_STATE_".Length..]));
            if (Game.gameCurState == GameState.GAME_STATE_MAP && Step > 1)
            {
                var rest = Stopwatch.StartNew();
                PlayUntil(() => rest.Elapsed > onTheMap);
                peak = Math.Max(peak, PeakMemory.Tell("rest"));
            }
        }

        GameWindow.Close();
        return peak;
    }

    private static void PlayUntil(Func<bool> isThere)
    {
        for (var watch = Stopwatch.StartNew(); !isThere(); )
        {
            if (!GameWindow.PlayFrame() || watch.Elapsed > patience)
            {
                throw new TimeoutException($"The story does not get past step {Step}.");
            }
        }
    }
}
