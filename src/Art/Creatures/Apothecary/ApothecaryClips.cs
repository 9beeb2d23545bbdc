/*
 * Authors the apothecary's clips as keyframes on the curves of his rig and hands them out by name
 * through Find. Begin opens most motions by keying the shared stance at time 0, so later keys name
 * just the curves that change, and most clips that play once return to that stance shortly before
 * their end. Death is the exception and ends on the ground. Three names are served from clips
 * derived once from the authored ones: Death with its event, and ClimbDown and ClimbWait from
 * ClimbUp.
 */
using SableFen.Art.Motion;
using SableFen.Art.Motion.Authoring;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>How the apothecary moves: bent under the carboy, one hand on its strap. He throws with the left.</summary>
public static class ApothecaryClips
{
    public static readonly CreatureClips All = new(
        "apothecary-clips",
        Apothecaries.Rig.Skeleton,
        Idle,
        () => Gait("Walk", seconds: 1.2f, speed: 0.9f, duty: 0.6f, lean: 0f),
        () => Gait("WalkFast", seconds: 0.9f, speed: 1.4f, duty: 0.56f, lean: 5f),
        () => Gait("Run", seconds: 0.66f, speed: 2.6f, duty: 0.42f, lean: 13f),
        Throw,
        () => Hit("HitHead", head: -42f, chest: -8f, twist: 6f),
        () => Hit("HitBody", head: 26f, chest: 34f, twist: -8f),
        () => Hit("HitLimb", head: 4f, chest: 10f, twist: 36f),
        Burn,
        Death,
        ClimbUp,
        Toast,
        Hop
    );

    /// <summary>Seconds: by then he lies.</summary>
    private const float Dissolves = 2.2f;

    /// <summary>
    /// Each is made on first use and then kept, so the event is added to Death once, however often
    /// the clip is asked for. The names here must match those the motions are created with.
    /// </summary>
    private static readonly Lazy<Clip> death = new(() => All.Find("Death")!.AddEvent(Dissolves, "Dissolve")),
        down = new(() => All.Find("ClimbUp")!.Backwards("ClimbDown")),
        below = new(() => All.Find("ClimbUp")!.Held("ClimbWait"));

    /// <summary>
    /// The derived clips must be matched first: All also knows Death, but without the Dissolve
    /// event.
    /// </summary>
    [ClipFolder("Zombies/Animation/Apothecary/")]
    public static Clip? Find(string name) =>
        name switch
        {
            "Death" => death.Value,
            "ClimbDown" => down.Value,
            "ClimbWait" => below.Value,
            _ => All.Find(name),
        };

    private static LimbedMotion Begin(string name, float seconds, bool loops = false)
    {
        // Stand gives nearly every curve a value at time 0. Without it, a clip that leaves out the
        // right hand, as Hit does, would have no key for it at the start.
        var m = new LimbedMotion(Apothecaries.Rig, name, seconds, loops);
        m.At(0f).Stand(m);
        return m;
    }

    private static LimbedMotion Idle()
    {
        LimbedMotion m = Begin("Idle", 2.6f, loops: true);
        m.At(0.9f).Set(m.Chest, 9f).Set(m.Hips, x: 0.025f).Set(m.Head, -4f, 10f, 16f);
        m.At(1.5f).Set(m.Head, -2f, 8f, 18f).Set(m.Hand(Side.Left), 0.29f, 1.0f, 0.26f);
        // The head jerks over from a roll of 18 to -10 in 0.2 s, and the remaining 0.9 s of the
        // loop bring him back to the stance.
        m.At(1.7f, KeyEasing.Out).Set(m.Head, 6f, -12f, -10f).Set(m.Chest, 18f);
        return m;
    }

