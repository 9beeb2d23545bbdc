using System.Numerics;

namespace SableFen.Engine;

/// <summary>
/// One figure's bones at one moment, each seen from its parent. Plain arrays, reused, so that playing makes no garbage.
/// </summary>
public sealed class SkeletonPose
{
    private readonly int[] parents;
    private readonly Quaternion[] modelRotations;
    private readonly Vector3[] modelPositions;

    /// <summary>Begins in the bind pose.</summary>
    public SkeletonPose(Skeleton skeleton)
    {
        Skeleton = skeleton;
        parents = skeleton.Parents;
        Rotations = new Quaternion[skeleton.Count];
        Offsets = new Vector3[skeleton.Count];
        modelRotations = new Quaternion[skeleton.Count];
        modelPositions = new Vector3[skeleton.Count];
        Reset();
    }

    public Skeleton Skeleton { get; }

    /// <summary>How each bone is turned within its parent. Call <see cref="Resolve"/> after changing them.</summary>
    public Quaternion[] Rotations { get; }

    /// <summary>Where each joint lies within its parent.</summary>
    public Vector3[] Offsets { get; }

    /// <summary>
    /// The index of a bone whose limb has come off, or -1: cloth that spans it and another hangs on that other alone. The bone itself may
    /// lie anywhere.
    /// </summary>
    public int Missing { get; set; } = -1;

    /// <summary>Where a joint lies, seen from the figure's root. Valid after <see cref="Resolve"/>.</summary>
    public Vector3 PositionOf(int bone) => modelPositions[bone];

    /// <summary>How a bone is turned, seen from the figure's root. Valid after <see cref="Resolve"/>.</summary>
    public Quaternion RotationOf(int bone) => modelRotations[bone];

    /// <summary>Turns a resolved bone about its joint, by a rotation seen from the figure's root.</summary>
    public void Rotate(int bone, Quaternion rotation)
    {
        Quaternion parent = parents[bone] < 0 ? Quaternion.Identity : modelRotations[parents[bone]];
        Rotations[bone] = Quaternion.Normalize(Quaternion.Conjugate(parent) * rotation * modelRotations[bone]);
    }

    /// <summary>Back to the bind pose.</summary>
    public void Reset()
    {
        for (int i = 0; i < Rotations.Length; i++)
        {
            SkeletonBone bone = Skeleton.Bones[i];
            int parent = parents[i];
            Rotations[i] = parent < 0 ? bone.Rotation : Quaternion.Conjugate(Skeleton.Bones[parent].Rotation) * bone.Rotation;
            Offsets[i] = bone.Offset;
        }

        Resolve();
    }

    public void CopyFrom(SkeletonPose other)
    {
        other.Rotations.CopyTo(Rotations.AsSpan());
        other.Offsets.CopyTo(Offsets.AsSpan());
    }

    /// <summary>Mixes another pose in, on the bones of the mask.</summary>
    public void Blend(SkeletonPose other, float weight, BoneMask mask)
    {
        foreach (int bone in mask.Bones)
        {
            Rotations[bone] = Nlerp(Rotations[bone], other.Rotations[bone], weight);
            Offsets[bone] = Vector3.Lerp(Offsets[bone], other.Offsets[bone], weight);
        }
    }

    /// <summary>Forward kinematics: computes every bone's model-space pose from the root outwards.</summary>
    public void Resolve()
    {
        for (int i = 0; i < parents.Length; i++)
        {
            int parent = parents[i];
            if (parent < 0)
            {
                modelRotations[i] = Rotations[i];
                modelPositions[i] = Offsets[i];
                continue;
            }

            modelRotations[i] = modelRotations[parent] * Rotations[i];
            modelPositions[i] = modelPositions[parent] + Vector3.Transform(Offsets[i], modelRotations[parent]);
        }
    }

