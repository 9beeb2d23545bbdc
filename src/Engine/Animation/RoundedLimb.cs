namespace SableFen.Engine;

/// <summary>Matrices that the skin of a limb follows from its parent down to where it follows the bone itself.</summary>
/// <param name="Joint">Lifted half as far as the bone.</param>
/// <param name="Top">Lifted as the bone is, but not turned about itself.</param>
/// <param name="Upper">Turned by a third.</param>
/// <param name="Lower">Turned by two thirds.</param>
public readonly record struct RoundedLimb(int Joint, int Top, int Upper, int Lower);
