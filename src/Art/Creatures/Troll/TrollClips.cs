/*
 * Poses the troll's motions by hand: each method makes a TrollMotion with a name and a length,
 * sets tracks such as hips, back, fist and hand at chosen seconds, and returns it. Load hands
 * these methods to a CreatureClips, and Find looks names up in one kept set. Rest and Drawn are
 * shared poses where clips meet, so that one can follow another without a jump. HitTime and the
 * constants Heaves and Roars are written apart from the keys, so whoever moves a key must move
 * them as well.
 */
using SableFen.Art.Motion.Authoring;
using SableFen.Engine;

namespace SableFen.Art.Creatures;

/// <summary>He goes on three legs, of which one is his fist, and on four when he charges.</summary>
public static class TrollClips
{
    /// <summary>Seconds into the run at which the feet come down.</summary>
    public const float RightFootDown = 0.2f,
        LeftFootDown = 0.5f;

    /// <summary>Seconds into his arrival: the fist breaks through the ground, the shoulders follow, and he stands and roars.</summary>
    public const float Breaks = 0.15f,
        Heaves = 1f,
        Roars = 2.2f;

    /// <summary>
    /// Gallop takes three times this and Stagger minus twice, 6.6 and -4.4, so a change here alters
    /// all three gaits.
    /// </summary>
    private const float WalkSpeed = 2.2f;

    /// <summary>
    /// Built once, when the class is first used, and read only by Find. Load makes a new set at
    /// each call.
    /// </summary>
    private static readonly CreatureClips forTables = Load();

    /// <summary>A set of its own for whoever puts events on the clips.</summary>
    public static CreatureClips Load() =>
        new(
            "troll-clips",
            TrollSkeleton.Shared,
            Rise,
            Idle,
            Walk,
            Howl,
            () => Gallop("Run", 0),
            () => Gallop("MoveBack", 175),
            Swipe,
            Glare,
            Charge,
            Smash,
            Fail,
            Stagger,
            Fall
        );

    [ClipFolder("Zombies/Animation/Troll/")]
    public static Clip? Find(string name) => forTables.Find(name);

    /// <summary>
    /// The neutral stance, fist near the ground at 0.66. Clips that begin or end here join up, so a
    /// change to it moves the ends of them all. It doesn't key Depth, which Rise must bring to 0
    /// itself.
    /// </summary>
    private static CurveKeyframe Rest(this TrollMotion m, float time) =>
        m.At(time, KeyEasing.InOut)
            .Set(m.Hips, 0, -0.04f, 0)
            .Set(m.Back, 8, 0, 0)
            .Set(m.Chest, 0, 0, 0)
            .Set(m.Head, 0, 0, 0)
            .Set(m.Mouth, 4)
            .Set(m.Fist, 1.25f, 0.66f, 0.70f)
            .Set(m.Hand, -1.05f, 0.92f, 0.62f);

    /// <summary>The great arm up and out to the side, where the player has it in plain view.</summary>
    private static CurveKeyframe Drawn(this TrollMotion m, float time, float strain) =>
        m.At(time, KeyEasing.InOut)
            .Set(m.Hips, 0.1f, -0.16f, -0.1f * strain)
            .Set(m.Back, 2 - 8 * strain, 8, -4)
            .Set(m.Chest, -4, 6 + 12 * strain, -10)
            .Set(m.Head, 8, -6, 6)
            .Set(m.Mouth, 10 + 24 * strain)
            .Set(m.Fist, 1.75f - 0.25f * strain, 2.75f + 0.25f * strain, 0.1f - 0.7f * strain)
            .Set(m.Hand, -0.85f, 1.5f, 1.2f);

