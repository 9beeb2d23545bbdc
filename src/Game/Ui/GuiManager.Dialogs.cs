using SableFen.Engine;

namespace SableFen.Game.Ui;

/// <summary>The history of pages, by their objects. <see cref="ScreenStack"/> keeps it.</summary>
public sealed partial class GuiManager
{
    /// <summary>The page that shows; none on the bare map.</summary>
    public SceneObject? curDialogShow => Screens.FrontPage?.Object;

    public void ShowShow(SceneObject goShow, bool showAllChild = false)
    {
        if (goShow == curDialogShow)
        {
            return;
        }

        ScreenOn(goShow).Open();
        if (showAllChild)
        {
            goShow.SetActiveWithChildren(true);
        }
    }

    public void HideHide(SceneObject goHide) => ScreenOn(goHide).Close();

    public void HideAll() => Screens.ClosePages();

    public void HideAllWithDelay(float delay) => StartRoutine(CallHideAll(delay));

    /// <summary>A routine that switches the object off a second from now.</summary>
    public static IEnumerator<Wait> DeactiveObject(SceneObject obj)
    {
        yield return Wait.Seconds(1f);
        obj.OrNone()?.Active = false;
    }

    private static GameScreen ScreenOn(SceneObject bearer) =>
        bearer.Get<GameScreen>() ?? throw new ArgumentException($"{bearer.Name} is no screen.", nameof(bearer));

    private IEnumerator<Wait> CallHideAll(float delay)
    {
        yield return Wait.Seconds(delay);
        HideAll();
    }
}
