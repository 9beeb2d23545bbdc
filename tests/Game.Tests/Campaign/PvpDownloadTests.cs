/*
 * Checks whether PvP opens by itself once its bundles have arrived. The constructor goes to the
 * region screen and clicks PvP's icon, so each test begins in the middle of the download and adds
 * only what the player does meanwhile. The tests wait for IsHere, then look at IsPvpOpen.
 */
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Seasons;
using SableFen.Game.Tests.Net;
using SableFen.Game.Ui;
using SableFen.Server;

namespace SableFen.Game.Tests.Campaign;

/// <summary>The first click on PvP's icon fetches its bundles. The mode opens after that only for who still waits for it.</summary>
public sealed class PvpDownloadTests : DownloadingGame
{
    /// <summary>
    /// The order matters: the gun's bundle is defined before the start, progress is set before the
    /// region screen is entered, and the faults are in place before the click. The slow bundle
    /// keeps the download running when a test begins.
    /// </summary>
    public PvpDownloadTests()
    {
        Define("GunAnimData_Magnum", new { version = 1, templates = (string[])["Prefab/Guns/Magnum"] });
        Start();
        Game.regionManager.curRegion.storeData.curmainmisson = 13;
        Game.regionManager.curRegion.storeData.curspecialmission = 2;
        Game.userData.playBatleTime = 13;
        GoToMap();
        Gui.bigMap.EnterRegion();
        Pass(1f);
        Server.Faults.Set(NetworkInfos.CDN_FILE_PVP_BUNDLE, Fault.Slow);
        Server.Faults.Delay = TimeSpan.FromSeconds(6);
        Server.Faults.Set("GunAnimData_Magnum.vkobj", Fault.Delay);
        Region.CallOnClickPVP();
        Assert.Equal(BundleUtil.DownloadStatus.ONDOWNLOADING, BundleUtil.stPvPBundle);
    }

    private static GuiManager Gui => GuiManager.instance;

    private static RegionMap Region => Gui.Get<RegionMap>();

    private static bool IsHere => BundleUtil.IsLoadPVPBundle && BundleUtil.IsLoadPVPMap;

    private static SceneObject Card => Region.Middle.Child("PvpDownload")!;

    /// <summary>
    /// The alias dialog counts as well, since it too shows that the click on PvP was carried out.
    /// </summary>
    private static bool IsPvpOpen => Gui.pvpUI.IsOpen || Gui.Get<AliasDialog>().IsOpen;

    [Fact]
    public void It_opens_for_who_waits_on_the_region_screen()
    {
        Until(() => IsHere);
        Server.Faults.Clear();
        Until(() => IsPvpOpen);
    }

    [Fact]
    public void It_opens_after_a_popup_that_came_by_itself()
    {
        // This popup comes through the queue and not by the player's choice, so it only puts PvP
        // off until it is closed.
        PopupController.Instance.Push(
            _ => Gui.Get<PopupEquipDrone>().Open(),
            POPUP_NAME.RECOMMENDGUN,
            POPUP_TYPE.CONTROLLER,
            DISPLAY_TYPE.ANYWHERE
        );
        Until(() => IsHere && Gui.Get<PopupEquipDrone>().IsOpen);
        Pass(1f);
        Assert.False(IsPvpOpen);
        Gui.Get<PopupEquipDrone>().Close();
        Server.Faults.Clear();
        Until(() => IsPvpOpen);
    }

    [Fact]
    public void It_does_not_open_once_he_has_chosen_something_else()
    {
        Pass(0.1f);
        Assert.True(Card.Active);
        Region.GetIcon(RegionMissionType.Special)!.Send("OnClick");
        Pass(0.1f);
        Assert.False(Card.Active);
        Until(() => IsHere);
        Server.Faults.Clear();
        // That nothing opens can only be shown by letting time pass after the bundles are there.
        Pass(2f);
        Assert.False(IsPvpOpen);
    }

    [Fact]
    public void A_battle_that_was_started_meanwhile_begins_even_if_it_waits_for_its_gun()
    {
        Region.ChangeMissionType(RegionMissionType.Trial, false, false);
        Game.userData.MissionTrialId = ConfigManager.instance.configItem.records.First(gun => gun.animName == "Magnum").idItem;
        Region.StartMission();
        Assert.True(Gui.dailyMissionIntro.IsOpen);
        Gui.dailyMissionIntro.OnPlayClick();
        Until(() => IsHere);
        // PvP's bundles are here, but the battle still waits for the delayed Magnum bundle. In
        // this gap PvP could push itself in front.
        Assert.Equal(GameState.GAME_STATE_MAP, Game.gameNextState);
        // Waiting for either event ends the test at the first of them, so a PvP screen that opens
        // too early is not missed.
        Until(() => IsPvpOpen || Game.gameNextState == GameState.GAME_STATE_LOADING_SENCE);
        Assert.False(IsPvpOpen);
    }

    /// <summary>
    /// These screens are opened directly and not through the popup queue. They end the wait for
    /// good, so PvP stays shut even after they close.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Nothing_opens_over_or_after_another_screen(bool isPage)
    {
        GameScreen other = isPage ? Gui.dailyMissionIntro : Gui.Get<PopupEquipDrone>();
        other.Open();
        Until(() => IsHere);
        Pass(1f);
        Assert.False(IsPvpOpen);
        other.Close();
        Server.Faults.Clear();
        Pass(2f);
        Assert.False(IsPvpOpen);
    }
}
