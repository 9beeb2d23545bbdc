using SableFen.Engine;
using SableFen.Game.Campaign;
using SableFen.Game.Core;
using SableFen.Game.Developer;

namespace SableFen.Game.Tests.Ui;

public sealed class DeveloperToolTests() : MapFixture(isBeforeMap: true)
{
    [Fact]
    public void Without_the_switch_nothing_is_in_reach()
    {
        EnterMap(isDeveloper: false);
        Assert.Equal((null, 0, false), (FastPlay.instance, FastPlay.missionID, FastPlay.isCheatAchievement));
        Assert.Null(Find.Named("BtnQuests") ?? Find.Named("BtnLogs"));
    }

    [Fact]
    public void The_panels_inputs_reach_the_game_and_the_log_box_keeps_the_newest_first()
    {
        EnterMap(isDeveloper: true);
        Click("BtnShowHideCheats");
        Click("cbAchievement");
        Find.Named("MissionId")!.Get<TextInput>()!.Text = "3";
        Game.missiontype = MissionType.Normal;
        Assert.Equal(3, Game.GetCurMissionSelect().battleInfoID);
        Assert.All(Game.achievementManager.ListCurrent(), row => Assert.True(Game.achievementManager.CanClaim(row)));

        Log.Info("first");
        Log.Warning("dropped");
        Log.Info("second");
        Assert.StartsWith("--> second\n--> first\n", Find.All<BoxLogs>().Single().strConsoleLogs, StringComparison.Ordinal);
    }

    [Fact]
    public void The_fast_login_reaches_a_battle_whose_panels_pause_and_change_it()
    {
        EnterMap(isDeveloper: true);
        Game.gameNextState = GameState.GAME_STATE_FASTLOGIN;
        Until(() => LoadingManager.instance.IsHolding);
        LoadingManager.instance.OnTouchToPlay();
        LoadingManager.instance.IsReadyPlay2();
        Until(() => Game.isGameStarted && !Gui.lockAllControl);

        DeveloperPanel.Open(Gui.uiPlayerSettingController);
        TextInput gold = Find.Named("payMoney")!.Get<TextInput>()!;
        gold.Text = "many";
        Click("BtnOK");
        Assert.Equal(GameState.GAME_STATE_IGM, Game.gameCurState);
        gold.Text = "321";
        Click("BtnOK");
        Assert.Equal((321, GameState.GAME_STATE_ACTION_PHRASE), (Game.payMoney, Game.gameNextState));

        DeveloperPanel.Open(Gui.uiShowHideModelControl);
        Click("GunOKBtn");
        Click("OptionOKBtn");
        Assert.DoesNotContain(Game.player!.Object.GetAllBelow<SkinnedRenderer>(), renderer => renderer.On);

        DeveloperPanel.Open(Gui.uiReplayControl);
        Click("OKBtn");
        Run.StepFor(3f);
        Assert.Equal(GameState.GAME_STATE_ACTION_PHRASE, Game.gameCurState);
    }

    private void EnterMap(bool isDeveloper)
    {
        Game.isUseCheat = isDeveloper;
        Game.SuperMenuPlay();
        Until(() => Game.gameCurState == GameState.GAME_STATE_MAP && TransitionManager.instance!.IsIdle && ControlMap2D.MayClick);
    }
}
