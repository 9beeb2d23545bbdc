/*
 * Fans each face into triangles, halves their edges where shading or shape would interpolate
 * badly, and writes painted vertices into one mesh. Bake makes a new baker per model; AddTriangle
 * recurses until Need reports 0 for the three edges or the level limit is met, then IndexOf reuses
 * a vertex or has Paint make it. Need and Paint both read openness through one cache, so probing
 * an edge's middle is not wasted if it becomes a vertex. Work stays in undented model units until
 * Paint applies dents and scales.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.HardSurface;

/// <summary>Turns parts into a mesh for <see cref="HardMaterial"/>: wear from curvature, shade and dirt from occlusion, grain by box mapping.</summary>
public sealed class MeshBaker
{
    /// <summary>How often an edge may be halved.</summary>
    private const int Levels = 3;

    private readonly MeshData mesh = new();
    /// <summary>
    /// The look is part of the key, so corners that differ in finish, grain axis or edge wear get
    /// separate vertices.
    /// </summary>
    private readonly Dictionary<(FaceVertex, Look), int> indices = [];
    /// <summary>
    /// Keyed without the look, because occlusion depends on position and normal alone.
    /// </summary>
    private readonly Dictionary<FaceVertex, float> openness = [];
    private readonly Occlusion occlusion;
    private readonly Weathering weathering;
    private readonly bool isOnGround;

    private MeshBaker(Part model, Weathering weathering)
    {
        occlusion = new Occlusion(model);
        this.weathering = weathering;
        isOnGround = weathering.IsOnGround && GroundOcclusion.StandsOnIt(model.Bounds.Min.Y * weathering.Unit);
    }

    /// <summary>A mesh in metres.</summary>
    public static MeshData Bake(Part model, Weathering weathering)
    {
        var baker = new MeshBaker(model, weathering);
        foreach (Face face in model.Faces)
        {
            Vector3 n = Vector3.Abs(face.Normal);
            // On equal components X wins over Y, and Y over Z: a normal of (0.7, 0.7, 0) gives
            // axis 0.
            var look = new Look(
                face.Finish,
                n.X >= n.Y && n.X >= n.Z ? 0
                    : n.Y >= n.Z ? 1
                    : 2,
                EdgeOf(face)
            );
            // The fan from corner 0 needs a convex face; a quad gives 0-1-2 and 0-2-3.
            for (int i = 2; i < face.Vertices.Length; i++)
            {
                baker.AddTriangle(new(face.Vertices[0]), new(face.Vertices[i - 1]), new(face.Vertices[i]), look);
            }
        }

        return baker.mesh;
    }

    /// <summary>No other finish is nearly metal and never wears.</summary>
    public static bool IsGlass(in Vertex vertex) => vertex.Paint.X == Byte4.Of(Finish.Glass.Metal, 0f, 0f, 0f).X && vertex.Paint.W == 0;

    /// <summary>1 on a tight outer bevel, 0 on what is flat, hollow or widely rounded: from the face's greatest curvature.</summary>
    private static float EdgeOf(Face face)
    {
        // Starting at 0 drops hollow edges, whose normals converge and give a negative value.
        float curvature = 0;
        for (int i = 0; i < face.Vertices.Length; i++)
        {
            FaceVertex a = face.Vertices[i],
                b = face.Vertices[(i + 1) % face.Vertices.Length];
            Vector3 side = b.Position - a.Position;
            // Change of normal per unit length, about 1 / radius. The 0.01 floor avoids dividing
            // by zero where corners coincide.
            curvature = MathF.Max(curvature, Vector3.Dot(b.Normal - a.Normal, side) / MathF.Max(side.LengthSquared(), 0.01f));
        }

        // Radius 1 gives 1, radius 2 gives 0.5, radius 4 or more gives 0. Rounding to quarters
        // keeps looks few, so that more vertices are shared.
        return MathF.Round(Math.Clamp((curvature - 0.25f) * 2, 0, 1) * 4) / 4;
    }

    /// <summary>Bisects the longest edge that needs it. That depends on the edge alone, so neighbours split alike and no crack opens.</summary>
    private void AddTriangle(Node a, Node b, Node c, Look look)
    {
        float Length(Node from, Node to) => Math.Max(from.Level, to.Level) < Levels ? Need(from.Vertex, to.Vertex) : 0;
        float ab = Length(a, b),
            bc = Length(b, c),
            ca = Length(c, a);
        // Lengths are never negative, so the sum is 0 only when no edge needs splitting.
        if (ab + bc + ca == 0)
        {
            mesh.AddTriangle(IndexOf(a.Vertex, look), IndexOf(b.Vertex, look), IndexOf(c.Vertex, look));
            return;
        }

        (a, b, c) =
            ab >= bc && ab >= ca ? (a, b, c)
            : bc >= ca ? (b, c, a)
            : (c, a, b);
        // One level above the higher end, which bounds the recursion: an edge touching a node of
        // level 3 is not split again.
        var middle = new Node(FaceVertex.Lerp(a.Vertex, b.Vertex, 0.5f), Math.Max(a.Level, b.Level) + 1);
        AddTriangle(a, middle, c, look);
        AddTriangle(middle, b, c, look);
    }

    /// <summary>The length of an edge whose middle differs from what its ends would give it; otherwise 0.</summary>
    private float Need(FaceVertex a, FaceVertex b)
    {
        float length = Vector3.Distance(a.Position, b.Position);
        // Tested first, so short edges cost no occlusion rays.
        if (length < weathering.Detail)
        {
            return 0;
        }

        FaceVertex middle = FaceVertex.Lerp(a, b, 0.5f);
        float Error(Func<Vector3, float>? field) => field == null ? 0 : MathF.Abs(field(middle.Position) - (field(a.Position) + field(b.Position)) / 2);
        bool isBent = weathering.Dents is { } dent && Vector3.Distance(dent(middle.Position), (dent(a.Position) + dent(b.Position)) / 2) > 0.4f;
        float shade = MathF.Abs(Openness(middle) - (Openness(a) + Openness(b)) / 2);
        return isBent || shade > 0.2f || Error(weathering.Wear) + Error(weathering.Grime) > 0.14f ? length : 0;
    }

    /// <summary>
    /// The first request casts the rays and stores the result; the open shares of model and ground
    /// multiply.
    /// </summary>
    private float Openness(FaceVertex vertex) =>
        openness.TryGetValue(vertex, out float open) ? open : openness[vertex] = occlusion.Openness(vertex) * (1f - HiddenByGround(vertex));

    private float HiddenByGround(FaceVertex vertex) => isOnGround ? GroundOcclusion.HiddenAt(vertex.Position.Y * weathering.Unit, vertex.Normal) : 0f;

    private int IndexOf(FaceVertex vertex, Look look)
    {
        if (!indices.TryGetValue((vertex, look), out int index))
        {
            // The count before adding is the index that the new vertex gets.
            indices[(vertex, look)] = index = mesh.Vertices.Count;
            mesh.Vertices.Add(Paint(vertex, look));
        }

        return index;
    }

    private Vertex Paint(FaceVertex vertex, Look look)
    {
        Finish finish = look.Finish;
        Vector3 p = vertex.Position;
        float open = Openness(vertex);
        // Dirt gathers where openness is below 0.85: at 0.35 it is 0.5 * 0.6 = 0.3, before grime
        // adds up to half its value.
        float dirt = Math.Clamp((0.85f - open) * 0.6f, 0, 0.4f) + (weathering.Grime?.Invoke(p) ?? 0) * 0.5f;
        // Without a wear field, 0.23 is the floor, even on flat faces; a fully open, tight edge
        // reaches 0.72. The finish then scales either.
        float wear = MathF.Max(look.Edge * 0.72f * open, weathering.Wear?.Invoke(p) ?? 0.23f) * finish.Wear;
        Vector3 color = Vector3.Lerp(finish.Color, Vector3.Min(weathering.Dirt, finish.Color * 2), dirt);
        // Only the output is dented. Openness, wear, grime and texture coordinates use the
        // undented point, so the grain moves along with the dent.
        FaceVertex placed = weathering.Dents is { } dent ? Part.Warped(vertex, dent) : vertex;
        return new Vertex
        {
            Position = placed.Position * weathering.Unit,
            Normal = placed.Normal,
            Tint = Byte4.Of(color.X, color.Y, color.Z, 0.25f + 0.75f * open),
            TexCoord =
                (
                    look.Axis == 0 ? new Vector2(p.Z, p.Y)
                    : look.Axis == 1 ? new Vector2(p.Z, p.X)
                    : new Vector2(p.X, p.Y)
                ) / finish.GrainSize,
            Paint = Byte4.Of(finish.Metal, finish.Gloss * (1 - dirt * 0.6f), (int)finish.Grain / 2f, wear),
        };
    }

    private readonly record struct Node(FaceVertex Vertex, int Level = 0);

    /// <param name="Axis">Along which the grain is projected.</param>
    private readonly record struct Look(Finish Finish, int Axis, float Edge);
}