    /// <summary>Out of the ground: the great fist, head and shoulders, and then the rest on both arms.</summary>
    private static TrollMotion Rise()
    {
        var m = new TrollMotion("Appear", 3.6f);
        // He starts 4.6 deep, and later keys lower Depth to 0 by second 2, before the roar.
        m.At(0).Set(m.Depth, 4.6f).Set(m.Fist, 0.9f, 3.2f, 0.5f).Set(m.Hand, -0.9f, 2.4f, 0.4f).Set(m.Back, 4).Set(m.Head, -10).Set(m.Mouth, 4);
        // This key moves with the constant, which has to stay between 0 and 0.5 to keep the keys
        // in order.
        m.At(Breaks).Set(m.Depth, 3.9f);
        m.At(0.5f, KeyEasing.Out).Set(m.Depth, 2.7f).Set(m.Fist, 1.1f, 3.5f, 0.6f);
        m.At(0.85f, KeyEasing.In).Set(m.Depth, 2.6f).Set(m.Fist, 1.5f, 3.1f, 1.2f).Set(m.Hand, -1.2f, 3.0f, 0.9f);
        // Heaves, at second 1, falls in the move towards this pose, and Roars, at 2.2, in the move
        // towards the one at 2.5. Neither is read here.
        m.At(1.5f, KeyEasing.InOut)
            .Set(m.Depth, 1.3f)
            .Set(m.Hips, 0, -0.2f, 0)
            .Set(m.Back, 26)
            .Set(m.Head, 6, 12, 6)
            .Set(m.Mouth, 20)
            .Set(m.Fist, 1.5f, 1.9f, 1.2f)
            .Set(m.Hand, -1.3f, 1.9f, 1f);
        m.At(2f, KeyEasing.InOut)
            .Set(m.Depth, 0)
            .Set(m.Hips, 0, -0.28f, 0)
            .Set(m.Back, 30)
            .Set(m.Head, 10, 0, 0)
            .Set(m.Fist, 1.3f, 0.66f, 1f)
            .Set(m.Hand, -1.1f, 0.6f, 0.9f);
        // Both arms leave the ground and the back goes from 30 to -6, so he straightens up as the
        // mouth opens to 42.
        m.At(2.5f, KeyEasing.Out)
            .Set(m.Hips, 0, 0, 0.05f)
            .Set(m.Back, -6)
            .Set(m.Chest, -8)
            .Set(m.Head, -20, 10, 6)
            .Set(m.Mouth, 42)
            .Set(m.Fist, 1.8f, 1.5f, 0.5f)
            .Set(m.Hand, -1.6f, 1.6f, 0.5f);
        m.At(3f).Set(m.Head, -14, -12, -6).Set(m.Mouth, 34);
        m.Rest(3.6f);
        return m;
    }

    private static TrollMotion Idle()
    {
        var m = new TrollMotion("Idle", 3f, loops: true);
        m.Rest(0);
        // Only the hand's height is named, a small lift with the breath; its other two axes are
        // left out of the key.
        m.At(1.2f).Set(m.Hips, 0.05f, 0).Set(m.Chest, -5, 3, 2).Set(m.Head, -5, 10, 5).Set(m.Mouth, 12).Set(m.Hand, y: 1.02f);
        m.At(2.2f).Set(m.Hips, -0.02f, -0.06f).Set(m.Chest, 2, -2, 0).Set(m.Head, 3, -8, -4).Set(m.Mouth, 5).Set(m.Hand, y: 0.9f);
        return m;
    }

    private static TrollMotion Walk()
    {
        // The right foot is half a cycle from the left. The fist has no keys in this clip and gets
        // only its place in Steps, while the hand is swung by keys.
        var m = new TrollMotion("Move", 1f, loops: true) { Speed = WalkSpeed, Steps = new(0.52f, 0.22f, RightFoot: 0.5f, Fist: 0.06f) };
        // The hips are lowest at 0 and 0.5 and highest at 0.25 and 0.75, swaying to the other side
        // each time. As the clip loops, the last key leads back to this one, and no key is needed
        // at 1.
        m.At(0).Set(m.Hips, 0, -0.15f, 0).Set(m.Back, 14, 5, 0).Set(m.Chest, 2, -14, 2).Set(m.Head, 2, 0, 3).Set(m.Hand, -1.05f, 1f, 0).Set(m.Mouth, 10);
        m.At(0.25f).Set(m.Hips, -0.09f, -0.06f).Set(m.Back, 12, 0, 4).Set(m.Head, 5, 2, 6);
        m.At(0.5f).Set(m.Hips, 0, -0.15f).Set(m.Back, 14, -5, 0).Set(m.Chest, 2, 12, -3).Set(m.Head, 2, 0, -2).Set(m.Hand, -0.9f, 1.1f, 1.1f).Set(m.Mouth, 4);
        m.At(0.75f).Set(m.Hips, 0.09f, -0.06f).Set(m.Back, 12, 0, -6).Set(m.Head, -2, -2, -5);
        return m;
    }

