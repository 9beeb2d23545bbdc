/*
 * Fills the result screen's page for a World Ops battle, with one row for each part of the score,
 * a grade and a chest or the reason for none. ShowResult in the other half of the class comes here
 * when the settlement is of that kind. AddScoreRows has to fill worldOpsScores, and battleRankInfo
 * has to be set, before the score is counted up and the grade drawn into them.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Campaign.Settlement;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign.Result;

/// <summary>The result of a World Ops battle: its score and a grade.</summary>
public sealed partial class ControlResult
{
    private Label[] worldOpsScores = [];
    private Widget battleRankInfo = null!;

    public void ShowWorldOpsResult()
    {
        // OnCompleteAuto compares idShow with the value it started with, so raising it keeps the
        // timer from showing the page again after a touch has done so.
        idShow++;
        ShowContent(game.isWin, Say("WORLD QUESTS"));
        if (settlement.WorldOps is { } score)
        {
            // Zip pairs labels and parts by position and stops at the shorter list, so the rows in
            // AddScoreRows must keep the order of score.Parts.
            CountUp([.. worldOpsScores.Zip(score.Parts)]);
            ShowGrade(score);
        }

        StartRoutine(CreateTotalReward(2f));
        AdsCheckAfterResult(dCash: false, 2.5f);
        VEnvironment.instance.DespawnAll();
    }

    private void AddScoreRows(Area place)
    {
        SceneObject panel = content.AddPlate("worldOpsDetail", "panel", place).Object;
        Area column = panel.Room().Inset(Metrics.Inset);
        panel.AddSection("Score", Say("Score"), column.TopPart(16f));
        Area[] rows = column.WithoutTop(24f).Rows(4, 0f);
        worldOpsScores =
        [
            AddStatRow(panel, "lbWO_Kill", Say("Kills"), "skull", rows[0], isCash: false),
            AddStatRow(panel, "lbWO_HeadKill", Say("Head kills"), "doubleCritical", rows[1], isCash: false),
            AddStatRow(panel, "lbWO_MultiKill", Say("Multi-kills"), "fireRateBoost", rows[2], isCash: false),
            AddStatRow(panel, "lbWO_Mods", Say("Mods"), "modChip", rows[3], isCash: false),
        ];
    }

    private void ShowGrade(WorldOpsScore score)
    {
        SceneObject block = battleRankInfo.Object;
        Area[] halves = block.Room().Columns(2, Metrics.Gap);
        block.AddSection("RankTitle", Say("Grade"), halves[0].TopPart(16f));
        Sprite badge = block.AddSprite(
            "battleRankIcon",
            SeasonSprites.Grade((int)score.Grade),
            halves[0].WithoutTop(20f).Centre(112f, 112f)
        );
        ScaleIn(badge.Object, from: 1.8f, seconds: 0.3f);
        Area prize = halves[1].WithoutTop(20f);
        block.AddSection("ChestTitle", score.Chest?.Title ?? Say("Chests"), halves[1].TopPart(16f));
        // Without a chest, a free slot means that the battle brought none, which gets a cross;
        // with no free slot the text tells the player to make room.
        if (score.Chest is { } chest)
        {
            ChestPicture.Add(block, prize.Centre(130f, 104f)).Show(chest);
        }
        else if (LootBoxManager.HasFreeSlot)
        {
            block.AddSymbol("battleChestLose", "close", prize.Centre(44f, 44f), Palette.Edge);
        }
        else
        {
            block.AddText("NoRoom", Say("All your chest slots are full. Open a chest before the next battle."), prize);
        }
    }
}
