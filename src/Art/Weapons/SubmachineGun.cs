/*
 * Builds a submachine gun from simple solids, in metres, with x to the right, y up and the barrel
 * along negative z. MakeBody passes one sculpture through six steps that rely on each other's
 * coordinates: the handguard overlaps the receiver, the front sight stands on the charging tube.
 * MakeMagazine returns a sculpture of its own, so that the magazine can move apart from the gun;
 * its top must fit the well in AddReceiver. Where solids and cuts meet, a cut comes after what it
 * opens and before what must stay whole.
 */
using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Weapons;

/// <summary>Short, round and black, with a slim curved magazine and a hood over its front sight. It hums rather than kicks.</summary>
public sealed class SubmachineGun() : GunDesign("MP5")
{
    private const float Bore = 0.0000f,
        Front = -0.372f;

    public override Bounds Bounds => new(new(-0.050f, -0.270f, -0.395f), new(0.050f, 0.075f, 0.290f));

    public override Vector3 Muzzle => new(0, Bore, Front);

    /// <summary>
    /// At the port that AddReceiver cuts around (0.020, 0.006, -0.070); move them together.
    /// </summary>
    public override Vector3 Ejection => new(0.022f, 0.004f, -0.070f);

    public override Vector3 Held => new(0.132f, -0.142f, 0.345f);

    public override Vector3 LeftHold => new(0.001f, -0.001f, 0.040f);

    public override Vector3 MagazineReach => new(-0.010f, -0.135f, -0.090f);

    public override float Kick => 0.55f;

    public override float ShotTime => 0.30f;

    public override float ReloadTime => 2.1f;

    public override Sculpture MakeBody()
    {
        var gun = new Sculpture();
        AddReceiver(gun);
        AddHandguard(gun);
        AddBarrel(gun);
        AddGrip(gun);
        AddStock(gun);
        AddSights(gun);
        return gun;
    }

    public override Sculpture MakeMagazine()
    {
        var magazine = new Sculpture();
        for (int i = 0; i < 6; i++)
        {
            // Six overlapping pieces make the curve: each is 0.037 high but only 0.031 below the
            // last. The squared term throws the lower ones further forward. From i = 0 to 5 the
            // centre goes from z -0.126 to -0.181, and the tilt from 0.04 to 0.35 radians.
            float bend = 0.04f + (i * 0.062f);
            var centre = new Vector3(0, -0.070f - (i * 0.031f), -0.126f - (i * i * 0.0020f) - (i * 0.001f));
            Box(magazine, centre, new(0.0105f, 0.0185f, 0.0205f), 0.0035f, MaterialId.Steel, new(0, bend, 0), 0.003f);
            foreach (float side in (ReadOnlySpan<float>)[1, -1])
            {
                Box(magazine, centre + new Vector3(0.0105f * side, 0, 0.002f), new(0.0012f, 0.0165f, 0.0045f), 0.001f, MaterialId.Steel, new(0, bend, 0));
            }
        }

        // Closes the last piece, whose centre is at y -0.225 and z -0.181. It isn't worked out
        // from the loop, so another count or spacing needs a new place and tilt here.
        Box(magazine, new(0, -0.244f, -0.184f), new(0.0125f, 0.0045f, 0.0235f), 0.0025f, MaterialId.Steel, new(0, 0.38f, 0));
        return magazine;
    }

