using System.Text.Json;
using System.Text.Json.Nodes;
using SableFen.Engine;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Config;
using SableFen.Game.Zombies;

namespace SableFen.Game.Tests.Config;

/// <summary>A region's bundles and their parents name every place and kind that its battles need and the game does not bring.</summary>
public sealed class RegionsDownloadAllTheyNeed : ContentCheck
{
    public override IEnumerable<string> Faults() =>
        ConfigManager.instance.configRegionMission.records.GroupBy(mission => mission.RegionId).SelectMany(Of).Distinct();

    private static IEnumerable<string> Of(IGrouping<int, RegionMissionConfig> region)
    {
        ConfigManager tables = ConfigManager.instance;
        string[] bundles =
        [
            .. RegionBundles.Files(region.Key).SelectMany(file => WithParents(Path.GetFileNameWithoutExtension(file))),
        ];
        string[] scenes = [.. bundles.SelectMany(bundle => Entries(bundle, "scenes")).Select(entry => entry.Split('=')[0])];
        foreach (
            BattleConfig battle in region
                .Select(mission => tables.configBattleRegion(RegionMissionType.Main).GetConfigByID(mission.BattleId))
                .OfType<BattleConfig>()
        )
        {
            int place = tables.configPosition.GetConfigByID(battle.idPosition)?.idScene ?? 0;
            if (tables.configCDNRegion.GetSceneNameFromSceneID(place) is { } scene && !scenes.Contains(scene))
            {
                yield return $"Region {region.Key} fights at {scene}, which none of its bundles names.";
            }

            foreach (ConfigMissionRecord row in tables.configMissionRegion.GetConfigByMission(battle.missionID) ?? [])
            {
                if (
                    tables.configZombieRegion.GetZombieRecord(row.IDZombie) is { } zombie
                    && ZombieKinds.Of((ZombieModel)zombie.zombieType) is { Bundle.Length: > 0 } kind
                    && !(bundles.Contains(kind.Bundle) && Entries(kind.Bundle, "templates").Contains(kind.Path))
                )
                {
                    yield return $"Region {region.Key} meets the {kind.Name}, and does not get {kind.Path} with {kind.Bundle}.";
                }
            }
        }
    }

    internal static JsonNode Definition(string bundle) =>
        JsonNode.Parse(
            File.ReadAllText(Resources.FileOf($"Server/Bundles/{bundle}", ".json")),
            documentOptions: new JsonDocumentOptions { CommentHandling = JsonCommentHandling.Skip }
        )!;

    internal static IEnumerable<string> Entries(string bundle, string kind) =>
        Definition(bundle)[kind]?.AsArray().GetValues<string>() ?? [];

    private static IEnumerable<string> WithParents(string bundle) =>
        (string?)Definition(bundle)["parent"] is { } parent ? WithParents(parent).Append(bundle) : [bundle];
}

/// <summary>Nobody is offered a download that he cannot play, and no finished place stays "coming soon".</summary>
public sealed class SceneBundlesAreListedWhenBuilt : ContentCheck
{
    public override IEnumerable<string> Faults()
    {
        foreach (string file in Directory.EnumerateFiles(Resources.FileOf("Server/Bundles", ""), "*.json"))
        {
            string bundle = Path.GetFileNameWithoutExtension(file);
            bool listed = (bool?)RegionsDownloadAllTheyNeed.Definition(bundle)["listed"] ?? true;
            if (
                RegionsDownloadAllTheyNeed.Entries(bundle, "scenes").FirstOrDefault()?.Split('=')[^1] is { } scene
                && listed != Scenes.NumberOf(scene) >= 0
            )
            {
                yield return $"Server/Bundles/{bundle}.json is {(listed ? "listed, but there is no" : "not listed, though there is a")} scene {scene}.";
            }
        }
    }
}
