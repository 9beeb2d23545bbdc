using SableFen.Art.Interface;
using SableFen.Engine;

namespace SableFen.Game.Ui;

/// <summary>One short line that comes and goes by itself, over everything.</summary>
public sealed class NotifyLine : Component
{
    private Panel plate = null!;
    private Label line = null!;
    private float left;

    [Template("Prefab/UI/Notify")]
    private static SceneObject Build()
    {
        SceneObject notify = UiScreen.New<NotifyLine>("Notify");
        notify.Get<Panel>()!.SortOrder = 60;
        return notify;
    }

    public void Show(string text)
    {
        line.Text = text;
        left = 2.4f;
        Object.Active = true;
    }

    protected override void Created()
    {
        plate = Object.AddPanel("Plate", Object.Room().BottomPart(150f).TopPart(40f).Centre(520f, 40f));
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
            Object.Active = false;
        }
    }
}
