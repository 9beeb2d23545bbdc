/*
 * Holds the random gifts of the world map offer and pays them out. GetWorldMapGift draws a kind,
 * AmountOf turns it into a number, and GiveCurrentGift pays the pair curRewardType and curReward.
 * GiftAt subtracts the chances from the roll, row by row, until it falls below zero: a roll of 50
 * loses 45 to the five small gold gifts and ends at Cash150. The chances must add up to 100, or a
 * high roll finds no row and First throws.
 */
using SableFen.Engine;
using SableFen.Game.PlayerData;
using SableFen.Game.Services;

namespace SableFen.Game.Offers;

/// <summary>What the crates hold.</summary>
public sealed partial class GuiWatchVideo2
{
    /// <summary>In the order of the draw. Chances are in percent; the five small cash gifts grow with the square of the level.</summary>
    private static readonly FreeGift[] gifts =
    [
        new(Reward.Goldx1, 15, "gold", 1),
        new(Reward.Goldx2, 15, "gold", 2),
        new(Reward.Goldx3, 5, "gold", 3),
        new(Reward.Goldx4, 5, "gold", 4),
        new(Reward.Goldx5, 5, "gold", 5),
        new(Reward.Cash150, 10, "cash", 150, Grows: true),
        new(Reward.Cash200, 10, "cash", 200, Grows: true),
        new(Reward.Cash250, 10, "cash", 250, Grows: true),
        new(Reward.Cash300, 10, "cash", 300, Grows: true),
        new(Reward.Cash350, 5, "cash", 350, Grows: true),
        new(Reward.Grenade, 2, "grenade", 1),
        new(Reward.Aid, 2, "aidKit", 1),
        new(Reward.Critical, 2, "doubleCritical", 1),
        new(Reward.Damage, 2, "damageBoost", 1),
        new(Reward.FireRate, 2, "fireRateBoost", 1),
        new(Reward.Gold, 0, "gold", 5),
        new(Reward.Goldx10, 0, "gold", 10),
        new(Reward.Goldx20, 0, "gold", 20),
        new(Reward.Cash5000, 0, "cash", 5000),
    ];

    /// <summary>
    /// The order matters: GiveCurrentGift pays by ranges, Gold to Goldx20 as gold and Cash5000 to
    /// Cash350 as cash, so a new kind must go inside the right range or get its own case.
    /// </summary>
    public enum Reward
    {
        None,
        Gold,
        Goldx1,
        Goldx2,
        Goldx3,
        Goldx4,
        Goldx5,
        Goldx10,
        Goldx20,
        Cash5000,
        Cash150,
        Cash200,
        Cash250,
        Cash300,
        Cash350,
        Grenade,
        Aid,
        FireRate,
        Damage,
        Critical,
        Total,
    }

    /// <summary>The first views always bring one of the two best gifts.</summary>
    public static Reward GetWorldMapGift(int viewAdsCount) =>
        viewAdsCount >= 2 ? GiftAt(Rng.Range(0, 100))
        : Rng.Range(0, 2) == 0 ? Reward.Goldx5
        : Reward.Cash5000;

    /// <param name="roll">0 to 99.</param>
    public static Reward GiftAt(int roll) => gifts.First(gift => (roll -= gift.Chance) < 0).Kind;

    /// <summary>
    /// A kind outside the table, such as None, is worth 0. At level 10, Cash150 gives 150 × 100 =
    /// 15000, while Cash5000 stays at 5000.
    /// </summary>
    public static int AmountOf(Reward kind) =>
        GiftOf(kind) is { } gift ? gift.Amount * (gift.Grows ? Game.level * Game.level : 1) : 0;

    /// <summary>
    /// Independent of the gift table: 70 percent pay 1 gold, 20 percent 2 and 10 percent 3, which
    /// is 1.4 on average.
    /// </summary>
    public static void GiveWorldMapFreeGold() =>
        Game.AddPayMoney(
            Rng.Range(0, 100) switch
            {
                < 70 => 1,
                < 90 => 2,
                _ => 3,
            },
            TradeFeature.Ads
        );

    /// <summary>
    /// Each call pays again, so the caller must stop a repeat. None and Total match no case and pay
    /// nothing, but the game is still saved.
    /// </summary>
    public void GiveCurrentGift()
    {
        switch (curRewardType)
        {
            case >= Reward.Gold and <= Reward.Goldx20:
                Game.AddPayMoney(curReward, TradeFeature.Ads);
                TrackingManager.LogReceiveGold(GoldReceivedSource.WATCH_VIDEOS, curReward, LogDashboard.FACEBOOK);
                break;
            case >= Reward.Cash5000 and <= Reward.Cash350:
                Game.AddGameMoney(curReward, TradeFeature.Ads);
                break;
            case Reward.Grenade:
                Game.UpdateGrenades(TradeFeature.Ads, curReward);
                break;
            case Reward.Aid:
                Game.UpdateAidKit(TradeFeature.Ads, curReward);
                break;
            case Reward.FireRate:
                Game.AddBoostItems(BoostItems.IncreaseFireSpeed30, curReward);
                break;
            case Reward.Damage:
                Game.AddBoostItems(BoostItems.IncreaseDamage50, curReward);
                break;
            case Reward.Critical:
                Game.AddBoostItems(BoostItems.DoubleFatalRate, curReward);
                break;
        }

        Game.SaveGame();
    }

    /// <summary>
    /// Gives null when no row has the kind; AmountOf and Refresh both allow for that.
    /// </summary>
    private static FreeGift? GiftOf(Reward kind) => Array.Find(gifts, gift => gift.Kind == kind);

    private sealed record FreeGift(Reward Kind, int Chance, string Icon, int Amount, bool Grows = false);
}