    /// <summary>The load swings him from side to side, and the right foot hardly leaves the ground.</summary>
    private static LimbedMotion Gait(string name, float seconds, float speed, float duty, float lean)
    {
        LimbedMotion m = Begin(name, seconds, loops: true);
        m.Speed = speed;
        // The feet are half a cycle apart. With duty as the share of the cycle a foot spends on
        // the ground, 0.6 leaves both down for a fifth of a walk, while 0.42 has both in the air
        // for part of a run. The last argument gives the right foot less lift: 0.066 against 0.115
        // at speed 0.9.
        m.Stride(m.Foot(Side.Left), 0f, duty, 0.07f + 0.05f * speed);
        m.Stride(m.Foot(Side.Right), 0.5f, duty, 0.03f + 0.04f * speed);
        for (int step = 0; step < 2; step++)
        {
            // s is -1 in the first half of the cycle and 1 in the second. Terms with s swing
            // evenly to both sides, while those with step count in the second half alone and make
            // him limp: the hips are at -0.055 at the first quarter and -0.075 at the third.
            float s = step * 2 - 1;
            // For a walk of 1.2 s the keys fall at 0, 0.3, 0.6 and 0.9 s. The one at 0 replaces
            // parts of the stance from Begin. The right hand is not keyed, so it stays on the
            // strap.
            m.At(seconds * step / 2)
                .Both(m.Feet, 0.12f, 0.09f, -0.03f)
                .Set(m.Hips, 0f, -0.11f, -0.03f)
                .Set(m.HipsRotation, 8f + lean, -8f * s, 0f)
                .Set(m.Chest, 17f, 14f * s, 0f)
                .Set(m.Head, 7f, 0f, 6f)
                .Set(m.Hand(Side.Left), 0.29f, 1.0f, 0.22f + 0.17f * s);
            m.At(seconds * (step / 2f + 0.25f))
                .Set(m.Hips, 0.04f * s, -0.055f - 0.02f * step)
                .Set(m.Chest, 13f, 0f, 5f * s + 3f * step)
                .Set(m.Head, -2f, 0f, 6f - 7f * s);
        }

        return m;
    }

    /// <summary>The flask comes off his belt at 0.3 of the clip, is held high to be seen, and flies at 0.6.</summary>
    private static LimbedMotion Throw()
    {
        LimbedMotion m = Begin("Throw", 2f);
        Curve hand = m.Hand(Side.Left);
        // The hand is at the belt at 0.5 s and on its way up at 0.6 s, which is 0.3 of the 2 s.
        m.At(0.5f).Set(hand, 0.24f, 1.06f, -0.12f).Set(m.Chest, 22f, -18f, -6f).Set(m.Head, 26f, -30f, 0f);
        m.At(0.72f).Set(hand, 0.58f, 1.52f, 0.16f).Set(m.Head, 0f, -10f, 0f);
        m.At(1.04f)
            .Set(hand, 0.46f, 1.98f, -0.10f)
            .Set(m.Hips, -0.03f, -0.06f, -0.12f)
            .Set(m.HipsRotation, -2f, -14f)
            .Set(m.Chest, -8f, -26f, 8f)
            .Set(m.Head, -8f, 0f, 0f)
            .Set(m.Hand(Side.Right), 0.24f, 1.46f, 0.56f);
        // The release, at 1.2 s or 0.6 of the clip: the hand has come forwards from z = -0.10 to
        // 0.40 in 0.16 s. The clip carries no event for it, so a change of length or of these
        // times must keep both fractions.
        m.At(1.2f, KeyEasing.In).Set(hand, 0.26f, 1.92f, 0.40f).Set(m.Hips, 0.02f, -0.08f, 0.06f).Set(m.HipsRotation, 10f, 8f).Set(m.Chest, 14f, 16f, 4f);
        m.At(1.42f, KeyEasing.Out)
            .Set(hand, 0.02f, 1.20f, 0.46f)
            .Set(m.Hips, y: -0.14f, z: 0.08f)
            .Set(m.Chest, 34f, 26f, 0f)
            .Set(m.Head, 10f)
            .Set(m.Hand(Side.Right), 0.36f, 1.06f, -0.08f);
        m.At(1.96f, KeyEasing.InOut).Stand(m);
        return m;
    }

