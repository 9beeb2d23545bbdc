using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression;

namespace SableFen.Game.Core;

/// <summary>
/// The six parts of a gun grow one level at a time. What is paid in cash may take its time to arrive; gold brings it at once. A
/// part's delivery is the UTC tick of its arrival, 0 once it lies there to be fitted, and absent when nothing was ordered.
/// </summary>
public sealed partial class VSystem
{
    /// <summary>Raises a part by one level, or orders it. False, and nothing has changed, when it is at its best or cannot be paid.</summary>
    /// <param name="priceType">Unknown fits what has been ordered, for nothing.</param>
    /// <param name="price">What the player was told that it costs; else what it costs now.</param>
    public bool UpgradeGun(InfoGun gun, GunPartType part, PriceType priceType, bool checkOnly = false, int? price = null)
    {
        if (NextPart(gun, part) is not { } next)
        {
            return false;
        }

        long? delivery = DeliveryOf(gun.gun_id, part);
        int cost = price ?? PriceOf(next, delivery, priceType);
        bool canPay = CanPayPart(next, delivery, priceType, cost);
        if (!canPay || checkOnly)
        {
            return canPay;
        }

        bool ordered = priceType == PriceType.PriceTypeGame && next.delivery_time > 0;
        PayPart(priceType, cost);
        if (ordered)
        {
            Deliveries(gun.gun_id)[part] = Countdown.EndAfter(TimeSpan.FromSeconds(next.delivery_time), TimeForm.UtcTicks);
            notificationManager.PushNotificationUpgradeGunCompleted(next.delivery_time, false);
        }
        else
        {
            Deliveries(gun.gun_id).Remove(part);
            int[] levels = gun.part_levels;
            levels[(int)part]++;
            gun.part_levels = levels;
        }

        isGameResourceChanged = true;
        dailyQuestManager.Counter(DailyQuestType.UpgradeGun);
        questManager.Counter(QuestType.GunUp, gun.gun_id);
        SaveGameLocal();
        GunMasterChecking(gun);
        return true;
    }

    /// <summary>The row of a part's next level, or nothing when it is at its best.</summary>
    public static GunPart? NextPart(InfoGun gun, GunPartType part) =>
        part is >= GunPartType.Muzzle and < GunPartType.Total
            ? ConfigManager
                .instance.configGunParts.GetPartInfosByGunId(gun.gun_id)
                .GetGunPartByLevel(part, gun.part_levels[(int)part] + 1)
            : null;

    /// <summary>When the ordered part arrives, 0 when it has, nothing when none was ordered.</summary>
    public long? DeliveryOf(int gun, GunPartType part) =>
        userData.upgradeDeliveryTime.TryGetValue(gun, out Dictionary<GunPartType, long>? parts)
        && parts.TryGetValue(part, out long arrival)
        && arrival >= 0
            ? arrival
            : null;

    /// <summary>Every frame: what was due has arrived.</summary>
    public void UpdateDeliveryTime()
    {
        if (userData.upgradeDeliveryTime.Count == 0)
        {
            return;
        }

        bool arrived = false;
        foreach ((int gun, Dictionary<GunPartType, long> parts) in userData.upgradeDeliveryTime)
        {
            for (var part = GunPartType.Muzzle; part < GunPartType.Total; part++)
            {
                if (parts.GetValueOrDefault(part) <= 0)
                {
                    continue; // Mostly nothing is on its way, and to look up the part's row allocates.
                }

                int seconds = userData.GetInfoGunById(gun) is { } owned
                    ? NextPart(owned, part)?.delivery_time ?? int.MaxValue
                    : int.MaxValue;
                if (userData.WaitForPart(gun, part, seconds) is { IsOver: true })
                {
                    parts[part] = 0;
                    arrived = true;
                }
            }
        }

        if (arrived)
        {
            isGameResourceChanged = true;
            CallGunUpgradesArrived();
        }
    }

    /// <summary>The first gun for which a part lies ready, or -1.</summary>
    public int CheckUpgradesArrived()
    {
        foreach ((int gun, Dictionary<GunPartType, long> parts) in userData.upgradeDeliveryTime)
        {
            if (parts.ContainsValue(0))
            {
                return gun;
            }
        }

        return -1;
    }

    /// <summary>Reports a gun whose parts are all at their best.</summary>
    public void GunMasterChecking(InfoGun gun)
    {
        achievementManager.CheckGun(gun);
        if (HasBestParts(gun))
        {
            achievementManager.UpgradeGunMaxMonitor();
        }
    }

    public static bool HasBestParts(InfoGun gun) =>
        gun
            .part_levels.Zip(ConfigManager.instance.configGunParts.GetPartInfosByGunId(gun.gun_id).NumPartLevelList())
            .All(pair => pair.First >= pair.Second);

    private Dictionary<GunPartType, long> Deliveries(int gun)
    {
        if (!userData.upgradeDeliveryTime.TryGetValue(gun, out Dictionary<GunPartType, long>? parts))
        {
            userData.upgradeDeliveryTime[gun] = parts = [];
        }

        return parts;
    }

    public static int PriceOf(GunPart next, long? delivery, PriceType priceType) =>
        priceType switch
        {
            PriceType.PriceTypeGame => next.cash,
            PriceType.PriceTypeMedal => next.medal,
            _ => GoldFor(next, delivery),
        };

    private bool CanPayPart(GunPart next, long? delivery, PriceType priceType, int price) =>
        priceType switch
        {
            PriceType.Unknown => delivery != null,
            PriceType.PriceTypePay => payMoney >= price,

            // What is on its way, or lies ready, is not ordered again.
            PriceType.PriceTypeGame => delivery == null && next.cash > 0 && gameMoney >= price,
            PriceType.PriceTypeMedal => delivery == null && next.medal > 0 && pvpMedal >= price,
            _ => false,
        };

    /// <summary>What gold brings the part now: less the longer it is on its way, and nothing once it is there.</summary>
    public static int GoldFor(GunPart next, long? delivery) =>
        delivery switch
        {
            null => next.gold,
            0 => 0,
            _ => next.skip_cost_by_time,
        };

    private void PayPart(PriceType priceType, int price)
    {
        switch (priceType)
        {
            case PriceType.PriceTypePay:
                AddPayMoney(-price, TradeFeature.UpgradeGun);
                break;
            case PriceType.PriceTypeGame:
                AddGameMoney(-price, TradeFeature.UpgradeGun);
                break;
            case PriceType.PriceTypeMedal:
                AddPvPMedal(-price, TradeFeature.UpgradeGun);
                break;
        }
    }
}
