using System.Numerics;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Characters;

/// <summary>For those who shovelled coal and greased bearings.</summary>
public static class WorkClothes
{
    /// <summary>Trousers and jacket in one piece, wide and heavy.</summary>
    public static Garment BoilerSuit(float boots = 0.22f) =>
        tailor =>
        {
            var suit = new Sculpture { Displacement = Tailor.Folds(0.014f, 12, 11) };
            tailor.Body.AddTorso(suit, MaterialId.Trousers, 0.019f);
            Legwear.AddLegs(tailor, suit, 0.082f, 0.070f, boots);
            foreach (Side side in Sides.Both)
            {
                tailor.Body.AddSleeve(suit, side, MaterialId.Trousers, 0.018f);
            }

            Cloth cloth = new Cloth(tailor, suit, MaterialId.Trousers).Neckline(0.080f, 0.064f).Collar(0.03f, 0.4f).Placket(1.02f, 0.018f);
            foreach (Side side in Sides.Both)
            {
                cloth.Sleeve(side, 0.76f, 0.004f).TurnUp(side, boots + 0.04f, 0.01f).Pocket(0.080f * SkinBones.Sign(side), 1.375f, 0.076f, 0.085f);
            }

            return [cloth.Finish(0.0092f)];
        };

    /// <summary>The upper half hangs down, its sleeves are knotted round the hips.</summary>
    public static Garment PeeledSuit(float boots = 0.22f) =>
        tailor =>
        {
            List<Layer> layers = [.. Legwear.Trousers(0.084f, 0.072f, boots)(tailor)];
            Sculpture roll = tailor.Wrap(MaterialId.Trousers, 0.040f, 0.945f, 1.020f);
            Vector3 knot = tailor.Skin.FrontAt(new(0.02f, 0.985f)) + new Vector3(0, 0, 0.042f);
            roll.Add(new Ellipsoid(knot, new(0.036f, 0.030f, 0.024f)), MaterialId.Trousers, 0.012f);
            roll.Add(new RoundCone(knot, knot + new Vector3(0.055f, -0.175f, 0.002f), 0.026f, 0.034f), MaterialId.Trousers, 0.012f);
            roll.Add(new RoundCone(knot, knot + new Vector3(-0.050f, -0.150f, 0.004f), 0.026f, 0.032f), MaterialId.Trousers, 0.012f);
            layers.Add(new Layer(roll, 0.0080f, BodyPart.Torso));
            return layers;
        };

    /// <summary>A bib with two straps, over a shirt.</summary>
    public static Garment Bib() =>
        tailor =>
        {
            Sculpture bib = tailor.Wrap(MaterialId.Bib, 0.021f, 0.93f, 1.335f);
            bib.Carve(new HalfSpace(new(0, 0, 0.02f), -Vector3.UnitZ), MaterialId.Bib, 0.006f);
            foreach (float side in (ReadOnlySpan<float>)[1, -1])
            {
                bib.Carve(new HalfSpace(new(0.118f * side, 1.10f, 0), Vector3.Normalize(new(side, 0.35f, 0))), MaterialId.Bib, 0.006f);
            }

            Vector3 pocket = tailor.Skin.FrontAt(new(0, 1.24f)) + new Vector3(0, 0, 0.024f);
            bib.Add(new RoundBox(pocket, new(0.050f, 0.042f, 0.007f), 0.005f), MaterialId.Bib, 0.004f);
            Sculpture straps = Legwear.Straps(tailor, 0.024f, MaterialId.Bib, 1.02f, 0.058f, 0.038f);
            foreach (float side in (ReadOnlySpan<float>)[1, -1])
            {
                Vector3 buckle = tailor.Skin.FrontAt(new(0.077f * side, 1.32f)) + new Vector3(0, 0, 0.027f);
                straps.Add(new RoundBox(buckle, new(0.017f, 0.017f, 0.005f), 0.004f), MaterialId.Badge, 0.002f);
            }

            return [new Layer(bib, 0.0080f, BodyPart.Torso), new Layer(straps, 0.0066f, BodyPart.Torso)];
        };

    /// <summary>A bib, and a skirt in front that hangs from the waist to the knees, tied at the back.</summary>
    public static Garment Apron() =>
        tailor =>
        {
            const float Waist = 1.035f,
                Hem = 0.57f,
                Thickness = 0.028f;
            Sculpture apron = tailor.Wrap(MaterialId.Apron, Thickness, 0.80f, 1.365f);
            tailor.HangStraight(apron, MaterialId.Apron, Thickness);
            Shell skirt = ApronSkirt(apron, Waist, Hem);
            Tailor.CutBelow(apron, Waist - 0.03f, MaterialId.Apron);
            apron.Carve(new HalfSpace(new(0, 0, 0.010f), -Vector3.UnitZ), MaterialId.Apron, 0.006f);
            foreach (float side in (ReadOnlySpan<float>)[1, -1])
            {
                apron.Carve(new HalfSpace(new(0.095f * side, 1.36f, 0), Vector3.Normalize(new(side, 0.24f, 0))), MaterialId.Apron, 0.006f);
            }

            Sculpture straps = Legwear.Straps(tailor, Thickness, MaterialId.Apron, 1.33f, 0.060f, 0.024f),
                strings = tailor.Wrap(MaterialId.Apron, Thickness + 0.004f, Waist - 0.014f, Waist + 0.012f);
            return
            [
                new Layer(apron, 0.0084f, BodyPart.Torso) { Hangs = true, Shells = [(skirt, BodyPart.Torso)] },
                new Layer(straps, 0.0066f, BodyPart.Torso),
                new Layer(strings, 0.0066f, BodyPart.Torso),
            ];
        };

