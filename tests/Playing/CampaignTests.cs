using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Core;
using SableFen.Pictures;

namespace SableFen.Playing;

/// <summary>The road that every player walks first, with a real mouse.</summary>
public sealed class CampaignTests : IDisposable
{
    private readonly string home = Directory.CreateTempSubdirectory("sable-fen-").FullName;

    public CampaignTests() => VirtualScreen.Start();

    public void Dispose() => Directory.Delete(home, true);

    [ScreenFact]
    public void From_the_start_menu_into_the_first_mission()
    {
        using var game = new PlayedGame(home);
        game.Click("BtnPlay");
        game.Click("BtnQuickPlay");
        game.Click("BtnStart");
        game.Await(() => LoadingManager.instance.IsHolding, "the end of the battle's loading", 180f);
        game.ClickAt(Screen.Size / 2f);
        game.Await(() => VSystem.instance.isGameStarted, "the battle");
        Assert.Equal((1101, GameState.GAME_STATE_ACTION_PHRASE), (VSystem.instance.curRegionBattleId, VSystem.instance.gameCurState));
        game.Await(() => Gameplay.instance.currWaveBattle > 0 || VSystem.instance.zombilePool.zombiesSpawned.Count > 0, "the first of the dead");
        game.CloseWindow();
    }
}
