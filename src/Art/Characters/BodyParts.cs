using System.Numerics;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Characters;

/// <summary>In the order of the parts in every walker's mesh.</summary>
public enum BodyPart
{
    RightLeg,
    Torso,
    RightArm,
    LeftLeg,
    LeftArm,

    /// <summary>Last, since more may follow: those of others who share the body.</summary>
    Head,
}

/// <summary>Where the limbs come off. Each limb is its own closed mesh, so a lost one simply is not drawn.</summary>
public sealed class BodyCuts(SkinBones skeleton)
{
    private const float ArmReach = 0.105f;

    private readonly Arm left = Arm.Of(skeleton, Side.Left),
        right = Arm.Of(skeleton, Side.Right);

    /// <summary>How far a point lies past the cut, in metres along the limb. Add <see cref="Ragged"/>.</summary>
    public float Past(BodyPart limb, Vector3 p) =>
        limb switch
        {
            BodyPart.Head => p.Y - 1.535f - 0.5f * MathF.Max(MathF.Abs(p.X) - 0.065f, 0),
            BodyPart.LeftArm => left.Measure(p).Distance - 0.13f,
            BodyPart.RightArm => right.Measure(p).Distance - 0.13f,
            _ => 0.76f - p.Y,
        };

    /// <summary>How far a point lies inside the space that this limb alone may fill. Keeps hips out of the arms.</summary>
    public float Within(BodyPart limb, Vector3 p) =>
        limb switch
        {
            BodyPart.LeftArm => ArmReach - left.Measure(p).FromAxis,
            BodyPart.RightArm => ArmReach - right.Measure(p).FromAxis,
            BodyPart.LeftLeg => p.X,
            BodyPart.RightLeg => -p.X,
            _ => 1,
        };

    /// <summary>How deep under the skin the bone begins. Thighs are thicker than arms, and a spine is a small part of a neck.</summary>
    public static float BoneDepth(Vector3 p) =>
        p.Y < 1 ? 0.054f
        : p.Y > 1.5f && MathF.Abs(p.X) < 0.08f ? 0.036f
        : 0.031f;

    public static BodyPart[] Limbs { get; } = [BodyPart.Head, BodyPart.LeftArm, BodyPart.RightArm, BodyPart.LeftLeg, BodyPart.RightLeg];

    /// <summary>Nothing here was cut with a knife.</summary>
    public static float Ragged(Vector3 p) => (Noise.At(p * 45) - 0.5f) * 0.03f;

    /// <summary>Looked up once: a sculpture asks for it at millions of points.</summary>
    private readonly record struct Arm(Vector3 Shoulder, Vector3 Along)
    {
        public static Arm Of(SkinBones skeleton, Side side) => new(skeleton[Bip.UpperArm(side)], SkinBones.ArmDirection(side));

        public (float Distance, float FromAxis) Measure(Vector3 p)
        {
            Vector3 offset = p - Shoulder;
            float distance = Vector3.Dot(offset, Along);
            return (distance, (offset - Along * distance).Length());
        }
    }
}

/// <summary>
/// One body part cut out of a whole figure. Parts overlap a little, which hides the seam.
/// Cloth ends further back than flesh, and bone further out, so a stump looks torn off instead of sliced.
/// </summary>
public sealed class BodyPartField(IDistanceField whole, BodyCuts cuts, BodyPart part, bool isCloth, bool isFarFromCuts = false) : IDistanceField
{
    // Raggedness, overlaps and bone stubs together reach this far.
    private const float CutDepth = 0.12f;

    private const float Overlap = 0.010f;
    private const float ClothSetBack = 0.030f;
    private const float RindDepth = 0.008f;
    private const float BoneStub = 0.028f;

    public float Distance(Vector3 p, out MaterialId materialId)
    {
        if (isFarFromCuts)
        {
            return whole.Distance(p, out materialId);
        }

        float distance = whole.Distance(p, out materialId) + Sink(p);
        bool isBone = distance < -BodyCuts.BoneDepth(p);
        float outside = Outside(p, isBone ? BoneStub : 0);
        if (outside > distance)
        {
            materialId =
                isBone ? MaterialId.Bone
                : distance < -RindDepth ? MaterialId.Gore
                : materialId;
            return outside;
        }

        return distance;
    }

    public IDistanceField Near(Vector3 centre, float radius) =>
        new BodyPartField(whole.Near(centre, radius), cuts, part, isCloth, isFarFromCuts || Outside(centre) < -radius * 1.5f - CutDepth);

    /// <summary>Where two parts overlap, the limb lies a little deeper. Otherwise both surfaces would flicker.</summary>
    private float Sink(Vector3 p)
    {
        if (part == BodyPart.Torso)
        {
            return 0;
        }

        float end = isCloth ? -0.032f : 0;
        return 0.0016f * Math.Clamp((end - cuts.Past(part, p) - BodyCuts.Ragged(p)) / 0.010f, 0, 1);
    }

    /// <param name="stub">How much further the limb reaches, but only along itself: sideways, an arm would take splinters of the trunk along.</param>
    private float Outside(Vector3 p, float stub = 0)
    {
        float ragged = BodyCuts.Ragged(p);
        if (part != BodyPart.Torso)
        {
            float overlap = Overlap + (isCloth ? ClothSetBack * 2 : 0);
            return MathF.Max(-cuts.Past(part, p) - ragged - overlap - stub, -cuts.Within(part, p));
        }

        float deepest = float.MinValue;
        foreach (BodyPart limb in BodyCuts.Limbs)
        {
            if (!isCloth || limb != BodyPart.Head)
            {
                deepest = MathF.Max(deepest, MathF.Min(cuts.Past(limb, p) + ragged, cuts.Within(limb, p)));
            }
        }

        return deepest - Overlap - stub + (isCloth ? ClothSetBack : 0);
    }
}
