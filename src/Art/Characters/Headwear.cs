/*
 * Builds hats, caps, bandages, ear muffs, masks and goggles as Garments: functions that take a
 * tailor and return layers, with a new sculpture on each call. Most start from an ellipsoid around
 * the head and carve away half-spaces, each removing the side its normal points to, to leave a hem
 * or a band. Order matters, since a cut acts on what has been added before it: cuffs and peaks
 * that reach below a hem come afterwards. Parts too thin for a layer's cell size are hung on it as
 * shells. Goggles alone asks the tailor for the skin and belongs to the torso; the rest follow the
 * head.
 */
using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Characters;

/// <summary>What stays on the head until the head goes.</summary>
public static partial class Headwear
{
    /// <summary>
    /// The common centre of the ellipsoids that fit the skull, and of the eye patch's strap. Hems,
    /// peaks and brims have positions of their own, so they do not follow if this is moved.
    /// </summary>
    private static readonly Vector3 Crown = HeadShapes.At(0, 0.030f, -0.016f);

    public static Garment FlatCap() =>
        _ =>
        {
            var cap = new Sculpture { Displacement = Tailor.Folds(0.004f, 22, 22) };
            // The pitch of 0.16 lowers the front of the flat top by about 19 mm.
            cap.Add(
                new Ellipsoid(HeadShapes.At(0, 0.072f, -0.010f), new(0.102f, 0.040f, 0.122f), Quaternion.CreateFromYawPitchRoll(0, 0.16f, 0)),
                MaterialId.Cap
            );
            cap.Add(new Ellipsoid(Crown, new(0.086f, 0.092f, 0.104f)), MaterialId.Cap, 0.02f);
            // The hem lies at y = 0.046 + 0.10z, higher in front than behind. The peak must be
            // added after this cut: its centre is at y = 0.050, z = 0.104, where the hem is at
            // 0.056, so the plane would take most of it away.
            cap.Carve(new HalfSpace(HeadShapes.At(0, 0.046f, 0), Vector3.Normalize(new(0, -1, 0.10f))), MaterialId.Cap, 0.004f);
            cap.Add(
                new Ellipsoid(HeadShapes.At(0, 0.050f, 0.104f), new(0.066f, 0.007f, 0.044f), Quaternion.CreateFromYawPitchRoll(0, 0.20f, 0)),
                MaterialId.Cap,
                0.010f
            );
            return [new Layer(cap, 0.0058f, BodyPart.Head)];
        };

    public static Garment KnitCap() =>
        _ =>
        {
            // Ribs run up and down, 34 round the head. The number must be whole, or the wave would
            // break at the back, where the angle jumps from pi to -pi. At a radius of 9 cm they
            // are about 17 mm apart, some three cells of this layer.
            var cap = new Sculpture { Displacement = p => MathF.Sin(MathF.Atan2(p.X, p.Z) * 34) * 0.0016f };
            cap.Add(new Ellipsoid(HeadShapes.At(0, 0.036f, -0.018f), new(0.086f, 0.098f, 0.105f)), MaterialId.Cap);
            cap.Carve(new HalfSpace(HeadShapes.At(0, 0.040f, 0), Vector3.Normalize(new(0, -1, 0.28f))), MaterialId.Cap, 0.004f);
            // A rolled cuff of 14 rods, the last of which ends where the first begins. The ring
            // tilts by 0.028 / 0.099, nearly the hem's 0.28, and runs about 11 mm above it, so
            // rods of 13.5 mm radius hide the cut edge. Added before the cut, they would be sliced
            // flat below.
            for (int i = 0; i < 14; i++)
            {
                float a = MathF.Tau * i / 14,
                    b = MathF.Tau * (i + 1) / 14;
                Vector3 At(float angle) => HeadShapes.At(MathF.Sin(angle) * 0.081f, 0.046f + MathF.Cos(angle) * 0.028f, -0.018f + MathF.Cos(angle) * 0.099f);
                cap.Add(new RoundCone(At(a), At(b), 0.0135f, 0.0135f), MaterialId.Cap, 0.008f);
            }

            return [new Layer(cap, 0.0058f, BodyPart.Head)];
        };

