/*
 * Turns a ranking bracket into rewards, names the icon of a reward type and pays rewards out. Of
 * reads the bracket lazily, so the gun is looked up only when the result is walked, and again on
 * each walk. Give adds the rewards, saves the game and then brings an open shop up to date.
 */
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;

namespace SableFen.Game.Seasons;

/// <summary>What tiers and ranks pay. A gun's number is its id.</summary>
public static class SeasonRewards
{
    /// <summary>
    /// The lookup is exact, so "gold" in small letters would not be found.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, LazyEventRewardEnum> ItemTypes = new Dictionary<
        string,
        LazyEventRewardEnum
    >
    {
        ["GOLD"] = LazyEventRewardEnum.GOLD,
        ["CASH"] = LazyEventRewardEnum.CASH,
        ["MEDAL"] = LazyEventRewardEnum.MEDAL,
        ["GRENADE"] = LazyEventRewardEnum.ITEM_GRENADE,
        ["AIDKIT"] = LazyEventRewardEnum.ITEM_AIDKIT,
    };

    private static VSystem Game => VSystem.instance;

    /// <summary>The prizes of a bracket, its gun first. Unknown item types are left out.</summary>
    public static IEnumerable<EventReward> Of(ConfigGlobalRankingRewardRecord? bracket)
    {
        // No bracket gives an empty sequence, not null.
        if (bracket == null)
        {
            yield break;
        }

        if (ConfigManager.instance.configItem.GetConfigByName(bracket.gunPicName) is { } gun)
        {
            yield return new EventReward(LazyEventRewardEnum.GUN, gun.idItem);
        }

        // Item 1 comes before item 2: "GOLD" with 500 and an unknown name with 2 give one reward,
        // 500 gold.
        foreach (
            (string name, int amount) in new[] { (bracket.ItemType1, bracket.ItemQty1), (bracket.ItemType2, bracket.ItemQty2) }
        )
        {
            if (ItemTypes.TryGetValue(name, out LazyEventRewardEnum type))
            {
                yield return new EventReward(type, amount);
            }
        }
    }

    /// <summary>
    /// CASH has no arm of its own and shares the last one with all types not listed. A new item
    /// type shows the cash icon until it gets an arm here.
    /// </summary>
    public static string IconOf(LazyEventRewardEnum type) =>
        type switch
        {
            LazyEventRewardEnum.GOLD => "gold",
            LazyEventRewardEnum.MEDAL => "medal",
            LazyEventRewardEnum.ITEM_GRENADE => "grenade",
            LazyEventRewardEnum.ITEM_AIDKIT => "aidKit",
            _ => "cash",
        };

    /// <summary>The caller has noted the claim: it is saved with all that it pays.</summary>
    public static void Give(IEnumerable<EventReward> rewards, TradeFeature trade = TradeFeature.Event)
    {
        Game.lazyEventController.GiveEventReward(rewards, trade);
        // Comes after the payment, so that the save holds it.
        Game.SaveChange();
        GuiManager.instance.Existing<Arsenal.Shop.ControlShop>()?.RefreshAllItem();
    }
}
