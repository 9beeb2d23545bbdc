using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using Xunit.Abstractions;

namespace SableFen.Game.Tests.Ui;

/// <summary>Every screen in every language and on every screen size: nothing runs out of its place.</summary>
public sealed class ScreenLayoutTests(ITestOutputHelper output) : IDisposable
{
    /// <summary>How a player comes to see each screen. A new screen needs a line here.</summary>
    private static readonly Dictionary<string, Action> screens = new()
    {
        ["start menu"] = () => { },
        ["languages"] = () => Gui.languagePicker.Open(),
        ["settings"] = () => Gui.Show(Gui.optionControllerController),
        ["leaving"] = () => VSystem.instance.AskToExitGame(),
        ["victory"] = () => End(won: true),
        ["defeat"] = () => End(won: false),
        ["rank up"] = () =>
        {
            VSystem.instance.userData.level = 12;
            VSystem.instance.RankUp();
            Gui.unlockItemUI.ShowMe();
        },
        ["world map"] = () =>
        {
            Gui.startMenu.Object.Active = false;
            Gui.bigMap.Init();
            Gui.bigMap.Show();
        },
    };

    private readonly Run run = new();

    private static GuiManager Gui => GuiManager.instance;

    public static TheoryData<string> Names => [.. screens.Keys];

    public void Dispose() => run.Dispose();

    [Theory]
    [MemberData(nameof(Names))]
    public void Everything_fits(string screen)
    {
        Scenes.Load((int)SceneID.Map);
        Assert.True(run.StepUntil(() => VSystem.instance?.gameCurState == GameState.GAME_STATE_CHECK_SAVEGAME, 8f));
        VSystem.instance.isClickPlay = true;
        var faults = new List<string>();
        foreach ((var language, string name, _) in Languages.All)
        {
            VSystem.instance.ChangeLang(language);
            run.StepFor(0.1f);
            screens[screen]();
            run.StepFor(1f);
            faults.AddRange(LayoutCheck.Faults().Select(fault => $"{name}: {fault}"));
        }

        faults.ForEach(output.WriteLine);
        Assert.Empty(faults);
    }

    private static void End(bool won)
    {
        VSystem.instance.isWin = won;
        Gui.uiResultControl.GetControlResult()?.Object.DestroyNow();
        Gui.RemoveGuiObject(Gui.uiResultControl);
        Gui.Show(Gui.uiResultControl);
        Run.Current.StepFor(9f);
    }

    [Fact]
    public void Every_template_builds()
    {
        Scenes.Load((int)SceneID.Map);
        Assert.True(run.StepUntil(() => VSystem.instance?.gameCurState == GameState.GAME_STATE_CHECK_SAVEGAME, 8f));
        foreach (string path in Templates.Paths)
        {
            SceneObject? made = Templates.Create(path);
            Assert.True(made != null, path);
            made.DestroyNow();
        }
    }
}
