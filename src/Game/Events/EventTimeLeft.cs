using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Events;

/// <summary>How long the live event goes on, red in its last three days.</summary>
public sealed class EventTimeLeft : Component
{
    /// <summary>Ticks: three days and a second.</summary>
    public const long ShortTime = 2_592_010_000_000;

    private const int TextEndsIn = 5273;

    private Label label = null!;
    private OncePerSecond countdown;

    public string Text => label.Text;

    /// <summary>0 without an event, and below it after one.</summary>
    public static long Ticks => VSystem.instance.lazyEventController.current.TimeLeft.Ticks;

    public static EventTimeLeft Add(SceneObject parent, Area place) =>
        parent
            .AddGroup("TimeLeft", place)
            .Object.Add<EventTimeLeft>(made =>
                made.label = made.Object.AddLabel("Label", "", TypeScale.Strong, made.Object.Room())
            );

    public void Refresh()
    {
        long ticks = Ticks;
        label.Text = ticks < 0 ? Say("Ended") : VUtil.ParseString(TextEndsIn, [VUtil.TimeToStringFull(ticks)]);
        label.Color = ticks >= ShortTime ? Palette.Sea : Palette.Danger;
    }

    protected override void Step()
    {
        if (countdown.IsDue(Ticks))
        {
            Refresh();
        }
    }
}