    private static LimbedMotion Hit(string name, float head, float chest, float twist)
    {
        LimbedMotion m = Begin(name, 0.6f);
        // The blow peaks after 0.1 s and takes the rest of the clip to fade. A negative angle
        // throws the head or chest back, as for HitHead, and a positive one folds him forwards, as
        // for HitBody. The twist turns both alike.
        m.At(0.1f, KeyEasing.Out)
            .Set(m.Head, head, twist, 14f)
            .Set(m.Chest, chest, twist, -6f)
            .Set(m.Hips, y: -0.10f, z: -0.13f)
            .Set(m.Hand(Side.Left), 0.48f, 1.22f, 0.26f);
        m.At(0.58f, KeyEasing.InOut).Stand(m);
        return m;
    }

    private static LimbedMotion Burn()
    {
        LimbedMotion m = Begin("Burn", 1.4f);
        for (int beat = 0; beat < 5; beat++)
        {
            // s alternates -1, 1, -1, 1, -1 over the beats at 0.16 to 1.04 s. The hands take it
            // with opposite signs, so one is high and wide (1.80, 0.44) while the other is low and
            // close (1.30, 0.12).
            float s = beat % 2 * 2 - 1;
            m.At(0.16f + beat * 0.22f)
                .Set(m.Chest, 10f + 10f * s, 24f * s, 8f * s)
                .Set(m.Head, -16f, -20f * s)
                .Set(m.Hand(Side.Left), 0.28f + 0.16f * s, 1.55f + 0.25f * s, 0.26f)
                .Set(m.Hand(Side.Right), 0.28f - 0.16f * s, 1.55f - 0.25f * s, 0.26f);
        }

        m.At(1.38f).Stand(m);
        return m;
    }

    /// <summary>He sinks to his knees and claws at the mask. The carboy goes at 1.25 s, and the rest tips over and dissolves.</summary>
    private static LimbedMotion Death()
    {
        LimbedMotion m = Begin("Death", 2.4f);
        m.At(0.15f, KeyEasing.Out).Set(m.Chest, -14f, 12f).Set(m.Head, -34f).Set(m.Hips, z: -0.12f).Both(m.Hands, 0.50f, 1.30f, 0.20f);
        m.At(0.65f, KeyEasing.In)
            .Set(m.Hips, 0f, -0.48f, 0.18f)
            .Set(m.Chest, 28f, 0f)
            .Set(m.Head, 30f)
            .Both(m.Feet, 0.14f, 0.13f, -0.16f)
            .Set(m.Pitch, 0f, 60f)
            .Both(m.Hands, 0.12f, 1.52f, 0.30f);
        // The moment the carboy goes: chest and head are flung back and the arms fly apart.
        // Whatever shows the burst has to keep to this time.
        m.At(1.25f).Set(m.Hips, y: -0.47f).Set(m.HipsRotation, -4f).Set(m.Chest, -24f, 0f, 6f).Set(m.Head, -52f).Both(m.Hands, 0.62f, 1.72f, 0.14f);
        m.At(1.8f, KeyEasing.In).Set(m.Hips, 0.05f, -0.84f, 0.62f).Set(m.HipsRotation, 84f, 0f, 8f).Set(m.Chest, 4f).Set(m.Head, 80f).Set(m.Pitch, 0f, 130f);
        // No stance follows, since he stays down. The hips settle by the last 0.02 at 2 s, before
        // Dissolve at 2.2 s, and that event must stay within the 2.4 s of the clip.
        m.At(2f, KeyEasing.Out).Set(m.Hips, y: -0.86f);
        return m;
    }

    /// <summary>Out of the ground, carboy first.</summary>
    private static LimbedMotion ClimbUp()
    {
        var m = new LimbedMotion(Apothecaries.Rig, "ClimbUp", 2.2f);
        // The later calls override what Stand has just set on the same key. With the hips 2.1
        // down, even the top of the carboy, 2.00 high in the bind pose, starts below the ground.
        // ClimbDown and ClimbWait are derived from this clip and change with it.
        m.At(0f).Stand(m).Set(m.Hips, y: -2.1f, z: -0.3f).Both(m.Feet, 0.13f, -1.9f, -0.3f).Both(m.Hands, 0.34f, 1.95f, 0.26f);
        m.At(0.6f).Set(m.Hips, y: -1.4f).Both(m.Feet, 0.13f, -1.2f, -0.3f).Both(m.Hands, 0.40f, 1.60f, 0.42f).Set(m.Head, -18f);
        m.At(1.15f).Set(m.Hips, y: -0.85f).Set(m.HipsRotation, 30f).Set(m.Chest, 28f).Both(m.Feet, 0.13f, -0.6f, -0.3f).Both(m.Hands, 0.34f, 1.25f, 0.42f);
        // The right foot is planted first, at its standing height of 0.09, while the left is still
        // at -0.1 and comes up with the last key.
        m.At(1.55f).Set(m.Hips, y: -0.52f, z: -0.2f).Set(m.Foot(Side.Right), 0.16f, 0.09f, 0.10f).Set(m.Foot(Side.Left), 0.14f, -0.1f, -0.3f);
        m.At(2.15f, KeyEasing.InOut).Stand(m);
        return m;
    }

