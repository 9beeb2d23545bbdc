/*
 * Defines the queen's animation clips as keyed poses and finds them by name. Load gathers one
 * factory per clip with the shared skeleton; Find searches a set that is loaded once. Rest,
 * Spread, Falling and Grounded key whole postures that several clips share, and return the
 * keyframe so that a clip can alter single curves afterwards. Being struck runs through three
 * clips, Struck, Drop and Land, which are built twice under different names: once to recover and
 * once to die.
 */
using SableFen.Art.Motion.Authoring;
using SableFen.Engine;

namespace SableFen.Art.Creatures;

/// <summary>She swims in the air like a jellyfish, and lies on the ground like one.</summary>
public static class QueenClips
{
    private static readonly CreatureClips forTables = Load();

    /// <summary>A set of its own for whoever puts events on the clips.</summary>
    public static CreatureClips Load() =>
        new(
            "queen-clips",
            QueenSkeleton.Shared,
            Rise,
            Hover,
            Dart,
            Strike,
            Howl,
            Call,
            Daze,
            () => Struck("Behit_Start", 0.45f),
            () => Drop("Behit_Falling"),
            () => Land("Behit_End", 22),
            () => Struck("Dead", 1.1f),
            () => Drop("DeadIdle"),
            () => Land("DeadEnd", 84)
        );

    /// <summary>
    /// Searches the one shared set, not a fresh one. The result may be null, so callers have to
    /// allow for a missing clip.
    /// </summary>
    [ClipFolder("Zombies/Animation/Queen/")]
    public static Clip? Find(string name) => forTables.Find(name);

    /// <summary>
    /// The neutral pose, with a key on each of the eight curves, so nothing lingers from the key
    /// before. Clips start from it or return to it.
    /// </summary>
    private static CurveKeyframe Rest(this QueenMotion m, float time) =>
        m.At(time, KeyEasing.InOut)
            .Set(m.Hips, 0, 0, 0)
            .Set(m.Back, 0, 0, 0)
            .Set(m.Chest, 0, 0, 0)
            .Set(m.Head, 10, 0, 0)
            .Set(m.Mouth, 4)
            .Set(m.Hands, 0.62f, -0.75f, 0.35f)
            .Set(m.Flare, 0, 0, 0)
            .Set(m.Wave, 9);

    /// <summary>
    /// Open posture with arms raised, mouth wide and roots flung out. It also keys all eight
    /// curves; Howl ends on it and Call sways around it, so a change here moves both.
    /// </summary>
    private static CurveKeyframe Spread(this QueenMotion m, float time) =>
        m.At(time, KeyEasing.InOut)
            .Set(m.Hips, 0, 0.15f, 0)
            .Set(m.Back, 14, 0, 0)
            .Set(m.Chest, -10, 0, 0)
            .Set(m.Head, 0, 0, 0)
            .Set(m.Mouth, 44)
            .Set(m.Hands, 1.05f, 0.45f, 0.1f)
            .Set(m.Flare, 10, 24, 62)
            .Set(m.Wave, 12);

    /// <summary>
    /// The posture at the seam between Drop, which ends on it, and Land, which starts on it.
    /// Sharing it keeps the fall free of a jump.
    /// </summary>
    private static CurveKeyframe Falling(this QueenMotion m, float time) =>
        m.At(time, KeyEasing.InOut)
            .Set(m.Hips, 0, -0.7f, 0)
            .Set(m.Chest, -10, 0, 8)
            .Set(m.Head, -20, 0, 0)
            .Set(m.Mouth, 34)
            .Set(m.Hands, 0.6f, 0.9f, 0.2f)
            .Set(m.Flare, 26, 60, 105)
            .Set(m.Wave, 10);

