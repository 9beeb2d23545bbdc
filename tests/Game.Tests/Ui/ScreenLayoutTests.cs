using System.Text.RegularExpressions;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using Xunit.Abstractions;

namespace SableFen.Game.Tests.Ui;

/// <summary>Every screen in every language and on every screen size: nothing runs out of its place.</summary>
public sealed partial class ScreenLayoutTests(ITestOutputHelper output) : IDisposable
{
    /// <summary>How a player comes to see each screen. A new screen needs a line here.</summary>
    private static readonly Dictionary<string, Action> screens = new()
    {
        ["start menu"] = () => VSystem.instance.OpenStartMenu(),
        ["languages"] = () => Gui.languagePicker.Open(),
        ["settings"] = () => Gui.Show(Gui.optionControllerController),
        ["leaving"] = () => VSystem.instance.AskToExitGame(),
        ["nothing is saved"] = () =>
        {
            Preferences.Store.Lock();
            VSystem.instance.OpenStartMenu();
        },
        ["a damaged profile"] = () =>
        {
            VSystem.instance.isDataLoadOK = false;
            VSystem.instance.OpenStartMenu();
        },
        ["battle menu"] = () =>
        {
            VSystem.instance.gameCurState = VSystem.instance.gameNextState = GameState.GAME_STATE_IGM;
            Gui.Show(Gui.optionControllerController);
        },
        ["leaving a battle"] = () => new SceneObject("Menu").Add<OptionController>().OnExitClick(),
        ["revival"] = () => Gui.Show(Gui.reviveUIController),
        ["weapon locker"] = () => Gui.controlShop.ShowShop(),
        ["bench"] = () =>
        {
            Gui.controlShop.ShowShop();
            Gui.controlShop.ShowUpgradePart(false);
        },
        ["too little gold"] = () => Gui.dialogNotEnough.ShowMe(eTypeMoney.PayMoney, 12345),
        ["too little energy"] = () =>
        {
            VSystem.instance.DecreaseAP(3);
            Gui.sellingAPBox.Show();
        },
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
            if (language == Country_Use_Lang.RU)
            {
                faults.AddRange(
                    Shown().Where(text => English().IsMatch(text)).Select(text => $"nobody has translated \"{text}\"")
                );
            }
        }

        faults.ForEach(output.WriteLine);
        Assert.Empty(faults);
    }

    /// <summary>What stands on the screen, but for the names that languages have for themselves, and the player's number.</summary>
    private static IEnumerable<string> Shown() =>
        Find.All<Label>()
            .Where(label => label.Object.ActiveInScene)
            .Select(label => label.Text)
            .Where(text =>
                !Languages.All.Any(language => language.Name == text) && !text.StartsWith("ID: ", StringComparison.Ordinal)
            );

    [GeneratedRegex("[A-Za-z]{3,}")]
    private static partial Regex English();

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
            SceneObject? created = Templates.Create(path);
            Assert.True(created != null, path);
            created.DestroyNow();
        }
    }
}
