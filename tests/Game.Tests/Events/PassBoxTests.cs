/*
 * Tests the drawing of battle pass boxes and the counting of exchanged items on the game's tables,
 * without running an event. The box test writes a small table of its own, names it as the current
 * one and compares what free and paid openings return. The exchange test works on the flat list in
 * the player's data.
 */
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.PlayerData;
using SableFen.Game.Tests.Config;

namespace SableFen.Game.Tests.Events;

/// <summary>The battle pass's boxes and its exchange.</summary>
public sealed class PassBoxTests : GameTables
{
    private const int Skin = 11203;

    private static LazyEventController Live => VSystem.instance.lazyEventController;

    private static UserData Player => VSystem.instance.userData;

    /// <summary>Each opening draws one of each slot; what the player would have twice becomes gold.</summary>
    [Theory]
    [InlineData(1, 25)]
    [InlineData(3, 35)]
    public void Nothing_comes_twice_out_of_a_box(int box, int gold)
    {
        Scenes.Load((int)SceneID.Splash);
        // The last two numbers of a row are its chances. In slot 2 one is always 0, so a free
        // opening can only draw the booster and a paid one only item 5, and no result depends on
        // luck.
        Write(
            "EventForm4_Gachas",
            "Id\tBoxId\tSlot\tRewardId\tAmount\tFreeRate\tPaidRate",
            $"1\t{box}\t1\t{Skin}\t1\t10\t10",
            $"2\t{box}\t2\t{(int)LazyEventRewardEnum.DOUBLECASH_CONSUMABLE}\t2\t10\t0",
            $"3\t{box}\t2\t5\t7\t0\t10"
        );
        // The player already has the booster, so each of the two free openings replaces it by (1,
        // 80). The skin comes once, and the second opening turns it into gold: 25 from box 1, 35
        // from box 3.
        Player.inventoryBoostItem[(int)BoostItems.DoubleGold] = 1;
        EventStatics.instance.currentFileNameDataEvent4_Gachas = "EventForm4_Gachas";
        Assert.Equal(
            [(Skin, 1), (1, 80), ((int)LazyEventRewardEnum.GOLD, gold), (1, 80)],
            Live.GetForm4Gachas(box, isPaid: false, 2).Select(reward => (Math.Max(reward.id, (int)reward.type), reward.number))
        );
        Assert.Equal([Skin, 5], Live.GetForm4Gachas(box, isPaid: true, 1).Select(reward => reward.id));
        Assert.Equal(
            [Skin, (int)LazyEventRewardEnum.DOUBLECASH_CONSUMABLE],
            Live.GetForm4RewardsByBoxId(box).Select(reward => reward.id)
        );
    }

    [Fact]
    public void The_exchange_counts_by_item()
    {
        Scenes.Load((int)SceneID.Splash);
        Live.RedempIncrease(7, 2);
        Live.RedempIncrease(2, 7);
        Live.RedempIncrease(7, 2);
        // The list holds pairs of item and count: item 7 has 2 + 2 = 4, item 2 has 7.
        Assert.Equal([7, 4, 2, 7], Player.redeemStatus);
        // Asking for item 4 must give 0, although a 4 stands in the list as a count. A search that
        // ignored the pairs would find it.
        Assert.Equal((4, 7, 0), (Live.GetRedempCount(7), Live.GetRedempCount(2), Live.GetRedempCount(4)));
    }
}
