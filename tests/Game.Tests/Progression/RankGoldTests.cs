/*
 * Checks that the gold of a new rank is paid by opening the rank screen and not by the experience
 * that earns it. Each test comes to the map, raises Game.XP by what the level table asks, and
 * compares payMoney before and after unlockItemUI.ShowMe.
 */
using SableFen.Game.Config;
using SableFen.Game.Tests.Net;
using SableFen.Game.Ui;

namespace SableFen.Game.Tests.Progression;

public sealed class RankGoldTests : DownloadingGame
{
    [Fact]
    public void A_rank_is_paid_once_also_when_the_game_ended_before_its_screen()
    {
        ComeToMap();
        LevelUpConfig next;
        // Climbs one rank per turn until it reaches one that pays gold; a rank with payMoney 0
        // could not show whether a payment happened.
        do
        {
            Game.XP += ConfigManager.instance.configLevelUp.GetConfigByLevel(Game.level)!.exp;
            next = ConfigManager.instance.configLevelUp.GetConfigByLevel(Game.level)!;
        } while (next.payMoney == 0);

        // The first pass starts the game again with the rank still untold and expects its gold;
        // the second starts after the screen was seen and expects neither a request nor gold.
        foreach (int owed in (int[])[next.payMoney, 0])
        {
            ComeToMap();
            Assert.Equal(owed > 0, Game.requestShowLevelUpUI);
            int gold = Game.payMoney;
            GuiManager.instance.unlockItemUI.ShowMe();
            Assert.Equal(gold + owed, Game.payMoney);
        }
    }

    /// <summary>Once through several ranks, and once more: one screen shows the last of them.</summary>
    [Fact]
    public void Who_rises_again_before_being_told_is_paid_for_the_rank_that_he_is_shown()
    {
        ComeToMap();
        ConfigLevelUp ranks = ConfigManager.instance.configLevelUp;
        (int rank, int gold) = (Game.level, Game.payMoney);
        Game.XP += Enumerable.Range(rank, 4).Sum(level => ranks.GetConfigByLevel(level)!.exp);
        // From rank 1, the sum above leads to 5 and this to 6, yet only the gold of rank 6 is
        // paid.
        Game.XP += ranks.GetConfigByLevel(rank + 4)!.exp;
        Assert.Equal((rank + 5, gold), (Game.level, Game.payMoney));
        GuiManager.instance.unlockItemUI.ShowMe();
        Assert.Equal(gold + ranks.GetConfigByLevel(rank + 5)!.payMoney, Game.payMoney);
    }

    private void ComeToMap()
    {
        Start(online: false);
        GoToMap();
    }
}
