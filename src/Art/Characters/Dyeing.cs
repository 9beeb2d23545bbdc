using SableFen.Engine;

namespace SableFen.Art.Characters;

/// <summary>Tells people in the same clothes apart. A dye colours the brightness that is there; its alpha is how much it covers.</summary>
internal static class Dyeing
{
    /// <param name="waist">Metres in the bind pose: cloth above it belongs to the top.</param>
    /// <param name="neck">As high, and cloth above it is a cap.</param>
    public static Material WithDyes(this Material cloth, Color top, Color legs, Color cap, float waist, float neck) =>
        cloth.With("dyedTop", top).With("dyedLegs", legs).With("dyedCap", cap).With("waist", waist).With("neck", neck);
}