    /// <param name="slump">Degrees by which her trunk has sunk forward.</param>
    private static CurveKeyframe Grounded(this QueenMotion m, float time, float slump, KeyEasing easing = KeyEasing.InOut) =>
        m.At(time, easing)
            .Set(m.Hips, 0, -1.32f, 0)
            .Set(m.Chest, slump, 0, 6)
            .Set(m.Head, 14, 0, 12)
            .Set(m.Mouth, 16)
            .Set(m.Hands, 0.7f, -1.0f + slump * 0.007f, 0.4f)
            .Set(m.Flare, 8, 70, 96)
            .Set(m.Wave, 2);

    /// <summary>Out of the stump, closed like a bud.</summary>
    private static QueenMotion Rise()
    {
        var m = new QueenMotion("Appear", 3.2f) { Waves = 2 };
        // She starts 4 metres below her place, turned 120 degrees away, with her roots drawn
        // inward. By 1.8 seconds she has risen and unwound.
        m.At(0).Set(m.Hips, 0, -4f, 0).Set(m.Back, 0, -120).Set(m.Head, 35).Set(m.Hands, -0.3f, -0.1f, 0.32f).Set(m.Flare, -20, -12, 0).Set(m.Wave, 2);
        m.At(1.8f, KeyEasing.Out)
            .Set(m.Hips, 0, 0.5f, 0)
            .Set(m.Back, 0, 0)
            .Set(m.Head, 30)
            .Set(m.Hands, -0.2f, -0.1f, 0.4f)
            .Set(m.Flare, -16, -10, 0)
            .Set(m.Mouth, 4);
        // Overriding the hips lifts her to 0.8 as she opens, before she settles at 0.4.
        m.Spread(2.3f).Set(m.Hips, 0, 0.8f, 0);
        m.Rest(3.2f).Set(m.Hips, 0, 0.4f, 0);
        return m;
    }

    private static QueenMotion Hover()
    {
        var m = new QueenMotion("Idle", 2.6f, loops: true);
        m.Rest(0);
        // The far point of the sway lies at half of the 2.6 seconds. No end key repeats the rest
        // pose, since the clip loops back to its first one.
        m.At(1.3f, KeyEasing.InOut).Set(m.Hips, y: 0.12f).Set(m.Head, 6, 0, 10).Set(m.Flare, 5, 8, 12);
        return m;
    }

    /// <summary>One stroke of the bell.</summary>
    private static QueenMotion Dart()
    {
        var m = new QueenMotion("Move", 1f);
        m.Rest(0).Set(m.Flare, 14, 26, 36);
        // The stroke: the roots snap inward within a quarter second while she leans forward and
        // sweeps her hands back. The next key opens them again more slowly.
        m.At(0.25f, KeyEasing.Out).Set(m.Back, 16).Set(m.Head, -6).Set(m.Hands, 0.4f, -1f, -0.4f).Set(m.Flare, -16, -14, -4);
        m.At(0.75f, KeyEasing.InOut).Set(m.Back, -8).Set(m.Head, 16).Set(m.Hands, 0.9f, -0.4f, 0.4f).Set(m.Flare, 14, 24, 30);
        m.Rest(1f);
        return m;
    }

    /// <summary>Both hands gather it at the crown for long enough to raise a shield; then she throws her head forward.</summary>
    private static QueenMotion Strike()
    {
        // HitTime matches the key at 1.6, where the chest has swung from -20 to 20 degrees. Move
        // the two together, or the blow lands out of step with the gesture.
        var m = new QueenMotion("Attack", 2.7f) { HitTime = 1.6f, Waves = 2 };
        m.Rest(0);
        m.At(0.45f).Set(m.Hands, 1.1f, 0.1f, 0.2f);
        m.At(0.9f).Set(m.Hips, y: 0.2f).Set(m.Chest, -12).Set(m.Head, -4).Set(m.Hands, 0.6f, 0.85f, 0.15f).Set(m.Flare, 12, 26, 46).Set(m.Mouth, 14);
        // The gathered pose is held with little change from 0.9 to here, then let go in 0.18
        // seconds.
        m.At(1.42f, KeyEasing.InOut).Set(m.Back, -8).Set(m.Chest, -20).Set(m.Head, -10).Set(m.Hands, 0.4f, 1f, 0).Set(m.Flare, 18, 36, 66);
        m.At(1.6f, KeyEasing.In)
            .Set(m.Hips, 0, 0, 0.3f)
            .Set(m.Back, 14)
            .Set(m.Chest, 20)
            .Set(m.Head, -18)
            .Set(m.Mouth, 44)
            .Set(m.Hands, 0.35f, -0.1f, 1.1f)
            .Set(m.Flare, -12, -12, -6);
        m.At(2f, KeyEasing.Out).Set(m.Back, 10).Set(m.Mouth, 30).Set(m.Hands, 0.5f, -0.3f, 1f);
        m.Rest(2.7f);
        return m;
    }

