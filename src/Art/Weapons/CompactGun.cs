/*
 * Sculpts a compact gun in metres, muzzle towards negative z, as a body and a separate magazine
 * that lies along the top. MakeBody passes one sculpture to the shell, grips, barrel and sight in
 * turn, and solids are added before the cuts that go into them. Bore and Front tie the barrel
 * pieces to the muzzle point. The remaining overrides place the hands, the ejected cases and the
 * magazine's path during a reload, and set the gun's timing.
 */
using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Weapons;

/// <summary>All of it behind the trigger: a smooth shell like a tool's, and on top a long amber magazine full of brass.</summary>
public sealed class CompactGun() : GunDesign("P90")
{
    /// <summary>
    /// Height of the barrel's axis and the z of its front end. Muzzle and the barrel pieces use
    /// both, so moving the muzzle by these keeps them together.
    /// </summary>
    private const float Bore = 0.0020f,
        Front = -0.262f;
    /// <summary>
    /// Spaced 18.2 mm from -0.118, the last sits at 0.173, just short of the round housing that
    /// starts at 0.187. One more would run into it.
    /// </summary>
    private const int Rounds = 17;

    /// <summary>
    /// Has to enclose body and magazine: the sight's tube rises to 0.100, the grip reaches down to
    /// about -0.14 and the butt back to 0.270.
    /// </summary>
    public override Bounds Bounds => new(new(-0.050f, -0.165f, -0.285f), new(0.050f, 0.115f, 0.290f));

    public override Vector3 Muzzle => new(0, Bore, Front);

    /// <summary>It throws its cases down, behind the grip.</summary>
    public override Vector3 Ejection => new(0.006f, -0.060f, 0.120f);

    public override Vector3 Held => new(0.128f, -0.168f, 0.360f);

    public override Vector3 LeftHold => new(0.001f, -0.012f, 0.100f);

    public override Vector3 MagazineReach => new(-0.026f, 0.010f, -0.100f);

    public override float MagazineLean => -8;

    /// <summary>Up and off to the left: the magazine lies on top.</summary>
    public override Vector3 MagazineDirection => new(-0.110f, 0.036f, -0.010f);

    public override float Kick => 0.42f;

    public override float ShotTime => 0.28f;

    public override float ReloadTime => 2.4f;

    public override Sculpture MakeBody()
    {
        var gun = new Sculpture();
        AddShell(gun);
        AddGrips(gun);
        AddBarrel(gun);
        AddSight(gun);
        return gun;
    }

    public override Sculpture MakeMagazine()
    {
        var magazine = new Sculpture();
        Box(magazine, new(0, 0.0385f, 0.052f), new(0.0165f, 0.0105f, 0.1850f), 0.0050f, MaterialId.Leather);
        magazine.Add(new RoundCylinder(new(0, 0.0280f, 0.205f), new(0, 0.0480f, 0.205f), 0.0180f, 0.003f), MaterialId.Leather, 0.004f);

        // The rounds shine through its sides and its top.
        for (int i = 0; i < Rounds; i++)
        {
            float z = -0.118f + (i * 0.0182f);
            // The rounds lie across the magazine, and their rounded ends come out past its half
            // width of 0.0165, so brass shows on both sides. The tiny blend keeps the border
            // between brass and amber sharp.
            magazine.Add(new RoundCone(new(-0.0158f, 0.0385f, z), new(0.0158f, 0.0385f, z), 0.0052f, 0.0038f), MaterialId.Brass, 0.0004f);
            // Its top is at 0.0496, a little above the magazine's 0.0490; any lower and the strip
            // would be buried.
            Box(magazine, new(0, 0.0486f, z), new(0.0110f, 0.0010f, 0.0036f), 0.0008f, MaterialId.Brass);
        }

        Box(magazine, new(0, 0.0385f, -0.136f), new(0.0150f, 0.0095f, 0.0060f), 0.003f, MaterialId.Rubber);
        return magazine;
    }

    private static void AddShell(Sculpture gun)
    {
        Box(gun, new(0, -0.0020f, 0.040f), new(0.0230f, 0.0300f, 0.2060f), 0.0150f, MaterialId.Polymer);
        // The wide blend melts this deeper rear block into the main shell, giving one smooth curve
        // in place of a step.
        Box(gun, new(0, -0.0300f, 0.190f), new(0.0225f, 0.0480f, 0.0760f), 0.0170f, MaterialId.Polymer, blend: 0.016f);
        Box(gun, new(0, -0.0260f, 0.262f), new(0.0215f, 0.0560f, 0.0080f), 0.0070f, MaterialId.Rubber);

        // The shell's seam, its screws, and the selector under the trigger.
        foreach (float side in (ReadOnlySpan<float>)[1, -1])
        {
            // Reaches in to 0.0219 where the shell's side is at 0.0230, so the seam is about a
            // millimetre deep.
            gun.Carve(new RoundBox(new(0.0235f * side, 0.0070f, 0.060f), new(0.0016f, 0.0010f, 0.185f), 0.0005f), MaterialId.Rubber, 0.0008f);
            gun.Carve(new RoundBox(new(0.0230f * side, -0.0350f, 0.196f), new(0.0020f, 0.0160f, 0.0380f), 0.0060f), MaterialId.Polymer, 0.002f);
        }

        // Slightly more than the shell's half width of 0.0230, so that the heads show.
        Pin(gun, 0.0236f, -0.0060f, 0.228f, 0.0040f);
        Pin(gun, 0.0236f, -0.0060f, -0.110f, 0.0040f);
    }

