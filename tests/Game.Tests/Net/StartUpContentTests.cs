/*
 * Plays whole game starts against the loopback server and checks which content is in force when a
 * bundle is changed, missing, late or damaged. A test arranges the served content with Pack or
 * Define and the failures with Faults.Set before it starts the game, because the start is what
 * fetches them. Later starts within a test meet the same server and the bundles cached earlier, so
 * the order of the starts is part of what is tested.
 */
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Server;

namespace SableFen.Game.Tests.Net;

/// <summary>What every start fetches, and how the game bears a host that misbehaves or is not there.</summary>
public sealed class StartUpContentTests : DownloadingGame
{
    private const string Weapons = "ConfigWeapon_5.3.txt";

    /// <summary>
    /// Looked up anew at each use, so it follows the table of the latest start. Without an MP5 row
    /// it throws instead of failing an assertion.
    /// </summary>
    private static int PriceOfMP5 => ConfigManager.instance.configItem.GetConfigByName("MP5")!.price;

    [Fact]
    public void A_changed_table_is_in_force_and_the_configuration_bundle_goes_before_the_first()
    {
        Pack("FirstBundle", Weapons, WeaponsWithMP5At(1234));
        Start();
        Assert.Equal(1234, PriceOfMP5);
        Assert.NotNull(BundleUtil.soundBundle);
        Assert.NotNull(BundleUtil.worldOpsBundle);

        // Only gameConst_v2 carries 777, so that price shows the start went on to use it although
        // the file of FirstBundle is missing.
        Server.Faults.Set("FirstBundle.vkobj", Fault.Missing);
        Define("FirstBundle", new { version = 2 });
        Pack("gameConst_v2", Weapons, WeaponsWithMP5At(777));
        Start();
        Assert.Equal(777, PriceOfMP5);

        Server.Faults.Clear();
        Start();
        GoToMap();
        Assert.Equal((777, 3600), (PriceOfMP5, ConfigManager.instance.specialCashPackTimelife));
    }

    [Theory]
    [InlineData(Fault.Delay, "did not come in time")]
    [InlineData(Fault.ServerError, "500")]
    [InlineData(Fault.CutBody, "gameConst_v2.vkobj is not used")]
    [InlineData(Fault.Corrupt, "gameConst_v2.vkobj is not used")]
    public void A_bad_configuration_bundle_leaves_the_packed_tables_and_the_rest_goes_on(Fault fault, string logged)
    {
        Pack("gameConst_v2", Weapons, WeaponsWithMP5At(777));
        // These seconds pass in game time, because the server's clock is advanced with the frames,
        // so the test does not really wait for them.
        Server.Faults.Delay = TimeSpan.FromSeconds(7.5);
        Server.Faults.Set("gameConst_v2.vkobj", fault);
        Start();
        Pass(2f);
        AssertWarned(logged);
        Assert.Null(Game.binaryController);
        // Holds only while the packed table has another price than 777; choose a new marker if
        // that price ever becomes 777.
        Assert.NotEqual(777, PriceOfMP5);
        Assert.NotNull(BundleUtil.firstBundle);
    }

    [Fact]
    public void The_menu_comes_as_soon_with_no_server_or_a_silent_one_and_the_first_region_plays()
    {
        // Comparing the results relies on the frame count beginning anew with each launch.
        // Equality is exact, so even one frame spent waiting for the server fails the test.
        long FramesToMenu(bool online)
        {
            Launch(online);
            Until(() => Game is { isGameLogoShowing: false });
            return Clock.Frame;
        }

        long usual = FramesToMenu(online: true);
        Server.Faults.Set(Faults.Everything, Fault.Delay);
        Assert.Equal(usual, FramesToMenu(online: true));
        Assert.Equal(usual, FramesToMenu(online: false));
        GoToMap();
        Game.regionManager.StartMission(1, RegionMissionType.Main);
        Until(() => Game.gameCurState == GameState.GAME_STATE_ACTION_PHRASE);
        Assert.Equal("OFFLINE", Game.getNetworkStatus());
    }

    /// <summary>
    /// The row with null leaves the host healthy. A wrong answer means offline both times, while a
    /// late one or a 500 passes for online at the start and for offline in the quick check.
    /// </summary>
    [Theory]
    [InlineData(null, true, true)]
    [InlineData(Fault.NotAlive, false, false)]
    [InlineData(Fault.SignInPage, false, false)]
    [InlineData(Fault.Delay, true, false)]
    [InlineData(Fault.ServerError, true, false)]
    public void The_status_file_decides_and_only_the_start_takes_silence_for_online(Fault? fault, bool atStart, bool quick)
    {
        if (fault != null)
        {
            Server.Faults.Set("vkstatus.vkobj", fault.Value);
        }

        Start();
        Until(() => !Game.waitForCheckingInternet);
        Assert.Equal(atStart, Game.isNetworkAvailable);
        // Null stands for "not called back yet", which keeps a reply of false apart from no reply.
        bool? heard = null;
        Game.QuickCheckNetworkShell(online => heard = online);
        Until(() => heard != null);
        Assert.Equal((quick, quick), (heard!.Value, Game.isNetworkAvailable));
    }

    [Fact]
    public void Season_and_event_bundles_load_by_themselves_only_once_they_are_cached()
    {
        Define("PVP_Bundles", new { version = 1 });
        Define("EventBundles", new { version = 1 });
        Start();
        GoToMap();
        Assert.False(BundleUtil.IsLoadPVPBundle || BundleUtil.IsLoadFromBundle);
        Game.DownloadPVPData();
        Game.DownloadEventInWorldMap();
        // No frame has passed since the request, so the download is still seen under way.
        Assert.Equal(BundleUtil.DownloadStatus.ONDOWNLOADING, BundleUtil.stPvPBundle);
        Pass(1f);
        Assert.Equal(
            (BundleUtil.DownloadStatus.DOWNLOADED, BundleUtil.DownloadStatus.DOWNLOADED),
            (BundleUtil.stPvPBundle, BundleUtil.stPvPScene)
        );

        // Neither download method is called this time: what loads now comes from the start itself
        // and the cache.
        Start();
        GoToMap();
        Assert.True(BundleUtil.IsLoadPVPBundle && BundleUtil.IsLoadFromBundle);
    }

    [Fact]
    public void A_restart_unloads_every_bundle_and_fetches_them_again()
    {
        Start();
        VSystem before = Game;
        // Taken before the restart, which clears the static fields and would leave nothing to ask
        // whether it was unloaded.
        AssetBundle[] held = [Game.binaryController!, BundleUtil.firstBundle!, BundleUtil.worldOpsBundle!];
        Game.RestartGame();
        Until(() => Game != before);
        Assert.All(held, bundle => Assert.False(bundle.IsLoaded));
        Assert.Null(BundleUtil.firstBundle);
        Until(() => BundleUtil.firstBundle != null && Game.binaryController != null);
    }

    private static string WeaponsWithMP5At(int price)
    {
        // Changes a single cell of the real table: the header row gives the price column, and the
        // first row with a cell of exactly "MP5" gives the line. A missing row or column throws.
        string file = Path.Combine(new RunSettings().ContentFolder, "Config/AllItem", Weapons);
        string[][] rows = [.. File.ReadLines(file).Select(line => line.Split('\t'))];
        rows.First(row => row.Contains("MP5"))[Array.IndexOf(rows[0], "price")] = $"{price}";
        return string.Join('\n', rows.Select(row => string.Join('\t', row)));
    }
}
