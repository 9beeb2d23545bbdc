using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Progression;
using SableFen.Game.Seasons;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign.Result;

/// <summary>The result of a World Ops battle: its score and a grade.</summary>
public sealed partial class ControlResult
{
    private bool isWorldOps;
    private Label[] worldOpsScores = [];
    private Widget battleRankInfo = null!;

    public void ShowWorldOpsResult()
    {
        idShow++;
        isWorldOps = true;
        ShowContent(game.isWin, Say("WORLD QUESTS"));
        int score = AddScore();
        if (game.isWin)
        {
            game.regionManager.curRegion.FinishCurMission();
            game.consWin++;
            CountNoDamageWin();
            CountNightWin();
        }
        else
        {
            game.countLoseToAd++;
            game.consWin = game.consWinFullHP = 0;
        }

        game.missiontype = MissionType.Normal;
        ReportAchievements(zombieKilled);
        ShowGrade(score);
        StartRoutine(CreateTotalReward(2f));
        AdsCheckAfterResult(dCash: false, 2.5f);
        ClearBattle();
    }

    /// <summary>Counts the three scores up and books their sum, unless a developer has booked one.</summary>
    private int AddScore()
    {
        if (game.isUseCheat && battle.totalReward.Find(entry => entry.typeGift == eTypeLuckyGift.DNA) is { } booked)
        {
            return booked.number;
        }

        WorldOpsManager season = game.worldOpsManager;
        int[] scores =
        [
            zombieKilled * season.GetCurKillZombieScore() + bonusZombieKilledByMod,
            headShots * season.GetCurHeadKillScore() + bonusHeadShotsByMod,
            comboKillBonus * season.GetCurMultiKillScore(),
        ];
        CountUp([.. worldOpsScores.Zip(scores)]);
        int total = scores.Sum();
        total += (int)(ModManager.Instance.GetActiveModStat(ModType.MoreTotalDNA, checkWQ: false) / 100f * total);
        battle.AddTotalReward(new ConfigLuckyMissionGiftRecord { typeGift = eTypeLuckyGift.DNA, number = total });
        return total;
    }

    private void AddScoreRows(Area place)
    {
        SceneObject panel = content.AddPlate("worldOpsDetail", "panel", place).Object;
        Area column = panel.Room().Inset(Metrics.Inset);
        panel.AddSection("Score", Say("Score"), column.TopPart(16f));
        Area[] rows = column.WithoutTop(24f).Rows(3, 0f);
        worldOpsScores =
        [
            AddStatRow(panel, "lbWO_Kill", Say("Kills"), "skull", rows[0], isCash: false),
            AddStatRow(panel, "lbWO_HeadKill", Say("Headshots"), "doubleCritical", rows[1], isCash: false),
            AddStatRow(panel, "lbWO_MultiKill", Say("Multi-kills"), "fireRateBoost", rows[2], isCash: false),
        ];
    }

    private void ShowGrade(int score)
    {
        int grade =
            !game.isWin ? 0
            : score < game.worldOpsManager.GetCurMaxScore() ? 1
            : 2;
        SceneObject block = battleRankInfo.Object;
        Area[] halves = block.Room().Columns(2, Metrics.Gap);
        block.AddSection("RankTitle", Say("Rank"), halves[0].TopPart(16f));
        Sprite badge = block.AddSprite(
            "battleRankIcon",
            SeasonSprites.Grade(grade),
            halves[0].WithoutTop(20f).Centre(112f, 112f)
        );
        ScaleIn(badge.Object, from: 1.8f, seconds: 0.3f);
        if (LootBoxManager.instance.RandomBox((GLootBox.Mode)grade)?.GetConfig() is { } chest)
        {
            block.AddSection("ChestTitle", chest.Title, halves[1].TopPart(16f));
            ChestPicture.Add(block, halves[1].WithoutTop(20f).Centre(130f, 104f)).Show(chest);
        }
        else if (!game.isWin)
        {
            block.AddSection("ChestTitle", Say("Chests"), halves[1].TopPart(16f));
            block.AddSymbol("battleChestLose", "close", halves[1].WithoutTop(20f).Centre(44f, 44f), Palette.Edge);
        }
    }
}
