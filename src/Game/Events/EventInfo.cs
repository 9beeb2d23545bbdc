/*
 * Builds a numbered how-it-works panel over an event's screen, once and hidden. Add lays it out
 * from the text ids, and Show and Hide then only switch the same object on and off.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Events;

/// <summary>A panel over an event's screen that says how it works.</summary>
public sealed class EventInfo : Component
{
    private const int TextHowItWorks = 5277;
    private const float LineHeight = 46f;

    /// <param name="lines">Text ids.</param>
    public static EventInfo Add(SceneObject screen, int[] lines)
    {
        EventInfo made = screen.AddPanel("Info", screen.Room()).Object.Add<EventInfo>();
        made.Build(lines);
        made.Object.Active = false;
        return made;
    }

    public void Show() => Object.Active = true;

    /// <summary>False when it was not open.</summary>
    public bool Hide()
    {
        // Read before switching off, so a caller can tell whether this call closed the panel.
        bool wasOpen = Object.Active;
        Object.Active = false;
        return wasOpen;
    }

    private void Build(int[] lines)
    {
        Object.AddCover("Cover");
        // The height grows with the lines: 3 of them give 150 + 3 × 46 = 288.
        SceneObject panel = Object
            .AddPlate("Panel", "panel", Object.Room().Centre(560f, 150f + lines.Length * LineHeight))
            .Object;
        Area room = panel.Room().Inset(Metrics.Margin);
        panel.AddFill("Rim", panel.Room().TopPart(3f), Palette.Signal);
        panel.AddLabel("Title", VUtil.GetString(TextHowItWorks), TypeScale.Heading, room.TopPart(28f));
        for (int i = 0; i < lines.Length; i++)
        {
            // Rows start below the title, 46 apart: at 42, 88, 134. Each is a hair lower than its
            // step, which leaves a gap between them.
            Area line = room.WithoutTop(42f + i * LineHeight).TopPart(LineHeight - Metrics.Hair);
            panel.AddPlate($"Step{i}", "well", line.LeftPart(36f).Centre(36f, 36f));
            panel.AddLabel($"Number{i}", $"{i + 1}", TypeScale.Figure, line.LeftPart(36f), Palette.Signal, TextAlign.Centre);
            panel.AddLabel($"Line{i}", VUtil.GetString(lines[i]), TypeScale.Strong, line.WithoutLeft(48f));
        }

        panel.AddButton("BtnOk", Say("OK"), room.BottomPart(50f).RightPart(180f), () => Hide(), ButtonKind.Primary);
    }
}
