/*
 * Runs the protect missions with a player who does not shoot, and checks how the zombies crowd
 * around her, how she dies and how well she can be seen. Each test enters a mission, by Begin or
 * by its own seeded start, and then steps the battle itself, asserting between steps. SendAllToHer
 * is repeated within the crowd tests' loops, so that zombies who have just appeared are sent as
 * well. The helpers below measure distances, free places and poses; only AssertApart keeps state
 * from one step to the next.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Marks;
using SableFen.Game.Battle.Places;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Tests.Net;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Kinds;
using SableFen.Game.Zombies.Limbs;
using static SableFen.Game.Tests.Battle.Besieged;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Game.Tests.Battle;

/// <summary>Every mission with somebody to protect, where nobody protects her.</summary>
public sealed class RescueTests : CampaignBattle, IDisposable
{
    /// <summary>Metres between the middles of two who stand shoulder to shoulder.</summary>
    private const float Shoulders = 0.45f;

    /// <summary>Seconds for which two may squeeze past each other.</summary>
    private const float Passing = 1f;

    /// <summary>Seconds of a wave, and how many of it must have beaten her at one time in some wave.</summary>
    private const float Wave = 40f;
    /// <summary>
    /// Guards the crowd test against passing idly: with one or two at her side, nobody would have
    /// to make room.
    /// </summary>
    private const int Several = 3;

    /// <summary>Metres from her, and metres without which one stands.</summary>
    private const float Near = 4f,
        Step = 0.25f;

    /// <summary>Seconds for which one may stand while there is room.</summary>
    private const float Waiting = 3f,
        BetweenFalls = 10f;

    /// <summary>Seconds of battle after which she is dead if nobody shoots.</summary>
    private const float Neglect = 150f;

    /// <summary>Metres above the ground of a trunk that lies, and of knees that are nearly stretched.</summary>
    private const float Lying = 0.25f,
        Stretched = 0.3f;

    /// <summary>Seconds in which a blow that is under way when she dies comes to its end.</summary>
    private const float LastBlow = 1.8f;

    private readonly TestServer server = new();
    /// <summary>
    /// The time at which each pair was first found too close; an entry goes as soon as the two are
    /// seen apart again.
    /// </summary>
    private readonly Dictionary<(ZombieBase, ZombieBase), float> close = [];

    /// <summary>
    /// Taken from the config tables, so a new protect mission is tested without a change here.
    /// </summary>
    public static TheoryData<int> Missions =>
        MissionsWhere(battle =>
            Tables.configChallengeMission.GetConfigByID(battle.ChallengeId)?.challengetype == (int)ChallengeType.Protect
        );

    /// <summary>
    /// Implemented explicitly so that a call through IDisposable gets here and not only to the
    /// inherited Dispose. The battle is torn down before the server that it was connected to.
    /// </summary>
    void IDisposable.Dispose()
    {
        Dispose();
        server.Dispose();
    }

    /// <summary>Neither inside each other behind her nor in her sandbags.</summary>
    [Theory]
    [MemberData(nameof(Missions))]
    public void Whoever_beats_her_has_a_place_of_his_own_and_she_falls_to_the_ground(int mission)
    {
        Begin(mission);
        SceneObject cover = Find.Named(Victim.Cover)!;
        int most = 0;
        for (int wave = 0; wave < Gameplay.instance.gamePlayWaves.Count; wave++)
        {
            // Whoever is left of the wave before is killed, so that the next one can come and the
            // crowd is not a mixture of both.
            Living.ForEach(zombie => zombie.Dead(ZombiePart.Head, AnimSkill.None, AnimStrength.Normal));
            Run.Current.StepUntil(() => Living.Count > 0, 20f);
            // The loop has no step of its own: Run.Current.Step in its body moves the clock, and
            // without it the loop would not end.
            for (float end = Clock.Time + Wave; Clock.Time < end; )
            {
                SendAllToHer();
                Run.Current.Step();
                AssertApart();
                Array.ForEach(Strikers, zombie => AssertOutside(cover, zombie));
                // The largest crowd is kept over all waves, since a single wave with enough
                // strikers will do.
                most = Math.Max(most, Strikers.Length);
            }
        }

        Assert.True(most >= Several, $"Only {most} beat her at a time.");
        ClearBodies();
        // Taken before she dies, because afterwards these same zombies must be watched, whether or
        // not they still count as strikers.
        ZombieBase[] killers = Strikers;
        // The blow takes her full health, so it kills whatever she has left. If nobody is striking
        // just now, any living zombie serves as the killer.
        Her.DecreaseHP(Her.TotalHP, killers.FirstOrDefault() ?? Living[0]);
        Run.Current.StepFor(LastBlow);
        // Checked before each step for a whole second, so that a zombie who starts a new blow at
        // her body is caught, not only one who is still at it at the end.
        for (float end = Clock.Time + 1f; Clock.Time < end; Run.Current.Step())
        {
            Assert.All(killers, zombie => Assert.NotEqual(ZombieState.Attack, zombie.stateManager!.currentState));
        }

        Assert.True(Run.Current.StepUntil(() => System.isGameEnded, 5f));
        AssertLies();
    }

    /// <summary>When all who beat her fall at once, those who waited behind them come.</summary>
    [Theory]
    [InlineData(2113, 3, 30)]
    [InlineData(2113, 5, 60)]
    [InlineData(2113, 9, 60)]
    [InlineData(6203, 1, 60)]
    [InlineData(6203, 7, 60)]
    public void Nobody_stands_about_while_there_is_room_beside_her(int mission, int seed, int pace)
    {
        server.Connect(Run.Current);
        // The seed is set in the callback given to Enter, which makes a run with the same mission,
        // seed and pace repeatable.
        Enter(mission, plays: false, () => Rng.Reseed(seed));
        Assert.True(Run.Current.StepUntil(() => System.isGameStarted, 30f));
        // The first fall comes after 40 of the 80 seconds, when a crowd has had time to gather.
        // Later ones follow at intervals of at least ten seconds, which leaves room for four at
        // most.
        float nextFall = Clock.Time + Wave;
        Dictionary<ZombieBase, (Vector3 At, float Since)> standing = [];
        for (float end = Clock.Time + 2f * Wave; Clock.Time < end; )
        {
            SendAllToHer();
            // The pace is in steps per second: 30 gives steps of a thirtieth of a second, so
            // crowding is tried at a coarse and at a fine step.
            Run.Current.Step(1f / pace);
            ZombieBase[] strikers = Strikers;
            foreach (ZombieWalk zombie in Living.OfType<ZombieWalk>())
            {
                Vector3 at = zombie.Object.Position;
                // Any of these excuses him and restarts his time: he strikes, he is far off, he
                // has moved, or there is no room. The noted place stays until then, so slow
                // progress counts too: at 0.1 m a step he is past 0.25 m on the third. HasRoomFor
                // comes last because it may search 24 paths, and is skipped if an earlier test
                // holds.
                if (
                    strikers.Contains(zombie)
                    || Vector3.Distance(at, Her.Object.Position) > Near
                    || Vector3.Distance(at, standing.GetValueOrDefault(zombie).At) > Step
                    || !HasRoomFor(zombie)
                )
                {
                    standing[zombie] = (at, Clock.Time);
                }

                Assert.True(
                    Clock.Time - standing[zombie].Since < Waiting,
                    $"Waits at {at - Her.Object.Position:0.0} at {Clock.Time:0.0}"
                );
            }

            // The time alone is not enough: without strikers no place would be freed, so the fall
            // waits until there are some.
            if (Clock.Time > nextFall && strikers.Length > 0)
            {
                nextFall = Clock.Time + BetweenFalls;
                Array.ForEach(strikers, zombie => zombie.Dead(ZombiePart.Head, AnimSkill.None, AnimStrength.Normal));
            }
        }
    }

    /// <summary>She sits beside their way: who does not go for her goes past her.</summary>
    [Theory]
    [MemberData(nameof(Missions))]
    public void In_each_wave_some_go_for_her_and_others_for_the_player_and_nobody_shooting_loses_her(int mission)
    {
        Begin(mission);
        // Distinct and ordered, with false before true, the list equals [false, true] only if the
        // wave has both kinds. A wave of one kind gives a single element and fails.
        Assert.All(Gameplay.instance.gamePlayWaves, wave =>
            Assert.Equal([false, true], wave.zombieList.Select(zombie => zombie.zombieAction == Attack).Distinct().Order())
        );
        // The condition runs again and again while stepping, and fills up the player's health each
        // time. Otherwise he could die first, and the battle would be lost for another reason than
        // hers.
        Run.Current.StepUntil(
            () =>
            {
                System.player!.curHP = System.player.maxHP;
                return Gameplay.instance.IsDecided;
            },
            Neglect
        );
        Assert.True(Gameplay.instance.LossReason == Gameplay.VictimDead, $"She has {Her.CurHP} left.");
    }

    [Theory]
    [MemberData(nameof(Missions))]
    public void The_title_that_names_her_does_not_hide_her(int mission)
    {
        Begin(mission);
        SceneObject title = MainUIEvent.Instance!.Object.GetBelow<OpeningLines>()!.Object;
        Armature body = Her.Object.Get<Armature>()!;
        // One wide, one narrow and one very wide screen, because the title and her body shift
        // differently with the shape of the view.
        foreach ((int width, int height) in ((int, int)[])[(1280, 720), (1024, 768), (2560, 1080)])
        {
            Display.Resize(width, height);
            Run.Current.StepFor(0.2f);
            // Read anew for each size, after a moment in which the layout can follow the resize.
            Area words = OverlayBoxes.BoxOf(title)!.Value;
            foreach (string bone in (string[])[Bip.Head, Bip.Spine, Bip.Calf(Side.Left), Bip.Toe(Side.Left), Bip.Toe(Side.Right)])
            {
                // The bone's place on the screen is scaled by UnitsPerMetre, to compare it with
                // the title's box in the same units.
                Vector3 at = SceneMark.OnScreen(System.player!.mainCamera, body[bone].Position) * Display.UnitsPerMetre;
                Assert.False(
                    OverlayBoxes.Overlap(words, new Area(at.X, at.Y, 20f, 20f)),
                    $"{width} x {height}: her {bone} is at {at:0}, the title at {words}"
                );
            }
        }
    }

    /// <summary>Else she may sit in a drum, whose fire burns in her face.</summary>
    [Theory]
    [MemberData(nameof(Missions))]
    public void The_player_sees_the_whole_of_her_and_nothing_touches_her(int mission)
    {
        const float Beside = 0.4f, // metres from her middle to where her own sandbags end
            Behind = 3f,
            Flame = 0.7f; // and half her shoulders
        Begin(mission);
        PlaceKit place = SeenPlace.Read(BattlePlace.PlanOf((int)System.curSceneID)!);
        (string Name, Vector3 A, Vector3 B, Vector3 C)[] faces = [.. SeenPlace.TrianglesOf(place)];
        var faults = new List<string>();
        void AssertOpen(Vector3 from, Vector3 to, string what)
        {
            // Without a hit, Array.Find returns an empty tuple, whose Name is null. The visible
            // faces and the colliders are both asked, since either may block where the other does
            // not.
            string? thing = Array.Find(faces, face => SeenPlace.Crosses(from, to, face.A, face.B, face.C)).Name;
            if (thing != null || !LineOfSight.IsOpen(from, to))
            {
                // Faults are gathered and reported together at the end, so one failure names
                // everything that is in the way.
                faults.Add($"{what}: {thing ?? "a collider"}");
            }
        }

        Vector3 eye = System.player!.mainCamera.Object.Position,
            her = Her.Object.Position;
        Armature body = Her.Object.Get<Armature>()!;
        foreach (string bone in (string[])[Bip.Head, Bip.Spine2, Bip.Pelvis, Bip.Calf(Side.Left), Bip.Calf(Side.Right)])
        {
            AssertOpen(eye, body[bone].Position, $"before her {bone}");
        }

        // Three heights and eight directions make 24 short lines outwards from her, which find
        // things that touch her from the sides or from behind, where the view from the eye tells
        // nothing.
        foreach (float height in (float[])[0.4f, 0.8f, 1.2f])
        {
            Vector3 middle = her + Vector3.UnitY * height;
            for (float angle = 0f; angle < 360f; angle += 45f)
            {
                AssertOpen(
                    middle,
                    middle + Vector3.Transform(Vector3.UnitZ * Beside, Angles.ToRotation(0f, angle)),
                    $"at {height} m"
                );
            }
        }

        // Heights are dropped, so a fire is judged by where it stands on the ground, however tall
        // its flame.
        Vector3 sight = (her - eye) with { Y = 0f };
        foreach (Vector3 fire in place.Fires)
        {
            Vector3 there = (fire - eye) with { Y = 0f };
            // How far along the line of sight the fire lies: 0 is the eye, 1 is she, and the limit
            // reaches three metres behind her. If she is 10 m off and a fire is 12 m off and 0.5 m
            // aside, the share is 1.2, below the limit of 1.3. The fire is then 0.5 m from the
            // line, less than Flame, and is reported.
            float share = Math.Clamp(Vector3.Dot(there, sight) / sight.LengthSquared(), 0f, 1f + Behind / sight.Length());
            if (Vector3.Distance(there, sight * share) < Flame)
            {
                faults.Add($"a fire at {fire}");
            }
        }

        Assert.True(faults.Count == 0, $"She is at {her}, seen from {eye}.\n{string.Join('\n', faults)}");
    }

    /// <summary>
    /// The server must be connected before the mission is entered. The 1.2 seconds afterwards let
    /// the scene come up before a test reads it.
    /// </summary>
    private void Begin(int mission)
    {
        server.Connect(Run.Current);
        Enter(mission, plays: false);
        Run.Current.StepFor(1.2f);
    }

    /// <summary>Open ground from which he reaches her, and a way to it.</summary>
    private static bool HasRoomFor(ZombieWalk zombie)
    {
        // Only a buffer that FindPath asks for; whether the path is complete is all that counts.
        // The places tried lie on a ring of one metre around her, 15 degrees apart, and the first
        // that can be reached ends the search.
        List<Vector3> way = [];
        return Enumerable
            .Range(0, 24)
            .Select(i => Her.Object.Position + Vector3.Transform(Vector3.UnitZ, Angles.ToRotation(0f, 15f * i)))
            .Any(place =>
                Navigation.Nearest(place, 0.12f, out Vector3 free)
                && Navigation.FindPath(zombie.explorer!.Position, free, way) == PathState.Complete
            );
    }

    /// <summary>Where one lies under her, she lies higher by as much as it is thick.</summary>
    private static void ClearBodies()
    {
        // Corpses are released at each check until none is left, because more than one step may be
        // needed. The living are still sent to her meanwhile, so that the crowd does not drift
        // away before the killing blow.
        Assert.True(
            Run.Current.StepUntil(
                () =>
                {
                    SendAllToHer();
                    List<ZombieBase> bodies = System.zombilePool.zombiesSpawned.FindAll(zombie => zombie.isDeadAlready);
                    bodies.ForEach(Gameplay.instance.ReleaseCorpse);
                    return bodies.Count == 0;
                },
                10f
            ),
            "The bodies do not crumble."
        );
    }

    private void AssertApart()
    {
        // Only those who strike or idle count, as walkers may brush past each other on their way.
        ZombieWalk[] standing =
        [
            .. Living
                .OfType<ZombieWalk>()
                .Where(zombie => zombie.stateManager?.currentState is ZombieState.Attack or ZombieState.Idle),
        ];
        for (int i = 0; i < standing.Length; i++)
        {
            for (int j = 0; j < i; j++)
            {
                // Measured on the ground, so a difference in height does not make two who overlap
                // look apart.
                float apart = ((standing[i].Object.Position - standing[j].Object.Position) with { Y = 0f }).Length();
                if (apart > Shoulders)
                {
                    // Being apart once clears the pair, and a later meeting gets its full second
                    // again.
                    close.Remove((standing[i], standing[j]));
                }
                else if (!close.TryAdd((standing[i], standing[j]), Clock.Time))
                {
                    // Reached only from the second step in which they are close. Two who are first
                    // found 0.4 m apart at 12.0 s must have parted before 13.0 s.
                    Assert.True(
                        Clock.Time - close[(standing[i], standing[j])] < Passing,
                        $"Two stand {apart:0.00} m from each other at {Clock.Time:0} s: {standing[i].Object.Position} and {standing[j].Object.Position}, she is at {Her.Object.Position}"
                    );
                }
            }
        }
    }

    private static void AssertOutside(SceneObject cover, ZombieBase zombie)
    {
        const float Dent = 0.15f; // By the tips of his toes, when others shove him.
        Solid sacks = StreetProps.LowSandbags.Solids[0];
        Armature body = zombie.Object.Get<Armature>()!;
        foreach (Side side in Sides.Both)
        {
            // In the sandbags' own axes, the size of each coordinate less half the box tells how
            // far the toe is outside on that axis, negative when inside. Multiplying by the scale
            // turns it back into metres.
            Vector3 toe = cover.ToLocal(body[Bip.Toe(side)].Position) - sacks.Centre,
                room = (Vector3.Abs(toe) - sacks.Size / 2f) * cover.Scale;
            // One axis outside is enough to be outside the box, hence the largest. A room of
            // (-0.3, -0.1, -0.4) means 0.1 m deep and passes; (-0.3, -0.2, -0.4) fails.
            Assert.True(
                MathF.Max(room.X, MathF.Max(room.Y, room.Z)) > -Dent,
                $"The toes of {zombie.Kind.Name} are inside her sandbags, at {toe} of {sacks.Size}; he stands at {cover.ToLocal(zombie.Object.Position)}"
            );
        }
    }

    private static void AssertLies()
    {
        Armature body = Her.Object.Get<Armature>()!;
        float ground = Her.Object.Position.Y;
        // The lower bound of 0 matters as well: a bone below her own ground level would have sunk
        // into the earth.
        Assert.All([Bip.Pelvis, Bip.Spine2, Bip.Head], bone => Assert.InRange(body[bone].Position.Y - ground, 0f, Lying));
        Assert.All(Sides.Both, side => Assert.InRange(body[Bip.Calf(side)].Position.Y - ground, 0f, Stretched));
        // The pool must be under her trunk where it came to lie, not merely somewhere in the
        // scene.
        Assert.Contains(Find.All<BloodPool>(), pool => Vector3.Distance(pool.Object.Position, body[Bip.Spine].Position) < 0.4f);
    }
}
