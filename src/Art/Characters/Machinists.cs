/*
 * Describes seven figures purely as data: each Look sets a build, a face, hair, wounds, clothes,
 * dyes and a way of standing. No mesh is made while the list is filled. A call such as
 * NurseClothes.Headscarf() merely returns a Garment, a function that builds its layers once it is
 * handed a tailor, so the same entry can be cut to whatever build it meets. The list is filled
 * once, during static initialisation, and reads the shared Gauntlet dye while that happens.
 * Entries within a look depend on one another: the clothes bring in materials, and the dyes colour
 * those materials by MaterialId.
 */
using SableFen.Art.Sculpting;

namespace SableFen.Art.Characters;

/// <summary>Stokers and fitters: broad shoulders, narrow hips, and coal dust that outlasts them.</summary>
public static partial class Machinists
{
    /// <summary>
    /// One dye shared by the four looks that wear WorkClothes.Gloves(): Stoker, Welder, Greaser and
    /// Fireman each put it under MaterialId.Glove, so a change here recolours all their gloves
    /// together. The with expression takes the dye made by Dye.Of and replaces its Gloss alone.
    /// Static initialisers run in the order they are written, so this field has to stay above
    /// Looks; moved below, it would be read before it was set, and the dictionaries would hold an
    /// empty default instead of the leather colour.
    /// </summary>
    private static readonly Dye Gauntlet = Dye.Of(0.44f, 0.33f, 0.20f) with { Gloss = 0.22f };

