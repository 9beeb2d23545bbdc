/*
 * Kills zombies in the middle of a blow and compares chest and hands just before the shot with
 * those 0.2 s after it. Send places one near the player, StateOf tells when his blow begins, Pose
 * takes the positions, and Marksman.Hit wounds or kills him. Arena and marksman are shared by the
 * rounds of a test, so each zombie is despawned before the next is sent.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Kinds;
using Xunit.Abstractions;

namespace SableFen.Game.Tests.Zombies;

/// <summary>Death clips begin upright: whoever is shot in the middle of a blow falls from the pose that he has.</summary>
public sealed class DeathPoseTests : IDisposable
{
    private readonly ZombieArena field = new();
    private readonly Marksman marksman;
    private readonly ITestOutputHelper output;

    public DeathPoseTests(ITestOutputHelper output)
    {
        this.output = output;
        marksman = new Marksman(field);
        // Set before anyone is shot, so that a death is meant to begin with its clip, whose first
        // moments are measured here.
        marksman.Gun.gunConfig!.ragdollPercent = 0;
        DummyZombie.AddGround();
    }

    public void Dispose() => field.Dispose();

    /// <summary>Also when a shot has just made him reel, which a clip fades into, or a chorister sing, and at few frames a second.</summary>
    [Theory]
    [InlineData(ZombieModel.Homeless, 1010, true)]
    [InlineData(ZombieModel.Policeman, 1170, true)]
    [InlineData(ZombieModel.Machinist, 1140, true)]
    [InlineData(ZombieModel.Scientist, 1220, false)]
    [InlineData(ZombieModel.Dog, 1130, false)]
    [InlineData(ZombieModel.Homeless, 1010, true, PerformanceLevel.Low)]
    [InlineData(ZombieModel.Singer, 1260, true)]
    [InlineData(ZombieModel.Singer, 1260, true, PerformanceLevel.Low)]
    public void Killed_while_he_strikes_he_does_not_straighten_up(
        ZombieModel model,
        int id,
        bool reels,
        PerformanceLevel level = PerformanceLevel.High
    )
    {
        DeviceInfo.instance.performanceLevel = level;
        // At 5 frames a second the 0.2 s after the shot are a single step, so the pose must
        // already be right in the first frame.
        foreach (int framesPerSecond in (int[])[60, 5])
        {
            foreach (float begun in (float[])[0.2f, 0.35f, 0.5f])
            {
                ZombieBase zombie = Send(model, id);
                Assert.True(field.Run.StepUntil(() => StateOf(zombie) == ZombieState.Attack, 10f));
                field.Run.StepFor(begun);
                // Those killed at 0.35 and 0.5 s are wounded first and die 0.05 s into reeling; at
                // 0.2 s the blow itself is interrupted.
                if (reels && begun > 0.3f)
                {
                    Marksman.Hit(zombie, ZombiePart.BodyUpper, 1);
                    field.Run.StepFor(0.05f);
                }

                Vector3[] alive = Pose(zombie);
                Marksman.Hit(zombie, ZombiePart.Head, 100_000);
                field.Run.StepFor(0.2f, 1f / framesPerSecond);
                Vector3[] dead = Pose(zombie);
                // The largest way of the three bones counts, but the rise is that of the chest
                // alone, which Pose puts first. It may sink by 30 cm and rise by 5: standing up
                // straight would lift it further.
                float moved = dead.Zip(alive, Vector3.Distance).Max(),
                    risen = dead[0].Y - alive[0].Y;
                output.WriteLine(
                    $"{begun} s, {framesPerSecond} frames a second: {moved * 100f:0} cm, chest {risen * 100f:0} cm up"
                );
                Assert.InRange(moved, 0f, 0.44f); // his arms fly out
                Assert.InRange(risen, -0.3f, 0.05f);
                field.Run.StepFor(0.4f, 1f / framesPerSecond);
                // By now 0.6 s have passed since the shot, and a ragdoll must have taken over from
                // the clip.
                Assert.True(zombie.myRagdoll != null, "he does not fall");
                zombie.Despawn(true);
                field.Run.StepFor(0.1f);
            }
        }
    }

    /// <summary>
    /// Spawned far off and then placed 4 m in front of the player. His health is filled up each
    /// time, so that the blows of many rounds don't kill him.
    /// </summary>
    private ZombieBase Send(ZombieModel model, int id)
    {
        ZombieBase zombie = field
            .Game.zombilePool.SpawnZombieType(model, id, new Vector3(1000f), needInit: true, biasHealth: 1f)!
            .Get<ZombieBase>()!;
        zombie.SetOriginalSpeed(zombie.zombieConfig.moveSpeed);
        zombie.SetAction("0");
        zombie.StartAction(AppearanceType.Normal, new Vector3(0f, 0f, 4f), 180f);
        marksman.Player.curHP = 100_000;
        return zombie;
    }

    /// <summary>
    /// A singer's own State goes first; the others are asked through their state manager. Before
    /// there is one the result is null, which equals no state, so waiting on it is possible from
    /// the start.
    /// </summary>
    private static ZombieState? StateOf(ZombieBase zombie) =>
        (zombie as ZombieSinger)?.State ?? zombie.stateManager?.currentState;

    /// <summary>The chest first, then the hands, or a hound's paws.</summary>
    private static Vector3[] Pose(ZombieBase zombie)
    {
        Armature body = zombie.Object.Get<Armature>()!;
        string[] bones = ["Bip001 Spine2", "Bip001 L Hand", "Bip001 R Hand"];
        return [.. bones.Select(bone => body[bone].Position)];
    }
}
