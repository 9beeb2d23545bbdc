/*
 * Loses a started battle for a given reason and reads the cause that the result screen prints. The
 * rows vary the damage that the mission asks for and the reason, and so cover a gun that is too
 * weak, a named killer and escaped zombies.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Campaign.Result;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Tests.Battle;
using SableFen.Game.Ui;
using SableFen.Game.Zombies;

namespace SableFen.Game.Tests.Campaign;

public sealed class DefeatTests : CampaignBattle
{
    [Theory]
    [InlineData("5|57", Gameplay.PlayerKilled, "Your gun is too weak for this mission.")]
    [InlineData("1|2", Gameplay.PlayerKilled, "Killed by: Drowned")]
    [InlineData("5|57", Gameplay.ZombiesEscaped, "Too many of them got away.")]
    public void Its_report_names_the_cause(string damageAsked, string reason, string cause)
    {
        Enter(1103, plays: false);
        Assert.True(Run.Current.StepUntil(() => Find.All<ZombieBase>().Count > 0, 30f));
        System.missiontype = MissionType.RegionMission;
        var region = System.regionManager.curRegion;
        (region.curMissionId, region.curMissionType) = (3, RegionMissionType.Main);
        // With the same reason, "5|57" must blame the gun and "1|2" the killer. The third row
        // keeps "5|57" but must name the escape instead.
        region.Find(3, RegionMissionType.Main)!.DamageRequired = damageAsked;
        ZombieBase drowned = Find.All<ZombieBase>()[0];
        drowned.zombieConfig = System.GetConfigZombie().GetZombieRecord(1180)!;
        // One point of damage ties this zombie to the player before the defeat is declared.
        System.player!.BeHit(1, (int)ZombieModel.Boomer, drowned, null);
        Gameplay.instance.Lose(reason);
        Assert.True(
            Run.Current.StepUntil(() => GuiManager.instance.Existing<ControlResult>() is { IsOpen: true, idShow: > 0 }, 30f)
        );
        Assert.Equal(cause, Find.Named("lbCause")!.Get<Label>()!.Text);
    }
}
