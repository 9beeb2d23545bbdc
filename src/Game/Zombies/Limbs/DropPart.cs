using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Effects;
using SableFen.Engine;
using SableFen.Game.Core;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Game.Zombies.Limbs;

/// <summary>A limb that came off: it looks like the zombie's own, starts in the pose that the limb had, and tumbles as one piece.</summary>
public sealed partial class DropPart : Component
{
    private const float SecondsToBleed = 1.2f;

    /// <summary>Degrees a second. Torn limbs whirl.</summary>
    private const float Whirl = 420f;

    /// <summary>Of what a whole body bleeds.</summary>
    private const float ShareOfBlood = 0.3f;

    public BodyPart Part { get; private set; }

    private SkinnedRenderer Renderer => Object.Get<SkinnedRenderer>()!;

    /// <summary>Takes the pose, the size and the looks of the zombie that lost it.</summary>
    public void MapToParentBones(SceneObject parent)
    {
        // Without an armature there is no pose to copy: the limb keeps what Build gave it and gets
        // no colliders, spurts or spin here.
        if (parent.Get<Armature>() is not { } body)
        {
            return;
        }

        Object.SetPose(parent.Position, parent.Rotation);
        Object.LocalScale = parent.Scale;
        Armature own = Object.Get<Armature>()!;
        // If no cutting mesh with a body is found, the limb goes on wearing the looks from Build.
        if (parent.GetBelow<MeshDynamicCutting>(hidden: true) is { Body: { } looks } cutting)
        {
            looks.Wear(Renderer, own, cutting.MatCharator);
            Renderer.Feet = [];
            Renderer.ShowOnly((int)Part);
            Renderer.Soaked = [Stump.SoakedAround(Part, isTorn: true)];
            Stump.KeepHem(Renderer, own, looks, Part);
        }

        // The pose is copied and resolved before the stump is closed and the colliders are added,
        // as both work from this armature.
        own.Pose.CopyFrom(body.Pose);
        own.Pose.Resolve();
        Stump.Close(Object, own, Part);
        // One local position serves both spurts below, because limb and zombie now share position,
        // rotation, scale and pose.
        Vector3 stump = LimbColliders.AddTo(Object, own, Part);
        Bleed(new SceneObject("Stump", Object) { LocalPosition = stump });
        Bleed(new SceneObject("Stump", parent) { LocalPosition = stump });
        // Each axis draws its own spin, so all three together can reach about 727 degrees a second
        // (420 times the root of 3).
        Object.Get<Body>()!.AngularVelocity = new Vector3(
            Rng.Range(-Whirl, Whirl),
            Rng.Range(-Whirl, Whirl),
            Rng.Range(-Whirl, Whirl)
        );
    }

    protected override void Started() => StartRoutine(BleedAtRest());

    private IEnumerator<Wait> BleedAtRest()
    {
        yield return Wait.Until(() => Object.Get<FallenPiece>() is { IsLying: true });
        // At scale 1 the pool is about 0.57 m across (1.9 * 0.3), before SpreadUnder varies it.
        BloodPool.SpreadUnder(Object, ShareOfBlood);
    }

    /// <summary>Both the limb and the body that lost it spurt for a moment.</summary>
    private static void Bleed(SceneObject stump)
    {
        ParticleSystem drops = ParticlePresets.BloodDrops(stump, 0.6f);
        drops.PlaysOnEnable = true;
        drops.Rate = 70f;
        drops.Duration = SecondsToBleed;
        drops.Play();
        // The stump outlives its 1.2 seconds of bleeding by as much again, so the last drops are
        // not cut off in the air.
        stump.DestroyAfter(SecondsToBleed * 2f);
    }

    /// <summary>
    /// The three names yield the same limb; only MapToParentBones tells the kinds apart.
    /// </summary>
    [Template("Zombies/ZombiePartAsset/Homeless/Zombie_0001_Head_Mesh_01")]
    [Template("Zombies/ZombiePartAsset/Machinist/Zombie_0002_Head_Mesh_01")]
    [Template("Zombies/ZombiePartAsset/Policeman/Zombie_0002_Head_Mesh_01")]
    private static SceneObject Head() => Build(BodyPart.Head);

    [Template("Zombies/ZombiePartAsset/Homeless/Zombie_0001_HandL_Mesh_01")]
    [Template("Zombies/ZombiePartAsset/Machinist/Zombie_0002_HandL_Mesh_01")]
    [Template("Zombies/ZombiePartAsset/Policeman/Zombie_0002_HandL_Mesh_01")]
    private static SceneObject LeftArm() => Build(BodyPart.LeftArm);

    [Template("Zombies/ZombiePartAsset/Homeless/Zombie_0001_HandR_Mesh_01")]
    [Template("Zombies/ZombiePartAsset/Machinist/Zombie_0002_HandR_Mesh_01")]
    [Template("Zombies/ZombiePartAsset/Policeman/Zombie_0002_HandR_Mesh_01")]
    private static SceneObject RightArm() => Build(BodyPart.RightArm);

    [Template("Zombies/ZombiePartAsset/Homeless/Zombie_0001_LegL_Mesh_01")]
    [Template("Zombies/ZombiePartAsset/Machinist/Zombie_0002_LegL_Mesh_01")]
    [Template("Zombies/ZombiePartAsset/Policeman/Zombie_0002_LegL_Mesh_01")]
    private static SceneObject LeftLeg() => Build(BodyPart.LeftLeg);

    [Template("Zombies/ZombiePartAsset/Homeless/Zombie_0001_LegR_Mesh_01")]
    [Template("Zombies/ZombiePartAsset/Machinist/Zombie_0002_LegR_Mesh_01")]
    [Template("Zombies/ZombiePartAsset/Policeman/Zombie_0002_LegR_Mesh_01")]
    private static SceneObject RightLeg() => Build(BodyPart.RightLeg);

    private static SceneObject Build(BodyPart part)
    {
        var limb = new SceneObject(part.ToString()) { Layer = GlobalLayers.ZombiePart };
        // The armature comes first because Wear needs it when the renderer is set up.
        Armature armature = limb.Add<Armature>(added => added.Skeleton = HumanSkeleton.Shared);
        limb.Add<SkinnedRenderer>(renderer =>
        {
            Walkers.Of(WalkerKind.Homeless)[0].Wear(renderer, armature);
            renderer.Feet = [];
            renderer.ShowOnly((int)part);
        });
        limb.Add<Body>(body =>
        {
            body.Mass = 3f;
            body.Bounce = 0.15f;
            body.Friction = 0.9f;
            body.AngularDrag = part == BodyPart.Head ? 5f : 1.5f; // It rocks on its round ends.
        });
        // Part is set here once; looks, stump and colliders are all chosen by it later.
        limb.Add<DropPart>(drop => drop.Part = part);
        limb.Add<FallenPiece>();
        return limb;
    }
}
