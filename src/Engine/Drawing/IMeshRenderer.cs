namespace SableFen.Engine;

/// <summary>What a <see cref="MeshRenderer"/> and a <see cref="SkinnedRenderer"/> have in common.</summary>
public interface IMeshRenderer
{
    Material? Material { get; set; }

    bool CastsShadow { get; set; }

    /// <summary>
    /// The height of the ground on which it lies. What marks the ground is drawn nearer to the eye than it is, and would show on flat things
    /// unless they are, too.
    /// </summary>
    float? LiesAt { get; set; }

    /// <summary>Its own, if it lies on one: that is drawn before it, and so can't darken it.</summary>
    ContactShadow? Shadow { get; set; }
}