    private static QueenMotion Howl()
    {
        var m = new QueenMotion("Howl", 1.1f);
        m.Rest(0);
        // She curls up and sinks first, so that the spread that follows reads as a burst.
        m.At(0.55f, KeyEasing.InOut).Set(m.Hips, y: -0.2f).Set(m.Chest, 26).Set(m.Head, 24).Set(m.Hands, -0.15f, -0.3f, 0.5f).Set(m.Flare, -14, -14, -20);
        m.Spread(1.1f);
        return m;
    }

    private static QueenMotion Call()
    {
        var m = new QueenMotion("HowlLoop", 2.4f, loops: true) { Waves = 3 };
        // The loop starts from the pose Howl ends on, except for the head, which is already turned
        // to one side.
        m.Spread(0).Set(m.Head, 2, -18, -6);
        m.Spread(1.2f).Set(m.Head, -4, 18, 6).Set(m.Hips, y: 0.3f).Set(m.Mouth, 36).Set(m.Hands, 0.9f, 0.7f, 0.2f);
        return m;
    }

    private static QueenMotion Struck(string name, float seconds)
    {
        // The cast truncates, which keeps the number of waves whole: 0.45 seconds give 1 and 1.1
        // seconds give 3.
        var m = new QueenMotion(name, seconds) { Waves = 1 + (int)(seconds * 2) };
        m.Rest(0);
        // The blow peaks at 0.12 whatever the length, so seconds must be greater than that.
        m.At(0.12f, KeyEasing.Out)
            .Set(m.Hips, 0, 0.1f, -0.25f)
            .Set(m.Chest, -30, 14)
            .Set(m.Head, -26)
            .Set(m.Mouth, 46)
            .Set(m.Hands, 0.9f, 0.1f, 0.6f)
            .Set(m.Wave, 22);
        m.At(seconds, KeyEasing.InOut).Set(m.Chest, -16, -10).Set(m.Hands, 0.8f, 0.5f, 0.3f).Set(m.Flare, 10, 20, 30);
        return m;
    }

    private static QueenMotion Drop(string name)
    {
        var m = new QueenMotion(name, 0.6f);
        // Chest, head, hands and flare repeat the values Struck ends with, so the two clips join.
        // Change them in both places.
        m.At(0).Set(m.Chest, -16, -10).Set(m.Head, -26).Set(m.Mouth, 40).Set(m.Hands, 0.8f, 0.5f, 0.3f).Set(m.Flare, 10, 20, 30);
        m.Falling(0.6f);
        return m;
    }

    private static QueenMotion Land(string name, float slump)
    {
        var m = new QueenMotion(name, 0.7f);
        m.Falling(0);
        // The impact overshoots by 26 degrees but stops at 70. A slump of 22 dips to 48 and comes
        // back up, whereas 84 halts at 70 and then sinks on to 84.
        m.Grounded(0.16f, MathF.Min(slump + 26, 70), KeyEasing.Out);
        m.Grounded(0.7f, slump);
        return m;
    }

    private static QueenMotion Daze()
    {
        var m = new QueenMotion("Dizzy", 2f, loops: true);
        // A slump of 22 is also where Behit_End comes to rest, so the daze can follow it without a
        // jolt.
        m.Grounded(0, 22);
        m.Grounded(1f, 30).Set(m.Chest, z: -10).Set(m.Head, 8, -16, -18);
        return m;
    }
}
