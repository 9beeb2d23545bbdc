/*
 * Describes the seven police bodies as plain data, from which figures can be sculpted and dyed. A
 * Look brings together the measures of the body, a face, wounds, clothes, a dye for each material
 * and a bias in posture. The entries under Clothes are garments, that is, functions that wait for
 * a Tailor: calling Shirts.Shirt here only stores its numbers, and the cloth takes shape when a
 * tailor is handed in. Three dyes are shared between looks and must be declared above the list,
 * since static fields are initialised from top to bottom. The name of a look is also the key by
 * which its other head refers to it.
 */
using SableFen.Art.Sculpting;

namespace SableFen.Art.Characters;

/// <summary>Heavy people in uniform. They take more hits, and look like it.</summary>
public static partial class Policemen
{
    /// <summary>
    /// Has to stand above Looks, whose initialiser reads it; further down it would still be unset
    /// when the list is built. A Dye made this way takes two colours, where Dye.Of takes one. The
    /// second is the first darkened to about three fifths in each channel, 0.46 to 0.28 and 0.67 to
    /// 0.40, so the hue stays the same. Only the Sergeant's shirt uses it, so it can be changed
    /// without touching another look.
    /// </summary>
    private static readonly Dye Blue = new(new(0.46f, 0.56f, 0.67f), new(0.28f, 0.33f, 0.40f));
    /// <summary>
    /// Shared widely, so a change here shows on many figures at once: it dyes the trousers of Riot,
    /// Sergeant, Traffic, Cadet and Harbour, the straps of Sergeant, Traffic and Harbour, and the
    /// Sergeant's cap. Warder and Turnkey bring trousers and straps of their own. Unlike Blue, it
    /// loses its hue in the second colour: blue leads red by 0.10 in the first, 0.27 against 0.17,
    /// but by only 0.02 in the second, 0.15 against 0.13.
    /// </summary>
    private static readonly Dye Navy = new(new(0.17f, 0.20f, 0.27f), new(0.13f, 0.13f, 0.15f));
    /// <summary>
    /// Dyes the stripes of Riot, Traffic and Harbour; the Warder has a red one instead. The type is
    /// spelled out after new because a with expression needs an operand whose type is known, which
    /// a bare new(...) does not have. With makes a copy that differs only in Gloss, so both colours
    /// stay as given. The second is about seven tenths of the first, 0.60 against 0.86, a milder
    /// drop than in Blue.
    /// </summary>
    private static readonly Dye Bright = new Dye(new(0.86f, 0.87f, 0.80f), new(0.60f, 0.60f, 0.54f)) with { Gloss = 0.25f };

