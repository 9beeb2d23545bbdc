using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Player;
using SableFen.Game.Tests.Net;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Kinds;

namespace SableFen.Game.Tests.Battle;

/// <summary>The player lets some come near, then shoots one at a time: they stand where he sees them.</summary>
public sealed class CrowdStandingTests : CampaignBattle
{
    /// <summary>Metres from the player's feet.</summary>
    private const float Near = 4f,
        Row = 1.95f;

    /// <summary>Metres: whoever gets no further stands.</summary>
    private const float Step = 0.25f;

    /// <summary>Degrees: from the middle of the view to where only an arm is left in the picture, and from which on he shows his back.</summary>
    private const float Picture = 48f,
        Back = 110f;

    /// <summary>In seconds: a back shown, the whole battle, the time for which nobody is shot, and that between two shots.</summary>
    private const float Longest = 1.5f,
        Watched = 80f,
        Gathering = 40f,
        BetweenShots = 4f,
        BetweenFalls = 10f;

    /// <summary>Degrees to the next one on either side that a place needs. Between nearer ones there is no open ground.</summary>
    private const float Place = 36f;

    /// <summary>Seconds for which somebody may stand behind others while the player's picture has room.</summary>
    private const float Waiting = 3f;

    /// <summary>So many fill the picture.</summary>
    private const int FullRow = 3;

    private readonly Dictionary<ZombieBase, float> turned = [];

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
    [InlineData(2101, 8, 60)]
    public void They_stand_in_the_picture_and_turn_no_back(int mission, int seed, int pace)
    {
        float nextShot = Gathering;
        foreach (float time in Watch(mission, seed, pace, Watched))
        {
            ZombieWalk[] crowd =
            [
                .. Living.OfType<ZombieWalk>().Where(zombie => Way(zombie).Length() < Near && IsOnHisFeet(zombie)),
            ];
            Array.ForEach(crowd, AssertShowsNoBack);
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

    /// <summary>He would seem asleep.</summary>
    /// <param name="atOnce">A blast fells all who strike, not one of them.</param>
    [Theory]
    [InlineData(5110, 2, 30)]
    [InlineData(2110, 1, 7)]
    [InlineData(4109, 3, 30)]
    [InlineData(2101, 1, 60, true)]
    [InlineData(6104, 1, 60, true)]
    [InlineData(6111, 2, 60, true)] // Choristers.
    [InlineData(6111, 7, 60, true)] // Choristers.
    [InlineData(6111, 12, 30, true)] // One who waits stands before the gap.
    [InlineData(5108, 7, 60, true)]
    public void Nobody_waits_while_there_is_room(int mission, int seed, int pace, bool atOnce = false)
    {
        float nextShot = Gathering;
        Dictionary<ZombieBase, (Vector3 At, float Since)> standing = [];
        foreach (float time in Watch(mission, seed, pace, Watched))
        {
            ZombieBase[] near = [.. Living.Where(zombie => zombie is ZombieWalk or ZombieSinger && Way(zombie).Length() < Near)],
                row = [.. near.Where(zombie => Way(zombie).Length() < Row)];
            bool hasRoom = Enumerable.Range(-27, 55).Any(place => row.All(zombie => MathF.Abs(Bearing(zombie) - place) > Place));
            foreach (ZombieBase zombie in near)
            {
                Vector3 at = zombie.Object.Position;
                if (!hasRoom || row.Contains(zombie) || Vector3.Distance(at, standing.GetValueOrDefault(zombie).At) > Step)
                {
                    standing[zombie] = (at, time);
                }

                Assert.True(time - standing[zombie].Since < Waiting, $"Waits at {-Way(zombie):0.0} at {time:0.0}");
                if (zombie is ZombieSinger { State: ZombieState.Stand })
                {
                    AssertShowsNoBack(zombie);
                }
            }

            if (time > nextShot && row.Length > 0)
            {
                nextShot = time + BetweenFalls;
                foreach (ZombieBase zombie in atOnce ? row : [row.MinBy(FromView)!])
                {
                    zombie.Dead(ZombiePart.Head, AnimSkill.None, AnimStrength.Normal);
                }
            }
        }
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

    private static bool IsOnHisFeet(ZombieWalk zombie) =>
        zombie.stateManager?.currentState is ZombieState.Idle or ZombieState.Move or ZombieState.Attack;

    private static Vector3 Way(ZombieBase zombie) => (Post - zombie.Object.Position) with { Y = 0f };

    private static float Yaw(Vector3 way) => float.RadiansToDegrees(MathF.Atan2(way.X, way.Z));

    /// <summary>Degrees to the right of the middle of the picture.</summary>
    private static float Bearing(ZombieBase zombie) => Angles.Difference(System.player!.Object.WorldAngles.Y, Yaw(-Way(zombie)));

    private static float FromView(ZombieBase zombie) => MathF.Abs(Bearing(zombie));

    /// <summary>Degrees from the way to the player.</summary>
    private static float Turned(ZombieBase zombie) => MathF.Abs(Angles.Difference(Yaw(Way(zombie)), zombie.Object.WorldAngles.Y));

    private void AssertShowsNoBack(ZombieBase zombie)
    {
        float angle = Turned(zombie);
        turned[zombie] = angle > Back ? turned.GetValueOrDefault(zombie) + Clock.Delta : 0f;
        Assert.True(turned[zombie] < Longest, $"Turned by {angle:0}° at {-Way(zombie):0.0} at {Clock.Time:0.0}");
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
