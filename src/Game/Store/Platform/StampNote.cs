using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Ui;

namespace SableFen.Game.Store;

/// <summary>Keeps a label at what the player has to pay with.</summary>
internal sealed class StampNote : Component
{
    private int? shown;

    /// <summary>The line below a page's title.</summary>
    public static void Follow(TopBar bar) => bar.Object.Child("Note")!.Add<StampNote>();

    /// <summary>Below a dialog's buttons, in the margin.</summary>
    public static void AddBelow(DialogFrame frame) => LineBelow(frame).Object.Add<StampNote>();

    public static Label LineBelow(DialogFrame frame)
    {
        Area margin = frame.Object.Room().BottomPart(Metrics.Margin).Inset(Metrics.Margin, 0f);
        return frame.Object.AddLabel("Purse", " ", TypeScale.Caption, margin, Palette.Ash, TextAlign.Centre);
    }

    protected override void Created() => Step();

    protected override void Step()
    {
        if (StampPurse.Stamps is var stamps && stamps != shown)
        {
            shown = stamps;
            Object.Get<Label>()!.Text = StampPurse.Notice;
        }
    }
}
