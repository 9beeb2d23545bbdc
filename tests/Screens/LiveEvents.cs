/*
 * Puts live events on from local files, in place of a server's answers. PutOn sets the event's
 * dates on the server settings, writes the same dates into the event's own settings, then loads
 * bundles, configs and quests in that order. PutOnMiniEvents loads its pictures first and leaves
 * dates and settings to AnnounceMiniEvents, which can also be called alone. The results live in
 * shared singletons and static fields, and nothing here puts them back, so they last beyond the
 * call.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;
using SableFen.Engine;
using SableFen.Game.Campaign;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;
using SableFen.Game.Tests.Net;
using SableFen.Game.Ui;
using SableFen.Protocol;

namespace SableFen.Screens;

/// <summary>A live event that is on at once, for tests and pictures without a server. Its files are the real ones.</summary>
public static class LiveEvents
{
    private const int Code = 101;

    /// <summary>
    /// The parser throws on comments by default; with this option settings files may contain them.
    /// </summary>
    private static readonly JsonDocumentOptions withComments = new() { CommentHandling = JsonCommentHandling.Skip };

    /// <param name="settings">A file of content/Server/Events: BattlePass, Crates, Milestones.</param>
    /// <param name="daysIn">Days since it began; it has 28.</param>
    public static void PutOn(string settings = "BattlePass", int daysIn = 1)
    {
        VSystem game = VSystem.instance;
        GuiManager.instance.Existing<ControlMap2D>()?.ShowedEventNotices = true; // They would cover the map.
        OpenPasses();
        ServerConfigManager server = ServerConfigManager.instance;
        server.HaveServerTime = server.isSpecEventValid = true;
        // Both events share one window. With daysIn 1 it began a day ago and has 27 days left;
        // from 28 on it would be over.
        server.startSpecEvent = server.startBattlePassEvent = server.ServerNow.AddDays(-daysIn);
        server.endSpecEvent = server.endBattlePassEvent = server.startSpecEvent.AddDays(28);

        JsonObject members = Read($"Server/Events/{settings}");
        // Replaces the dates in the file, so that the settings agree with the server's window
        // whatever the file says.
        members["TIME_START"] = Day(server.startSpecEvent);
        members["TIME_END"] = Day(server.endSpecEvent);
        game.binaryController = TestBundles.Of("eventConfigs", members.ToJsonString());
        TestBundles.UseForEvent(BundleOf("Server/Bundles/EventBundles"));
        game.EventStatics.LoadConfig(game.binaryController);
        BundleUtil.LoadUIEventAtlas();
        BundleUtil.LoadDefaultConfig();
        game.EventStatics.LoadConfigFromServer(Code);
        game.lazyEventController.isValidBattlePassTimeAndDownloadDone(forced: true);
        game.BattlePassQuestManager.Init();
    }

    /// <summary>The crossbow mini events are on, in this week of four, and their pictures are here.</summary>
    public static void PutOnMiniEvents(MiniEventWeek week)
    {
        BundleUtil.multiEventBundles = BundleOf("Server/Bundles/EventMultiBundles");
        BundleUtil.requestLoadFromMultiEventBundles = true;
        BundleUtil.LoadUIMonkeyEventAtlas();
        AnnounceMiniEvents(
            week,
            File.ReadAllText(Resources.FileOf("Server/Bundles/EventMasterConfig/monkeyEventConfigs", ".json"))
        );
    }

    /// <summary>What the server would say, and the settings that it would send.</summary>
    public static void AnnounceMiniEvents(MiniEventWeek week, string settings)
    {
        ServerConfigManager server = ServerConfigManager.instance;
        server.HaveServerTime = server.isMonkeyEventValid = true;
        // Places the start so that the wanted week began two days ago. Week 3 gives -7 * 2 - 2 =
        // -16 days; its window opens 14 days after that start, thus two days ago, and closes in
        // five.
        DateTime first = server.ServerNow.AddDays(-7 * ((int)week - 1) - 2);
        server.endMonkeyEvent = first.AddDays(28);
        (server.timeToStartMinigame1, server.timeToEndMinigame1) = (first, first.AddDays(7));
        (server.timeToStartMinigame2, server.timeToEndMinigame2) = (first.AddDays(7), first.AddDays(14));
        (server.timeToStartMinigame3, server.timeToEndMinigame3) = (first.AddDays(14), first.AddDays(21));
        (server.timeToStartMinigame4, server.timeToEndMinigame4) = (first.AddDays(21), first.AddDays(28));
        // The four windows must be set by now, as the next mini event is chosen before its
        // settings are loaded and its data made.
        LazyEventController.ActiveNextMiniEvent();
        VSystem.instance.EventStatics.LoadMonkeyEventConfig(settings);
        LazyEventController.InitMiniEventData();
    }

    /// <summary>The player has won enough missions for battle passes, and has his own first one behind him.</summary>
    public static void OpenPasses()
    {
        VSystem.instance.userData.battlePassId = -2;
        RegionStoreData region = VSystem.instance.regionManager.curRegion.storeData;
        // Raises the main mission to 7 but never lowers it, so a case that needs later progress
        // keeps it.
        region.curmainmisson = Math.Max(region.curmainmisson, 7);
    }

    private static JsonObject Read(string path) =>
        JsonNode.Parse(File.ReadAllText(Resources.FileOf(path, ".json")), documentOptions: withComments)!.AsObject();

    /// <summary>
    /// The time part is literal zeros, so the hour is dropped: the 5th of March at 14:30 gives
    /// "05/03/", the year and "00:00:00". The invariant culture keeps the slashes in each language.
    /// </summary>
    private static string Day(DateTime date) => date.ToString("dd/MM/yyyy 00:00:00", CultureInfo.InvariantCulture);

    /// <summary>
    /// Builds a bundle in memory from two sources: the files in the folder named by the definition,
    /// if there is one, and the references listed in the JSON file of the same name.
    /// </summary>
    private static AssetBundle BundleOf(string definition)
    {
        var writer = new BundleWriter();
        string folder = Resources.FileOf(definition, "");
        foreach (string file in Directory.Exists(folder) ? Directory.EnumerateFiles(folder) : [])
        {
            writer.AddFile(Path.GetFileNameWithoutExtension(file), Path.GetFileName(file), File.ReadAllBytes(file));
        }

        foreach (
            (string kind, BundleAssetKind asset) in new[]
            {
                ("art", BundleAssetKind.Art),
                ("templates", BundleAssetKind.Template),
            }
        )
        {
            // A kind that the definition lacks gives null here and adds nothing.
            foreach (string named in Read(definition)[kind]?.AsArray().GetValues<string>() ?? [])
            {
                // An entry is "path" or "name=path". "Icons/a=Icons/b" is stored as "a" and points
                // to "Icons/b"; plain "Icons/a" is stored as "a" and points to itself.
                writer.AddReference(named.Split('=')[0].Split('/')[^1], asset, named.Split('=')[^1]);
            }
        }

        return new AssetBundle(Bundle.Open(writer.ToBytes()));
    }
}
