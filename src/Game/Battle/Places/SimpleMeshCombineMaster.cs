using SableFen.Engine;

namespace SableFen.Game.Battle.Places;

/// <summary>Marks the root of geometry that was merged into one mesh a material. It does nothing at run time.</summary>
public sealed class SimpleMeshCombineMaster : Component
{
    /// <summary>Off for all places: their light is baked into the vertices.</summary>
    public bool generateLightmapUV;
}
