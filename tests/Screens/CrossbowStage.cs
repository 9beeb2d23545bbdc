using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.Events.Crossbow;
using SableFen.Game.Ui;

namespace SableFen.Screens;

/// <summary>Enters battles of the crossbow mini events by their own screen.</summary>
public static class CrossbowStage
{
    private static VSystem Game => VSystem.instance;

    private static EventGunTrial Hub => GuiManager.instance.eventGunTrial;

    /// <summary>From the start of the game to the loading screen's touch.</summary>
    /// <param name="battle">Its row in the week's table, from 1.</param>
    public static void Load(MiniEventWeek week, int battle = 1)
    {
        ScreenCase.Arrive(isBeforeMap: false);
        LiveEvents.PutOnMiniEvents(week);
        Hub.ShowEventWeek(week);
        Start(battle);
    }

    public static void Start(int battle = 1)
    {
        Hub.StartGame();
        Game.curBattleCrossbowTrial1 = Game.curBattleCrossbowTrial2 = Game.curBattleCrossbowTrial4 = battle;
        ScreenCase.Await(() => LoadingManager.IsInstanceValid() && LoadingManager.instance.IsHolding);
    }

    public static void Begin(bool plays)
    {
        Game.autoPlay.isAutoPlayBattle = plays;
        LoadingManager.instance.OnTouchToPlay();
        LoadingManager.instance.IsReadyPlay2();
        Assert.True(Run.Current.StepUntil(() => Game.isGameStarted, 60f), "The battle does not begin.");
    }
}
