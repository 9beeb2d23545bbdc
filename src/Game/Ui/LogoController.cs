/*
 * Shows the logos one after the other, then opens the start menu and destroys itself. Step fades
 * the current logo by the real time since start_time and calls Next when its time is up or Escape
 * is pressed; a click on the ground calls Next as well. Next and Refresh both restart the clock
 * and call Show, which leaves just the logo at currentStep active.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Ui;

/// <summary>The two logos before the start menu. A click or key leads on.</summary>
[Template("Prefab/UI/Logos")]
public sealed class LogoController : GameScreen
{
    private const float timeShowPerLogo = 1.1f;
    private const float Fade = 0.25f;

    private readonly List<Widget> logos = [];
    private int currentStep;
    private double start_time;

    public override ScreenLayer Layer => ScreenLayer.Base;

    public override bool OutlastsLanguage => true;

    protected override void Build()
    {
        Area room = Object.Room();
        SceneObject ground = Object.AddFill("Ground", room, Palette.Ink).Object;
        ground.Add<TouchArea>().Clicked += Next;
        ground.Add<ContinueKey>();

        Widget crew = Object.AddGroup("Crew", room);
        crew.Object.AddSymbol("Mark", "target", room.Centre(56f, 56f).Move(0f, 26f), Palette.Signal);
        crew.Object.AddLabel("Name", "The Sable Fen crew", TypeScale.Heading, room.Move(0f, -34f), align: TextAlign.Centre);
        logos.Add(crew);

        Widget title = Object.AddGroup("Title", room);
        title.Object.AddPicture("Picture", StencilTitle.Around(room.Centre(660f, 84f)), Backdrops.Title);
        logos.Add(title);
    }

    protected override void Opening() => VSystem.instance.init_sdks();

    /// <summary>
    /// Starts the current logo's time again but keeps currentStep, so logos already passed do not
    /// return.
    /// </summary>
    public override void Refresh()
    {
        start_time = Clock.RealTime;
        Show();
    }

    protected override void Step()
    {
        double passed = Clock.RealTime - start_time;
        if (passed >= timeShowPerLogo || Keyboard.ConsumePress(Key.Escape))
        {
            Next();
            // After the last logo currentStep equals logos.Count, and the indexing below would
            // throw.
            return;
        }

        // Seconds to the nearer end of the logo's time, which serves both fades: at 0.1 s and at
        // 1.0 s it is 0.1, so alpha is 0.1 / 0.25 = 0.4.
        float edge = (float)Math.Min(passed, timeShowPerLogo - passed);
        logos[currentStep].Alpha = Math.Clamp(edge / Fade, 0f, 1f);
        // Compiles only while the logo stands at full strength, where a long frame does not make a
        // fade jerk.
        if (edge > Fade)
        {
            Renderer.CompileNext();
        }
    }

    private void Next()
    {
        currentStep++;
        start_time = Clock.RealTime;
        if (currentStep < logos.Count)
        {
            Show();
            return;
        }

        VSystem.instance.OpenStartMenu();
        Object.DestroyNow();
    }

    private void Show()
    {
        for (int i = 0; i < logos.Count; i++)
        {
            logos[i].Object.Active = i == currentStep;
            // Begins unseen, and Step raises it from there; otherwise a logo could flash before
            // its fade.
            logos[i].Alpha = 0f;
        }
    }
}
