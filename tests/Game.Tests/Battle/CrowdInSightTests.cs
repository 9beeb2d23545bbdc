using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Player;
using SableFen.Game.Tests.Zombies;
using SableFen.Game.Zombies;

namespace SableFen.Game.Tests.Battle;

/// <summary>Whoever waits too long is surrounded, yet not by anybody whom he cannot face: he could never end the battle.</summary>
public sealed class CrowdInSightTests : CampaignBattle
{
    /// <summary>In seconds of a wave, of the whole battle, and in metres.</summary>
    private const float UntilAllHaveCome = 40f,
        Limit = 600f,
        Near = 30f;

    [Theory]
    [InlineData(1104)]
    [InlineData(1105)]
    [InlineData(1107)]
    [InlineData(1130)]
    public void Who_is_surrounded_can_still_win(int mission)
    {
        Enter(mission, plays: false);
        PlayerController player = System.player!;
        (int wave, float waited) = (-1, 0f);
        while (Clock.Time < Limit && !Gameplay.instance.IsDecided)
        {
            player.curHP = player.maxHP;
            Run.Current.StepFor(0.5f);
            waited = wave == Gameplay.instance.currWaveBattle ? waited + 0.5f : 0f;
            wave = Gameplay.instance.currWaveBattle;
            if (waited > UntilAllHaveCome && Coming(player).FirstOrDefault(player.CanAimAt) is { } seen)
            {
                Marksman.Hit(seen, ZombiePart.BodyUpper, 1_000_000);
            }
        }

        Assert.True(
            Gameplay.instance.IsDecided,
            string.Join(
                ", ",
                Coming(player).Select(zombie => $"{zombie.Kind.Name} {zombie.Object.Position - player.Object.Position}")
            )
        );
    }

    private static IEnumerable<ZombieBase> Coming(PlayerController player) =>
        Find.All<ZombieBase>()
            .Where(zombie => !zombie.isDead() && (zombie.Object.Position - player.Object.Position).Length() < Near);
}
