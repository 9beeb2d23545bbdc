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
                OfferFullUpgrade();
                break;
            case RegionMissionType.Special when curMissionId == storeData.curspecialmission:
                storeData.curspecialmission++;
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
            PopupController.Instance.Push(
                _ => GiveFullUpgrade(),
                POPUP_NAME.FULLUPGRADEGUN,
                POPUP_TYPE.CONTROLLER,
                DISPLAY_TYPE.REGIONMAP
            );
        }
    }

    private static void GiveFullUpgrade()
    {
        VSystem game = VSystem.instance;
        if (game.userData.GetInfoGunById(GUNID.MP5) is { } gun)
        {
            if (game.userData.upgradeDeliveryTime.TryGetValue(GUNID.MP5, out var underWay))
            {
                underWay.Clear();
                game.CallGunUpgradesArrived();
            }

            gun.FullUpgrade();
        }

        GuiManager.instance.fullUpgradeGunIntro.Show();
        game.SaveGameLocal(false);
    }
}
