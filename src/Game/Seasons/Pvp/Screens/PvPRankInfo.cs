/*
 * Lists the PvP rank badges in a scrolling grid, eight to a line, inside a dialog. Build sets up
 * the frame and the recipe for one cell; Refresh then takes the rows of the level config, leaves
 * out the first and hands each to a cell's icon, and goes back to the start of the list.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Progression.Ranks;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Seasons.Pvp;

/// <summary>All badges that matches can bring.</summary>
[Template("Prefab/UI/PvP/RankInfo")]
public sealed class PvPRankInfo : GameScreen
{
    private const int PerLine = 8;
    private const float Cell = 86f,
        MeaningHeight = 24f;

    private ScrollView scrollView = null!;
    private WidgetList<RankIconControl> rankList = null!;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    public void Show() => Open();

    public void Hide() => Close();

    public void Close_OnClick() => Hide();

    /// <summary>The first level has no badge worth showing.</summary>
    public override void Refresh()
    {
        rankList.Show(ConfigManager.instance.configLevelPvP.Skip(1), (icon, row) => icon.InitIcon(row.level));
        scrollView.Reset();
    }

    protected override void Build()
    {
        DialogFrame frame = AddFrame(Say("PvP rank"), PerLine * Cell + 2f * Metrics.Margin + 9f, 460f);
        frame.AddCloseButton(Close_OnClick);
        frame.Object.AddLabel(
            "Meaning",
            Say("The higher your PvP rank, the more medals each match pays."),
            TypeScale.Body,
            frame.Content.TopPart(MeaningHeight),
            Palette.Ash
        );
        scrollView = frame.Object.AddScroll("Ranks", frame.Content.WithoutTop(MeaningHeight + Metrics.Small));
        // Cell i stands in column i % 8 of line i / 8: cell 10 is moved 2 × 86 = 172 to the right
        // and 86 down.
        rankList = new(i =>
        {
            Area cell = scrollView.LocalRect.TopPart(Cell).LeftPart(Cell).Move(i % PerLine * Cell, -(i / PerLine) * Cell);
            // The number is fixed when the cell is made, while the icon gets its level from the
            // config. Since the first row is skipped, cell 0 reads 2; the two agree only if the
            // config lists levels in order from 1 without gaps.
            scrollView.Content.AddLabel(
                $"Level{i}",
                $"{i + 2}",
                TypeScale.Caption,
                cell.BottomPart(16f),
                Palette.Ash,
                TextAlign.Centre
            );
            return RankIconControl.AddPvP(scrollView.Content, $"Rank{i}", cell.WithoutBottom(18f).Inset(Metrics.Hair));
        });
    }
}
