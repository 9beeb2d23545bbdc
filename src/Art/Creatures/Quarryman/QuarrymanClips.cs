/*
 * Authors the quarryman's clips as key poses on his rig and offers them by name. Each factory
 * method gets a motion from Begin, which lays the Stoop stance under it, then sets keys at times
 * in seconds and adds steps, mouth openings, named calls and thuds. Those tracks are timed by
 * separate numbers, so moving a blow means moving its key, step, call and thud together. The
 * attacks, the stagger and the arrival end with Home shortly before the clip does, the two loops
 * run on without it, and the death stays where it falls.
 */
using SableFen.Art.Motion.Authoring;
using SableFen.Engine;
using static SableFen.Art.Characters.Side;
using static SableFen.Art.Motion.Authoring.KeyEasing;

namespace SableFen.Art.Creatures;

/// <summary>Everything he does is dragged to the right by the weight of the stone arm.</summary>
public static class QuarrymanClips
{
    /// <summary>Metres a second at which his feet do not slide.</summary>
    public const float WalkSpeed = 1.4f;

    /// <summary>
    /// The factories are handed over as methods, not as finished motions. A new clip has to be
    /// listed here for Find to reach it.
    /// </summary>
    public static readonly GiantClips All = new("quarryman-clips", QuarrymanBody.Rig, Idle, Walk, Throw, Hammer, Swipe, Stagger, Fall, Arrive);

    /// <summary>
    /// The name is the one given to Begin, such as "Attack_RHand", not the method's name. The
    /// result may be null.
    /// </summary>
    [ClipFolder("Zombies/Animation/Quarryman/")]
    public static Clip? Find(string name) => All.Find(name);

    /// <summary>
    /// The stance under every clip here. The right hand hangs lower and wider than the left, -0.60
    /// against -0.46, and the chest tilts 7 towards it while the head tilts 4 back.
    /// </summary>
    private static Keyframe Stoop(this Keyframe key) =>
        key.Hips(0f, -0.06f, -0.02f)
            .HipsRotation(6, 0, 0)
            .Chest(14, 6, 7)
            .Head(-2, 0, -4)
            .Gaze(0.9f)
            .Shoulder(Left, 4, 8)
            .Shoulder(Right, -4, 6)
            .Hand(Left, 0.16f, -0.46f, 0.22f)
            .Hand(Right, 0.26f, -0.60f, 0.22f)
            .Elbows(1f, 0f, -0.8f);

    /// <summary>
    /// The clip runs once unless loops is set, as Idle and Walk do.
    /// </summary>
    private static GiantMotion Begin(string name, float seconds, bool loops = false) =>
        new(QuarrymanBody.Rig, new GiantStance(0.23f, 0.12f, 22, Stoop), name, seconds, loops);

    private static GiantMotion Idle()
    {
        // The two keys sway around the stance: the chest leans 8 and then 18 about its usual 14,
        // and the hips sit at -0.04 and then -0.08 about -0.06. With no key near the end, the loop
        // eases back into the stance. The mouth opens widest with the upright key, like a breath.
        GiantMotion motion = Begin("Idle", 3.2f, loops: true);
        motion.At(1.1f).Hips(right: 0.03f, up: -0.04f).Chest(lean: 8, tilt: 3).Shoulder(Right, raise: 6).Head(tilt: 6);
        motion.At(2.2f).Hips(right: -0.02f, up: -0.08f).Chest(lean: 18, tilt: 10).Shoulder(Right, raise: -6).Head(yaw: 8, tilt: -8);
        return motion.Mouth((0f, 4f), (1.1f, 16f), (2.2f, 5f));
    }

