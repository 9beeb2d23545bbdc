/*
 * Defines the bat's bones, their names and their rest pose. Make builds the one shared skeleton,
 * BatBody sculpts around its joints, and BatMotion turns them by name. Positions are in the space
 * of the whole model and not relative to the parent, which is why Wrist, Ankle and Tip can be used
 * directly for the mesh.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>A bat of two metres' span, lying flat with spread wings. The ragdoll finds its bones by their numbers.</summary>
public static class BatSkeleton
{
    public const string Root = "Bone001",
        Back = "Bone002",
        Chest = "Bone004",
        Head = "Bone007_delete",
        Jaw = "Jaw",
        Bell = "Bell";

    /// <summary>Fire and ice are shown here.</summary>
    public const string Trunk = "Desmodus_FastCollider";

    /// <summary>
    /// More than three would not work as it stands: a fourth finger would get number 19, which is
    /// the arm's, and the last tip over again.
    /// </summary>
    public const int Fingers = 3;

    public static readonly Skeleton Shared = Make();

    public static string Arm(Side side) => Numbered(side, 19);

    public static string Forearm(Side side) => Numbered(side, 20);

    public static string Leg(Side side) => Numbered(side, 21);

    /// <summary>From the leading edge backwards. All begin at the wrist.</summary>
    public static string Finger(Side side, int finger) => Numbered(side, 16 + finger);

    public static Vector3 Wrist(Side side) => new(0.56f * side.Sign(), 0.03f, 0.22f);

    /// <summary>
    /// No joint stands here. It is only where the leg ends, for the mesh and its skinning.
    /// </summary>
    public static Vector3 Ankle(Side side) => new(0.15f * side.Sign(), 0f, -0.47f);

    public static Vector3 Tip(Side side, int finger) =>
        finger switch
        {
            0 => new(1.10f * side.Sign(), 0f, 0.06f),
            1 => new(0.92f * side.Sign(), -0.02f, -0.28f),
            _ => new(0.56f * side.Sign(), -0.02f, -0.40f),
        };

    /// <summary>
    /// The left side uses 16 to 21 and the other 29 to 34, so no two names meet: the arms are
    /// Bone019 and Bone032.
    /// </summary>
    private static string Numbered(Side side, int left) => $"Bone0{left + (side == Side.Left ? 0 : 13)}";

    private static Skeleton Make()
    {
        Quaternion level = Quaternion.Identity;
        // Parents go in before their children, which name them. All joints start level, so at rest
        // their axes are those of the model.
        Skeleton skeleton = new Skeleton()
            .Add(Root, null, new(0, 0, -0.12f), level)
            .Add(Back, Root, new(0, 0, -0.04f), level)
            .Add(Chest, Back, new(0, 0, 0.02f), level)
            .Add(Trunk, Chest, new(0, 0, 0.03f), level)
            .Add(Head, Chest, new(0, 0.03f, 0.20f), level)
            .Add(Jaw, Head, new(0, 0f, 0.28f), level)
            .Add(Bell, Root, new(0, -0.07f, -0.22f), level);
        foreach (Side side in Sides.Both)
        {
            float s = side.Sign();
            skeleton
                .Add(Arm(side), Back, new(0.10f * s, 0.03f, 0.10f), level)
                .Add(Forearm(side), Arm(side), new(0.30f * s, 0.03f, 0.02f), level)
                .Add(Leg(side), Root, new(0.09f * s, 0f, -0.24f), level);
            for (int finger = 0; finger < Fingers; finger++)
            {
                // All fingers hang from the forearm and turn about the wrist; there is no bone for
                // a hand.
                skeleton.Add(Finger(side, finger), Forearm(side), Wrist(side), level);
            }
        }

        return skeleton;
    }
}
