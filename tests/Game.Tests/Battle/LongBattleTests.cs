/*
 * Plays two campaign missions to their end and checks what happened on the way. The first test
 * ticks off events in a list of names, which also steers the battle: being hurt switches automatic
 * play on, and being bandaged allows the grenade. The second compares the outcome reported by the
 * Ended event with the health of the person to protect. Both poll through StepUntil, so their
 * lambdas act once per check and may press a button or kill somebody before they answer.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using Xunit.Abstractions;

namespace SableFen.Game.Tests.Battle;

/// <summary>One battle with everything that a battle can hold, and the battle for the first person whom the player protects.</summary>
public sealed class LongBattleTests(ITestOutputHelper output) : CampaignBattle
{
    private const int WithAWalk = 1109,
        ForLucy = 1101;

    [Fact]
    public void Hurt_bandaged_enraged_and_won_by_the_last_shot()
    {
        Enter(WithAWalk, plays: false, loaded: () =>
        {
            Gameplay.instance.currBattle!.powDamageReceived = 1;
            // Raised before Init is called, so that the player is set up with these levels.
            System.userData.guns[2].part_levels = [5, 5, 5, 5, 5, 5];
            System.player!.Init();
            System.userData.regionStoreDatas.Add(new RegionStoreData(2)); // Rage comes with the second region.
            MainUIEvent.Instance!.Object.Below("BtnPow")!.Active = true;
        });
        var seen = new List<string>();
        // Notes an event the first time it is true and ignores it from then on. The names serve as
        // state for the conditions below, so a changed name must be changed there and in the
        // expected list, too.
        void See(string what, bool isSo)
        {
            if (isSo && !seen.Contains(what))
            {
                seen.Add(what);
                output.WriteLine(
                    $"{Clock.Time:0.0} s: {what}, wave {Gameplay.instance.currWaveBattle + 1}, health {System.player!.curHP}"
                );
            }
        }

        Assert.True(
            Run.Current.StepUntil(
                () =>
                {
                    PlayerController player = System.player!;
                    MainUIEvent buttons = MainUIEvent.Instance!;
                    See("hurt", player.curHP < player.maxHP * 0.3f);
                    // The |= never switches it off again, even when a bandage lifts the health
                    // back over 30 percent.
                    System.autoPlay.isAutoPlayBattle |= seen.Contains("hurt"); // He lets them come near first.
                    See("bandaged", player.aidKitCount < DataPlayerDefault.Default_AidKit_Count);
                    if (seen.Contains("bandaged") && !seen.Contains("grenade"))
                    {
                        // Pressed again at every poll until the count has really dropped, so a
                        // click that has no effect does no harm.
                        buttons.BtnGrenadesOnClick();
                    }

                    See("grenade", player.grenadesCount < DataPlayerDefault.Default_Grenades_Count);
                    See("walk", player.currentPlayerState == PlayerController.ePlayerState.Move);
                    // Rage waits for at least two active zombies.
                    if (buttons.ReadyForRage() && System.zombilePool.NumOfActiveZombie() > 1)
                    {
                        buttons.BtnPowOnClick();
                    }

                    See("rage", player.pow);
                    return Gameplay.instance.IsDecided;
                },
                300f
            )
        );
        Run.Current.StepFor(0.5f);
        See("last shot", Clock.Scale == 0.2f);
        Assert.Equal(Gameplay.Outcome.Won, Gameplay.instance.Result);
        // Sorted by name, so the check asks that all six were seen, not in which order.
        Assert.Equal(["bandaged", "grenade", "hurt", "last shot", "rage", "walk"], seen.Order());
        // Only the distance along the ground counts. The player has walked by now, so a glow left
        // behind would be farther than a metre away.
        Vector3 toGlow = Find.Named("Env_Particles")!.Position - System.player!.Object.Position;
        Assert.True((toGlow with { Y = 0f }).Length() < 1f, "The glow of the shots stayed at the first stand point.");
        Assert.True(System.userData.currAchievementActive[AchievementType.KillZombie], "Kills were counted without their mark.");
    }

    /// <summary>They turn from the player to her.</summary>
    [Theory]
    [InlineData(true, "Won")]
    [InlineData(false, "Lost VictimDead")]
    public void Lucy_lives_as_long_as_somebody_fights_for_her(bool fights, string end)
    {
        string ended = "";
        // The outcome and the reason are joined by a space, which TrimEnd removes when the reason
        // is empty: "Won " becomes "Won".
        Enter(ForLucy, fights, loaded: () =>
            Gameplay.instance.Ended += (outcome, reason) => ended = $"{outcome} {reason}".TrimEnd()
        );
        Victim lucy = Gameplay.instance.FindVictim("Lucy")!;
        Assert.Equal(1f, lucy.GetPercentHPRemain());
        Assert.True(
            Run.Current.StepUntil(
                () =>
                {
                    // If nobody fights, those that come for the player are killed at each poll, so
                    // that only the others, who turn to Lucy, decide the battle. With fights the
                    // filter lets nobody through. The array is a copy, so a death may change the
                    // pool's list during the loop.
                    foreach (
                        ZombieBase zombie in System
                            .zombilePool.zombiesSpawned.Where(zombie => !fights && IsAfterThePlayer(zombie))
                            .ToArray()
                    )
                    {
                        zombie.Dead(ZombiePart.Head, AnimSkill.None, AnimStrength.Normal); // Somebody cares only for himself.
                    }

                    return Gameplay.instance.IsDecided;
                },
                300f
            )
        );
        Run.Current.StepFor(5f);
        output.WriteLine($"{Clock.Time:0} s, {lucy.CurHP} of {lucy.TotalHP}");
        Assert.Equal((end, fights), (ended, lucy.CurHP > 0));
    }

    /// <summary>
    /// Matches a living zombie that walks without a scripted behaviour; one without a state manager
    /// does not match.
    /// </summary>
    private static bool IsAfterThePlayer(ZombieBase zombie) =>
        zombie is { isDeadAlready: false, curBehavior: ZombieBehavior.None, stateManager.currentState: ZombieState.Move };
}
