namespace SableFen.Engine;

/// <summary>Shows a mesh where its object is.</summary>
public sealed class MeshRenderer : Component
{
    public Mesh? Mesh { get; set; }

    public Material? Material { get; set; }

    /// <summary>One material for each part of the mesh, in their order; none where all parts share one.</summary>
    public Material[]? PartMaterials { get; set; }

    public bool CastsShadow { get; set; } = true;

    protected internal override void Enabled() => RenderScene.Current.Meshes.Add(this);

    protected internal override void Disabled() => RenderScene.SwapRemove(RenderScene.Current.Meshes, this);
}
