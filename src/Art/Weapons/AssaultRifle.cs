/*
 * Sculpts the rifle in metres, with the muzzle towards negative z, up along y and the player's
 * side at negative x. MakeBody hands one sculpture through the Add methods, which add solids and
 * carve details from them; MakeMagazine builds a second one so that it can move alone. Box takes a
 * centre, half sizes and a rounding radius. Within a method, solids come before the cuts that go
 * into them, and that order has to be kept.
 */
using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Weapons;

/// <summary>Small rounding radii (2 to 6 mm) catch the light along every edge; that is what gives it weight.</summary>
public sealed class AssaultRifle() : GunDesign("AK47")
{
    /// <summary>
    /// The height 0.002 is the bore's axis, repeated in each barrel piece; raise one and the rest
    /// must follow.
    /// </summary>
    private static readonly Vector3 End = new(0, 0.002f, -0.665f);

    /// <summary>
    /// Encloses body and magazine with some room to spare: the muzzle is at -0.665, the butt ends
    /// at 0.297 and the magazine's foot lies near -0.25. Parts added beyond this need larger
    /// bounds.
    /// </summary>
    public override Bounds Bounds => new(new(-0.045f, -0.27f, -0.69f), new(0.045f, 0.085f, 0.32f));

    public override Vector3 Muzzle => End;

    /// <summary>
    /// Just outside the receiver, whose half width is 0.0185, on the side away from the player.
    /// </summary>
    public override Vector3 Ejection => new(0.022f, 0.006f, -0.085f);

    public override Sculpture MakeBody()
    {
        var rifle = new Sculpture();
        AddBarrel(rifle);
        AddHandguard(rifle);
        AddReceiver(rifle);
        AddGripAndStock(rifle);
        AddSights(rifle);
        return rifle;
    }

    private static void AddReceiver(Sculpture rifle)
    {
        Box(rifle, new(0, 0.002f, -0.055f), new(0.0185f, 0.024f, 0.135f), 0.006f, MaterialId.Steel);
        Box(rifle, new(0, -0.036f, -0.045f), new(0.0150f, 0.022f, 0.105f), 0.005f, MaterialId.Steel);
        Box(rifle, new(0, -0.050f, -0.118f), new(0.0175f, 0.026f, 0.038f), 0.004f, MaterialId.Steel);
        Box(rifle, new(0, 0.030f, -0.070f), new(0.0105f, 0.007f, 0.120f), 0.002f, MaterialId.Steel);
        // Twelve grooves, 19 mm apart from 0.038 to -0.171, turn the top rib into a rail. Each
        // cuts about 3 mm into it, as the rib's top is at 0.037 and the groove's floor near 0.034.
        for (int i = 0; i < 12; i++)
        {
            rifle.Carve(new RoundBox(new(0, 0.038f, 0.038f - i * 0.019f), new(0.02f, 0.0042f, 0.0042f), 0.0005f), MaterialId.Steel, 0.001f);
        }

        // Panel lines, pins and the fire selector on the side the player sees.
        rifle.Carve(new RoundBox(new(-0.0195f, -0.015f, -0.05f), new(0.0025f, 0.0016f, 0.14f), 0.0005f), MaterialId.Rubber, 0.001f);
        rifle.Carve(new RoundBox(new(-0.0195f, 0.006f, -0.085f), new(0.0035f, 0.0090f, 0.040f), 0.002f), MaterialId.Steel, 0.001f);
        Pin(rifle, 0.0185f, -0.030f, 0.030f, 0.0052f);
        Pin(rifle, 0.0185f, -0.030f, -0.075f, 0.0045f);
        Pin(rifle, 0.0185f, -0.030f, 0.000f, 0.0085f);
        Box(rifle, new(-0.0200f, -0.026f, -0.010f), new(0.0028f, 0.0035f, 0.016f), 0.002f, MaterialId.Chrome, new(0, 0.35f, 0));
        Box(rifle, new(-0.0240f, 0.012f, 0.045f), new(0.0120f, 0.0045f, 0.008f), 0.003f, MaterialId.Chrome);
        AddTrigger(rifle);
    }

    private static void AddTrigger(Sculpture rifle)
    {
        // The guard is two rods through three points. They share the point low and one radius, so
        // the bend has no step.
        Vector3 front = new(0, -0.060f, -0.078f),
            low = new(0, -0.087f, -0.066f),
            back = new(0, -0.085f, -0.020f);
        rifle.Add(new RoundCone(front, low, 0.0036f, 0.0036f), MaterialId.Steel, 0.003f);
        rifle.Add(new RoundCone(low, back, 0.0036f, 0.0036f), MaterialId.Steel, 0.003f);
        rifle.Add(new RoundCone(new(0, -0.055f, -0.045f), new(0, -0.078f, -0.052f), 0.0042f, 0.003f), MaterialId.Chrome, 0.002f);
    }

    private static void AddHandguard(Sculpture rifle)
    {
        Box(rifle, new(0, 0.001f, -0.315f), new(0.0245f, 0.0265f, 0.130f), 0.011f, MaterialId.Polymer);
        Box(rifle, new(0, 0.029f, -0.315f), new(0.0095f, 0.006f, 0.128f), 0.002f, MaterialId.Steel);
        for (int i = 0; i < 5; i++)
        {
            // Slots are 29 mm long at a pitch of 42, which leaves 13 mm of material between them.
            // The last, at -0.400, still lies within the handguard's front end at -0.445.
            float z = -0.232f - i * 0.042f;
            foreach (float side in (ReadOnlySpan<float>)[1, -1])
            {
                // The cut is centred just outside the surface at 0.0245 and reaches in to 0.019,
                // so it leaves a pocket 5.5 mm deep and not a hole through.
                rifle.Carve(new RoundBox(new(0.0255f * side, 0.006f, z), new(0.0065f, 0.0062f, 0.0145f), 0.004f), MaterialId.Rubber, 0.002f);
            }
        }
    }

