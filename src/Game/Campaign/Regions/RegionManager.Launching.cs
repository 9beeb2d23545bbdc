using SableFen.Engine;
using SableFen.Game.Campaign.Result;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression;
using SableFen.Game.Services;
using SableFen.Game.Ui;

namespace SableFen.Game.Campaign.Regions;

/// <summary>Off to a battle.</summary>
public sealed partial class RegionManager
{
    private const float ScreensCloseAfter = 3f;

    /// <summary>Quests of the day that ask for a boost.</summary>
    private static readonly Dictionary<BoostItems, DailyQuestType> questOfBoost = new()
    {
        [BoostItems.IncreaseDamage50] = DailyQuestType.UseBoostDamage,
        [BoostItems.IncreaseFireSpeed30] = DailyQuestType.UseBoostFirerate,
        [BoostItems.DoubleGold] = DailyQuestType.UseBoostX2Money,
        [BoostItems.DoubleFatalRate] = DailyQuestType.UseBoostX2Critical,
    };

    /// <summary>A mission begins: screens that must not stay open behind the battle close.</summary>
    public event Action? MissionStarts;

    /// <param name="missionid">The mission's number; the battle's own for battles of seasons and against players.</param>
    public void StartMission(int missionid, RegionMissionType type)
    {
        VSystem game = VSystem.instance;
        MissionStarts?.Invoke();
        GuiManager.instance.HideAllWithDelay(ScreensCloseAfter);
        curRegion.curMissionType = curRegion.curMissionTypeManual4Log = last_battle_type = type;
        curRegion.curMissionId = last_battle_id = missionid;
        ControlResult.ResetScore();
        game.EnterRegionBattle(
            type is RegionMissionType.WorldOps or RegionMissionType.PvP ? missionid : curRegion.GetBattleId(missionid, type)
        );

        CountLoadout(game);
        game.userData.isPlayedSpecOps1 = type == RegionMissionType.Special;
        game.userData.isPlayedMainMission5 |= type == RegionMissionType.Main && missionid >= 5;
        game.isHoldPauseButton = false;
        game.guiWatchVideo.SetBattle();
        game.adsController.ShowInterstitialAds(INTERSTITIAL_SEGMENT.START_MISSION);
    }

    private void Join()
    {
        if (LoadingManager.IsInstanceValid())
        {
            LoadingManager.instance.LoadingSceneEnd += ClearMission;
        }
    }

    /// <summary>A battle that was left must not lend its kind to whatever is fought next.</summary>
    private void ClearMission()
    {
        if (VSystem.instance.curSceneID == SceneID.Map)
        {
            curRegion.curMissionType = RegionMissionType.Main;
        }
    }

    private static void CountLoadout(VSystem game)
    {
        for (int boost = 0; boost < game.curBoostItemUsed.Length; boost++)
        {
            if (game.curBoostItemUsed[boost])
            {
                game.questManager.Counter(QuestType.UseBoostCount, boost);
                if (questOfBoost.TryGetValue((BoostItems)boost, out DailyQuestType daily))
                {
                    game.dailyQuestManager.Counter(daily);
                }
            }
        }

        int[] guns = [DataPlayerDefault.Default_SlotEqui1, DataPlayerDefault.Default_SlotEqui2];
        if (Array.TrueForAll(guns, game.userData.equipedItems.ContainsKey))
        {
            if (Array.Exists(guns, slot => game.userData.equipedItems[slot] == game.dailyQuestManager.SuggestGunID))
            {
                game.dailyQuestManager.Counter(DailyQuestType.Recommend);
            }

            if (Array.Exists(guns, slot => game.GetCurBulletGun(game.userData.equipedItems[slot]) == 1))
            {
                game.dailyQuestManager.Counter(DailyQuestType.EnterBattleWithSomeBullets);
            }
        }

        if (game.GetValueSliderSen() is 0f or 1f)
        {
            game.dailyQuestManager.Counter(DailyQuestType.Sensitive);
        }

        game.dailyQuestManager.BuyBullet = false;
    }
}
