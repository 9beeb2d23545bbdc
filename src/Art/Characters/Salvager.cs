/*
 * Makes what the salvage diver needs, a body mesh, a helmet mesh and two cloth materials, and
 * hands them out by name through Find. The static fields build on one another from top to bottom:
 * brass goes into look and helmet, and look into body, so their order must stay. Breastplate and
 * Weights return garments that do their sculpting only once a tailor calls them.
 */
using System.Numerics;
using SableFen.Art.Equipment;
using SableFen.Art.Fighters;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Characters;

/// <summary>
/// The big one of the boss hunt: a salvage diver in rubber and brass, and what he and his crew have waded through. They are found by
/// name, as downloads are.
/// </summary>
public static class Salvager
{
    /// <summary>
    /// Shared by breastplate and helmet, so that the two cannot drift apart in colour or gloss.
    /// </summary>
    private static readonly Dye brass = Dye.Of(0.44f, 0.40f, 0.22f) with { Gloss = 0.6f };

    /// <summary>
    /// Brass, Stone and Strap are dyed here for the two garments below; a new material there needs
    /// its dye here.
    /// </summary>
    private static readonly Look look = new(nameof(Salvager))
    {
        Build = new(Bulk: 1.18f, Belly: 0.030f, ShoulderHalfWidth: 0.224f, HipHalfWidth: 0.100f),
        Skin = Complexion.Livid,
        Hair = HairCut.Bald,
        Wounds = [Wounds.Thigh(Side.Left)],
        Clothes = [WorkClothes.BoilerSuit(0.30f), WorkClothes.Gloves(), Breastplate(), Weights()],
        Dyes = new Dictionary<MaterialId, Dye>
        {
            [MaterialId.Trousers] = Dye.Of(0.17f, 0.19f, 0.19f) with { Gloss = 0.34f },
            [MaterialId.Glove] = Dye.Of(0.46f, 0.22f, 0.12f) with { Gloss = 0.3f },
            [MaterialId.Brass] = brass,
            [MaterialId.Stone] = Dye.Of(0.34f, 0.35f, 0.36f) with { Gloss = 0.4f },
            [MaterialId.Strap] = Dye.Of(0.34f, 0.22f, 0.13f) with { Gloss = 0.3f },
        },
    };

    /// <summary>
    /// Built when the class is initialised, so the first use pays for it and a failure here would
    /// block the whole class.
    /// </summary>
    private static readonly Mesh body = WalkerBody.MeshOf(look.Name, look);

    private static readonly HatDesign helmet = new(
        "SalvagerHelmet",
        new EquipmentPainter(
            new Dictionary<MaterialId, Dye>
            {
                [MaterialId.Brass] = brass,
                [MaterialId.Glass] = Dye.Of(0.62f, 0.74f, 0.42f) with { Gloss = 0.9f },
                [MaterialId.Rubber] = Dye.Of(0.10f, 0.10f, 0.10f),
            }
        ),
        rim: null,
        () =>
        {
            (Sculpture shell, Sculpture trim) = DiverGear.HelmetShapes();
            return [shell, trim];
        }
    );

    private static readonly Material rubber = Walkers.MakeCloth(new Vector3(0.86f, 0.96f, 0.90f)),
        mud = Walkers.MakeCloth(new Vector3(0.42f, 0.44f, 0.36f));

    /// <summary>
    /// Names must match exactly, case included. Repeated calls return the same body and materials,
    /// and an unknown name gives null.
    /// </summary>
    [AssetFolder("DataEvents/Frankenstein/")]
    private static object? Find(string name) =>
        name switch
        {
            nameof(Salvager) => body,
            "SalvagerHelmet" => helmet.Mesh,
            "SalvagerRubber" => rubber,
            "SalvagerMud" => mud,
            _ => null,
        };

    /// <summary>What the helmet is screwed to.</summary>
    private static Garment Breastplate() =>
        tailor =>
        {
            Sculpture plate = tailor.Wrap(MaterialId.Brass, 0.036f, 1.33f, 1.53f);
            // The collar starts inside the plate and rises 0.015 above its upper edge, from 1.53
            // to 1.545.
            plate.Add(new RoundCylinder(new(0f, 1.47f, -0.004f), new(0f, 1.545f, -0.002f), 0.122f, 0.008f), MaterialId.Brass, 0.03f);
            return [new Layer(plate, 0.0080f, BodyPart.Torso)];
        };

    /// <summary>Lead on the belt kept him down. It does not any more.</summary>
    private static Garment Weights() =>
        tailor =>
        {
            Sculpture belt = tailor.Wrap(MaterialId.Strap, 0.030f, 0.985f, 1.035f);
            foreach (float side in (ReadOnlySpan<float>)[-0.10f, 0f, 0.10f])
            {
                // The middle of the belt, between 0.985 and 1.035, is 1.01. Each weight is centred
                // 0.036 in front of the skin there, so it follows the curve of the belly.
                Vector3 at = tailor.Skin.FrontAt(new(side, 1.01f)) + new Vector3(0f, 0f, 0.036f);
                belt.Add(new RoundBox(at, new(0.036f, 0.046f, 0.020f), 0.010f), MaterialId.Stone, 0.004f);
            }

            return [new Layer(belt, 0.0076f, BodyPart.Torso)];
        };
}
