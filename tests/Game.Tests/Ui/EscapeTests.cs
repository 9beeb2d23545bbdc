using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;

namespace SableFen.Game.Tests.Ui;

/// <summary>Escape leads from every screen back to the map, step by step, and there to the question whether to leave.</summary>
public sealed class EscapeTests : IDisposable
{
    private const int MaxSteps = 5;

    private static readonly Dictionary<string, Action> screens = new()
    {
        ["the map itself"] = () => { },
        ["settings"] = () => Gui.Show(Gui.optionControllerController),
        ["languages"] = () => Gui.languagePicker.Open(),
        ["a message"] = () => VMessageBox.instance.Show(VMessageType.Information, "", ""),
        ["weapon locker"] = () => Gui.controlShop.ShowShop(),
        ["bench"] = () =>
        {
            Gui.controlShop.ShowShop();
            Gui.controlShop.ShowUpgradePart(false);
        },
        ["too little gold, in the locker"] = () =>
        {
            Gui.controlShop.ShowShop();
            Gui.dialogNotEnough.ShowMe(eTypeMoney.PayMoney, 500);
        },
        ["too little energy"] = () =>
        {
            VSystem.instance.DecreaseAP(3);
            Gui.sellingAPBox.Show();
        },
        ["region"] = () => Gui.bigMap.EnterRegion(),
        ["a mission's warning"] = () =>
        {
            Gui.bigMap.EnterRegion();
            Gui.guiRegionMapController.regionMap!.battleRequireWarning.Show();
        },
        ["a gift of a gun"] = () =>
        {
            Gui.bigMap.EnterRegion();
            Gui.fullUpgradeGunIntro.Show();
        },
        ["rank up"] = () =>
        {
            VSystem.instance.RankUp();
            Gui.unlockItemUI.ShowMe();
        },
    };

    private readonly Run run = new();

    public static TheoryData<string> Names => [.. screens.Keys];

    private static GuiManager Gui => GuiManager.instance;

    public void Dispose() => run.Dispose();

    [Theory]
    [MemberData(nameof(Names))]
    public void Leads_back(string screen)
    {
        Scenes.Load((int)SceneID.Map);
        Assert.True(
            run.StepUntil(
                () => VSystem.instance is { isGameLogoShowing: false, gameCurState: GameState.GAME_STATE_CHECK_SAVEGAME },
                8f
            )
        );
        VSystem.instance.SuperMenuPlay();
        Assert.True(
            run.StepUntil(
                () => VSystem.instance.gameCurState == GameState.GAME_STATE_MAP && TransitionManager.instance!.IsIdle,
                30f
            )
        );
        run.StepFor(1f);
        screens[screen]();
        run.StepFor(1f);
        int steps = 0;
        while (VMessageBox.instance.crtType != VMessageType.ExitGame)
        {
            Assert.True(steps++ < MaxSteps, "There is no way out.");
            PressKey();
        }

        PressKey();
        Assert.False(run.QuitRequested || VMessageBox.instance.isMessageBoxShowing);
        Assert.True(Touches.CanReach(Find.Named("BtnQuickPlay")!), $"Something hides the map: {Touches.At(default)?.Name}");
    }

    private void PressKey()
    {
        ScriptedPointer.Take().Tap(Key.Escape);
        run.StepFor(1f);
    }
}
