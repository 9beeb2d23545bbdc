using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;

namespace SableFen.Game.Campaign.Regions;

/// <summary>What a won mission changes in the region.</summary>
public sealed partial class Region
{
    private const int MissionOfGift = 30;
    private const int SpecialMissions = 5;

    /// <summary>Progress, once for each mission. The map's loading saves it.</summary>
    public void FinishCurMission()
    {
        switch (curMissionType)
        {
            case RegionMissionType.Main when curMissionId == storeData.curmainmisson:
                storeData.curmainmisson++;
                VSystem.instance.RemindOfCloudAt(RegionManager.CampaignProgress);
                OfferFullUpgrade();
                break;
            case RegionMissionType.Special when curMissionId == storeData.curspecialmission:
                storeData.curspecialmission++;
                VSystem.instance.RemindOfCloudAt(RegionManager.CampaignProgress);
                VSystem.instance.userData.willShowSpecOpsFinish = true;
                if (storeData.curspecialmission > listSpecialMission.Count && !storeData.done)
                {
                    storeData.done = true;
                    VSystem.instance.achievementManager.ReportAchievementCompleteRegion(campaign.curActiveRegion);
                    campaign.UnlockNextRegion();
                }

                break;
            case RegionMissionType.Farm:
                storeData.curfarmmission++;
                break;
            case RegionMissionType.Trial:
                VSystem.instance.guntrainManager.End();
                break;
        }

        campaign.MissionToRetry = null;
        curMissionType = RegionMissionType.Main;
    }

    /// <summary>Who has held the first region's streets gets the submachine gun upgraded, as a gift for its last fights.</summary>
    private void OfferFullUpgrade()
    {
        UserData player = VSystem.instance.userData;
        if (
            RegionId == 1
            && curMissionId == MissionOfGift
            && storeData.curspecialmission <= SpecialMissions
            && player.GetInfoGunById(GUNID.MP5) is { } gun
            && !gun.IsFullUpgrade()
        )
        {
            // Given now, so that it is saved with the win: the game may be closed before the dialogue opens.
            GiveFullUpgrade(gun);
            PopupController.Instance.Push(
                _ => GuiManager.instance.fullUpgradeGunIntro.Show(),
                POPUP_NAME.FULLUPGRADEGUN,
                POPUP_TYPE.CONTROLLER,
                DISPLAY_TYPE.REGIONMAP
            );
        }
    }

    private static void GiveFullUpgrade(InfoGun gun)
    {
        VSystem game = VSystem.instance;
        if (game.userData.upgradeDeliveryTime.TryGetValue(gun.gun_id, out var underWay))
        {
            underWay.Clear();
            game.CallGunUpgradesArrived();
        }

        gun.FullUpgrade();
        game.GunMasterChecking(gun);
        game.isGameResourceChanged = true;
    }
}
