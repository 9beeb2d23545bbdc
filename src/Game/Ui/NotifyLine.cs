/*
 * Shows a single message on a plate that fades and closes by itself. Show sets the text and the
 * remaining time, and Step counts that down and places the plate anew in each frame. There is no
 * queue: a new message replaces the current one and starts the time again.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Battle.Marks;

namespace SableFen.Game.Ui;

/// <summary>One short line that comes and goes by itself, over everything.</summary>
[Template("Prefab/UI/Notify")]
public sealed class NotifyLine : GameScreen
{
    private Panel plate = null!;
    private Fill ground = null!;
    private Label line = null!;
    private float left;

    public override ScreenLayer Layer => ScreenLayer.Notice;

    public void Show(string text)
    {
        line.Text = text;
        left = 2.4f;
        Open();
        TakePlace();
    }

    /// <summary>
    /// The text stays after closing, so IsOpen has to be asked too.
    /// </summary>
    public bool Says(string text) => IsOpen && line.Text == text;

    protected override void Build()
    {
        plate = Object.AddPanel("Plate", NoticePlaces.Refusal(Object.Room()));
        ground = plate.Object.AddFill("Ground", plate.LocalRect, Palette.Ink, 0.86f);
        line = plate.Object.AddLabel(
            "Line",
            "",
            TypeScale.Strong,
            plate.LocalRect.Inset(Metrics.Inset, 0f),
            align: TextAlign.Centre
        );
        line.MaxLines = 2;
    }

    private void TakePlace()
    {
        plate.Rect = NoticePlaces.AreInUse ? NoticePlaces.Refusal(Object.Room()) : TopBar.Free(Object.Room());
        // Both follow from the plate's own rectangle, so the plate must be placed first.
        ground.Rect = plate.LocalRect;
        line.Rect = plate.LocalRect.Inset(Metrics.Inset, 0f);
    }

    protected override void Step()
    {
        TakePlace(); // The blow that is told of may have felled the player.
        left -= Clock.RealDelta;
        // Full strength until half a second is left, then a linear fade: 0.25 s left gives 0.5.
        plate.Alpha = Math.Clamp(left / 0.5f, 0f, 1f);
        if (left <= 0f)
        {
            Close();
        }
    }
}