    /// <summary>
    /// Built once and handed out as the same list each time, because it is an initialised property
    /// and not a computed one. When adding a look, keep its entries in step. Those with a cap or
    /// scarf (Stoker, Greaser, Cleaner) set HasHeadgear to true, TakesHats to false and give a dye
    /// for MaterialId.Cap, the material Headscarf is made of. The Fireman's respirator sets only
    /// HasHeadgear, and the Welder's goggles set neither. The two looks in an undershirt and a
    /// peeled suit, Welder and Cleaner, also set IsSleeveless.
    /// </summary>
    public static IReadOnlyList<Look> Looks { get; } =
    [
        new("Stoker")
        {
            // Heights run from 0.93 for the Greaser to 1.06 for the Welder; the Fireman names none
            // and keeps the value Look starts with. The widths in Build are halves, so this figure
            // measures 0.424 across the shoulders and 0.180 across the hips. Garments read the
            // build too: PoliceGear.DutyBelt, for one, would hang its holster at 0.090 * 1.66 +
            // 0.030 = 0.179 from the middle, so a new width also moves what is worn. WeakLeg names
            // the left leg, the side of the thigh wound, and the two should be changed together.
            Height = 1.03f,
            Waist = 0.99f,
            Build = new(Bulk: 1.08f, Belly: -0.004f, ShoulderHalfWidth: 0.212f, HipHalfWidth: 0.090f),
            Face = new()
            {
                Marks = FaceMarks.Beaten,
                Expression = Expression.Snarl,
                Fullness = 0.94f,
                Jaw = 1.12f,
                Brow = 1.25f,
                Cheekbones = 1.15f,
                NoseLength = 1.10f,
                Mouth = 1.10f,
            },
            Hair = HairCut.Cropped,
            HasHeadgear = true,
            Soot = 0.95f,
            TakesHats = false,
            Wounds = [Wounds.Ribs(Side.Right), Wounds.Thigh(Side.Left)],
            Clothes = [WorkClothes.BoilerSuit(), Legwear.Belt(0.026f), WorkClothes.Neckerchief(), WorkClothes.Gloves(), Headwear.FlatCap()],
            Dyes = new Dictionary<MaterialId, Dye>
            {
                [MaterialId.Trousers] = Dye.Of(0.25f, 0.33f, 0.44f),
                [MaterialId.Strap] = Dye.Of(0.55f, 0.13f, 0.10f),
                [MaterialId.Glove] = Gauntlet,
                [MaterialId.Cap] = Dye.Of(0.24f, 0.22f, 0.20f),
            },
            Bias = new(Stoop: -2, HeadTilt: -14, Lurch: 5, Limp: 0.08f, WeakLeg: Side.Left),
        },
        new("Welder")
        {
            Height = 1.06f,
            Build = new(Bulk: 1.12f, Belly: 0.010f, ShoulderHalfWidth: 0.216f, HipHalfWidth: 0.094f),
            Face = new()
            {
                Marks = FaceMarks.Scalded,
                Gaze = Gaze.Clouded,
                Expression = Expression.Scream,
                Fullness = 1.00f,
                Jaw = 1.15f,
                Chin = 0.005f,
                Brow = 1.15f,
                NoseWidth = 1.25f,
                NoseBend = 0.005f,
                Mouth = 1.40f,
                SkullWidth = 0.98f,
            },
            Skin = Complexion.Livid,
            Hair = HairCut.Bald,
            Soot = 0.70f,
            Wounds = [Wounds.Shoulder(Side.Right), Wounds.Belly],
            IsSleeveless = true,
            Clothes = [Shirts.Undershirt(), WorkClothes.PeeledSuit(), WorkClothes.Gloves(), Headwear.Goggles()],
            Dyes = new Dictionary<MaterialId, Dye>
            {
                [MaterialId.Trousers] = Dye.Of(0.46f, 0.27f, 0.14f),
                [MaterialId.Shirt] = new(new(0.66f, 0.64f, 0.56f), new(0.36f, 0.31f, 0.24f)),
                [MaterialId.Glove] = Gauntlet,
            },
            Bias = new(Stoop: -10, HeadTilt: 12, ArmsOut: 6, Lurch: 7),
        },
        new("Greaser")
        {
            Height = 0.93f,
            Build = new(Bulk: 0.94f, Belly: 0.008f, ShoulderHalfWidth: 0.176f, HipHalfWidth: 0.112f) { Bust = 0.020f },
            Face = new()
            {
                Marks = FaceMarks.Veined,
                Gaze = Gaze.Aside,
                Expression = Expression.Sorrow,
                Fullness = 0.96f,
                Jaw = 0.80f,
                Brow = 0.60f,
                Cheekbones = 1.15f,
                NoseLength = 1.05f,
                NoseWidth = 0.85f,
                LeftLid = 0.0005f,
                RightLid = 0.0030f,
                IsSmooth = true,
                Lips = 0.9f,
            },
            Skin = Complexion.Sallow,
            Hair = HairCut.Long,
            HasHeadgear = true,
            TakesHats = false,
            HairColor = new(0.46f, 0.39f, 0.28f),
            Soot = 0.55f,
            Wounds = [Wounds.Skull(Side.Left), Wounds.Shin(Side.Right)],
            Clothes =
            [
                Legwear.Trousers(0.082f, 0.070f, 0.20f),
                Shirts.Shirt(0.70f, 0.90f, 0.955f),
                WorkClothes.Bib(),
                WorkClothes.Gloves(),
                Headwear.KnitCap(),
            ],
            Dyes = new Dictionary<MaterialId, Dye>
            {
                [MaterialId.Trousers] = Dye.Of(0.22f, 0.24f, 0.27f),
                [MaterialId.Shirt] = Dye.Of(0.50f, 0.18f, 0.13f),
                [MaterialId.Glove] = Gauntlet,
                [MaterialId.Cap] = Dye.Of(0.16f, 0.24f, 0.34f),
            },
            Bias = new(Stoop: 12, HeadTilt: 16, Lurch: 4, Limp: 0.05f),
        },
        new("Fireman")
        {
            Waist = 0,
            Build = new(Bulk: 1.14f, Belly: 0.020f, ShoulderHalfWidth: 0.220f, HipHalfWidth: 0.098f),
            Face = new()
            {
                Marks = FaceMarks.Gashed,
                Gaze = Gaze.Up,
                Expression = Expression.Blank,
                Fullness = 0.90f,
                Jaw = 1.05f,
                Brow = 1.10f,
                Cheekbones = 1.30f,
                LeftLid = 0.0005f,
            },
            Skin = Complexion.Brown,
            Hair = HairCut.Receding,
            HasHeadgear = true,
            HairColor = new(0.09f, 0.08f, 0.08f),
            Soot = 0.80f,
            Wounds = [Wounds.Shoulder(Side.Left), Wounds.Shin(Side.Right)],
            Clothes = [WorkClothes.BoilerSuit(0.27f), WorkClothes.Apron(0.040f), WorkClothes.Gloves(), Headwear.Respirator()],
            Dyes = new Dictionary<MaterialId, Dye>
            {
                [MaterialId.Trousers] = Dye.Of(0.40f, 0.38f, 0.30f),
                [MaterialId.Apron] = Dye.Of(0.34f, 0.20f, 0.12f) with { Gloss = 0.30f },
                [MaterialId.Glove] = Gauntlet,
            },
            Bias = new(Stoop: 4, HeadTilt: -8, ArmsOut: 5, Lurch: 9),
        },
        new("Shunter")
        {
            Height = 0.99f,
            Waist = 0,
            Build = new(Bulk: 0.98f, Belly: 0.004f, ShoulderHalfWidth: 0.198f, HipHalfWidth: 0.092f),
            Face = new()
            {
                Marks = FaceMarks.Clawed,
                Expression = Expression.Slack,
                Fullness = 0.90f,
                Jaw = 1.02f,
                Brow = 1.10f,
                Cheekbones = 1.20f,
                NoseLength = 1.15f,
                LostEye = Side.Right,
            },
            Skin = Complexion.Pale,
            Hair = HairCut.Fringe,
            Beard = Beard.Full,
            HairColor = new(0.42f, 0.40f, 0.37f),
            Soot = 0.45f,
            Wounds = [Wounds.BrokenRibs(Side.Left), ArmWounds.Bite(Side.Right, 0.80f)],
            Clothes = [WorkClothes.BoilerSuit(0.16f), Legwear.Belt(0.026f)],
            Dyes = new Dictionary<MaterialId, Dye> { [MaterialId.Trousers] = Dye.Of(0.52f, 0.30f, 0.14f) },
            Bias = new(Stoop: 10, HeadTilt: -10, Lurch: 6, Limp: 0.05f, WeakLeg: Side.Right),
        },
        new("Cleaner")
        {
            Height = 0.95f,
            Build = new(Bulk: 0.96f, Belly: 0.012f, ShoulderHalfWidth: 0.174f, HipHalfWidth: 0.114f) { Bust = 0.024f },
            Face = new()
            {
                Marks = FaceMarks.Bitten,
                Gaze = Gaze.Aside,
                Expression = Expression.Scream,
                Fullness = 1.04f,
                Jaw = 0.84f,
                Brow = 0.65f,
                NoseWidth = 1.10f,
                NoseLength = 0.90f,
                Lips = 0.9f,
            },
            Skin = Complexion.Brown,
            Hair = HairCut.Cropped,
            HasHeadgear = true,
            HairColor = new(0.15f, 0.12f, 0.11f),
            TakesHats = false,
            Soot = 0.40f,
            Wounds = [Wounds.Shoulder(Side.Left), Wounds.Thigh(Side.Left), ArmWounds.Burn(Side.Left, 0.62f)],
            IsSleeveless = true,
            Clothes = [Shirts.Undershirt(), WorkClothes.PeeledSuit(), NurseClothes.Headscarf()],
            Dyes = new Dictionary<MaterialId, Dye>
            {
                [MaterialId.Trousers] = Dye.Of(0.27f, 0.36f, 0.30f),
                [MaterialId.Shirt] = Dye.Of(0.58f, 0.46f, 0.24f),
                [MaterialId.Cap] = Dye.Of(0.62f, 0.30f, 0.24f),
            },
            Bias = new(Stoop: 4, HeadTilt: -18, ArmsOut: 4, Lurch: 6),
        },
        new("Fitter")
        {
            Height = 0.97f,
            Build = new(Bulk: 1.10f, Belly: 0.060f, ShoulderHalfWidth: 0.204f, HipHalfWidth: 0.104f),
            Face = new()
            {
                Marks = FaceMarks.Gashed,
                Gaze = Gaze.Up,
                Expression = Expression.Sorrow,
                Fullness = 1.14f,
                Jaw = 1.06f,
                Brow = 1.20f,
                NoseWidth = 1.30f,
                Ears = 1.2f,
            },
            Skin = Complexion.Ashen,
            Hair = HairCut.Receding,
            Beard = Beard.Moustache,
            HairColor = new(0.34f, 0.22f, 0.14f),
            Soot = 0.35f,
            Wounds = [Wounds.Throat, ArmWounds.Hand(Side.Left), Wounds.Shin(Side.Left)],
            Clothes = [Legwear.Trousers(0.084f, 0.070f, 0.20f), Shirts.Shirt(0.45f, 0.42f, 0.955f), WorkClothes.Bib()],
            Dyes = new Dictionary<MaterialId, Dye> { [MaterialId.Trousers] = Dye.Of(0.30f, 0.27f, 0.21f), [MaterialId.Shirt] = Dye.Of(0.50f, 0.50f, 0.47f) },
            Bias = new(Stoop: -4, HeadTilt: 10, ArmsOut: 8, Lurch: 10),
        },
    ];
}
