/*
 * Fades the place and the goal in and out once for each call of Show. Build makes the lines
 * hidden, Show fills them and sets the time back, and Step works out the opacity from the time
 * passed and finally switches the object off.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Battle.Marks;

namespace SableFen.Game.Battle.Hud;

/// <summary>Shown briefly before the first zombie: where this is, and what has to be done. Then the view is free.</summary>
public sealed class OpeningLines : Component
{
    /// <summary>
    /// All in seconds; Shown includes both fades.
    /// </summary>
    private const float Waits = 0.4f,
        Shown = 3.2f,
        Fade = 0.5f;

    private Widget lines = null!;
    private Label place = null!,
        goal = null!;
    private float passed;

    public static OpeningLines Build(SceneObject parent)
    {
        Widget lines = parent.AddGroup("Opening", NoticePlaces.Opening(parent.Room()));
        lines.Object.Active = false;
        return lines.Object.Add<OpeningLines>(made =>
        {
            made.lines = lines;
            lines.Object.AddFill("Mark", lines.LocalRect.LeftPart(3f), Palette.Signal);
            Area words = lines.LocalRect.WithoutLeft(Metrics.Gap);
            made.place = lines.Object.AddLabel("Place", "", TypeScale.Button, words.TopPart(18f), Palette.Ash);
            made.goal = lines.Object.AddLabel("Goal", "", TypeScale.Heading, words.BottomPart(50f), Palette.Bone);
            made.goal.MaxLines = 2;
            made.place.Backing = made.goal.Backing = TextBacking.Ground;
        });
    }

    /// <param name="isOverHer">Somebody is to be protected, and the player looks for her now.</param>
    public void Show(string where, string what, bool isOverHer)
    {
        Area screen = Object.Parent!.Room();
        // Chosen anew at each call, as the place depends on whether she must stay in view.
        lines.Rect = isOverHer ? NoticePlaces.OpeningOverHer(screen) : NoticePlaces.Opening(screen);
        place.Text = where;
        goal.Text = what;
        passed = 0f;
        // Clear before it is switched on, so that nothing flashes up before the first Step.
        lines.Alpha = 0f;
        Object.Active = true;
    }

    protected override void Step()
    {
        passed += Clock.Delta;
        float now = passed - Waits;
        // The smaller of the time since the start and the time to the end sets the opacity. With
        // now at -0.2 it is 0, at 0.25 it is 0.5, from 0.5 to 2.7 it is 1, and at 2.95 it is 0.5
        // again.
        lines.Alpha = Math.Clamp(MathF.Min(now, Shown - now) / Fade, 0f, 1f);
        // Ends 3.6 seconds after Show, the wait included.
        Object.Active = now < Shown;
    }
}