    /// <summary>The stiff cap of an officer, with a shining peak.</summary>
    public static Garment PeakedCap() =>
        _ =>
        {
            var cap = new Sculpture();
            // The negative pitch lifts the front of the plate by about 18 mm, the reverse of the
            // flat cap.
            cap.Add(
                new Ellipsoid(HeadShapes.At(0, 0.104f, -0.014f), new(0.118f, 0.026f, 0.130f), Quaternion.CreateFromYawPitchRoll(0, -0.14f, 0)),
                MaterialId.Cap
            );
            cap.Add(new Ellipsoid(Crown, new(0.086f, 0.090f, 0.104f)), MaterialId.Cap, 0.02f);
            cap.Carve(new HalfSpace(HeadShapes.At(0, 0.046f, 0), Vector3.Normalize(new(0, -1, 0.06f))), MaterialId.Cap, 0.004f);
            cap.Add(new Ellipsoid(HeadShapes.At(0, 0.082f, 0.081f), new(0.016f, 0.019f, 0.008f)), MaterialId.Badge, 0.002f);
            return [new Layer(cap, 0.0056f, BodyPart.Head) { Shells = [(Peak(), BodyPart.Head)] }];
        };

    /// <summary>Patent leather, thinner than a cell of the cap's sculpture: there its edge would be ragged. It begins within the cap.</summary>
    private static Shell Peak() => new(MaterialId.Visor, 14, 4, (u, v) =>
        {
            const float Length = 0.055f;
            float across = u * 2 - 1;
            (float sin, float cos) = MathF.SinCos(across * 1.05f);
            // The peak is 55 mm deep in the middle and narrows towards the corners. The floor of
            // 0.02 leaves about 8 mm there, so the sides do not shrink to a point.
            float reach = Length * v * MathF.Sqrt(MathF.Max(0.02f, 1 - across * across));
            // This curve is slightly smaller than the ellipsoid around Crown and lies 3 to 4 mm
            // above the hem, which keeps the root of the peak hidden in the cap.
            Vector3 seam = new(0.080f * sin, 0.050f + 0.004f * cos, 0.094f * cos - 0.016f);
            // The fall grows with v, so the peak bends down as it goes out: at the middle of its
            // edge it is about 50 mm forward and 32 mm down.
            return HeadShapes.At(seam.X + sin * reach * 0.30f, seam.Y - reach * (0.42f + 0.16f * v), seam.Z + reach * 0.90f);
        }) { SeamShade = 0.8f };

    /// <summary>Felt, with a band, and a brim all round. Its edge is turned up: flat, it is too thin to be seen from the front at six metres.</summary>
    /// <param name="brim">Its width in metres.</param>
    public static Garment BrimmedHat(float brim = 0.034f) =>
        _ =>
        {
            const float Low = 0.052f,
                Edge = 0.011f,
                TurnsAt = 0.67f;
            var hat = new Sculpture { Displacement = Tailor.Folds(0.003f, 18, 18) };
            hat.Add(new Ellipsoid(HeadShapes.At(0, 0.060f, -0.014f), new(0.086f, 0.088f, 0.104f)), MaterialId.Cap);
            // The crease: this ellipsoid reaches down to 0.132 while the crown's top is at 0.148,
            // so it is 16 mm deep and runs from front to back.
            hat.Carve(new Ellipsoid(HeadShapes.At(0, 0.162f, -0.010f), new(0.026f, 0.030f, 0.080f)), MaterialId.Cap, 0.020f);
            hat.Carve(new HalfSpace(HeadShapes.At(0, Low, 0), -Vector3.UnitY), MaterialId.Cap, 0.004f);
            var edge = new Shell(
                MaterialId.Cap,
                30,
                3,
                (u, v) =>
                {
                    (float sin, float cos) = MathF.SinCos(-u * MathF.Tau);
                    // Up to v = 0.67 the brim grows to its full width; beyond that it only rises,
                    // by 11 mm at v = 1. With the default 34 mm it dips about 10 mm in front,
                    // lifts about 15 mm at the sides and stays level behind. At v = 0 it starts
                    // inside the felt.
                    float reach = brim * MathF.Min(v / TurnsAt, 1),
                        turned = Edge * MathF.Max(v - TurnsAt, 0) / (1 - TurnsAt),
                        dip = 0.30f * reach * MathF.Max(cos, 0) - 0.45f * reach * sin * sin;
                    return HeadShapes.At(sin * (0.083f + reach), Low + 0.004f - dip + turned, cos * (0.101f + reach) - 0.014f);
                },
                isRound: true
            )
            {
                InnerLight = 0.6f,
            };
            // The band is 2.5 mm wider than the hat all round, so that it shows, and the cuts keep
            // it between 0.054 and 0.078, just above the brim's root.
            var band = new Sculpture().Add(new Ellipsoid(HeadShapes.At(0, 0.060f, -0.014f), new(0.0885f, 0.090f, 0.1065f)), MaterialId.Stripe);
            band.Carve(new HalfSpace(HeadShapes.At(0, Low + 0.026f, 0), Vector3.UnitY), MaterialId.Stripe, 0.002f);
            band.Carve(new HalfSpace(HeadShapes.At(0, Low + 0.002f, 0), -Vector3.UnitY), MaterialId.Stripe, 0.002f);
            return [new Layer(hat, 0.0058f, BodyPart.Head) { Shells = [(edge, BodyPart.Head)] }, new Layer(band, 0.0050f, BodyPart.Head)];
        };