    private static Shell ApronSkirt(Sculpture body, float waist, float hem)
    {
        const float HalfWidth = 1.15f, // radians
            Hips = 0.90f,
            Reach = 0.40f,
            Flare = 0.025f;
        return new Shell(MaterialId.Apron, 16, 8, (u, v) =>
        {
            float angle = float.Lerp(-HalfWidth, HalfWidth, u),
                y = float.Lerp(waist, hem, v),
                fold = MathF.Sin(angle * 7 + 0.6f) * 0.4f;
            Vector3 away = new(MathF.Sin(angle), 0, MathF.Cos(angle)),
                level = new(0, MathF.Max(y, Hips), 0);
            float radius = Vector3.Dot(body.Trace(level + away * Reach, -away), away);
            return away * (radius + 0.002f + Flare * v * (1 + fold)) + new Vector3(0, y, 0);
        }) { InnerLight = 0.3f };
    }

    /// <summary>Gauntlets that make paws of hands.</summary>
    public static Garment Gloves() =>
        tailor =>
        {
            var layers = new List<Layer>();
            foreach (Side side in Sides.Both)
            {
                var gloves = new Sculpture { Displacement = p => (MathF.Abs(Noise.At(p * 36) - 0.5f) - 0.2f) * 0.006f };
                float sign = SkinBones.Sign(side);
                Vector3 along = SkinBones.ArmDirection(side),
                    wrist = tailor.Bones[Bip.Hand(side)];
                var back = new Vector3(0.6f * sign, 0.8f, 0);
                Vector3 At(float forward, float lift, float across) => wrist + along * forward + back * lift + Vector3.UnitZ * across;
                gloves.Add(new Ellipsoid(At(0.050f, -0.002f, 0), new(0.036f, 0.036f, 0.046f)), MaterialId.Glove, 0.02f);
                gloves.Add(new RoundCone(At(0.070f, 0, 0.014f), At(0.118f, -0.016f, 0.016f), 0.026f, 0.021f), MaterialId.Glove, 0.016f);
                gloves.Add(new RoundCone(At(0.070f, 0, -0.016f), At(0.116f, -0.016f, -0.020f), 0.026f, 0.021f), MaterialId.Glove, 0.010f);
                gloves.Add(new RoundCone(At(0.118f, -0.016f, 0.016f), At(0.132f, -0.046f, 0.014f), 0.021f, 0.015f), MaterialId.Glove, 0.012f);
                gloves.Add(new RoundCone(At(0.116f, -0.016f, -0.020f), At(0.128f, -0.046f, -0.018f), 0.021f, 0.015f), MaterialId.Glove, 0.012f);
                gloves.Add(new RoundCone(At(0.020f, -0.008f, 0.024f), At(0.092f, -0.034f, 0.056f), 0.022f, 0.015f), MaterialId.Glove, 0.014f);
                gloves.Add(new RoundCone(At(0.01f, 0, 0), At(-0.095f, 0, 0), 0.037f, 0.055f), MaterialId.Glove, 0.014f);
                gloves.Carve(new HalfSpace(At(-0.098f, 0, 0), -along), MaterialId.Glove, 0.003f);
                layers.Add(new Layer(gloves, 0.0068f, side == Side.Left ? BodyPart.LeftArm : BodyPart.RightArm));
            }

            return layers;
        };

    public static Garment Neckerchief() =>
        _ =>
        {
            var cloth = new Sculpture { Displacement = Tailor.Folds(0.008f, 20, 24) };
            foreach (float side in (ReadOnlySpan<float>)[1, -1])
            {
                cloth.Add(new RoundCone(new(0, 1.562f, -0.088f), new(0.080f * side, 1.552f, -0.008f), 0.026f, 0.026f), MaterialId.Strap, 0.02f);
                cloth.Add(new RoundCone(new(0.080f * side, 1.552f, -0.008f), new(0.012f * side, 1.492f, 0.098f), 0.026f, 0.022f), MaterialId.Strap, 0.02f);
            }

            cloth.Add(new RoundCone(new(0.004f, 1.488f, 0.112f), new(0.018f, 1.40f, 0.146f), 0.018f, 0.010f), MaterialId.Strap, 0.012f);
            return [new Layer(cloth, 0.0070f, BodyPart.Torso)];
        };
}
