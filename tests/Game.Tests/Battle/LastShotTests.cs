using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Core;

namespace SableFen.Game.Tests.Battle;

/// <summary>Between the last kill and the result there is no menu, from which the won mission could be left unpaid.</summary>
public sealed class LastShotTests : CampaignBattle
{
    private const ushort Survive = 2;

    [Theory]
    [InlineData("focus")]
    [InlineData("minimised")]
    [InlineData("menu in the same frame")]
    public void A_won_battle_is_paid_whatever_comes_between(string what)
    {
        Enter(1102, plays: false);
        Assert.True(Run.Current.StepUntil(() => System.isGameStarted, 10f));
        (float volume, int cash) = (SoundOutput.Volume, System.gameMoney);
        if (what == "menu in the same frame")
        {
            MainUIEvent.Instance!.IGMBtnOnClick();
        }

        Gameplay.instance.Win("", showsLastShot: true);
        Run.Current.StepFor(2f);
        System.OnApplicationFocus(false);
        if (what == "minimised")
        {
            System.OnApplicationPause(true);
            Run.Current.StepFor(1f);
            System.OnApplicationPause(false);
        }

        Assert.Equal(GameState.GAME_STATE_ACTION_PHRASE, System.gameCurState);
        Assert.True(Run.Current.StepUntil(() => System.gameMoney > cash, 20f));
        Assert.Equal((volume, 3), (SoundOutput.Volume, System.regionManager.curRegion.storeData.curmainmisson));

        // Whoever lets time go on later, such as a purchase on the map, finds it at its own pace.
        System.ResumeGame();
        Assert.Equal(1f, Clock.Scale);
    }

    [Fact]
    public void A_goal_that_ends_the_battle_at_once_shows_no_last_shot()
    {
        Enter(1102, plays: false);
        Assert.True(Run.Current.StepUntil(() => System.isGameStarted, 10f));
        float volume = SoundOutput.Volume;
        Gameplay.instance.SetupChallengeChecker(Survive);
        Gameplay.instance.challengeChecker!.SurviveTime = 0.5f;
        Assert.True(Run.Current.StepUntil(() => Gameplay.instance.showwingame, 5f));
        Run.Current.StepFor(0.5f);
        Assert.Equal((1f, volume, true), (Clock.Scale, SoundOutput.Volume, System.isWin));
    }
}
