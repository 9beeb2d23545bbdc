/*
 * Sculpts a shotgun whose bolt moves by itself, and gives the numbers for its clips. MakeBody
 * builds the fixed parts into one Sculpture, handed from helper to helper; MakeSlide returns the
 * bolt and MakeShell the shell for the left hand, each to be moved on its own. The handguard
 * belongs to the body and stays still when the hand leaves it. All shapes share one gun space with
 * the muzzle toward negative z, so the bolt lies in the receiver's port only while both keep
 * matching numbers.
 */
using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Weapons;

/// <summary>Under a perforated shield the barrel, below it a tube as long; green handguard, a wire stock, a ring to aim through.</summary>
public sealed class SelfLoadingShotgun() : GunDesign("XM1014")
{
    /// <summary>
    /// Heights of barrel and tube, and the z of the muzzle. The barrel's end, its hole and Muzzle
    /// follow Front; tube, shield, clamp and front sight have z values of their own.
    /// </summary>
    private const float Bore = 0.0130f,
        Tube = -0.0230f,
        Front = -0.610f;

    public override Bounds Bounds => new(new(-0.050f, -0.190f, -0.635f), new(0.050f, 0.080f, 0.325f));

    public override Vector3 Muzzle => new(0, Bore, Front);

    public override Vector3 Ejection => new(0.024f, 0.004f, -0.060f);

    public override Vector3 Held => new(0.146f, -0.154f, 0.385f);

    public override Vector3 LeftHold => new(0, -0.012f, 0);

    public override Vector3 MagazineReach => new(0.000f, -0.060f, -0.165f);

    /// <summary>
    /// In HandsClips.Fire this makes a jerk back of 0.042 * 1.7 = 0.071.
    /// </summary>
    public override float Kick => 1.7f;

    /// <summary>
    /// Fire has the bolt shut again at 0.12 and the gun at rest at 0.41, so the bolt's whole trip
    /// fits into the early part of the shot.
    /// </summary>
    public override float ShotTime => 0.42f;

    /// <summary>
    /// Without a pump action LoadShells fits five shells into this, from 0.31 to 2.17 in steps of
    /// 0.465. Then comes the jerk at the bolt, which is fully back at 2.572 and shut at 2.642.
    /// </summary>
    public override float ReloadTime => 3.1f;

    /// <summary>
    /// Has to be above zero for the bolt to move at a shot: Fire leaves out its slide keys
    /// otherwise. The clips multiply it by GunDesign.Millimetre before they use it.
    /// </summary>
    public override float SlideTravel => 0.070f;

    public override bool LoadsShells => true;

    public override Sculpture MakeBody()
    {
        var gun = new Sculpture();
        AddReceiver(gun);
        AddHandguard(gun);
        AddBarrel(gun);
        AddStock(gun);
        AddSights(gun);
        return gun;
    }

    /// <summary>The bolt with its handle: it flies back by itself at every shot.</summary>
    public override Sculpture MakeSlide()
    {
        var bolt = new Sculpture();
        // Lies within the port that AddReceiver cuts: both begin at z -0.104, and the bolt's
        // height, -0.0025 to 0.0145, stays inside the port's -0.006 to 0.016. Move the two
        // together.
        Box(bolt, new(0.0165f, 0.0060f, -0.068f), new(0.0040f, 0.0085f, 0.0360f), 0.0020f, MaterialId.Chrome);
        // Starts inside the bolt and sticks out to x 0.042, well clear of the receiver's side at
        // 0.0195, so the handle stays in view as it travels.
        bolt.Add(new RoundCylinder(new(0.018f, 0.0020f, -0.092f), new(0.042f, 0.0020f, -0.092f), 0.0052f, 0.0016f), MaterialId.Chrome, 0.001f);
        return bolt;
    }

    public override Sculpture MakeShell()
    {
        var shell = new Sculpture();
        AddShell(shell, new(0.010f, -0.008f, -0.290f), new(0.006f, -0.004f, -0.350f));
        return shell;
    }

