/*
 * Builds a bare zombie body for tests of falling, gear and cloth. Create assembles the object, its
 * armature, the zombie component and its capsules in one template build, then may start a walker
 * clip on it. AddGround lays the slab for such bodies to fall on.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Motion;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Tests.Zombies;

/// <summary>A zombie without AI: skeleton, clips and capsules, for whoever tests what is done to bodies.</summary>
internal sealed class DummyZombie : ZombieBase
{
    public override ZombieModel ZOMBIE_TYPE => Model;

    public ZombieModel Model { get; private set; } = ZombieModel.Homeless;

    public Armature Armature => Object.Get<Armature>()!;

    public static DummyZombie Create(
        Vector3 place = default,
        float yaw = 0,
        string? clip = null,
        ZombieModel model = ZombieModel.Homeless
    )
    {
        SceneObject root = Templates.Build(() =>
        {
            var body = new SceneObject("Zombie")
            {
                LocalPosition = place,
                LocalAngles = new Vector3(0, yaw, 0),
                Layer = GlobalLayers.Zombie,
            };
            body.Add<Armature>(armature => armature.Skeleton = HumanSkeleton.Shared);
            body.Add<DummyZombie>(corpse =>
            {
                corpse.Model = model;
                // The record carries the same model as the property, so ZOMBIE_TYPE and
                // zombieConfig agree.
                corpse.zombieConfig = new ZombieRecord { zombieType = (byte)model };
            });
            FastCollider.AddCapsules(body);
            return body;
        });
        if (clip != null)
        {
            ClipPlayer player = root.Add<ClipPlayer>();
            player.Add(WalkerClips.Find(clip)!);
            player.Play(clip);
            // Poses the skeleton at once, so a test can build a ragdoll from the clip without
            // stepping time first.
            player.SampleNow();
        }

        return root.Get<DummyZombie>()!;
    }

    /// <summary>
    /// The centre lies half the thickness below zero, so a unit box scaled to 1 m has its top at
    /// height 0.
    /// </summary>
    public static void AddGround() =>
        new SceneObject("Ground")
        {
            LocalPosition = new Vector3(0, -0.5f, 0),
            LocalScale = new Vector3(60, 1, 60),
            Layer = GlobalLayers.Ground,
        }.Add<BoxCollider>();
}
