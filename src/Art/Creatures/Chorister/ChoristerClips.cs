/*
 * Writes the creature's seven motions as keyframes and offers them as baked clips. Each private
 * method builds a fresh ChoristerMotion, sets keys on its curves and returns it; curves without
 * keys stay at the praying stance they start from. All holds these methods uncalled, and the first
 * lookup through Find bakes the set or reads it from the cache. Attack, Howl and Hit pass through
 * Composed, which leads them back to that stance, while Death stays down.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Creatures;

/// <summary>It walks as in a procession until it is hurt. After its song it runs with its sleeves behind it.</summary>
public static class ChoristerClips
{
    public const string Folder = "Zombies/Animation/Chorister/";

    /// <summary>Seconds into the attack.</summary>
    public const float BlowLands = 0.7f;

    /// <summary>
    /// Lookup goes by the name written inside each motion, not by the method's name. Those names
    /// must differ, since loading adds them to a dictionary that throws on a duplicate key.
    /// </summary>
    public static readonly CreatureClips All = new("chorister-clips", ChoristerSkeleton.Shared, Idle, Walk, Run, Attack, Howl, Hit, Death);

    /// <summary>
    /// Gives null for a name that no motion carries. The first call loads all the clips, not just
    /// the one asked for.
    /// </summary>
    [ClipFolder(Folder)]
    public static Clip? Find(string name) => All.Find(name);

    private static ChoristerMotion Idle()
    {
        // Head and chest tilt against each other, with the turning point at half of the 3 seconds.
        // Only z is given, so the chest keeps its lean of 3 degrees and the head its -8.
        var m = new ChoristerMotion("Idle", 3f, loops: true);
        m.At(0f).Set(m.Chest, z: -3).Set(m.Head, z: 14).Set(m.Mouth, 0);
        m.At(1.5f).Set(m.Chest, z: 3).Set(m.Head, z: -6).Set(m.Mouth, 0.02f);
        return m;
    }

    /// <summary>
    /// Needs no keys: Pose swings the thighs 19 degrees each way from Stride alone, and the hands
    /// stay joined because Hands and Wrists keep their starting values.
    /// </summary>
    private static ChoristerMotion Walk() => new("Walk", 1.1f, loops: true) { Speed = 1.2f, Stride = 19f };

    private static ChoristerMotion Run()
    {
        var m = new ChoristerMotion("Run", 0.7f, loops: true) { Speed = 2.4f, Stride = 26f };
        // Rotations add up along the body: hips 8 and chest 20 lean it 28 degrees forward, and the
        // head's -34 lifts the face again to about -6. The head's zeros clear the tilt of 14 that
        // it starts with. Wrists at 0 part the palms, and a negative z puts the hands behind the
        // chest.
        m.At(0f).Set(m.HipsRotation, 8).Set(m.Chest, 20).Set(m.Head, -34, 0, 0).Set(m.Hands, 0.58f, -0.06f, -0.2f).Set(m.Wrists, 0).Set(m.Mouth, 0.04f);
        m.At(0.35f).Set(m.Hands, 0.6f, 0.06f, -0.16f);
        return m;
    }

    /// <summary>Both hands up as for a blessing, and down with the nails.</summary>
    private static ChoristerMotion Attack()
    {
        // HitTime and the key of the striking pose share one constant, so moving the blow moves
        // both. It must stay between the neighbouring keys at 0.48 and 0.92.
        var m = new ChoristerMotion("Attack", 1.5f) { HitTime = BlowLands };
        m.At(0.48f).Set(m.Hands, 0.36f, 0.6f, 0.02f).Set(m.Wrists, 0).Set(m.Chest, -14).Set(m.Head, 8, 0, 0).Set(m.Mouth, 0.04f).Set(m.Hips, z: -0.06f);
        m.At(BlowLands).Set(m.Hands, 0.16f, 0.3f, 0.48f).Set(m.Chest, 28).Set(m.Head, -30).Set(m.Hips, 0, -0.04f, 0.2f).Set(m.Knees, 24);
        m.At(0.92f).Set(m.Hands, 0.14f, 0.04f, 0.44f).Set(m.Chest, 32).Set(m.Wrists, 0);
        return Composed(m);
    }

    private static ChoristerMotion Howl()
    {
        var m = new ChoristerMotion("Howl", 2f);
        // Doubles over with the mouth still shut, so that the throw back at 0.55 has somewhere to
        // come from.
        m.At(0.25f).Set(m.Chest, 22).Set(m.Head, 22, 0, 0).Set(m.Hands, 0.06f, 0.02f, 0.32f).Set(m.Knees, 20).Set(m.Hips, y: -0.03f);
        m.At(0.55f)
            .Set(m.Chest, -16)
            .Set(m.Head, -14)
            .Set(m.Hands, 0.64f, 0.36f, 0.04f)
            .Set(m.Wrists, 0)
            .Set(m.Mouth, 0.08f)
            .Set(m.Knees, 0)
            .Set(m.Hips, y: 0.02f);
        for (int shake = 0; shake < 8; shake++)
        {
            // Even shakes tilt the head to -5 degrees and odd ones to 5, while the jaw opens to
            // 0.07 and 0.085 in turn. The eight keys run from 0.68 to 1.52 seconds, just short of
            // the next key at 1.55; more shakes would run past it.
            m.At(0.68f + shake * 0.12f).Set(m.Head, -16, 0, shake % 2 * 10 - 5).Set(m.Mouth, 0.07f + shake % 2 * 0.015f);
        }

        m.At(1.55f).Set(m.Chest, -19).Set(m.Hands, 0.6f, 0.45f, 0f).Set(m.Wrists, 0);
        return Composed(m);
    }

    private static ChoristerMotion Hit()
    {
        var m = new ChoristerMotion("Hit", 0.4f);
        m.At(0.1f)
            .Set(m.Chest, -14, 12)
            .Set(m.Head, -22, 0, -12)
            .Set(m.Hands, 0.26f, -0.05f, 0.26f)
            .Set(m.Wrists, 0.3f)
            .Set(m.Hips, z: -0.06f)
            .Set(m.Mouth, 0.04f);
        return Composed(m);
    }

    /// <summary>To its knees, and from there on its face.</summary>
    private static ChoristerMotion Death()
    {
        var m = new ChoristerMotion("Death", 2.6f);
        // Keying the hips at 0 holds them up until here, so the drop of half a metre falls between
        // 0.25 and 0.7 seconds.
        m.At(0.25f).Set(m.Chest, -18).Set(m.Head, -30).Set(m.Hands, 0.45f, 0.1f, 0.1f).Set(m.Wrists, 0).Set(m.Mouth, 0.06f).Set(m.Hips, y: 0).Set(m.Knees, 8);
        // HipsRotation is keyed at 0 for the same reason: the body sinks upright onto bent knees,
        // and only afterwards tips over to 88 degrees.
        m.At(0.7f).Set(m.Hips, 0, -0.5f, 0.05f).Set(m.Knees, 125).Set(m.Chest, 4).Set(m.Hands, 0.3f, -0.34f, 0.05f).Set(m.HipsRotation, 0);
        m.At(1.1f).Set(m.Hips, 0, -0.5f, 0.1f).Set(m.Knees, 120).Set(m.Head, 25).Set(m.HipsRotation, 10);
        m.At(1.55f).Set(m.Hips, 0, -0.82f, 0.6f).Set(m.HipsRotation, 88).Set(m.Knees, 8).Set(m.Chest, 0).Set(m.Head, 0, 65, 0).Set(m.Hands, 0.5f, 0.25f, 0.08f);
        m.At(1.7f).Set(m.Hips, 0, -0.82f, 0.62f).Set(m.HipsRotation, 88).Set(m.Knees, 8);
        return m;
    }

    /// <summary>Ends the clip with folded hands.</summary>
    private static ChoristerMotion Composed(ChoristerMotion m)
    {
        // These values repeat the ones the curves start with in ChoristerMotion's constructor, so
        // a change there belongs here too. HipsRotation is not reset, which holds as long as the
        // callers leave it without keys.
        Vector3 hands = ChoristerMotion.Praying;
        m.At(m.Seconds)
            .Set(m.Hands, hands.X, hands.Y, hands.Z)
            .Set(m.Wrists, 1)
            .Set(m.Chest, 3, 0, 0)
            .Set(m.Head, -8, 0, 14)
            .Set(m.Mouth, 0)
            .Set(m.Hips, 0, 0, 0)
            .Set(m.Knees, 0);
        return m;
    }
}
