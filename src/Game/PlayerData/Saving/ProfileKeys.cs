namespace SableFen.Game.PlayerData;

/// <summary>
/// Every value of the player's saved profile, by the name it has in the preferences. One entry serves saving and loading.
/// The names are for ever: a value that changes its form gets a new one.
/// </summary>
internal static partial class ProfileKeys
{
    public static readonly SavedKey[] All = [.. Account(), .. Campaign(), .. Arsenal(), .. Offers(), .. Counters(), .. Places()];

    /// <summary>Rewarded videos by the place that offered them, and the packs of the server's special offers.</summary>
    private static SavedKey[] Places() =>
        [
            Saved.Int("AI_adsWorldMap", v => ref v.userData.dicVideoAdsInfo.adsWorldMap),
            Saved.Int("AI_adsSpin", v => ref v.userData.dicVideoAdsInfo.adsSpin),
            Saved.Int("AI_adsReSpawn", v => ref v.userData.dicVideoAdsInfo.adsReSpawn),
            Saved.Int("AI_adsDoubReward", v => ref v.userData.dicVideoAdsInfo.adsDoubReward),
            Saved.Int("AI_adsFreeGold", v => ref v.userData.dicVideoAdsInfo.adsFreeGold),
            Saved.Int("AI_adsIncreateAP", v => ref v.userData.dicVideoAdsInfo.adsIncreateAP),
            Saved.Int("AI_adsIncreateWOAP", v => ref v.userData.dicVideoAdsInfo.adsIncreateWOAP),
            Saved.Int("AI_adsDoubReward_PvP", v => ref v.userData.dicVideoAdsInfo.adsDoubReward_PvP),
            Saved.Int("AI_viewAdsCount", v => ref v.userData.dicVideoAdsInfo.viewAdsCount),
        ];
}
