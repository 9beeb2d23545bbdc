/*
 * Carries out exchanges in a running game and checks through KeptWrites that no single write to
 * disk holds the price without the goods. Prepare first brings the player to the map with gold but
 * no energy; only then does a test begin to keep writes, trigger the exchange and let a moment
 * pass. The last two tests look at the boosts chosen for a battle, which leave the counts in
 * memory at once but must stay the player's in the saved values until the battle loads.
 */
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression.Login;
using SableFen.Game.Services;
using SableFen.Game.Tests.Services;
using SableFen.Game.Ui;
using SableFen.Screens;

namespace SableFen.Game.Tests.PlayerData;

/// <summary>The profile is kept after every write, as a kill would leave it: a price and its goods are there together or not at all.</summary>
public sealed class ExchangeTests : AdFixture
{
    /// <summary>
    /// The theory passes only the name, since its data must be constants. The actions need the map
    /// and the gold that Prepare provides.
    /// </summary>
    private static readonly Dictionary<string, Action> exchanges = new()
    {
        ["energy for gold"] = () =>
        {
            GuiManager.instance.sellingAPBox.Show();
            GuiManager.instance.sellingAPBox.OnRefillByGoldClick();
        },
        ["a spin for gold"] = () => GuiManager.instance.Get<ControlTimingGift>().SetGoldSpin(0),
    };

    [Theory]
    [InlineData("energy for gold")]
    [InlineData("a spin for gold")]
    public void Price_and_goods_are_one_write(string exchange)
    {
        Prepare();
        // Begun after Prepare, so the writes of the preparation are not judged.
        using var writes = new KeptWrites();
        exchanges[exchange]();
        Pass(0.1f);
        writes.AssertWhole();
    }

    [Theory]
    [InlineData(SEGMENT_ID.FREE_GOLD)]
    [InlineData(SEGMENT_ID.FREE_GRENADE)]
    [InlineData(SEGMENT_ID.FREE_AID)]
    [InlineData(SEGMENT_ID.MAIN_AP)]
    [InlineData(SEGMENT_ID.WORLDMAP)]
    [InlineData(SEGMENT_ID.LOGIN_REWARD)]
    [InlineData(SEGMENT_ID.SPIN_2)]
    [InlineData(SEGMENT_ID.BATTLE_CHEST)]
    public void A_video_and_its_pay_are_one_write(SEGMENT_ID place)
    {
        Prepare();
        Server.OffersDailyGift = true;
        // Marks a daily gift as waiting and opens its window, which gives the login place
        // something to pay out. The other places get the same set-up.
        Game.userData.DayOfWaitingGift = Game.countLastDayGift;
        GuiManager.instance.Get<DailyBonusGui>().ShowMe();
        // The video is held open, so the writes are kept only from just before it ends. End then
        // counts it as watched, and what follows is the pay.
        var network = HeldVideos.Install();
        Ads.ShowRewardedVideoAds(place);
        using var writes = new KeptWrites();
        network.End(isWatched: true);
        Pass(0.1f);
        writes.AssertWhole();
    }

    [Fact]
    public void Boosts_in_a_loadout_are_saved_as_the_players_until_the_battle_begins()
    {
        Prepare();
        Game.AddBoostItems(BoostItems.IncreaseDamage50, 2);
        Game.AddBoostItemTrial(BoostItems.NeverReload, 3);
        Game.boostUsedInBattle = [];
        Game.SaveChange();
        Pass(0.1f);
        // The keys are picked once and used in the same order for the later readings, so the
        // arrays can be compared item by item.
        string[] keys =
        [
            .. Preferences.Store.Values.Keys.Where(key => key.Contains("BoostItem", StringComparison.OrdinalIgnoreCase)),
        ];
        object[] before = Array.ConvertAll(keys, key => Preferences.Store.Values[key]);
        Game.ChooseBoost(BoostItems.IncreaseDamage50);
        Game.ChooseBoost(BoostItems.NeverReload);
        // In memory the loadout has taken one of each: 2 bought boosts become 1 and 3 trial plays
        // become 2. The save below must still write the numbers from before.
        Assert.Equal(
            (1, 2),
            (Game.GetRemainBoostItemValue(BoostItems.IncreaseDamage50), Game.GetTimeOfTrialBoost(BoostItems.NeverReload))
        );
        Game.SaveChange();
        Pass(0.1f);
        Assert.Equal(before, Array.ConvertAll(keys, key => Preferences.Store.Values[key]));

        // From the loading state on the boosts count as used, so the same kind of save must now
        // write the lower numbers.
        Game.gameCurState = GameState.GAME_STATE_LOADING_SENCE;
        Preferences.SaveNow();
        Assert.NotEqual(before, Array.ConvertAll(keys, key => Preferences.Store.Values[key]));
    }

    [Fact]
    public void A_boost_bought_over_a_trial_play_that_the_loadout_holds_is_saved()
    {
        Prepare();
        Game.AddBoostItemTrial(BoostItems.NeverReload, 1);
        Game.boostUsedInBattle = [];
        Game.ChooseBoost(BoostItems.NeverReload);
        Game.AddBoostItems(BoostItems.NeverReload, 1);
        Preferences.SaveNow();
        // The trial play stays with the loadout, so its count is 0 while the newly bought boost
        // counts 1. The write in between must not disturb either number.
        Assert.Equal(
            (1, 0),
            (Game.GetRemainBoostItemValue(BoostItems.NeverReload), Game.GetTimeOfTrialBoost(BoostItems.NeverReload))
        );
    }

    private void Prepare()
    {
        Start();
        GoToMap();
        // Energy is emptied so that there is something to refill, and the gold is there to pay for
        // it.
        Game.DecreaseAP(Game.GetCurAP());
        Game.AddPayMoney(1000);
    }
}
