/*
 * Lays a dimmed cover with a "Please wait" mark over a screen for a limited time. Add builds it
 * once and hidden; Show starts the countdown, and Step hides it when the time is up unless Hide
 * came first.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Seasons;

/// <summary>Covers a screen while a server is asked, and goes by itself when no answer comes.</summary>
public sealed class WaitingPopup : Component
{
    /// <summary>
    /// Seconds left until it hides itself; each Show sets it afresh, so a second call restarts the
    /// countdown instead of adding to it.
    /// </summary>
    private float timer;

    public bool IsShown => Object.Active;

    public static WaitingPopup Add(SceneObject screen, string name)
    {
        SceneObject cover = screen.AddPanel(name, screen.Room()).Object;
        cover.AddCover("Cover", 0.5f);
        SceneObject mark = cover.AddPlate("Mark", "well", cover.Room().Centre(240f, Metrics.TouchSize)).Object;
        mark.AddLabel(
            "Text",
            Say("Please wait"),
            TypeScale.Caption,
            mark.Room().Inset(Metrics.Small, 0f),
            align: TextAlign.Centre
        );
        WaitingPopup popup = cover.Add<WaitingPopup>();
        popup.Hide();
        return popup;
    }

    public void Show(float seconds = 10f)
    {
        timer = seconds;
        Object.Active = true;
    }

    public void Hide() => Object.Active = false;

    protected override void Step()
    {
        timer -= Clock.Delta;
        if (timer <= 0f)
        {
            Hide();
        }
    }
}
