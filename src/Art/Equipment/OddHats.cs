/*
 * Describes the headgear that turns up in the lists of Hats beside the common kinds. The methods
 * pair a painter with a lambda that sculpts one or two pieces, and Custodian adds a bent Rim. They
 * run while Hats is still initialising its lists, so Hats.Temple, which they read at once, has to
 * be set before those. Shapes are added and carved in order: what a carve must not cut is added
 * after it.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Equipment;

/// <summary>The rarer ones: they make a crowd of people out of a crowd of hats.</summary>
internal static class OddHats
{
    /// <summary>Enamelled, chipped, and worn with the handle at the side.</summary>
    public static HatDesign Pot()
    {
        // Steel is the pale enamel here, Stripe the blue lip, and Rubber the handle.
        var dyes = new Dictionary<MaterialId, Dye>
        {
            [MaterialId.Steel] = Dye.Of(0.74f, 0.73f, 0.66f) with { Gloss = 0.6f },
            [MaterialId.Stripe] = Dye.Of(0.13f, 0.21f, 0.40f) with { Gloss = 0.6f },
            [MaterialId.Rubber] = Dye.Of(0.06f, 0.06f, 0.06f) with { Gloss = 0.3f },
        };
        return new HatDesign("Pot", new EquipmentPainter(dyes, Hats.Temple), rim: null, () =>
        {
            // Upside down: the bottom is above the mouth. It also lies 20 mm aside and 28 mm
            // further back, so the pot leans by about 17 degrees, and whatever follows its wall
            // has to go along up.
            Vector3 mouth = HeadShapes.At(-0.010f, 0.032f, -0.006f),
                bottom = HeadShapes.At(0.010f, 0.142f, -0.034f),
                up = Vector3.Normalize(bottom - mouth);
            var pot = new Sculpture { Displacement = Hats.Dents };
            pot.Add(new RoundCylinder(mouth, bottom, 0.111f, 0.016f), MaterialId.Steel);
            // A solid disc until the next carve opens it, standing 6.5 mm out from the wall.
            pot.Add(new RoundCylinder(mouth, mouth + up * 0.013f, 0.1175f, 0.006f), MaterialId.Stripe, 0.002f);
            // The same axis moved 30 mm towards the mouth, which opens it there and leaves a base
            // 30 mm thick. The wall keeps 0.111 - 0.094 = 17 mm.
            pot.Carve(new RoundCylinder(mouth - up * 0.03f, bottom - up * 0.03f, 0.094f, 0.012f), MaterialId.Steel, 0.002f);

            // Dark from end to end, and at the side: over the crown, or with a pale neck, it would seem to hang in the air.
            Quaternion aside = Quaternion.CreateFromAxisAngle(Vector3.UnitY, -0.45f);
            // A point away from the axis, 55 mm up the pot. Only the start follows the lean:
            // height is measured straight up, and the turn swings the handle from the side towards
            // the back.
            Vector3 Out(float away, float height) => mouth + up * 0.055f + Vector3.Transform(new(-away, height, 0), aside);
            // Lies within the wall, between 0.094 and 0.111, so the handle grows out of it without
            // a gap.
            Vector3 joint = Out(0.106f, 0),
                end = Out(0.262f, 0.022f);
            pot.Add(new Ellipsoid(joint, new(0.010f, 0.019f, 0.026f), aside), MaterialId.Rubber, 0.003f);
            pot.Add(new RoundCone(joint, end, 0.0150f, 0.0180f), MaterialId.Rubber, 0.004f);
            return [pot];
        });
    }

    /// <summary>The tall felt helmet of a constable who walked his round alone.</summary>
    public static HatDesign Custodian()
    {
        var dyes = new Dictionary<MaterialId, Dye>
        {
            [MaterialId.Cap] = Dye.Of(0.085f, 0.10f, 0.16f),
            [MaterialId.Leather] = Dye.Of(0.06f, 0.06f, 0.06f) with { Gloss = 0.5f },
            [MaterialId.Badge] = Dye.Of(0.78f, 0.78f, 0.74f) with { Gloss = 0.9f },
        };
        // Hangs on all sides, most in front and behind. Wave stays at its default, as this is
        // felt.
        var rim = new Rim(HeadShapes.At(0, 0.038f, -0.012f), 0.085f, 0.0030f, new(0.146f, -0.030f), new(0.150f, -0.036f), new(0.122f, -0.008f));
        return new HatDesign("Custodian", new EquipmentPainter(dyes, Hats.Temple), rim, () =>
        {
            var helmet = new Sculpture { Displacement = Hats.Dents };
            // Much taller than Room, yet with the common Hollow: the wall is 27 mm at the sides
            // and 66 mm at the top.
            helmet.Add(new Ellipsoid(Hats.Skull, new(0.101f, 0.146f, 0.119f)), MaterialId.Cap);
            helmet.Add(new Ellipsoid(Hats.Skull, new(0.0085f, 0.151f, 0.124f)), MaterialId.Cap, 0.008f);
            helmet.Carve(new HalfSpace(HeadShapes.At(0, 0.036f, 0), -Vector3.UnitY), MaterialId.Leather, 0.002f);
            // The crown ends at 0.030 + 0.146 = 0.176, where this knob starts; it rises 7 mm above
            // the ridge.
            helmet.Add(new RoundCylinder(HeadShapes.At(0, 0.176f, -0.016f), HeadShapes.At(0, 0.188f, -0.016f), 0.0150f, 0.005f), MaterialId.Badge, 0.003f);
            helmet.Carve(new Ellipsoid(Hats.Skull, Hats.Hollow), MaterialId.Leather, 0.002f);
            var badge = new Sculpture();
            for (int i = 0; i < 4; i++)
            {
                // A bar reaches out both ways, so four of them, 45 degrees apart, make a star of
                // eight points.
                Quaternion rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.PI * i / 4);
                badge.Add(new Ellipsoid(HeadShapes.At(0, 0.094f, 0.097f), new(0.0300f, 0.0085f, 0.0085f), rotation), MaterialId.Badge, 0.002f);
            }

            return [helmet, badge];
        });
    }

    /// <summary>A welder's mask, thrown back over the brow as if there were time for a smoke.</summary>
    public static HatDesign Mask()
    {
        var dyes = new Dictionary<MaterialId, Dye>
        {
            [MaterialId.Polymer] = Dye.Of(0.15f, 0.17f, 0.17f) with { Gloss = 0.35f },
            [MaterialId.Leather] = Dye.Of(0.34f, 0.22f, 0.12f) with { Gloss = 0.25f },
            [MaterialId.Glass] = Dye.Of(0.05f, 0.16f, 0.10f) with { Gloss = 0.95f },
            [MaterialId.Steel] = Dye.Of(0.46f, 0.44f, 0.40f) with { Gloss = 0.6f },
        };
        return new HatDesign("Mask", new EquipmentPainter(dyes, Hats.Temple), rim: null, () =>
        {
            var band = new Sculpture();
            band.Add(new Ellipsoid(Hats.Skull, Hats.Room + new Vector3(0.011f)), MaterialId.Leather);
            // This cut and the next have opposite normals and so are parallel. They leave a strip
            // about 42 mm wide, higher at the brow than behind; the hollow then makes a ring of
            // it.
            band.Carve(new HalfSpace(HeadShapes.At(0, 0.040f, 0), Vector3.Normalize(new(0, -1, 0.15f))), MaterialId.Leather, 0.002f);
            band.Carve(new HalfSpace(HeadShapes.At(0, 0.082f, 0), Vector3.Normalize(new(0, 1, -0.15f))), MaterialId.Leather, 0.002f);
            band.Carve(new Ellipsoid(Hats.Skull, Hats.Hollow), MaterialId.Leather, 0.002f);

            // The pitch of -1.02, about 58 degrees, turns the face of the mask up. The small yaw
            // and roll keep it from sitting quite straight.
            Quaternion back = Quaternion.CreateFromYawPitchRoll(0.05f, -1.02f, 0.06f);
            Vector3 middle = HeadShapes.At(0, 0.158f, 0.060f);
            // From the mask's own axes to the head's. It moves points only: boxes need back as
            // well, and the normal of the cut is turned by itself.
            Vector3 On(float x, float y, float z) => middle + Vector3.Transform(new(x, y, z), back);
            var mask = new Sculpture { Displacement = Hats.Dents };
            // Cut straight, so that the edge is as thick as the wall: where two roundings meet it would be a ragged blade.
            mask.Add(new RoundBox(On(0, 0, -0.030f), new(0.086f, 0.112f, 0.074f), 0.034f, back), MaterialId.Polymer);
            // Moved 10 mm back from the outer box, so the face is 20 mm thick and the sides 14 mm.
            mask.Carve(new RoundBox(On(0, -0.002f, -0.040f), new(0.072f, 0.098f, 0.064f), 0.026f, back), MaterialId.Polymer, 0.003f);
            mask.Carve(new HalfSpace(On(0, 0, -0.038f), Vector3.Transform(-Vector3.UnitZ, back)), MaterialId.Polymer, 0.003f);
            mask.Add(new RoundBox(On(0, 0.030f, 0.044f), new(0.058f, 0.032f, 0.010f), 0.005f, back), MaterialId.Steel, 0.002f);
            // Smaller than the steel plate, which remains as a frame, and 4 mm proud of it. It
            // lies on the mask; no window is cut.
            mask.Add(new RoundBox(On(0, 0.030f, 0.052f), new(0.046f, 0.021f, 0.006f), 0.002f, back), MaterialId.Glass, 0.0005f);
            foreach (float side in (ReadOnlySpan<float>)[1, -1])
            {
                // Placed on the head, not through On, so that it stays at the band however the
                // mask is tilted. The straight cut would remove it, hence it comes later.
                Vector3 hinge = HeadShapes.At(0.094f * side, 0.064f, 0.010f);
                mask.Add(new RoundCylinder(hinge, hinge + new Vector3(0.018f * side, 0, 0), 0.0190f, 0.003f), MaterialId.Steel, 0.002f);
                // Joins the hinge, fixed to the head, to the lower part of the mask's side, which
                // moves with the tilt.
                mask.Add(
                    new RoundCone(hinge + new Vector3(0.008f * side, 0, 0), On(0.080f * side, -0.060f, -0.006f), 0.0090f, 0.0110f),
                    MaterialId.Polymer,
                    0.008f
                );
            }

            return [band, mask];
        });
    }
}
