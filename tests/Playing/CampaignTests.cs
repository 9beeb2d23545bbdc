/*
 * Takes a fresh profile from the start menu through the first mission to the map, and on into the
 * second. The mouse does the menus, the automatic player does the fight, and the checks between
 * them compare mission, state, progress and money. Each click depends on the page that the step
 * before has opened, so the order is fixed.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Pictures;

namespace SableFen.Playing;

/// <summary>Every player's first steps, with a real mouse.</summary>
[Takes(45)]
public sealed class CampaignTests : IDisposable
{
    private readonly string home = Directory.CreateTempSubdirectory("sable-fen-").FullName;

    public CampaignTests() => VirtualScreen.Start();

    public void Dispose() => Directory.Delete(home, true);

    [ScreenFact]
    public void From_the_start_menu_through_the_first_mission_and_back()
    {
        using var game = new GameDriver(home);
        game.Click("BtnPlay");
        game.Click("BtnQuickPlay");
        game.Click("BtnStart");
        game.Await(() => LoadingManager.instance.IsHolding, "the end of the battle's loading", 180f);
        game.Await(
            () => Game.Ui.GuiManager.instance.Existing<Game.Battle.Preview.UiZombie3D>() is { IsOpen: true, IsReady: true },
            "the zombie preview"
        );
        // Sent only once the preview reports that it is ready. The battle is awaited after this
        // click.
        game.ClickAt(Screen.Size / 2f);
        game.Await(() => VSystem.instance.isGameStarted, "the battle");
        // Compared as one pair, so a failure shows both the mission and the state.
        Assert.Equal(
            (1101, GameState.GAME_STATE_ACTION_PHRASE),
            (VSystem.instance.curRegionBattleId, VSystem.instance.gameCurState)
        );

        // The fight itself is left to the automatic player, who presses the same buttons.
        int money = VSystem.instance.gameMoney;
        // Switched on after the money was read, so all that the fight earns counts in the later
        // comparison.
        VSystem.instance.autoPlay.isAutoPlayBattle = true;
        // Five seconds in real time with every frame drawn. The rest runs in fixed steps with few
        // frames drawn.
        game.RunFor(5f);
        game.FastForward(() => Gameplay.instance.IsDecided, "the end of the battle", 300f);
        Assert.Equal(Gameplay.Outcome.Won, Gameplay.instance.Result);

        game.Click("BtnContinue", 120f);
        // The state may say map while the transition still runs, so both are awaited.
        game.Await(
            () => VSystem.instance.gameCurState == GameState.GAME_STATE_MAP && TransitionManager.instance!.IsIdle,
            "the map",
            120f
        );
        Assert.Equal(2, RegionManager.GetCurProgress(1, RegionMissionType.Main));
        Assert.True(VSystem.instance.gameMoney > money);
        game.Click("BtnStart"); // the next mission is offered at once
        // Leaving the map is enough here; the second battle is not played.
        game.Await(() => VSystem.instance.gameCurState != GameState.GAME_STATE_MAP, "the second mission");
        game.CloseWindow();
    }
}
