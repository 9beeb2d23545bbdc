/*
 * Holds the bat's five clips and finds them by name. Each builder sets a few keys on the curves of
 * a BatMotion, which adds the wing beat, the swinging bell and the trailing joints by itself. A
 * key needs only the curves that change at that time. Lean is in degrees, places are in metres and
 * times in seconds from the start of the clip.
 */
using SableFen.Engine;

namespace SableFen.Art.Creatures;

/// <summary>It flies half upright, so that the player sees its wings and not their edge.</summary>
public static class BatClips
{
    /// <summary>
    /// Bite and Hit go back to this lean at their end, so that they run on into Hover.
    /// </summary>
    private const float Hovering = -58f;

    public static readonly CreatureClips All = new("bat-clips", BatSkeleton.Shared, Hover, Fly, Bite, Hit, Death);

    [ClipFolder("Zombies/Animation/Bat/")]
    public static Clip? Find(string name) => All.Find(name);

    private static BatMotion Hover()
    {
        // Four whole beats in 1.6 s: the wings end where they began, and the loop shows no jump.
        var m = new BatMotion("Hover", 1.6f, 4, Hovering, loops: true);
        m.At(0f).Set(m.Place, 0, 0).Set(m.Trunk, z: 0);
        m.At(0.4f).Set(m.Place, 0.1f, 0.04f).Set(m.Trunk, z: -8);
        m.At(1.2f).Set(m.Place, -0.1f, -0.03f).Set(m.Trunk, z: 8);
        return m;
    }

    private static BatMotion Fly()
    {
        // Speed also reaches the pose: at 5.2 it trails the bell by 26 degrees.
        var m = new BatMotion("Fly", 1.6f, 4, -34f, loops: true) { Speed = 5.2f };
        m.At(0f).Set(m.Wings, 48).Set(m.Place, 0).Set(m.Trunk, z: 0);
        m.At(0.4f).Set(m.Place, 0.16f).Set(m.Trunk, z: -16);
        m.At(1.2f).Set(m.Place, -0.16f).Set(m.Trunk, z: 16);
        return m;
    }

    /// <summary>Up and back with spread wings, a stoop to the player's face, and away again.</summary>
    private static BatMotion Bite()
    {
        var m = new BatMotion("Bite", 1f, 3, Hovering) { HitTime = 0.55f };
        m.At(0.28f).Set(m.Place, 0, 0.28f, -0.25f).Set(m.Trunk, -78).Set(m.Wings, 14, 20, -8).Set(m.Mouth, 52);
        m.At(0.44f).Set(m.Place, 0, 0.08f, 0.9f).Set(m.Trunk, -20).Set(m.Wings, 10, 35, 30);
        // The furthest reach and the widest bite fall on HitTime. If one of these times moves, the
        // others have to follow.
        m.At(0.55f).Set(m.Place, 0, -0.08f, 1.5f).Set(m.Trunk, -60).Set(m.Wings, 30, -12, 0).Set(m.Mouth, 55);
        m.At(0.62f).Set(m.Mouth, 2);
        m.At(1f).Set(m.Place, 0, 0, 0).Set(m.Trunk, Hovering).Set(m.Wings, 40, 6, 0).Set(m.Mouth, 18);
        return m;
    }

    private static BatMotion Hit()
    {
        var m = new BatMotion("Hit", 0.4f, 1, Hovering);
        m.At(0.1f).Set(m.Place, 0.06f, -0.12f, -0.22f).Set(m.Trunk, -90, 18, 28).Set(m.Wings, 16, -25, 28).Set(m.Mouth, 50);
        // Wings 40, 6, 0 and mouth 18 repeat the values the BatMotion constructor starts from.
        // Change them there and here together, and at the end of Bite.
        m.At(0.4f).Set(m.Place, 0, 0, 0).Set(m.Trunk, Hovering, 0, 0).Set(m.Wings, 40, 6, 0).Set(m.Mouth, 18);
        return m;
    }

    /// <summary>Only its beginning is seen: the ragdoll takes over.</summary>
    private static BatMotion Death()
    {
        var m = new BatMotion("Death", 0.6f, 1, Hovering);
        m.At(0.2f).Set(m.Trunk, -100, 20, 30).Set(m.Wings, 8, -30, 35).Set(m.Mouth, 50);
        m.At(0.6f).Set(m.Trunk, -150, 30, 50).Set(m.Wings, 0, -45, 50);
        return m;
    }
}