    /// <summary>Wool, pulled down over one ear.</summary>
    public static Garment Beret(Side over) =>
        _ =>
        {
            float side = SkinBones.Sign(over);
            var beret = new Sculpture { Displacement = Tailor.Folds(0.004f, 20, 20) };
            // Shift and roll go to the same side: the plate's edge hangs about 29 mm lower over
            // that ear.
            beret.Add(
                new Ellipsoid(
                    HeadShapes.At(0.018f * side, 0.082f, -0.014f),
                    new(0.097f, 0.032f, 0.112f),
                    Quaternion.CreateFromYawPitchRoll(0, 0.10f, -0.30f * side)
                ),
                MaterialId.Cap
            );
            beret.Add(new Ellipsoid(Crown, new(0.084f, 0.090f, 0.102f)), MaterialId.Cap, 0.018f);
            // The hem follows the slant: at 8 cm from the middle it is about 13 mm lower on the
            // covered side and as much higher on the other.
            beret.Carve(new HalfSpace(HeadShapes.At(0, 0.050f, 0), Vector3.Normalize(new(-0.16f * side, -1, 0.10f))), MaterialId.Cap, 0.004f);
            beret.Add(
                new RoundCone(HeadShapes.At(0.012f * side, 0.112f, -0.014f), HeadShapes.At(0.016f * side, 0.126f, -0.016f), 0.005f, 0.003f),
                MaterialId.Cap,
                0.003f
            );
            return [new Layer(beret, 0.0058f, BodyPart.Head)];
        };

    /// <summary>Wound round the head and down over one eye, in two turns.</summary>
    public static Garment Bandage(Side over) =>
        _ =>
        {
            float side = SkinBones.Sign(over);
            // One turn is the slice of an ellipsoid between two parallel planes, 2 * halfWidth
            // apart. A larger slope drops it further on the chosen side, and thick swells the
            // ellipsoid.
            Layer Turn(float slope, float rise, float thick, float halfWidth)
            {
                Vector3 across = Vector3.Normalize(new(slope * side, 1, -0.08f)),
                    middle = HeadShapes.At(0, rise, 0);
                // Ridges run along the band, because the wave is measured across it: one every 10
                // mm, or two cells of the layer.
                var turn = new Sculpture { Displacement = p => MathF.Sin(Vector3.Dot(p, across) * 620) * 0.0007f };
                turn.Add(new Ellipsoid(Crown, new Vector3(0.0835f, 0.0935f, 0.1085f) + new Vector3(thick)), MaterialId.Stripe);
                turn.Carve(new HalfSpace(middle + across * halfWidth, across), MaterialId.Stripe, 0.003f);
                turn.Carve(new HalfSpace(middle - across * halfWidth, -across), MaterialId.Stripe, 0.003f);
                return new Layer(turn, 0.0050f, BodyPart.Head);
            }

            // The second turn is steep: its middle passes at about 0.015 over the covered eye and
            // 0.050 over the other. Its extra 3 mm keep it above the first where they cross,
            // instead of in the same surface.
            return [Turn(0.12f, 0.050f, 0, 0.018f), Turn(0.52f, 0.026f, 0.003f, 0.019f)];
        };

    /// <summary>Against the noise of boilers.</summary>
    public static Garment EarMuffs() =>
        _ =>
        {
            const int Links = 10;
            var muffs = new Sculpture();
            // Half an ellipse over the head, from x = 0.093 at turn 0 through the top at 0.5 to x
            // = -0.093 at turn 1.
            Vector3 Over(float turn)
            {
                (float up, float aside) = MathF.SinCos(turn * MathF.PI);
                return HeadShapes.At(aside * 0.093f, -0.004f + up * 0.127f, -0.014f);
            }

            for (int i = 0; i < Links; i++)
            {
                // Each link ends where the next begins. The division must be in floats; whole
                // numbers would put every start at 0.
                muffs.Add(new RoundCone(Over(i / (float)Links), Over((i + 1f) / Links), 0.0065f, 0.0065f), MaterialId.Leather, 0.003f);
            }

            foreach (float side in (ReadOnlySpan<float>)[1, -1])
            {
                // The cushion spans x from 0.080 to 0.096, so the ends of the headband at 0.093
                // sink into it. The narrower outer cup continues from there to 0.112.
                Vector3 ear = HeadShapes.At(0.080f * side, -0.010f, -0.012f);
                muffs.Add(new RoundCylinder(ear, ear + new Vector3(0.016f * side, 0, 0), 0.038f, 0.006f), MaterialId.Rubber, 0.002f);
                muffs.Add(
                    new RoundCylinder(ear + new Vector3(0.016f * side, 0, 0), ear + new Vector3(0.032f * side, 0, 0), 0.033f, 0.008f),
                    MaterialId.Stripe,
                    0.002f
                );
            }

            return [new Layer(muffs, 0.0054f, BodyPart.Head)];
        };

