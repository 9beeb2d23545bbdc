using SableFen.Engine;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;

namespace SableFen.Game.Tests.Campaign;

/// <summary>From the map to the battle, by clicks on what a player sees.</summary>
public sealed class RegionScreenTests : IDisposable
{
    private readonly Run run = new();
    private readonly ScriptedPointer hand;

    public RegionScreenTests()
    {
        Scenes.Load((int)SceneID.Map);
        Until(() => VSystem.instance?.goSuperMenu != null);
        VSystem.instance.SuperMenuPlay();
        Until(() => Game.gameCurState == GameState.GAME_STATE_MAP && TransitionManager.instance!.IsIdle);
        run.StepFor(0.5f);
        hand = ScriptedPointer.Take();
    }

    private static VSystem Game => VSystem.instance;

    private static RegionMap Screen => GuiManager.instance.guiRegionMapController.regionMap!;

    public void Dispose() => run.Dispose();

    [Fact]
    public void Quick_play_leads_to_the_next_mission_and_into_its_battle_for_its_energy_once()
    {
        Click("BtnQuickPlay");
        Assert.Equal(SubMapState.MAP_STATE_REGION, Game.subMapState);
        Assert.Equal((RegionMissionType.Main, 1), (Screen.GetCurMissionType(), Screen.GetCurMissionId()));
        IReadOnlyList<string> faults = LayoutCheck.Faults();
        Assert.True(faults.Count == 0, string.Join('\n', faults));

        int energy = Game.GetCurAP();
        Click("BtnStart", twice: true);
        Assert.Equal(energy - 1, Game.GetCurAP());
        Until(() => Game.gameCurState == GameState.GAME_STATE_ACTION_PHRASE);
        Assert.Equal((1101, MissionType.RegionMission), (Game.curRegionBattleId, Game.missiontype));
        run.StepFor(3f);
        Assert.False(Screen.Object.Active);
    }

    private void Click(string name, bool twice = false)
    {
        SceneObject button = Find.Named(name) ?? throw new InvalidOperationException($"There is no {name}.");
        Assert.True(Touches.CanReach(button), $"{name} cannot be reached.");
        hand.Click(button);
        if (twice)
        {
            hand.Click(button);
        }

        hand.Finish();
    }

    /// <summary>Places are built beside the game, in real time.</summary>
    private void Until(Func<bool> condition) => Assert.True(run.StepUntil(() =>
    {
        Thread.Sleep(1);
        return condition();
    }, 600f));
}