    /// <summary>A limp: he drops onto the right leg, and hauls the arm after it.</summary>
    private static GiantMotion Walk()
    {
        GiantMotion motion = Begin("Walk", 1.4f, loops: true);
        // The speed is divided by the rig's size because the motion is authored before growth;
        // without that the feet would slide on the full-sized body. The second stride begins at
        // 0.46 of 1.4 seconds, about 0.64, which is where the opposite pose is keyed and just
        // before the second thud.
        motion.Body.Walk(
            WalkSpeed / QuarrymanBody.Rig.Size,
            new Stride(0f, 0.64f, 0.18f, 0.05f, 14) { Style = new(Lift: 0.11f, Peel: 30, ToesUp: 10) },
            new Stride(0.46f, 0.58f, 0.21f, 0.02f, 26) { Style = new(Lift: 0.06f, Peel: 34) }
        );
        motion.At(0f).HipsRotation(yaw: 10).Chest(lean: 16, yaw: -20, tilt: 2).Hand(Left, forward: 0f).Hand(Right, up: -0.52f, forward: 0.42f);
        motion.At(0.22f).Hips(right: -0.07f, up: -0.09f).Chest(lean: 19, tilt: -6);
        motion
            .At(0.64f)
            .Hips(right: 0f, up: -0.05f)
            .HipsRotation(yaw: -10)
            .Chest(lean: 15, yaw: 22, tilt: 6)
            .Hand(Left, up: -0.36f, forward: 0.38f)
            .Hand(Right, up: -0.64f, forward: 0f);
        // The deepest drop of the cycle, -0.14 against -0.09 on the other leg, with the hips and
        // chest thrown to the right. This is what makes the walk a limp.
        motion.At(0.88f).Hips(right: 0.08f, up: -0.14f).Chest(lean: 23, tilt: 16).Head(tilt: -10);
        motion.At(1.2f).Hips(right: 0.04f, up: -0.05f).Head(tilt: 0);
        // The right foot lands harder, 1.3 against 0.8.
        return motion.Thud(0.02f, 0.8f).Thud(0.66f, 1.3f);
    }

    /// <summary>Over his shoulder into the hod; then he leans far back, and his chest is open for a whole second.</summary>
    private static GiantMotion Throw()
    {
        GiantMotion motion = Begin("Attack_Throwing", 3f);
        // A waypoint out to the side, so the hand goes around the shoulder on its way to the hod
        // instead of through the chest.
        motion.At(0.22f).Hand(Right, 0.34f, 0.05f, 0.40f);
        motion.At(0.55f, InOut).Chest(8, 20, -6).Shoulder(Right, 26, -6).Hand(Right, 0.02f, 0.42f, -0.22f).Elbow(Right, 1f, 0.3f, 0.5f).Head(yaw: 20);
        motion
            .At(1.05f, InOut)
            .Hips(0.05f, -0.08f, -0.14f)
            .HipsRotation(-6, 10, 0)
            .Chest(-8, 2, -8)
            .Head(yaw: 0)
            .Hand(Right, 0.30f, 0.54f, -0.16f)
            .Elbow(Right, 1f, -0.2f, 0f)
            .Hand(Left, 0.30f, 0.02f, 0.48f);
        // The lean back goes on from -8 to -14 while the arm is cocked. This slow stretch before
        // the throw is the warning that a player can read.
        motion.At(1.62f, InOut).Hips(forward: -0.18f).Chest(-14, 8, -10).Hand(Right, 0.32f, 0.48f, -0.32f).Hand(Left, 0.34f, 0.10f, 0.44f);
        // From cocked to release takes only 0.22 seconds, and the hand goes from 0.32 behind him
        // to 0.48 in front.
        motion
            .At(1.84f, In)
            .Hips(0f, -0.14f, 0.12f)
            .HipsRotation(12, -12, 0)
            .Chest(20, -16, -6)
            .Hand(Right, 0.12f, 0.46f, 0.48f)
            .Hand(Left, 0.26f, -0.4f, -0.05f);
        motion
            .At(2.1f, Out)
            .Hips(up: -0.19f, forward: 0.16f)
            .Chest(38, -26, 0)
            .Shoulder(Right, 0, 22)
            .Hand(Right, -0.06f, -0.38f, 0.54f)
            .Elbow(Right, 1f, 0f, -0.6f);
        motion.Home(2.9f);
        // TakeStone falls on the key that has the hand behind the shoulder, and ThrowDone 0.02
        // seconds after the release key. The left foot lands at 1.82, just before the throw, and
        // the feet then return one after the other, so that one is on the ground throughout.
        return motion
            .Step(Right, 0.55f, 0.9f, -0.24f)
            .Step(Left, 1.55f, 1.82f, 0.26f, 0.14f)
            .Step(Left, 2.3f, 2.6f)
            .Step(Right, 2.6f, 2.9f)
            .Mouth((0f, 4f), (1.5f, 14f), (1.85f, 34f), (2.7f, 5f))
            .Calls("TakeStone", 0.55f)
            .Calls("ThrowDone", 1.86f)
            .Thud(1.83f, 1.4f);
    }

