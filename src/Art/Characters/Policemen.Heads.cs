/*
 * Gives the police bodies alternative heads, one OtherHead for each Look in Looks. An entry is
 * tied to its body by the Body string, which repeats the name of a Look, so a look that is renamed
 * must be renamed here too. It holds only what belongs to the head, such as face, hair, beard,
 * headgear and head wounds, while build, clothes and posture stay with the look. The list is
 * filled once, when the class is initialised. Write dyes out here instead of borrowing Navy or
 * Bright: C# sets no order between static initialisers in separate declarations of a partial
 * class, so those could still be unset.
 */
using SableFen.Art.Sculpting;

namespace SableFen.Art.Characters;

public static partial class Policemen
{
    /// <summary>In the order of <see cref="Looks"/>: one for each of these bodies.</summary>
    public static IReadOnlyList<OtherHead> Heads { get; } =
    [
        new("Marksman", Body: "Riot")
        {
            // Each head differs from its body's own face in both Marks and Expression: Riot is
            // Veined and Blank with a Fullness of 1.12, this one Bitten and in Sorrow with 1.04.
            // IsSmooth agrees with the body instead, as in Recruit on Cadet and Coxswain on
            // Harbour. Sides have to match within an entry: Jailer lost the left eye and wears the
            // patch on the left, and Patrolman's bandage and bandaged wound both sit on the right.
            // The beret and the bandage come with HasHeadgear and without TakesHats; Recruit turns
            // hats down with a bare head, and the eye patch sets neither.
            Face = new()
            {
                Marks = FaceMarks.Bitten,
                Gaze = Gaze.Up,
                Expression = Expression.Sorrow,
                Fullness = 1.04f,
                Jaw = 1.12f,
                Brow = 1.10f,
                NoseLength = 1.10f,
            },
            Hair = HairCut.Cropped,
            HairColor = new(0.30f, 0.22f, 0.15f),
            HasHeadgear = true,
            TakesHats = false,
            Worn = [Headwear.Beret(Side.Right)],
            Dyes = new Dictionary<MaterialId, Dye> { [MaterialId.Cap] = Dye.Of(0.36f, 0.14f, 0.13f) },
        },
        new("Constable", Body: "Sergeant")
        {
            Face = new()
            {
                Marks = FaceMarks.Clawed,
                Gaze = Gaze.Aside,
                Expression = Expression.Slack,
                Fullness = 1.14f,
                Jaw = 1.12f,
                Brow = 1.15f,
                NoseLength = 1.10f,
                NoseWidth = 1.15f,
                Ears = 1.15f,
            },
            Hair = HairCut.Cropped,
            Beard = Beard.Walrus,
            HairColor = new(0.50f, 0.48f, 0.44f),
        },
        new("Patrolman", Body: "Traffic")
        {
            Face = new()
            {
                Marks = FaceMarks.Scalded,
                Expression = Expression.Blank,
                Fullness = 1.08f,
                Jaw = 1.08f,
                Brow = 1.15f,
                NoseWidth = 1.25f,
                NoseLength = 0.95f,
            },
            Hair = HairCut.Cropped,
            HairColor = new(0.11f, 0.10f, 0.10f),
            HasHeadgear = true,
            TakesHats = false,
            Worn = [Headwear.Bandage(Side.Right)],
            Dyes = new Dictionary<MaterialId, Dye> { [MaterialId.Stripe] = Dye.Of(0.72f, 0.69f, 0.61f) },
            Wounds = [Wounds.Bandaged(Side.Right)],
        },
        new("Wardress", Body: "Warder")
        {
            Face = new()
            {
                Marks = FaceMarks.Gashed,
                Gaze = Gaze.Up,
                Expression = Expression.Scream,
                Fullness = 1.08f,
                Jaw = 0.90f,
                Brow = 0.75f,
                NoseLength = 1.05f,
                NoseWidth = 1.00f,
                Lips = 0.70f,
            },
            Hair = HairCut.Bob,
            HairColor = new(0.15f, 0.12f, 0.12f),
        },
        new("Recruit", Body: "Cadet")
        {
            Face = new()
            {
                Marks = FaceMarks.Beaten,
                Gaze = Gaze.Aside,
                Expression = Expression.Blank,
                IsSmooth = true,
                Fullness = 1.02f,
                Jaw = 1.06f,
                Brow = 1.00f,
                NoseLength = 0.90f,
                NoseWidth = 1.15f,
                NoseBend = 0.0050f,
            },
            Hair = HairCut.Quiff,
            HairColor = new(0.42f, 0.24f, 0.13f),
            TakesHats = false,
        },
        new("Jailer", Body: "Turnkey")
        {
            Face = new()
            {
                Marks = FaceMarks.Veined,
                Expression = Expression.Scream,
                Fullness = 1.14f,
                Jaw = 1.04f,
                Brow = 1.20f,
                NoseLength = 1.15f,
                NoseWidth = 1.30f,
                Ears = 1.25f,
                LostEye = Side.Left,
            },
            Hair = HairCut.Bald,
            Beard = Beard.Whiskers,
            HairColor = new(0.36f, 0.33f, 0.29f),
            Worn = [Headwear.EyePatch(Side.Left)],
        },
        new("Coxswain", Body: "Harbour")
        {
            Face = new()
            {
                Marks = FaceMarks.Bitten,
                Gaze = Gaze.Clouded,
                Expression = Expression.Snarl,
                IsSmooth = true,
                Fullness = 0.96f,
                Jaw = 0.90f,
                Brow = 0.70f,
                Cheekbones = 1.20f,
                NoseWidth = 0.85f,
                Lips = 0.90f,
            },
            Hair = HairCut.Bunches,
            HairColor = new(0.20f, 0.13f, 0.10f),
            Dyes = new Dictionary<MaterialId, Dye> { [MaterialId.Stripe] = Dye.Of(0.60f, 0.58f, 0.52f) },
        },
    ];
}
