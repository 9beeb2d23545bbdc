using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Player;
using SableFen.Game.Tests.Net;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Kinds;

namespace SableFen.Game.Tests.Battle;

/// <summary>The player lets some come near, then shoots one at a time: they stand before him and look at him.</summary>
public sealed class CrowdStandingTests : CampaignBattle
{
    /// <summary>Metres from the player's feet.</summary>
    private const float Near = 4f,
        Row = 1.95f,
        Blast = 7.5f;

    /// <summary>Degrees: from the middle of the view to where only an arm is left in the picture, and from which on he shows his side.</summary>
    private const float Picture = 48f,
        Profile = 70f;

    /// <summary>In seconds: a side shown, the whole battle, the time for which nobody is shot, and that between two shots.</summary>
    private const float Longest = 1.5f,
        Watched = 80f,
        Gathering = 40f,
        BetweenShots = 4f;

    /// <summary>Seconds until the row has closed up after somebody has come or fallen, and those to the next shot.</summary>
    private const float Closing = 6f,
        BetweenFalls = 10f;

    /// <summary>Degrees to the right of the middle between which a large gun hides a face.</summary>
    private const float GunFrom = 12f,
        GunTo = 23f;

    /// <summary>Degrees to the next one on either side that a place needs.</summary>
    private const float Place = 26f;

    /// <summary>Seconds for which somebody may stand behind others while the player's picture has room.</summary>
    private const float Waiting = 2f;

    /// <summary>So many fill the picture.</summary>
    private const int FullRow = 3;

    private readonly Dictionary<ZombieBase, float> aside = [];

    private static Vector3 Post => System.player!.getStandingPosition();

    /// <summary>At his sides he does not see who strikes, and whoever walks past him to get there turns his back.</summary>
    [Theory]
    [InlineData(1301, 1, 60)]
    [InlineData(1301, 4, 7)]
    [InlineData(1104, 3, 60)]
    [InlineData(1106, 2, 60)]
    [InlineData(1106, 1, 7)]
    [InlineData(4109, 1, 60)]
    [InlineData(5110, 4, 60)]
    [InlineData(StraightToBattle.Endless, 2, 60)]
    public void They_fill_the_picture_first_and_keep_their_faces_to_the_player(int mission, int seed, int pace)
    {
        float nextShot = Gathering;
        foreach (float time in Watch(mission, seed, pace, Watched))
        {
            ZombieWalk[] crowd =
            [
                .. Living.OfType<ZombieWalk>().Where(zombie => Way(zombie).Length() < Near && IsOnHisFeet(zombie)),
            ];
            Array.ForEach(crowd, AssertShowsHisFace);
            if (time < Gathering)
            {
                AssertPictureIsFullBeforeTheSides(crowd);
            }
            else if (time > nextShot && crowd.Length > 0)
            {
                nextShot = time + BetweenShots;
                crowd.MinBy(FromView)!.Dead(ZombiePart.Head, AnimSkill.None, AnimStrength.Normal);
            }
        }
    }

    /// <summary>Else the place in the middle stays empty, while those at his sides strike from where he does not see them.</summary>
    [Theory]
    [InlineData(4306, 1, 7)]
    [InlineData(4306, 3, 7)]
    [InlineData(4109, 1, 60)]
    [InlineData(4305, 1, 7)] // Hounds.
    [InlineData(4305, 3, 7)]
    [InlineData(4305, 4, 60)]
    public void They_close_up_when_one_before_the_player_falls(int mission, int seed, int pace)
    {
        float nextShot = Gathering,
            unseen = 0f;
        int count = 0;
        foreach (float time in Watch(mission, seed, pace, Watched))
        {
            ZombieBase[] row = [.. Living.Where(zombie => Way(zombie).Length() < RowOf(zombie))];
            bool isOpen =
                row.Any(zombie => FromView(zombie) > Picture) && row.Count(zombie => FromView(zombie) < Picture) < FullRow;
            unseen = isOpen && row.Length == count ? unseen + Clock.Delta : 0f;
            count = row.Length;
            Assert.True(unseen < Closing, $"{string.Join(", ", row.Select(zombie => $"{FromView(zombie):0}°"))} at {time:0.0}");
            if (time > nextShot && row.Length > 0)
            {
                nextShot = time + BetweenFalls;
                row.MinBy(FromView)!.Dead(ZombiePart.Head, AnimSkill.None, AnimStrength.Normal);
            }
        }
    }

