/*
 * Announces a finished wave with a single label. Build creates that label without words and
 * Refresh fills them in through Say, so the text can be set again without a new label; Show only
 * opens the screen.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Battle.Marks;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Battle.Flow;

/// <summary>A line over the battle which says that a wave is over.</summary>
[Template("Prefab/UI/GuiWaveCompleted")]
public sealed class GuiWaveCompletedEvent : GameScreen
{
    /// <summary>
    /// Null until Build has run, so Refresh must not come before it.
    /// </summary>
    public Label txtWaveCompleted = null!;

    public override ScreenLayer Layer => ScreenLayer.Notice;

    /// <param name="waveNumber">Not shown.</param>
    public void Show(int waveNumber) => Open();

    public override void Refresh() => txtWaveCompleted.Text = Say("WAVE COMPLETED !");

    protected override void Build()
    {
        txtWaveCompleted = Object.AddLabel(
            "Completed",
            "",
            TypeScale.Headline,
            NoticePlaces.Title(Object.Room()),
            align: TextAlign.Centre
        );
        txtWaveCompleted.Backing = TextBacking.Ground;
    }
}
