using System.Numerics;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Characters;

/// <summary>What is worn over the shirt.</summary>
public static class Coats
{
    /// <summary>A hooded pullover with a pocket. With the hood up the face lies in shadow.</summary>
    public static Garment Hoodie(bool hoodUp) =>
        tailor =>
        {
            Sculpture hoodie = Body(tailor, 0.024f, hem: 0.885f, cuff: 0.97f, Tailor.Folds(0.012f, 16, 9));
            Vector3 pocket = tailor.Skin.FrontAt(new(0, 1.04f)) + new Vector3(0, 0, 0.020f);
            hoodie.Add(new RoundBox(pocket, new(0.105f, 0.058f, 0.012f), 0.010f), MaterialId.Coat, 0.010f);
            hoodie.Add(new RoundCone(new(0.020f, 1.475f, 0.100f), new(0.026f, 1.33f, 0.138f), 0.0045f, 0.004f), MaterialId.Strap, 0.002f);
            hoodie.Add(new RoundCone(new(-0.020f, 1.475f, 0.100f), new(-0.022f, 1.36f, 0.136f), 0.0045f, 0.004f), MaterialId.Strap, 0.002f);
            if (hoodUp)
            {
                foreach (float side in (ReadOnlySpan<float>)[1, -1])
                {
                    hoodie.Add(new RoundCone(new(0, 1.525f, -0.095f), new(0.096f * side, 1.525f, -0.010f), 0.036f, 0.030f), MaterialId.Coat, 0.03f);
                    hoodie.Add(new RoundCone(new(0.096f * side, 1.525f, -0.010f), new(0.030f * side, 1.480f, 0.088f), 0.030f, 0.018f), MaterialId.Coat, 0.02f);
                }
            }
            else
            {
                foreach (float side in (ReadOnlySpan<float>)[1, -1])
                {
                    hoodie.Add(new RoundCone(new(0, 1.515f, -0.125f), new(0.098f * side, 1.535f, -0.035f), 0.042f, 0.026f), MaterialId.Coat, 0.03f);
                    hoodie.Add(new RoundCone(new(0.098f * side, 1.535f, -0.035f), new(0.030f * side, 1.478f, 0.090f), 0.026f, 0.018f), MaterialId.Coat, 0.02f);
                }
            }

            tailor.Tear(hoodie, MaterialId.Coat);
            var layers = new List<Layer> { new(hoodie, 0.0090f) { IsCloth = true } };
            if (hoodUp)
            {
                layers.Add(new Layer(Hood(), 0.0068f, BodyPart.Head));
            }

            return layers;
        };

    /// <summary>Open down the front, with lapels.</summary>
    public static Garment Jacket(float hem = 0.84f, float opening = 0.060f) =>
        tailor =>
        {
            Sculpture jacket = Body(tailor, 0.023f, hem, cuff: 0.95f, Tailor.Folds(0.010f, 13, 8));
            foreach (float side in (ReadOnlySpan<float>)[1, -1])
            {
                // The front parts like a curtain: narrow at the collar, wide at the hem.
                jacket.Carve(
                    new RoundBox(
                        new(opening * 0.55f * side, 1.14f, 0.22f),
                        new(opening * 0.62f, 0.46f, 0.20f),
                        0.01f,
                        Quaternion.CreateFromYawPitchRoll(0, 0, -0.045f * side)
                    ),
                    MaterialId.Coat,
                    0.006f
                );
                var rotation = Quaternion.CreateFromYawPitchRoll(0.35f * side, -0.15f, 0.16f * side);
                Vector3 lapel = tailor.Skin.FrontAt(new((opening + 0.035f) * side, 1.375f)) + new Vector3(0, 0, 0.026f);
                jacket.Add(new RoundBox(lapel, new(0.026f, 0.085f, 0.007f), 0.006f, rotation), MaterialId.Coat, 0.008f);
                jacket.Add(new RoundCone(new(0, 1.555f, -0.098f), new(0.088f * side, 1.535f, -0.020f), 0.018f, 0.017f), MaterialId.Coat, 0.015f);
                jacket.Add(
                    new RoundCone(new(0.088f * side, 1.535f, -0.020f), lapel + new Vector3(0, 0.075f, -0.010f), 0.017f, 0.013f),
                    MaterialId.Coat,
                    0.015f
                );
            }

            tailor.Tear(jacket, MaterialId.Coat);
            return [new Layer(jacket, 0.0088f) { IsCloth = true }];
        };

