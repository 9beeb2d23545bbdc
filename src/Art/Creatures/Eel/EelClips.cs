using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Creatures;

/// <summary>The clips of one head, named as the states of its controller.</summary>
public static class EelClips
{
    public const string Folder = "Zombies/Animation/Eel/";

    /// <summary>Metres from a burrow to the player, for which the bite is made.</summary>
    public const float Reach = 7f;

    /// <summary>Seconds into the bite, and into the spit.</summary>
    public const float Strikes = 0.4f;

    private const float Level = 14f,
        Upright = -90f,
        Rearing = 22f;

    private static readonly Vector3 Up = new(0, 2.9f, 0.6f),
        Under = new(0, -1.6f, 0),
        Reared = new(0, 4.1f, -0.3f);

    public static readonly CreatureClips All = new(
        "eel-clips",
        EelSkeleton.Shared,
        Hidden,
        Rise,
        () => Idle("Idle_1", 3.2f, 1),
        () => Idle("Idle_2", 4.1f, -1),
        Rear,
        Bite,
        Spit,
        Behit,
        GetOff,
        () => Die("Die_1", 1),
        () => Die("Die_2", -1)
    );

    [ClipFolder(Folder)]
    public static Clip? Find(string name) => All.Find(name);

    private static EelMotion Hidden() => new("Hidden", 0.2f, Under, Upright);

    private static EelMotion Rise()
    {
        var m = new EelMotion("Rise", 1.3f, Under, Upright);
        m.At(0.5f).Set(m.Place, 0, 3.7f, 0).Set(m.Head, -70).Set(m.Mouth, 60).Set(m.Writhe, 0.3f);
        return Settled(m);
    }

    private static EelMotion Idle(string name, float seconds, float side)
    {
        var m = new EelMotion(name, seconds, Up, Level, loops: true);
        m.At(0f).Set(m.Place, Up.X, Up.Y, Up.Z).Set(m.Head, Level, 0, 0).Set(m.Mouth, 14);
        m.At(seconds * 0.3f).Set(m.Place, 0.4f * side, Up.Y + 0.35f * side, 0.4f).Set(m.Head, Level, -16 * side, 8 * side).Set(m.Mouth, 38);
        m.At(seconds * 0.7f).Set(m.Place, -0.35f * side, Up.Y + 0.2f * side - 0.1f, 0.9f).Set(m.Head, Level - 6, 14 * side, -8 * side).Set(m.Mouth, 22);
        return m;
    }

    /// <summary>Long enough for two aimed shots at the throat.</summary>
    private static EelMotion Rear()
    {
        var m = new EelMotion("Pre-attack", 1.6f, Up, Level);
        m.At(0.45f).Set(m.Place, 0, 3.9f, 0).Set(m.Head, -35).Set(m.Mouth, 55).Set(m.Writhe, 0.08f);
        m.At(1.2f).Set(m.Place, 0, 4f, -0.15f).Set(m.Head, -25).Set(m.Mouth, 66);
        m.At(1.6f).Set(m.Place, Reared.X, Reared.Y, Reared.Z).Set(m.Head, Rearing).Set(m.Mouth, 30);
        return m;
    }

    private static EelMotion Bite()
    {
        var m = new EelMotion("Bite", 1.4f, Reared, Rearing) { HitTime = Strikes };
        m.At(0.22f).Set(m.Place, 0, 2.9f, 2.6f).Set(m.Mouth, 80);
        m.At(Strikes).Set(m.Place, 0, 1.85f, Reach - 2.1f).Set(m.Head, 8).Set(m.Mouth, 70);
        m.At(0.5f).Set(m.Place, 0, 1.8f, Reach - 2.1f).Set(m.Head, 8, 0, 18).Set(m.Mouth, 0);
        m.At(0.7f).Set(m.Place, 0.2f, 2f, Reach - 2.9f).Set(m.Head, 8, 10, -18).Set(m.Mouth, 2);
        return Settled(m);
    }

    private static EelMotion Spit()
    {
        var m = new EelMotion("Spit", 1.1f, Reared, Rearing) { HitTime = Strikes };
        m.At(0.22f).Set(m.Place, 0, 3.8f, -0.8f).Set(m.Head, -10).Set(m.Mouth, 2);
        m.At(Strikes).Set(m.Place, 0, 3.1f, 1.2f).Set(m.Head, 12).Set(m.Mouth, 75);
        return Settled(m);
    }

    private static EelMotion Behit()
    {
        var m = new EelMotion("Behit", 0.8f, Reared, -25f);
        m.At(0.2f).Set(m.Place, 0.5f, 3.5f, -1.2f).Set(m.Head, -85, 20).Set(m.Mouth, 70).Set(m.Writhe, 0.4f);
        m.At(0.5f).Set(m.Place, -0.4f, 3f, -0.2f).Set(m.Head, -30, -30);
        return Settled(m);
    }

    private static EelMotion GetOff()
    {
        var m = new EelMotion("GetOff", 0.9f, Up, Level);
        m.At(0.35f).Set(m.Place, 0, 2.4f, 0.1f).Set(m.Head, -75).Set(m.Mouth, 0);
        m.At(0.9f).Set(m.Place, Under.X, Under.Y, Under.Z).Set(m.Head, Upright);
        return m;
    }

    /// <summary>It screams at the sky, falls full length, and is dragged back under by its own weight.</summary>
    private static EelMotion Die(string name, float side)
    {
        var m = new EelMotion(name, 3.6f, Up, Level);
        m.At(0.35f).Set(m.Place, -0.4f * side, 4.2f, -0.3f).Set(m.Head, -75).Set(m.Mouth, 75).Set(m.Writhe, 0.5f);
        m.At(0.8f).Set(m.Place, 0.5f * side, 3.6f, 0.6f).Set(m.Head, -40, 25 * side);
        m.At(1.3f).Set(m.Place, 1.1f * side, 0.3f, 3f).Set(m.Head, 8, 25 * side, 55 * side).Set(m.Mouth, 35).Set(m.Writhe, 0.15f);
        m.At(1.45f).Set(m.Place, 1.1f * side, 0.38f, 3.05f);
        m.At(2.2f).Set(m.Place, 1.05f * side, 0.28f, 2.9f).Set(m.Head, 6, 25 * side, 65 * side);
        m.At(3.1f).Set(m.Place, 0.1f * side, 0.2f, 0.3f).Set(m.Head, -45, 10 * side, 20 * side).Set(m.Mouth, 10);
        m.At(3.6f).Set(m.Place, Under.X, Under.Y, Under.Z).Set(m.Head, Upright, 0, 0);
        return m;
    }

    private static EelMotion Settled(EelMotion m)
    {
        m.At(m.Seconds).Set(m.Place, Up.X, Up.Y, Up.Z).Set(m.Head, Level, 0, 0).Set(m.Mouth, 14).Set(m.Writhe, 0.16f);
        return m;
    }
}
