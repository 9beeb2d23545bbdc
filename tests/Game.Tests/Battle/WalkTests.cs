/*
 * Checks the player's walk between stand points: the view turns without jumps, arrives with the
 * next wave in the picture, and obeys the hand again afterwards. Begin enters a mission and waits
 * for its start. SetOut then pretends that the wave before has just ended and sets him walking,
 * without any fight. From there the tests step until isMoving falls, frame by frame where
 * smoothness counts.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.Tests.Net;
using SableFen.Game.Zombies;

namespace SableFen.Game.Tests.Battle;

/// <summary>From one stand point to the next: the wave that waits there must not come from behind.</summary>
public sealed class WalkTests : CampaignBattle
{
    /// <summary>Degrees in a frame: beyond that the view jumps.</summary>
    private const float Smooth = 1.5f;

    /// <summary>Metres around an entry in which its people appear.</summary>
    private const float Around = 1.5f;

    /// <summary>
    /// Battles with a PlayerMoveId above 0, as the others have no walk to check.
    /// </summary>
    public static TheoryData<int> Missions => MissionsWhere(battle => battle.PlayerMoveId > 0);

    /// <summary>Wherever he looked before.</summary>
    [Theory]
    [MemberData(nameof(Missions))]
    public void On_arrival_the_first_of_the_next_wave_come_into_the_picture(int mission)
    {
        using var server = new TestServer();
        server.Connect(Run.Current);
        PlayerController player = Begin(mission);
        Gameplay battle = Gameplay.instance;
        foreach (PlayerMovingRecord walk in battle.playerMovingRecords)
        {
            SetOut(walk, player.RandomValidAngle());
            while (player.isMoving)
            {
                Vector3 before = player.Object.Forward;
                Run.Current.Step();
                // The product of the two directions is the cosine of the turn in this frame, so it
                // may not sink below cos 1.5°, about 0.9997. The upper limit lies a little above 1
                // for rounding.
                Assert.InRange(Vector3.Dot(before, player.Object.Forward), MathF.Cos(float.DegreesToRadians(Smooth)), 1.001f);
            }

            (float Delay, Vector3 At)[] coming =
            [
                .. from zombie in battle.gamePlayWaves[walk.Wave - 1].zombies
                where !ZombieKinds.Of((ZombieModel)battle.listZombieBattle[zombie.index].zombieType)!.IsOverhead
                select (zombie.delayTime, battle.zombieSpawnPoints[zombie.spawnPoint].Position + Vector3.UnitY),
            ];
            // Wave numbers start at 1 and gamePlayWaves at 0, hence the shift by one. Overhead
            // zombies are left out, and each entry is raised by a metre so that the point is not
            // on the ground.
            Assert.All(coming, one => Assert.True(player.CanLookAt(one.At), $"{one} before wave {walk.Wave}"));
            // Only the earliest have to be in sight, and one of them is enough: with delays of 0,
            // 0 and 2 either of the first two will do.
            Assert.Contains(coming, one => one.Delay == coming.Min(any => any.Delay) && player.mainCamera.Sees(one.At, Around));
        }
    }

    [Theory]
    [InlineData("hand")]
    [InlineData("rage")]
    [InlineData("death")]
    public void Whatever_comes_between_he_ends_with_his_eyes_on_the_street_and_his_hand_free(string what)
    {
        using var server = new TestServer();
        server.Connect(Run.Current);
        PlayerController player = Begin(6104);
        SetOut(Gameplay.instance.playerMovingRecords[0], 0f);
        Run.Current.StepFor(1f);
        // Each case breaks in one second after he set out, while the walk is still turning his
        // view.
        switch (what)
        {
            case "hand":
                player.UpdateCamera(new Vector2(300f, 0f), SmoothType.SMOOTH_TYPE_1);
                break;
            case "rage":
                player.PlayerPow();
                Run.Current.StepFor(9f);
                player.PlayerUnPow();
                break;
            case "death":
                player.PlayerDead();
                Run.Current.StepFor(1f);
                player.Revive(isUseGrenades: false);
                break;
        }

        Assert.True(Run.Current.StepUntil(() => !player.isMoving, 10f));
        Run.Current.StepFor(3f);
        // Within one degree of his default direction. The drag below must then carry him more than
        // 5 degrees away, which shows that the hand is heard again.
        Assert.Equal(player.PlayerRotationDefaltY, Angles.From(player.Object.Rotation).Y, 1f);
        player.UpdateCamera(new Vector2(100f, 0f), SmoothType.SMOOTH_TYPE_1);
        Run.Current.StepFor(0.5f);
        Assert.NotEqual(player.PlayerRotationDefaltY, Angles.From(player.Object.Rotation).Y, 5f);
    }

    private static PlayerController Begin(int mission)
    {
        Enter(mission, plays: false);
        Assert.True(Run.Current.StepUntil(() => System.isGameStarted, 20f));
        return System.player!;
    }

    /// <summary>As after the wave before.</summary>
    private static void SetOut(PlayerMovingRecord walk, float look)
    {
        System.player!.Aim(Angles.ToRotation(0f, look));
        Run.Current.StepFor(0.5f);
        // The index counts from 0, so the wave before number 3 is index 1.
        Gameplay.instance.currWaveBattle = walk.Wave - 2;
        Gameplay.instance.ShowGuiCooldown();
        // The walk must begin within the call itself. Otherwise a loop over isMoving would end at
        // once and check nothing.
        Assert.True(System.player.isMoving);
    }
}
