/*
 * Builds the clothes, hair and headscarf of a nurse as garments, functions that take a tailor and
 * return layers ready for meshing. Solid parts are sculptures that get shapes added and carved
 * away; thin parts such as tubes, locks, scarf ends and skirts are shells attached to a layer.
 * Uniform and Coat both start from a LivingBody torso, pass it through a chain of Cloth steps and
 * hang a Skirt over the cut lower edge. The head pieces are placed with At instead and belong to
 * the head, so they do not depend on the torso.
 */
using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;
using static SableFen.Art.Characters.HeadShapes;

namespace SableFen.Art.Characters;

/// <summary>A night shift's uniform, and the coat that was thrown over it. Cut to a <see cref="LivingBody"/>.</summary>
public static class NurseClothes
{
    /// <summary>Who sits shows the inner side of her clothes from near, in full light.</summary>
    private const float Lining = 0.8f;

    /// <summary>Where the tunic ends under the trousers. Further down it would come out between the thighs of who sits.</summary>
    private const float TuckedIn = 1.00f;

    /// <summary>
    /// Signs that mirror an x coordinate, so one piece of code serves both halves of the body.
    /// </summary>
    private static readonly float[] sides = [1, -1];

    /// <summary>A tunic with a white collar, and an apron with a bib and a green cross.</summary>
    public static Garment Uniform() =>
        tailor =>
        {
            var body = new LivingBody(tailor.Build);
            var tunic = new Sculpture { Displacement = Tailor.Folds(0.003f, 24, 8) };
            body.AddTorso(tunic, MaterialId.Shirt, 0.008f);
            // The two bars of the cross overlap around its centre, and their depths differ, 0.009
            // against 0.011, so that they do not share one surface there. The skirt at the end
            // starts at 1.10, above the cut at 1.00, and on a trunk grown by 0.016 against the
            // tunic's 0.008, so the apron lies outside the tunic and hides the edge.
            Cloth cloth = new Cloth(tailor, tunic, MaterialId.Shirt)
                .Neckline(0.052f, 0.055f)
                .Collar(0.022f, 0.22f, other: MaterialId.Apron)
                .Placket(1.35f, 0.010f, 0.005f)
                .Patch(new(-0.066f, 1.345f), new(0.066f, 1.345f), new(-0.058f, 1.10f), new(0.058f, 1.10f), other: MaterialId.Apron)
                .Patch(new(-0.008f, 1.322f), new(0.008f, 1.322f), new(-0.008f, 1.270f), new(0.008f, 1.270f), 0.009f, other: MaterialId.Stripe)
                .Patch(new(-0.026f, 1.304f), new(0.026f, 1.304f), new(-0.026f, 1.288f), new(0.026f, 1.288f), 0.011f, other: MaterialId.Stripe)
                .Patch(new(-0.08f, 1.125f), new(0.08f, 1.125f), new(-0.08f, 1.09f), new(0.08f, 1.09f), 0.011f, other: MaterialId.Leather)
                .Cut(new HalfSpace(new(0, TuckedIn, 0), -Vector3.UnitY))
                .Skirt(Skirt(body.Trunk.Grown(0.016f), MaterialId.Apron, from: -0.48f, to: 0.48f, hem: 0.86f, flare: 0.018f));
            return [cloth.Finish(0.007f) with { SinksBetweenLegs = true }];
        };

    /// <summary>Wool, open down the front, to the middle of the thighs.</summary>
    public static Garment Coat() =>
        tailor =>
        {
            const float Thickness = 0.020f,
                Opening = 0.054f;
            var body = new LivingBody(tailor.Build);
            var coat = new Sculpture { Displacement = Tailor.Folds(0.006f, 22, 9) };
            body.AddTorso(coat, MaterialId.Coat, Thickness);
            foreach (Side side in Sides.Both)
            {
                tailor.Body.AddSleeve(coat, side, MaterialId.Coat, Thickness);
            }

            // The cut at 1.06 takes away the lower torso, and the skirt, which starts at 1.10,
            // overlaps what is left by 0.04. Its angles leave out 0.36 radians on either side of
            // the front, which carries the opening on down to the hem.
            Cloth cloth = new Cloth(tailor, coat, MaterialId.Coat) { InnerLight = Lining }
                .Neckline(0.066f, 0.07f)
                .Collar(0.034f, gap: 1.15f, standOff: 0.016f)
                .Sleeve(Side.Left, 0.93f, 0)
                .Sleeve(Side.Right, 0.93f, 0)
                .Cut(new RoundBox(new(0, 1.25f, 0.22f), new(Opening, 0.4f, 0.20f), 0.01f))
                .Cut(new HalfSpace(new(0, 1.06f, 0), -Vector3.UnitY))
                .Skirt(Skirt(body.Trunk.Grown(Thickness + 0.007f), MaterialId.Coat, from: 0.36f, to: MathF.Tau - 0.36f, hem: 0.74f, flare: 0.018f));
            foreach (float side in sides)
            {
                // The panels begin 0.008 inside the edge of the opening, at 0.054 - 0.008 = 0.046,
                // so they cover the cut edge.
                float inner = (Opening - 0.008f) * side;
                // The lapel narrows from 0.062 at the top to 0.014 at 1.19. The strip after it
                // starts at 1.20, so that no gap is left between them.
                cloth.Patch(new(inner, 1.45f), new(inner + 0.062f * side, 1.40f), new(inner, 1.19f), new(inner + 0.014f * side, 1.19f), 0.009f, 1.12f);
                cloth.Patch(new(inner, 1.20f), new(inner + 0.028f * side, 1.20f), new(inner, 1.07f), new(inner + 0.028f * side, 1.07f));
            }

            // Both buttons sit at x = -0.062, on the strip that runs from -0.046 to -0.074 on that
            // side.
            return [cloth.Button(-Opening - 0.008f, 1.17f, 0.009f).Button(-Opening - 0.008f, 1.11f, 0.009f).Finish(0.0065f)];
        };

