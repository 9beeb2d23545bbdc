using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Creatures;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>Under a head of the Eel and the neck behind it, wherever they come near the ground.</summary>
internal sealed class EelShade : BodyShadow
{
    /// <summary>Vertebrae that one shape stands for.</summary>
    private const int Stretch = 2;

    private const float Girth = 0.25f;

    private static readonly RagdollPlan plan = new(
        EelSkeleton.Shared,
        1f,
        [
            new(Bip.Head, null, 1f) { Shapes = [RagdollShape.Capsule(new(0f, 0f, -0.2f), new(0f, -0.05f, 1.1f), Girth)] },
            NeckFrom(0),
            NeckFrom(Stretch),
        ]
    );

    private Armature armature = null!;

    public EelShade() => (Plan, Layer) = (plan, GlobalLayers.Bip);

    protected override void Created() => armature = Object.Get<Armature>()!;

    /// <summary>What is under ground darkens nothing.</summary>
    protected override float ShareLeft(string bone) => armature[bone].Position.Y > Object.Position.Y ? 1f : 0f;

    private static RagdollPart NeckFrom(int vertebra)
    {
        string bone = EelSkeleton.Vertebra(vertebra);
        Vector3 joint = EelSkeleton.Shared[bone].Position;
        return new(bone, Bip.Head, 1f)
        {
            Shapes = [RagdollShape.Capsule(joint, joint - Vector3.UnitZ * Stretch * EelSkeleton.Spacing, Girth)],
        };
    }
}
