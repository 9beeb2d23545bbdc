/*
 * Builds what is worn over the eyes: glasses, a patch, and goggles on the brow, each as a Garment
 * that makes its layers when it is given a tailor. The glasses all go through Glasses, which takes
 * a frame and optional lens shells and returns one layer: a sculpted bridge that carries lenses,
 * rims, temples and glints as thin shells. OnNose places these parts, so they share one height and
 * one tilt. The patch and the goggles are sculptures of their own, and the patch's strap is
 * snapped to the wearer's skin.
 */
using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Characters;

public static partial class Headwear
{
    /// <summary>Round spectacles of wire.</summary>
    public static Garment Spectacles() => _ => Glasses(SpectacleFrame.Round, []);

    public static Garment HornRims() => _ => Glasses(SpectacleFrame.Horn, []);

    public static Garment CatEyeRims() => _ => Glasses(SpectacleFrame.CatEye, []);

    /// <summary>For reading, low on the nose.</summary>
    public static Garment HalfMoons() => _ => Glasses(SpectacleFrame.HalfMoon, []);

    /// <summary>Round ones with black lenses.</summary>
    public static Garment DarkGlasses() => _ => Glasses(SpectacleFrame.Round, ((float[])[1, -1]).Select(side => Shell.Print(MaterialId.Polymer, 12, 2, (u, v) =>
                    {
                        // Each u picks an upright chord of the circle, from across = +radius to
                        // -radius, and v runs down it, so the lens closes to a point at both ends.
                        // Its depth of 0.0974 lies behind the glints at 0.0978 and the rims at
                        // 0.0985; keep that order, or the lens hides them.
                        float radius = SpectacleFrame.Round.Lens.X - 0.0006f,
                            across = radius * (1 - u * 2),
                            x = SpectacleFrame.Apart * side + across;
                        return OnNose(x, MathF.Sqrt(radius * radius - across * across) * (1 - v * 2), 0.0974f - MathF.Abs(x) * 0.10f);
                    })));

    /// <summary>Leather over one eye, on a strap round the head.</summary>
    public static Garment EyePatch(Side eye) =>
        tailor =>
        {
            float side = SkinBones.Sign(eye);
            Vector3 middle = HeadShapes.At(0.033f * side, -0.004f, 0.081f);
            var patch = new Sculpture().Add(
                new Ellipsoid(middle, new(0.0235f, 0.0205f, 0.0085f), Quaternion.CreateFromYawPitchRoll(0.30f * side, 0, 0)),
                MaterialId.Leather
            );
            Shell strap = Shell.Strip(
                MaterialId.Leather,
                36,
                t =>
                {
                    (float sin, float cos) = MathF.SinCos(t * MathF.Tau);
                    // At t = 0 the strap is at the middle of the front. It falls towards the
                    // covered eye and rises on the other side, where both formulas give +0.030 and
                    // front and back meet.
                    float slope = cos > 0 ? -0.042f * sin * side - 0.012f : -0.030f * sin * side;
                    return tailor.Skin.Snap(Crown + new Vector3(0.086f * sin, 0.014f + slope, 0.106f * cos), 0.002f);
                },
                _ => Vector3.UnitY * 0.0038f
            );
            // The bounds need to hold only the patch, whose longest half axis is 0.0235. The strap
            // is a shell and runs far outside them.
            return [new Layer(patch, 0.0036f, BodyPart.Head) { Within = Bounds.Around([middle], 0.030f), Shells = [(strap, BodyPart.Head)] }];
        };

