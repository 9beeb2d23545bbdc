using SableFen.Art.Weapons;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;

namespace SableFen.Game.Tests.Battle;

public sealed class EveryGunTests : CampaignBattle
{
    public static TheoryData<string> Designs => [.. Guns.All.Select(gun => gun.Name)];

    [Theory]
    [MemberData(nameof(Designs))]
    public void Wins_a_mission_in_the_automatic_players_hands(string design)
    {
        Enter(1102, loaded: () =>
            Arm(Game.Config.ConfigManager.instance.configItem.records.Find(row => row.animName == design)!.idItem)
        );
        Assert.True(Run.Current.StepUntil(() => Gameplay.instance.showwingame || Gameplay.instance.showlosegame, 300f));
        Assert.Equal(Gameplay.Outcome.Won, Gameplay.instance.Result);
        Assert.Equal(design, System.player!.gun.gunLoader!.design!.Name);
    }
}