    /// <summary>Who stands exactly behind the gun is not seen, and who waits behind others with half of the picture free seems asleep.</summary>
    [Theory]
    [InlineData(5110, 2, 30)]
    [InlineData(2110, 1, 7)]
    [InlineData(4109, 3, 30)]
    public void They_stand_beside_the_gun_and_nobody_waits_while_there_is_room(int mission, int seed, int pace)
    {
        float nextShot = Gathering,
            stood = 0f,
            hidden = 0f;
        Dictionary<ZombieBase, float> waiting = [];
        foreach (float time in Watch(mission, seed, pace, Watched))
        {
            ZombieWalk[] near = [.. Living.OfType<ZombieWalk>().Where(zombie => Way(zombie).Length() < Near)],
                row = [.. near.Where(zombie => Way(zombie).Length() < Row)];
            stood += row.Length * Clock.Delta;
            hidden += row.Count(zombie => Bearing(zombie) is > GunFrom and < GunTo) * Clock.Delta;
            bool hasRoom = Enumerable.Range(-36, 73).Any(place => row.All(zombie => MathF.Abs(Bearing(zombie) - place) > Place));
            foreach (ZombieWalk zombie in near.Except(row))
            {
                bool isIdle = hasRoom && zombie.stateManager?.currentState == ZombieState.Idle;
                waiting[zombie] = isIdle ? waiting.GetValueOrDefault(zombie) + Clock.Delta : 0f;
                Assert.True(waiting[zombie] < Waiting, $"Waits at {-Way(zombie):0.0} at {time:0.0}");
            }

            if (time > nextShot && row.Length > 0)
            {
                nextShot = time + BetweenFalls;
                row.MinBy(FromView)!.Dead(ZombiePart.Head, AnimSkill.None, AnimStrength.Normal);
            }
        }

        Assert.True(hidden < stood * 0.1f, $"{hidden:0} of {stood:0} s behind the gun");
    }

    /// <summary>The fallen lie in his way, and he has to get round them.</summary>
    [Theory]
    [InlineData(1104, 4)]
    [InlineData(2110, 1)]
    public void The_survivor_of_a_blast_does_not_turn_his_back(int mission, int seed)
    {
        float nextBlast = 0f;
        int blasts = 0;
        Dictionary<ZombieBase, float> turned = [];
        foreach (float time in Watch(mission, seed, 30, 1.5f * Watched))
        {
            ZombieWalkingBase[] near = [.. Living.OfType<ZombieWalkingBase>().Where(zombie => Way(zombie).Length() < Blast)];
            foreach (ZombieWalkingBase zombie in near)
            {
                bool isTurned = Turned(zombie) > 100f;
                turned[zombie] = isTurned ? turned.GetValueOrDefault(zombie) + Clock.Delta : 0f;
                Assert.True(turned[zombie] < 0.5f, $"Turned by {Turned(zombie):0}° at {-Way(zombie):0.0} at {time:0.0}");
            }

            ZombieWalk[] coming = [.. near.OfType<ZombieWalk>().Where(zombie => Way(zombie).Length() > Near)];
            if (time > nextBlast && coming.Length > 1)
            {
                nextBlast = time + BetweenShots;
                blasts++;
                BlastAround(coming.MaxBy(zombie => Way(zombie).Length())!, near.OfType<ZombieWalk>());
            }
            else if (time > nextBlast + BetweenShots && near.Length > 0)
            {
                nextBlast = time;
                near.MinBy(FromView)!.Dead(ZombiePart.Head, AnimSkill.None, AnimStrength.Normal);
            }
        }

        Assert.NotEqual(0, blasts);
    }