    private static void AddReceiver(Sculpture gun)
    {
        gun.Add(new RoundCylinder(new(0, 0.004f, 0.098f), new(0, 0.004f, -0.196f), 0.0205f, 0.003f), MaterialId.Steel, 0.003f);
        Box(gun, new(0, -0.018f, -0.052f), new(0.0172f, 0.0175f, 0.144f), 0.006f, MaterialId.Steel, blend: 0.007f);

        // The tube of the charging handle over the barrel, its slot, and the handle on the left.
        gun.Add(new RoundCylinder(new(0, 0.0285f, -0.150f), new(0, 0.0285f, -0.318f), 0.0098f, 0.002f), MaterialId.Steel, 0.004f);
        // Cuts only the left skin of the tube, from x -0.0132 to -0.0068. The handle comes
        // afterwards because its root at x -0.008 lies in this slot and would be cut away.
        gun.Carve(new RoundBox(new(-0.0100f, 0.0305f, -0.245f), new(0.0032f, 0.0026f, 0.046f), 0.001f), MaterialId.Rubber, 0.0008f);
        gun.Add(new RoundCylinder(new(-0.008f, 0.0305f, -0.281f), new(-0.027f, 0.0345f, -0.281f), 0.0052f, 0.001f), MaterialId.Chrome, 0.001f);

        // Pressed steel: ribs along the sides, the port on the right, a pin behind.
        foreach (float side in (ReadOnlySpan<float>)[1, -1])
        {
            Box(gun, new(0.0205f * side, 0.0030f, 0.008f), new(0.0016f, 0.0022f, 0.072f), 0.001f, MaterialId.Steel);
            Box(gun, new(0.0185f * side, -0.0135f, -0.150f), new(0.0022f, 0.0085f, 0.030f), 0.002f, MaterialId.Steel);
        }

        // Cut after the ribs: the right one runs forward to z -0.064 and would otherwise cross the
        // port, whose rear edge is at -0.044.
        gun.Carve(new RoundBox(new(0.0200f, 0.0060f, -0.070f), new(0.0050f, 0.0085f, 0.026f), 0.002f), MaterialId.Rubber, 0.001f);
        Pin(gun, 0.0185f, -0.0250f, 0.078f, 0.0042f);
        // The well reaches down to y -0.0605 and the magazine's top piece up to -0.0515, so 9 mm
        // of the magazine are hidden in it.
        Box(gun, new(0, -0.0440f, -0.128f), new(0.0145f, 0.0165f, 0.0265f), 0.004f, MaterialId.Steel);
    }

    private static void AddHandguard(Sculpture gun)
    {
        gun.Add(new RoundCone(new(0, -0.0060f, -0.208f), new(0, -0.0050f, -0.298f), 0.0245f, 0.0215f), MaterialId.Rubber, 0.004f);
        Box(gun, new(0, -0.0160f, -0.252f), new(0.0200f, 0.0150f, 0.056f), 0.0095f, MaterialId.Rubber, blend: 0.006f);
        for (int i = 0; i < 6; i++)
        {
            // The grooves run from z -0.214 to -0.2915, each 4.4 mm wide, with 11.1 mm left
            // between them.
            float z = -0.214f - (i * 0.0155f);
            foreach (float side in (ReadOnlySpan<float>)[1, -1])
            {
                gun.Carve(new RoundBox(new(0.0245f * side, -0.0080f, z), new(0.0022f, 0.0110f, 0.0022f), 0.001f), MaterialId.Rubber, 0.001f);
            }
        }
    }

    private static void AddBarrel(Sculpture gun)
    {
        gun.Add(new RoundCylinder(new(0, Bore, -0.290f), new(0, Bore, Front), 0.0078f, 0.001f), MaterialId.Steel, 0.002f);
        gun.Add(new RoundCylinder(new(0, Bore, -0.322f), new(0, Bore, -0.336f), 0.0108f, 0.002f), MaterialId.Steel, 0.001f);
        for (int i = 0; i < 3; i++)
        {
            // Three lugs a third of a turn apart, the first on top. Sine goes to x and cosine to
            // y, so the angle grows from up towards the right, and a turn of -angle about z keeps
            // each box square to the barrel.
            float angle = i * MathF.Tau / 3;
            Box(
                gun,
                new(MathF.Sin(angle) * 0.0088f, Bore + (MathF.Cos(angle) * 0.0088f), -0.354f),
                new(0.0026f, 0.0026f, 0.0055f),
                0.001f,
                MaterialId.Steel,
                new(0, 0, -angle)
            );
        }

        // Goes 28 mm past Front to open the muzzle. WeaponPainter gives Rubber its dark last
        // colour, which makes the hole look deep.
        gun.Carve(new RoundCylinder(new(0, Bore, -0.345f), new(0, Bore, -0.40f), 0.0048f, 0.0005f), MaterialId.Rubber, 0.0006f);
    }

