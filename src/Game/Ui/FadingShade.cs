using SableFen.Art.Interface;
using SableFen.Engine;

namespace SableFen.Game.Ui;

/// <summary>
/// Stays for a moment where a dark screen over a battle has closed, until the next screen has faded in: without it the bright
/// battle would flash up between the two.
/// </summary>
public static class FadingShade
{
    private const int BelowScreens = -1;
    private const float Seconds = 0.4f;

    /// <param name="darkness">That of the screen, 0 to 1.</param>
    public static void Leave(float darkness)
    {
        SceneObject shade = UiRoot.Create(nameof(FadingShade), BelowScreens).Object;
        TweenAlpha fade = Tween.Of<TweenAlpha>(shade.AddFill("Dark", shade.Room(), Palette.Ink, darkness).Object);
        fade.To = 0f;
        fade.Duration = Seconds;
        fade.Ease = Ease.InQuad;
        fade.Ended = shade.Destroy;
        fade.PlayForward();
    }
}
