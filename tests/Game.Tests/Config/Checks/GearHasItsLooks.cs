using SableFen.Art.Fighters;
using SableFen.Engine;

namespace SableFen.Game.Tests.Config;

/// <summary>The bundle of the duels brings an icon and a material for every piece of gear, and names nothing that cannot be made.</summary>
public sealed class GearHasItsLooks : ContentCheck
{
    private const string Bundle = "PVP_Bundles";

    public override IEnumerable<string> Faults()
    {
        string[] art = [.. RegionsDownloadAllTheyNeed.Entries(Bundle, "art")];
        return
        [
            .. art.Where(path => !Atlases.Names(path).Any() && Assets.Load<object>(path) == null)
                .Select(path => $"{Bundle}: there is no {path}."),
            .. Rows(Tables.configGear, gear => !Atlases.Has(GearSprites.Atlas, gear.iconName)
                    ? $"there is no icon {gear.iconName}"
                : GearSet.Of(Assets.Load<Material>("Fighters/" + gear.materialName)) == null ? $"no set has {gear.materialName}"
                : !art.Contains("Fighters/" + gear.materialName) ? $"{Bundle} does not bring {gear.materialName}"
                : null),
        ];
    }
}
