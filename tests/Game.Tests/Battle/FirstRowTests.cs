using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Player;
using SableFen.Game.Tests.Net;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Kinds;

namespace SableFen.Game.Tests.Battle;

/// <summary>More come than there is room for before the player, and nobody shoots.</summary>
public sealed class FirstRowTests : CampaignBattle
{
    /// <summary>Metres from the player's feet.</summary>
    private const float Near = 5f,
        Queue = 3f,
        Row = 1.9f;

    /// <summary>Metres that somebody walks in one direction, and how often and for how many seconds he may turn round and away.</summary>
    private const float Leg = 0.5f;
    private const int MostTurns = 3;
    private const float MostAway = 7f;

    /// <summary>Metres that somebody who had come before the player may go away from him again: round a wall, he seems to have lost interest.</summary>
    private const float MostStraying = 1.5f;

    /// <summary>Metres that somebody who waits behind the row goes to a place in it.</summary>
    private const float StepIn = 2f;

    /// <summary>In seconds: until all have come and found their places, how long they stay there, and until a gap is filled.</summary>
    private const float Coming = 50f,
        Staying = 30f,
        Closing = 10f;

    private readonly Dictionary<ZombieWalk, Walk> walks = [];

    private static Vector3 Post => System.player!.getStandingPosition();

    private static ZombieWalk[] Crowd => [.. Living.OfType<ZombieWalk>().Where(zombie => Away(zombie) < Near)];

    private static ZombieWalk[] Strikers => [.. Crowd.Where(zombie => Away(zombie) < Row)];

    /// <summary>Whoever looks for a gap for ever runs to and fro behind the others, with his back to the player.</summary>
    [Theory]
    [InlineData(1104, 2)]
    [InlineData(1107, 2)]
    [InlineData(1301, 2, 60, 3)]
    [InlineData(1301, 2, 60, 4)]
    [InlineData(1128, 2, 60, 1)]
    [InlineData(2115, 2, 60, 4)]
    [InlineData(3111, 3)]
    [InlineData(5110, 1)]
    [InlineData(5110, 1, 8)]
    [InlineData(6104, 3)]
    [InlineData(6201, 2)]
    public void Who_finds_no_room_waits_behind_the_others_until_somebody_falls(
        int mission,
        int wave,
        int pace = 60,
        int? seed = null
    )
    {
        using var server = new TestServer();
        server.Connect(Run.Current);
        Enter(mission, plays: false, seed is { } dice ? () => Rng.Reseed(dice) : null);
        while (Gameplay.instance.currWaveBattle < wave - 1)
        {
            Living.ForEach(Kill);
            Watch(1f, pace);
        }

        Watch(Coming, pace);
        Assert.All(walks.Values, walk =>
            Assert.True(walk.Turns <= MostTurns && walk.Away < MostAway && walk.Strayed < MostStraying, $"{walk}")
        );
        walks.Clear();
        Watch(Staying, pace);
        Assert.All(walks.Values, walk => Assert.True(walk is { Turns: 0, Away: < 0.5f }, $"{walk}"));

        ZombieWalk[] row = Strikers;
        ZombieWalk[] waiting = [.. Crowd.Except(row)];
        if (waiting.Length > 0)
        {
            ZombieWalk falls = row.Where(zombie => IsInRow(zombie) && waiting.Any(behind => Between(behind, zombie) < StepIn))
                .MaxBy(zombie => RoomOf(zombie, row))!;
            Vector3 gap = falls.Object.Position - Post;
            Kill(falls);
            Watch(Closing, pace);
            Assert.True(
                Strikers.Length >= row.Length,
                $"{string.Join(", ", Crowd.Select(zombie => $"{zombie.Kind.Name} {zombie.stateManager?.currentState} {zombie.Object.Position - Post:0.0} {zombie.navAgent?.Path}"))}; {gap:0.0} fell"
            );
        }
    }

    /// <summary>Who came from the side may stand beyond the row's end, where nobody follows him.</summary>
    private static bool IsInRow(ZombieBase zombie)
    {
        Vector3 way = zombie.Object.Position - Post,
            ahead = Vector3.Transform(Vector3.UnitZ, Angles.ToRotation(0f, System.player!.PlayerRotationDefaltY));
        return Vector3.Dot(Vector3.Normalize(way with { Y = 0f }), ahead) > MathF.Cos(float.DegreesToRadians(40f));
    }

    private static float Away(ZombieBase zombie) => ((zombie.Object.Position - Post) with { Y = 0f }).Length();

    /// <summary>Metres to his neighbour. Of two who stand shoulder to shoulder, one leaves no gap that a third could enter.</summary>
    private static float RoomOf(ZombieBase zombie, ZombieBase[] row) =>
        row.Where(other => other != zombie).Select(other => Between(other, zombie)).DefaultIfEmpty().Min();

    private static float Between(ZombieBase one, ZombieBase two) => Vector3.Distance(one.Object.Position, two.Object.Position);

    private static void Kill(ZombieBase zombie) => zombie.Dead(ZombiePart.Head, AnimSkill.None, AnimStrength.Normal);

    private void Watch(float seconds, int pace)
    {
        PlayerController player = System.player!;
        for (float end = Clock.Time + seconds; Clock.Time < end; )
        {
            player.curHP = player.maxHP;
            Run.Current.Step(1f / pace);
            foreach (ZombieWalk zombie in Crowd)
            {
                Vector3 at = zombie.Object.Position;
                walks.TryAdd(zombie, new Walk { From = at });
                walks[zombie].Add(at, Away(zombie), isAway: Vector3.Dot((Post - at) with { Y = 0f }, zombie.Object.Forward) < 0f);
            }
        }
    }

    private sealed record Walk
    {
        public Vector3 From { get; set; }

        public Vector3 Way { get; private set; }

        public int Turns { get; private set; }

        /// <summary>Seconds with his back to the player.</summary>
        public float Away { get; private set; }

        /// <summary>Metres by which he has gone further from the player than he had been, since he came to the others.</summary>
        public float Strayed { get; private set; }

        private float Nearest { get; set; } = Queue;

        public void Add(Vector3 at, float distance, bool isAway)
        {
            Away += isAway ? Clock.Delta : 0f;
            Nearest = MathF.Min(Nearest, distance);
            Strayed = Nearest < Queue ? MathF.Max(Strayed, distance - Nearest) : 0f;
            Vector3 leg = (at - From) with { Y = 0f };
            if (leg.Length() > Leg)
            {
                leg = Vector3.Normalize(leg);
                Turns += Vector3.Dot(leg, Way) < -0.5f ? 1 : 0;
                (From, Way) = (at, leg);
            }
        }
    }
}
