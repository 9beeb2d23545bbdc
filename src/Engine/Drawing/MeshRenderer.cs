using System.Numerics;

namespace SableFen.Engine;

/// <summary>Shows a mesh where its object is.</summary>
public sealed class MeshRenderer : Component, IMeshRenderer
{
    /// <summary>How far from an outlook an eye may be, in metres: a player leans, and his view sways.</summary>
    public const float OutlookSize = 0.3f;

    public Mesh? Mesh { get; set; }

    public Material? Material { get; set; }

    /// <summary>One material for each part of the mesh, in their order; none where all parts share one.</summary>
    public Material[]? PartMaterials { get; set; }

    public bool CastsShadow { get; set; } = true;

    public float? LiesOn { get; set; }

    /// <summary>Eyes to which the scene hides the mesh's second part. It is left out for them, and for whoever looks from close by.</summary>
    public Vector3[] Outlooks { get; set; } = [];

    /// <summary>The scene hides all of the mesh from its outlooks, not the second part alone.</summary>
    public bool IsWhollyHidden { get; set; }

    /// <summary>One bit for each part that this eye does not see.</summary>
    internal uint HiddenFrom(Vector3 eye)
    {
        foreach (Vector3 outlook in Outlooks)
        {
            if (Vector3.DistanceSquared(eye, outlook) < OutlookSize * OutlookSize)
            {
                return IsWhollyHidden ? uint.MaxValue : 2u;
            }
        }

        return 0u;
    }

    protected internal override void Enabled() => RenderScene.Current.Meshes.Add(this);

    protected internal override void Disabled() => RenderScene.SwapRemove(RenderScene.Current.Meshes, this);
}
