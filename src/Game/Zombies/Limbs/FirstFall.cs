using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Kinds;

namespace SableFen.Game.Zombies.Limbs;

/// <summary>
/// The first fall of a battle takes the place's colliders into the physics simulation, and in a new process compiles the solver:
/// several frames' time. So a figure that nobody sees falls during the loading.
/// </summary>
internal static class FirstFall
{
    /// <summary>Long enough to touch the ground.</summary>
    private const float Seconds = 0.1f;

    [LoadingStep(typeof(BattleLoading), 98, Order = 1, Weight = 5)]
    private static IEnumerator<Wait>? Rehearse() =>
        Run.Current.Settings.Headless || VSystem.instance.player is not { } player ? null : Fall(player.Object.Position);

    private static IEnumerator<Wait> Fall(Vector3 place)
    {
        var figure = new SceneObject(nameof(FirstFall)) { Position = place };
        Armature armature = figure.Add<Armature>(added => added.Skeleton = HumanSkeleton.Shared);
        var ragdoll = new Ragdoll(
            RagdollPlans.PlanFor(HumanSkeleton.Shared, RagdollBoneType.HumanBone, DrifterKind.Kind.RagdollMass)
        );
        ragdoll.Start(armature, GlobalLayers.Bip);
        yield return Wait.Seconds(Seconds);
        ragdoll.Stop();
        figure.Destroy();
    }
}
