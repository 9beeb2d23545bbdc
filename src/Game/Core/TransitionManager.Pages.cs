using SableFen.Art.Interface;
using SableFen.Engine;

namespace SableFen.Game.Core;

/// <summary>Splash pages, story pages, and loading a scene by its name behind the cover.</summary>
public sealed partial class TransitionManager
{
    /// <summary>Between two pages the picture is only dimmed this far.</summary>
    private const float PageTurnCover = 0.5f;
    private const int PagesDepth = 90;

    /// <summary>The scene that follows the pages; empty for none.</summary>
    public string NextScene = "";

    private Picture? logo;

    public TransitionPages Pages { get; } = new();

    /// <summary>The splash or story page that shows, if any.</summary>
    public Texture? ShownPage => logo.OrNone()?.Texture;

    public void LoadScene(string sceneToLoad, bool fadeOutFirst)
    {
        NextScene = sceneToLoad;
        DoAction(new SceneChange(sceneToLoad), fadeOutFirst);
    }

    /// <summary>Does nothing without story pages, or while pages show.</summary>
    public void ShowStory(string ThenLoadThisScene)
    {
        if (Pages.ClickThroughStory.Count > 0 && ShownPage == null)
        {
            NextScene = ThenLoadThisScene;
            StartRoutine(ShowPages(withSplash: false));
        }
    }

    protected override void Started()
    {
        if (Pages.SplashScreenOnLoad && Pages.SplashScreenContents.Count > 0)
        {
            StartRoutine(ShowPages(withSplash: true));
        }
        else if (!Pages.SplashScreenOnLoad && NextScene != "")
        {
            LoadScene(NextScene, false);
        }
    }

    private IEnumerator<Wait> ShowPages(bool withSplash)
    {
        SceneObject root = UiRoot.Create("TransitionPages", PagesDepth).Object;
        bool isTurned = false;
        SceneObject ground = root.AddFill("Ground", root.Room(), Pages.BackgroundColour).Object;
        ground.Add<TouchArea>().Clicked += () => isTurned = true;
        ground.Add<ContinueKey>();
        root.SurvivesScenes = true;
        Picture background = root.AddPicture("Background texture", root.Room());
        logo = root.AddPicture("Logo texture", root.Room());
        Fill fade = root.AddFill("Fading texture", root.Room(), Palette.Ink);
        List<Texture> splash = withSplash ? Pages.SplashScreenContents : [],
            pages = [.. splash, .. !withSplash || Pages.StoryAfterSplash ? Pages.ClickThroughStory : []];
        for (int i = 0; i < pages.Count; i++)
        {
            logo.Texture = pages[i];
            background.Texture = i < splash.Count ? Pages.CustomSplashScreenBackgrounds.ElementAtOrDefault(i) : null;
            yield return Wait.Until(() => (fade.Alpha = Math.Max(0f, fade.Alpha - FadeStep)) == 0f);

            bool isTimed = i < splash.Count || Pages.TimedStory;
            double end = isTimed ? Clock.RealTime + Pages.SplashScreenWaitingTime : double.PositiveInfinity;
            isTurned = false;
            yield return Wait.Until(() => Clock.RealTime >= end || ((!isTimed || Pages.CanSkipSplashWaiting) && isTurned));
            yield return Wait.Until(() => (fade.Alpha = Math.Min(PageTurnCover, fade.Alpha + FadeStep)) == PageTurnCover);
        }

        if (Pages.ClearSlpashOnEnd)
        {
            Pages.SplashScreenContents.Clear();
            Pages.CustomSplashScreenBackgrounds.Clear();
        }

        logo = null;
        root.Destroy();
        LoadScene(NextScene, false);
    }

    private sealed class SceneChange(string scene) : TransitionActionDelegate
    {
        public void Begin()
        {
            if (scene != "")
            {
                Scenes.Load(scene);
            }
        }

        public bool IsFinished() => true;

        public void End() { }
    }
}
