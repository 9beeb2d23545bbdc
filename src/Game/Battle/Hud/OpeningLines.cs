using SableFen.Art.Interface;
using SableFen.Engine;

namespace SableFen.Game.Battle.Hud;

/// <summary>Shown briefly before the first zombie: where this is, and what has to be done. Then the view is free.</summary>
public sealed class OpeningLines : Component
{
    private const float Waits = 0.4f,
        Shown = 3.2f,
        Fade = 0.5f;

    private Widget lines = null!;
    private Label place = null!,
        goal = null!;
    private float passed;

    public static OpeningLines Build(SceneObject parent)
    {
        // Above the badges of the first kills.
        Widget lines = parent.AddGroup("Opening", parent.Room().Centre(620f, 58f).Move(0f, 160f));
        lines.Object.Active = false;
        return lines.Object.Add<OpeningLines>(made =>
        {
            made.lines = lines;
            made.place = lines.Object.AddLabel(
                "Place",
                "",
                TypeScale.Button,
                lines.LocalRect.TopPart(20f),
                Palette.Ash,
                TextAlign.Centre
            );
            made.goal = lines.Object.AddLabel(
                "Goal",
                "",
                TypeScale.Heading with
                {
                    Size = 26f,
                },
                lines.LocalRect.BottomPart(34f),
                Palette.Bone,
                TextAlign.Centre
            );
            made.place.Outline = made.goal.Outline = true;
        });
    }

    public void Show(string where, string what)
    {
        place.Text = where;
        goal.Text = what;
        passed = 0f;
        lines.Alpha = 0f;
        Object.Active = true;
    }

    protected override void Step()
    {
        passed += Clock.Delta;
        float now = passed - Waits;
        lines.Alpha = Math.Clamp(MathF.Min(now, Shown - now) / Fade, 0f, 1f);
        Object.Active = now < Shown;
    }
}
