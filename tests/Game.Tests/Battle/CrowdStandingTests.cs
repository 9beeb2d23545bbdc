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
        Row = 1.95f;

    /// <summary>Degrees: from the middle of the view to where only an arm is left in the picture, and from which on he shows his side.</summary>
    private const float Picture = 48f,
        Profile = 70f;

    /// <summary>In seconds: a side shown, the whole battle, the time for which nobody is shot, and that between two shots.</summary>
    private const float Longest = 1.5f,
        Watched = 80f,
        Gathering = 40f,
        BetweenShots = 4f;

    /// <summary>Seconds until the row has closed up after somebody has come or fallen.</summary>
    private const float Closing = 9f;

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
        using var server = new TestServer();
        server.Connect(Run.Current);
        Enter(mission, plays: false, () => Rng.Reseed(seed));
        Assert.True(Run.Current.StepUntil(() => System.isGameStarted, 30f));
        PlayerController player = System.player!;
        float begun = Clock.Time,
            nextShot = begun + Gathering;
        while (Clock.Time < begun + Watched && !Gameplay.instance.IsDecided)
        {
            player.curHP = player.maxHP;
            Run.Current.Step(1f / pace);
            ZombieWalk[] crowd =
            [
                .. Living.OfType<ZombieWalk>().Where(zombie => Way(zombie).Length() < Near && IsOnHisFeet(zombie)),
            ];
            Array.ForEach(crowd, AssertShowsHisFace);
            if (Clock.Time < begun + Gathering)
            {
                AssertPictureIsFullBeforeTheSides(crowd);
            }
            else if (Clock.Time > nextShot && crowd.Length > 0)
            {
                nextShot = Clock.Time + BetweenShots;
                crowd.MinBy(FromView)!.Dead(ZombiePart.Head, AnimSkill.None, AnimStrength.Normal);
            }
        }
    }

    /// <summary>Else the place in the middle stays empty, while those at his sides strike from where he does not see them.</summary>
    [Theory]
    [InlineData(4306, 3, 7)]
    [InlineData(4109, 1, 60)]
    [InlineData(4305, 1, 7)] // Hounds.
    [InlineData(4305, 3, 7)]
    [InlineData(4305, 4, 60)]
    public void They_close_up_when_one_before_the_player_falls(int mission, int seed, int pace)
    {
        using var server = new TestServer();
        server.Connect(Run.Current);
        Enter(mission, plays: false, () => Rng.Reseed(seed));
        Assert.True(Run.Current.StepUntil(() => System.isGameStarted, 30f));
        PlayerController player = System.player!;
        float begun = Clock.Time,
            nextShot = begun + Gathering,
            unseen = 0f;
        int count = 0;
        while (Clock.Time < begun + Watched && !Gameplay.instance.IsDecided)
        {
            player.curHP = player.maxHP;
            Run.Current.Step(1f / pace);
            ZombieBase[] row = [.. Living.Where(zombie => Way(zombie).Length() < RowOf(zombie))];
            bool isOpen =
                row.Any(zombie => FromView(zombie) > Picture) && row.Count(zombie => FromView(zombie) < Picture) < FullRow;
            unseen = isOpen && row.Length == count ? unseen + Clock.Delta : 0f;
            count = row.Length;
            Assert.True(
                unseen < Closing,
                $"{string.Join(", ", row.Select(zombie => $"{FromView(zombie):0}°"))} at {Clock.Time:0.0}"
            );
            if (Clock.Time > nextShot && row.Length > 0)
            {
                nextShot = Clock.Time + Closing + 1f;
                row.MinBy(FromView)!.Dead(ZombiePart.Head, AnimSkill.None, AnimStrength.Normal);
            }
        }
    }

    /// <summary>A hound springs from further away.</summary>
    private static float RowOf(ZombieBase zombie) => zombie is ZombieDog ? Row + 1.5f * zombie.Object.LocalScale.X : Row;

    private static bool IsOnHisFeet(ZombieWalk zombie) =>
        zombie.stateManager?.currentState is ZombieState.Idle or ZombieState.Move or ZombieState.Attack;

    private static Vector3 Way(ZombieBase zombie) => (Post - zombie.Object.Position) with { Y = 0f };

    private static float Yaw(Vector3 way) => float.RadiansToDegrees(MathF.Atan2(way.X, way.Z));

    private static float FromView(ZombieBase zombie) =>
        MathF.Abs(Angles.Difference(System.player!.Object.WorldAngles.Y, Yaw(-Way(zombie))));

    private void AssertShowsHisFace(ZombieWalk zombie)
    {
        float angle = MathF.Abs(Angles.Difference(Yaw(Way(zombie)), zombie.Object.WorldAngles.Y));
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
