namespace SableFen.Game.Core;

/// <summary>Switches of the world map.</summary>
public sealed partial class VSystem
{
    /// <summary>Effects over the chart; all are off.</summary>
    public bool useMapEffect_Flame,
        useMapEffect_Snow,
        useMapEffect_Cloud,
        useMapEffect_Scanner;

    /// <summary>The bank's badge tells of a running starter offer.</summary>
    public bool showNotiForPromoPack = true;
}