    private static void AddGrips(Sculpture gun)
    {
        // One hole for the thumb behind the grip, another before it for the other hand.
        Box(gun, new(0, -0.0780f, 0.0330f), new(0.0155f, 0.0560f, 0.0200f), 0.0120f, MaterialId.Polymer, new(0, -0.30f, 0), 0.012f);
        // No hole is carved for the thumb. This rod and the next run from the grip's foot back and
        // up into the shell and leave the hole between them; they share an end and the radius
        // 0.0115, so the joint is smooth.
        gun.Add(new RoundCone(new(0, -0.1270f, 0.0520f), new(0, -0.1150f, 0.1000f), 0.0130f, 0.0115f), MaterialId.Polymer, 0.012f);
        gun.Add(new RoundCone(new(0, -0.1150f, 0.1000f), new(0, -0.0640f, 0.1480f), 0.0115f, 0.0160f), MaterialId.Polymer, 0.014f);
        Box(gun, new(0, -0.0600f, -0.1240f), new(0.0160f, 0.0360f, 0.0160f), 0.0110f, MaterialId.Polymer, new(0, 0.42f, 0), 0.012f);
        // The guard in front works the same way: two rods by way of low join the front grip to the
        // main one and enclose the other opening.
        Vector3 front = new(0, -0.0860f, -0.1120f),
            low = new(0, -0.0960f, -0.0600f),
            back = new(0, -0.0960f, 0.0060f);
        gun.Add(new RoundCone(front, low, 0.0075f, 0.0058f), MaterialId.Polymer, 0.008f);
        gun.Add(new RoundCone(low, back, 0.0058f, 0.0058f), MaterialId.Polymer, 0.008f);
        gun.Add(new RoundCone(new(0, -0.0350f, -0.0300f), new(0, -0.0720f, -0.0360f), 0.0048f, 0.0034f), MaterialId.Chrome, 0.002f);
    }

    private static void AddBarrel(Sculpture gun)
    {
        gun.Add(new RoundCylinder(new(0, Bore, -0.150f), new(0, Bore, Front), 0.0082f, 0.001f), MaterialId.Steel, 0.002f);
        gun.Add(new RoundCylinder(new(0, Bore, -0.214f), new(0, Bore, Front + 0.002f), 0.0118f, 0.0020f), MaterialId.Steel, 0.001f);
        gun.Add(new RoundCylinder(new(0, Bore, -0.156f), new(0, Bore, -0.180f), 0.0160f, 0.0030f), MaterialId.Steel, 0.002f);
        for (int i = 0; i < 4; i++)
        {
            // The half step puts the four cuts at 45, 135, 225 and 315 degrees, between top,
            // bottom and sides.
            float angle = (i + 0.5f) * MathF.Tau / 4;
            gun.Carve(
                new RoundBox(new(MathF.Sin(angle) * 0.0118f, Bore + (MathF.Cos(angle) * 0.0118f), -0.240f), new(0.0022f, 0.0022f, 0.0120f), 0.0010f),
                MaterialId.Rubber,
                0.0006f
            );
        }

        // Begins 2 cm inside and ends 2 cm beyond the front, which leaves the mouth open.
        gun.Carve(new RoundCylinder(new(0, Bore, Front + 0.02f), new(0, Bore, Front - 0.02f), 0.0050f, 0.0005f), MaterialId.Rubber, 0.0006f);
    }

    private static void AddSight(Sculpture gun)
    {
        // A bridge over the magazine carries a short tube.
        Box(gun, new(0, 0.0620f, -0.086f), new(0.0120f, 0.0075f, 0.0420f), 0.0030f, MaterialId.Steel);
        foreach (float side in (ReadOnlySpan<float>)[1, -1])
        {
            // The inner faces stand at 0.017, just outside the magazine's shell at 0.0165. The
            // bridge's underside, at 0.0545, likewise stays above the magazine.
            Box(gun, new(0.0200f * side, 0.0400f, -0.100f), new(0.0030f, 0.0260f, 0.0200f), 0.0020f, MaterialId.Steel, blend: 0.003f);
        }

        gun.Add(new RoundCylinder(new(0, 0.0830f, -0.060f), new(0, 0.0830f, -0.118f), 0.0170f, 0.0030f), MaterialId.Steel, 0.003f);
        // Longer than the tube at both ends, so one can look through it; a wall of 3.5 mm remains.
        gun.Carve(new RoundCylinder(new(0, 0.0830f, -0.04f), new(0, 0.0830f, -0.14f), 0.0135f, 0.0010f), MaterialId.Rubber, 0.001f);
    }
}
