/*
 * Dresses a fighter as a salvage diver: Look gives the colours and Pieces the modelled gear.
 * Pieces takes one GearFitting and gathers helmet, suit, breast plate, arms, legs and belt from
 * private methods, which add shapes to a Sculpture, carve some away, and wrap it in a Layer for a
 * body slot. Layers worn over the suit start from the same jacket thickness plus a margin, so they
 * must keep their margins to stay outside it. Within a sculpture the order matters, since a shape
 * added after a carve can fill the hole again. No face or hair is made here, as the helmet stands
 * in their place.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Sculpting;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Fighters;

/// <summary>Brass and rubber of the salvage divers. It was built to keep out the sea.</summary>
internal static class DiverGear
{
    /// <summary>
    /// Centre of the helmet shell; windows, air inlet and valve are placed from it. The neck rings
    /// and the lower end of the hose have fixed coordinates, so they stay behind if this point is
    /// moved.
    /// </summary>
    private static readonly Vector3 helmet = HeadShapes.At(0, 0.006f, 0.004f);

    /// <summary>
    /// Built once and shared, while Pieces models anew at each call. The keys are the materials the
    /// sculptures below name, which do not always say what is shown: Coat is the rubber suit, Stone
    /// the lead weights and soles, Stripe the life line and the arm bands.
    /// </summary>
    public static Look Look { get; } =
        new("diver")
        {
            Skin = Complexion.Living,
            Dyes = new Dictionary<MaterialId, Dye>
            {
                [MaterialId.Coat] = Dye.Of(0.20f, 0.24f, 0.26f) with { Gloss = 0.34f },
                [MaterialId.Trousers] = Dye.Of(0.19f, 0.23f, 0.25f) with { Gloss = 0.32f },
                [MaterialId.Brass] = Dye.Of(0.66f, 0.45f, 0.20f) with { Gloss = 0.78f },
                [MaterialId.Stripe] = Dye.Of(0.78f, 0.36f, 0.12f) with { Gloss = 0.25f },
                [MaterialId.Strap] = Dye.Of(0.36f, 0.24f, 0.15f) with { Gloss = 0.3f },
                [MaterialId.Leather] = Dye.Of(0.24f, 0.17f, 0.12f) with { Gloss = 0.35f },
                [MaterialId.Stone] = Dye.Of(0.34f, 0.35f, 0.36f) with { Gloss = 0.4f },
                [MaterialId.Glove] = Dye.Of(0.52f, 0.24f, 0.13f) with { Gloss = 0.3f },
            },
        };

    public static IEnumerable<GearPiece> Pieces(GearFitting fitting) =>
        [.. Helmet(), .. Suit(fitting), .. Corselet(fitting), .. Arms(fitting), .. Legs(fitting), Kit(fitting)];

    /// <summary>A round helmet with a barred window in front and one on each side; its fine parts by themselves.</summary>
    internal static (Sculpture Shell, Sculpture Trim) HelmetShapes()
    {
        var shell = new Sculpture();
        shell.Add(new Ellipsoid(helmet, new(0.136f, 0.148f, 0.142f)), MaterialId.Brass);
        shell.Add(new RoundCylinder(new(0, 1.500f, 0), new(0, 1.566f, 0), 0.108f, 0.006f), MaterialId.Brass, 0.02f);
        shell.Add(new RoundCylinder(new(0, 1.520f, 0), new(0, 1.540f, 0), 0.126f, 0.005f), MaterialId.Brass, 0.004f);
        var trim = new Sculpture();
        // The directions are made unit length before the call where they are not already, because
        // AddWindow multiplies them by distances.
        AddWindow(shell, trim, Vector3.UnitZ, 0.058f, 0.128f);
        AddWindow(shell, trim, Vector3.Normalize(new(1, 0.10f, 0.12f)), 0.040f, 0.122f);
        AddWindow(shell, trim, Vector3.Normalize(new(-1, 0.10f, 0.12f)), 0.040f, 0.122f);
        AddWindow(shell, trim, Vector3.Normalize(new(0, 0.86f, 0.62f)), 0.032f, 0.130f);

        // Air comes in at the back, and leaves by the valve beside the ear.
        Vector3 inlet = helmet + new Vector3(0.060f, 0.02f, -0.125f);
        trim.Add(new RoundCylinder(inlet, inlet + new Vector3(0.02f, -0.02f, -0.045f), 0.020f, 0.004f), MaterialId.Brass, 0.006f);
        // The hose begins exactly where the inlet pipe ends, so the two offsets must change
        // together.
        trim.Add(new RoundCone(inlet + new Vector3(0.02f, -0.02f, -0.045f), new(0.084f, 1.525f, -0.112f), 0.014f, 0.014f), MaterialId.Rubber, 0.004f);
        trim.Add(
            new RoundCylinder(helmet + new Vector3(-0.100f, -0.055f, 0.085f), helmet + new Vector3(-0.125f, -0.07f, 0.108f), 0.018f, 0.004f),
            MaterialId.Brass,
            0.006f
        );
        return (shell, trim);
    }

    private static GearPiece[] Helmet()
    {
        (Sculpture shell, Sculpture trim) = HelmetShapes();
        // Shell and trim are separate layers so that the small bolts and bars can have the finer
        // figure, 0.0046 against 0.0062.
        return
        [
            new(SkinSlot.Head, new Layer(shell, 0.0062f) { Within = GearFitting.Head }),
            new(SkinSlot.Head, new Layer(trim, 0.0046f) { Within = GearFitting.Head }),
        ];
    }

    /// <summary>
    /// Adds one window looking along towards, which must have length 1 and must not point straight
    /// up or down: the up vector would then be zero before it is normalised. The tube goes into the
    /// shell, bolts and bars into the trim. Reach is measured from the helmet's centre, and the rim
    /// lies 0.026 beyond it.
    /// </summary>
    private static void AddWindow(Sculpture shell, Sculpture trim, Vector3 towards, float radius, float reach)
    {
        Vector3 rim = helmet + towards * (reach + 0.026f),
            up = Vector3.Normalize(Vector3.UnitY - towards * towards.Y),
            across = Vector3.Cross(up, towards);
        shell.Add(new RoundCylinder(helmet + towards * (reach - 0.05f), rim, radius + 0.012f, 0.004f), MaterialId.Brass, 0.008f);
        // Hollows the tube after it was added. The cut starts 0.024 behind the rim and runs 0.02
        // past it, so the outer end is fully open. There is no separate pane: the glass is only
        // the material given to this cut.
        shell.Carve(new RoundCylinder(helmet + towards * (reach + 0.002f), rim + towards * 0.02f, radius - 0.002f, 0.001f), MaterialId.Glass, 0.002f);
        for (int bolt = 0; bolt < 8; bolt++)
        {
            (float sin, float cos) = MathF.SinCos((bolt + 0.5f) * MathF.Tau / 8);
            // The half step puts the first bolt at 22.5 degrees, so none sits at the very top or
            // side. The wall lies between radius - 0.002 and radius + 0.012, and + 0.005 is its
            // middle.
            trim.Add(new Ellipsoid(rim + (across * cos + up * sin) * (radius + 0.005f), new(0.0062f)), MaterialId.Brass, 0.001f);
        }

        foreach (float bar in (ReadOnlySpan<float>)[-0.36f, 0.36f])
        {
            Vector3 middle = rim - towards * 0.003f;
            // Long enough to end inside the wall. In the front window, of radius 0.058, a bar set
            // 0.021 from the centre needs about 0.052 to either side to cross the opening, and
            // gets 0.0557.
            float half = radius * 0.96f;
            trim.Add(
                new RoundCone(middle + across * (bar * radius) - up * half, middle + across * (bar * radius) + up * half, 0.0042f, 0.0042f),
                MaterialId.Brass,
                0.001f
            );
            // Only the front window, at 0.058, passes this and gets crossing bars; the others
            // measure 0.040 and 0.032.
            if (radius > 0.05f)
            {
                trim.Add(
                    new RoundCone(middle + up * (bar * radius) - across * half, middle + up * (bar * radius) + across * half, 0.0042f, 0.0042f),
                    MaterialId.Brass,
                    0.001f
                );
            }
        }
    }

    /// <summary>
    /// Suit and Arms both call this and keep different areas of the same shape, through IsJacket
    /// and IsSleeve. Sharing the numbers here makes the two pieces meet at the shoulder.
    /// </summary>
    private static Sculpture Rubber(GearFitting fitting) => fitting.Upper(MaterialId.Coat, GearFitting.Jacket, Tailor.Folds(0.013f, 14, 12), sleeve: 0.008f);

    /// <summary>The rubber suit, with a lead weight on the chest and an orange life line.</summary>
    private static GearPiece[] Suit(GearFitting fitting)
    {
        Sculpture suit = Rubber(fitting);
        Cloth cloth = new Cloth(fitting.Tailor, suit, MaterialId.Coat).Neckline(0.070f, 0.055f).Hem(0.89f, 0, gap: 0);
        var weights = new Sculpture();
        Loft over = fitting.Trunk.Grown(GearFitting.Jacket + 0.010f);
        weights.Add(new RoundBox(over.PointAt(1.245f, 0) + Vector3.UnitZ * 0.008f, new(0.066f, 0.058f, 0.020f), 0.012f), MaterialId.Stone, 0.004f);
        weights.Add(new RoundCylinder(over.PointAt(1.262f, 0), over.PointAt(1.262f, 0) + Vector3.UnitZ * 0.034f, 0.013f, 0.002f), MaterialId.Brass, 0.002f);
        for (int i = 0; i < 22; i++)
        {
            // Follows the chest from height 1.36 down to 1.06 while the angle runs from 0.9 to
            // about -1.48, so the line crosses the front at a slant. It passes angle 0 between
            // steps 8 and 9 at about 1.246, the height of the lead weight, which stands further
            // out and covers it. Neighbouring segments share an end point, so no gap opens.
            Vector3 On(int step) => over.PointAt(float.Lerp(1.36f, 1.06f, step / 22f), 0.9f - step * 0.108f);
            weights.Add(new RoundCone(On(i), On(i + 1), 0.011f, 0.011f), MaterialId.Stripe, 0.004f);
        }

        return
        [
            new(SkinSlot.Shirt, cloth.Finish(0.0105f) with { Within = GearFitting.Chest }, fitting.IsJacket),
            new(SkinSlot.Shirt, new Layer(weights, 0.0070f) { Within = GearFitting.Chest }),
        ];
    }

    /// <summary>The brass breast plate that the helmet is screwed to.</summary>
    private static GearPiece[] Corselet(GearFitting fitting)
    {
        const float Thick = GearFitting.Jacket + 0.014f;
        Sculpture plate = fitting.Upper(MaterialId.Brass, Thick, null, sleeve: 0.004f);
        plate.Add(new RoundCylinder(new(0, 1.44f, -0.004f), new(0, 1.512f, -0.002f), 0.118f, 0.008f), MaterialId.Brass, 0.03f);
        // Opens the neck, after the collar was added, so that the collar is hollowed too.
        plate.Carve(new Ellipsoid(new(0, 1.55f, 0), new(0.098f, 0.10f, 0.10f)), MaterialId.Rubber, 0.004f);
        // The half space removes what lies on the side its direction points to: here, all below
        // 1.368.
        plate.Carve(new HalfSpace(new(0, 1.368f, 0), -Vector3.UnitY), MaterialId.Brass, 0.006f);
        var bolts = new Sculpture();
        foreach (Side side in Sides.Both)
        {
            float sign = SkinBones.Sign(side);
            // Trims the plate at the shoulder. The slight tilt leaves it wider above, about 0.198
            // from the middle at the lower edge and 0.205 at height 1.44.
            plate.Carve(new HalfSpace(new(0.205f * sign, 1.44f, 0), Vector3.Normalize(new(sign, -0.10f, 0))), MaterialId.Brass, 0.006f);
        }

        for (int i = 0; i < 10; i++)
        {
            float angle = (i + 0.5f) * MathF.Tau / 10;
            // Looks inward from well outside the body to find the surface of the plate, so the
            // carving must be finished first. The height of 1.392 keeps the bolts 0.024 above the
            // lower edge.
            Vector3 at = plate.Trace(
                new(MathF.Sin(angle) * 0.5f, 1.392f, MathF.Cos(angle) * 0.4f),
                Vector3.Normalize(new(-MathF.Sin(angle) * 0.5f, 0, -MathF.Cos(angle) * 0.4f))
            );
            bolts.Add(new Ellipsoid(at, new(0.0105f)), MaterialId.Brass, 0.001f);
        }

        return
        [
            new(SkinSlot.Shoulders, new Layer(plate, 0.0085f) { Within = GearFitting.Chest }),
            new(SkinSlot.Shoulders, new Layer(bolts, 0.0060f) { Within = GearFitting.Chest }),
        ];
    }

    private static GearPiece[] Arms(GearFitting fitting)
    {
        var rings = new Sculpture();
        foreach (Side side in Sides.Both)
        {
            // The brass ring ends at 0.925 along the arm and the glove's cuff starts at 0.92, so
            // the cuff begins beneath the wider brass and no sleeve shows between them.
            rings.Add(fitting.ArmRing(side, 0.88f, 0.925f, 0.050f), MaterialId.Brass, 0.003f);
            rings.Add(fitting.ArmRing(side, 0.92f, 1.01f, 0.043f), MaterialId.Glove, 0.006f);
            rings.Add(fitting.ArmRing(side, 0.34f, 0.39f, 0.060f), MaterialId.Stripe, 0.003f);
        }

        return
        [
            new(SkinSlot.Arms, new Layer(Rubber(fitting), 0.0090f), fitting.IsSleeve),
            new(SkinSlot.Arms, new Layer(rings, 0.0070f)),
            fitting.Hands(MaterialId.Glove, 0.009f),
        ];
    }

    private static GearPiece[] Legs(GearFitting fitting)
    {
        var knees = new Sculpture();
        Sculpture boots = fitting.Boots(0.30f, 0.070f);
        var soles = new Sculpture();
        foreach (Side side in Sides.Both)
        {
            Vector3 knee = fitting.Joint(Bip.Calf(side)),
                ankle = fitting.Joint(Bip.Foot(side));
            float sign = SkinBones.Sign(side);
            // The pad reaches 0.104 in front of the knee joint and the straps only 0.086, so it
            // stands out between them.
            knees.Add(new Ellipsoid(knee + new Vector3(0, 0.010f, 0.048f), new(0.064f, 0.082f, 0.056f)), MaterialId.Leather, 0.01f);
            foreach (float y in (ReadOnlySpan<float>)[0.058f, -0.048f])
            {
                knees.Add(
                    new RoundCylinder(knee + new Vector3(0, y - 0.009f, 0.006f), knee + new Vector3(0, y + 0.009f, 0.006f), 0.080f, 0.004f),
                    MaterialId.Strap,
                    0.003f
                );
            }

            // Only the sideways place follows the ankle; height and depth are fixed. The sign
            // moves the sole outward on both feet.
            soles.Add(new RoundBox(new(ankle.X + 0.005f * sign, 0.018f, 0.045f), new(0.058f, 0.024f, 0.150f), 0.016f), MaterialId.Stone, 0.004f);
            soles.Add(new Ellipsoid(new(ankle.X + 0.008f * sign, 0.052f, 0.138f), new(0.056f, 0.050f, 0.060f)), MaterialId.Brass, 0.006f);
            soles.Add(new RoundCylinder(fitting.OnLeg(side, 0.275f), fitting.OnLeg(side, 0.305f), 0.076f, 0.005f), MaterialId.Brass, 0.004f);
            soles.Add(new RoundCylinder(fitting.OnLeg(side, 0.145f), fitting.OnLeg(side, 0.165f), 0.062f, 0.004f), MaterialId.Strap, 0.004f);
        }

        var trousers = fitting.Trousers(0.086f, folds: 0.015f, narrow: 0.064f);
        return
        [
            trousers,
            new(SkinSlot.Knees, new Layer(knees, 0.0080f) { Within = GearFitting.Knees }),
            new(SkinSlot.Boots, new Layer(boots, 0.0095f) { Within = GearFitting.Feet }),
            new(SkinSlot.Boots, new Layer(soles, 0.0080f) { Within = GearFitting.Feet }),
        ];
    }

    /// <summary>A belt of lead.</summary>
    private static GearPiece Kit(GearFitting fitting)
    {
        const float Thick = GearFitting.Jacket + 0.010f;
        Sculpture belt = fitting.Band(MaterialId.Strap, Thick, 0.985f, 1.035f);
        for (int i = 0; i < 9; i++)
        {
            // Nine blocks from -2.48 to 2.48 radians, with the brass one at 0, in front. The gap
            // left at the back is about 1.32, twice the usual step. The same angle turns each
            // block to face outward.
            float angle = (i - 4) * 0.62f;
            Vector3 at = fitting.Trunk.Grown(Thick + 0.012f).PointAt(1.008f, angle);
            belt.Add(
                new RoundBox(at, new(0.036f, 0.036f, 0.016f), 0.008f, Quaternion.CreateFromYawPitchRoll(angle, 0, 0)),
                i == 4 ? MaterialId.Brass : MaterialId.Stone,
                0.004f
            );
        }

        // Sits 0.018 outside the belt where the blocks sit 0.012, so it lies over them. Both cones
        // start here, one down and one up.
        Vector3 knife = fitting.Trunk.Grown(Thick + 0.018f).PointAt(0.965f, 1.95f);
        belt.Add(new RoundCone(knife, knife - Vector3.UnitY * 0.16f, 0.018f, 0.013f), MaterialId.Brass, 0.004f);
        belt.Add(new RoundCone(knife, knife + Vector3.UnitY * 0.075f, 0.011f, 0.012f), MaterialId.Leather, 0.003f);
        return new(SkinSlot.Kit, new Layer(belt, 0.0070f) { Within = GearFitting.Hips });
    }
}
