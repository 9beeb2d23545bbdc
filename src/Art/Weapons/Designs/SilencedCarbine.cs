using System.Numerics;
using SableFen.Art.HardSurface;
using SableFen.Art.Sound.Guns;
using static SableFen.Art.HardSurface.Finish;
using static SableFen.Art.HardSurface.Parts;
using static SableFen.Art.Weapons.Fittings;

namespace SableFen.Art.Weapons;

/// <summary>A sand-coloured chassis that is half suppressor, with a short prism sight.</summary>
public sealed class SilencedCarbine() : GunDesign("MCMilanCS5")
{
    private static readonly Finish Sand = new(new(0.455f, 0.385f, 0.270f), 0.15f, 0.36f, 0.9f);
    private static readonly Finish Wrapping = new(new(0.200f, 0.205f, 0.170f), 0, 0.08f, 0, Grain.Mesh, 90);

    public override string[] PictureNames => ["Mc Milan CS5"];

    public override Vector3 Muzzle => new(0, 0, 620);

    public override Vector3 Ejection => new(20, 6, 70);

    public override Vector3 Held => new(0.150f, -0.148f, 0.40f);

    public override HandPose FiringHand => HandOnGrip(-48);

    public override HandPose SupportHand => HandPose.OnForend(z: 236, y: -12, width: 46, height: 52);

    public override Vector3 MagazineGrasp => new(0, -108, 92);

    public override float Kick => 1.6f;

    public override float ShotTime => 0.44f;

    public override float ReloadTime => 2.7f;

    public override float SlideTravel => 70;

    public override Discharge Discharge => Discharge.Suppressed;

    public override GunSound[] Sounds =>
        [
            GunSound.Shoot(-20.5, SpecialGuns.SilencedRifle),
            GunSound.Reload(ReloadTime, (0.20, 0.8, Handling.MagazineOut), (0.62, 0.9, Handling.MagazineIn), (0.74, 0.8, Handling.Bolt)),
        ];

    public override Part[] Body() =>
        [
            Slab(Sand, 40, "-84,-2 156,-2 156,-44 142,-68 46,-62 40,-48 -60,-48 -84,-30", 2.5f).Cut(Box(Sand, 6, (58, 130), (-48, -22), 1.5f, 5).Pair(21)),
            Bar(Phosphate, (-80, 156), "-18,-4 18,-4 18,12 10,21 -10,21 -18,12", 1).Cut(Box(Soot, 12, (14, 116), (3, 11), 0, 3).Pair(19)),
            Bar(Sand, (154, 372), "-12,-38 12,-38 23,-24 23,10 12,22 -12,22 -23,10 -23,-24", 1.5f)
                .Cut(Box(Soot, 10, (172, 206), (-8, 2), 0, 4).Repeat(4, z: 48).Pair(23)),
            Rail((-70, 130), 21),
            Rail((300, 368), 22),
            Lathe(Phosphate, "360,12 384,12 388,22 606,22 620,17", bevel: 1.4f).Cut(Rod(Soot, 5.5f, (600, 630), bevel: 0)),
            Rod(Wrapping, 24.5f, (420, 580), bevel: 2.5f),
            Rod(Rubber, 25.6f, (436, 446), bevel: 1).Repeat(3, z: 58),
            Grip(Stippled, Sand, -48),
            Pin(Steel, 3, 42, -50, -30).Repeat(2, z: 78),
            Slab(Blued, 3, "-34,-20r3 -8,-24r2 -8,-29r2 -36,-30r3").Move(-21.5f),
            Pin(RedPaint, 1.8f, 41, -20, -13, 0),
            Rod(Phosphate, 14, (-290, -80), -8),
            Box(Sand, 36, (-270, -140), (-16, 22), 8, 8),
            Slab(Sand, 22, "-170,-14 -300,-14 -300,-116 -274,-116r8|-226,-30r5 -284,-30r5 -284,-88r5", 3),
            Box(Rubber, 38, (-322, -298), (-122, 14), 7, 8),
            Scope((-44, 128), 58, 19),
        ];

    public override Part[] Magazine() =>
        [
            Slab(Polymer, 28, "52,-40 134,-40 138,-146 56,-152", 2),
            Box(Polymer, 30.5f, (60, 132), (-84, -80), 1).Repeat(4, y: -16),
            Slab(Sand, 32, "53,-148 141,-142 141,-151 53,-158", 2),
            Cartridge(6, 72).Move(0, -36, 56),
        ];

    public override Part[] Slide() =>
        [Box(Steel, 30, (40, 112), (4, 10), 0.5f), Pin(Steel, 4, 24, 104, 7).Move(-24), Pin(Polymer, 7, 14, 104, 7, 2.5f).Move(-38)];
}
