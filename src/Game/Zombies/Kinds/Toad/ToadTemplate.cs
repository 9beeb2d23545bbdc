/*
 * Builds the toad's scene object when the prefab path is asked for. Build hangs an armature, a
 * kinematic body, a trigger box and ZombieToad on the root, then adds a figure whose skin and sacs
 * are separate renderers, because only the sacs' material glows. Parabola supplies the curve that
 * ZombieToad multiplies by its drawn hop height, and AddBall ties each hit ball to a bone and a
 * body part.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Creatures;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx.Looks;
using SableFen.Game.Zombies.Hits;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>The body of a fen toad. Its shining throat counts as its head.</summary>
internal static class ToadTemplate
{
    [Template("Prefab/Zombie/Z_Toad")]
    private static SceneObject Build()
    {
        var root = new SceneObject("Z_Toad") { Tag = "Zombie", Layer = GlobalLayers.Zombie };
        Armature armature = root.Add<Armature>(added => added.Skeleton = Toads.Rig.Skeleton);
        root.Add<ClipPlayer>();
        root.Add<Body>(body => body.IsKinematic = true);
        root.Add<BoxCollider>(box =>
        {
            // It reaches down to the ground from the top of a hop: no barrier is jumped.
            box.Centre = new Vector3(0f, -0.25f, 0f);
            // Half of 2.5 below a centre at -0.25 puts the underside at -1.5, which matches the
            // upper limit of 1.5 that ZombieToad.Move draws for a hop.
            box.Size = new Vector3(1.1f, 2.5f, 1.2f);
            box.IsTrigger = true;
        });
        SceneObject sac = armature.ObjectOn(Toads.Sac);
        ZombieToad zombie = root.Add<ZombieToad>(toad =>
        {
            toad.alphaDistance = 0.9f;
            toad.rangeExplore = 2.8f;
            toad.boomExplore = ToadEffects.Burst;
            toad.EffBeginDead = ToadEffects.Leak(sac);
            // Built from the same two clip times that ZombieToad.Hop tests, so height and forward
            // movement begin and end together.
            toad.curve = Parabola(ToadClips.TakeOff, ToadClips.Landing);
        });
        var figure = new SceneObject(ZombieModelData.GetMeshName(ZombieModel.Toad, ModelLOD.Hi, ModelStatus.Full), root)
        {
            Layer = root.Layer,
        };
        SkinnedRenderer sacs = new SceneObject("Sacs", figure) { Layer = root.Layer }.Add<SkinnedRenderer>();
        SkinnedRenderer skin = figure.Add<SkinnedRenderer>();
        Toads.Wear(skin, sacs, armature);
        // Runs at each init of the zombie, not once at building.
        zombie.OnZombieInit += () => Toads.Change(skin);
        // Comes after Wear, since it reads the material of the sacs; SwollenSkin needs its zombie
        // set because it subscribes to that zombie's init event when created.
        root.Add<SwollenSkin>(shown =>
            (shown.zombie, shown.Skin, shown.Gas, shown.Least) = (zombie, sacs.Material!, Toads.Gas, 0.06f)
        );
        zombie.zombieSbApEffControl = root.Add<ZombieSbApEffControl>(effects => effects.zombie = zombie);
        root.Add<HitFlinch>(jolt => jolt.Weight = 1f);
        zombie.headCollider = AddBall(armature, Toads.Sac, new Vector3(0f, 0.44f, 0.33f), 0.21f, ZombiePart.Head);
        AddBall(armature, Bip.Spine2, new Vector3(0f, 0.36f, -0.02f), 0.33f, ZombiePart.BodyUpper);
        AddBall(armature, Bip.Pelvis, new Vector3(0f, 0.24f, -0.24f), 0.32f, ZombiePart.BodyBelow);
        sac.Add<EffectSkillOnPart>(effects => effects.isCanEffIce = true);
        return root;
    }

    /// <summary>
    /// A parabola from 0 to 1 and back climbs at four times its height over its whole width: from
    /// 0.2 to 0.6 the slope is 4 / 0.4 = 10, with the peak at 0.4.
    /// </summary>
    private static Engine.Curve Parabola(float from, float to)
    {
        float slope = 4f / (to - from);
        return new Engine.Curve(
            new CurveKey(from, 0f, Out: slope),
            new CurveKey((from + to) / 2f, 1f),
            new CurveKey(to, 0f, In: -slope)
        );
    }

    private static FastCollider AddBall(Armature armature, string bone, Vector3 centre, float radius, ZombiePart part)
    {
        SceneObject on = armature.ObjectOn(bone);
        var node = new FastColliderNode();
        node.Init($"Node {part}", on);
        // Both ends share one point, which shrinks the capsule to a ball.
        node.firstPt = node.lastPt = Toads.Rig.Within(bone, centre);
        node.radius = radius;
        FastCollider ball = on.Add<FastCollider>(geometry => geometry.colliderNodes.Add(node));
        on.Add<ZombiePartDetectOnHit>(receiver => (receiver.part, receiver.zombieRoot) = (part, armature.Object));
        return ball;
    }
}
