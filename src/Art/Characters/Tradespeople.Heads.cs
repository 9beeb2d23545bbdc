/*
 * Holds the spare heads that can stand in for the heads of the people in Looks, as one list built
 * when the class is initialised. Each entry is tied to its body only by the Body string, which
 * repeats a name from Looks, so the compiler does not notice when one of the two is renamed. The
 * list goes through the ten bodies twice in the same order, so entry i belongs to look i % 10:
 * entry 12, the Piper, goes with look 2, the Busker. Neither list reads the other while it is
 * built, so their order of initialisation does not matter.
 */
using SableFen.Art.Sculpting;

namespace SableFen.Art.Characters;

public static partial class Tradespeople
{
    /// <summary>In the order of <see cref="Looks"/>: two for each of these bodies.</summary>
    public static IReadOnlyList<OtherHead> Heads { get; } =
    [
        new("Milliner", Body: "Librarian")
        {
            // Only the features that matter to a head are written; those left out, such as Ears
            // here, keep the default of their type. The two heads for a body and the body's own
            // look have three different expressions: Sorrow for the Librarian, Blank here, Snarl
            // for the Governess. Entries with a hat, beret or bandage set HasHeadgear and clear
            // TakesHats, while glasses alone leave HasHeadgear unset. Dyes follow what is worn:
            // Cap and Stripe for a brimmed hat, Cap for a beret, Stripe for a bandage or for the
            // ties of bunches.
            Face = new()
            {
                Marks = FaceMarks.Scalded,
                Gaze = Gaze.Aside,
                Expression = Expression.Blank,
                Fullness = 0.92f,
                Jaw = 0.82f,
                Brow = 0.60f,
                Cheekbones = 1.20f,
                NoseLength = 1.05f,
                NoseWidth = 0.90f,
                Lips = 0.90f,
            },
            Hair = HairCut.Bob,
            HairColor = new(0.25f, 0.20f, 0.17f),
            HasHeadgear = true,
            TakesHats = false,
            Worn = [Headwear.BrimmedHat(0.022f)],
            Dyes = new Dictionary<MaterialId, Dye> { [MaterialId.Cap] = Dye.Of(0.40f, 0.20f, 0.26f), [MaterialId.Stripe] = Dye.Of(0.66f, 0.60f, 0.48f) },
        },
        new("Cornerman", Body: "Boxer")
        {
            Face = new()
            {
                Marks = FaceMarks.Clawed,
                Gaze = Gaze.Up,
                Expression = Expression.Sorrow,
                Fullness = 1.06f,
                Jaw = 1.10f,
                Brow = 1.20f,
                NoseLength = 0.95f,
                NoseWidth = 1.30f,
                NoseBend = -0.0060f,
                Ears = 1.15f,
            },
            Hair = HairCut.Cropped,
            HairColor = new(0.42f, 0.25f, 0.14f),
            HasHeadgear = true,
            TakesHats = false,
            Worn = [Headwear.Bandage(Side.Left)],
            Dyes = new Dictionary<MaterialId, Dye> { [MaterialId.Stripe] = Dye.Of(0.72f, 0.69f, 0.61f) },
            Wounds = [Wounds.Bandaged(Side.Left)],
        },
        new("Poet", Body: "Busker")
        {
            Face = new()
            {
                Marks = FaceMarks.Gashed,
                Gaze = Gaze.Clouded,
                Expression = Expression.Snarl,
                IsSmooth = true,
                Fullness = 0.86f,
                Jaw = 0.90f,
                Cheekbones = 1.15f,
                NoseLength = 1.20f,
                NoseWidth = 0.95f,
            },
            Hair = HairCut.Cropped,
            Beard = Beard.Goatee,
            HairColor = new(0.13f, 0.11f, 0.10f),
            HasHeadgear = true,
            TakesHats = false,
            Worn = [Headwear.Beret(Side.Left)],
            Dyes = new Dictionary<MaterialId, Dye> { [MaterialId.Cap] = Dye.Of(0.20f, 0.20f, 0.24f) },
        },
        new("Fishmonger", Body: "Baker")
        {
            Face = new()
            {
                Marks = FaceMarks.Bitten,
                Gaze = Gaze.Aside,
                Expression = Expression.Snarl,
                Fullness = 1.12f,
                Jaw = 1.12f,
                Brow = 1.15f,
                NoseLength = 1.05f,
                NoseWidth = 1.10f,
                Ears = 1.25f,
            },
            Hair = HairCut.Cropped,
            Beard = Beard.Whiskers,
            HairColor = new(0.42f, 0.33f, 0.21f),
        },
        new("Gardener", Body: "Netmaker")
        {
            Face = new()
            {
                Marks = FaceMarks.Bitten,
                Gaze = Gaze.Up,
                Expression = Expression.Slack,
                IsSmooth = true,
                Fullness = 0.98f,
                Jaw = 0.80f,
                Brow = 0.55f,
                NoseLength = 0.95f,
                NoseWidth = 0.85f,
                Lips = 0.90f,
                Ears = 0.85f,
            },
            Hair = HairCut.Parted,
            HairColor = new(0.22f, 0.16f, 0.13f),
            HasHeadgear = true,
            TakesHats = false,
            Worn = [Headwear.BrimmedHat(0.050f)],
            Dyes = new Dictionary<MaterialId, Dye> { [MaterialId.Cap] = Dye.Of(0.68f, 0.57f, 0.34f), [MaterialId.Stripe] = Dye.Of(0.26f, 0.36f, 0.30f) },
        },
        new("Undertaker", Body: "Conductor")
        {
            Face = new()
            {
                Marks = FaceMarks.Clawed,
                Expression = Expression.Blank,
                Fullness = 0.86f,
                Jaw = 1.04f,
                Brow = 1.10f,
                Cheekbones = 1.25f,
                NoseLength = 1.25f,
                NoseWidth = 0.95f,
                SkullHeight = 1.05f,
            },
            Hair = HairCut.Receding,
            Beard = Beard.Whiskers,
            HairColor = new(0.14f, 0.13f, 0.14f),
        },
        new("Cook", Body: "Midwife")
        {
            Face = new()
            {
                Marks = FaceMarks.Scalded,
                Gaze = Gaze.Aside,
                Expression = Expression.Scream,
                Fullness = 1.10f,
                Jaw = 0.90f,
                Brow = 0.75f,
                NoseLength = 0.90f,
                NoseWidth = 1.25f,
                Lips = 0.70f,
            },
            Hair = HairCut.Bunches,
            HairColor = new(0.16f, 0.13f, 0.12f),
            Worn = [Headwear.Spectacles()],
            Dyes = new Dictionary<MaterialId, Dye> { [MaterialId.Stripe] = Dye.Of(0.50f, 0.20f, 0.17f) },
        },
        new("Watchmaker", Body: "Organist")
        {
            Face = new()
            {
                Marks = FaceMarks.Beaten,
                Gaze = Gaze.Aside,
                Expression = Expression.Slack,
                Fullness = 0.90f,
                Jaw = 0.94f,
                Brow = 1.15f,
                Cheekbones = 1.10f,
                NoseLength = 1.15f,
                NoseWidth = 1.15f,
                Ears = 1.20f,
            },
            Hair = HairCut.Bald,
            Beard = Beard.Long,
            HairColor = new(0.60f, 0.59f, 0.56f),
        },
        new("Cashier", Body: "Typist")
        {
            Face = new()
            {
                Marks = FaceMarks.Beaten,
                Gaze = Gaze.Up,
                Expression = Expression.Snarl,
                IsSmooth = true,
                Fullness = 1.04f,
                Jaw = 0.82f,
                Brow = 0.60f,
                Cheekbones = 1.15f,
                NoseLength = 0.85f,
                NoseWidth = 0.90f,
                Lips = 1.00f,
            },
            Hair = HairCut.Quiff,
            HairColor = new(0.54f, 0.46f, 0.30f),
            TakesHats = false,
            Worn = [Headwear.DarkGlasses()],
        },
        new("Ferryman", Body: "Boatman")
        {
            Face = new()
            {
                Marks = FaceMarks.Clawed,
                Gaze = Gaze.Clouded,
                Expression = Expression.Scream,
                Fullness = 0.96f,
                Jaw = 1.02f,
                Brow = 1.05f,
                NoseLength = 1.25f,
                NoseWidth = 1.15f,
                Ears = 1.15f,
            },
            Hair = HairCut.Curls,
            Beard = Beard.Long,
            HairColor = new(0.24f, 0.19f, 0.16f),
            TakesHats = false,
        },
        new("Governess", Body: "Librarian")
        {
            Face = new()
            {
                Marks = FaceMarks.Beaten,
                Gaze = Gaze.Up,
                Expression = Expression.Snarl,
                Fullness = 0.90f,
                Jaw = 0.90f,
                Brow = 0.80f,
                Cheekbones = 1.25f,
                NoseLength = 1.15f,
                NoseWidth = 0.85f,
                Lips = 0.40f,
            },
            Hair = HairCut.Plait,
            HairColor = new(0.34f, 0.32f, 0.30f),
            TakesHats = false,
        },
        new("Roofer", Body: "Boxer")
        {
            Face = new()
            {
                Marks = FaceMarks.Gashed,
                Gaze = Gaze.Aside,
                Expression = Expression.Scream,
                IsSmooth = true,
                Fullness = 0.94f,
                Jaw = 1.10f,
                Brow = 1.10f,
                Cheekbones = 1.20f,
                NoseLength = 1.10f,
                NoseWidth = 1.10f,
                Ears = 1.10f,
            },
            Hair = HairCut.Crest,
            HairColor = new(0.22f, 0.27f, 0.20f),
            TakesHats = false,
        },
        new("Piper", Body: "Busker")
        {
            Face = new()
            {
                Marks = FaceMarks.Beaten,
                Gaze = Gaze.Up,
                Expression = Expression.Slack,
                Fullness = 0.88f,
                Jaw = 0.98f,
                Brow = 1.10f,
                NoseLength = 0.95f,
                NoseWidth = 1.30f,
                Ears = 1.10f,
            },
            Hair = HairCut.Fringe,
            Beard = Beard.Goatee,
            HairColor = new(0.46f, 0.45f, 0.43f),
        },
        new("Miller", Body: "Baker")
        {
            Face = new()
            {
                Marks = FaceMarks.Veined,
                Gaze = Gaze.Aside,
                Expression = Expression.Sorrow,
                Fullness = 1.20f,
                Jaw = 1.10f,
                Brow = 0.95f,
                NoseLength = 1.10f,
                NoseWidth = 1.35f,
                Ears = 1.10f,
            },
            Hair = HairCut.Bald,
            Beard = Beard.Walrus,
            HairColor = new(0.54f, 0.52f, 0.47f),
            Worn = [Headwear.HalfMoons()],
        },
        new("Florist", Body: "Netmaker")
        {
            Face = new()
            {
                Marks = FaceMarks.Clawed,
                Gaze = Gaze.Aside,
                Expression = Expression.Sorrow,
                IsSmooth = true,
                Fullness = 0.94f,
                Jaw = 0.82f,
                Brow = 0.60f,
                Cheekbones = 1.20f,
                NoseLength = 0.85f,
                NoseWidth = 1.00f,
                Lips = 1.00f,
            },
            Hair = HairCut.Bunches,
            HairColor = new(0.40f, 0.25f, 0.15f),
            Dyes = new Dictionary<MaterialId, Dye> { [MaterialId.Stripe] = Dye.Of(0.36f, 0.46f, 0.36f) },
        },
        new("Porter", Body: "Conductor")
        {
            Face = new()
            {
                Marks = FaceMarks.Bitten,
                Gaze = Gaze.Up,
                Expression = Expression.Scream,
                Fullness = 1.04f,
                Jaw = 1.02f,
                Brow = 1.00f,
                NoseLength = 1.00f,
                NoseWidth = 1.30f,
            },
            Hair = HairCut.Curls,
            Beard = Beard.Moustache,
            HairColor = new(0.52f, 0.51f, 0.49f),
            TakesHats = false,
            Worn = [Headwear.HornRims()],
        },
        new("Laundress", Body: "Midwife")
        {
            Face = new()
            {
                Marks = FaceMarks.Gashed,
                Gaze = Gaze.Clouded,
                Expression = Expression.Blank,
                Fullness = 1.02f,
                Jaw = 0.84f,
                Brow = 0.70f,
                NoseLength = 1.00f,
                NoseWidth = 1.10f,
                Lips = 0.90f,
            },
            Hair = HairCut.Knot,
            HairColor = new(0.44f, 0.43f, 0.42f),
            TakesHats = false,
        },
        new("Beadle", Body: "Organist")
        {
            Face = new()
            {
                Marks = FaceMarks.Beaten,
                Expression = Expression.Sorrow,
                Fullness = 0.84f,
                Jaw = 1.00f,
                Brow = 1.15f,
                Cheekbones = 1.30f,
                NoseLength = 1.30f,
                NoseWidth = 1.05f,
            },
            Hair = HairCut.Cropped,
            Beard = Beard.Whiskers,
            HairColor = new(0.30f, 0.28f, 0.26f),
            HasHeadgear = true,
            TakesHats = false,
            Worn = [Headwear.BrimmedHat()],
            Dyes = new Dictionary<MaterialId, Dye> { [MaterialId.Cap] = Dye.Of(0.24f, 0.23f, 0.23f), [MaterialId.Stripe] = Dye.Of(0.44f, 0.18f, 0.15f) },
        },
        new("Courier", Body: "Typist")
        {
            Face = new()
            {
                Marks = FaceMarks.Veined,
                Gaze = Gaze.Aside,
                Expression = Expression.Blank,
                IsSmooth = true,
                Fullness = 1.00f,
                Jaw = 0.84f,
                Brow = 0.60f,
                Cheekbones = 1.10f,
                NoseLength = 0.90f,
                NoseWidth = 1.00f,
                Lips = 1.00f,
            },
            Hair = HairCut.Bob,
            HairColor = new(0.40f, 0.24f, 0.14f),
            HasHeadgear = true,
            TakesHats = false,
            Worn = [Headwear.Beret(Side.Right)],
            Dyes = new Dictionary<MaterialId, Dye> { [MaterialId.Cap] = Dye.Of(0.48f, 0.16f, 0.14f) },
        },
        new("Lockkeeper", Body: "Boatman")
        {
            Face = new()
            {
                Marks = FaceMarks.Gashed,
                Gaze = Gaze.Up,
                Expression = Expression.Snarl,
                Fullness = 1.10f,
                Jaw = 1.10f,
                Brow = 1.20f,
                NoseLength = 1.20f,
                NoseWidth = 1.20f,
                Ears = 1.25f,
            },
            Hair = HairCut.Fringe,
            Beard = Beard.Moustache,
            HairColor = new(0.36f, 0.25f, 0.17f),
        },
    ];
}
