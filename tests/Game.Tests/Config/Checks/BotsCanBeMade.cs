using System.Text.Json.Nodes;
using SableFen.Engine;
using SableFen.Game.Config;

namespace SableFen.Game.Tests.Config;

/// <summary>The rules of the PvP bots have names enough and full wheels, and find guns and gear for every player.</summary>
public sealed class BotsCanBeMade : ContentCheck
{
    private const int Names = 60,
        Places = 11,
        HighestMeasure = 200;

    public override IEnumerable<string> Faults()
    {
        JsonNode rules = JsonNode.Parse(File.ReadAllText(Resources.FileOf("Server/Bundles/FirstBundle/pvpbots", ".json")))!;
        string[] names = [.. rules["botalias"]!.AsArray().SelectMany(text => $"{text}".Split(';'))];
        if (
            names.Distinct().Count() < Names
            || !Array.TrueForAll(names, name => name.Split(',') is [{ Length: 2 }, { Length: > 0 }])
        )
        {
            yield return $"pvpbots needs {Names} different names, each as \"country,name\".";
        }

        if (rules["painpoint"]!.AsArray().Count != Places + 1)
        {
            yield return $"pvpbots needs a pain point for each of {Places} places.";
        }

        foreach (int measure in Enumerable.Range(-99, HighestMeasure + 100))
        {
            if (
                !rules["bot_stronger_counter"]!
                    .AsArray()
                    .Any(rule => (int)rule!["rMin"]! <= measure && measure < (int)rule["rMax"]!)
            )
            {
                yield return $"pvpbots has no number of stronger bots for {measure}.";
            }
        }

        foreach (int set in rules["gear_map"]!.AsArray().Chunk(2).Select(pair => (int)pair[1]!))
        {
            for (GearType type = GearType.Head; type < GearType.Total; type++)
            {
                if (!Tables.configGear.GetConfigsByType(type).Exists(gear => gear.gearId / 7 == set))
                {
                    yield return $"Gear set {set} has nothing for {type}.";
                }
            }
        }

        foreach (int region in Tables.configRegionMission.records.Select(mission => mission.RegionId).Distinct())
        {
            foreach (NewGunType kind in new[] { NewGunType.Riffle, NewGunType.ShotGun })
            {
                if (Tables.configItem.GetSpecGunNameByRegion(region, (int)kind).Count == 0)
                {
                    yield return $"Region {region} has no {kind} for bots.";
                }
            }
        }
    }
}
