/*
 * Writes the giant's ten clips as poses at given seconds, on the rig that ButcherBody also builds
 * its mesh on. Begin starts each motion from the Straddle stance, the method then sets its keys,
 * and Mouth, Step, Thud and Calls lay jaw, footwork, impacts and named events over the same
 * timeline. Those times are plain numbers, so a key that is moved must take its events with it.
 * Squat and Soar are whole poses shared between clips, which lets take-off, flight and landing
 * meet in the same shape. Clips that free the feet call LoseFooting before the first FreeFoot.
 */
using SableFen.Art.Motion.Authoring;
using SableFen.Engine;
using static SableFen.Art.Characters.Side;
using static SableFen.Art.Motion.Authoring.KeyEasing;

namespace SableFen.Art.Creatures;

/// <summary>Light on his feet, as fat men can be. The game carries him through the air; the clips only fold him up.</summary>
public static class ButcherClips
{
    /// <summary>
    /// Hands over the methods, not finished motions, in a fixed order. The names of the clips are
    /// the strings given to Begin, which differ from the method names: Rage is "AppearAngry" and
    /// Lob is "AttackGun".
    /// </summary>
    public static readonly GiantClips All = new("butcher-clips", ButcherBody.Rig, Idle, Drop, Rage, TakeOff, Fly, Land, Lob, Chop, Stagger, Fall);

    [ClipFolder("Zombies/Animation/Butcher/")]
    public static Clip? Find(string name) => All.Find(name);

    /// <summary>
    /// The pose he rests in and returns to. Knees are pushed out to the sides and the hips sit at
    /// -0.13; the clips give hip heights on the same scale, so Idle's -0.17 is a dip of only 0.04.
    /// </summary>
    private static Keyframe Straddle(this Keyframe key) =>
        key.Hips(0f, -0.13f, -0.02f)
            .HipsRotation(4, 0, 0)
            .Chest(8, 4, 0)
            .Head(2, 0, 10)
            .Gaze(0.9f)
            .Knee(Left, 0.6f, 0, 1)
            .Knee(Right, 0.6f, 0, 1)
            .Shoulder(Left, 0, 4)
            .Shoulder(Right, 4, 0)
            .Hand(Left, 0.34f, -0.42f, 0.22f)
            .Hand(Right, 0.36f, -0.30f, 0.24f)
            .Elbows(0.8f, -0.2f, -0.8f)
            .Wrist(Right, 0, 0, 0);

    /// <summary>
    /// Takes the hips to -0.40, which is 0.27 below the stance, with the trunk bent forward over
    /// them. It serves both before a leap and after a landing.
    /// </summary>
    private static Keyframe Squat(this Keyframe key) => key.Hips(0f, -0.40f, -0.06f).HipsRotation(14, 0, 0).Chest(20, 0, 0).Hands(0.44f, -0.30f, 0.05f);

    /// <summary>
    /// Ends TakeOff, opens and closes Fly, and opens Land. Change it here and the joins hold;
    /// change it in one of those clips and he will jump between poses.
    /// </summary>
    private static Keyframe Soar(this Keyframe key) =>
        key.Hips(0f, 0f, 0f).HipsRotation(-4, 0, 0).Chest(-8, 0, 0).Hand(Left, 0.52f, 0.16f, 0.14f).Hand(Right, 0.34f, 0.40f, 0.14f);

    /// <summary>
    /// Gives every clip the same stance, so that one which ends at rest can pass into another.
    /// Looping has to be asked for, and only Idle does.
    /// </summary>
    private static GiantMotion Begin(string name, float seconds, bool loops = false) =>
        new(ButcherBody.Rig, new GiantStance(0.29f, 0.06f, 32, Straddle), name, seconds, loops);

