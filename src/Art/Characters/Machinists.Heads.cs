/*
 * Lists a second person for each of seven machinists' bodies, so that one set of body and clothes
 * serves two people. An entry names the body it belongs to and describes only what differs: face,
 * hair, beard, things worn on the head and their dyes. Look.With lays such an entry over a look:
 * it swaps the head's features, keeps the wounds that are not on the head, and leaves Body as it
 * was, so veins and bruises, which are reckoned from Body, stay the same for both. The entries
 * have to keep the order of Looks, so a body added or moved there needs the same here.
 */
using SableFen.Art.Sculpting;

namespace SableFen.Art.Characters;

public static partial class Machinists
{
    /// <summary>In the order of <see cref="Looks"/>: one for each of these bodies.</summary>
    public static IReadOnlyList<OtherHead> Heads { get; } =
    [
        new("Boilerman", Body: "Stoker")
        {
            // The numbers shape this one face, and what is left out, such as Cheekbones and Ears
            // here, keeps the default of Face. Ear muffs are worn on the head, so HasHeadgear is
            // set and TakesHats cleared, as for the goggles and the knit cap further down; the
            // curls of the Washer refuse hats without any headgear. In Look.With the dyes of the
            // head come after those of the body and the last one wins, so this Stripe replaces the
            // body's if it has one and is added if not. Dye.Of dulls it first: 0.74 red becomes
            // about 0.69.
            Face = new()
            {
                Marks = FaceMarks.Clawed,
                Gaze = Gaze.Up,
                Expression = Expression.Scream,
                Fullness = 0.98f,
                Jaw = 1.06f,
                Brow = 1.15f,
                NoseLength = 0.95f,
                NoseWidth = 1.25f,
            },
            Hair = HairCut.Cropped,
            HairColor = new(0.30f, 0.20f, 0.13f),
            HasHeadgear = true,
            TakesHats = false,
            Worn = [Headwear.EarMuffs()],
            Dyes = new Dictionary<MaterialId, Dye> { [MaterialId.Stripe] = Dye.Of(0.74f, 0.52f, 0.12f) with { Gloss = 0.3f } },
        },
        new("Riveter", Body: "Welder")
        {
            Face = new()
            {
                Marks = FaceMarks.Bitten,
                Expression = Expression.Blank,
                Fullness = 1.04f,
                Jaw = 1.10f,
                Brow = 1.20f,
                NoseLength = 1.10f,
                NoseWidth = 1.15f,
            },
            Hair = HairCut.Cropped,
            Beard = Beard.Full,
            HairColor = new(0.44f, 0.25f, 0.14f),
        },
        new("Signaller", Body: "Greaser")
        {
            Face = new()
            {
                Marks = FaceMarks.Gashed,
                Gaze = Gaze.Up,
                Expression = Expression.Scream,
                IsSmooth = true,
                Fullness = 1.02f,
                Jaw = 0.86f,
                Brow = 0.65f,
                Cheekbones = 1.05f,
                NoseLength = 0.90f,
                Lips = 0.90f,
            },
            Hair = HairCut.Bob,
            HairColor = new(0.16f, 0.13f, 0.12f),
        },
        new("Trimmer", Body: "Fireman")
        {
            Face = new()
            {
                Marks = FaceMarks.Veined,
                Gaze = Gaze.Aside,
                Expression = Expression.Snarl,
                Fullness = 0.96f,
                Jaw = 1.10f,
                Brow = 1.15f,
                NoseLength = 1.05f,
                NoseWidth = 1.30f,
            },
            Hair = HairCut.Cropped,
            Beard = Beard.Moustache,
            HairColor = new(0.10f, 0.09f, 0.09f),
            HasHeadgear = true,
            TakesHats = false,
            Worn = [Headwear.GogglesOnBrow()],
        },
        new("Pointsman", Body: "Shunter")
        {
            Face = new()
            {
                Marks = FaceMarks.Scalded,
                Gaze = Gaze.Clouded,
                Expression = Expression.Sorrow,
                Fullness = 0.98f,
                Jaw = 0.96f,
                Brow = 1.00f,
                NoseLength = 1.25f,
                NoseWidth = 1.15f,
                Ears = 1.20f,
            },
            Hair = HairCut.Cropped,
            Beard = Beard.Whiskers,
            HairColor = new(0.40f, 0.27f, 0.17f),
            HasHeadgear = true,
            TakesHats = false,
            Worn = [Headwear.KnitCap()],
            Dyes = new Dictionary<MaterialId, Dye> { [MaterialId.Cap] = Dye.Of(0.30f, 0.38f, 0.30f) },
        },
        new("Washer", Body: "Cleaner")
        {
            Face = new()
            {
                Marks = FaceMarks.Clawed,
                Gaze = Gaze.Up,
                Expression = Expression.Blank,
                IsSmooth = true,
                Fullness = 0.98f,
                Jaw = 0.80f,
                Brow = 0.60f,
                Cheekbones = 1.15f,
                NoseWidth = 1.05f,
                Lips = 1.00f,
            },
            Hair = HairCut.Curls,
            HairColor = new(0.17f, 0.12f, 0.10f),
            TakesHats = false,
        },
        new("Turner", Body: "Fitter")
        {
            Face = new()
            {
                Marks = FaceMarks.Beaten,
                Gaze = Gaze.Aside,
                Expression = Expression.Slack,
                Fullness = 1.18f,
                Jaw = 1.10f,
                Brow = 1.10f,
                NoseLength = 0.90f,
                NoseWidth = 1.20f,
                Ears = 1.10f,
            },
            Hair = HairCut.Bald,
            HairColor = new(0.30f, 0.24f, 0.18f),
            Worn = [Headwear.DarkGlasses()],
        },
    ];
}