    /// <summary>He lifts a flask to the others, throws his head back and shouts through the mask.</summary>
    private static LimbedMotion Toast()
    {
        LimbedMotion m = Begin("Toast", 2.2f);
        Curve hand = m.Hand(Side.Left);
        // The same place at the belt from which Throw takes its flask.
        m.At(0.4f).Set(hand, 0.24f, 1.06f, -0.12f).Set(m.Hips, y: -0.14f).Set(m.Chest, 26f, -14f, 0f).Set(m.Head, 24f, -16f, 0f);
        m.At(0.9f, KeyEasing.Out).Set(hand, 0.34f, 2.04f, 0.20f).Set(m.Hips, y: -0.02f).Set(m.Chest, -10f, 0f, 4f).Set(m.Head, -34f, 0f, 0f);
        m.At(1.2f).Set(hand, 0.40f, 1.92f, 0.24f).Set(m.Head, -28f, 14f, 0f);
        m.At(1.5f).Set(hand, 0.30f, 2.04f, 0.20f).Set(m.Head, -34f, -12f, 0f);
        m.At(2.15f, KeyEasing.InOut).Stand(m);
        return m;
    }

    /// <summary>The carboy lets him rise no higher than his knees.</summary>
    private static LimbedMotion Hop()
    {
        LimbedMotion m = Begin("Hop", 1.2f);
        m.At(0.3f).Set(m.Hips, y: -0.30f).Set(m.HipsRotation, 22f).Set(m.Chest, 28f).Both(m.Feet, 0.15f, 0.09f, 0f);
        m.At(0.55f, KeyEasing.Out).Set(m.Hips, y: 0.32f).Set(m.HipsRotation, 4f).Set(m.Chest, 8f).Both(m.Feet, 0.15f, 0.42f, -0.04f).Set(m.Pitch, 0f, 40f);
        // Pitch goes back to 0 here because Stand does not key it; otherwise the feet would keep
        // the 40 from the jump. The feet land at 0.78 s, and the hips sink on to -0.28 afterwards
        // to take up the weight.
        m.At(0.78f, KeyEasing.In).Set(m.Hips, y: -0.12f).Both(m.Feet, 0.15f, 0.09f, 0f).Set(m.Pitch, 0f, 0f);
        m.At(0.88f, KeyEasing.Out).Set(m.Hips, y: -0.28f).Set(m.HipsRotation, 20f).Set(m.Chest, 30f);
        m.At(1.18f, KeyEasing.InOut).Stand(m);
        return m;
    }

    /// <summary>
    /// The stance that clips start from and return to. The hips are offsets from the bind pose,
    /// while the feet are positions, with 0.09 as the height of a foot on the ground. It returns
    /// the key, so a caller can go on to override single curves.
    /// </summary>
    private static CurveKeyframe Stand(this CurveKeyframe key, LimbedMotion m) =>
        key.Set(m.Hips, 0f, -0.05f, -0.04f)
            .Set(m.HipsRotation, 7f, 0f, 0f)
            .Set(m.Chest, 15f, 0f, 0f)
            .Set(m.Head, 2f, 0f, 8f)
            .Set(m.Hand(Side.Left), 0.28f, 0.99f, 0.22f)
            .Set(m.Hand(Side.Right), 0.20f, 1.22f, 0.27f)
            .Set(m.Foot(Side.Left), 0.15f, 0.09f, -0.12f)
            .Set(m.Foot(Side.Right), 0.15f, 0.09f, 0.10f);
}