    private static void AddReceiver(Sculpture gun)
    {
        Box(gun, new(0, -0.0030f, -0.048f), new(0.0195f, 0.0330f, 0.120f), 0.0065f, MaterialId.Steel);
        gun.Carve(new RoundBox(new(0.0200f, 0.0050f, -0.062f), new(0.0060f, 0.0110f, 0.042f), 0.003f), MaterialId.Rubber, 0.001f);
        gun.Carve(new RoundBox(new(0, -0.0380f, -0.085f), new(0.0125f, 0.0050f, 0.042f), 0.003f), MaterialId.Rubber, 0.001f);
        // A shallow panel on the left side, only 0.0006 deep: the cut reaches -0.0189 and the side
        // lies at -0.0195.
        gun.Carve(new RoundBox(new(-0.0205f, -0.0040f, -0.050f), new(0.0016f, 0.0180f, 0.0820f), 0.004f), MaterialId.Steel, 0.001f);
        Pin(gun, 0.0205f, -0.0260f, 0.040f, 0.0042f);
        Pin(gun, 0.0205f, -0.0260f, -0.010f, 0.0036f);

        // A rail on top, for whoever brings a scope.
        Box(gun, new(0, 0.0320f, -0.050f), new(0.0100f, 0.0040f, 0.0900f), 0.0010f, MaterialId.Steel);
        for (int i = 0; i < 9; i++)
        {
            // Wider than the rail, so the slots cross it from side to side. They go down to 0.033,
            // which leaves the lower 0.005 of the rail whole, with teeth 0.0107 long between them.
            gun.Carve(new RoundBox(new(0, 0.0360f, 0.028f - (i * 0.0195f)), new(0.02f, 0.0030f, 0.0044f), 0.0005f), MaterialId.Rubber, 0.0006f);
        }

        Vector3 front = new(0, -0.036f, -0.064f),
            low = new(0, -0.080f, -0.056f),
            back = new(0, -0.082f, -0.006f);
        gun.Add(new RoundCone(front, low, 0.0042f, 0.0038f), MaterialId.Steel, 0.004f);
        gun.Add(new RoundCone(low, back, 0.0038f, 0.0040f), MaterialId.Steel, 0.004f);
        gun.Add(new RoundCone(new(0, -0.042f, -0.026f), new(0, -0.073f, -0.032f), 0.0044f, 0.003f), MaterialId.Chrome, 0.002f);
    }

    private static void AddHandguard(Sculpture gun)
    {
        Box(gun, new(0, -0.0170f, -0.268f), new(0.0260f, 0.0270f, 0.0980f), 0.0120f, MaterialId.Polymer);
        for (int i = 0; i < 6; i++)
        {
            foreach (float side in (ReadOnlySpan<float>)[1, -1])
            {
                // Mirrored by side. The slots reach in to x 0.0237, 0.0023 below the handguard's
                // flank.
                gun.Carve(
                    new RoundBox(new(0.0265f * side, -0.0190f, -0.196f - (i * 0.0270f)), new(0.0028f, 0.0120f, 0.0060f), 0.0026f),
                    MaterialId.Rubber,
                    0.001f
                );
            }
        }
    }

