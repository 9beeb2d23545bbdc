using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Seasons.Pvp;
using SableFen.Game.Tests.Net;
using SableFen.Game.Ui;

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
        int battle = ConfigManager.instance.configRegionMission.GetConfigByRegion(1, kind)[number - 1].BattleId;
        StraightToBattle.Begin(battle, playsItself: true);
        Assert.True(run.StepUntil(() => VSystem.instance is { isGameStarted: true }, 60f));
        VSystem game = VSystem.instance;
        Assert.Equal(
            (battle, kind, number),
            (game.curRegionBattleId, game.regionMissionType, game.regionManager.curRegion.curMissionId)
        );
        Assert.NotEmpty(game.userData.questMissionData!);
        Assert.False(GuiManager.instance.bigMap.Object.Active);
    }

    [Fact]
    public void What_opens_by_itself_on_the_map_waits_until_the_match_is_over()
    {
        using var run = new Run();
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

    [Fact]
    public void It_refuses_a_run_that_saves()
    {
        using var run = new Run(new RunSettings { DataFolder = "never-made" });
        Assert.Throws<InvalidOperationException>(() => StraightToBattle.Begin(1101));
    }
}