    /// <summary>
    /// Keep this list and Heads in step: a look added, removed or moved here needs the same done
    /// there, at the same place. Some numbers inside a look also belong together. Warder and
    /// Turnkey thicken their shirts to 0.018 and pass 0.019 to Insignia, while the Sergeant keeps
    /// the default for both. Their hem of 0.90 lies below the 0.94 at which Shirt switches, so the
    /// shirt hangs loose and ends in tatters round 0.93; the others, at 0.95, are cut straight and
    /// tucked in. The Sergeant's cap is listed among his clothes, and HasHeadgear and TakesHats
    /// have to agree with it.
    /// </summary>
    public static IReadOnlyList<Look> Looks { get; } =
    [
        new("Riot")
        {
            // Heights in this list run from 0.94 for the Warder to 1.06 for Traffic, so they read
            // as factors round 1. The build is in metres except for Bulk: a half width of 0.215
            // makes shoulders 0.43 m broad, the broadest here, as 1.24 is the greatest bulk.
            // Further down, the shirt gets 0.60 for the left sleeve and 0.90 for the right. Shirt
            // compares each with 0.85, so the left is finished with 0.055, as a torn one, and the
            // right with 0.004. Without a collar it also loses placket and pocket, which a vest
            // would cover.
            Height = 1.02f,
            Build = new(Bulk: 1.24f, Belly: 0.062f, ShoulderHalfWidth: 0.215f, HipHalfWidth: 0.110f),
            Face = new()
            {
                Marks = FaceMarks.Veined,
                Gaze = Gaze.Aside,
                Expression = Expression.Blank,
                Fullness = 1.12f,
            },
            Skin = Complexion.Pale,
            Hair = HairCut.Cropped,
            IsLettered = true,
            Wounds = [Wounds.Cheek(Side.Left), ArmWounds.Hand(Side.Left), ArmWounds.Scratches(Side.Right, 0.80f)],
            Clothes =
            [
                Legwear.Trousers(0.082f, 0.056f, 0.19f, worn: Side.Right),
                Shirts.Shirt(0.60f, 0.90f, 0.95f, collar: false),
                PoliceGear.Vest("POLICE"),
                PoliceGear.DutyBelt(),
            ],
            Dyes = new Dictionary<MaterialId, Dye>
            {
                [MaterialId.Shirt] = new(new(0.32f, 0.39f, 0.47f), new(0.22f, 0.25f, 0.30f)),
                [MaterialId.Trousers] = Navy,
                [MaterialId.Stripe] = Bright,
                [MaterialId.Vest] = new(new(0.25f, 0.28f, 0.33f), new(0.23f, 0.23f, 0.23f)),
            },
            Bias = new(Stoop: -16, HeadTilt: 6, ArmsOut: 15, Lurch: 13),
        },
        new("Sergeant")
        {
            Height = 0.97f,
            Build = new(Bulk: 1.22f, Belly: 0.095f, ShoulderHalfWidth: 0.205f, HipHalfWidth: 0.116f),
            Face = new()
            {
                Marks = FaceMarks.Beaten,
                Expression = Expression.Sorrow,
                Fullness = 1.20f,
                Jaw = 1.08f,
                Brow = 1.25f,
                NoseWidth = 1.30f,
                Mouth = 0.95f,
                LeftLid = 0.0032f,
                RightLid = 0.0012f,
            },
            Skin = Complexion.Sallow,
            Hair = HairCut.Fringe,
            HasHeadgear = true,
            Beard = Beard.Moustache,
            HairColor = new(0.42f, 0.38f, 0.32f),
            TakesHats = false,
            Wounds = [Wounds.Belly, Wounds.Throat],
            Clothes =
            [
                Legwear.Trousers(0.086f, 0.062f, 0.12f),
                Shirts.Shirt(0.40f, 0.42f, 0.95f),
                Shirts.Tie(0.32f),
                PoliceGear.Insignia(),
                PoliceGear.DutyBelt(),
                Headwear.PeakedCap(),
            ],
            Dyes = new Dictionary<MaterialId, Dye>
            {
                [MaterialId.Shirt] = Blue,
                [MaterialId.Trousers] = Navy,
                [MaterialId.Cap] = Navy,
                [MaterialId.Strap] = Navy,
                [MaterialId.Tie] = Dye.Of(0.08f, 0.09f, 0.12f),
                [MaterialId.Visor] = Dye.Of(0.05f, 0.05f, 0.06f) with { Gloss = 0.5f },
            },
            Bias = new(Stoop: -20, HeadTilt: -10, ArmsOut: 17, Lurch: 10, Limp: 0.04f),
        },
        new("Traffic")
        {
            Height = 1.06f,
            Build = new(Bulk: 1.20f, Belly: 0.040f, ShoulderHalfWidth: 0.212f, HipHalfWidth: 0.104f),
            Face = new()
            {
                Marks = FaceMarks.Veined,
                Gaze = Gaze.Up,
                Expression = Expression.Scream,
                Fullness = 1.02f,
                Jaw = 1.15f,
                Chin = 0.006f,
                Cheekbones = 1.15f,
                NoseLength = 1.15f,
                NoseBend = -0.005f,
                Mouth = 1.35f,
                LostEye = Side.Right,
            },
            Skin = Complexion.Brown,
            Hair = HairCut.Bald,
            Wounds = [Wounds.Skull(Side.Left), Wounds.Shoulder(Side.Right), Wounds.Thigh(Side.Right)],
            Clothes = [Legwear.Trousers(0.080f, 0.058f, 0.30f), PoliceGear.TrafficJacket(), PoliceGear.DutyBelt()],
            Dyes = new Dictionary<MaterialId, Dye>
            {
                [MaterialId.Coat] = new(new(0.70f, 0.73f, 0.28f), new(0.36f, 0.36f, 0.18f)),
                [MaterialId.Strap] = Navy,
                [MaterialId.Trousers] = Navy,
                [MaterialId.Stripe] = Bright,
            },
            Bias = new(Stoop: -8, HeadTilt: 16, ArmsOut: 14, Lurch: 15),
        },
        new("Warder")
        {
            Height = 0.94f,
            Build = new(Bulk: 1.06f, Belly: 0.018f, ShoulderHalfWidth: 0.180f, HipHalfWidth: 0.120f) { Bust = 0.024f },
            Face = new()
            {
                Marks = FaceMarks.Clawed,
                Gaze = Gaze.Clouded,
                Expression = Expression.Snarl,
                Fullness = 1.04f,
                Jaw = 0.84f,
                Brow = 0.65f,
                Cheekbones = 1.15f,
                NoseWidth = 0.85f,
                Mouth = 1.10f,
                Ears = 0.85f,
                Lips = 0.9f,
            },
            Skin = Complexion.Ashen,
            Hair = HairCut.Knot,
            HairColor = new(0.30f, 0.20f, 0.12f),
            TakesHats = false,
            Wounds = [Wounds.Ribs(Side.Right), ArmWounds.Hand(Side.Right)],
            Clothes =
            [
                Legwear.Trousers(0.084f, 0.060f, 0.24f),
                Shirts.Shirt(0.30f, 0.94f, 0.90f, collar: false, thickness: 0.018f),
                PoliceGear.Insignia(0.019f),
                PoliceGear.DutyBelt(),
            ],
            Dyes = new Dictionary<MaterialId, Dye>
            {
                [MaterialId.Shirt] = Dye.Of(0.20f, 0.24f, 0.22f),
                [MaterialId.Trousers] = Dye.Of(0.26f, 0.25f, 0.20f),
                [MaterialId.Stripe] = Dye.Of(0.50f, 0.16f, 0.12f),
                [MaterialId.Strap] = Dye.Of(0.12f, 0.12f, 0.11f),
            },
            Bias = new(Stoop: -4, HeadTilt: -6, ArmsOut: 16, Lurch: 12, Limp: 0.06f, WeakLeg: Side.Left),
        },
        new("Cadet")
        {
            Height = 1.03f,
            Build = new(Bulk: 1.04f, Belly: 0.004f, ShoulderHalfWidth: 0.198f, HipHalfWidth: 0.098f),
            Face = new()
            {
                Marks = FaceMarks.Gashed,
                Expression = Expression.Scream,
                IsSmooth = true,
                Fullness = 0.96f,
                Jaw = 0.98f,
                Brow = 0.95f,
                NoseLength = 0.95f,
                Ears = 1.30f,
            },
            Skin = Complexion.Pale,
            Hair = HairCut.Receding,
            HairColor = new(0.44f, 0.37f, 0.26f),
            Wounds = [Wounds.Shoulder(Side.Left), Wounds.Gutted(Side.Left)],
            Clothes = [Legwear.Trousers(0.076f, 0.056f, 0.14f), Shirts.Shirt(0.92f, 0.55f, 0.95f), Shirts.Tie(), PoliceGear.DutyBelt()],
            Dyes = new Dictionary<MaterialId, Dye>
            {
                [MaterialId.Shirt] = new(new(0.62f, 0.63f, 0.60f), new(0.42f, 0.40f, 0.36f)),
                [MaterialId.Trousers] = Navy,
                [MaterialId.Tie] = Dye.Of(0.10f, 0.12f, 0.18f),
            },
            Bias = new(Stoop: 6, HeadTilt: -14, ArmsOut: 10, Lurch: 6),
        },
        new("Turnkey")
        {
            Height = 0.98f,
            Build = new(Bulk: 1.10f, Belly: 0.085f, ShoulderHalfWidth: 0.206f, HipHalfWidth: 0.114f),
            Face = new()
            {
                Marks = FaceMarks.Bitten,
                Gaze = Gaze.Aside,
                Expression = Expression.Snarl,
                Fullness = 1.08f,
                Jaw = 1.10f,
                Brow = 1.25f,
                NoseWidth = 1.25f,
                NoseBend = 0.004f,
            },
            Skin = Complexion.Livid,
            Hair = HairCut.Fringe,
            Beard = Beard.Full,
            HairColor = new(0.22f, 0.18f, 0.15f),
            Wounds = [Wounds.BrokenRibs(Side.Left), ArmWounds.Hand(Side.Left)],
            Clothes =
            [
                Legwear.Trousers(0.086f, 0.060f, 0.12f),
                Shirts.Shirt(0.94f, 0.94f, 0.90f, collar: false, thickness: 0.018f),
                PoliceGear.Insignia(0.019f),
                PoliceGear.DutyBelt(),
            ],
            Dyes = new Dictionary<MaterialId, Dye>
            {
                [MaterialId.Shirt] = Dye.Of(0.40f, 0.34f, 0.24f),
                [MaterialId.Trousers] = Dye.Of(0.22f, 0.21f, 0.20f),
                [MaterialId.Strap] = Dye.Of(0.12f, 0.12f, 0.11f),
            },
            Bias = new(Stoop: -14, HeadTilt: 12, ArmsOut: 16, Lurch: 14),
        },
        new("Harbour")
        {
            Height = 0.96f,
            Build = new(Bulk: 1.02f, Belly: 0.010f, ShoulderHalfWidth: 0.178f, HipHalfWidth: 0.114f) { Bust = 0.022f },
            Face = new()
            {
                Marks = FaceMarks.Scalded,
                Gaze = Gaze.Up,
                Expression = Expression.Slack,
                IsSmooth = true,
                Fullness = 1.02f,
                Jaw = 0.84f,
                Brow = 0.65f,
                Cheekbones = 1.10f,
                NoseWidth = 1.05f,
                Lips = 0.95f,
            },
            Skin = Complexion.Pale,
            Hair = HairCut.Parted,
            HairColor = new(0.46f, 0.41f, 0.33f),
            Wounds = [Wounds.Throat, Wounds.Thigh(Side.Left), ArmWounds.Strip(Side.Right, 0.76f)],
            Clothes = [Legwear.Trousers(0.078f, 0.056f, 0.28f), PoliceGear.TrafficJacket(), PoliceGear.DutyBelt()],
            Dyes = new Dictionary<MaterialId, Dye>
            {
                [MaterialId.Coat] = Dye.Of(0.66f, 0.32f, 0.14f),
                [MaterialId.Strap] = Navy,
                [MaterialId.Trousers] = Navy,
                [MaterialId.Stripe] = Bright,
            },
            Bias = new(Stoop: 4, HeadTilt: -10, ArmsOut: 12, Lurch: 9, Limp: 0.05f),
        },
    ];
}
