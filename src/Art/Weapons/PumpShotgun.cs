/*
 * Sculpts a pump-action shotgun in three pieces and gives the numbers that its clips work with.
 * MakeBody passes one Sculpture through receiver, barrel, stock and shell rack; MakeMagazine
 * returns the pump, and MakeShell the single shell for the left hand. The pump takes the
 * magazine's place, so it follows the hand only within HandsMotion.CarriesMagazine, which
 * HandsClips.Pump sets around a stroke. While the hand fetches shells, the pump therefore stays on
 * the gun.
 */
using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Weapons;

/// <summary>A long barrel over a long tube, a ribbed wooden pump, and five red shells on its flank. Slow, loud, heavy.</summary>
public sealed class PumpShotgun() : GunDesign("M3S90")
{
    /// <summary>
    /// Heights of barrel and tube, and the z of the muzzle. Front moves only the barrel's end and
    /// Muzzle: the hole in the barrel, the rib and the bead have z values of their own and must be
    /// moved with it.
    /// </summary>
    private const float Bore = 0.0120f,
        Tube = -0.0215f,
        Front = -0.640f;

    public override Bounds Bounds => new(new(-0.060f, -0.190f, -0.665f), new(0.050f, 0.060f, 0.330f));

    public override Vector3 Muzzle => new(0, Bore, Front);

    public override Vector3 Ejection => new(0.024f, 0.000f, -0.060f);

    public override Vector3 Held => new(0.146f, -0.148f, 0.385f);

    public override Vector3 LeftHold => new(0, -0.010f, -0.010f);

    /// <summary>
    /// From the wrist's rest at the pump to the loading port. The third number counts forward,
    /// against the model's z, so -0.165 is a move back toward the receiver. LoadShells ends each
    /// push exactly here.
    /// </summary>
    public override Vector3 MagazineReach => new(0.000f, -0.060f, -0.165f);

    public override float Kick => 2.1f;

    /// <summary>
    /// Leaves room for the stroke: FireAndPump starts it at 0.30, has the hand forward again at
    /// 0.57 and the gun at rest at 0.72. A time below that would end the clip before the gun is
    /// home.
    /// </summary>
    public override float ShotTime => 0.88f;

    /// <summary>
    /// For a pump action LoadShells fits four shells into this: they go home at 0.28, 0.756, 1.232
    /// and 1.708, and the stroke begins at 0.82 * 2.8 - 0.10 = 2.196.
    /// </summary>
    public override float ReloadTime => 2.8f;

    public override bool IsPumped => true;

    public override Sculpture MakeBody()
    {
        var gun = new Sculpture();
        AddReceiver(gun);
        AddBarrel(gun);
        AddStock(gun);
        AddShells(gun);
        return gun;
    }

    /// <summary>The pump: it moves with the left hand.</summary>
    public override Sculpture MakeMagazine()
    {
        var pump = new Sculpture();
        pump.Add(new RoundCylinder(new(0, -0.0190f, -0.228f), new(0, -0.0190f, -0.388f), 0.0262f, 0.007f), MaterialId.Leather, 0.004f);
        Box(pump, new(0, -0.0230f, -0.308f), new(0.0235f, 0.0205f, 0.078f), 0.0100f, MaterialId.Leather, blend: 0.008f);
        // A trough for the barrel along the top of the pump. It runs past both ends of the wood,
        // so it stays open over the whole length.
        pump.Carve(new RoundCylinder(new(0, Bore + 0.004f, -0.20f), new(0, Bore + 0.004f, -0.42f), 0.0150f, 0.001f), MaterialId.Leather, 0.002f);
        for (int i = 0; i < 9; i++)
        {
            float z = -0.250f - (i * 0.0145f);
            foreach (float side in (ReadOnlySpan<float>)[1, -1])
            {
                // Each groove reaches in to 0.0262 - 0.0030 = 0.0232, and 0.0101 of wood stays
                // between two of them.
                pump.Carve(new RoundBox(new(0.0262f * side, -0.0210f, z), new(0.0030f, 0.0170f, 0.0022f), 0.001f), MaterialId.Rubber, 0.001f);
            }
        }

        foreach (float side in (ReadOnlySpan<float>)[1, -1])
        {
            // The bars join pump and receiver. Their rear ends at z -0.142 start 0.022 inside the
            // receiver, whose front is at -0.164, and they lie within its width, so a stroke of
            // 0.085 pushes them further in, out of sight.
            Box(pump, new(0.0165f * side, -0.0190f, -0.190f), new(0.0016f, 0.0055f, 0.048f), 0.001f, MaterialId.Steel);
        }

        return pump;
    }

    /// <summary>
    /// Modelled beside the pump, where the left hand rests, because the shell hangs from that hand
    /// in the skeleton. MagazineReach then takes both to the port together.
    /// </summary>
    public override Sculpture MakeShell()
    {
        var shell = new Sculpture();
        AddShell(shell, new(0.010f, -0.008f, -0.290f), new(0.006f, -0.004f, -0.350f));
        return shell;
    }