    /// <summary>Goggles pushed up to the forehead, where they left no time to pull them down.</summary>
    public static Garment GogglesOnBrow() =>
        _ =>
        {
            var goggles = new Sculpture().Add(new Ellipsoid(Crown, new(0.084f, 0.096f, 0.105f)), MaterialId.Leather);
            // The two planes leave a band 18 mm high that climbs towards the front, its upper edge
            // at y = 0.060 + 0.22z. The cups, 55 mm across, are added after the cuts, which would
            // trim them to the band.
            goggles.Carve(new HalfSpace(HeadShapes.At(0, 0.060f, 0), Vector3.Normalize(new(0, 1, -0.22f))), MaterialId.Leather, 0.003f);
            goggles.Carve(new HalfSpace(HeadShapes.At(0, 0.042f, 0), Vector3.Normalize(new(0, -1, 0.22f))), MaterialId.Leather, 0.003f);
            foreach (float side in (ReadOnlySpan<float>)[1, -1])
            {
                Vector3 back = HeadShapes.At(0.033f * side, 0.062f, 0.064f),
                    front = HeadShapes.At(0.036f * side, 0.074f, 0.095f);
                goggles.Add(new RoundCylinder(back, front, 0.0275f, 0.004f), MaterialId.Leather, 0.004f);
                goggles.Add(new RoundCylinder(front - (front - back) * 0.2f, front + (front - back) * 0.06f, 0.0215f, 0.003f), MaterialId.Glass, 0.001f);
            }

            return [new Layer(goggles, 0.0050f, BodyPart.Head)];
        };

    /// <summary>
    /// Glasses sit askew: the height grows by a tenth of x, so a point at x = 0.03 lies 6 mm above
    /// its mirror image.
    /// </summary>
    private static Vector3 OnNose(float x, float y, float z) => HeadShapes.At(x, -0.008f + y + x * 0.10f, z);

    private static IEnumerable<Layer> Glasses(SpectacleFrame frame, IEnumerable<Shell> lenses)
    {
        Vector3 OnLens(float side, float angle, float inset, float z)
        {
            Vector2 place = frame.At(side, angle, inset);
            return OnNose(place.X, place.Y, z - MathF.Abs(place.X) * 0.10f);
        }

        float[] sides = [1, -1];
        IEnumerable<Shell> rims = sides.Select(side => new Shell(frame.Material, 20, 1, (u, v) => OnLens(side, u * MathF.Tau, frame.Wire * (0.5f - v), 0.0985f))
        {
            SeamShade = 0.9f,
        });
        // Only the front end, at t = 0, follows the frame's Sweep and Slip; at t = 1 every frame
        // ends at the same place. The root widens the temple early: half the spread is reached at
        // t = 0.25.
        IEnumerable<Shell> temples = sides.Select(side =>
            Shell.Strip(
                frame.Material,
                3,
                t => OnNose((0.053f + 0.030f * MathF.Sqrt(t)) * side, 0.004f + (frame.Sweep - frame.Slip) * (1 - t), float.Lerp(0.093f, -0.004f, t)),
                _ => Vector3.UnitY * (frame.Wire / 2)
            )
        );
        // A crescent of sky on the upper rim of each lens, on the same side of both: it lights the sockets behind it.
        float width = 0.0070f * frame.Lens.Y * frame.UpperHalf / SpectacleFrame.Round.Lens.Y;
        IEnumerable<Shell> glints = sides.Select(side => Shell.Print(MaterialId.Glint, 10, 2, (u, v) =>
            {
                // The turn runs from 1.3 to -1.3, and cos(1.3 * 1.2) is about 0.01, so the
                // crescent tapers almost to nothing without its width turning negative. It starts
                // 1 mm inside the wire.
                float turn = (0.5f - u) * 2.6f;
                return OnLens(side, turn + 0.6f, frame.Wire / 2 + 0.0010f + v * width * MathF.Cos(turn * 1.2f), 0.0978f);
            }));
        Vector3 left = OnNose(0.012f, 0.004f - frame.Slip, 0.0985f),
            right = OnNose(-0.012f, 0.004f - frame.Slip, 0.0985f);
        var bridge = new Sculpture().Add(new RoundCone(left, right, frame.Wire, frame.Wire), frame.Material);
        return
        [
            new Layer(bridge, 0.0030f, BodyPart.Head)
            {
                // This covers the bridge alone, so the margin must stay larger than the frame's
                // Wire, which is the bridge's radius.
                Within = Bounds.Around([left, right], 0.006f),
                Shells = [.. lenses.Concat(rims).Concat(temples).Concat(glints).Select(piece => (piece, BodyPart.Head))],
            },
        ];
    }
}
