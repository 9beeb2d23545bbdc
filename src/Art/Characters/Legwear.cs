using System.Numerics;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Characters;

/// <summary>Trousers, belts and what is on the feet.</summary>
public static class Legwear
{
    /// <summary>Where a frock is narrowest. Lower down a belt would stand off like a hoop, and follow the thighs.</summary>
    public const float Waist = 1.068f;

    /// <param name="wide">Half the width of a trouser leg at the thigh, in metres.</param>
    /// <param name="shoe">How high the shoe reaches.</param>
    /// <param name="worn">A knee that is worn through.</param>
    /// <param name="ripped">A leg that ends above the shin.</param>
    public static Garment Trousers(float wide = 0.072f, float narrow = 0.062f, float shoe = 0.10f, Side? worn = null, Side? ripped = null) =>
        tailor =>
        {
            var trousers = new Sculpture { Displacement = Tailor.Folds(0.012f, 11, 15) };
            tailor.Body.AddPelvis(trousers, MaterialId.Trousers, 0.010f);
            AddLegs(tailor, trousers, wide, narrow, shoe);
            var cloth = new Cloth(tailor, trousers, MaterialId.Trousers);
            if (worn is { } knee)
            {
                cloth.Cut(new Torn(new Ellipsoid(tailor.Bones[Bip.Calf(knee)] + new Vector3(0, 0.01f, 0.07f), new(0.042f, 0.055f, 0.052f)), 0.014f));
            }

            foreach (Side side in Sides.Both)
            {
                if (side == ripped)
                {
                    Vector3 shin = Vector3.Lerp(tailor.Bones[Bip.Calf(side)], tailor.Bones[Bip.Foot(side)], 0.50f);
                    cloth.TurnUp(side, 0.41f, tatters: 0.08f).Cut(new Torn(new RoundBox(shin, new(0.085f, 0.085f, 0.1f), 0.01f), 0.015f));
                }
                else
                {
                    cloth.TurnUp(side, shoe + 0.06f, tatters: 0.015f);
                }
            }

            return [cloth.Soles().Finish(0.0096f)];
        };

    /// <summary>Slippers on bare legs.</summary>
    public static Garment Slippers(float height = 0.075f) =>
        tailor =>
        {
            var slippers = new Sculpture();
            foreach (Side side in Sides.Both)
            {
                tailor.Body.AddShoe(slippers, side, height);
            }

            return
            [
                new Layer(slippers, 0.0080f, BodyPart.LeftLeg, BodyPart.RightLeg)
                {
                    Shells = [(Sole.Under(tailor.Body, Side.Left), BodyPart.LeftLeg), (Sole.Under(tailor.Body, Side.Right), BodyPart.RightLeg)],
                },
            ];
        };

    public static void AddLegs(Tailor tailor, Sculpture sculpture, float wide, float narrow, float shoe)
    {
        foreach (Side side in Sides.Both)
        {
            tailor.Body.AddLeg(sculpture, side, MaterialId.Trousers, 0.008f);
            tailor.Body.AddTrouserLeg(sculpture, side, wide, narrow);
            tailor.Body.AddShoe(sculpture, side, shoe);
        }

        BodyShapes.PartLegs(sculpture, MaterialId.Trousers);
    }

    /// <summary>A leather belt with a buckle, lying on shirt and trousers.</summary>
    /// <param name="low">The height of its lower edge: on the hips, or above them at <see cref="Waist"/>.</param>
    public static Garment Belt(float thickness = 0.021f, float low = 0.985f) =>
        tailor =>
        {
            const float Width = 0.033f;
            Sculpture belt = tailor.Wrap(MaterialId.Leather, thickness, low, low + Width);
            Vector3 front = tailor.Skin.FrontAt(new Vector2(0, low + Width / 2)) + new Vector3(0, 0, thickness);
            belt.Add(new RoundBox(front, new(0.026f, 0.015f, 0.006f), 0.004f), MaterialId.Badge, 0.002f);
            return [new Layer(belt, 0.0062f, BodyPart.Torso)];
        };

    /// <summary>Two straps over the shoulders.</summary>
    public static Garment Braces(float thickness = 0.020f) =>
        tailor => [new Layer(Straps(tailor, thickness, MaterialId.Strap, 0.925f, 0.062f, 0.030f), 0.0060f, BodyPart.Torso)];

    public static Sculpture Straps(Tailor tailor, float thickness, MaterialId materialId, float low, float inner, float width)
    {
        Sculpture straps = tailor.Wrap(materialId, thickness, low, 1.60f);
        straps.Carve(new RoundBox(new(0, 1.25f, 0), new(inner, 0.5f, 0.4f), 0.004f), materialId, 0.002f);
        foreach (float side in (ReadOnlySpan<float>)[1, -1])
        {
            straps.Carve(new HalfSpace(new((inner + width) * side, 0, 0), new(side, 0, 0)), materialId, 0.002f);
        }

        return straps;
    }
}
