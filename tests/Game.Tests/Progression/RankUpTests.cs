using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Tests.Net;
using SableFen.Game.Ui;

namespace SableFen.Game.Tests.Progression;

/// <summary>A battle raises the player. However he leaves its result, he is told once.</summary>
public sealed class RankUpTests : DownloadingGame
{
    private const float Legible = 0.3f;

    /// <summary>Presses all the way from the result to the map, so also while the new rank comes up.</summary>
    [Theory]
    [InlineData(Key.Space, 0.1f)]
    [InlineData(Key.Space, 0.5f)]
    [InlineData(Key.Enter, 0.3f)]
    [InlineData(Key.Escape, 0.3f)]
    [InlineData(null, 0.2f)]
    public void Who_hurries_on_can_read_his_new_rank(Key? key, float pause)
    {
        Start(online: false);
        GoToMap();
        int gold = Rise(ranks: 1);
        ScriptedPointer hand = ScriptedPointer.Take();
        var wayOn = new System.Numerics.Vector2(200f, -300f);
        float shown = 0f;
        for (double end = Clock.RealTime + 60f; Clock.RealTime < end && (shown == 0f || Game.showingLevelUpUI); )
        {
            if (key is { } pressed)
            {
                hand.Press(pressed);
                hand.Release(pressed);
            }
            else
            {
                hand.Move(Find.Named("BtnContinue") is { ActiveInScene: true } button ? Touches.CentreOf(button) : wayOn);
                hand.Press();
                hand.Release();
            }

            for (double next = Clock.RealTime + pause; Clock.RealTime < next; )
            {
                Pass(0.01f);
                shown += Game.showingLevelUpUI ? Clock.RealDelta : 0f;
            }
        }

        Assert.InRange(shown, Legible, 4f);
        Assert.Equal((GameState.GAME_STATE_MAP, gold), (Game.gameCurState, Game.payMoney));
        AssertToldNoMore();
    }

    /// <summary>In seconds after the victory: before the result, while it counts, and when all is counted.</summary>
    [Theory]
    [InlineData(0f, 1)]
    [InlineData(4f, 1)]
    [InlineData(5f, 2)]
    [InlineData(12f, 1)]
    public void Who_closes_the_game_on_the_result_is_told_the_next_time(float after, int ranks)
    {
        Start(online: false);
        GoToMap();
        int gold = Rise(ranks);
        Pass(after);
        Game.DoPreApplicationQuit();
        Start(online: false);
        GoToMap();
        GuiManager.instance.Get<RegionMap>().Show();
        Until(() => Game.showingLevelUpUI);
        Assert.Equal(gold, Game.payMoney);
        GuiManager.instance.unlockItemUI.OnCloseClick();
        AssertToldNoMore();
    }

    /// <summary>Wins the first mission. Returns the gold that he has when he has been told.</summary>
    private int Rise(int ranks)
    {
        ConfigLevelUp table = ConfigManager.instance.configLevelUp;
        Game.regionManager.StartMission(1, RegionMissionType.Main);
        Until(() => LoadingManager.IsInstanceValid() && LoadingManager.instance.IsHolding, frames: 10_000);
        LoadingManager.instance.OnTouchToPlay();
        LoadingManager.instance.IsReadyPlay2();
        Until(() => Game is { isGameStarted: true, gameCurState: GameState.GAME_STATE_ACTION_PHRASE });
        Game.userData.XP = Enumerable.Range(Game.level, ranks).Sum(level => table.GetConfigByLevel(level)!.exp) - 1;
        ConfigManager.instance.configLuckyMissionGift.records.Clear(); // A victory may bring gold of its own, by luck.
        Gameplay.instance.Win("AllDead");
        return Game.payMoney + table.GetConfigByLevel(Game.level + ranks)!.payMoney;
    }

    private void AssertToldNoMore()
    {
        RegionMap region = GuiManager.instance.Get<RegionMap>();
        region.Hide();
        region.Show();
        Pass(3f);
        Assert.False(Game.showingLevelUpUI, "He is told twice.");
    }
}
