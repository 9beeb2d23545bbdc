/*
 * Assembles two prefabs: the rafter's body, and a bare object with a navigation agent for
 * ceilings. In the body the armature comes first, since the skin, the head collider and the eye
 * glints depend on it. ZombieCrawlCeiling is then given its effect control and head collider as
 * fields.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Creatures;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Hits;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>The body of a rafter, and the agent that he follows over ceilings.</summary>
internal static class RafterTemplate
{
    public const string Explorer = "Prefab/Zombie/SpiderExplorer";

    [Template("Prefab/Zombie/MaleZombieCrawl_NoMecanim")]
    private static SceneObject Build()
    {
        var root = new SceneObject("MaleZombieCrawl_NoMecanim") { Tag = "Zombie", Layer = GlobalLayers.Zombie };
        Armature armature = root.Add<Armature>(added => added.Skeleton = Rafters.Rig.Skeleton);
        root.Add<ClipPlayer>();
        root.Add<Body>(body => body.IsKinematic = true);
        root.Add<BoxCollider>(box =>
        {
            box.Centre = new Vector3(0f, 0.7f, -0.25f);
            box.Size = new Vector3(1.4f, 1.4f, 1.8f);
            box.IsTrigger = true;
        });
        ZombieCrawlCeiling zombie = root.Add<ZombieCrawlCeiling>();
        SkinnedRenderer skin = new SceneObject(
            ZombieModelData.GetMeshName(ZombieModel.CrawlCeiling, ModelLOD.Hi, ModelStatus.Full),
            root
        )
        {
            Layer = root.Layer,
        }.Add<SkinnedRenderer>(renderer => Rafters.Wear(renderer, armature));
        // Subscribed and not called here, so that the skin is changed whenever the zombie is
        // initialised and not once while the prefab is built.
        zombie.OnZombieInit += () => Rafters.Change(skin);
        zombie.zombieSbApEffControl = root.Add<ZombieSbApEffControl>(effects => effects.zombie = zombie);
        root.Add<HitFlinch>(jolt => jolt.Weight = 0.8f);
        root.Add<ApproachSound>(heard => (heard.zombie, heard.Sound, heard.Every) = (zombie, RafterSounds.Crawl, 0.55f));
        FastCollider.AddCapsules(root, sizes => (sizes.radiusHead, sizes.radiusArm, sizes.radiusLeg) = (0.135f, 0.06f, 0.065f));
        // Has to follow AddCapsules, which puts the colliders on; before it there would be none on
        // the head to find.
        zombie.headCollider = armature.ObjectOn(Bip.Head).Get<FastCollider>();
        // Rafters.Eye is one point for both eyes: multiplying x by the side's sign mirrors it, so
        // 0.04 becomes -0.04 where the sign is -1.
        EyeGlints.AddTo(
            armature,
            zombie,
            side => (Rafters.Eye + new Vector3(0f, 0f, 0.015f)) * new Vector3(side.Sign(), 1f, 1f),
            0.05f,
            new Color(0.72f, 0.88f, 1f, 0.8f)
        );
        return root;
    }

    [Template(Explorer)]
    private static SceneObject BuildExplorer()
    {
        var explorer = new SceneObject("SpiderExplorer");
        // The agent starts switched off, so whoever uses the explorer must turn it on. Its area
        // limits it to ceilings.
        explorer.Add<NavAgent>(agent => (agent.On, agent.Area, agent.Height) = (false, NavAreas.Ceiling, 0.6f));
        return explorer;
    }
}
