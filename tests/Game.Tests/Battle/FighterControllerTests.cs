/*
 * Builds a fighter with a rifle outside any battle and drives his animator by its parameters, as a
 * duel would. Go sets the state and lets time pass; the tests then measure bones and muzzle, or
 * read what the Witness on the same figure has counted. In these tests state 3 hides, 4 aims and
 * fires, 5 runs and 8 throws.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Fighters;
using SableFen.Art.Weapons;
using SableFen.Engine;

namespace SableFen.Game.Tests.Battle;

/// <summary>The rules of a duel count on what the fighters' clips do: when shots leave, how low one hides, how high one aims.</summary>
public sealed class FighterControllerTests : IDisposable
{
    private readonly Run run = new();
    private readonly FighterModel fighter;
    private readonly Witness witness;

    public FighterControllerTests()
    {
        var figure = new SceneObject("Fighter");
        fighter = FighterModel.Build(figure);
        witness = figure.Add<Witness>();
        // The gun hangs in the slot of its own name below the guns, at zero offset, so the slot
        // alone decides where it is held.
        SceneObject gun = Templates.Create("Prefab/Guns/AK47_PVP", fighter.Guns.Child("Riffle/AK47"))!;
        gun.SetLocalPose(Vector3.Zero, Quaternion.Identity);
        fighter.Animator.SetInteger("sit_type", 2);
        fighter.Animator.SetInteger("gun_type", 1);
        fighter.Animator.SetInteger("run_type", 1);
    }

    public void Dispose() => run.Dispose();

    [Theory]
    [InlineData(2f, 1)]
    [InlineData(9f, 1)]
    [InlineData(1.1f, 3)]
    public void A_shot_leaves_at_each_beat_of_the_gun(float shotsPerSecond, int gunType)
    {
        fighter.Animator.SetInteger("gun_type", gunType);
        fighter.Animator.SetFloat("fireRate", shotsPerSecond);
        Go(3, 0.5f);
        Go(4, 4.3f);
        // The bounds count four of the 4.3 seconds, leaving the rest for rising. Two shots a
        // second allow 7 to 9.5, nine allow 35 to 37.5, and 1.1 allow 3.4 to 5.9, that is 4 or 5.
        Assert.InRange(witness.Shots, shotsPerSecond * 4f - 1f, shotsPerSecond * 4f + 1.5f);
        // A second to get back down, in which a last shot may still leave. After that the count
        // must stand still.
        Go(3, 1f);
        int shots = witness.Shots;
        run.StepFor(1f);
        Assert.Equal(shots, witness.Shots);
    }

    [Fact]
    public void He_hides_below_the_cover_and_aims_over_it()
    {
        Go(3, 3f);
        Assert.InRange(Height(Bip.Spine2), 0.6f, 0.75f);
        Assert.InRange(Height(Bip.Head), 0.8f, 1.05f);
        Go(4, 1f);
        Assert.InRange(Height(Bip.Spine2), 1.15f, 1.3f);
        // The level muzzle is kept as the measure for both directions. AimUp is set back to 0
        // before AimDown gets its weight, or the two would mix.
        Vector3 level = Muzzle();
        Assert.InRange(level.Y, 1.35f, 1.6f);
        fighter.Animator.SetLayerWeight(FighterController.AimUp, 1f);
        run.StepFor(0.1f);
        Assert.InRange(Muzzle().Y - level.Y, 0.1f, 0.6f);
        fighter.Animator.SetLayerWeight(FighterController.AimUp, 0f);
        fighter.Animator.SetLayerWeight(FighterController.AimDown, 1f);
        run.StepFor(0.1f);
        Assert.InRange(level.Y - Muzzle().Y, 0.1f, 0.6f);
    }

    [Fact]
    public void A_run_begins_with_its_pose_and_a_throw_is_finished()
    {
        List<string> entered = [];
        fighter.Animator.StateEntered += (layer, state) =>
        {
            if (layer == 0)
            {
                entered.Add(state);
            }
        };
        Go(3, 0.5f);
        Go(5, 1.5f);
        // Only the last three states of the base layer count, since hiding has entered some
        // before.
        Assert.Equal(["Run_Start", "Run_Pose", "Run_R_1"], entered[^3..]);
        Go(8, 0.5f);
        Assert.Equal(0, witness.Throws);
        // The grenade leaves between 0.5 and 0.65 seconds after the throw begins.
        run.StepFor(0.15f);
        Assert.Equal(1, witness.Throws);
        // Told to hide at 0.65 seconds, he is still throwing at 0.75 and hides by 1.35: the new
        // state waits for the clip to finish.
        Go(3, 0.1f);
        Assert.True(fighter.Animator.IsIn("Grenade"));
        run.StepFor(0.6f);
        Assert.True(fighter.Animator.IsIn("Hide"));
    }

    /// <summary>Each gun has its own forend, and the left hand is at it.</summary>
    [Fact]
    public void The_left_hand_holds_the_gun_that_is_carried()
    {
        Go(4, 1f);
        Vector3 shortGun = LeftHand();
        // The old gun goes before the new one comes, so that only one carried gun is left to be
        // found.
        fighter.Guns.GetBelow<CarriedGun>()!.Object.Destroy();
        Templates
            .Create("Prefab/Guns/P90_PVP", fighter.Guns.Child("Riffle/P90"))!
            .SetLocalPose(Vector3.Zero, Quaternion.Identity);
        run.StepFor(0.1f);
        // The hand must move, but by no more than the difference between two forends: 5 to 30
        // centimetres.
        Assert.InRange(Vector3.Distance(shortGun, LeftHand()), 0.05f, 0.3f);
    }

    private void Go(int state, float seconds)
    {
        fighter.Animator.SetInteger("state", state);
        run.StepFor(seconds);
    }

    private float Height(string bone) => fighter.Armature.ObjectOn(bone).Position.Y;

    private Vector3 Muzzle() => fighter.Guns.GetBelow<CarriedGun>()!.Object.Child(GunModel.MuzzleName)!.Position;

    private Vector3 LeftHand() => fighter.Armature.ObjectOn(Bip.Hand(Art.Characters.Side.Left)).Position;

    /// <summary>
    /// Counts the shots and throws that reach the figure while its clips play. It has to sit on the
    /// figure itself, and its methods have no caller here.
    /// </summary>
    private sealed class Witness : Component
    {
        public int Shots { get; private set; }

        public int Throws { get; private set; }

        public void OnBulletOut() => Shots++;

        public void OnGrenadeOut() => Throws++;
    }
}
