/*
 * Tests that the speed and gait of a zombie stay right when slow motion, freezing, a lost leg and
 * a lost shield overlap, and that feet and hands don't slide or float. Most tests take a walker
 * that is already moving from the Marksman, apply the changes in a certain order and read his
 * state manager, animation speed or move speed. LoseLeg turns a walker into a crawler, which takes
 * some frames, so tests step the arena before they rely on it.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using SableFen.Game.Fx;
using SableFen.Game.Tutorial;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Kinds;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Game.Tests.Zombies;

/// <summary>Slow motion, ice, a lost leg and a lost shield, in whatever order they come.</summary>
public sealed class PaceTests : IDisposable
{
    private const int ShieldCarrier = 1172;
    private const float Rage = 0.02f;

    private readonly ZombieArena field = new();
    private readonly Marksman marksman;

    public PaceTests() => marksman = new Marksman(field);

    public void Dispose() => field.Dispose();

    [Fact]
    public void A_crawler_is_a_crawler_again_after_slow_motion_and_ice()
    {
        ZombieWalk zombie = marksman.Walker();
        LoseLeg(zombie);
        Assert.True(field.Run.StepUntil(() => zombie.stateManager is ZombieCrawlStateManager, 4f));
        // The order matters: slow motion ends while he is still frozen, and that must not thaw
        // him, so the animation stays at 0.01. Only unfreezing gives him a speed again, and it
        // must be the crawler's, 0.3 of his original speed, not that of a walker.
        zombie.SetSlowMotion(Rage);
        zombie.FreezeZombie();
        zombie.ResumeSlowMotion();
        Assert.Equal(0.01f, zombie.animManager!.curAnimSpeed);
        zombie.UnfreezeZombie();
        Assert.Equal(0.3f * zombie.originalSpeed, zombie.moveSpeed, 3);
    }

    [Theory]
    [InlineData(4f, 0f, 0f)]
    [InlineData(90f, 0f, 45f)]
    [InlineData(-90f, 1f, 315f)]
    public void A_turn_towards_a_direction_is_level_and_leaves_small_angles(float degrees, float up, float heading)
    {
        ZombieWalk zombie = marksman.Walker();
        zombie.Object.Rotation = Quaternion.Identity;
        (float sine, float cosine) = MathF.SinCos(degrees * MathF.PI / 180f);
        // The speed times one fixed step is 0.5, so one call covers half the angle: 90 degrees
        // gives a heading of 45. An angle of 4 is below the limit of 5 and is left alone.
        zombie.RotateTowards(new Vector3(sine, up, cosine), 0.5f / Clock.FixedDelta, 5f);
        Vector3 angles = Angles.From(zombie.Object.Rotation);
        Assert.Equal((0f, 0f), (MathF.Round(angles.X, 2), MathF.Round(angles.Z, 2)));
        // Adding 360 before the remainder brings -45 to the 315 expected. A direction that also
        // points upwards has a wider tolerance, 15 degrees instead of 0.5, but he must stay level
        // all the same.
        Assert.Equal(heading, (angles.Y + 360f) % 360f, up > 0f ? 15f : 0.5f);
    }

    [Fact]
    public void A_shield_shot_off_in_slow_motion_leaves_him_slow()
    {
        ZombieWalk zombie = marksman.Walker(ShieldCarrier, ZombieModel.Policeman);
        zombie.SetSlowMotion(Rage);
        // Losing the shield gives him the state manager of a plain walker. That change must not
        // put the animation back to full speed while slow motion lasts.
        Marksman.Hit(zombie, ZombiePart.Shield, 100000);
        Assert.IsType<ZombieWalkStateManager>(zombie.stateManager);
        Assert.Equal(Rage, zombie.animManager!.curAnimSpeed);
    }

    [Fact]
    public void Who_loses_a_leg_and_then_his_shield_crawls()
    {
        ZombieWalk zombie = marksman.Walker(ShieldCarrier, ZombieModel.Policeman);
        LoseLeg(zombie);
        // The shield goes only 0.1 seconds after the leg. Its loss would make him a walker, but
        // the lost leg must win.
        field.Run.StepFor(0.1f);
        Marksman.Hit(zombie, ZombiePart.Shield, 100000);
        field.Run.StepFor(4f);
        Assert.IsType<ZombieCrawlStateManager>(zombie.stateManager);
    }

    [Fact]
    public void Slowed_before_it_is_set_up_it_appears_slowly()
    {
        // Sent directly, because Walker would wait until he moves. Slow motion comes before he
        // runs, and his setup must keep it: with an original speed of 1.5 he would move at 0.03.
        ZombieWalk zombie = field.Send(new(0f, 0f, 12f), AppearanceType.ClimbUp);
        zombie.SetSlowMotion(Rage);
        Assert.True(field.Run.StepUntil(() => zombie.IsRunning, 1f));
        Assert.Equal((Rage, Rage * zombie.originalSpeed), (zombie.animManager!.curAnimSpeed, zombie.moveSpeed));
    }

    [Fact]
    public void Nobody_changes_his_state_while_the_tutorial_slows_the_battle()
    {
        ZombieWalk zombie = marksman.Walker();
        VTutorialManager.isSlowMotion = true;
        Assert.False(zombie.IsSafeToChangeState());
    }

    /// <summary>The same clips move short legs and long ones, and whole figures of several sizes.</summary>
    [Theory]
    [InlineData(1f, 1f)]
    [InlineData(0.91f, 1f)]
    [InlineData(1.06f, 1f)]
    [InlineData(1f, 1.22f)]
    public void A_standing_foot_stays_where_it_is(float height, float scale)
    {
        ZombieWalk zombie = marksman.Walker(distance: 18f);
        Armature armature = zombie.Object.Get<Armature>()!;
        armature.Stature = HumanSkeleton.Grown(height);
        zombie.Object.LocalScale = new Vector3(scale);
        zombie.animManager!.SetAnimationSpeed(1f);
        field.Run.StepFor(1f);
        Bone[] feet = [armature[Bip.Toe(Side.Left)], armature[Bip.Toe(Side.Right)]];
        float slid = 0f,
            walked = 0f;
        Vector3 start = zombie.Object.Position;
        while (walked < 4f)
        {
            Vector3[] before = [feet[0].Position, feet[1].Position];
            field.Run.Step();
            // The lower toe belongs to the foot he stands on. Its movement along his forward
            // direction is summed with its sign, and over 4 metres of walking the sum may be 3
            // percent at most, about 12 cm.
            int standing = feet[0].Position.Y < feet[1].Position.Y ? 0 : 1;
            slid += Vector3.Dot(feet[standing].Position - before[standing], zombie.Object.Forward);
            walked = Vector3.Distance(start, zombie.Object.Position);
        }

        Assert.InRange(slid / walked, -0.03f, 0.03f);
    }

    /// <summary>Also of those who limped or lurched before.</summary>
    [Theory]
    [InlineData(ZombieModel.Homeless, 1010)]
    [InlineData(ZombieModel.Machinist, 1140)]
    [InlineData(ZombieModel.Policeman, 1170)]
    public void A_crawler_s_hands_hold_on_to_the_ground(ZombieModel model, int id)
    {
        ZombieWalk zombie = marksman.Walker(id, model);
        LoseLeg(zombie);
        field.Run.StepFor(5f);
        Assert.IsType<ZombieCrawlStateManager>(zombie.stateManager);
        Armature armature = zombie.Object.Get<Armature>()!;
        Bone[] hands = [armature[Bip.Hand(Side.Left)], armature[Bip.Hand(Side.Right)]];
        for (int i = 0; i < 120; i++)
        {
            field.Run.Step();
            // Checked in each of 120 frames: the lower hand must be 2 to 8 cm up, so at every
            // moment at least one hand is on the ground and neither is below it.
            Assert.InRange(hands.Min(hand => hand.Position.Y), 0.02f, 0.08f);
        }
    }

    /// <summary>
    /// Deals just the health the left leg has left, which is enough to lose it and takes no more
    /// from him than needed, as he must live on to crawl.
    /// </summary>
    private static void LoseLeg(ZombieBase zombie) => Marksman.Hit(zombie, ZombiePart.LeftLegBelow, zombie.curLLegHP);
}