    /// <summary>The matrices that move skin from the bind pose to this one, for row vectors. Valid after <see cref="Resolve"/>.</summary>
    /// <param name="stature">That of the figure which has this pose.</param>
    public void WriteSkin(Span<Matrix4x4> matrices, Stature? stature = null)
    {
        for (int i = 0; i < parents.Length; i++)
        {
            SkeletonBone bone = Skeleton.Bones[i];
            Quaternion moved = modelRotations[i] * Quaternion.Conjugate(bone.Rotation);
            float size = stature?.SkinScale(i) ?? 1f;
            Matrix4x4 matrix = Matrix4x4.CreateScale(size) * Matrix4x4.CreateFromQuaternion(moved);
            matrix.Translation = modelPositions[i] - Vector3.Transform(bone.Position * size, moved);
            matrices[i] = matrix;
        }
    }

    /// <summary>Fills in what cloth follows, behind the matrices of the bones that it hangs on.</summary>
    public void WriteDrapes(Span<Matrix4x4> matrices)
    {
        for (int i = 0; i < Skeleton.Draped.Count; i++)
        {
            int bone = Skeleton.Draped[i];
            Vector3 along = Vector3.Transform(Vector3.UnitX, modelRotations[bone]);
            matrices[Skeleton.Count + i] = Fallen(matrices[bone], modelPositions[bone], along);
        }

        for (int i = 0; i < Skeleton.Spanned.Count; i++)
        {
            WriteSpan(matrices, Skeleton.Spanned[i], Skeleton.SpanAt(i));
        }

        for (int i = 0; i < Skeleton.Rounded.Count; i++)
        {
            WriteRounded(matrices, Skeleton.Rounded[i], Skeleton.RoundedAt(i));
        }
    }

    /// <summary>The joint takes half of the swing, and the limb's length takes the twist in thirds.</summary>
    private void WriteRounded(Span<Matrix4x4> matrices, int bone, RoundedLimb limb)
    {
        int parent = parents[bone];
        Quaternion above = modelRotations[parent] * Quaternion.Conjugate(Skeleton.Bones[parent].Rotation),
            moved = modelRotations[bone] * Quaternion.Conjugate(Skeleton.Bones[bone].Rotation),
            turn = Quaternion.Conjugate(above) * moved;
        Vector3 along = Down(Skeleton.Bones[bone].Rotation);
        float twist = Angles.Twist(turn, along);
        Quaternion Untwisted(float share) => moved * Quaternion.CreateFromAxisAngle(along, -twist * share);
        Matrix4x4 Turned(Span<Matrix4x4> matrices, Quaternion rotation)
        {
            Matrix4x4 matrix = matrices[bone];
            matrix.Translation -= modelPositions[bone];
            matrix *= Matrix4x4.CreateFromQuaternion(rotation * Quaternion.Conjugate(moved));
            matrix.Translation += modelPositions[bone];
            return matrix;
        }

        Quaternion lifted = Untwisted(1);
        matrices[limb.Joint] = Turned(matrices, Nlerp(above, lifted, 0.5f));
        matrices[limb.Top] = Turned(matrices, lifted);
        matrices[limb.Upper] = Turned(matrices, Untwisted(2 / 3f));
        matrices[limb.Lower] = Turned(matrices, Untwisted(1 / 3f));
    }

