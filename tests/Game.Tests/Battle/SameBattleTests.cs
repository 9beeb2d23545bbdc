/*
 * Plays one battle twice, first plainly and then with a single change, and demands that both end
 * in the same text. Fight does a whole battle in a Run of its own: begin, step until the loading
 * screen holds, let it go, play thirty seconds on autoplay, then write down zombies, kills, shots
 * and health. "the same" matches neither branch, so that case asks only whether a battle repeats
 * itself.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Core;
using SableFen.Game.Zombies;

namespace SableFen.Game.Tests.Battle;

public sealed class SameBattleTests
{
    /// <summary>An effect with another layer, a sound that is off, a slow disk: what is only seen or heard must not move anybody.</summary>
    [Theory]
    [InlineData("the same")]
    [InlineData("another effect")]
    [InlineData("a longer loading")]
    public void A_battle_does_not_depend_on(string change) => Assert.Equal(Fight(), Fight(change));

    /// <summary>Where everybody stands after half a minute.</summary>
    private static string Fight(string change = "")
    {
        using var run = new Run();
        if (change == "another effect")
        {
            // Taking one value shifts those that follow in this generator; if one of them steered
            // a zombie, the two texts would differ.
            Rng.OfLooks.Value();
        }

        StraightToBattle.Begin(1103);
        Assert.True(run.StepUntil(() => LoadingManager.IsInstanceValid() && LoadingManager.instance.IsHolding, 60f));
        if (change == "a longer loading")
        {
            run.StepFor(4f);
        }

        VSystem game = VSystem.instance;
        game.autoPlay.isAutoPlayBattle = true;
        LoadingManager.instance.OnTouchToPlay();
        LoadingManager.instance.IsReadyPlay2();
        run.StepFor(30f);
        // Two battles in which nobody fell could agree without showing much.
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