    /// <summary>A fisherman's long oilskin, closed with toggles.</summary>
    public static Garment Oilskin() =>
        tailor =>
        {
            Sculpture coat = Body(tailor, 0.030f, hem: 0.72f, cuff: 0.90f, Tailor.Folds(0.008f, 9, 6));
            for (int i = 0; i < 4; i++)
            {
                Vector3 place = tailor.Skin.FrontAt(new(0.012f, 1.38f - i * 0.125f)) + new Vector3(0, 0, 0.034f);
                coat.Add(new RoundBox(place, new(0.030f, 0.0075f, 0.007f), 0.006f), MaterialId.Leather, 0.002f);
            }

            foreach (float side in (ReadOnlySpan<float>)[1, -1])
            {
                coat.Add(new RoundCone(new(0, 1.56f, -0.100f), new(0.096f * side, 1.55f, -0.010f), 0.022f, 0.022f), MaterialId.Coat, 0.015f);
                coat.Add(new RoundCone(new(0.096f * side, 1.55f, -0.010f), new(0.050f * side, 1.485f, 0.095f), 0.022f, 0.018f), MaterialId.Coat, 0.015f);
            }

            tailor.Tear(coat, MaterialId.Coat);
            return [new Layer(coat, 0.0090f) { IsCloth = true }];
        };

    /// <summary>A bright band around a closed coat.</summary>
    public static Layer Band(Tailor tailor, float low, float high)
    {
        var band = new Sculpture();
        tailor.Body.AddTorso(band, MaterialId.Stripe, 0.029f);
        tailor.HangStraight(band, MaterialId.Stripe, 0.034f);
        Tailor.CutAbove(band, high, MaterialId.Stripe);
        Tailor.CutBelow(band, low, MaterialId.Stripe);
        return new Layer(band, 0.0080f, BodyPart.Torso);
    }

    private static Sculpture Body(Tailor tailor, float thickness, float hem, float cuff, Func<Vector3, float> folds)
    {
        var coat = new Sculpture { Displacement = folds };
        tailor.Body.AddTorso(coat, MaterialId.Coat, thickness);
        tailor.HangStraight(coat, MaterialId.Coat, thickness);
        if (hem < 0.80f)
        {
            coat.Add(new RoundCone(new(-0.060f, 0.76f, 0.01f), new(0.060f, 0.76f, 0.01f), 0.152f, 0.152f), MaterialId.Coat, 0.10f);
        }

        foreach (Side side in Sides.Both)
        {
            tailor.Body.AddArm(coat, side, MaterialId.Coat, thickness - 0.002f);
            tailor.CutSleeve(coat, side, cuff, 0.006f, MaterialId.Coat);
        }

        Tailor.CutBelow(coat, hem, MaterialId.Coat, 0.012f);
        Tailor.CutCollar(coat, MaterialId.Coat, 0.082f, 0.066f);
        return coat;
    }

    private static Sculpture Hood()
    {
        var hood = new Sculpture { Displacement = Tailor.Folds(0.010f, 18, 10) };
        hood.Add(new Ellipsoid(HeadShapes.At(0, 0.012f, -0.024f), new(0.104f, 0.122f, 0.124f)), MaterialId.Coat);
        hood.Add(new RoundCone(HeadShapes.At(0, -0.09f, -0.055f), HeadShapes.At(0, -0.16f, -0.045f), 0.092f, 0.110f), MaterialId.Coat, 0.05f);
        hood.Carve(new Ellipsoid(HeadShapes.At(0, -0.026f, 0.085f), new(0.080f, 0.104f, 0.105f)), MaterialId.Coat, 0.012f);
        return hood;
    }
}
