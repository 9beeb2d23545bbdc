/*
 * Builds the prefab of the drowned and makes its skin glow. Build sets up skeleton, zombie, skin,
 * clothes and hit capsules, then hands the drawers and the armature to SwollenSkin. That component
 * owns the skin's material, dresses the body anew at each init and sets the material's "flash" in
 * every step. The glow follows the zombie's distance while it lives and the time since its death
 * while it dies.
 */
using System.Numerics;
using SableFen.Art.Beasts;
using SableFen.Art.Characters;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx.Looks;
using SableFen.Game.Zombies.Hits;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>The body of one of the drowned, and how far its end reaches.</summary>
internal static class DrownedTemplate
{
    private const float BlastRange = 3.2f, BellyRadius = 0.36f;

    [Template("Prefab/Zombie/Z_Bombmer")]
    private static SceneObject Build()
    {
        var root = new SceneObject("Z_Bombmer") { Tag = "Zombie", Layer = GlobalLayers.Zombie };
        Armature armature = root.Add<Armature>(added => added.Skeleton = DrownedSkeleton.Shared);
        root.Add<ClipPlayer>();
        root.Add<Body>(body => body.IsKinematic = true);
        root.Add<BoxCollider>(box => (box.Centre, box.Size, box.IsTrigger) = (new Vector3(0f, 0.9f, 0.05f), new Vector3(1f, 1.8f, 1f), true));
        SceneObject belly = armature.ObjectOn(DrownedSkeleton.Belly);
        ZombieBoomer zombie = root.Add<ZombieBoomer>(boomer =>
        {
            (boomer.alphaDistance, boomer.rangeExplore, boomer.boomExplore) = (0.4f, BlastRange, DrownedLooks.Burst);
            boomer.EffBeginDead = DrownedLooks.Leak(belly);
        });
        var figure = new SceneObject(ZombieModelData.GetMeshName(ZombieModel.Boomer, ModelLOD.Hi, ModelStatus.Full), root) { Layer = root.Layer };
        SkinnedDrawer skin = figure.Add<SkinnedDrawer>(), clothes = new SceneObject("Clothes", figure) { Layer = root.Layer }.Add<SkinnedDrawer>();
        Drowned.Wear(skin, clothes, armature, 0);
        root.Add<SwollenSkin>(shown => (shown.zombie, shown.Skin, shown.Clothes, shown.Armature) = (zombie, skin, clothes, armature));
        zombie.zombieSbApEffControl = root.Add<ZombieSbApEffControl>(effects => effects.zombie = zombie);
        root.Add<Jolt>(jolt => jolt.Weight = 1.5f);
        root.Add<HeardComing>(heard => (heard.zombie, heard.Sound, heard.Every) = (zombie, "Sound/Zombies/Boomer/Wade", 0.6f));
        FastCollider.LayOn(root, sizes => (sizes.radiusLeg, sizes.radiusArm, sizes.radiusHead, sizes.radiusBody) = (0.11f, 0.085f, 0.125f, 0.21f));
        // Comes after LayOn and adds a ball of radius 0.36 on the belly bone, as both ends of its
        // node are at the origin.
        LayBelly(belly, root);
        zombie.headCollider = armature.ObjectOn(Bip.Head).Get<FastCollider>();
        return root;
    }

    private static void LayBelly(SceneObject belly, SceneObject root)
    {
        var node = new FastColliderNode();
        node.Init("Node belly", belly);
        (node.firstPt, node.lastPt, node.radius) = (default, default, BellyRadius);
        belly.Add<FastCollider>(geometry => geometry.colliderNodes.Add(node));
        belly.Add<ZombiePartDetectOnHit>(receiver => (receiver.part, receiver.zombieRoot) = (ZombiePart.BodyBelow, root));
        belly.Add<EffectSkillOnPart>(effects => effects.isCanEffIce = true);
    }
}

/// <summary>Marsh light under the skin: slow while it is far away, hurried when it is near, and white at the end.</summary>
public sealed class SwollenSkin : Component
{
    private const float Calm = 2.2f, Hurried = 9f, Near = 12f;

    private static readonly Color gas = new(0.42f, 0.75f, 0.22f);

    public ZombieBoomer zombie = null!;
    public SkinnedDrawer Skin = null!, Clothes = null!;
    public Armature Armature = null!;

    /// <summary>
    /// Made for each zombie, so that one glow does not light up the others.
    /// </summary>
    private readonly Material own = Drowned.MakeSkin();
    /// <summary>
    /// The phase of the pulse in radians. It is summed up step by step, so a change of speed does
    /// not make the glow jump.
    /// </summary>
    private float beat;

    protected override void Created()
    {
        zombie.OnZombieInit += () =>
        {
            // Put on before the outfit is dealt, so that the drawer shows the material which Step
            // changes.
            Skin.Material = own;
            Drowned.Deal(Skin, Clothes, Armature);
            // Takes away the glow in which the last life ended.
            own.Set("flash", gas.WithAlpha(0f));
        };
    }

    protected override void Step()
    {
        if (zombie.livingState == ZombieLivingState.ZOMBIE_LIVING)
        {
            // 1 at a distance of 1.5 or less, 0.5 at 7.5, and 0 from 13.5 on.
            float near = Math.Clamp(1f - (zombie.Away - 1.5f) / Near, 0f, 1f);
            // The square keeps the pulse calm until late: halfway in, it runs at 3.9 radians a
            // second, not 5.6.
            beat += Clock.Delta * float.Lerp(Calm, Hurried, near * near);
            // The pulse never goes quite dark: alpha swings from 0.04 to 0.11 far away, and from
            // 0.04 to 0.27 close by.
            own.Set("flash", gas.WithAlpha(0.04f + (0.07f + 0.16f * near) * (0.5f + 0.5f * MathF.Sin(beat))));
        }
        else if (zombie.livingState == ZombieLivingState.ZOMBIE_DYING)
        {
            // The share of the dying time that has passed: 1 s into 2 s gives 0.5. The floor of
            // 0.2 avoids a division by zero when no time is set.
            float ripe = Math.Clamp((Clock.Time - zombie.timeDead) / MathF.Max(zombie.timeDestroying, 0.2f), 0f, 1f);
            // Quickens from 14 to 54 radians a second.
            beat += Clock.Delta * (14f + 40f * ripe);
            // The peak grows with the square, from 0.18 through 0.455 at half time to 1.28 at the
            // end; between beats it falls to 44 percent of that.
            own.Set("flash", gas.WithAlpha((0.18f + 1.1f * ripe * ripe) * (0.72f + 0.28f * MathF.Sin(beat))));
        }
    }
}
