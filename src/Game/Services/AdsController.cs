using SableFen.Game.Core;
using SableFen.Game.Progression;
using SableFen.Game.Tutorial;

namespace SableFen.Game.Services;

/// <summary>Places that offer a rewarded video.</summary>
public enum SEGMENT_ID
{
    FREE_AID = 0,
    FREE_GRENADE = 1,
    WORLDMAP = 3,
    MAIN_AP = 4,
    WOPS_AP = 5,
    PVP_AP = 6,
    FREE_GOLD = 7,
    SKIP_UPGRADE_GUN_TIME = 18,
    REVIVE = 19,
}

/// <summary>Places where an interstitial may show.</summary>
public enum INTERSTITIAL_SEGMENT
{
    START_MISSION = 1,
    END_MISSION,
    UPGRADE_GUN,
    BACK_WORLDMAP = 5,
}

/// <summary>Ads. Screens ask here whether there is one before they offer it.</summary>
public sealed class AdsController
{
    public IAdMediation mediationManager { get; set; } = new NoAds();

    /// <summary>Tutorials are not interrupted.</summary>
    public bool CanShowVideoAds(SEGMENT_ID segment) =>
        !TutorialManager.instance.isTutorialActive && mediationManager.IsReady(segment.ToString());

    /// <param name="closed">Called when the ad closes, true when it was watched; at once when there is none.</param>
    public void ShowRewardedVideoAds(SEGMENT_ID segmentId, Action<bool> closed)
    {
        if (!CanShowVideoAds(segmentId))
        {
            closed(false);
            return;
        }

        VSystem.instance.dailyQuestManager.Counter(DailyQuestType.PlayVideo);
        VSystem.instance.questManager.Counter(QuestType.PlayVideo);
        mediationManager.Show(segmentId.ToString(), closed);
    }

    public void ShowInterstitialAds(INTERSTITIAL_SEGMENT placement)
    {
        if (mediationManager.IsReady(placement.ToString()))
        {
            mediationManager.Show(placement.ToString(), _ => { });
        }
    }
}
