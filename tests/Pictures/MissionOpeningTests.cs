/*
 * Starts real missions, steps them past the loading screen and seven seconds into the fight, and
 * judges the picture by contrast or by its share of dark pixels. Open does the driving for all
 * tests; its waits follow the order in which the game gets ready, so its steps can't be swapped.
 */
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Tests.Net;
using static SableFen.Screens.Moments;

namespace SableFen.Pictures;

/// <summary>The first seconds of missions in each hour and weather, and of those with somebody to protect.</summary>
[Takes(45)]
public sealed class MissionOpeningTests
{
    [PictureTheory]
    [InlineData(1104, 1107, 1108, 1112, 1114, 1130)]
    [InlineData(2113, 3104, 3113, 4113, 5113, 6113, 6203)]
    public void It_is_light_enough_to_fight(params int[] battles) =>
        Assert.All(battles, battle => Assert.InRange(Open(battle).Contrast, 0.06, 1));

    [PictureTheory]
    [InlineData(3110, 6108)]
    public void Low_quality_does_without_the_main_light_and_keeps_the_night(params int[] battles) => Assert.All(battles, battle =>
        {
            static double Dark(Screenshot shot) => shot.Share(0, 0, 1, 1, pixel => pixel.G < 0.3f);
            // The share of pixels with green below 0.3 may differ by at most 0.15 between the
            // qualities.
            Assert.Equal(Dark(Open(battle)), Dark(Open(battle, Quality.Low)), 0.15);
        });

    [PictureTheory]
    [InlineData(1104, 11)]
    [InlineData(1107, 12)]
    public void The_chosen_drone_flies_along(int battle, int drone) =>
        Assert.InRange(Open(battle, drone: drone).Contrast, 0.06, 1);

    private static Screenshot Open(int battle, Quality? quality = null, int drone = 0) =>
        Studio.Shot(
            drone == 0 ? $"mission-{battle}" : $"drone-{drone}",
            () =>
            {
                StraightToBattle.Begin(battle);
                ConfigManager.instance.configCDNRegion.records.ForEach(row => row.sceneName = null!); // There is no host to fetch the place from.
                TestBundles.UseZombiePacks();
                if (drone != 0)
                {
                    // The drone is written into the user data, so that must exist and belong to
                    // this battle first.
                    Until(() => VSystem.instance?.curRegionBattleId == battle);
                    // The assignment inside the argument both selects the drone for battle and
                    // hands its number to ReceiveMod.
                    ModManager.Instance.ReceiveMod(VSystem.instance.userData.droneinbattle = drone, 1);
                }

                // The loading screen must be holding before the touch is played to it.
                Until(() => LoadingManager.IsInstanceValid() && LoadingManager.instance.IsHolding);
                LoadingManager.instance.OnTouchToPlay();
                LoadingManager.instance.IsReadyPlay2();
                Until(() => VSystem.instance.isGameStarted);
                // Only an explicit Low may lack the light; with null it must be there.
                Assert.Equal(quality == Quality.Low, Find.Named("Directional light") == null);
                Run.Current.StepFor(7f);
                // Checks both ways: a chosen drone must have come, and without a choice there must
                // be none.
                Assert.Equal(drone != 0, VSystem.instance.player!.drone != null);
            },
            quality: quality
        );
}
