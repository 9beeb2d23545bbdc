using System.Numerics;
using System.Runtime.InteropServices;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Creatures;

/// <summary>
/// A sculpture whose shapes are each bound to a bone. Skin weights come from the distance to the shapes and blend where
/// two meet. Works in the game's space: x right, y up, z forward.
/// </summary>
public sealed class SkinnedSculpture(Skeleton skeleton)
{
    private const int MaxBones = 4;

    private readonly List<(Shape Shape, int Bone)> lumps = [];
    private readonly List<Shell> shells = [];

    public Sculpture Sculpture { get; init; } = new();

    /// <summary>Over how many metres the skin changes from one lump to the next.</summary>
    public float Softness { get; init; } = 0.016f;

    /// <summary>So near to the middle nothing follows a limb of one side: a raised leg must not pull the chest along.</summary>
    public float Midline { get; init; } = 0.055f;

    public SkinnedSculpture Add(string bone, Shape shape, MaterialId materialId = MaterialId.Skin, float blend = 0.03f)
    {
        Sculpture.Add(shape, materialId, blend);
        lumps.Add((shape, skeleton.Index(bone)));
        return this;
    }

    /// <summary>A shell is painted with the body, and follows the shapes nearest to it.</summary>
    public SkinnedSculpture Add(Shell shell)
    {
        shells.Add(shell);
        return this;
    }

    public SkinnedSculpture Carve(Shape shape, MaterialId materialId, float blend = 0.006f)
    {
        Sculpture.Carve(shape, materialId, blend);
        return this;
    }

    public MeshData Build(Bounds bounds, float cell, Func<SurfacePoint, Paint> painter)
    {
        MeshData mesh = SurfaceNets.Build(Sculpture, bounds, cell, painter);
        shells.ForEach(shell => mesh.Append(shell.Build(painter)));
        Bind(mesh);
        return mesh;
    }

    /// <summary>Gives a mesh the weights of the nearest shapes: for shells that lie on this body.</summary>
    public void Bind(MeshData mesh)
    {
        Parallel.For(0, mesh.Vertices.Count, i =>
        {
            ref Vertex vertex = ref CollectionsMarshal.AsSpan(mesh.Vertices)[i];
            (vertex.Bones, vertex.Weights) = Follow(vertex.Position);
        });
    }

    /// <summary>Sculpts the pieces of a body side by side, and joins them in their order.</summary>
    public static MeshData Join(params Func<MeshData>[] pieces)
    {
        var meshes = new MeshData[pieces.Length];
        Parallel.For(0, pieces.Length, i => meshes[i] = pieces[i]());
        var body = new MeshData();
        foreach (MeshData piece in meshes)
        {
            body.Append(piece);
        }

        return body;
    }

    private (Byte4 Bones, Byte4 Weights) Follow(Vector3 p)
    {
        Span<float> shares = stackalloc float[skeleton.Count];
        shares.Clear();
        float nearest = float.MaxValue;
        foreach ((Shape shape, _) in lumps)
        {
            nearest = MathF.Min(nearest, shape.Distance(p));
        }

        foreach ((Shape shape, int bone) in lumps)
        {
            float side = MathF.Sign(skeleton.Bones[bone].Position.X);
            float own = side == 0 ? 1 : Math.Clamp(p.X * side / Midline, 0, 1);
            shares[bone] = MathF.Max(shares[bone], own * own * MathF.Exp((nearest - shape.Distance(p)) / Softness));
        }

        Span<byte> bones = stackalloc byte[MaxBones];
        Span<float> strongest = stackalloc float[MaxBones];
        float sum = 0;
        for (int i = 0; i < MaxBones; i++)
        {
            int best = 0;
            for (int other = 1; other < shares.Length; other++)
            {
                best = shares[other] > shares[best] ? other : best;
            }

            bones[i] = (byte)best;
            strongest[i] = shares[best];
            sum += shares[best];
            shares[best] = 0;
        }

        byte Part(float share) => (byte)(share / sum * 255 + 0.5f);
        byte second = Part(strongest[1]),
            third = Part(strongest[2]),
            fourth = Part(strongest[3]);
        return (new Byte4(bones[0], bones[1], bones[2], bones[3]), new Byte4((byte)(255 - second - third - fourth), second, third, fourth));
    }
}

/// <summary>A hoop around a point, seen along its axis.</summary>
public sealed record Hoop(Vector3 Centre, Vector3 Axis, float Radius, float Thickness) : Shape
{
    private readonly Vector3 axis = Vector3.Normalize(Axis);

    public override float Distance(Vector3 p)
    {
        Vector3 offset = p - Centre;
        float along = Vector3.Dot(offset, axis);
        float across = (offset - axis * along).Length() - Radius;
        return MathF.Sqrt(across * across + along * along) - Thickness;
    }
}