    /// <summary>The stone fist comes down as a sledge does.</summary>
    private static GiantMotion Hammer()
    {
        GiantMotion motion = Begin("Attack_RHand", 2.6f);
        // Swings the fist wide first, so that the big stone hand clears the body as it rises.
        motion.At(0.4f).Hand(Right, 0.5f, 0f, 0.3f);
        motion
            .At(0.9f, InOut)
            .Hips(up: -0.03f, forward: -0.08f)
            .Chest(-12, 22, -12)
            .Shoulder(Right, 30, -4)
            .Hand(Right, 0.10f, 0.62f, -0.10f)
            .Elbow(Right, 1f, 0f, 0f)
            .Hand(Left, 0.2f, -0.1f, 0.46f);
        motion.At(1.15f, InOut).Chest(lean: -16).Hand(Right, up: 0.6f, forward: -0.2f);
        // Without this key the fist would cut straight from behind the head to the front. Held
        // high and forward here, it comes down in an arc.
        motion.At(1.32f, In).Hand(Right, 0f, 0.42f, 0.54f);
        motion
            .At(1.42f, In)
            .Hips(up: -0.22f, forward: 0.34f)
            .HipsRotation(16, -14, 0)
            .Chest(30, -22, 8)
            .Shoulder(Right, 0, 26)
            .Hand(Right, -0.12f, -0.08f, 0.68f)
            .Hand(Left, 0.32f, -0.4f, -0.1f);
        // He sinks a little further after the blow, hips from -0.22 to -0.25 and chest from 30 to
        // 38, so the weight seems to carry on into the ground.
        motion.At(1.75f, Out).Hips(up: -0.25f).Chest(lean: 38).Hand(Right, up: -0.28f, forward: 0.6f);
        motion.Home(2.55f);
        // The left foot is planted at 1.38, before the fist lands at 1.42. AttackDone shares the
        // time of that key, so both must move together.
        return motion
            .Step(Left, 1.08f, 1.38f, 0.5f, 0.14f)
            .Step(Left, 1.95f, 2.4f)
            .Mouth((0f, 4f), (1.3f, 34f), (2.2f, 5f))
            .Calls("AttackDone", 1.42f)
            .Thud(1.43f, 2.4f);
    }

