namespace SableFen.Engine;

public sealed partial class Mesh
{
    private const float LodRatio = 0.36f,
        LodTolerance = 0.6f,
        StalledRatio = 0.9f;

    /// <summary>The recipe is kept because the cache keys of the LODs follow from it.</summary>
    private readonly (string Name, Func<MeshData> Recipe)? cached;
    private int triangles;
    private Mesh? nextLod;

    /// <summary>Of the LOD that this one was made from.</summary>
    private int finerTriangles = int.MaxValue;

    /// <summary>A mesh that has less is not simplified any further.</summary>
    public int FewestTriangles { get; init; } = 600;

    /// <summary>It is simplified only where fewer triangles than this are wanted: split normals tear, which shows from close by.</summary>
    public float SimplifiedBelow { get; init; } = float.PositiveInfinity;

    /// <summary>The share of the triangles that are usual for its height which it needs: a lamp post fills little of the picture.</summary>
    public float Fullness { get; init; } = 1f;

    /// <summary>
    /// For dense, sculpted meshes: simplified levels of detail are used when it is small on screen.
    /// They are generated from this mesh and cached like it.
    /// </summary>
    public bool HasLods { get; init; }

    /// <summary>LODs keep more triangles on what this bone carries: a head without a painted face.</summary>
    public int? FaceBone { get; init; }

    /// <summary>A hand-made LOD for a mesh without generated ones: the simplifier would tear split normals apart.</summary>
    public Mesh? Distant { get; init; }

    public int Triangles => triangles > 0 ? triangles : triangles = Math.Max(1, Data.Indices.Count / 3);

    /// <summary>The next LOD, with about a third of the triangles; null if it has few already, or the simplifier got no further.</summary>
    internal Mesh? NextLod
    {
        get
        {
            if (!HasLods || Triangles < FewestTriangles || Triangles > finerTriangles * StalledRatio)
            {
                return Distant;
            }

            lock (guard)
            {
                return nextLod ??= Simplify();
            }
        }
    }

    /// <summary>The coarsest LOD that still has nearly this many triangles.</summary>
    public Mesh LodFor(float wanted)
    {
        Mesh mesh = this;
        while (wanted < mesh.SimplifiedBelow && mesh.Triangles * LodRatio >= wanted * LodTolerance && mesh.NextLod is { } next)
        {
            mesh = next;
        }

        return mesh;
    }

    /// <param name="distance">In metres; fog hides details.</param>
    /// <param name="height">As a share of the picture's.</param>
    internal Mesh LodAt(float distance, float height, Quality quality) =>
        LodFor(quality.TrianglesOf(height) * Fullness * Atmosphere.Current.DetailAt(distance));

    private Mesh Simplify()
    {
        MeshData Make() => MeshSimplifier.Simplify(Data, (int)(Triangles * LodRatio), FaceBone);
        return cached is var (name, _)
            ? new Mesh($"{name}~", Make)
            {
                HasLods = true,
                FaceBone = FaceBone,
                FewestTriangles = FewestTriangles,
                partNames = partNames,
                finerTriangles = Triangles,
            }
            : new Mesh(Make)
            {
                HasLods = true,
                FaceBone = FaceBone,
                FewestTriangles = FewestTriangles,
                partNames = partNames,
                finerTriangles = Triangles,
            };
    }
}
