/*
 * Builds the mesh of one iron plate, chosen by its name. Build adds the main shape, either a torn
 * piece of a hollow egg or a pipe round the forearm, then lettering or spikes where the plate has
 * them, then rivets, and paints the mesh through ForemanPainter.PaintPlate. The order matters,
 * because lettering and rivets find their places by probing the shape built so far. All parts of a
 * plate hang on its one bone.
 */
using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Creatures;

/// <summary>Cut from a wreck, bent over him and riveted where it met something hard.</summary>
internal static class ForemanPlates
{
    private const float Thickness = 0.026f;

    /// <summary>
    /// A name without a case of its own falls to the default, a shell at Y 0.700 whose X comes from
    /// the plate, so that one case serves either side.
    /// </summary>
    public static MeshData Build(ForemanPlate plate)
    {
        var iron = new SkinnedSculpture(ForemanSkeleton.Model);
        switch (plate.Name)
        {
            case "Chest":
                Shell(iron, plate, new(0, 1.300f, -0.01f), new(0.375f, 0.262f, 0.285f), new(0.245f, 0.165f, 0.20f));
                Letter(iron, plate, "PILOT", new Vector2(0, 1.320f), 0.082f);
                break;
            case "Back":
                Shell(iron, plate, new(0, 1.470f, -0.130f), new(0.355f, 0.250f, 0.255f), new(0.290f, 0.215f, 0.170f));
                break;
            case "Belly":
                Shell(iron, plate, new(0, 1.080f, 0.035f), new(0.300f, 0.240f, 0.262f), new(0.215f, 0.125f, 0.16f));
                break;
            case "ArmLeft":
                AddPipe(iron, plate);
                break;
            case "ShoulderLeft" or "ShoulderRight":
                // The sign of X mirrors the shell and both spikes.
                float s = MathF.Sign(plate.Place.X);
                Shell(iron, plate, new(0.320f * s, 1.465f, -0.01f), new(0.196f, 0.180f, 0.205f), new(0.170f, 0.085f, 0.18f));
                iron.Add(plate.Bone, new RoundCone(new(0.370f * s, 1.630f, 0.05f), new(0.425f * s, 1.740f, 0.06f), 0.020f, 0.006f), MaterialId.Steel, 0.006f)
                    .Add(plate.Bone, new RoundCone(new(0.350f * s, 1.635f, -0.06f), new(0.385f * s, 1.770f, -0.08f), 0.022f, 0.006f), MaterialId.Steel, 0.006f);
                break;
            default:
                Shell(iron, plate, new(plate.Place.X, 0.700f, 0.010f), new(0.160f, 0.320f, 0.172f), new(0.105f, 0.155f, 0.14f));
                break;
        }

        AddRivets(iron, plate);
        // The mesh is taken inside this box, so whatever is added must keep within 0.10 of the
        // plate's own Half.
        Vector3 room = plate.Half + new Vector3(0.10f);
        return iron.Build(new Bounds(plate.Place - room, plate.Place + room), 0.0078f, ForemanPainter.PaintPlate);
    }

    /// <summary>The part of a hollow egg that lies within a box, with edges that were torn rather than cut.</summary>
    private static void Shell(SkinnedSculpture iron, ForemanPlate plate, Vector3 centre, Vector3 radii, Vector3 half)
    {
        iron.Add(plate.Bone, new Sheet(centre, radii, Thickness, new Torn(new RoundBox(plate.Place, half, 0.03f), 0.014f, 16)), MaterialId.CarPaint, 0.002f);
    }

