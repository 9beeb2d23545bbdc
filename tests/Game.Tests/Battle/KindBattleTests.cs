/*
 * Sends each kind of zombie into a real mission with waves written for the test, and plays until
 * the battle is decided or the wanted moment comes. Begin writes the rows, enters the mission and
 * notes which templates are in use by then; AwaitVictory steps the frames and keeps the player
 * alive; AssertAllWasPrepared finds templates first used later. The cases table feeds the
 * theories, here and in the class's other tests, so one new row puts a kind through them. Describe
 * lists the spawned zombies when a check fails.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.Tests.Net;
using SableFen.Game.Tests.Zombies;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Tests.Battle;

/// <summary>Every kind in a real place, from its entrance to the battle's end. A new kind adds its row.</summary>
public sealed partial class KindBattleTests : CampaignBattle
{
    private const int Drifter = 1010;

    /// <summary>
    /// By the kind's name: its row of the zombie table, the area or route that it comes by, and a mission whose place has what
    /// it needs. Only the mission's place and post are used. The blank lines keep neighbours' additions from conflicting.
    /// </summary>
    private static readonly Dictionary<string, Case> cases = new()
    {
        ["Apothecary"] = new(1220),

        ["Bat"] = new(1150),

        ["Bilge"] = new(1160),

        ["Butcher"] = new(1210, Position: 7),

        ["Chorister"] = new(1260),

        ["Constable"] = new(1170),

        ["Drifter"] = new(Drifter),

        ["Drowned"] = new(1180),

        ["Eel"] = new(1250, Position: 7),

        ["Foreman"] = new(1230, Position: 7),

        ["Hound"] = new(1130),

        ["Quarryman"] = new(1090, Position: 7),

        ["Rafter"] = new(1060),

        ["Queen"] = new(1240, Position: 7),

        ["Stevedore"] = new(1270, Position: 7),

        ["Stoker"] = new(1140, Position: 2), // Over the hurdle.

        ["Toad"] = new(1200),

        ["Troll"] = new(1190, Position: 7),
    };

    /// <summary>
    /// Templates in use once Begin had finished loading. AssertAllWasPrepared compares against it,
    /// so it means nothing before Begin.
    /// </summary>
    private HashSet<string> prepared = [];

    public static TheoryData<string> Kinds => new(cases.Keys);

    /// <summary>
    /// Comes from the game's own list and not from cases, so a thrower without a row there fails on
    /// the lookup.
    /// </summary>
    public static TheoryData<string> Throwers =>
        new(ZombieKinds.All.Where(kind => kind.Throws.Length > 0).Select(kind => kind.Name));

    public static TheoryData<string> Bosses => new(cases.Keys.Where(IsBoss));

    /// <summary>
    /// Goes one way only: a kind with a template and no row fails, while a row without a template
    /// passes unnoticed.
    /// </summary>
    [Fact]
    public void Every_kind_with_a_body_has_a_row() =>
        Assert.Empty(ZombieKinds.All.Where(kind => Templates.Has(kind.Path)).Select(kind => kind.Name).Except(cases.Keys));

    /// <summary>Alone, in a pack, and behind others at a wave's end. A boss comes once, behind others.</summary>
    [Theory]
    [MemberData(nameof(Kinds))]
    public void The_automatic_player_fights_it_to_the_end(string kind)
    {
        Case one = cases[kind];
        // The delay of 4 s puts the kind behind the three Drifters of its wave.
        Row[] last = [new(3, Drifter, 3, 0), new(3, one.Zombie, 3, one.Position, After: 4f)];
        Begin(
            one,
            plays: true,
            IsBoss(kind)
                ? [last[0] with { Wave = 1 }, last[1] with { Wave = 1, Number = 1 }]
                : [new(1, one.Zombie, 1, one.Position), new(2, one.Zombie, 5, one.Position), .. last]
        );
        AwaitVictory(() => { });
        // One alone, five in a pack, then three Drifters and three more make the 12. A boss that
        // never came gives null, which fails as well.
        Assert.True(IsBoss(kind) ? System.boss?.isDeadAlready : Gameplay.instance.currentZombieDestroyed == 12);
        AssertAllWasPrepared();
    }

    /// <summary>Few bodies serve many lives. None hangs, and each is counted once.</summary>
    [Theory]
    [MemberData(nameof(Kinds))]
    public void Pooled_lives_end_under_random_hits_ice_fire_and_slow_motion(string kind)
    {
        Case one = cases[kind];
        int lives = IsBoss(kind) ? 1 : 20;
        Begin(one, plays: false, [new(1, one.Zombie, lives, one.Position, AtOnce: 3)]);
        // Seeded with the kind's row number, so each kind draws the same series of numbers in
        // every run.
        var dice = new Random(one.Zombie);
        AwaitVictory(() =>
        {
            // A copy, because a hit may kill and so change the list during the loop.
            foreach (ZombieBase zombie in System.zombilePool.zombiesSpawned.ToArray())
            {
                // Each running zombie is struck in about one frame of twenty.
                if (zombie.IsRunning && dice.Next(20) == 0)
                {
                    Torment(zombie, dice);
                }
            }
        });
        Assert.True(IsBoss(kind) ? System.boss?.isDeadAlready : Gameplay.instance.currentZombieDestroyed == lives);
        Gameplay.instance.ResumeAllZombie(ZombieHold.Rage); // No rage runs that would end the slow motion.
        // The wait stands first, so it runs for a boss too; he is only excused from its outcome.
        Assert.True(Run.Current.StepUntil(() => Gameplay.instance.currZombieActive == 0, 30f) || IsBoss(kind), Describe());
        AssertAllWasPrepared();
    }

    [Theory]
    [MemberData(nameof(Throwers))]
    public void What_it_throws_was_made_while_the_battle_loaded(string kind)
    {
        Begin(cases[kind], plays: false, [new(1, cases[kind].Zombie, 1, cases[kind].Position)]);
        // Hidden ones are counted as well, since what waits for its throw is not yet on show.
        List<OBThrowByZombie> made = Find.All<OBThrowByZombie>(hidden: true);
        bool hasThrown = Run.Current.StepUntil(
            () => System.zombilePool.zombiesSpawned.Exists(zombie => zombie.ThrownObjects.Any(thing => thing.Active)),
            60f
        );
        Assert.True(hasThrown, Describe());
        // An object made during the throw would raise the count; a ready one that is merely shown
        // does not.
        Assert.Equal(made.Count, Find.All<OBThrowByZombie>(hidden: true).Count);
    }

    /// <summary>Some carry several colliders, and all may lie on its way.</summary>
    [Theory]
    [MemberData(nameof(Bosses))]
    public void One_pellet_strikes_a_boss_once(string kind)
    {
        Case one = cases[kind];
        Begin(one, plays: false, [new(1, one.Zombie, 1, one.Position)]);
        Assert.True(Run.Current.StepUntil(() => System.boss is { IsRunning: true }, 30f));
        // A single pellet that may go through as many as nine things, so only the rule of one
        // strike per body keeps the count at one.
        ShotResolver gun = MainUIEvent.Instance!.ResolverFor(
            new Shooter
            {
                Weapon = new()
                {
                    bulletCount = 1,
                    penetrateLimit = 9,
                    radiusCast = 0.05f,
                },
                Damage = 1,
            }
        );
        // Fires anew in each frame, as the boss moves and a pellet may miss. It stops at the first
        // that hits, so the count below belongs to that one.
        bool strikes = Run.Current.StepUntil(
            () =>
            {
                // The Eel has five, and hides most of them in the ground.
                Vector3 chest = System
                        .boss!.fastColliders.Where(piece =>
                            piece.Object.Get<ZombiePartDetectOnHit>()!.part == ZombiePart.BodyUpper
                        )
                        .Select(piece => piece.colliderNodes[0].GetWorldCenter())
                        .MaxBy(place => place.Y),
                    eye = System.player!.Object.Position;
                System.player.curHP = System.player.maxHP;
                // Aims a fifth past the chest: at 10 m the line ends at 12 m and runs through the
                // body, not just up to it.
                gun.Fire(GunType.ShotGun, eye, eye + 1.2f * (chest - eye), false);
                return gun.Hits > 0;
            },
            60f
        );
        Assert.True(strikes, Describe());
        Assert.Equal(1, gun.Hits);
    }

    private static void Torment(ZombieBase zombie, Random dice)
    {
        ZombiePart part = dice.GetItems([ZombiePart.Head, ZombiePart.BodyUpper, ZombiePart.BodyBelow], 1)[0];
        // For a boss with 1200 health this gives 1 to 100, for another zombie with as much 1 to
        // 300. It is never zero.
        int damage = 1 + dice.Next(zombie.totalHP / (zombie.IsBoss() ? 12 : 4));
        // A throw of 4 or 5 is a plain hit, and so is any other whose condition fails, such as 0
        // on a zombie already frozen.
        switch (dice.Next(10))
        {
            case 0 when !zombie.beingFrozen:
                zombie.FreezeZombie();
                break;
            case 1 when !zombie.beingSlow:
                zombie.SetSlowMotion(0.02f);
                break;
            case 2:
                zombie.BeHitSkill(
                    ZombiePart.None,
                    AnimSkill.Fire,
                    damage,
                    zombie.Object.Position,
                    Vector3.UnitZ,
                    Skill_Type.Fire
                );
                break;
            case 3:
                Marksman.Hit(zombie, part, damage, byFlame: true);
                break;
            // Four throws of ten release it, so a hold does not last long. If it is both frozen
            // and slowed, the ice goes first and the slow motion waits for another throw.
            case > 5 when zombie.beingFrozen:
                zombie.UnfreezeZombie();
                break;
            case > 5 when zombie.beingSlow:
                zombie.ResumeSlowMotion();
                break;
            default:
                Marksman.Hit(zombie, part, damage);
                break;
        }
    }

    /// <summary>
    /// Throws if the name is missing from the game's list or stands there twice.
    /// </summary>
    private static bool IsBoss(string kind) => ZombieKinds.All.Single(other => other.Name == kind).IsBoss;

    /// <summary>The player cannot lose: whether he could win is the balance's question.</summary>
    private static void AwaitVictory(Action eachFrame)
    {
        // Healing comes before the caller's action and the check, in every frame. The 400 s bound
        // a battle in which a zombie hangs.
        bool hasEnded = Run.Current.StepUntil(
            () =>
            {
                System.player!.curHP = System.player.maxHP;
                eachFrame();
                return Gameplay.instance.IsDecided;
            },
            400f
        );
        Assert.True(hasEnded, Describe());
        // Being decided is not enough, as a lost battle is decided too.
        Assert.Equal(Gameplay.Outcome.Won, Gameplay.instance.Result);
    }

    private static string Describe() =>
        string.Join(
            '\n',
            System.zombilePool.zombiesSpawned.Select(zombie =>
                $"{zombie.Kind.Name} {zombie.livingState} {zombie.stateManager?.currentState} {zombie.curTotalHP}/{zombie.totalHP} at {zombie.Object.Position}"
            )
        );

    /// <summary>
    /// The first copy of anything with art of its own is made while the battle loads, not in a frame that the player sees. Limbs
    /// wear the art of the body that lost them.
    /// </summary>
    private void AssertAllWasPrepared() =>
        Assert.DoesNotContain(Templates.Used.Except(prepared), path =>
            !path.StartsWith("Prefab/UI/", StringComparison.Ordinal)
            && !path.StartsWith("Zombies/ZombiePartAsset/", StringComparison.Ordinal)
            && path != "Prefab/Zombie/Explorer"
        );

    private void Begin(Case one, bool plays, Row[] rows)
    {
        // Written before Enter, so that the battle starts with these waves. The fields are matched
        // to the header by their order, so a new column needs its place in both. A lone Troll
        // begins 1, 1102, 1, 0, 1190, 1, 7. Invariant formatting keeps the point in fractions on
        // any machine.
        Write(
            "ConfigMissionRegion_5.13",
            [
                string.Join('\t', new ConfigMission().ColumnNames),
                .. rows.Select(
                    (row, i) =>
                        FormattableString.Invariant(
                            $"{i + 1}\t{one.Mission}\t{row.Wave}\t0\t{row.Zombie}\t{row.Number}\t{row.Position}\t1\t{row.After}\t{row.AtOnce}\t1.2\t0\t\t\t10\t0"
                        )
                ),
            ]
        );
        TestBundles.UseZombiePacks();
        Enter(one.Mission, plays, () =>
        {
            // The levels are raised before the player is initialised, so that Init finds them.
            foreach (var gun in System.userData.guns.Values)
            {
                gun.part_levels = [.. gun.part_levels.Select(_ => 5)];
            }

            System.player!.Init();
            // A copy taken last, so that it includes what Init used and does not grow with the
            // battle.
            prepared = [.. Templates.Used];
        });
    }

    /// <summary>
    /// The defaults cover most rows of the table: the Bat needs only its number and gets position 0
    /// in mission 1102.
    /// </summary>
    private sealed record Case(int Zombie, int Position = 0, int Mission = 1102);

    /// <summary>
    /// A record, so that a boss's rows can be changed with "with" and keep the delay of the
    /// originals.
    /// </summary>
    private sealed record Row(int Wave, int Zombie, int Number, int Position, float After = 0f, int AtOnce = 9);
}
