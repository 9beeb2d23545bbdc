using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using static SableFen.Game.PlayerData.RecommendGunInfo.RecommendGunStatus;

namespace SableFen.Game.Offers;

/// <summary>The gun that the campaign offers after some missions.</summary>
public static class RecommendedGun
{
    private static VSystem Game => VSystem.instance;

    /// <summary>Prices the offer just beyond the player's purse. Whoever has a better gun, or the money, gets none, now or later.</summary>
    public static bool IsDue()
    {
        if (Game.userData.recommendGunInfo is not { } offer || Game.userData.recommendGunStatus.ContainsKey(offer.id))
        {
            return false;
        }

        if (Judge(offer) is not { } refusal)
        {
            return true;
        }

        Game.userData.recommendGunStatus[offer.id] = (int)refusal;
        Game.isGameResourceChanged = true;
        return false;
    }

    /// <summary>Nothing when the offer stands, with its rate and price filled in.</summary>
    private static RecommendGunInfo.RecommendGunStatus? Judge(RecommendGunInfo offer)
    {
        (offer.offerRate, offer.offerPrice) = (0f, 0);
        if (ConfigManager.instance.configItem.GetConfigByID(offer.gunId) is not { } gun)
        {
            return Unknown;
        }

        // A later row of the weapon table is a stronger gun.
        List<ItemConfig> guns = ConfigManager.instance.configItem.records;
        if (guns.FindLastIndex(one => one.gunType == gun.gunType && Game.CheckHaveGun(one.idItem)) >= guns.IndexOf(gun))
        {
            return HadStrongGun;
        }

        (int wallet, int price) = offer.priceType switch
        {
            (int)PriceType.PriceTypePay => (Game.payMoney, gun.priceUnlock),
            (int)PriceType.PriceTypeGame => (Game.gameMoney, gun.price),
            _ => default,
        };
        if (price < 1)
        {
            return Unknown;
        }

        foreach (float rate in (ReadOnlySpan<float>)[offer.offerRate1, offer.offerRate2])
        {
            if (wallet < SaleOffer.Discounted(price, rate))
            {
                (offer.offerRate, offer.offerPrice) = (rate, SaleOffer.Discounted(price, rate));
                return null;
            }
        }

        return Abundance;
    }
}