    /// <summary>A backhand with the arm that is still flesh.</summary>
    private static GiantMotion Swipe()
    {
        GiantMotion motion = Begin("Attack_LHand", 2.6f);
        // The negative first number takes the left hand across to his right side, which winds up
        // the backhand.
        motion
            .At(0.85f, InOut)
            .Hips(0.05f, -0.12f, -0.05f)
            .HipsRotation(8, 18, 0)
            .Chest(16, 36, 4)
            .Shoulder(Left, 10, 28)
            .Hand(Left, -0.3f, 0.08f, 0.32f)
            .Elbow(Left, 0.6f, 0.1f, 1f);
        motion.At(1.08f, InOut).Chest(yaw: 42);
        motion.At(1.28f, In).Hips(-0.03f, -0.18f, 0.32f).HipsRotation(14, 0, 0).Chest(20, 4, 0).Hand(Left, 0.02f, 0.08f, 0.6f).Elbow(Left, 1f, 0f, -0.3f);
        // The chest has turned from 42 to -30 since the wind-up, and the hand ends far out on his
        // own left.
        motion.At(1.55f, Out).HipsRotation(yaw: -14).Chest(18, -30, -6).Shoulder(Left, 8, -8).Hand(Left, 0.56f, 0f, 0.18f);
        motion.Home(2.5f);
        // AttackDone comes at 1.3, just after the hand passes the middle at 1.28 and well before
        // the swing ends at 1.55.
        return motion
            .Step(Left, 0.98f, 1.26f, 0.46f, 0.12f)
            .Step(Left, 1.85f, 2.3f)
            .Mouth((0f, 4f), (1.25f, 30f), (2.1f, 5f))
            .Calls("AttackDone", 1.3f)
            .Thud(1.27f, 1.4f);
    }

    /// <summary>The hod pulls him over backwards, and he runs to stay under it.</summary>
    private static GiantMotion Stagger()
    {
        const float Seconds = 1.7f,
            Back = -1.15f;
        GiantMotion motion = Begin("Behit", Seconds);
        // Covers Back evenly over the clip: -1.15 over 1.7 seconds is about -0.68 a second.
        motion.Body.Speed = Back / Seconds;
        motion.At(0.14f, Out).Hips(forward: -0.1f).HipsRotation(lean: -10).Chest(-20, -14, 0).Head(nod: -28).Gaze(0.3f).Hands(0.42f, -0.05f, 0.36f);
        motion.At(0.6f).Hips(right: 0.06f, up: -0.1f).Chest(-12, 14, 14).Hand(Left, 0.46f, 0.22f, 0.2f).Hand(Right, 0.5f, -0.36f, 0.3f);
        motion.At(1.1f).Hips(-0.04f, -0.2f, 0f).HipsRotation(lean: 12).Chest(30, 0, 4).Head(nod: 14).Hand(Left, -0.1f, -0.2f, 0.3f);
        motion.Home(1.65f);
        // The feet land ahead of the steady slide: at 0.34 the body has gone about -0.23 and the
        // right foot is already at -0.42. The last two steps end at Back, where the body arrives
        // too, so he finishes standing over his feet. The first two are plain numbers and do not
        // follow a change to Back.
        return motion
            .Step(Right, 0.05f, 0.34f, -0.42f)
            .Step(Left, 0.36f, 0.7f, -0.8f)
            .Step(Right, 0.74f, 1.1f, Back)
            .Step(Left, 1.15f, 1.55f, Back)
            .Mouth((0f, 8f), (0.14f, 36f), (1.5f, 6f))
            .Thud(0.34f, 1.4f)
            .Thud(0.7f, 1.4f)
            .Thud(1.1f, 1.4f);
    }

