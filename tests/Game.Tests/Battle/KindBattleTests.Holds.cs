/*
 * Checks that ice, lightning, fire and slow motion can be laid on a zombie in any order and leave
 * no trace on its pace, that fire kills through them, and that armour grows back in time. The
 * tests take a living zombie from AwaitOne, apply entries of holds to it by name, and compare its
 * speeds with the factors in paces. Both tables must therefore have the same keys. Waiting goes
 * through Until, which also keeps the player alive.
 */
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Tests.Zombies;
using SableFen.Game.Zombies;

namespace SableFen.Game.Tests.Battle;

/// <summary>Whatever holds a zombie, and in whatever order: it goes on at its own pace, or dies.</summary>
public sealed partial class KindBattleTests
{
    private static readonly Dictionary<string, Action<ZombieBase>> holds = new()
    {
        ["ice"] = zombie => Cast(zombie, Skill_Type.Ice),
        ["lightning"] = zombie => Cast(zombie, Skill_Type.Lightning),
        ["slow motion"] = zombie => zombie.SetSlowMotion(0.02f),
        ["fire"] = zombie =>
        {
            // The flame hit comes on top of the skill, so both ways of burning run together.
            Marksman.Hit(zombie, ZombiePart.BodyUpper, 3, byFlame: true);
            Cast(zombie, Skill_Type.Fire);
        },
    };

    /// <summary>How fast time runs under each. Slow motion overrides the others, and the last of these the ones before it.</summary>
    private static readonly Dictionary<string, float> paces = new()
    {
        ["ice"] = 0.01f,
        ["lightning"] = 0.4f,
        ["slow motion"] = 0.02f,
        ["fire"] = 1f,
    };

    [Theory]
    [MemberData(nameof(Kinds))]
    public void Ice_fire_lightning_and_slow_motion_leave_it_its_own_pace(string kind)
    {
        Case one = cases[kind];
        // Four holds have 24 orders. A boss goes through them all in one life, which is why
        // AwaitOne refills his health.
        Begin(one, plays: false, [new(1, one.Zombie, IsBoss(kind) ? 1 : 20, one.Position, AtOnce: 3)]);
        bool endsFirst = false;
        foreach (string[] order in Orders([.. holds.Keys]))
        {
            ZombieBase zombie = AwaitOne();
            // The speeds are read after this call, so the pace to return to is the angry one.
            zombie.Angry(1.5f);
            (float speed, float clips) = (zombie.moveSpeed, ClipSpeed(zombie));
            foreach (string hold in order)
            {
                holds[hold](zombie);
                Pass(0.1f);
            }

            endsFirst = !endsFirst;
            // Rounds take turns. In one the slow motion ends while the effects still run, and the
            // last of these must show: after ice, lightning, slow motion and fire that is fire,
            // with 1. In the next the effects run out first, and 0.02 must remain until the slow
            // motion is lifted.
            if (endsFirst)
            {
                zombie.ResumeSlowMotion();
                Check(paces[order.Last(hold => hold != "slow motion")]);
            }

            Until(() => !zombie.zombieSbApEffControl!.IsUpdateSpab, 4f);
            if (!endsFirst)
            {
                Check(paces["slow motion"]);
                zombie.ResumeSlowMotion();
            }

            Check(1f);

            // Compares with the speeds from before the holds: 2 m/s at a pace of 0.4 must read
            // 0.8. A zombie that the holds have killed passes, as it has no pace to keep.
            void Check(float pace) =>
                Assert.True(
                    zombie.isDeadAlready
                        || (
                            MathF.Abs(zombie.moveSpeed - speed * pace) < 1e-3f
                            && MathF.Abs(ClipSpeed(zombie) - clips * pace) < 1e-3f
                        ),
                    $"{string.Join(", ", order)}: {zombie.moveSpeed} m/s, clips {ClipSpeed(zombie)}; not {pace} of {speed} and {clips}"
                );
        }
    }