    /// <summary>Hangs round the neck; the end lies on the chest.</summary>
    public static Garment Stethoscope() =>
        tailor =>
        {
            // The 0.040 in front of the skin clears the coat, which is 0.020 thick.
            Vector3 On(float x, float y) => tailor.Skin.FrontAt(new(x, y)) + new Vector3(0, 0, 0.040f);
            Vector3 end = On(0.024f, 1.20f);
            // Two nested interpolations make a quadratic curve: it starts at from, ends at to and
            // is only drawn towards via. Halfway along, via counts for half and each end for a
            // quarter.
            Shell Tube(Vector3 from, Vector3 via, Vector3 to) =>
                Shell.Strip(
                    MaterialId.Leather,
                    10,
                    t => Vector3.Lerp(Vector3.Lerp(from, via, t), Vector3.Lerp(via, to, t), t),
                    _ => new Vector3(0.0050f, 0, 0)
                );
            IEnumerable<Shell> tubes = sides.Select(side => Tube(new(0.074f * side, 1.485f, 0.012f), On(0.070f * side, 1.38f), On(0, 1.29f)));
            var bell = new Sculpture().Add(new Ellipsoid(end, new(0.019f, 0.019f, 0.010f)), MaterialId.Steel);
            return
            [
                new Layer(bell, 0.0045f, BodyPart.Torso)
                {
                    Within = Bounds.Around([end], 0.03f),
                    Shells = [.. tubes.Append(Tube(On(0, 1.29f), On(0.006f, 1.24f), end)).Select(tube => (tube, BodyPart.Torso))],
                },
            ];
        };

    /// <summary>Parted at the side and swept back under the scarf; some locks have come loose, and a tail hangs at the nape.</summary>
    public static Garment TiedHair() =>
        tailor =>
        {
            var cap = new Sculpture().Add(new Ellipsoid(At(0, 0.023f, -0.014f), new(0.077f, 0.090f, 0.097f)), MaterialId.Hair);
            cap.Carve(new HalfSpace(At(0, 0.070f, 0.062f), Vector3.Normalize(new(0, -0.6f, 0.8f))), MaterialId.Hair, 0.004f);
            // The fixed seed gives the same hair on each call. Add draws two numbers per lock, so
            // inserting or reordering locks changes the look of those that follow.
            var random = new Random(5);
            var locks = new List<Shell>();
            void Add(Vector3 root, Vector3 via, Vector3 tip, float halfWidth) =>
                locks.Add(Hair.Lock(tailor.Skin, root, via, tip, halfWidth, 0.005f + random.NextSingle() * 0.005f, 0.8f + random.NextSingle() * 0.5f));
            foreach (float side in sides)
            {
                for (int i = 0; i < 12; i++)
                {
                    float back = i / 11f,
                        sweep = side > 0 ? 0.008f : -0.006f;
                    // The root keeps x = 0.018 on both sides, which is what puts the parting off
                    // the middle.
                    Add(
                        At(0.018f, 0.070f + back * 0.030f, 0.062f - back * 0.040f),
                        At((0.052f + back * 0.022f) * side, 0.046f + sweep + back * 0.036f, 0.074f - back * 0.055f),
                        At(0.074f * side, -0.018f + back * 0.012f, 0.014f - back * 0.036f),
                        0.0075f
                    );
                }

                for (int i = 0; i < 4; i++)
                {
                    // One draw moves the bend and the tip together, and the further a lock strays,
                    // the lower it falls, by up to 0.036.
                    float stray = random.NextSingle() * 0.012f;
                    Add(
                        At(0.058f * side, 0.052f, 0.036f - i * 0.008f),
                        At((0.086f + stray) * side, -0.02f, 0.040f - i * 0.012f),
                        At((0.058f + stray) * side, -0.075f - stray * 3, 0.034f - i * 0.014f),
                        0.006f
                    );
                }
            }

            for (int i = 0; i < 14; i++)
            {
                float x = (i - 6.5f) * 0.008f;
                Add(
                    At(x, -0.02f, -0.09f),
                    At(x * 1.2f, -0.08f, -0.115f),
                    At(x * 0.9f, -0.15f - random.NextSingle() * 0.04f, -0.095f - random.NextSingle() * 0.015f),
                    0.010f
                );
            }

            return [new Layer(cap, 0.005f, BodyPart.Head) { Shells = [.. locks.Select(strip => (strip, BodyPart.Head))] }];
        };