    private static void AddBarrel(Sculpture rifle)
    {
        rifle.Add(new RoundCylinder(new(0, 0.002f, -0.40f), new(0, 0.002f, -0.62f), 0.0092f, 0.001f), MaterialId.Steel, 0.002f);
        rifle.Add(new RoundCylinder(new(0, 0.002f, -0.452f), new(0, 0.002f, -0.490f), 0.0150f, 0.003f), MaterialId.Steel, 0.003f);
        rifle.Add(new RoundCylinder(new(0, 0.002f, -0.600f), End, 0.0135f, 0.003f), MaterialId.Steel, 0.002f);
        // Carved on past End, to -0.70, so that the mouth is open; it goes 2.5 cm deep.
        rifle.Carve(new RoundCylinder(new(0, 0.002f, -0.640f), new(0, 0.002f, -0.70f), 0.0062f, 0.001f), MaterialId.Rubber, 0.001f);
        for (int i = 0; i < 3; i++)
        {
            // Wider than the muzzle piece, so each cut passes through from side to side.
            rifle.Carve(new RoundBox(new(0, 0.002f, -0.618f - i * 0.015f), new(0.03f, 0.0048f, 0.0036f), 0.001f), MaterialId.Rubber, 0.001f);
        }
    }

    /// <summary>A piece of its own, since it leaves the rifle. Five short boxes, each turned a little further, make the curve.</summary>
    public override Sculpture? MakeMagazine()
    {
        var magazine = new Sculpture();
        for (int i = 0; i < 5; i++)
        {
            // Each box leans 0.085 radians more than the one above, up to 0.34 for the last; the
            // foot plate continues with 0.36.
            float bend = i * 0.085f;
            // Squaring i makes the forward steps grow: 2.8 mm, then 8.4, 14 and 19.6. Downward
            // steps are 35 mm against boxes 42 mm tall, so neighbours overlap and the curve stays
            // closed.
            var centre = new Vector3(0, -0.085f - i * 0.035f, -0.120f - i * i * 0.0028f);
            Box(magazine, centre, new(0.0125f, 0.021f, 0.031f), 0.004f, MaterialId.Steel, new(0, bend, 0));
            foreach (float side in (ReadOnlySpan<float>)[1, -1])
            {
                // The rib is shifted along x only, the axis the boxes bend about, so the shift
                // needs no turning with them.
                Box(magazine, centre + new Vector3(0.0125f * side, 0, 0), new(0.0018f, 0.019f, 0.0035f), 0.0015f, MaterialId.Steel, new(0, bend, 0));
            }
        }

        Box(magazine, new(0, -0.248f, -0.170f), new(0.0155f, 0.006f, 0.036f), 0.003f, MaterialId.Polymer, new(0, 0.36f, 0));
        return magazine;
    }

    private static void AddGripAndStock(Sculpture rifle)
    {
        Box(rifle, new(0, -0.095f, 0.040f), new(0.0145f, 0.050f, 0.021f), 0.011f, MaterialId.Polymer, new(0, -0.36f, 0));
        rifle.Add(new RoundCylinder(new(0, -0.002f, 0.06f), new(0, -0.002f, 0.20f), 0.0145f, 0.002f), MaterialId.Steel, 0.003f);
        Box(rifle, new(0, -0.018f, 0.215f), new(0.0180f, 0.037f, 0.075f), 0.010f, MaterialId.Polymer);
        Box(rifle, new(0, -0.038f, 0.285f), new(0.0190f, 0.062f, 0.012f), 0.008f, MaterialId.Polymer);
        // A half width of 0.04 against the stock's 0.018 opens a window right through it.
        rifle.Carve(new RoundBox(new(0, -0.036f, 0.212f), new(0.04f, 0.0085f, 0.036f), 0.006f), MaterialId.Polymer, 0.003f);
    }

    private static void AddSights(Sculpture rifle)
    {
        Box(rifle, new(0, 0.034f, -0.470f), new(0.0060f, 0.022f, 0.010f), 0.003f, MaterialId.Steel, new(0, 0.10f, 0));
        rifle.Add(new RoundCone(new(0, 0.055f, -0.470f), new(0, 0.070f, -0.470f), 0.0026f, 0.0022f), MaterialId.Steel, 0.001f);
        foreach (float side in (ReadOnlySpan<float>)[1, -1])
        {
            // The lean takes its sign from side, so the two ears mirror each other about the front
            // post.
            Box(rifle, new(0.0095f * side, 0.062f, -0.470f), new(0.0022f, 0.012f, 0.0065f), 0.0015f, MaterialId.Steel, new(0, 0, -0.22f * side));
            Box(rifle, new(0.0120f * side, 0.051f, 0.015f), new(0.0028f, 0.014f, 0.0085f), 0.002f, MaterialId.Steel);
        }

        Box(rifle, new(0, 0.041f, 0.015f), new(0.0140f, 0.0060f, 0.016f), 0.002f, MaterialId.Steel);
        Box(rifle, new(0, 0.051f, 0.015f), new(0.0110f, 0.0070f, 0.0030f), 0.001f, MaterialId.Steel);
        // Comes last because the plate it pierces has to exist. The cut runs from -0.01 to 0.04,
        // well past both faces of the plate at 0.015, and makes a clear peephole.
        rifle.Carve(new RoundCylinder(new(0, 0.057f, -0.01f), new(0, 0.057f, 0.04f), 0.0052f, 0.0005f), MaterialId.Steel, 0.001f);
    }
}
