/*
 * Turns the loose parameters of the gun popup into one offer whose price no longer changes, and
 * ties it to the game state that it came from. Read picks a factory by the kind and the form of
 * the parameters, and gives null when there is nothing to sell. The price, the gun and the mission
 * are fixed from then on, while Stands and End look through to the live source of that kind.
 * RecommendGunPopup reads the offer, takes the payment, settles the answer and ends the offer.
 */
using SableFen.Game.Arsenal;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Seasons;
using static SableFen.Game.Offers.SaleOffGunType;

namespace SableFen.Game.Offers;

/// <summary>A gun or a chest at a discount. It stands where it was made until it is bought, refused or left.</summary>
public sealed record SaleOffer(SaleOffGunType Kind, int FullPrice, int Price, int Discount, PriceType Currency)
{
    /// <summary>
    /// Trial discounts run 80, 70, 60 and so on down to 10, so the step is also the smallest
    /// discount.
    /// </summary>
    private const int BestTrialDiscount = 80,
        DiscountStep = 10;

    /// <summary>Nothing when a chest is offered.</summary>
    public ItemConfig? Gun { get; private init; }

    /// <summary>
    /// An offer made here has either a chest or a gun. The popup relies on it: once there is no
    /// chest, it uses the gun without a check.
    /// </summary>
    public GLootBox? Chest { get; private init; }

    /// <summary>The mission that was chosen when the offer came.</summary>
    public (int Mission, RegionMissionType Kind, int Region) MadeAt { get; private init; }

    /// <summary>The difficulty that the gun is good for.</summary>
    public WorldOpsDifficulty? Goal { get; private init; }

    /// <summary>Of the campaign's offers.</summary>
    public string Id { get; private init; } = "";

    /// <summary>
    /// Asks the source and not this record, so it turns false as soon as End, or anything else,
    /// clears that source. The last arm stands for the chest.
    /// </summary>
    public bool Stands =>
        Kind switch
        {
            GUN_RECOMMEND => Player.recommendGunInfo != null,
            GUN_TRIAL_SALE_OFF => Game.SaleOffTrialGunId != 0,
            GUN_RECOMMEND_WO => Game.worldOpsManager.recommendGunWOInfo != null,
            _ => LootBoxManager.instance.boxRecommandConfig != null,
        };

    private static VSystem Game => VSystem.instance;

    private static UserData Player => Game.userData;

    /// <summary>Nothing when the offer is over, when its gun has no price, or for parameters of another form.</summary>
    public static SaleOffer? Read(object[] parameters) =>
        parameters switch
        {
            [GUN_RECOMMEND, int mission, RegionMissionType kind, int region] => OfGun(
                GUN_RECOMMEND,
                Player.recommendGunInfo,
                (mission, kind, region)
            ),
            [GUN_TRIAL_SALE_OFF, int gun, int mission, RegionMissionType kind, int region] => OfTrial(
                gun,
                (mission, kind, region)
            ),
            [GUN_RECOMMEND_WO, int mission, RegionMissionType kind, int region, WorldOpsDifficulty goal] => OfGun(
                GUN_RECOMMEND_WO,
                Game.worldOpsManager.recommendGunWOInfo,
                (mission, kind, region),
                goal
            ),
            [BOX_RECOMMEND_WO, int percent] => OfChest(LootBoxManager.instance.boxRecommandConfig, percent),
            _ => null,
        };

    /// <summary>Halves go to the even neighbour.</summary>
    public static int Discounted(int price, float percent) => (int)MathF.Round((1f - percent / 100f) * price);

