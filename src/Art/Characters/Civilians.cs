/*
 * Defines the townsfolk as data: a look joins a build and face to wounds, clothes, dyes and a way
 * of standing and walking. The list is built once, when the class is first initialized, and the
 * garment and wound factories are called then; an exception in one of them would surface as a
 * TypeInitializationException and make Heads unavailable as well. Later reads return the same
 * objects, so treat them and their dictionaries as shared. Heads refers to these entries by name
 * and follows their order, so a look that is added, moved or renamed needs the same change there.
 */
using SableFen.Art.Sculpting;

namespace SableFen.Art.Characters;

/// <summary>The people of the town.</summary>
public static partial class Civilians
{
    /// <summary>The waist of those in frocks: what they have on their feet is not dyed as these are.</summary>
    private const float AboveSlippers = 0.3f;

    /// <summary>
    /// Several settings in an entry depend on one another. Clothes are listed from the inside out,
    /// such as trousers, shirt, then jacket. Those in slippers and a frock set Waist to
    /// AboveSlippers; those whose clothes include a headscarf or flat cap set HasHeadgear and
    /// refuse other hats; a Limp comes with the WeakLeg it applies to. Dyes are keyed by material,
    /// not by garment, so two pieces of the same material share one dye, and a repeated key would
    /// silently replace the earlier one. In Dye.Of(...) with { ... } only the named members change,
    /// and the rest stay as Of made them.
    /// </summary>
    public static IReadOnlyList<Look> Looks { get; } =
    [
        new("Clerk")
        {
            // The Clerk is the plainest entry: he sets no Height, Build, Skin or HairColor, while
            // the other looks set all four. Changing one of those defaults on Look therefore
            // alters him and none of the others here. The same holds within the face, where
            // members left out, such as Gaze and Jaw's neighbours NoseWidth and Ears, keep the
            // defaults of the face type. The Usher and the Tailor bring complete faces of their
            // own for this body, so an edit to these numbers doesn't reach them; check their marks
            // and expressions as well when changing his, since the three now differ in both.
            Face = new()
            {
                Marks = FaceMarks.Veined,
                Expression = Expression.Blank,
                Fullness = 0.90f,
                Jaw = 0.92f,
                Brow = 0.8f,
                NoseLength = 1.15f,
                SkullHeight = 1.04f,
            },
            Hair = HairCut.Receding,
            Wounds = [Wounds.Ribs(Side.Left), ArmWounds.Scratches(Side.Right, 0.66f)],
            Clothes = [Legwear.Trousers(worn: Side.Left, ripped: Side.Right), Shirts.Shirt(0.62f, 0.30f), Shirts.Tie(), Headwear.Spectacles()],
            Dyes = new Dictionary<MaterialId, Dye>
            {
                [MaterialId.Shirt] = new(new(0.60f, 0.64f, 0.66f), new(0.45f, 0.41f, 0.33f)),
                [MaterialId.Trousers] = new(new(0.36f, 0.31f, 0.25f), new(0.20f, 0.17f, 0.14f)),
                [MaterialId.Tie] = new(new(0.16f, 0.21f, 0.33f), new(0.12f, 0.13f, 0.18f)),
            },
            Bias = new(Stoop: 14, HeadTilt: 10, Lurch: 3),
        },
        new("Docker")
        {
            Height = 1.05f,
            Build = new(Bulk: 1.10f, Belly: 0.045f, ShoulderHalfWidth: 0.200f, HipHalfWidth: 0.102f),
            Face = new()
            {
                Marks = FaceMarks.Clawed,
                Gaze = Gaze.Aside,
                Expression = Expression.Snarl,
                Fullness = 1.10f,
                Jaw = 1.10f,
                Brow = 1.20f,
                NoseWidth = 1.35f,
                NoseBend = 0.004f,
                Mouth = 1.15f,
                LeftLid = 0.0010f,
                RightLid = 0.0030f,
            },
            Skin = Complexion.Sallow,
            Hair = HairCut.Fringe,
            Beard = Beard.Full,
            HairColor = new(0.32f, 0.21f, 0.14f),
            Wounds = [Wounds.Shoulder(Side.Left), Wounds.Belly],
            Clothes = [Legwear.Trousers(0.078f, 0.066f, 0.19f), Shirts.Shirt(0.66f, 0.70f, hem: 0.955f), Legwear.Braces()],
            Dyes = new Dictionary<MaterialId, Dye>
            {
                [MaterialId.Shirt] = Dye.Of(0.52f, 0.15f, 0.12f) with { Second = new(0.10f, 0.09f, 0.10f), Stripes = 0.070f, IsChecked = true },
                [MaterialId.Trousers] = Dye.Of(0.22f, 0.26f, 0.33f),
                [MaterialId.Strap] = Dye.Of(0.20f, 0.15f, 0.10f),
            },
            Bias = new(Stoop: -4, HeadTilt: -12, ArmsOut: 6, Lurch: 9),
        },
        new("Student")
        {
            Height = 0.95f,
            Build = new(Bulk: 0.83f, Belly: -0.004f, ShoulderHalfWidth: 0.160f, HipHalfWidth: 0.104f) { Bust = 0.016f },
            Face = new()
            {
                Marks = FaceMarks.Beaten,
                Gaze = Gaze.Up,
                Expression = Expression.Sorrow,
                IsSmooth = true,
                Fullness = 1.02f,
                Jaw = 0.78f,
                Brow = 0.55f,
                NoseLength = 0.85f,
                NoseWidth = 0.75f,
                Lips = 1,
                SkullWidth = 0.97f,
                Ears = 0.8f,
            },
            Skin = Complexion.Pale,
            Hair = HairCut.Parted,
            HairColor = new(0.36f, 0.23f, 0.15f),
            Wounds = [Wounds.Throat, Wounds.Thigh(Side.Left), ArmWounds.Hand(Side.Right)],
            Clothes = [Legwear.Trousers(0.064f, 0.050f, 0.12f, worn: Side.Right), Coats.Hoodie()],
            Dyes = new Dictionary<MaterialId, Dye>
            {
                [MaterialId.Coat] = Dye.Of(0.24f, 0.38f, 0.33f),
                [MaterialId.Strap] = Dye.Of(0.75f, 0.74f, 0.68f),
                [MaterialId.Trousers] = Dye.Of(0.24f, 0.29f, 0.40f),
                [MaterialId.Leather] = Dye.Of(0.62f, 0.60f, 0.55f) with { Gloss = 0.2f },
            },
            Bias = new(Stoop: 20, HeadTilt: 20, Lurch: 2),
        },
        new("Fisherman")
        {
            Height = 0.97f,
            Build = new(Bulk: 1.02f, Belly: 0.020f, ShoulderHalfWidth: 0.190f, HipHalfWidth: 0.096f),
            Face = new()
            {
                Marks = FaceMarks.Veined,
                Fullness = 0.98f,
                Jaw = 1.05f,
                Brow = 1.30f,
                NoseLength = 1.30f,
                NoseWidth = 1.25f,
                Ears = 1.20f,
                Mouth = 0.90f,
                LostEye = Side.Left,
            },
            Skin = Complexion.Pale,
            Hair = HairCut.Long,
            Beard = Beard.Moustache,
            HairColor = new(0.55f, 0.54f, 0.50f),
            Wounds = [Wounds.Cheek(Side.Left), Wounds.Ribs(Side.Right)],
            Clothes = [Legwear.Trousers(0.080f, 0.068f, 0.26f), Shirts.Shirt(0.9f, 0.9f, 0.95f, collar: false), Coats.Oilskin()],
            Dyes = new Dictionary<MaterialId, Dye>
            {
                [MaterialId.Coat] = new(new(0.62f, 0.52f, 0.27f), new(0.34f, 0.27f, 0.15f)),
                [MaterialId.Shirt] = Dye.Of(0.62f, 0.60f, 0.52f) with { Second = new(0.16f, 0.20f, 0.32f), Stripes = 0.055f },
                [MaterialId.Trousers] = Dye.Of(0.28f, 0.26f, 0.20f),
            },
            Bias = new(Stoop: 6, HeadTilt: -16, Lurch: 6, Limp: 0.05f, WeakLeg: Side.Left),
        },
        new("Landlady")
        {
            Height = 0.91f,
            Waist = AboveSlippers,
            Build = new(Bulk: 1.08f, Belly: 0.045f, ShoulderHalfWidth: 0.172f, HipHalfWidth: 0.122f) { Bust = 0.030f },
            Face = new()
            {
                Marks = FaceMarks.Gashed,
                Gaze = Gaze.Clouded,
                Expression = Expression.Snarl,
                Fullness = 1.10f,
                Jaw = 0.82f,
                Brow = 0.60f,
                NoseLength = 1.05f,
                Cheekbones = 0.95f,
                Ears = 1.1f,
            },
            Skin = Complexion.Pale,
            Hair = HairCut.Curlers,
            HairColor = new(0.47f, 0.43f, 0.50f),
            TakesHats = false,
            Wounds = [ArmWounds.Strip(Side.Left, 0.78f), ArmWounds.Hand(Side.Right)],
            Clothes = [Legwear.Slippers(), Shirts.Frock(0.54f), Coats.Jacket(opening: 0.085f)],
            Dyes = new Dictionary<MaterialId, Dye>
            {
                [MaterialId.Coat] = Dye.Of(0.46f, 0.26f, 0.32f),
                [MaterialId.Shirt] = Dye.Of(0.62f, 0.62f, 0.54f) with { Second = new(0.28f, 0.40f, 0.50f), Stripes = 0.045f, IsChecked = true },
                [MaterialId.Stripe] = Dye.Of(0.78f, 0.40f, 0.46f) with { Gloss = 0.3f },
                [MaterialId.Leather] = Dye.Of(0.62f, 0.30f, 0.38f),
            },
            Bias = new(Stoop: -6, HeadTilt: 8, ArmsOut: 10, Lurch: 11),
        },
        new("Runner")
        {
            Height = 0.96f,
            Build = new(Bulk: 0.86f, Belly: -0.004f, ShoulderHalfWidth: 0.164f, HipHalfWidth: 0.106f) { Bust = 0.018f },
            Face = new()
            {
                Marks = FaceMarks.Bitten,
                Gaze = Gaze.Up,
                Expression = Expression.Scream,
                IsSmooth = true,
                Fullness = 1.00f,
                Jaw = 0.80f,
                Brow = 0.60f,
                Cheekbones = 1.10f,
                NoseWidth = 1.05f,
                NoseLength = 0.85f,
                Ears = 0.85f,
            },
            Skin = Complexion.Brown,
            Hair = HairCut.Bunches,
            HairColor = new(0.17f, 0.11f, 0.09f),
            Wounds = [Wounds.Shoulder(Side.Right), Wounds.Shin(Side.Left), ArmWounds.Strip(Side.Left, 0.70f)],
            Clothes = [Legwear.Trousers(0.060f, 0.046f, 0.10f, ripped: Side.Left), Shirts.Shirt(0.26f, 0.28f, 0.955f, collar: false), Headwear.Sweatband()],
            Dyes = new Dictionary<MaterialId, Dye>
            {
                [MaterialId.Shirt] = Dye.Of(0.80f, 0.42f, 0.16f) with { Second = new(0.80f, 0.78f, 0.72f), Stripes = 0.16f },
                [MaterialId.Stripe] = Dye.Of(0.80f, 0.78f, 0.72f),
                [MaterialId.Trousers] = Dye.Of(0.30f, 0.32f, 0.34f),
                [MaterialId.Leather] = Dye.Of(0.66f, 0.66f, 0.64f) with { Gloss = 0.2f },
            },
            Bias = new(Stoop: 12, HeadTilt: -8, Lurch: 4),
        },
        new("Barman")
        {
            Height = 1.01f,
            Build = new(Bulk: 1.06f, Belly: 0.070f, ShoulderHalfWidth: 0.192f, HipHalfWidth: 0.106f),
            Face = new()
            {
                Marks = FaceMarks.Scalded,
                Gaze = Gaze.Aside,
                Expression = Expression.Slack,
                Fullness = 1.16f,
                Jaw = 1.02f,
                Brow = 1.05f,
                NoseLength = 0.92f,
                NoseWidth = 1.20f,
                SkullWidth = 1.03f,
                Ears = 1.15f,
            },
            Skin = Complexion.Brown,
            Hair = HairCut.Cropped,
            Beard = Beard.Moustache,
            HairColor = new(0.13f, 0.12f, 0.12f),
            Wounds = [ArmWounds.Bite(Side.Left, 0.40f), Wounds.Shoulder(Side.Right), Wounds.Shin(Side.Right)],
            IsSleeveless = true,
            Clothes = [Legwear.Trousers(0.080f, 0.066f, 0.10f, worn: Side.Left), Shirts.Undershirt(), Legwear.Braces(0.014f)],
            Dyes = new Dictionary<MaterialId, Dye>
            {
                [MaterialId.Shirt] = Dye.Of(0.52f, 0.56f, 0.62f) with { Second = new(0.24f, 0.30f, 0.42f), Stripes = 0.040f },
                [MaterialId.Trousers] = Dye.Of(0.24f, 0.22f, 0.22f),
                [MaterialId.Strap] = Dye.Of(0.42f, 0.12f, 0.10f),
            },
            Bias = new(Stoop: -8, HeadTilt: 6, ArmsOut: 9, Lurch: 8),
        },
        new("Waitress")
        {
            Height = 0.94f,
            Waist = AboveSlippers,
            Build = new(Bulk: 0.90f, Belly: 0.002f, ShoulderHalfWidth: 0.164f, HipHalfWidth: 0.110f) { Bust = 0.022f },
            Face = new()
            {
                Marks = FaceMarks.Clawed,
                Gaze = Gaze.Clouded,
                Expression = Expression.Slack,
                IsSmooth = true,
                Fullness = 1.06f,
                Jaw = 0.82f,
                Brow = 0.60f,
                Cheekbones = 1.15f,
                NoseLength = 0.90f,
                NoseWidth = 0.85f,
                Lips = 1,
                Ears = 0.85f,
            },
            Skin = Complexion.Ashen,
            Hair = HairCut.Knot,
            HairColor = new(0.15f, 0.13f, 0.13f),
            TakesHats = false,
            Wounds = [Wounds.BrokenRibs(Side.Left), ArmWounds.Scratches(Side.Left, 0.36f)],
            IsSleeveless = true,
            Clothes = [Legwear.Slippers(0.09f), Shirts.Frock(0.62f), Legwear.Belt(0.020f, Legwear.Waist)],
            Dyes = new Dictionary<MaterialId, Dye> { [MaterialId.Shirt] = Dye.Of(0.28f, 0.44f, 0.52f), [MaterialId.Leather] = Dye.Of(0.18f, 0.16f, 0.16f) },
            Bias = new(Stoop: 8, HeadTilt: -18, Lurch: 3, Limp: 0.06f, WeakLeg: Side.Right),
        },
        new("Widow")
        {
            Height = 0.90f,
            Waist = AboveSlippers,
            Build = new(Bulk: 0.94f, Belly: 0.020f, ShoulderHalfWidth: 0.165f, HipHalfWidth: 0.112f) { Bust = 0.014f },
            Face = new()
            {
                Marks = FaceMarks.Bitten,
                Expression = Expression.Sorrow,
                Fullness = 0.88f,
                Jaw = 0.84f,
                Brow = 0.80f,
                NoseLength = 1.25f,
                Cheekbones = 1.20f,
                Lips = 0.3f,
            },
            Skin = Complexion.Sallow,
            Hair = HairCut.Cropped,
            HasHeadgear = true,
            HairColor = new(0.44f, 0.43f, 0.42f),
            TakesHats = false,
            Wounds = [Wounds.Throat, ArmWounds.Hand(Side.Left)],
            Clothes = [Legwear.Slippers(), Shirts.Frock(0.50f), Coats.Jacket(0.78f, 0.050f), NurseClothes.Headscarf()],
            Dyes = new Dictionary<MaterialId, Dye>
            {
                [MaterialId.Coat] = Dye.Of(0.20f, 0.20f, 0.23f),
                [MaterialId.Shirt] = Dye.Of(0.34f, 0.30f, 0.36f),
                [MaterialId.Cap] = Dye.Of(0.56f, 0.50f, 0.40f) with { Second = new(0.40f, 0.18f, 0.16f), Stripes = 0.050f, IsChecked = true },
                [MaterialId.Leather] = Dye.Of(0.30f, 0.22f, 0.18f),
            },
            Bias = new(Stoop: 24, HeadTilt: 6, Lurch: 5),
        },
        new("Cabbie")
        {
            Height = 0.99f,
            Build = new(Bulk: 1.00f, Belly: 0.030f, ShoulderHalfWidth: 0.188f, HipHalfWidth: 0.098f),
            Face = new()
            {
                Marks = FaceMarks.Beaten,
                Gaze = Gaze.Up,
                Expression = Expression.Scream,
                Fullness = 0.92f,
                Jaw = 1.04f,
                Brow = 1.15f,
                NoseLength = 1.20f,
                NoseBend = -0.004f,
                Ears = 1.25f,
            },
            Skin = Complexion.Livid,
            Hair = HairCut.Cropped,
            HasHeadgear = true,
            HairColor = new(0.40f, 0.38f, 0.36f),
            TakesHats = false,
            Wounds = [Wounds.Gutted(Side.Right), Wounds.Thigh(Side.Right)],
            Clothes = [Legwear.Trousers(0.076f, 0.064f, 0.10f), Shirts.Shirt(0.9f, 0.9f, 0.955f), Coats.Jacket(), Headwear.FlatCap()],
            Dyes = new Dictionary<MaterialId, Dye>
            {
                [MaterialId.Coat] = Dye.Of(0.42f, 0.30f, 0.18f),
                [MaterialId.Shirt] = Dye.Of(0.60f, 0.60f, 0.56f),
                [MaterialId.Trousers] = Dye.Of(0.28f, 0.30f, 0.28f),
                [MaterialId.Cap] = Dye.Of(0.34f, 0.33f, 0.28f),
            },
            Bias = new(Stoop: 2, HeadTilt: 14, ArmsOut: 4, Lurch: 7),
        },
    ];
}