    private static void AddGrip(Sculpture gun)
    {
        Box(gun, new(0, -0.0420f, 0.010f), new(0.0160f, 0.0135f, 0.066f), 0.006f, MaterialId.Rubber, blend: 0.004f);
        Box(gun, new(0, -0.0960f, 0.0400f), new(0.0145f, 0.0500f, 0.0205f), 0.011f, MaterialId.Rubber, new(0, -0.34f, 0), 0.006f);
        Vector3 front = new(0, -0.052f, -0.064f),
            low = new(0, -0.082f, -0.056f),
            back = new(0, -0.084f, -0.008f);
        gun.Add(new RoundCone(front, low, 0.0038f, 0.0036f), MaterialId.Rubber, 0.003f);
        gun.Add(new RoundCone(low, back, 0.0036f, 0.0036f), MaterialId.Rubber, 0.004f);
        gun.Add(new RoundCone(new(0, -0.054f, -0.026f), new(0, -0.076f, -0.033f), 0.0042f, 0.003f), MaterialId.Chrome, 0.002f);
        gun.Add(new RoundCylinder(new(-0.0155f, -0.0400f, 0.016f), new(-0.0195f, -0.0400f, 0.016f), 0.0062f, 0.001f), MaterialId.Chrome, 0.0008f);
        Box(gun, new(-0.0205f, -0.0400f, 0.008f), new(0.0018f, 0.0024f, 0.0095f), 0.001f, MaterialId.Chrome);
    }

    /// <summary>Two rods and a plate, pulled out.</summary>
    private static void AddStock(Sculpture gun)
    {
        gun.Add(new RoundCylinder(new(0, 0.000f, 0.085f), new(0, 0.000f, 0.112f), 0.0228f, 0.004f), MaterialId.Steel, 0.002f);
        foreach (float side in (ReadOnlySpan<float>)[1, -1])
        {
            // Each rod starts inside the cap, which ends at z 0.112, and stops inside the plate,
            // whose front is at 0.2645.
            gun.Add(new RoundCone(new(0.0185f * side, -0.006f, 0.10f), new(0.0185f * side, -0.006f, 0.268f), 0.0042f, 0.0042f), MaterialId.Steel, 0.002f);
        }

        Box(gun, new(0, -0.0300f, 0.272f), new(0.0200f, 0.0440f, 0.0075f), 0.006f, MaterialId.Rubber);
    }

    private static void AddSights(Sculpture gun)
    {
        // The hood stands on the tube's end: a short pipe with a post in it.
        Box(gun, new(0, 0.0350f, -0.306f), new(0.0085f, 0.0090f, 0.0085f), 0.003f, MaterialId.Steel);
        gun.Add(new RoundCylinder(new(0, 0.0520f, -0.298f), new(0, 0.0520f, -0.314f), 0.0125f, 0.0015f), MaterialId.Steel, 0.002f);
        // Longer than the pipe at both ends, so it opens it right through and leaves a ring 2.7 mm
        // thick. The post is added later because it stands in this hole.
        gun.Carve(new RoundCylinder(new(0, 0.0520f, -0.28f), new(0, 0.0520f, -0.33f), 0.0098f, 0.0005f), MaterialId.Steel, 0.0008f);
        gun.Add(new RoundCone(new(0, 0.0400f, -0.306f), new(0, 0.0515f, -0.306f), 0.0016f, 0.0012f), MaterialId.Steel, 0.0006f);

        // A drum with holes of several sizes.
        Box(gun, new(0, 0.0275f, 0.055f), new(0.0105f, 0.0060f, 0.018f), 0.002f, MaterialId.Steel);
        gun.Add(new RoundCylinder(new(0, 0.0420f, 0.046f), new(0, 0.0420f, 0.064f), 0.0118f, 0.002f), MaterialId.Steel, 0.002f);
        // A single hole, 7 mm above the drum's centre, which brings it near the height of the
        // front post's tip.
        gun.Carve(new RoundCylinder(new(0, 0.0490f, 0.03f), new(0, 0.0490f, 0.08f), 0.0034f, 0.0004f), MaterialId.Rubber, 0.0005f);
    }
}
