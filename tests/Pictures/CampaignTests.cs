/*
 * Photographs the campaign map, its regions and their dialogs in many states, and checks that the
 * layout has no faults and the picture isn't blank. Shoot does the common work: it loads the map
 * scene, goes through the main menu, applies the test's change and lets it settle. A change that
 * sets progress has to do so before Open, which enters the region. The picture of the region
 * paintings needs no game and is taken without Shoot.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using static SableFen.Screens.Moments;

namespace SableFen.Pictures;

/// <summary>The way from the map to a mission, as a player sees it.</summary>
public sealed class CampaignTests
{
    /// <summary>
    /// The first size is the one used by tests that take screens[..1]; the others are for screens
    /// whose layout is tried at several shapes.
    /// </summary>
    private static readonly (int Width, int Height)[] screens = [(1280, 720), (1920, 1080), (1024, 768)];

    /// <summary>
    /// Looked up anew at each use, because Shoot loads the scene again and a stored screen would
    /// belong to the earlier one.
    /// </summary>
    private static RegionMap Screen => GuiManager.instance.guiRegionMapController.regionMap!;

    [PictureFact]
    public void Every_region_has_its_picture()
    {
        Screenshot shot = Studio.Shot("campaign-regions", () =>
        {
            Display.Resize(1280, 720);
            SceneObject root = UiRoot.Create("Root").Object;
            Area[] places = [.. root.Room().Rows(3, 2f).SelectMany(row => row.Columns(3, 2f))];
            for (int i = 0; i < 9; i++)
            {
                // Nine places for seven regions: 0 to 6 are shown open, then 7 and 8 show regions
                // 0 and 1 again, locked.
                int region = i % 7;
                bool isLocked = i >= 7;
                root.AddPicture(
                    $"Region{i}",
                    places[i],
                    new Painting($"region sheet {i}", (canvas, size) => RegionPaintings.Paint(canvas, size, region, isLocked))
                );
            }
        });
        Assert.True(shot.Contrast > 0.05, $"contrast {shot.Contrast}");
    }

    [PictureFact]
    public void The_map() => Shoot("map", screens, () =>
        {
            VSystem game = VSystem.instance;
            game.regionManager.UnlockNextRegion();
            Progress(main: 14, special: 2);
            game.gameMoney = 386_500;
            game.payMoney = 1240;
            game.level = 17;
            game.XP = 900;
            // The latest possible end, so that the sale is still on whenever the test runs.
            game.userData.timeSaleEnd = int.MaxValue;
            game.idGunSale = 4;
            // The map is already open when the values are set, and has to be told to read them
            // again.
            GuiManager.instance.bigMap.Refresh();
        });

    [PictureFact]
    public void A_region() => Shoot("region", screens, Open);

    [PictureFact]
    public void A_gun_that_is_too_weak() => Shoot("warning", screens[..1], () =>
        {
            // The mission is started from a late point in the region, where the gun of a new game
            // falls short.
            Progress(main: 30, special: 4);
            Open();
            Screen.StartMission();
        });

    [PictureFact]
    public void A_late_mission_in_russian() => Shoot("russian", screens[..1], () =>
        {
            VSystem.instance.ChangeLang(Country_Use_Lang.RU);
            Progress(main: 30, special: 5);
            // The fifth mission of the list. Its requirements are replaced before Open, so that
            // the page is filled with them.
            RegionMissionConfig last = VSystem.instance.regionManager.curRegion.listSpecialMission[4];
            last.GunRequired = "Rifle";
            last.DamageRequired = "20|95";
            last.ClipsizeRequired = "90|95";
            last.AccuracyRequired = "9|1";
            Open();
            Screen.ChangeMissionType(RegionMissionType.Special, true, true);
        });

    [PictureFact]
    public void No_energy_and_no_road_on()
    {
        Shoot("energy", screens[..1], () =>
        {
            Open();
            // Takes away exactly what is left, so the attempt to start a mission finds no energy.
            VSystem.instance.DecreaseAP(VSystem.instance.GetCurAP());
            Screen.StartMission();
        });
        Shoot("next-region", screens[..1], () =>
        {
            // Opens the next region first. The test of closed pages turns to the same page without
            // this step.
            VSystem.instance.regionManager.UnlockNextRegion();
            Open();
            Screen.ChangeRegion(2, false);
        });
    }

    [PictureFact]
    public void A_gift_and_what_it_is_for()
    {
        Shoot("gift", screens[..1], () =>
        {
            Progress(main: 31, special: 1);
            Open();
            GuiManager.instance.fullUpgradeGunIntro.Show();
            GuiManager.instance.fullUpgradeGunIntro.OnDialogClick();
        });
        Shoot("trial", screens[..1], () =>
        {
            // Progress stands before Open here too, so the trial page is entered with these
            // missions done.
            Progress(main: 14, special: 1);
            Open();
            Screen.ChangeMissionType(RegionMissionType.Trial, true, true);
            Screen.StartMission();
        });
        Shoot("pointer", screens[..1], () =>
        {
            Progress(main: 31, special: 1);
            Open();
            // The icon can be asked for only once the region is open, as it belongs to that
            // screen.
            GuiManager.instance.highlightNode.Show(
                Screen.GetIcon(RegionMissionType.Special)!,
                new(290f, 84f, 0f),
                0,
                "Select Spec Ops"
            );
        });
    }

    [PictureFact]
    public void Pages_that_are_closed() => Shoot("locked", screens[..1], () =>
        {
            Open();
            Screen.ChangeRegion(2, false);
        });

    [PictureFact]
    public void The_last_page() => Shoot("coming", screens[..1], () =>
        {
            Open();
            Screen.ChangeRegion(Screen.GetMaxRegionId(), false);
        });

    private static void Open() => GuiManager.instance.bigMap.EnterRegion();

    /// <summary>
    /// Writes straight into the stored data of the current region and redraws nothing.
    /// </summary>
    private static void Progress(int main, int special)
    {
        RegionStoreData region = VSystem.instance.regionManager.curRegion.storeData;
        region.curmainmisson = main;
        region.curspecialmission = special;
    }

    private static void Shoot(string name, (int Width, int Height)[] sizes, Action change)
    {
        foreach ((int width, int height) in sizes)
        {
            Screenshot shot = Studio.Shot($"campaign-{name}-{width}x{height}", () =>
            {
                Studio.Resize(width, height);
                Scenes.Load((int)SceneID.Map);
                // The instance may not exist in the first frames, hence the check for null.
                // SuperMenuPlay has to wait for the menu object.
                Until(() => VSystem.instance?.goSuperMenu != null);
                VSystem.instance.SuperMenuPlay();
                // The state alone isn't enough: a transition still under way would cover the
                // picture or disturb the change.
                Until(() => VSystem.instance.gameCurState == GameState.GAME_STATE_MAP && TransitionManager.instance!.IsIdle);
                change();
                Run.Current.StepFor(0.6f);
                IReadOnlyList<string> faults = LayoutCheck.Faults();
                // Checked inside the callback, while the screen is still alive. The message lists
                // all faults, one to a line.
                Assert.True(faults.Count == 0, string.Join('\n', faults));
            });
            Assert.True(shot.Contrast > 0.05, $"{name}: contrast {shot.Contrast}");
        }
    }
}
