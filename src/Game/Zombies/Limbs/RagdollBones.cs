namespace SableFen.Game.Zombies.Limbs;

/// <summary>Which bones of a skeleton carry the parts of a ragdoll. Sides are written as "*".</summary>
internal sealed record RagdollBones(string Root, string Hips, string Spine, string Arm, string Head)
{
    public string Knee { get; init; } = "";

    public string Foot { get; init; } = "";

    public string Elbow { get; init; } = "";

    public string Hand { get; init; } = "";

    public string Toe { get; init; } = "";

    public string Finger { get; init; } = "";

    private static readonly RagdollBones human = new(
        "Bip001 Pelvis",
        "Bip001 * Thigh",
        "Bip001 Spine2",
        "Bip001 * UpperArm",
        "Bip001 Head"
    )
    {
        Knee = "Bip001 * Calf",
        Foot = "Bip001 * Foot",
        Elbow = "Bip001 * Forearm",
        Hand = "Bip001 * Hand",
        Toe = "Bip001 * Toe0",
        Finger = "Bip001 * Finger12",
    };

    private static readonly RagdollBones dog = human with { Finger = "Bip001 * Finger0Nub" };

    /// <summary>The bat's wings are numbered: the left one first.</summary>
    private static readonly RagdollBones bat = new("Bone001", "Bone019|Bone032", "Bone004", "Bone021|Bone034", "Bone007_delete");

    /// <summary>A head on wings. No kind has this skeleton.</summary>
    private static readonly RagdollBones flyHead = new(
        "ZM_0003_BoneRoot",
        "Bone017|Bone017(mirrored)",
        "Bone029",
        "Bone035|Bone035(mirrored)",
        "Bone002"
    );

    public static RagdollBones Of(RagdollBoneType type) =>
        type switch
        {
            RagdollBoneType.FlyHead => flyHead,
            RagdollBoneType.Dog => dog,
            RagdollBoneType.Desmodus => bat,
            _ => human,
        };

    /// <summary>The bone of one side, or empty text when this kind has none.</summary>
    public static string Of(string bones, bool isLeft) =>
        bones.Contains('|') ? bones.Split('|')[isLeft ? 0 : 1] : bones.Replace("*", isLeft ? "L" : "R");
}
