/*
 * Supplies replacement heads for the townsfolk, so that one dressed and wounded body can appear as
 * several people. An entry names its body by a string that must match a name in Looks; the
 * compiler doesn't check it, so renaming a look means renaming it here too. The list runs through
 * the ten looks twice in their order: head i belongs to look i % 10, so Whaler at 13 goes with
 * Fisherman at 3. Entries carry face, hair, beard, headwear and its dyes, but no skin, wounds,
 * clothes or posture. Nothing here reads Looks while initializing, so the order of the two
 * initializers doesn't matter.
 */
using SableFen.Art.Sculpting;

namespace SableFen.Art.Characters;

public static partial class Civilians
{
    /// <summary>In the order of <see cref="Looks"/>: two for each of these bodies.</summary>
    public static IReadOnlyList<OtherHead> Heads { get; } =
    [
        new("Usher", Body: "Clerk")
        {
            // A fresh face, not a change to the Clerk's: Brow is left out, so it keeps the default
            // of the face type and not the Clerk's 0.8. The marks differ among all who share a
            // body, here Clawed against Veined on the Clerk and Bitten on the Tailor; keep that
            // when editing, or two of them look more alike. Some settings must agree across an
            // entry: the Shrimper's LostEye and his eye patch are both on the right, and the heads
            // that come with a cap or scarf set HasHeadgear, refuse further hats and dye
            // MaterialId.Cap.
            Face = new()
            {
                Marks = FaceMarks.Clawed,
                Gaze = Gaze.Aside,
                Expression = Expression.Scream,
                IsSmooth = true,
                Fullness = 0.92f,
                Jaw = 1.00f,
                Cheekbones = 1.15f,
                NoseLength = 0.90f,
                NoseBend = 0.0030f,
                Ears = 1.30f,
            },
            Hair = HairCut.Quiff,
            HairColor = new(0.13f, 0.11f, 0.10f),
            TakesHats = false,
        },
        new("Drayman", Body: "Docker")
        {
            Face = new()
            {
                Marks = FaceMarks.Gashed,
                Expression = Expression.Blank,
                Fullness = 1.14f,
                Jaw = 1.14f,
                Brow = 1.10f,
                NoseLength = 1.15f,
                NoseWidth = 1.20f,
                SkullWidth = 1.03f,
                Ears = 1.20f,
            },
            Hair = HairCut.Bald,
            Beard = Beard.Walrus,
            HairColor = new(0.52f, 0.40f, 0.24f),
        },
        new("Drummer", Body: "Student")
        {
            Face = new()
            {
                Marks = FaceMarks.Veined,
                Gaze = Gaze.Aside,
                Expression = Expression.Snarl,
                IsSmooth = true,
                Fullness = 0.94f,
                Jaw = 0.88f,
                Brow = 0.70f,
                Cheekbones = 1.20f,
                NoseWidth = 0.85f,
                Lips = 0.90f,
                Ears = 0.95f,
            },
            Hair = HairCut.Crest,
            HairColor = new(0.30f, 0.15f, 0.21f),
            TakesHats = false,
        },
        new("Shrimper", Body: "Fisherman")
        {
            Face = new()
            {
                Marks = FaceMarks.Scalded,
                Gaze = Gaze.Up,
                Expression = Expression.Scream,
                Fullness = 0.90f,
                Jaw = 0.98f,
                Cheekbones = 1.25f,
                NoseLength = 1.10f,
                NoseBend = -0.0040f,
                Ears = 1.30f,
                LostEye = Side.Right,
            },
            Hair = HairCut.Bald,
            Beard = Beard.Goatee,
            HairColor = new(0.50f, 0.49f, 0.46f),
            Worn = [Headwear.EyePatch(Side.Right)],
        },
        new("Matron", Body: "Landlady")
        {
            Face = new()
            {
                Marks = FaceMarks.Bitten,
                Gaze = Gaze.Up,
                Expression = Expression.Blank,
                Fullness = 1.18f,
                Jaw = 0.78f,
                Brow = 0.55f,
                NoseLength = 0.90f,
                NoseWidth = 0.95f,
                Lips = 1.00f,
            },
            Hair = HairCut.Plait,
            HairColor = new(0.34f, 0.28f, 0.20f),
            TakesHats = false,
        },
        new("Skater", Body: "Runner")
        {
            Face = new()
            {
                Marks = FaceMarks.Gashed,
                Gaze = Gaze.Aside,
                Expression = Expression.Blank,
                IsSmooth = true,
                Fullness = 0.96f,
                Jaw = 0.84f,
                Brow = 0.60f,
                Cheekbones = 1.20f,
                NoseWidth = 1.15f,
                Lips = 1.00f,
            },
            Hair = HairCut.Curls,
            HairColor = new(0.15f, 0.11f, 0.09f),
            TakesHats = false,
        },
        new("Bouncer", Body: "Barman")
        {
            Face = new()
            {
                Marks = FaceMarks.Beaten,
                Expression = Expression.Snarl,
                Fullness = 1.08f,
                Jaw = 1.18f,
                Chin = 0.0050f,
                Brow = 1.25f,
                NoseWidth = 1.40f,
                Ears = 1.00f,
            },
            Hair = HairCut.Cropped,
            Beard = Beard.Goatee,
            HairColor = new(0.11f, 0.10f, 0.10f),
            Worn = [Headwear.DarkGlasses()],
        },
        new("Usherette", Body: "Waitress")
        {
            Face = new()
            {
                Marks = FaceMarks.Scalded,
                Gaze = Gaze.Up,
                Expression = Expression.Sorrow,
                IsSmooth = true,
                Fullness = 0.98f,
                Jaw = 0.78f,
                Brow = 0.55f,
                NoseLength = 0.85f,
                NoseWidth = 0.80f,
                Lips = 1.00f,
                Ears = 0.85f,
            },
            Hair = HairCut.Bob,
            HairColor = new(0.12f, 0.10f, 0.11f),
        },
        new("Seamstress", Body: "Widow")
        {
            Face = new()
            {
                Marks = FaceMarks.Clawed,
                Gaze = Gaze.Aside,
                Expression = Expression.Scream,
                Fullness = 0.92f,
                Jaw = 0.80f,
                Brow = 0.70f,
                NoseLength = 1.10f,
                NoseWidth = 1.05f,
                Lips = 0.30f,
            },
            Hair = HairCut.Curls,
            HairColor = new(0.54f, 0.53f, 0.51f),
            TakesHats = false,
            Worn = [Headwear.CatEyeRims()],
        },
        new("Bookmaker", Body: "Cabbie")
        {
            Face = new()
            {
                Marks = FaceMarks.Gashed,
                Expression = Expression.Sorrow,
                Fullness = 1.02f,
                Jaw = 0.96f,
                Brow = 0.95f,
                NoseLength = 1.30f,
                NoseWidth = 1.20f,
                Ears = 1.15f,
            },
            Hair = HairCut.Tufts,
            Beard = Beard.Moustache,
            HairColor = new(0.40f, 0.33f, 0.24f),
            TakesHats = false,
        },
        new("Tailor", Body: "Clerk")
        {
            Face = new()
            {
                Marks = FaceMarks.Bitten,
                Gaze = Gaze.Up,
                Expression = Expression.Sorrow,
                IsSmooth = true,
                Fullness = 0.98f,
                Jaw = 0.90f,
                Brow = 0.90f,
                NoseLength = 1.05f,
                NoseWidth = 1.15f,
                Ears = 0.95f,
            },
            Hair = HairCut.Curls,
            HairColor = new(0.37f, 0.22f, 0.14f),
            TakesHats = false,
        },
        new("Carter", Body: "Docker")
        {
            Face = new()
            {
                Marks = FaceMarks.Scalded,
                Gaze = Gaze.Up,
                Expression = Expression.Slack,
                Fullness = 1.04f,
                Jaw = 1.16f,
                Brow = 1.25f,
                NoseLength = 1.20f,
                NoseWidth = 1.10f,
                NoseBend = -0.0050f,
            },
            Hair = HairCut.Cropped,
            Beard = Beard.Whiskers,
            HairColor = new(0.50f, 0.48f, 0.44f),
            HasHeadgear = true,
            TakesHats = false,
            Worn = [Headwear.FlatCap()],
            Dyes = new Dictionary<MaterialId, Dye> { [MaterialId.Cap] = Dye.Of(0.40f, 0.33f, 0.22f) },
        },
        new("Nanny", Body: "Student")
        {
            Face = new()
            {
                Marks = FaceMarks.Clawed,
                Gaze = Gaze.Aside,
                Expression = Expression.Blank,
                IsSmooth = true,
                Fullness = 1.06f,
                Jaw = 0.80f,
                Brow = 0.55f,
                NoseLength = 0.90f,
                NoseWidth = 0.90f,
                Lips = 0.90f,
                Ears = 0.85f,
            },
            Hair = HairCut.Plait,
            HairColor = new(0.27f, 0.19f, 0.14f),
            TakesHats = false,
        },
        new("Whaler", Body: "Fisherman")
        {
            Face = new()
            {
                Marks = FaceMarks.Beaten,
                Gaze = Gaze.Aside,
                Expression = Expression.Snarl,
                Fullness = 1.04f,
                Jaw = 1.12f,
                Brow = 1.25f,
                NoseLength = 1.00f,
                NoseWidth = 1.40f,
                Ears = 1.10f,
            },
            Hair = HairCut.Cropped,
            Beard = Beard.Long,
            HairColor = new(0.52f, 0.51f, 0.48f),
            HasHeadgear = true,
            TakesHats = false,
            Worn = [Headwear.KnitCap()],
            Dyes = new Dictionary<MaterialId, Dye> { [MaterialId.Cap] = Dye.Of(0.22f, 0.28f, 0.38f) },
        },
        new("Charwoman", Body: "Landlady")
        {
            Face = new()
            {
                Marks = FaceMarks.Scalded,
                Gaze = Gaze.Aside,
                Expression = Expression.Scream,
                Fullness = 1.02f,
                Jaw = 0.86f,
                Brow = 0.80f,
                Cheekbones = 1.15f,
                NoseLength = 1.20f,
                NoseWidth = 1.15f,
            },
            Hair = HairCut.Cropped,
            HairColor = new(0.40f, 0.37f, 0.34f),
            HasHeadgear = true,
            TakesHats = false,
            Worn = [NurseClothes.Headscarf()],
            Dyes = new Dictionary<MaterialId, Dye>
            {
                [MaterialId.Cap] = Dye.Of(0.30f, 0.44f, 0.50f) with { Second = new(0.66f, 0.64f, 0.58f), Stripes = 0.030f },
            },
        },
        new("Swimmer", Body: "Runner")
        {
            Face = new()
            {
                Marks = FaceMarks.Clawed,
                Gaze = Gaze.Clouded,
                Expression = Expression.Sorrow,
                IsSmooth = true,
                Fullness = 0.94f,
                Jaw = 0.82f,
                Brow = 0.60f,
                Cheekbones = 1.25f,
                NoseWidth = 0.95f,
                NoseLength = 1.00f,
                Lips = 1.00f,
            },
            Hair = HairCut.Cropped,
            HairColor = new(0.14f, 0.11f, 0.10f),
        },
        new("Cellarman", Body: "Barman")
        {
            Face = new()
            {
                Marks = FaceMarks.Veined,
                Gaze = Gaze.Up,
                Expression = Expression.Sorrow,
                Fullness = 1.12f,
                Jaw = 1.06f,
                Brow = 1.10f,
                NoseLength = 1.10f,
                NoseWidth = 1.30f,
            },
            Hair = HairCut.Curls,
            Beard = Beard.Full,
            HairColor = new(0.14f, 0.12f, 0.12f),
            TakesHats = false,
        },
        new("Barmaid", Body: "Waitress")
        {
            Face = new()
            {
                Marks = FaceMarks.Gashed,
                Gaze = Gaze.Aside,
                Expression = Expression.Snarl,
                IsSmooth = true,
                Fullness = 1.02f,
                Jaw = 0.86f,
                Brow = 0.65f,
                Cheekbones = 1.05f,
                NoseLength = 0.95f,
                NoseWidth = 1.00f,
                Lips = 1.00f,
            },
            Hair = HairCut.Curls,
            HairColor = new(0.50f, 0.42f, 0.27f),
            TakesHats = false,
        },
        new("Aunt", Body: "Widow")
        {
            Face = new()
            {
                Marks = FaceMarks.Beaten,
                Gaze = Gaze.Up,
                Expression = Expression.Slack,
                Fullness = 0.84f,
                Jaw = 0.88f,
                Brow = 0.85f,
                Cheekbones = 1.30f,
                NoseLength = 1.35f,
                NoseWidth = 0.90f,
                Lips = 0.20f,
            },
            Hair = HairCut.Long,
            HairColor = new(0.56f, 0.55f, 0.52f),
        },
        new("Milkman", Body: "Cabbie")
        {
            Face = new()
            {
                Marks = FaceMarks.Bitten,
                Gaze = Gaze.Aside,
                Expression = Expression.Blank,
                Fullness = 0.98f,
                Jaw = 1.08f,
                Brow = 0.95f,
                NoseLength = 0.90f,
                NoseWidth = 1.10f,
                Ears = 1.35f,
            },
            Hair = HairCut.Cropped,
            HairColor = new(0.50f, 0.43f, 0.29f),
            Worn = [Headwear.HornRims()],
        },
    ];
}
