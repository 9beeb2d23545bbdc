/*
 * Checks how a battle ends when deaths crowd around its last moment. One test kills the last
 * zombie and the player with no frame between, in both orders, and expects a victory with the
 * player alive. The others win while zombies still stand, then watch these fall without adding to
 * the tally of deaths or earning pay. All start through Begin and step the game until the state
 * they need has come.
 */
using SableFen.Art.Characters;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Tests.Zombies;
using SableFen.Game.Ui;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Tests.Battle;

/// <summary>The last health of the last of them decides the battle, whatever happens to the player until its end is shown.</summary>
public sealed partial class KindBattleTests
{
    public static TheoryData<string, bool> Ends
    {
        get
        {
            var ends = new TheoryData<string, bool>();
            foreach (string kind in cases.Keys)
            {
                ends.Add(kind, true);
                ends.Add(kind, false);
            }

            return ends;
        }
    }

    /// <summary>A boss has a crew about him, who would strike on while he falls.</summary>
    [Theory]
    [MemberData(nameof(Ends))]
    public void Who_falls_in_the_same_frame_has_won(string kind, bool isPlayerFirst)
    {
        Case one = cases[kind];
        // The Drifters are the boss's crew; for other kinds the slice below drops them, so that
        // the one zombie is also the last.
        Row[] rows = [new(1, one.Zombie, 1, one.Position), new(1, Drifter, 3, 0)];
        Begin(one, plays: false, rows[..(IsBoss(kind) ? 2 : 1)]);
        ZombieBase? last = null;
        // Gives a boss's crew 12 s to come up; other kinds need no such wait.
        float crewAt = Clock.Time + (IsBoss(kind) ? 12f : 0f);
        bool hasCome = Run.Current.StepUntil(
            () =>
            {
                // Healed in each frame, so that nobody kills the player before the staged blow.
                System.player!.curHP = System.player.maxHP;
                last = System.zombilePool.zombiesSpawned.Find(zombie => zombie.Kind.Name == kind);
                return Clock.Time > crewAt && last is { IsRunning: true } && !last.isImmune();
            },
            60f
        );
        Assert.True(hasCome, Describe());
        Action[] deaths =
        [
            () => Marksman.Hit(last!, ZombiePart.BodyUpper, 10_000_000),
            () => System.player!.BeHit(10_000, 0, last, null),
        ];
        // Both blows land with no step between them, so the game sees them in one frame; only
        // their order differs.
        foreach (Action death in isPlayerFirst ? deaths.Reverse() : deaths)
        {
            death();
        }

        // Waits for either ending, so a wrongly lost battle fails below with its result and not by
        // running out of time.
        Assert.True(
            Run.Current.StepUntil(() => Gameplay.instance.showwingame || Gameplay.instance.showlosegame, 30f),
            Describe()
        );
        Assert.Equal(
            (Gameplay.Outcome.Won, false, false),
            (
                Gameplay.instance.Result,
                System.player!.AlreadyDead(),
                GuiManager.instance.reviveUIController.reviveUI?.IsOpen == true
            )
        );
    }

    /// <summary>
    /// By a boss's end with his crew about him, or by the clock. They stood there as they had last moved, burning or not, until the result
    /// came.
    /// </summary>
    [Theory]
    [MemberData(nameof(Kinds))]
    public void Whoever_is_left_when_it_is_won_falls(string kind)
    {
        Case one = cases[kind];
        Row[] rows = [new(1, one.Zombie, IsBoss(kind) ? 1 : 5, one.Position, AtOnce: 3), new(1, Drifter, 4, 0)];
        Begin(one, plays: false, rows);
        Until(() => Living.Exists(zombie => zombie.Kind.Name == kind) && Living.Count > 2, 40f);
        Pass(3f);
        if (IsBoss(kind))
        {
            ZombieBase boss = System.boss!;
            Until(() => !boss.isImmune(), 30f);
            boss.Dead(ZombiePart.Head, AnimSkill.None, AnimStrength.Normal);
        }
        else
        {
            Gameplay.instance.Win("Survive");
        }

        // Taken after the win: the boss's own death may count, but those that follow must not.
        int deaths = BattleTally.Current.Deaths;
        // A copy, because Living empties while the bodies fall and they are still needed below.
        ZombieBase[] left = [.. Living];
        Assert.True(left.Length > 0, Describe());
        Assert.True(Run.Current.StepUntil(() => Living.Count == 0, 1.5f), Describe());
        Run.Current.StepFor(3f);
        // A body counts as down if it is gone or its hips are under 0.6 m. Kinds without People
        // are let through before HipsOf, which needs an armature.
        Assert.All(left, body => Assert.True(body.isDespawned || body.Kind.People == null || HipsOf(body) < 0.6f, Describe()));
        Assert.Equal(deaths, BattleTally.Current.Deaths);
    }

    /// <summary>As a mod has it in World Ops. Whom the blasts killed was paid for, though the battle was won.</summary>
    [Fact]
    public void Nobody_is_paid_for_who_falls_when_it_is_won_and_blows_up()
    {
        Case one = cases["Troll"];
        Begin(one, plays: false, [new(1, one.Zombie, 1, one.Position), new(1, Drifter, 4, 0)]);
        Until(() => System.boss is { } boss && !boss.isImmune() && Living.Count > 3, 40f);
        System.boss!.Dead(ZombiePart.Head, AnimSkill.None, AnimStrength.Normal);
        int blasts = 0,
            paid = 0;
        // Subscribed after the boss's death, so that pay raised during that call is not counted.
        Gameplay.instance.Combat += happened =>
        {
            paid += happened.Type == CombatEventType.Earned ? 1 : 0;
            if (happened.Type == CombatEventType.Fallen)
            {
                blasts++;
                // Each one that falls blows up at once, and the blast may kill its neighbours in
                // turn.
                happened.Zombie.ExploseAfterDead(100f, 50f);
            }
        };
        Run.Current.StepFor(3f);
        // With no blast at all, the zero below would prove nothing.
        Assert.True(blasts > 0, Describe());
        Assert.Equal(0, paid);
    }

    /// <summary>
    /// Measured from the body's own position, so the height of the ground there does not matter.
    /// </summary>
    private static float HipsOf(ZombieBase body) => body.Object.Get<Armature>()![Bip.Pelvis].Position.Y - body.Object.Position.Y;
}