    /// <summary>Armour does not save what has no health left, and nobody dies as a statue.</summary>
    [Theory]
    [MemberData(nameof(Kinds))]
    public void Fire_ends_it_whatever_holds_it(string kind)
    {
        Case one = cases[kind];
        Begin(one, plays: false, [new(1, one.Zombie, IsBoss(kind) ? 1 : 3, one.Position, AtOnce: 1)]);
        // Three holds for three zombies, as each round uses one up; a boss comes once and gets
        // one.
        foreach (string hold in IsBoss(kind) ? ["slow motion"] : paces.Keys.Where(hold => hold != "fire"))
        {
            ZombieBase zombie = AwaitOne();
            zombie.beingFire = true;
            zombie.onFireTime = 5f;
            // One point of damage against one of health, so the first burn that counts must kill.
            zombie.onFireDamage = zombie.curTotalHP = 1;
            holds[hold](zombie);
            Until(() => zombie.isDeadAlready, 2f);
            Assert.True(zombie.isDeadAlready, $"{hold}: it goes on with {zombie.curTotalHP} health");
            // Ended by hand, since the clips are expected at full speed next.
            if (zombie.beingSlow)
            {
                zombie.ResumeSlowMotion();
            }

            Pass(0.1f);
            // The name is in both pairs only so that a failure shows which hold it was.
            Assert.Equal((hold, 1f), (hold, ClipSpeed(zombie)));
            Until(() => zombie.isDespawned, 12f);
            Assert.True(zombie.isDespawned, hold);
        }
    }

    /// <summary>However fast its wearer is.</summary>
    [Theory]
    [InlineData("Butcher")]
    [InlineData("Foreman")]
    [InlineData("Quarryman")]
    [InlineData("Queen")]
    [InlineData("Stevedore")]
    [InlineData("Troll")]
    public void Armour_grows_back_in_the_seconds_of_its_row(string kind)
    {
        Case one = cases[kind];
        Begin(one, plays: false, [new(1, one.Zombie, 1, one.Position)]);
        ZombieBase boss = AwaitOne();
        ZombieBase.Protector armour = boss.protector!;
        // Takes exactly what is left, so the growth starts from nothing and the whole armour has
        // to come back.
        armour.Take(armour.curHp, ZombiePart.BodyUpper);
        armour.StartRegen();
        float broken = Clock.Time;
        Until(armour.IsProtected, 60f);
        // An armour of 300 at 20 a second is due after 15 s, give or take 0.1.
        Assert.Equal(boss.zombieConfig.armor / boss.zombieConfig.speedRegenArmor, Clock.Time - broken, 0.1f);
    }

    /// <summary>
    /// Heals whom it finds, head and body too, so that damage from an earlier round does not end
    /// the next one early.
    /// </summary>
    private static ZombieBase AwaitOne()
    {
        ZombieBase? found = null;
        Until(() => (found = System.zombilePool.zombiesSpawned.Find(CanBeHeld)) != null, 30f);
        Assert.True(found != null, Describe());
        (found.curTotalHP, found.curHeadHP, found.curBodyHP) = (found.totalHP, found.totalHP, found.totalHP);
        return found;
    }

    private static bool CanBeHeld(ZombieBase zombie) =>
        zombie is { IsRunning: true, isDeadAlready: false, isDespawned: false } && !zombie.isDead() && !zombie.isImmune();

    private static void Cast(ZombieBase zombie, Skill_Type skill) =>
        zombie.zombieSbApEffControl!.InitializeSpAb(
            new SkillSpAbConfig { timeAlive = 1, specialEff = 40 },
            zombie.Object.Position,
            skill,
            isRagdoll: false,
            freezeTime: 0
        );

    private static float ClipSpeed(ZombieBase zombie) =>
        zombie.animManager?.curAnimSpeed ?? zombie.Object.GetBelow<Animator>()?.Speed ?? 1f;

    /// <summary>
    /// The condition is never met, so the full time runs, with the player healed throughout.
    /// </summary>
    private static void Pass(float seconds) => Until(() => false, seconds);

    /// <summary>
    /// Returns in silence when the time is up; a caller that depends on the condition has to check
    /// it afterwards.
    /// </summary>
    private static void Until(Func<bool> isSo, float seconds) =>
        Run.Current.StepUntil(
            () =>
            {
                System.player!.curHP = System.player.maxHP;
                return isSo();
            },
            seconds
        );

    /// <summary>
    /// Puts each name first in turn, before all orders of the rest: a, b, c give six, from abc to
    /// cba. The names must differ, because the rest is picked by value.
    /// </summary>
    private static IEnumerable<string[]> Orders(string[] of) =>
        of.Length < 2
            ? [of]
            : of.SelectMany(first => Orders([.. of.Where(one => one != first)]).Select(rest => (string[])[first, .. rest]));
}
