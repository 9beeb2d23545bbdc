/*
 * Keys the stevedore's clips and gathers them in All. Every motion starts in Begin, on one stance
 * whose pose is Roll; Overhead and Kneeling are poses that several clips share. A clip sets keys
 * at times in seconds, then adds steps, mouth, thuds and named callbacks that must agree with
 * those times. Bound, Cast and Hook each hold what a pair of clips has in common. Done adds the
 * closing callback, and only Idle and Kneel go without it.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Motion.Authoring;
using static SableFen.Art.Characters.Side;
using static SableFen.Art.Motion.Authoring.KeyEasing;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>Slow as a crane. Every clip after which he chooses his next action ends by calling for it.</summary>
public static class StevedoreClips
{
    /// <summary>Seconds into an anchor throw: off his back, out of his hand, at the player, and back in his hand.</summary>
    public const float AnchorTaken = 0.5f,
        AnchorThrown = 1.5f,
        AnchorArrives = 3.3f,
        AnchorHauled = 4f;

    public static readonly GiantClips All = new(
        "stevedore-clips",
        StevedoreBody.Rig,
        Idle,
        Arrive,
        PickUp,
        Leap,
        LeapLaden,
        Hurl,
        Howl,
        AnchorOverarm,
        AnchorSidearm,
        LeftHook,
        RightHook,
        Slam,
        Kneel,
        Rise,
        Fall
    );

    private static Keyframe Roll(this Keyframe key) =>
        key.Hips(0f, -0.05f, 0f)
            .HipsRotation(2, 0, 0)
            .Chest(8, 0, 0)
            .Head(8, 0, 0)
            .Gaze(0.9f)
            .Knee(Left, 0.4f, 0, 1)
            .Knee(Right, 0.4f, 0, 1)
            .Shoulder(Left, 0, 6)
            .Shoulder(Right, 0, 6)
            .Hands(0.2f, -0.6f, 0.2f)
            .Elbows(1f, 0f, -0.7f);

    /// <summary>
    /// The carrying pose. PickUp and LeapLaden end in it with the hips at -0.08, and Hurl begins
    /// the same way, so that they join without a jump; change the three together.
    /// </summary>
    private static Keyframe Overhead(this Keyframe key) =>
        key.Chest(-2, 0, 0).Shoulder(Left, 16, 0).Shoulder(Right, 16, 0).Hands(0.16f, 0.58f, 0.06f).Elbows(1f, 0f, 0.1f);

    /// <summary>
    /// Kneel's last pose and Rise's first. It leaves the feet out: Kneel moves the right one by a
    /// step, and Rise has to place it again.
    /// </summary>
    private static Keyframe Kneeling(this Keyframe key) =>
        key.Hips(0f, -0.34f, -0.04f)
            .HipsRotation(12, 0, 0)
            .Chest(26, 8, 8)
            .Head(22, 0, 0)
            .Gaze(0.3f)
            .Hand(Right, 0.16f, -0.56f, 0.42f)
            .Hand(Left, -0.2f, -0.2f, 0.36f);

    private static GiantMotion Begin(string name, float seconds, bool loops = false) =>
        new(StevedoreBody.Rig, new GiantStance(0.21f, 0.05f, 24, Roll), name, seconds, loops);

    /// <summary>
    /// Takes the time from the clip's own length, so the call stays at the end when the seconds
    /// given to Begin change.
    /// </summary>
    private static GiantMotion Done(this GiantMotion motion) => motion.Calls("EndAnimCallback", motion.Body.Seconds);

    /// <summary>As on a deck.</summary>
    private static GiantMotion Idle()
    {
        // The keys lie 2 seconds apart both within the loop and across its seam, so the sway keeps
        // one rhythm. The chest leans 5 and 11, evenly about Roll's 8.
        GiantMotion motion = Begin("Idle", 4f, loops: true);
        motion.At(1f).Hips(right: 0.04f).Chest(lean: 5, tilt: -5);
        motion.At(3f).Hips(right: -0.04f).Chest(lean: 11, tilt: 5);
        return motion;
    }

    /// <summary>Up from the ground as from the water, head first.</summary>
    private static GiantMotion Arrive()
    {
        GiantMotion motion = Begin("Appear", 3f);
        // The feet are keyed by FreeFoot from here on. They reach the ground at 1.5 while the hips
        // are still at -0.22, so he ends by rising from a crouch.
        motion.Body.LoseFooting();
        motion.At(0f).Hips(up: -1.9f).FreeFoot(Left, up: -1.85f).FreeFoot(Right, up: -1.85f).Overhead();
        motion.At(0.7f, Out).Hips(up: -0.95f).FreeFoot(Left, up: -0.9f).FreeFoot(Right, up: -0.9f).Chest(lean: 20).Hands(0.34f, -0.2f, 0.4f);
        motion.At(1.5f, InOut).Hips(up: -0.22f).FreeFoot(Left, up: 0f).FreeFoot(Right, up: 0f).Chest(lean: 26).Hands(0.24f, -0.56f, 0.3f).Elbows(1f, 0f, -0.7f);
        motion.At(2.1f, InOut).Hips(up: -0.03f).Chest(lean: -14).Head(nod: -16).Hands(0.52f, -0.1f, 0.1f);
        motion.Home(2.95f);
        return motion.Mouth((0f, 20f), (1.4f, 8f), (2.1f, 34f), (2.9f, 4f)).Thud(0.05f, 4f).Thud(0.7f, 3.5f).Done();
    }

    private static GiantMotion PickUp()
    {
        GiantMotion motion = Begin("PickUp", 2.2f);
        // The callback and thud at 0.8 fall between the reach at 0.7 and the lift at 1.5, while he
        // is bent low.
        motion.At(0.7f, InOut).Hips(0f, -0.38f, -0.1f).HipsRotation(lean: 30).Chest(lean: 40).Hands(0.16f, -0.14f, 0.7f);
        motion.At(0.9f).Hips(up: -0.4f);
        motion.At(1.5f, InOut).Hips(0f, -0.2f, -0.04f).HipsRotation(lean: 2).Chest(lean: -6).Hands(0.16f, 0.02f, 0.58f).Elbows(1f, -0.6f, 0f);
        motion.At(2.05f, InOut).Hips(0f, -0.08f, 0f).Overhead();
        return motion.Mouth((0f, 4f), (1.3f, 26f), (2.1f, 8f)).Calls("OnPickContainerDone", 0.8f).Thud(0.8f, 3.5f).Done();
    }

    private static GiantMotion Leap()
    {
        // Hips, feet, thud and closing call come from Bound, which leaves him crouched at -0.32;
        // Home brings him up before the clip ends.
        GiantMotion motion = Bound("Jump");
        motion.At(0.2f).Chest(lean: 26).Hands(0.26f, -0.5f, -0.2f);
        motion.At(0.55f).Chest(lean: 0).Hands(0.54f, 0.26f, 0.2f);
        motion.At(1.14f).Chest(lean: 34).Hands(0.26f, -0.46f, 0.42f);
        motion.Home(1.68f);
        return motion;
    }

    private static GiantMotion LeapLaden()
    {
        GiantMotion motion = Bound("JumpLaden");
        // Keyed at 0 and 1 so that the arms hold still through the flight; the hands sag from 0.58
        // to 0.48 just after he lands.
        motion.At(0f).Overhead();
        motion.At(1f).Overhead();
        motion.At(1.18f).Chest(lean: 10).Hands(up: 0.48f);
        motion.At(1.68f).Hips(up: -0.08f).Overhead();
        return motion;
    }

    /// <summary>The game moves him in a straight line from 0.25 to 1 second; the arc is here.</summary>
    private static GiantMotion Bound(string name)
    {
        GiantMotion motion = Begin(name, 1.7f);
        motion.Body.LoseFooting();
        // Keeps the feet down until just before the game moves him; without this key they would
        // start to rise at once.
        motion.At(0.22f, InOut).Hips(up: -0.26f).FreeFoot(Left, up: 0f).FreeFoot(Right, up: 0f);
        // The feet rise further than the hips, which tucks the knees.
        motion.At(0.6f, Out).Hips(up: 0.6f).FreeFoot(Left, up: 0.92f).FreeFoot(Right, up: 0.78f);
        motion.At(1f, In).Hips(up: -0.08f).FreeFoot(Left, up: 0f).FreeFoot(Right, up: 0f);
        motion.At(1.16f, Out).Hips(up: -0.32f);
        return motion.Thud(1f, 3.5f).Done();
    }

    private static GiantMotion Hurl()
    {
        GiantMotion motion = Begin("Throw", 2.6f);
        motion.At(0f).Hips(up: -0.08f).Overhead();
        motion.At(1f, InOut).Hips(0f, -0.12f, -0.12f).HipsRotation(lean: -8).Chest(lean: -20).Hands(0.16f, 0.54f, -0.14f);
        motion.At(1.3f, In).Hips(0f, -0.12f, 0.1f).HipsRotation(lean: 8).Chest(lean: 14).Hands(0.16f, 0.58f, 0.36f);
        motion.At(1.65f, Out).Hips(up: -0.2f).Chest(lean: 38).Hands(0.14f, -0.1f, 0.66f);
        motion.Home(2.55f);
        // Keep this order when retiming: the left foot lands at 1.28, the thud sounds at 1.29, the
        // hands come forward at 1.3 and the container goes at 1.32. The second step takes the foot
        // back.
        return motion
            .Step(Left, 0.95f, 1.28f, 0.26f)
            .Step(Left, 1.95f, 2.4f)
            .Mouth((0f, 8f), (1.3f, 34f), (2.2f, 4f))
            .Calls("OnThrowContainer", 1.32f)
            .Thud(1.29f, 1.6f)
            .Done();
    }

    /// <summary>He beats his chest, and sounds like a ship.</summary>
    private static GiantMotion Howl()
    {
        GiantMotion motion = Begin("Howl", 2.6f);
        // Left, right, left, right, at 0.4, 0.66, 0.92 and 1.18. The negative sideways value takes
        // the striking hand inwards, while the other waits outside at 0.3.
        for (int beat = 0; beat < 4; beat++)
        {
            Side fist = beat % 2 == 0 ? Left : Right,
                other = beat % 2 == 0 ? Right : Left;
            motion.At(0.4f + beat * 0.26f, In).Chest(-8, 8 * fist.Sign(), 0).Head(nod: -14).Hand(fist, -0.12f, -0.14f, 0.34f).Hand(other, 0.3f, -0.1f, 0.44f);
        }

        motion.At(1.6f, InOut).Hips(up: -0.14f).Chest(20, 0, 0).Head(nod: -6).Hands(0.56f, -0.2f, -0.05f);
        motion.At(2f).Head(yaw: 12);
        motion.Home(2.55f);
        return motion.Mouth((0f, 4f), (0.3f, 30f), (1.9f, 36f), (2.5f, 4f)).Done();
    }

    /// <summary>
    /// The two casts differ only in where the right hand winds up and lets go, so one set of Anchor
    /// times serves both.
    /// </summary>
    private static GiantMotion AnchorOverarm() => Cast("Anchor1", new Vector3(0.2f, 0.6f, -0.26f), new Vector3(0.08f, 0.4f, 0.58f));

    private static GiantMotion AnchorSidearm() => Cast("Anchor2", new Vector3(0.6f, 0.05f, -0.34f), new Vector3(0.24f, 0.1f, 0.66f));

    /// <summary>Off his back, round, and away; he pays out the chain and hauls it in.</summary>
    private static GiantMotion Cast(string name, Vector3 windUp, Vector3 release)
    {
        // The Anchor constants place keys and callbacks together. The wind-up, steps and thud are
        // plain numbers and must be shifted by hand: the first step lands at 1.48, just before the
        // throw at 1.5, and the second at 4, with the haul.
        GiantMotion motion = Begin(name, 4.7f);
        motion.At(0.22f).Hand(Right, 0.36f, 0f, 0.4f);
        motion.At(AnchorTaken, InOut).Chest(4, 14, -6).Shoulder(Right, 22, -6).Hand(Right, -0.08f, 0.36f, -0.22f).Elbow(Right, 1f, 0.3f, 0.5f);
        motion
            .At(1.2f, InOut)
            .Hips(0.04f, -0.1f, -0.1f)
            .HipsRotation(-4, 18, 0)
            .Chest(-12, 28, -6)
            .Hand(Right, windUp.X, windUp.Y, windUp.Z)
            .Elbow(Right, 1f, -0.4f, -0.2f)
            .Hand(Left, 0.16f, 0f, 0.6f);
        motion
            .At(AnchorThrown, In)
            .Hips(0f, -0.14f, 0.1f)
            .HipsRotation(8, -10, 0)
            .Chest(16, -16, 0)
            .Shoulder(Right, 4, 20)
            .Hand(Right, release.X, release.Y, release.Z)
            .Hand(Left, 0.3f, -0.5f, 0f);
        motion.At(2f, Out).Chest(lean: 22).Hand(Right, 0.04f, 0.06f, 0.68f);
        motion.At(AnchorArrives).Hips(forward: 0.12f).Chest(20, -20, 0).Hand(Right, 0.04f, 0.04f, 0.7f);
        // The hand returns nearly to where it was at AnchorTaken, behind his shoulder.
        motion.At(AnchorHauled, InOut).Hips(0f, -0.1f, -0.1f).HipsRotation(-4, 12, 0).Chest(-8, 22, -6).Shoulder(Right, 22, -6).Hand(Right, 0f, 0.38f, -0.16f);
        motion.Home(4.65f);
        return motion
            .Step(Left, 1.15f, 1.48f, 0.24f)
            .Step(Left, 3.6f, 4f)
            .Mouth((0f, 4f), (1.5f, 32f), (2.4f, 8f))
            .Calls("OnThrowAnchor", AnchorThrown)
            .Calls("OnAnchorReachPlayer", AnchorArrives)
            .Thud(1.48f, 1.6f)
            .Done();
    }

    private static GiantMotion LeftHook() => Hook("Melee3", Left);

    private static GiantMotion RightHook() => Hook("Melee4", Right);

    /// <summary>The arm is held out to the side, low enough to be seen, for long enough to be shot at.</summary>
    private static GiantMotion Hook(string name, Side side)
    {
        // Mirrors the sideways shifts, yaws and tilts. Hand, Elbow and Shoulder are told the side
        // itself, so their numbers are the same for both arms.
        float s = side.Sign();
        GiantMotion motion = Begin(name, 2.8f);
        motion
            .At(0.6f, InOut)
            .Hips(0.04f * s, -0.26f, -0.04f)
            .HipsRotation(12, 8 * s, 0)
            .Chest(20, 14 * s, 6 * s)
            .Head(nod: 16)
            .Hand(side, 0.5f, -0.14f, 0.26f)
            .Elbow(side, 0.6f, 0f, -1f);
        motion.At(1.5f, InOut).Chest(yaw: 24 * s).Hand(side, 0.54f, -0.06f, 0.16f);
        motion
            .At(1.76f, In)
            .Hips(-0.03f * s, -0.3f, 0.26f)
            .HipsRotation(18, -10 * s, 0)
            .Chest(28, -22 * s, 0)
            .Shoulder(side, 0, 24)
            .Hand(side, -0.02f, 0.02f, 0.72f);
        motion.At(2f, Out).Chest(yaw: -34 * s).Hand(side, -0.24f, -0.1f, 0.56f);
        motion.Home(2.75f);
        // The foot is down at 1.74, the thud comes at 1.75, the fist arrives at 1.76 and the
        // callback follows at 1.77.
        return motion
            .Step(side, 1.45f, 1.74f, 0.36f)
            .Step(side, 2.2f, 2.6f)
            .Mouth((0f, 4f), (1.7f, 32f), (2.5f, 4f))
            .Calls("AttackDone", 1.77f)
            .Thud(1.75f, 1.8f)
            .Done();
    }

    /// <summary>Both fists from overhead, which leaves his belly open.</summary>
    private static GiantMotion Slam()
    {
        GiantMotion motion = Begin("Melee5", 3f);
        motion.At(0.3f).Hands(0.3f, -0.05f, 0.5f);
        // The later Hands replaces the one in Overhead; its negative sideways value brings the
        // fists together.
        motion.At(0.75f, InOut).Hips(up: -0.02f).Overhead().Hands(-0.2f, 0.62f, 0.04f).Head(nod: 22);
        motion.At(1.6f, InOut).Hips(forward: -0.04f).Chest(lean: -16).Hands(-0.22f, 0.6f, -0.12f);
        motion.At(1.9f, In).Hips(0f, -0.34f, 0.18f).HipsRotation(lean: 22).Chest(lean: 36).Head(nod: 6).Hands(-0.22f, 0.14f, 0.66f);
        motion.At(2.2f, Out).Hips(up: -0.36f).Hands(up: -0.04f);
        motion.Home(2.95f);
        return motion.Mouth((0f, 4f), (1.8f, 36f), (2.7f, 4f)).Calls("AttackDone", 1.9f).Thud(1.91f, 3f).Done();
    }

    /// <summary>Holds its last pose until he is told to get up.</summary>
    private static GiantMotion Kneel()
    {
        GiantMotion motion = Begin("Behit", 1.1f);
        motion.At(0.14f, Out).Hips(forward: -0.08f).Chest(-18, -14, 0).Head(nod: -26).Gaze(0.2f).Hands(0.48f, -0.1f, 0.3f);
        motion.At(0.7f, In).Kneeling();
        // The knee is down at 0.66, just before the pose and the thud at 0.7. Without Home or
        // Done, nothing lifts him or reports the end.
        return motion.Step(Right, 0.2f, 0.66f, -0.34f, 0.04f, pitch: 70).Mouth((0f, 8f), (0.14f, 36f), (1f, 16f)).Thud(0.7f, 2.4f);
    }

    private static GiantMotion Rise()
    {
        GiantMotion motion = Begin("Rise", 1.1f);
        // Starts with the right foot behind him, pitched 70 as in Kneel's step, so that the clips
        // join; the step below brings it back.
        motion.Body.Stand(Right, 0.21f, -0.285f, 24, pitch: 70);
        motion.At(0f).Kneeling();
        motion.Home(1.05f);
        return motion.Step(Right, 0.3f, 0.8f).Thud(0.8f).Done();
    }

    /// <summary>He lists to one side and the other, and goes down by the stern.</summary>
    private static GiantMotion Fall()
    {
        GiantMotion motion = Begin("Dead", 6f);
        motion.Body.LoseFooting();
        motion.At(0.25f, Out).Chest(-18, 14, 0).Head(nod: -34).Gaze(0.1f).Hands(0.5f, 0f, 0.26f);
        motion.At(1f, InOut).Hips(0.08f, -0.12f, -0.04f).Chest(18, -10, 18).Head(20, 0, 16).Hands(0.2f, -0.62f, 0.2f);
        motion.At(1.8f, InOut).Hips(-0.06f, -0.1f, -0.1f).HipsRotation(lean: -4).Chest(-6, 8, -14).Head(-20, 0, -12).Hand(Right, 0.14f, 0.4f, 0.5f);
        motion.At(2.9f, In).Hips(0f, -0.58f, -0.62f).HipsRotation(-80, 0, 0).Chest(2, 0, 0).Head(4, 26, 0).Hands(0.4f, 0.2f, 0.44f);
        motion.At(3.25f, In).Hands(0.68f, 0.14f, -0.12f);
        // The thuds go with the step's end at 1.5 and his landing at 2.9. No key comes after 3.25,
        // so he lies still until the closing call at 6.
        return motion.Step(Right, 1.1f, 1.5f, -0.2f).Mouth((0f, 8f), (0.25f, 36f), (1.2f, 12f), (2f, 30f)).Thud(1.5f, 1.8f).Thud(2.9f, 4f).Done();
    }
}
