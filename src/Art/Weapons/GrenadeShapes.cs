/*
 * Sculpts a grenade along the z axis: a grooved body, then a neck and a lever towards negative z.
 * Make places all of it relative to Centre, so moving that one point moves the shape and its
 * Bounds together.
 */
using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Weapons;

/// <summary>A hand grenade, lying where the left hand closes around the handguard.</summary>
public static class GrenadeShapes
{
    public static readonly Vector3 Centre = new(0.004f, -0.004f, -0.300f);

    public static Bounds Bounds => Bounds.Around([Centre], 0.085f);

    public static Sculpture Make()
    {
        var grenade = new Sculpture();
        grenade.Add(new Ellipsoid(Centre, new(0.031f, 0.031f, 0.038f)), MaterialId.Polymer, 0.004f);
        for (int i = -1; i <= 1; i++)
        {
            Vector3 ring = Centre + new Vector3(0, 0, i * 0.017f);
            var halfGroove = new Vector3(0, 0, 0.0015f);
            // The cutter's radius of 0.05 exceeds the body's 0.031, so it cuts clean through. The
            // smaller core added next fills the middle again and leaves a groove about 2.5 mm
            // deep; adding it before the cut would leave slices.
            grenade.Carve(new RoundCylinder(ring - halfGroove, ring + halfGroove, 0.05f, 0.001f), MaterialId.Rubber, 0.002f);
            grenade.Add(new Ellipsoid(Centre, new(0.0285f, 0.0285f, 0.0355f)), MaterialId.Polymer, 0.001f);
        }

        Vector3 neck = Centre - new Vector3(0, 0, 0.034f),
            top = Centre - new Vector3(0, 0, 0.054f);
        grenade.Add(new RoundCylinder(neck, top, 0.0115f, 0.002f), MaterialId.Steel, 0.003f);
        grenade.Add(
            new RoundBox(Centre + new Vector3(0, 0.030f, -0.022f), new(0.006f, 0.002f, 0.036f), 0.0015f, Quaternion.CreateFromYawPitchRoll(0, 0.25f, 0)),
            MaterialId.Chrome,
            0.001f
        );
        return grenade;
    }
}
