namespace SableFen.Engine;

/// <summary>Shows a mesh where its object is.</summary>
public sealed class MeshDrawer : Component
{
    private Mesh? mesh;
    private Material? material;
    private Material[]? partMaterials;

    public Mesh? Mesh
    {
        get => mesh;
        set
        {
            mesh = value;
            StaticChanged();
        }
    }

    public Material? Material
    {
        get => material;
        set
        {
            material = value;
            StaticChanged();
        }
    }

    /// <summary>One material for each part of the mesh, in their order; none where all parts share one.</summary>
    public Material[]? PartMaterials
    {
        get => partMaterials;
        set
        {
            partMaterials = value;
            StaticChanged();
        }
    }

    public bool CastsShadow { get; set; } = true;

    /// <summary>It never moves, so it may be drawn in one go with others of the same material.</summary>
    public bool IsStatic { get; init; }

    internal Material? MaterialOf(int part) =>
        partMaterials is { Length: > 0 } own ? own[Math.Min(part, own.Length - 1)] : material;

    protected internal override void Enabled()
    {
        Stage.Current.Meshes.Add(this);
        StaticChanged();
    }

    protected internal override void Disabled()
    {
        Stage.Leave(Stage.Current.Meshes, this);
        StaticChanged();
    }

    private void StaticChanged()
    {
        if (IsStatic && IsWorking)
        {
            Stage.Current.StaticVersion++;
        }
    }
}