    private static void AddBarrel(Sculpture gun)
    {
        gun.Add(new RoundCylinder(new(0, Bore, -0.150f), new(0, Bore, Front), 0.0118f, 0.0012f), MaterialId.Steel, 0.002f);
        gun.Add(new RoundCylinder(new(0, Tube, -0.150f), new(0, Tube, -0.570f), 0.0136f, 0.0016f), MaterialId.Steel, 0.002f);
        gun.Add(new RoundCylinder(new(0, Tube, -0.556f), new(0, Tube, -0.592f), 0.0158f, 0.0030f), MaterialId.Steel, 0.002f);
        // Holds both tubes: from -0.026 to 0.016 it covers the middle of each, Tube at -0.0230 and
        // Bore at 0.0130.
        Box(gun, new(0, -0.0050f, -0.540f), new(0.0110f, 0.0210f, 0.0080f), 0.004f, MaterialId.Steel, blend: 0.003f);

        // The shield keeps the hand off the hot barrel: two rows of holes on each side.
        gun.Add(new RoundCylinder(new(0, Bore + 0.002f, -0.368f), new(0, Bore + 0.002f, -0.520f), 0.0190f, 0.0020f), MaterialId.Steel, 0.001f);
        for (int i = 0; i < 6; i++)
        {
            float z = -0.382f - (i * 0.0250f);
            foreach (float angle in (ReadOnlySpan<float>)[-1.9f, -1.1f, -0.35f, 0.35f, 1.1f, 1.9f])
            {
                // A point on the shield's skin, with the angle measured from straight up: sine
                // gives x, cosine the height. At 1.9, about 109 degrees, the hole sits a little
                // below the middle of the side. The centre repeats the shield's Bore + 0.002 and
                // radius 0.0190, so change them in both places.
                var rim = new Vector3(MathF.Sin(angle) * 0.0190f, Bore + 0.002f + (MathF.Cos(angle) * 0.0190f), z);
                // The hole goes 0.0044 deep, to 0.0146 from the shield's axis, and so stops short
                // of the barrel within.
                gun.Carve(new Ellipsoid(rim, new(0.0044f, 0.0044f, 0.0082f)), MaterialId.Rubber, 0.0006f);
            }
        }

        // Both ends are measured from Front, 0.04 inside and 0.03 beyond, so the muzzle stays open
        // if the barrel's length changes.
        gun.Carve(new RoundCylinder(new(0, Bore, Front + 0.04f), new(0, Bore, Front - 0.03f), 0.0090f, 0.0005f), MaterialId.Rubber, 0.0008f);
    }

    private static void AddStock(Sculpture gun)
    {
        Box(gun, new(0, -0.0920f, 0.0420f), new(0.0150f, 0.0500f, 0.0210f), 0.0110f, MaterialId.Rubber, new(0, -0.34f, 0), 0.008f);
        gun.Add(new RoundCylinder(new(0, 0.0000f, 0.070f), new(0, 0.0000f, 0.285f), 0.0125f, 0.0020f), MaterialId.Steel, 0.004f);
        gun.Add(new RoundCone(new(0, -0.0500f, 0.110f), new(0, -0.0800f, 0.285f), 0.0062f, 0.0062f), MaterialId.Steel, 0.004f);
        // The strut ends almost where the lower rod begins and with the same radius, 0.0062, so
        // the two look like one bent wire.
        gun.Add(new RoundCone(new(0, -0.0050f, 0.100f), new(0, -0.0500f, 0.112f), 0.0070f, 0.0062f), MaterialId.Steel, 0.004f);
        Box(gun, new(0, -0.0400f, 0.296f), new(0.0185f, 0.0600f, 0.0100f), 0.008f, MaterialId.Rubber);
    }

    private static void AddSights(Sculpture gun)
    {
        gun.Add(new RoundCylinder(new(0, 0.0540f, 0.022f), new(0, 0.0540f, 0.030f), 0.0112f, 0.0012f), MaterialId.Steel, 0.002f);
        // Longer than the ring on both sides, so that it can be looked through.
        gun.Carve(new RoundCylinder(new(0, 0.0540f, 0.01f), new(0, 0.0540f, 0.04f), 0.0078f, 0.0005f), MaterialId.Steel, 0.0006f);
        // Added after the hole is cut, so it must not reach into it: its top is at 0.0460, the
        // hole's lower edge at 0.0540 - 0.0078 = 0.0462. Its foot is sunk 0.002 into the rail.
        Box(gun, new(0, 0.0400f, 0.026f), new(0.0080f, 0.0060f, 0.0090f), 0.0020f, MaterialId.Steel);
        Box(gun, new(0, 0.0340f, -0.585f), new(0.0022f, 0.0120f, 0.0060f), 0.0010f, MaterialId.CarPaint);
        foreach (float side in (ReadOnlySpan<float>)[1, -1])
        {
            // The wings stand on either side of the post and 0.001 above it. Both offset and tilt
            // change sign with side, which keeps them mirror images.
            Box(gun, new(0.0085f * side, 0.0340f, -0.585f), new(0.0014f, 0.0130f, 0.0080f), 0.0010f, MaterialId.Steel, new(0, 0, -0.18f * side));
        }
    }
}
