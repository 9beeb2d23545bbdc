using System.Text.Json;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Protocol;

namespace SableFen.Game.Tests.Net;

/// <summary>The game on one device over several starts, and a content host whose bundles a test may change.</summary>
public class DownloadingGame : IDisposable
{
    private readonly Dictionary<string, string> otherDevices = [];
    private Run? run;
    private string device = "";

    /// <param name="keepsServerData">The server's database is a file in <see cref="Home"/>.</param>
    protected DownloadingGame(bool keepsServerData = false) => Server = new(editable: true, keepsServerData ? Home : null);

    protected string Home { get; } = Directory.CreateTempSubdirectory("downloads").FullName;

    protected TestServer Server { get; }

    protected NetworkSettings Network { get; set; } = new();

    /// <summary>The device's date at the next launch.</summary>
    protected DateTime Today { get; set; } = new RunSettings().StartDate;

    protected static VSystem Game => VSystem.instance;

    protected static DownloadManager Manager => DownloadManager.Existing!;

    public void Dispose()
    {
        run?.Dispose();
        Server.Dispose();
        Directory.Delete(Home, recursive: true);
        foreach (string folder in otherDevices.Values)
        {
            Directory.Delete(folder, recursive: true);
        }

        GC.SuppressFinalize(this);
    }

    /// <summary>Publishes a bundle; the members are those of its definition file.</summary>
    protected void Define(string name, object definition) =>
        Server.Write($"Server/Bundles/{name}.json", JsonSerializer.Serialize(definition));

    protected void Pack(string bundle, string file, string text) => Server.Write($"Server/Bundles/{bundle}/{file}", text);

    /// <summary>Ends the run under way and begins the next.</summary>
    protected void Launch(bool online = true, string? content = null)
    {
        run?.Dispose();
        run = new Run(
            new RunSettings
            {
                DataFolder = Home,
                ContentFolder = content ?? new RunSettings().ContentFolder,
                StartDate = Today,
            }
        );
        if (online)
        {
            Server.Connect(run, Network);
        }
        else
        {
            // Local files are read on other threads too, and a busy machine must not make them take more frames.
            run.Join(FramePhase.Drawing, () => SpinWait.SpinUntil(() => Web.InFlight == 0, TimeSpan.FromSeconds(60)));
        }

        InitGame.Begin();
    }

    /// <summary>Launches, and goes on until the start menu shows and the start's downloads have ended.</summary>
    protected void Start(bool online = true)
    {
        Launch(online);
        Until(() =>
            Game is { isGameLogoShowing: false }
            && (Manager?.ConfigLoaded == true || DownloadManager.IsInitFailed)
            && !Manager!.IsBusyToDownloading()
        );
    }

    protected void GoToMap()
    {
        Game.SuperMenuPlay();
        Until(() => Game.gameCurState == GameState.GAME_STATE_MAP && TransitionManager.instance!.IsIdle);
        Pass(0.5f);
    }

    /// <summary>As on another device: the next launch finds nothing of the profile.</summary>
    protected void DeleteLocalStore()
    {
        run?.Dispose();
        run = null;
        Directory.Delete(Home, recursive: true);
        Directory.CreateDirectory(Home);
    }

    /// <summary>Ends the run under way. The next launch is on the player's other computer, which keeps what it had.</summary>
    protected void GoTo(string other)
    {
        run?.Dispose();
        run = null;
        string kept = Directory.CreateTempSubdirectory("device").FullName;
        Directory.Delete(kept);
        Directory.Move(Home, kept);
        otherDevices[device] = kept;
        if (otherDevices.Remove(device = other, out string? folder))
        {
            Directory.Move(folder, Home);
        }
        else
        {
            Directory.CreateDirectory(Home);
        }
    }

    protected Download? Fetch(string file)
    {
        Routine waiting = Game.StartRoutine(Manager.WaitDownload(file));
        Until(() => waiting.IsOver);
        return Manager.GetWWW(file);
    }

    protected void Pass(float seconds)
    {
        double end = Clock.RealTime + seconds;
        Until(() => Clock.RealTime >= end);
    }

    protected void Until(Func<bool> condition, int frames = 3000)
    {
        for (int frame = 0; !condition(); frame++)
        {
            Assert.True(frame < frames, "It did not come to pass.");
            run!.Step(0.05f);
            if (frame > frames / 2)
            {
                Thread.Sleep(2); // Files are read on other threads, which a busy machine may not have run yet.
            }
        }
    }

    protected static void AssertWarned(string text) =>
        Assert.Contains(TestLog.Warnings, line => line.Contains(text, StringComparison.Ordinal));
}
