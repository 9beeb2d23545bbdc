using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Weapons;

/// <summary>
/// Puts a gun, the gloves or the grenade on scene objects. Each has an armature of its own, so each can have its own
/// clip player; place all of them where the eye is, unrotated, and play clips of the same moment on them.
/// </summary>
public static class GunModel
{
    public const string MuzzleName = "Muzzle",
        SecondMuzzleName = "Muzzle2",
        BarrelName = "Barrel",
        EjectionName = "Ejection";

    /// <summary>Hands and gun fill the picture. At low quality they are less detailed than what else does.</summary>
    private const float HeldLodBias = 0.2f;

    /// <summary>Dresses the root of a gun's template and returns the object at its muzzle.</summary>
    public static SceneObject Build(SceneObject root, GunDesign gun)
    {
        Armature armature = Show(root, Guns.MeshOf(gun));
        Vector3 side = new(gun.IsLeftHanded ? -1 : 1, 1, 1);
        Mark(armature, EjectionName, gun.Ejection * side);
        if (gun.SecondMuzzle is { } second)
        {
            Mark(armature, SecondMuzzleName, second * side);
        }

        foreach (Vector3 barrel in gun.Barrels)
        {
            Mark(armature, BarrelName, barrel * side);
        }

        return Mark(armature, MuzzleName, gun.Muzzle * side);
    }

    /// <summary>Where the grenade's model lies in the space of hands and gun.</summary>
    public static Vector3 GrenadeCentre => Grenade.Centre * GunDesign.Millimetre;

    /// <summary>As <see cref="Build"/>, for the player's hands.</summary>
    public static SceneObject BuildHeld(SceneObject root, GunDesign gun)
    {
        SceneObject muzzle = Build(root, gun);
        root.Get<SkinnedRenderer>()!.LodBias = HeldLodBias;
        return muzzle;
    }

    /// <summary>The player's hands, without gloves as long as they hold nothing.</summary>
    public static void BuildHands(SceneObject root)
    {
        Show(root, null);
        root.Get<SkinnedRenderer>()!.LodBias = HeldLodBias;
    }

    public static void BuildGrenade(SceneObject root) => Show(root, Guns.Grenade);

    /// <summary>It rides on the hand's own bone: with clips of its own it would leave the palm whenever the hand's clips fade.</summary>
    public static void PutGrenadeInHand(SceneObject root, SceneObject hands) => Show(root, Guns.Grenade, hands.Get<Armature>());

    private static Armature Show(SceneObject root, Mesh? mesh, Armature? armature = null)
    {
        armature ??= root.Add<Armature>(own => own.Skeleton = HandsSkeleton.Shared);
        SkinnedRenderer renderer = root.GetOrAdd<SkinnedRenderer>();
        renderer.Armature = armature;
        renderer.Mesh = mesh;
        renderer.Material = Guns.Material;
        renderer.CastsShadow = false;
        renderer.LocalBounds = new Bounds(new Vector3(-1), new Vector3(1));
        return armature;
    }

    private static SceneObject Mark(Armature armature, string name, Vector3 place)
    {
        var mark = new SceneObject(name, armature.Object) { Layer = armature.Object.Layer };
        mark.Add<BoneFollower>(follower =>
        {
            follower.Bone = armature[HandsSkeleton.Gun];
            follower.Offset = place * GunDesign.Millimetre;
        });
        return mark;
    }
}
