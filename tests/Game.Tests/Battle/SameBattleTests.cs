using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Core;
using SableFen.Game.Zombies;

namespace SableFen.Game.Tests.Battle;

public sealed class SameBattleTests
{
    [Fact]
    public void The_same_steps_give_the_same_battle() => Assert.Equal(Fight(), Fight());

    /// <summary>Where everybody stands after half a minute.</summary>
    private static string Fight()
    {
        using var run = new Run();
        StraightToBattle.Begin(1103);
        Assert.True(run.StepUntil(() => LoadingManager.IsInstanceValid() && LoadingManager.instance.IsHolding, 60f));
        VSystem game = VSystem.instance;
        game.autoPlay.isAutoPlayBattle = true;
        LoadingManager.instance.OnTouchToPlay();
        LoadingManager.instance.IsReadyPlay2();
        run.StepFor(30f);
        Assert.True(Gameplay.instance.currentZombieDestroyed > 0);
        return string.Join(
            '\n',
            Find.All<ZombieBase>()
                .Select(zombie => $"{zombie.Object.Name} {zombie.Object.Position}")
                .Append(
                    $"{Gameplay.instance.currentZombieDestroyed} down, {Gameplay.instance.numberOfShootedAmmo} shots, health {game.player!.curHP}"
                )
        );
    }
}