    /// <summary>Frame by frame, before a player who stands still and lives on.</summary>
    /// <param name="pace">Frames a second.</param>
    /// <returns>Seconds since the battle began.</returns>
    private static IEnumerable<float> Watch(int mission, int seed, int pace, float seconds)
    {
        using var server = new TestServer();
        server.Connect(Run.Current);
        Enter(mission, plays: false, () => Rng.Reseed(seed));
        Assert.True(Run.Current.StepUntil(() => System.isGameStarted, 30f));
        PlayerController player = System.player!;
        float begun = Clock.Time;
        while (Clock.Time < begun + seconds && !Gameplay.instance.IsDecided)
        {
            player.curHP = player.maxHP;
            Run.Current.Step(1f / pace);
            yield return Clock.Time - begun;
        }
    }

    /// <summary>The others come to lie between him and the player.</summary>
    private static void BlastAround(ZombieWalk survivor, IEnumerable<ZombieWalk> others)
    {
        Vector3 ahead = Vector3.Normalize(Way(survivor)),
            aside = new(0.4f * ahead.Z, 0f, -0.4f * ahead.X),
            place = survivor.Object.Position;
        foreach (ZombieWalk zombie in others.Where(zombie => zombie != survivor))
        {
            place += 0.3f * ahead;
            aside = -aside;
            zombie.Teleport(place + aside);
            zombie.Dead(ZombiePart.None, AnimSkill.Fire, AnimStrength.Normal);
        }

        survivor.BeHitSkill(ZombiePart.None, AnimSkill.Fire, 3, place, -ahead, Skill_Type.Fire);
    }

    /// <summary>A hound springs from further away.</summary>
    private static float RowOf(ZombieBase zombie) => zombie is ZombieDog ? Row + 1.5f * zombie.Object.LocalScale.X : Row;

    private static bool IsOnHisFeet(ZombieWalk zombie) =>
        zombie.stateManager?.currentState is ZombieState.Idle or ZombieState.Move or ZombieState.Attack;

    private static Vector3 Way(ZombieBase zombie) => (Post - zombie.Object.Position) with { Y = 0f };

    private static float Yaw(Vector3 way) => float.RadiansToDegrees(MathF.Atan2(way.X, way.Z));

    /// <summary>Degrees to the right of the middle of the picture.</summary>
    private static float Bearing(ZombieBase zombie) => Angles.Difference(System.player!.Object.WorldAngles.Y, Yaw(-Way(zombie)));

    private static float FromView(ZombieBase zombie) => MathF.Abs(Bearing(zombie));

    /// <summary>Degrees from the way to the player.</summary>
    private static float Turned(ZombieBase zombie) => MathF.Abs(Angles.Difference(Yaw(Way(zombie)), zombie.Object.WorldAngles.Y));

    private void AssertShowsHisFace(ZombieWalk zombie)
    {
        float angle = Turned(zombie);
        aside[zombie] = angle > Profile ? aside.GetValueOrDefault(zombie) + Clock.Delta : 0f;
        Assert.True(aside[zombie] < Longest, $"Turned by {angle:0}° at {-Way(zombie):0.0} at {Clock.Time:0.0}");
    }

    private static void AssertPictureIsFullBeforeTheSides(ZombieWalk[] crowd)
    {
        float[] row = [.. crowd.Where(zombie => Way(zombie).Length() < Row).Select(FromView)];
        Assert.True(
            row.All(angle => angle < Picture) || row.Count(angle => angle < Picture) >= FullRow,
            $"{string.Join(", ", row.Select(angle => $"{angle:0}°"))} at {Clock.Time:0.0}"
        );
    }
}
