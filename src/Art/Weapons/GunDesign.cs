using System.Numerics;
using SableFen.Art.HardSurface;
using SableFen.Art.Sound.Guns;

namespace SableFen.Art.Weapons;

/// <summary>
/// All that is seen and heard of one gun. A new one is a class in Designs/, in a file of its name: model, hands, clips, card,
/// HUD picture and sounds follow from it. Lengths are millimetres: x right, y up from the bore, z ahead of the trigger.
/// </summary>
/// <param name="name">Its name in the weapon table's columns for animations and models, and in resource paths.</param>
public abstract class GunDesign(string name)
{
    /// <summary>The index of the same skin for every gun: challenges pay it in pieces.</summary>
    public const int CopperSkin = 9;

    public const float Millimetre = 0.001f;

    public string Name => name;

    /// <summary>Its names in the weapon table's column for pictures: several rows may share one model.</summary>
    public virtual string[] PictureNames => [name];

    /// <summary>Degrees by which its pictures show it from above: a bow has no shape from the side.</summary>
    public virtual float CardRoll => 0;

    /// <summary>The index of its golden skin.</summary>
    public virtual int GoldenSkin => 1;

    public abstract Vector3 Muzzle { get; }

    /// <summary>Of a gun whose two barrels take turns.</summary>
    public virtual Vector3? SecondMuzzle => null;

    /// <summary>The mouths of a gun with a bundle of barrels.</summary>
    public virtual Vector3[] Barrels => [];

    public virtual Discharge Discharge => Discharge.Plain;

    /// <summary>It is designed like any other; its meshes and clips are mirrored.</summary>
    public virtual bool IsLeftHanded => false;

    /// <summary>Where empty cases fly out, to the right. A gun that throws none names its muzzle.</summary>
    public abstract Vector3 Ejection { get; }

    /// <summary>Where it is held when nothing happens, in metres from the eye: right, up, ahead.</summary>
    public virtual Vector3 Held => new(0.155f, -0.141f, 0.40f);

    /// <summary>Degrees by which it points up, left and leans left there.</summary>
    public virtual Vector3 HeldRotation => new(3, 6.5f, 2);

    public abstract HandPose FiringHand { get; }

    public abstract HandPose SupportHand { get; }

    public virtual GunAction Action => GunAction.Magazine;

    /// <summary>What the left hand closes around to take the magazine, or where it brings a shell.</summary>
    public abstract Vector3 MagazineGrasp { get; }

    /// <summary>Degrees by which the left hand leans back to take it: far for one that hangs below.</summary>
    public virtual float MagazineLean => -60;

    /// <summary>The way on which a magazine leaves the gun, in metres.</summary>
    public virtual Vector3 MagazineDirection => new(-0.050f, -0.170f, -0.020f);

    /// <summary>How hard it kicks; a rifle is 1.</summary>
    public virtual float Kick => 1;

    /// <summary>How long one shot takes, in seconds.</summary>
    public virtual float ShotTime => 0.32f;

    public virtual float ReloadTime => 2.3f;

    /// <summary>How far the slide flies back at a shot; 0 when nothing moves outside.</summary>
    public virtual float SlideTravel => 0;

    /// <summary>What a cover, a drum or a rotor turns about.</summary>
    public virtual Vector3 SlidePivot => Vector3.Zero;

    /// <summary>How far an opened cylinder hangs out, in metres: right and up.</summary>
    public virtual Vector2 CylinderSwing => new(-0.037f, -0.014f);

    public abstract GunSound[] Sounds { get; }

    /// <summary>From the left hand's place at the gun to the magazine, in metres.</summary>
    internal Vector3 MagazineReach => (MagazineGrasp - SupportHand.Centre) * Millimetre;

    public abstract Part[] Body();

    /// <summary>What moves with the left hand: a magazine, or the forend of a pump gun.</summary>
    public virtual Part[] Magazine() => [];

    /// <summary>What moves on the gun by itself: slide, bolt or cylinder.</summary>
    public virtual Part[] Slide() => [];

    /// <summary>Skinning weight: how much of the slide's movement a point of it makes.</summary>
    public virtual float SlideWeight(Vector3 point) => 1;

    /// <summary>What the left hand brings when it loads shell by shell, lying in that hand.</summary>
    public virtual Part[] Shell() => [];
}
