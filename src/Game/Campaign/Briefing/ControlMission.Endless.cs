/*
 * Builds and fills the two endless blocks of the mission screen: a grid of rewards by wave, and a
 * plate with the best run and the guns used in it. AddEndlessRewards and AddHighScore create the
 * widgets once, with empty texts. ShowEndless then fills them from the reward table and the
 * player's saved run, so it must come after both, and it does its work only while the endless view
 * is chosen.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign.Briefing;

/// <summary>The endless mode's rewards by wave, and the player's best run.</summary>
public sealed partial class ControlMission
{
    private const int TextResetOnline = 5247,
        TextResetOffline = 5207;
    /// <summary>
    /// Also the number of rows: ShowEndless takes CellsPerRow * CellsPerRow records, nine in all.
    /// </summary>
    private const int CellsPerRow = 3;
    private const float CellHeight = 74f;

    private SceneObject goRewardEndless = null!,
        goEndlessHighScore = null!;
    private WidgetList<Sprite> waveCells = null!;
    private Label lbTimeResetReward = null!,
        lbWave = null!,
        lbZombieKilled = null!;
    private WidgetList<ControlWeaponStarLevel> gunsUsed = null!;
    private Button btnFreshTimeOfPlay = null!;

    /// <summary>For developers.</summary>
    public static void RefreshTimesOfPlay() => Player.RemainTimeOfPlayEndless = 1;

    /// <summary>A wave whose money has been paid gives a box from then on.</summary>
    private static void ShowCell(Sprite cell, ConfigEndlessRewardRecord row)
    {
        // With CurrentBonusEndlessWave at 10, the cells of waves up to and including 10 show the
        // box, and that of wave 11 still shows its money.
        bool isPaid = Player.CurrentBonusEndlessWave >= row.Wave;
        cell.Part<Label>("Label").Text = Fonts.Capitals(string.Format(Say("Wave {0}"), row.Wave));
        cell.Object.Child("Box")!.Active = isPaid;
        foreach (
            (string item, int amount) in (ReadOnlySpan<(string, int)>)[("gold", row.FirstRewardGold), ("cash", row.RewardCash)]
        )
        {
            // The cell shows what LossShareOf makes of the table's amount, not the amount itself.
            // A share of zero hides the whole line, icon included.
            int kept = Game.LossShareOf(amount);
            cell.Object.Child(item)!.Active = !isPaid && kept > 0;
            cell.Part<Label>($"{item}/Number").Text = VUtil.GetStringFormatNum(kept);
        }
    }

    /// <summary>
    /// Cells run left to right, then down: index 7 lands in row 7 / 3 = 2 and column 7 % 3 = 1,
    /// both counted from zero.
    /// </summary>
    private static Sprite AddCell(SceneObject grid, int index)
    {
        Area row = grid.Room().WithoutTop(index / CellsPerRow * (CellHeight + Metrics.Hair)).TopPart(CellHeight);
        Sprite cell = grid.AddPlate($"Wave{index}", "well", row.Columns(CellsPerRow, Metrics.Hair)[index % CellsPerRow]);
        Area room = cell.LocalRect.Inset(Metrics.Small, Metrics.Hair);
        cell.Object.AddLabel("Label", "", TypeScale.Caption, room.TopPart(20f), Palette.Ash);
        cell.Object.AddIcon("Box", "chest", room.WithoutTop(20f));
        // The names "gold" and "cash" serve as icon, as object name and as the key by which
        // ShowCell finds the line again, so they must match there. The lines share their room with
        // the box, which is why ShowCell never shows both.
        foreach ((string item, Area place) in ((string[])["gold", "cash"]).Zip(room.WithoutTop(20f).Rows(2, 0f)))
        {
            SceneObject line = cell.Object.AddGroup(item, place).Object;
            line.AddIcon("Icon", item, line.Room().LeftPart(22f));
            line.AddLabel("Number", "", TypeScale.Strong, line.Room().WithoutLeft(28f));
        }

        return cell;
    }

    private void AddEndlessRewards(SceneObject panel, Area place)
    {
        goRewardEndless = panel.AddGroup("EndlessReward", place).Object;
        Area room = goRewardEndless.Room();
        goRewardEndless.AddSection("Title", Say("REWARDS"), room.TopPart(16f));
        SceneObject grid = goRewardEndless.AddGroup("Grid", room.WithoutTop(SectionHeight)).Object;
        waveCells = new(index => AddCell(grid, index));
        lbTimeResetReward = goRewardEndless.AddLabel("Reset", "", TypeScale.Body, room.BottomPart(40f));
        lbTimeResetReward.MaxLines = 2;
    }

    private void AddHighScore(Area place)
    {
        goEndlessHighScore = Object.AddPlate("HighScore", "panel", place).Object;
        Area room = goEndlessHighScore.Room().Inset(Metrics.Inset, Metrics.Gap);
        Area words = room.WithoutTop(18f).TopPart(32f);
        goEndlessHighScore.AddLabel("Title", Say("Best run"), TypeScale.Caption, room.TopPart(16f), Palette.Ash);
        lbWave = goEndlessHighScore.AddLabel("Wave", "", TypeScale.Heading, words.LeftPart(130f));
        lbZombieKilled = goEndlessHighScore.AddLabel(
            "Killed",
            "",
            TypeScale.Caption,
            words.WithoutLeft(138f),
            Palette.Ash,
            TextAlign.Right
        );
        // Only two columns exist, so an index above 1 would fail. ShowEndless keeps to that by
        // taking two guns at most.
        gunsUsed = new(index =>
            ControlWeaponStarLevel.Add(goEndlessHighScore, $"GunUsed{index}", room.BottomPart(96f).Columns(2, 0f)[index])
        );
        Area corner = place.TopPart(Metrics.TouchSize).LeftPart(Metrics.TouchSize).Move(0f, Metrics.TouchSize + Metrics.Small);
        btnFreshTimeOfPlay = Object.AddButton("BtnFreshTimeOfPlay", "", corner, RefreshTimesOfPlay, symbol: "repeat");
    }

    private void ShowEndless()
    {
        // Set before the early return, because the button hangs under the screen and not under the
        // endless plate: it must go away in the other views too.
        btnFreshTimeOfPlay.Object.Active = view == MissionType.Endless && Game.isUseCheat;
        if (view != MissionType.Endless)
        {
            return;
        }

        // Sorted first, so that the cells hold the nine lowest waves whatever the order of the
        // table.
        waveCells.Show(Tables.configEndlessReward.records.OrderBy(row => row.Wave).Take(CellsPerRow * CellsPerRow), ShowCell);
        lbTimeResetReward.Text = VUtil.GetString(Game.isNetworkAvailable ? TextResetOnline : TextResetOffline);
        lbTimeResetReward.Color = Game.isNetworkAvailable ? Palette.Sea : Palette.Danger;
        // A run without a single kill counts as none: the plate then says so, lists no guns and
        // shrinks.
        bool hasRun = !Player.FirstTimeEndlessMission && Player.CurrentEndlessZombieKilled > 0;
        // The stored wave counts from zero, so a stored 4 is shown as 5.
        lbWave.Text = hasRun ? Pair(Say("WAVE"), Player.CurrentEndlessWave + 1) : Say("Nothing yet");
        lbZombieKilled.Text = hasRun ? Pair(Say("ZOMBIES KILLED"), Player.CurrentEndlessZombieKilled) : "";
        Widget plate = goEndlessHighScore.Get<Widget>()!;
        // 148 + 28 = 176 high with a run, which leaves room for the guns, and 74 without.
        plate.Rect = plate.Rect.BottomPart(hasRun ? CardHeight + 28f : 74f);
        // The saved list for a gun may be short: a missing first or second entry becomes the
        // default value instead of an error.
        gunsUsed.Show(Player.EndlessGunUsed_v2.Take(hasRun ? 2 : 0), (card, gun) =>
            card.SetWeapon(gun.Key, gun.Value.ElementAtOrDefault(0), gun.Value.ElementAtOrDefault(1))
        );
    }
}
