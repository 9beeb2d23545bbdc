/*
 * Plays a mission on automatic from the map to its result and back, closes the game, and starts it
 * again to see whether everything was kept. Both runs use the same data folder, and the first is
 * disposed before the second begins. ComeToMap leads each run from the start menu to the map,
 * where Reached puts the progress into one text for comparison.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using Xunit.Abstractions;

namespace SableFen.Game.Tests.Campaign;

/// <summary>The core loop: the map, a battle, its result, the map. Then they close the game for today.</summary>
public sealed class CampaignLoopTests(ITestOutputHelper output) : IDisposable
{
    /// <summary>
    /// A new folder for each test, so the first run finds no saved game and starts as a new player.
    /// </summary>
    private readonly string home = Directory.CreateTempSubdirectory("sable-fen-").FullName;

    private static VSystem Game => VSystem.instance;

    private static string Reached =>
        $"level {Game.level}, {Game.XP} xp, {Game.gameMoney} cash, {Game.payMoney} gold, mission {Game.regionManager.curRegion.storeData.curmainmisson}";

    public void Dispose() => Directory.Delete(home, true);

    [Fact]
    public void What_a_battle_brought_is_there_the_next_day()
    {
        string before,
            after;
        using (var run = new Run(new RunSettings { DataFolder = home }))
        {
            ComeToMap(run);
            // One point short of the next level, so that the experience from a single victory is
            // enough to rise.
            Game.userData.XP = ConfigManager.instance.configLevelUp.GetConfigByLevel(1)!.exp - 1;
            before = Reached;
            Game.autoPlay.isAutoPlayBattle = Game.autoPlay.isAutoProcessMission = true;
            Game.regionManager.StartMission(1, RegionMissionType.Main);
            Assert.True(
                run.StepUntil(() => Gameplay.IsInstanceValid() && Gameplay.instance.IsDecided, 400f),
                "no end of the battle"
            );
            Assert.Equal(Gameplay.Outcome.Won, Gameplay.instance.Result);
            Assert.True(run.StepUntil(() => Game.gameCurState == GameState.GAME_STATE_LOADING_MAP, 30f), "the result stays");
            // Switched off before the map is back, so that automatic play does not go on to
            // another mission.
            Game.autoPlay.isAutoPlayBattle = Game.autoPlay.isAutoProcessMission = false;
            Assert.True(run.StepUntil(IsOnMap, 60f), "no way back to the map");
            Assert.True(run.StepUntil(() => Game.showingLevelUpUI, 10f), "nobody was told of the new rank");
            GuiManager.instance.unlockItemUI.OnCloseClick();
            // Taken after the notice of the new rank is closed and before the game quits, so it is
            // what the saved game must give back.
            after = Reached;
            Game.DoPreApplicationQuit();
        }

        output.WriteLine($"{before}\n{after}");
        Assert.Matches("^level 1, .* 15 gold, mission 1$", before);

        // The new rank brings two gold; a gift that a zombie drops by chance may bring more.
        Assert.Matches("^level 2, .* 1[7-9] gold, mission 2$", after);
        using var next = new Run(new RunSettings { DataFolder = home });
        ComeToMap(next);
        // Compares level, experience, cash, gold and mission at once.
        Assert.Equal(after, Reached);
    }

    private static void ComeToMap(Run run)
    {
        Scenes.Load((int)SceneID.Map);
        // While the scene loads there may be no instance yet; the condition is then false and the
        // wait goes on.
        Assert.True(run.StepUntil(() => VSystem.instance?.goSuperMenu != null, 60f));
        Game.SuperMenuPlay();
        Assert.True(run.StepUntil(IsOnMap, 60f));
    }

    /// <summary>
    /// The state alone is not enough, as a transition may still be running.
    /// </summary>
    private static bool IsOnMap() => Game.gameCurState == GameState.GAME_STATE_MAP && TransitionManager.instance!.IsIdle;
}
