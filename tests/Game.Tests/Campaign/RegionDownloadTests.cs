/*
 * Checks the download of places, pictures and guns from the first offer to the cached copy, and
 * what the player can do when the network or the disk fails in between. Bundles are defined on the
 * test server and faults are set for single files; then the game is started and led to a region, a
 * briefing or a mission panel by the helpers at the end. These helpers start the game anew at each
 * call, so calling one twice shows what was remembered. The server's count of requests tells a
 * cached copy from a second download.
 */
using SableFen.Engine;
using SableFen.Game.Campaign;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Tests.Net;
using SableFen.Game.Ui;
using SableFen.Server;
using static SableFen.Game.Campaign.RegionScreen.RegionMap.UI_CDNStatus;

namespace SableFen.Game.Tests.Campaign;

/// <summary>The download panels of the region screen and of the mission panel. The host lends the hospital to their bundles.</summary>
public sealed class RegionDownloadTests : DownloadingGame
{
    /// <summary>
    /// Names the bundle on the server and, after "cdn_", the preference that holds its downloaded
    /// version.
    /// </summary>
    private const string Scene = "EVR_TrainStation_001";
    private const string SceneFile = Scene + ".vkobj";

    /// <summary>
    /// Both begin at version 1, so that a test can publish a higher one as an update. Railroad is
    /// the bundle that the endless mode of the mission panel fetches.
    /// </summary>
    public RegionDownloadTests()
    {
        Publish(Scene, 1);
        Publish("Railroad", 1);
    }

    private static RegionMap Screen => GuiManager.instance.Get<RegionMap>();

    [Fact]
    public void A_region_is_withheld_downloads_with_a_moving_bar_and_is_cached_until_its_version_rises()
    {
        OpenSecondRegion();
        Assert.Equal(REQUEST_DOWNLOAD, Screen.CDNStatus);
        Assert.Null(BundleUtil.LoadScene(SceneID.Subway_Station, ""));
        // A slow transfer gives the bar values between empty and full to be seen.
        Server.Faults.Set(Faults.Everything, Fault.Slow);
        Click("BtnDownload");
        var shown = new List<float>();
        Until(() =>
        {
            // The condition also takes the samples. The value is noted before the status is
            // tested, so the last one is in the list too.
            shown.Add(Screen.Object.Below("DownloadingPanel")!.GetBelow<Meter>(hidden: true)!.Value);
            return Screen.CDNStatus == READY_TO_PLAY;
        });
        // A list equal to its sorted self never went down, so the bar did not jump back between
        // the files.
        Assert.Equal(shown.Order(), shown);
        Assert.True(shown.Distinct().Count() > 2); // Bytes come in real time, and a busy machine sees few steps of it.
        Assert.True(Touches.CanReach(Find.Named("BtnStart")!));
        // The bundle maps the station to the hospital, so its loaded scene carries the hospital's
        // number.
        Assert.Equal((int)SceneID.Hospital, BundleUtil.LoadScene(SceneID.Subway_Station, ""));

        Server.Faults.Clear();
        // A start without a network can only be ready from the cache, and the request count of 1
        // confirms it.
        OpenSecondRegion(online: false);
        Assert.Equal(READY_TO_PLAY, Screen.CDNStatus);
        Assert.Equal(1, Server.Faults.Requests(SceneFile));

        // The cached copy is version 1, so the higher version on the server makes the region ask
        // for a download again.
        Publish(Scene, 2);
        OpenSecondRegion();
        Assert.True(Shows(5652));
    }

    [Fact]
    public void A_region_that_is_not_offered_says_so_and_leads_back_to_the_old_missions()
    {
        // An unlisted bundle leaves neither a download nor a start button, only the way back to
        // the earlier region, whose mission must still start.
        Define(Scene, new { version = 1, listed = false });
        OpenSecondRegion();
        Assert.Null(Find.Named("BtnDownload"));
        Assert.Null(Find.Named("BtnStart"));
        Click("BtnEarlierRegion");
        Pass(0.5f);
        Click("BtnStart");
        Until(() => Game.gameCurState == GameState.GAME_STATE_ACTION_PHRASE);
    }

    [Fact]
    public void Offline_the_button_says_so()
    {
        OpenSecondRegion(online: false);
        Click("BtnDownload");
        Assert.True(Shows(5233));
        Assert.Equal(REQUEST_DOWNLOAD, Screen.CDNStatus);
    }