    private static GiantMotion Idle()
    {
        // Hips go right, centre, left and back in four steps of 0.4 s. No key is written for the
        // end; the loop flag has to close it. The jaw opens at 0.4 and 1.2, when the hips are
        // lowest, so he puffs twice a cycle.
        GiantMotion motion = Begin("Idle", 1.6f, loops: true);
        motion.At(0.4f).Hips(right: 0.05f, up: -0.17f).Chest(tilt: -5).Head(tilt: 16);
        motion.At(0.8f).Hips(right: 0f, up: -0.12f).Hand(Right, up: -0.22f);
        motion.At(1.2f).Hips(right: -0.05f, up: -0.17f).Chest(tilt: 5).Head(tilt: -8);
        return motion.Mouth((0f, 4f), (0.4f, 14f), (0.8f, 3f), (1.2f, 14f));
    }

    /// <summary>Off a hook overhead. He lands after one second.</summary>
    private static GiantMotion Drop()
    {
        // Feet start at 3.4 and 3.5 and the hips at 3.3, and all of them arrive at one second. The
        // first thud is set to that same second.
        const float Height = 3.4f;
        GiantMotion motion = Begin("AppearJump", 1.7f);
        motion.Body.LoseFooting();
        // Soar sets the hips to zero, so the height has to be given after it.
        motion.At(0f).Soar().Hips(up: Height - 0.1f).FreeFoot(Left, up: Height).FreeFoot(Right, up: Height + 0.1f);
        motion.At(1f, In).Soar().Hips(up: -0.12f).FreeFoot(Left, up: 0f).FreeFoot(Right, up: 0f);
        motion.At(1.14f, Out).Squat();
        motion.Home(1.68f);
        return motion.Mouth((0f, 30f), (1.1f, 4f)).Thud(1f, 3.5f);
    }

    /// <summary>He squeals, and whets the cleaver twice on his own arm.</summary>
    private static GiantMotion Rage()
    {
        GiantMotion motion = Begin("AppearAngry", 2.5f);
        motion.At(0.4f, InOut).Hips(up: -0.05f).Chest(-18, 0, 0).Head(-26, 0, 0).Hands(0.56f, 0.1f, 0.1f);
        motion.At(0.75f).Head(yaw: 16, tilt: 12);
        motion.At(1.05f).Head(yaw: -16, tilt: -12);
        // Brings the left forearm across in front of him as the strop, with the right hand just
        // above it. The jaw is nearly shut again by then, at 1.5.
        motion.At(1.42f, InOut).Hips(up: -0.14f).Chest(lean: 8).Head(4, 0, 14).Hand(Left, -0.06f, -0.1f, 0.52f).Hand(Right, -0.04f, 0.08f, 0.46f);
        // The first stroke, down and outwards in 0.2 s. The key at 1.76 brings the hand back to
        // where it began, and the second stroke goes further in 0.16 s.
        motion.At(1.62f, In).Hand(Right, 0.22f, -0.2f, 0.46f);
        motion.At(1.76f).Hand(Right, -0.04f, 0.08f, 0.46f);
        motion.At(1.92f, In).Hand(Right, 0.3f, -0.24f, 0.42f);
        motion.Home(2.45f);
        return motion.Mouth((0f, 4f), (0.35f, 34f), (1.1f, 30f), (1.5f, 6f));
    }

    private static GiantMotion TakeOff()
    {
        // Ends in Soar on its very last moment and has no Home, because Fly takes over from that
        // pose.
        GiantMotion motion = Begin("JumpBegin", 0.6f);
        motion.At(0.4f, InOut).Squat();
        motion.At(0.6f, In).Soar();
        return motion;
    }

    private static GiantMotion Fly()
    {
        GiantMotion motion = Begin("JumpIdle", 1.15f);
        motion.Body.LoseFooting();
        // Feet start and end at zero here, in the same pose both times. In between they are drawn
        // up to 0.46 and 0.38 beneath him; the clip adds no height of its own.
        motion.At(0f).Soar().FreeFoot(Left, 0f, 0f, 0f).FreeFoot(Right, 0f, 0f, 0f);
        motion.At(0.45f).Chest(lean: 16).Hand(Right, 0.16f, 0.54f, 0f).FreeFoot(Left, 0.12f, 0.46f, 0.1f).FreeFoot(Right, 0.12f, 0.38f, -0.05f);
        motion.At(0.85f).FreeFoot(Left, 0.1f, 0.36f, 0.15f).FreeFoot(Right, 0.1f, 0.36f, 0.1f);
        motion.At(1.15f).Soar().FreeFoot(Left, 0f, 0f, 0f).FreeFoot(Right, 0f, 0f, 0f);
        return motion.Mouth((0f, 10f), (0.5f, 30f));
    }