    /// <summary>In percent: the largest whose price is not below the player's gold, or else the smallest.</summary>
    public static int TrialDiscount(int fullPrice, int gold)
    {
        // Starts at the lowest price and raises it step by step until it reaches the player's
        // gold. For a full price of 1000 and 350 gold, 80 percent gives 200 and 70 gives 300, both
        // below 350; 60 gives 400 and is returned. With 5000 gold no price is high enough, and the
        // loop stops at 10 percent.
        int percent = BestTrialDiscount;
        while (percent > DiscountStep && TrialPrice(fullPrice, percent) < gold)
        {
            percent -= DiscountStep;
        }

        return percent;
    }

    /// <summary>
    /// Clears the source that Stands looks at; a second call changes nothing. The record keeps its
    /// gun and its mission, so the popup can still equip the gun after the offer has ended.
    /// </summary>
    public void End()
    {
        switch (Kind)
        {
            case GUN_RECOMMEND:
                Player.recommendGunInfo = null;
                break;
            case GUN_TRIAL_SALE_OFF:
                Game.SaleOffTrialGunId = 0;
                break;
            case GUN_RECOMMEND_WO:
                Game.worldOpsManager.recommendGunWOInfo = null;
                break;
            default:
                LootBoxManager.instance.boxRecommandConfig = null;
                break;
        }
    }

    /// <summary>A campaign offer that is settled does not come again.</summary>
    public void Settle(RecommendGunInfo.RecommendGunStatus status)
    {
        // The other kinds keep no record of the answer, so for them this does nothing. For the
        // campaign, RecommendedGun.IsDue turns down any id that has an entry here, whatever the
        // status.
        if (Kind == GUN_RECOMMEND)
        {
            Player.recommendGunStatus[Id] = (int)status;
        }
    }

    /// <summary>
    /// Multiplies before it divides, and drops the fraction: 999 at 80 percent off is 19980 / 100,
    /// so 199.
    /// </summary>
    private static int TrialPrice(int fullPrice, int percentOff) => fullPrice * (100 - percentOff) / 100;

    private static SaleOffer? OfGun(
        SaleOffGunType kind,
        RecommendGunInfo? info,
        (int, RegionMissionType, int) madeAt,
        WorldOpsDifficulty? goal = null
    )
    {
        // RecommendedGun sets the price to 0 before it judges a campaign offer and fills it in
        // only when the offer stands, so a price of 0 means that there is nothing to sell.
        if (info is not { offerPrice: > 0 } || ConfigManager.instance.configItem.GetConfigByID(info.gunId) is not { } gun)
        {
            return null;
        }

        var currency = (PriceType)info.priceType;
        int fullPrice = currency == PriceType.PriceTypePay ? gun.priceUnlock : gun.price;
        // The price was worked out from the exact rate and is taken as it is. Only the percentage
        // is rounded to a whole number, with halves to the even one: 12.5 becomes 12.
        return new(kind, fullPrice, info.offerPrice, (int)MathF.Round(info.offerRate), currency)
        {
            Gun = gun,
            MadeAt = madeAt,
            Goal = goal,
            Id = info.id,
        };
    }

    private static SaleOffer? OfTrial(int gunId, (int, RegionMissionType, int) madeAt)
    {
        if (ConfigManager.instance.configItem.GetConfigByID(gunId) is not { priceUnlock: > 0 } gun)
        {
            return null;
        }

        // Depends on the gold at this moment. A gun of 500 for a player with 120 gold gets 70
        // percent off and costs 150, since 80 percent would make it 100. Gold that comes in later
        // does not change this offer.
        int percent = TrialDiscount(gun.priceUnlock, Game.payMoney);
        return new(GUN_TRIAL_SALE_OFF, gun.priceUnlock, TrialPrice(gun.priceUnlock, percent), percent, PriceType.PriceTypePay)
        {
            Gun = gun,
            MadeAt = madeAt,
        };
    }

    private static SaleOffer? OfChest(GLootBox? chest, int percent) =>
        chest == null
            ? null
            : new(BOX_RECOMMEND_WO, chest.gold, Discounted(chest.gold, percent), percent, PriceType.PriceTypePay)
            {
                Chest = chest,
            };
}
