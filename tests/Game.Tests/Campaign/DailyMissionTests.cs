/*
 * Plays scripted days against the trial mission and checks that its experience is paid once per
 * game day, whichever door was used. Each row is a comma-separated script that the test splits and
 * hands, step by step, to Do, which restarts the game, moves the clock, asserts that a door is
 * shut or lets Fight finish a mission with a given outcome. The steps share one running game and
 * clock, so each depends on those before it, and whatever opens a screen goes back to the map for
 * the next.
 */
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.Tests.Ui;
using SableFen.Game.Ui;
using static SableFen.Screens.Moments;

namespace SableFen.Game.Tests.Campaign;

/// <summary>The day's mission has two doors: the region screen's, and the gun trial on the map.</summary>
public sealed class DailyMissionTests : MapFixture
{
    /// <param name="day">At each door: won, lost, or shut. The game is open at midnight, and closed over night.</param>
    [Theory]
    [InlineData("map won, region shut, map shut", 1)]
    [InlineData("region won, map shut, region shut", 1)]
    [InlineData("map lost, region lost, map won, region shut", 1)]
    [InlineData("map lost, restart, region won, restart, map shut, region shut", 1)]
    [InlineData("map won, restart, region shut, midnight, map won, region shut", 2)]
    [InlineData("region won, night, map won", 2)]
    [InlineData("map won, midnight, region won, midnight, region won, map shut", 3)]
    public void It_is_paid_once_a_day_whichever_door_leads_to_it(string day, int paid)
    {
        Game.regionManager.curRegion.storeData.curmainmisson = 13;
        Game.userData.level = 10; // No rise on the way.
        Click("BtnQuickPlay");
        Press(Key.Escape);
        Run.StepFor(1.5f);
        // Both are read before the first step, because the steps change the experience that the
        // total is measured against.
        int before = Game.XP,
            promised =
                Game
                    .regionManager.curRegion.GetRewards(0, RegionMissionType.Trial)
                    .Find(one => one.type == LazyEventRewardEnum.EXP)!
                    .number;
        foreach (string step in day.Split(", "))
        {
            Do(step);
        }

        // Equality also proves that defeats pay nothing: in "map lost, region lost, map won,
        // region shut" three fights must add exactly one reward.
        Assert.Equal(paid * promised, Game.XP - before);
    }

    private static bool IsOnMap() => Game.gameCurState == GameState.GAME_STATE_MAP && TransitionManager.instance!.IsIdle;

    private void Do(string step)
    {
        switch (step)
        {
            // The old game could meet the logo condition at once, so the wait also asks for
            // another instance than the one before the restart.
            case "restart" or "night":
                VSystem before = Game;
                Game.RestartGame();
                Until(() => Game != before && Game is { isGameLogoShowing: false });
                // Here the date changes before play is resumed, while the step "midnight" changes
                // it with the map open.
                if (step == "night")
                {
                    PassMidnight();
                }

                Game.SuperMenuPlay();
                Until(IsOnMap);
                Leave();
                break;
            case "midnight":
                PassMidnight();
                Run.StepFor(3f);
                Leave(); // The new day's gift and notices.
                break;
            case "map shut":
                // An object that is missing passes as well as one that is inactive, since null
                // does not match the pattern.
                Assert.False(Find.Named("PointTrial") is { ActiveInScene: true });
                break;
            case "region shut":
                Click("BtnQuickPlay");
                Click("IconTrial");
                Assert.Null(Find.Named("BtnStart"));
                Leave();
                break;
            // "map shut" is caught above, so only "map won" and "map lost" come here. The default
            // takes whatever is left as a region fight, so a new kind of step needs its own case
            // before it.
            case var _ when step.StartsWith("map", StringComparison.Ordinal):
                Fight(step.EndsWith("won", StringComparison.Ordinal), "PointTrial", "BtnStartMission");
                break;
            default:
                Fight(step.EndsWith("won", StringComparison.Ordinal), "BtnQuickPlay", "IconTrial", "BtnStart", "BtnPlayTrial");
                break;
        }
    }

    /// <summary>
    /// Goes one second past midnight: at 23:00 that is a step of 3601 seconds.
    /// </summary>
    private void PassMidnight() => Run.Step((float)(Clock.Now.Date.AddDays(1) - Clock.Now).TotalSeconds + 1f);

    private void Fight(bool won, params string[] way)
    {
        Array.ForEach(way, Click);
        Until(() => LoadingManager.instance.IsHolding);
        LoadingManager.instance.OnTouchToPlay();
        LoadingManager.instance.IsReadyPlay2();
        Until(() => Game.isGameStarted);
        // The outcome is set by hand and the result screen shown directly, so no battle has to be
        // played out.
        Game.isWin = won;
        Gui.Show(Gui.uiResultControl);
        Run.StepFor(8f);
        Gui.uiResultControl.GetControlResult()!.Close();
        Until(IsOnMap);
        Run.StepFor(1.5f);
        Leave();
    }

    /// <summary>Back to the map.</summary>
    private void Leave()
    {
        Gui.HideAll();
        Run.StepFor(1.5f);
    }
}
