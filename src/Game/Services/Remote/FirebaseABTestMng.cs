using System.Globalization;
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Services;

/// <summary>Puts the player into a group of each A/B test. Who has left a test's default group stays where he is for good.</summary>
public sealed class FirebaseABTestMng
{
    private readonly List<ABTestCampaignInfo> campaigns = [];

    /// <summary>The variants decided since the last report, by remote key.</summary>
    private readonly OrderedDictionary<string, string> backupLogAppsflyer = [];

    public FirebaseABTestMng() => AddCampaign(new("GameSpeed", "GameSpeed", "GameSpeed", "", [], []));

    public IReadOnlyList<ABTestCampaignInfo> CampaignInfos => campaigns;

    private static IRemoteConfig Remote => FirebaseManager.Instance.RemoteConfig;

    private static Dictionary<string, string> Groups => VSystem.instance.userData.firebaseAbTestingInfo;

    public static string GetABStringByName(string campaignName, string defaultValue) =>
        Groups.GetValueOrDefault(campaignName, defaultValue);

    /// <summary>0 for a variant that is no whole number.</summary>
    public static int GetABIntByName(string campaignName, int defaultValue) =>
        !Groups.TryGetValue(campaignName, out string? variant) ? defaultValue
        : int.TryParse(variant, CultureInfo.InvariantCulture, out int number) ? number
        : 0;

    public static bool HasKeys(string param) => Remote.Keys.Contains(param);

    /// <summary>Of the keys "base_1", "base_2" and so on, the one that sorts last.</summary>
    public static string GetNewestABTestRemoteConfigAds(string basekey) =>
        Remote
            .Keys.Where(key => key.StartsWith(basekey, StringComparison.Ordinal) && key.Contains('_', StringComparison.Ordinal))
            .Max(StringComparer.Ordinal)
        ?? "";

    /// <summary>No key has a default in the build: one without a value reads as empty.</summary>
    public static void InitDefaultValues() { }

    public static void DisplayAllKeys() { }

    public static void DisplayAllKeysX() =>
        VSystem.instance.AllCampaignName += string.Concat(Remote.Keys.Select(key => $"\n{key}"));

    /// <summary>From here on the table loader reads the campaign's files in the player's variant.</summary>
    public void AddCampaign(ABTestCampaignInfo campaign)
    {
        campaigns.Add(campaign);
        if (campaign.ConfigFileNames.Count > 0)
        {
            List<TableCampaign> known = ConfigManager.instance.Campaigns;
            known.RemoveAll(earlier => earlier.CampaignName == campaign.CampaignName);
            known.Add(new TableCampaign(campaign.CampaignName, campaign.ConfigFileNames));
        }
    }

    public void ApplyFetchValue() => StartCheck();

    public void StartCheck()
    {
        foreach (ABTestCampaignInfo campaign in campaigns)
        {
            if (GetABStringByName(campaign.CampaignName, campaign.DefaultValue) == campaign.DefaultValue)
            {
                string variant = HasKeys(campaign.Parameter) ? Remote.GetValue(campaign.Parameter) : campaign.DefaultValue;
                Groups[campaign.CampaignName] = variant;
                backupLogAppsflyer.TryAdd(campaign.Parameter, variant);
            }

            ConfigManager.instance.UnLoadConfigsInList(campaign.ConfigVarNames);
        }
    }

    public void SubmitLogAppsflyer()
    {
        foreach ((string key, string variant) in backupLogAppsflyer)
        {
            AppsflyerEventTracking.TrackEventABTest(key, variant);
        }

        backupLogAppsflyer.Clear();
    }
}
