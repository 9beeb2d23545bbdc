using System.Numerics;

namespace SableFen.Engine;

/// <summary>
/// One figure's size within a skeleton and clips that it shares: bones and skin grow from where it stands. The scene object
/// keeps its scale, and so do paths, colliders and what rides on the bones.
/// </summary>
public sealed class Stature
{
    private readonly float[] lengths;
    private readonly bool[] isFixed;
    private readonly int ground;

    /// <param name="ground">The bone that lies on the ground under the figure. It and the root stay where clips put them.</param>
    /// <param name="head">It and what hangs on it keep their size: hats fit, and the short have no small heads.</param>
    public Stature(Skeleton skeleton, float size, string ground, string head)
    {
        Skeleton = skeleton;
        Size = size;
        this.ground = skeleton.Index(ground);
        int keptFrom = skeleton.Index(head);
        lengths = new float[skeleton.Count];
        isFixed = new bool[skeleton.Count];
        for (int i = 0; i < skeleton.Count; i++)
        {
            int parent = skeleton.Parents[i];
            bool isOnHead = parent >= 0 && isFixed[parent];
            isFixed[i] = i == keptFrom || isOnHead;
            lengths[i] = isOnHead || parent < 0 || i == this.ground ? 1f : size;
        }
    }

    public Skeleton Skeleton { get; }

    /// <summary>1 for the skeleton's own.</summary>
    public float Size { get; }

    internal float SkinScale(int bone) => isFixed[bone] ? 1f : Size;

    /// <summary>Lengthens the bones of a pose as clips write it. Resolve it afterwards.</summary>
    internal void Apply(SkeletonPose pose)
    {
        int root = Skeleton.Parents[ground];
        Vector3 standsAt = pose.Offsets[ground];
        for (int i = 0; i < lengths.Length; i++)
        {
            Vector3 from = lengths[i] != 1f && Skeleton.Parents[i] == root ? standsAt : Vector3.Zero;
            pose.Offsets[i] = from + (pose.Offsets[i] - from) * lengths[i];
        }
    }
}
