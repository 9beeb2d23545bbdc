using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Equipment;

/// <summary>Colours for what zombies still wear and carry: once kept well, then years of rain, and some blood.</summary>
/// <param name="dyes">What each material looked like new.</param>
/// <param name="stains">Where blood has soaked in.</param>
public sealed class EquipmentPainter(IReadOnlyDictionary<MaterialId, Dye> dyes, params Stain[] stains)
{
    public Paint PaintAt(SurfacePoint point)
    {
        Vector3 p = point.Position;
        Dye dye = dyes.TryGetValue(point.MaterialId, out Dye own) ? own : Dye.Of(0.15f, 0.14f, 0.13f) with { Gloss = 0.3f };
        float dirt = Math.Clamp(Noise.Fbm(p * 11) * 1.9f - 0.62f + (1 - point.AmbientOcclusion) * 0.5f, 0, 0.9f);
        float runs = Noise.At(p * new Vector3(55, 5, 55)) * Noise.At(p * 4 + new Vector3(9));
        Vector3 color = Vector3.Lerp(dye.Clean, dye.Dirty, Math.Clamp(dirt + runs * 0.5f, 0, 1));
        if (dye.Stripes > 0)
        {
            // Grain and planks: bands across, of many widths.
            color = Vector3.Lerp(color, dye.Second, Noise.Fbm(p * new Vector3(1 / dye.Stripes, 3, 9)) * 0.9f);
        }

        float blood = 0;
        foreach (Stain stain in stains)
        {
            blood = MathF.Max(blood, stain.At(p));
        }

        // Riot helmets are moulded: nothing bright lies under their colour.
        bool isMetal = point.MaterialId is MaterialId.Steel or MaterialId.Chrome;
        return new Paint(
            color,
            dye.Gloss,
            blood * 0.9f,
            Weave: dye.Gloss > 0 ? 0.1f : 0.8f,
            Wear: isMetal ? Math.Clamp(point.Convexity * 1.1f - 0.45f, 0, 0.55f) : 0
        );
    }
}
