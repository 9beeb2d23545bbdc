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

    /// <summary>How far the supporting hand lies from its place under a rifle's handguard.</summary>
    public virtual Vector3 LeftHold => Vector3.Zero;

    /// <summary>How far the firing hand lies from its place at a rifle's grip.</summary>
    public virtual Vector3 RightHold => Vector3.Zero;

    /// <summary>Where the left wrist goes to take the magazine, as seen from its place at the handguard: right, up, forward.</summary>
    public virtual Vector3 MagazineReach => new(-0.010f, -0.130f, -0.130f);

    /// <summary>How hard it kicks; a rifle is 1.</summary>
    public virtual float Kick => 1;

    /// <summary>How long one shot takes, in seconds.</summary>
    public virtual float ShotTime => 0.32f;

    public virtual float ReloadTime => 2.3f;

    public abstract Sculpture MakeBody();

    /// <summary>A piece of its own when it leaves the gun; none otherwise.</summary>
    public virtual Sculpture? MakeMagazine() => null;
}
