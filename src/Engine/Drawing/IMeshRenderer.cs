namespace SableFen.Engine;

/// <summary>What a <see cref="MeshRenderer"/> and a <see cref="SkinnedRenderer"/> have in common.</summary>
public interface IMeshRenderer
{
    Material? Material { get; set; }

    bool CastsShadow { get; set; }

    /// <summary>Its own, if it lies on one.</summary>
    ContactShadow? Shadow { get; set; }
}
