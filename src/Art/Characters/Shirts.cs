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
                tailor.HangStraight(shirt, MaterialId.Shirt, thickness, gathered: 0.020f);
            }

            foreach (Side side in Sides.Both)
            {
                tailor.Body.AddSleeve(shirt, side, MaterialId.Shirt, thickness, cuff: 0.004f);
            }

            Cloth cloth = new Cloth(tailor, shirt, MaterialId.Shirt)
                .Sleeve(Side.Left, left, left > 0.85f ? 0.004f : 0.055f)
                .Sleeve(Side.Right, right, right > 0.85f ? 0.004f : 0.055f)
                .Neckline();
            if (hem < 0.94f)
            {
                cloth.Hem(hem + 0.03f, tatters: 0.07f);
            }
            else
            {
                cloth.Cut(new HalfSpace(new(0, hem, 0), -Vector3.UnitY));
            }

            if (collar)
            {
                cloth.Collar().Placket(hem + 0.05f).Pocket(-0.080f, 1.365f, 0.072f, 0.085f);
            }

            return [cloth.Finish(0.0080f)];
        };

    /// <summary>A house dress without sleeves.</summary>
    public static Garment Frock(float hem = 0.62f) =>
        tailor =>
        {
            var frock = new Sculpture { Displacement = Tailor.Folds(0.007f, 20, 8) };
            tailor.Body.AddTorso(frock, MaterialId.Shirt, 0.013f);
            var cloth = new Cloth(tailor, frock, MaterialId.Shirt);
            if (tailor.IsSleeveless)
            {
                cloth.Sleeveless(0.009f);
            }

            return
            [
                Slip(tailor, hem),
                cloth.Skirt(hem, flare: 0.045f).Neckline().Collar(0.030f).Placket(1.08f).Cut(new HalfSpace(new(0, 1.05f, 0), -Vector3.UnitY)).Finish(0.0080f),
            ];
        };

    /// <summary>
    /// Clings to hips and thighs in the frock's own cloth: where a limb presses through the skirt, one sees the frock drawn tight over it,
    /// and no bare skin.
    /// </summary>
    private static Layer Slip(Tailor tailor, float hem)
    {
        const float Thickness = 0.006f,
            Shorter = 0.025f;
        var slip = new Sculpture();
        tailor.Body.AddPelvis(slip, MaterialId.Shirt, Thickness);
        foreach (Side side in Sides.Both)
        {
            tailor.Body.AddLeg(slip, side, MaterialId.Shirt, Thickness);
        }

        BodyShapes.PartLegs(slip, MaterialId.Shirt);
        Tailor.CutAbove(slip, 1.06f, MaterialId.Shirt);
        Tailor.CutBelow(slip, hem + Shorter, MaterialId.Shirt);
        return new Layer(slip, 0.0096f, BodyPart.Torso, BodyPart.LeftLeg, BodyPart.RightLeg) { IsCloth = true };
    }

    /// <summary>Arms bare to the shoulder.</summary>
    public static Garment Undershirt() =>
        tailor =>
        {
            const float Thickness = 0.009f;
            var shirt = new Sculpture();
            tailor.Body.AddTorso(shirt, MaterialId.Shirt, Thickness);
            Cloth cloth = new Cloth(tailor, shirt, MaterialId.Shirt).Sleeveless(Thickness);
            return [cloth.Neckline(0.115f, 0.130f).Cut(new HalfSpace(new(0, 0.95f, 0), -Vector3.UnitY)).Finish(0.0078f)];
        };

    /// <summary>A loosened tie, hanging a finger's breadth in front of the shirt.</summary>
    public static Garment Tie(float length = 0.30f) =>
        tailor =>
        {
            Vector3 On(float x, float y) => tailor.Skin.FrontAt(new(x, y)) + new Vector3(0, 0, 0.029f);
            Vector3 knot = On(0.003f, 1.452f);
            var tie = new Sculpture().Add(new RoundCone(knot, knot + new Vector3(0, -0.018f, 0.008f), 0.014f, 0.009f), MaterialId.Tie, 0.004f);
            Shell blade = Shell.Strip(
                MaterialId.Tie,
                12,
                v => On(-0.030f * v * v, 1.440f - v * length),
                v => new Vector3(MathF.Min(0.010f + v * 0.022f, (1.01f - v) * 0.3f), 0, 0.004f * v)
            );
            return [new Layer(tie, 0.0045f, BodyPart.Torso) { Shells = [(blade, BodyPart.Torso)] }];
        };
}
