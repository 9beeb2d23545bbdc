using SableFen.Engine;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Core;

namespace SableFen.Game.Tests.Battle;

/// <summary>Between the last kill and the result there is no menu, from which the won mission could be left unpaid.</summary>
public sealed class LastShotTests : CampaignBattle
{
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

        System.IsWin = true;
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
    }
}
