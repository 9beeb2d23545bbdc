namespace SableFen.Engine;

/// <summary>Shows a mesh where its object is.</summary>
public sealed class MeshDrawer : Component
{
    public Mesh? Mesh { get; set; }

    public Material? Material { get; set; }

    /// <summary>One material for each part of the mesh, in their order; none where all parts share one.</summary>
    public Material[]? PartMaterials { get; set; }

    public bool CastsShadow { get; set; } = true;

    protected internal override void Enabled() => Stage.Current.Meshes.Add(this);

    protected internal override void Disabled() => Stage.Leave(Stage.Current.Meshes, this);
}
