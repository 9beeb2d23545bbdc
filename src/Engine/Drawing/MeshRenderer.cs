namespace SableFen.Engine;

/// <summary>Shows a mesh where its object is.</summary>
public sealed class MeshRenderer : Component, IMeshRenderer
{
    public Mesh? Mesh { get; set; }

    public Material? Material { get; set; }

    /// <summary>One material for each part of the mesh, in their order; none where all parts share one.</summary>
    public Material[]? PartMaterials { get; set; }

    public bool CastsShadow { get; set; } = true;

    public float? LiesOn { get; set; }

    /// <summary>It neither moves nor breaks while the scene lasts, so it may hide other things, and is left out where it is hidden.</summary>
    public bool IsStill { get; set; }

    protected internal override void Enabled() => RenderScene.Current.Meshes.Add(this);

    protected internal override void Disabled()
    {
        RenderScene.SwapRemove(RenderScene.Current.Meshes, this);
        if (IsStill)
        {
            RenderScene.Current.Outlook = null; // What it hid is seen now.
        }
    }
}
