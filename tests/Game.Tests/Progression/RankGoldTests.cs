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
        do
        {
            Game.XP += ConfigManager.instance.configLevelUp.GetConfigByLevel(Game.level)!.exp;
            next = ConfigManager.instance.configLevelUp.GetConfigByLevel(Game.level)!;
        } while (next.payMoney == 0);

        foreach (int owed in (int[])[next.payMoney, 0])
        {
            ComeToMap();
            Assert.Equal(owed > 0, Game.requestShowLevelUpUI);
            int gold = Game.payMoney;
            GuiManager.instance.unlockItemUI.ShowMe();
            Assert.Equal(gold + owed, Game.payMoney);
        }
    }

    private void ComeToMap()
    {
        Start(online: false);
        GoToMap();
    }
}