    private static void AddPipe(SkinnedSculpture iron, ForemanPlate plate)
    {
        Skeleton bones = ForemanSkeleton.Model;
        Vector3 elbow = bones["Bip001 L Forearm"].Position,
            wrist = bones["Bip001 L Hand"].Position,
            along = Vector3.Normalize(wrist - elbow);
        // The bore is carved once both cylinders are there and runs past them at each end, so the
        // pipe is open. Its wall is 0.140 - 0.116 = 0.024.
        iron.Add(plate.Bone, new RoundCylinder(elbow + along * 0.045f, wrist + along * 0.020f, 0.140f, 0.010f), MaterialId.CarPaint)
            .Add(plate.Bone, new RoundCylinder(wrist - along * 0.012f, wrist + along * 0.028f, 0.170f, 0.008f), MaterialId.CarPaint, 0.004f)
            .Carve(new RoundCylinder(elbow, wrist + along * 0.08f, 0.116f, 0.004f), MaterialId.Steel, 0.002f);
        // Needs a forearm that isn't parallel to Z, or the product is zero and the bolts fall on
        // one line.
        Vector3 above = Vector3.Cross(along, Vector3.UnitZ);
        for (int i = 0; i < 8; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 8);
            // The bolts sit 45 degrees apart, between the pipe's 0.140 and the collar's 0.170.
            // Each starts 0.002 under the collar's face and stands out 0.014.
            Vector3 bolt = wrist + along * 0.026f + (above * sin + Vector3.UnitZ * cos) * 0.154f;
            iron.Add(plate.Bone, new RoundCylinder(bolt, bolt + along * 0.016f, 0.0125f, 0.002f), MaterialId.Steel, 0.001f);
        }
    }

    /// <summary>Along the rim, every hand's breadth.</summary>
    private static void AddRivets(SkinnedSculpture iron, ForemanPlate plate)
    {
        if (plate.Name == "ArmLeft")
        {
            return;
        }

        // Where the plate faces mostly up or down, Z takes the place of Y, so the cross product
        // can't shrink to nothing.
        Vector3 ahead = Vector3.Normalize(plate.Out),
            right = Vector3.Normalize(Vector3.Cross(MathF.Abs(ahead.Y) > 0.65f ? Vector3.UnitZ : Vector3.UnitY, ahead));
        Vector3 up = Vector3.Cross(ahead, right);
        var whole = iron.Sculpture;
        for (int i = 0; i < 14; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 14);
            Vector3 aside = right * cos * Extent(plate.Half, right) * 0.84f + up * sin * Extent(plate.Half, up) * 0.84f;
            Vector3 point = plate.Place + aside + ahead * 0.22f;
            // Walks from in front of the plate to its surface by nine tenths of the distance left;
            // a negative distance steps back out. Dents and torn edges make that distance inexact,
            // and full steps could pass through the thin sheet.
            for (int step = 0; step < 44; step++)
            {
                point -= ahead * (whole.Distance(point, out _) * 0.9f);
            }

            // A ray that went past the torn edge ends away from the iron and gets no rivet, so
            // there may be fewer than 14.
            if (MathF.Abs(whole.Distance(point, out _)) < 0.004f)
            {
                iron.Add(plate.Bone, new Ellipsoid(point, new(0.0115f)), MaterialId.Steel, 0.002f);
            }
        }
    }

    /// <summary>
    /// How far a box reaches from its middle along a direction: half (0.2, 0.1, 0.05) along (0.6,
    /// 0.8, 0) gives 0.12 + 0.08 = 0.20.
    /// </summary>
    private static float Extent(Vector3 half, Vector3 direction) =>
        MathF.Abs(half.X * direction.X) + MathF.Abs(half.Y * direction.Y) + MathF.Abs(half.Z * direction.Z);

    /// <summary>The name of the boat it came from. Seen from the front, x grows to the left.</summary>
    private static void Letter(SkinnedSculpture iron, ForemanPlate plate, string text, Vector2 centre, float height)
    {
        float unit = height / 4;
        // Letters are four units high. The 1 taken off leaves out the gap after the last letter,
        // so the word sits centred.
        Vector2 start = new Vector2(text.Length * StrokeLetters.Advance - 1, 4) * (-unit / 2);
        var ground = (IDistanceField)iron.Sculpture;
        Vector3 At(Vector2 point)
        {
            Vector2 place = start + point * unit;
            return ground.FrontAt(new Vector2(centre.X - place.X, centre.Y + place.Y));
        }

        // ToArray settles all the points before the first stroke is added; otherwise later strokes
        // could be laid on top of earlier ones.
        foreach ((Vector3 from, Vector3 to) in StrokeLetters.LinesOf(text).Select(line => (At(line.From), At(line.To))).ToArray())
        {
            iron.Add(plate.Bone, new RoundCone(from, to, unit * 0.34f, unit * 0.34f), MaterialId.Stripe, 0.001f);
        }
    }

    /// <summary>
    /// A broad dent either way, and a sharper one that only goes inwards, starting where the finer
    /// noise passes 0.6: at 0.8 it is 0.0048 deep.
    /// </summary>
    private static float Dents(Vector3 p) => (Noise.At(p * 8) - 0.5f) * 0.022f + Math.Clamp(Noise.At(p * 21) * 2 - 1.2f, 0, 1) * 0.012f;

    /// <summary>The skin of an egg, as far as it lies within another shape.</summary>
    private sealed record Sheet(Vector3 Centre, Vector3 Radii, float Thickness, Shape Within) : Shape
    {
        private readonly Ellipsoid egg = new(Centre, Radii);

        public override float Distance(Vector3 p)
        {
            float depth = egg.Distance(p);
            // The outer Abs makes a hollow skin: a point 0.01 off the undented egg gives 0.01 -
            // 0.013 = -0.003, inside the iron. Max keeps only what also lies in Within. Beyond
            // 0.08 from the egg the dents are too small to matter and their noise is not worked
            // out.
            return MathF.Max(MathF.Abs(MathF.Abs(depth) > 0.08f ? depth : depth + Dents(p)) - Thickness * 0.5f, Within.Distance(p));
        }
    }
}
