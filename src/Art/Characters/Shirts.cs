using System.Numerics;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Characters;

/// <summary>What is worn next to the skin.</summary>
public static class Shirts
{
    /// <param name="left">How far down the arm the left sleeve still reaches, 0 to 1.</param>
    /// <param name="hem">The height of its end; above 0.95 it is tucked in.</param>
    public static Garment Shirt(float left = 0.92f, float right = 0.92f, float hem = 0.87f, bool collar = true, float thickness = 0.013f) =>
        tailor =>
        {
            var shirt = new Sculpture { Displacement = Tailor.Folds(0.010f, 20, 8) };
            tailor.Body.AddTorso(shirt, MaterialId.Shirt, thickness);
            if (hem < 0.94f)
            {
                tailor.HangStraight(shirt, MaterialId.Shirt, thickness);
            }

            foreach (Side side in Sides.Both)
            {
                tailor.Body.AddArm(shirt, side, MaterialId.Shirt, thickness + 0.001f);
            }

            tailor.CutSleeve(shirt, Side.Left, left, left > 0.85f ? 0.006f : 0.026f, MaterialId.Shirt);
            tailor.CutSleeve(shirt, Side.Right, right, right > 0.85f ? 0.006f : 0.026f, MaterialId.Shirt);
            Tailor.CutBelow(shirt, hem, MaterialId.Shirt, hem < 0.94f ? 0.030f : 0.004f);
            Tailor.CutCollar(shirt, MaterialId.Shirt);
            if (collar)
            {
                AddCollar(shirt);
            }

            tailor.Tear(shirt, MaterialId.Shirt);
            return [new Layer(shirt, 0.0080f) { IsCloth = true }];
        };

    /// <summary>Arms bare to the shoulder.</summary>
    public static Garment Undershirt() =>
        tailor =>
        {
            Sculpture shirt = tailor.Shell(MaterialId.Shirt, 0.009f, 0.95f, 1.60f);
            Tailor.CutCollar(shirt, MaterialId.Shirt, 0.115f, 0.130f);
            tailor.Tear(shirt, MaterialId.Shirt);
            return [new Layer(shirt, 0.0078f, BodyPart.Torso) { IsCloth = true }];
        };

    /// <summary>A loosened tie, hanging a finger's breadth in front of the shirt.</summary>
    public static Garment Tie(float length = 0.30f) =>
        tailor =>
        {
            var tie = new Sculpture();
            Vector3 On(float y, float x) => tailor.Skin.FrontAt(new(x, y)) + new Vector3(0, 0, 0.026f);
            Vector3 knot = On(1.440f, 0.004f) + new Vector3(0, 0, 0.004f);
            tie.Add(new RoundBox(knot, new(0.022f, 0.020f, 0.014f), 0.009f), MaterialId.Tie, 0.004f);
            const int Pieces = 5;
            for (int i = 0; i < Pieces; i++)
            {
                float from = (float)i / Pieces,
                    to = (i + 1f) / Pieces;
                Vector3 high = On(1.425f - from * length, -0.018f * from),
                    low = On(1.425f - to * length, -0.018f * to);
                float lean = MathF.Atan2(low.Z - high.Z, high.Y - low.Y);
                tie.Add(
                    new RoundBox(
                        (high + low) / 2,
                        new(0.0135f + to * 0.014f, (high - low).Length() * 0.62f, 0.0065f),
                        0.005f,
                        Quaternion.CreateFromYawPitchRoll(0, -lean, -0.05f)
                    ),
                    MaterialId.Tie,
                    0.010f
                );
            }

            Vector3 end = On(1.43f - length, 0);
            tie.Carve(new Torn(new HalfSpace(end, new(0.5f, -0.86f, 0)), 0.010f, 60), MaterialId.Tie, 0.002f);
            return [new Layer(tie, 0.0055f, BodyPart.Torso)];
        };

    private static void AddCollar(Sculpture shirt)
    {
        foreach (float side in (ReadOnlySpan<float>)[1, -1])
        {
            Vector3 nape = new(0, 1.560f, -0.088f),
                neck = new(0.076f * side, 1.545f, -0.012f);
            Vector3 throat = new(0.036f * side, 1.490f, 0.078f);
            shirt.Add(new RoundCone(nape, neck, 0.013f, 0.013f), MaterialId.Shirt, 0.015f);
            shirt.Add(new RoundCone(neck, throat, 0.013f, 0.012f), MaterialId.Shirt, 0.015f);
            var rotation = Quaternion.CreateFromYawPitchRoll(0.40f * side, -0.50f, 0.45f * side);
            shirt.Add(new RoundBox(new(0.058f * side, 1.462f, 0.100f), new(0.025f, 0.034f, 0.008f), 0.007f, rotation), MaterialId.Shirt, 0.010f);
        }
    }
}
