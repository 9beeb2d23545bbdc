using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Weapons;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Fighters;

/// <summary>Everything that is seen of a fighter, built into a scene object of the caller's. He stands at its origin and faces +z.</summary>
public sealed class FighterModel
{
    /// <summary>The holders of the guns by family, as the game's tables spell them.</summary>
    public const string Rifles = "Riffle",
        Shotguns = "ShotGun";

    private FighterModel(SceneObject figure)
    {
        Armature = figure.Add<Armature>(added => added.Skeleton = HumanSkeleton.Shared);
        Animator = figure.Add<Animator>(added => added.Plan = FighterController.Plan);
        Skin = figure.Add<FighterSkin>();
        Skin.Build(Armature);
        Guns = AddGuns(Armature);
        GunDirection = new SceneObject("gunDirection", Guns) { LocalPosition = new Vector3(0, 0.06f, 0.5f) };
        GrenadePos = new SceneObject("grenadePos", Armature.ObjectOn(Bip.Hand(Side.Left))) { LocalPosition = new Vector3(-0.10f, 0, 0) };
        Reflexes = figure.Add<FighterReflexes>(added => added.Guns = Guns);
        Shield = FighterShield.Build(figure);
    }

    public Armature Armature { get; }

    public Animator Animator { get; }

    public FighterSkin Skin { get; }

    public FighterReflexes Reflexes { get; }

    /// <summary>In the right hand. Below it are "Riffle" and "ShotGun", and below each a place for every gun by its animations' name.</summary>
    public SceneObject Guns { get; }

    /// <summary>Ahead of the hand, until the gun's own muzzle is known.</summary>
    public SceneObject GunDirection { get; }

    /// <summary>In the left hand.</summary>
    public SceneObject GrenadePos { get; }

    /// <summary>The bubble that protects him; hidden at first.</summary>
    public SceneObject Shield { get; }

    public static FighterModel Build(SceneObject figure) => new(figure);

    /// <summary>Makes the meshes and clips ahead of their first drawing. Safe on any thread.</summary>
    public static void Prepare()
    {
        FighterClips.Prepare();
        Parallel.ForEach(GearSet.All, set => set.Mesh.Prepare());
    }

    /// <summary>The holder of the guns, in a figure's right hand.</summary>
    public static SceneObject AddGuns(Armature armature)
    {
        SceneObject figure = armature.Object;
        var guns = new SceneObject("allGunContainer", figure) { Layer = figure.Layer };
        guns.Add<BoneFollower>(follower =>
        {
            follower.Bone = armature[Bip.Hand(Side.Right)];
            (follower.Offset, follower.Rotation) = (GunGrasp.GripInHand, GunGrasp.GunInHand);
        });
        foreach (string family in (string[])[Rifles, Shotguns])
        {
            var holder = new SceneObject(family, guns) { Layer = figure.Layer };
            foreach (GunDesign gun in Weapons.Guns.All)
            {
                _ = new SceneObject(gun.Name, holder) { Layer = figure.Layer, LocalPosition = -GunGrasp.GripOf(gun) };
            }
        }

        return guns;
    }
}
