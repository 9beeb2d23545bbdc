using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Ui;

/// <summary>
/// What covers the screen between two scenes: a picture that fades in and out with the transition, how far the loading has
/// come, and before a battle a piece of advice.
/// </summary>
public sealed class UILoadingController : Component
{
    private SceneObject? page;
    private SceneObject content = null!;
    private SceneObject? progressPanel;
    private SceneObject? touchToPlay;
    private Meter progress = null!;
    private Label caption = null!;
    private Label curLoadText = null!;
    private SteadyProgress steady = new();
    private bool isPrompted;

    /// <summary>The layer of its own over all other screens.</summary>
    public static SceneObject Place()
    {
        UiRoot root = UiRoot.Create("LoadingScreen", depth: 100);
        root.Object.Add<GlobalData>();
        root.Object.Add<UILoadingController>();
        return root.Object;
    }

    protected override void Started()
    {
        LoadingManager.instance.LoadingSceneStart += BuildLayout;
        Apply();
    }

    protected override void LateStep() => Apply();

    /// <summary>
    /// The start menu's picture stays until the map is there. Every other way leads through a street, since on the way back that title
    /// would look as if the game had ended. Towards a battle there is a tip.
    /// </summary>
    private void BuildLayout()
    {
        LoadingManager loading = LoadingManager.instance;
        if (loading.IsContinued && page.Exists())
        {
            return;
        }

        page.OrNone()?.DestroyNow();
        bool toBattle = VSystem.instance.curSceneID != SceneID.Map || loading.IsPassingMap;
        page = Object.AddPanel("Page", Object.Room()).Object;
        page.AddFill("Ground", page.Room(), Palette.Ink).Object.Add<TouchArea>();
        content = page.AddPanel("Content", page.Room()).Object;
        bool fromStartMenu = !toBattle && Scenes.Current == (int)SceneID.Splash;
        content.AddPicture("Picture", content.Room(), fromStartMenu ? Backdrops.Harbour : Backdrops.Street);
        content.AddShade("Shade", content.Room().BottomPart(260f), 0.95f, fromBottom: true);

        Area column = content.Room().Inset(64f, 0f);
        if (toBattle)
        {
            BuildTip(column.BottomPart(220f).TopPart(80f).LeftPart(620f));
        }
        else if (fromStartMenu)
        {
            content.AddPicture("Title", StencilTitle.Around(column.WithoutTop(78f).TopPart(84f).LeftPart(660f)), Backdrops.Title);
        }

        progressPanel = content.AddGroup("Progress", column.BottomPart(118f)).Object;

        // In the harbour's picture a fence with a sign stands to the right.
        Area lines = fromStartMenu ? progressPanel.Room().LeftPart(340f) : progressPanel.Room();
        caption = progressPanel.AddLabel("Caption", CaptionAt(0f), TypeScale.Heading, lines.TopPart(30f));
        progress = progressPanel.AddMeter("Bar", lines.WithoutTop(40f).TopPart(10f), 0f, Palette.Signal);
        curLoadText = progressPanel.AddLabel("Step", "", TypeScale.Caption, lines.WithoutTop(58f).TopPart(18f), Palette.Faint);
        isPrompted = false;
        steady = new SteadyProgress();

        touchToPlay = content.AddGroup("TouchToPlay", content.Room()).Object;
        touchToPlay.Add<TouchArea>().Clicked += loading.OnTouchToPlay;
        touchToPlay.Add<ContinueKey>();
        Label prompt = touchToPlay.AddLabel(
            "Prompt",
            Say("Click, or press Enter or Space"),
            TypeScale.Heading,
            column.BottomPart(118f).TopPart(30f),
            Palette.Signal
        );
        TweenAlpha pulse = prompt.Object.Add<TweenAlpha>();
        pulse.From = 1f;
        pulse.To = 0.35f;
        pulse.Duration = 0.9f;
        pulse.Style = TweenStyle.PingPong;
        pulse.Ease = Ease.InOutSine;
        touchToPlay.Active = false;
    }

    private static string CaptionAt(float progress) => $"{Say("Loading")} . . . [F0A63A]{(int)(progress * 100f)}%[-]";

    private void BuildTip(Area place)
    {
        string? prologue = LoadingTips.Prologue;
        if (prologue == null)
        {
            content.AddLabel("TipTitle", Say("Hint"), TypeScale.Caption, place.TopPart(20f), Palette.Signal).Backing =
                TextBacking.Outline;
        }

        Area words = place.WithoutTop(24f);
        Label tip = content.AddText("Tip", prologue ?? LoadingTips.Next(), words, Palette.Bone, TypeScale.Strong);
        tip.Backing = TextBacking.Outline;
    }

    private void Apply()
    {
        float cover = TransitionManager.instance?.Cover ?? 0f;
        Renderer.IsSceneCovered = cover >= 1f && page.Exists();
        if (!page.Exists())
        {
            return;
        }

        LoadingManager loading = LoadingManager.instance;
        page.Active = cover > 0f && !VSystem.instance.isOpenIntroNewZombie;

        // One after the other: what this page says is never written over the words of the last screen.
        page.Get<Panel>()!.Alpha = Math.Min(1f, cover * 2f);
        content.Get<Panel>()!.Alpha = Math.Max(0f, cover * 2f - 1f);
        if (!page.Active)
        {
            return;
        }

        if (loading.HasOpenedPreview)
        {
            // From the preview the battle fades in out of the dark: the picture does not come back.
            content.Active = false;
            return;
        }

        // The bar is there from the start, and stays, full, while the page fades, unless the prompt has taken its place.
        touchToPlay!.Active = loading.TouchPromptShown;
        isPrompted |= touchToPlay.Active;
        progressPanel!.Active = !isPrompted;
        curLoadText.Text = VSystem.instance.isUseCheat ? loading.Caption : "";
        if (loading.GetProgressStatus() != ProgressableStatus.Pending)
        {
            steady.Step(loading.GetProgress(), loading.GetNextProgress(), Clock.RealDelta);
            progress.Value = steady.Value;
            caption.Text = CaptionAt(steady.Value);
        }
    }
}