    /// <summary>
    /// One gait serves two clips, told apart by name and heading: 0 for the run and 175 for moving
    /// back. RightFootDown and LeftFootDown are times within this 0.6 second cycle and aren't
    /// worked out from Steps, so retiming the gait means setting them again.
    /// </summary>
    private static TrollMotion Gallop(string name, float heading)
    {
        var m = new TrollMotion(name, 0.6f, loops: true)
        {
            Speed = WalkSpeed * 3,
            Heading = heading,
            Steps = new(0.27f, 0.36f, RightFoot: 0.4f, Fist: 0.7f, Hand: 0.85f),
        };
        // Fist and hand are keyed only here; the rest of their movement is left to their places in
        // Steps.
        m.At(0)
            .Set(m.Hips, 0, -0.18f, 0)
            .Set(m.Back, 30, 0, 3)
            .Set(m.Chest, 4, 6)
            .Set(m.Head, 2)
            .Set(m.Mouth, 24)
            .Set(m.Fist, 1.1f, 0.66f, 1f)
            .Set(m.Hand, -0.9f, 0.5f, 0.9f);
        m.At(0.2f).Set(m.Hips, y: -0.10f).Set(m.Back, 20, 0, -3).Set(m.Chest, -4, -8).Set(m.Head, -8);
        m.At(0.4f).Set(m.Hips, y: 0.06f).Set(m.Back, 34, 0, 0).Set(m.Chest, 8, -4).Set(m.Head, 8).Set(m.Mouth, 14);
        return m;
    }

    /// <summary>Down for breath, then up with both arms wide.</summary>
    private static TrollMotion Howl()
    {
        var m = new TrollMotion("Howl", 2.8f);
        m.Rest(0);
        // He crouches with the mouth shut first, so that the rise to 42 reads as a roar.
        m.At(0.35f, KeyEasing.InOut)
            .Set(m.Hips, y: -0.22f)
            .Set(m.Back, 22)
            .Set(m.Head, 22)
            .Set(m.Mouth, 0)
            .Set(m.Hand, -0.6f, 1f, 0.9f)
            .Set(m.Fist, 1.1f, 0.66f, 0.8f);
        m.At(0.75f, KeyEasing.Out)
            .Set(m.Hips, 0, 0, 0.1f)
            .Set(m.Back, -10)
            .Set(m.Chest, -10)
            .Set(m.Head, -22, 0)
            .Set(m.Mouth, 42)
            .Set(m.Fist, 1.5f, 3.0f, 0.2f)
            .Set(m.Hand, -1.2f, 3.0f, 0.2f);
        m.At(1.3f).Set(m.Head, -16, 16, 8).Set(m.Chest, -8, 8);
        m.At(1.9f)
            .Set(m.Hips, 0, 0, 0.1f)
            .Set(m.Back, -6)
            .Set(m.Head, -14, -16, -8)
            .Set(m.Chest, -8, -8)
            .Set(m.Mouth, 38)
            .Set(m.Fist, 1.4f, 3.05f, 0.4f)
            .Set(m.Hand, -1.1f, 3.1f, 0.3f);
        // The clip doesn't end at Rest. This pose, with the back at 28 and both arms low in front,
        // lies close to the first one of Gallop.
        m.At(2.35f, KeyEasing.In)
            .Set(m.Hips, 0, -0.2f, 0)
            .Set(m.Back, 28)
            .Set(m.Chest, 4, 0)
            .Set(m.Head, 0, 0, 0)
            .Set(m.Mouth, 20)
            .Set(m.Fist, 1.1f, 0.64f, 1.2f)
            .Set(m.Hand, -0.9f, 0.5f, 1f);
        return m;
    }

