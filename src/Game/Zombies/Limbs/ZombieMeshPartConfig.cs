using SableFen.Art.Characters;

namespace SableFen.Game.Zombies.Limbs;

/// <summary>What each <see cref="ModelStatus"/> leaves out of the body. The names say it: the table is read from them.</summary>
public static class ZombieMeshPartConfig
{
    private static readonly Dictionary<string, BodyPart[]> words = new()
    {
        ["Full"] = [],
        ["Head"] = [BodyPart.Head],
        ["RightHand"] = [BodyPart.RightArm],
        ["LeftHand"] = [BodyPart.LeftArm],
        ["Hands"] = [BodyPart.RightArm, BodyPart.LeftArm],
        ["RightLeg"] = [BodyPart.RightLeg],
        ["LeftLeg"] = [BodyPart.LeftLeg],
        ["Legs"] = [BodyPart.RightLeg, BodyPart.LeftLeg],
    };

    /// <summary>By number of the status.</summary>
    public static IReadOnlyList<LostLimbs> MechanicMeshPart { get; } =
    [.. Enumerable.Range(0, (int)ModelStatus.End).Select(status => Read((ModelStatus)status))];

    private static readonly Dictionary<LostLimbs, ModelStatus> statuses = Enumerable
        .Range(0, (int)ModelStatus.End)
        .ToDictionary(status => MechanicMeshPart[status], status => (ModelStatus)status);

    /// <summary>Nothing when no model shows so many losses.</summary>
    public static ModelStatus? StatusOf(ZombiePart misspart) =>
        statuses.TryGetValue(LostLimbs.From(misspart), out ModelStatus status) ? status : null;

    private static LostLimbs Read(ModelStatus status) =>
        new(status.ToString().Split('_').SelectMany(word => words[word]).Aggregate(0u, (mask, part) => mask | 1u << (int)part));
}

/// <summary>A set of body parts, as one bit each.</summary>
public readonly record struct LostLimbs(uint Mask)
{
    private static readonly (ZombiePart Bits, BodyPart Limb)[] limbs =
    [
        (ZombiePart.Head, BodyPart.Head),
        (ZombiePart.LeftArmUpper | ZombiePart.LeftArmBelow, BodyPart.LeftArm),
        (ZombiePart.RightArmUpper | ZombiePart.RightArmBelow, BodyPart.RightArm),
        (ZombiePart.LeftLegUpper | ZombiePart.LeftLegBelow, BodyPart.LeftLeg),
        (ZombiePart.RightLegUpper | ZombiePart.RightLegBelow, BodyPart.RightLeg),
    ];

    /// <summary>The models of one loss are needed often, so they are made ahead.</summary>
    public bool IsPrebuilt => System.Numerics.BitOperations.PopCount(Mask) < 2;

    /// <summary>A limb is lost with either of its halves.</summary>
    public static LostLimbs From(ZombiePart misspart)
    {
        uint mask = 0;
        foreach ((ZombiePart bits, BodyPart limb) in limbs)
        {
            mask |= (misspart & bits) != 0 ? 1u << (int)limb : 0u;
        }

        return new LostLimbs(mask);
    }

    /// <summary>Every bit of the limb that a part belongs to. The trunk counts as one too.</summary>
    public static ZombiePart WholeOf(ZombiePart part)
    {
        const ZombiePart Trunk = ZombiePart.BodyUpper | ZombiePart.BodyBelow;
        if ((part & Trunk) != 0)
        {
            return Trunk;
        }

        foreach ((ZombiePart bits, _) in limbs)
        {
            if ((part & bits) != 0)
            {
                return bits;
            }
        }

        return part;
    }

    public bool Has(BodyPart limb) => (Mask & 1u << (int)limb) != 0;
}
