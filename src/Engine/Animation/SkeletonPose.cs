using System.Numerics;

namespace SableFen.Engine;

/// <summary>
/// One figure's bones at one moment, each seen from its parent. Plain arrays, reused, so that playing makes no garbage.
/// </summary>
public sealed class SkeletonPose
{
    private readonly int[] parents;
    private readonly Quaternion[] modelTurns;
    private readonly Vector3[] modelPlaces;

    /// <summary>Begins in the modelling pose.</summary>
    public SkeletonPose(Skeleton skeleton)
    {
        Skeleton = skeleton;
        parents = skeleton.Parents;
        Turns = new Quaternion[skeleton.Count];
        Offsets = new Vector3[skeleton.Count];
        modelTurns = new Quaternion[skeleton.Count];
        modelPlaces = new Vector3[skeleton.Count];
        Reset();
    }

    public Skeleton Skeleton { get; }

    /// <summary>How each bone is turned within its parent. Call <see cref="Resolve"/> after changing them.</summary>
    public Quaternion[] Turns { get; }

    /// <summary>Where each joint lies within its parent.</summary>
    public Vector3[] Offsets { get; }

    /// <summary>Where a joint lies, seen from the figure's root. Valid after <see cref="Resolve"/>.</summary>
    public Vector3 PlaceOf(int bone) => modelPlaces[bone];

    /// <summary>How a bone is turned, seen from the figure's root. Valid after <see cref="Resolve"/>.</summary>
    public Quaternion TurnOf(int bone) => modelTurns[bone];

    /// <summary>Turns a resolved bone about its joint, by a turn seen from the figure's root.</summary>
    public void Turn(int bone, Quaternion turn)
    {
        Quaternion parent = parents[bone] < 0 ? Quaternion.Identity : modelTurns[parents[bone]];
        Turns[bone] = Quaternion.Normalize(Quaternion.Conjugate(parent) * turn * modelTurns[bone]);
    }

    /// <summary>Back to the modelling pose.</summary>
    public void Reset()
    {
        for (int i = 0; i < Turns.Length; i++)
        {
            SkeletonBone bone = Skeleton.Bones[i];
            int parent = parents[i];
            Turns[i] = parent < 0 ? bone.Turn : Quaternion.Conjugate(Skeleton.Bones[parent].Turn) * bone.Turn;
            Offsets[i] = bone.Offset;
        }

        Resolve();
    }

    public void CopyFrom(SkeletonPose other)
    {
        other.Turns.CopyTo(Turns.AsSpan());
        other.Offsets.CopyTo(Offsets.AsSpan());
    }

    /// <summary>Mixes another pose in, on the bones of the mask.</summary>
    public void Blend(SkeletonPose other, float weight, BoneMask mask)
    {
        foreach (int bone in mask.Bones)
        {
            Turns[bone] = Mix(Turns[bone], other.Turns[bone], weight);
            Offsets[bone] = Vector3.Lerp(Offsets[bone], other.Offsets[bone], weight);
        }
    }

    /// <summary>Walks from the root outwards and finds every bone's place in the figure.</summary>
    public void Resolve()
    {
        for (int i = 0; i < parents.Length; i++)
        {
            int parent = parents[i];
            if (parent < 0)
            {
                modelTurns[i] = Turns[i];
                modelPlaces[i] = Offsets[i];
                continue;
            }

            modelTurns[i] = modelTurns[parent] * Turns[i];
            modelPlaces[i] = modelPlaces[parent] + Vector3.Transform(Offsets[i], modelTurns[parent]);
        }
    }

    /// <summary>The matrices that move skin from the modelling pose to this one, for row vectors. Valid after <see cref="Resolve"/>.</summary>
    public void WriteSkin(Span<Matrix4x4> matrices)
    {
        for (int i = 0; i < parents.Length; i++)
        {
            SkeletonBone bone = Skeleton.Bones[i];
            Quaternion moved = modelTurns[i] * Quaternion.Conjugate(bone.Turn);
            Matrix4x4 matrix = Matrix4x4.CreateFromQuaternion(moved);
            matrix.Translation = modelPlaces[i] - Vector3.Transform(bone.Place, moved);
            matrices[i] = matrix;
        }
    }

    /// <summary>Puts a bone where it should be as seen from the root, whatever its parent does.</summary>
    internal void Force(int bone, Vector3 place, Quaternion turn)
    {
        int parent = parents[bone];
        Quaternion above = parent < 0 ? Quaternion.Identity : Quaternion.Conjugate(modelTurns[parent]);
        Turns[bone] = Quaternion.Normalize(above * turn);
        Offsets[bone] = Vector3.Transform(place - (parent < 0 ? Vector3.Zero : modelPlaces[parent]), above);
        modelTurns[bone] = turn;
        modelPlaces[bone] = place;
    }

    /// <summary>Follows the parent again, after the parent was forced somewhere.</summary>
    internal void Follow(int bone)
    {
        int parent = parents[bone];
        if (parent >= 0)
        {
            modelTurns[bone] = modelTurns[parent] * Turns[bone];
            modelPlaces[bone] = modelPlaces[parent] + Vector3.Transform(Offsets[bone], modelTurns[parent]);
        }
    }

    /// <summary>A straight mix with the length mended. For the small steps between keys it equals the true arc.</summary>
    public static Quaternion Mix(Quaternion a, Quaternion b, float share)
    {
        Vector4 from = a.AsVector4(), to = b.AsVector4();
        float near = Vector4.Dot(from, to) < 0 ? -share : share;
        Vector4 mixed = from * (1 - share) + to * near;
        mixed *= 1 / MathF.Sqrt(Vector4.Dot(mixed, mixed));
        return mixed.AsQuaternion();
    }
}
