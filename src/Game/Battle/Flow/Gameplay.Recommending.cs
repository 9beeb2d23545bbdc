/*
 * Runs after a region mission is won: it matches the mission against the offer table and leaves
 * the result in the user data, then decides whether to ask for a rating.
 */
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Battle.Flow;

/// <summary>Some victories bring an offer of a gun, and one of them the question how the player likes the game.</summary>
public sealed partial class Gameplay
{
    private static void OfferAfterVictory()
    {
        if (game.missiontype != MissionType.RegionMission)
        {
            return;
        }

        Region region = game.regionManager.curRegion;
        game.userData.recommendGunInfo = null;
        // The loop doesn't stop at a match, so the last fitting row wins. A row needs a gun that
        // the item table knows and the player doesn't have.
        foreach (ConfigRecommendGunRecord offer in tables.configRecommendGun)
        {
            if (
                (offer.regionId, offer.missionType, offer.missionId)
                    == (region.RegionId, (int)region.curMissionType, region.curMissionId)
                && offer.gunImage.Length > 0
                && tables.configItem.GetConfigByName(offer.gunImage) is { } gun
                && !game.CheckHaveGun(gun.idItem)
            )
            {
                // Adding 1000 gives small numbers four digits each: region 1, type 2, mission 3
                // make 100110021003.
                game.userData.recommendGunInfo = new RecommendGunInfo
                {
                    id = $"{offer.regionId + 1000}{offer.missionType + 1000}{offer.missionId + 1000}",
                    gunId = gun.idItem,
                    priceType = offer.priceType,
                    offerRate1 = offer.offerRate1,
                    offerRate2 = offer.offerRate2,
                };
                game.SaveChange();
            }
        }

        if (region is { RegionId: 1, curMissionType: RegionMissionType.Special, curMissionId: 2 })
        {
            game.isShowRate = !game.userData.isRate5OK;
        }
    }
}