    private void WriteSpan(Span<Matrix4x4> matrices, (int One, int Other) legs, SpannedCloth cloth)
    {
        (int one, int other) = legs;
        SkeletonBone first = Skeleton.Bones[one],
            second = Skeleton.Bones[other];
        int above = parents[one];
        Quaternion facing = modelRotations[above] * Quaternion.Conjugate(Skeleton.Bones[above].Rotation);
        Vector3 aside = Vector3.Normalize(first.Position - second.Position),
            wayOne = Down(modelRotations[one]),
            wayOther = Down(modelRotations[other]),
            halfway = (one == Missing ? wayOther : wayOne) + (other == Missing ? wayOne : wayOther),
            hangs = Vector3.Normalize(Down(first.Rotation) + Down(second.Rotation));
        float size = new Vector3(matrices[one].M11, matrices[one].M12, matrices[one].M13).Length();
        var skirt = new Skirt(facing, Vector3.Transform(aside, facing), size);
        var middle = new Skirt.Leg(
            (first.Position + second.Position) / 2f,
            hangs,
            (modelPositions[one] + modelPositions[other]) / 2f,
            Vector3.Normalize(halfway + Vector3.Transform(hangs, facing) * 0.1f)
        );
        (matrices[cloth.Gap.Taut], matrices[cloth.Gap.Fallen]) = skirt.Between(
            middle,
            Missing < 0 ? wayOne - wayOther : Vector3.Zero
        );
        (matrices[cloth.One.Taut], matrices[cloth.One.Fallen]) = skirt.On(
            new Skirt.Leg(first.Position, Down(first.Rotation), modelPositions[one], wayOne)
        );
        (matrices[cloth.Other.Taut], matrices[cloth.Other.Fallen]) = (skirt with { Aside = -skirt.Aside }).On(
            new Skirt.Leg(second.Position, Down(second.Rotation), modelPositions[other], wayOther)
        );
    }

    /// <summary>Where the next bone lies: see <see cref="Skeleton.Axes"/>.</summary>
    private static Vector3 Down(Quaternion bone) => Vector3.Transform(-Vector3.UnitX, bone);

    /// <summary>Flattened towards a bone, from above and from below: fully where the bone lies level, not at all where it is upright.</summary>
    private static Matrix4x4 Fallen(Matrix4x4 matrix, Vector3 joint, Vector3 along)
    {
        Matrix4x4 flat = Matrix4x4.Identity;
        Vector3 across = Vector3.UnitY - along * along.Y,
            fall = across * Skeleton.Fall;
        (flat.M11, flat.M12, flat.M13) = (1 - fall.X * across.X, -fall.X * across.Y, -fall.X * across.Z);
        (flat.M21, flat.M22, flat.M23) = (-fall.Y * across.X, 1 - fall.Y * across.Y, -fall.Y * across.Z);
        (flat.M31, flat.M32, flat.M33) = (-fall.Z * across.X, -fall.Z * across.Y, 1 - fall.Z * across.Z);
        matrix.Translation -= joint;
        matrix *= flat;
        matrix.Translation += joint;
        return matrix;
    }

    /// <summary>Puts a bone where it should be as seen from the root, whatever its parent does.</summary>
    internal void SetModelPose(int bone, Vector3 position, Quaternion rotation)
    {
        int parent = parents[bone];
        Quaternion above = parent < 0 ? Quaternion.Identity : Quaternion.Conjugate(modelRotations[parent]);
        Rotations[bone] = Quaternion.Normalize(above * rotation);
        Offsets[bone] = Vector3.Transform(position - (parent < 0 ? Vector3.Zero : modelPositions[parent]), above);
        modelRotations[bone] = rotation;
        modelPositions[bone] = position;
    }

    /// <summary>Follows the parent again, after the parent was forced somewhere.</summary>
    internal void Follow(int bone)
    {
        int parent = parents[bone];
        if (parent >= 0)
        {
            modelRotations[bone] = modelRotations[parent] * Rotations[bone];
            modelPositions[bone] = modelPositions[parent] + Vector3.Transform(Offsets[bone], modelRotations[parent]);
        }
    }

    /// <summary>Normalized lerp. For the small steps between keys it matches slerp.</summary>
    public static Quaternion Nlerp(Quaternion a, Quaternion b, float share)
    {
        Vector4 from = a.AsVector4(),
            to = b.AsVector4();
        float near = Vector4.Dot(from, to) < 0 ? -share : share;
        Vector4 mixed = from * (1 - share) + to * near;
        mixed *= 1 / MathF.Sqrt(Vector4.Dot(mixed, mixed));
        return mixed.AsQuaternion();
    }
}
