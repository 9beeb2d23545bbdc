using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Weapons;

/// <summary>
/// One gun: its shape, and where hands, magazine, shots and cases belong. All in the space it is sculpted in:
/// muzzle towards -Z, right is +X, the origin above the grip. A new gun is a new class in <see cref="Guns"/>' list.
/// </summary>
public abstract class GunDesign(string name)
{
    public string Name => name;

    public abstract Bounds Bounds { get; }

    public abstract Vector3 Muzzle { get; }

    /// <summary>Where empty cases fly out, to the right.</summary>
    public abstract Vector3 Ejection { get; }

    /// <summary>Where it is held when nothing happens, seen from the eye: right, up, ahead.</summary>
    public virtual Vector3 Held => new(0.150f, -0.150f, 0.40f);

    /// <summary>Degrees by which it points up, left and leans left there.</summary>
    public virtual Vector3 HeldRotation => new(2.6f, 4.3f, 1.7f);

    /// <summary>What the supporting hand holds.</summary>
    public virtual SupportGrip Support => SupportGrip.Handguard;

    /// <summary>How far the supporting hand lies from its place in that grip.</summary>
    public virtual Vector3 LeftHold => Vector3.Zero;

    /// <summary>How far the firing hand lies from its place at a rifle's grip.</summary>
    public virtual Vector3 RightHold => Vector3.Zero;

    /// <summary>Where the left wrist goes to take the magazine, as seen from its place at the gun: right, up, forward.</summary>
    public virtual Vector3 MagazineReach => new(-0.010f, -0.130f, -0.130f);

    /// <summary>Degrees by which the left hand leans back to take it: far for one that hangs below.</summary>
    public virtual float MagazineLean => -60;

    /// <summary>The way on which a magazine leaves the gun.</summary>
    public virtual Vector3 MagazineDirection => new(-0.050f, -0.170f, -0.020f);

    /// <summary>How hard it kicks; a rifle is 1.</summary>
    public virtual float Kick => 1;

    /// <summary>How long one shot takes, in seconds.</summary>
    public virtual float ShotTime => 0.32f;

    public virtual float ReloadTime => 2.3f;

    /// <summary>How far the slide flies back at a shot; 0 when nothing moves outside.</summary>
    public virtual float SlideTravel => 0;

    /// <summary>The supporting hand works the gun after every shot, and loads it shell by shell.</summary>
    public virtual bool IsPumped => false;

    /// <summary>Shell after shell is pushed into a tube.</summary>
    public virtual bool LoadsShells => IsPumped;

    /// <summary>What moves on the gun is a cylinder, which swings out to be loaded.</summary>
    public virtual bool HasCylinder => false;

    public abstract Sculpture MakeBody();

    /// <summary>A piece of its own when it moves with the left hand: a magazine, or the handguard of a pump gun.</summary>
    public virtual Sculpture? MakeMagazine() => null;

    /// <summary>What moves on the gun by itself.</summary>
    public virtual Sculpture? MakeSlide() => null;

    /// <summary>What the left hand brings when it loads shell by shell, lying in that hand.</summary>
    public virtual Sculpture? MakeShell() => null;

    public virtual Bounds ShellBounds => GrenadeShapes.Bounds;

    /// <summary>The metal of a gun is put together from boxes with worn edges.</summary>
    /// <param name="turn">Yaw, pitch and roll in radians.</param>
    protected static void Box(
        Sculpture gun,
        Vector3 centre,
        Vector3 halfSize,
        float rounding,
        MaterialId materialId,
        Vector3 turn = default,
        float blend = 0.0025f
    )
    {
        Quaternion? rotation = turn == default ? null : Quaternion.CreateFromYawPitchRoll(turn.X, turn.Y, turn.Z);
        gun.Add(new RoundBox(centre, halfSize, rounding, rotation), materialId, blend);
    }

    protected static void Pin(Sculpture gun, float halfWidth, float y, float z, float radius) =>
        gun.Add(new RoundCylinder(new(-halfWidth, y, z), new(halfWidth, y, z), radius, 0.0012f), MaterialId.Chrome, 0.0006f);

    /// <summary>Brass below, red above.</summary>
    protected static void AddShell(Sculpture gun, Vector3 from, Vector3 to)
    {
        Vector3 cap = Vector3.Lerp(from, to, 0.24f);
        gun.Add(new RoundCylinder(cap, to, 0.0094f, 0.0022f), MaterialId.CarPaint, 0.0008f);
        gun.Add(new RoundCylinder(from, cap, 0.0100f, 0.0010f), MaterialId.Brass, 0.0006f);
    }

    /// <summary>Grooves across both sides, for fingers.</summary>
    protected static void Groove(Sculpture gun, float halfWidth, float y, float halfHeight, float from, float to, int count)
    {
        for (int i = 0; i < count; i++)
        {
            float z = from + ((to - from) * i / (count - 1));
            foreach (float side in (ReadOnlySpan<float>)[1, -1])
            {
                gun.Carve(new RoundBox(new(halfWidth * side, y, z), new(0.0014f, halfHeight, 0.0017f), 0.0005f), MaterialId.Steel, 0.0010f);
            }
        }
    }
}
