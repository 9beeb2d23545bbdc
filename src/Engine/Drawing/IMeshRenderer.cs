namespace SableFen.Engine;

/// <summary>What a <see cref="MeshRenderer"/> and a <see cref="SkinnedRenderer"/> have in common.</summary>
public interface IMeshRenderer
{
    Material? Material { get; set; }

    bool CastsShadow { get; set; }

    /// <summary>
    /// The height of the ground under a thing that lies flat. Decals on that ground are drawn a little nearer to the eye than it is, and would
    /// show on the thing unless that is moved as far.
    /// </summary>
    float? LiesOn { get; set; }
}