    [Theory]
    [InlineData(SceneFile, Fault.Corrupt)]
    [InlineData(SceneFile, Fault.CutConnection)]
    [InlineData(Scene + "_zombies.vkobj", Fault.CutBody)]
    [InlineData(Scene + "_zombies.vkobj", Fault.Missing)]
    [InlineData("BM.data", Fault.ServerError)]
    [InlineData(SceneFile, Fault.Delay)]
    public void A_download_that_fails_or_stalls_is_not_recorded_and_can_be_tried_again(string file, Fault fault)
    {
        // Ten minutes is longer than the game waits, which turns the Delay row into a stalled
        // download.
        Server.Faults.Delay = TimeSpan.FromMinutes(10);
        Server.Faults.Set(file, fault);
        OpenSecondRegion();
        Click("BtnDownload");
        Until(() => Shows(5525));
        // A failed download leaves the recorded version at 0 and the manager free, and no energy
        // is spent. Otherwise the region would count as present or the second click would be
        // turned away.
        Assert.Equal((0, false), (Preferences.GetInt("cdn_" + Scene), Manager.IsBusyToDownloading()));
        Assert.Equal(Game.GetMaxAP(), Game.GetCurAP());
        Assert.Null(Find.Named("BtnStart"));

        Server.Faults.Clear();
        Click("BtnDownload");
        Until(() => Screen.CDNStatus == READY_TO_PLAY);
        Assert.Equal(1, Preferences.GetInt("cdn_" + Scene));
    }

    [Fact]
    public void A_cache_deleted_between_two_starts_is_named_and_filled_again()
    {
        OpenSecondRegion();
        Click("BtnDownload");
        Until(() => Screen.CDNStatus == READY_TO_PLAY);
        // Only the files go. The region must not count as ready on the strength of an earlier
        // download, and it fetches them a second time.
        Directory.Delete(Path.Combine(Home, "downloads"), recursive: true);

        OpenSecondRegion();
        Assert.True(Shows(5652));
        Assert.Null(Find.Named("BtnStart"));
        Click("BtnDownload");
        Until(() => Screen.CDNStatus == READY_TO_PLAY);
        Assert.Equal((Game.GetMaxAP(), 2), (Game.GetCurAP(), Server.Faults.Requests(SceneFile)));
    }

    [Fact]
    public void A_picture_that_comes_in_a_bundle_is_fetched_when_its_page_shows()
    {
        Define("RegionBG_2", new { version = 1, art = (string[])["RegionBGs/RegionBG_2"] });
        OpenSecondRegion();
        Until(() => Game.IsRegionBGLoaded("RegionBG_2"));
        // The region page must show the very painting that the bundle brought, and the sign for
        // waiting must be gone.
        Assert.Same(BundleUtil.LoadRegionBG(2, "RegionBG_2"), Screen.Object.Child("RegionBG")!.Get<Picture>()!.Painting);
        Assert.False(Screen.Object.Child("RegionWaiting")!.Active);
    }

    [Fact]
    public void A_start_waits_for_the_bundle_of_the_equipped_gun_and_pays_once()
    {
        Define("GunAnimData_Magnum", new { version = 1, templates = (string[])["Prefab/Guns/Magnum"] });
        Start();
        GoToMap();
        Careers.Career.Arm(ConfigManager.instance.configItem.records.First(gun => gun.animName == "Magnum").idItem, new int[6]);
        Click("BtnQuickPlay");
        Server.Faults.Set("GunAnimData_Magnum.vkobj", Fault.Delay);
        Screen.StartMissionOk();
        // The start was accepted, but while the gun's bundle is delayed the game stays on the map
        // and takes no energy.
        Assert.Equal((Game.GetMaxAP(), GameState.GAME_STATE_MAP), (Game.GetCurAP(), Game.gameNextState));
        Until(() => Game.gameNextState != GameState.GAME_STATE_MAP);
        // Exactly one mission's energy is missing, so the wait did not lead to a second payment.
        Assert.Equal(Game.GetMaxAP() - Game.regionManager.curRegion.listMainMission[0].Energy, Game.GetCurAP());
    }

    [Fact]
    public void A_download_goes_on_behind_another_page_and_is_joined_again()
    {
        OpenSecondRegion();
        Server.Faults.Set(SceneFile, Fault.Delay);
        Click("BtnDownload");
        Screen.ChangeRegion(1, false);
        // The status belongs to the region shown, and region 1 is ready while the second one still
        // loads behind it.
        Assert.Equal(READY_TO_PLAY, Screen.CDNStatus);
        Screen.NextRegionAndDownload();
        Assert.True(Screen.IsCDNDownloading);
        Screen.Hide();
        // The download ends while the screen is hidden. On its return the screen must find the
        // result, without a second request.
        Pass(20f);
        Screen.Show();
        Assert.Equal((READY_TO_PLAY, 1), (Screen.CDNStatus, Server.Faults.Requests(SceneFile)));
    }

