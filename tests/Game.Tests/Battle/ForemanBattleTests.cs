/*
 * Plays the mission of the first boss, a `ZombieChief`, with the automatic player. One test fights
 * to the decision with all gun parts at level 0 or 5 and checks the armour hint and the stagger on
 * the way; the other kills him outright and watches whether his companions still strike. Both go
 * through `Begin`, which sets the part levels, and then `AwaitBoss`, which clears the waves before
 * him, so neither may touch `System.boss` earlier.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.PlayerData;
using SableFen.Game.Tests.Zombies;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Kinds;

namespace SableFen.Game.Tests.Battle;

/// <summary>The first boss, from the loading screen to the end. The automatic player does not know of his bare forearm.</summary>
public sealed class ForemanBattleTests : CampaignBattle
{
    private const int Mission = 1205;

    [Theory]
    [InlineData(0, Gameplay.Outcome.Lost)]
    [InlineData(5, Gameplay.Outcome.Won)]
    public void He_falls_to_a_good_gun_and_not_to_a_weak_one(int level, Gameplay.Outcome end)
    {
        const int Dice = 2; // One battle in sixty goes the other way, whatever the gun.
        // Seeded only after the mission is entered, so that random draws made while loading do not
        // shift the sequence.
        Begin(level);
        Rng.Reseed(Dice);
        AwaitBoss();
        Assert.Equal(3, Gameplay.instance.currWaveBattle + 1);
        System.player!.aidKitCount = 0;
        ZombieBase boss = System.boss!;
        bool hasStaggered = false;
        // Listens rather than looks, since a stagger may come and go while the run is being
        // stepped for something else.
        boss.stateManager!.animManager!.OnStateChanged += (_, now) => hasStaggered |= now.stateName == "BeHit";
        Assert.True(
            Run.Current.StepUntil(() => Find.Named("BeginnersHint")?.GetBelow<Label>()!.Text.Contains("armour") == true, 30f),
            "Nobody says what the bar below his health is."
        );
        Area hint = OverlayBoxes.BoxOf(Find.Named("BeginnersHint")!)!.Value,
            bar = OverlayBoxes.BoxOf(Find.Named("Boss")!.Child("Armour")!)!.Value;
        // Near the bar but at least 1 away, so the hint may not cover what it explains.
        Assert.InRange(hint.DistanceTo(bar), 1f, 40f);
        Assert.True(
            Run.Current.StepUntil(() => Gameplay.instance.IsDecided, 150f),
            $"{boss.curTotalHP} of {boss.totalHP}, {boss.stateManager.currentState} at {boss.Object.Position}"
        );
        Assert.Equal(end, Gameplay.instance.Result);
        Assert.True(hasStaggered || end == Gameplay.Outcome.Lost);
    }

    [Fact]
    public void Whoever_stands_around_him_strikes_no_more_once_he_has_fallen()
    {
        Begin(5);
        AwaitBoss();
        // The automatic player would shoot the companions who have to survive the boss.
        System.autoPlay.isAutoPlayBattle = false;
        Gameplay battle = Gameplay.instance;
        Assert.True(
            Run.Current.StepUntil(
                () =>
                {
                    // Refilled at each check, so that he lives through the three blows that are
                    // awaited.
                    System.player!.curHP = System.player.maxHP;
                    return battle.CountPlayerBehit > 2;
                },
                90f
            )
        );
        // Without a protector the whole hit goes to his health instead of his armour.
        System.boss!.protector = null;
        Marksman.Hit(System.boss, ZombiePart.Head, 100000);
        Assert.True(Run.Current.StepUntil(() => battle.IsDecided, 10f));
        // Somebody must be left standing, or the unchanged count of blows would prove nothing.
        Assert.NotEmpty(Living);
        int blows = battle.CountPlayerBehit;
        Run.Current.StepFor(6f);
        Assert.Equal(blows, battle.CountPlayerBehit);
    }

    /// <summary>Nobody who comes before him matters.</summary>
    private static void AwaitBoss()
    {
        // Null is not a `ZombieChief` either, so the loop also runs while there is no boss; it
        // gives up after 150 rounds of one second.
        for (int second = 0; System.boss is not ZombieChief; second++)
        {
            Assert.True(second < 150, "he never comes");
            Run.Current.StepFor(1f);
            System.zombilePool.KillAllActiveZombies();
        }

        System.player!.curHP = System.player.maxHP;
    }

    private static void Begin(int level) => Enter(Mission, loaded: () =>
        {
            foreach (InfoGun gun in System.userData.guns.Values)
            {
                gun.part_levels = [.. gun.part_levels.Select(_ => level)];
            }

            // Called after the levels are written, so that the player takes up the changed guns.
            System.player!.Init();
        });
}
