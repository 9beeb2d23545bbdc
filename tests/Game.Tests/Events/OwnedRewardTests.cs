/*
 * Makes the player own every gun, skin and glove, and then checks that rewards are still worth
 * something and that cards say what is owned. The first test gathers the claims of passes, ranks,
 * daily gifts, first purchases and seasons as delayed actions and runs them one by one, comparing
 * a text of the player's goods before and after each. The second opens the screens that sell or
 * give such things and counts their "Owned" labels. OwnEverything has to run before either check,
 * or a reward would simply be new.
 */
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression.Login;
using SableFen.Game.Seasons;
using SableFen.Game.Services;
using SableFen.Game.Store;
using SableFen.Game.Ui;
using SableFen.Screens;
using TYPE = SableFen.Game.Offers.RecommendPackMng.TYPE;

namespace SableFen.Game.Tests.Events;

/// <summary>The player has every gun, look and glove, and claims all that the game pays.</summary>
public sealed class OwnedRewardTests : EventGame
{
    private static ConfigManager Tables => ConfigManager.instance;

    [Theory]
    [InlineData("BattlePass")]
    [InlineData("BattlePass", true)]
    [InlineData("BattlePassFrost")]
    [InlineData("Milestones")]
    public void Each_reward_changes_something_for_who_has_it_and_no_box_says_otherwise(string settings, bool isOwnPass = false)
    {
        Arrive(settings);
        if (isOwnPass)
        {
            BeginOwnPass();
        }

        OwnEverything();
        Player.isLazyEventPaidUser = true;
        Game.AddLazyEventTokens(100_000);
        // Puts the player at the last tier, so that ClaimTier can succeed for every row of the
        // board.
        Player.battlePassTier = Live.GetForm4Board().Count;
        // Each entry pairs a name with an action that has not run yet. The name is what a failure
        // shows, so it has to tell one reward from another.
        List<(string Name, Action Claim)> claims =
        [
            .. Live.GetForm4Board()
                .SelectMany(row =>
                    new[] { BattlePassRewardSlotEnum.Free, BattlePassRewardSlotEnum.Pass1 }.Select(slot =>
                        ($"tier {row.RandId} {slot}", (Action)(() => Assert.True(Live.ClaimTier(row.RandId, slot))))
                    )
                ),
            .. Live.GetListRank()
                .SelectMany(rank => Live.GetRewardRank(rank.RandId))
                .Select(reward => ($"rank {reward.RankId}: {reward.RewardId}", (Action)(() => Live.GiveRewardEvent([reward])))),
            .. Tables.configDailyBonus.records.Select(gift => ($"day {gift.day}", (Action)(() => ClaimGift(gift.day)))),
            .. Tables
                .configFirstPurchaseItem.GetListItem()
                .Select(gift => ($"first purchase: {gift.item}", (Action)(() => GiveWithPurchase(gift)))),
            .. SeasonPrizes().Select(prize => ($"{prize}", (Action)(() => SeasonRewards.Give([prize])))),
        ];
        // Guards against tables that loaded empty: without it, no claims at all would pass the
        // next check.
        Assert.True(claims.Count > 60);
        // The claims run here, one after another on the same player. Only the names of those that
        // changed nothing remain, so a failure lists the useless rewards.
        Assert.Empty(claims.Where(one => !ChangesSomething(one.Claim)).Select(one => one.Name));
        Pass(1f);
        Assert.False(VMessageBox.instance.IsOpen);

        (Player.claimFreePass, Player.claimBattlePass) = ([], []);
        // With the claims emptied just before, collecting hands out the whole board again. Since
        // the player owns everything, what is listed must be the substitute and not the owned
        // item.
        Assert.DoesNotContain(Live.CollectAll(), listed => listed.IsOwned);
    }

