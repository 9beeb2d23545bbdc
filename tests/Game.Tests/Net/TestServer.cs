using Microsoft.Extensions.Time.Testing;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Seasons;
using SableFen.Protocol;
using SableFen.Server;

namespace SableFen.Game.Tests.Net;

/// <summary>
/// The real server on loopback for headless games, in step with their frames: a frame does not end before its requests are
/// answered, so a reply comes in the next frame however busy the machine is. The server's clock follows the game's, so its
/// delays and slow transfers pass in game time. It may outlive a run and serve the next one.
/// </summary>
public sealed class TestServer : IDisposable
{
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(60);

    private readonly ServerLogWriter log = new();
    private readonly GameServer server;
    private readonly string? ownContent;

    /// <param name="editable">Serves a copy of the content folder, for <see cref="Write"/> to change.</param>
    public TestServer(bool editable = false, string? dataFolder = null)
    {
        var settings = new ServerSettings
        {
            Clock = Clock,
            Log = log,
            DataFolder = dataFolder,
        };
        if (editable)
        {
            ownContent = Directory.CreateTempSubdirectory("content").FullName;
            foreach (string file in Directory.EnumerateFiles(settings.ContentFolder, "*", SearchOption.AllDirectories))
            {
                File.Copy(file, Place(Path.GetRelativePath(settings.ContentFolder, file)));
            }
        }

        server = new GameServer(settings with { ContentFolder = ownContent ?? settings.ContentFolder });
        RunsEvents = RunsOffers = false;
    }

    /// <summary>Its wall clock begins at the date at which a headless run does; advance it for another day.</summary>
    public FakeTimeProvider Clock { get; } =
        new(new DateTimeOffset(new RunSettings().StartDate.Ticks, ServerTime.Zone).ToUniversalTime());

    /// <summary>Its own copy of the content folder, when it is editable.</summary>
    public string? ContentFolder => ownContent;

    /// <summary>Its date brings the login calendar, which would cover the map in tests that are about something else.</summary>
    public bool OffersDailyGift { get; set; }

    /// <summary>Likewise the introduction of its season, which would cover the region screen.</summary>
    public bool IntroducesSeasons { get; set; }

    /// <summary>Likewise the notices of live events and their welcome, which would cover the map.</summary>
    public bool AnnouncesEvents { get; set; }

    /// <summary>Likewise the calendar's live events, whose tokens, chests and badges show up everywhere.</summary>
    public bool RunsEvents
    {
        get => !Faults.CalendarClosed;
        set => Faults.CalendarClosed = !value;
    }

    /// <summary>Likewise the calendar's special offers.</summary>
    public bool RunsOffers
    {
        get => !Faults.OffersClosed;
        set => Faults.OffersClosed = !value;
    }

    public Faults Faults => server.Faults;

    /// <summary>What the server has refused or failed at.</summary>
    public string Log => log.ToString();

    /// <summary>Call it before the run's first frame.</summary>
    public void Connect(Run run, NetworkSettings? settings = null)
    {
        NetworkInfos.Use(server.FillIn(settings ?? new NetworkSettings()));
        (int abandoned, int held) = (0, 0);
        double told = Engine.Clock.RealTime;
        void KeepUp()
        {
            Clock.Advance(TimeSpan.FromSeconds(Engine.Clock.RealTime - told));
            told = Engine.Clock.RealTime;
        }

        GameWindow.MinimisedChanged += _ => KeepUp(); // The game asks for the time as soon as it wakes.
        run.Join(FramePhase.Drawing, () =>
        {
            if (Web.Abandoned > abandoned && held > 0)
            {
                // Until the server has seen the connection close, the reply that it holds would be taken for another request's.
                SpinWait.SpinUntil(
                    () => Faults.Holding <= Math.Max(0, held - (Web.Abandoned - abandoned)),
                    TimeSpan.FromSeconds(2)
                );
            }

            if (!OffersDailyGift && Game.Ui.GuiManager.IsInstanceValid())
            {
                Game.Ui.GuiManager.instance.Existing<Game.Campaign.ControlMap2D>()?.showedDailyRewards = true;
                VSystem.instance.userData.DayOfWaitingGift = 0;
            }

            if (!AnnouncesEvents && Game.Ui.GuiManager.IsInstanceValid())
            {
                Game.Ui.GuiManager.instance.Existing<Game.Campaign.ControlMap2D>()?.ShowedEventNotices = true;
            }

            if (!IntroducesSeasons && VSystem.IsInstanceValid())
            {
                foreach (SeasonManager season in VSystem.instance.seasons.Where(season => season.IsIntroDue))
                {
                    season.MarkIntroduced();
                }
            }

            KeepUp();
            Assert.True(SpinWait.SpinUntil(() => DiskWrites.UnderWay == 0, patience), "The disk does not answer.");
            Assert.True(
                SpinWait.SpinUntil(() => Web.InFlight == 0 || Web.InFlight <= Faults.Holding, patience),
                "The server does not answer."
            );
            (abandoned, held) = (Web.Abandoned, Faults.Holding);
        });
    }

    /// <summary>Does what an operator would: writes a file of the server's content folder, "Server/startup.json" for one.</summary>
    public void Write(string path, string text) => File.WriteAllText(Place(path), text);

    public void Write(string path, byte[] bytes) => File.WriteAllBytes(Place(path), bytes);

    public void Dispose()
    {
        server.Dispose();
        if (ownContent != null)
        {
            Directory.Delete(ownContent, recursive: true);
        }
    }

    private string Place(string path)
    {
        string file = Path.Combine(ownContent ?? throw new InvalidOperationException("Make the server editable."), path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        return file;
    }
}