    /// <summary>To his knees, propped on the stone arm; then the load that he carried lies down on him.</summary>
    private static GiantMotion Fall()
    {
        GiantMotion motion = Begin("Die", 3.6f);
        motion.Body.LoseFooting();
        motion.At(0.2f, Out).Chest(-18, -12, 0).Head(nod: -36).Gaze(0.1f).Hand(Left, -0.14f, -0.14f, 0.3f).Hand(Right, 0.5f, -0.2f, 0.3f);
        motion.At(0.6f).Hips(up: -0.08f);
        // His knees hit here, together with the end of the first two steps and the first thud.
        motion.At(1.15f, In).Hips(0f, -0.38f, 0.04f).Chest(30, 0, 12).Head(nod: 22).Hand(Right, 0.24f, -0.5f, 0.4f);
        motion
            .At(1.9f, InOut)
            .Hips(up: -0.39f, forward: 0.06f)
            .HipsRotation(lean: 10)
            .Chest(lean: 16)
            .Head(nod: -24)
            .Gaze(0.6f)
            .Hand(Left, 0.05f, 0.1f, 0.58f)
            .Elbows(1f, 0f, -0.8f);
        motion
            .At(2.7f, In)
            .Hips(0.04f, -0.58f, 0.42f)
            .HipsRotation(80, 8, 0)
            .Chest(6, 0, 0)
            .Head(-10, 36, 0)
            .Gaze(0f)
            .Hand(Left, 0.46f, 0.5f, 0.17f)
            .Hand(Right, 0.6f, -0.2f, 0.1f)
            .Elbows(1f, 0f, 0.5f);
        // A small bounce after the trunk lands: up 0.02, then down to -0.6. Nothing is keyed after
        // 3 seconds, so he lies still for the last 0.6.
        motion.At(2.85f, Out).Hips(up: -0.56f);
        motion.At(3f, In).Hips(up: -0.6f).HipsRotation(lean: 84);
        // The later steps pitch the feet on from 82 to 128 as he goes from kneeling to lying flat.
        return motion
            .Step(Right, 0.65f, 1.12f, -0.36f, 0.02f, pitch: 82)
            .Step(Left, 0.7f, 1.15f, -0.46f, 0.02f, pitch: 82)
            .Step(Right, 2.2f, 2.7f, -0.38f, 0.04f, pitch: 128)
            .Step(Left, 2.2f, 2.75f, -0.5f, 0.04f, pitch: 128)
            .Mouth((0f, 8f), (0.2f, 36f), (1.2f, 10f), (1.9f, 28f))
            .Thud(1.15f, 2f)
            .Thud(2.7f, 3.5f);
    }

    /// <summary>A heap of stone breaks through the ground, and gets up.</summary>
    private static GiantMotion Arrive()
    {
        const float Deep = 1.6f;
        GiantMotion motion = Begin("Appear", 3.2f);
        motion.Body.LoseFooting();
        // Hips and feet start the same 1.6 too low and reach -0.46 and 0 together at 0.6, so he
        // rises as one crouched heap. A change to Deep moves both.
        motion.At(0f).Hips(0f, -0.46f - Deep, -0.12f).HipsRotation(lean: 26).Chest(48, 0, 0).Head(nod: 30).Gaze(0.1f).Hands(0.08f, -0.1f, 0.44f);
        motion.At(0f).FreeFoot(Left, up: -Deep).FreeFoot(Right, up: -Deep);
        motion.At(0.6f, Out).Hips(up: -0.46f).FreeFoot(Left, up: 0f).FreeFoot(Right, up: 0f);
        motion.At(1.1f, InOut).Hips(up: -0.36f).Chest(lean: 36, tilt: 12).Head(nod: -10).Gaze(0.9f).Hand(Right, 0.2f, -0.3f, 0.56f);
        motion
            .At(1.9f, InOut)
            .Hips(0f, -0.03f, -0.04f)
            .HipsRotation(lean: -2)
            .Chest(-12, 0, -8)
            .Head(nod: -18)
            .Shoulder(Right, 26, 0)
            .Hand(Right, 0.26f, 0.56f, 0.14f)
            .Hand(Left, 0.44f, -0.2f, 0.14f);
        motion.At(2.3f).Hand(Right, 0.2f, 0.62f, 0.06f);
        // The raised stone fist comes down in a quarter of a second, and the thud at 2.56 is as
        // strong as Hammer's.
        motion.At(2.55f, In).Hips(up: -0.24f).Chest(36, -10, 12).Head(nod: 0).Shoulder(Right, 0, 16).Hand(Right, 0.14f, -0.4f, 0.56f);
        motion.Home(3.15f);
        return motion.Mouth((0f, 2f), (1.4f, 6f), (1.9f, 36f), (2.7f, 6f)).Thud(0.05f, 3.5f).Thud(2.56f, 2.4f);
    }
}
