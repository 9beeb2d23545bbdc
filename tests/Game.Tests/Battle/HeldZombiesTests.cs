using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Ui;
using SableFen.Game.Zombies;

namespace SableFen.Game.Tests.Battle;

/// <summary>Rage and revive offer hold zombies each for itself: who lets go leaves the other's hold.</summary>
public sealed class HeldZombiesTests : CampaignBattle
{
    [Theory]
    [InlineData(6f)]
    [InlineData(0f)]
    public void Zombies_stay_held_until_the_last_has_let_go(float lay)
    {
        Enter(1102, plays: false);
        Gameplay battle = Gameplay.instance;
        Assert.True(Run.Current.StepUntil(() => Walked(0.5f) > 0.3f, 40f));
        battle.SlowMotionZombies();
        Run.Current.StepFor(0.5f);
        System.player!.PlayerDead();
        GuiManager.instance.Show(GuiManager.instance.reviveUIController);
        Assert.True(Walked(lay) < 0.1f);
        GuiManager.instance.reviveUIController.reviveUI!.ReSpawn(false, isFree: true);
        Run.Current.StepFor(3.2f); // The moment that the player gets.
        Assert.Equal(Gameplay.eZombiesState.SlowMotion, battle.zombiesState); // The rage has waited for him.
        Assert.True(Walked(1f) < 0.1f);
        Assert.True(Run.Current.StepUntil(() => Walked(0.5f) > 0.3f, 5f), "Nobody walks on.");
    }

    /// <summary>Metres that zombies have gone in all. Only who was there before counts.</summary>
    private static float Walked(float seconds)
    {
        (ZombieBase Zombie, Vector3 Place)[] before =
        [
            .. System.zombilePool.zombiesSpawned.Select(zombie => (zombie, zombie.Object.Position)),
        ];
        Run.Current.StepFor(seconds);
        return before.Sum(one => Vector3.Distance(one.Place, one.Zombie.Object.Position));
    }
}
