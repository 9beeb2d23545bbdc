/*
 * Builds police equipment as garments that return layers for the torso. Vest and DutyBelt wrap a
 * band of material round the body and add gear to it, while Insignia makes only the loose pieces,
 * to lie over other clothes. Positions come from the front of the tailor's skin plus a distance
 * outwards, so gear follows the build. TrafficJacket reuses the hoodie and adds bands.
 */
using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Characters;

public static class PoliceGear
{
    /// <summary>A protective vest with pockets, radio, badge and a bright band.</summary>
    public static Garment Vest(string lettering) =>
        tailor =>
        {
            Sculpture vest = tailor.Wrap(MaterialId.Vest, 0.030f, 1.03f, 1.575f);
            vest.Carve(new Ellipsoid(new(0, 1.57f, 0.04f), new(0.100f, 0.115f, 0.17f)), MaterialId.Vest, 0.01f);
            // The 0.030 repeats the thickness of the wrap above; change both together, or the gear
            // sinks in or floats.
            Vector3 On(float x, float y, float lift) => tailor.Skin.FrontAt(new(x, y)) + new Vector3(0, 0, 0.030f + lift);
            // Each pocket is turned with its distance from the middle, to follow the chest: at
            // -0.115 by -0.276 radians.
            foreach (float x in (ReadOnlySpan<float>)[-0.115f, -0.02f, 0.075f])
            {
                vest.Add(
                    new RoundBox(On(x, 1.10f, 0.002f), new(0.036f, 0.046f, 0.026f), 0.010f, Quaternion.CreateFromYawPitchRoll(x * 2.4f, 0, 0)),
                    MaterialId.Vest,
                    0.005f
                );
            }

            vest.Add(new RoundBox(On(-0.115f, 1.405f, 0.002f), new(0.022f, 0.038f, 0.020f), 0.007f), MaterialId.Leather, 0.003f);
            vest.Add(
                new RoundCone(On(-0.130f, 1.43f, 0.004f), On(-0.132f, 1.44f, 0.004f) + new Vector3(0, 0.075f, -0.012f), 0.0065f, 0.005f),
                MaterialId.Leather,
                0.003f
            );
            vest.Add(new Ellipsoid(On(0.10f, 1.410f, 0.002f), new(0.023f, 0.028f, 0.012f)), MaterialId.Badge, 0.002f);
            IEnumerable<Shell> letters = StrokeLetters.Print(vest, lettering, new(0, 1.332f), 0.050f, MaterialId.Stripe);
            // The bright band is wrapped at 0.0375, which is 0.0075 outside the vest, so it is not
            // buried in it.
            return
            [
                new Layer(vest, 0.0080f, BodyPart.Torso),
                new Layer(tailor.Wrap(MaterialId.Stripe, 0.0375f, 1.222f, 1.275f), 0.0080f, BodyPart.Torso)
                {
                    Shells = [.. letters.Select(stroke => (stroke, BodyPart.Torso))],
                },
            ];
        };

    /// <summary>Badge, epaulettes and a radio on the shoulder, for those who wear no vest.</summary>
    public static Garment Insignia(float over = 0.014f) =>
        tailor =>
        {
            var gear = new Sculpture();
            // The value of over has to match the thickness of the clothes beneath, since this
            // garment has no cloth of its own.
            Vector3 badge = tailor.Skin.FrontAt(new(0.085f, 1.375f)) + new Vector3(0, 0, over);
            gear.Add(new Ellipsoid(badge, new(0.024f, 0.030f, 0.010f)), MaterialId.Badge, 0.002f);
            Vector3 radio = tailor.Skin.FrontAt(new(-0.105f, 1.41f)) + new Vector3(0, 0, over + 0.006f);
            gear.Add(new RoundBox(radio, new(0.020f, 0.028f, 0.014f), 0.006f), MaterialId.Leather, 0.003f);
            gear.Add(new RoundCone(radio, new(-0.16f, 1.20f, radio.Z - 0.045f), 0.0050f, 0.0050f), MaterialId.Leather, 0.003f);
            foreach (float side in (ReadOnlySpan<float>)[1, -1])
            {
                float bulk = tailor.Build.Bulk;
                // The height rises with bulk, to 1.506 at a bulk of 1 and the default over. The
                // roll changes sign with the side, so both epaulettes slope down outwards.
                gear.Add(
                    new RoundBox(
                        new(0.125f * side, 1.458f + 0.034f * bulk + over, -0.022f),
                        new(0.040f, 0.0055f, 0.022f),
                        0.005f,
                        Quaternion.CreateFromYawPitchRoll(0, 0, -0.42f * side)
                    ),
                    MaterialId.Strap,
                    0.003f
                );
            }

            return [new Layer(gear, 0.0056f, BodyPart.Torso)];
        };

    /// <summary>Broad leather with holster, pouches and buckle.</summary>
    public static Garment DutyBelt() =>
        tailor =>
        {
            Sculpture belt = tailor.Wrap(MaterialId.Leather, 0.024f, 0.962f, 1.012f);
            Vector3 front = tailor.Skin.FrontAt(new(0, 0.987f)) + new Vector3(0, 0, 0.024f);
            belt.Add(new RoundBox(front, new(0.028f, 0.022f, 0.006f), 0.004f), MaterialId.Badge, 0.002f);
            // A hip half-width of 0.090 gives 0.179, so holster and pouch move out with broader
            // hips.
            float hip = tailor.Build.HipHalfWidth * 1.66f + 0.030f;
            belt.Add(new RoundBox(new(-hip, 0.92f, 0.01f), new(0.020f, 0.085f, 0.034f), 0.012f), MaterialId.Leather, 0.008f);
            belt.Add(new RoundBox(new(hip - 0.012f, 0.975f, 0.05f), new(0.020f, 0.044f, 0.030f), 0.010f), MaterialId.Leather, 0.008f);
            return [new Layer(belt, 0.0070f, BodyPart.Torso)];
        };

    /// <summary>A high-visibility jacket with two bright bands.</summary>
    public static Garment TrafficJacket() =>
        tailor =>
        {
            // The first call makes the garment and the second cuts it; the layers go into a new
            // list that can take the bands.
            List<Layer> layers = [.. Coats.Hoodie()(tailor)];
            foreach (float height in (ReadOnlySpan<float>)[1.02f, 1.20f])
            {
                layers.Add(Coats.Band(tailor, height, height + 0.050f));
            }

            return layers;
        };
}