    [Fact]
    public void The_mission_panel_runs_one_download_at_a_time_and_joins_it_again()
    {
        MissionDownload panel = OpenMissionPanel();
        panel.BattleSniperCDNMode(SceneID.Bridge);
        panel.OnDownloadClick();
        // No bundle is published for the bridge, so the click must not leave the game marked as
        // downloading.
        Assert.False(Game.isSceneDownloading);

        Server.Faults.Set("Railroad.vkobj", Fault.Delay);
        panel.BattleEndlessCDNMode();
        panel.OnDownloadClick();
        // The endless download is still held back by the delay, so this click brings a message
        // instead of a second download.
        panel.BattleSniperCDNMode(SceneID.ChinaTown);
        panel.OnDownloadClick();
        Until(() => Shows(5574));
        panel.BattleEndlessCDNMode();
        Assert.NotNull(Find.Named("DownloadBar"));
        Until(() => panel.IsDownloaded);
        Assert.Equal((true, CDNDownloadMap.NONE), (panel.IsReady, Game.crtMapDownloading));

        panel = OpenMissionPanel();
        panel.BattleEndlessCDNMode();
        // After a new start the place is known as downloaded at once, but it is ready only some
        // time later.
        Assert.Equal((true, false), (panel.IsDownloaded, panel.IsReady));
        Until(() => panel.IsReady);
    }

    /// <summary>From the game's next start on.</summary>
    [Theory]
    [InlineData(MissionType.Endless)]
    [InlineData(MissionType.Sniper)]
    public void A_place_fetched_before_can_be_played_without_a_click(MissionType type)
    {
        OpenBriefing(type);
        GuiManager.instance.controlMission.Object.GetBelow<MissionDownload>()!.OnDownloadClick();
        Until(() => Find.Named("BtnStartMission") is { ActiveInScene: true });
        // The second briefing belongs to a new start of the game, and its start button appears
        // without a click on download.
        OpenBriefing(type);
        Until(() => Find.Named("BtnStartMission") is { ActiveInScene: true });
    }

    [Fact]
    public void The_mission_panel_offers_a_retry_and_works_again_when_the_network_is_back()
    {
        MissionDownload panel = OpenMissionPanel();
        Server.Faults.Set("Railroad.vkobj", Fault.Missing);
        panel.BattleEndlessCDNMode();
        panel.OnDownloadClick();
        Until(() => Shows(5525));

        Server.Faults.Delay = TimeSpan.FromMinutes(10);
        // Only the next request is held back. The retry therefore stalls until the network goes,
        // and the last attempt can get through.
        Server.Faults.Set("Railroad.vkobj", Fault.Delay, times: 1);
        VMessageBox.instance.OnBtnYes();
        Pass(1f);
        Web.Reachability = Reachability.None;
        Until(() => Shows(5230));
        VMessageBox.instance.OnBtnOK();
        Web.Reachability = Reachability.Always;
        Pass(11f); // The host is looked for.
        Click("BtnDownload");
        Until(() => panel.IsReady);
    }

    /// <summary>
    /// Takes the number of a text and looks for a label that shows exactly that text, so the tests
    /// do not depend on its wording.
    /// </summary>
    private static bool Shows(int text) => Find.All<Label>().Exists(label => label.Text == VUtil.GetString(text));

    /// <summary>
    /// The entry reads "EVR_TrainStation_001=Hospital", for example: the bundle offers the scene
    /// under its own name and lends it the hospital.
    /// </summary>
    private void Publish(string scene, int version) => Define(scene, new { version, scenes = (string[])[$"{scene}=Hospital"] });

    /// <summary>
    /// Goes through a pointer and not through the handler. A name that is not found fails the test
    /// here.
    /// </summary>
    private void Click(string name)
    {
        var pointer = ScriptedPointer.Take();
        pointer.Click(Find.Named(name)!);
        pointer.Finish();
    }

    private void OpenBriefing(MissionType type)
    {
        Start();
        GoToMap();
        // At level 7 both the endless and the sniper mode are open, so only the download stands
        // between the briefing and its start.
        Game.userData.level = 7;
        Game.missiontype = type;
        GuiManager.instance.bigMap.Battle(0);
    }

    private MissionDownload OpenMissionPanel()
    {
        Start();
        GoToMap();
        return MissionDownload.Add(GuiManager.instance.bigMap.Object, new Area(0f, 0f, 340f, 140f));
    }

    private void OpenSecondRegion(bool online = true)
    {
        Start(online);
        GoToMap();
        // The unlocked region is saved and found again at the next start. Without this check a
        // second call in the same test would unlock one region more.
        if (Game.regionManager.curActiveRegion == 1)
        {
            Game.regionManager.UnlockNextRegion();
            Game.SaveGameLocal();
        }

        Click("BtnQuickPlay");
        Pass(0.5f);
        Assert.Equal(2, RegionMap.curRegionId);
    }
}