    private static GiantMotion Land()
    {
        // Contact is at the start of the clip, hence a thud at 0.02. He is in the full squat by
        // 0.14, stays almost as low at 0.35, then rises.
        GiantMotion motion = Begin("JumpLand", 0.9f);
        motion.At(0f).Soar();
        motion.At(0.14f, Out).Squat();
        motion.At(0.35f).Hips(up: -0.37f);
        motion.Home(0.88f);
        return motion.Mouth((0f, 24f), (0.3f, 4f)).Thud(0.02f, 2f);
    }

    /// <summary>He shakes a gland down into his hand, and bowls it.</summary>
    private static GiantMotion Lob()
    {
        GiantMotion motion = Begin("AttackGun", 2.2f);
        // The arm is held out in front as the gland comes down, and PreparePoison is called at the
        // same 0.35.
        motion.At(0.35f, InOut).Chest(14, -14, -8).Head(10, -26, 0).Hand(Left, 0.2f, -0.16f, 0.46f);
        // The wind-up: left hand behind him at z -0.28, trunk turned after it, and the right hand
        // forward as a counterweight.
        motion
            .At(0.95f, InOut)
            .Hips(-0.06f, -0.16f, -0.1f)
            .HipsRotation(-4, -18, 0)
            .Chest(-10, -26, 6)
            .Head(0, 0, 6)
            .Hand(Left, 0.36f, 0.36f, -0.28f)
            .Elbow(Left, 1f, -0.4f, 0f)
            .Hand(Right, 0.2f, -0.1f, 0.46f);
        // The throw. In a quarter of a second the left hand travels from z -0.28 to 0.5, and
        // AttackDone follows at 1.21, when the arm is furthest forward and high.
        motion.At(1.2f, In).Hips(0.02f, -0.18f, 0.1f).HipsRotation(8, 10, 0).Chest(14, 18, 4).Hand(Left, 0.14f, 0.36f, 0.5f).Hand(Right, 0.42f, -0.3f, 0f);
        motion.At(1.45f, Out).Chest(26, 26, 0).Hand(Left, 0f, -0.2f, 0.58f);
        motion.Home(2.15f);
        return motion.Mouth((0f, 4f), (0.9f, 10f), (1.2f, 32f), (1.9f, 4f)).Calls("PreparePoison", 0.35f).Calls("AttackDone", 1.21f);
    }

    /// <summary>He pushes his face at you while the cleaver hangs behind it: that is when the head is open.</summary>
    private static GiantMotion Chop()
    {
        GiantMotion motion = Begin("AttackKnife", 2.9f);
        // The blade is up by 0.6 and stays up until 1.45. That long wait is the warning and the
        // opening, so shortening it makes the attack harder to answer.
        motion
            .At(0.6f, InOut)
            .Hips(0f, -0.22f, 0.1f)
            .Chest(20, 16, -8)
            .Head(-4, 0, -14)
            .Shoulder(Right, 28, -6)
            .Hand(Right, 0.26f, 0.52f, 0f)
            .Elbow(Right, 1f, 0f, 0.4f)
            .Hand(Left, 0.16f, -0.1f, 0.58f);
        motion.At(1.45f, InOut).Chest(12, 24, -10).Head(tilt: 16).Hand(Right, 0.2f, 0.56f, -0.12f);
        // A key half way through the blow, which carries the hand out in front at z 0.48. Without
        // it the hand would take a straighter path from behind the head to the ground, close past
        // the face.
        motion.At(1.58f, In).Hand(Right, 0.08f, 0.34f, 0.48f).Elbow(Right, 0.6f, -1f, 0f);
        // The blow lands: hips 0.36 forward over the left foot, which steps out 0.46 between 1.38
        // and 1.64. Thud at 1.65 and AttackDone at 1.67 belong to this key.
        motion
            .At(1.68f, In)
            .Hips(0f, -0.3f, 0.36f)
            .HipsRotation(12, -12, 0)
            .Chest(26, -20, 6)
            .Shoulder(Right, 0, 24)
            .Hand(Right, -0.1f, -0.2f, 0.58f)
            .Hand(Left, 0.46f, -0.3f, 0f);
        motion.At(1.84f, Out).Hand(Right, -0.2f, -0.2f, 0.48f).Chest(yaw: -28);
        // The blade is wrenched free and swept out to the right. It calls no event; the clip's one
        // AttackDone is spent on the blow before.
        motion.At(2.08f, In).Chest(18, 22, 0).Hand(Right, 0.5f, 0.05f, 0.34f);
        motion.Home(2.85f);
        // The second step gives no distance and brings the foot back under him, done by 2.7 so
        // that Home at 2.85 finds it in place.
        return motion
            .Step(Left, 1.38f, 1.64f, 0.46f, 0.14f)
            .Step(Left, 2.3f, 2.7f)
            .Mouth((0f, 4f), (0.6f, 18f), (1.6f, 34f), (2.5f, 4f))
            .Calls("AttackDone", 1.67f)
            .Thud(1.65f, 1.4f);
    }

