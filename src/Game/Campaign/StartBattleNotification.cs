using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression;
using SableFen.Game.Services;

namespace SableFen.Game.Campaign;

/// <summary>Launches battles of every kind. The caller sets the mission type and that type's battle id first.</summary>
public sealed class StartBattleNotification : Component
{
    /// <summary>Quests of the day that ask for a boost.</summary>
    private static readonly Dictionary<BoostItems, DailyQuestType> questOfBoost = new()
    {
        [BoostItems.IncreaseDamage50] = DailyQuestType.UseBoostDamage,
        [BoostItems.IncreaseFireSpeed30] = DailyQuestType.UseBoostFirerate,
        [BoostItems.DoubleGold] = DailyQuestType.UseBoostX2Money,
        [BoostItems.DoubleFatalRate] = DailyQuestType.UseBoostX2Critical,
    };

    /// <summary>The launched battle is a world-map mission with a raised reward. It can be tried once.</summary>
    public bool isBonusMission { get; private set; }

    /// <summary>No loading is under way. Ask before taking a price for a battle.</summary>
    public static bool CanLaunch =>
        Game.gameNextState is not (GameState.GAME_STATE_LOADING_SENCE or GameState.GAME_STATE_LOADING_MAP);

    private static VSystem Game => VSystem.instance;

    /// <summary>Feeds the quests that ask what the player takes into a battle.</summary>
    public static void CountLoadout()
    {
        VSystem game = Game;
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

        int[] guns = Array.ConvertAll([DataPlayerDefault.Default_SlotEqui1, DataPlayerDefault.Default_SlotEqui2], (int slot) =>
            game.userData.equipedItems.GetValueOrDefault(slot, -1)
        );
        if (Array.TrueForAll(guns, gun => gun > 0))
        {
            if (guns.Contains(game.dailyQuestManager.SuggestGunID))
            {
                game.dailyQuestManager.Counter(DailyQuestType.Recommend);
            }

            if (Array.Exists(guns, gun => game.GetCurBulletGun(gun) == 1))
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

    /// <summary>False, and nothing changes, while another loading is under way.</summary>
    public bool ShowMe()
    {
        if (!CanLaunch)
        {
            return false;
        }

        isBonusMission =
            Game.missiontype == MissionType.Normal
            && Game.GetConfigByID(Game.GetCurMissionSelect().battleInfoID) is { biasReward: not 1 };
        BattleTally.Reset();
        Game.isHoldPauseButton = false;
        TrackingManager.ResetTrackingVariable();
        Game.gameNextState = GameState.GAME_STATE_LOADING_SENCE;
        return true;
    }

    protected override void Created() =>
        ListenForLife(LoadingManager.instance, nameof(LoadingManager.LoadingSceneEnd), LoadingSceneEnd);

    private void LoadingSceneEnd()
    {
        if (isBonusMission && Game.curSceneID != SceneID.Map)
        {
            Game.RemoveAfterEndMission(Game.curMissionSelect);
        }
    }
}
