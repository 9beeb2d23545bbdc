/*
 * Dresses a harbour watchman: Look holds the dyes, and Pieces gathers the head, helmet, vest,
 * shoulders, arms, legs and belt. Each helper sculpts its part from simple solids, added and
 * carved in order, and wraps the result in layers assigned to a skin slot. What is worn on the
 * body takes its places from the GearFitting passed in, while the helmet is placed from the head's
 * own origin. Clothes and armour are kept apart by their distance from the body, reckoned from
 * GearFitting.Jacket, so a change to one thickness must be checked against those above and below
 * it.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Sculpting;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Fighters;

/// <summary>The harbour watch's own: olive plates over a padded jacket, and a helmet with the white band of the wardens.</summary>
internal static class WatchGear
{
    /// <summary>
    /// Outer face of the breast and back plates, 16 mm beyond the jacket. Lames, straps and
    /// lettering are set in or out from it by a few millimetres.
    /// </summary>
    private const float Plate = GearFitting.Jacket + 0.016f;

    /// <summary>
    /// Built once and shared. The Vest dye colours all the armour and the canteen too, not just the
    /// breast plate. Skin, Hair and Glass also occur in the pieces but get no dye here.
    /// </summary>
    public static Look Look { get; } =
        new("watch")
        {
            Skin = Complexion.Living,
            Dyes = new Dictionary<MaterialId, Dye>
            {
                [MaterialId.Coat] = new(new(0.36f, 0.34f, 0.27f), new(0.26f, 0.24f, 0.19f)),
                [MaterialId.Trousers] = new(new(0.29f, 0.28f, 0.25f), new(0.21f, 0.20f, 0.17f)),
                [MaterialId.Helmet] = Dye.Of(0.30f, 0.32f, 0.22f) with { Gloss = 0.30f },
                [MaterialId.Vest] = Dye.Of(0.32f, 0.34f, 0.235f) with { Gloss = 0.30f },
                [MaterialId.Stripe] = Dye.Of(0.82f, 0.81f, 0.74f) with { Gloss = 0.12f },
                [MaterialId.Strap] = new(new(0.22f, 0.21f, 0.17f), new(0.17f, 0.16f, 0.13f)),
                [MaterialId.Leather] = Dye.Of(0.15f, 0.14f, 0.13f) with { Gloss = 0.35f },
                [MaterialId.Brass] = Dye.Of(0.56f, 0.42f, 0.22f) with { Gloss = 0.6f },
                [MaterialId.Glove] = Dye.Of(0.17f, 0.17f, 0.16f) with { Gloss = 0.2f },
            },
        };

    /// <summary>
    /// Everything is sculpted anew at each call, so a caller that needs the pieces twice should
    /// keep them.
    /// </summary>
    public static IEnumerable<GearPiece> Pieces(GearFitting fitting) =>
        [WardenFace.Head(), WardenFace.Hair(), .. Helmet(), .. Vest(fitting), .. Shoulders(fitting), .. Arms(fitting), .. Legs(fitting), Kit(fitting)];

    private static GearPiece[] Helmet()
    {
        Vector3 centre = HeadShapes.At(0, 0.034f, -0.014f);
        var shell = new Sculpture();
        shell.Add(new Ellipsoid(centre, new(0.104f, 0.112f, 0.124f)), MaterialId.Helmet);
        // Wider and much flatter than the dome and 22 mm lower, so it flares out as a brim.
        shell.Add(new Ellipsoid(centre + new Vector3(0, -0.022f, -0.004f), new(0.122f, 0.040f, 0.142f)), MaterialId.Helmet, 0.03f);
        // The hollow for the head. Carving with Strap gives the lining another material than the
        // shell.
        shell.Carve(new Ellipsoid(centre - Vector3.UnitY * 0.03f, new(0.090f, 0.085f, 0.108f)), MaterialId.Strap, 0.004f);
        // The rim is tilted: measured from the head's origin it lies at 0.042 where z is 0.1
        // ahead, but at -0.018 as far behind, so the face is free and the nape covered.
        shell.Carve(new HalfSpace(HeadShapes.At(0, 0.012f, 0), Vector3.Normalize(new(0, -1, 0.30f))), MaterialId.Strap, 0.004f);
        var band = new Sculpture();
        // 3.5 mm larger than the dome on each axis, so the band stands clear of it. A half-space
        // removes the side its normal points to, so the two cuts leave only the ring between 0.060
        // and 0.082.
        band.Add(new Ellipsoid(centre, new(0.1075f, 0.1155f, 0.1275f)), MaterialId.Stripe);
        band.Carve(new HalfSpace(HeadShapes.At(0, 0.082f, 0), Vector3.UnitY), MaterialId.Stripe, 0.002f);
        band.Carve(new HalfSpace(HeadShapes.At(0, 0.060f, 0), -Vector3.UnitY), MaterialId.Stripe, 0.002f);
        var straps = new Sculpture();
        foreach (float side in (ReadOnlySpan<float>)[1, -1])
        {
            // The chin strap is three lengths, each starting where the last one ended. Move a
            // shared point in both calls, or the strap breaks. The last ends at x = 0, where left
            // and right meet.
            straps.Add(
                new RoundCone(HeadShapes.At(0.079f * side, 0.030f, 0.022f), HeadShapes.At(0.069f * side, -0.050f, 0.020f), 0.0065f, 0.0065f),
                MaterialId.Strap,
                0.003f
            );
            straps.Add(
                new RoundCone(HeadShapes.At(0.069f * side, -0.050f, 0.020f), HeadShapes.At(0.030f * side, -0.106f, 0.046f), 0.0065f, 0.0065f),
                MaterialId.Strap,
                0.003f
            );
            straps.Add(
                new RoundCone(HeadShapes.At(0.030f * side, -0.106f, 0.046f), HeadShapes.At(0, -0.110f, 0.054f), 0.0065f, 0.0065f),
                MaterialId.Strap,
                0.003f
            );
            // Goggles pushed up on the helmet. The glass below is 6 mm narrower in radius and ends
            // about 2 mm further ahead, so it shows within a leather rim.
            straps.Add(
                new RoundCylinder(HeadShapes.At(0.036f * side, 0.070f, 0.108f), HeadShapes.At(0.038f * side, 0.076f, 0.130f), 0.026f, 0.005f),
                MaterialId.Leather,
                0.004f
            );
            straps.Add(
                new RoundCylinder(HeadShapes.At(0.037f * side, 0.073f, 0.120f), HeadShapes.At(0.0385f * side, 0.0765f, 0.132f), 0.020f, 0.003f),
                MaterialId.Glass,
                0.001f
            );
        }

        return
        [
            new(SkinSlot.Head, new Layer(shell, 0.0056f) { Within = GearFitting.Head }),
            new(SkinSlot.Head, new Layer(band, 0.0056f) { Within = GearFitting.Head }),
            new(SkinSlot.Head, new Layer(straps, 0.0046f) { Within = GearFitting.Head }),
        ];
    }

    /// <summary>A quilted jacket, and over it breast and back plates with the watch's letters.</summary>
    private static GearPiece[] Vest(GearFitting fitting)
    {
        Sculpture jacket = Quilted(fitting);
        Cloth cloth = new Cloth(fitting.Tailor, jacket, MaterialId.Coat)
            .Neckline(0.080f, 0.066f)
            .Collar(0.018f, gap: 0.30f, standOff: 0.012f)
            .Hem(0.89f, 0, gap: 0.04f);
        Sculpture plates = fitting.Band(MaterialId.Vest, Plate, 1.135f, 1.462f);
        // Reaches down to 1.425, which scoops the neck opening out of a band that ends at 1.462.
        plates.Carve(new Ellipsoid(new(0, 1.53f, 0.08f), new(0.085f, 0.105f, 0.15f)), MaterialId.Vest, 0.008f);
        foreach (float side in (ReadOnlySpan<float>)[1, -1])
        {
            // A tall box through each flank parts the band into a breast plate and a back plate.
            plates.Carve(new RoundBox(new(0.235f * side, 1.22f, 0), new(0.085f, 0.5f, 0.045f), 0.01f), MaterialId.Vest, 0.006f);
        }

        // Two lames under the breast plate let him crouch.
        Sculpture lames = fitting.Band(MaterialId.Vest, Plate - 0.006f, 1.045f, 1.128f);
        // A thin disc, far wider than the body, cuts the band across at about 1.087 and so makes
        // two lames of one.
        lames.Carve(new RoundCylinder(new(0, 1.084f, 0), new(0, 1.090f, 0), 0.5f, 0.001f), MaterialId.Vest, 0.003f);
        // Lies 5 mm under the face of the plates, so it shows where the flanks are open.
        Sculpture straps = fitting.Band(MaterialId.Strap, Plate - 0.005f, 1.20f, 1.235f);
        Vector2 place = new(0, 1.318f);
        // A sheet laid on the front of the plates: u and v from 0 to 1 span 196 by 72 mm around
        // the place, v running downwards. It floats 3.5 mm ahead so that it does not sink into the
        // plate.
        var label = new Shell(MaterialId.Stripe, 10, 4, (u, v) =>
            plates.FrontAt(place + new Vector2((u - 0.5f) * 0.196f, (0.5f - v) * 0.072f)) + Vector3.UnitZ * 0.0035f
        );
        // Never becomes a layer itself. It only gives the letters a surface 5 mm above the plates,
        // which puts them in front of the label.
        Sculpture aboveLabel = fitting.Band(MaterialId.Vest, Plate + 0.005f, 1.135f, 1.462f);
        IEnumerable<Shell> letters = StrokeLetters.Print(aboveLabel, "WATCH", place, 0.042f, MaterialId.Leather);
        // The jacket piece keeps only what IsJacket accepts. Arms sculpts the same quilting again
        // and keeps the sleeves, so both must go on using Quilted to match at the seam.
        return
        [
            new(SkinSlot.Shirt, cloth.Finish(0.0105f) with { Within = GearFitting.Chest }, fitting.IsJacket),
            new(SkinSlot.Shirt, new Layer(straps, 0.0085f) { Within = GearFitting.Chest }),
            new(SkinSlot.Shirt, new Layer(lames, 0.0085f) { Within = GearFitting.Chest }),
            new(
                SkinSlot.Shirt,
                new Layer(plates, 0.0085f) { Within = GearFitting.Chest, Shells = [.. letters.Prepend(label).Select(shell => (shell, BodyPart.Torso))] }
            ),
        ];
    }

    /// <summary>
    /// The quilting is a rectified sine between 0.002 and -0.0015, with a crease every pi / 74,
    /// about 42 mm. More than 0.05 along the arm it follows the arm's length, elsewhere the height,
    /// so the creases ring both sleeve and trunk.
    /// </summary>
    private static Sculpture Quilted(GearFitting fitting) =>
        fitting.Upper(
            MaterialId.Coat,
            GearFitting.Jacket,
            p => MathF.Abs(MathF.Sin(fitting.AlongArm(p) > 0.05f ? fitting.AlongArm(p) * 74 : p.Y * 74)) * -0.0035f + 0.002f,
            sleeve: 0.004f
        );

    /// <summary>Three overlapping plates on each shoulder, and a white band on the left arm.</summary>
    private static GearPiece[] Shoulders(GearFitting fitting)
    {
        // Measured from the shoulder joint down the arm: the band covers 150 to 195 mm, on the
        // left side alone.
        Vector3 left = SkinBones.ArmDirection(Side.Left),
            from = fitting.Joint(Bip.UpperArm(Side.Left));
        Sculpture band = new Sculpture().Add(new RoundCylinder(from + left * 0.150f, from + left * 0.195f, 0.062f, 0.004f), MaterialId.Stripe, 0.004f);
        return
        [
            new(SkinSlot.Shoulders, new Layer(band, 0.0080f)),
            .. Sides.Both.Select(side => new GearPiece(SkinSlot.Shoulders, new Layer(Pauldron(fitting, side), 0.0075f))),
        ];
    }

    /// <summary>
    /// Three ellipsoids become a cap over the shoulder: first stacked along the arm, then hollowed,
    /// then trimmed.
    /// </summary>
    private static Sculpture Pauldron(GearFitting fitting, Side side)
    {
        var plates = new Sculpture();
        float sign = SkinBones.Sign(side);
        // The vector above has length 1 and points up and outwards, mirrored by the sign, so its
        // factors are metres.
        Vector3 shoulder = fitting.Joint(Bip.UpperArm(side)),
            along = SkinBones.ArmDirection(side),
            above = new(0.6f * sign, 0.8f, 0);
        for (int i = 0; i < 3; i++)
        {
            // The middles lie at -10, 34 and 78 mm along the arm and sink from 4 to -2 mm, while
            // the plates shrink; so each one tucks under the one before.
            Vector3 middle = shoulder + along * (-0.010f + i * 0.044f) + above * (0.004f - i * 0.003f);
            plates.Add(new Ellipsoid(middle, new(0.070f, 0.076f - i * 0.004f, 0.086f - i * 0.005f)), MaterialId.Vest, 0.002f);
        }

        // Makes room for the arm, and runs past both ends so that no wall is left across it.
        plates.Carve(
            new RoundCone(shoulder - along * 0.09f - above * 0.012f, shoulder + along * 0.26f - above * 0.016f, 0.058f, 0.052f),
            MaterialId.Strap,
            0.004f
        );
        // Leaves only the upper, outer part; the next cut ends the cap 52 mm from the joint
        // towards the neck.
        plates.Carve(new HalfSpace(shoulder - above * 0.012f, -above), MaterialId.Vest, 0.004f);
        plates.Carve(new HalfSpace(shoulder - along * 0.052f, -along), MaterialId.Vest, 0.004f);
        return plates;
    }

    private static GearPiece[] Arms(GearFitting fitting)
    {
        var guards = new Sculpture();
        foreach (Side side in Sides.Both)
        {
            // The same upward and outward direction as for the shoulder plates; the guards sit on
            // this side of the arm.
            Vector3 out_ = new(0.6f * SkinBones.Sign(side), 0.8f, 0);
            Vector3 elbow = fitting.OnArm(side, 0.53f);
            guards.Add(
                new RoundCone(fitting.OnArm(side, 0.62f) + out_ * 0.010f, fitting.OnArm(side, 0.92f) + out_ * 0.006f, 0.053f, 0.045f),
                MaterialId.Vest,
                0.004f
            );
            // Longer than the guard and shifted to the inner side, so it opens both ends and takes
            // away the inner half, leaving a shell on the outside.
            guards.Carve(
                new RoundCone(fitting.OnArm(side, 0.55f) - out_ * 0.022f, fitting.OnArm(side, 1.0f) - out_ * 0.022f, 0.054f, 0.048f),
                MaterialId.Strap,
                0.004f
            );
            // Elbow cap and straps come after the carve, which would otherwise cut into them.
            guards.Add(new Ellipsoid(elbow + out_ * 0.018f, new(0.044f)), MaterialId.Vest, 0.004f);
            guards.Add(fitting.ArmRing(side, 0.70f, 0.73f, 0.053f), MaterialId.Strap, 0.003f);
            guards.Add(fitting.ArmRing(side, 0.84f, 0.87f, 0.049f), MaterialId.Strap, 0.003f);
        }

        return
        [
            new(SkinSlot.Arms, new Layer(Quilted(fitting), 0.0090f), fitting.IsSleeve),
            new(SkinSlot.Arms, new Layer(guards, 0.0075f)),
            fitting.Hands(MaterialId.Glove, 0.007f),
        ];
    }

    private static GearPiece[] Legs(GearFitting fitting)
    {
        var knees = new Sculpture();
        Sculpture boots = fitting.Boots(0.36f, 0.066f);
        var greaves = new Sculpture();
        foreach (Side side in Sides.Both)
        {
            Vector3 knee = fitting.Joint(Bip.Calf(side));
            knees.Add(new Ellipsoid(knee + new Vector3(0, 0.012f, 0.052f), new(0.060f, 0.074f, 0.052f)), MaterialId.Vest, 0.006f);
            // A smaller box further ahead gives the knee cap a raised front.
            knees.Add(new RoundBox(knee + new Vector3(0, 0.012f, 0.098f), new(0.032f, 0.044f, 0.012f), 0.010f), MaterialId.Vest, 0.010f);
            knees.Add(
                new RoundCylinder(knee + new Vector3(0, 0.040f, 0.008f), knee + new Vector3(0, 0.060f, 0.008f), 0.070f, 0.004f),
                MaterialId.Strap,
                0.003f
            );
            // A thigh plate. Offset and yaw both take the side's sign, so the two legs mirror each
            // other.
            knees.Add(
                new RoundBox(
                    fitting.OnLeg(side, 0.74f) + new Vector3(0.010f * SkinBones.Sign(side), 0, 0.060f),
                    new(0.062f, 0.090f, 0.048f),
                    0.030f,
                    Quaternion.CreateFromYawPitchRoll(0.25f * SkinBones.Sign(side), 0.05f, 0)
                ),
                MaterialId.Vest,
                0.006f
            );
            greaves.Add(
                new RoundCone(fitting.OnLeg(side, 0.145f) + new Vector3(0, 0, 0.018f), fitting.OnLeg(side, 0.37f) + new Vector3(0, 0, 0.020f), 0.050f, 0.062f),
                MaterialId.Vest,
                0.004f
            );
            // The plane passes through the middle of the greave and removes all behind it, so only
            // the shin is covered.
            greaves.Carve(new HalfSpace(fitting.OnLeg(side, 0.25f) + new Vector3(0, 0, 0.018f), -Vector3.UnitZ), MaterialId.Vest, 0.004f);
        }

        return
        [
            fitting.Trousers(0.080f),
            new(SkinSlot.Knees, new Layer(knees, 0.0080f) { Within = GearFitting.Knees }),
            new(SkinSlot.Boots, new Layer(boots, 0.0095f) { Within = GearFitting.Feet }),
            new(SkinSlot.Boots, new Layer(greaves, 0.0080f) { Within = GearFitting.Feet }),
        ];
    }

    private static GearPiece Kit(GearFitting fitting)
    {
        // 6 mm further in than the plates. The belt ends at 1.040, just below the lames at 1.045.
        const float Thick = GearFitting.Jacket + 0.010f;
        Sculpture belt = fitting.Band(MaterialId.Strap, Thick, 0.985f, 1.040f);
        belt.Add(new RoundBox(fitting.Trunk.Grown(Thick).PointAt(1.012f, 0), new(0.026f, 0.026f, 0.007f), 0.004f), MaterialId.Brass, 0.002f);
        // Radians around the trunk from the buckle at 0. One side has three pouches, the other
        // two, since the canteen hangs there.
        foreach (float angle in (ReadOnlySpan<float>)[0.50f, 0.88f, 1.30f, -0.50f, -0.88f])
        {
            Vector3 at = fitting.Trunk.Grown(Thick + 0.016f).PointAt(0.992f, angle);
            // Turning by the same angle keeps the pouch's back against the belt.
            belt.Add(new RoundBox(at, new(0.027f, 0.056f, 0.021f), 0.007f, Quaternion.CreateFromYawPitchRoll(angle, 0, 0)), MaterialId.Strap, 0.004f);
        }

        // Slightly behind the flank, which is at about -1.57. It needs no turn there, as its thin
        // axis, x, already points nearly outwards.
        Vector3 canteen = fitting.Trunk.Grown(Thick + 0.028f).PointAt(0.965f, -1.75f);
        belt.Add(new Ellipsoid(canteen, new(0.034f, 0.070f, 0.056f)), MaterialId.Vest, 0.004f);
        return new(SkinSlot.Kit, new Layer(belt, 0.0070f) { Within = GearFitting.Hips });
    }
}
