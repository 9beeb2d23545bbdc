using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Services;
using SableFen.Game.Ui;

namespace SableFen.Game.Tests.Net;

/// <summary>An online game whose message boxes a test reads and answers.</summary>
public class PromptedGame : DownloadingGame
{
    protected static VMessageBox Box => VMessageBox.instance;

    protected static LocalGamesService Service => (LocalGamesService)GPGSManager.Service;

    /// <summary>Empty while no box shows.</summary>
    protected static string BoxText => Box.IsOpen ? Box.Object.Below("Caption")!.Get<Label>()!.Text : "";

    /// <summary>Starts, and lets the automatic sign-in and its question come.</summary>
    protected void StartSignedIn()
    {
        Start();
        Pass(2f);
    }

    /// <summary>Waits until the pointer can reach a control of this name, and clicks it.</summary>
    protected void Click(string name)
    {
        SceneObject? Reachable() =>
            Find.Roots.SelectMany(All).FirstOrDefault(thing => thing.Name == name && Touches.CanReach(thing));
        static IEnumerable<SceneObject> All(SceneObject thing) =>
            thing.Active ? thing.Children.SelectMany(All).Prepend(thing) : [];

        Until(() => Reachable() != null, frames: 400);
        Pass(0.4f); // Dialogs pop in.
        var pointer = ScriptedPointer.Take();
        pointer.Click(Reachable()!);
        pointer.Finish();
    }

    protected void Answer(int text, string button) => Answer(VUtil.GetString(text), button);

    protected void Answer(string text, string button)
    {
        Until(() => BoxText != "" && !Box.isIgnoredHide(), frames: 500);
        Assert.Contains(text, BoxText, StringComparison.Ordinal);
        Click(button);
    }

    protected void ArriveOnMap() =>
        Until(() => Game?.gameCurState == GameState.GAME_STATE_MAP && TransitionManager.instance!.IsIdle);
}
