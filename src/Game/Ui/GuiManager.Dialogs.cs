using SableFen.Engine;

namespace SableFen.Game.Ui;

/// <summary>Dialogs that cover one another: closing one brings back the one below.</summary>
public sealed partial class GuiManager
{
    private readonly Dictionary<SceneObject, SceneObject> dicHistoryGOShow = [];

    /// <summary>What shows when no dialog is open.</summary>
    public SceneObject? curDialogRoot { get; set; }

    public SceneObject? curDialogShow { get; private set; }

    public void ShowShow(SceneObject goShow, bool showAllChild = false)
    {
        if (goShow == curDialogShow)
        {
            return;
        }

        if (showAllChild)
        {
            goShow.SetActiveWithChildren(true);
        }
        else
        {
            goShow.Active = true;
        }

        if (curDialogShow is { } covered)
        {
            dicHistoryGOShow.TryAdd(goShow, covered);
            covered.Active = false;
        }

        curDialogShow = goShow;
    }

    public void HideHide(SceneObject goHide)
    {
        if (dicHistoryGOShow.Remove(goHide, out SceneObject? covered))
        {
            covered.Active = true;
            curDialogShow = covered;
        }
        else if (curDialogShow == goHide)
        {
            curDialogShow = curDialogRoot;
        }

        goHide.Active = false;
    }

    public void HideAll()
    {
        foreach ((SceneObject dialog, SceneObject covered) in dicHistoryGOShow)
        {
            dialog.Active = false;
            covered.Active = false;
        }

        dicHistoryGOShow.Clear();
        curDialogShow = curDialogRoot;
    }

    public void HideAllWithDelay(float delay) => StartRoutine(CallHideAll(delay));

    private IEnumerator<Wait> CallHideAll(float delay)
    {
        yield return Wait.Seconds(delay);
        HideAll();
    }
}
