/*
 * Starts battles directly with StraightToBattle.Begin and checks what the player finds on arrival.
 * Each test makes its own Run, connects a TestServer to it where one is needed, and only then
 * calls Begin. Those that expect a battle step the run until VSystem or LoadingManager reports the
 * state they wait for, and read the results from the shared singletons.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Seasons.Pvp;
using SableFen.Game.Tests.Net;
using SableFen.Game.Tests.Ui;
using SableFen.Game.Ui;
using SableFen.Server;

namespace SableFen.Game.Tests.Battle;

public sealed class StraightToBattleTests
{
    [Theory]
    [InlineData(RegionMissionType.Main, 7)]
    [InlineData(RegionMissionType.Special, 2)]
    [InlineData(RegionMissionType.Trial, 2)]
    public void The_battle_is_fought_as_its_mission_after_the_first_loading(RegionMissionType kind, int number)
    {
        using var run = new Run();
        // Missions count from 1 and the list from 0, so mission 7 is entry 6.
        int battle = ConfigManager.instance.configRegionMission.GetConfigByRegion(1, kind)[number - 1].BattleId;
        StraightToBattle.Begin(battle, playsItself: true);
        // The pattern is also false while there is no VSystem, so the wait may begin before one
        // exists.
        Assert.True(run.StepUntil(() => VSystem.instance is { isGameStarted: true }, 60f));
        VSystem game = VSystem.instance;
        Assert.Equal(
            (battle, kind, number),
            (game.curRegionBattleId, game.regionMissionType, game.regionManager.curRegion.curMissionId)
        );
        Assert.NotEmpty(game.userData.questMissionData!);
        Assert.False(GuiManager.instance.bigMap.Object.Active);
        // Trials are left out here. For the other kinds the player must hold the gun that the
        // battle's row suggests, and the levels of all its parts must add up to the suggested
        // level.
        if (kind != RegionMissionType.Trial)
        {
            BattleConfig row = game.GetCurBattle()!;
            Assert.Equal(
                (row.suggestGun, row.suggestGunLevel),
                (game.player!.gun.gunID, game.userData.guns[row.suggestGun].part_levels.Sum())
            );
        }
    }

    [Fact]
    public void What_opens_by_itself_on_the_map_waits_until_the_match_is_over()
    {
        using var run = new Run();
        // All three are switched on so that something is waiting to open; otherwise the search for
        // dialogs would prove nothing.
        using var server = new TestServer
        {
            OffersDailyGift = true,
            AnnouncesEvents = true,
            IntroducesSeasons = true,
        };
        server.Connect(run);
        StraightToBattle.Begin(2002, playsItself: true);
        Assert.True(run.StepUntil(() => VSystem.instance is { isGameStarted: true }, 60f));
        Assert.DoesNotContain(Find.All<GameScreen>(), screen => screen is { IsOpen: true, Layer: ScreenLayer.Dialog });

        // The lobby would show a gun in the other one's slot as none.
        Assert.Equal(
            [NewGunType.ShotGun, NewGunType.Riffle],
            new[] { PVPInfo.ShotgunSlot, PVPInfo.RifleSlot }.Select(slot =>
                (NewGunType)
                    ConfigManager.instance.configItem.GetConfigByID(VSystem.instance.userData.equipedPVPItems[slot])!.gunType
            )
        );
    }

    /// <summary>While its place arrives, the logos and the start menu are there.</summary>
    [Theory]
    [InlineData(Key.Enter)]
    [InlineData(Key.Space)]
    [InlineData(Key.Escape)]
    [InlineData(null)]
    public void Whoever_presses_meanwhile_gets_no_other_battle(Key? key)
    {
        using var run = new Run();
        using var server = new TestServer();
        // The files of region 6 are slowed before the server is connected, which leaves a stretch
        // of loading in which the key can be pressed.
        Array.ForEach(RegionBundles.Files(6), file => server.Faults.Set(file, Fault.Slow));
        server.Faults.SlowTransfer = TimeSpan.FromSeconds(8);
        server.Connect(run);
        StraightToBattle.Begin(6115);
        // IsInstanceValid is asked first, so instance is not read before there is a loading
        // manager.
        Assert.True(
            Hammer.UntilTrue(key, () => LoadingManager.IsInstanceValid() && LoadingManager.instance.IsHolding),
            "No battle is loaded."
        );
        // A press that had started something else would show here as another battle id.
        Assert.Equal(6115, VSystem.instance.curRegionBattleId);
    }

    [Fact]
    public void It_refuses_a_run_that_saves()
    {
        // The data folder is what makes this a run that saves. Begin has to throw in the call
        // itself, as no step follows it.
        using var run = new Run(new RunSettings { DataFolder = "never-made" });
        Assert.Throws<InvalidOperationException>(() => StraightToBattle.Begin(1101));
    }
}
