/*
 * Checks what a trade does to a balance, what listeners hear of it and which flags it leaves. The
 * constructor leads refusals, analytics and balance changes into one list in order of arrival, so
 * a test can compare both the messages and their order. The test framework builds a new instance
 * for each case, so no money or message carries over.
 */
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Tests.Services;

namespace SableFen.Game.Tests.PlayerData;

/// <summary>Money is granted, spent when it is there, and announced to listeners.</summary>
public sealed class BalanceTests : IDisposable
{
    private readonly ProfileFixture run = new();
    private readonly List<string> told = [];

    public BalanceTests()
    {
        Game.SpendRefused += (money, price, _) => told.Add($"{price} {money} missing");
        Game.trackingManager.Service = new RecordedAnalytics(
            (_, trade) => told.Add($"{trade["amount"]} {trade["currency"]} at {trade["place"]}")
        );
        Game.GamemoneyChange += () => told.Add($"cash {Game.gameMoney}");
        Game.PaymoneyChange += () => told.Add($"gold {Game.payMoney}");
        Game.PvPMedalChange += () => told.Add($"medals {Game.pvpMedal}");
        // Cleared last, so that a flag found set afterwards comes from the trade under test.
        Game.isGameResourceChanged = false;
    }

    private VSystem Game => run.Game;

    public void Dispose() => run.Dispose();

    /// <summary>
    /// The rows imply 15 gold, 2500 cash and no medals at the start: -15 empties the gold, while
    /// -16 is refused whole. Adding int.MaxValue to 2500 stops at 2147483647 instead of
    /// overflowing. Only spent gold sets the first flag, and a trade of 0 is not announced.
    /// </summary>
    [Theory]
    [InlineData("gold", 5, "gold 20, 5 GOLD at Store", false, true)]
    [InlineData("gold", -15, "gold 0, -15 GOLD at Store", true, true)]
    [InlineData("gold", -16, "16 PayMoney missing", false, false)]
    [InlineData("gold", 0, "", false, false)]
    [InlineData("cash", -2500, "cash 0, -2500 CASH at Store", false, true)]
    [InlineData("cash", -2501, "2501 GameMoney missing", false, false)]
    [InlineData("cash", int.MaxValue, "cash 2147483647, 2147483647 CASH at Store", false, true)]
    [InlineData("medals", -1, "1 PvPMedal missing", false, false)]
    [InlineData("medals", 3, "medals 3, 3 MEDAL at Store", false, true)]
    public void A_trade_happens_whole_or_not_at_all(string money, int amount, string heard, bool spent, bool changed)
    {
        Action<int, TradeFeature> trade = money switch
        {
            "gold" => (value, place) => Game.AddPayMoney(value, place),
            "cash" => (value, place) => Game.AddGameMoney(value, place),
            _ => (value, place) => Game.AddPvPMedal(value, place),
        };
        trade(amount, TradeFeature.Store);
        Assert.Equal(heard, string.Join(", ", told));
        Assert.Equal((spent, changed), (Game.isSpentGoldSuccess, Game.isGameResourceChanged));
    }

    [Fact]
    public void Silent_grants_reach_the_balance_without_a_show()
    {
        int silent = 0;
        Game.PaymoneyChangeInvi += () => silent++;
        Game.AddPayMoneyInvi(7, TradeFeature.Battle);
        // 15 and 7 make 22. The single message is the one from analytics, so PaymoneyChange stayed
        // quiet and only its silent counterpart was raised, once.
        Assert.Equal((22, 1, "7 GOLD at Battle"), (Game.payMoney, silent, Assert.Single(told)));
    }

    [Fact]
    public void A_boost_that_vanishes_leaves_a_trace_of_who_read_and_who_set_it()
    {
        // The order matters: the boost is owned before the tracker loads, one more is added, and
        // only then do the defaults take it away. The trace is read after the save.
        Game.userData.inventoryBoostItem[(int)BoostItems.DoubleGold] = 1;
        Game.LoadBoostItemToTracker("Local");
        Game.AddBoostItems(BoostItems.DoubleGold, 1);
        Game.InitDataPlayerDefault();
        Game.SaveGameLocal();
        Assert.Equal("S:DoubleGold;Local;IS:False;G:A3:1;S:D0:0;E:0", Preferences.GetText("BoostProblem_DoubleGold"));
    }
}
