namespace SableFen.Art.HardSurface;

/// <summary>The tiled detail of a finish: a channel of <see cref="HardMaterial"/>'s texture.</summary>
public enum Grain
{
    Mottle,

    /// <summary>Runs along z.</summary>
    Wood,

    /// <summary>Crossed lines: chequering when coarse, weave when fine.</summary>
    Mesh,
}