    /// <summary>His ordinary blow is with the lesser arm.</summary>
    private static TrollMotion Swipe()
    {
        var m = new TrollMotion("Attack", 1.7f) { HitTime = 0.85f };
        m.Rest(0);
        // Only the hand is drawn back, to z -0.4, with the chest turned -26 after it. The fist
        // keeps its place from Rest.
        m.At(0.6f, KeyEasing.InOut)
            .Set(m.Hips, 0.1f, -0.05f, -0.1f)
            .Set(m.Back, 2, -10, 6)
            .Set(m.Chest, -4, -26, 8)
            .Set(m.Head, 4, 6)
            .Set(m.Mouth, 16)
            .Set(m.Hand, -1.7f, 2.7f, -0.4f);
        // The blow lands at HitTime: the hand has come from z -0.4 to 2.7. Key and HitTime must
        // stay together.
        m.At(0.85f, KeyEasing.In)
            .Set(m.Hips, 0, -0.2f, 0.42f)
            .Set(m.Back, 26, 12, 0)
            .Set(m.Chest, 6, 24, 0)
            .Set(m.Head, 6, 0)
            .Set(m.Mouth, 34)
            .Set(m.Hand, -0.2f, 1.6f, 2.7f);
        // The swing carries on past the hit, across to x 0.5, before he settles back.
        m.At(1.05f, KeyEasing.Out).Set(m.Chest, 8, 32).Set(m.Hand, 0.5f, 1.0f, 2f);
        m.Rest(1.7f);
        return m;
    }

    private static TrollMotion Glare()
    {
        var m = new TrollMotion("WailtingAttack", 1.2f);
        m.Rest(0);
        m.At(0.45f, KeyEasing.InOut).Set(m.Hips, 0, -0.16f, 0.15f).Set(m.Back, 18).Set(m.Head, 4, 0, 16).Set(m.Mouth, 16).Set(m.Fist, 1.35f, 0.7f, 0.6f);
        // The fist passes out at x 2.1 on its way up, so the arm goes round his side and not
        // straight up past the body.
        m.At(0.85f).Set(m.Fist, 2.1f, 1.7f, 0.6f);
        m.Drawn(1.2f, 0);
        return m;
    }

    private static TrollMotion Charge()
    {
        var m = new TrollMotion("Increase", 4f) { Tremor = 0.014f };
        m.Drawn(0, 0);
        // Full strain is reached at 3.8, which leaves the last 0.2 seconds for the held pose and
        // its tremor.
        m.Drawn(3.8f, 1);
        return m;
    }

    private static TrollMotion Smash()
    {
        var m = new TrollMotion("PowHit", 1.7f) { HitTime = 0.4f };
        m.Drawn(0, 1);
        // The fist goes up and forward over the head first, or the blow would cut straight down
        // from the side.
        m.At(0.25f, KeyEasing.In).Set(m.Fist, 0.9f, 3.05f, 1.5f).Set(m.Hips, 0, 0, 0.2f);
        // This is the hit, at HitTime. The fist has dropped from 3.05 to 0.5.
        m.At(0.4f, KeyEasing.In)
            .Set(m.Hips, 0, -0.32f, 0.5f)
            .Set(m.Back, 36, -10, 4)
            .Set(m.Chest, 10, -22, 8)
            .Set(m.Head, 8, 0, 0)
            .Set(m.Fist, 0.3f, 0.5f, 2.6f)
            .Set(m.Hand, -1.5f, 1.5f, 0.2f);
        // The fist has the same target as at 0.4, so it stays down for 0.55 seconds while the body
        // sinks a little further.
        m.At(0.95f, KeyEasing.Out)
            .Set(m.Hips, 0, -0.36f, 0.46f)
            .Set(m.Back, 38, -10, 4)
            .Set(m.Chest, 10, -22, 8)
            .Set(m.Mouth, 12)
            .Set(m.Fist, 0.3f, 0.5f, 2.6f);
        m.Rest(1.7f);
        return m;
    }

