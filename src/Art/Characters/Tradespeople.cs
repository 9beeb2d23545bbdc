/*
 * Describes ten complete townspeople as data: build, face, skin, hair, wounds, clothes, dyes and a
 * bias for the posture. Nothing is computed here beyond calls to the factories for clothes, wounds
 * and dyes, whose results are stored in the looks. The names and the order of the looks are also
 * relied on by Heads, which refers to each look twice by name. Within a look several settings
 * belong together, such as a frock with its waist or a cap with the headgear flags, and nothing
 * here checks that they agree.
 */
using SableFen.Art.Sculpting;

namespace SableFen.Art.Characters;

/// <summary>More people of the town, whom the fever met at work.</summary>
public static partial class Tradespeople
{
    /// <summary>As <see cref="Civilians"/> have it for frocks.</summary>
    private const float AboveSlippers = 0.3f;

    /// <summary>
    /// Built once, so every reader gets the same list and the same Look objects. When a look is
    /// renamed, added or moved, bring the Body names and order in Heads into line. Clothes are
    /// listed from the body outwards: legwear, shirt or frock, then tie, coat, apron or belt, and
    /// headwear last. Looks with a cap set HasHeadgear and clear TakesHats; those with only glasses
    /// do not set HasHeadgear. A second dye colour comes with a Stripes width, and a Limp comes
    /// with the WeakLeg it applies to, as for the Conductor.
    /// </summary>
    public static IReadOnlyList<Look> Looks { get; } =
    [
        new("Librarian")
        {
            // Heights in this list run from 0.92 for the Midwife to 1.05 for the Organist. The
            // three looks in a frock and slippers, this one, the Midwife and the Typist, share
            // AboveSlippers as their Waist, so a change to that constant reaches all of them. The
            // two without a jacket over the frock also set IsSleeveless. Sides are chosen to match
            // where clothing and wound meet: the Busker's trousers are ripped on the right, where
            // the thigh wound is. Bust is set in braces because it is a property and not one of
            // the constructor arguments given before it.
            Height = 0.93f,
            Waist = AboveSlippers,
            Build = new(Bulk: 0.86f, Belly: 0, ShoulderHalfWidth: 0.160f, HipHalfWidth: 0.106f) { Bust = 0.012f },
            Face = new()
            {
                Marks = FaceMarks.Gashed,
                Gaze = Gaze.Clouded,
                Expression = Expression.Sorrow,
                Fullness = 0.86f,
                Jaw = 0.76f,
                Brow = 0.65f,
                NoseLength = 1.30f,
                NoseWidth = 0.80f,
                SkullHeight = 1.03f,
                Lips = 0.2f,
            },
            Skin = Complexion.Pale,
            Hair = HairCut.Knot,
            HairColor = new(0.50f, 0.49f, 0.47f),
            TakesHats = false,
            Wounds = [Wounds.Shoulder(Side.Right), ArmWounds.Hand(Side.Left)],
            Clothes = [Legwear.Slippers(0.09f), Shirts.Frock(0.46f), Coats.Jacket(0.90f, 0.070f), Headwear.HalfMoons()],
            Dyes = new Dictionary<MaterialId, Dye>
            {
                [MaterialId.Coat] = Dye.Of(0.30f, 0.40f, 0.30f),
                [MaterialId.Shirt] = Dye.Of(0.60f, 0.56f, 0.46f),
                [MaterialId.Leather] = Dye.Of(0.22f, 0.17f, 0.14f),
            },
            Bias = new(Stoop: 16, HeadTilt: -12, Lurch: 3),
        },
        new("Boxer")
        {
            Height = 1.03f,
            Build = new(Bulk: 1.12f, Belly: -0.004f, ShoulderHalfWidth: 0.210f, HipHalfWidth: 0.092f),
            Face = new()
            {
                Marks = FaceMarks.Scalded,
                Expression = Expression.Snarl,
                Fullness = 1.02f,
                Jaw = 1.22f,
                Chin = 0.006f,
                Brow = 1.35f,
                NoseLength = 0.80f,
                NoseWidth = 1.45f,
                NoseBend = 0.007f,
                Ears = 1.30f,
                LeftLid = 0.0040f,
            },
            Skin = Complexion.Livid,
            Hair = HairCut.Bald,
            Wounds = [Wounds.BrokenRibs(Side.Right), ArmWounds.Hand(Side.Right)],
            Clothes = [Legwear.Trousers(0.080f, 0.066f, 0.14f, worn: Side.Right), Coats.Hoodie()],
            Dyes = new Dictionary<MaterialId, Dye>
            {
                [MaterialId.Coat] = Dye.Of(0.50f, 0.48f, 0.44f),
                [MaterialId.Strap] = Dye.Of(0.60f, 0.20f, 0.16f),
                [MaterialId.Trousers] = Dye.Of(0.20f, 0.20f, 0.24f),
            },
            Bias = new(Stoop: 4, HeadTilt: -6, ArmsOut: 12, Lurch: 9),
        },
        new("Busker")
        {
            Height = 1.01f,
            Build = new(Bulk: 0.88f, Belly: -0.004f, ShoulderHalfWidth: 0.176f, HipHalfWidth: 0.090f),
            Face = new()
            {
                Marks = FaceMarks.Veined,
                Gaze = Gaze.Aside,
                Expression = Expression.Sorrow,
                IsSmooth = true,
                Fullness = 0.90f,
                Jaw = 0.94f,
                Cheekbones = 1.25f,
                NoseLength = 1.10f,
                Ears = 0.9f,
            },
            Skin = Complexion.Brown,
            Hair = HairCut.Long,
            Beard = Beard.Full,
            HairColor = new(0.14f, 0.12f, 0.12f),
            Wounds = [Wounds.Thigh(Side.Right), ArmWounds.Bite(Side.Left, 0.74f)],
            Clothes =
            [
                Legwear.Trousers(0.066f, 0.052f, 0.12f, ripped: Side.Right),
                Shirts.Shirt(0.9f, 0.9f, 0.90f, collar: false),
                Coats.Jacket(0.88f, 0.060f),
            ],
            Dyes = new Dictionary<MaterialId, Dye>
            {
                [MaterialId.Coat] = Dye.Of(0.34f, 0.20f, 0.30f),
                [MaterialId.Shirt] = Dye.Of(0.66f, 0.60f, 0.42f) with { Second = new(0.46f, 0.22f, 0.16f), Stripes = 0.060f },
                [MaterialId.Trousers] = Dye.Of(0.26f, 0.30f, 0.38f),
            },
            Bias = new(Stoop: 10, HeadTilt: 18, Lurch: 4),
        },
        new("Baker")
        {
            Height = 0.98f,
            Build = new(Bulk: 1.14f, Belly: 0.085f, ShoulderHalfWidth: 0.194f, HipHalfWidth: 0.110f),
            Face = new()
            {
                Marks = FaceMarks.Beaten,
                Gaze = Gaze.Up,
                Expression = Expression.Slack,
                Fullness = 1.22f,
                Jaw = 1.04f,
                Brow = 0.85f,
                NoseLength = 0.85f,
                NoseWidth = 1.25f,
                SkullWidth = 1.04f,
            },
            Skin = Complexion.Pale,
            Hair = HairCut.Receding,
            HairColor = new(0.31f, 0.25f, 0.20f),
            Wounds = [Wounds.Throat, ArmWounds.Burn(Side.Right, 0.74f)],
            Clothes = [Legwear.Trousers(0.082f, 0.068f, 0.09f), Shirts.Shirt(0.50f, 0.48f, 0.955f), WorkClothes.Apron()],
            Dyes = new Dictionary<MaterialId, Dye>
            {
                [MaterialId.Shirt] = Dye.Of(0.54f, 0.58f, 0.62f) with { Second = new(0.36f, 0.42f, 0.50f), Stripes = 0.030f },
                [MaterialId.Apron] = Dye.Of(0.66f, 0.64f, 0.58f),
                [MaterialId.Trousers] = Dye.Of(0.34f, 0.33f, 0.32f),
            },
            Bias = new(Stoop: -10, HeadTilt: -8, ArmsOut: 11, Lurch: 11),
        },
        new("Netmaker")
        {
            Height = 0.96f,
            Build = new(Bulk: 0.94f, Belly: 0.004f, ShoulderHalfWidth: 0.170f, HipHalfWidth: 0.110f) { Bust = 0.020f },
            Face = new()
            {
                Marks = FaceMarks.Gashed,
                Expression = Expression.Scream,
                IsSmooth = true,
                Fullness = 1.04f,
                Jaw = 0.84f,
                Brow = 0.60f,
                Cheekbones = 1.10f,
                NoseLength = 0.80f,
                Lips = 0.9f,
            },
            Skin = Complexion.Pale,
            Hair = HairCut.Parted,
            HasHeadgear = true,
            HairColor = new(0.46f, 0.40f, 0.30f),
            TakesHats = false,
            Wounds = [Wounds.Slit, Wounds.Shin(Side.Left)],
            Clothes = [Legwear.Trousers(0.078f, 0.068f, 0.26f), Shirts.Shirt(0.72f, 0.92f, 0.955f, collar: false), WorkClothes.Bib(), Headwear.KnitCap()],
            Dyes = new Dictionary<MaterialId, Dye>
            {
                [MaterialId.Shirt] = Dye.Of(0.60f, 0.60f, 0.56f) with { Second = new(0.20f, 0.26f, 0.40f), Stripes = 0.050f },
                [MaterialId.Trousers] = Dye.Of(0.56f, 0.46f, 0.22f),
                [MaterialId.Cap] = Dye.Of(0.50f, 0.16f, 0.13f),
            },
            Bias = new(Stoop: 6, HeadTilt: 12, ArmsOut: 5, Lurch: 6),
        },
        new("Conductor")
        {
            Height = 1.02f,
            Build = new(Bulk: 0.96f, Belly: 0.024f, ShoulderHalfWidth: 0.184f, HipHalfWidth: 0.096f),
            Face = new()
            {
                Marks = FaceMarks.Clawed,
                Gaze = Gaze.Aside,
                Expression = Expression.Slack,
                Fullness = 0.98f,
                Jaw = 0.96f,
                Brow = 1.05f,
                NoseLength = 1.20f,
                NoseWidth = 1.10f,
                Mouth = 0.85f,
            },
            Skin = Complexion.Sallow,
            Hair = HairCut.Cropped,
            HasHeadgear = true,
            Beard = Beard.Moustache,
            HairColor = new(0.50f, 0.49f, 0.46f),
            TakesHats = false,
            Wounds = [Wounds.BrokenRibs(Side.Right), Wounds.Shin(Side.Right)],
            Clothes =
            [
                Legwear.Trousers(0.074f, 0.062f, 0.10f),
                Shirts.Shirt(0.9f, 0.9f, 0.955f),
                Shirts.Tie(0.26f),
                Coats.Jacket(0.86f, 0.046f),
                Headwear.PeakedCap(),
            ],
            Dyes = new Dictionary<MaterialId, Dye>
            {
                [MaterialId.Coat] = Dye.Of(0.44f, 0.17f, 0.13f),
                [MaterialId.Shirt] = Dye.Of(0.62f, 0.62f, 0.58f),
                [MaterialId.Tie] = Dye.Of(0.14f, 0.13f, 0.13f),
                [MaterialId.Trousers] = Dye.Of(0.24f, 0.21f, 0.20f),
                [MaterialId.Cap] = Dye.Of(0.40f, 0.16f, 0.12f),
                [MaterialId.Visor] = Dye.Of(0.06f, 0.05f, 0.05f) with { Gloss = 0.5f },
            },
            Bias = new(Stoop: -4, HeadTilt: -14, Lurch: 5, Limp: 0.05f, WeakLeg: Side.Right),
        },
        new("Midwife")
        {
            Height = 0.92f,
            Waist = AboveSlippers,
            Build = new(Bulk: 1.02f, Belly: 0.030f, ShoulderHalfWidth: 0.172f, HipHalfWidth: 0.118f) { Bust = 0.026f },
            Face = new()
            {
                Marks = FaceMarks.Bitten,
                Gaze = Gaze.Up,
                Expression = Expression.Snarl,
                Fullness = 0.92f,
                Jaw = 0.88f,
                Brow = 0.85f,
                Cheekbones = 1.25f,
                NoseLength = 1.20f,
                NoseWidth = 1.20f,
                Mouth = 1.15f,
            },
            Skin = Complexion.Brown,
            Hair = HairCut.Parted,
            HairColor = new(0.48f, 0.47f, 0.46f),
            Wounds = [Wounds.Throat, ArmWounds.Bite(Side.Left, 0.66f)],
            IsSleeveless = true,
            Clothes = [Legwear.Slippers(), Shirts.Frock(0.48f), Legwear.Belt(0.020f, Legwear.Waist)],
            Dyes = new Dictionary<MaterialId, Dye>
            {
                [MaterialId.Shirt] = Dye.Of(0.44f, 0.50f, 0.60f) with { Second = new(0.62f, 0.62f, 0.60f), Stripes = 0.036f },
                [MaterialId.Leather] = Dye.Of(0.26f, 0.20f, 0.17f),
            },
            Bias = new(Stoop: 14, HeadTilt: 8, ArmsOut: 7, Lurch: 8),
        },
        new("Organist")
        {
            Height = 1.05f,
            Build = new(Bulk: 0.84f, Belly: 0.010f, ShoulderHalfWidth: 0.178f, HipHalfWidth: 0.090f),
            Face = new()
            {
                Marks = FaceMarks.Veined,
                Gaze = Gaze.Clouded,
                Expression = Expression.Scream,
                Fullness = 0.82f,
                Jaw = 0.90f,
                Cheekbones = 1.15f,
                NoseLength = 1.40f,
                NoseWidth = 0.90f,
                SkullHeight = 1.06f,
                Ears = 1.30f,
            },
            Skin = Complexion.Ashen,
            Hair = HairCut.Fringe,
            HairColor = new(0.58f, 0.57f, 0.54f),
            Wounds = [Wounds.Shoulder(Side.Left), Wounds.Thigh(Side.Left)],
            Clothes =
            [
                Legwear.Trousers(0.070f, 0.058f, 0.10f),
                Shirts.Shirt(0.9f, 0.9f, 0.955f),
                Shirts.Tie(0.22f),
                Coats.Jacket(0.78f, 0.056f),
                Headwear.HornRims(),
            ],
            Dyes = new Dictionary<MaterialId, Dye>
            {
                [MaterialId.Coat] = Dye.Of(0.19f, 0.19f, 0.21f),
                [MaterialId.Shirt] = Dye.Of(0.66f, 0.65f, 0.60f),
                [MaterialId.Tie] = Dye.Of(0.34f, 0.12f, 0.12f),
                [MaterialId.Trousers] = Dye.Of(0.28f, 0.28f, 0.29f),
            },
            Bias = new(Stoop: 22, HeadTilt: -10, Lurch: 4),
        },
        new("Typist")
        {
            Height = 0.95f,
            Waist = AboveSlippers,
            Build = new(Bulk: 0.88f, Belly: 0, ShoulderHalfWidth: 0.162f, HipHalfWidth: 0.108f) { Bust = 0.018f },
            Face = new()
            {
                Marks = FaceMarks.Scalded,
                Expression = Expression.Slack,
                IsSmooth = true,
                Fullness = 0.98f,
                Jaw = 0.76f,
                Brow = 0.55f,
                NoseLength = 0.95f,
                NoseWidth = 0.75f,
                Lips = 1,
                Ears = 0.85f,
            },
            Skin = Complexion.Livid,
            Hair = HairCut.Long,
            HairColor = new(0.27f, 0.18f, 0.14f),
            Wounds = [Wounds.Ribs(Side.Right), ArmWounds.Hand(Side.Left)],
            IsSleeveless = true,
            Clothes = [Legwear.Slippers(0.09f), Shirts.Frock(0.58f), Legwear.Belt(0.020f, Legwear.Waist), Headwear.CatEyeRims()],
            Dyes = new Dictionary<MaterialId, Dye>
            {
                [MaterialId.Shirt] = Dye.Of(0.62f, 0.52f, 0.28f) with { Second = new(0.36f, 0.22f, 0.14f), Stripes = 0.070f, IsChecked = true },
                [MaterialId.Leather] = Dye.Of(0.40f, 0.16f, 0.13f),
            },
            Bias = new(Stoop: -2, HeadTilt: 16, Lurch: 5, Limp: 0.05f, WeakLeg: Side.Left),
        },
        new("Boatman")
        {
            Height = 0.99f,
            Build = new(Bulk: 1.06f, Belly: 0.035f, ShoulderHalfWidth: 0.198f, HipHalfWidth: 0.100f),
            Face = new()
            {
                Marks = FaceMarks.Beaten,
                Gaze = Gaze.Aside,
                Expression = Expression.Blank,
                Fullness = 1.04f,
                Jaw = 1.05f,
                Brow = 1.25f,
                NoseLength = 1.10f,
                NoseWidth = 1.40f,
                Ears = 1.1f,
            },
            Skin = Complexion.Sallow,
            Hair = HairCut.Cropped,
            HasHeadgear = true,
            Beard = Beard.Full,
            HairColor = new(0.56f, 0.55f, 0.52f),
            TakesHats = false,
            Wounds = [Wounds.Gutted(Side.Left)],
            Clothes = [Legwear.Trousers(0.080f, 0.068f, 0.22f), Shirts.Shirt(0.92f, 0.60f, 0.88f, collar: false, thickness: 0.017f), Headwear.KnitCap()],
            Dyes = new Dictionary<MaterialId, Dye>
            {
                [MaterialId.Shirt] = Dye.Of(0.20f, 0.26f, 0.36f),
                [MaterialId.Trousers] = Dye.Of(0.38f, 0.32f, 0.24f),
                [MaterialId.Cap] = Dye.Of(0.56f, 0.40f, 0.18f),
            },
            Bias = new(Stoop: 2, HeadTilt: 10, ArmsOut: 8, Lurch: 10),
        },
    ];
}
