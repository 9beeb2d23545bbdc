/*
 * Dresses a fighter as a docker, with Look for the colours and Pieces for the face, hair and
 * modelled gear. One GearFitting is passed to the methods that follow the body, while the cap is
 * placed on the head by HeadShapes. They model shapes in a Sculpture, carve them, and return
 * GearPieces for body slots, some with a test that keeps only part of the surface. The coat is
 * made twice, once for the trunk and once for the sleeves, and the saddle and belt are set outside
 * it by fixed margins.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Sculpting;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Fighters;

/// <summary>Canvas and leather of the quay: what a docker wore to work before he was given a gun.</summary>
internal static class DockerGear
{
    /// <summary>
    /// Built once and shared. The keys are the materials the sculptures below use: Tie colours the
    /// neckerchief, and Shirt the forearms that show below the rolled sleeves.
    /// </summary>
    public static Look Look { get; } =
        new("docker")
        {
            Skin = Complexion.Living,
            HairColor = new(0.20f, 0.15f, 0.11f),
            Dyes = new Dictionary<MaterialId, Dye>
            {
                [MaterialId.Coat] = new(new(0.50f, 0.43f, 0.33f), new(0.37f, 0.31f, 0.24f)),
                [MaterialId.Shirt] = Dye.Of(0.55f, 0.52f, 0.45f) with { Second = new(0.20f, 0.25f, 0.36f), Stripes = 0.024f },
                [MaterialId.Trousers] = new(new(0.34f, 0.28f, 0.23f), new(0.25f, 0.20f, 0.16f)),
                [MaterialId.Cap] = new(new(0.37f, 0.15f, 0.125f), new(0.28f, 0.12f, 0.10f)),
                [MaterialId.Tie] = new(new(0.48f, 0.17f, 0.13f), new(0.36f, 0.13f, 0.10f)),
                [MaterialId.Leather] = Dye.Of(0.33f, 0.21f, 0.13f) with { Gloss = 0.34f },
                [MaterialId.Strap] = Dye.Of(0.40f, 0.26f, 0.16f) with { Gloss = 0.3f },
                [MaterialId.Brass] = Dye.Of(0.56f, 0.42f, 0.22f) with { Gloss = 0.6f },
                [MaterialId.Glove] = new(new(0.56f, 0.42f, 0.26f), new(0.42f, 0.30f, 0.19f)),
            },
        };

    public static IEnumerable<GearPiece> Pieces(GearFitting fitting) =>
        [WardenFace.Head(), WardenFace.Hair(), Cap(), .. Jacket(fitting), .. Shoulders(fitting), .. Arms(fitting), .. Legs(fitting), Kit(fitting)];

    /// <summary>Knitted, with a broad turn-up that sits low over brow and nape.</summary>
    private static GearPiece Cap()
    {
        // Ribs of the knitting: 38 waves around the head, 0.0016 deep. The number must be whole,
        // because the angle jumps from half a turn to minus half a turn at the back, and a
        // fraction would leave a step there.
        var cap = new Sculpture { Displacement = p => MathF.Sin(MathF.Atan2(p.X, p.Z + 0.012f) * 38) * 0.0016f };
        cap.Add(new Ellipsoid(HeadShapes.At(0, 0.034f, -0.018f), new(0.084f, 0.096f, 0.103f)), MaterialId.Cap);
        cap.Add(new Ellipsoid(HeadShapes.At(0, 0.118f, -0.036f), new(0.038f, 0.026f, 0.040f)), MaterialId.Cap, 0.03f);
        // Cuts the cap open below a plane that rises towards the front by 0.24 for each unit of
        // depth. The turn-up rises by 0.024 over 0.101, nearly the same slope, so it follows this
        // edge from nape to brow. Change both together.
        cap.Carve(new HalfSpace(HeadShapes.At(0, 0.020f, 0), Vector3.Normalize(new(0, -1, 0.24f))), MaterialId.Cap, 0.004f);
        const int Links = 20;
        for (int i = 0; i < Links; i++)
        {
            Vector3 On(int link, float up)
            {
                (float sin, float cos) = MathF.SinCos(link * MathF.Tau / Links);
                return HeadShapes.At(sin * 0.0825f, 0.028f + up + cos * 0.024f, -0.018f + cos * 0.1010f);
            }

            // The last link ends at a full turn and so closes the ring. The second ring lies 0.019
            // higher, less than the two radii of 0.010 together, so the rings touch and read as
            // one band.
            cap.Add(new RoundCone(On(i, 0), On(i + 1, 0), 0.0100f, 0.0100f), MaterialId.Cap, 0.006f);
            cap.Add(new RoundCone(On(i, 0.019f), On(i + 1, 0.019f), 0.0100f, 0.0100f), MaterialId.Cap, 0.010f);
        }

        return new GearPiece(SkinSlot.Head, new Layer(cap, 0.0052f) { Within = GearFitting.Head });
    }

    private static GearPiece[] Jacket(GearFitting fitting)
    {
        // Arms repeats these exact arguments for the sleeves. If only one of them changes, the
        // coat no longer meets at the shoulder.
        Sculpture jacket = fitting.Upper(MaterialId.Coat, GearFitting.Jacket, Tailor.Folds(0.009f, 18, 7), sleeve: 0.004f);
        Cloth cloth = new Cloth(fitting.Tailor, jacket, MaterialId.Coat)
            .Neckline(0.084f, 0.070f)
            .Collar(0.034f, gap: 0.42f, standOff: 0.014f)
            .Hem(0.90f, 0, gap: 0.06f)
            .Placket(0.95f, 0.020f, 0.009f)
            .Pocket(-0.088f, 1.36f, 0.078f, 0.085f)
            .Pocket(0.088f, 1.36f, 0.078f, 0.085f)
            .Pocket(-0.098f, 1.10f, 0.090f, 0.10f)
            .Pocket(0.098f, 1.10f, 0.090f, 0.10f);
        return [new(SkinSlot.Shirt, cloth.Finish(0.0105f) with { Within = GearFitting.Chest }, fitting.IsJacket)];
    }

    /// <summary>The leather saddle that sacks were carried on, and a neckerchief.</summary>
    private static GearPiece[] Shoulders(GearFitting fitting)
    {
        const float Thick = GearFitting.Jacket + 0.017f;
        Sculpture saddle = fitting.Upper(MaterialId.Leather, Thick, sleeve: 0.010f);
        saddle.Carve(new Ellipsoid(new(0, 1.56f, 0.02f), new(0.092f, 0.11f, 0.10f)), MaterialId.Leather, 0.01f);
        // Opens the front alone, since the box starts at depth 0 and reaches forward. The saddle
        // stays whole across the back and hangs as two flaps beside the chest.
        saddle.Carve(new RoundBox(new(0, 1.36f, 0.16f), new(0.075f, 0.16f, 0.16f), 0.04f), MaterialId.Leather, 0.01f);
        saddle.Carve(new HalfSpace(new(0, 1.335f, 0), Vector3.Normalize(new(0, -1, 0.10f))), MaterialId.Leather, 0.004f);
        foreach (Side side in Sides.Both)
        {
            Vector3 along = SkinBones.ArmDirection(side);
            // Removes all that lies beyond 0.24 along the arm, which leaves a short cap over the
            // shoulder.
            saddle.Carve(new HalfSpace(fitting.OnArm(side, 0.24f), along), MaterialId.Leather, 0.004f);
        }

        var scarf = new Sculpture { Displacement = Tailor.Folds(0.006f, 34, 20) };
        for (int i = 0; i < 12; i++)
        {
            Vector3 At(int step)
            {
                (float sin, float cos) = MathF.SinCos(step * MathF.Tau / 12);
                // The loop hangs lower in front: 1.486 there and 1.530 at the nape. The knot is
                // placed over its front.
                return new(sin * 0.073f, 1.508f - cos * 0.022f, cos * 0.078f - 0.010f);
            }

            scarf.Add(new RoundCone(At(i), At(i + 1), 0.021f, 0.021f), MaterialId.Tie, 0.01f);
        }

        scarf.Add(new Ellipsoid(new(0.012f, 1.470f, 0.098f), new(0.020f, 0.018f, 0.016f)), MaterialId.Tie, 0.01f);
        // The loose end is a thin strip, not part of the sculpture, so it is passed as a shell
        // bound to the torso. It starts at the knot, falls 0.10 and swings forward over the chest.
        // Its spread grows from 0.010 to about 0.016 a little past the middle, then narrows to
        // about 0.013.
        Shell tail = Shell.Strip(
            MaterialId.Tie,
            6,
            v => new Vector3(0.014f + 0.022f * v, 1.472f - 0.10f * v, 0.108f + 0.030f * MathF.Sin(v * 2.2f)),
            v => new Vector3(0.010f + 0.018f * v * (1.15f - v), 0, 0)
        );
        return
        [
            new(SkinSlot.Shoulders, new Layer(saddle, 0.0095f) { Within = GearFitting.Chest }),
            new(SkinSlot.Shoulders, new Layer(scarf, 0.0065f) { Within = GearFitting.Chest, Shells = [(tail, BodyPart.Torso)] }),
        ];
    }

    /// <summary>Sleeves rolled up over the striped shirt, and leather gloves.</summary>
    private static GearPiece[] Arms(GearFitting fitting)
    {
        Sculpture sleeves = fitting.Upper(MaterialId.Coat, GearFitting.Jacket, Tailor.Folds(0.009f, 18, 7), sleeve: 0.004f);
        var forearms = new Sculpture { Displacement = Tailor.Folds(0.004f, 24, 24) };
        var cuffs = new Sculpture { Displacement = Tailor.Folds(0.004f, 30, 30) };
        var gauntlets = new Sculpture();
        foreach (Side side in Sides.Both)
        {
            // Cuts the coat sleeve off from 0.66 of the arm to well past the hand. The cuff from
            // 0.60 to 0.69 covers the raw edge.
            sleeves.Carve(new RoundCylinder(fitting.OnArm(side, 0.66f), fitting.OnArm(side, 1.4f), 0.12f, 0.01f), MaterialId.Coat, 0.004f);
            fitting.Body.AddSleeve(forearms, side, MaterialId.Shirt, 0.004f);
            cuffs.Add(new RoundCone(fitting.OnArm(side, 0.60f), fitting.OnArm(side, 0.69f), 0.054f, 0.051f), MaterialId.Coat, 0.004f);
            gauntlets.Add(fitting.ArmRing(side, 0.90f, 1.02f, 0.041f), MaterialId.Glove, 0.01f);
        }

        return
        [
            new(SkinSlot.Arms, new Layer(sleeves, 0.0090f), fitting.IsSleeve),
            new(SkinSlot.Arms, new Layer(forearms, 0.0080f), p => fitting.AlongArm(p) > 0.30f),
            new(SkinSlot.Arms, new Layer(cuffs, 0.0070f)),
            new(SkinSlot.Arms, new Layer(gauntlets, 0.0065f)),
            fitting.Hands(MaterialId.Glove, 0.006f),
        ];
    }

    private static GearPiece[] Legs(GearFitting fitting)
    {
        var pockets = new Sculpture();
        foreach (Side side in Sides.Both)
        {
            pockets.Add(
                new RoundBox(fitting.OnLeg(side, 0.70f) + new Vector3(0.086f * SkinBones.Sign(side), 0, 0), new(0.014f, 0.072f, 0.050f), 0.010f),
                MaterialId.Coat,
                0.01f
            );
        }

        // The left knee gives the height for both patches, which relies on the knees being level.
        float kneeHeight = fitting.Joint(Bip.Calf(Side.Left)).Y;
        // Picks the front of both knees with one test, as the absolute value folds left onto
        // right. It accepts distances of 0.052 to 0.168 from the middle: at -0.15 the difference
        // is 0.04 and passes, at 0 it is 0.11 and fails, so the patches stay apart.
        bool IsPatch(Vector3 p) => p.Z > 0.010f && MathF.Abs(p.Y - kneeHeight - 0.01f) < 0.088f && MathF.Abs(MathF.Abs(p.X) - 0.11f) < 0.058f;

        Sculpture boots = fitting.Boots(0.34f);
        return
        [
            fitting.Trousers(0.078f),
            fitting.OnTrousers(MaterialId.Leather, 0.006f, IsPatch),
            new(SkinSlot.Knees, new Layer(pockets, 0.0080f) { Within = GearFitting.Knees }),
            new(SkinSlot.Boots, new Layer(boots, 0.0095f) { Within = GearFitting.Feet }),
        ];
    }

    /// <summary>A belt with two pouches, and the hook.</summary>
    private static GearPiece Kit(GearFitting fitting)
    {
        const float Thick = GearFitting.Jacket + 0.010f;
        Sculpture belt = fitting.Band(MaterialId.Strap, Thick, 0.995f, 1.040f);
        Vector3 front = fitting.Trunk.Grown(Thick).PointAt(1.017f, 0);
        belt.Add(new RoundBox(front, new(0.030f, 0.024f, 0.007f), 0.004f), MaterialId.Brass, 0.002f);
        // Three leather pouches, one on one side and two on the other. The angle serves twice, for
        // the place on the belt and for the turn that makes the pouch face outward.
        foreach (float angle in (ReadOnlySpan<float>)[0.95f, -0.85f, -1.25f])
        {
            Vector3 at = fitting.Trunk.Grown(Thick + 0.014f).PointAt(1.000f, angle);
            belt.Add(new RoundBox(at, new(0.034f, 0.046f, 0.020f), 0.010f, Quaternion.CreateFromYawPitchRoll(angle, 0, 0)), MaterialId.Leather, 0.006f);
        }

        Vector3 hang = fitting.Trunk.Grown(Thick + 0.012f).PointAt(0.98f, 1.7f);
        // The hook is three rods, each starting where the one before ends: 0.15 down, then forward
        // and down, then forward and up again to the height of the first bend, thinning to 0.003
        // at the tip. The offsets are repeated, so a changed bend must be changed in both rods
        // that meet there.
        belt.Add(new RoundCone(hang, hang - Vector3.UnitY * 0.15f, 0.007f, 0.007f), MaterialId.Steel, 0.003f);
        belt.Add(new RoundCone(hang - new Vector3(0, 0.15f, 0), hang + new Vector3(0, -0.185f, 0.045f), 0.007f, 0.006f), MaterialId.Steel, 0.003f);
        belt.Add(new RoundCone(hang + new Vector3(0, -0.185f, 0.045f), hang + new Vector3(0, -0.150f, 0.078f), 0.006f, 0.003f), MaterialId.Steel, 0.003f);
        return new(SkinSlot.Kit, new Layer(belt, 0.0070f) { Within = GearFitting.Hips });
    }
}