    /// <summary>Over the crown with a folded edge, knotted at the nape.</summary>
    public static Garment Headscarf() =>
        _ =>
        {
            Vector3 centre = At(0, 0.024f, -0.018f),
                radii = new(0.085f, 0.098f, 0.104f),
                knot = At(0, -0.052f, -0.108f);
            // The cross product gives (0, 0.853, 0.522), a unit vector at right angles to both
            // forward and the x axis. The edge below is laid out in this tilted frame.
            Vector3 forward = Vector3.Normalize(new(0, -0.52f, 0.85f)),
                up = Vector3.Cross(forward, Vector3.UnitX);
            var scarf = new Sculpture { Displacement = Tailor.Folds(0.004f, 30, 12) }.Add(new Ellipsoid(centre, radii), MaterialId.Cap);
            scarf.Carve(new HalfSpace(centre + forward * 0.012f, forward), MaterialId.Cap, 0.003f);
            scarf.Add(new Ellipsoid(knot, new(0.020f, 0.015f, 0.016f)), MaterialId.Cap, 0.008f);
            var edge = new Shell(MaterialId.Cap, 28, 2, (u, v) =>
            {
                // The edge runs 2.6 radians to each side of the top. Up to 1.4 it keeps its line;
                // beyond that behindEar grows, to 0.504 at the ends, and draws it back towards the
                // nape.
                float angle = (u - 0.5f) * 5.2f,
                    behindEar = MathF.Max(MathF.Abs(angle) - 1.4f, 0) * 0.42f;
                (float sin, float cos) = MathF.SinCos(angle);
                // Normalising and then scaling by the radii puts each point on the scarf's own
                // ellipsoid, 0.004 further out so that the fold shows.
                return centre + Vector3.Normalize(Vector3.UnitX * sin + up * cos + forward * (0.26f - v * 0.36f - behindEar)) * (radii + new Vector3(0.004f));
            }) { Shade = 1.06f, SeamShade = 0.65f };
            IEnumerable<Shell> tails = sides.Select(side =>
                Shell.Strip(
                    MaterialId.Cap,
                    6,
                    v => knot + new Vector3(side * 0.030f * MathF.Sqrt(v), -0.11f * v, -0.010f - 0.020f * MathF.Sin(v * 2)),
                    v => new Vector3(0.9f, side * 0.4f, 0) * (0.003f + 0.015f * MathF.Sin(v * MathF.PI))
                )
            );
            return [new Layer(scarf, 0.0045f, BodyPart.Head) { Shells = [.. tails.Append(edge).Select(shell => (shell, BodyPart.Head))] }];
        };

    /// <summary>Hangs from the waist over the hips, in folds that deepen towards the hem. Angles are from the front, in radians.</summary>
    private static Shell Skirt(Loft trunk, MaterialId materialId, float from, float to, float hem, float flare)
    {
        const float Waist = 1.10f,
            Hips = 0.93f;
        // Columns follow the angle covered, about eleven to the radian: the apron's 0.96 gives 10,
        // the coat's 5.56 gives 61.
        return new Shell(materialId, (int)((to - from) * 11), 14, (u, v) =>
        {
            float angle = float.Lerp(from, to, u),
                y = float.Lerp(Waist, hem, v);
            float fold = MathF.Sin(angle * 6 + MathF.Sin(angle * 2)) * 0.22f;
            // Below the hips the outline stays that of y = 0.93 while the real height is put back,
            // so the cloth hangs straight down. The flare is nothing at the waist; at a hem with
            // flare 0.018 it pushes out by 0.014 to 0.022, depending on the fold.
            return trunk.PointAt(MathF.Max(y, Hips), angle) with { Y = y } + new Vector3(MathF.Sin(angle), 0, MathF.Cos(angle)) * (flare * v * (1 + fold));
        }) { InnerLight = Lining };
    }
}
