using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Characters;

public static partial class Headwear
{
    private const float LensRadius = 0.0215f;

    /// <summary>Round spectacles that have slipped.</summary>
    public static Garment Spectacles() => _ => Glasses([]);

    /// <summary>The same with black lenses.</summary>
    public static Garment DarkGlasses() => _ => Glasses(((float[])[1, -1]).Select(side => Shell.Print(MaterialId.Polymer, 12, 2, (u, v) =>
                    {
                        const float Radius = LensRadius - 0.0006f;
                        float across = Radius * (1 - u * 2),
                            x = 0.0325f * side + across;
                        return OnNose(x, MathF.Sqrt(Radius * Radius - across * across) * (1 - v * 2), 0.0974f - MathF.Abs(x) * 0.10f);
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
                    float slope = cos > 0 ? -0.042f * sin * side - 0.012f : -0.030f * sin * side;
                    return tailor.Skin.Snap(Crown + new Vector3(0.086f * sin, 0.014f + slope, 0.106f * cos), 0.002f);
                },
                _ => Vector3.UnitY * 0.0038f
            );
            return [new Layer(patch, 0.0036f, BodyPart.Head) { Within = Bounds.Around([middle], 0.030f), Shells = [(strap, BodyPart.Head)] }];
        };

    /// <summary>Goggles pushed up to the forehead, where they left no time to pull them down.</summary>
    public static Garment GogglesOnBrow() =>
        _ =>
        {
            var goggles = new Sculpture().Add(new Ellipsoid(Crown, new(0.084f, 0.096f, 0.105f)), MaterialId.Leather);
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

    private static Vector3 OnNose(float x, float y, float z) => HeadShapes.At(x, -0.008f + y + x * 0.10f, z);

    private static IEnumerable<Layer> Glasses(IEnumerable<Shell> lenses)
    {
        const float Wire = 0.0024f;
        IEnumerable<Shell> wires = ((float[])[1, -1]).SelectMany(side => (Shell[])[new Shell(MaterialId.Chrome, 16, 1, (u, v) =>
                    {
                        (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
                        float radius = LensRadius + Wire * (v - 0.5f);
                        return OnNose(0.0325f * side + sin * radius, cos * radius, 0.0985f - MathF.Abs(0.0325f + sin * radius * side) * 0.10f);
                    }) { SeamShade = 0.9f }, Shell.Strip(MaterialId.Chrome, 3, t => OnNose((0.053f + 0.030f * MathF.Sqrt(t)) * side, 0.004f, float.Lerp(0.093f, -0.004f, t)), _ => Vector3.UnitY * (Wire / 2))]);
        // A crescent of sky on the upper rim of each lens, on the same side of both: it lights the sockets behind it.
        IEnumerable<Shell> glints = ((float[])[1, -1]).Select(side => Shell.Print(MaterialId.Glint, 10, 2, (u, v) =>
            {
                float turn = (0.5f - u) * 2.6f;
                (float sin, float cos) = MathF.SinCos(turn + 0.6f);
                float radius = LensRadius - 0.0022f - v * 0.0070f * MathF.Cos(turn * 1.2f),
                    x = 0.0325f * side + sin * radius;
                return OnNose(x, cos * radius, 0.0978f - MathF.Abs(x) * 0.10f);
            }));
        Vector3 left = OnNose(0.012f, 0.004f, 0.0985f),
            right = OnNose(-0.012f, 0.004f, 0.0985f);
        var bridge = new Sculpture().Add(new RoundCone(left, right, 0.0024f, 0.0024f), MaterialId.Chrome);
        return
        [
            new Layer(bridge, 0.0030f, BodyPart.Head)
            {
                Within = Bounds.Around([left, right], 0.006f),
                Shells = [.. lenses.Concat(wires).Concat(glints).Select(piece => (piece, BodyPart.Head))],
            },
        ];
    }
}
