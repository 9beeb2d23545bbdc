using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression;
using SableFen.Game.Services;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign.Result;

/// <summary>What the battle changes, and its display. All changes apply when the content opens; only the animation takes time.</summary>
public sealed partial class ControlResult
{
    private const int TextSniper = 5503,
        TextSpecOps = 5746,
        TextBossChallenge = 100062,
        TextCrossbowTrial = 100127;

    /// <summary>The result of every battle outside the seasons.</summary>
    public void ShowMainResult()
    {
        idShow++;
        game.dailyQuestManager.Counter(DailyQuestType.PlayMission);
        bool won = game.isWin || game.missiontype == MissionType.CrossbowEventTrialZombie;
        ShowContent(LooksWon, NameOfMission());
        bool isCampaign = game.missiontype == MissionType.RegionMission; // Applying the outcome forgets it.
        BattleConfig? record = battle.currBattle ?? game.GetCurBattle();
        if (record != null)
        {
            Apply(record, won);
        }
        else
        {
            Log.Error("if (configBT == null)");
        }

        PiggyBankUI.Check(Object, isCampaign);
        AdsCheckAfterResult(dCash: true, battle.itemDrops.Count > 0 ? 3.5f : 2.5f);
    }

    private void Apply(BattleConfig record, bool won)
    {
        if (game.missiontype == MissionType.Endless)
        {
            RecordEndlessRun();
        }

        game.idGunRecommand = record.suggestGun;
        int cash = record.gamemoney * (game.curBoostItemUsed[(int)BoostItems.DoubleGold] ? 2 : 1),
            gold = record.paymoney;
        if (won)
        {
            bool paysItself = game.missiontype == MissionType.RegionMission;
            CheckingCrossPromoQuestComplete();
            ApplyWin(record);
            CountWin(record);
            (cash, gold) = paysItself ? (0, 0) : (cash, gold);
        }
        else
        {
            ApplyLoss();
            float share =
                battle.totalZombie > 0
                    ? (float)zombieKilled / battle.totalZombie * DataPlayerDefault.Default_PercentGetMoneyLose / 100f
                    : 0f;
            cash = (int)(cash * share);
            gold = (int)(gold * share);
        }

        CountShots(record);
        battle.AddTotalReward(new ConfigLuckyMissionGiftRecord { typeGift = eTypeLuckyGift.GameMoney, number = cash });
        battle.AddTotalReward(new ConfigLuckyMissionGiftRecord { typeGift = eTypeLuckyGift.PayMoney, number = gold });
        battle.totalReward.Sort((one, other) => other.typeGift.CompareTo(one.typeGift));
        battle.itemDrops.Sort((one, other) => other.typeGift.CompareTo(one.typeGift));
        CountUp([(lbZBKill, zombieKilled), (lbHS, headShots), (lbCKB, comboKillBonus)]);
        StartRoutine(CreateItemDrop(2f));
        StartRoutine(CreateTotalReward(battle.itemDrops.Count > 0 ? 3f : 2f));
        ClearBattle();
    }

    private static void ClearBattle()
    {
        game.player?.gun.ReAddBullet();
        VEnvironment.instance.DespawnAll();
        game.IncreaseOverheat(dicBulShtCo);
        dicBulShtCo.Clear();
    }

    private void CountUp((Label Label, int Number)[] stats)
    {
        for (int i = 0; i < stats.Length; i++)
        {
            float at = 0.5f * (i + 1);
            StartRoutine(RunLikeGameZBK_HS(at, stats[i].Number, stats[i].Label));
            StartRoutine(RunTweenScaleDelay(stats[i].Label.Object, at));
        }
    }

    private static string NameOfMission()
    {
        Region region = game.regionManager.curRegion;
        return game.missiontype switch
        {
            MissionType.Trial => Say("GUN TRIAL"),
            MissionType.Endless => $"{Say("ZOMBIE RIVER")}  ·  {Say("Wave")} {battle.currWaveBattle + 1}",
            MissionType.AR => $"{Say("Room sweep")}  ·  {Say("Score")} {Battle.Hud.ARScoreUI.Instance?.GetCurrentScore() ?? 0}",
            MissionType.Sniper => string.Format(VUtil.GetString(TextSniper), game.userData.CurMissionSniper),
            MissionType.Frankenstein => VUtil.GetString(TextBossChallenge).ToUpperInvariant(),
            MissionType.CrossbowEventTrialZombie
            or MissionType.CrossbowEventTrialTarget
            or MissionType.CrossbowEventTrialBullseye => VUtil.GetString(TextCrossbowTrial),
            _ => region.curMissionType switch
            {
                RegionMissionType.Trial => Say("DAILY MISSION"),
                RegionMissionType.Special => $"{VUtil.GetString(TextSpecOps)} #{region.curMissionId}",
                RegionMissionType.Farm => $"{Say("Supply run")} #{region.GetCurPassedMission(RegionMissionType.Farm)}",
                _ => string.Format(Say("Mission {0}"), region.curMissionId),
            },
        };
    }
}
