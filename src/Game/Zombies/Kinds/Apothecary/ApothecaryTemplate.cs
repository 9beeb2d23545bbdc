/*
 * Builds the body in one pass: root and skeleton first, then the whole and the halved model, the
 * ZombieScientist that is handed both, its helpers, and last the hit capsules. Later steps look up
 * bones through the armature, so it has to exist before them. ZombieScientist swaps the two models
 * when the carboy bursts.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Creatures;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx.Looks;
using SableFen.Game.Zombies.Hits;
using SableFen.Game.Zombies.Limbs;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>The body of an apothecary, whole and halved. The carboy counts as his chest.</summary>
internal static class ApothecaryTemplate
{
    [Template("Prefab/Zombie/Z_Scientist_NoMecanim")]
    private static SceneObject Build()
    {
        LimbedRig rig = Apothecaries.Rig;
        var root = new SceneObject("Z_Scientist_NoMecanim") { Tag = "Zombie", Layer = GlobalLayers.Zombie };
        Armature armature = root.Add<Armature>(added => added.Skeleton = rig.Skeleton);
        root.Add<ClipPlayer>();
        root.Add<Body>(body => body.IsKinematic = true);
        root.Add<BoxCollider>(box =>
        {
            // Half the height, so the box reaches from the root's origin up to 2.1.
            box.Centre = new Vector3(0f, 1.05f, 0f);
            box.Size = new Vector3(1f, 2.1f, 1.2f);
            box.IsTrigger = true;
        });
        var whole = new SceneObject(ZombieModelData.GetMeshName(ZombieModel.Scientist, ModelLOD.Hi, ModelStatus.Full), root)
        {
            Layer = root.Layer,
        };
        // Starts hidden; ExploseDelay shows it in place of the whole model, and ShowModel hides it
        // again.
        var half = new SceneObject("Half", root) { Layer = root.Layer, Active = false };
        SkinnedRenderer skin = whole.Add<SkinnedRenderer>(),
            rest = half.Add<SkinnedRenderer>();
        Apothecaries.Wear(skin, new SceneObject("Glass", whole) { Layer = root.Layer }.Add<SkinnedRenderer>(), armature);
        Apothecaries.WearHalf(rest, armature);
        SceneObject chest = armature.ObjectOn(Bip.Spine2);
        ZombieScientist zombie = root.Add<ZombieScientist>(scientist =>
        {
            scientist.leftHand = armature.ObjectOn(Bip.Hand(Side.Left));
            // Replaces the field's default; PreparePoison uses it as the flask's local position in
            // the left hand.
            scientist.poisonPos = rig.Within(Bip.Hand(Side.Left), rig.Arm.On(Side.Left).Tip + new Vector3(0.05f, -0.06f, 0.03f));
            scientist.boomExplore = ApothecaryEffects.CarboyBurst;
            scientist.FullModel = whole;
            scientist.HalfModel = half;
            scientist.Carboy = chest;
        });
        // Runs each time OnZombieInit is raised, and gets both renderers, the hidden half too.
        zombie.OnZombieInit += () => Apothecaries.DressNext(armature, skin, rest);
        root.Add<ZombieDissolve>(end => end.zombieRoot = zombie);
        zombie.zombieSbApEffControl = root.Add<ZombieSbApEffControl>(effects => effects.zombie = zombie);
        root.Add<HitFlinch>(jolt => jolt.Weight = 1.1f);
        root.Add<ApproachSound>(heard =>
            (heard.zombie, heard.Sound, heard.Every, heard.IsBreath) = (zombie, ApothecarySounds.Breath, 1.5f, true)
        );
        // Has to come before the two lookups below, which expect colliders on chest and head.
        FastCollider.AddCapsules(root, sizes => (sizes.radiusHead, sizes.radiusBody) = (0.125f, 0.10f));
        var carboy = new FastColliderNode();
        carboy.Init("Node carboy", chest);
        // Both ends in one point turn the capsule into a ball, of radius 0.26.
        carboy.firstPt = carboy.lastPt = rig.Within(Bip.Spine2, Apothecaries.Carboy);
        carboy.radius = 0.26f;
        chest.Get<FastCollider>()!.colliderNodes.Add(carboy);
        // ZombieScientist.isBehindWall casts towards this object and takes it as present.
        zombie.headCollider = armature.ObjectOn(Bip.Head).Get<FastCollider>();
        return root;
    }
}
