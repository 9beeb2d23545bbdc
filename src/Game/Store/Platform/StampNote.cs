using SableFen.Engine;
using SableFen.Game.Ui;

namespace SableFen.Game.Store;

/// <summary>Keeps a label at what the player has to pay with.</summary>
internal sealed class StampNote : Component
{
    private int? shown;

    /// <summary>The line below a page's title.</summary>
    public static void Follow(TopBar bar) => bar.Object.Child("Note")!.Add<StampNote>();

    public static StampNote AddBelow(DialogFrame frame) => frame.AddNote().Object.Add<StampNote>();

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
