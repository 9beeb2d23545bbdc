/*
 * Describes a crossbow by fitting it to the same members that a gun fills: the string is the
 * Slide(), the loaded arrow is the Magazine(), and the arrow in the hand is the Shell(). Three
 * constants tie the string, its posts and its travel together. SlideWeight then lets the middle of
 * the string move while its ends stay where they are.
 */
using System.Numerics;
using SableFen.Art.HardSurface;
using SableFen.Art.Sound.Guns;
using static SableFen.Art.HardSurface.Finish;
using static SableFen.Art.HardSurface.Parts;
using static SableFen.Art.Weapons.Fittings;

namespace SableFen.Art.Weapons;

/// <summary>A walnut tiller, steel limbs cut from a cart spring, and a stirrup to span them by.</summary>
public sealed class MarshBow() : GunDesign("Crossbow001")
{
    /// <summary>
    /// Where the string ends, sideways and forward, and where its middle is held when spanned.
    /// Slide() and the brass posts in Body() use these, but the limb outlines are plain numbers
    /// that end at x 234 to 240, z 296 to 300, so a new Tip or TipAhead needs those outlines
    /// redrawn.
    /// </summary>
    private const float Tip = 236,
        TipAhead = 300,
        Nut = 84;

    private static readonly Finish Cord = new(new(0.620f, 0.560f, 0.420f), 0, 0.1f, 0, Grain.Mesh, 40);

    public override string[] PictureNames => ["Crossbow 001"];

    public override float CardRoll => 38;

    public override Vector3 Muzzle => new(0, 0, 470);

    public override Vector3 Ejection => Muzzle;

    public override Vector3 Held => new(0.120f, -0.140f, 0.36f);

    public override Vector3 HeldRotation => new(4, 5, 4);

    /// <summary>
    /// The same -46 places the Grip in Body(); change both together, or the hand leaves the grip.
    /// </summary>
    public override HandPose FiringHand => HandOnGrip(-46);

    public override HandPose SupportHand => HandPose.OnForend(z: 220, y: -32, width: 38, height: 44);

    public override Vector3 MagazineGrasp => new(-20, 16, 190);

    public override float Kick => 0.8f;

    public override float ShotTime => 0.5f;

    public override float ReloadTime => 0.9f;

    /// <summary>
    /// From the nut to the line between the tips: 300 - 84 = 216. SlideWeight gives the share for a
    /// point on the string: 1 out to x = 14, (236 - 125) / 222 = 0.5 at x = 125, and 0 at x = 236.
    /// Its clamp is needed in the middle, where the bare quotient is 236 / 222, a little over 1.
    /// </summary>
    public override float SlideTravel => TipAhead - Nut;

    public override GunAction Action => GunAction.Bow;

    public override Discharge Discharge => Discharge.String;

    public override GunSound[] Sounds =>
        [GunSound.Shoot(-21, SpecialGuns.Crossbow), GunSound.Reload(ReloadTime, (0.10, 0.6, SpecialGuns.CrossbowString), (0.62, 0.8, Handling.DryClick))];

    public override Part[] Body() =>
        [
            Slab(Walnut, 36, "-90,-8 430,-8 430,-40r8 300,-50r80 150,-56r60 40,-46 -70,-46 -150,-56r90 -320,-120 -320,-18 -160,-12r60", 7),
            Box(Steel, 5, (70, 432), (-10, -4.5f)).Pair(6),
            Box(Brass, 38, (-30, 110), (-36, -16), 0.8f, 8),
            Screw(38, -14, -26).Repeat(3, z: 54),
            Slab(Blued, 24, "10,-10 74,-10 74,6 104,8 104,13 50,18r10 10,4", 1.5f),
            Bar(Blued, (30, 34), "-4,12 4,12 4,28 10,32r5 10,48r8 -10,48r8 -10,32r5 -4,28|-6.5,34r5 6.5,34r5 6.5,45r5 -6.5,45r5", 0.5f),
            Box(Phosphate, 60, (392, 440), (-34, -6), 3),
            Lathe(Steel, "384,5 446,5", -20, 1, 6).Pair(21),
            Plan(Blued, (-22, 4), "424,16 412,110r260 300,240 296,234 402,108r250 410,16", 1.5f).Pair(),
            Plan(Phosphate, (-19, 1), "432,16 420,104r200 376,164 372,160 412,100r200 422,16", 1.2f).Pair(),
            Box(Cord, 22, (402, 432), (-24, 6), 3).Yaw(8, 416).Pair(62),
            Post(Brass, 7, TipAhead, (-24, 8), 1.5f).Pair(Tip),
            Wire(Steel, 4, "-22,-24,438 -44,-28,480 -40,-32,530 0,-32,538 40,-32,530 44,-28,480 22,-24,438", 2),
            Bar(Blued, (424, 428), "-16,-8 -16,34r12 16,34r12 16,-8 13,-8 13,31r10 -13,31r10 -13,-8", 0.4f),
            Rod(Lamp(1, 0.45f, 0.15f), 2, (421, 429), 36, 0.5f),
            Grip(Chequered, Brass, -46),
            Box(Brass, 37, (-326, -316), (-122, -16), 3),
        ];

    /// <summary>
    /// Half the length is added so that the arrow's rear end, not its middle, comes to the nut;
    /// this counts on the shape being centred on its own origin.
    /// </summary>
    public override Part[] Magazine() => [ArrowShape.Make().Move(z: Nut + (ArrowShape.Length / 2))];

    /// <summary>The string, spanned.</summary>
    public override Part[] Slide() => [Wire(Cord, 2.4f, [new(0, 0, Nut), new(Tip, 0, TipAhead)]).Pair(), Pin(Rubber, 3, 26, Nut + 2, 0)];

    /// <summary>
    /// Placed from the hand's centre, so a change to SupportHand carries the arrow along.
    /// </summary>
    public override Part[] Shell() => [ArrowShape.Make().Move(SupportHand.Centre + new Vector3(20, -16, 124))];

    /// <summary>Its ends stay on the limbs.</summary>
    public override float SlideWeight(Vector3 point) => Math.Clamp((Tip - MathF.Abs(point.X)) / (Tip - 14), 0, 1);
}
