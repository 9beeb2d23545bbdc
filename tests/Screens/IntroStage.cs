/*
 * Starts a battle and plays a chosen place's intro at its beginning. Enter begins the battle, lets
 * AwaitLoading step the run until the loading screen holds, and makes the intro from its template
 * meanwhile. Only then does it release the loading and step until the game has started, so a
 * change to the intro is in place before play begins.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Cutscenes;

namespace SableFen.Screens;

/// <summary>Begins a battle with its place's intro, which no place brings by itself.</summary>
public static class IntroStage
{
    /// <summary>Art is made on other threads, in real time.</summary>
    public static void AwaitLoading()
    {
        for (int frame = 0; !LoadingManager.IsInstanceValid() || !LoadingManager.instance.IsHolding; frame++)
        {
            Assert.True(frame < 60_000, "The loading does not end.");
            Run.Current.Step();
            Thread.Sleep(frame < 1000 ? 0 : 5);
        }
    }

    public static void Enter(SceneID place, Action<CutSceneManager>? change = null)
    {
        ConfigManager tables = ConfigManager.instance;
        // City_Corner has its own battle; other places borrow the first mission of region 1 whose
        // battle starts at post 1 in the Bridge scene. First throws if no row fits.
        StraightToBattle.Begin(
            place == SceneID.City_Corner
                ? 1102
                : tables.configRegionMission.records.First(row => row.RegionId == 1 && IsAtFirstPostOfBridge(row)).BattleId
        );
        AwaitLoading();
        Run.Current.StepFor(0.2f);
        CutSceneManager intro = Templates.Create(Intros.Folder + place)!.Get<CutSceneManager>()!;
        change?.Invoke(intro);
        LoadingManager.instance.OnTouchToPlay();
        LoadingManager.instance.IsReadyPlay2();
        Assert.True(Run.Current.StepUntil(() => VSystem.instance.isGameStarted, 60f));

        bool IsAtFirstPostOfBridge(RegionMissionConfig row) =>
            tables.configBattleRegion(row.Kind).GetConfigByID(row.BattleId) is { PlayerPos: 1 } battle
            && tables.configPosition.GetConfigByID(battle.idPosition)!.idScene == (int)SceneID.Bridge;
    }
}