    /// <summary>The arm gives way, and he holds it with the other.</summary>
    private static TrollMotion Fail()
    {
        var m = new TrollMotion("PowFail", 2.2f);
        // Starts partway through the charge, at strain 0.6, with the fist near (1.6, 2.93, -0.32).
        m.Drawn(0, 0.6f);
        m.At(0.2f, KeyEasing.Out).Set(m.Back, -14, 16, 0).Set(m.Head, -30, 20, 0).Set(m.Mouth, 42).Set(m.Fist, 2.2f, 2.4f, -0.9f);
        // The fist drops to 0.5, and the hand crosses from his left side to x 0.5, towards the
        // great arm. It stays there until after 1.5.
        m.At(0.7f, KeyEasing.In)
            .Set(m.Hips, 0.15f, -0.38f, -0.1f)
            .Set(m.Back, 20, 8, 12)
            .Set(m.Chest, 8, 16, 8)
            .Set(m.Head, 20, 30, 10)
            .Set(m.Fist, 1.3f, 0.5f, 0.9f)
            .Set(m.Hand, 0.5f, 1.1f, 0.9f);
        m.At(1.5f, KeyEasing.InOut).Set(m.Hips, 0.1f, -0.32f).Set(m.Back, 18, 8, 10).Set(m.Head, 0, -8, -10).Set(m.Mouth, 18).Set(m.Hand, 0.5f, 1.2f, 0.85f);
        m.Rest(2.2f);
        return m;
    }

    private static TrollMotion Stagger()
    {
        // The negative speed carries him backwards while the feet keep stepping half a cycle
        // apart.
        var m = new TrollMotion("Behit", 0.9f) { Speed = WalkSpeed * -2, Steps = new(0.26f, 0.2f, RightFoot: 0.5f) };
        m.Rest(0);
        // The recoil takes only 0.16 seconds and the recovery the remaining 0.74, so the hit looks
        // sudden.
        m.At(0.16f, KeyEasing.Out)
            .Set(m.Hips, 0, -0.12f, -0.15f)
            .Set(m.Back, -16, 8)
            .Set(m.Chest, -8, 10)
            .Set(m.Head, -26, 16)
            .Set(m.Mouth, 36)
            .Set(m.Fist, 1.7f, 1.9f, 1f)
            .Set(m.Hand, -0.5f, 2.6f, 1f);
        m.At(0.55f).Set(m.Back, -2, -6).Set(m.Head, 10, -14).Set(m.Hand, -1.4f, 1.8f, 0.7f);
        m.Rest(0.9f);
        return m;
    }

    /// <summary>He rears, sinks on his fist, and goes down over it.</summary>
    private static TrollMotion Fall()
    {
        // HitTime marks the moment the body comes down, at the key of 2.5, and not a blow of his.
        var m = new TrollMotion("Dead", 3.2f) { HitTime = 2.5f };
        m.Rest(0);
        m.At(0.4f, KeyEasing.Out)
            .Set(m.Back, -16, 0, 4)
            .Set(m.Chest, -10)
            .Set(m.Head, -36, 10)
            .Set(m.Mouth, 44)
            .Set(m.Fist, 1.9f, 1.8f, 0.3f)
            .Set(m.Hand, -0.4f, 2.4f, 0.7f);
        m.At(1.2f, KeyEasing.In)
            .Set(m.Hips, 0, -0.5f, 0.1f)
            .Set(m.Back, 22, 0, -8)
            .Set(m.Chest, 8)
            .Set(m.Head, 28, 0)
            .Set(m.Mouth, 14)
            .Set(m.Fist, 1.3f, 0.6f, 1.2f)
            .Set(m.Hand, -1.1f, 0.4f, 0.9f);
        // The fist keeps its place from 1.2 and bears him while the head lifts once more.
        m.At(1.85f, KeyEasing.InOut)
            .Set(m.Hips, 0, -0.48f, 0.15f)
            .Set(m.Back, 18, 0, -4)
            .Set(m.Head, -12, 0, 14)
            .Set(m.Mouth, 24)
            .Set(m.Fist, 1.3f, 0.6f, 1.2f);
        m.At(2.5f, KeyEasing.In)
            .Set(m.Hips, 0, -0.52f, 0.6f)
            .Set(m.Back, 54, 0, -6)
            .Set(m.Chest, 4)
            .Set(m.Head, 24, 24, 30)
            .Set(m.Fist, 1.7f, 0.34f, 2.6f)
            .Set(m.Hand, -1.7f, 0.2f, 1.2f);
        // The back gives from 54 to 50 and settles at 55, a small bounce after the impact. There
        // is no return to Rest, so the clip ends with him down.
        m.At(2.65f, KeyEasing.Out).Set(m.Back, 50);
        m.At(2.9f, KeyEasing.In).Set(m.Back, 55).Set(m.Mouth, 30);
        return m;
    }
}
