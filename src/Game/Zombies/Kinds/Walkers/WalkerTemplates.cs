/*
 * Builds the scene objects for three walker prefabs, which differ here only in root name and
 * zombie component. Each template method calls Build, which gathers skeleton, collider, zombie,
 * figure, equipment, pose modifier and sounds under one root. The order matters: the mesh name
 * comes from the zombie, and later steps need the armature, the zombie or the figure.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Sound;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Hits;
using SableFen.Game.Zombies.Limbs;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>The bodies of those who walk upright on the shared skeleton. The variant is picked at random on each spawn.</summary>
public static class WalkerTemplates
{
    /// <summary>Seconds from one sound to the next.</summary>
    private const float BetweenMoans = 5f,
        BetweenSteps = 1.1f;

    /// <summary>Metres.</summary>
    private const float FeetHeardFrom = 16f;

    private static readonly Vector3 eyeAhead = new(0f, 0f, 0.03f);

    [Template("Prefab/Zombie/MaleZombieHigh_NoMecanim")]
    private static SceneObject Homeless() => Build<ZombieWalk>("MaleZombieHigh_NoMecanim");

    [Template("Prefab/Zombie/MaleZombieMachinist_NoMecanim")]
    private static SceneObject Machinist() => Build<ZombieMachinist>("MaleZombieMachinist_NoMecanim");

    [Template("Prefab/Zombie/ZombiePoliceman_NoMecanim")]
    private static SceneObject Policeman() => Build<ZombiePoliceman>("ZombiePoliceman_NoMecanim");

    private static SceneObject Build<T>(string name)
        where T : ZombieWalk, new()
    {
        var root = new SceneObject(name) { Tag = "Zombie", Layer = GlobalLayers.Zombie };
        Armature armature = root.Add<Armature>(added => added.Skeleton = HumanSkeleton.Shared);
        root.Add<ClipPlayer>();
        root.Add<Body>(body => body.IsKinematic = true);
        root.Add<BoxCollider>(box =>
        {
            // The box spans heights from 0.05 to 2.05, half of its height of 2 on either side of
            // 1.05.
            box.Centre = new Vector3(0f, 1.05f, 0f);
            box.Size = new Vector3(1f, 2f, 1f);
            box.IsTrigger = true;
        });
        // Added before the figure, since its ZOMBIE_TYPE picks the mesh name, and several
        // components below keep a reference to it.
        T zombie = root.Add<T>();
        AddFigure(root, ZombieModelData.GetMeshName(zombie.ZOMBIE_TYPE, ModelLOD.Hi, ModelStatus.Full));
        zombie.zombieSbApEffControl = root.Add<ZombieSbApEffControl>(effects => effects.zombie = zombie);
        zombie.zombieEquipment = root.Add<ZombieEquipment>(worn =>
        {
            worn.zombieRoot = zombie;
            worn.Head = armature.ObjectOn(Bip.Head);
            worn.RightHand = armature.ObjectOn(Bip.Hand(Side.Right));
        });
        root.Add<WalkerPoseModifier>(habits => habits.zombie = zombie);
        root.Add<HitFlinch>();
        EyeGlints.AddTo(
            armature,
            zombie,
            side => HeadShapes.EyeAt(side.Sign()) + eyeAhead,
            0.046f,
            new Color(1f, 0.82f, 0.52f, 0.8f),
            fadesFrom: 9f
        );
        string voice = $"Sound/Zombies/{zombie.Kind.Name}/Appear";
        root.Add<ApproachSound>(heard =>
        {
            heard.zombie = zombie;
            // A kind without a sound of its own falls back to the shared one.
            heard.Sound = SoundLibrary.Find(voice) == null ? "Sound/Zombies/Appear" : voice;
            heard.Every = BetweenMoans;
        });
        // A second ApproachSound on the same root, so that voice and steps each keep their own
        // interval, 5 s and 1.1 s.
        root.Add<ApproachSound>(feet =>
        {
            feet.zombie = zombie;
            feet.Sound = "Sound/World/DraggingFoot";
            feet.Every = BetweenSteps;
            feet.From = FeetHeardFrom;
        });
        // Has to come before the next line, which looks for a FastCollider on the head bone and
        // could otherwise find none.
        FastCollider.AddCapsules(root);
        zombie.headCollider = armature.ObjectOn(Bip.Head).Get<FastCollider>();
        return root;
    }

    private static void AddFigure(SceneObject root, string name)
    {
        // The figure is a child and not part of the root, because WalkerPoseModifier searches
        // below its own object for MeshDynamicCutting. The layer is copied so that both share one.
        var figure = new SceneObject(name, root) { Layer = root.Layer };
        figure.Add<SkinnedRenderer>();
        figure.Add<MeshDynamicCutting>(cutting => cutting.OrigenalName = name);
    }
}
