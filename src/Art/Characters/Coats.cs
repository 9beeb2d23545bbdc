/*
 * Builds coats as recipes: Hoodie, Jacket and Oilskin return functions that do their work once
 * they are handed a Tailor. Each one has Body shape the torso, the hanging part and the sleeves,
 * passes that sculpture to Cut for cuffs and neckline, adds its own details, and ends with Finish,
 * so a new detail has to go in before that call. Band works apart from this path: it takes the
 * Tailor directly and returns one layer.
 */
using System.Numerics;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Characters;

/// <summary>What is worn over the shirt.</summary>
public static class Coats
{
    /// <summary>A pullover with a pocket, and a hood that hangs down the back.</summary>
    public static Garment Hoodie() =>
        tailor =>
        {
            Sculpture hoodie = Body(tailor, 0.022f, Tailor.Folds(0.012f, 18, 9));
            hoodie.Add(new RoundCone(new(0.020f, 1.475f, 0.100f), new(0.026f, 1.33f, 0.138f), 0.0045f, 0.004f), MaterialId.Strap, 0.002f);
            hoodie.Add(new RoundCone(new(-0.020f, 1.475f, 0.100f), new(-0.022f, 1.36f, 0.136f), 0.0045f, 0.004f), MaterialId.Strap, 0.002f);
            foreach (float side in (ReadOnlySpan<float>)[1, -1])
            {
                // The two cones share the point at 0.098 * side and the radius 0.026 there, so the
                // hood runs unbroken from behind the neck over the shoulder to the front. Move one
                // end and the other has to follow.
                hoodie.Add(new RoundCone(new(0, 1.515f, -0.125f), new(0.098f * side, 1.535f, -0.035f), 0.042f, 0.026f), MaterialId.Coat, 0.03f);
                hoodie.Add(new RoundCone(new(0.098f * side, 1.535f, -0.035f), new(0.030f * side, 1.478f, 0.090f), 0.026f, 0.018f), MaterialId.Coat, 0.02f);
            }

            Cloth cloth = Cut(tailor, hoodie, cuff: 0.95f).Hem(0.90f, tatters: 0.01f).Pocket(0, 1.10f, 0.19f, 0.11f);
            return [cloth.Finish(0.0090f)];
        };

    /// <summary>Open down the front, with lapels.</summary>
    public static Garment Jacket(float hem = 0.84f, float opening = 0.060f) =>
        tailor =>
        {
            Sculpture jacket = Body(tailor, 0.024f, Tailor.Folds(0.009f, 18, 6));
            Cloth cloth = Cut(tailor, jacket, cuff: 0.93f).Collar(0.022f, gap: 1.15f, standOff: 0.008f).Hem(hem + 0.03f, tatters: 0.035f, gap: 0.48f);
            cloth.Cut(new RoundBox(new(0, 1.14f, 0.22f), new(opening, 0.46f, 0.20f), 0.01f));
            foreach (float side in (ReadOnlySpan<float>)[1, -1])
            {
                // With the default opening of 0.060 this is ±0.048: the strips start 0.012 nearer
                // the middle than the opening's measure.
                float inner = (opening - 0.012f) * side;
                cloth.Patch(new(inner, 1.455f), new(inner + 0.072f * side, 1.405f), new(inner, 1.15f), new(inner + 0.016f * side, 1.15f), 0.012f, 1.18f);
                // Starts at 1.16, just above the lapel's lower end at 1.15, so that the two
                // overlap. It ends at hem, 0.03 below the height given to Hem.
                cloth.Patch(new(inner, 1.16f), new(inner + 0.024f * side, 1.16f), new(inner, hem), new(inner + 0.024f * side, hem));
                cloth.Pocket((opening + 0.062f) * side, 1.01f, 0.07f, 0.085f);
            }

            return [cloth.Finish(0.0088f)];
        };

    /// <summary>A fisherman's long oilskin, buttoned up.</summary>
    public static Garment Oilskin() =>
        tailor =>
        {
            Sculpture coat = Body(tailor, 0.027f, Tailor.Folds(0.012f, 17, 5));
            Cloth cloth = Cut(tailor, coat, cuff: 0.90f).Collar(0.04f, gap: 0.4f, standOff: 0.008f).Hem(0.80f, tatters: 0.085f, gap: 0.10f);
            cloth.Placket(0.82f, 0.024f, 0.011f).Pocket(0.098f, 1.0f, 0.085f, 0.11f).Pocket(-0.098f, 1.0f, 0.085f, 0.11f);
            return [cloth.Finish(0.0090f)];
        };

    /// <summary>A bright band around a closed coat.</summary>
    public static Layer Band(Tailor tailor, float low, float high)
    {
        // At 0.029 and 0.031 the band is thicker than the thickest coat body here, the oilskin's
        // 0.027. The cuts come last because they trim both shapes, and low has to lie below high
        // for a strip to remain.
        var band = new Sculpture();
        tailor.Body.AddTorso(band, MaterialId.Stripe, 0.029f);
        tailor.HangStraight(band, MaterialId.Stripe, 0.031f);
        Tailor.CutAbove(band, high, MaterialId.Stripe);
        Tailor.CutBelow(band, low, MaterialId.Stripe);
        return new Layer(band, 0.0080f, BodyPart.Torso) { Hangs = true };
    }

    private static Sculpture Body(Tailor tailor, float thickness, Func<Vector3, float> folds)
    {
        var coat = new Sculpture { Displacement = folds };
        tailor.Body.AddTorso(coat, MaterialId.Coat, thickness);
        tailor.HangStraight(coat, MaterialId.Coat, thickness);
        foreach (Side side in Sides.Both)
        {
            // Sleeves are 0.008 thicker than the body: 0.030 on the hoodie, 0.035 on the oilskin.
            tailor.Body.AddSleeve(coat, side, MaterialId.Coat, thickness + 0.008f, cuff: 0.019f);
        }

        return coat;
    }

    /// <summary>
    /// Both sleeves get the same cuff but a different last measure, so they don't mirror each
    /// other.
    /// </summary>
    private static Cloth Cut(Tailor tailor, Sculpture coat, float cuff) =>
        new Cloth(tailor, coat, MaterialId.Coat).Sleeve(Side.Left, cuff, 0.03f).Sleeve(Side.Right, cuff, 0.008f).Neckline(0.080f, 0.066f);
}