    /// <summary>A pass has two cards, each with a gun and gloves; an exclusive pack has two guns and a lasting boost.</summary>
    [Fact]
    public void Cards_say_what_the_player_has_before_he_pays_or_claims()
    {
        Arrive();
        OwnEverything();
        // The lasting boost of the exclusive pack counts as owned once one is held.
        Player.inventoryBoostItem[(int)BoostItems.NeverReload] = 1;
        // Two cards with a gun and gloves each make four marks.
        Assert.Equal(4, Marks(() => Gui.battlePassUpgrade.Show()));
        Assert.Equal(1, Marks(() => Gui.battlePassEvent.ShowEvent()));
        LiveEvents.PutOn("Milestones");
        Player.isLazyEventPaidUser = true;
        Assert.Equal(1, Marks(() => Gui.stpatrickEvent.ShowEvent()));
        Assert.Equal(1, Marks(() => Gui.Get<DailyBonusGui>().ShowAsked()));
        PromoPackObject card = PromoPackObject.Add(Gui.bigMap.Object);
        card.InitInfo(Tables.configRecommendPack_SpecialOffersForm2!.records[1], TYPE.SPECIALOFFERSFORM2);
        // The two guns and the boost are marked; the fourth tile is not something to own, so it
        // stays unmarked. A tile may carry the mark on either of its two labels.
        Assert.Equal(
            [true, true, true, false],
            card.Tiles.Select(tile => "Owned" == tile.promoItemLablel1.Text || "Owned" == tile.promoItemLablel2.Text)
        );

        int Marks(Action open)
        {
            // Closes the earlier screens first, so that their labels are not counted again. Only
            // visible labels with exactly this text count.
            Gui.HideAll();
            open();
            Pass(1f);
            return Find.All<Label>().Count(label => label.Object.ActiveInScene && label.Text == "Owned");
        }
    }

    private static bool ChangesSomething(Action claim)
    {
        string before = Goods();
        claim();
        return before != Goods();
    }

    /// <summary>
    /// Guns, skins and gloves are left out on purpose of the check: a claim that merely gives an
    /// owned one again leaves the text unchanged. Any new kind of good that replaces owned items
    /// has to be added here, or its claims will look useless.
    /// </summary>
    private static string Goods() =>
        $"{Game.gameMoney} {Game.payMoney} {Game.pvpMedal} {Game.grenadesCount} {Game.aidKitCount} {Player.WaitingChests.Count} "
        + $"{ModManager.Instance.ModInventoryToString()} {string.Join(' ', Player.inventoryBoostItem)}";

    /// <summary>
    /// Sets the day counters so that the wanted gift is next. They differ by day - 1: for day 1
    /// both are 1000, for day 3 they are 1000 and 1002.
    /// </summary>
    private static void ClaimGift(int day)
    {
        (Game.dayFirstGetGift, Game.countLastDayGift, Player.DayOfWaitingGift) = (1000, 999 + day, 999 + day);
        DailyGifts.Claim(afterVideo: false);
    }

    private static void GiveWithPurchase(FirstPurchaseItemRecord gift)
    {
        // A pack of its own for each gift, so that a change in the goods can only come from this
        // one.
        var pack = new PromoPack();
        pack.Add(gift.type, gift.item, gift.icon, gift.amount);
        OfferPackGrant.GiveGunsAndGoods(pack, GoldReceivedSource.FIRST_PURCHASE_PACK);
    }

    /// <summary>
    /// Joins the prizes of both season modes. Each season must have a tier table and a ranking
    /// table under its id; a missing one would throw as soon as its records are read.
    /// </summary>
    private static IEnumerable<EventReward> SeasonPrizes() =>
        Tables
            .configWorldOps.SelectMany(season =>
                Prizes(Tables.configTierRankingReward(season.Id)!, Tables.configGlobalRankingReward(season.Id)!)
            )
            .Concat(
                Tables.configPvP.SelectMany(season =>
                    Prizes(Tables.configTierRankingReward_PvP(season.Id)!, Tables.configGlobalRankingReward_PvP(season.Id)!)
                )
            );

    private static IEnumerable<EventReward> Prizes(ConfigTierRankingReward tiers, ConfigGlobalRankingReward ranks) =>
        [.. tiers.records.SelectMany(row => PersonalTier.Of(row).rewards), .. ranks.records.SelectMany(SeasonRewards.Of)];

    private static void OwnEverything()
    {
        // Replaces the list instead of adding to it, so each glove is in it once, whatever the
        // player had before.
        Player.listHandSkin = [.. Tables.configHandSkin.records.Select(glove => glove.handID)];
        foreach (ItemConfig gun in Tables.configItem.records)
        {
            Game.UnlockGunByEvent(gun.idItem);
        }

        foreach (WeaponSkinRecord skin in Tables.configItemSkin.records)
        {
            Game.UnlockGunSkinOnly(skin.picName, skin.index);
        }
    }
}
