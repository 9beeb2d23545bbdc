namespace SableFen.Engine;

public sealed partial class Mesh
{
    private const int FewestTriangles = 600;
    private const float Share = 0.36f, Nearly = 0.6f;

    private readonly (Type Recipe, string Name, string[] Sources)? kept;
    private int triangles;
    private Mesh? simpler;

    /// <summary>
    /// Dense all over, as sculpting makes it: where it fills little of the picture, versions with fewer triangles stand in.
    /// They are made from this one, and kept like it.
    /// </summary>
    public bool IsSculpted { get; init; }

    public int Triangles => triangles > 0 ? triangles : triangles = Math.Max(1, Data.Indices.Count / 3);

    /// <summary>The same shape and parts with about a third of the triangles; none where it has few already.</summary>
    internal Mesh? Simpler
    {
        get
        {
            if (!IsSculpted || Triangles < FewestTriangles)
            {
                return null;
            }

            lock (guard)
            {
                return simpler ??= Simplify();
            }
        }
    }

    /// <summary>The simplest version that still has nearly so many triangles.</summary>
    public Mesh With(float wanted)
    {
        Mesh mesh = this;
        while (mesh.IsSculpted && mesh.Triangles * Share >= wanted * Nearly && mesh.Simpler is { } next)
        {
            mesh = next;
        }

        return mesh;
    }

    private Mesh Simplify()
    {
        MeshData Make() => MeshSimplifier.Simplify(Data, (int)(Triangles * Share));
        return kept is var (recipe, name, sources)
            ? new Mesh(recipe, $"{name}~{MeshSimplifier.Version}", sources, Make) { IsSculpted = true, partNames = partNames }
            : new Mesh(Make) { IsSculpted = true, partNames = partNames };
    }
}
