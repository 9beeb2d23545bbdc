using System.Numerics;
using System.Runtime.InteropServices;

namespace SableFen.Engine;

[StructLayout(LayoutKind.Sequential)]
public struct Vertex
{
    public Vector3 Position;
    public Vector3 Normal;

    /// <summary>Vertex colour; alpha is ambient occlusion (1 is unoccluded).</summary>
    public Byte4 Tint;

    /// <summary>UV; v grows downwards. Painted things: grime and rust. Hair has -1 instead of rust, down to -2 where its strands have ended.</summary>
    public Vector2 TexCoord;

    /// <summary>Painted things: blood, gloss, weave and wear.</summary>
    public Byte4 Paint;

    /// <summary>Up to four bone indices, and their skinning weights.</summary>
    public Byte4 Bones;
    public Byte4 Weights;
}

/// <summary>A named submesh: it can have its own material, or be hidden alone.</summary>
public readonly record struct MeshPart(string Name, int FirstIndex, int IndexCount);

/// <summary>
/// CPU-side mesh geometry. The vertices of a triangle a, b, c are wound so that
/// (b - a) × (c - a) points outwards.
/// </summary>
public sealed class MeshData
{
    private const int FileMagic = 0x314D4653;

    public List<Vertex> Vertices { get; private set; } = [];

    public List<int> Indices { get; private set; } = [];

    /// <summary>Empty when the whole mesh is one part.</summary>
    public List<MeshPart> Parts { get; } = [];

    /// <summary>Made ahead, where the cells of the triangles alone would be smaller.</summary>
    internal MeshCells? Cells { get; set; }

    public void AddTriangle(int a, int b, int c)
    {
        Indices.Add(a);
        Indices.Add(b);
        Indices.Add(c);
    }

    public void AddQuad(int a, int b, int c, int d)
    {
        AddTriangle(a, b, c);
        AddTriangle(a, c, d);
    }

    /// <summary>The faces between vertices that were added row by row, from the left and from below as one sees them.</summary>
    public void AddGrid(int first, int rows, int columns)
    {
        for (int row = 0; row < rows; row++)
        {
            for (int column = 0; column < columns; column++)
            {
                int low = first + row * (columns + 1) + column,
                    above = low + columns + 1;
                AddQuad(low, above, above + 1, low + 1);
            }
        }
    }

    /// <summary>Adds another mesh, as a part of its own when it is given a name.</summary>
    public void Append(MeshData other, string? part = null) => Append(other, Matrix4x4.Identity, part);

    public void Append(MeshData other, in Matrix4x4 transform, string? part = null)
    {
        if (part != null)
        {
            Parts.Add(new MeshPart(part, Indices.Count, other.Indices.Count));
        }

        int start = Vertices.Count;
        Vertices.EnsureCapacity(start + other.Vertices.Count);
        bool moves = !transform.IsIdentity;
        foreach (Vertex vertex in other.Vertices)
        {
            Vertex moved = vertex;
            if (moves)
            {
                moved.Position = Vector3.Transform(vertex.Position, transform);
                moved.Normal = Vector3.Normalize(Vector3.TransformNormal(vertex.Normal, transform));
            }

            Vertices.Add(moved);
        }

        Indices.EnsureCapacity(Indices.Count + other.Indices.Count);
        foreach (int index in other.Indices)
        {
            Indices.Add(start + index);
        }
    }

    /// <summary>Drops triangles whose vertices are all hidden, for instance skin under cloth. Parts are not preserved.</summary>
    public MeshData Without(Func<Vector3, bool> hidden)
    {
        bool[] isHidden = new bool[Vertices.Count];
        ArtWorkers.For(0, isHidden.Length, i => isHidden[i] = hidden(Vertices[i].Position));
        bool IsLeft(int i) => !isHidden[Indices[i]] || !isHidden[Indices[i + 1]] || !isHidden[Indices[i + 2]];
        return With(Indices.Where((_, i) => IsLeft(i - i % 3)));
    }

    /// <summary>Other triangles between its vertices, with only those that they need. Parts are not preserved.</summary>
    public MeshData With(IEnumerable<int> indices)
    {
        int[] newIndex = new int[Vertices.Count];
        Array.Fill(newIndex, -1);
        var mesh = new MeshData();
        foreach (int old in indices)
        {
            if (newIndex[old] < 0)
            {
                newIndex[old] = mesh.Vertices.Count;
                mesh.Vertices.Add(Vertices[old]);
            }

            mesh.Indices.Add(newIndex[old]);
        }

        return mesh;
    }

    /// <summary>Mirrors in x and flips the winding, for meshes modelled with x to the left.</summary>
    public MeshData Mirrored()
    {
        foreach (ref Vertex vertex in CollectionsMarshal.AsSpan(Vertices))
        {
            vertex.Position.X = -vertex.Position.X;
            vertex.Normal.X = -vertex.Normal.X;
        }

        Span<int> indices = CollectionsMarshal.AsSpan(Indices);
        for (int i = 0; i + 2 < indices.Length; i += 3)
        {
            (indices[i + 1], indices[i + 2]) = (indices[i + 2], indices[i + 1]);
        }

        return this;
    }

    public Bounds FindBounds()
    {
        Bounds bounds = Bounds.Empty;
        foreach (ref readonly Vertex vertex in CollectionsMarshal.AsSpan(Vertices))
        {
            bounds = bounds.With(vertex.Position);
        }

        return bounds;
    }

    public byte[] ToBytes()
    {
        using var header = new MemoryStream();
        using var writer = new BinaryWriter(header);
        writer.Write(FileMagic);
        writer.Write(Vertices.Count);
        writer.Write(Indices.Count);
        writer.Write(Parts.Count);
        foreach (MeshPart part in Parts)
        {
            writer.Write(part.Name);
            writer.Write(part.FirstIndex);
            writer.Write(part.IndexCount);
        }

        return
        [
            .. header.GetBuffer().AsSpan(0, (int)header.Length),
            .. MemoryMarshal.AsBytes(CollectionsMarshal.AsSpan(Vertices)),
            .. MemoryMarshal.AsBytes(CollectionsMarshal.AsSpan(Indices)),
        ];
    }

    /// <exception cref="InvalidDataException">The bytes are not a whole mesh.</exception>
    public static MeshData FromBytes(byte[] bytes)
    {
        using var reader = new BinaryReader(new MemoryStream(bytes));
        if (bytes.Length < 16 || reader.ReadInt32() != FileMagic)
        {
            throw new InvalidDataException("These bytes are no mesh.");
        }

        var mesh = new MeshData();
        int vertices = reader.ReadInt32(),
            indices = reader.ReadInt32(),
            parts = reader.ReadInt32();
        for (int i = 0; i < parts; i++)
        {
            mesh.Parts.Add(new MeshPart(reader.ReadString(), reader.ReadInt32(), reader.ReadInt32()));
        }

        long expected = reader.BaseStream.Position + (long)vertices * Marshal.SizeOf<Vertex>() + (long)indices * sizeof(int);
        if (vertices < 0 || indices < 0 || expected != bytes.Length)
        {
            throw new InvalidDataException("The bytes of this mesh are cut off.");
        }

        CollectionsMarshal.SetCount(mesh.Vertices, vertices);
        CollectionsMarshal.SetCount(mesh.Indices, indices);
        reader.BaseStream.ReadExactly(MemoryMarshal.AsBytes(CollectionsMarshal.AsSpan(mesh.Vertices)));
        reader.BaseStream.ReadExactly(MemoryMarshal.AsBytes(CollectionsMarshal.AsSpan(mesh.Indices)));
        return mesh;
    }
}