    private static void AddReceiver(Sculpture gun)
    {
        Box(gun, new(0, -0.0040f, -0.052f), new(0.0192f, 0.0310f, 0.112f), 0.0085f, MaterialId.Steel);
        gun.Add(new RoundCylinder(new(0, 0.0075f, 0.050f), new(0, 0.0075f, -0.165f), 0.0196f, 0.004f), MaterialId.Steel, 0.006f);
        // Only on the right, and just in front of it lies Ejection. This class makes no moving
        // bolt, so the chrome belongs to the fixed body.
        gun.Carve(new RoundBox(new(0.0200f, 0.0030f, -0.062f), new(0.0050f, 0.0105f, 0.036f), 0.003f), MaterialId.Chrome, 0.001f);
        gun.Carve(new RoundBox(new(0, -0.0365f, -0.085f), new(0.0125f, 0.0050f, 0.042f), 0.003f), MaterialId.Rubber, 0.001f);
        Pin(gun, 0.0200f, -0.0240f, 0.030f, 0.0040f);
        Pin(gun, 0.0200f, -0.0240f, -0.012f, 0.0034f);
        for (int i = 0; i < 10; i++)
        {
            gun.Carve(new RoundBox(new(0, 0.0278f, 0.035f - (i * 0.018f)), new(0.008f, 0.0014f, 0.0028f), 0.0005f), MaterialId.Rubber, 0.0006f);
        }

        Vector3 front = new(0, -0.034f, -0.062f),
            low = new(0, -0.078f, -0.054f),
            back = new(0, -0.080f, -0.006f);
        gun.Add(new RoundCone(front, low, 0.0042f, 0.0038f), MaterialId.Polymer, 0.004f);
        gun.Add(new RoundCone(low, back, 0.0038f, 0.0040f), MaterialId.Polymer, 0.004f);
        gun.Add(new RoundCone(new(0, -0.040f, -0.026f), new(0, -0.071f, -0.032f), 0.0044f, 0.003f), MaterialId.Chrome, 0.002f);
    }

    private static void AddBarrel(Sculpture gun)
    {
        // Barrel and tube both begin at -0.150, inside the receiver, so that no gap opens at its
        // front.
        gun.Add(new RoundCylinder(new(0, Bore, -0.150f), new(0, Bore, Front), 0.0122f, 0.0015f), MaterialId.Steel, 0.002f);
        gun.Carve(new RoundCylinder(new(0, Bore, -0.59f), new(0, Bore, -0.68f), 0.0092f, 0.0005f), MaterialId.Rubber, 0.0008f);
        gun.Add(new RoundCylinder(new(0, Tube, -0.150f), new(0, Tube, -0.556f), 0.0130f, 0.0015f), MaterialId.Steel, 0.002f);
        gun.Add(new RoundCylinder(new(0, Tube, -0.540f), new(0, Tube, -0.580f), 0.0150f, 0.003f), MaterialId.Steel, 0.002f);

        // The clamp between the two, and a rib with a bead.
        Box(gun, new(0, -0.0050f, -0.525f), new(0.0105f, 0.0200f, 0.0080f), 0.004f, MaterialId.Steel, blend: 0.003f);
        Box(gun, new(0, 0.0268f, -0.392f), new(0.0034f, 0.0022f, 0.236f), 0.0008f, MaterialId.Steel);
        for (int i = 0; i < 11; i++)
        {
            // Cuts only the lower part of the rib: the windows end at 0.0264 and the rib at
            // 0.0290. Each is 0.028 long on a pitch of 0.040, which leaves posts of 0.012.
            gun.Carve(new RoundBox(new(0, 0.0252f, -0.190f - (i * 0.040f)), new(0.01f, 0.0012f, 0.0140f), 0.0005f), MaterialId.Rubber, 0.0005f);
        }

        gun.Add(new Ellipsoid(new(0, 0.0315f, -0.618f), new(0.0030f, 0.0032f, 0.0030f)), MaterialId.Brass, 0.0008f);
    }

    private static void AddStock(Sculpture gun)
    {
        Box(gun, new(0, -0.0900f, 0.0420f), new(0.0155f, 0.0500f, 0.0215f), 0.0115f, MaterialId.Polymer, new(0, -0.36f, 0), 0.008f);
        // Each part of the stock runs into the next: this one starts 0.010 inside the receiver's
        // back at 0.060 and ends at 0.150, where the butt has already begun at 0.127.
        Box(gun, new(0, -0.0120f, 0.100f), new(0.0160f, 0.0225f, 0.050f), 0.009f, MaterialId.Polymer, blend: 0.010f);
        Box(gun, new(0, -0.0260f, 0.215f), new(0.0175f, 0.0360f, 0.088f), 0.011f, MaterialId.Polymer, new(0, -0.10f, 0), 0.012f);
        Box(gun, new(0, -0.0420f, 0.308f), new(0.0185f, 0.0600f, 0.0120f), 0.009f, MaterialId.Rubber);
    }

    /// <summary>Spare shells in a rack on the side that the player sees.</summary>
    private static void AddShells(Sculpture gun)
    {
        Box(gun, new(-0.0212f, -0.0080f, -0.060f), new(0.0022f, 0.0120f, 0.062f), 0.0015f, MaterialId.Rubber);
        for (int i = 0; i < 5; i++)
        {
            // From -0.012 to -0.108, five shells centred on the rack's middle at -0.060. Another
            // shell needs a longer rack.
            float z = -0.012f - (i * 0.0240f);
            AddShell(gun, new(-0.0315f, -0.0320f, z), new(-0.0315f, 0.0260f, z));
        }
    }
}
