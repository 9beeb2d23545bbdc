namespace SableFen.Game.Config;

public static partial class ConfigLoader
{
    /// <summary>The group of a player who has left a test, or whose variant file could not be used.</summary>
    public const string NoTest = "no_ab_test";

    /// <summary>Swaps each file for the variant of the player's test group, and names the last campaign that had a say.</summary>
    private static (string[] Paths, TableCampaign? Campaign) ChooseVariants(string[] dataPaths)
    {
        var game = ConfigManager.instance.game;
        var campaigns = ConfigManager.instance.Campaigns;
        if (campaigns.Count == 0)
        {
            return (dataPaths, null);
        }

        var groups = game.player.firebaseAbTestingInfo;
        TableCampaign? last = null;
        var paths = dataPaths.ToArray();
        for (var place = 0; place < paths.Length; place++)
        {
            var file = paths[place].Split('/', StringSplitOptions.RemoveEmptyEntries).LastOrDefault("");
            foreach (var campaign in campaigns)
            {
                if (!campaign.ConfigFileNames.Contains(file) || !groups.TryGetValue(campaign.CampaignName, out var group))
                {
                    continue;
                }

                last = campaign;
                if (IsVariant(group))
                {
                    paths[place] = paths[place].Replace(file, $"{file}_{group}", StringComparison.Ordinal);
                    break;
                }
            }
        }

        return (paths, last);
    }

    /// <summary>Group names come from outside and end up in a path, so only plain words count.</summary>
    private static bool IsVariant(string? group) =>
        group is not (null or "" or "A" or NoTest) && group.All(letter => char.IsAsciiLetterOrDigit(letter) || letter == '_');

    private static void LeaveTest(TableCampaign campaign)
    {
        ConfigManager.instance.game.player.firebaseAbTestingInfo[campaign.CampaignName] = NoTest;
        ConfigManager.instance.UnLoadConfigsInList(campaign.ConfigFileNames);
    }
}