    private static GiantMotion Stagger()
    {
        GiantMotion motion = Begin("Behit", 1.9f);
        // The shock takes 0.14 s, with head and hips thrown back and the jaw at its widest.
        motion.At(0.14f, Out).Hips(forward: -0.16f).HipsRotation(lean: -12).Chest(-18, 16, 0).Head(nod: -30).Gaze(0.2f).Hands(0.5f, 0.05f, 0.26f);
        motion
            .At(0.7f, InOut)
            .Hips(0.05f, -0.3f, -0.14f)
            .HipsRotation(lean: 10)
            .Chest(24, -10, 8)
            .Head(18, 20, 0)
            .Hand(Left, -0.08f, -0.3f, 0.44f)
            .Hand(Right, 0.42f, -0.4f, 0.1f);
        motion.At(1f).Head(yaw: -22, tilt: -12);
        motion.At(1.25f).Head(yaw: 18, tilt: 12);
        motion.Home(1.85f);
        // The right foot goes back 0.3 to catch him and the thud marks its landing at 0.36. It
        // returns by 1.7, before Home.
        return motion.Step(Right, 0.08f, 0.36f, -0.3f).Step(Right, 1.35f, 1.7f).Mouth((0f, 8f), (0.14f, 36f), (1.6f, 4f)).Thud(0.36f, 1.4f);
    }

    /// <summary>He sits down, and goes over on his back.</summary>
    private static GiantMotion Fall()
    {
        // Has no Home: he stays where the last key leaves him, on his back.
        GiantMotion motion = Begin("Dead", 2f);
        motion.Body.LoseFooting();
        motion.At(0.18f, Out).Hips(up: -0.03f).Chest(-22, -14, 0).Head(nod: -36).Gaze(0f).Hands(0.5f, 0.24f, 0.16f);
        motion.At(0.85f, In).Hips(0f, -0.66f, -0.4f).HipsRotation(-26, 0, 6).Chest(lean: 14).Head(nod: 20).Hands(0.44f, -0.2f, 0.3f);
        // Rolls the hips from -26 to -80 while they stay at almost the same height, so he tips
        // over where he sat and the feet swing up. They drop by 1.8. The thuds at 0.85 and 1.35
        // mark the seat and then the back.
        motion
            .At(1.35f, In)
            .Hips(0f, -0.64f, -0.5f)
            .HipsRotation(-80, 0, 0)
            .Chest(0, 0, 0)
            .Head(-6, 30, 0)
            .Hands(0.6f, 0.14f, -0.06f)
            .FreeFoot(Left, up: 0.4f)
            .FreeFoot(Right, up: 0.26f);
        motion.At(1.8f, In).FreeFoot(Left, up: 0f).FreeFoot(Right, up: 0f);
        return motion.Mouth((0f, 8f), (0.18f, 38f), (1.4f, 24f)).Thud(0.85f, 2f).Thud(1.35f, 3f);
    }
}