    /// <summary>Towelling around the forehead.</summary>
    public static Garment Sweatband() =>
        _ =>
        {
            var band = new Sculpture().Add(new Ellipsoid(Crown, new(0.086f, 0.097f, 0.107f)), MaterialId.Stripe);
            // Both planes tilt alike and leave 28 mm between them, high on the forehead and low at
            // the back of the head.
            band.Carve(new HalfSpace(HeadShapes.At(0, 0.068f, 0), Vector3.Normalize(new(0, 1, -0.30f))), MaterialId.Stripe, 0.004f);
            band.Carve(new HalfSpace(HeadShapes.At(0, 0.040f, 0), Vector3.Normalize(new(0, -1, 0.30f))), MaterialId.Stripe, 0.004f);
            return [new Layer(band, 0.0050f, BodyPart.Head)];
        };

    /// <summary>Welder's goggles. They have slid down and hang around the neck, where no helmet presses on them.</summary>
    public static Garment Goggles() =>
        tailor =>
        {
            var goggles = new Sculpture();
            foreach (float side in (ReadOnlySpan<float>)[1, -1])
            {
                // Heights here are those of the whole body, not of the head. The cups start 4 mm
                // before the skin of the chest, wherever this wearer's build puts it.
                Vector3 back = tailor.Skin.FrontAt(new Vector2(0.034f * side, 1.452f)) + new Vector3(0, 0, 0.004f),
                    front = back + new Vector3(0.004f * side, 0.008f, 0.030f),
                    neck = new(0.084f * side, 1.535f, -0.010f);
                // Both halves of the strap start at the same point behind the neck, which closes
                // the loop.
                goggles.Add(new RoundCone(new(0, 1.550f, -0.088f), neck, 0.010f, 0.010f), MaterialId.Leather, 0.008f);
                goggles.Add(new RoundCone(neck, back + new Vector3(0.020f * side, 0.010f, 0.006f), 0.010f, 0.009f), MaterialId.Leather, 0.008f);
                goggles.Add(new RoundCylinder(back, front, 0.027f, 0.004f), MaterialId.Leather, 0.004f);
                // The glass is narrower than the cup, leaving a 6 mm rim, and stands out about 2
                // mm so that the leather does not cover it.
                goggles.Add(new RoundCylinder(front - (front - back) * 0.2f, front + (front - back) * 0.06f, 0.021f, 0.003f), MaterialId.Glass, 0.001f);
            }

            return [new Layer(goggles, 0.0050f, BodyPart.Torso)];
        };

    /// <summary>A rubber mask with two filters over nose and mouth.</summary>
    public static Garment Respirator() =>
        _ =>
        {
            var mask = new Sculpture();
            mask.Add(new Ellipsoid(HeadShapes.At(0, -0.066f, 0.078f), new(0.046f, 0.052f, 0.046f)), MaterialId.Rubber);
            mask.Add(new RoundCone(HeadShapes.At(0, -0.020f, 0.100f), HeadShapes.At(0, -0.070f, 0.114f), 0.016f, 0.022f), MaterialId.Rubber, 0.02f);
            foreach (float side in (ReadOnlySpan<float>)[1, -1])
            {
                // The filters point outwards, down and forward, mirrored by side.
                Vector3 inner = HeadShapes.At(0.036f * side, -0.080f, 0.098f),
                    outer = HeadShapes.At(0.070f * side, -0.094f, 0.122f);
                mask.Add(new RoundCylinder(inner, outer, 0.026f, 0.005f), MaterialId.Steel, 0.004f);
                mask.Add(
                    new RoundCone(HeadShapes.At(0.040f * side, -0.050f, 0.070f), HeadShapes.At(0.086f * side, -0.012f, -0.030f), 0.009f, 0.008f),
                    MaterialId.Leather,
                    0.004f
                );
            }

            return [new Layer(mask, 0.0052f, BodyPart.Head)];
        };
}
