using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Battle.Marks;

namespace SableFen.Game.Ui;

/// <summary>One short line that comes and goes by itself, over everything.</summary>
[Template("Prefab/UI/Notify")]
public sealed class NotifyLine : GameScreen
{
    private Panel plate = null!;
    private Label line = null!;
    private float left;

    public override ScreenLayer Layer => ScreenLayer.Notice;

    public void Show(string text)
    {
        line.Text = text;
        left = 2.4f;
        Open();
    }

    protected override void Build()
    {
        plate = Object.AddPanel("Plate", NoticePlaces.Refusal(Object.Room()));
        plate.Object.AddFill("Ground", plate.LocalRect, Palette.Ink, 0.86f);
        line = plate.Object.AddLabel(
            "Line",
            "",
            TypeScale.Strong,
            plate.LocalRect.Inset(Metrics.Inset, 0f),
            align: TextAlign.Centre
        );
    }

    protected override void Step()
    {
        left -= Clock.RealDelta;
        plate.Alpha = Math.Clamp(left / 0.5f, 0f, 1f);
        if (left <= 0f)
        {
            Close();
        }
    }
}
