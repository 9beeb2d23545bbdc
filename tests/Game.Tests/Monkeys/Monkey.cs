using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Tests.Net;
using SableFen.Protocol;

namespace SableFen.Game.Tests.Monkeys;

/// <summary>
/// Plays by chance: clicks, keys, jumps of the clock, faults of the server, restarts. The same seed does the same again. It stops at
/// the first logged error, negative balance or lost save, and where nothing leads back to the map.
/// </summary>
internal sealed partial class Monkey : IDisposable
{
    private const float Frame = 1f / 20f;

    /// <summary>Steps between two searches for the way home.</summary>
    private const int StepsAway = 200;

    private const int ToldSteps = 40;

    private readonly string home = Directory.CreateTempSubdirectory("monkey").FullName;
    private readonly TestServer server = new()
    {
        RunsEvents = true,
        RunsOffers = true,
        AnnouncesEvents = true,
        IntroducesSeasons = true,
        OffersDailyGift = true,
    };
    private readonly Random chance;
    private readonly Progress progress;
    private readonly int seed;
    private readonly Queue<string> told = new();
    private Run run;
    private int steps,
        launches,
        battles,
        results;

    public Monkey(Progress progress, int seed)
    {
        (this.progress, this.seed) = (progress, seed);
        chance = new Random(seed);
        run = Launch();
        Arrive();
    }

    public string Summary =>
        $"{steps} steps, {launches} launches, {battles} battles, {results} of them to the end, {screens.Count} screens: {string.Join(' ', screens.Order())}";

    private static VSystem? Game => VSystem.IsInstanceValid() ? VSystem.instance : null;

    public void Dispose()
    {
        run.Dispose();
        server.Dispose();
        Directory.Delete(home, recursive: true);
    }

    public void Play(int count)
    {
        for (int i = 1; i <= count; i++)
        {
            steps++;
            Act();
            Check();
            if (i % StepsAway == 0 || i == count)
            {
                FindHome();
            }
        }
    }

    /// <summary>The device's clock goes on from the server's; the program's own way to begin.</summary>
    private Run Launch()
    {
        launches++;
        videos = null;
        run = new Run(
            new RunSettings
            {
                DataFolder = home,
                Seed = chance.Next(),
                StartDate = ServerTime.WallClock(server.Clock.GetUtcNow()),
            }
        );
        server.Connect(run);
        ScriptedPointer.Take();
        InitGame.Begin(isFirstPlay: true);
        return run;
    }

    /// <summary>The window closes, or the game is ended from outside, and begins again.</summary>
    private void Restart(bool closes = true)
    {
        if (closes)
        {
            run.RaiseClosing();
        }

        run.Dispose();
        run = Launch();
        Arrive();
    }

    /// <summary>Comes to the start menu, with a profile that has got as far as it should: accounts are deleted now and then.</summary>
    private void Arrive()
    {
        Until(() => Game?.goSuperMenu != null, "the start menu");
        if (!Game!.isDataLoadOK)
        {
            Fail("The save does not load.");
        }

        if (progress != Progress.New && Game.userData.playBatleTime == 0)
        {
            Profiles.Advance(progress);
            Restart();
        }
    }

    private void Pass(float seconds)
    {
        for (double end = Clock.RealTime + seconds; Clock.RealTime < end && !run.QuitRequested; )
        {
            run.Step(Frame);
            Watch();
        }
    }

    private void Until(Func<bool> condition, string what)
    {
        if (!run.StepUntil(condition, 120f, Frame))
        {
            Fail($"It never came: {what}.");
        }
    }
}
